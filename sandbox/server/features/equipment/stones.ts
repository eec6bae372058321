import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { mayMakeStone } from "#rules/stoneRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../../Feature";

/** Several attribute stones make one of the next level; fine ones make no others. The new counts are the whole answer. */
export const stones = new Feature("stones");

stones.on(P.C_2_S_ATT_STONE_MIX, (role, { id, num }) => {
	const { [id]: stone, [id + 1]: next } = table("AttStone").AttStone;
	if (!stone?.compNum || !next) return undefined;
	if (!mayMakeStone(next.level, role.level)) return undefined;
	if (role.pay({ type: Kind.ATTSTONE, id, num: num * stone.compNum }))
		role.gain({ type: Kind.ATTSTONE, id: next.ident, num });
	return undefined;
});
