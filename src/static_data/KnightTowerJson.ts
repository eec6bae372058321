import { DataTable } from "./DataTable";
import type { KingTowerTable } from "./Tables";

type Boss = KingTowerTable["Boss"][string];
type Troop = KingTowerTable["Troop"][string];

/** Bosses of the knight tower and their troops. */
export class KnightTowerJson extends DataTable<KingTowerTable> {
	get bosses(): readonly Boss[] {
		return Object.values(this.data.Boss ?? {});
	}

	getBossById(id: number): Boss | undefined {
		return this.data.Boss?.[id];
	}

	/** `level` is the chosen difficulty. */
	getTroopByIdLevel(bossId: number, level: number): Troop | undefined {
		return Object.values(this.data.Troop ?? {}).find(
			(troop) => troop.bossId === bossId && troop.level === level,
		);
	}
}
