/*
 * Answers the client about the areas of the world map and the cities in them, and lets a role
 * change its flag or skin, invest in its area or drive a neighbour out. What neighbours see of a
 * player is a standing, kept in one record for the whole game, made when it is first asked for and
 * changed in place after that. The handlers join it with the player's home, which gives area, part
 * and slot. Flag and skin changes are stored first and then announced. Several refused requests
 * get no answer at all.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { CONQUEST_LEVEL, FLAG_LENGTH } from "#rules/areaRules";
import { refusedWords, table } from "#sandbox/content/pack";
import { Dice } from "#sandbox/Dice";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { secondsUntil } from "../../gameTime";
import {
	everybody,
	findPlayer,
	type Player,
	playerOf,
	rivals,
} from "../../players";
import { reply } from "../../Reply";
import { areasFor, city } from "../city";
import { citySkinInfo, citySkins } from "../citySkins";
import { coolDownList } from "../coolDowns";
import { developmentOf, invest } from "../daily/investing";
import { fellowships } from "../guild/fellowships";
import { areaHeldBy, guildOf } from "../guild/guild";
import { announce, homeOf, moveHome, residentsOf, tierOf } from "./homes";

const { HOUR } = CommonConfig;
/** A city looks grander every so many levels. */
const LEVELS_A_LOOK = 40;
const LOOKS = 5;
const SKINS = 14;
/** The strongest of the sample people have vassals. */
const LORDS = 6;

interface Standing {
	flag: string;
	attacks: number;
	/** Server seconds. */
	protectedUntil: number;
	/** Id of the player who has conquered it; 0 for none. */
	lord: number;
	/** Of the sample people; a role's is with its skins. */
	readonly skin: number;
}

/** The players' cities as their neighbours see them. */
export const neighbours = new Feature("neighbours", {
	shared: () => ({ standings: {} as Record<number, Standing> }),
});

export function standingOf(game: Game, player: Player): Standing {
	const { standings } = neighbours.ofAll(game);
	// The new standing is stored at once, so its random values are drawn only once and later
	// changes to the returned object, such as a new flag, are kept.
	const standing = standings[player.id] ?? standingAtFirst(player);
	standings[player.id] = standing;
	return standing;
}

function standingAtFirst({ name, level, country, role }: Player): Standing {
	// Spreading splits by code points, so a first character that takes two UTF-16 units stays
	// whole. An empty name gives an empty flag.
	const flag = [...name][0] ?? "";
	if (role) return { flag, attacks: 0, protectedUntil: 0, lord: 0, skin: 0 };
	const dice = new Dice(`city of ${name}`);
	// The slice comes before the filter, so there may be fewer than six candidates, or none. The
	// strict comparison of levels keeps a player from being his own lord.
	const lords = rivals
		.slice(0, LORDS)
		.filter((lord) => lord.country === country && lord.level > level);
	const isVassal = level >= CONQUEST_LEVEL && dice.chance(0.3);
	// Squaring a roll below 1 favours small values: at level 100 a roll of 0.5 gives floor(0.25 *
	// 10000 * 0.1) = 250 attacks. A vassal for whom no lord can be picked falls back to 0, which
	// is the same as being free.
	return {
		flag,
		attacks: Math.floor(dice.next() ** 2 * level ** 2 * 0.1),
		protectedUntil: dice.chance(0.15)
			? clock.serverUTCTime + dice.whole(HOUR, 48 * HOUR)
			: 0,
		lord: (isVassal && dice.pick(lords)?.id) || 0,
		skin: dice.chance(level / 400) ? dice.whole(1, SKINS) : 0,
	};
}

/**
 * Only the end is stored and the rest is worked out for each call, so no timer has to clear a
 * protection that has run out.
 */
export const protectionOf = (game: Game, player: Player): number =>
	secondsUntil(standingOf(game, player).protectedUntil);

function entryOf(game: Game, player: Player) {
	const { flag, attacks, skin } = standingOf(game, player);
	const { name, country, level, role } = player;
	// The look rises at levels 41, 81, 121 and 161: level 41 gives ceil(41 / 40) = 2, and from 161
	// on it stays at 5.
	return {
		seq_no: homeOf(game, player).slot,
		playerName: name,
		country_type: country,
		protectTime: protectionOf(game, player),
		attackVal: attacks,
		flagName: flag,
		city_skin: role ? citySkins.of(role).inUse : skin,
		level,
		appearanceType: Math.min(LOOKS, Math.ceil(level / LEVELS_A_LOOK)),
	};
}

/**
 * Sends the whole entry as it stands now, so a change must be in the standing before this is
 * called.
 */
export function announceCity(game: Game, player: Player): void {
	const { area: area_id, part: area_page } = homeOf(game, player);
	const area_info = entryOf(game, player);
	announce(
		game,
		reply(P.S_2_C_AREA_ZONE_ADD, { area_id, area_page, area_info }),
	);
}

/**
 * Gives 0 for an area that no guild holds. A role without a guild has undefined instead, so the
 * comparison on kicking doesn't match the two.
 */
const guildHolding = (area: number): number =>
	fellowships.find((one) => areaHeldBy(one) === area)?.id ?? 0;

neighbours.on(P.C_2_S_WORLD_DATA, () =>
	reply(P.S_2_C_WORLD_AREA_OPENED, {
		area_ary: Object.values(table("WorldMap").Object).map((row) => ({
			world_area_id: row.ident,
			country_type: row.initCountryType,
			legion_id: guildHolding(row.ident),
		})),
	}),
);

const areaRecord = (game: Game, world_area_id: number) =>
	reply(P.S_2_C_WORLD_AREA_INFO, {
		world_area_id,
		legion_id: guildHolding(world_area_id),
		dev_values: developmentOf(game, world_area_id),
	});

neighbours.on(P.C_2_S_WORLD_AREA_INFO, ({ game }, { world_area_id }) =>
	areaRecord(game, world_area_id),
);

neighbours.on(
	P.C_2_S_WORLD_INVEST,
	(role, { world_area_id, dev_type, invest_type }) => {
		// The area is compared first, so invest is not even tried for an area in which the role
		// has no city.
		const isOwn = world_area_id === city.of(role).area;
		if (!isOwn || !invest(role, dev_type, invest_type)) return undefined;
		return [coolDownList(role), areaRecord(role.game, world_area_id)];
	},
);

neighbours.on(P.C_2_S_AREA_GETMAXSEQNO, ({ game }, { area_id }) => {
	const parts = residentsOf(game, area_id).map(({ home }) => home.part);
	// The 0 covers an area without residents, for which Math.max would otherwise return -Infinity.
	const city_seq_no = Math.max(0, ...parts);
	return reply(P.S_2_C_AREA_MAXSEQNO, { area_id, city_seq_no });
});

neighbours.on(P.C_2_S_AREA_PARTLOAD, ({ game }, { area_id, part_id }) =>
	reply(P.S_2_C_AREA_REQUEST_PARTLOAD, {
		part_id,
		areaInfos: residentsOf(game, area_id)
			.filter(({ home }) => home.part === part_id)
			.map(({ player }) => entryOf(game, player)),
	}),
);

neighbours.on(P.C_2_S_AREA_CITYINFO, ({ game }, { player_name }) => {
	const player = findPlayer(game, player_name);
	if (!player) return undefined;
	// Only the vassal stores the link. The lord is looked up directly, but the vassals are found
	// by going through everybody, which also makes the standings that don't exist yet.
	const lord = findPlayer(game, standingOf(game, player).lord);
	return reply(P.S_2_C_AREA_ZONE_INFO, {
		charac_lvl: player.level,
		master_info: {
			majesty_name: lord?.name ?? "",
			master_name_infos: everybody(game)
				.filter((other) => standingOf(game, other).lord === player.id)
				.map(({ name }) => ({ feudatory_name: name })),
		},
		img_type: player.imgType,
		img_id: player.imgId,
	});
});

neighbours.on(P.C_2_S_CHANGE_PALYER_FLAG, (role, { flag_name }) => {
	const flag = flag_name.trim();
	// Empty entries in the word list are skipped, because every string includes the empty string
	// and each flag would be refused.
	const isRefused = refusedWords().some((word) => word && flag.includes(word));
	// The length is counted in code points, as in the first flag, and after trimming, so a flag of
	// mere spaces is refused as empty.
	if (!flag || [...flag].length > FLAG_LENGTH || isRefused) return undefined;
	standingOf(role.game, playerOf(role)).flag = flag;
	announceCity(role.game, playerOf(role));
	return undefined;
});

neighbours.on(P.C_2_S_CITY_SKIN_SELECT, (role, { ident }) => {
	// An ident of 0 needs no ownership, so a role can go back to having no skin. For a skin that
	// it doesn't own it gets its present skin record and nothing is announced.
	if (ident && !role.amount(Kind.CITYFACADE, ident)) return citySkinInfo(role);
	citySkins.of(role).inUse = ident;
	const { area, part, slot } = homeOf(role.game, playerOf(role));
	announce(
		role.game,
		reply(P.S_2_C_CITY_SKIN_SELECT, {
			accid: role.id,
			ident,
			area_id: area,
			area_page: part,
			seq_no: slot,
		}),
	);
	return undefined;
});

/** Roles are deputies of their guild. A city that they drive out settles in the other area of its tier. */
neighbours.on(P.C_2_S_KICK_PLAYER, (role, { area_id, player_name }) => {
	const { game } = role;
	const player = findPlayer(game, player_name);
	// The first other area of the tier is taken. If there is none, nobody can be driven out.
	const refuge = areasFor(role.country, tierOf(area_id) - 1).find(
		(area) => area !== area_id,
	);
	// An unknown player fails at the comparison of countries, so the later conditions can rely on
	// there being one. The role can't drive out itself, nor a player whose home is in another
	// area.
	const mayKick =
		guildOf(role)?.id === guildHolding(area_id) &&
		player?.country === role.country &&
		player.role !== role &&
		homeOf(game, player).area === area_id;
	if (!mayKick || !refuge) return undefined;
	moveHome(game, player, refuge);
	return reply(P.S_2_C_KICK_PLAYER, {});
});
