import { isFlag } from "#core/enum/itemKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { type Item, refiningOf, rowOf } from "#sandbox/server/bag/Item";
import { lineUp } from "#sandbox/server/features/generals/roster";
import { items, spareOf, wornBy } from "#sandbox/server/features/items";
import type { Role } from "#sandbox/server/Role";
import type { Player } from "../Player";
import type { Habit } from "./Habit";

const FLAG_LEVEL = 5;
const SKIN_BOX = 345;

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

/** Has the businessman exchange stones for an item or for a rarer stone, and first for those stones. */
function exchangeFor(player: Player, wanted: number): void {
	const { role, ask } = player;
	const { DeityStones } = table("Exchange");
	const row = Object.values(DeityStones).find(
		({ replace }) => replace === wanted,
	);
	if (!row) return;
	if (!role.amount(Kind.STONE, row.displace)) exchangeFor(player, row.displace);
	ask(P.C_2_S_EXCHANGES_DEITYSTONES, { id: row.ident, num: 1 });
}

/** Gives the fighters' items further attributes. */
export const refine: Habit = (player) => {
	const { role, ask } = player;
	for (const { itemId1 } of Object.values(table("Enchant").Enchant))
		if (!spareOf(role, itemId1).length) exchangeFor(player, itemId1);
	for (const { member } of lineUp(role))
		for (const item of wornBy(role, member.id))
			if (refiningOf(item) && !item.refined?.first)
				ask(P.C_2_S_EQUIPMENT_EXTRA_ENCHANTING, {
					eqId: item.id,
					effectType: 0,
				});
};

/** Opens a box of skins for its first one. */
export const dressUp: Habit = ({ role, ask }) => {
	for (const { id } of spareOf(role, SKIN_BOX))
		ask(P.C_2_S_USE_GENERAL_SKIN_CHEST, { ep_db_id: id, index: 0 });
};

/** Several stones become one of the next level. */
export const mixStones: Habit = ({ role, ask }) => {
	for (const [id, count] of role.items(Kind.ATTSTONE)) {
		const needed = table("AttStone").AttStone[id]?.compNum ?? 0;
		const num = needed && Math.floor(count / needed);
		if (num) ask(P.C_2_S_ATT_STONE_MIX, { id, num });
	}
};
