/*
 * Lists the role's matches with their scores and a replay button for each battle, and tells
 * whether the role is out. Both the score and the verdict rest on battlesOf, which cuts a match
 * down to the battles really fought. The view subscribes first and then asks the server; each
 * answer sets list, verdict and empty note anew.
 */
import {
	NO_MORE_BATTLES,
	type OwnMatch,
} from "#cache/competition/CompetitionMsg";
import { ColorConfig } from "#core/config/ColorConfig";
import { CompetitionStatus as Status } from "#core/enum/CompetitionEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { colorText } from "#core/look/colors";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { resultLook, withServer } from "#modules/contest/DuelLine";
import { lang } from "#static_data/lang";
import { namesReport } from "#utils/reportPlace";
import { roundName } from "./texts";

const WON = 3;
const LOST = 4;
const DRAWN = 5;

/** The role's own matches, and whether it is out. */
export class SelfBattleRecordView extends PopView {
	override start(): void {
		listen(this, EventEnum.COMPETITION_ON_SELF_FIGHT_HISTROY, ({ records }) => {
			// Lost means more battles lost than won. A match of 1 : 1, or one without battles,
			// isn't among these.
			const lost = records.filter(
				(match) => count(match, WON) < count(match, LOST),
			);
			// The first stage forgives one loss.
			this.node.need("bg/body/heads/out").active =
				lost.length > 1 ||
				lost.some(({ roundNumber }) => roundNumber < Status.First);
			this.node
				.part("bg/body/list", ShortList)
				.of(SelfBattleRecordItem)
				.setData(records);
			this.node.need("empty").active = !records.length;
		});
		app.role.competition.msg.selfFightHistoryReq();
	}
}

/** The five places of a match's battles; those without one are empty. */
function battlesOf(
	match: OwnMatch,
): ({ result: number; reportId: string } | undefined)[] {
	let hasEnded = false;
	// Mapping keeps the five positions, by which setData finds the button of each battle. The
	// spelling "forth" must stay, as it's part of the field names of OwnMatch.
	return (["first", "second", "third", "forth", "fifth"] as const).map(
		(nth) => {
			const [result, reportId] = [
				match[`${nth}BattleResult`],
				match[`${nth}BattleReportId`],
			];
			if (!namesReport(reportId)) return undefined;
			// The mark holds for all later places too: won, lost, won, NO_MORE_BATTLES leaves
			// three battles, and a fifth result isn't looked at, so the score is 2 : 1.
			hasEnded ||= result === NO_MORE_BATTLES;
			return hasEnded ? undefined : { result, reportId };
		},
	);
}

const count = (match: OwnMatch, result: number) =>
	battlesOf(match).filter((battle) => battle?.result === result).length;

/**
 * Any result but the three known ones gets an empty text.
 */
function lookOf(result: number) {
	if (result === WON || result === LOST) return resultLook(result === WON);
	return {
		text: result === DRAWN ? lang("dialog.competition.text65") : "",
		color: colorText(ColorConfig.EQUIP_NAME_YELLOW),
	};
}

export class SelfBattleRecordItem extends ListItem<OwnMatch> {
	override setData(match: OwnMatch): void {
		const { node } = this;
		const { roundNumber } = match;
		// Only matches of the first stage are numbered; the one just above Status.Top128 is number
		// 1.
		const number =
			roundNumber >= Status.First
				? lang("dialog.competition.text58", roundNumber - Status.Top128)
				: "";
		node.part("round", Label).text = roundName(roundNumber) + number;
		// A name of length zero means a match without an opponent: the row shows a bye, and in
		// place of the score that the role advances directly.
		node.part("opponent", Label).text =
			match.accountNameLen > 0
				? withServer(match.serverID, match.accountName)
				: "轮空";
		node.part("score", Label).text = match.accountNameLen
			? `${count(match, WON)} : ${count(match, LOST)}`
			: "直接晋级";
		for (const [i, battle] of battlesOf(match).entries()) {
			const button = node.part(`report_${i + 1}`, Button);
			button.node.active = battle !== undefined;
			if (!battle) continue;
			button.node.part("result", Label).setFields(lookOf(battle.result));
			button.onClick(() => app.role.competition.showBattle(battle.reportId));
		}
	}
}
