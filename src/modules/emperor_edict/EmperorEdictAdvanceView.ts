/*
 * Shows what the senior line brings and sells it for real money. Whether it is owned already, as
 * init was told, decides the button's text and whether a tap warns or starts the payment. Starting
 * the payment changes nothing here: the recharge message from the server later brings either a
 * warning or a toast, and only success closes the window.
 */
import { SENIOR_PRIZE } from "#cache/emperor_edict/PassLevels";
import { passGoods } from "#cache/emperor_edict/passGoods";
import { GoodsItem } from "#core/common/GoodsItem";
import { GOLD_PER_YUAN } from "#core/config/payTiers";
import { PAY_ACTIVITY_TYPE } from "#core/enum/ActivityEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { receive } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { app } from "#framework/app";
import { endWithRules } from "#modules/activity/watchRules";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang, langById } from "#static_data/lang";
import { toast, warn } from "#utils/ui";
import { goodsOfLine } from "./EmperorEdictPreviewView";

/**
 * The id of the text that the button shows once the line is owned.
 */
const BOUGHT = 7239;

/** Sells the senior line of the pass. */
export class EmperorEdictAdvanceView extends PopView {
	private isOwned = false;

	/**
	 * Any number above 0 counts as owned; without an argument the line is for sale.
	 */
	override init(senior = 0): void {
		this.isOwned = senior > 0;
	}

	override onLoad(): void {
		endWithRules(this, ACTIVITY_TYPE.PASSPORT);
		const { emperorEdict: pass, pay } = app.role;
		const { sRewards } = pass.levels;
		// The goods filed under SENIOR_PRIZE come first, followed by those that goodsOfLine adds
		// up from the levels above 0.
		this.node
			.part("bg/rewards", DataScrollList)
			.of(GoodsItem)
			.setData([
				...passGoods(sRewards.get(SENIOR_PRIZE)),
				...goodsOfLine(sRewards),
			]);
		const buy = this.node.part("bg/btn_buy", PushButton);
		buy.isReady = !this.isOwned;
		// The price is kept in gold and shown in yuan. If 10 gold made a yuan, a costGold of 680
		// would read ￥68.
		buy.text = this.isOwned
			? langById(BOUGHT)
			: `￥${pass.costGold / GOLD_PER_YUAN} 解锁`;
		buy.onClick(() =>
			this.isOwned
				? warn(lang("passport.unlock.success"))
				: pay.goToPay(PAY_ACTIVITY_TYPE.PAY_PASSPORT),
		);
		receive(this, P.S_2_C_PASSPORT_RECHARGE, ({ senior }) => {
			// After a failure the window stays open, so the player can try again.
			if (!senior) return warn(lang("passport.unlock.fail"));
			toast(lang("passport.unlock.success"));
			this.disposeSelf();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.EMPEROR_EDICT_ADVANCE_VIEW]: EmperorEdictAdvanceView;
	}
}
