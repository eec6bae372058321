/*
 * Raises exclusive weapons, switches their skills, and composes, breaks down and sells the
 * drawings that they need. The progress of a weapon is one number of steps, saved by family; rank,
 * level, attributes and skills are worked out from it whenever they are needed. Drawings and
 * stones lie in the role's goods, so the handlers pay through the role and change or give
 * something after a successful payment. Which weapon a general bears comes from weaponRow, on
 * which nearly all of the rest depends.
 */
import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { COMMON_DRAWING } from "#rules/drawRules";
import {
	COMMON_PIECES,
	LEVELS_A_RANK,
	STONES_A_PIECE,
} from "#rules/weaponRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import type { Goods } from "../../goods";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { childOf } from "../confidants/offspring";
import { sendGenerals } from "../generals/changes";
import { influenceGenerals } from "../generals/influences";
import { familyOf, generalRow } from "../generals/Member";
import { memberOf, membersOf } from "../generals/roster";
import { standOf, stepEffects } from "./steps";
import "../generals/past";
import type { Effect } from "../generals/influences";

/**
 * `steps` runs on through all ranks, and standOf splits it into rank and level. The indexes of
 * `off` are those of the list from skillsOf.
 */
interface Weapon {
	steps: number;
	/** For each of the two places for skills, 1 while it is switched off. */
	off: [number, number];
}

/** Exclusive weapons, and the drawings and pieces that they are made of. */
export const weapons = new Feature("exclusive weapons", {
	fresh: () => ({ byFamily: {} as Record<number, Weapon> }),
});

/** A child bears the weapon that it has chosen. */
function weaponRow(role: Role, general: number) {
	const { ExclusiveWeapon: rows } = table("ExclusiveWeapon");
	const child = childOf(role, general);
	return child
		? rows[child.weaponId]
		: Object.values(rows).find(
				({ familyKey }) => familyKey === familyOf(general),
			);
}
const drawingRow = (id: number) =>
	table("ExclusiveWeaponDrawing").ExclusiveWeaponDrawing[id];
/**
 * Needs both a row and a saved entry. An entry alone, which wakeWeapon makes without asking for a
 * row, still counts as no weapon.
 */
const weaponOf = (role: Role, general: number) =>
	weaponRow(role, general) && weapons.of(role).byFamily[familyOf(general)];

/** Gives him the first step, unless he has come further. */
export function wakeWeapon(role: Role, general: number): void {
	weapons.of(role).byFamily[familyOf(general)] ??= { steps: 1, off: [0, 0] };
}

export const drawings = (id: number, num = 1): Goods => ({
	type: Kind.EX_DRAWING,
	id,
	num,
});

/** A general's weapon as the client is told of it; nothing while it sleeps. */
export function weaponEntry(role: Role, general_id: number) {
	const weapon = weaponOf(role, general_id);
	if (!weapon) return undefined;
	const { rank, level } = standOf(weapon.steps);
	// The two skill fields carry the switches of the places, with 1 for off, and not the ids of
	// skills.
	return {
		general_id,
		ex_rank: rank,
		ex_level: level,
		skillId1: weapon.off[0],
		skillId2: weapon.off[1],
	};
}

export const weaponList = (role: Role): Reply =>
	reply(P.S_2_C_EXCLUSIVE_WEAPON_INFOS, {
		weapons: membersOf(role).flatMap(({ id }) => weaponEntry(role, id) ?? []),
	});

/** The skill that the weapon has reached in each of its places; 0 for none. */
function skillsOf(role: Role, general: number, steps: number): number[] {
	// Reverses standOf: rank 1, level 0 has number 0 and is reached with 1 step; rank 1, level 2
	// has number 2 and needs 3 steps.
	const reached = Object.entries(weaponRow(role, general)?.Rank ?? {}).flatMap(
		([rank, { Level }]) =>
			Object.entries(Level).flatMap(([level, skill]) =>
				(Number(rank) - 1) * LEVELS_A_RANK + Number(level) < steps ? skill : [],
			),
	);
	// Ranks and levels run upwards, so the last match is the highest skill of its place. An empty
	// place must stay in the list as 0, because callers use the index to find its switch in `off`.
	return [1, 2].map(
		(place) =>
			reached.findLast(({ skillPos }) => skillPos === place)?.skillId ?? 0,
	);
}

weapons.on(P.C_2_S_EXCLUSIVE_WEAPON_LIST, weaponList);

weapons.on(P.C_2_S_EXCLUSIVE_WEAPON_MATERIAL, (role) => [
	reply(P.S_2_C_EXCLUSIVE_WEAPON_RESOURCES, {
		objects: role.items(Kind.EX_DRAWING).map(([type, num]) => ({ type, num })),
	}),
	reply(P.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END, {
		stone: role.amount(Kind.EW_STONE),
	}),
]);

/** A new rank takes the weapon's own drawings first, then universal ones; a level takes stones. */
function payStep(role: Role, drawingId: number, step: number): boolean {
	const { rank, level } = standOf(step);
	const row = table("ExclusiveWeaponStruct").Rank[rank];
	// There is no rank beyond the last one, so a weapon at its end can't be raised.
	if (!row) return false;
	if (level)
		return role.pay({ type: Kind.EW_STONE, num: row.Level[level]?.cost ?? 0 });
	// With a cost of 10 and 7 own drawings, 7 own and 3 universal ones are paid; with 12 own ones
	// it is 10 and 0.
	const own = Math.min(row.unlockCost, role.amount(Kind.EX_DRAWING, drawingId));
	return role.pay(
		drawings(drawingId, own),
		drawings(COMMON_DRAWING, row.unlockCost - own),
	);
}

weapons.on(
	P.C_2_S_EXCLUSIVE_WEAPON_UPGRADE,
	(role, { general_id, rank, level }) => {
		// Used for success and refusal alike, so the client learns the true stand each time; 0
		// steps read as rank 0 and level 0.
		const answer = (success: number, steps: number) =>
			reply(P.S_2_C_EXCLUSIVE_WEAPON_UPGRADE, {
				success,
				general_id,
				ex_rank: standOf(steps).rank,
				ex_level: standOf(steps).level,
			});
		const member = memberOf(role, general_id);
		const row = member && weaponRow(role, general_id);
		if (
			!member ||
			!row ||
			generalRow(general_id).qualityType < QUALITY_TYPE.QUALITY_6
		)
			return answer(0, 0);
		// A sleeping weapon starts from an entry that is not saved yet. It is stored below after
		// the payment, so a refusal doesn't wake it.
		const weapon = weaponOf(role, general_id) ?? { steps: 0, off: [0, 0] };
		const now = standOf(weapon.steps);
		// The client names the stand that it believes in. A request sent twice no longer fits
		// after the first step, and so doesn't pay for a second one. The payment comes last
		// because it spends.
		if (
			rank !== now.rank ||
			level !== now.level ||
			!payStep(role, row.drawingId, weapon.steps + 1)
		)
			return answer(0, weapon.steps);
		weapon.steps++;
		weapons.of(role).byFamily[familyOf(general_id)] = weapon;
		sendGenerals(role, member);
		return answer(1, weapon.steps);
	},
);

weapons.on(
	P.C_2_S_GENERAL_EXTRA_SET_WEAPON,
	(role, { general_id, skillId, state }) => {
		const weapon = memberOf(role, general_id) && weaponOf(role, general_id);
		if (!weapon) return undefined;
		// A skill that no place has reached gives -1 and changes nothing, yet the present switches
		// are still sent back.
		const place = skillsOf(role, general_id, weapon.steps).indexOf(skillId);
		// Stored the other way round: a `state` that switches the skill on writes 0.
		if (place >= 0) weapon.off[place] = Number(!state);
		return reply(P.S_2_C_GENERAL_EXTRA_SET_WEAPON, {
			general_id,
			skillIds: weapon.off,
		});
	},
);

weapons.on(
	P.C_2_S_EXCLUSIVE_WEAPON_COMPOSE,
	(role, { targetObject: target }) => {
		const row = drawingRow(target);
		// A drawing that isn't composed of others gets an empty list, which the length check below
		// refuses. A piece that the role lacks is replaced by the universal piece of the same
		// corner: for a missing third piece that is COMMON_PIECES[2].
		const pieces = (row?.needDrawing ? row.needDrawing.split(",") : [])
			.map(Number)
			.map((id, corner) =>
				role.has(drawings(id)) ? id : (COMMON_PIECES[corner] ?? id),
			);
		const isDone =
			!!row &&
			pieces.length > 0 &&
			role.pay(
				{ type: Kind.EW_STONE, num: row.needCost },
				...pieces.map((id) => drawings(id)),
			);
		if (isDone) role.gain(drawings(target));
		// Tells which pieces were chosen, universal ones included, also when the payment failed.
		// Places without a piece are 0.
		const [s1 = 0, s2 = 0, s3 = 0, s4 = 0] = pieces;
		return reply(P.S_2_C_EXCLUSIVE_WEAPON_COMPOSE, {
			success: Number(isDone),
			target,
			s1,
			s2,
			s3,
			s4,
		});
	},
);

weapons.on(P.C_2_S_EXCLUSIVE_WEAPON_DECOMPOSE, (role, { targetObject: id }) => {
	// Takes drawings that are composed of others, not single pieces. The universal drawing is shut
	// out because it would be exchanged for itself.
	const isDone =
		id !== COMMON_DRAWING &&
		!!drawingRow(id)?.needDrawing &&
		role.pay(drawings(id));
	if (isDone) role.gain(drawings(COMMON_DRAWING));
	return reply(P.S_2_C_EXCLUSIVE_WEAPON_DECOMPOSE, {
		success: Number(isDone),
		target_object: id,
		get_object: COMMON_DRAWING,
	});
});

weapons.on(P.C_2_S_EXCLUSIVE_WEAPON_SELL, (role, { ident, num }) => {
	// Sells pieces that belong to a weapon; universal pieces are refused even if their row names
	// one.
	if (
		!drawingRow(ident)?.weaponId ||
		COMMON_PIECES.includes(ident) ||
		!role.pay(drawings(ident, num))
	)
		return undefined;
	role.gain({ type: Kind.EW_STONE, num: STONES_A_PIECE * num });
	return reply(P.S_2_C_EXCLUSIVE_WEAPON_SELL, { ident, num });
});

const piecesFor = (role: Role) =>
	Object.values(table("ExclusiveWeaponDrawing").ExclusiveWeaponDrawing).filter(
		({ weaponId, countryType }) => weaponId && countryType === role.country,
	);

// A random weapon arrives as a piece of some drawing of the role's country.
weapons.keep(Kind.RANDOM_EX_WEAPON, {
	// Nothing of this kind is ever held, as `add` turns it into drawings at once.
	amount: () => 0,
	add: (role, _, num) => {
		const pieces = piecesFor(role);
		// Each one is drawn by itself, so the same piece can come more than once. The universal
		// drawing steps in when nothing can be picked.
		for (let i = 0; i < num; i++)
			role.gain(drawings(role.game.dice.pick(pieces)?.ident ?? COMMON_DRAWING));
		return undefined;
	},
});

influenceGenerals("exclusive weapons", {
	values: (role, { id }): Effect[] => {
		const weapon = weaponOf(role, id);
		const row = weapon && weaponRow(role, id);
		return weapon && row
			? stepEffects(table("ExclusiveWeaponAttrs"), row, weapon.steps)
			: [];
	},
	fighter: (role, { id }) => {
		const weapon = weaponOf(role, id);
		// Drops empty places and those switched off, by their index in `off`.
		return {
			extraSkills: weapon
				? skillsOf(role, id, weapon.steps).filter(
						(skill, place) => skill && !weapon.off[place],
					)
				: [],
		};
	},
});

const WEAPON_LEVEL = 230;
/** Steps of the weapons of the first generals. */
const PAST_STEPS = [36, 20, 8];

weapons.past((role) => {
	if (role.level < WEAPON_LEVEL) return;
	for (const [rank, { id }] of membersOf(role).slice(0, 5).entries()) {
		// The fourth and fifth general have no entry in PAST_STEPS: they get drawings, but their
		// weapons are not woken here.
		const steps = PAST_STEPS[rank];
		if (steps) weapons.of(role).byFamily[familyOf(id)] = { steps, off: [0, 0] };
		role.gain(
			drawings(
				weaponRow(role, id)?.drawingId ?? COMMON_DRAWING,
				rank === 1 ? 1 : 3,
			),
		);
	}
	// Of the first 32 pieces, those at index 3, 8, 13 and so on are left out, and the amounts go
	// round from 1 to 4: index 0 gives 1, index 2 gives 3, index 4 gives 1 again and index 7 gives
	// 4.
	role.gain(
		{ type: Kind.EW_STONE, num: 9000 },
		drawings(COMMON_DRAWING, 14),
		...COMMON_PIECES.map((id) => drawings(id, 2)),
		...piecesFor(role)
			.slice(0, 32)
			.flatMap(({ ident }, i) =>
				i % 5 === 3 ? [] : drawings(ident, 1 + (i % 4)),
			),
	);
});
