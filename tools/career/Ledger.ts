import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { messageName } from "#network/protocol/messageName";
import type { Role } from "#sandbox/server/Role";
import { sum } from "#utils/sum";

const SIDES = ["gained", "spent"] as const;
/** The largest entries tell enough. */
const ENTRIES = 6;

/** What the player lives on. */
const BOOKED = {
	silver: Kind.COIN,
	food: Kind.FOOD,
	merit: Kind.MILITARY,
	gold: Kind.GOLD,
	"purple jade": Kind.PURPLE_JADE,
	"orange jade": Kind.ORANGE_JADE,
};

const nameOf = (request: number) =>
	messageName(request).replace("C_2_S_", "").toLowerCase();

const SHORT = new Intl.NumberFormat("en", {
	notation: "compact",
	maximumSignificantDigits: 3,
});

interface Entry {
	gained: number;
	spent: number;
}

/** Goods that came and went, by the request that moved them. */
export class Ledger {
	private readonly books = Object.entries(BOOKED).map(([name, kind]) => ({
		name,
		kind,
		entries: new Map<number, Entry>(),
	}));

	constructor(private readonly role: Role) {}

	/** Books what changes while a request is answered. */
	book(request: number, asking: () => void): void {
		const before = this.books.map(({ kind }) => this.role.amount(kind));
		asking();
		for (const [i, { kind, entries }] of this.books.entries()) {
			const change = this.role.amount(kind) - (before[i] ?? 0);
			if (!change) continue;
			const entry = entries.get(request) ?? { gained: 0, spent: 0 };
			entry[change > 0 ? "gained" : "spent"] += Math.abs(change);
			entries.set(request, entry);
		}
	}

	/** Tells what is there, and what has moved most since the last time. */
	close(): string[] {
		return this.books.map(({ name, kind, entries }) => {
			const tell = (side: (typeof SIDES)[number]) => {
				const moved = [...entries]
					.map(([id, entry]) => [id, entry[side]] as const)
					.filter(([, amount]) => amount)
					.sort(([, a], [, b]) => b - a);
				const largest = moved
					.slice(0, ENTRIES)
					.map(([id, amount]) => `${nameOf(id)} ${SHORT.format(amount)}`);
				const all = sum(moved, ([, amount]) => amount);
				return `${side} ${SHORT.format(all)} (${largest.join(", ")})`;
			};
			const told = SIDES.map(tell).join(", ");
			entries.clear();
			return `${name} ${SHORT.format(this.role.amount(kind))}: ${told}`;
		});
	}
}
