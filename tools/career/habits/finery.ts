import { isFlag } from "#core/enum/itemKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { type Item, refiningOf, rowOf } from "#sandbox/server/bag/Item";
import { lineUp } from "#sandbox/server/features/generals/roster";
import { items, spareOf, wornBy } from "#sandbox/server/features/items";
import type { Role } from "#sandbox/server/Role";
import type { Habit } from "./Habit";

const FLAG_LEVEL = 5;

const flagsOf = (role: Role): Item[] =>
	items.of(role).list.filter((item) => isFlag(rowOf(item)));

/** Makes a war flag for each fighter in turn, and raises it while there is cloth. */
export const raiseFlags: Habit = ({ role, ask }) => {
	const [recipe] = Object.keys(table("BattleFlagCompose").BattleFlagCompose);
	for (const { member } of lineUp(role)) {
		if (wornBy(role, member.id).some((item) => isFlag(rowOf(item)))) continue;
		if (!flagsOf(role).some(({ general }) => !general))
			ask(P.C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE, { ident: Number(recipe) });
		for (const { id, general } of flagsOf(role))
			if (!general)
				ask(P.C_2_S_EQUIP_ITEM, { genaral_id: member.id, item_id: id });
	}
	for (const flag of flagsOf(role)) {
		if (!flag.general) ask(P.C_2_S_BATTLE_FLAG_SELL, { eqId: flag.id });
		let cloth: number;
		do {
			cloth = role.amount(Kind.CLOTH);
			if (flag.level < FLAG_LEVEL)
				ask(P.C_2_S_BATTLE_FLAG_UPGRADE, { eqId: flag.id });
		} while (role.amount(Kind.CLOTH) < cloth);
	}
};

/** Gives the fighters' items further attributes, with materials from the businessman. */
export const refine: Habit = ({ role, ask }) => {
	const materials = Object.values(table("Enchant").Enchant).map(
		({ itemId1 }) => itemId1,
	);
	for (const { ident, replace } of Object.values(table("Exchange").DeityStones))
		if (materials.includes(replace) && !spareOf(role, replace).length)
			ask(P.C_2_S_EXCHANGES_DEITYSTONES, { id: ident, num: 1 });
	for (const { member } of lineUp(role))
		for (const item of wornBy(role, member.id))
			if (refiningOf(item) && !item.refined?.first)
				ask(P.C_2_S_EQUIPMENT_EXTRA_ENCHANTING, {
					eqId: item.id,
					effectType: 0,
				});
};

/** Several stones become one of the next level. */
export const mixStones: Habit = ({ role, ask }) => {
	for (const [id, count] of role.items(Kind.ATTSTONE)) {
		const needed = table("AttStone").AttStone[id]?.compNum ?? 0;
		const num = needed && Math.floor(count / needed);
		if (num) ask(P.C_2_S_ATT_STONE_MIX, { id, num });
	}
};
