import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { TOP_FLOOR } from "#sandbox/content/tower";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { everybody, type Place, type Player, ranking } from "../../players";
import type { Role } from "../../Role";

export const OPEN_LEVEL = 18;
/** The kind of chapter task that measures the highest floor. */
const FLOOR_TASK = 5;
/** Weapon soul that a role with a past has left of each floor. */
const SOUL_SAVED = 100;

/** A visit to a floor. */
export interface Climb {
	readonly floor: number;
	beaten: number;
	losses: number;
	/** The last fight was lost, and the role has not continued yet. */
	isStopped: boolean;
	atkVal: number;
	defVal: number;
	/** Of the last fight. */
	battleReport: string;
}

export interface Guide {
	readonly playerName: string;
	readonly countryId: number;
	readonly battleReport: string;
}

/** The trials tower: floor after floor of ten guards. Its fights cost no soldiers. */
export const tower = new Feature("tower", {
	fresh: () => ({ passed: 0, climb: null as Climb | null }),
	today: () => ({ rushes: 1 }),
	shared: () => ({
		/** The latest wins over each floor's last guard. */
		guides: {} as Record<number, Guide[]>,
	}),
});

export const floorsPassed = (role: Role): number => tower.of(role).passed;

/** The floors whose guards are well below a level. */
const floorsAt = (level: number) =>
	Math.max(0, Math.min(TOP_FLOOR, level - OPEN_LEVEL));

const floorsOf = ({ role, level }: Player) =>
	role ? floorsPassed(role) : floorsAt(level);

/** All who have passed a floor. */
export const floorRanking = (game: Game): Place[] =>
	ranking(everybody(game), floorsOf).filter(({ value }) => value > 0);

tower.measure(FLOOR_TASK, floorsPassed);

tower.past((role) => {
	tower.of(role).passed = floorsAt(role.level);
	role.gain({ type: Kind.SOULWILL, num: floorsPassed(role) * SOUL_SAVED });
});
