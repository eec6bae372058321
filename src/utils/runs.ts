import type { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { checkPrice, goodsOf, type Price, priceText } from "./price";
import { QUESTION_VIEWS } from "./spend";
import { sum } from "./sum";
import { isOpen, warn } from "./ui";

// A run goes on by itself: one tap of the player, and many requests that cost something.

/** Milliseconds between two looks whether a question is still open. */
const PAUSE = 250;

/** How often a run may look for what it wants until it has found it so many times. */
export const searchesFor = (finds: number): number => finds && 10 + 2 * finds;

/** What so many steps cost together; `priceAfter` gives the price of the next one after so many. */
export const priceOfSteps = (
	steps: number,
	priceAfter: (done: number) => number,
): number => sum(Array.from({ length: steps }, (_, done) => priceAfter(done)));

/**
 * Tells the player what a run takes at most, as rich text. He reads it before he starts the run. `rising` names the
 * parts of it that cost more each time, by prices that only the server knows.
 */
export function mostText(most: Price, rising: readonly string[] = []): string {
	const goods = priceText(most);
	const told = [
		goods && `最多花费${goods}`,
		rising.length && `${rising.join("、")}另计，花费逐次增加`,
	];
	return told.filter(Boolean).join("；") || "本次无需花费";
}

/** What the player has agreed to for a run; it ends when that is used up. */
export class Purse {
	private readonly left: Map<number, number>;

	constructor(most: Price) {
		this.left = new Map(
			goodsOf(most).map(({ kind, amount }) => [kind, amount]),
		);
	}

	/** Pays for a step, or tells why the run can't go on: the role has too little, or the player has agreed to no more. */
	pay(price: Price, refusal?: string): boolean {
		return checkPrice(price, refusal) && this.take(price);
	}

	/** The same where the server decides whether the role has enough. */
	take(price: Price): boolean {
		const goods = goodsOf(price).map(
			({ kind, amount }) =>
				[kind, (this.left.get(kind) ?? 0) - amount] as const,
		);
		const isEnough = goods.every(([, left]) => left >= 0);
		if (isEnough) for (const [kind, left] of goods) this.left.set(kind, left);
		else warn("已达到约定的最高花费");
		return isEnough;
	}
}

/** Does the next step of a run as soon as no question is open, unless its window has closed. */
export function afterQuestions(step: () => void, owner?: Component): void {
	if (QUESTION_VIEWS.some(isOpen))
		clock.after(PAUSE, () => afterQuestions(step, owner));
	else if (owner?.isValid !== false) step();
}
