/*
 * Mirrors the role's guild from server messages and tells listeners through events. The personal
 * record decides whether there is a guild at all; the guild's own record, members and technologies
 * arrive in separate messages and may lag behind it. Both a personal record without a guild and a
 * successful exit run through the same cleanup, so that nothing of the former guild stays visible.
 */
import { Cache } from "#cache/Cache";
import { CropsStateEnum } from "#core/enum/CropsEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { Id } from "#network/protocol/RecordType";
import { send } from "#network/send";
import { readAutoJoin } from "#rules/guildRules";

export type CropsInfo = ReceivedRecord<typeof P.S_2_C_UPDATE_CROPS_INFO>;
export type CropsTech = ReceivedRecord<
	typeof P.S_2_C_LOAD_CROPS_TECHNOLOGY
>["tech_ary"][number];

const NO_POST = -1;

/** The role's guild. */
export class Crops extends Cache {
	/** The most account ids that one request for details carries. */
	static readonly CROPS_ID_NAME_PAGE_COUNT = 20;

	/** 0 without a guild. */
	cropsId = 0;
	/** What the role is in it, a `CropsStateEnum`. */
	cropsState: number = CropsStateEnum.NONE;
	cropsContribute = 0;
	/** Its post, a `CropsPositionEnum`. */
	positionId = NO_POST;
	cropsMemberIdAry: readonly Id[] = [];
	selfCropsInfo?: CropsInfo;
	technologies: readonly CropsTech[] = [];
	/** What the role has contributed today. */
	preDayMoneyContribute = 0;
	preDayGoldContribute = 0;
	/** Applicants with this level and contribution are accepted without asking. Nothing until the server has answered. */
	autoJoinSetting?: {
		readonly isOpen: boolean;
		readonly level: number;
		readonly contribution: number;
	};

	constructor() {
		super("Crops");
		this.on(P.S_2_C_LOAD_CROPS_PERSON_INFO, (record) => {
			this.cropsId = record.corps_id;
			this.cropsState = record.corps_stat;
			this.positionId = record.position_id;
			this.cropsContribute = record.corps_contribute;
			// The state has to be stored before this call, because leave() corrects it when it
			// still claims membership.
			if (!this.hasCrop) this.leave();
			events.emit(EventEnum.CROPS_PERSON_INFO_UPDATE);
		});
		this.on(P.S_2_C_EXIT_CROPS, ({ result }) => {
			if (result === 0) this.leave();
		});
		// The confirmation itself changes no field here; the requested record does so when
		// S_2_C_UPDATE_CROPS_INFO arrives.
		this.on(P.S_2_C_CONFIRM_APPLY, () => this.requestMyCropsInfo());
		this.on(P.S_2_C_LOAD_ALL_CROPS_MEMBER_ID, ({ crops_member_id }) => {
			this.cropsMemberIdAry = crops_member_id;
		});
		this.on(P.S_2_C_UPDATE_CROPS_INFO, (record) => {
			this.selfCropsInfo = record;
			events.emit(EventEnum.SELF_CROPS_INFO_UPDATE);
		});
		this.on(P.S_2_C_LOAD_CROPS_TECHNOLOGY, ({ tech_ary }) => {
			this.technologies = tech_ary;
			events.emit(EventEnum.CROPS_TECHNOLOGY_UPDATE);
		});
		this.on(P.S_2_C_PER_DAY_CONTRIBUTE, (record) => {
			this.preDayMoneyContribute = record.money_contribute;
			this.preDayGoldContribute = record.gold_contribute;
			events.emit(EventEnum.CROPS_TECHNOLOGY_UPDATE);
		});
		this.listen(EventEnum.DAY_OVER, () => {
			// Reset locally, without waiting for the server to send new counts.
			this.preDayMoneyContribute = this.preDayGoldContribute = 0;
			events.emit(EventEnum.CROPS_TECHNOLOGY_UPDATE);
		});
		this.on(P.S_2_C_CROPS_AUTO_JION_SETTING, ({ setting_str }) => {
			const least = readAutoJoin(setting_str);
			// The order of the spread matters: the zeros are defaults that the parsed values
			// override. When readAutoJoin yields nothing, the zeros stay and isOpen is false, but
			// the object exists, which tells a closed setting from an unanswered one.
			this.autoJoinSetting = {
				level: 0,
				contribution: 0,
				...least,
				isOpen: !!least,
			};
			events.emit(EventEnum.CROPS_AUTO_JOIN_UPDATE);
		});
	}

	get hasCrop(): boolean {
		return this.cropsId > 0;
	}

	/** Empty as long as the guild is not known. */
	getCropsName(id = this.cropsId): string {
		// Only the own guild's name is known here. With a record for guild 7, asking for 9 gives
		// an empty string, and so does asking for 7 before the record has come.
		const { corps_id, corps_name } = this.selfCropsInfo ?? {};
		return corps_id === id ? (corps_name ?? "") : "";
	}

	requestMyCropsInfo(): void {
		send(P.C_2_S_LOAD_CROPS_INFO, {});
	}

	private leave(): void {
		// Other states are kept, since the personal record may have set one just before the call.
		if (this.cropsState === CropsStateEnum.CROPS)
			this.cropsState = CropsStateEnum.NONE;
		this.cropsId = 0;
		this.positionId = NO_POST;
		this.cropsMemberIdAry = [];
		this.technologies = [];
		this.selfCropsInfo = undefined;
		events.emit(EventEnum.SELF_CROPS_INFO_UPDATE);
	}
}
