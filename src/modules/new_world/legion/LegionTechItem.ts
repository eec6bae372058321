import type { LegionTech } from "#cache/Legion";
import { LEGION_TECH } from "#core/enum/LegionEnum";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import {
	legionTechCost,
	legionTechEffect,
	topLegionTech,
} from "#rules/seasonRules";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";

const GREEN = `<color=${colors.good}>`;

/** Rounded to two decimals, of which the second is dropped. */
const percentText = (value: number): string =>
	`${Math.trunc(Math.round(value * 100) / 10) / 10}%`;

/** A technology of the legion: its effect now and next, and what that costs. */
export class LegionTechItem extends Component {
	/** False when the table has no such technology. */
	initData({ tech_id, level }: LegionTech, contribution: number): boolean {
		const { node } = this;
		const row = app.staticData.tech.getItemById(tech_id);
		if (!row) return false;
		const isLegionLevel = tech_id === LEGION_TECH.LEGION_LVL;
		const { effectType = 0 } = row.Effect[0] ?? {};
		const effect = app.staticData.types.getEffectTypeDisplay(effectType) ?? "";
		const effectAt = (at: number) => {
			const value = legionTechEffect(row, at);
			return isLegionLevel ? Math.trunc(value) : percentText(value);
		};
		const cost = legionTechCost(row, level);
		const costName =
			app.staticData.types.getCostTypeById(row.Cost[0]?.costType ?? 0)?.name ??
			"";
		node.part("sp_icon", Sprite).path = picturePath(row.icon);
		node.part("lb_lv", RichText).text =
			`${row.name}:<color=#ffffcc>${level}/${topLegionTech(tech_id)}</color>`;
		node.part("lb_desc", RichText).text = row.desc;
		node.part("lb_process", RichText).text = `${effect}:${effectAt(level)}`;
		node.part("lb_next", RichText).text =
			`${lang("new.world.legion.technology.label5")}  ${effect}${GREEN}  ${effectAt(level + 1)}</color>`;
		node.part("lb_need", RichText).text =
			`${costName}:${contribution < cost ? `${GREEN}${cost}</color>` : cost}`;
		node.part("btn", PushButton).interactable =
			!isLegionLevel && contribution >= cost;
		return true;
	}
}
