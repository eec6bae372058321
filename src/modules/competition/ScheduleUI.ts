/*
 * Draws the timetable of the rounds and the role's sign-up state. Nothing is kept here: each draw
 * reads the contest's cache afresh, upon being enabled and whenever the rules or the stage change.
 */
import {
	CompetitionStatus as Status,
	CompetitionZone as Zone,
} from "#core/enum/CompetitionEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { RowFrame } from "#core/look/RowFrame";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { StringUtil } from "#utils/StringUtil";
import { roundName } from "./texts";

/**
 * Levels of each zone, for the tip. A zone without an entry, such as that of a role which belongs
 * to none, adds no text.
 */
const RANGES: Readonly<Record<number, string>> = {
	[Zone.LOW]: "81-180",
	[Zone.MIDDLE]: "181-250",
	[Zone.HIGH]: "251-999",
};

/** When the rounds are held, and whether the role takes part. */
export class ScheduleUI extends Component {
	override onLoad(): void {
		for (const event of [
			EventEnum.COMPETITION_ON_CONFIG_LOADED,
			EventEnum.COMPETITION_ON_STATUS,
		])
			listen(this, event, () => this.draw());
	}

	/**
	 * Needed beside the events, which may have come before this was enabled.
	 */
	override onEnable(): void {
		this.draw();
	}

	private draw(): void {
		const { node } = this;
		const { competition } = app.role;
		const { config, status, isLocal, hasSignedup } = competition;
		for (const [i, line] of node.need("layout").nodes.entries()) {
			// Stages count downwards: the first line is Status.First, the second the stage one
			// below it.
			const round = Status.First - i;
			// Blank until the rules have loaded; their event then draws again.
			const time = config?.schedule?.[round] ?? "";
			line.ensure(RowFrame).isChosen = round === status;
			line.part("round", Label).text = roundName(round);
			line.part("time", Label).text =
				typeof time === "number" ? DateTimeUtil.dateTime(time) : time;
		}
		// In a contest that isn't local both marks are off, and the tip below speaks instead.
		node.need("bmSp").active = isLocal && hasSignedup;
		node.need("nobmSp").active = isLocal && !hasSignedup;
		const [before, after] = hasSignedup
			? (["dialog.competition.text178", "dialog.competition.text179"] as const)
			: (["dialog.competition.text176", "dialog.competition.text177"] as const);
		node.part("tip", RichText).text = isLocal
			? ""
			: StringUtil.rich(lang(before), "#ffffdd") +
				StringUtil.rich(RANGES[competition.getPlayerZone()] ?? "", "#feffaa") +
				StringUtil.rich(lang(after), "#ffffdd");
	}
}
