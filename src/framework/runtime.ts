import type { AppFiles, BundleHost, DouyinApi, WechatApi } from "./hosts";

export type OperatingSystem =
	"android" | "ios" | "osx" | "windows" | "linux" | "other";

/** The page around the game, when there is one that logs its players in and takes their payments. */
export interface ParentPage {
	sendNotice(target: Window, name: string, data?: unknown): void;
	addEventListener(listener: {
		readonly eventTypes: Readonly<Record<string, string>>;
	}): void;
}

/** The program that the game runs in. Phone apps and mini-game packages put theirs into the global `gameHost` before the game's script runs. */
export interface Host {
	readonly kind: "browser" | "native" | "minigame";
	readonly os: OperatingSystem;
	readonly isMobile?: boolean;
	readonly isWifi?: boolean;
	/** Parameters in the page's address. */
	readonly query?: string;
	readonly parentPage?: ParentPage;
	/** A mini-game's host is one of these two. */
	readonly wechat?: WechatApi;
	readonly douyin?: DouyinApi;
	readonly files?: AppFiles;
	readonly bundles?: BundleHost;
	/** Calls a static method of the app around the game. */
	call?(className: string, method: string, ...texts: string[]): string | null;
	open?(address: string): void;
	/** Throws when the text cannot be copied. */
	copy?(text: string): void;
	/** Hands a text to the phone app whose web view shows the page. */
	post?(handler: string, text: string): void;
	/** Ends the game. */
	quit?(): void;
	/** Starts the game anew. */
	restart?(): void;
}

/** Knows where the game runs and reaches what only the host can do, so that nobody else looks at the page. */
class Runtime {
	private host = (globalThis as { gameHost?: Host }).gameHost ?? pageHost();

	/** Makes the game believe in another host; without one it is the page again. */
	pose(host: Host = pageHost()): void {
		this.host = host;
	}

	get isNative(): boolean {
		return this.host.kind === "native";
	}

	get isAndroidApp(): boolean {
		return this.isNative && this.os === "android";
	}

	get isBrowser(): boolean {
		return this.host.kind === "browser";
	}

	get isMiniGame(): boolean {
		return this.host.kind === "minigame";
	}

	get isDouyin(): boolean {
		return this.isMiniGame && this.host.douyin !== undefined;
	}

	get os(): OperatingSystem {
		return this.host.os;
	}

	get isMobile(): boolean {
		return this.host.isMobile === true;
	}

	get isWifi(): boolean {
		return this.host.isWifi !== false;
	}

	get query(): string {
		return this.host.query ?? "";
	}

	/** An address that also works outside the page. */
	absolute(address: string): string {
		return new URL(address, pageAddress()).href;
	}

	/** The page has come over TLS; browsers let it load nothing that doesn't. */
	get isSecure(): boolean {
		return pageAddress().startsWith("https:");
	}

	get parentPage(): ParentPage | undefined {
		return this.host.parentPage;
	}

	postToParentPage(name: string, data?: object): void {
		this.parentPage?.sendNotice(globalThis.parent, name, data);
	}

	get wechat(): WechatApi | undefined {
		return this.host.wechat;
	}

	get douyin(): DouyinApi | undefined {
		return this.host.douyin;
	}

	get files(): AppFiles | undefined {
		return this.host.files;
	}

	get bundles(): BundleHost | undefined {
		return this.host.bundles;
	}

	/** Null when nobody answers. */
	call(className: string, method: string, ...texts: string[]): string | null {
		return this.host.call?.(className, method, ...texts) ?? null;
	}

	/** Opens a page beside the game. Addresses come from servers, so only those of web pages are followed. */
	openURL(address: string): boolean {
		if (!isWebPage(address)) return false;
		this.host.open?.(address);
		return true;
	}

	copy(text: string): void {
		this.host.copy?.(text);
	}

	post(handler: string, text: string): void {
		this.host.post?.(handler, text);
	}

	quit(): void {
		this.host.quit?.();
	}

	restart(): void {
		this.host.restart?.();
	}
}

/** What the web view of a phone app adds to a page. */
type AppWindow = Window & {
	readonly webkit?: {
		readonly messageHandlers?: Readonly<
			Record<string, { postMessage(text: string): void }>
		>;
	};
};

function isWebPage(address: string): boolean {
	try {
		return /^https?:$/.test(new URL(address, pageAddress()).protocol);
	} catch {
		return false;
	}
}

function pageAddress(): string {
	return typeof document === "undefined"
		? "http://localhost"
		: document.baseURI;
}

function pageHost(): Host {
	if (typeof window === "undefined") return { kind: "browser", os: "other" };
	const agent = navigator.userAgent;
	return {
		kind: "browser",
		os: systemOf(agent),
		isMobile: /Mobi|Android/i.test(agent),
		query: location.search,
		get parentPage() {
			return (window as { mavoSdk?: ParentPage }).mavoSdk;
		},
		open: (address) => void window.open(address, "_blank", "noopener"),
		copy: copyFromPage,
		post: (handler, text) =>
			(window as AppWindow).webkit?.messageHandlers?.[handler]?.postMessage(
				text,
			),
		quit: () => location.replace("closed.html"),
		restart: () => location.reload(),
	};
}

const systems: readonly (readonly [RegExp, OperatingSystem])[] = [
	[/Android/, "android"],
	[/iPhone|iPad|iPod/, "ios"],
	[/Mac OS X/, "osx"],
	[/Windows/, "windows"],
	[/Linux/, "linux"],
];

function systemOf(agent: string): OperatingSystem {
	return systems.find(([mark]) => mark.test(agent))?.[1] ?? "other";
}

/** Works on pages without TLS too, where browsers offer no other clipboard. */
function copyFromPage(text: string): void {
	const area = document.createElement("textarea");
	area.value = text;
	area.readOnly = true;
	area.style.cssText = "position:absolute;left:-9999px;font-size:12pt";
	document.body.append(area);
	const selection = document.getSelection();
	const selected = selection?.rangeCount ? selection.getRangeAt(0) : undefined;
	try {
		area.select();
		document.execCommand("copy");
	} finally {
		area.remove();
		if (selection && selected) {
			selection.removeAllRanges();
			selection.addRange(selected);
		}
	}
}

export const runtime = new Runtime();
