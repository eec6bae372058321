import { ProgressBar } from "#engine/ProgressBar";
import { Frame } from "./Frame";

const FEW = 0.3;

/** Soldiers that are left: green, and cinnabar when there are few. */
export class TroopBar extends ProgressBar {
	protected override draw(): void {
		const bar = this.node.find("bar")?.get(Frame);
		if (bar) bar.frame = this.progress < FEW ? "bar_cinnabar" : "bar_green";
		super.draw();
	}
}
