/*
 * Draws one tile for each kind of cost that is cheaper at present. The rules give only a number
 * for the kind and a percentage, so name and picture come from the table here, and the percentage
 * is rewritten as a discount in tenths. The panel adds no listeners or requests of its own; what
 * it shows follows from the rules that the base class hands to `rows`.
 */
import { goalsOf } from "#cache/activity/goals";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import {
	CommonActivityPartBase,
	type PanelHead,
} from "#modules/activity/CommonActivityPartBase";
import { lang } from "#static_data/lang";
import type { Tile } from "./OfferTile";

/** Kind of discount → percentage of the usual price. */
type Rules = Readonly<Record<number, number>>;

/** Name and menu picture of what gets cheaper. */
const PRICES: Readonly<
	Record<number, readonly [name: string, picture: string]>
> = {
	// Orders are bought at this discount.
	[DISCOUNT_TYPE.BUILD_CD]: ["购买军令", "slips"],
	[DISCOUNT_TYPE.BUILD_TEAM_CD]: ["建筑加速", "building"],
	[DISCOUNT_TYPE.HUNTING_DOUBLE]: ["双倍狩猎", "bow"],
	[DISCOUNT_TYPE.HUNTING_TRIPLE]: ["三倍狩猎", "bow"],
	[DISCOUNT_TYPE.MILITARY_CD]: ["征战加速", "battle"],
	[DISCOUNT_TYPE.DRILL_GOLD]: ["元宝突飞", "helmet"],
	[DISCOUNT_TYPE.SOLDIER_REBUILD]: ["重整士兵", "spear"],
	[DISCOUNT_TYPE.TAVERN]: ["酒馆", "wine"],
	[DISCOUNT_TYPE.TRAVEL_REFRESH]: ["游历刷新", "map"],
	[DISCOUNT_TYPE.TRAVEL_DISPATCH]: ["游历派遣", "horse"],
	[DISCOUNT_TYPE.CONFIDANT_FIND_CD]: ["寻访加速", "hourglass"],
	[DISCOUNT_TYPE.CONFIDANT_HIGH_TALK]: ["红颜畅谈", "conversation"],
	[DISCOUNT_TYPE.CONFIDANT_TALK]: ["红颜交谈", "conversation"],
	[DISCOUNT_TYPE.CHILD_AWAKE_REFRESH]: ["觉醒刷新", "book"],
	[DISCOUNT_TYPE.CHILD_AWAKE_TIME_COST]: ["觉醒加速", "hourglass"],
	[DISCOUNT_TYPE.CHILD_EDUCATE_RESTUDY]: ["子女重修", "book"],
	[DISCOUNT_TYPE.CHILD_GOD]: ["子女祈福", "gift"],
	[DISCOUNT_TYPE.PLAY_JAR]: ["砸罐子", "pottery"],
	[DISCOUNT_TYPE.CHILD_ATTR_RESTUDY]: ["属性重修", "book"],
	[DISCOUNT_TYPE.CHILD_SKILL_RESTUDY]: ["技能重修", "book"],
	[DISCOUNT_TYPE.CHILD_EDUCATE_AWAKE]: ["子女觉醒", "book"],
	[DISCOUNT_TYPE.CHILD_AWAKE_SKILL]: ["觉醒技能", "book"],
	[DISCOUNT_TYPE.CHILD_AWAKE_SPECIAL]: ["觉醒奇遇", "book"],
	[DISCOUNT_TYPE.HORSE_INTERACT]: ["战马互动", "horse"],
};

/** Shows which prices are lower now. */
export class DiscountActivityView extends CommonActivityPartBase<Rules, Tile> {
	/**
	 * The heading is the same for all rules, so the parameter is left out.
	 */
	protected override head(): PanelHead {
		return { text: "活动期间，以下各项的元宝花费享受折扣" };
	}

	protected override rows(rules: Rules): Tile[] {
		// The tiles keep the order in which `goalsOf` gives the kinds.
		return goalsOf(rules).map(([kind, percentage]) => {
			// A kind that is missing from the table still gets a tile, with a general name and the
			// gift picture, so its discount isn't lost from the list.
			const [name, picture] = PRICES[Number(kind)] ?? ["其他花费", "gift"];
			// The percentage is what remains to be paid, and the text counts it in tenths: 80 is
			// shown as 8 and 75 as 7.5, so a lower number is the better offer.
			return {
				name,
				picture: `images/MenuIcon/${picture}`,
				offer: `${percentage / 10}${lang("resource.exchange.discount")}`,
			};
		});
	}
}
