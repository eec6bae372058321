import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { REWARD_GOODS_TYPE } from "#core/enum/TypeEnum";
import { lang } from "#static_data/lang";
import { Goods } from "./Goods";
import { MessageBox } from "./MessageBox";
import type { MessageBoxOption } from "./MessageBoxOption";
import { warn } from "./ui";

/** An amount of one kind of goods that an action takes. */
export interface GoodsPrice {
	/** A `REWARD_GOODS_TYPE`. */
	readonly kind: number;
	readonly amount: number;
	/** The item's row, for goods that are not a resource. */
	readonly ident?: number;
	/** The role's stock, for goods that `Goods.getResourceNum` doesn't count. */
	readonly owned?: () => number;
	/** The warning when these goods are short. */
	readonly refusal?: string;
}

/** A plain number is gold. */
export type Price = number | GoodsPrice | readonly GoodsPrice[];

/** Something that the player pays for. */
export interface PaidAction
	extends Partial<
		Pick<MessageBoxOption, "title" | "tips" | "confirmLabel" | "consumeTip">
	> {
	readonly price: Price;
	/** The warning when the role can't pay; without it, the usual one. */
	readonly refusal?: string;
	/** Rich text; without it the player is not asked. */
	readonly question?: string;
	/** A role that can't pay is still asked, and refused when the player confirms. */
	readonly askFirst?: boolean;
	/** Sends the request. */
	readonly run: () => void;
}

/** Checks the price, asks the player, checks again and runs the action. */
export function spend(action: PaidAction): void {
	const { price, refusal, question, askFirst, run } = action;
	const success = () => {
		if (checkPrice(price, refusal)) run();
	};
	if (question === undefined) success();
	else if (askFirst || checkPrice(price, refusal))
		MessageBox.Show(question, {
			success,
			title: action.title ?? null,
			tips: action.tips ?? null,
			confirmLabel: action.confirmLabel ?? null,
			consumeTip: action.consumeTip ?? ConsumeTipEnum.WITHOUT,
		});
}

/** Whether the role can pay; warns of the first goods that are short. */
export function checkPrice(price: Price, refusal?: string): boolean {
	const short = goodsOf(price).find(isShort);
	if (short) warn(short.refusal ?? refusal ?? usualRefusal(short));
	return !short;
}

/** Whether the role can pay, without a warning. */
export const canPay = (price: Price): boolean => !goodsOf(price).some(isShort);

export function goodsOf(price: Price): readonly GoodsPrice[] {
	if (typeof price === "number")
		return [{ kind: REWARD_GOODS_TYPE.GOLD, amount: price }];
	return "kind" in price ? [price] : price;
}

export function isSamePrice(one: Price, other: Price): boolean {
	const [goods, others] = [goodsOf(one), goodsOf(other)];
	return (
		goods.length === others.length &&
		goods.every(
			({ kind, ident, amount }, i) =>
				kind === others[i]?.kind &&
				ident === others[i]?.ident &&
				amount === others[i]?.amount,
		)
	);
}

export const stockOf = ({ kind, owned }: GoodsPrice): number =>
	owned?.() ?? Goods.getResourceNum(kind);

const isShort = (goods: GoodsPrice) => stockOf(goods) < goods.amount;

function usualRefusal({ kind, ident = 0 }: GoodsPrice): string {
	return kind === REWARD_GOODS_TYPE.GOLD
		? lang("dialog.ancientCity.text67")
		: `${Goods.getCostInfo(kind, ident).name}不足`;
}
