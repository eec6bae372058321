/**
 * Runs before the game in a development page whose address has "as", and puts
 * a stand-in around it. The stand-in's windows are plain ones of the page.
 */
import { ChannelEnum } from "#core/enum/ChannelEnum";
import type { Device } from "./Device";
import { douyin, wechat } from "./miniGames";
import { PhoneApp } from "./PhoneApp";
import { Portal } from "./Portal";

const TOAST_MS = 2000;
/**
 * Fixed and raised, to lie above the game's canvas.
 */
const LOOK =
	"position:fixed;z-index:9;font:20px WenKai,sans-serif;border-radius:10px;";

const search = new URLSearchParams(location.search);

function add<Tag extends keyof HTMLElementTagNameMap>(
	parent: HTMLElement,
	tag: Tag,
	text: string,
	style: string,
) {
	const element = document.createElement(tag);
	element.textContent = text;
	element.style.cssText = style;
	return parent.appendChild(element);
}

/**
 * Session storage outlasts the reload in restart, so stored files remain, whereas the account is
 * read from the address again and a switch made in the game is lost.
 */
const device: Device = {
	origin: location.origin,
	account: search.get("account") ?? "veteran",
	storage: sessionStorage,
	// The browser's fetch throws when called as a method of another object, hence the wrapper.
	fetch: (address, init) => fetch(address, init),
	open: (address) => void window.open(address, "_blank", "noopener"),
	restart: () => location.reload(),
	choose(title, choices) {
		const style = `${LOOK}border:0;padding:24px 32px;text-align:center`;
		const sheet = add(document.body, "dialog", "", style);
		add(sheet, "p", title, "margin:0 0 20px");
		const look = "font:inherit;margin:0 8px;padding:8px 24px";
		// The cancel button comes after the choices and closes with an empty value. With one
		// choice, confirming gives "0" and cancelling gives "".
		for (const [i, choice] of [...choices, "取消"].entries())
			add(sheet, "button", choice, look).onclick = () =>
				sheet.close(i < choices.length ? String(i) : "");
		sheet.showModal();
		// Closing by the Escape key sets no value and so counts as cancelling too. The test is on
		// the text, in which "0" is truthy, so the first choice isn't mistaken for a cancel.
		return new Promise((chosen) => {
			sheet.onclose = () => {
				sheet.remove();
				chosen(sheet.returnValue ? Number(sheet.returnValue) : undefined);
			};
		});
	},
	tell(text) {
		// Without pointer-events:none the toast would catch taps meant for the game below it.
		const style = `${LOOK}left:50%;top:70%;translate:-50%;padding:10px 24px;color:#fff;background:#333;pointer-events:none`;
		const toast = add(document.body, "output", text, style);
		setTimeout(() => toast.remove(), TOAST_MS);
	},
	place(text, { left, top, width, height }, tapped) {
		const style = `${LOOK}left:${left}px;top:${top}px;width:${width}px;height:${height}px`;
		const button = add(document.body, "button", text, style);
		button.onclick = tapped;
		return () => button.remove();
	},
};

const phone = (os: PhoneApp["os"]) => ({
	gameHost: new PhoneApp(
		device,
		os,
		search.get("channel") ?? ChannelEnum.DOVI,
		search.get("update") ?? "",
	),
});

/** The globals by which the game finds each. */
const standIns: Readonly<Record<string, () => object>> = {
	android: () => phone("android"),
	ios: () => phone("ios"),
	wechat: () => ({ gameHost: wechat(device) }),
	douyin: () => ({ gameHost: douyin(device) }),
	portal: () => ({ mavoSdk: new Portal(device) }),
};

// With no or an unknown "as", Object.assign receives undefined and leaves the globals alone.
Object.assign(globalThis, standIns[search.get("as") ?? ""]?.());
