/*
 * Turns the drops of a fight or sweep into coloured lines for toasts. `dropTexts` sets up to four
 * candidates in a fixed order, one of them chosen by `mainDrop`, and leaves out those that don't
 * apply.
 */
import type { HyperTextData } from "#core/common/HyperTextItem";
import { ColorConfig } from "#core/config/ColorConfig";
import { BattleResultEnum } from "#core/enum/BattleEnum";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";

type BattleDrops = ReceivedRecord<typeof P.S_2_C_BATTLE_DROPED_INFO>;

/** What a fight or a sweep has brought; only a fight has a `win_type`. */
export type Drops = Omit<BattleDrops, "win_type" | "pp"> & Partial<BattleDrops>;

const MATERIAL_COLOR = "#33CC00";
const CARD_COLOR = "#ff6600";

/** The toasts that tell of the drops, in their order. */
export function dropTexts(drops: Drops): HyperTextData[] {
	const { win_type, geste, skill_card_id, skill_card_num } = drops;
	// With an id of 0 or an unknown card this is falsy, which drops the line below.
	const card =
		skill_card_id && app.staticData.skillCard.getItemById(skill_card_id);
	// A line that doesn't apply is false, 0 or undefined, and `flatMap` turns it into nothing. A
	// sweep has no `win_type`, so it never announces a victory.
	return [
		win_type === BattleResultEnum.WIN && { text: lang("bug.other9") },
		geste > 0 && { text: lang("notice.fighting.text1") + geste },
		mainDrop(drops),
		card && { text: `[${card.name}*${skill_card_num}]`, color: CARD_COLOR },
	].flatMap((line) => line || []);
}

/**
 * Shows one drop at most: jade goes before material, and material before an item. An id that its
 * table doesn't know ends the search without trying the next kind.
 */
function mainDrop(drops: Drops): HyperTextData | undefined {
	const { jade_type, jade_num, material_id, material_num, item_id } = drops;
	const { types, material, equipment } = app.staticData;
	const gained = lang("dialog.challenge.text26");
	if (jade_type) {
		const jade = types.getCostTypeById(jade_type);
		const color = Number(jade?.color ?? ColorConfig.WHITE);
		return jade && { text: `${gained}${jade.name}*${jade_num}`, color };
	}
	if (material_id) {
		const row = material.getItemById(material_id);
		// Built before the row is checked, but returned only if there is one.
		const text = `${lang("notice.fighting.text11")}${row?.name}*${material_num}`;
		return row && { text, color: MATERIAL_COLOR };
	}
	const item = item_id ? equipment.getItemById(item_id) : undefined;
	return (
		item && {
			text: gained + item.name,
			color: types.getQualityColor(item.qualityType),
		}
	);
}
