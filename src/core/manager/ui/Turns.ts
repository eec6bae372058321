import type { LoadingInfo } from "./LoadingInfo";

/** What turns ask of the view manager. */
interface Opener {
	showByLoadingInfo(info: LoadingInfo): void;
	/** The view is open or on its way. */
	isComing(info: LoadingInfo): boolean;
	/** The player has opened nothing over his screen. */
	isGroundFree(): boolean;
}

/** Views that come by themselves take turns: each waits until the one before, and whatever the player looks at, has closed. Those of one kind stay together. */
export class Turns {
	private readonly waiting: LoadingInfo[] = [];
	private last: LoadingInfo | undefined;

	constructor(private readonly ui: Opener) {}

	add(info: LoadingInfo): void {
		const continues = info.viewModule === this.last?.viewModule;
		if (continues) this.waiting.unshift(info);
		else this.waiting.push(info);
		this.goOn();
	}

	/** To be called whenever a view has closed or has failed to open. */
	goOn(): void {
		if (this.last && this.ui.isComing(this.last)) return;
		if (!this.ui.isGroundFree()) return;
		this.last = this.waiting.shift();
		if (this.last) this.ui.showByLoadingInfo(this.last);
	}

	clear(): void {
		this.waiting.length = 0;
	}
}
