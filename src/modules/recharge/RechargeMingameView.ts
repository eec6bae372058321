/*
 * Opens the recharge list with the mini-game's own tiers. Outside a mini-game `undefined` goes up
 * to the base `init`, whose default then supplies the usual tiers.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { partOf } from "#core/view/lookup";
import { Align } from "#engine/Align";
import { RechargeView } from "./RechargeView";

/** The tiers of gold that a mini-game's host sells. */
export class RechargeMingameView extends RechargeView {
	override init(): void {
		const { isMiniGame, miniGameGap } = MinGameCtl.instance;
		super.init(isMiniGame ? MinGameCtl.instance.minGamePayConfig : undefined);
		const close = partOf(this.node, "btnClose", Align);
		// Added to the margin already set; an unset one counts as 0.
		close.right = (close.right ?? 0) + miniGameGap;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.RECHARGE_MINGAME_VIEW]: RechargeMingameView;
	}
}
