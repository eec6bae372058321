/*
 * Fills a row for a general who can be recruited: head, level, skill with its kind, and the price
 * in coins. Skill and price come from his config row, the level from the recruit's own record.
 * Whether the row is marked is set apart from its data, by the host.
 */
import type { RecruitGeneralData } from "#cache/general/RecruitGeneralData";
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsLine } from "#core/common/GoodsLine";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { RowFrame } from "#core/look/RowFrame";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { skillKindOf } from "./recruitFilter";

/** A general who waits to be recruited. */
export class GeneralRecruitIdItem extends ListItem<RecruitGeneralData> {
	override setData(recruit: RecruitGeneralData): void {
		const { node } = this;
		const { skill, types } = app.staticData;
		// Without a config row both fall back to 0, so the row still draws, with a price of 0.
		const { skillId = 0, cost = 0 } = recruit.general_json ?? {};
		// A skill whose kind has no entry leaves the part before the dot empty.
		const kind = types.getDamageDataById(skillKindOf(skillId))?.name ?? "";
		node.part("head", GeneralHead).show(recruit);
		node.part("level", Label).text = lang(
			"general.handbook.text8",
			recruit.lvl,
		);
		node.part("skill", Label).text =
			`${kind} · ${skill.getSkillNameById(skillId)}`;
		node
			.part("price", GoodsLine)
			.show([Goods.getCostInfoNew(Kind.COIN, 0, cost)]);
	}

	selectNode(isSelected: boolean): void {
		this.node.ensure(RowFrame).isChosen = isSelected;
	}
}
