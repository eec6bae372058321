import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { COMPANION, FIRST_RECRUIT } from "#rules/generalRules";
import { Feature } from "../../Feature";
import type { Role } from "../../Role";
import { type Member, newMember } from "./Member";

/** With whom a role of each country begins. */
const HERO: Readonly<Record<number, number>> = {
	[COUNTRY_TYPE.SHU]: 1490,
	[COUNTRY_TYPE.WU]: 1467,
	[COUNTRY_TYPE.WEI]: 1447,
};

/** The formation that everybody knows. */
const FIRST_FORMATION = 1;

/** General ids by place, 1 to 9. */
export type Places = Record<number, number>;

/** Where the places of two formations went when they got shapes of their own. */
const MOVED: Readonly<Record<number, Places>> = {
	3: { 5: 7, 8: 9 },
	8: { 2: 1, 5: 3 },
};

export const heroOf = ({ country }: Role) => HERO[country] ?? COMPANION;

const fresh = (role: Role) => ({
	members: [heroOf(role), COMPANION].map((id) => newMember(id, role.level)),
	/** A dismissed general waits here with all that he has learnt. */
	recruits: [newMember(FIRST_RECRUIT)],
	mainGeneral: heroOf(role),
	/** Room that was bought; 0 while the officer rank decides. */
	slots: 0,
	formations: {
		[FIRST_FORMATION]: { 5: heroOf(role), 6: COMPANION },
	} as Record<number, Places>,
	defaultFormation: FIRST_FORMATION,
});

/** Which generals a role has, who waits to be recruited, and where they stand. */
export const roster = new Feature("roster", {
	fresh,
	version: 2,
	upgrade(saved) {
		const state = saved as ReturnType<typeof fresh>;
		for (const [formation, moved] of Object.entries(MOVED)) {
			const places = Object.entries(state.formations[Number(formation)] ?? {});
			state.formations[Number(formation)] = Object.fromEntries(
				places.map(([pos, id]) => [moved[Number(pos)] ?? pos, id]),
			);
		}
		return state;
	},
	today: () => ({ freeRebuilds: 3, paidRebuilds: 0, goldFlights: 0 }),
});

export const membersOf = (role: Role): readonly Member[] =>
	roster.of(role).members;

export const memberOf = (role: Role, id: number): Member | undefined =>
	membersOf(role).find((member) => member.id === id);

/** Who stands in a formation, by default in the one that fights. */
export function lineUp(
	role: Role,
	formation = roster.of(role).defaultFormation,
): { pos: number; member: Member }[] {
	const places = roster.of(role).formations[formation] ?? {};
	return Object.entries(places).flatMap(([pos, id]) => {
		const member = memberOf(role, id);
		return member ? [{ pos: Number(pos), member }] : [];
	});
}
