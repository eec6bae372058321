/*
 * Gives the roles of a country a common legion while they are on the season map and a war phase is
 * running. Membership and posts aren't stored but worked out from the roles at each call; what is
 * stored, by country, is the legion's city, gathering place, flag, notices and raised
 * technologies. Requests check the post and the phase, change this shared state, answer the role
 * and, where companions need to know, send each of them news of their own. The technologies reach
 * the generals through influenceGenerals, and the one for the sea through a function of its own.
 */
import {
	ChatMsgType as Channel,
	ChatShowType,
	InviteType,
} from "#core/enum/ChatEnum";
import {
	LEGION_COST,
	LEGION_TECH,
	LEGION_TECHNOLOGY_TYPE,
} from "#core/enum/LegionEnum";
import {
	NEW_WORLD_LEGION_POS,
	CountryWarStateEnum as War,
} from "#core/enum/NewWorldEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	LEGION_FLAGS,
	legionTechCost,
	legionTechEffect,
	MOST_NOTICES,
	topLegionTech,
} from "#rules/seasonRules";
import { table } from "#sandbox/content/pack";
import type { TechRow } from "#static_data/Tables";
import { blank } from "../../blanks";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { type Effect, influenceGenerals } from "../generals/influences";
import {
	type Fellowship,
	fellowshipOf,
	fellowships,
	fellowsOf,
} from "../guild/fellowships";
import { isWarOpening, onWarState, warState } from "./cycle";
import { isOnMap, onMap, sendToMap } from "./presence";
import { citiesOf, cityOf, isContestable, neighboursOf } from "./realm";

/** The first three ids are those of the countries. */
const ID_SHIFT = 3;
/** By country: a city at its border. */
const FIRST_CITY: Readonly<Record<number, number>> = { 1: 118, 2: 202, 3: 305 };
/** Seconds until the legion may gather elsewhere. */
const ASSEMBLY_PAUSE = 60;
/** One makes room for members, the other counts at sea only. */
const SPECIAL_TECHS: readonly number[] = [
	LEGION_TECH.LEGION_LVL,
	LEGION_TECH.SEA_TECH,
];
/**
 * For each level above 200.
 */
const PAST_CONTRIBUTION = 200;

/**
 * City and assembly are 0 when there is none. assemblesAt is in server seconds, and notices counts
 * the advertisements already sent.
 */
const fresh = (country: number) => ({
	city: FIRST_CITY[country] ?? 0,
	assembly: 0,
	assemblesAt: 0,
	flag: fellowshipOf(country).flag,
	notices: 0,
	/** Levels by technology, as far as its roles have raised them. */
	levels: {} as Record<number, number>,
});

/** From a war's preparation to the end of its recuperation, a country's roles are the best legion's. By country, what they share. */
export const legions = new Feature("legions", {
	shared: () => ({}) as Record<number, ReturnType<typeof fresh>>,
});

/**
 * Makes the country's state on first use, even for a role that has no legion at the moment. The
 * result is the stored object itself, so callers change the legion by writing to it.
 */
export function legionOf({ game, country }: Role) {
	const all = legions.ofAll(game);
	all[country] ??= fresh(country);
	return all[country];
}

/**
 * Nobody joins or leaves by request: this turns with the role's world and the phase of the war.
 */
export const hasLegion = (role: Role): boolean =>
	isOnMap(role) && warState(role.game) !== War.NONE;

/** A country's roles that are in its legion now, by their ids. */
export const membersOf = (
	game: Game,
	{ country }: { readonly country: number },
) =>
	game.allRoles.filter((role) => hasLegion(role) && role.country === country);

/** The eldest of its roles leads the legion, and the others are his deputies. */
export function postOf(role: Role): number {
	if (!hasLegion(role)) return NEW_WORLD_LEGION_POS.COMMON;
	// The first in the order of allRoles leads. If that role leaves the map, the next one is the
	// leader from then on, without any step.
	return membersOf(role.game, role)[0] === role
		? NEW_WORLD_LEGION_POS.LEADER
		: NEW_WORLD_LEGION_POS.SUB_LEADER;
}

/**
 * Implies hasLegion, so handlers that ask this needn't ask both.
 */
const leads = (role: Role) => postOf(role) === NEW_WORLD_LEGION_POS.LEADER;

/** Lets the role's companions know, too. */
function tellFellows(role: Role, news: (fellow: Role) => Reply): void {
	// The news is made anew for each fellow, because a reply such as legionDetail holds the
	// receiver's own post and contribution. The role that acted is left out; it gets its answer
	// from the handler.
	for (const fellow of membersOf(role.game, role))
		if (fellow !== role) fellow.sendAll(news(fellow));
}

/** Without a legion, that of the role's country. */
export const legionIdOf = (role: Role): number =>
	hasLegion(role) ? fellowshipOf(role.country).id + ID_SHIFT : role.country;

/**
 * A flag chosen by the leader shows only on the fellowship that stands for the country; the others
 * keep their own. The state is read without legionOf, so listing the legions doesn't create any.
 */
export const legionRecord = (
	game: Game,
	{ id, name, flag, country }: Fellowship,
) => ({
	legion_id: id + ID_SHIFT,
	legion_name: name,
	flag:
		(id === fellowshipOf(country).id && legions.ofAll(game)[country]?.flag) ||
		flag,
	country_id: country,
});

/** The legion's city; one that was lost is given up for the nearest that the country holds. */
export function homeOf(role: Role): number {
	const state = legionOf(role);
	const isOwn = (id: number) => cityOf(role.game, id)?.country === role.country;
	// The choice is written back, so it stays even if the old city is won again. Cities joined to
	// the lost one by a path come first, then the first own city in the list, wherever it lies.
	// With 0 the search runs again at the next call.
	if (!isOwn(state.city))
		state.city =
			neighboursOf(state.city).find(isOwn) ??
			citiesOf(role.game).find(({ id }) => isOwn(id))?.id ??
			0;
	return state.city;
}

const contributionOf = (role: Role) => role.amount(Kind.RL_CONTRIBUTE);

/**
 * Roles count as members only of the fellowship that stands for their country, on top of its
 * sample people.
 */
const listed = (game: Game, one: Fellowship) => ({
	...legionRecord(game, one),
	level: one.level,
	member_num:
		fellowsOf(one).length +
		(one === fellowshipOf(one.country) ? membersOf(game, one).length : 0),
});

export function legionDetail(role: Role): Reply {
	if (!hasLegion(role)) return blank(P.S_2_C_NEWWORLD_LEGION_DETAIL_INFO);
	return reply(P.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, {
		...listed(role.game, fellowshipOf(role.country)),
		city_id: homeOf(role),
		position: postOf(role),
		contribution: contributionOf(role),
		recruit_num: legionOf(role).notices,
	});
}

const assemblyOf = (role: Role): Reply =>
	reply(P.S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY, {
		city_id: legionOf(role).assembly,
		cd_time: legionOf(role).assemblesAt,
	});

export const legionMoved = (role: Role): Reply =>
	reply(P.S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY_INFORM, {
		city_id: homeOf(role),
		legion_id: legionIdOf(role),
	});

/**
 * The legion's own level is that of the fellowship and isn't kept in levels. A technology that no
 * role has raised starts from a computed level: with a fellowship of level 5 and an id ending in
 * 3, it is 80 + 5 + 9 = 94.
 */
function levelOf(role: Role, id: number): number {
	const { level } = fellowshipOf(role.country);
	if (id === LEGION_TECH.LEGION_LVL) return level;
	return (
		legionOf(role).levels[id] ??
		(id === LEGION_TECH.SEA_TECH ? level : 80 + level + 3 * (id % 10))
	);
}

const technologies = () =>
	Object.values(table("Tech").Tech).filter(
		({ type }) => type === LEGION_TECHNOLOGY_TYPE.TYPE,
	);

/** The share by which one of its technologies raises what the legion's members do. */
function legionGain(role: Role, row: TechRow): number {
	// The effect is in percent, so 15 becomes 0.15. Outside a legion it is 0, which ends the bonus
	// without removing anything.
	return hasLegion(role)
		? legionTechEffect(row, levelOf(role, row.ident)) / 100
		: 0;
}

/** What all other technologies bring each member. */
export const legionEffects = (role: Role): Effect[] =>
	technologies()
		.filter(({ ident }) => !SPECIAL_TECHS.includes(ident))
		.flatMap((row) =>
			row.Effect.map(({ effectType }) => ({
				effectType,
				value: legionGain(role, row),
			})),
		);

/**
 * Asked for separately, since legionEffects leaves this technology out.
 */
export function legionNavyBonus(role: Role): number {
	const navy = table("Tech").Tech[LEGION_TECH.SEA_TECH];
	return navy ? legionGain(role, navy) : 0;
}

// The client's power doesn't know them.
influenceGenerals("legion technologies", { forAll: legionEffects });

// Only what belongs to one war is cleared; city, flag and raised levels last into the next. The
// news goes out after the reset, as assemblyOf reads the stored state.
onWarState((game, state) => {
	if (state !== War.NONE) return;
	for (const legion of Object.values(legions.ofAll(game)))
		Object.assign(legion, { assembly: 0, assemblesAt: 0, notices: 0 });
	for (const role of onMap(game)) role.sendAll(assemblyOf(role));
});

// Level 230 gives 200 * 30 = 6000; up to level 200 it is nothing.
legions.past((role) =>
	role.gain({
		type: Kind.RL_CONTRIBUTE,
		num: PAST_CONTRIBUTION * Math.max(0, role.level - 200),
	}),
);

legions.on(P.C_2_S_NEWWORLD_LEGION_DETAILINFO, legionDetail);

// Sends all fellowships from that position on, in their fixed order and not sorted by any value.
legions.on(P.C_2_S_NEWWORLD_LEGION_RANK, (role, { pos }) =>
	reply(P.S_2_C_NEWWORLD_LEGION_RANK, {
		cd_time: 0,
		legion_ary: fellowships.slice(pos).map((one) => listed(role.game, one)),
	}),
);

legions.on(P.C_2_S_NEWWORLD_LEGION_TECHNOLOGY_INFO, (role) =>
	reply(P.S_2_C_NEWWORLD_TECHNOLOGY_INFO, {
		contribution: contributionOf(role),
		tech_ary: hasLegion(role)
			? technologies().map(({ ident }) => ({
					tech_id: ident,
					level: levelOf(role, ident),
				}))
			: [],
	}),
);

// Any member may raise a technology for the whole country, paying with his own contribution.
legions.on(P.C_2_S_NEWWORLD_UPGRADE_TECHNOLOGY, (role, { tech_id }) => {
	const row = technologies().find(
		({ ident }) => ident === tech_id && ident !== LEGION_TECH.LEGION_LVL,
	);
	const level = levelOf(role, tech_id);
	// Paying stands last because it takes the contribution; a request that fails an earlier
	// condition costs nothing.
	const isRaised =
		!!row &&
		hasLegion(role) &&
		level < topLegionTech(tech_id) &&
		role.pay({ type: Kind.RL_CONTRIBUTE, num: legionTechCost(row, level) });
	// Stores the full level, not the difference, so from now on the computed start no longer
	// counts for this technology.
	if (isRaised) legionOf(role).levels[tech_id] = level + 1;
	return reply(P.S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE, {
		result: !isRaised,
		tech_id,
		level: levelOf(role, tech_id),
		contribution: contributionOf(role),
	});
});

legions.on(P.C_2_S_NEWWORLD_EDIT_LEGION_LOGO, (role, { flag }) => {
	const state = legionOf(role);
	if (leads(role) && flag >= 1 && flag <= LEGION_FLAGS) {
		state.flag = flag;
		tellFellows(role, legionDetail);
	}
	// A refused change is answered as well, with the flag that still holds.
	return reply(P.S_2_C_NEWWORLD_CHANGE_LEGION_LOGO, { flag: state.flag });
});

legions.on(P.C_2_S_NEWWORLD_RECRUITMENT_TALENTS, (role) => {
	const state = legionOf(role);
	// The gold is taken last, when nothing else can refuse. The limit is for one war, as notices
	// goes back to 0 when the war state becomes NONE.
	const isSent =
		leads(role) &&
		!isWarOpening(role.game) &&
		state.notices < MOST_NOTICES &&
		role.payGold(LEGION_COST.ADVERTISEMENT);
	if (isSent) {
		const { name } = fellowshipOf(role.country);
		const link = `<on click="_chatItemClick" param="${InviteType.REDLAND_LEGION_ADV},${name}"><color=#11cf6f>[前往查看]</color></on>`;
		// Counted before the companions are told, because their legionDetail carries this number.
		state.notices++;
		tellFellows(role, legionDetail);
		sendToMap(
			role.game,
			reply(P.S_2_C_BROAD_MSG, {
				msg_type: Channel.CHAT_REDLAND_WORLD,
				s_msg_type: ChatShowType.SYSTEM_MSG_1,
				s_content: `${name}广招英才，${link}`,
			}),
		);
	}
	return reply(P.S_2_C_NEWWORLD_RECRUITMENT_TALENTS, {
		result: !isSent,
		num: state.notices,
	});
});

legions.on(P.C_2_S_NEWWORLD_MOVEIN_CITY, (role, { city_id }) => {
	const state = legionOf(role);
	const mayMove = leads(role) && !isWarOpening(role.game);
	// A refusal gets no answer. The city must be the country's own, or homeOf would give it up at
	// once.
	if (!mayMove || cityOf(role.game, city_id)?.country !== role.country)
		return undefined;
	state.city = city_id;
	tellFellows(role, legionMoved);
	return legionMoved(role);
});

legions.on(P.C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY, (role, { city_id }) => {
	const state = legionOf(role);
	const city = cityOf(role.game, city_id);
	// The reverse of moving: a gathering is called only while isWarOpening holds, by any member,
	// and at a city that can be fought for. One called at second 1000 allows the next from 1060
	// on.
	if (
		!hasLegion(role) ||
		!isWarOpening(role.game) ||
		!city ||
		!isContestable(city) ||
		state.assemblesAt > clock.serverUTCTime
	)
		return undefined;
	Object.assign(state, {
		assembly: city_id,
		assemblesAt: clock.serverUTCTime + ASSEMBLY_PAUSE,
	});
	tellFellows(role, assemblyOf);
	return assemblyOf(role);
});
