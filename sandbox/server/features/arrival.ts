import { clock } from "#engine/clock";
import { Protocol } from "#network/protocol/ProtocolBase";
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
	Protocol.S_2_C_CITY_INFOS,
	Protocol.S_2_C_CITY_BUILD_TIME,
	Protocol.S_2_C_MAIN_CITY_LOCK,
	Protocol.S_2_C_CHAR_INFO,
	Protocol.S_2_C_ACCOUNT_INFO,
	Protocol.S_2_C_PROMPT_INFO,
	Protocol.S_2_C_BUY_VIP_REWARD_GIFT,
	Protocol.S_2_C_MODITY_ACCNAME_COST,
	Protocol.S_2_C_INSTRUCTOR,
	Protocol.S_2_C_CHAR_TIMELIST_INFO,
	Protocol.S_2_C_BATTLE_PROTECT_PRESTIGE_INFO,
	Protocol.S_2_C_UPDATE_RES_NUMS,
	Protocol.S_2_C_RESOURCES_INFO,
	Protocol.S_2_C_MATERIALS_COUNT,
	Protocol.S_2_C_MATERIALS_DEITYSTONES_INFO,
	Protocol.S_2_C_LOAD_WAREHOUSE_CELL_INFO,
	Protocol.S_2_C_LOAD_WALLET_INFO,
	Protocol.S_2_C_GAME_CONFIG,
	Protocol.S_2_C_MASTER_SEND_IMG,
	Protocol.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST,
	Protocol.S_2_C_TAVERN_FREE_EXPIRE_TIME,
	Protocol.S_2_C_GENERAL_SOUL_TAVERN_ATTRI,
	Protocol.S_2_C_PURPLE_GENERAL_FUNCTION,
	Protocol.S_2_C_SUPREMACY_SKILL_STAT,
	Protocol.S_2_C_ASSISTANT_SETTING,
	Protocol.S_2_C_ATHLETICS_STATUS,
	Protocol.S_2_C_COMPETITION_STATUS,
	Protocol.S_2_C_COMPETITION_AUTOSIGNUP_INFO,
	Protocol.S_2_C_HAS_APPLYED_MUTI_BATTLE,
	Protocol.S_2_C_MUTI_NPC_ATTACK_INFO,
	Protocol.S_2_C_KING_LARGESS,
	Protocol.S_2_C_ACTIVITY_VIP_BUTLER,
	Protocol.S_2_C_FESTIVAL_STAT,
	Protocol.S_2_C_PAY_ACTIVITY_STATE,
	Protocol.S_2_C_GlOBAL_COMPENSATION_INFO,
];

/** The client's loading screen waits for these two, so they come when all the rest is there. */
const LAST: readonly Reply["id"][] = [
	Protocol.S_2_C_EXTERNAL_ACCOUNT_NEW_FCM,
	Protocol.S_2_C_UPDATE_GAMETIME,
];

/** Brings a role into the game: tells all that the client doesn't ask for. */
export const arrival = new Feature("arrival");

arrival.on(Protocol.C_2_S_LOAD_CHAR_INFO, (role) => {
	clock.after(LOADING, () =>
		role.send(Protocol.S_2_C_CHAR_LOAD_END, { msg_type: 0, playerNameLen: 0 }),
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
	reply(Protocol.S_2_C_UPDATE_GAMETIME, gameTimeAt(game)),
);

const newsOf = (role: Role) =>
	role.game.features.flatMap(({ arrivals }) =>
		arrivals.flatMap((job) => repliesOf(job(role))),
	);

const stocksOf = (role: Role) =>
	[...new Set(role.game.stocks.values())]
		.map((stock) => stock.record(role))
		.filter(({ id }) => STATE.includes(id));
