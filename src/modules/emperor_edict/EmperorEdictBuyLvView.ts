/*
 * Sells levels of the pass: the picker sets how many, and draw shows the level they lead to, their
 * rewards and the price. The button only sends the request. Its outcome is read from the next
 * PASSPORT_INFO event, by comparing the pass with the level noted when the window opened.
 */
import { passGoods } from "#cache/emperor_edict/passGoods";
import { GoodsItem } from "#core/common/GoodsItem";
import { PayButton } from "#core/common/PayButton";
import { EventEnum } from "#core/enum/EventEnum";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { NumberPicker } from "#core/look/NumberPicker";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { endWithRules } from "#modules/activity/watchRules";
import { answeredRequest } from "#network/Asked";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { tellRefusal } from "#utils/refusal";
import { toast } from "#utils/ui";

/** Sells levels of the pass for gold, and shows what they bring. */
export class EmperorEdictBuyLvView extends PopView {
	/** The level when the window opened. */
	private level = 0;

	override onLoad(): void {
		const pass = app.role.emperorEdict;
		this.level = pass.level;
		this.picker.onChange(() => this.draw());
		listen(this, EventEnum.PASSPORT_INFO, () => {
			// Any rise counts as success and closes the window, even one that wasn't bought here.
			// An unchanged level is a refusal only if the event answers the purchase; other events
			// are passed over.
			if (pass.level > this.level) {
				toast(`战令已升至${pass.level}级`);
				this.disposeSelf();
			} else if (answeredRequest(P.C_2_S_PASSPORT_BUY_LEVEL)) tellRefusal();
		});
		endWithRules(this, ACTIVITY_TYPE.PASSPORT);
		const { maxLevel } = app.staticData.passPortData;
		// Only the missing levels can be bought: at level 58 of 60 the bounds are 1 and 2. At the
		// highest level the upper bound is 0. The bounds must be set before draw reads the picker.
		this.picker.setBounds(1, maxLevel - pass.level);
		this.draw();
	}

	private get picker(): NumberPicker {
		return this.node.part("bg/body/count", NumberPicker);
	}

	private draw(): void {
		const pass = app.role.emperorEdict;
		const body = this.node.need("bg/body");
		const num = this.picker.value;
		body.part("levels", Label).text =
			`${pass.level}级 → ${pass.level + num}级，可领取以下奖励`;
		body
			.part("rewards", DataScrollList)
			.of(GoodsItem)
			.setData(passGoods(pass.getRewardsBuyGet(num).flat()));
		// The offer holds the number of this drawing, so each change of the picker must draw
		// again. Three levels at a costMark of 100 cost 300; with a number of 0 a message takes
		// the place of the price.
		body.part("foot/btn_buy", PayButton).offer(() =>
			num
				? {
						price: num * pass.costMark,
						run: () => send(P.C_2_S_PASSPORT_BUY_LEVEL, { num }),
					}
				: "战令已达最高等级",
		);
	}
}
