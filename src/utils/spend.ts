import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Component } from "#engine/Component";
import { continued, countTap } from "#engine/wishes";
import { app } from "#framework/app";
import { ActionLine } from "./ActionLine";
import { MessageBox } from "./MessageBox";
import { MessageBoxItemData, MessageBoxOption } from "./MessageBoxOption";
import {
	checkPrice,
	goodsOf,
	isFree,
	isSamePrice,
	type Price,
	priceText,
	stockOf,
} from "./price";
import { tellRefusal, WAIT } from "./refusal";
import { StringUtil } from "./StringUtil";
import { openView, warn } from "./ui";

export const CLOSED = "窗口已关闭，请重新打开后再试";
export const CHANGED = "情况已有变化，请重新操作";
export const MAY_BE_DONE = "服务器尚未回应上一次操作，它可能仍会完成";
/** The next one of many things costs more. */
export const MAY_RISE = "，价格也可能因此上涨";

export const QUESTION_VIEWS = [
	V.MESSAGE_BOX_VIEW,
	V.MESSAGE_BOX_WITH_ITEMS_VIEW,
];

/** What the player is asked. */
export interface Question
	extends Partial<
		Pick<
			MessageBoxOption,
			"title" | "tips" | "confirmLabel" | "cancelLabel" | "consumeTip" | "fail"
		>
	> {
	/** Rich text. */
	readonly question: string;
	/** Asked only because the server hasn't answered the same before. */
	readonly isAgain?: true;
}

/** Something that the player pays for, or that can't be undone. */
export interface PaidAction extends Partial<Question> {
	/** All that it takes, also where several questions are asked; nothing when it is free. */
	readonly price?: Price;
	/** The price falls by the second: nobody is asked anew because of that. The server takes what is due by then. */
	readonly isFalling?: true;
	/** The warning when the role can't pay; without it, the usual one. */
	readonly refusal?: string;
	/** Several questions, asked one after the other, in place of one. */
	readonly questions?: readonly Question[];
	/** The question lists the goods of the price. */
	readonly listsPrice?: boolean;
	/**
	 * For a button that is made for tapping in a row: each tap counts, at the price after the one before. It waits
	 * for that one, unless the price is told ahead: then it counts already what is under way.
	 */
	readonly countsTaps?: boolean | "ahead";
	/**
	 * What it is done to, where neither question nor price tells: by its id, as each answer and window brings new
	 * objects. Without a question it names the deed, too: a book and a city may have the same id.
	 */
	readonly target?: unknown;
	/** Asks for what the offer is about, where other players may have changed that: it's looked at again before anything is sent. */
	readonly reload?: () => void;
	/** A role that can't pay is still asked, and refused when the player confirms. */
	readonly askFirst?: boolean;
	/** The price is only named: whether the role can pay it is for the server or the offer to decide. */
	readonly isOnlyNamed?: true;
	/** Sends the request. */
	readonly run: () => void;
	/**
	 * For a request whose answer, if any, doesn't tell whether it was granted: looks at the state once the server
	 * has answered. After false the player is told that it was refused.
	 */
	readonly onDealt?: () => boolean;
	/** Before one of a family, the player reads of any other that may still be done: it may do the same, or raise the price. */
	readonly family?: string;
	/** The same may be done already, as the server hasn't answered it. Offers needn't tell it of what `run` sends. */
	readonly isInDoubt?: boolean;
}

export type FreeAction = Omit<PaidAction, "price" | "refusal" | "askFirst"> & {
	readonly question: string;
};

/** What a tap does in the present state, or a text that says why it does nothing. */
export type Offer = () => PaidAction | string | null;

/**
 * The one way to pay, and to do what can't be undone. The offer is looked at when the player taps, and again
 * before it is sent, which may be once the server has answered another one: if the question or the price has changed
 * by then, he is asked anew. So nobody pays what he hasn't seen, however late answers come. The window may be closed
 * by then, so an offer doesn't read its nodes.
 */
export function spend(offer: Offer): void {
	const action = lookAt(offer);
	if (!action || !countTap() || isRepeated(action)) return;
	if (action.countsTaps === "ahead") {
		execute(action);
		return;
	}
	if (!action.askFirst && !canAfford(action)) return;
	const first = nextQuestion(action);
	if (first >= 0) askFor(offer, action, first);
	else goOn(offer, action, (same) => execute(same, offer));
}

/** Asks before something that is free but can't be undone. */
export const ask = (offer: () => FreeAction | string | null): void =>
	spend(offer);

/** An offer that only its window can judge, so it ends with that. */
export const whileOpen =
	<Action>(window: Component, offer: () => Action): (() => Action | string) =>
	() =>
		window.isValid ? offer() : CLOSED;

/** Sends what the player has confirmed before something was shown that had to come first. */
export function sendConfirmed(offer: Offer): void {
	const action = lookAt(offer);
	if (action) execute(action);
}

/** Tells why there is nothing to do; `gone` is for an offer that gives no reason. */
function lookAt(offer: Offer, gone = ""): PaidAction | null {
	const offered = offer() ?? gone;
	if (typeof offered !== "string")
		return offered.isInDoubt || line.mayBeDone(offered)
			? warned(offered)
			: offered;
	if (offered) warn(offered);
	return null;
}

/** Tells in its question, if need be in one more, that it may be done twice. */
function warned(offered: PaidAction): PaidAction {
	const { question: _, ...action } = offered;
	const [first = onceMore(action.price), ...others] = questionsOf(offered);
	const doubt = MAY_BE_DONE + (action.price === undefined ? "" : MAY_RISE);
	const tips = [doubt, first.tips].filter(Boolean).join("<br/>");
	return {
		...action,
		countsTaps: false,
		isInDoubt: true,
		questions: [
			{ ...first, tips, consumeTip: ConsumeTipEnum.WITHOUT },
			...others,
		],
	};
}

function onceMore(price?: Price): Question {
	const goods = priceText(price);
	const question = goods ? `确定再次花费${goods}吗？` : "确定再次操作吗？";
	return { question, isAgain: true };
}

const questionsOf = (action: PaidAction): readonly Question[] => {
	const { question, questions = [] } = action;
	return question === undefined ? questions : [{ ...action, question }];
};

/** The place of the next question that the player has not switched off; -1 when there is none. */
const nextQuestion = (action: PaidAction, from = 0): number =>
	questionsOf(action).findIndex(
		({ consumeTip }, i) => i >= from && !MessageBox.isSilenced(consumeTip),
	);

function askFor(offer: Offer, asked: PaidAction, place: number): void {
	const question = questionsOf(asked)[place];
	if (!question) return;
	const confirm = () =>
		goOn(offer, asked, (action) => {
			const next = nextQuestion(action, place + 1);
			if (next < 0) execute(action, offer);
			else if (canAfford(action)) askFor(offer, action, next);
		});
	const option = new MessageBoxOption(question.question, {
		...question,
		success: continued(confirm),
		check: () => endSettled(offer, question),
	});
	if (asked.listsPrice) {
		option.items = goodsOf(asked.price).map(
			(goods) =>
				new MessageBoxItemData(
					goods.kind,
					goods.ident ?? 0,
					stockOf(goods),
					goods.amount,
				),
		);
		openView(V.MESSAGE_BOX_WITH_ITEMS_VIEW, option);
	} else openView(V.MESSAGE_BOX_VIEW, option);
}

/** Waits for the action before, and goes on if the offer is still what the player has agreed to; otherwise he is asked anew. */
function goOn(
	offer: Offer,
	agreed: PaidAction,
	next: (action: PaidAction) => void,
): void {
	const { countsTaps, isInDoubt, target } = agreed;
	const job = () => {
		const action = lookAt(offer, countsTaps ? "" : CHANGED);
		if (!action) return;
		// It may have been done meanwhile, or have become doubtful.
		const isAgreed = isSame(agreed, action) && action.isInDoubt === isInDoubt;
		if (isAgreed || action.countsTaps) next(action);
		else if (questionsOf(action).length)
			askFor(offer, action, Math.max(0, nextQuestion(action)));
		// What he has agreed to pay for is free by now, as at midnight.
		else if (isFree(action.price) && action.target === target && !isInDoubt)
			execute(action);
		else warn(CHANGED);
	};
	line.afterwards(agreed, job);
}

/** Closes a question once there is nothing to ask any more, or it would lie over the fight or the contest that follows. */
function endSettled(offer: Offer, { question, isAgain, fail }: Question): void {
	const box = boxOf(question);
	if (!box) return;
	const action = lookAt(offer);
	if (isAgain ? action?.isInDoubt : action) return;
	fail?.();
	app.ui.hide(box.viewModule, box);
}

/** With its offer, it is reloaded first if others may have changed it. */
function execute(action: PaidAction, offer?: Offer): void {
	const { reload, run, onDealt } = action;
	if (!canAfford(action)) return;
	if (offer && reload) {
		line.start(action, reload);
		goOn(offer, action, (same) => execute(same));
	} else
		line.start(action, run, () => {
			if (onDealt?.() === false) tellRefusal();
		});
}

/** Warns when not. */
const canAfford = ({ isOnlyNamed, price, refusal }: PaidAction): boolean =>
	isOnlyNamed || checkPrice(price, refusal);

/** The same again while it is asked about, waits or is under way. */
function isRepeated(action: PaidAction): boolean {
	// A button may be hit a second time before the box covers it.
	if (questionsOf(action).some(({ question }) => boxOf(question))) return true;
	const isAwaited =
		!action.countsTaps && line.wishes.some((what) => isSame(what, action));
	if (isAwaited) warn(WAIT);
	return isAwaited;
}

const boxOf = (question: string) =>
	QUESTION_VIEWS.map((id) =>
		app.ui.getView(id, StringUtil.localise(question)),
	).find(Boolean);

/** Whether it is still what the player was asked for before. */
const isSame = (before: PaidAction, now: PaidAction): boolean =>
	before.target === now.target &&
	before.family === now.family &&
	(now.isFalling
		? wordsOf(before) === wordsOf(now) &&
			Number(now.price) <= Number(before.price)
		: textOf(before) === textOf(now) && isSamePrice(before.price, now.price));

/** Its questions. */
const textOf = (action: PaidAction): string =>
	questionsOf(action)
		.filter(({ isAgain }) => !isAgain)
		.map(({ question }) => question)
		.join("\n");

/** The same without amounts: some fall by the second, others rise with each purchase. */
const wordsOf = (action: PaidAction): string =>
	textOf(action).replace(/\d+/g, "");

/** Whether one that may still be done has to be told of before the other. */
function isAlike(before: PaidAction, now: PaidAction): boolean {
	if (now.family !== undefined) return now.family === before.family;
	const words = wordsOf(now);
	return words
		? words === wordsOf(before) && before.target === now.target
		: isSame(before, now);
}

const line = new ActionLine(isAlike);
