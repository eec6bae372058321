import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";

/** One kind of goods in a message box. */
export class MessageBoxItemData {
	constructor(
		/** A `REWARD_GOODS_TYPE`. */
		public type: number,
		public ident: number,
		/** How many the role has. */
		public num0: number,
		/** How many the action needs. */
		public num1: number,
	) {}
}

/** What a message box says, offers and does. */
export class MessageBoxOption {
	/** Number of a text; the usual title without it. */
	title: number | string | null = null;
	success: (() => void) | null = null;
	fail: (() => void) | null = null;
	confirmLabel: string | null = null;
	cancelLabel: string | null = null;
	/** Marked-up text below the content. */
	tips: string | null = null;
	/** The kind of spending, of which the player may ask not to be asked again. */
	consumeTip: ConsumeTipEnum = ConsumeTipEnum.WITHOUT;
	/** Gold that the action takes; without it, nothing is done. */
	cost = 0;
	/** Gives the content anew every second. */
	tick: (() => string) | null = null;
	/** Looks every second whether there is still something to ask. */
	check: (() => void) | null = null;
	/** Only the way on is offered. */
	noCancel = false;
	items: readonly MessageBoxItemData[] = [];

	/** The content is marked-up text, or "#number#" for one of the game's texts. */
	constructor(
		public content = "",
		option: Partial<MessageBoxOption> = {},
	) {
		Object.assign(this, option);
	}
}
