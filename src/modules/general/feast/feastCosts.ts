import type { GeneralData } from "#cache/general/GeneralData";
import { MavoPath } from "#config/MavoPath";
import { app } from "#framework/app";
import { type FeastFood, servingsFor } from "#rules/trainingRules";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import type { GoodsPrice } from "#utils/price";

const foods = () => app.role.general.costItemsData;

/** By `FEAST_COST_TYPE`: the key of the food's name, and its stock. */
const FOODS = [
	["dialog.epiphqny.text1", () => foods()?.bun_num],
	["dialog.epiphqny.text2", () => foods()?.meat_num],
	["dialog.epiphqny.text3", () => foods()?.wine_num],
	["seatrade.money", () => app.role.money],
	["dialog.award.reward", () => foods()?.reward_order],
] as const;

export const foodName = ({ type }: FeastFood) => lang(FOODS[type][0]);

/** The food that fills the rest of his command level. */
export function foodPrice(general: GeneralData, food: FeastFood): GoodsPrice {
	const row = app.staticData.armiesLevel.getItemById(general.countrol_level);
	const missing = (row?.exp ?? 0) - (general.feast_data?.exp ?? 0);
	return {
		kind: food.kind,
		amount: servingsFor(food, missing),
		owned: () => FOODS[food.type][1]() ?? 0,
		refusal: foodName(food) + lang("dialog.awardNew.text5"),
	};
}

/** Above this command level, senior feasts take the finer materials. */
export const FINER_ABOVE = 300;

/** For each of the four costs: the number of its picture, and its stock. */
const MATERIALS = [
	[6, () => foods()?.pearl],
	[7, () => foods()?.jade],
	[8, () => foods()?.censer],
	[15, () => app.role.resourcesInfo?.rewardBook],
] as const;
const FINER_MATERIALS = [
	[9, () => foods()?.amber],
	[10, () => foods()?.sapphire],
	[11, () => foods()?.langyaJade],
	[16, () => app.role.resourcesInfo?.jiuXi],
] as const;

export interface SeniorCost extends GoodsPrice {
	readonly icon?: string;
}

/** What his next senior feast takes. */
export function seniorCosts({ countrol_level }: GeneralData): SeniorCost[] {
	const level = countrol_level + 1;
	const row = app.staticData.seniorArmiesLevel.itemsJson.get(level);
	const materials = level > FINER_ABOVE ? FINER_MATERIALS : MATERIALS;
	return (row?.Cost ?? []).map(({ costType: kind, value }, slot) => {
		const [picture, stock] = materials[slot] ?? [];
		return {
			kind,
			amount: value,
			icon: picture && `${MavoPath.ICON_UI}d784_${picture}.png`,
			owned: () => stock?.() ?? Goods.getResourceNum(kind),
			refusal: lang("dialog.awardNew.text5"),
		};
	});
}
