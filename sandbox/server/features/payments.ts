import { GOLD_PER_YUAN } from "#core/config/payTiers";
import { Feature, type Ware } from "../Feature";
import type { Game } from "../Game";
import type { Role } from "../Role";
import { bookPayment, credit } from "./character";

declare module "#sandbox/server/deeds" {
	interface Deeds {
		/** Has paid real money; it counts the gold that the money is worth, also where it bought a gift. */
		recharge: true;
	}
}

/** So many orders are remembered; the account service forgets them long before. */
const MOST_ORDERS = 1000;

/** The orders that were handed out. They are saved with what they brought, so that none is lost or comes twice. */
export const payments = new Feature("payments", {
	shared: () => ({ done: [] as string[] }),
});

/** What a player has paid for with real money. */
export interface Purchase {
	/** What the money is worth. */
	readonly gold: number;
	/** The gift or pass that was bought in place of that gold. */
	readonly gift?: number;
}

/** What some feature sells to the role under this id at the moment. */
export const wareOf = (role: Role, gift: number): Ware | undefined =>
	role.game.features
		.flatMap(({ sellers }) => sellers)
		.map((seller) => seller(role, gift))
		.find(Boolean);

/** Who gets what an account pays for: the role that plays, otherwise its default one. */
export const payingRole = (game: Game, account: string): Role | undefined =>
	game.players.find(({ saved }) => saved.account === account) ??
	game.rolesOf(account)[0];

/** Hands out an order, unless that has been done already. */
export function deliverOnce(role: Role, id: string, order: Purchase): void {
	const orders = payments.ofAll(role.game);
	if (orders.done.includes(id)) return;
	orders.done = [...orders.done.slice(1 - MOST_ORDERS), id];
	deliver(role, order);
}

/** Hands out a purchase. A gift that is no longer on offer, or costs more than was paid, comes as gold. */
export function deliver(role: Role, { gold, gift }: Purchase): void {
	const ware = gift ? wareOf(role, gift) : undefined;
	if (ware && ware.price * GOLD_PER_YUAN <= gold) {
		bookPayment(role, gold);
		role.sendAll(ware.handOut());
	} else credit(role, gold);
	role.did("recharge", gold);
}
