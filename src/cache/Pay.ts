import type { PushGiftData } from "#cache/activity/PushGifts";
import { Cache } from "#cache/Cache";
import { GOLD_PER_YUAN } from "#core/config/payTiers";
import { PAY_ACTIVITY_TYPE } from "#core/enum/ActivityEnum";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { FcmResult } from "#core/enum/FcmEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { moneyOrder } from "#utils/moneyOrder";
import { openView, warn } from "#utils/ui";

type PaidGift = Pick<PushGiftData, "giftId" | "price" | "name">;

/** What is bought in place of gold. */
interface Ware extends PaidGift {
	/** Its id at the maker's service and in the channels' kits. */
	readonly makersId: number | string;
	/** What Android kits call this kind of purchase. */
	readonly kitType: number;
}

const PASS: Ware = {
	price: 68,
	name: "zodu",
	giftId: 1001,
	makersId: "1809",
	kitType: 3,
};
const GIFT_KIT_TYPE = 4;

const { DOVI, DOVI_TEST_IOS, MAVO } = ChannelEnum;
/** Channels whose iOS apps show the pay page themselves. */
const IOS_PAGE_CHANNELS: readonly string[] = [MAVO, DOVI, DOVI_TEST_IOS];

/** Leads purchases with real money to whoever takes them. */
export class Pay extends Cache {
	constructor() {
		super("Pay");
		this.on(P.S_2_C_CHAR_LOAD_END, () => {
			if (SDKMgr.instance.isAppStore())
				app.server.channelHandler.settlePurchases();
		});
	}

	/** Mini-games sell to new accounts only, and nothing on iOS. */
	getCanPay(): boolean {
		const { isMiniGame } = MinGameCtl.instance;
		return (
			!isMiniGame || (runtime.os !== "ios" && MinGameCtl.instance.checkIsNew())
		);
	}

	/** Sells gold, or what the kind names: the season pass or a gift. The server's updates tell the outcome. */
	goToPay(kind?: PAY_ACTIVITY_TYPE, gift?: PaidGift): void {
		const { server, parentPage } = app;
		const sdk = SDKMgr.instance;
		const ware =
			kind === PAY_ACTIVITY_TYPE.PAY_PASSPORT
				? PASS
				: gift && { ...gift, makersId: gift.giftId, kitType: GIFT_KIT_TYPE };
		if (server.inH5Sdk)
			parentPage.goToPay(ware?.price, ware?.name, ware?.giftId);
		else if (ware && (sdk.isIosEdition() || sdk.isAppStore()))
			server.channelHandler.pay(ware.price, ware.makersId);
		else if (isNamed()) this.sell(ware);
	}

	private sell(ware: Ware | undefined): void {
		const address = app.server.channelHandler.getPayUrl(suffixOf(ware));
		if (app.server.isSmallEndpoint)
			moneyOrder.start(() => runtime.post("miniClientPay", address));
		else if (runtime.isMiniGame) this.sellInMiniGame(ware);
		else if (!runtime.isNative) openPayPage(address);
		else if (runtime.os === "ios") sellOnIos(address);
		else if (runtime.os === "android")
			moneyOrder.start(() => sellOnAndroid(address, ware));
	}

	private sellInMiniGame(ware: Ware | undefined): void {
		if (!this.getCanPay()) warn(lang("notice.not.open"));
		else if (!ware) openView(V.RECHARGE_MINGAME_VIEW);
		else {
			const gold = ware.price * GOLD_PER_YUAN;
			MinGameCtl.instance.doMinPay(gold, 0, ware.giftId, app.server.ident);
		}
	}
}

/** Only those may pay whose real name is known; the others are asked for it. */
function isNamed(): boolean {
	const { fcm } = app.role;
	if (!fcm.isFcmOpen() || fcm.result === FcmResult.VERIFY_OK) return true;
	if (fcm.result === FcmResult.VERIFYING) {
		const unique_id = String(account.accountUniqueId);
		send(P.C_2_S_EXTERNAL_ACCOUNT_FCM_INFO, { unique_id });
		warn(lang("fcm.text_8"));
	} else if (fcm.result !== FcmResult.UN_VERIFY || !fcm.toVerifyAuto())
		fcm.toVerify(true);
	return false;
}

/** Tells the pay page what is bought in place of gold. */
function suffixOf(ware: Ware | undefined): string {
	if (!ware) return "";
	const sdk = SDKMgr.instance;
	if (sdk.getPlatform() === MAVO) return `/lbid/${ware.makersId}/ext/passport`;
	return sdk.isDovi()
		? `/lbid/${ware.giftId}/ext/passport`
		: `&lbid=${ware.giftId}&ext=passport`;
}

function sellOnIos(address: string): void {
	const sdk = SDKMgr.instance;
	const tiers = app.server.getChannel.payConfig();
	if (IOS_PAGE_CHANNELS.includes(sdk.getPlatform()))
		moneyOrder.start(() => sdk.sdkPay(address));
	else if (sdk.isIosEdition()) openView(V.RECHARGE_VIEW, tiers);
	else if (sdk.isAppStore()) openView(V.RECHARGE_APPSTORE_VIEW, tiers);
}

function sellOnAndroid(address: string, ware: Ware | undefined): void {
	const sdk = SDKMgr.instance;
	if (sdk.isUrlPay()) sdk.toUrl(address);
	else if (!ware) sdk.payFromSdk();
	else
		sdk.payFromSdk(
			ware.kitType,
			ware === PASS
				? app.role.emperorEdict.costGold / GOLD_PER_YUAN
				: ware.price,
			`&lbid=${ware.makersId}&extparam=passport`,
		);
}

function openPayPage(address: string): void {
	if (address)
		moneyOrder.start(() =>
			runtime.openURL(runtime.isMobile ? address : filled(address)),
		);
}

/** Puts the player's names, escaped, into the places that an address leaves open. */
function filled(address: string): string {
	const values = {
		loginname: account.loginname,
		server_id: account.serverId,
		role_name: app.role.accName,
		role_id: String(app.role.accId),
	};
	return Object.entries(values).reduce(
		(text, [name, value]) =>
			text.replace(`{${name}}`, encodeURIComponent(value)),
		address,
	);
}
