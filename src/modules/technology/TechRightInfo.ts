/*
 * Fills the panel of the chosen technology from its cached data and holds no state between calls.
 * Values for the next level are left out once the table's last level is reached. The part about
 * places in a formation is drawn in the same pass.
 */
import type { TechInfo } from "#cache/Tech";
import { ChangeRow } from "#core/look/ChangeRow";
import { colors } from "#core/look/colors";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { buildLevelIncrease } from "#rules/techRules";
import { lang } from "#static_data/lang";
import { effectName } from "#utils/effectName";
import { picturePath } from "#utils/picturePath";
import { levelText } from "./TechItemLogic";

/** The selected technology: what it does now and at the next level, and what that needs. */
export class TechRightInfo extends Component {
	init(tech: TechInfo): void {
		const { node } = this;
		const { techInfo: row, techLevel: level } = tech;
		// A maxLevel of 0 means that the table sets no last level. This differs from isMaxLevel,
		// which can be true below the top and then gives the requirement the shortage colour.
		const isAtTop = level >= (row.maxLevel || Number.POSITIVE_INFINITY);
		node.part("icon", Sprite).path = picturePath(row.icon);
		node.part("name", Label).text = row.name;
		node.part("about", Label).text = row.desc;
		node
			.part("level", ChangeRow)
			.show(levelText(level), isAtTop ? undefined : levelText(level + 1));
		node.part("effect/title", Label).text = effectName(
			row.Effect[0]?.effectType ?? 0,
		);
		node
			.part("effect", ChangeRow)
			.show(
				tech.getEffectDisplay(),
				isAtTop ? undefined : tech.getEffectDisplay(level + 1),
			);
		node.part("label_limit", Label).setFields({
			text: isAtTop ? lang("lk.tech.error1") : requirementOf(tech),
			color: tech.isMaxLevel && !isAtTop ? colors.shortage : colors.quiet,
		});
		this.drawPlaces(tech);
	}

	private drawPlaces(tech: TechInfo): void {
		const { node } = this;
		const next = tech.getFormationNextAddNumLevel();
		node.need("desc").active = tech.checkIsFormation();
		node.part("desc/label_num", Label).text =
			tech.getFormationPosNum(tech.techLevel) + lang("formation.pos.num");
		// At 0 there is no further place to gain, and the label is hidden.
		node.need("desc/label_next").active = next > 0;
		node.part("desc/label_next", Label).text = lang(
			"formation.pos.num.next",
			next,
			tech.getFormationPosNum(next),
		);
	}
}

/**
 * At level 29 with an increase of 2, (29 + 1) * 2 asks for level 60.
 */
const requirementOf = ({ isNavyTech, techInfo, techLevel }: TechInfo) =>
	lang("levelup.need") +
	lang(isNavyTech ? "eq.limit_1" : "lk.tech.text2") +
	levelText((techLevel + 1) * buildLevelIncrease(techInfo));
