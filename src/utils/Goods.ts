import { MavoPath } from "#config/MavoPath";
import { ColorConfig } from "#core/config/ColorConfig";
import {
	BOOK_MATERIALS,
	ELITE_FORCES,
	ITEMS,
	MATERIALS,
	STAMPS,
} from "#core/enum/goodsKinds";
import {
	ETCH_QUALITY,
	REWARD_GOODS_TYPE as Kind,
	QUALITY_TYPE,
} from "#core/enum/TypeEnum";
import { type App, app } from "#framework/app";
import { TALLY } from "#rules/troopRules";
import { CostInfoData } from "./CostInfoData";
import { findItem, type GoodsItem, isItemKind, stampName } from "./GoodsItems";
import { StringUtil } from "./StringUtil";

/** Kind of goods, row of the item or 0, amount. */
export type ActivityReward = readonly [
	kind: number,
	ident: number,
	amount: number,
];

/** Kinds of improved stamps by the codes that mails have for them. */
const MAIL_STAMPS: Partial<Record<number, number>> = {
	53: Kind.ATTACK,
	54: Kind.DEFENSE,
	55: Kind.PRIVATES,
};

/**
 * Turns a kind of goods and a number into what the player sees, and tells how
 * much of it the role owns. For an item the number names a row of its table,
 * for a resource it is the amount.
 */
export class Goods {
	/** Describes a cost or reward; `light` takes the light colours of qualities. */
	static getCostInfo(
		kind: number,
		ident: number,
		count = 1,
		multiplier = 1,
		byLevel = false,
		light = false,
	): CostInfoData {
		const info = new CostInfoData(ident, kind);
		const cost = app.staticData.types.getCostTypeById(kind);
		if (cost) {
			info.content = cost.desc || "";
			const item = findItem(kind, ident);
			if (item) describeItem(info, item, count * multiplier, light);
			else if (!isItemKind(kind)) {
				const scaled = byLevel && multiplier === 1 && PER_LEVEL.has(kind);
				info.name = cost.name;
				info.num = ident * (scaled ? app.role.level : 1) * count;
				info.desc = `${cost.name}*${Math.trunc(info.num)}`;
				info.icon = MavoPath.IMAGES_UI + (cost.icon96 || cost.icon);
			}
		}
		if (info.color === ColorConfig.WHITE)
			info.color = qualityColor(Goods.getQualityByType(kind), light);
		return info;
	}

	/** Like `getCostInfo`, with the amount apart from the number. */
	static getCostInfoNew(
		kind: number,
		ident: number,
		amount: number,
		count = 1,
		multiplier = 1,
		byLevel = false,
	): CostInfoData {
		const info = Goods.getCostInfo(kind, ident, count, multiplier, byLevel);
		let num = kind === Kind.EQUIPMENT && amount === 0 ? 1 : amount;
		if (byLevel && (PER_LEVEL.has(kind) || kind === Kind.GOLD))
			num *= app.role.level * count;
		if (num > 0 && num !== info.num) {
			info.num = num;
			info.desc = `${info.name}*${num}`;
		}
		return info;
	}

	/** Describes a reward of an activity: a resource whose number is not 0 is given once a level. */
	static getActivityCostData(reward: ActivityReward): CostInfoData {
		const [kind, ident, amount] = reward;
		const info = Goods.getCostInfo(kind, ident);
		const perLevel = ident !== 0 && ACTIVITY_PER_LEVEL.has(kind);
		info.num = perLevel ? amount * app.role.level : amount;
		return info;
	}

	/**
	 * Picture, name and count of a reward. When asked for, "1" for an item or
	 * "0" for a resource follows, then a description.
	 */
	static getRewardIconPathAndNameAndCount(
		kind: number,
		ident: number,
		withMark = false,
		withDesc = false,
	): string[] {
		const isItem = REWARD_ITEMS.has(kind);
		const { icon, name, count, desc } = isItem
			? itemReward(kind, ident)
			: resourceReward(kind, ident);
		return [
			icon,
			name,
			count,
			...(withMark ? [isItem ? "1" : "0"] : []),
			...(withDesc ? [desc || name] : []),
		];
	}

	/** Path of the goods' picture, empty when there is none. */
	static getIconFile(kind: number, ident = 1): string {
		const cost = app.staticData.types.getCostTypeById(kind);
		if (!cost) return "";
		return ICON_ITEMS.has(kind)
			? (findItem(kind, ident)?.icon ?? "")
			: MavoPath.IMAGES_UI + (cost.icon || cost.icon1);
	}

	/** Quality of an item, or of its kind when the item has none of its own. */
	static getQualityByType(kind: number, ident = 0): number {
		const ofKind = app.staticData.types.getCostTypeById(kind)?.quality ?? 1;
		if (ident <= 0) return ofKind;
		if (kind === Kind.EX_DRAWING) return QUALITY_TYPE.QUALITY_4;
		const item = findItem(kind, ident);
		return item?.kind.graded ? (item.quality ?? ofKind) : ofKind;
	}

	/** A stamp's kind of goods, also by the code that mails have for an improved one. */
	static stampKind(code: number): number {
		return MAIL_STAMPS[code] ?? code;
	}

	/** Name of a stamp by its kind of goods, or by the code that mails use. */
	static getEtchName(code: number, id: number): string {
		if (id === 0) return "";
		const ofMail = MAIL_STAMPS[code];
		const stamp = app.staticData.etched.getEtchedByType(ofMail ?? code, id);
		const isImproved = Boolean(ofMail) || stamp?.quality === ETCH_QUALITY.STAMP;
		return stampName(ofMail ?? code, stamp?.level, isImproved);
	}

	/** How much of these goods the role owns; for an item, `ident` is its row. */
	static getResourceNum(kind: number, ident = 0): number {
		const { role } = app;
		const stock = STOCKS[kind] ?? MATERIAL_STOCKS[kind];
		if (stock) return stock(role);
		return ident && MATERIALS.includes(kind)
			? role.material.getMaterialCountByMaterialId(ident)
			: role.material.getResourceCount(kind, ident);
	}

	/** The role's stock of a material for feasts and insight; -1 for other goods. */
	static getMaterialNumById(kind: number): number {
		return MATERIAL_STOCKS[kind]?.(app.role) ?? -1;
	}

	/** Whether the number beside this kind is an amount. */
	static getIsRes(kind: number): boolean {
		return !ITEMS.includes(kind);
	}

	static getIsMaterial(kind: number): boolean {
		return MATERIALS.includes(kind);
	}

	/** Short record of a row, for the warehouse. */
	static getSimpleData(
		kind: number,
		ident: number,
	): { readonly desc: string } | undefined {
		const { material, skillCard, attrStone, token } = app.staticData;
		if (MATERIALS.includes(kind)) return material.getSimpleDataById(ident);
		if (kind === Kind.SKILL_CARD) return skillCard.getSimpleDataById(ident);
		if (kind === Kind.ATTSTONE) return attrStone.getSimpleDataById(ident);
		if (kind === Kind.TOKEN) return token.getSimpleDataById(ident);
		return undefined;
	}

	/** The role's silver or gold, written short. */
	static getResTypeValue(kind: number): string {
		if (kind !== Kind.COIN && kind !== Kind.GOLD) return "0";
		return StringUtil.toLocalNumeric(Goods.getResourceNum(kind), 2);
	}
}

type Kinds = ReadonlySet<number>;

/** Resources that some rewards give once for every level of the role. */
const PER_LEVEL: Kinds = new Set([
	Kind.COIN,
	Kind.MILITARY,
	Kind.PRESTIGE,
	Kind.FOOD,
	Kind.SOULWILL,
	Kind.ARMYSOUL,
	Kind.CASH_GIFT,
]);

const ACTIVITY_PER_LEVEL: Kinds = new Set([
	Kind.COIN,
	Kind.GOLD,
	Kind.MILITARY,
	Kind.PRESTIGE,
	Kind.FOOD,
	Kind.SOULWILL,
	Kind.TRIEDTO,
	Kind.ORDERS,
	Kind.PURPLE_JADE,
	Kind.ORANGE_JADE,
	Kind.BUN,
	Kind.MEAT,
	Kind.WINE,
	Kind.EXPLOIT,
	Kind.KAOSHANG,
	Kind.ARMYSOUL,
	Kind.ARMYFOOD,
	Kind.PEARL,
	Kind.JADE,
	Kind.CENSER,
	Kind.MONEYSTRING,
]);

/** Items whose own picture `getIconFile` gives. */
const ICON_ITEMS: Kinds = new Set([
	...STAMPS,
	Kind.EQUIPMENT,
	Kind.WEAPON,
	Kind.GENERAL,
	Kind.MATERIAL,
	Kind.DRAWING,
	Kind.REINFORCED,
	Kind.SEAFOOD,
	Kind.RARE,
	Kind.ATTSTONE,
]);

/** Materials whose pictures rewards name in lower case. */
const PLAIN_MATERIALS: Kinds = new Set([
	Kind.MATERIAL,
	Kind.DRAWING,
	Kind.REINFORCED,
	Kind.STONE,
]);

/** Items that rewards count by their number. */
const NUMBERED_ITEMS: Kinds = new Set([...ELITE_FORCES, ...BOOK_MATERIALS]);

/** What rewards show as items. */
const REWARD_ITEMS: Kinds = new Set([
	...STAMPS,
	...PLAIN_MATERIALS,
	...NUMBERED_ITEMS,
	Kind.EQUIPMENT,
	Kind.RARE,
	Kind.EX_DRAWING,
	Kind.ATTSTONE,
	Kind.SKILL_CARD,
]);

type Stocks = Readonly<Record<number, (role: App["role"]) => number>>;

const MATERIAL_STOCKS: Stocks = {
	[Kind.BUN]: (role) => role.rewardResource.bunNum,
	[Kind.MEAT]: (role) => role.rewardResource.meatNum,
	[Kind.WINE]: (role) => role.rewardResource.wineNum,
	[Kind.PEARL]: (role) => role.rewardResource.pearl,
	[Kind.JADE]: (role) => role.rewardResource.jade,
	[Kind.CENSER]: (role) => role.rewardResource.censer,
	[Kind.AMBER]: (role) => role.rewardResource.amber,
	[Kind.SAPPHIRE]: (role) => role.rewardResource.sapphire,
	[Kind.LANGYA_JADE]: (role) => role.rewardResource.langyaJade,
};

const STOCKS: Stocks = {
	[Kind.COIN]: (role) => role.money,
	[Kind.GOLD]: (role) => role.gold,
	[Kind.MILITARY]: (role) => role.geste,
	[Kind.FOOD]: (role) => role.food,
	[Kind.SOULWILL]: (role) => role.weaponSoul,
	[Kind.ORDERS]: (role) => role.militaryOrder,
	[Kind.ELITE_FORCE1]: (role) =>
		role.material.getMaterialCountByMaterialId(TALLY),
	[Kind.BREAK_BOOK]: (role) => role.confidant.breakBookNum,
};

function describeItem(
	info: CostInfoData,
	item: GoodsItem,
	amount: number,
	light: boolean,
): void {
	const { kind, quality } = item;
	info.name = item.name;
	info.icon = item.icon;
	info.desc = kind.line?.(item.name, amount) ?? `${item.name}*${amount}`;
	if (item.content) info.content = item.content;
	if (kind.counted) info.num = amount;
	if (kind.quality) info.color = qualityColor(kind.quality, light);
	if (kind.graded && quality !== undefined) {
		info.color = qualityColor(quality, light);
		info.originColor = app.staticData.types.getQualityHtmlColor(quality);
	}
}

function qualityColor(quality: number, light: boolean): number {
	const { types } = app.staticData;
	return light
		? types.getQualityColorLight(quality)
		: types.getQualityColor(quality);
}

interface RewardTexts {
	readonly icon: string;
	readonly name: string;
	readonly count: string;
	readonly desc: string;
}

function itemReward(kind: number, ident: number): RewardTexts {
	const item = findItem(kind, ident);
	if (!item) return { icon: "", name: "", count: "", desc: "" };
	const { icon, name } = item;
	if (NUMBERED_ITEMS.has(kind))
		return { icon, name, count: String(ident), desc: "" };
	return {
		icon: PLAIN_MATERIALS.has(kind) ? icon.toLowerCase() : icon,
		name,
		count: "1",
		desc: kind === Kind.RARE ? "" : item.content || item.desc,
	};
}

function resourceReward(kind: number, ident: number): RewardTexts {
	const cost = app.staticData.types.getCostTypeById(kind);
	return {
		icon: cost ? MavoPath.IMAGES_UI + cost.icon96 : "",
		name: cost?.name ?? "",
		count: cost ? StringUtil.toLocalNumeric(ident, 1) : "",
		desc: cost?.desc ?? "",
	};
}
