import { messageName } from "#network/protocol/messageName";
import { sum } from "#utils/sum";

const SIDES = ["gained", "spent"] as const;
/** The largest entries tell enough. */
const ENTRIES = 6;

const nameOf = (request: number) =>
	messageName(request).replace("C_2_S_", "").toLowerCase();

/** Silver that came and went, by the request that moved it. */
export class Ledger {
	private readonly entries = new Map<
		number,
		{ gained: number; spent: number }
	>();

	book(request: number, change: number): void {
		const entry = this.entries.get(request) ?? { gained: 0, spent: 0 };
		entry[change > 0 ? "gained" : "spent"] += Math.abs(change);
		this.entries.set(request, entry);
	}

	/** Tells what has moved most since the last time, in thousands. */
	close(): string {
		const tell = (side: (typeof SIDES)[number]) => {
			const entries = [...this.entries]
				.map(([id, entry]) => [id, Math.round(entry[side] / 1000)] as const)
				.filter(([, amount]) => amount)
				.sort(([, a], [, b]) => b - a);
			const largest = entries
				.slice(0, ENTRIES)
				.map(([id, amount]) => `${nameOf(id)} ${amount}`);
			return `${side} ${sum(entries, ([, amount]) => amount)}k (${largest.join(", ")})`;
		};
		const told = SIDES.map(tell).join(", ");
		this.entries.clear();
		return told;
	}
}
