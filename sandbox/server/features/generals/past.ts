import { CommonConfig } from "#core/config/CommonConfig";
import { GENERAL_SOLDIER } from "#core/enum/GeneralEnum";
import { SOLDIER_LEVEL } from "#core/enum/TypeEnum";
import { table } from "#sandbox/content/pack";
import type { Role } from "../../Role";
import { expOfLevel } from "./experience";
import { formationLevel, openPlaces } from "./formationLevels";
import { mostGenerals } from "./generals";
import {
	familyOf,
	generalRow,
	type Member,
	newMember,
	type Pair,
	soldierRow,
	soldiersOfKind,
} from "./Member";
import { heroOf, roster } from "./roster";

/** Families that join a lord one after the other: sworn brothers and famous men first. */
const FIRST_TO_JOIN = [1489, 2165, 1571, 1488, 2172, 1486, 2203, 519, 5];
/** Heroes have ids up to here; children and leaders of hostile troops follow. */
const LAST_HERO = 3999;
const WAITING = 8;

/** The best quality that insights reach, from a level of the role on. */
const QUALITIES = [
	[300, 7],
	[230, 6],
	[150, 5],
	[130, 3],
	[0, 2],
] as const;
/** General's levels from which each transfer of his soldiers has been made. */
const TRANSFERS = [20, 40, 115, 160];

roster.past(giveGenerals);

/** Gives a role the generals, soldiers and formations that its level would have brought. */
function giveGenerals(role: Role): void {
	const state = roster.of(role);
	const isElder = role.level >= 300;
	const count = isElder
		? CommonConfig.MAX_GENERAL_POS_COUNT
		: Math.ceil(role.level / 12);
	const families = heroFamilies(role);
	const best = QUALITIES.find(([level]) => role.level >= level)?.[1] ?? 1;
	state.members = families
		.slice(0, count)
		.map((forms, rank) => seasoned(role, forms, rank, best));
	state.recruits = families
		.slice(count, count + WAITING)
		.map(([lowest = 0]) => newMember(lowest));
	state.mainGeneral = state.members[0]?.id ?? 0;
	if (count > mostGenerals(role)) state.slots = count;
	state.formations = {};
	for (const { ident } of Object.values(table("Formation").Formation)) {
		if (!formationLevel(role, ident)) continue;
		const open = openPlaces(role, ident);
		state.formations[ident] = Object.fromEntries(
			state.members
				.slice(0, open.length)
				.map(({ id }, rank) => [open[rank], id]),
		);
	}
}

/** The forms of every hero, lowest first, in the order in which they join. */
function heroFamilies(role: Role): number[][] {
	const families = new Map<number, number[]>(
		[heroOf(role), ...FIRST_TO_JOIN].map((id) => [familyOf(id), []]),
	);
	const rows = Object.values(table("General").General)
		.filter(({ ident }) => ident <= LAST_HERO)
		.sort((a, b) => a.qualityType - b.qualityType);
	for (const { ident } of rows.toReversed())
		if (!families.has(familyOf(ident))) families.set(familyOf(ident), []);
	for (const { ident } of rows) families.get(familyOf(ident))?.push(ident);
	return [...families.values()];
}

/** The later a general has joined, the less was spent on him. */
function seasoned(role: Role, forms: number[], rank: number, best: number) {
	const isFighter = rank < CommonConfig.FORMATION_MAX_GENERAL;
	const quality = best - (isFighter ? 0 : Math.ceil(rank / 10));
	const [lowest = 0] = forms;
	const id = forms.findLast((one) => generalRow(one).qualityType <= quality);
	const share = isFighter ? 1 - rank / 100 : 4 / rank;
	const member = newMember(id ?? lowest, Math.ceil(role.level * share));
	member.exp = Math.floor(
		expOfLevel(member.level) * (((rank * 3 + 6) % 10) / 10),
	);
	member.skillLevel = Math.ceil(member.level / 12);
	member.commandLevel = Math.max(0, Math.floor((member.level - 100) * 0.8));
	transfer(member, rank, isFighter ? 0 : 1);
	return member;
}

/** `behind`: transfers that he could have made and hasn't. */
function transfer(member: Member, variant: number, behind: number): void {
	const due = TRANSFERS.filter((from) => member.level >= from).length;
	const level = Math.max(0, due - behind);
	member.pair = member.pair.map((id) => {
		const choice = soldiersOfKind(soldierRow(id).type, level);
		return choice[variant % choice.length] ?? id;
	}) as Pair;
	if (level < SOLDIER_LEVEL.LVL_MAX) return;
	member.soldierSkins = Object.values(table("Soldier").Soldier)
		.filter(
			({ isSkin, type }) =>
				isSkin === GENERAL_SOLDIER.SOLDIER_SKIN &&
				type === soldierRow(member.pair[0]).type,
		)
		.map(({ ident }) => ident);
}
