import { BattleResultEnum } from "#core/enum/BattleEnum";
import { MATERIALS } from "#core/enum/goodsKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { meritOf } from "#rules/campaignRules";
import { type Goods, goodsOf, multiplied } from "../../goods";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { meritFor } from "../gains";
import { gainExp } from "../generals/experience";
import { lineUp } from "../generals/roster";
import type { Foe } from "./maps";

const JADES: readonly number[] = [Kind.PURPLE_JADE, Kind.ORANGE_JADE];

/** The silver of a win over a common foe. */
export const silverOf = (level: number): number => 60 + 30 * level;

/** The food of such a win. */
export const foodOf = (level: number): number => 40 + 20 * level;

/** Rolls what a win brings. An elite foe pays twice, a commander three times; `bonus` multiplies the drops. */
export function spoilsOf(role: Role, foe: Foe, bonus = 1): Goods[] {
	const { level, type: rank, DropItem = [], Reward } = foe;
	const isLucky = ({ rate }: { rate: number }) => role.game.dice.next() < rate;
	const item = DropItem.find(isLucky);
	const drops = [
		...goodsOf(Reward.filter(isLucky)),
		...(item ? [{ type: Kind.EQUIPMENT, id: item.itemId, num: 1 }] : []),
	];
	return [
		{ type: Kind.COIN, num: rank * silverOf(level) },
		{ type: Kind.FOOD, num: rank * foodOf(level) },
		meritFor(role, meritOf(foe, role.level)),
		...multiplied(drops, bonus),
	];
}

/** Hands out the spoils, and experience to the generals who fought. */
export function reward(role: Role, foe: Foe, spoils: readonly Goods[]): void {
	role.gain(...spoils);
	for (const { member } of lineUp(role))
		gainExp(role, member, foe.type * (20 + 4 * foe.level ** 2));
	role.did("win a fight");
}

/** The spoils as the client announces them: the first goods of each sort. */
export function dropsOf(spoils: readonly Goods[]) {
	const first = (kinds: readonly number[]) => ({
		type: 0,
		id: 0,
		num: 0,
		...spoils.find(({ type }) => kinds.includes(type)),
	});
	const jade = first(JADES);
	const material = first(MATERIALS);
	const card = first([Kind.SKILL_CARD]);
	return {
		geste: first([Kind.MILITARY]).num,
		jade_type: jade.type,
		jade_num: jade.num,
		material_id: material.id,
		material_num: material.num,
		item_id: first([Kind.EQUIPMENT]).id,
		skill_card_id: card.id,
		skill_card_num: card.num,
	};
}

export const dropNotice = (
	spoils: readonly Goods[],
	win_type: number = BattleResultEnum.WIN,
) => reply(P.S_2_C_BATTLE_DROPED_INFO, { win_type, ...dropsOf(spoils) });
