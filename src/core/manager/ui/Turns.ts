import type { LoadingInfo } from "./LoadingInfo";

/** What turns ask of the view manager. */
interface Opener {
	showByLoadingInfo(info: LoadingInfo): void;
	/** The view is open or on its way. */
	isComing(info: LoadingInfo): boolean;
	/** The player has opened nothing over his screen. */
	isGroundFree(): boolean;
	/** A view is about to open. */
	readonly isOpening: boolean;
}

/** Views that come by themselves take turns: each waits until the one before, and whatever the player looks at, has closed. Those of one kind stay together. */
export class Turns {
	private readonly waiting: LoadingInfo[] = [];
	private last: LoadingInfo | undefined;
	/** The last one was of the same kind as the one before. */
	private isSeries = false;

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
		if (this.ui.isOpening || !this.ui.isGroundFree()) return;
		const next = this.waiting.shift();
		this.isSeries = next?.viewModule === this.last?.viewModule;
		this.last = next;
		if (this.last) this.ui.showByLoadingInfo(this.last);
	}

	/** Lets what the player has asked for meanwhile go first, if the view has come by itself. */
	postpone(info: LoadingInfo): boolean {
		if (this.last !== info || this.isSeries) return false;
		this.last = undefined;
		this.waiting.unshift(info);
		return true;
	}

	clear(): void {
		this.waiting.length = 0;
	}
}
