import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { goodsOf } from "../goods";
import { reply } from "../Reply";
import type { Role } from "../Role";

/** The skins for generals that a role has collected, as goods. */
export const generalSkins = new Feature("general skins");

const collection = (role: Role) =>
	reply(P.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST, {
		skinList: role.items(Kind.GENERAL_SKIN).map(([id]) => id),
	});

generalSkins.onArrival(collection);

/** Gives a skin; one that the role has already comes as other goods. */
export function collectSkin(role: Role, id: number): void {
	const skin = { type: Kind.GENERAL_SKIN, id, num: 1 };
	const isNew = !role.has(skin);
	const instead = table("GeneralSkin").GeneralSkin[id]?.rewardList ?? [];
	role.gain(...(isNew ? [skin] : goodsOf(instead)));
	role.send(P.S_2_C_GENERAL_EXTRA_SKIN_ACTIVITE, {
		skin_id: id,
		is_skin: Number(isNew),
	});
	role.tell(collection(role));
}
