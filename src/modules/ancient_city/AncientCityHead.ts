/*
 * Shows two counters from the shared AncientCity state and offers to buy more explorations. It
 * redraws itself through onRise and when times have been bought; updateData is public so that the
 * window around it can redraw it too.
 */
import { AncientCity } from "#cache/AncientCity";
import { EventEnum } from "#core/enum/EventEnum";
import { listen, onRise } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import { MERCHANTS_A_DAY } from "#rules/ancientRules";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";

/** The explorations and the merchants that are left today. */
export class AncientCityHead extends Component {
	override onLoad(): void {
		this.node
			.part("btn_add", Button)
			.onClick(() => AncientCity.instance.buyExploreTime());
		listen(this, EventEnum.ON_ANCIENT_BUY_TIMES, () => this.updateData());
		onRise(this, () => this.updateData());
	}

	updateData(): void {
		const { leftTimes, enterData } = AncientCity.instance;
		this.node.part("today", RichText).text = lang(
			"dialog.ancientCity.text45",
			StringUtil.green(leftTimes),
		);
		// Without enterData no merchant counts as met, so the full MERCHANTS_A_DAY is shown.
		this.node.part("merchants", RichText).text =
			lang("ancientCity.merchant_times") +
			StringUtil.green(MERCHANTS_A_DAY - (enterData?.merchantNum ?? 0));
	}
}
