import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from "#core/enum/TypeEnum";
import type { GeneralRow, Rows } from "#static_data/Tables";
import { addUp } from "#utils/addUp";
import { MathUtil } from "#utils/MathUtil";
import { sum } from "#utils/sum";
import { COMMON_DRAWING } from "./drawRules";
import {
	climbed,
	command,
	type Development,
	goods,
	growth,
	promotions,
	type Refund,
	type RefundTables,
	range,
	skillCards,
	soldiers,
} from "./inheritRefund";
import { LEVELS_A_RANK } from "./weaponRules";

/** How a general is demoted. */
export interface DemotionTerms {
	/** The percentage that comes back. */
	readonly rate: number;
	readonly hasToken: boolean;
}

/** These come back at rates of their own. */
export const FIXED_GOODS: readonly number[] = [
	Kind.EX_DRAWING,
	Kind.RANDOM_EX_WEAPON,
	Kind.EW_STONE,
	Kind.SOULJADE,
];

/** Souls that each transfer of soldiers gives back. */
const TRANSFER_SOULS = [0, 0, 5000, 50_000];

/** A token above a rate gives back these shares of stones and jade, and so many pieces for a drawing and for a universal one. */
const TIERS = [
	{ above: 80, stones: 0.84, jade: 0.8, pieces: 3, universalPieces: 0 },
	{ above: 60, stones: 0.7, jade: 0.64, pieces: 2, universalPieces: 9 },
	{ above: 0, stones: 0.47, jade: 0.48, pieces: 2, universalPieces: 2 },
] as const;

export const demotionTier = (rate: number) =>
	TIERS.find(({ above }) => rate > above) ?? TIERS[2];

const nearest = (value: number) => Math.round(MathUtil.roundDecimal(value));

/** What comes back of the drawings, stones and jade that a weapon or a soul seal has taken. */
export function fixedRefund(
	spent: { drawings: number; stones: number; jade: number },
	{ rate, hasToken }: DemotionTerms,
): Refund[] {
	const tier = demotionTier(rate);
	const universal = nearest((spent.drawings * rate) / 1000);
	const others = nearest(0.9 * spent.drawings);
	const jade = (spent.jade * rate) / 100;
	if (!hasToken)
		return [
			goods(Kind.EX_DRAWING, universal + others, COMMON_DRAWING),
			goods(Kind.EW_STONE, spent.stones),
			goods(Kind.SOULJADE, Math.trunc(jade)),
		];
	return [
		goods(
			Kind.EX_DRAWING,
			tier.universalPieces ? 0 : universal,
			COMMON_DRAWING,
		),
		goods(
			Kind.RANDOM_EX_WEAPON,
			tier.pieces * others + tier.universalPieces * universal,
		),
		goods(Kind.EW_STONE, nearest(tier.stones * spent.stones)),
		goods(Kind.SOULJADE, nearest(tier.jade * jade)),
	];
}

/** What comes back when a general returns to level 1. */
export function demotedGeneralRefund(
	source: Development,
	terms: DemotionTerms,
	tables: RefundTables,
): Refund[] {
	const { record, sealLevel = 0 } = source;
	const row = tables.generals[record.id];
	const reduced = addUp([
		...growth(record, tables, Math.floor),
		...skillCards(record, record.skill_id, tables),
		...promotions(record.id, tables),
		...soldiers(source, tables),
		goods(
			Kind.SOULWILL,
			sum(range(0, source.soldiers.transfer_times), (i) => TRANSFER_SOULS[i]),
		),
		...command(source, tables),
	]).map((one) => ({ ...one, num: nearest((one.num * terms.rate) / 100) }));
	const seal = climbed(
		tables.sealRanks,
		row?.qualityType === QUALITY_TYPE.QUALITY_7 ? sealLevel : 0,
	);
	const { ex_rank = 0, ex_level = 0 } = source.weapon ?? {};
	const weapon = climbed(
		tables.weaponRanks,
		ex_rank && (ex_rank - 1) * LEVELS_A_RANK + ex_level + 1,
	);
	return addUp([
		...reduced,
		...fixedRefund(
			{
				drawings: sum(seal.ranks, (rank) => rank.unlockCost2),
				stones: seal.stones,
				jade: sum(seal.ranks, (rank) => rank.unlockCost),
			},
			terms,
		),
		...fixedRefund(
			{
				drawings: sum(weapon.ranks, (rank) => rank.unlockCost),
				stones: weapon.stones,
				jade: 0,
			},
			terms,
		),
	]);
}

/** The row that a general began as; a demoted one returns to it. */
export function firstForm(id: number, generals: Rows<GeneralRow>): number {
	const former = Object.values(generals).find(({ nextId }) => nextId === id);
	return former ? firstForm(former.ident, generals) : id;
}

/** The rules of the activity in which generals are demoted for gold. */
export interface DemotionRules {
	readonly generallist: readonly Readonly<
		Record<string, readonly number[] | undefined>
	>[];
	/** Gold that must be recharged and spent first. */
	readonly paygold: number;
	readonly costgold: number;
}

/** The first list that names the general gives the rate, the last one the price. */
export function demotionOffer(rules: DemotionRules | null, id: number) {
	const offers =
		rules?.generallist.map((list) => list[id]).filter(Boolean) ?? [];
	return {
		isListed: offers.length > 0,
		rate: offers[0]?.[1] ?? 100,
		price: offers.at(-1)?.[0] ?? 0,
	};
}
