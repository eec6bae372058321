/*
 * Runs the awakening of a grown child as a card game: paid for in section SIX, played in SEVEN,
 * settled in EIGHT and left for NINE. A round deals event cards and sometimes an extra one; taking
 * a card charges the role, moves the progress on and deals again until the progress is full. The
 * state of a run lives on the child as `awakening`, while the counts of free rounds, bought rounds
 * and refreshes sit in the feature's `today` data by position. Stopping puts the child back to the
 * snapshot taken at the start.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_AWAKE_EVENT_TYPE as Bonus,
	CHILD_REBUILD_TYPE,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { awakeGains, EXTRA_CARD } from "#rules/awakeRules";
import { extraPrice, RebuildSign } from "#rules/childRules";
import { table } from "#sandbox/content/pack";
import { stepsOf } from "#static_data/EventHitJson";
import { Feature } from "../../Feature";
import { type Goods, goodsOf } from "../../goods";
import { type Reply, reply } from "../../Reply";
import type { Role } from "../../Role";
import { discounted } from "../activities/discounts";
import { childAt } from "../confidants/offspring";
import { generalRow } from "../generals/Member";
import { type Awakening, type Child, childInfo, talentsOf } from "./Child";
import { changeQuality, sendAsGeneral } from "./upbringing";

const FULL = CommonConfig.CHILD_AWAKE_MAX_PROGRESS;
/** How often event cards of each grade are dealt. */
const GRADE_WEIGHTS = [38, 30, 18, 9, 5];
const SPECIAL_CHANCE = 0.15;
/**
 * Rolled after the special event has missed, so a skill is due in 0.85 × 0.15, about 12.75% of
 * deals, and less once none is left to find.
 */
const SKILL_CHANCE = 0.15;

/** Event cards, which make a grown child stronger. */
export const awakening = new Feature("awakening", {
	today: () => ({
		/** By the child's position. */
		days: {} as Record<
			number,
			{ tainNum: number; buyNum: number; refreshNum: number }
		>,
	}),
});

type Awaking = Child & { awakening: Awakening };

/**
 * Narrows the type as well: callers may use `awakening` without a null check, because a child
 * without a run counts as not found.
 */
function awakingAt(role: Role, pos: number, ...sections: number[]) {
	const child = childAt(role, pos, ...sections);
	return child?.awakening ? (child as Awaking) : undefined;
}

/**
 * Creates the counters on first use and hands out the stored object itself, so that callers count
 * by changing it in place.
 */
function dayOf(role: Role, { pos }: Child) {
	const { days } = awakening.of(role);
	days[pos] ??= { tainNum: 0, buyNum: 0, refreshNum: 0 };
	return days[pos];
}

// The drill listens to the same message; `bAttri` decides which of the two features answers.
awakening.onIf(
	P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD,
	(_role, { bAttri }) => bAttri === CHILD_REBUILD_TYPE.AWAKE,
	(role, { pos }) => {
		const child = childAt(role, pos, Section.SIX);
		const price = discounted(
			role,
			CommonConfig.CHILD_AWAKE_COST,
			DISCOUNT_TYPE.CHILD_EDUCATE_AWAKE,
		);
		// The child is checked first, so that no gold is taken when there is nobody to awaken.
		if (!child || !role.payGold(price)) return undefined;
		beginAwakening(role, child);
		return childInfo(child);
	},
);

/** `known`: how far it has already come. */
export function beginAwakening(
	role: Role,
	child: Child,
	known?: Partial<Awakening>,
): void {
	const { awakeSoldierNums } = child;
	child.stage = Section.SEVEN;
	// `before` has to be copied before any card is taken, since cards write straight into the
	// child's own values.
	child.awakening = {
		value: 0,
		cards: [],
		extra: 0,
		chain: [],
		skills: [],
		before: { ...talentsOf(child), awakeSoldierNums },
	};
	// Dealing comes before `known` is applied: cards given there replace the dealt ones, and
	// whatever it leaves out keeps its fresh value.
	deal(role, child as Awaking);
	Object.assign(child.awakening, known);
}

/** Three events of different kinds, and now and then a special one or a skill. */
function deal(role: Role, child: Awaking): void {
	const { dice } = role.game;
	let left = Object.values(table("Awake").Awake);
	// `EXTRA_CARD` is both the number of ordinary cards and the index of the extra one, which
	// follows directly after them.
	child.awakening.cards = Array.from({ length: EXTRA_CARD }, () => {
		const card = dice.weighted(
			left,
			({ effectValue }) => GRADE_WEIGHTS[effectValue - 1] ?? 0,
		);
		// Dropping the whole kind, not just the card, keeps two cards of one deal from sharing an
		// `effectType`.
		left = left.filter(({ effectType }) => effectType !== card?.effectType);
		return card?.ident ?? 0;
	});
	child.awakening.extra = dealExtra(role, child);
}

/**
 * One number carries both sorts of card: a special event as its negated ident, a skill as its
 * positive id, and 0 for no card. `takeExtra` tells them apart by the sign.
 */
function dealExtra(role: Role, child: Awaking): number {
	const { dice } = role.game;
	if (dice.chance(SPECIAL_CHANCE))
		return -(
			dice.pick(Object.values(table("SpeicalEvt").SpeicalEvt))?.ident ?? 0
		);
	const known = knownSkills(child);
	const skills = Object.values(table("ChildAwakeSkill").Skill).filter(
		({ countryId, skillId }) =>
			countryId === role.country && !known.includes(skillId),
	);
	return dice.chance(SKILL_CHANCE) ? (dice.pick(skills)?.skillId ?? 0) : 0;
}

const knownSkills = ({ skillId, awakening: { skills } }: Awaking) => [
	skillId,
	...skills,
];

/**
 * `project` and `hitIndex` carry the cards and the open chain, and `skillId` here is the extra
 * card with its sign, not the skill that the child has.
 */
function awakeInfo(role: Role, child: Awaking): Reply {
	const { value, cards, extra, chain } = child.awakening;
	return reply(P.S_2_C_GENERAL_SCHOOL_AWAKE_INFO, {
		...dayOf(role, child),
		pos: child.pos,
		awakeValue: value,
		eventId: 0,
		hitIndex: chain,
		project: cards,
		skillId: extra,
		hadSkill: knownSkills(child),
	});
}

awakening.on(P.C_2_S_GENERAL_SCHOOL_AWAKE_INFO, (role, { pos, refresh }) => {
	const child = awakingAt(role, pos, Section.SEVEN, Section.EIGHT);
	if (!child) return undefined;
	// In section EIGHT a wish to refresh is passed over and the state is still sent, because no
	// more cards are to be taken.
	if (refresh && child.stage === Section.SEVEN) {
		const day = dayOf(role, child);
		// The first refresh of the day costs nothing, and from the second on the configured price
		// applies.
		const price = day.refreshNum ? CommonConfig.CHILD_AWAKE_REFRESH_COST : 0;
		if (
			!role.payGold(discounted(role, price, DISCOUNT_TYPE.CHILD_AWAKE_REFRESH))
		)
			return undefined;
		day.refreshNum++;
		deal(role, child);
	}
	return awakeInfo(role, child);
});

awakening.on(P.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN, (role, { pos, index }) => {
	const child = awakingAt(role, pos, Section.SEVEN);
	const taken =
		child &&
		(index === EXTRA_CARD
			? takeExtra(role, child)
			: takeEvent(role, child, index));
	// An empty object also counts as taken; `undefined` alone means that the card was refused, and
	// then neither progress nor cards change.
	if (!taken) return undefined;
	const state = child.awakening;
	state.value = Math.min(
		FULL,
		state.value + CommonConfig.CHILD_AWAKE_PER_VALUE,
	);
	// A full run deals no further cards: the child waits in EIGHT until one of its skills is
	// chosen.
	if (state.value === FULL) child.stage = Section.EIGHT;
	else deal(role, child);
	sendAsGeneral(role, child);
	return [
		reply(P.S_2_C_GENERAL_SCHOOL_AWAKE_TRAIN, {
			pos,
			index,
			eventId: 0,
			specEvt: 0,
			...taken,
		}),
		awakeInfo(role, child),
	];
});

/** Pays the card, and the awakening itself once the free ones are used up. */
function pay(role: Role, child: Child, ...costs: readonly Goods[]): boolean {
	// The counters move after the payment has gone through, so a refusal uses up no free round.
	// Bought rounds are priced by `buyNum` as it stands before this one, so the first is priced at
	// 0 bought.
	const day = dayOf(role, child);
	const isFree = day.tainNum < CommonConfig.CHILD_AWAKE_USE_MAX;
	const price = isFree ? 0 : extraPrice(day.buyNum);
	const num = discounted(role, price, DISCOUNT_TYPE.CHILD_AWAKE_TIME_COST);
	if (!role.pay({ type: Kind.GOLD, num }, ...costs)) return false;
	if (isFree) day.tainNum++;
	else day.buyNum++;
	return true;
}

function takeEvent(role: Role, child: Awaking, index: number) {
	const state = child.awakening;
	const card = table("Awake").Awake[state.cards[index] ?? 0];
	if (!card) return undefined;
	// Worked out before paying, because a finished combination may lower the price of the very
	// card that finishes it. The new chain is stored once the payment has succeeded.
	const { chain, combo } = follow([...state.chain, card.ident]);
	const share =
		combo?.eventRewardType === Bonus.COST_REDUCE
			? 1 - combo.eventRewardValue
			: 1;
	// Rounded up after the reduction: a cost of 7 with a reward value of 0.2 becomes 5.6 and is
	// charged as 6.
	const costs = card.Cost.map(({ costType: type, minValue, isMultiplyLv }) => ({
		type,
		num: Math.ceil(minValue * (isMultiplyLv ? role.level : 1) * share),
	}));
	if (!pay(role, child, ...costs)) return undefined;
	state.chain = chain;
	const gains = awakeGains(card);
	child.leader += gains.leader;
	child.attack += gains.strength;
	child.mentality += gains.intellect;
	child.leaderIncrease += gains.leaderInc;
	child.attackIncrease += gains.strengthInc;
	child.mentalityIncrease += gains.intellInc;
	if (!combo) return {};
	role.gain(...goodsOf(combo.Reward, role.level));
	if (combo.eventRewardType === Bonus.TAIN_TIMES) {
		const day = dayOf(role, child);
		// Hands free rounds back, including the one `pay` has just counted. With 2 used and a
		// reward of 3 the count stops at 0, so free rounds can't be saved up beyond the daily
		// number.
		day.tainNum = Math.max(0, day.tainNum - combo.eventRewardValue);
	}
	return { eventId: combo.ident };
}

/** A run goes on, is complete, or begins again with its last event. */
function follow(events: readonly number[]) {
	// Tries the whole run first, then the newest event alone. With the steps A, B, C, a run of A,
	// B followed by C is complete and clears the chain; followed by another A it fails as a whole,
	// but starts again as A.
	for (const chain of [events, events.slice(-1)]) {
		const kinds = chain.map((id) => table("Awake").Awake[id]?.effectType);
		const begun = Object.values(table("EventHit").EventHit).filter((row) =>
			kinds.every((kind, step) => stepsOf(row)[step] === kind),
		);
		// A row as long as the run is finished by it, and wins over longer rows that begin in the
		// same way.
		const combo = begun.find((row) => stepsOf(row).length === kinds.length);
		if (combo) return { chain: [], combo };
		if (begun.length) return { chain: [...chain] };
	}
	return { chain: [] };
}

function takeExtra(role: Role, child: Awaking) {
	const state = child.awakening;
	const { extra } = state;
	if (extra > 0) {
		const row = Object.values(table("ChildAwakeSkill").Skill).find(
			({ skillId }) => skillId === extra,
		);
		const num = discounted(
			role,
			row?.cost ?? 0,
			DISCOUNT_TYPE.CHILD_AWAKE_SKILL,
		);
		if (!pay(role, child, { type: Kind.GOLD, num })) return undefined;
		// The skill is merely collected here; the child's own `skillId` stays as it is until the
		// choice in section EIGHT.
		state.skills.push(extra);
		return {};
	}
	const event = table("SpeicalEvt").SpeicalEvt[-extra];
	const num = discounted(
		role,
		CommonConfig.CHILD_AWAKE_SPECIAL_COST,
		DISCOUNT_TYPE.CHILD_AWAKE_SPECIAL,
	);
	if (!event || !pay(role, child, { type: Kind.GOLD, num })) return undefined;
	// The gain depends on the child's character, and a character that the event doesn't list gets
	// 0. The total is capped, so a card taken near the limit may bring less or nothing.
	child.awakeSoldierNums = Math.min(
		CommonConfig.ADD_SOLIDER_LIMIT,
		child.awakeSoldierNums + (event.Type[child.characterId]?.minValue ?? 0),
	);
	return { specEvt: event.ident };
}

// The condition claims this message just for a running awakening, which leaves it to the drill
// when the child is in that instead.
awakening.onIf(
	P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP,
	(role, { pos }) => !!awakingAt(role, pos, Section.SEVEN),
	(role, { pos }) => {
		const child = awakingAt(role, pos, Section.SEVEN);
		if (!child || !role.payGold(CommonConfig.CHILD_STOP_AWAKE_COST))
			return undefined;
		// Skills found in the run vanish with `awakening`. Costs, combination rewards and the
		// day's counters are not rolled back.
		Object.assign(child, child.awakening.before, {
			stage: Section.SIX,
			awakening: null,
		});
		sendAsGeneral(role, child);
		return childInfo(child);
	},
);

awakening.on(
	P.C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE,
	(role, { pos, skillId }) => {
		const child = awakingAt(role, pos, Section.EIGHT);
		// The skill the child came with is among the known ones, so it may be kept.
		if (!child || !knownSkills(child).includes(skillId)) return undefined;
		child.skillId = skillId;
		child.stage = Section.NINE;
		// The first awakening sets one flag and a later one sets the other, so the first flag
		// stays set throughout.
		child.rebuildSign |=
			child.rebuildSign & RebuildSign.AWAKE
				? RebuildSign.AWAKE_AGAIN
				: RebuildSign.AWAKE;
		return changeQuality(role, child, generalRow(child.generalId).nextId);
	},
);
