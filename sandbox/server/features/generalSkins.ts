/*
 * Lets a role collect skins, put them on its generals and see what they add. Skins are kept among
 * the role's goods, while the one in use is stored on the general himself. `skinsFor` narrows the
 * collection to one general and serves both the check before wearing and the sum of effects.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { skinEffects } from "#rules/skinRules";
import { table } from "#sandbox/content/pack";
import { Feature } from "../Feature";
import { goodsOf } from "../goods";
import { reply } from "../Reply";
import type { Role } from "../Role";
import { sendGenerals } from "./generals/changes";
import { generalRow } from "./generals/Member";
import { memberOf } from "./generals/roster";

/** The skins for generals that a role has collected, as goods. */
export const generalSkins = new Feature("general skins");

const collection = (role: Role) =>
	reply(P.S_2_C_GENERAL_EXTRA_ALL_SKIN_LIST, {
		skinList: role.items(Kind.GENERAL_SKIN).map(([id]) => id),
	});

generalSkins.onArrival(collection);

/** The collected skins that are made for this general. */
const skinsFor = (role: Role, general: number) =>
	role
		.items(Kind.GENERAL_SKIN)
		.flatMap(([id]) => table("GeneralSkin").GeneralSkin[id] ?? [])
		.filter(({ linkGenerals }) =>
			linkGenerals.some(({ ident }) => ident === general),
		);

generalSkins.on(
	P.C_2_S_GENERAL_EXTRA_SKIN_USE,
	(role, { skinId, generalId }) => {
		const member = memberOf(role, generalId);
		// Found only among collected skins made for this general, so one lookup settles both
		// ownership and fit.
		const skin = skinsFor(role, generalId).find(
			({ ident }) => ident === skinId,
		);
		// Skin 0 takes the present one off and needs no further check. Any other must be found,
		// and its quality may not exceed the general's.
		if (
			!member ||
			(skinId &&
				(!skin || generalRow(generalId).qualityType < skin.qualityType))
		)
			return undefined;
		member.skin = skinId;
		sendGenerals(role, member);
		return reply(P.S_2_C_GENERAL_EXTRA_SKIN_USE, { skinId, generalId });
	},
);

generalSkins.on(P.C_2_S_GENERAL_EXTRA_SKIN_LIST, (role, { generalId }) => {
	// Adds up all collected skins for the general, worn or not: values 5 and 10 for the same
	// effect are sent as one entry of 15.
	const sums = new Map<number, number>();
	for (const { effectId, effectValue } of skinsFor(role, generalId).flatMap(
		skinEffects,
	))
		sums.set(effectId, effectValue + (sums.get(effectId) ?? 0));
	return reply(P.S_2_C_GENERAL_EXTRA_SKIN_LIST, {
		skinId: memberOf(role, generalId)?.skin ?? 0,
		generalId,
		allEffectList: [...sums].map(([effectId, effectValue]) => ({
			effectId,
			effectValue,
		})),
	});
});

const PAST_SKINS = [20001, 20004, 20013, 20014, 20015];

generalSkins.past((role) => {
	if (role.level >= 300)
		role.gain(
			...PAST_SKINS.map((id) => ({ type: Kind.GENERAL_SKIN, id, num: 1 })),
		);
});

/** Gives a skin; one that the role has already comes as other goods. */
export function collectSkin(role: Role, id: number): void {
	const skin = { type: Kind.GENERAL_SKIN, id, num: 1 };
	// Must be read before `gain`, after which the role would have the skin in either case.
	const isNew = !role.has(skin);
	const instead = table("GeneralSkin").GeneralSkin[id]?.rewardList ?? [];
	role.gain(...(isNew ? [skin] : goodsOf(instead)));
	role.send(P.S_2_C_GENERAL_EXTRA_SKIN_ACTIVITE, {
		skin_id: id,
		is_skin: Number(isNew),
	});
	// Sent last, so the list already holds a new skin.
	role.sendAll(collection(role));
}
