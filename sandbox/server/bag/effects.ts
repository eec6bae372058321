import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { table } from "#sandbox/content/pack";
import { grownValue } from "#utils/grownValue";
import type { Effect } from "../features/generals/influences";
import { type Item, refiningOf, rowOf, strengthOf } from "./Item";

/** In the order of an item's rates, and of its stamps. */
const CHANCES: readonly number[] = [
	EFFECT_TYPE.CRIT_PROBABILITY,
	EFFECT_TYPE.BEAT_BACK_PROBABILITY,
	EFFECT_TYPE.REDUCTION_PERCENT,
];
const STAMPED = [
	EFFECT_TYPE.ALL_ATTACK,
	EFFECT_TYPE.ALL_DEFENSE,
	EFFECT_TYPE.MILITARY_STRENGTH,
];
/** From an attack or a defence to the effect that adds a share of it. */
const TO_SHARE = 10;

/** What an item adds to its wearer's values. */
export function effectsOf(item: Item): Effect[] {
	const { value, soldiers } = strengthOf(item);
	const [, ...attributes] = rowOf(item).SubEffect;
	const { first = 0, second = 0 } = item.refined ?? {};
	const refined = [first, second].flatMap((id) =>
		id ? (refiningOf(item)?.Attr[id] ?? []) : [],
	);
	return [
		{ effectType: rowOf(item).effectType, value },
		{ effectType: EFFECT_TYPE.MILITARY_STRENGTH, value: soldiers },
		...attributes.map((effect) =>
			inHundredths({ ...effect, value: grownValue(effect, item.level) }),
		),
		...CHANCES.map((effectType, i) => ({
			effectType,
			value: item.rates?.[i] ?? 0,
		})),
		...STAMPED.map((effectType, i) => ({
			effectType,
			value: stampValue(i + 1, item.stamps?.[i] ?? 0),
		})),
		...refined.map(inHundredths),
	];
}

/** What a flag adds in a fight. */
export const effectsInFight = ({ flagEffects = [] }: Item): Effect[] =>
	flagEffects.map(({ effect_type: type, effect_value: value }) =>
		inHundredths({
			effectType: CHANCES.includes(type) ? type : type + TO_SHARE,
			value,
		}),
	);

const stampValue = (slot: number, id: number) =>
	table("Etcheds").Etched[slot]?.Level[id]?.value ?? 0;

/** Items write chances as fractions, generals as hundredths. */
const inHundredths = ({
	effectType = 0,
	value = 0,
}: Partial<Effect>): Effect => ({
	effectType,
	value: CHANCES.includes(effectType) ? Math.round(value * 100) : value,
});
