import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { SOULS, type Soul } from "#rules/soulRules";
import { Goods } from "#utils/Goods";

export type SoulValues = Readonly<Record<Soul, number>>;

/** One of the five souls with its level, and how far the next one is. */
export class SoulColumn extends Component {
	soul: Soul = "dragon";
	/** It has reached its highest level. */
	isFull = false;

	/** With the values before, it also shows the gain. */
	show(values: SoulValues | undefined, before?: SoulValues): void {
		const { node, soul } = this;
		const { souls } = app.staticData;
		const kind = SOULS[soul];
		const value = values?.[soul] ?? 0;
		const level = souls.getSoulLevel(kind, value);
		node.part("cell", GoodsItem).setData(Goods.getCostInfo(kind, 1));
		node.part("level", Label).text = `${level}级`;

		const from = souls.getLevelValue(kind, level) ?? 0;
		const to = souls.getLevelValue(kind, level + 1);
		const bar = node.part("bar", ProgressBar);
		bar.show(
			to === undefined ? 1 : value - from,
			to === undefined ? 1 : to - from,
		);
		this.isFull = to === undefined;
		if (this.isFull) bar.node.part("label", Label).text = "已满级";
		const gain = before && value - before[soul];
		node.part("gain", Label).setFields({
			text: before ? `魂力 +${gain}` : `魂力 ${value}`,
			color: gain === 0 ? colors.quiet : colors.gain,
		});
	}
}
