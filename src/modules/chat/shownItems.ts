import { EquipmentData } from "#cache/equipment/EquipmentData";
import { FlagEffectData } from "#cache/equipment/FlagEffectData";
import { isEquipment } from "#core/enum/itemKinds";

/** The item that a link shows, as its owner has it. */
export function itemOf(fields: readonly string[]): EquipmentData {
	const number = (i: number) => Number.parseInt(fields[i] ?? "", 10) || 0;
	const item = new EquipmentData();
	item.updateJsonInfo(number(2));
	if (!isEquipment(item)) return item;
	item.updateLevel(number(3));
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
	flag.updateLevel(level ?? 0);
	flag.flagEffects = Array.from(
		{ length: Math.floor(effects.length / 2) },
		(_, i) =>
			new FlagEffectData({
				effect_type: effects[2 * i] ?? 0,
				effect_value: Number.parseFloat(fields[2 * i + 5] ?? "") || 0,
			}),
	);
	return flag;
}
