/*
 * Fills a popup about one skill card: a head with the card and the player's stocks, and a list of
 * the card's sources. The head is drawn at once and again whenever goods change. The list waits
 * for links that come by a promise, so it appears later than the head. A battle result matters
 * here only when it isn't a win.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsLine } from "#core/common/GoodsLine";
import { BattleResultEnum } from "#core/enum/BattleEnum";
import {
	REWARD_GOODS_TYPE as Kind,
	type SWEEP_POP_TYPE,
} from "#core/enum/TypeEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { onGoodsChange, receive } from "#core/view/subscriptions";
import { report } from "#engine/fault";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { warn } from "#utils/ui";
import { GeneralSweepItem } from "./GeneralSweepItem";

/** Lists the foes who drop a skill card. */
export class GeneralSweepPopView extends PopView {
	override init(
		card: number,
		_kind: typeof SWEEP_POP_TYPE.SKILL_BOOK_TYPE,
	): void {
		const head = this.node.need("bg/body/head");
		const drawStocks = () => {
			head.part("held", Label).text =
				`拥有 ${app.role.material.getSkillCountById(card)}`;
			head
				.part("orders", GoodsLine)
				.show([Goods.getCostInfoNew(Kind.ORDERS, 0, app.role.militaryOrder)]);
		};
		head
			.part("card", GoodsItem)
			.setData(Goods.getCostInfo(Kind.SKILL_CARD, card));
		drawStocks();
		onGoodsChange(this, drawStocks);
		receive(this, P.S_2_C_BATTLE_DROPED_INFO, ({ win_type }) => {
			if (win_type !== BattleResultEnum.WIN) warn(lang("sweep.error.tip.1"));
		});
		// init can't wait for the promise, so a failure is caught here; otherwise it would end as
		// an unhandled rejection.
		this.list(card).catch((error) =>
			report("listing the sources of a card", error),
		);
	}

	private async list(card: number): Promise<void> {
		const links = await app.role.equipment.getSkillLinkData(card);
		// The popup may have been closed during the wait, and its nodes are touched only while it
		// is still valid.
		if (!this.isValid) return;
		this.node
			.part("bg/body/list", ShortList)
			.of(GeneralSweepItem)
			.setData(links);
		this.node.need("bg/body/empty").active = !links.length;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_SWEEP_VIEW]: GeneralSweepPopView;
	}
}
