/*
 * Shows a piece of equipment, either as its table row describes it or, when an item is passed,
 * with that item's own values. The head is drawn first, then type and level, then one line per
 * effect followed by the row's description. Without a table row the tip ends after the head.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { ItemsRow } from "#static_data/Tables";
import { effectName } from "#utils/effectName";
import { Goods } from "#utils/Goods";
import { grownValue } from "#utils/grownValue";
import { GoodsTipsItem } from "./GoodsTipsItem";

/** Tells of what generals wear and carry; of a certain item, with its own values. */
export class EquipTipsItem extends GoodsTipsItem {
	override init(
		_kind: number,
		ident: number,
		_num = 1,
		item?: EquipmentData,
	): void {
		const { equipment, types } = app.staticData;
		const row = equipment.getItemById(ident);
		this.drawHead(Goods.getCostInfo(Kind.EQUIPMENT, ident));
		this.write("count", "");
		if (!row) return;
		const level = lang("military.info.level", row.level);
		this.level = [types.getItemType(row.type).name, level].join(" · ");
		this.describe(
			[...effectsOf(row, item), row.Content?.[0]?.content ?? ""].join("\n"),
		);
	}
}

/**
 * Yields the main effect, then each further effect above zero. A missing or zero value of the item
 * falls back to the table: without an item, growth is reckoned at level 1, and a soldier count of
 * 0 gives way to the grown value.
 */
function* effectsOf(row: ItemsRow, item?: EquipmentData): Generator<string> {
	yield effect(row.effectType, item?.effectCurVal || row.effectValue);
	// The first of the others is soldiers, of which the server tells.
	for (const [i, other] of row.SubEffect.entries()) {
		const value = grownValue(other, item?.level || 1);
		const own = (i === 0 && item?.epSoldierNum) || value;
		if (own > 0) yield effect(other.effectType ?? 0, own);
	}
}

const effect = (type: number, value: number) =>
	`${effectName(type)} <color=${colors.title}>+${value}</color>`;
