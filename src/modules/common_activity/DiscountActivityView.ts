import { goalsOf } from "#cache/activity/goals";
import { DISCOUNT_TYPE as Discount } from "#core/enum/TypeEnum";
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
	[Discount.BUILD_CD]: ["购买军令", "slips"],
	[Discount.BUILD_TEAM_CD]: ["建筑加速", "building"],
	[Discount.HUNTING_DOUBLE]: ["双倍狩猎", "bow"],
	[Discount.HUNTING_TRIPLE]: ["三倍狩猎", "bow"],
	[Discount.MILITARY_CD]: ["征战加速", "battle"],
	[Discount.DRILL_GOLD]: ["元宝突飞", "helmet"],
	[Discount.SOLDIER_REBUILD]: ["重整士兵", "spear"],
	[Discount.TAVERN]: ["酒馆", "wine"],
	[Discount.TRAVEL_REFRESH]: ["游历刷新", "map"],
	[Discount.TRAVEL_DISPATCH]: ["游历派遣", "horse"],
	[Discount.CONFIDANT_FIND_CD]: ["寻访加速", "hourglass"],
	[Discount.CONFIDANT_HIGH_TALK]: ["红颜畅谈", "conversation"],
	[Discount.CONFIDANT_TALK]: ["红颜交谈", "conversation"],
	[Discount.CHILD_AWAKE_REFRESH]: ["觉醒刷新", "book"],
	[Discount.CHILD_AWAKE_TIME_COST]: ["觉醒加速", "hourglass"],
	[Discount.CHILD_EDUCATE_RESTUDY]: ["子女重修", "book"],
	[Discount.CHILD_GOD]: ["子女祈福", "gift"],
	[Discount.PLAY_JAR]: ["砸罐子", "pottery"],
	[Discount.CHILD_ATTR_RESTUDY]: ["属性重修", "book"],
	[Discount.CHILD_SKILL_RESTUDY]: ["技能重修", "book"],
	[Discount.CHILD_EDUCATE_AWAKE]: ["子女觉醒", "book"],
	[Discount.CHILD_AWAKE_SKILL]: ["觉醒技能", "book"],
	[Discount.CHILD_AWAKE_SPECIAL]: ["觉醒奇遇", "book"],
	[Discount.HORSE_INTERACT]: ["战马互动", "horse"],
};

/** Shows which prices are lower now. */
export class DiscountActivityView extends CommonActivityPartBase<Rules, Tile> {
	protected override head(): PanelHead {
		return { text: "活动期间，以下各项的元宝花费享受折扣" };
	}

	protected override rows(rules: Rules): Tile[] {
		return goalsOf(rules).map(([kind, percentage]) => {
			const [name, picture] = PRICES[Number(kind)] ?? ["其他花费", "gift"];
			return {
				name,
				picture: `images/MenuIcon/${picture}`,
				offer: `${percentage / 10}${lang("resource.exchange.discount")}`,
			};
		});
	}
}
