/*
 * Keeps the role's formations in step with the server: which general stands in which place, and
 * which confidant supports it. Server messages fill and change the maps. A change of generals, or
 * of the formation that fights, is then announced as an event and followed by a new computation of
 * the role's power. Generals' formations are altered in place, while the maps of confidants are
 * replaced whole. Support for confidants exists only after its own load message, and level changes
 * before that leave it missing.
 */
import { Cache } from "#cache/Cache";
import { RolePower } from "#cache/role/RolePower";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { FormationChangeResult } from "#core/enum/GeneralEnum";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { tellRefusal } from "#utils/refusal";

type Change = ReceivedRecord<typeof P.S_2_C_FORMATION_GENARAL_CHANGE_RES>;
type Battle = ReceivedRecord<typeof P.S_2_C_BOSOM_FRIEND_BATTLE>["battle"];

/**
 * At level 229 the check of equipment is skipped; at 230 it applies.
 */
const EQUIPPED_FROM_LEVEL = 230;

/** Who stands in which place, 1 to 9. */
export class FormationData {
	/** Generals by place, and places by general. */
	readonly generals = new Map<number, number>();
	/**
	 * The inverse of generals. Whoever changes one map must change the other too.
	 */
	readonly generals_pos = new Map<number, number>();

	constructor(
		readonly formation_id: number,
		public lvl: number,
	) {}

	/**
	 * Writes both directions but clears nothing old. If general 7 moves from place 2 to 5, place 2
	 * still names 7 until the caller deletes or overwrites it.
	 */
	put(general: number, place: number): void {
		this.generals.set(place, general);
		this.generals_pos.set(general, place);
	}
}

/** Which confidant supports which place. */
export class BeautyFormationData {
	beauties: ReadonlyMap<number, number> = new Map();
	beauties_pos: ReadonlyMap<number, number> = new Map();

	constructor(
		readonly formation_id: number,
		public lvl: number,
		battle: Battle,
	) {
		this.take(battle);
	}

	get num(): number {
		return this.beauties.size;
	}

	/**
	 * Replaces both maps, so a place that the battle doesn't list becomes empty. Entries with id 0
	 * are dropped: index 1 with id 5 and index 2 with id 0 give 1 to 5, 5 to 1, and a num of 1.
	 */
	take(battle: Battle): void {
		const taken = battle.filter(({ id }) => id > 0);
		this.beauties = new Map(taken.map(({ index, id }) => [index, id]));
		this.beauties_pos = new Map(taken.map(({ index, id }) => [id, index]));
	}
}

/** The role's formations, of generals and of confidants. */
export class Formation extends Cache {
	readonly formationList = new Map<number, FormationData>();
	/** The formation that fights. */
	defaultID = 0;
	/** The one that editors show next time. */
	selectId = 0;
	/** Missing until they have come. */
	beautyFormationList?: Map<number, BeautyFormationData>;

	constructor() {
		super("Formation");
		this.on(P.S_2_C_ALL_FORMATION_INFOS, ({ formations, default_id }) => {
			for (const { formation_id, lvl, formationInfos } of formations) {
				// A fresh object replaces the known one, so a reference kept from before no longer
				// follows later changes.
				const formation = new FormationData(formation_id, lvl);
				for (const { index, general_id } of formationInfos)
					if (isSomebody(general_id)) formation.put(general_id, index);
				this.formationList.set(formation_id, formation);
				this.raiseSupport(formation_id, lvl);
			}
			this.defaultID = default_id;
		});
		// A formation has the level of its technology.
		this.on(P.S_2_C_TECHNOLOGY_INTERSIFY, ({ id, level }) => {
			const { ident } =
				app.staticData.formation.rows.find(({ techId }) => techId === id) ?? {};
			// A technology that belongs to no formation ends here.
			if (!ident) return;
			const formation = this.formationList.get(ident);
			// A known formation keeps its generals and only gets the new level; an unknown one
			// starts empty.
			if (formation) formation.lvl = level;
			else this.formationList.set(ident, new FormationData(ident, level));
			this.raiseSupport(ident, level);
		});
		this.on(P.S_2_C_FORMATION_GENARAL_CHANGE_RES, (change) =>
			this.change(change),
		);
		this.on(P.S_2_C_SET_DEFAULTFORMATION_RES, ({ formation_id }) => {
			this.defaultID = formation_id;
			const formation = this.getDefaultFormation();
			// The id may name a formation that isn't in the list. Then no event goes out, but the
			// power is still computed anew.
			if (formation)
				events.emit(EventEnum.GENERAL_FORMATION_GENERAL_CHANGE, formation);
			RolePower.instance.computeTotalPower();
		});
		this.on(P.S_2_C_LOAD_ALL_BOSOM_FRIEND_BATTLE, ({ battle_info }) => {
			this.beautyFormationList = new Map(
				battle_info.map(({ formation_id, lvl, battle }) => [
					formation_id,
					new BeautyFormationData(formation_id, lvl, battle),
				]),
			);
		});
		this.on(P.S_2_C_BOSOM_FRIEND_BATTLE, (record) => {
			// Before the confidants have been loaded this does nothing, yet the event below is
			// still emitted.
			this.beautyFormationList?.get(record.formation_id)?.take(record.battle);
			events.emit(EventEnum.GENERAL_BEAUTY_FORMATION_BATTLE, { data: record });
		});
	}

	/** Confidants support the same formations, also one that has just been learnt. */
	private raiseSupport(id: number, lvl: number): void {
		// Without the list both branches do nothing; the load message brings the levels itself.
		const support = this.beautyFormationList?.get(id);
		if (support) support.lvl = lvl;
		else
			this.beautyFormationList?.set(id, new BeautyFormationData(id, lvl, []));
	}

	getDefaultFormation(): FormationData | undefined {
		return this.formationList.get(this.defaultID);
	}

	generalInDefaultFormation(id: number): boolean {
		return this.getDefaultFormation()?.generals_pos.has(id) ?? false;
	}

	/** Has a general leave the formation that fights, or another one. */
	takeOut(genaral_battle_id: number, formation_id = this.defaultID): void {
		// Only asks the server. The maps stay as they are until a change message reports success.
		send(P.C_2_S_FORMATION_REMOVEGENARAL, {
			formation_id,
			genaral_battle_id,
			replace_genaral_id: 0,
		});
	}

	/** Whether the formation that fights is full and fully equipped; beginners needn't care. */
	isFormationHaveItem(): boolean {
		if (app.role.level < EQUIPPED_FROM_LEVEL) return true;
		const generals = [...(this.getDefaultFormation()?.generals.values() ?? [])];
		// The length is tested as well because every is true of an empty list, which is what an
		// unknown default formation gives.
		return (
			generals.length >= CommonConfig.FORMATION_MAX_GENERAL &&
			generals.every(isFullyEquipped)
		);
	}

	/** Takes a general out of every formation; his successor gets his places. */
	deleteGeneral(id: number, successor = 0): void {
		// Works on the local maps alone, without a message or an event. With general 7 in place 3
		// and successor 9, 7 leaves both maps and 9 is put in place 3; with successor 0 the place
		// stays empty.
		for (const formation of this.formationList.values()) {
			const place = formation.generals_pos.get(id);
			if (place === undefined) continue;
			formation.generals_pos.delete(id);
			formation.generals.delete(place);
			if (successor) formation.put(successor, place);
		}
	}

	private change(change: Change): void {
		const { UP_SUCC, DOWN_SUCC } = FormationChangeResult;
		const isUp = change.change_res === UP_SUCC;
		// Any result other than the two successes counts as a refusal and leaves the maps
		// untouched.
		if (!isUp && change.change_res !== DOWN_SUCC) {
			tellRefusal();
			return;
		}
		const formation = this.formationList.get(change.formation_id);
		if (!formation) return;
		if (isUp) moveIn(formation, change);
		else moveOut(formation, change);
		sound.playEffect("22-Pitch");
		// Emitted after the maps have changed, since listeners get this same object and read the
		// new places from it.
		events.emit(EventEnum.GENERAL_FORMATION_GENERAL_CHANGE, formation);
		RolePower.instance.computeTotalPower();
	}
}

/** Servers write 0 or 4294967295, which is -1 with a sign, for nobody. */
const isSomebody = (id: number): boolean =>
	id > 0 && id !== CommonConfig.GENERAL_MAX_VALUE_ID;

/**
 * Three cases. A general from outside pushes the other out. One already inside swaps with the
 * other: 7 in place 2 and 9 in place 5 become 9 in 2 and 7 in 5. If nobody was there, his old
 * place is cleared.
 */
function moveIn(formation: FormationData, change: Change): void {
	const { genaral_id: general, effect_genaral_id: other } = change;
	const before = formation.generals_pos.get(general);
	if (before === undefined) formation.generals_pos.delete(other);
	else if (isSomebody(other)) formation.put(other, change.effect_formation_pos);
	else formation.generals.delete(before);
	// Stays last: it overwrites the place of whoever was pushed out, and restores the entry if the
	// place just cleared is also the target.
	formation.put(general, change.formation_pos);
}

/**
 * The two maps are cleared by separate fields: the place when effect_formation_pos isn't 0 and
 * nobody follows there, the general when formation_pos is -1.
 */
function moveOut({ generals, generals_pos }: FormationData, change: Change) {
	if (change.effect_formation_pos && !isSomebody(change.effect_genaral_id))
		generals.delete(change.effect_formation_pos);
	if (change.formation_pos === -1) generals_pos.delete(change.genaral_id);
}

function isFullyEquipped(general: number): boolean {
	const worn = app.role.equipment.getEquipsByGeneralID(general);
	// A flag isn't counted, so it can't make up for a missing piece. A general without any
	// equipment record counts as wearing 0.
	const count = [...(worn?.keys() ?? [])].filter(
		(kind) => kind !== ITEM_TYPE.ITEM_FLAG,
	).length;
	return count >= CommonConfig.GENERAL_MAX_EQUIP;
}

/**
 * Merges the payload types into the event map, so that emitters and listeners of these two events
 * agree on them. It adds nothing at run time.
 */
declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.GENERAL_FORMATION_GENERAL_CHANGE]: FormationData;
		[EventEnum.GENERAL_BEAUTY_FORMATION_BATTLE]: {
			readonly data: ReceivedRecord<typeof P.S_2_C_BOSOM_FRIEND_BATTLE>;
		};
	}
}
