/*
 * Lists the affairs of one child's city, with the points left for work and the step to the next
 * quarter. The child given to `init` must be there before `onLoad`, which draws at once and again
 * whenever the city or the goods change. The next button merely emits an event; the city view
 * behind it asks and pays.
 */
import type { ChildData } from "#cache/child/ChildData";
import { GoodsLine } from "#core/common/GoodsLine";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { REQUIREMENT_TYPE as Affair } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { events } from "#framework/events";
import { CITY_AFFAIRS, WORK_POINTS, WORK_PRICE } from "#rules/childCityRules";
import { ChildCityAffairsItem } from "./ChildCityAffairsItem";
import { nextStepOf, obstacleOf } from "./quarters";

/** The six affairs of a child's city. */
export class ChildCityAffairsPopView extends PopView {
	private child!: ChildData;
	private wanted = 0;

	/** `wanted` is the affair that the player is looking for. */
	override init(child: ChildData, wanted = 0): void {
		this.child = child;
		this.wanted = wanted;
	}

	override onLoad(): void {
		onTaps(this.node, {
			btnNext: () => events.emit(EventEnum.CHILD_CLICK_NEXT_QUARTER),
		});
		listen(this, EventEnum.CHILD_UPDATE_CITY_INFO, () => this.draw());
		// The quarter of another child may end while this window is open, so the governor is
		// compared before closing.
		listen(this, EventEnum.CHILD_NEXT_QUARTER, (governor) => {
			if (governor === this.child) this.disposeSelf();
		});
		onGoodsChange(this, () => this.draw());
		this.draw();
	}

	override start(): void {
		// Sent after `onLoad` has drawn, since the rows know their affairs only from then on. A
		// `wanted` of 0 marks nothing.
		if (this.wanted)
			events.emit(EventEnum.CHILD_CITY_AFFAIRS_TASK_STATUS, {
				type: this.wanted,
				status: true,
			});
	}

	private draw(): void {
		const { node, child } = this;
		// Rows and affairs are matched by position, so the order of the nodes must follow
		// `CITY_AFFAIRS`.
		for (const [i, row] of node.all(ChildCityAffairsItem).entries())
			row.initItem(child, CITY_AFFAIRS[i] ?? 0);
		partOf(node, "btnNext", PushButton).setFields(nextStepOf(child));
		const points = child.getAffairVal(Affair.ACTION);
		partOf(node, "action", ProgressBar).show(
			points,
			CommonConfig.CHILD_MAX_ACTION_VAL,
		);
		partOf(node, "price", GoodsLine).showPrice(WORK_PRICE);
		// Without enough points for one round of work the price in gold takes the place of the
		// obstacle text.
		const isTired = points < WORK_POINTS;
		partOf(node, "obstacle", Label).text = obstacleOf(child);
		showNodes(node, { fee: isTired, obstacle: !isTired });
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_CITY_AFFAIRS_VIEW]: ChildCityAffairsPopView;
	}
}
