/*
 * Writes one line about a fight with a guard, won or lost, and replays that fight on a tap.
 */
import { colors } from "#core/look/colors";
import { Button } from "#engine/Button";
import { ListItem } from "#engine/ListItem";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { GUARDS_A_FLOOR } from "#rules/towerRules";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";

/**
 * `place` counts from 0 within the floor.
 */
export interface GuardReport {
	readonly place: number;
	readonly isWon: boolean;
	readonly reportId: string;
}

/** The result of a fight with a guard; a tap replays it. */
export class TowerReportLine extends ListItem<GuardReport> {
	override setData({ place, isWon, reportId }: GuardReport): void {
		// The guard at the last place has a name of his own. The others are numbered from 1, so
		// place 0 is written as 1.
		const guard =
			place === GUARDS_A_FLOOR - 1
				? lang("tower.enter.notice33")
				: `${lang("tower.enter.notice37")}${place + 1}`;
		const result = isWon
			? lang("tower.enter.notice35")
			: lang("tower.enter.notice36");
		const color = isWon ? colors.good : colors.bad;
		// The guard's name stands outside the coloured parts and keeps the label's own colour.
		this.node.part("text", RichText).text =
			StringUtil.rich(lang("tower.enter.notice34"), "#fff600") +
			StringUtil.rich(lang("tower.enter.notice32"), color) +
			`[${guard}]` +
			StringUtil.rich(result, color);
		this.node
			.ensure(Button)
			.onClick(() => app.role.battle.showBattle(reportId));
	}
}
