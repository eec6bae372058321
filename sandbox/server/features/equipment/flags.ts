/*
 * Makes war flags for cloth, tries to raise them, sells them and clears their mark as new. Every
 * request that names an existing flag looks it up through flagOf, so the id of any other item
 * counts as not found. Raising and selling both depend on the flag's level, and a worn flag that
 * changes level has its general's values sent again.
 */
import { FLAG_UPGRADE_RES as Result } from "#core/enum/ItemEnum";
import { isFlag } from "#core/enum/itemKinds";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { type Item, isLocked, rowOf } from "../../bag/Item";
import { added, details } from "../../bag/messages";
import { Feature } from "../../Feature";
import { reply } from "../../Reply";
import type { Role } from "../../Role";
import { give, itemOf, useUp } from "../items";
import { sendWearers } from "./wearing";

/** War flags are made of cloth, raised for cloth and sold for it. */
export const flags = new Feature("flags");

flags.on(P.C_2_S_EQUIPMENT_EXTRA_FLAG_COMPOSE, (role, { ident }) => {
	const recipe = table("BattleFlagCompose").BattleFlagCompose[ident];
	// An unknown recipe gives an empty list and so no kind, which refuses the request before any
	// cloth is paid.
	const kind = role.game.dice.pick(recipe?.Flag ?? [])?.value;
	if (!recipe || !kind || !role.pay({ type: Kind.CLOTH, num: recipe.cost }))
		return undefined;
	return [
		...give(role, kind, 1).flatMap((flag) => [added(flag), details(flag)]),
		reply(P.S_2_C_EQUIPMENT_EXTRA_FLAG_COMPOSE, {
			ident,
			eqId: kind,
			eqNum: 1,
		}),
	];
});

flags.on(P.C_2_S_BATTLE_FLAG_UPGRADE, (role, { eqId }) => {
	const flag = flagOf(role, eqId);
	const ret = flag && !flag.expiresAt ? upgrade(role, flag) : Result.FAILED;
	// FAILED also covers a try that was paid for but left the level as it was, so there is nothing
	// new to send.
	if (flag && ret !== Result.FAILED) sendWearers(role, flag.general);
	const eqLevel = flag?.level ?? 0;
	return reply(P.S_2_C_BATTLE_FLAG_UPGRADE, { ret, eqId, eqLevel });
});

flags.on(P.C_2_S_BATTLE_FLAG_SELL, (role, { eqId }) => {
	const flag = flagOf(role, eqId);
	if (!flag || flag.general || isLocked(flag))
		return reply(P.S_2_C_BATTLE_FLAG_SELL, {
			ret: ServerRetEnum.FAILED,
			eqId,
			costCloth: 0,
		});
	// The added 1 gives a flag of level 0 its plain price; a price of 50 at level 3 makes 200.
	const costCloth = (rowOf(flag).price ?? 0) * (flag.level + 1);
	useUp(role, flag);
	role.gain({ type: Kind.CLOTH, num: costCloth });
	return reply(P.S_2_C_BATTLE_FLAG_SELL, {
		ret: ServerRetEnum.SUCCESS,
		eqId,
		costCloth,
	});
});

flags.on(P.C_2_S_EQUIPMENT_EXTRA_CHANGE_NEW, (role, { ident }) => {
	const flag = flagOf(role, ident);
	if (flag) flag.isNew = false;
	return reply(P.S_2_C_EQUIPMENT_EXTRA_CHANGE_NEW, { ident, isNew: 0 });
});

function flagOf(role: Role, id: number): Item | undefined {
	const item = itemOf(role, id);
	return item && isFlag(rowOf(item)) ? item : undefined;
}

/** The cloth is gone whatever comes of it. */
function upgrade(role: Role, flag: Item): number {
	// Rows are keyed by the level to be reached, so a flag at the last level finds no row and pays
	// nothing.
	const step = table("BattleFlagUpgrade").BattleFlagUpgrade[flag.level + 1];
	const grade = table("Types").BattleFlag[0]?.Type[rowOf(flag).battleFlag ?? 0];
	if (!step || !grade) return Result.FAILED;
	const num = Math.floor(step.costCloth * grade.value);
	if (!role.pay({ type: Kind.CLOTH, num })) return Result.FAILED;
	const { dice } = role.game;
	if (dice.chance(step.successRate / 100)) {
		flag.level++;
		return Result.UPGRADED;
	}
	// Rolled only after a failed try: with rates of 60 and 50, a flag rises in 60% of tries, falls
	// in 20% and stays in 20%.
	if (!dice.chance(step.injureRate / 100)) return Result.FAILED;
	flag.level--;
	return Result.DEMOTED;
}
