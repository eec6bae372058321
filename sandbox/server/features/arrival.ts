import { clock } from "#engine/clock";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { blank } from "../blanks";
import { Feature } from "../Feature";
import { gameTimeAt } from "../gameTime";
import { type Reply, repliesOf, reply } from "../Reply";
import type { Role } from "../Role";

/** Milliseconds after which the client's own load requests have been answered. */
const LOADING = 500;

/**
 * What an arriving client is told, in this order. It keeps what it knew before until it is told anew, so
 * it is told of empty state too.
 */
const STATE: readonly Reply["id"][] = [
	P.S_2_C_CITY_INFOS,
	P.S_2_C_CITY_BUILD_TIME,
	P.S_2_C_MAIN_CITY_LOCK,
	P.S_2_C_CHAR_INFO,
	P.S_2_C_ACCOUNT_INFO,
	P.S_2_C_PROMPT_INFO,
	P.S_2_C_BUY_VIP_REWARD_GIFT,
	P.S_2_C_MODITY_ACCNAME_COST,
	P.S_2_C_INSTRUCTOR,
	P.S_2_C_CHAR_TIMELIST_INFO,
	P.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO,
	P.S_2_C_UPDATE_RES_NUMS,
	P.S_2_C_RESOURCES_INFO,
	P.S_2_C_MATERIALS_COUNT,
	P.S_2_C_MATERIALS_DEITYSTONES_INFO,
	P.S_2_C_LOAD_WAREHOUSE_CELL_INFO,
	P.S_2_C_LOAD_WALLET_INFO,
	P.S_2_C_GAME_CONFIG,
	P.S_2_C_MASTER_SEND_IMG,
	P.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST,
	P.S_2_C_TAVERN_FREE_EXPIRE_TIME,
	P.S_2_C_GENERAL_SOUL_TAVERN_ATTRI,
	P.S_2_C_PURPLE_GENERAL_FUNCTION,
	P.S_2_C_SUPREMACY_SKILL_STAT,
	P.S_2_C_ASSISTANT_SETTING,
	P.S_2_C_ATHLETICS_STATUS,
	P.S_2_C_COMPETITION_STATUS,
	P.S_2_C_COMPETITION_AUTOSIGNUP_INFO,
	P.S_2_C_HAS_APPLYED_MUTI_BATTLE,
	P.S_2_C_MUTI_NPC_ATTACK_INFO,
	P.S_2_C_KING_LARGESS,
	P.S_2_C_ACTIVITY_VIP_BUTLER,
	P.S_2_C_FESTIVAL_STAT,
	P.S_2_C_PAY_ACTIVITY_STATE,
	P.S_2_C_GlOBAL_COMPENSATION_INFO,
];

/** The client's loading screen waits for these two, so they come when all the rest is there. */
const LAST: readonly Reply["id"][] = [
	P.S_2_C_EXTERNAL_ACCOUNT_NEW_FCM,
	P.S_2_C_UPDATE_GAMETIME,
];

/** Brings a role into the game: tells all that the client doesn't ask for. */
export const arrival = new Feature("arrival");

arrival.on(P.C_2_S_LOAD_CHAR_INFO, (role) => {
	clock.after(LOADING, () =>
		role.send(P.S_2_C_CHAR_LOAD_END, { msg_type: 0, playerNameLen: 0 }),
	);
	const told = new Map<Reply["id"], Reply[]>();
	for (const one of [...stocksOf(role), ...newsOf(role)])
		told.set(one.id, [...(told.get(one.id) ?? []), one]);
	const take = (id: Reply["id"]) => {
		const replies = told.get(id);
		told.delete(id);
		return replies;
	};
	const state = STATE.flatMap((id) => take(id) ?? blank(id));
	const last = LAST.flatMap((id) => take(id) ?? []);
	return [...state, ...[...told.values()].flat(), ...last];
});

arrival.onArrival(({ game }) =>
	reply(P.S_2_C_UPDATE_GAMETIME, gameTimeAt(game)),
);

const newsOf = (role: Role) =>
	role.game.features.flatMap(({ arrivals }) =>
		arrivals.flatMap((job) => repliesOf(job(role))),
	);

const stocksOf = (role: Role) =>
	[...new Set(role.game.stocks.values())]
		.map((stock) => stock.record(role))
		.filter(({ id }) => STATE.includes(id));
