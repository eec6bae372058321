import { GoodsLine } from "#core/common/GoodsLine";
import { ViewModule as V } from "#core/enum/ViewModule";
import { RowFrame } from "#core/look/RowFrame";
import { partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { stepsOf } from "#static_data/EventHitJson";
import type { EventHitRow } from "#static_data/Tables";
import { describeRewards } from "#utils/describeRewards";
import { bonusOf } from "./combos";
import { showStep } from "./eventKinds";

interface Combo {
	readonly row: EventHitRow;
	/** Events of it that have been taken. */
	readonly done: number;
}

/** Events that bring more when they are taken in this order. */
export class DoubleHitRow extends ListItem<Combo> {
	override setData({ row, done }: Combo): void {
		const { node } = this;
		const steps = stepsOf(row);
		for (const [place, step] of node.need("steps").nodes.entries()) {
			const kind = steps[place];
			step.active = !!kind;
			if (kind) showStep(step, kind, place < done);
		}
		node.part("rewards", GoodsLine).show(describeRewards(row.Reward));
		node.part("bonus", Label).text = bonusOf(row);
		node.ensure(RowFrame).isChosen = done > 0;
	}
}

/** All runs of events; those that are under way come first. */
export class ChildDoubleHitUI extends PopView {
	/** `chain`: the ids of the events that were taken last. */
	override init(chain: readonly number[] = []): void {
		const { awakeJson, eventHitJson } = app.staticData;
		const kinds = chain.map((id) => awakeJson.getItemById(id)?.effectType);
		const combos = eventHitJson.rows.map((row) => {
			const steps = stepsOf(row);
			const isRunning = kinds.every((kind, place) => steps[place] === kind);
			return { row, done: isRunning ? kinds.length : 0 };
		});
		partOf(this.node, "list", RecyclingList)
			.of(DoubleHitRow)
			.setData(combos.sort((a, b) => b.done - a.done));
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_DOUBLE_HIT_VIEW]: ChildDoubleHitUI;
	}
}
