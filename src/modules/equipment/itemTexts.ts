import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { ColorConfig } from "#core/config/ColorConfig";
import { CommonConfig } from "#core/config/CommonConfig";
import { isJewelry } from "#core/enum/itemKinds";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { qualityColor } from "#utils/qualityColor";
import { StringUtil } from "#utils/StringUtil";

const UNWORN_COLOR = "#a5d5d3";

/** The item's name in the color of its quality, as rich text. */
export const richName = ({ name, qualityType }: EquipmentData): string =>
	StringUtil.rich(name, qualityColor(qualityType));

/** Who wears the item, as fields of a label. */
export function wearerOf({ generalId }: EquipmentData) {
	const general = generalId ? app.role.general.getGeneralById(generalId) : null;
	return general
		? { text: general.name, color: qualityColor(general.quality_type) }
		: { text: lang("equipment.not.wear"), color: UNWORN_COLOR };
}

/** The name of a refined attribute, with its value. */
export const refinedName = (
	{ type }: EquipmentData,
	id: number,
): string | undefined =>
	app.staticData.enchantJson.enchantMap1.get(type)?.get(id)?.name;

/** An item's refined attributes, each as a title and a rich text. */
export function refineLines(item: EquipmentData): [string, string][] {
	const { rich } = StringUtil;
	const title = lang("equip.refine.1");
	if (app.role.level < CommonConfig.REFINE_EQUIPMENT_OPEN_LEVEL)
		return [[title, rich(lang("equip.refine.2"), ColorConfig.RED)]];
	const ids = isJewelry(item) ? [item.attrId1, item.attrId2] : [item.attrId1];
	return ids.map((id, i) => [
		i ? "" : title,
		id
			? (refinedName(item, id) ?? "").replace("：", " ")
			: rich(lang("world.nocityfeature"), ColorConfig.ORANGE),
	]);
}
