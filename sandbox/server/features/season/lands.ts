/*
 * Lets roles occupy, join, take by force and plunder resource lands, and mails the yield when an
 * occupation ends. The state is kept twice: a land lists its seats in landHolders, and each role
 * keeps a copy of its own place in held, so takeSeat must change both. The requests for a seated
 * land fetch it with landOf, check, change it, answer the role and then broadcast the land. The
 * tick at the end works from held and pays once, by emptying it. The small land has no seats; it
 * exists here as a holding of the role and a head count.
 */
import { ReportFieldTypeEnum as Field } from "#core/enum/BattleReportEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	LAND_SEATS,
	LEAST_TO_FOLLOW,
	landRate,
	landYield,
	MOST_TO_FORCE,
	OCCUPATIONS_A_DAY,
	PLUNDERS_A_DAY,
} from "#rules/seasonRules";
import { Feature } from "../../Feature";
import { type Fought, fight, Refusal, refuseFight } from "../../fight/fight";
import { playerArmy } from "../../fight/playerArmy";
import type { Game } from "../../Game";
import { findPlayer } from "../../players";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { drop, type Listed, mailRewards } from "../activities/rewards";
import { seasonArmy } from "./armies";
import {
	type Land,
	landHolders,
	landOf,
	landRows,
	notify,
	OCCUPATION,
	sendLand,
} from "./landHolders";
import { isOnMap } from "./presence";

/** Seconds between two attempts by force, and of a plundered land's protection. */
const FORCE_PAUSE = 600;
const PROTECTION = 1800;
/** The part of a land's yield that a plunder brings. */
const PLUNDER_SHARE = 0.2;
/** Sample people on the small land. */
const CROWD = 37;
/**
 * Its ident of 0 is what tells it from the lands with seats, while index 1 still marks it as held.
 */
const SMALL_LAND = { index: 1, ident: 0 };

/**
 * A new object for each use, so that no two roles share one. Index 0 means that no land is held.
 */
const nothing = () => ({ index: 0, ident: 0, res_pos: 0, end_time: 0 });

/** Roles occupy, join, take and plunder the resource lands. Yields come by mail. */
export const lands = new Feature("season lands", {
	fresh: () => ({ held: nothing(), forcesAt: 0 }),
	// These count down, from the day's limit to 0.
	today: () => ({ occupy_num: OCCUPATIONS_A_DAY, plunder_num: PLUNDERS_A_DAY }),
});

export const holdsLand = (role: Role): boolean => lands.of(role).held.index > 0;

/**
 * A role holds one land at a time, the small one included.
 */
const mayOccupy = (role: Role) =>
	isOnMap(role) && !holdsLand(role) && lands.of(role).occupy_num > 0;

const secondsLeft = ({ end }: Land) => end - clock.serverUTCTime;

function personal(role: Role): Reply {
	const { held, occupy_num, plunder_num } = lands.of(role);
	return reply(P.S_2_C_NEWWORLD_PERSONAL_RESOURCE, {
		...held,
		occupy_num,
		plunder_num,
	});
}

/**
 * Takes a land as well as a role's holding, since both carry index and ident. The amounts depend
 * on the level of the role that receives them.
 */
function yieldOf(
	role: Role,
	{ index, ident }: Pick<Land, "index" | "ident">,
	rate: number,
): Listed {
	const { silver, food } = landYield(
		landRows(index)[ident]?.type ?? 0,
		role.level,
		rate,
	);
	return [
		[Kind.COIN, 0, silver],
		[Kind.FOOD, 0, food],
	];
}

/** It brings food and silver, as a farm and a mine do. */
function countLand(role: Role): void {
	role.did("take a season land");
	role.did("take a farm");
	role.did("take a mine");
}

/** Takes the next seat; the land of another country, or a free one, is taken anew. */
function takeSeat(role: Role, land: Land, reportId?: string): void {
	// The callers have checked the seat, the time and the day's count; nothing is checked again
	// here.
	const state = lands.of(role);
	if (land.country !== role.country) {
		// Former roles lose their holding before the seats are emptied, as the seats are the way
		// to find them. The tick then has nothing to pay them. Ids of sample people give no role
		// and are passed over.
		for (const id of land.seats) {
			const former = role.game.role(id);
			if (former) lands.of(former).held = nothing();
		}
		Object.assign(land, {
			country: role.country,
			seats: [],
			end: clock.serverUTCTime + OCCUPATION,
			protection: 0,
			plundered: 0,
		});
	}
	// Must follow the reset above, because it copies the land's end. push returns the new length,
	// which is the seat counted from 1: the third to join gets 3, and whoever takes a land anew
	// gets 1. Joining doesn't prolong the occupation.
	state.held = {
		index: land.index,
		ident: land.ident,
		res_pos: land.seats.push(role.id),
		end_time: land.end,
	};
	state.occupy_num--;
	countLand(role);
	notify(role.game, land, role, reportId);
}

/** Fights the first occupier of another country's land. */
function assault(role: Role, land: Land, fieldType: Field): Fought | undefined {
	// A land without a first occupier can't be assaulted. In that case, as with an empty army, no
	// fight takes place and the callers charge nothing.
	const holder = findPlayer(role.game, land.seats[0] ?? 0);
	const army = seasonArmy(role);
	if (
		!isOnMap(role) ||
		!holder ||
		land.country === role.country ||
		!army.fighters.length
	)
		return undefined;
	return fight(role.game, army, playerArmy(holder), { fieldType });
}

lands.on(P.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO, personal);

lands.on(P.C_2_S_NEWWORLD_OCCUPY_MINE, (role, { index, ident, occupy }) => {
	const land = landOf(role.game, index, ident);
	// A land of the role's own country can be joined while a seat is free and enough time is left.
	// A free land needs neither, since takeSeat starts it anew.
	const hasSeat =
		land?.country === role.country &&
		land.seats.length < LAND_SEATS &&
		secondsLeft(land) >= LEAST_TO_FOLLOW;
	const isTaken = !!land && mayOccupy(role) && (!land.country || hasSeat);
	if (isTaken) takeSeat(role, land);
	const { held, occupy_num } = isTaken
		? lands.of(role)
		: { held: nothing(), occupy_num: 0 };
	// A result of false means success. index and ident stand after the spread so that a refusal,
	// too, names the land that was asked for.
	role.send(P.S_2_C_NEWWORLD_OCCUPY_MINE, {
		...held,
		result: !isTaken,
		occupy,
		index,
		ident,
		occupy_num,
	});
	if (isTaken) sendLand(role.game, land);
	return undefined;
});

lands.on(P.C_2_S_NEWWORLD_FORCE_OCCUPY_MINE, (role, { index, ident }) => {
	const state = lands.of(role);
	const land = landOf(role.game, index, ident);
	// Open to force only near the end of an occupation, when at most MOST_TO_FORCE seconds are
	// left.
	const isOpen = land && secondsLeft(land) <= MOST_TO_FORCE;
	// The assault comes last in the chain because it really fights; all conditions must hold
	// before it.
	const fought =
		isOpen &&
		mayOccupy(role) &&
		state.forcesAt <= clock.serverUTCTime &&
		assault(role, land, Field.PVP_OCCUPY_RES);
	if (!fought) return refuseFight(Refusal.OTHER);
	// The pause begins after a defeat, too. The day's occupation is spent in takeSeat, so a defeat
	// doesn't cost one.
	state.forcesAt = clock.serverUTCTime + FORCE_PAUSE;
	if (fought.isWon) takeSeat(role, land, fought.reportId);
	role.sendAll(personal(role));
	role.send(P.S_2_C_NEWWORLD_FORCE_OCCUPY_MINE, {
		occupy_num: state.occupy_num,
		attack_time: state.forcesAt,
		index,
		ident,
		report_id: fought.reportId,
		add_ress: "",
	});
	sendLand(role.game, land);
	return undefined;
});

lands.on(P.C_2_S_NEWWORLD_PLUNDER_MINE, (role, { index, ident }) => {
	const state = lands.of(role);
	const land = landOf(role.game, index, ident);
	const isOpen =
		land && land.protection <= clock.serverUTCTime && state.plunder_num > 0;
	const fought = isOpen && assault(role, land, Field.PVP_PLUNDER);
	if (!fought) return refuseFight(Refusal.OTHER);
	// Every fight costs a plunder, won or lost; only a victory protects the land and brings goods.
	// The holders keep their seats.
	state.plunder_num--;
	if (fought.isWon) {
		Object.assign(land, {
			protection: clock.serverUTCTime + PROTECTION,
			plundered: land.plundered + 1,
		});
		role.did("plunder a season land");
	}
	role.send(P.S_2_C_NEWWORLD_PLUNDER_MINE, {
		plunder_num: state.plunder_num,
		report_id: fought.reportId,
		add_ress: "",
	});
	if (fought.isWon)
		role.sendAll(drop(role, yieldOf(role, land, PLUNDER_SHARE)));
	sendLand(role.game, land);
	return undefined;
});

/**
 * An empty holding has ident 0 as well, so holdsLand has to be asked first.
 */
const crowdOf = (game: Game) =>
	CROWD +
	game.allRoles.filter((role) => holdsLand(role) && !lands.of(role).held.ident)
		.length;

lands.on(P.C_2_S_NEWWORLD_SINGLE_MINE_INFO, ({ game }) =>
	reply(P.S_2_C_NEWWORLD_SINGLE_MINE_INFO, { total_num: crowdOf(game) }),
);

lands.on(P.C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, (role) => {
	if (!mayOccupy(role)) return undefined;
	const state = lands.of(role);
	const end_time = clock.serverUTCTime + OCCUPATION;
	// Set before the crowd is counted, so the answer includes this role: 37 + 1 = 38 if no other
	// role is there.
	state.held = { ...SMALL_LAND, res_pos: 0, end_time };
	countLand(role);
	return reply(P.S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE, {
		occupy_num: --state.occupy_num,
		end_time,
		total_num: crowdOf(role.game),
	});
});

lands.every(1, (game) => {
	// A role that is away from the season map keeps its holding, and is paid by the first tick
	// after its return.
	for (const role of game.allRoles.filter(
		(one) => isOnMap(one) && holdsLand(one),
	)) {
		const { held } = lands.of(role);
		if (held.end_time > clock.serverUTCTime) continue;
		// Searched directly, because landOf would give an ended land to new people and lose the
		// seats that set the rate.
		const land = landHolders
			.ofAll(game)
			.lands.find(({ seats }) => seats.includes(role.id));
		// If the land has already been settled anew, the role's own seat number stands in for the
		// count: whoever sat third knew of three. The first seat has its own rate, and the small
		// land pays the full yield.
		const rate = held.ident
			? landRate(land?.seats.length ?? held.res_pos, held.res_pos === 1)
			: 1;
		mailRewards(
			role,
			"资源地收益",
			"占领期满，所得银粮如数奉上。",
			yieldOf(role, held, rate),
		);
		// Without this the next tick would pay again.
		lands.of(role).held = nothing();
		role.sendAll(personal(role));
	}
});
