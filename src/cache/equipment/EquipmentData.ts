import { EQUIPMENT_LOCK_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import type { ItemsRow } from "#static_data/Tables";

type Single = ReceivedRecord<typeof P.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO>;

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

/** An item's effect as the server tells it. */
type FlagEffect = Single["flag_effect"][number];

/** One item of the role, with its row of the table. */
export class EquipmentData {
	dbId = 0;
	/** Id of the row. */
	id = 0;
	/** Who wears it, 0 for nobody. */
	generalId = 0;
	expireTime = 0;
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
	flagEffects: readonly FlagEffect[] = [];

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

	get icon(): string {
		return this.row?.icon ?? "";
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

	get leaveType(): EQUIPMENT_LOCK_TYPE {
		const isOver =
			this.lock === EQUIPMENT_LOCK_TYPE.LOCKING &&
			this.leaveTime <= clock.serverUTCTime;
		return isOver ? EQUIPMENT_LOCK_TYPE.UNLOCK : this.lock;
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

	updateNewInfo({ isNew }: { readonly isNew: number }): void {
		this.isNew = isNew !== 0;
	}

	updateLockType(leaveTime: number, bindType: number): void {
		this.leaveTime = leaveTime;
		this.lock = lockOf(bindType);
	}

	private updateValues(record: Partial<Single> & Pick<Single, "ep_level">) {
		this.level = record.ep_level;
		this.effectCurVal = record.ep_value ?? 0;
		this.epSoldierNum = record.ep_soldier_num ?? 0;
		this.critRateVal = record.ep_crit_rate ?? 0;
		this.beatBackRateVal = record.ep_beat_back_rate ?? 0;
		this.decInjureRateVal = record.ep_dec_injure_rate ?? 0;
		this.stampsData = [
			record.etched_attack ?? 0,
			record.etched_defense ?? 0,
			record.etched_soldier_num ?? 0,
		];
		this.flagEffects = record.flag_effect ?? [];
	}
}

function lockOf(bindType = 0): EQUIPMENT_LOCK_TYPE {
	return (
		Object.values(EQUIPMENT_LOCK_TYPE).find((lock) => lock === bindType) ??
		EQUIPMENT_LOCK_TYPE.UNLOCK
	);
}
