import { settings } from "#config/settings";
import { MavoSDKConfig } from "#core/config/MavoSDKConfig";
import { type PayTier, payTier } from "#core/config/payTiers";
import { SDKRetCode } from "#core/enum/ChannelEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { report } from "#engine/fault";
import { account } from "#framework/Account";
import { waitFor } from "#login/waitFor";
import { lang } from "#static_data/lang";
import { isRecord } from "#utils/isRecord";
import { moneyOrder } from "#utils/moneyOrder";
import { toast, warn } from "#utils/ui";
import {
	AccountService,
	type ServiceCall,
	type Values,
} from "./AccountService";
import { type KitHandlers, PAY_FAILURES, warnOf } from "./kitResults";
import { mavoCalls, mavoValues, serverListOf } from "./mavoCalls";
import { type PlatformCalls, PlatformChannel } from "./PlatformChannel";
import { GAME_CODE } from "./payAddress";
import { storePassword } from "./replies";

/** How the maker's service knows an edition. */
export interface Edition {
	readonly flag: string;
	readonly listAgent: string;
	readonly payAgent: string;
	readonly paytype: string;
	/** Path at which the kit's token is checked. */
	readonly check: string;
}

/** The status with which a token check answers for success. */
export const TOKEN_GOOD = 1;

const ORDER: ServiceCall = {
	url: MavoSDKConfig.IPA_PAY_URL,
	method: "POST",
	sends:
		"appid gameid flag agent game server_id username login_name trade_no amount paytype cardtype cardinfo guid ios privatefield sign client time lbid ext",
	signs: "agent game server_id username login_name amount paytype",
	key: settings.keys.iosPay,
	values: {
		game: GAME_CODE,
		trade_no: "",
		cardtype: "",
		cardinfo: "",
		ios: "",
		privatefield: "",
		client: "ios",
	},
};

const PICTURES = ["d625", "d625", "d626", "d626"];

/** Two small tiers, two middle ones, and the rest. */
export const iosTiers = (...amounts: number[]): PayTier[] =>
	amounts.map((gold, i) =>
		payTier(PICTURES[i] ?? "d627", Math.min(Math.floor(i / 2) + 1, 3), gold),
	);

/** An iOS build for an outside operator, whose kit hands over a token and takes the maker's orders. */
export abstract class IosEdition extends PlatformChannel {
	protected readonly service = new AccountService(
		MavoSDKConfig.APP_KEY,
		mavoValues,
	);
	protected readonly calls: PlatformCalls;
	protected override readonly kitHandlers: KitHandlers = {
		[SDKRetCode.CODE_LOGIN_FAILE]: warnOf("sdk.login.lbl.tips0"),
		[SDKRetCode.CODE_LOGIN_SUCCESS]: ({ token = "" }) =>
			waitFor(() => this.sdkLogin(token)),
		[SDKRetCode.CODE_PAY_SUCCESS]: () => toast(lang("sdk.pay.lbl.tips1")),
		...PAY_FAILURES,
	};

	constructor(private readonly edition: Edition) {
		super();
		const { flag, listAgent: agent } = edition;
		this.calls = {
			servers: serverListOf(() => ({ flag, agent })),
			enter: mavoCalls.enter,
			roles: mavoCalls.roles,
			notice: { ...mavoCalls.notice, values: { flag } },
			role: { ...mavoCalls.role, values: { flag } },
		};
	}

	/** Exchanges the kit's token for an account of the maker. */
	abstract sdkLogin(token: string): Promise<void>;

	override pay(amount: number, gift?: string | number): void {
		moneyOrder.start(() => void this.writeOrder(amount, gift), true);
	}

	/** Has the maker write an order, which the kit gets whatever it says. */
	private async writeOrder(
		amount: number,
		gift?: string | number,
	): Promise<void> {
		try {
			const order = await this.service.send(ORDER, {
				agent: this.edition.payAgent,
				paytype: this.edition.paytype,
				server_id: account.serverId,
				login_name: account.loginname,
				amount: amount.toFixed(2),
				...this.payer(),
				...(gift ? { lbid: gift, ext: "passport" } : {}),
			});
			if (!isRecord(order)) throw new Error("The order is nonsense");
			console.log("mobild pay order:", order.status);
			SDKMgr.instance.sdkPay(JSON.stringify({ ...order, ...this.forKit() }));
		} catch (error) {
			moneyOrder.finish();
			report("asking for an order", error);
			warn(lang("sdk.pay.lbl.tips2"));
		}
	}

	override getPayUrl(): string {
		return "";
	}

	/** How an order names the player. */
	protected abstract payer(): Values;

	/** What the kit needs beside the order. */
	protected forKit(): Values {
		return {};
	}

	protected checkToken(values: Values) {
		return this.service.askGently(
			{
				url: MavoSDKConfig.BASE_URL + this.edition.check,
				method: "POST",
				sends: Object.keys(values).join(" "),
			},
			values,
		);
	}

	/** These editions keep it as it comes. */
	protected override keepPassword(told = ""): void {
		storePassword(told);
	}
}
