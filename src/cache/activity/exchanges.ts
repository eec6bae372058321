import type { Listen } from "#cache/Cache";
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Asked } from "#network/Asked";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { tellRefusal } from "#utils/refusal";
import { fullEntry } from "#utils/rewardEntries";
import { sum } from "#utils/sum";
import { describeEntry, keyedRewards, toastRewards } from "./rewards";

/** Goods for goods. */
export interface Offer {
	readonly require: readonly (readonly number[])[];
	readonly reward: object;
	/** How often it may be taken. */
	readonly count: number;
}

type Count = ReceivedRecord<
	typeof P.S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN
>["sea_fest"][number];

export type Offers = Readonly<Record<number, Offer>>;

const MATERIALS: readonly number[] = [Kind.MATERIAL, Kind.SEAFOOD];
const PLAIN: readonly number[] = [
	Kind.EW_STONE,
	Kind.SNOW_LOTUS,
	Kind.GANODERMA,
	Kind.POLYGONUM_MULTIFLORUM,
];

export const requiresOf = (offer: Offer): CostInfoData[] =>
	offer.require.map(fullEntry).map(describeEntry);
export const rewardsOf = (offer: Offer): CostInfoData[] =>
	keyedRewards(offer.reward, true);

/** How often each offer of the exchange activity was taken. */
export class Exchanges {
	counts: readonly Count[] = [];
	/** The counts to which the exchanges under way lead. Not every server tells them. */
	private readonly underWay = new Asked<Count>();

	constructor(on: Listen) {
		on(P.S_2_C_ACTIVITY_SEA_FEST_LIMIT_NUN, ({ sea_fest }) => {
			this.counts = sea_fest;
		});
		on(P.S_2_C_SEA_FEST_EXCHANGE_GIFT, ({ index }) => {
			this.book(index);
			const offers = app.role.activity.getActivityInfo<Offers>(
				ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW,
			);
			const offer = index > 0 && offers?.[index];
			if (!offer) return tellRefusal();
			lower(requiresOf(offer));
			toastRewards(rewardsOf(offer));
		});
	}

	countOf(index: number): number {
		return this.counts.find(({ ident }) => ident === index)?.num ?? 0;
	}

	/** Gives these units of the bag, and whatever else the offer asks for. */
	make(index: number, ep_id: number[]): void {
		const before = this.underWay.pending.findLast(
			({ ident }) => ident === index,
		);
		const num = (before?.num ?? this.countOf(index)) + 1;
		this.underWay.add(
			{ ident: index, num },
			send(P.C_2_S_SEA_FEST_EXCHANGE_GIFT, { index, ep_id }),
		);
	}

	/** An exchange was answered, with index 0 when it was refused. */
	private book(index: number): void {
		const made = this.underWay.take();
		if (made?.ident !== index || this.countOf(index) >= made.num) return;
		this.counts = [...this.counts.filter(({ ident }) => ident !== index), made];
	}
}

const stacksOf = (ident: number): EquipmentData[] =>
	[...app.role.equipment.storeItemsList.values()].filter(
		({ id }) => id === ident,
	);

/** How much of a requirement the role has; 0 of the goods that no exchange may ask for. */
export function ownedOf({ type, ident }: CostInfoData): number {
	const { gold, merit, material } = app.role;
	if (type === Kind.EQUIPMENT)
		return sum(stacksOf(ident), ({ leftNum }) => leftNum);
	if (type === Kind.GOLD) return gold;
	if (type === Kind.EXPLOIT) return merit;
	if (type === Kind.SKILL_CARD) return material.getSkillCountById(ident);
	if (MATERIALS.includes(type)) return material.getMaterialCountById(ident);
	return PLAIN.includes(type) ? Math.floor(Goods.getResourceNum(type)) : 0;
}

/** The bag's items that the requirements take, once for each unit. */
export function unitsOf(requires: readonly CostInfoData[]): EquipmentData[] {
	return requires
		.filter(({ type }) => type === Kind.EQUIPMENT)
		.flatMap(({ ident, num }) =>
			stacksOf(ident)
				.flatMap((item) =>
					Array<EquipmentData>(Math.min(item.leftNum, num)).fill(item),
				)
				.slice(0, num),
		);
}

/** Lowers the role's copy of what an exchange has taken. Other goods wait for the server's amounts. */
function lower(requires: readonly CostInfoData[]): void {
	const { role } = app;
	for (const item of unitsOf(requires))
		if (--item.leftNum <= 0) role.equipment.deleteItem(item.dbId);
	for (const { type, ident, num } of requires) {
		if (type === Kind.GOLD) role.gold -= num;
		else if (type === Kind.EXPLOIT) role.merit -= num;
		else if (type === Kind.EW_STONE)
			role.material.updateResourceById(type, Goods.getResourceNum(type) - num);
		else if (type === Kind.MATERIAL || type === Kind.SKILL_CARD)
			lowerStack(type, ident, num);
	}
	events.emit(EventEnum.GENERAL_FEAST_RESOURCES_INFO);
}

function lowerStack(kind: number, ident: number, num: number): void {
	const { material } = app.role;
	const stacks = material.getItemById(kind);
	if (typeof stacks === "number") return;
	material.updateResourceById(
		kind,
		stacks.map(([id, count]) => [id, id === ident ? count - num : count]),
	);
}
