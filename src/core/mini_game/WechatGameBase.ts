/*
 * Fills in what MinGameBase leaves to the host: the identity sent with a login, the text check,
 * the screen brightness and the payment. The openid from the login data goes into the text check
 * and the order, so both need a finished login to name the player.
 */
import { settings } from "#config/settings";
import { MIN_GAME_CHANNEL } from "#core/enum/MinGameEnum";
import type { Params } from "#framework/HttpRequest";
import type { Outcome, WechatApi } from "#framework/hosts";
import { isRecord } from "#utils/isRecord";
import { MinGameBase, type MinGameOrder } from "./MinGameBase";

const CHANNEL = "zarwx";
/** The content check's label for a text that is in order. */
const HARMLESS = 100;
const BRIGHTER = 1.3;

/** The game inside WeChat. */
export class WechatGameBase extends MinGameBase<WechatApi> {
	readonly channelType = MIN_GAME_CHANNEL.WECHAT;
	protected readonly reviewPath = "";
	protected readonly edition = {
		aid: settings.agents.wechat,
		channel: CHANNEL,
		flag: "wxminigame",
	};

	get openId(): string {
		return this.accData?.openid ?? "";
	}

	/**
	 * Passes a text only on a full match. A null answer becomes an empty object, whose missing
	 * errcode already yields false; a label that comes as the text "100" counts like the number.
	 */
	override async msgSecCheck(content: string): Promise<boolean> {
		const params = { openid: this.openId, content, channel: CHANNEL };
		const { errcode, result } = (await this.ask("msgSecCheck", params)) ?? {};
		return (
			errcode === 0 &&
			isRecord(result) &&
			result.suggest !== "risky" &&
			Number(result.label) === HARMLESS
		);
	}

	override setMinGameLight(): void {
		const fail = ({ errMsg }: { errMsg?: string }) =>
			console.log("brightness:", errMsg);
		this.api.getScreenBrightness?.({
			// A brightness of 0.5 becomes 0.65, while 0.9 would give 1.17 and is cut to 1. Hosts
			// without these calls are left as they are.
			success: ({ value }) =>
				this.api.setScreenBrightness?.({
					value: Math.min(Math.max(value * BRIGHTER, 0), 1),
					fail,
				}),
			fail,
		});
	}

	protected override requestPayment(gold: number, outcome: Outcome): void {
		this.api.requestMidasPayment({
			mode: "game",
			env: 0,
			offerId: settings.wechatOffer,
			currencyType: "CNY",
			platform: "android",
			buyQuantity: gold,
			zoneId: 1,
			...outcome,
		});
	}

	protected override orderParams(order: MinGameOrder, ext: string): Params {
		return { openid: this.openId, ...order, paytype: "ysdkzarh5", ext };
	}
}
