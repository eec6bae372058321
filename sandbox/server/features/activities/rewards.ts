import { MAIL_TYPE } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { keyedEntries } from "#utils/rewardEntries";
import { type Goods, isItem } from "../../goods";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { post } from "../mail";

/** Rewards as [kind, id, amount]; the id of a resource is 1 when it counts once a level. */
export type Listed = readonly (readonly number[])[];

export function listedGoods(rewards: Listed, { level }: Role): Goods[] {
	return rewards.map(([type = 0, id = 0, num = 0]) =>
		isItem(type) ? { type, id, num } : { type, num: id ? num * level : num },
	);
}

/** Rewards that are keyed by their kind; `flagged` as for `keyedEntries`. */
export function keyedGoods(
	rewards: object,
	{ level }: Role,
	flagged = false,
): Goods[] {
	return keyedEntries(rewards, flagged).map(({ type, id, num, perLevel }) => ({
		type,
		id,
		num: perLevel ? num * level : num,
	}));
}

/** Sends rewards in a letter of the court. */
export function mailRewards(
	role: Role,
	title: string,
	content: string,
	rewards: Listed,
): void {
	mailGoods(role, title, content, listedGoods(rewards, role));
}

export function mailGoods(
	role: Role,
	title: string,
	content: string,
	goods: readonly Goods[],
): void {
	const reward: Record<number, number | number[][]> = {};
	for (const { type, id, num } of goods) {
		const held = reward[type];
		reward[type] = id
			? [...(Array.isArray(held) ? held : []), [id, num]]
			: num + (Number(held) || 0);
	}
	post(role, {
		type: MAIL_TYPE.MAIL_TYPE_SYSTEM,
		from: "朝廷",
		title,
		content,
		reward: JSON.stringify(reward),
	});
}

/** Gives rewards, and returns the message that toasts them. */
export function drop(role: Role, rewards: Listed): Reply {
	role.gain(...listedGoods(rewards, role));
	return reply(P.S_2_C_ACTIVITY_DAY_ITEM_DROP, {
		item_res_ary: rewards.map(([cost_type = 0, value = 0, num = 0]) => ({
			cost_type,
			value,
			num,
		})),
	});
}

export const hasBit = (word: number, bit: number): boolean =>
	((word >> bit) & 1) === 1;
