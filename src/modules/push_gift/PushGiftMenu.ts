import { PUSH_GIFT_TYPE } from "#core/enum/ActivityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { SHOW_DOWN_TIME_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { openView } from "#utils/ui";

interface Spot {
	readonly x: number;
	readonly y: number;
}

/** The windows of the gifts, by the node that leads to them. */
const GIFTS = [
	["level", PUSH_GIFT_TYPE.LEVEL, V.PUSH_GIFT_VIEW],
	["rule", PUSH_GIFT_TYPE.RULE, V.SUPREMACY_PUSH_GIFT_VIEW],
] as const;

/** Gifts that are cheaper for some hours: one way for each kind that is on offer. */
export class PushGiftMenu extends Component {
	override onLoad(): void {
		for (const [name, , view] of GIFTS)
			this.node.part(name, Button).onClick(() => openView(view));
		listen(this, EventEnum.PUSH_GIFT_INFO, () => this.draw());

		this.draw();
	}

	/** Where gifts fly to that the player has put aside. */
	get levelWorldPos(): Spot {
		return middleOf(this.node.need("level"));
	}

	get ruleWorldPos(): Spot {
		return middleOf(this.node.need("rule"));
	}

	private draw(): void {
		const { curPushGiftMap } = app.role.activity;
		for (const [name, kind] of GIFTS) {
			// The first one ends first.
			const end = curPushGiftMap.get(kind)?.[0]?.time ?? 0;
			const left = () => end - clock.serverUTCTime;
			const button = this.node.need(name);
			button.active = left() > 0;
			button.part("time", Countdown).run(left, {
				format: (seconds) =>
					DateTimeUtil.downTime(seconds, SHOW_DOWN_TIME_TYPE.COLON, false),
				onEnd: () => this.draw(),
			});
		}
	}
}

const middleOf = (node: SceneNode): Spot => node.toWorld({ x: 0, y: 0 });
