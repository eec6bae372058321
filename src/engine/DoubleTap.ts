import { Button } from "./Button";
import { DOUBLE_TAP } from "./wishes";

/** A button that tells single taps from double ones. `onClick` still gets every tap at once. */
export class DoubleTap extends Button {
	static readonly SINGLE: string = "single-tap";
	static readonly DOUBLE: string = "double-tap";

	/** Seconds after a double tap in which taps are ignored. */
	lock = 0;
	private state: "idle" | "waiting" | "locked" = "idle";

	/** A tap that no second one has followed. */
	onSingle(handler: (() => void) | null): this {
		return this.handle(DoubleTap.SINGLE, handler);
	}

	onDouble(handler: (() => void) | null): this {
		return this.handle(DoubleTap.DOUBLE, handler);
	}

	override onDisable(): void {
		super.onDisable();
		this.unschedule(this.expire);
		this.state = "idle";
	}

	override click(delay?: number): void {
		if (this.state === "locked") return;
		const isSecond = this.state === "waiting";
		const wait = isSecond ? this.lock : DOUBLE_TAP / 1000;
		this.state = !isSecond ? "waiting" : wait ? "locked" : "idle";
		this.scheduleOnce(this.expire, wait);
		super.click(delay);
		if (isSecond) this.node.emit(DoubleTap.DOUBLE);
	}

	private readonly expire = () => {
		const wasWaiting = this.state === "waiting";
		this.state = "idle";
		if (wasWaiting) this.node.emit(DoubleTap.SINGLE);
	};
}
