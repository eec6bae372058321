import type { Listen } from "#cache/Cache";
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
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

/** Books an exchange, also when its window has been closed meanwhile. */
export function onExchange(on: Listen): void {
	on(P.S_2_C_SEA_FEST_EXCHANGE_GIFT, ({ index }) => {
		const { activity } = app.role;
		activity.countExchange(index);
		const offers = activity.getActivityInfo<Offers>(
			ACTIVITY_TYPE.EXCHANGE_ACTIVITY_NEW,
		);
		const offer = index > 0 && offers?.[index];
		if (!offer) return tellRefusal();
		lower(requiresOf(offer));
		toastRewards(rewardsOf(offer));
	});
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
