import type { AssistantData } from "#cache/assistant/AssistantData";
import { BuildEnum } from "#core/enum/BuildEnum";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { SentRequest } from "#network/Requests";
import { send } from "#network/send";
import { goodsCount, SEA_SLOTS } from "#rules/seaTradeRules";
import { lang } from "#static_data/lang";
import type { SeaTradeGoodsRow } from "#static_data/Tables";
import { type GoodsPrice, totalOf } from "#utils/price";
import { toast, warn } from "#utils/ui";

/** One slot of the ship: the stored value of its goods, and its load in steps. */
export interface Slot {
	readonly value: number;
	readonly steps: number;
}

/** What the role's cargo wharf offers. */
export const offeredGoods = (): SeaTradeGoodsRow[] =>
	app.staticData.seaTradeGoods.getGoodsByLvl(
		app.role.mainCity.getBuildLevelById(BuildEnum.CARGO_WHARF),
	);

/** A stored value is a place in the wharf's list, or an ident. */
export const goodsOfSlot = ({ value }: Slot): SeaTradeGoodsRow | undefined =>
	offeredGoods().find(({ ident }, place) => place === value || ident === value);

/** Nothing while the setting doesn't hold all slots. */
export function storedSlots(setting: AssistantData): Slot[] | undefined {
	const numbers = setting.get("s1");
	if (!Array.isArray(numbers) || numbers.length < 2 * SEA_SLOTS)
		return undefined;
	return Array.from({ length: SEA_SLOTS }, (_, k) => ({
		value: Number(numbers[2 * k]),
		steps: Number(numbers[2 * k + 1]),
	}));
}

export function storeSlots(setting: AssistantData, slots: readonly Slot[]) {
	setting.set(
		"s1",
		slots.flatMap(({ value, steps }) => [value, steps]),
	);
}

/** The cost counts steps, not goods. */
export const cargoPrice = (slots: readonly Slot[]): GoodsPrice[] =>
	totalOf(
		slots.map((slot) => {
			const { costType: kind = 0, costValue = 0 } = goodsOfSlot(slot) ?? {};
			return kind > 0 ? { kind, amount: costValue * slot.steps } : [];
		}),
	);

/** Asks the server for a voyage. Returns nothing, with a warning, when nothing is loaded. */
export function startVoyage(
	slots: readonly Slot[],
	isDownWind: boolean,
): SentRequest | undefined {
	const goods = slots
		.filter(({ steps }) => steps > 0)
		.map(({ value, steps }) => ({
			goodId: value,
			goodNums: goodsCount(steps),
		}));
	if (goods.length)
		return send(P.C_2_S_SEA_TRADE_START, { portId: 0, isDownWind, goods });
	warn(lang("seatrade.nogoods"));
	return undefined;
}

const AT_SEA = 1;

/** Tells whether the ship has set sail, or why not. */
export function tellStart(ret: number): void {
	if (ret === 0) toast(lang("seatrade.new.sailsuc"));
	else warn(lang(`seatrade.enterinerror${ret === AT_SEA ? 2 : 1}`));
}
