import type { AssistantData } from "#cache/assistant/AssistantData";
import { cargoPrice, storedSlots } from "#cache/sea_trade/cargo";
import {
	ASSISTANT_TYPE as Chore,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { investCost } from "#rules/investRules";
import { DOWNWIND_PRICE } from "#rules/seaTradeRules";
import { INSPIRATION_MERIT, MOST_INSPIRATION } from "#rules/towerRules";
import { type GoodsPrice, goodsOf, type Price, totalOf } from "#utils/price";

/** The tower's option for a further floor with inspirations. */
const INSPIRED = 2;

const chosen = (entry: AssistantData, slot: "s0" | "s1") =>
	Math.trunc(Number(entry.get(slot)));

/** Silver for an investment as the entry says; nothing until the area's development is known. */
export function investPrice(entry: AssistantData): number {
	const sizes = Object.values(app.staticData.types.getCityDevelopTypes());
	const size = sizes[chosen(entry, "s1")] ?? sizes[0];
	const development = app.role.world.devValues[chosen(entry, "s0")] ?? 0;
	return investCost(Number(size?.value), development);
}

/** What each chore costs once, where its options let it cost anything. */
const PRICES: Readonly<Record<number, (entry: AssistantData) => Price>> = {
	[Chore.SEATRADE]: (entry) => [
		...goodsOf(chosen(entry, "s0") === 1 ? DOWNWIND_PRICE : 0),
		...cargoPrice(storedSlots(entry) ?? []),
	],
	[Chore.INVEST]: (entry) => ({ kind: Kind.COIN, amount: investPrice(entry) }),
	[Chore.TRAIL_TOWER]: (entry) => ({
		kind: Kind.MILITARY,
		amount:
			chosen(entry, "s0") === INSPIRED
				? 2 * MOST_INSPIRATION * INSPIRATION_MERIT
				: 0,
	}),
};

const isPaid = (entry: AssistantData) =>
	chosen(entry, "s0") === 1 || chosen(entry, "s1") === 1;

/** Those that may take gold each time, by a rising price that only the server knows. */
const RISING: Readonly<Record<number, (entry: AssistantData) => boolean>> = {
	[Chore.LEVY]: () => true,
	[Chore.TAVERN_TALK]: () => app.role.tavern.isAuotBuy,
	[Chore.TRAVELING]: isPaid,
	[Chore.CONFIDANT_TALK]: isPaid,
};

export const hasRisingPrice = (entry: AssistantData): boolean =>
	RISING[entry.ident]?.(entry) ?? false;

/** What these chores cost together. */
export const choresPrice = (entries: readonly AssistantData[]): GoodsPrice[] =>
	totalOf(entries.map((entry) => PRICES[entry.ident]?.(entry) ?? []));
