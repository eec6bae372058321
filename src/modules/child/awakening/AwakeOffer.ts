import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_AWAKE_EVENT_TYPE,
	CHILD_AWAKE_EFFECT_VALUE as Grade,
} from "#core/enum/ChildEnum";
import type { EventEnum } from "#core/enum/EventEnum";
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import type { EventPayloads } from "#framework/events";
import { skillName } from "#modules/general/skill/SkillCard";
import { EXTRA_CARD } from "#rules/awakeRules";
import { extraPrice } from "#rules/childRules";
import { lang } from "#static_data/lang";
import type { AwakeRow, ChildAwakeSkillRow } from "#static_data/Tables";
import { discounted } from "#utils/discounted";
import { Goods } from "#utils/Goods";
import { MathUtil } from "#utils/MathUtil";
import { picturePath } from "#utils/picturePath";
import type { GoodsPrice } from "#utils/price";

type AwakeRecord = EventPayloads[typeof EventEnum.CHILD_AWAKE_INFO];

/** A card of the awakening. */
export interface AwakeData {
	/** Its place, as the server counts. */
	readonly index: number;
	/** A `CHILD_AWAKE_EVENT_TYPE`. */
	readonly eventType: number;
	/** A `CHILD_AWAKE_EFFECT_VALUE`. */
	readonly effectValue: number;
	readonly icon: string;
	readonly name: string;
	/** Of an event. */
	readonly row?: AwakeRow;
	/** What any other card promises. */
	readonly promise?: string;
	/** In goods. */
	readonly costList: readonly GoodsPrice[];
	/** In gold, at the present discount. */
	readonly gold: number;
}

const NO_GOLD = "cities.battle.text120";
/** The warning when these goods are short. */
const REFUSALS: Readonly<Record<number, string>> = {
	[Kind.COIN]: "train.auto.train.text5",
	[Kind.FOOD]: "dialog.shop.food.text01",
	[Kind.BUN]: "child.hint.text9",
	[Kind.MEAT]: "child.hint.text10",
	[Kind.WINE]: "child.hint.text11",
	[Kind.PEARL]: "child.hint.text12",
	[Kind.JADE]: "child.hint.text13",
	[Kind.CENSER]: "child.hint.text14",
};

export const goldPrice = (amount: number): GoodsPrice => ({
	kind: Kind.GOLD,
	amount,
	refusal: lang(NO_GOLD),
});

/** A child's awakening as the server has told it: the cards on offer, the run of events, what is free. */
export class AwakeOffer {
	readonly cards: readonly AwakeData[];
	/** The events that may bring more together. */
	readonly chain: readonly AwakeRow[];
	/** Kinds of events that carry the run on. */
	readonly nextKinds: ReadonlySet<number>;

	constructor(private readonly record: AwakeRecord) {
		const { awakeJson, eventHitJson } = app.staticData;
		const rowsOf = (ids: readonly number[]) =>
			ids.flatMap((id) => awakeJson.getItemById(id) ?? []);
		this.chain = rowsOf(
			record.hitIndex.slice(0, CommonConfig.CHILD_AWAKE_HIT_MAX),
		);
		this.nextKinds = this.chain.length
			? eventHitJson.getNextHitEffectTypes(
					this.chain.map(({ effectType }) => effectType),
				)
			: new Set();
		this.cards = [
			...record.project.flatMap((id, slot) =>
				rowsOf([id]).map((row) => eventCard(row, slot)),
			),
			...extraCards(record),
		];
	}

	get value(): number {
		return this.record.awakeValue;
	}

	get isComplete(): boolean {
		return this.value >= CommonConfig.CHILD_AWAKE_MAX_PROGRESS;
	}

	get freeRefreshes(): number {
		return Math.max(0, 1 - this.record.refreshNum);
	}

	get freeAwakenings(): number {
		return Math.max(0, CommonConfig.CHILD_AWAKE_USE_MAX - this.record.tainNum);
	}

	/** Of the next awakening, or of one after so many more, whatever its card costs. */
	awakeningPrice(more = 0): number {
		const extra = more - this.freeAwakenings;
		return extra < 0
			? 0
			: MathUtil.roundDecimal(
					extraPrice(this.record.buyNum + extra) *
						app.role.getDiscountById(DISCOUNT_TYPE.CHILD_AWAKE_TIME_COST),
				);
	}

	refreshPrice(more = 0): number {
		return more < this.freeRefreshes
			? 0
			: discounted(
					CommonConfig.CHILD_AWAKE_REFRESH_COST,
					DISCOUNT_TYPE.CHILD_AWAKE_REFRESH,
				);
	}

	/** The card of a skill, or of a special event. */
	extraOf(
		type:
			| typeof CHILD_AWAKE_EVENT_TYPE.SKILL
			| typeof CHILD_AWAKE_EVENT_TYPE.SPECIAL,
	): AwakeData | undefined {
		return this.cards.find(({ eventType }) => eventType === type);
	}

	get skillId(): number {
		return Math.max(0, this.record.skillId);
	}

	/** The card carries the run of events on. */
	isHit({ row }: AwakeData): boolean {
		return !!row && this.nextKinds.has(row.effectType);
	}

	/** All that taking the card costs now. */
	priceOf({ gold, costList }: AwakeData): GoodsPrice[] {
		return [goldPrice(this.awakeningPrice() + gold), ...costList];
	}
}

export const iconOf = (event?: AwakeRow): string => picturePath(event?.icon);

/** Gold for the card of a skill. */
export const skillPrice = (row?: ChildAwakeSkillRow): number =>
	MathUtil.roundDecimal(
		(row?.cost ?? 0) *
			app.role.getDiscountById(DISCOUNT_TYPE.CHILD_AWAKE_SKILL),
	);

/** Gold for the card of a special event. */
export const specialPrice = (): number =>
	discounted(
		CommonConfig.CHILD_AWAKE_SPECIAL_COST,
		DISCOUNT_TYPE.CHILD_AWAKE_SPECIAL,
	);

/** In goods. */
export const costOf = ({ Cost }: AwakeRow): GoodsPrice[] =>
	Cost.map(({ costType: kind, minValue, isMultiplyLv }) => ({
		kind,
		amount: Goods.getCostInfo(kind, minValue, 1, 1, !!isMultiplyLv).num,
		refusal: lang(REFUSALS[kind] ?? NO_GOLD),
	}));

const eventCard = (row: AwakeRow, index: number): AwakeData => ({
	index,
	eventType: CHILD_AWAKE_EVENT_TYPE.EVENT,
	effectValue: row.effectValue,
	icon: iconOf(row),
	name: row.name,
	row,
	gold: 0,
	costList: costOf(row),
});

function extraCards({ skillId }: AwakeRecord): AwakeData[] {
	if (!skillId) return [];
	const extra = { index: EXTRA_CARD, costList: [] };
	if (skillId < 0)
		return [
			{
				...extra,
				eventType: CHILD_AWAKE_EVENT_TYPE.SPECIAL,
				effectValue: Grade.FIVE,
				icon: `${MavoPath.CHILD_TRAIN_UI}xl049`,
				name: lang("wifeandson.awaken.text24"),
				promise: "随性应对，可增兵力",
				get gold() {
					return specialPrice();
				},
			},
		];
	const { childAwakeSkillJson } = app.staticData;
	const row = childAwakeSkillJson.getSkillById(skillId);
	const name = skillName(skillId);
	return [
		{
			...extra,
			eventType: CHILD_AWAKE_EVENT_TYPE.SKILL,
			effectValue: Grade.FOUR,
			icon: `${MavoPath.CHILD_TRAIN_UI}xl048`,
			name: lang("wifeandson.awaken.text25"),
			promise: skillPrice(row) ? name : `${name}\n此次免费`,
			get gold() {
				return skillPrice(row);
			},
		},
	];
}
