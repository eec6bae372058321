import { ProgressBar } from "./ProgressBar";
import type { Touch } from "./Touch";

/** A bar whose child "knob" the player moves. */
export class Slider extends ProgressBar {
	/** The player has moved it; emitted on the node with the progress. */
	static readonly SLIDE: string = "slide";

	override onAdd(): void {
		super.onAdd();
		this.node.onTouch("start", this.follow);
		this.node.onTouch("move", this.follow);
	}

	/** What a move does. A new handler takes the place of the old one. */
	onSlide(handler: ((progress: number) => void) | null): this {
		return this.handle(Slider.SLIDE, handler);
	}

	protected override draw(): void {
		super.draw();
		const { node, progress } = this;
		const knob = node.find("knob");
		if (knob) knob.x = (progress - node.anchorX) * node.width;
	}

	private readonly follow = (touch: Touch) => {
		if (!this.isActive) return;
		const { node, progress } = this;
		const { x } = node.fromWorld(touch.point);
		this.progress = x / node.width + node.anchorX;
		if (this.progress !== progress) node.emit(Slider.SLIDE, this.progress);
	};
}
