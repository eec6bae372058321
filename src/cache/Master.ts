/*
 * Mirrors what the server tells about the lord into fields and emits an event once they are
 * stored. Level and experience come from two messages, a short one and the full record, which also
 * holds skills and points. Giving a point is counted locally first and then settled by asking for
 * the full record. Portrait messages carry ids, which are turned into table rows before views get
 * them.
 */
import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { GeneralSkinRow, MajestyHeadRow } from "#static_data/Tables";

/** The lord whom the player is: level, strategy skill and portraits. */
export class Master extends Cache {
	/** -1 until it is known. */
	level = -1;
	exp = 0;
	/** The chosen strategy skill. */
	taolueSkill = 0;
	/** The portrait that others see: its kind and its id. */
	imgType = 0;
	imgId = 0;
	/**
	 * Undefined until the full record has come; the getters then answer as if there were no
	 * points.
	 */
	masterInfo?: ReceivedRecord<typeof P.S_2_C_MASTER_LOAD_ALL_INFO>;
	masterBuyAvatarList: MajestyHeadRow[] = [];
	masterBoxAvatarList: MajestyHeadRow[] = [];
	masterCollectionList: GeneralSkinRow[] = [];
	isLockFriend = true;
	isLockChildren = true;

	constructor() {
		super("Master");
		this.on(P.S_2_C_MASTER_LOAD_EXP, ({ level, exp }) => {
			// Compared before the level is overwritten. From -1 to 30 counts as the first news,
			// from 30 to 31 as a rise, and from 31 to 31 as a change of experience.
			const hasRisen = this.level !== -1 && this.level < level;
			this.level = level;
			this.exp = exp;
			events.emit(
				hasRisen ? EventEnum.UPDATE_MASTER_LEVEL : EventEnum.UPDATE_MASTER_EXP,
			);
		});
		this.on(P.S_2_C_MASTER_LOAD_ALL_INFO, (record) => {
			this.level = record.master_level;
			this.exp = record.exp;
			// Replaces the whole record, and with it the points that were counted locally.
			this.masterInfo = record;
			events.emit(EventEnum.UPDATE_MASTER_ALL_INFO);
		});
		// These answers don't tell everything that has changed.
		const ask = this.askBehind(
			P.C_2_S_MASTER_LOAD_ALL_INFO,
			P.S_2_C_MASTER_RESET_SKILL,
		);
		this.on(P.S_2_C_MASTER_ALLOC_SKILL, ({ skill_type, effect_type }) => {
			// The next tap may come before the rest is known.
			const points = this.masterInfo?.point_ary;
			// The check covers a missing entry as well as 0, so the count can't fall below 0 here.
			if (points?.[skill_type]) points[skill_type]--;
			const skill = this.masterInfo?.skill_info_ary.find(
				(one) =>
					one.skill_type === skill_type && one.effect_type === effect_type,
			);
			if (skill) skill.point++;
			// No event is emitted for the local count; listeners hear of it when the full record
			// arrives.
			ask();
		});
		this.on(P.S_2_C_MASTER_SELECT_TAOLUE_SKILL, ({ id }) => {
			this.taolueSkill = id;
			events.emit(EventEnum.UPDATE_TAOLUE_SKILL);
		});
		this.on(P.S_2_C_MASTER_SEND_IMG, ({ img_type, img_id }) => {
			this.imgType = img_type;
			this.imgId = img_id;
			events.emit(EventEnum.UPDATE_MASTER_AVATAR_SUCCESS);
		});
		this.onPortraits();
	}

	/** Points wait to be given to skills. */
	get isRedPoint(): boolean {
		// One type with points left is enough; before the record has come the answer is false.
		return this.masterInfo?.point_ary.some((points) => points > 0) ?? false;
	}

	/** Skills of this type, a `MajestySkillTypeEnum`, have points. */
	hasGivenPoints(type: number): boolean {
		const skills = this.masterInfo?.skill_info_ary ?? [];
		return skills.some(
			({ skill_type, point }) => skill_type === type && point > 0,
		);
	}

	private onPortraits(): void {
		// Read once while the cache is constructed, so the static data must be in place by then.
		const { staticData } = app;
		this.on(P.S_2_C_MASTER_IMG_BUY_LIST, ({ img_list }) => {
			this.masterBuyAvatarList = rowsOf(img_list, staticData.majestyHead);
			events.emit(EventEnum.UPDATE_MASTER_BUY_AVATAR, this.masterBuyAvatarList);
		});
		this.on(P.S_2_C_MASTER_IMG_BUY, ({ img_id }) => {
			// Taking the id out first keeps a repeated answer from listing a portrait twice: rows
			// 3 and 5 with a purchase of 3 become 5, 3. A new array is built, so one handed out
			// with an earlier event stays as it was.
			const others = this.masterBuyAvatarList.filter(
				({ ident }) => ident !== img_id,
			);
			this.masterBuyAvatarList = [
				...others,
				...rowsOf([img_id], staticData.majestyHead),
			];
			events.emit(EventEnum.UPDATE_MASTER_BUY_AVATAR, this.masterBuyAvatarList);
		});
		this.on(P.S_2_C_MASTER_IMG_CHEST_LIST, ({ img_list }) => {
			this.masterBoxAvatarList = rowsOf(img_list, staticData.majestyHead);
			events.emit(EventEnum.UPDATE_MASTER_BOX_AVATAR, this.masterBoxAvatarList);
		});
		this.on(P.S_2_C_MASTER_IMG_COLLECTION_LIST, ({ img_list }) => {
			// These ids belong to the skin table, unlike those of the other two lists.
			this.masterCollectionList = rowsOf(img_list, staticData.generalSkin);
			events.emit(
				EventEnum.UPDATE_MASTER_COLLECTION,
				this.masterCollectionList,
			);
		});
	}
}

/** Ids without a row are left out. */
function rowsOf<Row>(
	ids: readonly number[],
	table: { getItemById(id: number): Row | undefined },
): Row[] {
	// An empty array adds nothing when flattened: ids 1, 2, 3 without a row for 2 give the rows of
	// 1 and 3, in that order.
	return ids.flatMap((id) => table.getItemById(id) ?? []);
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.UPDATE_MASTER_BUY_AVATAR]: readonly MajestyHeadRow[];
		[EventEnum.UPDATE_MASTER_BOX_AVATAR]: readonly MajestyHeadRow[];
		[EventEnum.UPDATE_MASTER_COLLECTION]: readonly GeneralSkinRow[];
	}
}
