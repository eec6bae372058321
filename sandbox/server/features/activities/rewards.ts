import { MAIL_TYPE } from "#core/enum/TypeEnum";
import { keyedEntries } from "#utils/rewardEntries";
import { type Goods, isItem } from "../../goods";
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
	const reward: Record<number, number | number[][]> = {};
	for (const { type, id, num } of listedGoods(rewards, role)) {
		const held = reward[type];
		reward[type] = id ? [...(Array.isArray(held) ? held : []), [id, num]] : num;
	}
	post(role, {
		type: MAIL_TYPE.MAIL_TYPE_SYSTEM,
		from: "朝廷",
		title,
		content,
		reward: JSON.stringify(reward),
	});
}
