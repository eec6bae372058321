/*
 * Writes the rules of the sacrifice and its rewards into a scrolling pop-up. The texts come from
 * numbered language keys, the numbers and goods from the role's sacrifice data. Everything is
 * drawn once on loading and again whenever new rules for the activity arrive.
 */
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { onNewRules } from "#modules/activity/watchRules";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { StringUtil } from "#utils/StringUtil";

/**
 * The rules are the eight keys from 4 to 11, one line each; the reward lines below use 12, 13, 14
 * and 18.
 */
const FIRST_RULE = 4;
const RULES = 8;

const listed = (rewards: readonly CostInfoData[]) =>
	rewards.map(({ name, num }) => `${name}*${num}`).join("、");

/** The rules and rewards of the sacrifice. */
export class SacrificeDescUI extends PopView {
	override onLoad(): void {
		onNewRules(this, ACTIVITY_TYPE.SACRIFICE, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const content = this.node.need("bg/body/scroll/content");
		const { nationItemDatas: boxes, rankRewards } = app.role.sacrifice;
		// Boxes at 100, 200 and 500 are told as "100/200/500".
		const thresholds = boxes.map(({ donate }) => donate).join("/");
		content.part("rulesTitle/title", Label).text = lang(
			"sacrifice.new.title.2",
		);
		content.part("rules", RichText).text = Array.from(
			{ length: RULES },
			(_, i) => lang(`sacrifice.new.title.${FIRST_RULE + i}`),
		).join("\n");
		content.part("rewardsTitle/title", Label).text = lang(
			"sacrifice.new.title.3",
		);
		// Boxes come first, one line for each threshold, then the ranks; a rank is the place in
		// the list plus one.
		content.part("rewards", RichText).text = [
			lang("sacrifice.new.title.12", StringUtil.rich(thresholds, colors.gain)),
			...boxes.map(({ donate, rewards }) =>
				lang("sacrifice.new.title.13", donate, listed(rewards)),
			),
			lang("sacrifice.new.title.14", rankRewards.length),
			...rankRewards.map((rewards, i) =>
				lang("sacrifice.new.title.18", i + 1, listed(rewards)),
			),
		].join("\n");
	}
}
