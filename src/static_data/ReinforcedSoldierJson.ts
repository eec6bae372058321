import { TableReader } from "./TableReader";
import type { ReinforcedSoldierRow } from "./Tables";

/** Steps by which soldiers are reinforced; two steps make a chain of three soldiers. */
export class ReinforcedSoldierJson extends TableReader<ReinforcedSoldierRow> {
	private readonly steps = new Map(
		this.rows.map((row) => [row.oriSoldierId, row]),
	);
	private readonly previous = new Map(
		this.rows.map((row) => [row.toSoldierId, row.oriSoldierId]),
	);

	/** The step that starts at the soldier. */
	getReinforcedByOriId(soldierId: number): ReinforcedSoldierRow | undefined {
		return this.steps.get(soldierId);
	}

	/** The soldier he was before, 0 for none. */
	getPreSoldierId(soldierId: number): number {
		return this.previous.get(soldierId) ?? 0;
	}

	/** The whole chain that holds the soldier, from the first step on. */
	getAllSoldierId(soldierId: number): number[] {
		let first = soldierId;
		for (let id = first; id; id = this.getPreSoldierId(id)) first = id;
		const chain = [first];
		for (
			let step = this.steps.get(first);
			step;
			step = this.steps.get(step.toSoldierId)
		)
			chain.push(step.toSoldierId);
		return chain;
	}
}
