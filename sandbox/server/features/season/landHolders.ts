/*
 * Keeps the seats of the resource lands and the news of who took them. No timer runs here: landOf
 * makes a land on its first lookup, and hands it to new sample people when it is looked up after
 * its end. New holders go through notify into the shared notices, newest first, which a request
 * for the news sends out as they are. Code that changes a land gets it from landOf first and
 * broadcasts it with sendLand afterwards.
 */
import { RedLandType } from "#core/enum/NewWorldEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { LAND_SEATS } from "#rules/seasonRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import type { Game } from "../../Game";
import { findPlayer, type Player } from "../../players";
import { reply } from "../../Reply";
import { NO_REPORT, serverOf } from "./duels";
import { sendToMap } from "./presence";
import { peopleOf } from "./realm";

/** Seconds of an occupation. */
export const OCCUPATION = 4 * 3600;
/** Seconds after which the sample people look again at a free land. */
const FALLOW = 3600;
/** Seconds left of the first occupations: too late to join, open to all, too early to take. */
const FIRST_TIMES = [5400, 10_800, 13_800];
const MOST_NOTICES_KEPT = 30;

/** A land with seats. */
export interface Land {
	/**
	 * 1 or 2. It picks the table, so a land is named by index and ident together.
	 */
	readonly index: number;
	readonly ident: number;
	/** 0 while it is free. */
	country: number;
	/** Ids of its occupiers, from the first seat on. */
	seats: number[];
	/**
	 * Server seconds. On a free land it is the time from which landOf settles it again.
	 */
	end: number;
	/**
	 * Server seconds until which it can't be plundered.
	 */
	protection: number;
	plundered: number;
}

/**
 * The fields bear the names that the reply uses, since the list is sent unchanged.
 */
interface Notice {
	readonly index: number;
	readonly ident: number;
	readonly occupy_time: number;
	readonly country_id: number;
	readonly server_id: string;
	readonly name: string;
	readonly report_id: string;
}

/** Who holds the resource lands, and who took them when. */
export const landHolders = new Feature("land holders", {
	shared: () => ({ lands: [] as Land[], notices: [] as Notice[] }),
});

/**
 * Any index but 1 reads the second table; it is landOf that turns unknown ones away.
 */
export const landRows = (index: number) =>
	table(index === 1 ? "redlandres/RLRes1" : "redlandres/RLRes2").Object;

export function notify(
	game: Game,
	land: Pick<Land, "index" | "ident">,
	{ name, country }: Pick<Player, "name" | "country">,
	report_id = NO_REPORT,
	occupy_time = clock.serverUTCTime,
): void {
	const state = landHolders.ofAll(game);
	const notice = {
		index: land.index,
		ident: land.ident,
		occupy_time,
		country_id: country,
		server_id: game.saved.server,
		name,
		report_id,
	};
	// A notice may be dated back, so putting it in front isn't enough: the list is sorted before
	// the oldest fall off.
	state.notices = [notice, ...state.notices]
		.sort((a, b) => b.occupy_time - a.occupy_time)
		.slice(0, MOST_NOTICES_KEPT);
}

/** Sample people of a country take the land for so many seconds, or leave it free. */
function settle(
	game: Game,
	land: Land,
	country: number,
	seconds: number,
): void {
	const { dice } = game;
	// At most LAND_SEATS - 1 people sit down, which leaves a seat for a role of the same country.
	const holders = dice
		.shuffled(peopleOf(country))
		.slice(0, dice.whole(1, LAND_SEATS - 1));
	const end = clock.serverUTCTime + (country ? seconds : FALLOW);
	Object.assign(land, {
		country,
		seats: holders.map(({ id }) => id),
		end,
		protection: 0,
		plundered: 0,
	});
	// Dated back to the start of a full occupation: with 5400 seconds left, it began 14400 - 5400
	// = 9000 seconds ago. A land without holders makes no news.
	if (holders[0]) notify(game, land, holders[0], NO_REPORT, end - OCCUPATION);
}

/** A land as it is now; one whose occupation is over has found new holders. */
export function landOf(
	game: Game,
	index: number,
	ident: number,
): Land | undefined {
	const type =
		index === 1 || index === 2 ? landRows(index)[ident]?.type : undefined;
	if (!type || type === RedLandType.SMALL) return undefined;
	const { lands } = landHolders.ofAll(game);
	let land = lands.find((one) => one.index === index && one.ident === ident);
	if (!land) {
		land = {
			index,
			ident,
			country: 0,
			seats: [],
			end: 0,
			protection: 0,
			plundered: 0,
		};
		lands.push(land);
		// The first holders follow from the numbers: index 1 and ident 5 give country 5 % 4 = 1
		// and FIRST_TIMES[2], 13800 seconds; index 2 and ident 3 give country 0, so the land lies
		// free for FALLOW.
		settle(
			game,
			land,
			(ident + index - 1) % 4,
			FIRST_TIMES[ident % FIRST_TIMES.length] ?? 0,
		);
	} else if (land.end <= clock.serverUTCTime)
		settle(
			game,
			land,
			game.dice.whole(0, 3),
			game.dice.whole(FALLOW, OCCUPATION),
		);
	return land;
}

export function occupationOf(
	game: Game,
	{ ident, country, seats, protection }: Land,
) {
	const first = findPlayer(game, seats[0] ?? 0);
	return {
		ident,
		server_name: serverOf(first),
		name: first?.name ?? "",
		country_id: country,
		occupier_num: seats.length,
		protect_time: protection,
	};
}

export function sendLand(game: Game, land: Land): void {
	sendToMap(
		game,
		reply(P.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST, {
			index: land.index,
			occupy_info: occupationOf(game, land),
		}),
	);
}

// Looking at a page also makes or renews its lands, which can add notices.
landHolders.on(
	P.C_2_S_NEWWORLD_REQUEST_MINE_INFO_BY_PAGE,
	({ game }, { index }) =>
		reply(P.S_2_C_NEWWORLD_MINE_INFO_BY_PAGE, {
			occupy_info_ary: Object.values(landRows(index))
				.flatMap(({ ident }) => landOf(game, index, ident) ?? [])
				.filter(({ seats }) => seats.length)
				.map((land) => occupationOf(game, land)),
		}),
);

landHolders.on(
	P.C_2_S_NEWWORLD_GET_MINE_OWNER_INFO,
	({ game }, { index, ident }) => {
		const land = landOf(game, index, ident);
		if (!land) return undefined;
		// Places are counted before missing people are dropped, so someone who isn't found leaves
		// a gap and the others keep their numbers.
		const occupier_ary = land.seats.flatMap((id, seat) => {
			const player = findPlayer(game, id);
			return player
				? {
						res_pos: seat + 1,
						server_name: serverOf(player),
						name: player.name,
						level: player.level,
						power: player.power,
					}
				: [];
		});
		return reply(P.S_2_C_NEWWORLD_MINE_OWNER_INFO, {
			country_id: land.country,
			end_time: land.country && land.end,
			plunder_res_num: land.plundered,
			occupier_ary,
		});
	},
);

landHolders.on(P.C_2_S_NEWWORLD_REQUEST_MINE_INFO, ({ game }) => [
	reply(P.S_2_C_NEWWORLD_MINE_INFO_BEGIN, {
		occupy_info_ary: landHolders.ofAll(game).notices,
	}),
	reply(P.S_2_C_NEWWORLD_MINE_INFO_END, { add_ress: "" }),
]);
