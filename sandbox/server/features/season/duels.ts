/*
 * Fights out the war in the cities: players attack hostile armies or a wall, and a timer sets
 * sample people on players who stand in contestable cities. These fights between armies pass
 * through duel, which lowers life on both sides, adds score, records the fight and yields the
 * fields that the messages share. Life, score, rest and history belong to the armies feature; the
 * day's taunt flag is the one thing kept here. A player's own attack in a city first needs
 * frontOf, which checks place, city and rest.
 */
import { ReportFieldTypeEnum as Field } from "#core/enum/BattleReportEnum";
import { MAIL_TYPE } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";
import type { Army } from "../../fight/Army";
import { fight } from "../../fight/fight";
import { playerArmy } from "../../fight/playerArmy";
import type { Game } from "../../Game";
import { findPlayer, type Player, playerOf } from "../../players";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { fellowshipOf, fellowshipOfRival } from "../guild/fellowships";
import { post } from "../mail";
import {
	armies,
	type PastFight,
	playerNews,
	seasonArmy,
	standingOf,
	stationOf,
} from "./armies";
import { isOnMap, onMap, sendToMap } from "./presence";
import {
	type City,
	countryOf,
	isContestable,
	realm,
	type Troop,
	troopsIn,
	wallNews,
} from "./realm";
import { BLOW, capture } from "./sieges";

/** Seconds between two attacks; a little less than clients wait. */
const REST = 9;
/** Seconds between two attacks on a role. */
const RAID = 25;
/** Life that a fight costs its winner and its loser. */
const [WINNER_LOSS, LOSER_LOSS] = [1, 10];
const Score = { WIN: 10, LOSS: 2, BLOW: 5 };
const MOST_FIGHTS = 100;
export const NO_REPORT = "0".repeat(13);
const REFUSED = 1;
const OUT_OF_REACH = 4;

/** The sample people come from a neighbouring server. */
export const RIVAL_SERVER = "群英";

export const serverOf = (player: Player | undefined): string =>
	player?.role ? "本服" : player ? RIVAL_SERVER : "";

/** The roles' fights in the war: against the troops in a city, and against its wall. */
export const duels = new Feature("season duels", {
	today: () => ({ isTaunted: false }),
});

/** The hostile sample people in a city. */
const enemiesOf = (role: Role, city: City): Troop[] =>
	troopsIn(role.game, city).filter(
		(troop) => countryOf(troop) !== role.country,
	);

/** All whom the role can attack there, real players first. */
const foesOf = (role: Role, city: City): Troop[] => [
	...onMap(role.game)
		.filter(
			(other) => other.country !== role.country && stationOf(other) === city,
		)
		.map(troopOf),
	...enemiesOf(role, city),
];

/** A real player's army, which keeps its own life. */
const troopOf = (role: Role): Troop => ({
	id: role.id,
	// Reads and writes go through to the armies feature, so duel can lower troop.life without
	// asking whether the troop is a real player.
	get life() {
		return armies.of(role).life;
	},
	set life(life) {
		armies.of(role).life = life;
	},
});

/** An army with the buff that its country's score has earned. */
function buffed(game: Game, army: Army, country: number): Army {
	const score = realm.ofAll(game).scores[country] ?? 0;
	// Takes the last row whose score is reached, which relies on rows in rising order of score. If
	// no row is reached, there is no buff.
	const buff = Object.values(table("RedLandCityBuff").RedLandCityBuff).findLast(
		(row) => row.score <= score,
	);
	// A buff value of 5 adds 500 to decHurt; the copy leaves the given army as it was.
	return { ...army, decHurt: (army.decHurt ?? 0) + 100 * (buff?.value ?? 0) };
}

function remember(
	role: Role,
	fight: Omit<PastFight, "battle_time">,
): PastFight {
	const army = armies.of(role);
	const record = { ...fight, battle_time: clock.serverUTCTime };
	// slice(-99) keeps the newest 99, and the new record makes 100.
	army.history = [...army.history.slice(1 - MOST_FIGHTS), record];
	return record;
}

/**
 * Fights role against troop and books the result for both. Whether the role attacks or defends,
 * is_win and the returned fields are told from its side.
 */
function duel(role: Role, city: City, troop: Troop, is_atk: boolean) {
	const { game } = role;
	const army = armies.of(role);
	const rival = findPlayer(game, troop.id) as Player;
	const own = buffed(game, seasonArmy(role), role.country);
	const other = buffed(
		game,
		rival.role ? seasonArmy(rival.role) : playerArmy(rival),
		rival.country,
	);
	const fought = fight(game, is_atk ? own : other, is_atk ? other : own, {
		fieldType: Field.PVP_WORLD_CITY_BATTLE,
	});
	// isWon speaks for the army passed first, the attacker. A defending role therefore wins when
	// isWon is false, as false === false.
	const is_win = fought.isWon === is_atk;
	// A loss at life 8 gives max(0, 8 - 10) = 0. At 0, stationOf no longer finds the army, so it
	// drops out of attacks in the city.
	army.life = Math.max(0, army.life - (is_win ? WINNER_LOSS : LOSER_LOSS));
	troop.life = Math.max(0, troop.life - (is_win ? LOSER_LOSS : WINNER_LOSS));
	army.score += is_win ? Score.WIN : Score.LOSS;
	if (is_win) role.did("win a fight");
	if (is_atk) role.did("attack a lord");
	if (!troop.life) sendToMap(game, playerNews(game, city));
	const what = { report_id: fought.reportId, city_id: city.id };
	// Must come after both lives are lowered, since tellAttacked sends them. The rival gets the
	// same fight with both flags turned round.
	if (rival.role) {
		const record = { ...what, is_atk: !is_atk, is_win: !is_win };
		tellAttacked(rival.role, role, record);
	}
	const record = remember(role, {
		...what,
		is_atk,
		is_win,
		name: rival.name,
		server_name: serverOf(rival),
	});
	return { ...standingOf(role), opp_life: troop.life, history: [record] };
}

/** Another player has attacked the role, who hears of it at once. */
function tellAttacked(
	role: Role,
	attacker: Role,
	fight: Pick<PastFight, "report_id" | "city_id" | "is_atk" | "is_win">,
): void {
	// The score alone is booked here; duel has already taken the life.
	armies.of(role).score += fight.is_win ? Score.WIN : Score.LOSS;
	const { name } = attacker;
	const record = remember(role, {
		...fight,
		name,
		server_name: serverOf(playerOf(attacker)),
	});
	role.send(P.S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM, {
		...standingOf(role),
		opp_life: armies.of(attacker).life,
		history: [record],
	});
}

/** The city in which the role may attack now. */
function frontOf(role: Role): City | undefined {
	const city = stationOf(role);
	// A role that struck at second 100 rests until 109 and may strike again from then on.
	return city &&
		isContestable(city) &&
		armies.of(role).rest <= clock.serverUTCTime
		? city
		: undefined;
}

duels.on(P.C_2_S_NEWWORLD_REFRESH_TEAM, (role) => {
	const city = stationOf(role);
	// The id goes out as index and comes back as battle_index when the client attacks. Without a
	// station the list is empty.
	const battle_player_ary = (city ? foesOf(role, city) : []).map(
		({ id, life }) => {
			const player = findPlayer(role.game, id) as Player;
			const { name, country, level, power } = player;
			return {
				index: id,
				country_id: country,
				name,
				server_name: serverOf(player),
				level,
				power,
				legion_name:
					(player.role ? fellowshipOf(country) : fellowshipOfRival(id))?.name ??
					"无",
				life,
			};
		},
	);
	return [
		reply(P.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_BEGIN, { battle_player_ary }),
		reply(P.S_2_C_NEWWORLD_BATTLE_PLAYER_LIST_END, {
			city_id: armies.of(role).to,
		}),
	];
});

duels.on(P.C_2_S_NEWWORLD_ATTACK_ENEMY_TEAM, (role, { battle_index }) => {
	const city = frontOf(role);
	// Foes are gathered afresh, so an index from an older list is refused if that foe is no longer
	// among them.
	const troop =
		city && foesOf(role, city).find(({ id }) => id === battle_index);
	// An army without fighters is refused as well, before any rest begins.
	if (!troop || !seasonArmy(role).fighters.length)
		return reply(P.S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM, {
			result: REFUSED,
			...standingOf(role),
			opp_life: 0,
			history: [],
		});
	armies.of(role).rest = clock.serverUTCTime + REST;
	return reply(P.S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM, {
		result: 0,
		...duel(role, city, troop, true),
	});
});

duels.on(P.C_2_S_NEWWORLD_ATTACK_WALL, (role) => {
	const army = armies.of(role);
	const city = frontOf(role);
	// A role in its own country's city is refused, and its rest stays as it was.
	const isStruck = !!city && city.country !== role.country;
	if (isStruck) {
		army.rest = clock.serverUTCTime + REST;
		army.score += Score.BLOW;
		city.wall = Math.max(0, city.wall - BLOW);
		remember(role, {
			report_id: NO_REPORT,
			city_id: city.id,
			is_atk: true,
			is_win: true,
			name: "",
			server_name: "",
		});
		sendToMap(role.game, wallNews([city]));
	}
	// Sent at once rather than returned, so that the answer leaves before capture runs.
	role.send(P.S_2_C_NEWWORLD_ATTACK_WALL, {
		result: !isStruck,
		...standingOf(role),
		city_id: army.to,
	});
	if (isStruck && !city.wall) capture(role.game, city, role.country);
	return undefined;
});

// A link in a mail; the fight changes nothing in the war.
duels.on(P.C_2_S_NEWWORLD_ATTACK_PLAYER, (role, { acc_id }) => {
	const rival = findPlayer(role.game, Number(acc_id));
	const army = seasonArmy(role);
	// A failed check leaves a falsy value here, and the reply then carries the error and
	// NO_REPORT.
	const fought =
		rival &&
		rival.country !== role.country &&
		isOnMap(role) &&
		army.fighters.length > 0 &&
		fight(role.game, army, playerArmy(rival), { fieldType: Field.PVP });
	return reply(P.S_2_C_NEWWORLD_ATTACK_ENEMY, {
		error: fought ? 0 : OUT_OF_REACH,
		report_id: fought ? fought.reportId : NO_REPORT,
		add_ress: "",
	});
});

duels.on(P.C_2_S_NEWWORLD_HISTORY_ATTACK_RECORD, (role) => [
	reply(P.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_BEGIN, {
		history_ary: armies.of(role).history,
	}),
	reply(P.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_END, {}),
]);

duels.every(RAID, (game) => {
	for (const role of onMap(game)) {
		const city = stationOf(role);
		// enemiesOf leaves out real players, so the raiders are sample people alone.
		const troop =
			city && isContestable(city) && game.dice.pick(enemiesOf(role, city));
		if (!troop || !seasonArmy(role).fighters.length) continue;
		// The role defends, so its own rest is neither checked nor set.
		const fought = duel(role, city, troop, false);
		role.send(P.S_2_C_NEWWORLD_NOTICE_ENEMY_TEAM, fought);
		for (const past of fought.history)
			if (!past.is_win) taunt(role, troop, past);
	}
});

/** The first who beats the role in a day lets him know by mail, which leads to his revenge. */
function taunt(role: Role, { id }: Troop, { name, report_id }: PastFight) {
	const state = duels.of(role);
	if (state.isTaunted) return;
	state.isTaunted = true;
	post(role, {
		type: MAIL_TYPE.MAIL_TYPE_BATTLE,
		from: "军中斥候",
		title: "国战失利",
		content: `${name}于阵前击退我军，扬长而去。<a href='report:6,${report_id}'>查看战报</a> <a href='attack:39,${RIVAL_SERVER},${id}'>反击</a>`,
	});
}
