import { DoViSDKConfig } from "#core/config/DoViSDKConfig";
import { type PayTier, USUAL_TIERS } from "#core/config/payTiers";
import { ServerRetStatusEnum } from "#core/enum/ChannelEnum";
import {
	type MIN_GAME_CHANNEL,
	MIN_GAME_CONTACT_TYPE,
} from "#core/enum/MinGameEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { http, type Params } from "#framework/HttpRequest";
import type { MiniGameApi, Outcome } from "#framework/hosts";
import { isRecord } from "#utils/isRecord";
import { moneyOrder } from "#utils/moneyOrder";
import { openView } from "#utils/ui";

/** A recharge tier of the mini-games. */
export interface MinGamePayData extends PayTier {
	readonly productId: number;
}

/** The account that a host's log-in has led to. */
export interface MinGameAccount {
	readonly uid: string;
	readonly username: string;
	readonly openid: string;
	/** 1: the account counts as new. */
	readonly isnew: number;
}

/** How the log-in went; only one that succeeded has an account. */
export interface MinGameLoginReply {
	readonly status: number;
	readonly info: string;
	readonly data?: MinGameAccount;
}

/** What the operator's service is told of every order, whatever the host. */
export type MinGameOrder = Readonly<
	Record<
		"productid" | "lbid" | "username" | "gameid" | "serverid",
		Params[string]
	>
>;

const PRODUCT_IDS = [38441, 38443, 38444, 38445, 38446, 38447];
const NO_ANSWER = -1;
const PAYING_MS = 5000;
/** The host's own windows take this long to go. */
const TOAST_DELAY = 1000;
const TOAST_MS = 1500;

/** What the mini-game hosts have in common; each host has its adapter. */
export abstract class MinGameBase<Api extends MiniGameApi = MiniGameApi> {
	/** Version of the mini-game, which the host reviews. */
	readonly version = "1.0.8";
	readonly minGamePayConfig: readonly MinGamePayData[] = USUAL_TIERS.map(
		(tier, i) => ({ ...tier, productId: PRODUCT_IDS[i] ?? 0 }),
	);
	/** The host is reviewing this version. */
	isNowChecking = false;
	/** Null until the host has logged the player in. */
	accData: MinGameAccount | null = null;

	abstract readonly channelType: MIN_GAME_CHANNEL;
	/** How the operator knows this edition at the log-in. */
	protected abstract readonly edition: Params;
	/** Follows the version in the address of the review check. */
	protected abstract readonly reviewPath: string;

	constructor(protected readonly api: Api) {}

	/** Whether the host lets players read this text. */
	abstract msgSecCheck(text: string): Promise<boolean>;
	/** Has the host take the price of so much gold. */
	protected abstract requestPayment(gold: number, outcome: Outcome): void;
	protected abstract orderParams(order: MinGameOrder, ext: string): Params;

	async checkVersion(): Promise<void> {
		const digits = this.version.replaceAll(".", "");
		const answer = await this.ask(`checkVersion/v/${digits}${this.reviewPath}`);
		if (answer) this.isNowChecking = Number(answer.data) === 1;
	}

	/** Exchanges the host's code for the account. The callback hears of every failure too. */
	doLogin(callback: (reply: MinGameLoginReply) => void): void {
		const fail = ({ errMsg }: { errMsg?: string }) => {
			console.log("登录失败", errMsg);
			callback({ status: NO_ANSWER, info: "" });
		};
		this.api.login({
			success: (result) =>
				result.code ? this.exchange(result.code).then(callback) : fail(result),
			fail,
		});
	}

	/** The cost is in gold. A gift has no product, and gold no gift: they are 0. */
	doPay(
		cost: number,
		productId: number,
		giftId: number,
		serverId: string,
	): void {
		const order = {
			productid: productId,
			lbid: giftId,
			username: this.accData?.username ?? "",
			gameid: Number(DoViSDKConfig.GAME_ID),
			serverid: serverId,
		};
		const params = this.orderParams(order, giftId > 0 ? "passport" : "");
		const end = (isPaid: boolean) => {
			moneyOrder.finish();
			this.toastLater(isPaid ? "充值成功！" : "充值失败！");
		};
		moneyOrder.start(() => {
			this.api.showToast({
				title: "正在充值...",
				icon: "none",
				mask: true,
				duration: PAYING_MS,
			});
			this.requestPayment(cost, {
				success: async () => {
					// Whatever the answer says, the operator knows of the payment.
					const isReported = (await this.ask("xyxOrder", params)) !== undefined;
					end(isReported);
					if (!isReported) warnOfOpenOrder();
				},
				fail: () => end(false),
			});
		}, true);
	}

	setMinGameLight(): void {
		console.log("default light set none");
	}

	/** Only some hosts have a button for customer service. */
	showContactBtn(
		_show: boolean,
		_type: MIN_GAME_CONTACT_TYPE = MIN_GAME_CONTACT_TYPE.LOGIN,
	): void {}

	toast(title: string): void {
		this.api.showToast({ title, icon: "none", duration: TOAST_MS });
	}

	toastLater(title: string): void {
		clock.after(TOAST_DELAY, () => this.toast(title));
	}

	/** Asks the operator's mini-game service; nothing when that fails. */
	protected async ask(
		path: string,
		params?: Params,
	): Promise<Record<string, unknown> | undefined> {
		try {
			const answer = await http.get(
				`${DoViSDKConfig.BASE_URL}/vere5/${path}`,
				params,
			);
			return isRecord(answer) ? answer : {};
		} catch (error) {
			report("asking the mini-game service", error);
			// An answer that isn't JSON is one all the same.
			return error instanceof SyntaxError ? {} : undefined;
		}
	}

	private async exchange(jscode: string): Promise<MinGameLoginReply> {
		const answer = await this.ask("xyxlogin", { jscode, ...this.edition });
		const status = Number(answer?.status ?? NO_ANSWER);
		const info = String(answer?.info ?? "");
		if (status !== ServerRetStatusEnum.SUCCESS) return { status, info };
		const { uid, username, openid, isnew } = isRecord(answer?.data)
			? answer.data
			: {};
		if (!uid || !username) return { status: NO_ANSWER, info };
		this.accData = {
			uid: String(uid),
			username: String(username),
			openid: String(openid ?? ""),
			isnew: Number(isnew),
		};
		return { status, info, data: this.accData };
	}
}

/** The host has the money. An order has no number, so reporting it again could count twice. */
function warnOfOpenOrder(): void {
	openView(V.MESSAGE_BOX_VIEW, {
		content:
			"支付已完成，但订单尚未得到确认。请勿重复支付；若稍后仍未到账，请联系客服。",
		noCancel: true,
	});
}
