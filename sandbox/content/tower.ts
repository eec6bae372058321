import type { TowerMap } from "#static_data/Tables";

/** Floors that have files; those above repeat them with stronger guards. */
export const DRAWN_FLOORS = 20;
export const TOP_FLOOR = 400;

/** Levels from which guards lead the next better soldiers. */
const SOLDIER_STEPS = [20, 40, 80, 120, 170, 230];

/** The guards of a drawn floor, grown up to a higher one. */
export function raise(drawn: TowerMap, floor: number): TowerMap {
	const level = 17 + Math.ceil(0.7 * floor);
	const step = SOLDIER_STEPS.filter((from) => from <= level).length;
	const skillLevel = Math.floor(level / 10);
	const renumber = (ident: number) => ident && floor * 100 + placeOf(ident);

	const guards = Object.values(drawn.Object).map((guard) => ({
		...guard,
		ident: renumber(guard.ident),
		troops: renumber(guard.troops),
		premiseObjectId: renumber(guard.premiseObjectId),
		level,
		baseMerit: (5 + 2 * level) * (placeOf(guard.ident) === BOSS ? 2 : 1),
	}));
	const troops = Object.values(drawn.Troop).map((troop) => ({
		...troop,
		ident: renumber(troop.ident),
		level,
		Army: troop.Army.map((unit) => ({
			...unit,
			level,
			skillLevel,
			soldierId: soldierOf(unit.soldierId, step),
			soldierNum: level * menOf(placeOf(troop.ident)),
		})),
	}));
	return {
		...drawn,
		ident: String(floor),
		Object: Object.fromEntries(guards.map((guard) => [guard.ident, guard])),
		Troop: Object.fromEntries(troops.map((troop) => [troop.ident, troop])),
	};
}

const BOSS = 10;
const placeOf = (ident: number) => ident % 100;
const menOf = (place: number) => (place === BOSS ? 270 : 120 + 5 * place);

/** The same kind of soldier at another step. */
function soldierOf(soldierId: number, step: number): number {
	const kind = soldierId < 10 ? soldierId : Math.floor(soldierId / 100);
	return step === 0 ? kind : kind * 100 + step * 10 + 1;
}
