/*
 * Gathers the handlers and branches of all features once, when it is made, and then picks one
 * handler for each incoming request.
 */
import { messageName } from "#network/protocol/messageName";
import { blankRequests } from "./blanks";
import { claims } from "./claims";
import { entrance } from "./entrance";
import type { Branch, Feature, Handler } from "./Feature";
import type { Role } from "./Role";

/** Knows which handler answers a role's request. */
export class Requests {
	private readonly handlers: ReadonlyMap<number, Handler>;
	private readonly branches: readonly Branch[];

	constructor(features: readonly Feature[]) {
		const own = claims(features, ({ requests }) => requests, messageName);
		// Later entries replace earlier ones in a map, so a feature's own handler wins over the
		// blank one.
		this.handlers = new Map([...blankRequests, ...own]);
		this.branches = features.flatMap(({ branches }) => branches);
		for (const id of entrance.keys())
			if (this.has(id))
				throw new Error(`the entrance answers ${messageName(id)} already`);
	}

	private has(id: number): boolean {
		return this.handlers.has(id) || this.branches.some((one) => one.id === id);
	}

	/** The branch that applies, else the plain handler, else the blank answer. */
	handlerOf(id: number, role: Role, record: never): Handler | undefined {
		// Every branch of this id is asked, even after one applies, so that a rival shows up.
		// Whether two overlap can depend on role and record, so it can't be settled in the
		// constructor.
		const [branch, rival] = this.branches.filter(
			(one) => one.id === id && one.applies(role, record),
		);
		if (rival) throw new Error(`two handlers apply to ${messageName(id)}`);
		return branch?.handler ?? this.handlers.get(id);
	}
}
