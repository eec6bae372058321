/*
 * Keeps the looks of a role's city as ordinary goods, so what it owns is read from its items and
 * only the look in use is saved here. The same list of ids feeds both the record for the client
 * and the share that the looks add to the generals' power.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { sum } from "#utils/sum";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { influenceGenerals } from "./generals/influences";

/** The looks for its city that a role owns, as goods. Each adds to its power. */
export const citySkins = new Feature("city skins", {
	fresh: () => ({ inUse: 0 }),
});

/** What the ready accounts own. */
const COLLECTED = [5, 7];

citySkins.past((role) =>
	role.gain(...COLLECTED.map((id) => ({ type: Kind.CITYFACADE, id, num: 1 }))),
);

const skinsOf = (role: Role) => role.items(Kind.CITYFACADE).map(([id]) => id);

export const citySkinInfo = (role: Role) =>
	reply(P.S_2_C_CITY_SKIN_INFO, {
		default_id: citySkins.of(role).inUse,
		skin_infos: skinsOf(role).join(","),
	});

citySkins.on(P.C_2_S_CITY_SKIN_INFO, citySkinInfo);

influenceGenerals("city skins", {
	power: (role) => {
		const { CityFacade: rows } = table("CityFacade");
		// The table counts in thousandths: looks of 20 and 35 add up to 55, a rate of 0.055.
		const thousandths = sum(skinsOf(role), (id) => rows[id]?.increase);
		return { citySkinRate: thousandths / 1000 };
	},
});
