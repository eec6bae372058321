/*
 * Asks the player to confirm a rush through the floors already passed and shows what it should
 * pay. Confirming only sends the request. The server's answer closes the window, and on success
 * the rewards it names are shown in a window of their own.
 */
import { GoodsRow } from "#core/common/GoodsRow";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { tellOutcome } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { describeRewards } from "#utils/describeRewards";
import { openView } from "#utils/ui";
import { accumulatedRewards } from "./rewards";

/** Confirms a rush, which pays the passed floors once more. */
export class TowerRefreshView extends PopView {
	/** The floors below `floor` are rushed. */
	override init(floor: number, rushes: number): void {
		const { node } = this;
		// The last floor that is rushed. With `floor` 8 the question names floors 1 to 7 and the
		// request carries 7.
		const layerId = floor - 1;
		node.part("bg/body/question", Label).text =
			`扫荡第1至${layerId}层，可获得以下奖励`;
		// Takes `floor` and not layerId, because accumulatedRewards counts the floors below its
		// argument.
		node
			.part("bg/body/reward_list", GoodsRow)
			.show(describeRewards(accumulatedRewards(floor)));
		node.part("bg/body/left", Label).text = `今日免费次数：${rushes}`;
		node
			.part("bg/body/buttons", ConfirmRow)
			.onConfirm(() => send(P.C_2_S_AUTORUSH_TOWER_EXCHANGE, { layerId }));
	}

	override onLoad(): void {
		tellOutcome(
			P.S_2_C_AUTORUSH_TOWER_EXCHANGE,
			({ ret, leftfreeRushNum, layReward }) => {
				// Closes on any answer, a refusal included.
				app.ui.hide(V.TOWER_REFRESH_VIEW);
				if (ret === 0 && leftfreeRushNum !== 1)
					events.emit(EventEnum.TOWER_DISABLE_REFRESH_BTN);
				// Shows the layReward that the server sent, not the preview worked out in init.
				if (ret === 0) openView(V.COMMON_REWARD_UI, describeRewards(layReward));
			},
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.TOWER_REFRESH_VIEW]: TowerRefreshView;
	}
}
