/*
 * Ends a quarter of a child's city term, or calls the child home early. Prices, texts and
 * obstacles are worked out from the child as it is when they are asked for. The two exported
 * questions hand `spend` or `ask` a callback that returns null when the question no longer
 * applies, a string when the step is refused, or an action to run. Only that action sends
 * requests, and it then asks for the city anew.
 */
import type { ChildData } from "#cache/child/ChildData";
import {
	CHILD_REBUILD_TYPE,
	CHILD_CITY_QUARTER as Quarter,
} from "#core/enum/ChildEnum";
import {
	REQUIREMENT_TYPE as Affair,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { callHome } from "#modules/child/SchoolPanel";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	QUARTER_PRICE,
	quarterUpkeep,
	recallRefund,
} from "#rules/childCityRules";
import { lang } from "#static_data/lang";
import { canPay, type GoodsPrice, stockOf } from "#utils/price";
import { ask, type FreeAction, type PaidAction, spend } from "#utils/spend";
import { warn } from "#utils/ui";
import { askForCity } from "./askForCity";

/**
 * A child without a city is priced as quality 0.
 */
const upkeepOf = ({ city }: ChildData): readonly GoodsPrice[] =>
	quarterUpkeep(city?.quality ?? 0);

/** In gold: nothing as long as free changes are left. */
const feeOf = (child: ChildData): number =>
	child.getAffairVal(Affair.RESET_TIME) > 0 ? 0 : QUARTER_PRICE;

/**
 * The fee and the upkeep in one list, without the zero amounts. With a free change left, the gold
 * entry drops out and only the upkeep remains.
 */
export const quarterPrice = (child: ChildData): readonly GoodsPrice[] =>
	[{ kind: Kind.GOLD, amount: feeOf(child) }, ...upkeepOf(child)].filter(
		({ amount }) => amount > 0,
	);

const isLast = ({ quarter }: ChildData): boolean => quarter >= Quarter.SEVEN;

/** Free digs would be lost with the term. */
const hasDigsToDo = (child: ChildData): boolean =>
	isLast(child) && child.getAffairVal(Affair.LEFT_TREASURE_TIME) > 0;

/** Why the quarter can't end yet, whatever the player pays; empty when it can. */
export const obstacleOf = (child: ChildData): string =>
	hasDigsToDo(child) ? lang("child.city.text2") : "";

/** For a button that ends the quarter. */
export const nextStepOf = (child: ChildData) => ({
	text: lang(`wifeandson.city.${isLast(child) ? "text8" : "text5"}`),
	isReady: canPay(quarterPrice(child)) && !obstacleOf(child),
});

/**
 * `quarter` counts from 0 and the shown numbers from 1: quarter 5 gives 2 and 6, as floor(5 / 4) +
 * 1 = 2. The second number runs on through the term and does not restart after four.
 */
export const termText = ({ quarter }: ChildData): string =>
	lang("child.city.text1", Math.floor(quarter / 4) + 1, quarter + 1);

/** Asks whether the quarter, and with the last one the term, shall end. */
export function askToEndQuarter(child: ChildData): void {
	const { quarter } = child;
	// The quarter is remembered from the call. If the child has moved on by the time the callback
	// runs, it gives null, so one request can't end a later quarter.
	spend(() => (child.quarter === quarter ? endingOf(child) : null));
}

function endingOf(child: ChildData): PaidAction | string {
	const obstacle = obstacleOf(child);
	if (obstacle) return obstacle;
	const step = lang(isLast(child) ? "child.city.text4" : "child.city.text5");
	const fee = feeOf(child);
	const upkeep = upkeepOf(child);
	// Parts that don't apply are false and are filtered out before the join; the last one, with
	// the upkeep, is always there.
	const question = [
		child.getAffairVal(Affair.ACTION) > 0 &&
			lang("wifeandson.city.text15", step),
		fee > 0 && lang("child.city.text6", fee),
		lang(
			isLast(child) ? "wifeandson.city.text.new.1" : "wifeandson.city.text7",
			...upkeep.map(({ amount }) => amount),
		),
	];
	// Only the gold fee is the price here. The upkeep is named in the question but checked by
	// `endQuarter`, against the stock at that time.
	return {
		price: fee,
		question: question.filter(Boolean).join(""),
		refusal: lang("cities.battle.text120"),
		askFirst: true,
		target: child.pos,
		run: () => endQuarter(child, upkeep),
	};
}

function endQuarter(child: ChildData, upkeep: readonly GoodsPrice[]): void {
	// What is short of each good, never below 0, so that a surplus doesn't count as missing: 500
	// needed with 300 in stock gives 200, with 800 in stock 0.
	const missing = upkeep.map((goods) =>
		Math.max(0, goods.amount - stockOf(goods)),
	);
	if (missing.some(Boolean)) warn(lang("child.city.text7", ...missing));
	else {
		const { pos } = child;
		// The old quarter's incidents go at once, without waiting for the answer.
		child.incidents = [];
		send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, { pos });
		askForCity(child);
	}
}

/** Asks whether the child shall come home before the end of its term. */
export function askToReturn(child: ChildData, leave: () => void): void {
	ask(() => (child.city ? returnOf(child, leave) : null));
}

function returnOf(child: ChildData, leave: () => void): FreeAction | string {
	const { pos, quarter, redOut, city } = child;
	// In the first quarter there is no recall; the string is the refusal.
	if (quarter === Quarter.ZERO) return lang("wifeandson.city.backhome2");
	const refund = recallRefund(city?.quality ?? 0, quarter);
	const question = lang(
		"wifeandson.city.backhome1",
		...refund.map(({ amount }) => amount),
	);
	const loss = redOut ? `\n${lang("wifeandson.city.backhome3")}` : "";
	return {
		question: question + loss,
		target: pos,
		run: () => {
			// The rebuild request has to go out before the child is called home, and `leave` comes
			// last, after the city has been asked for.
			if (redOut)
				send(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, {
					pos,
					bAttri: CHILD_REBUILD_TYPE.PRACTICE,
				});
			callHome(child);
			askForCity(child);
			leave();
		},
	};
}
