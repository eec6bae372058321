import { ChannelEnum, SDKRetCode as Code } from "#core/enum/ChannelEnum";
import type { BundleHost } from "#framework/hosts";
import type { Host } from "#framework/runtime";
import { readyAccounts } from "../accounts/readyAccounts";
import { ask, collect, confirm, type Device, reportPaid } from "./Device";
import { StoredFiles } from "./StoredFiles";

/** What the game publishes for the app to call. */
interface Game {
	nativeLoginResult(json: string): void;
	nativeExchangeAccount(): void;
}

/** Where a kit's menu lies over the game. */
const MENU = { left: 0, top: 260, width: 64, height: 40 };

/** In yuan. */
const KIT_TIERS = [6, 30, 68];

/** What the app knows without asking anybody. */
const FACTS: Readonly<Record<string, string>> = {
	getServerFlag: "mavo",
	getSnorvelAid: "3",
	getGameVersionCode: "3100",
	getGameVersionName: "3.1.0",
	getAppVersion: "3.1.0",
	getEquipmentId: "sandbox-phone",
	getIpStr: "127.0.0.1",
	getNativePhoneNumber: "13800000000",
	getOaid: "sandbox-oaid",
	getAndroidVersion: "14",
	getIDFA: "sandbox-idfa",
	getAppleADS: '{"ads":"sandbox-ads","ad_sign":"sandbox-ad-sign"}',
	copyStringToClipboard: "1",
};

/** Stands in for an Android or iOS app of any channel: its bridge, its kit, its files and its bundles. */
export class PhoneApp implements Host {
	readonly kind = "native";
	readonly isMobile = true;
	readonly files: StoredFiles;
	readonly bundles: BundleHost = {
		load: async (address) => {
			const answer = await this.device.fetch(`${address}/config.json`);
			return { ...(await answer.json()), root: `${address}/` };
		},
		forget: () => false,
	};

	private hasMenu = false;

	/** The kit's part of the bridge, by the methods of both systems. */
	private readonly kit: Readonly<Record<string, (text: string) => unknown>> = {
		getLoginName: () => this.showMenu(),
		login: () => {
			this.showMenu();
			return this.vouch(Code.CODE_LOGIN_SUCCESS, "token");
		},
		loginSdk: () => this.logInAtPublisher(),
		wxLogin: () =>
			this.vouch(Code.CODE_LOGIN_WECHAT_SUCCESS, "unionid openid wxAppId"),
		qqLogin: () =>
			this.vouch(Code.CODE_LOGIN_QQ_SUCCESS, "unionid openid qqAppId"),
		sinaLogin: () => this.vouch(Code.CODE_LOGIN_SINA_SUCCESS, "userid"),
		faceBookLogin: () =>
			this.vouch(Code.CODE_LOGIN_FACEBOOK_SUCCESS, "facebookId"),
		switchAccount: () => this.changeAccount(),
		toUrl: (address) => this.open(address),
		payFromSdk: (order) => this.sellInKit(order),
		"pay:": (order) =>
			order.startsWith("{") ? this.takeOrder(order) : this.open(order),
	};

	/** `update` is how the sandbox lets its update go, or "closed" for a version that may not be played. */
	constructor(
		private readonly device: Device,
		readonly os: "android" | "ios",
		private readonly channel: string,
		update = "",
	) {
		const name = `project_${os === "ios" ? "iOS" : "Android"}_${channel}`;
		const query = new URLSearchParams({ name, kind: update });
		const manifest = {
			name,
			version: update === "closed" ? "0.9.0" : "1.0.0",
			packageUrl: "",
			remoteManifestUrl: `${device.origin}/updates/manifest?${query}`,
			assets: {},
		};
		this.files = new StoredFiles(device.storage);
		this.files.write(
			`${this.files.resourceFolder}manifest/${name}.json`,
			new TextEncoder().encode(JSON.stringify(manifest)),
		);
	}

	call(_className: string, method: string, text = ""): string | null {
		if (/^get(Channel)?Platform$/.test(method)) return this.channel;
		this.kit[method]?.(text);
		if (method === "getLoginName") return this.device.account;
		return FACTS[method] ?? null;
	}

	open(address: string): void {
		this.device.open(address);
	}

	restart(): void {
		this.device.restart();
	}

	/** Kits lay a button over the game, by which the player may change his account at any time. */
	private showMenu(): void {
		if (this.hasMenu) return;
		this.hasMenu = true;
		this.device.place("账号", MENU, () => void this.changeAccount());
	}

	private async changeAccount(): Promise<void> {
		const names = readyAccounts.map(({ name }) => name);
		const choice = await this.device.choose("切换账号", names);
		const name = names[choice ?? -1];
		if (!name) return;
		this.device.account = name;
		game().nativeExchangeAccount();
	}

	/** The account's name serves for every token and id. */
	private async vouch(code: number, fields: string, more = {}): Promise<void> {
		const { account } = this.device;
		const ids = fields.split(" ").map((field) => [field, account]);
		if (await confirm(this.device, `以 ${account} 登录`))
			tell(code, { ...Object.fromEntries(ids), ...more });
		else tell(Code.CODE_LOGIN_CANCEL);
	}

	/** Other Android kits have logged in before the game starts. */
	private async logInAtPublisher(): Promise<void> {
		if (this.channel !== ChannelEnum.TWJOLBRIX) return;
		const { device } = this;
		await ask(device, "/publisher/openlogin", { loginId: device.account });
		const [server] = await ask<{ serverid: string; address: string }[]>(
			device,
			"/publisher/servers",
			{},
		);
		await this.vouch(Code.CODE_LOGIN_JOLBRIX_SUCCESS, "HapzornID", {
			ServerID: server?.serverid,
			serverDomain: server?.address,
		});
	}

	/** An Android kit has tiers of its own. */
	private async sellInKit(json: string): Promise<void> {
		const {
			loginname: name,
			serverid: server,
			payNum,
			exStr,
		} = JSON.parse(json);
		const prices: number[] = payNum ? [payNum] : KIT_TIERS;
		const choices = prices.map((yuan) => `${yuan} 元`);
		const yuan = prices[(await this.device.choose("支付", choices)) ?? -1];
		const gift = new URLSearchParams(exStr).get("lbid") ?? "";
		if (yuan) await reportPaid(this.device, { name, server, yuan, gift });
	}

	/** The App Store is asked for a product; the other iOS kits get the maker's order. */
	private async takeOrder(json: string): Promise<void> {
		const { product, giftid: ext, data } = JSON.parse(json);
		if (!product && !data) return tell(Code.CODE_PAY_FAILE);
		const isPaid = await (product
			? confirm(this.device, `购买商品 ${product}`)
			: collect(this.device, data));
		const receipt = `${product}:${crypto.randomUUID()}`;
		if (isPaid) tell(Code.CODE_PAY_SUCCESS, product && { receipt, ext });
		else tell(Code.CODE_PAY_CANCEL);
	}
}

const game = () => Reflect.get(globalThis, "SDKMgr") as Game;

function tell(code: number, fields?: object): void {
	game().nativeLoginResult(JSON.stringify({ code, ...fields }));
}
