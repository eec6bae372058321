import { EquipmentData } from "#cache/equipment/EquipmentData";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { app } from "#framework/app";

/** The item that a link shows, as its owner has it. */
export function itemOf(fields: readonly string[]): EquipmentData {
	const number = (i: number) => Number.parseInt(fields[i] ?? "", 10) || 0;
	const item = new EquipmentData();
	item.updateJsonInfo(number(2));
	const { type } = item;
	if (type < ITEM_TYPE.ITEM_WEAPON || type > ITEM_TYPE.ITEM_JEWELRY)
		return item;
	const { intensify, equipment } = app.staticData;
	const soldiers = equipment.getItemById(item.id)?.SubEffect[0];
	item.level = number(3);
	const steps = item.level - 1;
	const step = intensify.intensifyMap.get(item.qualityType)?.get(type) ?? 0;
	item.effectCurVal = item.effectJsonVal + step * steps;
	item.epSoldierNum =
		(soldiers?.value ?? 0) + (soldiers?.increase ?? 0) * steps;
	item.critRateVal = number(4);
	item.beatBackRateVal = number(5);
	item.decInjureRateVal = number(6);
	item.stampsData = [number(7), number(8), number(9)];
	item.attrId1 = number(10);
	item.attrId2 = number(12);
	return item;
}

/** The war flag that a link shows, with what it adds to an army. */
export function flagOf(fields: readonly string[]): EquipmentData {
	const [, , id, level, ...effects] = fields.map(
		(field) => Number.parseInt(field, 10) || 0,
	);
	const flag = new EquipmentData();
	flag.updateJsonInfo(id ?? 0);
	flag.level = level ?? 0;
	const upgrade = app.staticData.battleFlagUpgrade.getItemById(flag.level);
	flag.effectCurVal =
		flag.level > 0
			? ((upgrade?.upgradeEffect ?? 0) * flag.effectJsonVal) / 100
			: flag.effectJsonVal;
	flag.flagEffects = Array.from(
		{ length: Math.floor(effects.length / 2) },
		(_, i) => ({
			effect_type: effects[2 * i] ?? 0,
			effect_value: effects[2 * i + 1] ?? 0,
		}),
	);
	return flag;
}
