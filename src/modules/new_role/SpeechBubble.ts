import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { stopTweens, tween } from "#engine/Tween";
import { onTap } from "#engine/tap";

/** What somebody says; a tap closes it once it can be read. Its label is the child "say". */
export class SpeechBubble extends Component {
	/** Seconds in which it comes and goes. */
	fadeTime = 0.4;
	/** The words come after the bubble. */
	isSlow = false;

	private isOpen = false;
	private heard: (() => void) | undefined;

	override onLoad(): void {
		onTap(this.node, () => this.close());
	}

	say(text: string, heard?: () => void): void {
		const { node, fadeTime: time, isSlow } = this;
		const words = this.node.need("say");
		this.node.part("say", Label).text = text;
		this.heard = heard;
		this.hush();
		node.active = true;
		words.opacity = isSlow ? 0 : 255;
		const open = () => {
			this.isOpen = true;
		};
		const show = tween(node).to(time, { opacity: 255 });
		if (isSlow) show.together(tween(words).to(time, { opacity: 255 }));
		show.call(open).start();
	}

	/** Takes the bubble away at once. */
	hush(): void {
		stopTweens(this.node);
		this.isOpen = false;
		this.node.opacity = 0;
		this.node.active = false;
	}

	private close(): void {
		if (!this.isOpen) return;
		this.isOpen = false;
		tween(this.node)
			.to(this.fadeTime, { opacity: 0 })
			.call(() => {
				this.hush();
				this.heard?.();
			})
			.start();
	}
}
