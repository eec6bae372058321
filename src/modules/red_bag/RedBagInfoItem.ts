/*
 * Draws one row of the red bag list and lets the player grab a share. `stateOf` derives one of
 * four states from the bag's numbers and the server's clock, and `setData` shows the parts that
 * belong to it. A click on the row or on its button leads to `grab`, which checks the bag again
 * before it asks the player.
 */
import { ColorConfig } from "#core/config/ColorConfig";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { Countdown } from "#core/look/Countdown";
import { colorText } from "#core/look/colors";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { whileRulesHold } from "#modules/activity/watchRules";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { ask } from "#utils/spend";

export type RedBag = ReceivedRecord<
	typeof P.S_2_C_RED_PACKETS_INFO
>["redPackets"][number];

const SHARES_COLOR = "#ffffdd";

/**
 * The order of the checks decides: with `myNum` 5 and `leftNum` 0 a bag is grabbed, not empty, and
 * one without shares is empty even before its hour. A bag that starts this very second is open.
 */
export function stateOf({ myNum, leftNum, startTime }: RedBag) {
	if (myNum > 0) return "grabbed";
	if (!leftNum) return "empty";
	return startTime <= clock.serverUTCTime ? "open" : "waiting";
}

/** One red bag: waiting for its hour, open, empty, or grabbed. */
export class RedBagInfoItem extends ListItem<RedBag> {
	override setData(bag: RedBag): void {
		const { node } = this;
		const state = stateOf(bag);
		const [icon = ""] = Goods.getRewardIconPathAndNameAndCount(
			bag.type,
			bag.num,
		);
		node.part("tip2", Label).text = bag.name + lang("redEnvelopeList:text11");
		node.part("icon", Sprite).replaceBy(icon);
		node.part("left", Label).setFields({
			text: `${lang("red.bag.have")}${bag.leftNum}/${bag.num}`,
			color: bag.leftNum ? SHARES_COLOR : colorText(ColorConfig.RED),
		});
		node.need("bag").opacity =
			state === "open" || state === "waiting" ? 255 : 110;
		node.need("btn_get").active = state === "open";
		node.need("sp0").active = state === "grabbed";
		node.need("sp1").active = state === "empty";
		node.need("downCDNode").active = state === "waiting";
		node.part("sp0/lb_reward", Label).text = `+${bag.myNum}`;
		// The row may have shown a waiting bag before, so its countdown has to be stopped when the
		// new one isn't waiting.
		const countdown = node.part("downCDNode/lbDes", Countdown);
		if (state === "waiting")
			countdown.until(bag.startTime, {
				// The row doesn't open by itself: the list is asked for again, and its answer
				// draws the new state.
				onEnd: () => send(P.C_2_S_RED_PACKETS_INFO, {}),
			});
		else countdown.stop();
		node.ensure(Button).onClick(() => grab(bag));
		node.part("btn_get", Button).onClick(() => grab(bag));
	}
}

function grab(bag: RedBag): void {
	const { index } = bag;
	ask(
		whileRulesHold(ACTIVITY_TYPE.HONGBAO, () => {
			// The clock is read when this runs, not when the row was drawn, so a bag whose hour
			// has come since gets through. A returned text is the refusal; the object holds the
			// question and what follows it.
			if (clock.serverUTCTime < bag.startTime)
				return lang("redEnvelopeList:text14");
			if (bag.myNum > 0) return lang("redbag.tip.2");
			if (!bag.leftNum) return lang("redEnvelope.overtext1");
			return {
				question: lang("redbag.tip.3"),
				target: index,
				run: () => send(P.C_2_S_RED_PACKETS_GRAB, { index }),
			};
		}),
	);
}
