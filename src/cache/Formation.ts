import { Cache } from "#cache/Cache";

/** Who stands where. */
export interface FormationData {
	readonly id: number;
	level: number;
	/** Generals by position, 1 to 9. */
	readonly generals: Map<number, number>;
}

/** The role's formations of generals. */
export class Formation extends Cache {
	readonly formationList = new Map<number, FormationData>();
	defaultId = 0;

	constructor() {
		super("Formation");
	}

	/** The one that fights. */
	getDefaultFormation(): FormationData | undefined {
		return this.formationList.get(this.defaultId);
	}
}
