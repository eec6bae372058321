/*
 * Lists the red bags and keeps them up to date. Opening the view, a new day and an answer to a
 * grab all lead to `load`, and the reply to that request goes to `draw`, which fills the list and
 * shows whether all bags are over. A failed grab gives a warning, while the goods won arrive in a
 * message of their own and open the reward window.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import { onNewDay, receive, tellOutcome } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { DataScrollList } from "#engine/DataScrollList";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { openView, warn } from "#utils/ui";
import { type RedBag, RedBagInfoItem, stateOf } from "./RedBagInfoItem";

/** Seconds after its start for which a bag is the current one. */
const FRESH = 600;

const load = () => send(P.C_2_S_RED_PACKETS_INFO, {});

/** The red bags of the day. */
export class RedBagPopView extends PopView {
	override onLoad(): void {
		this.node
			.part("bg/btn_desc", Button)
			.onClick(() => openView(V.RED_BAG_DESC_VIEW));
		receive(this, P.S_2_C_RED_PACKETS_INFO, ({ redPackets }) =>
			this.draw(redPackets),
		);
		tellOutcome(P.S_2_C_RED_PACKETS_GRAB, ({ ret }) => {
			if (ret) warn(lang("redEnvelope.overtext1"));
		});
		// What is left of the bags only their list tells.
		receive(this, P.S_2_C_RED_PACKETS_GRAB, load);
		tellOutcome(P.S_2_C_RED_PACKETS_REWARD_INFO, ({ type, num }) =>
			openView(V.COMMON_REWARD_UI, Goods.getCostInfo(type, num)),
		);
		onNewDay(this, load);
		new SingleRequest(this).run(load);
	}

	private draw(bags: readonly RedBag[]): void {
		const list = this.node.part("bg/list", DataScrollList).of(RedBagInfoItem);
		// Has to be read before `setData` fills the list. Later updates don't scroll, so the
		// player keeps his place.
		const isFirst = !list.data.length;
		list.setData(bags);
		this.node.need("bg/over").active = !bags.some((bag) =>
			["open", "waiting"].includes(stateOf(bag)),
		);
		// The list scrolls to two rows before this bag: index 5 gives row 3, index 1 gives row 0.
		// With no such bag among 8, it goes to row 6.
		const bag = getCurRedBag(bags) ?? getNextRedBag(bags);
		// The bag before it may still have shares.
		if (isFirst)
			list.scrollToItem(
				Math.max(0, (bag ? bags.indexOf(bag) : bags.length) - 2),
			);
	}
}

/** Of the bags that have just begun, the latest. */
function getCurRedBag(bags: readonly RedBag[]): RedBag | undefined {
	// At a time of 1000, bags that started from 400 to 1000 count, both ends included.
	const now = clock.serverUTCTime;
	// `filter` makes a new array, so sorting leaves `bags` in the order that `draw` needs for its
	// index.
	return bags
		.filter(({ startTime }) => now - FRESH <= startTime && startTime <= now)
		.sort((a, b) => b.startTime - a.startTime)[0];
}

function getNextRedBag(bags: readonly RedBag[]): RedBag | undefined {
	return bags
		.filter(({ startTime }) => startTime >= clock.serverUTCTime)
		.sort((a, b) => a.startTime - b.startTime)[0];
}
