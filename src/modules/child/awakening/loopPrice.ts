import {
	CHILD_AWAKE_EFFECT_VALUE as Grade,
	CHILD_AUTO_AWAKE_TYPE as Wanted,
} from "#core/enum/ChildEnum";
import { app } from "#framework/app";
import { type GoodsPrice, totalOf } from "#utils/price";
import { priceOfSteps, searchesFor } from "#utils/runs";
import type { ChildAwakeAutoData } from "./AutoAwake";
import {
	type AwakeData,
	type AwakeOffer,
	costOf,
	goldPrice,
	skillPrice,
	specialPrice,
} from "./AwakeOffer";

/** Events up to this grade are left lying. */
const LEFT_LYING: Readonly<Record<number, number>> = {
	[Wanted.BLUE]: Grade.ONE,
	[Wanted.PURPLE]: Grade.TWO,
};

/** Whether an event may be taken. */
export const isWanted = (
	event: Pick<AwakeData, "effectValue">,
	{ effectValue }: ChildAwakeAutoData,
): boolean => event.effectValue > (LEFT_LYING[effectValue] ?? 0);

/** All that the loop takes at most, if it meets the dearest of what the player wants. */
export function loopPrice(
	offer: AwakeOffer,
	data: ChildAwakeAutoData,
): GoodsPrice[] {
	const { num } = data;
	const events = app.staticData.awakeJson.rows;
	const wanted = events.filter((row) => isWanted(row, data));
	const refreshes = wanted.length < events.length ? searchesFor(num) : 0;
	const extras = extraPrices(data);
	const gold =
		priceOfSteps(
			num,
			(done) => offer.awakeningPrice(done) + (extras[done] ?? 0),
		) + priceOfSteps(refreshes, (done) => offer.refreshPrice(done));
	const dearest = new Map<number, number>();
	for (const { kind, amount } of wanted.flatMap(costOf))
		dearest.set(kind, Math.max(amount, dearest.get(kind) ?? 0));
	// An operator's events may take gold, too.
	return totalOf([
		goldPrice(gold),
		...[...dearest].map(([kind, amount]) => ({ kind, amount: num * amount })),
	]);
}

/** Gold for the cards beside the events, the dearest first: each skill comes once, special events at any time. */
function extraPrices({
	num,
	isSpeEvent,
	isSpeSkill,
}: ChildAwakeAutoData): number[] {
	const skills = new Map(
		app.staticData.childAwakeSkillJson.rows.map((row) => [
			row.skillId,
			skillPrice(row),
		]),
	);
	return [
		...(isSpeSkill ? skills.values() : []),
		...Array<number>(isSpeEvent ? num : 0).fill(specialPrice()),
	].sort((a, b) => b - a);
}
