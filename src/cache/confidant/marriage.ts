/*
 * Lets the matchmaker tell the news of a proposal, a wedding fight and a pregnancy: each function
 * picks or builds a text and hands it to the household view's bubble. Nothing is stored here, and
 * the marrying itself is left to the caller's callback.
 */
import {
	CONFIDANT_TALK_EVENT,
	CONFIDANT_PANEL_KEY as Key,
	CONFIDANT_WOMEN_TALK_TYPE as Talk,
} from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { calendar } from "#framework/calendar";
import { events } from "#framework/events";
import { lang } from "#static_data/lang";
import { MathUtil } from "#utils/MathUtil";
import { ask } from "#utils/spend";
import { lineOf, matchmaker, say, showPanel, speakerOf } from "./speakers";

const SEASONS = 4;
const PREGNANCY_SEASONS = 3;

/**
 * The table keys the family's lines by 1 for a yes and 0 for a no.
 */
const familyLines = (agrees: boolean) =>
	app.staticData.womenTalkJson.getTalksByTypeAndSendTo(
		Talk.TYPE_6,
		Number(agrees),
	);

interface Proposal {
	/** Of the bride. */
	readonly name: string;
	readonly familyAgrees: boolean;
	readonly isOpen: () => boolean;
	readonly marry: () => void;
}

/** Asks whether to propose. The family's answer is known already, and is told after a yes. */
export function offerProposal({
	name,
	familyAgrees,
	isOpen,
	marry,
}: Proposal): void {
	const run = () => {
		const lines = familyLines(familyAgrees);
		if (familyAgrees) marry();
		else events.emit(EventEnum.CONFIDANT_MARRY_FAILD_EFF);
		say(matchmaker(lineOf(familyAgrees ? lines[0] : MathUtil.pick(lines))));
	};
	const question = lang("confidant.hint.text26", name);
	// `isOpen` is read when `ask` calls this function, not when the proposal is offered.
	ask(() => (isOpen() ? { question, run } : null));
}

/** Tells how the fight for the bride has ended. */
export function announceWedding(isWon: boolean): void {
	const { MARRY_SUCCESS, BATTLE_FAIL } = CONFIDANT_TALK_EVENT;
	const line = lineOf(MathUtil.pick(familyLines(isWon)));
	say(matchmaker(line, isWon ? MARRY_SUCCESS : BATTLE_FAIL));
}

export function announcePregnancy(wife: string): void {
	const { types, womenTalkJson } = app.staticData;
	// Season 2 of year 5 makes `due` 5, which is season 1 of year 6.
	const due = calendar.season + PREGNANCY_SEASONS;
	const date = types.getYearSeasonName(
		calendar.year + Math.floor(due / SEASONS),
		due % SEASONS,
	);
	const [talk] = womenTalkJson.getTalksByTypeAndSendTo(Talk.TYPE_10, 0);
	const speaker = matchmaker(lang("wifeandson.childBornTips2", wife, date));
	// Without a row the path is empty, and the matchmaker keeps his own picture.
	speaker.filePath = speakerOf(talk).filePath || speaker.filePath;
	showPanel({ key: Key.PREGNANT_PANEL });
	say(speaker);
}
