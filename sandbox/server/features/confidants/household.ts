import {
	CONFIDANT_ICON_TYPE,
	CONFIDANT_NPC_TYPE,
} from "#core/enum/ConfidantEnum";
import { clock } from "#engine/clock";
import { levelUp } from "#rules/confidantRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import { secondsUntil } from "../../gameTime";
import type { Role } from "../../Role";
import { CHILDREN, FRIENDS, skillPoints } from "../lord";

/** How dear a beauty is to the role. */
export interface Bond {
	level: number;
	exp: number;
	happy: number;
	/** `LOCKED`, or the server second at which the lock lifts. */
	lock: number;
}

export const LOCKED = -1;
const UNLOCK_SECONDS = 180;
const BASE_CONFIDANTS = 5;
const BASE_CHILDREN = 8;

/** The beauties whom a role knows, its confidants and its wife. */
export const household = new Feature("household", {
	fresh: () => ({
		bonds: {} as Record<number, Bond>,
		confidants: [] as number[],
		/** 0 for none; she is never among the confidants. */
		wife: 0,
		welcome: 0,
		/** Confidants by formation and place. */
		formations: {} as Record<number, Record<number, number>>,
	}),
});

export const personRow = (id: number) => table("Women").Woman[id];

export const isBeauty = (id: number): boolean =>
	personRow(id)?.type === CONFIDANT_NPC_TYPE.BEAUTY;

export const isOfTerrace = (id: number): boolean =>
	personRow(id)?.iconType === CONFIDANT_ICON_TYPE.TYPE_3;

export const isConfidant = (role: Role, id: number): boolean =>
	household.of(role).confidants.includes(id);

export const isWife = (role: Role, id: number): boolean =>
	id > 0 && household.of(role).wife === id;

export const newBond = (level = 0, happy = 0): Bond => ({
	level,
	exp: 0,
	happy,
	lock: 0,
});

/** The bond with a beauty; the role knows her from now on. */
export function bondOf(role: Role, id: number): Bond {
	const { bonds } = household.of(role);
	bonds[id] ??= newBond();
	return bonds[id];
}

/** Below 0 locked, 0 free, otherwise the seconds until the lock lifts. */
export const lockTime = ({ lock }: Pick<Bond, "lock">): number =>
	lock === LOCKED ? LOCKED : secondsUntil(lock);

/** Locks, or asks to lift a lock. */
export function turnLock(held: Pick<Bond, "lock">): void {
	held.lock =
		held.lock === LOCKED ? clock.serverUTCTime + UNLOCK_SECONDS : LOCKED;
}

export function endear(role: Role, id: number, exp: number): void {
	const bond = bondOf(role, id);
	const levels = table("WomanLevel").WomanLevel;
	const needed = (level: number) => {
		const { exp1, exp2, exp3 } = levels[level] ?? {};
		return [exp1, exp2, exp3][(personRow(id)?.iconType ?? 0) - 1] ?? 0;
	};
	const top = Object.values(levels).at(-1)?.ident ?? 0;
	const grown = { level: bond.level, exp: bond.exp + exp };
	Object.assign(bond, levelUp(grown, top, needed));
}

/** Takes her off the list of confidants, and out of every formation. */
export function release(role: Role, id: number): void {
	const state = household.of(role);
	state.confidants = state.confidants.filter((other) => other !== id);
	for (const places of Object.values(state.formations))
		for (const [place, other] of Object.entries(places))
			if (other === id) delete places[Number(place)];
}

export const confidantLimit = (role: Role): number =>
	BASE_CONFIDANTS + skillPoints(role, FRIENDS);

export const childLimit = (role: Role): number =>
	BASE_CHILDREN + skillPoints(role, CHILDREN);
