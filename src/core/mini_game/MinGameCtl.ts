import { MIN_GAME_CONTACT_TYPE } from "#core/enum/MinGameEnum";
import { app } from "#framework/app";
import { Instance } from "#framework/Instance";
import { runtime } from "#framework/runtime";
import type { DouyinGameBase } from "./DouyinGameBase";
import type {
	MinGameBase,
	MinGameLoginReply,
	MinGamePayData,
} from "./MinGameBase";

/** Reaches the mini-game host around the game. Ask `isMiniGame` first: elsewhere there is none. */
export class MinGameCtl {
	static get instance(): MinGameCtl {
		return Instance(MinGameCtl);
	}

	private host: MinGameBase | undefined;
	private douyin: DouyinGameBase | undefined;

	/** Loads the adapter of the host; no other build needs its code. */
	async connect(): Promise<void> {
		const { wechat, douyin } = runtime;
		if (douyin) {
			const { DouyinGameBase } = await import("./DouyinGameBase");
			this.host = this.douyin = new DouyinGameBase(douyin);
		} else if (wechat) {
			const { WechatGameBase } = await import("./WechatGameBase");
			this.host = new WechatGameBase(wechat);
		}
	}

	get isMiniGame(): boolean {
		return runtime.isMiniGame;
	}

	get isDouyin(): boolean {
		return runtime.isDouyin;
	}

	get douyinBase(): DouyinGameBase | null {
		return (this.isDouyin && this.douyin) || null;
	}

	/** Room that the HUD leaves for the host's own buttons. */
	get miniGameGap(): number {
		return this.isMiniGame ? 60 : 0;
	}

	/** Which server list the operator platform is asked for. */
	get minGameSeverFlag(): string {
		return this.isDouyin ? "byteminigame" : "wxminigame";
	}

	get minVersion(): string {
		return this.adapter.version;
	}

	get isNowChecking(): boolean {
		return this.adapter.isNowChecking;
	}

	get minGamePayConfig(): readonly MinGamePayData[] {
		return this.adapter.minGamePayConfig;
	}

	doMinGameLogin(callback: (reply: MinGameLoginReply) => void): void {
		void this.adapter.checkVersion();
		this.adapter.doLogin(callback);
	}

	setMinGameLight(): void {
		this.adapter.setMinGameLight();
	}

	checkIsNew(): boolean {
		return this.adapter.accData?.isnew === 1;
	}

	/** Whether the host lets players read this text. */
	msgSecCheck(text: string): Promise<boolean> {
		return this.adapter.msgSecCheck(text);
	}

	doMinPay(
		cost: number,
		productId: number,
		giftId: number,
		serverId: string,
	): void {
		this.adapter.doPay(cost, productId, giftId, serverId);
	}

	showContactBtn(
		show: boolean,
		type: MIN_GAME_CONTACT_TYPE = MIN_GAME_CONTACT_TYPE.LOGIN,
	): void {
		this.adapter.showContactBtn(show, type);
	}

	private get adapter(): MinGameBase {
		if (!this.host) throw new Error("There is no mini-game host");
		return this.host;
	}
}

app.minGameCtl = MinGameCtl.instance;
