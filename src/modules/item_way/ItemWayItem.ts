/*
 * Fills one row of the list by the kind of way it is given. A link with an npcId goes to DropWay
 * and the elite type to EliteWay, and each of them takes charge of the row's button; other ways
 * are drawn from WAY_KINDS, whose go() answers the tap.
 */
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { REWARD_GOODS_TYPE as Kind, SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { PushButton } from "#core/look/PushButton";
import { receive } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { showReward } from "#utils/rewardNotice";
import { DropWay } from "./DropWay";
import { EliteWay } from "./EliteWay";
import { type ItemWay, WAY_KINDS } from "./itemWays";

/** One way to an item: a foe who drops it, an elite campaign, a purchase or the draws. */
export class ItemWayItem extends ListItem<ItemWay> {
	override setData(way: ItemWay): void {
		const button = this.node.part("go_btn", PushButton);
		if ("npcId" in way)
			this.content("battleNode").ensure(DropWay).show(way, button);
		else if (way.type === SWEEP_POP_TYPE.ELITE)
			this.content("eliteNode").ensure(EliteWay).show(way.id, button);
		else {
			const kind = WAY_KINDS[way.type];
			// The table is partial; a type without an entry leaves the row untouched.
			if (!kind) return;
			const content = this.content("singleNode");
			content.part("name", Label).text = lang(kind.text);
			content.part("icon", Sprite).replaceBy(kind.icon());
			button.text = lang(kind.button);
			// A kind without a level counts as 0 and is open to everybody; with level 100, a role
			// of level 99 gets a button that isn't ready.
			button.isReady = app.role.level >= (kind.level ?? 0);
			button.onClick(() => kind.go(way));
			if (way.cost) this.reportPurchases(way.id);
		}
	}

	/** The list covers the slot that the material goes into. */
	private reportPurchases(id: number): void {
		receive(this, P.S_2_C_BUY_EQUIPMENT, ({ ret }) => {
			// The reward is put together from the way's id and an amount of 1, as one purchase
			// brings one piece.
			if (ret === ServerRetEnum.SUCCESS) showReward(Kind.EQUIPMENT, id, 1);
		});
	}

	private content(name: string) {
		const node = this.node.need(name);
		node.active = true;
		return node;
	}
}
