import { Component } from "./Component";
import { stage } from "./Stage";

/** Shows a page of the web in its node's box, to be read only: the page runs no scripts. */
export class PageFrame extends Component {
	private url = "";
	private frame: HTMLIFrameElement | null = null;

	get address(): string {
		return this.url;
	}

	set address(address: string) {
		this.url = address;
		if (this.frame) this.frame.src = address;
	}

	override onEnable(): void {
		const frame = document.createElement("iframe");
		frame.sandbox.value = "";
		Object.assign(frame.style, { position: "absolute", border: "0" });
		frame.src = this.url;
		document.body.append(frame);
		this.frame = frame;
		this.update();
	}

	/** The window around it may move. */
	override update(): void {
		const box = this.node.boxInWorld();
		const { x, y, scale } = stage.toPage(box.x, box.y + box.height);
		if (this.frame)
			Object.assign(this.frame.style, {
				left: `${x}px`,
				top: `${y}px`,
				width: `${box.width * scale}px`,
				height: `${box.height * scale}px`,
			});
	}

	override onDisable(): void {
		this.frame?.remove();
		this.frame = null;
	}
}
