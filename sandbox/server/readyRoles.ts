import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import type { NewRole } from "./Game";

export type ReadyRole = Omit<NewRole, "account"> & { readonly level: number };

/** Has come far: VIP 7. */
export const VETERAN: ReadyRole = {
	name: "百战老将",
	country: 1,
	level: 120,
	past: {
		paid: 20_000,
		savings: [
			{ type: Kind.COIN, num: 8_000_000 },
			{ type: Kind.FOOD, num: 5_000_000 },
			{ type: Kind.MILITARY, num: 300_000 },
			{ type: Kind.PRESTIGE, num: 50_000 },
		],
	},
};

/** Has seen everything: VIP 10, and the prestige of the top officer rank. */
export const ELDER: ReadyRole = {
	name: "三朝元老",
	country: 1,
	level: 310,
	past: {
		paid: 110_000,
		savings: [
			{ type: Kind.COIN, num: 200_000_000 },
			{ type: Kind.FOOD, num: 50_000_000 },
			{ type: Kind.MILITARY, num: 8_000_000 },
			{ type: Kind.PRESTIGE, num: 1_000_000 },
		],
	},
};

/** Has never paid and is not married: he meets the waits that a VIP is spared, and the wedding. */
export const SUITOR: ReadyRole = {
	name: "洛阳公子",
	country: 3,
	level: 170,
	past: {
		paid: 0,
		savings: [
			{ type: Kind.GOLD, num: 5000 },
			{ type: Kind.COIN, num: 12_000_000 },
			{ type: Kind.FOOD, num: 8_000_000 },
		],
	},
};
