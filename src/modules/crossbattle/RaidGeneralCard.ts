/*
 * Fills a card with a raid general's portrait, name, level, soldier and a table of facts. The
 * caller's record supplies what varies, while names, icons and explanations are looked up in the
 * static tables by ID. The facts are built once as triples: two parts become the visible row, and
 * the third the tip on it.
 */
import type { RaidGeneral } from "#cache/CrossBattle";
import { MavoPath } from "#config/MavoPath";
import { CommonTips } from "#core/common/CommonTips";
import { generalColor } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { TIPS_PATH } from "#core/enum/TipsPathEnum";
import { FactRows } from "#core/look/FactRows";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";

/**
 * Limits the input to what the card reads, so a caller can build it from a general who isn't in a
 * raid yet.
 */
type Sent = Pick<
	RaidGeneral,
	| "generalId"
	| "generalLevel"
	| "soldierId"
	| "skillId"
	| "leader"
	| "attack"
	| "policy"
	| "curSlodierNums"
	| "navyLevel"
>;

/** A general whom somebody sends into a raid, with all that matters there. */
export class RaidGeneralCard extends Component {
	show(general: Sent): void {
		const { node } = this;
		const row = app.staticData.general.getItemById(general.generalId);
		// An unknown general, such as ID 0, leaves the card as it was.
		if (!row) return;
		const soldier = app.staticData.soldier.getSoldierById(general.soldierId);
		node.part("portrait", GeneralPortrait).show({
			generalIconFile: picturePath(row.icon),
			quality_type: row.qualityType,
		});
		node.part("name", Label).setFields({
			text: row.name,
			color: generalColor(row.qualityType),
		});
		node.part("level", Label).text = `Lv${general.generalLevel}`;
		node.part("soldier", Sprite).path = soldier
			? MavoPath.IMAGES_SOLDIER_ICON + soldier.file.toLowerCase()
			: "";
		const facts = this.factsOf(general, row.occupationType);
		const rows = node.part("facts", FactRows);
		// Drops the explanation, which the rows don't show.
		rows.show(facts.map(([title, value]) => [title, value]));
		// Relies on the rows having the same order as the facts, since row i gets the tip of fact
		// i.
		for (const [i, [, , explanation]] of facts.entries()) {
			if (!explanation) continue;
			const tips = rows.node.nodes[i]?.ensure(CommonTips);
			if (!tips) continue;
			tips.pfbFun = () => TIPS_PATH.SIMPLE;
			tips.paramFun = () => [explanation];
		}
	}

	/** Titles, values, and what a tap explains. */
	private factsOf(
		general: Sent,
		occupationType: number,
	): readonly (readonly [string, string | number, string?])[] {
		const { soldier, skill, types } = app.staticData;
		// A raid general or an occupation without a soldier ID is looked up as 0, and the result
		// may be undefined.
		const soldierOf = (id = 0) => soldier.findItem(id);
		const troop = soldierOf(general.soldierId);
		const occupation = types.getOccupation(occupationType);
		const craft = skill.getSkillById(general.skillId);
		const kinds = [occupation.soldierId1, occupation.soldierId2];
		// Leader, attack and policy are cut down to whole numbers, so 91.8 reads 91. A soldier
		// kind that isn't found leaves an empty place in the joined names.
		return [
			["统率", Math.floor(general.leader)],
			["武力", Math.floor(general.attack)],
			["智力", Math.floor(general.policy)],
			["兵力", general.curSlodierNums],
			["兵种", troop?.name ?? "", troop?.Content[0]?.content],
			[
				"职业",
				occupation.name ?? "",
				`${lang("general.info.label8")}：${occupation.soldierNumIncrease}\n${lang("changeformation.general.soldier")}：${kinds.map((id) => soldierOf(id)?.name).join("，")}`,
			],
			["武将技", craft?.name ?? "", craft?.tooltip],
			[
				"水战",
				`${general.navyLevel}${lang("dialog.reward.text3")}`,
				lang("crossBattle.text98"),
			],
		];
	}
}
