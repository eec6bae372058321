import { DoViSDKConfig } from "#core/config/DoViSDKConfig";
import { type PayTier, priceOf } from "#core/config/payTiers";
import { SDKRetCode, ServerRetStatusEnum } from "#core/enum/ChannelEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { APPSTORE_LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { report } from "#engine/fault";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Connection } from "#network/Connection";
import { lang } from "#static_data/lang";
import { moneyOrder } from "#utils/moneyOrder";
import { openView, toast, warn } from "#utils/ui";
import { AccountService, type Values } from "./AccountService";
import { makerCalls, operatorCalls } from "./appStoreCalls";
import { GIFT_PRODUCTS, RECHARGE_PRODUCTS } from "./appStoreProducts";
import { doviValues, OPEN_LOGIN_DONE, qqValues, wxValues } from "./doviCalls";
import {
	type KitHandlers,
	LOGIN_FAILURES,
	PAY_FAILURES,
	tencentLogins,
} from "./kitResults";
import { PlatformChannel } from "./PlatformChannel";
import { GAME_CODE } from "./payAddress";
import {
	forgetReceipt,
	keepReceipt,
	keptReceipts,
	type Payer,
	type Receipt,
} from "./receipts";

const { SUCCESS } = ServerRetStatusEnum;

const OWN_KIND = { flag: "doviios", paytype: "apple", calls: operatorCalls };

/** Accounts that were made elsewhere, by `APPSTORE_LOGIN_TYPE`. */
const OTHER_KINDS = new Map([
	[
		APPSTORE_LOGIN_TYPE.DOVI as number,
		{ flag: "doviaccount", paytype: "appledovi", calls: operatorCalls },
	],
	[
		APPSTORE_LOGIN_TYPE.MAVO,
		{ flag: "mavo,iosnew1", paytype: "apple3", calls: makerCalls },
	],
]);

const accountKind = (kind: number = account.loginType) =>
	OTHER_KINDS.get(kind) ?? OWN_KIND;

/** The operator's builds in the App Store, which takes the payments. They also serve accounts of the maker. */
export class AppStorePlatform extends PlatformChannel {
	/** Every product that the App Store is to offer. */
	static getProducts(): string[] {
		return [...RECHARGE_PRODUCTS, ...GIFT_PRODUCTS].map((row) => row.product);
	}

	protected readonly service = new AccountService(
		DoViSDKConfig.APP_KEY,
		() => ({
			...doviValues(),
			flag: accountKind().flag,
			version: SDKMgr.instance.getAppVersion(),
		}),
	);
	protected override readonly kitHandlers: KitHandlers = {
		...LOGIN_FAILURES,
		...PAY_FAILURES,
		...tencentLogins(
			(user) => this.openLogIn(wxValues(user)),
			(user) => this.openLogIn(qqValues(user)),
		),
		[SDKRetCode.CODE_PAY_SUCCESS]: ({ receipt = "", ext = "" }) => {
			void this.ipaPay(receipt, ext);
			toast(lang("sdk.pay.lbl.tips1"));
			events.emit(EventEnum.EMPEROR_EDICT_ADVANCE_BUY_STATUS);
		},
	};

	/** Who has ordered last. The App Store may take its time, in which somebody else may enter. */
	private customer: Payer | undefined;

	protected get calls() {
		return accountKind().calls;
	}

	override get products(): readonly string[] {
		return AppStorePlatform.getProducts();
	}

	override async isShowGuestOrAccount(flag = OWN_KIND.flag): Promise<boolean> {
		const { guestSwitch } = operatorCalls;
		const { status } = await this.service.askGently(guestSwitch, { flag });
		return status === SUCCESS;
	}

	override payConfig(): readonly PayTier[] {
		return RECHARGE_PRODUCTS;
	}

	/** Asks the App Store for the product of a gift, or of a tier with this price. */
	override pay(amount: number, gift: string | number = ""): void {
		const row = gift
			? GIFT_PRODUCTS.find(({ gifts }) => gifts.includes(Number(gift)))
			: RECHARGE_PRODUCTS.find((tier) => priceOf(tier) === Math.trunc(amount));
		if (!row) {
			warn(lang("notice.not.open"));
			return;
		}
		const order = {
			num: gift ? 0 : amount,
			giftid: gift,
			product: row.product,
		};
		moneyOrder.start(() => {
			this.customer = presentPayer();
			SDKMgr.instance.sdkPay(JSON.stringify(order));
		}, true);
	}

	override getPayUrl(): string {
		return "";
	}

	/** Hands in the App Store's receipt, for which the service delivers. The money is gone, so it is kept until then. */
	async ipaPay(proof: string, gift: string): Promise<void> {
		const payer = this.customer ?? presentPayer();
		this.customer = undefined;
		const receipt = keepReceipt({ proof, gift, payer });
		if (!receipt.payer || (await this.isSettled(receipt, receipt.payer)))
			return;
		openView(V.MESSAGE_BOX_VIEW, {
			content:
				"支付已完成，但订单尚未得到确认。重新提交不会再次扣款，下次登录时也会自动提交。",
			confirmLabel: "重新提交",
			cancelLabel: "稍后",
			success: () => void this.ipaPay(proof, gift),
		});
	}

	override settlePurchases(): void {
		for (const kept of keptReceipts()) {
			const receipt = keepReceipt({ ...kept, payer: presentPayer() });
			if (receipt.payer) void this.isSettled(receipt, receipt.payer);
		}
	}

	/** Hands the receipt in. False when that failed; whatever the answer says, the service knows of the payment. */
	private async isSettled(
		receipt: Receipt,
		{ kind, ...names }: Payer,
	): Promise<boolean> {
		const { calls, flag, paytype } = accountKind(kind);
		const order = {
			...names,
			flag,
			paytype,
			agent: "mavo",
			game: GAME_CODE,
			trade_no: "",
			privatefield: receipt.proof,
			client: "iphone",
			guestuser: 0,
			ext: "",
			lbid: receipt.gift,
		};
		try {
			await this.service.send(calls.receipt, order);
		} catch (error) {
			// An answer that isn't JSON is one all the same.
			if (!(error instanceof SyntaxError)) {
				report("handing in a receipt", error);
				return false;
			}
		}
		forgetReceipt(receipt);
		return true;
	}

	private async openLogIn(values: Values): Promise<void> {
		const reply = await this.service.askGently(operatorCalls.openLogin, values);
		await this.visit(this.takeLogin(reply, OPEN_LOGIN_DONE));
	}
}

function presentPayer(): Payer | undefined {
	const role_name = app.role.accName;
	if (!role_name || !Connection.get().connected) return undefined;
	return {
		kind: account.loginType,
		server_id: account.serverId,
		username: account.username,
		login_name: account.loginname,
		role_name,
	};
}
