/*
 * Shows the stable's places and hourly experience next to what the horse's step and stars give.
 * Each call of show draws all of it afresh, also the list of the experience's parts while that is
 * closed. The two buttons merely open and close this list, so they need no horse.
 */
import type { HorseData } from "#cache/stable/HorseData";
import { ChangeRow } from "#core/look/ChangeRow";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lang, langById } from "#static_data/lang";
import { gainText } from "#utils/gainText";
import { sum } from "#utils/sum";
import { stepLines, writeLines } from "./horseTexts";

/** The number of the first of three texts that name the parts of the hourly experience. */
const PART_TITLES = 70210;

/** The stable's training places and rates, and what a horse's step and stars give. */
export class HorseValues extends Component {
	override onLoad(): void {
		this.node.part("toShow", Button).onClick(() => this.showParts(true));
		this.node.part("toClose", Button).onClick(() => this.showParts(false));
		this.showParts(false);
	}

	show(horse: HorseData): void {
		this.drawTraining();
		writeLines(this.node.need("step"), stepLines(horse));
		const now = horse.getAttrListByStar(horse.starLv);
		const next = horse.getAttrListByStar(horse.starLv + 1);
		// Rows and attributes belong together by their index, and a missing attribute counts as 0.
		// At 3 stars a row shows the value for 3 and the gain for 4, at the highest star a text
		// instead.
		for (const [i, row] of this.node.need("stars").all(ChangeRow).entries())
			row.show(
				now[i] ?? 0,
				horse.isMaxStar ? lang("horse.hint.text2") : gainText(next[i] ?? 0),
			);
	}

	private drawTraining(): void {
		const { node } = this;
		const { stable } = app.role;
		// The order matters: the titles are found by index, with the ids 70210, 70211 and 70212.
		const parts = [
			stable.getCommonHourExp(),
			stable.getSpecialHourExp(),
			stable.getAchievementExp(),
		];
		node.need("posAddBtn").active = stable.getBuyPosSetting() !== undefined;
		node.part("places/lbVal", Label).text = lang(
			"horse.info.text46",
			stable.curTrainNum,
			stable.horsePosNum,
		);
		node.part("hourly/lbVal", Label).text = sum(parts);
		writeLines(
			node.need("parts"),
			parts.map((part, i) => [langById(PART_TITLES + i), String(part)]),
		);
	}

	private showParts(isOpen: boolean): void {
		this.node.need("parts").active = isOpen;
		this.node.need("toClose").active = isOpen;
		this.node.need("toShow").active = !isOpen;
	}
}
