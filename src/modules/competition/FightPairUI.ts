/*
 * Lays out one match from the pair that CompetitionView hands to init(). It derives once whether
 * the match is decided and which stage it belongs to, and gives both FightPairItem sides the same
 * result. The clock then updates only the stage text and the countdown; it reads the contest's
 * values without calling cal() itself.
 */
import type { FightPair } from "#cache/Competition";
import { ColorConfig } from "#core/config/ColorConfig";
import {
	DisplayNodeType,
	RoundStage,
	CompetitionStatus as Status,
} from "#core/enum/CompetitionEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { hasSet } from "#rules/competitionRules";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { StringUtil } from "#utils/StringUtil";
import { FightPairItem, robRate } from "./FightPairItem";

/**
 * A stage without an entry leaves the last text standing, as tick() writes only when it finds a
 * key.
 */
const STAGE_TEXTS: Readonly<Record<number, string>> = {
	[RoundStage.READY]: "dialog.competition.text113",
	[RoundStage.ROB]: "dialog.competition.text114",
	[RoundStage.FORMATION]: "dialog.competition.text115",
	[RoundStage.REST]: "dialog.competition.text116",
	[RoundStage.BATTLE]: "dialog.competition.text117",
};

/** One match: its two players, the score, and the stage of the running set. */
export class FightPairUI extends Component {
	override onLoad(): void {
		this.node
			.part("close", Button)
			.onClick(() =>
				events.emit(
					EventEnum.COMPETITION_REMOVE_DISPLAY,
					DisplayNodeType.FIGHT_PAIR,
				),
			);
		this.schedule(() => this.tick(), 1);
	}

	init({ firstPlayer, secondPlayer, battleReportId }: FightPair): void {
		const { node } = this;
		const { status } = app.role.competition;
		const autoWin = firstPlayer.nameLen <= 0 || secondPlayer.nameLen <= 0;
		// The higher round is the loser's, and 0 is the floor. As status falls while the contest
		// goes on, rounds 4 and 2 under status 3 mean a match decided at stage 4, and that stage
		// sets the number of marks.
		const pairRound = Math.max(0, firstPlayer.round, secondPlayer.round);
		const hasResult = autoWin || pairRound >= status;
		const rate = autoWin ? 0 : robRate([firstPlayer, secondPlayer]);
		const match = {
			autoWin,
			hasResult,
			stage: hasResult ? pairRound : status,
			reports: battleReportId,
		};
		node.part("middle/rate", RichText).text =
			StringUtil.rich(
				lang("dialog.competition.text135"),
				ColorConfig.TITLE_YELLOW,
			) + StringUtil.rich(`${rate}%`, ColorConfig.RED);
		for (const [i, player] of [firstPlayer, secondPlayer].entries()) {
			// Both sides are counted over the first player's setCount. With 3 sets, of which a
			// player has 1 and 3, his score is 2.
			const wins = Array.from(
				{ length: autoWin ? 0 : firstPlayer.setCount },
				(_, set) => hasSet(player.roundStatus, set + 1),
			).filter(Boolean);
			node.part(`middle/score${i}`, Label).text = wins.length;
			node.part(`side${i}`, FightPairItem).refresh(player, match);
		}
		// Closing is offered only once there is a bracket to go back to.
		node.need("close").active = status <= Status.Top32;
		// Fills in stage and countdown at once instead of a second later.
		this.tick();
	}

	private tick(): void {
		const { roundStage, roundCountDown } = app.role.competition;
		const key = STAGE_TEXTS[roundStage];
		if (key) this.node.part("middle/stage", Label).text = lang(key);
		this.node.part("middle/count_down", Label).text =
			DateTimeUtil.downTime(roundCountDown);
	}
}
