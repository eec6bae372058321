/*
 * Mails the rewards of a war when its recuperation begins, and answers requests for the season's
 * rankings. Roles on the season map are ranked together with the sample people, whose scores are
 * computed and not stored. War points are read from armies, taken cities from realm and
 * contribution from the role's goods, so this feature keeps no state of its own. The rewards
 * depend on those points and cities still being there when the phase changes.
 */
import { CountryWarStateEnum as War } from "#core/enum/NewWorldEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Dice } from "#sandbox/Dice";
import { sum } from "#utils/sum";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { type GoodsRow, goodsOf, mergeGoods } from "../../goods";
import {
	everybody,
	findPlayer,
	type Player,
	rankIn,
	ranking,
} from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { mailRewards } from "../activities/rewards";
import {
	type Fellowship,
	fellowshipOf,
	fellowshipOfRival,
	fellowships,
} from "../guild/fellowships";
import { guildOf } from "../guild/guild";
import { armies } from "./armies";
import { onWarState, warPhases } from "./cycle";
import { hasLegion, membersOf } from "./legions";
import { isOnMap } from "./presence";
import { COUNTRIES, cityCount, cityRow, realm } from "./realm";

/** The most that one of the sample people scores in a war. */
const BEST_SCORE = 160;
/**
 * The most places sent in the ranking of players.
 */
const LISTED = 50;
/** The sample people's contribution is this part of their prestige. */
const PRESTIGE_SHARE = 0.2;

/** What a war brings, and the season's rankings. */
export const results = new Feature("season results");

/**
 * Sample people have no role and are always included; roles count only while on the map.
 */
const seasonPlayers = (game: Game) =>
	everybody(game).filter(({ role }) => !role || isOnMap(role));

function warRank({ game, id }: Role): number {
	const { round } = warPhases.at(game);
	const scoreOf = (player: Player) =>
		player.role
			? armies.of(player.role).score
			: Math.floor(BEST_SCORE * new Dice(`${round} ${player.id}`).next() ** 4);
	return rankIn(ranking(seasonPlayers(game), scoreOf), id);
}

function mailSpoils(
	role: Role,
	title: string,
	content: string,
	rows: readonly GoodsRow[],
): void {
	// Equal goods are joined first, and without goods no mail is sent. The callers rely on this
	// and pass empty lists.
	const spoils = mergeGoods(goodsOf(rows));
	if (spoils.length)
		mailRewards(
			role,
			title,
			content,
			spoils.map(({ type, id = 0, num }) => [type, id, num]),
		);
}

onWarState((game, state) => {
	// The list of taken cities is still whole here, since realm empties it only at the next
	// COUNTRY_WAR_READY.
	if (state !== War.COUNTRY_WAR_RECUPERATION) return;
	// A role without points gets neither mail, even if its country took cities.
	for (const role of game.allRoles.filter(
		(one) => isOnMap(one) && armies.of(one).score > 0,
	)) {
		const rank = warRank(role);
		// The first row whose rankMax reaches the rank wins, so the rows must stand in rising
		// order. A rank beyond the last row brings no prize.
		const prize = Object.values(
			table("RedLandBattleRewards").RedLandBattleRewards,
		).find(({ rankMax }) => rank <= rankMax);
		mailSpoils(
			role,
			"国战奖励",
			`主公在本场国战中名列第${rank}，特此嘉奖。`,
			prize?.Reward ?? [],
		);
		const cities = (realm.ofAll(game).taken[role.country] ?? []).flatMap(
			(id) => cityRow(id) ?? [],
		);
		// Every taken city adds the goods of its type, so two cities of one type count twice.
		const spoils = cities.flatMap(
			({ cityType }) =>
				table("RedLandOccupyReward").RedLandOccupyReward[cityType]?.Reward ??
				[],
		);
		mailSpoils(
			role,
			"攻城奖励",
			`我军攻占${cities.map(({ name }) => name).join("、")}，论功行赏。`,
			spoils,
		);
	}
});

results.on(P.C_2_S_NEWWORLD_LEGION_REPORT_INFO, (role) => {
	const { game } = role;
	if (!isOnMap(role)) return undefined;
	return reply(P.S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO, {
		country_ary: COUNTRIES.map((country_id) => ({
			country_id,
			score: realm.ofAll(game).scores[country_id] ?? 0,
			city_num: cityCount(game, country_id),
		})),
		cur_integral: armies.of(role).score,
		rank: warRank(role),
	});
});

results.on(P.C_2_S_NEWWORLD_PLAYER_RANK_INFO, (role) => {
	const { game } = role;
	// A role counts with the contribution it has now, even if that is 0. Sample people get a fifth
	// of their prestige, rounded down: 1234 gives 246.
	const places = ranking(
		seasonPlayers(game),
		(player) =>
			player.role?.amount(Kind.RL_CONTRIBUTE) ??
			Math.floor(player.prestige * PRESTIGE_SHARE),
	);
	// Only the list is cut; the role's own rank below comes from all places.
	const rank_ary = places
		.slice(0, LISTED)
		.map(({ player: { id, name, country }, value }) => ({
			acc_id: id,
			server_id: game.saved.server,
			name,
			country_id: country,
			value,
		}));
	return [
		reply(P.S_2_C_NEWWORLD_PLAYER_RANK_INFO, { rank_ary }),
		reply(P.S_2_C_NEWWORLD_PLAYER_RANK_INFO_END, {
			rank: rankIn(places, role.id),
			value: role.amount(Kind.RL_CONTRIBUTE),
		}),
	];
});

results.on(P.C_2_S_NEWWORLD_LEGION_RANK_INFO, (role) => {
	// In the old world a role's guild is what its legion will be.
	const own = hasLegion(role) ? fellowshipOf(role.country) : guildOf(role);
	// The points of the roles go to the fellowship that stands for their country, added to its
	// fixed score.
	const scoreOf = (one: Fellowship) =>
		one.score +
		(one === fellowshipOf(one.country)
			? sum(membersOf(role.game, one), (member) => armies.of(member).score)
			: 0);
	// Sorted as a copy, because the order of fellowships is used elsewhere, as by the legion list
	// that starts at a position.
	const sorted = fellowships.toSorted((a, b) => scoreOf(b) - scoreOf(a));
	return [
		reply(P.S_2_C_NEWWORLD_LEGION_RANK_INFO, {
			rank_ary: sorted.map((one) => ({
				legion_name: one.name,
				country_id: one.country,
				value: scoreOf(one),
			})),
		}),
		reply(P.S_2_C_NEWWORLD_LEGION_RANK_INFO_END, {
			rank: own ? sorted.indexOf(own) + 1 : 0,
			value: own ? scoreOf(own) : 0,
		}),
	];
});

results.on(P.C_2_S_NEWWORLD_REQUEST_PLAYER_INFO, ({ game }, { acc_id }) => {
	const player = findPlayer(game, Number(acc_id));
	if (!player) return undefined;
	const { id, role, name, level, country, imgType, imgId } = player;
	// A role in a legion shows the fellowship of its country; all others are looked up by id, and
	// the name stays empty if there is none.
	const legion =
		role && hasLegion(role) ? fellowshipOf(country) : fellowshipOfRival(id);
	return reply(P.S_2_C_NEWWORLD_PLAYER_INFO, {
		country_id: country,
		name,
		level,
		legion_name: legion?.name ?? "",
		img_type: imgType,
		img_id: imgId,
	});
});
