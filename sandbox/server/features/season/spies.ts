/*
 * Lets a role send spies from its own cities to foreign neighbours, search its own cities for
 * foreign spies and fight those it finds. Spies on their way wait in `out` until the timer removes
 * them and pays their reward. The people found are kept by city and listed by foundIn, which
 * closes the answers to a search and to a fight alike. The id that foundIn sends as `index` comes
 * back in the attack request, where it must still be in the city's list.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { ReportFieldTypeEnum as Field } from "#core/enum/BattleReportEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../../Feature";
import { fight } from "../../fight/fight";
import { playerArmy } from "../../fight/playerArmy";
import { findPlayer, rivals } from "../../players";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { drop } from "../activities/rewards";
import { seasonArmy } from "./armies";
import { isWarOpening } from "./cycle";
import { NO_REPORT, RIVAL_SERVER } from "./duels";
import { isOnMap, onMap } from "./presence";
import { COUNTRIES, cityOf, neighboursOf, peopleOf } from "./realm";

const {
	BASE_SPY_NUM,
	BASE_SEEK_NUM,
	NEW_WORLD_SPY_SINGLE_TIME: SPY_TIME,
} = CommonConfig;
const SPIES_A_CITY = 3;
const Search = { FOUND: 0, REFUSED: 2 };
/** For a spy who comes back, and for one who is caught. */
const REWARD = [Kind.RL_CONTRIBUTE, 0, 100];

/** The roles' spies in foreign cities, and the sample people's in theirs. */
export const spies = new Feature("spies", {
	fresh: () => ({ out: [] as { city_id: number; end_time: number }[] }),
	today: () => ({
		left_spy_num: BASE_SPY_NUM as number,
		left_seek_num: BASE_SEEK_NUM as number,
		/** Ids of those who were found, by city. */
		found: {} as Record<number, number[]>,
	}),
});

/**
 * Compares times, because a spy whose time is over stays in `out` until the next run of the timer.
 */
export const isSpying = (role: Role): boolean =>
	spies.of(role).out.some(({ end_time }) => end_time > clock.serverUTCTime);

function spyInfo(role: Role): Reply {
	const { out, left_spy_num, left_seek_num } = spies.of(role);
	return reply(P.S_2_C_NEWWORLD_PLAYER_SPY_INFO, {
		left_spy_num,
		left_seek_num,
		city_infos: out,
	});
}

function foundIn(role: Role, city_id: number): Reply[] {
	const ids = spies.of(role).found[city_id] ?? [];
	// An entry's end lies after now and at most SPY_TIME ahead, and 97 * id shifts the rivals
	// against each other. With a SPY_TIME of 100, a time of 1000 and id 3, 1291 % 100 is 91, so
	// the end is 1009.
	const spy_ary = rivals
		.filter(({ id }) => ids.includes(id))
		.map(({ id, country, name, level }) => ({
			index: id,
			country_id: country,
			server_name: RIVAL_SERVER,
			name,
			level,
			// Each one begins anew when his time is over.
			end_time:
				clock.serverUTCTime +
				SPY_TIME -
				((clock.serverUTCTime + 97 * id) % SPY_TIME),
		}));
	return [
		reply(P.S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN, { spy_ary }),
		reply(P.S_2_C_NEWWORLD_CITY_SPY_INFO_END, { city_id }),
	];
}

const isOwn = (role: Role, id: number) =>
	isOnMap(role) && cityOf(role.game, id)?.country === role.country;

spies.on(P.C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO, spyInfo);

spies.on(P.C_2_S_NEWWORLD_REQUIRE_CITY_SPY_INFO, (role, { city_id }) =>
	foundIn(role, city_id),
);

spies.on(
	P.C_2_S_NEWWORLD_SPY,
	(role, { from_city_id: from, to_city_id: city_id }) => {
		const state = spies.of(role);
		// Ownership of `from` has to be checked too: isOwn is false for a role that is off the
		// map, so `!isOwn` alone would let it through.
		const isInReach =
			isOwn(role, from) &&
			!isOwn(role, city_id) &&
			neighboursOf(from).includes(city_id);
		// One spy a city: the entry blocks a second one until the timer has taken it out, which
		// can be a little after its end time.
		const isSent =
			isInReach &&
			state.left_spy_num > 0 &&
			!isWarOpening(role.game) &&
			!state.out.some((spy) => spy.city_id === city_id);
		const end_time = clock.serverUTCTime + SPY_TIME;
		if (isSent) {
			state.left_spy_num--;
			state.out.push({ city_id, end_time });
			role.did("send a spy");
		}
		// `result` is true when the spy was refused, and `end_time` is filled in even then.
		const result = reply(P.S_2_C_NEWWORLD_SPY_RESULT, {
			result: !isSent,
			city_id,
			end_time,
			left_spy_num: state.left_spy_num,
		});
		return isSent
			? [result, reply(P.S_2_C_NEWWORLD_SPY_SUC_BROADCAST, { city_id })]
			: result;
	},
);

spies.on(P.C_2_S_NEWWORLD_INVESTIGATE_SPY, (role, { city_id }) => {
	const state = spies.of(role);
	const maySeek = isOwn(role, city_id) && state.left_seek_num > 0;
	if (maySeek) {
		state.left_seek_num--;
		role.did("look for spies");
		const foreigners = COUNTRIES.filter(
			(country) => country !== role.country,
		).flatMap(peopleOf);
		// A new search replaces the city's old list, so somebody beaten earlier can turn up again.
		state.found[city_id] = role.game.dice
			.shuffled(foreigners)
			.slice(0, SPIES_A_CITY)
			.map(({ id }) => id);
	}
	const result = maySeek ? Search.FOUND : Search.REFUSED;
	return [
		reply(P.S_2_C_NEWWORLD_SPY_INFO, {
			result,
			city_id,
			left_seek_num: maySeek ? state.left_seek_num : 0,
		}),
		...foundIn(role, city_id),
	];
});

spies.on(P.C_2_S_NEWWORLD_ATTACK_SPY, (role, { city_id, index }) => {
	const { found } = spies.of(role);
	const army = seasonArmy(role);
	const spy =
		found[city_id]?.includes(index) && army.fighters.length
			? findPlayer(role.game, index)
			: undefined;
	const fought =
		spy && fight(role.game, army, playerArmy(spy), { fieldType: Field.PVP });
	// A lost fight leaves the spy in the list, so he can be attacked again.
	if (fought?.isWon)
		found[city_id] = found[city_id]?.filter((id) => id !== index) ?? [];
	const report_id = fought?.reportId ?? NO_REPORT;
	return [
		reply(P.S_2_C_NEWWORLD_ATTACK_SPY_RESULT, {
			result: !fought,
			city_id,
			index,
			report_id,
			add_ress: "",
		}),
		...(fought?.isWon ? [drop(role, [REWARD])] : []),
		...foundIn(role, city_id),
	];
});

spies.every(5, (game) => {
	for (const role of onMap(game)) {
		const state = spies.of(role);
		// Only roles on the map are visited; the spies of others stay in `out` until their role is
		// there. Two that are back in the same run bring REWARD twice in one drop.
		const back = state.out.filter(
			({ end_time }) => end_time <= clock.serverUTCTime,
		);
		if (!back.length) continue;
		state.out = state.out.filter((spy) => !back.includes(spy));
		const rewards = back.map(() => REWARD);
		role.sendAll([drop(role, rewards), spyInfo(role)]);
	}
});
