/*
 * Shows what a demotion does to a senior seal: its look now and at level 1, the refund and the
 * pause still running. Confirming sends `C_2_S_MEDAL_REBUILD` after a question, and the view
 * closes when the answer arrives. The countdown and the check on confirming share `pauseLeft`, so
 * both go by the server's clock.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Countdown } from "#core/look/Countdown";
import { ItemCell } from "#core/look/ItemCell";
import { endWithout } from "#core/view/endWithout";
import { PopView } from "#core/view/PopView";
import { receiveOwn } from "#core/view/subscriptions";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { sealRefund } from "#rules/sealRules";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { Goods } from "#utils/Goods";
import { ask } from "#utils/spend";
import { drawSeal } from "./sealLooks";

/**
 * Seconds until the next demotion; zero or negative once the pause is over.
 */
const pauseLeft = () => app.role.medal.demotionTime - clock.serverUTCTime;

/** Counts down to when a seal may be demoted again. */
export function showDemotionPause(label: Countdown): void {
	label.run(pauseLeft, {
		format: (seconds) =>
			seconds ? `冷却 ${DateTimeUtil.downTime(seconds)}` : "",
	});
}

/** Sets a senior seal back to level 1 against a refund. */
export class GeneralSealDemotionPopView extends PopView {
	override init(id: number): void {
		const body = this.node.need("bg/body");
		// A seal without a record, or with level 0, counts as level 1.
		const levelOf = () => app.role.medal.getSeal(id)?.level || 1;
		const level = levelOf();
		const { name } = drawSeal(body.part("stand/now", ItemCell), id, level);
		drawSeal(body.part("stand/next", ItemCell), id, 1);
		const { insignia, amulets } = sealRefund(
			level,
			app.staticData.junYinEXP.json,
		);
		// The amulets get an entry only if there are some, so that no good with an amount of 0 is
		// listed.
		body
			.part("refund/goods", GoodsLine)
			.show([
				Goods.getCostInfoNew(Kind.ARMYSOUL, 0, insignia),
				...(amulets
					? [Goods.getCostInfoNew(Kind.TIGER_AMULET, 0, amulets)]
					: []),
			]);
		showDemotionPause(body.part("stand/pause", Countdown));
		// Cells and refund are worked out once for `level`. If an update changes the level they no
		// longer hold, so the view is tied to its staying the same.
		endWithout(this, () => levelOf() === level, EventEnum.EQUIP_MEDAL_UPDATE);
		const buttons = body.part("buttons", ConfirmRow);
		buttons.confirmText = lang("seal.intensify.demotion");
		// The pause is read on confirming and not on opening, so one that runs out meanwhile no
		// longer blocks. A string is the refusal, an object the question with its action.
		buttons.onConfirm(() =>
			ask(() =>
				pauseLeft() > 0
					? lang("seal.demotion.tip2")
					: {
							question: `${lang("seal.demotion.tip0", name)}\n${lang("seal.demotion.tip1")}`,
							run: () => send(P.C_2_S_MEDAL_REBUILD, { medal_id: id }),
						},
			),
		);
	}

	override onLoad(): void {
		receiveOwn(this, P.S_2_C_MEDAL_REBUILD, () => this.disposeSelf());
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_SEAL_DEMOTION_VIEW]: GeneralSealDemotionPopView;
	}
}
