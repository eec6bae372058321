/*
 * Heads one side of the battle with portrait, name, level and a soldier total above a bar. The
 * side's count at the start becomes the full length of the bar. Once its troops are followed,
 * every change event of one of their armies makes the whole side be summed anew and the bar glide
 * there.
 */
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { Sprite } from "#engine/Sprite";
import { ease, stopTweens, tween } from "#engine/Tween";
import type { BattleSide } from "#utils/BattleSide";
import { Army } from "./army/Army";
import { leaderOf } from "./generals";
import type { Troops } from "./Troops";
import { soldiersText } from "./texts";

const DRAIN_TIME = 0.3;

/** A side's portrait, name and total of soldiers at the top of the battle. */
export class SideTitle extends Component {
	private most = 0;

	show(side: BattleSide): void {
		const { node } = this;
		node.part("portrait", Sprite).path = leaderOf(side)?.portrait ?? "";
		node.part("name", Label).text = `${side.name}(Lv.${side.level})`;
		this.most = side.soldiers;
		this.count(this.most);
	}

	follow(troops: Troops): void {
		for (const { node } of troops.armies.values())
			node.on(Army.CHANGED, () => this.count(troops.soldiers));
	}

	private count(soldiers: number): void {
		this.node.part("total", Label).text = `总兵力 ${soldiersText(soldiers)}`;
		const bar = this.node.part("bar", ProgressBar);
		// Added soldiers can lift the total above the start, so the bar stops at 1; 300 left of
		// 1200 gives 0.25. A side that starts with nobody divides by 1.
		const progress = Math.min(1, soldiers / Math.max(1, this.most));
		stopTweens(bar.node);
		tween(bar.node, bar).to(DRAIN_TIME, { progress }, ease.cubicOut).start();
	}
}
