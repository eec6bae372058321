import { fitRate, matchTypes } from "#rules/troopRules";

/** A general as a dispatch sees him. */
export interface Candidate {
	readonly id: number;
	/** The types of his two soldiers. */
	readonly types: readonly number[];
	readonly isAway: boolean;
}

/** The generals who are being picked for a task. Refusals are text keys. */
export class Party<C extends Candidate> {
	/** In the order in which they were picked. */
	readonly picked: C[] = [];

	constructor(
		private readonly grade: number,
		/** The soldier type of each place; 0 for an unused one. */
		private readonly wanted: readonly number[],
		private readonly refuse: (key: string) => void,
	) {}

	/** For each place, whether its type is brought. */
	get matches(): boolean[] {
		return matchTypes(
			this.wanted,
			this.picked.flatMap(({ types }) => types),
		);
	}

	get rate(): number {
		return fitRate(this.grade, this.matches.filter(Boolean).length);
	}

	toggle(general: C): void {
		const at = this.picked.indexOf(general);
		if (general.isAway) return;
		if (at >= 0) this.picked.splice(at, 1);
		else if (this.picked.length < this.grade) this.picked.push(general);
		else this.refuse("command.dispatch.9");
	}

	/** Picks for each type that is still missing, where it can somebody who brings two of them. */
	fill(roster: readonly C[]): void {
		const { matches } = this;
		const needs = this.wanted.filter((type, i) => type > 0 && !matches[i]);
		const freeWith = (...types: number[]) =>
			roster.find(
				(one) =>
					!one.isAway &&
					!this.picked.includes(one) &&
					types.every((type) => one.types.includes(type)),
			);
		if (!needs.length) this.refuse("command.dispatch.15");
		for (let need = needs.shift(); need; need = needs.shift()) {
			const first = need;
			const at = needs.findIndex(
				(other) => other !== first && freeWith(first, other),
			);
			const general = freeWith(first, ...(at >= 0 ? needs.splice(at, 1) : []));
			if (general) this.toggle(general);
			else this.refuse("command.dispatch.14");
		}
	}
}
