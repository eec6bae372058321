import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { drop } from "./activities/rewards";

const FIRST_LEVEL = 30;
const CHECK_SECONDS = 60;
/** Silver and food for each level of the role. */
const GIFT = [
	[Kind.COIN, 1, 300],
	[Kind.FOOD, 1, 200],
];

/** The king's daily gift to the lords of his country. */
export const largess = new Feature("largess", {
	today: () => ({ isDrawn: false }),
});

const isDue = (role: Role) =>
	role.level >= FIRST_LEVEL && !largess.of(role).isDrawn;

/** What each player has heard last. */
const told = new WeakMap<Role, boolean>();

function record(role: Role) {
	told.set(role, isDue(role));
	return reply(P.S_2_C_KING_LARGESS, { state: isDue(role) ? 1 : 0 });
}

largess.onArrival(record);

// A new day brings it, and so does the level.
largess.every(CHECK_SECONDS, (game) => {
	for (const role of game.players)
		if (told.has(role) && told.get(role) !== isDue(role))
			role.sendAll(record(role));
});

largess.on(P.C_2_S_DRAW_LARGESS_REWARD, (role) => {
	if (!isDue(role)) return undefined;
	largess.of(role).isDrawn = true;
	return [drop(role, GIFT), record(role)];
});
