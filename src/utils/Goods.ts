import { MavoPath } from "#config/MavoPath";
import { ColorConfig } from "#core/config/ColorConfig";
import {
	BOOK_MATERIALS,
	ELITE_FORCES,
	MATERIALS,
	STAMPS,
} from "#core/enum/goodsKinds";
import {
	ETCH_QUALITY,
	REWARD_GOODS_TYPE as GOODS,
	QUALITY_TYPE,
} from "#core/enum/TypeEnum";
import { type App, app } from "#framework/app";
import { CostInfoData } from "./CostInfoData";
import { findItem, type GoodsItem, isItemKind, stampName } from "./GoodsItems";
import { StringUtil } from "./StringUtil";
import { TALLY } from "./troopRules";

/** Kind of goods, row of the item or 0, amount. */
export type ActivityReward = readonly [
	kind: number,
	ident: number,
	amount: number,
];

/** Kinds of improved stamps by the codes that mails have for them. */
const MAIL_STAMPS: Partial<Record<number, number>> = {
	53: GOODS.ATTACK,
	54: GOODS.DEFENSE,
	55: GOODS.PRIVATES,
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
		let num = kind === GOODS.EQUIPMENT && amount === 0 ? 1 : amount;
		if (byLevel && (PER_LEVEL.has(kind) || kind === GOODS.GOLD))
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
		const written = app.staticData.types.getCostTypeById(kind)?.quality;
		const ofKind = Number.parseInt(`${written ?? ""}` || "1", 10);
		if (ident <= 0) return ofKind;
		if (kind === GOODS.EX_DRAWING) return QUALITY_TYPE.QUALITY_4;
		const item = findItem(kind, ident);
		return item?.kind.graded ? (item.quality ?? ofKind) : ofKind;
	}

	/** Name of a stamp by its kind of goods, or by the code that mails use. */
	static getEtchName(code: number, id: number): string {
		if (id === 0) return "";
		const ofMail = MAIL_STAMPS[code];
		const stamp = app.staticData.etched.getEtchedByType(ofMail ?? code, id);
		const isImproved = Boolean(ofMail) || stamp?.quality === ETCH_QUALITY.STAMP;
		return stampName(ofMail ?? code, stamp?.level, isImproved);
	}

	/** How much of these goods the role owns. */
	static getResourceNum(kind: number): number {
		const { role } = app;
		const stock = STOCKS[kind] ?? MATERIAL_STOCKS[kind];
		if (stock) return stock(role);
		const stored = role.material.getItemById(kind);
		return typeof stored === "number" ? stored : 0;
	}

	/** The role's stock of a material for feasts and insight; -1 for other goods. */
	static getMaterialNumById(kind: number): number {
		return MATERIAL_STOCKS[kind]?.(app.role) ?? -1;
	}

	/** Whether the number beside this kind is an amount. */
	static getIsRes(kind: number): boolean {
		return !ITEMS.has(kind);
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
		if (kind === GOODS.SKILL_CARD) return skillCard.getSimpleDataById(ident);
		if (kind === GOODS.ATTSTONE) return attrStone.getSimpleDataById(ident);
		if (kind === GOODS.TOKEN) return token.getSimpleDataById(ident);
		return undefined;
	}

	/** The role's silver or gold, written short. */
	static getResTypeValue(kind: number): string {
		if (kind !== GOODS.COIN && kind !== GOODS.GOLD) return "0";
		return StringUtil.toLocalNumeric(Goods.getResourceNum(kind), 2);
	}
}

type Kinds = ReadonlySet<number>;

const ITEMS: Kinds = new Set([
	...MATERIALS,
	...STAMPS,
	GOODS.EQUIPMENT,
	GOODS.GENERAL,
	GOODS.WEAPON,
	GOODS.RARE,
	GOODS.ATTSTONE,
	GOODS.SKILL_CARD,
	GOODS.SUPER_GENERAL,
	GOODS.MAJESTY_HEAD,
	GOODS.SOLDIER_SKIN,
	GOODS.TOKEN,
	GOODS.CITYFACADE,
	GOODS.GENERAL_SKIN,
]);

/** Resources that some rewards give once for every level of the role. */
const PER_LEVEL: Kinds = new Set([
	GOODS.COIN,
	GOODS.MILITARY,
	GOODS.PRESTIGE,
	GOODS.FOOD,
	GOODS.SOULWILL,
	GOODS.ARMYSOUL,
	GOODS.CASH_GIFT,
]);

const ACTIVITY_PER_LEVEL: Kinds = new Set([
	GOODS.COIN,
	GOODS.GOLD,
	GOODS.MILITARY,
	GOODS.PRESTIGE,
	GOODS.FOOD,
	GOODS.SOULWILL,
	GOODS.TRIEDTO,
	GOODS.ORDERS,
	GOODS.PURPLE_JADE,
	GOODS.ORANGE_JADE,
	GOODS.BUN,
	GOODS.MEAT,
	GOODS.WINE,
	GOODS.EXPLOIT,
	GOODS.KAOSHANG,
	GOODS.ARMYSOUL,
	GOODS.ARMYFOOD,
	GOODS.PEARL,
	GOODS.JADE,
	GOODS.CENSER,
	GOODS.MONEYSTRING,
]);

/** Items whose own picture `getIconFile` gives. */
const ICON_ITEMS: Kinds = new Set([
	...STAMPS,
	GOODS.EQUIPMENT,
	GOODS.WEAPON,
	GOODS.GENERAL,
	GOODS.MATERIAL,
	GOODS.DRAWING,
	GOODS.REINFORCED,
	GOODS.SEAFOOD,
	GOODS.RARE,
	GOODS.ATTSTONE,
]);

/** Materials whose pictures rewards name in lower case. */
const PLAIN_MATERIALS: Kinds = new Set([
	GOODS.MATERIAL,
	GOODS.DRAWING,
	GOODS.REINFORCED,
	GOODS.STONE,
]);

/** Items that rewards count by their number. */
const NUMBERED_ITEMS: Kinds = new Set([...ELITE_FORCES, ...BOOK_MATERIALS]);

/** What rewards show as items. */
const REWARD_ITEMS: Kinds = new Set([
	...STAMPS,
	...PLAIN_MATERIALS,
	...NUMBERED_ITEMS,
	GOODS.EQUIPMENT,
	GOODS.RARE,
	GOODS.EX_DRAWING,
	GOODS.ATTSTONE,
	GOODS.SKILL_CARD,
]);

type Stocks = Readonly<Record<number, (role: App["role"]) => number>>;

const MATERIAL_STOCKS: Stocks = {
	[GOODS.BUN]: (role) => role.rewardResource.bunNum,
	[GOODS.MEAT]: (role) => role.rewardResource.meatNum,
	[GOODS.WINE]: (role) => role.rewardResource.wineNum,
	[GOODS.PEARL]: (role) => role.rewardResource.pearl,
	[GOODS.JADE]: (role) => role.rewardResource.jade,
	[GOODS.CENSER]: (role) => role.rewardResource.censer,
	[GOODS.AMBER]: (role) => role.rewardResource.amber,
	[GOODS.SAPPHIRE]: (role) => role.rewardResource.sapphire,
	[GOODS.LANGYA_JADE]: (role) => role.rewardResource.langyaJade,
};

const STOCKS: Stocks = {
	[GOODS.COIN]: (role) => role.money,
	[GOODS.GOLD]: (role) => role.gold,
	[GOODS.MILITARY]: (role) => role.geste,
	[GOODS.FOOD]: (role) => role.food,
	[GOODS.SOULWILL]: (role) => role.weaponSoul,
	[GOODS.ORDERS]: (role) => role.militaryOrder,
	[GOODS.ELITE_FORCE1]: (role) =>
		role.material.getMaterialCountByMaterialId(TALLY),
	[GOODS.BREAK_BOOK]: (role) => role.confidant.breakBookNum,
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
		desc: kind === GOODS.RARE ? "" : item.content || item.desc,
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
