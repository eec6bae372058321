import { isFlag } from "#core/enum/itemKinds";
import {
	EQUIPMENT_LOCK_TYPE,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import type { ItemsRow } from "#static_data/Tables";
import type { CostInfoData } from "#utils/CostInfoData";
import { effectName } from "#utils/effectName";
import { Goods } from "#utils/Goods";
import { picturePath } from "#utils/picturePath";
import { FlagEffectData } from "./FlagEffectData";

type Single = ReceivedRecord<typeof P.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO>;
type Refined = ReceivedRecord<typeof P.S_2_C_EQUIPMENT_EXTRA_ENCHANTING>;

/** The `expireTime` of an item that the role keeps for good. */
export const PERMANENT = -1;

/** What every message tells of an item; the bulk load tells no more, others all their values. */
export interface ItemRecord
	extends Partial<
		Omit<ReceivedRecord<typeof P.S_2_C_ADD_NEW_EQUIPMENT>, "pp">
	> {
	readonly ep_db_id: number;
	readonly ep_id: number;
	readonly ep_fighter_id: number;
	/** -1 for ever, else the seconds left. */
	readonly ep_expire_time: number;
	readonly ep_level: number;
	readonly bind_type?: number;
	readonly is_new?: number;
}

/** One item of the role, with its row of the table. */
export class EquipmentData {
	dbId = 0;
	/** Id of the row. */
	id = 0;
	/** Who wears it, 0 for nobody. */
	generalId = 0;
	/** Above 0: the seconds that were left to claim it when its record came. */
	expireTime = 0;
	private expiresAt = 0;
	level = 0;
	leftNum = 0;
	isNew = false;

	effectCurVal = 0;
	epSoldierNum = 0;
	critRateVal = 0;
	beatBackRateVal = 0;
	decInjureRateVal = 0;
	/** Stamps for attack, defence and soldiers, 0 for none. */
	stampsData = [0, 0, 0];
	/** The main effect, then up to three more. */
	flagEffects: readonly FlagEffectData[] = [];

	// Refined attributes; attrId1 is 0 before the first time
	attrId1 = 0;
	attrType1 = 0;
	attrId2 = 0;
	attrType2 = 0;
	replaceId = 0;
	replaceType = 0;
	lockAttr = 0;

	/** Server time at which it is unlocked. */
	leaveTime = 0;
	private lock: EQUIPMENT_LOCK_TYPE = EQUIPMENT_LOCK_TYPE.UNLOCK;
	private row?: ItemsRow;

	/** An `ITEM_TYPE`. */
	get type(): number {
		return this.row?.type ?? 0;
	}

	get name(): string {
		return this.row?.name ?? "";
	}

	/** Path of its picture. */
	get icon(): string {
		return picturePath(this.row?.icon);
	}

	get qualityType(): number {
		return this.row?.qualityType ?? 0;
	}

	get needLvl(): number {
		return this.row?.needLevel ?? 0;
	}

	get jsonLevel(): number {
		return this.row?.level ?? 0;
	}

	get effectType(): number {
		return this.row?.effectType ?? 0;
	}

	get effectJsonVal(): number {
		return this.row?.effectValue ?? 0;
	}

	get effectName(): string {
		return effectName(this.effectType);
	}

	/** What a level of strengthening adds to the main attribute. */
	get effectIncrease(): number {
		const { intensifyMap } = app.staticData.intensify;
		return intensifyMap.get(this.qualityType)?.get(this.type) ?? 0;
	}

	/** What a level of strengthening adds to the soldiers. */
	get soldierIncrease(): number {
		return this.row?.SubEffect[0]?.increase ?? 0;
	}

	/** It has slots for stamps. */
	get hasNotch(): boolean {
		return Boolean(this.row?.hasNotch);
	}

	get price(): number {
		return this.row?.price ?? 0;
	}

	/** Kind of a flag, by which its upgrades are priced. */
	get battleFlag(): number {
		return this.row?.battleFlag ?? 0;
	}

	/** Kind of the soldiers that a flag is for. */
	get battleFlagEffect(): number {
		return this.row?.battleFlagEffect ?? 0;
	}

	get boxType(): number {
		return this.row?.boxType ?? 0;
	}

	/** What a box holds. */
	get rewards(): NonNullable<ItemsRow["Reward"]> {
		return this.row?.Reward ?? [];
	}

	get description(): string {
		return this.row?.Content?.[0]?.content ?? "";
	}

	/** It found no room, and is lost unless it is claimed in time. */
	get isTemporary(): boolean {
		return this.expireTime > 0;
	}

	/** Server time at which a temporary item is lost; 0 for an owned one. */
	get lostAt(): number {
		return this.isTemporary ? this.expiresAt : 0;
	}

	/** It is temporary, and not lost yet: no server is bound to tell when it is. */
	get isClaimable(): boolean {
		return this.lostAt > clock.serverUTCTime;
	}

	/** Also while it is being unlocked. */
	get isLocked(): boolean {
		return this.leaveType !== EQUIPMENT_LOCK_TYPE.UNLOCK;
	}

	/** It is being unlocked, but nothing has told yet until when. */
	get needsLeaveTime(): boolean {
		return this.lock === EQUIPMENT_LOCK_TYPE.LOCKING && !this.leaveTime;
	}

	/** Unlocking ends by the clock, whether or not a screen counts it down. */
	get leaveType(): EQUIPMENT_LOCK_TYPE {
		const isOver =
			this.lock === EQUIPMENT_LOCK_TYPE.LOCKING &&
			this.leaveTime > 0 &&
			this.leaveTime <= clock.serverUTCTime;
		return isOver ? EQUIPMENT_LOCK_TYPE.UNLOCK : this.lock;
	}

	/** What selling one piece brings: cloth for a flag, else silver. */
	getSellReward(): CostInfoData {
		return isFlag(this)
			? Goods.getCostInfo(Kind.CLOTH, this.price * (this.level + 1))
			: Goods.getCostInfo(Kind.COIN, this.price);
	}

	/** A flag's main attribute at a level. */
	flagEffectAt(level: number): number {
		const upgrade = app.staticData.battleFlagUpgrade.findItem(level);
		return ((upgrade?.upgradeEffect ?? 100) * this.effectJsonVal) / 100;
	}

	/** Sets the level, with the values that the tables give it until the server sends its own. */
	updateLevel(level: number): void {
		const steps = Math.max(0, level - 1);
		this.level = level;
		this.effectCurVal = isFlag(this)
			? this.flagEffectAt(level)
			: this.effectJsonVal + this.effectIncrease * steps;
		this.epSoldierNum =
			(this.row?.SubEffect[0]?.value ?? 0) + this.soldierIncrease * steps;
	}

	updateJsonInfo(id: number): void {
		this.id = id;
		this.row = app.staticData.equipment.getItemById(id);
	}

	updateBaseInfo(record: ItemRecord): void {
		this.updateJsonInfo(record.ep_id);
		this.dbId = record.ep_db_id;
		this.generalId = record.ep_fighter_id;
		this.expireTime = record.ep_expire_time;
		this.expiresAt = clock.serverUTCTime + record.ep_expire_time;
		this.leftNum = record.left_num ?? 0;
		this.isNew = Boolean(record.is_new);
		this.lock = lockOf(record.bind_type);
		this.updateValues(record);
	}

	updateSingleEquipment(record: Single): void {
		this.updateValues(record);
		this.isNew = record.is_new !== 0;
		this.updateLockType(record.leave_time, record.bind_type);
		this.attrId1 = record.attr_id;
		this.attrType1 = record.attr_type;
		this.attrId2 = record.attr_id2;
		this.attrType2 = record.attr_type2;
		this.replaceId = record.replace_id;
		this.replaceType = record.replace_type;
		this.lockAttr = record.lock_attr;
	}

	updateRefineInfo(record: Refined): void {
		this.attrId1 = record.attrid;
		this.attrType1 = record.attrtype;
		this.attrId2 = record.attrid2;
		this.attrType2 = record.attrtype2;
		this.replaceId = record.replaceid;
		this.replaceType = record.replacetype;
		this.lockAttr = record.lock_attr;
	}

	updateNewInfo({ isNew }: { readonly isNew: number }): void {
		this.isNew = isNew !== 0;
	}

	updateLockType(leaveTime: number, bindType: number): void {
		this.leaveTime = leaveTime;
		this.lock = lockOf(bindType);
	}

	/** What the record doesn't tell stays as it is. */
	private updateValues(record: Partial<Single> & Pick<Single, "ep_level">) {
		this.updateLevel(record.ep_level);
		this.effectCurVal = record.ep_value ?? this.effectCurVal;
		this.epSoldierNum = record.ep_soldier_num ?? this.epSoldierNum;
		this.critRateVal = record.ep_crit_rate ?? this.critRateVal;
		this.beatBackRateVal = record.ep_beat_back_rate ?? this.beatBackRateVal;
		this.decInjureRateVal = record.ep_dec_injure_rate ?? this.decInjureRateVal;
		const [attack = 0, defense = 0, soldiers = 0] = this.stampsData;
		this.stampsData = [
			record.etched_attack ?? attack,
			record.etched_defense ?? defense,
			record.etched_soldier_num ?? soldiers,
		];
		if (record.flag_effect)
			this.flagEffects = record.flag_effect.map(
				(effect) => new FlagEffectData(effect),
			);
	}
}

function lockOf(bindType = 0): EQUIPMENT_LOCK_TYPE {
	return (
		Object.values(EQUIPMENT_LOCK_TYPE).find((lock) => lock === bindType) ??
		EQUIPMENT_LOCK_TYPE.UNLOCK
	);
}
