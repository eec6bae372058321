/*
 * Holds functions that open views with sample arguments, under the views' names. A suffix after a
 * dot marks a further sample of the same view, and null stands where there is nothing to open.
 * `satisfies` checks the entries against `Samples` and still keeps the exact keys.
 */
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { openTabIfAllowed, openView } from "#utils/ui";

const RULES = "每日五点重置次数。\n等级越高，奖励越丰厚。";
/**
 * Given where a view takes a callback: it does nothing and answers true.
 */
const ignore = () => true;
/**
 * A function, so that goods are made when a sample opens and not on import. The sample `many`
 * calls it 13 times, which gives 13 × 3 = 39 goods.
 */
const rewards = () => [
	Goods.getCostInfoNew(Kind.GOLD, 0, 200),
	Goods.getCostInfoNew(Kind.COIN, 0, 120_000),
	Goods.getCostInfoNew(Kind.FOOD, 0, 8000),
];

export default {
	// The last argument turns the chosen number into a text: 3 fills in 60 and 3.
	ADJUST_NUM_UI1: () =>
		openView(V.ADJUST_NUM_UI1, 10, ignore, (count) =>
			lang("borrow.arrow.buy.times.info", 20 * count, count),
		),
	COMMON_ADJUST_ITEM_NUM_VIEW: () =>
		openView(V.COMMON_ADJUST_ITEM_NUM_VIEW, 10, 20, ignore, (picker) =>
			picker.setItemDetail({ type: Kind.FOOD, ident: 0, value: 1000 }),
		),
	// A frame: the samples of the views that stand in it show it.
	COMMON_DIALOG_VIEW: null,
	COMMON_HELP_MIDDLE_UI: () => openView(V.COMMON_HELP_MIDDLE_UI, "规则", RULES),
	COMMON_HELP_SMALL_UI: () => openView(V.COMMON_HELP_SMALL_UI, "规则", RULES),
	COMMON_REWARD_UI: () => openView(V.COMMON_REWARD_UI, rewards()),
	"COMMON_REWARD_UI.many": () =>
		openView(V.COMMON_REWARD_UI, Array.from({ length: 13 }, rewards).flat()),
	COMMON_VIEW: () => openTabIfAllowed(MOUDLE_TYPE.MODULE_SUPREMACY),
	// The view manager shows it while other views load.
	LOADING_VIEW: null,
	MESSAGE_BOX_VIEW: () =>
		openView(V.MESSAGE_BOX_VIEW, { content: "确定要离开吗？" }),
	MESSAGE_BOX_WITH_ITEMS_VIEW: () =>
		openView(V.MESSAGE_BOX_WITH_ITEMS_VIEW, {
			content: "确定要消耗这些物资吗？",
			items: [{ type: Kind.COIN, ident: 0, num0: 5000, num1: 1200 }],
		}),
	RES_WAY_VIEW: () => openView(V.RES_WAY_VIEW, Kind.COIN),
} satisfies Samples;
