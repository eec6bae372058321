/*
 * Builds the paid actions of a search as plain objects that `spend` can carry out: price,
 * questions to ask first, refusal text and the `run` that sends the request. Nothing is sent while
 * an action is built. The wait ties them together: `searchWait` gives its seconds, `mustWait`
 * decides whether it blocks, and `plainSearch` then offers `endOfWait` in place of a search. An
 * advanced search does not look at the wait at all.
 */
import {
	CONFIDANT_ICON_TYPE as Grade,
	CONFIDANT_NPC_TYPE as Npc,
} from "#core/enum/ConfidantEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { NO_WAIT_VIP } from "#rules/confidantRules";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import { askForNewCounts } from "#utils/askForNewCounts";
import type { PaidAction, Question } from "#utils/spend";

/** Whom the player is reminded of before he leaves a place. */
const REMINDERS = [
	[
		Npc.BEAUTY,
		Grade.TYPE_1,
		ConsumeTipEnum.NORMAL_LOOK_FOR,
		"confidant.hint.text1",
	],
	[
		Npc.BEAUTY,
		Grade.TYPE_0,
		ConsumeTipEnum.HIGH_LEVEL_LOOK_FOR,
		"confidant.hint.text2",
	],
	[
		Npc.PEOPLE,
		Grade.TYPE_1,
		ConsumeTipEnum.MERCHANTS_LOOK_FOR_TIPS,
		"confidant.hint.text3",
	],
	[
		Npc.PEOPLE,
		Grade.TYPE_2,
		ConsumeTipEnum.LOOK_FOR_GREAT_HOUSE_TIPS,
		"confidant.hint.text4",
	],
] as const;

/** Asked before the player leaves a place: about the first person of note who is still there. */
function reminders(): Question[] {
	// Goes through the persons in the order of the place, not of `REMINDERS`, and keeps one match
	// at most. An unknown person has no type and matches no entry, and a tip whose `getResult` is
	// true is left out.
	const { confidant, tipSetting } = app.role;
	return confidant.searches.npcIdArr
		.flatMap((id) => {
			const person = confidant.personOf(id);
			return REMINDERS.filter(
				([type, grade, tip]) =>
					type === person?.type &&
					grade === person.iconType &&
					!tipSetting.getResult(tip),
			);
		})
		.slice(0, 1)
		.map(([, , consumeTip, question]) => ({
			question: lang(question),
			consumeTip,
		}));
}

/** A search by hand; while it has to wait, the end of the wait. */
export const plainSearch = (): PaidAction | null =>
	mustWait()
		? endOfWait()
		: {
				questions: reminders(),
				target: "search",
				run: () => app.role.confidant.searches.sendSearch(),
			};

export function advancedSearch(): PaidAction {
	const { confidant } = app.role;
	// Read once, so that the price, the question and the refusal all name the same amount.
	const price = confidant.searches.getHightSearchCost();
	return {
		price,
		questions: [
			...reminders(),
			{
				question: lang("confidant.hint.text5", price),
				consumeTip: ConsumeTipEnum.BOSOM_FRIEND_LOOK_FOR,
			},
		],
		askFirst: true,
		refusal: lang("confidant.hight.noGold", price),
		run: () =>
			askForNewCounts(
				confidant.searches.sendAdvancedSearch(),
				P.S_2_C_CONFIDANT_INFO,
				() => send(P.C_2_S_CONFIDANT_INFO, {}),
			),
	};
}

/** Seconds of the wait after searches; a VIP has none. */
export const searchWait = (): number =>
	app.role.vipLevel < NO_WAIT_VIP
		? app.role.confidant.searches.searchCdTime
		: 0;

/** Whether the wait keeps him from a plain search. */
export function mustWait(): boolean {
	// The limit is in minutes and the wait in seconds. With a limit of 10, a wait of 600 still
	// allows a search and 601 does not; once `needKillCd` is set, even 1 second blocks.
	const limit = app.staticData.types.getCDGoldMax(CDTimeEnum.LOOKING_SOMEONE);
	const wait = searchWait();
	return (
		wait > 0 && (app.role.confidant.searches.needKillCd || wait > 60 * limit)
	);
}

export function endOfWait(): PaidAction | null {
	const seconds = searchWait();
	// With no wait left there is nothing to pay for, so callers must be ready for null.
	if (!seconds) return null;
	const { CONFIDANT_FIND_CD } = DISCOUNT_TYPE;
	const price = Formula.getKillCDPrice(
		CDTimeEnum.LOOKING_SOMEONE,
		seconds,
		CONFIDANT_FIND_CD,
	);
	return {
		price,
		isFalling: true,
		question: lang("worldfight.label.text140", price),
		consumeTip: ConsumeTipEnum.BOSOM_FRIEND_REFRESH_COOL_DOWN,
		refusal: lang("athletics.res.text30"),
		// Ends the wait only; the search itself has to be started again afterwards.
		run: () => app.role.confidant.searches.sendEndWait(),
	};
}
