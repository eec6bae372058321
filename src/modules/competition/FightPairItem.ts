/*
 * Draws one side of a match and offers two paid or limited actions on it: taking the attacker's
 * side, for the role's own side, and cheering for the player. FightPairUI passes in the player and
 * the facts both sides share, and refresh() sets every part anew from them. A tap on either action
 * hands ask() a callback that updates the contest with cal(), looks for a reason to refuse, and
 * otherwise gives the question and the request to run. Both refusal functions return a text key,
 * or undefined when the action is allowed.
 */
import { isSamePlayer } from "#cache/Competition";
import { MavoPath } from "#config/MavoPath";
import { ColorConfig } from "#core/config/ColorConfig";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	RoundStage,
	CompetitionStatus as Status,
} from "#core/enum/CompetitionEnum";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { escapeMarkup } from "#engine/richMarkup";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { raiseBanner } from "#modules/contest/banner";
import { resultLook, withServer } from "#modules/contest/DuelLine";
import type { CompetitionPairPlayerInfo } from "#network/protocol/competition";
import type { RecordOf } from "#network/protocol/RecordType";
import { cheerPrice, hasSet, robStep, setsOf } from "#rules/competitionRules";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { ask } from "#utils/spend";

type PairPlayer = RecordOf<typeof CompetitionPairPlayerInfo>;

/** What both sides of a match share. */
interface Match {
	/** One side is empty. */
	readonly autoWin: boolean;
	/**
	 * Also true when autoWin is, since a match with an empty side has nothing left to decide. It
	 * closes both robbing and cheering.
	 */
	readonly hasResult: boolean;
	/** The stage in which it is fought. */
	readonly stage: number;
	readonly reports: readonly string[];
}

/** Percent that each try for the attacker's side adds. */
const RATE_STEP = 5;
const WON = "#11cf6f";
const LOST = "#e73f5e";
const { rich } = StringUtil;

/** In percent, what the tries for the attacker's side have come to. */
export const robRate = (sides: readonly PairPlayer[]): number =>
	RATE_STEP * robStep(Math.max(...sides.map(({ attackLevel }) => attackLevel)));

/** One side of a match, with the ways to take the attacker's side and to cheer. */
export class FightPairItem extends Component {
	refresh(player: PairPlayer, match: Match): void {
		const { node } = this;
		const isThere = player.nameLen > 0;
		// An empty side shows zeros, whatever numbers its record carries.
		const shown = (value: number) => (isThere ? value : 0);
		// The empty side is tested first, so in an automatic win both sides get the same title and
		// the attacker flag plays no part.
		const title = match.autoWin ? 121 : player.isAttacker ? 118 : 119;
		node.part("title", Sprite).path = `${MavoPath.UI}common/d/ui_bg_${title}`;
		node.part("name", Label).text = isThere
			? withServer(player.serverID, player.name)
			: "";
		raiseBanner(node.need("banner/flag"), isThere ? player.name : "");
		node.part("level/value", Label).text = shown(player.level);
		node.part("power/value", Label).text = shown(player.power);
		node.part("history", RichText).text =
			rich(`${shown(player.winHistory)}`, WON) +
			lang("dialog.competition.text64") +
			rich(`${shown(player.loseHistory)}`, LOST) +
			lang("dialog.competition.text66");

		// Only the role's own side of an undecided match has the button. It takes the place of the
		// set marks, which are hidden while it shows.
		const mayRob = !match.hasResult && app.role.competition.isSelf(player);
		node.need("rob").active = mayRob;
		node.part("rob", Button).onClick(rob);
		node.need("round_layout").active = !match.autoWin && !mayRob;
		this.drawSets(player, match);
		// A negative cheerNum marks a player for whom cheering is not on offer; 0 still shows the
		// panel.
		node.need("cheer").active = isThere && player.cheerNum >= 0;
		this.drawCheer(player, match);
	}

	private drawSets(
		{ setCount, roundStatus }: PairPlayer,
		{ stage, reports }: Match,
	): void {
		const { competition } = app.role;
		for (const [i, mark] of this.node.need("round_layout").nodes.entries()) {
			// Marks count from 0 and sets from 1, in opposite directions: with setCount 3, marks
			// 0, 1 and 2 read sets 3, 2 and 1. From mark 3 on the value is not used, as those
			// marks show the waiting text.
			const isWon = hasSet(roundStatus, setCount - i);
			// Marks beyond the number of sets that this stage has are hidden.
			mark.active = i < setsOf(stage, competition.isLocal);
			mark
				.part("result", Label)
				.setFields(
					i < setCount
						? { ...resultLook(isWon), color: isWon ? WON : LOST }
						: { text: "待", color: colors.quiet },
				);
			mark
				.ensure(Button)
				.onClick(() => competition.showBattle(reports[i] ?? ""));
		}
	}

	private drawCheer(player: PairPlayer, { hasResult }: Match): void {
		const { competition } = app.role;
		// The record names the player whom the role backs. If it names A and lacks the present
		// round, A can be cheered again, while the rival's button is not ready; with no record,
		// either side can be chosen.
		const cheer = competition.roundCheerRecord();
		const isBacked = cheer !== undefined && isSamePlayer(cheer, player);
		const isCheered = isBacked && hasSet(cheer.status, competition.round);
		const isOffered = !isCheered && !hasResult && (!cheer || isBacked);
		const button = this.node.part("cheer/button", PushButton);
		this.node.part("cheer/count/value", Label).text = player.cheerNum;
		button.setFields({
			isReady: isOffered,
			text: lang(isCheered ? "competition.tip.19" : "competition.tip.18"),
		});
		button.onClick(() => {
			// Worked out once per tap, outside the callback, so the waiting time in the question
			// stays the same however often the callback runs.
			const wait = timeToResult();
			ask(() => {
				competition.cal();
				const refusal = cheerRefusal(player, hasResult);
				if (refusal) return lang(refusal);
				return {
					question: cheerQuestion(player, wait),
					target: player.accid,
					run: () => competition.msg.cheerReq(player),
				};
			});
		});
	}
}

/**
 * The first reason that applies is the one shown. Only the first and the last round allow a try:
 * with maxRound 5, rounds 2 to 4 are refused in whatever stage they are.
 */
function robRefusal(own: PairPlayer): string | undefined {
	const { round, maxRound, roundStage } = app.role.competition;
	if (own.isAttacker) return "dialog.competition.text138";
	if (round !== 1 && round !== maxRound) return "dialog.competition.text142";
	if (roundStage === RoundStage.READY) return "dialog.competition.text137";
	return roundStage === RoundStage.ROB
		? undefined
		: "dialog.competition.text139";
}

/** The rival may take the side as well, which changes the rate. */
function rob(): void {
	const { competition } = app.role;
	ask(() => {
		competition.cal();
		// The sides are read inside the callback, so the rate in the question follows the latest
		// levels.
		const sides = competition.sides;
		const own = sides.find((side) => competition.isSelf(side));
		// The role may no longer be in the match that is loaded; then there is no question and no
		// refusal text.
		if (!own) return null;
		const refusal = robRefusal(own);
		if (refusal) return lang(refusal);
		// The question names the rate after this try: at a present 10% it says 15%.
		const question =
			rich(lang("dialog.competition.text140"), ColorConfig.TITLE_YELLOW) +
			rich(`${robRate(sides) + RATE_STEP}%`, ColorConfig.RED) +
			rich(lang("dialog.competition.text141"), ColorConfig.TITLE_YELLOW);
		return {
			question,
			target: competition.status,
			run: () => competition.msg.robReq(),
		};
	});
}

function cheerRefusal(
	player: PairPlayer,
	hasResult: boolean,
): string | undefined {
	const { competition } = app.role;
	const { round, roundStage, isLocal, points } = competition;
	const cheer = competition.roundCheerRecord();
	// A settled match is refused before stage, earlier cheers and points are looked at, so the
	// player sees the most final reason.
	if (hasResult) return "dialog.competition.text146";
	if (roundStage === RoundStage.BATTLE || roundStage === RoundStage.NONE)
		return "dialog.competition.text145";
	if (cheer && hasSet(cheer.status, round)) return "dialog.competition.text144";
	if (cheer && !isSamePlayer(cheer, player)) return "dialog.competition.dlg9";
	// Round 1 skips the price altogether. Later rounds need at least the price, in integral for a
	// local contest and in point otherwise.
	if (
		round === 1 ||
		(isLocal ? points.integral : points.point) >= cheerPrice(isLocal)
	)
		return undefined;
	return isLocal ? "dialog.competition.text167" : "dialog.competition.text166";
}

function timeToResult(): string {
	const { roundStage, countDown, status } = app.role.competition;
	const isLate = status === Status.Final || status === Status.Top4;
	const setMinutes = isLate ? 30 : 20;
	// During READY the countdown does not yet include the time of the set, so it is added. With 90
	// minutes left before a set of the final, 30 more make 2 hours and 0 minutes. Leftover seconds
	// are dropped.
	const seconds =
		countDown +
		(roundStage === RoundStage.READY ? setMinutes * CommonConfig.MINUTE : 0);
	return (
		Math.floor(seconds / CommonConfig.HOUR) +
		lang("dialog.activity.activityleft.hour") +
		Math.floor((seconds % CommonConfig.HOUR) / CommonConfig.MINUTE) +
		lang("dialog.activity.activityleft.minute")
	);
}

/**
 * The name is escaped because it is put into rich text, where markup characters in it would
 * otherwise be read as formatting. Round 1 has a line of its own in place of the price.
 */
function cheerQuestion({ name }: PairPlayer, wait: string): string {
	const { isLocal, round } = app.role.competition;
	const price = isLocal ? "dialog.competition.dlg8" : "dialog.competition.dlg7";
	return [
		lang("dialog.competition.dlg2") +
			rich(escapeMarkup(name), colors.gain) +
			lang("dialog.competition.dlg3"),
		lang("dialog.competition.dlg11") +
			rich(
				lang(isLocal ? "dialog.competition.dlg5" : "dialog.competition.dlg10"),
				colors.gain,
			) +
			lang("dialog.competition.dlg12"),
		lang(round === 1 ? "dialog.competition.dlg6" : price),
		rich(lang("dialog.competition.dlg13", wait), colors.shortage),
	].join("\n");
}
