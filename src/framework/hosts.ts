/** What phone apps and mini-game hosts offer the game, beyond what a page has. */

/** A bundle of assets that has been loaded. */
export interface Bundle {
	readonly name: string;
	/** Where its files lie, with a closing slash, if not with the client's own. */
	readonly root?: string;
}

/** Delivers bundles, and may keep what it has downloaded. */
export interface BundleHost {
	/** What the build says of its bundles. */
	readonly settings?: { readonly remoteBundles: readonly string[] };
	load(address: string): Promise<Bundle>;
	/** Takes an entry out of the download cache; false when there was none. */
	forget(key: string): boolean;
}

/** The files of a phone app. Paths are absolute, and those of folders end in a slash. */
export interface AppFiles {
	readonly writableFolder: string;
	/** Holds what came with the app. */
	readonly resourceFolder: string;
	/** Folders in which scripts and assets are looked for, in this order. */
	searchPaths: readonly string[];
	read(path: string): Uint8Array | undefined;
	write(path: string, bytes: Uint8Array): void;
	/** Removes a file, or a folder with everything in it. */
	remove(path: string): void;
	hasFolder(folder: string): boolean;
	/** The files in a folder and in all folders below it. */
	list(folder: string): readonly string[];
}

/** Mini-game hosts answer through callbacks among the arguments. */
export interface Outcome<Result = unknown> {
	success?(result: Result): void;
	fail?(error: { readonly errMsg?: string }): void;
}

type Options = Readonly<Record<string, unknown>>;

/** What both mini-game hosts offer. */
export interface MiniGameApi {
	login(outcome: Outcome<{ code?: string; errMsg?: string }>): void;
	showToast(toast: {
		title: string;
		icon: "none";
		mask?: boolean;
		duration: number;
	}): void;
	loadSubpackage(options: Outcome & { name: string }): void;
}

/** Which currency is bought, and how much of it. */
export type HostPayment = Outcome & Options & { readonly buyQuantity: number };

export interface WechatApi extends MiniGameApi {
	requestMidasPayment(payment: HostPayment): void;
	/** From 0 to 1. */
	getScreenBrightness?(outcome: Outcome<{ value: number }>): void;
	setScreenBrightness?(options: Outcome & { value: number }): void;
}

export interface DouyinApi extends MiniGameApi {
	requestGamePayment(payment: HostPayment): void;
	createContactButton(options: {
		type: "image";
		image: string;
		style: Options & Record<"left" | "top" | "width" | "height", number>;
	}): { destroy(): void };
	getGameRecorderManager(): ScreenRecorder;
	shareAppMessage(message: Outcome & Options): void;
}

/** Douyin's recorder. It reports a stop some time after it was asked for. */
export interface ScreenRecorder {
	/** Stops by itself after so many seconds. */
	start(options: { duration: number }): void;
	pause(): void;
	resume(): void;
	stop(): void;
	recordClip(options: Options | null): void;
	clipVideo(options: Options & { path: string }): void;
	onStop(listener: (stop: { videoPath: string }) => void): void;
	onError(listener: (error: { errMsg?: string }) => void): void;
}
