import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import type {
	JunYinEXPRow,
	MedalRow,
	Rows,
	SeniorMedalRow,
} from "#static_data/Tables";
import { sum } from "#utils/sum";
import { entriesOf } from "#utils/tableList";

export const FIRST_SEAL_POSITIONS = 5;
export const MOST_SEAL_POSITIONS = 9;
/** What the sixth and each further position takes. */
const SEAL_POS_LEVEL = [0, 200, 240, 280];
const SEAL_POS_GOLD = [1000, 2000, 4000, 4000];

/** The `pos` of a seal that the role doesn't own, and of one that it doesn't wear. */
export const UNOWNED = -1;
export const SPARE = 0;

export const SEAL_TOP_LEVEL = 250;
/** Only a role of `SEAL_GATE_ROLE_LEVEL` raises a seal beyond this level. */
const GATE_LEVEL = 200;
const SEAL_GATE_ROLE_LEVEL = 300;
const SEAL_TIGER_AMULET_COST = [1, 1, 2, 2, 3];
export const SEAL_COMBINE_INSIGNIA = 1000;
export const SEAL_OPTION_GOLD = 30;
const REFUND_PERCENT = 85;
const FIRST_SENIOR = 1000;

export interface SealEffect {
	readonly effectType: number;
	readonly value: number;
	readonly techId?: string;
}

export const isSeniorSeal = (id: number): boolean => id >= FIRST_SENIOR;

export const isPercentEffect = (type: number): boolean =>
	type >= EFFECT_TYPE.REDUCTION_PERCENT &&
	type <= EFFECT_TYPE.WORKSHOP_TRADE_PERCENT &&
	type !== EFFECT_TYPE.CROP_MEMBERS_COUNT;

/** What the next position takes while so many are open; nothing after the last. */
export function nextSealPosition(
	open: number,
): { level: number; gold: number } | undefined {
	const level = SEAL_POS_LEVEL[open - FIRST_SEAL_POSITIONS];
	const gold = SEAL_POS_GOLD[open - FIRST_SEAL_POSITIONS];
	return level === undefined || gold === undefined
		? undefined
		: { level, gold };
}

/** Gold for an ordinary seal; it falls with the progress of the seal's condition. */
export function sealPrice(
	{ cost, Condition }: MedalRow,
	progress: number,
): number {
	const target = Condition[0]?.count ?? 0;
	if (target <= 0) return cost;
	const done = Math.min(Math.max(0, progress), target);
	return Math.trunc((cost * (target - done)) / target);
}

/** 0 when a table has another text there. */
const numberIn = (text = ""): number => Number(text) || 0;

/** What a senior seal gives at a level, with a bonus for each ten levels of `bonusLevel`. */
export function seniorEffects(
	row: SeniorMedalRow,
	level: number,
	bonusLevel = level,
): SealEffect[] {
	const bonusOf = (type: number) => {
		const steps =
			type === row.actType
				? row.actAttr
				: type === row.actType2
					? row.actAttr2
					: "";
		return sum(
			entriesOf(steps).slice(0, Math.floor(bonusLevel / 10)),
			numberIn,
		);
	};
	return (["", "2", "3", "4"] as const).flatMap((place) => {
		const effectType = Number(row[`attrType${place}`]);
		if (!effectType) return [];
		const values = entriesOf(row[`effectValue${place}`]);
		const value = isPercentEffect(effectType)
			? numberIn(values[0])
			: Math.trunc(numberIn(values[level - 1])) + bonusOf(effectType);
		return [{ effectType, value }];
	});
}

export const isAtSealGate = (level: number, roleLevel: number): boolean =>
	level === GATE_LEVEL && roleLevel < SEAL_GATE_ROLE_LEVEL;

const tensAboveGate = (level: number) =>
	Math.max(0, Math.floor((level - GATE_LEVEL) / 10));

/** Tiger amulets for the step from this level to the next. */
export const amuletsFor = (level: number): number =>
	level > GATE_LEVEL && level % 10 === 9
		? (SEAL_TIGER_AMULET_COST[tensAboveGate(level)] ?? 0)
		: 0;

/** What comes back when a seal of this level is demoted. */
export function sealRefund(level: number, steps: Rows<JunYinEXPRow>) {
	const spent = sum(
		Array.from({ length: level - 1 }, (_, i) => steps[i]?.exp ?? 0),
	);
	return {
		insignia: Math.trunc((spent * REFUND_PERCENT) / 100),
		amulets: sum(SEAL_TIGER_AMULET_COST.slice(0, tensAboveGate(level))),
	};
}
