/*
 * Answers two requests of the client: a page of a ranking together with the role's own place in
 * it, and the card of one player found by name. Nothing is stored here; places are worked out anew
 * from everybody in the game at each request, so they follow the present values.
 */
import { RankTypeEnum } from "#core/enum/RankEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { sum } from "#utils/sum";
import { Feature } from "../../Feature";
import { playerArmy } from "../../fight/playerArmy";
import {
	everybody,
	findPlayer,
	type Player,
	playerOf,
	rankIn,
	ranking,
} from "../../players";
import { reply } from "../../Reply";
import { homeOf } from "../areas/homes";
import { fellowshipOfRival } from "../guild/fellowships";
import { guildOf } from "../guild/guild";

const PAGE = 20;

/** The rankings by attack, level and power, and the players' cards. */
export const rankings = new Feature("rankings");

/** What the player's generals strike with, together. */
const attackOf = (player: Player) =>
	Math.round(sum(playerArmy(player).fighters, ({ attack }) => attack.normal));

/**
 * A type without a measure here gets no answer.
 */
const MEASURES: Readonly<Record<number, (player: Player) => number>> = {
	[RankTypeEnum.ATTACK]: attackOf,
	[RankTypeEnum.LEVEL]: ({ level }) => level,
	[RankTypeEnum.POWER]: ({ power }) => power,
};

rankings.on(P.C_2_S_LOAD_RANK_INFO, (role, { rank_type, page_id }) => {
	const measure = MEASURES[rank_type];
	if (!measure) return undefined;
	const places = ranking(everybody(role.game), measure);
	// Pages count from 1: page 2 takes the places from index 20 up to, but not including, 40.
	const page = places.slice((page_id - 1) * PAGE, page_id * PAGE);
	return [
		reply(P.S_2_C_LOAD_RANK_INFO, {
			rank_type,
			player_total_num: places.length,
			rank_info_ary: page.map(({ player, value }) => ({
				player_name: player.name,
				country_id: player.country,
				attack_value: value,
			})),
		}),
		reply(P.S_2_C_RANK_SELF_INFO, {
			rank: rankIn(places, role.id),
			value: measure(playerOf(role)),
		}),
	];
});

// A player without a role belongs to no real guild, so the name comes from the fellowship of
// rivals; with neither it is empty.
rankings.on(P.C_2_S_FOLLOWER_INFO, ({ game }, { player_name }) => {
	const player = findPlayer(game, player_name);
	if (!player) return undefined;
	const { role } = player;
	const home = homeOf(game, player);
	return reply(P.S_2_C_FOLLOWER_INFO, {
		player_name,
		lvl: player.level,
		honor: player.prestige,
		corpsName:
			(role ? guildOf(role) : fellowshipOfRival(player.id))?.name ?? "",
		world_area_id: home.area,
		area_zone_index: home.part,
		img_type: player.imgType,
		img_id: player.imgId,
	});
});
