import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";

/** Stones of this level and above need a role of that level. */
const FINE_STONE = 5;
const FINE_ROLE_LEVEL = 230;

/** Several attribute stones make one of the next level; fine ones make no others. The new counts are the whole answer. */
export const stones = new Feature("stones");

stones.on(Protocol.C_2_S_ATT_STONE_MIX, (role, { id, num }) => {
	const { [id]: stone, [id + 1]: next } = table("AttStone").AttStone;
	if (!stone?.compNum || !next) return undefined;
	const isOpen = next.level < FINE_STONE || role.level >= FINE_ROLE_LEVEL;
	if (isOpen && role.pay({ type: Kind.ATTSTONE, id, num: num * stone.compNum }))
		role.gain({ type: Kind.ATTSTONE, id: next.ident, num });
	return undefined;
});
