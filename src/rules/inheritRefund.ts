/*
 * Turns what has been put into a general back into a list of goods. The helpers each take one part
 * of his development, look up its costs in the passed tables and give the full amounts; they keep
 * no state, and the exported ones also serve the demotion refund. For an inheritance, the skill
 * cards, soul seal and weapon are first scaled by the token's percentage, then added to the parts
 * that come back whole, and the total is sorted for display.
 */
import { GENERAL_SOLDIER } from "#core/enum/GeneralEnum";
import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from "#core/enum/TypeEnum";
import type * as T from "#static_data/Tables";
import { type Amount, addUp } from "#utils/addUp";
import { MathUtil } from "#utils/MathUtil";
import { sum } from "#utils/sum";
import {
	FIRST_REINCARNATION,
	LEVELS_A_REINCARNATION,
	TRANSFER_RULES,
} from "./generalRules";
import { insightCosts, SENIOR_FEAST_LEVEL } from "./trainingRules";
import { LEVELS_A_RANK } from "./weaponRules";

/** The row of the items whose `effectValue` is the percentage that comes back, whichever token is used. */
export const INHERIT_TOKEN = 842;
/** Generals of a lower quality have nothing to hand on. */
export const INHERIT_QUALITY = QUALITY_TYPE.QUALITY_5;

export type Refund = Amount;

/** What the refund reads of a general's record. */
interface Source {
	readonly id: number;
	readonly level: number;
	readonly current_exp: number;
	readonly reincarnation_times: number;
	readonly navy_exp: number;
	readonly navy_level: number;
	/** The skill that he uses: a worn skin can change it. */
	readonly skill_id: number;
	readonly skill_level: number;
	readonly tavern_add_leader: number;
	readonly tavern_add_attack: number;
	readonly tavern_add_mentality: number;
	readonly tavern_add_soldier_num: number;
}

/** All that has gone into a general. */
export interface Development {
	readonly record: Source;
	readonly soldiers: {
		readonly transfer_times: number;
		readonly soldier_id: readonly number[];
	};
	readonly command: { readonly lvl: number; readonly current_exp: number };
	/**
	 * Ranks count from 1 and levels within a rank from 0; rank 0 means that no weapon has been
	 * unlocked.
	 */
	readonly weapon?: { readonly ex_rank: number; readonly ex_level: number };
	/** Levels of his soul seal, over all ranks. */
	readonly sealLevel?: number;
}

export interface RefundTables {
	readonly items: T.Rows<T.ItemsRow>;
	readonly generals: T.Rows<T.GeneralRow>;
	readonly skills: T.Rows<T.SkillUpgradeRow>;
	readonly skillCosts: T.Rows<T.SkillUpgradeCostRow>;
	readonly soldiers: T.Rows<T.SoldierRow>;
	readonly reinforcements: T.Rows<T.ReinforcedSoldierRow>;
	readonly commandLevels: T.Rows<T.ArmiesLevelRow>;
	readonly seniorLevels: T.Rows<T.SeniorArmiesLevelRow>;
	readonly weapons: T.Rows<T.ExclusiveWeaponRow>;
	readonly weaponRanks: T.Rows<T.ExclusiveWeaponStructRow>;
	readonly sealRanks: T.Rows<T.SoulSealStructRow>;
	/** Experience that leads from a level to the next. */
	readonly expOfLevel: (level: number) => number;
}

/** Of these only the token's percentage comes back; they are listed first. */
const REDUCED: readonly number[] = [
	Kind.EX_DRAWING,
	Kind.EW_STONE,
	Kind.SKILL_CARD,
];

/** What comes back when a general hands his place to the heir of this id. */
export function inheritRefund(
	source: Development,
	heirId: number,
	tables: RefundTables,
): Refund[] {
	// Cards and drawings are given for the heir's skill and weapon family, while the amounts
	// follow the source's levels.
	const heir = tables.generals[heirId];
	// Without the token's row the rate is 0, so the scaled parts come to nothing while the others
	// still come back whole.
	const rate = (tables.items[INHERIT_TOKEN]?.effectValue ?? 0) / 100;
	const drawing =
		Object.values(tables.weapons).find(
			({ familyKey }) => familyKey === heir?.familyKey,
		)?.drawingId ?? 0;
	// Scaling has to come before the adding up below, or the goods that return in full would
	// shrink too. Soul jade from the seal is scaled here as well, though it is not among the goods
	// listed first.
	const reduced = [
		...skillCards(source.record, heir?.skillId ?? 0, tables),
		...seal(source, drawing, tables),
		...weapon(source, drawing, tables),
	].map((goods) => ({
		...goods,
		num: Math.round(MathUtil.roundDecimal(goods.num * rate)),
	}));
	const all = addUp([
		...growth(source.record, tables),
		...promotions(source.record.id, tables),
		...reduced,
		...soldiers(source, tables),
		...command(source, tables),
	]);
	// Types outside the list share the last place, and the stable sort keeps them in the order
	// they were added up.
	const place = ({ type }: Refund) =>
		REDUCED.includes(type) ? REDUCED.indexOf(type) : REDUCED.length;
	return all.sort((a, b) => place(a) - place(b));
}

export const goods = (type: number, num: number, ident = 0): Refund => ({
	type,
	ident,
	num,
});

/** From `first` up to, not including, `end`. */
export const range = (first: number, end: number) =>
	Array.from({ length: Math.max(0, end - first) }, (_, i) => first + i);

/** What the levels have cost, in cards of this skill. */
export function skillCards(
	record: Source,
	skillId: number,
	tables: RefundTables,
): Refund[] {
	const card = tables.skills[skillId];
	// The row of the present level counts too: at skill level 2 the rows 0, 1 and 2 are summed.
	const cards = sum(
		range(0, record.skill_level + 1),
		(level) => tables.skillCosts[level]?.num,
	);
	return card ? [goods(Kind.SKILL_CARD, cards, Number(card.type))] : [];
}

/**
 * Converts experience into one kind of goods and returns the tavern additions unchanged. An
 * inheritance rounds the quotient up, a demotion passes `Math.floor`: 1201 experience without navy
 * gives 120.1 / 12, so 11 or 10.
 */
export function growth(
	record: Source,
	tables: RefundTables,
	round = Math.ceil,
): Refund[] {
	const expTo = (level: number) => sum(range(1, level), tables.expOfLevel);
	// Every earlier life ended at its own reincarnation level, so two reincarnations add the
	// experience up to level 60 and up to level 65.
	const lives = sum(range(0, record.reincarnation_times), (life) =>
		expTo(FIRST_REINCARNATION + LEVELS_A_REINCARNATION * life),
	);
	const exp = record.current_exp + expTo(record.level) + lives;
	const navyExp = record.navy_exp + 5 * expTo(record.navy_level);
	return [
		goods(Kind.MILITARY, round((exp / 10 + navyExp) / 12)),
		goods(Kind.LEADERTAVERN, record.tavern_add_leader),
		goods(Kind.STRENGTHTAVERN, record.tavern_add_attack),
		goods(Kind.INTELLECTTAVERN, record.tavern_add_mentality),
		goods(Kind.SOLDIERSTAVERN, record.tavern_add_soldier_num),
		goods(Kind.ARENA_INTEGRAL, tables.generals[record.id]?.arenaPoint ?? 0),
	];
}

/**
 * Walks back along `nextId` to the first form and collects the cost of every step. The chain must
 * not form a loop, or the recursion would not end.
 */
export function promotions(id: number, tables: RefundTables): Refund[] {
	const former = Object.values(tables.generals).find(
		({ nextId }) => nextId === id,
	);
	if (!former) return [];
	return [
		...insightCosts(former).map(({ kind, cost }) => goods(kind, cost)),
		...promotions(former.ident, tables),
	];
}

export function soldiers(source: Development, tables: RefundTables): Refund[] {
	const { transfer_times, soldier_id } = source.soldiers;
	// Follows the reinforcements backwards from the present soldier to the one that no step leads
	// to.
	const stepsTo = (id: number): Refund[] => {
		const step = Object.values(tables.reinforcements).find(
			({ toSoldierId }) => toSoldierId === id,
		);
		if (!step) return [];
		return [
			...Object.values(step.Item).map(({ ident, num }) =>
				goods(Kind.REINFORCED, num, ident),
			),
			...stepsTo(step.oriSoldierId),
		];
	};
	// A skin's id is swapped for the soldier it belongs to, so that the walk starts from that
	// soldier; skins of the excepted kind keep their own id.
	const withoutSkin = (id: number) => {
		const row = tables.soldiers[id];
		return row?.isSkin && row.isSkin !== GENERAL_SOLDIER.SOLDIER_TROOPS
			? row.connectSoldier
			: id;
	};
	return [
		goods(
			Kind.COIN,
			sum(TRANSFER_RULES.slice(0, transfer_times), ({ money }) => money),
		),
		...soldier_id.map(withoutSkin).flatMap(stepsTo),
	];
}

export function command(source: Development, tables: RefundTables): Refund[] {
	const { lvl, current_exp } = source.command;
	// Ordinary rows are read by the level that is left, senior rows by the level that is reached.
	// The senior range therefore starts one above the limit and includes `lvl` itself.
	const exp = sum(range(0, Math.min(lvl, SENIOR_FEAST_LEVEL)), (level) =>
		Math.trunc(tables.commandLevels[level]?.exp ?? 0),
	);
	return [
		...range(SENIOR_FEAST_LEVEL + 1, lvl + 1)
			.flatMap((level) => tables.seniorLevels[level]?.Cost ?? [])
			.map(({ costType, value }) => goods(costType, value)),
		goods(Kind.KAOSHANG, Math.floor((current_exp + exp) / 10)),
	];
}

/** The rows of the ranks that so many levels reach into, and the stones of those levels. */
export function climbed<Row extends T.ExclusiveWeaponStructRow>(
	rows: T.Rows<Row>,
	levels: number,
) {
	// Steps count from 0, so a rank's last level still belongs to it and one level more opens the
	// next rank. With 0 levels the step is -1, which gives rank 0 and thus no rows.
	const rankOf = (step: number) => Math.floor(step / LEVELS_A_RANK) + 1;
	return {
		ranks: range(1, rankOf(levels - 1) + 1).flatMap((rank) => rows[rank] ?? []),
		stones: sum(
			range(0, levels),
			(step) => rows[rankOf(step)]?.Level[step % LEVELS_A_RANK]?.cost,
		),
	};
}

function seal(
	{ record, sealLevel }: Development,
	drawing: number,
	tables: RefundTables,
): Refund[] {
	// Only generals of this quality get anything back for a seal, whatever level is recorded.
	if (
		!sealLevel ||
		tables.generals[record.id]?.qualityType !== QUALITY_TYPE.QUALITY_7
	)
		return [];
	const { ranks, stones } = climbed(tables.sealRanks, sealLevel);
	// In a seal's rows `unlockCost2` is drawings and `unlockCost` is jade; in a weapon's rows
	// `unlockCost` is drawings.
	return [
		goods(
			Kind.EX_DRAWING,
			sum(ranks, (rank) => rank.unlockCost2),
			drawing,
		),
		goods(Kind.EW_STONE, stones),
		goods(
			Kind.SOULJADE,
			sum(ranks, (rank) => rank.unlockCost),
		),
	];
}

function weapon(
	source: Development,
	drawing: number,
	tables: RefundTables,
): Refund[] {
	const { ex_rank = 0, ex_level = 0 } = source.weapon ?? {};
	if (ex_rank < 1) return [];
	// A weapon just unlocked, at rank 1 and level 0, already counts as one level.
	const { ranks, stones } = climbed(
		tables.weaponRanks,
		(ex_rank - 1) * LEVELS_A_RANK + ex_level + 1,
	);
	return [
		goods(
			Kind.EX_DRAWING,
			sum(ranks, (rank) => rank.unlockCost),
			drawing,
		),
		goods(Kind.EW_STONE, stones),
	];
}
