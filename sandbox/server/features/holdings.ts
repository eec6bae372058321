/*
 * Answers a client's requests for amounts held, one with the warehouse's record and the others
 * with the record of a single stock.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../Feature";
import { warehouse } from "../stocks";

/** Tells a role what it holds when it asks. */
export const holdings = new Feature("holdings");

holdings.on(P.C_2_S_LOAD_RESOURCE_WAREHOUSE, warehouse.record);

const asked = [
	[P.C_2_S_SHOW_JADES_NUM, Kind.PURPLE_JADE],
	[P.C_2_S_LOAD_REWARD_RESOURCE_INFO, Kind.BUN],
	[P.C_2_S_ATT_STONE_INFO, Kind.ATTSTONE],
] as const;

// The stock is looked up at each request; a kind without one gives no record.
for (const [id, kind] of asked)
	holdings.on(id, (role) => role.game.stocks.get(kind)?.record(role));
