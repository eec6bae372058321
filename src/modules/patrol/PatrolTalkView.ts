/*
 * Shows the words of somebody on patrol and the goods he offers. The button only sends the
 * request; the window stays until the event tells that this NPC is gone, then shows the gains if
 * he was met, and closes. The goods are worked out anew for the drawing and for the notices, at
 * the role's level of that moment.
 */
import type { PatrolNpc } from "#cache/Patrol";
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { followLevels, listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { showGain } from "#utils/rewardNotice";

/** A few words with somebody who walks in the city, and what he has for his lord. */
export class PatrolTalkView extends PopView {
	/** Prefab of one kind of goods. */
	_itemPfb: Element | null = null;

	private ident = 0;

	override init({ ident }: PatrolNpc): void {
		this.ident = ident;
	}

	override onLoad(): void {
		const { node, ident } = this;
		node
			.part("bg/take_btn", Button)
			.onClick(() => send(P.C_2_S_PATROL_NPC_REWARD, { ident }));
		// Hooked up before the table is read, so the window also closes for an NPC without a row.
		listen(this, EventEnum.ON_PATROL_NPC_REMOVE, (gone) => {
			if (gone.ident !== ident) return;
			if (gone.isMet) for (const info of this.goods) showGain(info);
			this.disposeSelf();
		});
		const row = app.staticData.patrol.getNpcInfo(ident);
		if (!row) return;
		node.part("bg/title", Label).text = row.name;
		node.part("bg/content", Label).text = row.content;
		node.part("bg/person/picture", Sprite).path =
			`images/GeneralScroll/npc${row.iconClass}`;
		// Some amounts grow with the role's level, so a new level draws them again.
		followLevels(this, () => this.drawRewards());
	}

	private get goods(): CostInfoData[] {
		const { Reward = [] } = app.staticData.patrol.getNpcInfo(this.ident) ?? {};
		return Reward.map(({ costType, value, num, multiplyLv }) => {
			const info = Goods.getCostInfo(costType, value, num);
			// With multiplyLv set, a num of 5 at level 30 becomes 150.
			if (multiplyLv) info.num *= app.role.level;
			return info;
		});
	}

	private drawRewards(): void {
		const rewards = this.node.need("bg/rewards");
		// Without this, each redraw would add the same goods again.
		rewards.clear();
		for (const info of this.goods)
			if (this._itemPfb)
				rewards
					.addChild(instantiate(this._itemPfb))
					.ensure(GoodsItem)
					.setData(info);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.PATROL_TALK_VIEW]: PatrolTalkView;
	}
}
