import { Cache } from "#cache/Cache";

/** The knights' tower, climbed in teams. */
export class KnightTower extends Cache {
	constructor() {
		super("KnightTower");
	}

	enterKnightTower(_team?: number): void {}
}
