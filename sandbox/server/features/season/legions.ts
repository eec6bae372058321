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
import { table } from "#sandbox/content/pack";
import {
	LEGION_FLAGS,
	legionTechCost,
	MOST_NOTICES,
	topLegionTech,
} from "#utils/seasonRules";
import { blank } from "../../blanks";
import { Feature } from "../../Feature";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import {
	type Fellowship,
	fellowshipOf,
	fellowships,
	fellowsOf,
} from "../guild/fellowships";
import { isWarOpening, onWarState, warState } from "./cycle";
import { isOnMap, sendToMap } from "./presence";
import { citiesOf, cityOf, isContestable, neighboursOf } from "./realm";

/** The first three ids are those of the countries. */
const ID_SHIFT = 3;
/** By country: a city at its border. */
const FIRST_CITY: Readonly<Record<number, number>> = { 1: 118, 2: 202, 3: 305 };
/** Seconds until the legion may gather elsewhere. */
const ASSEMBLY_PAUSE = 60;
const PAST_CONTRIBUTION = 200;

/** From a war's preparation to the end of its recuperation, a role leads the best legion of its country. */
export const legions = new Feature("legions", {
	fresh: (role) => ({
		city: FIRST_CITY[role.country] ?? 0,
		assembly: 0,
		assemblesAt: 0,
		flag: fellowshipOf(role.country).flag,
		notices: 0,
		/** Levels by technology, as far as the role has raised them. */
		levels: {} as Record<number, number>,
	}),
});

export const hasLegion = (role: Role): boolean =>
	isOnMap(role) && warState(role.game) !== War.NONE;

/** Without a legion, that of the role's country. */
export const legionIdOf = (role: Role): number =>
	hasLegion(role) ? fellowshipOf(role.country).id + ID_SHIFT : role.country;

export const legionRecord = (
	{ id, name, flag, country }: Fellowship,
	viewer: Role,
) => ({
	legion_id: id + ID_SHIFT,
	legion_name: name,
	flag: id === fellowshipOf(viewer.country).id ? legions.of(viewer).flag : flag,
	country_id: country,
});

/** The legion's city; one that was lost is given up for the nearest that the country holds. */
export function homeOf(role: Role): number {
	const state = legions.of(role);
	const isOwn = (id: number) => cityOf(role.game, id)?.country === role.country;
	if (!isOwn(state.city))
		state.city =
			neighboursOf(state.city).find(isOwn) ??
			citiesOf(role.game).find(({ id }) => isOwn(id))?.id ??
			0;
	return state.city;
}

const contributionOf = (role: Role) => role.amount(Kind.RL_CONTRIBUTE);

const listed = (one: Fellowship, viewer: Role) => ({
	...legionRecord(one, viewer),
	level: one.level,
	member_num:
		fellowsOf(one).length +
		Number(hasLegion(viewer) && one === fellowshipOf(viewer.country)),
});

export function legionDetail(role: Role): Reply {
	if (!hasLegion(role)) return blank(P.S_2_C_NEWWORLD_LEGION_DETAIL_INFO);
	return reply(P.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, {
		...listed(fellowshipOf(role.country), role),
		city_id: homeOf(role),
		position: NEW_WORLD_LEGION_POS.LEADER,
		contribution: contributionOf(role),
		recruit_num: legions.of(role).notices,
	});
}

const assemblyOf = (role: Role): Reply =>
	reply(P.S_2_C_NEWWORLD_SETUP_ASSEMBLY_CITY, {
		city_id: legions.of(role).assembly,
		cd_time: legions.of(role).assemblesAt,
	});

export const legionMoved = (role: Role): Reply =>
	reply(P.S_2_C_NEWWORLD_LEGION_MOVE_TO_CITY_INFORM, {
		city_id: homeOf(role),
		legion_id: legionIdOf(role),
	});

function levelOf(role: Role, id: number): number {
	const { level } = fellowshipOf(role.country);
	if (id === LEGION_TECH.LEGION_LVL) return level;
	return (
		legions.of(role).levels[id] ??
		(id === LEGION_TECH.SEA_TECH ? level : 80 + level + 3 * (id % 10))
	);
}

const technologies = () =>
	Object.values(table("Tech").Tech).filter(
		({ type }) => type === LEGION_TECHNOLOGY_TYPE.TYPE,
	);

onWarState((game, state) => {
	if (state !== War.NONE) return;
	for (const role of game.allRoles.filter(isOnMap)) {
		Object.assign(legions.of(role), {
			assembly: 0,
			assemblesAt: 0,
			notices: 0,
		});
		role.sendAll(assemblyOf(role));
	}
});

legions.past((role) =>
	role.gain({
		type: Kind.RL_CONTRIBUTE,
		num: PAST_CONTRIBUTION * Math.max(0, role.level - 200),
	}),
);

legions.on(P.C_2_S_NEWWORLD_LEGION_DETAILINFO, legionDetail);

legions.on(P.C_2_S_NEWWORLD_LEGION_RANK, (role, { pos }) =>
	reply(P.S_2_C_NEWWORLD_LEGION_RANK, {
		cd_time: 0,
		legion_ary: fellowships.slice(pos).map((one) => listed(one, role)),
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

legions.on(P.C_2_S_NEWWORLD_UPGRADE_TECHNOLOGY, (role, { tech_id }) => {
	const row = technologies().find(
		({ ident }) => ident === tech_id && ident !== LEGION_TECH.LEGION_LVL,
	);
	const level = levelOf(role, tech_id);
	const isRaised =
		!!row &&
		hasLegion(role) &&
		level < topLegionTech(tech_id) &&
		role.pay({ type: Kind.RL_CONTRIBUTE, num: legionTechCost(row, level) });
	if (isRaised) legions.of(role).levels[tech_id] = level + 1;
	return reply(P.S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE, {
		result: !isRaised,
		tech_id,
		level: levelOf(role, tech_id),
		contribution: contributionOf(role),
	});
});

legions.on(P.C_2_S_NEWWORLD_EDIT_LEGION_LOGO, (role, { flag }) => {
	const state = legions.of(role);
	if (hasLegion(role) && flag >= 1 && flag <= LEGION_FLAGS) state.flag = flag;
	return reply(P.S_2_C_NEWWORLD_CHANGE_LEGION_LOGO, { flag: state.flag });
});

legions.on(P.C_2_S_NEWWORLD_RECRUITMENT_TALENTS, (role) => {
	const state = legions.of(role);
	const isSent =
		hasLegion(role) &&
		!isWarOpening(role.game) &&
		state.notices < MOST_NOTICES &&
		role.payGold(LEGION_COST.ADVERTISEMENT);
	if (isSent) {
		const { name } = fellowshipOf(role.country);
		const link = `<on click="_chatItemClick" param="${InviteType.REDLAND_LEGION_ADV},${name}"><color=#11cf6f>[前往查看]</color></on>`;
		state.notices++;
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
	const state = legions.of(role);
	const mayMove = hasLegion(role) && !isWarOpening(role.game);
	if (mayMove && cityOf(role.game, city_id)?.country === role.country)
		state.city = city_id;
	return legionMoved(role);
});

legions.on(P.C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY, (role, { city_id }) => {
	const state = legions.of(role);
	const city = cityOf(role.game, city_id);
	if (
		hasLegion(role) &&
		isWarOpening(role.game) &&
		city &&
		isContestable(city) &&
		state.assemblesAt <= clock.serverUTCTime
	)
		Object.assign(state, {
			assembly: city_id,
			assemblesAt: clock.serverUTCTime + ASSEMBLY_PAUSE,
		});
	return assemblyOf(role);
});
