import { Cache } from "#cache/Cache";
import { PAY_ACTIVITY_TYPE } from "#core/enum/ActivityEnum";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { FcmResult } from "#core/enum/FcmEnum";
import { SDKMgr } from "#core/manager/SDKMgr";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";

/** A gift that is sold for real money. */
interface PaidGift {
	readonly giftId: number;
	readonly price: number;
	readonly giftName?: string;
}

/** The season pass, as pay pages and the page around the game know it. */
const PASS = { price: 68, name: "zodu", id: 1001, makersId: 1809 };

/** Leads purchases with real money to whoever takes them. */
export class Pay extends Cache {
	constructor() {
		super("Pay");
	}

	/** Mini-games sell to new accounts only, and nothing on iOS. */
	getCanPay(): boolean {
		const { isMiniGame } = MinGameCtl.instance;
		return (
			!isMiniGame || (runtime.os !== "ios" && MinGameCtl.instance.checkIsNew())
		);
	}

	/** Sells gold, or what the kind names: the season pass or a gift. */
	goToPay(kind?: PAY_ACTIVITY_TYPE, gift?: PaidGift): void {
		const { server, parentPage, role } = app;
		if (server.inH5Sdk) {
			if (kind === PAY_ACTIVITY_TYPE.PAY_PASSPORT)
				parentPage.goToPay(PASS.price, PASS.name, PASS.id);
			else parentPage.goToPay(gift?.price, gift?.giftName, gift?.giftId);
			return;
		}
		if (!isNamed()) return;
		const address = server.channelHandler.getPayUrl(suffixOf(kind, gift));
		if (!address) return;
		runtime.openURL(
			runtime.isMobile
				? address
				: fill(address, {
						loginname: account.loginname,
						server_id: account.serverId,
						role_name: role.accName,
						role_id: String(role.accId),
					}),
		);
	}
}

/** Only those may pay whose real name is known; the others are asked for it. */
function isNamed(): boolean {
	const { fcm } = app.role;
	if (!fcm.isFcmOpen() || fcm.result === FcmResult.VERIFY_OK) return true;
	if (fcm.result === FcmResult.VERIFYING) {
		const unique_id = String(account.accountUniqueId);
		send(P.C_2_S_EXTERNAL_ACCOUNT_FCM_INFO, { unique_id });
		app.ui.showHyperText(lang("fcm.text_8"));
	} else if (fcm.result !== FcmResult.UN_VERIFY || !fcm.toVerifyAuto())
		fcm.toVerify(true);
	return false;
}

/** Tells the pay page what is bought in place of gold. */
function suffixOf(kind?: PAY_ACTIVITY_TYPE, gift?: PaidGift): string {
	if (kind === undefined) return "";
	const sdk = SDKMgr.instance;
	const isMaker = sdk.getPlatform() === ChannelEnum.MAVO;
	const pass = isMaker ? PASS.makersId : PASS.id;
	const id = kind === PAY_ACTIVITY_TYPE.PAY_PASSPORT ? pass : gift?.giftId;
	return isMaker || sdk.isDovi()
		? `/lbid/${id}/ext/passport`
		: `&lbid=${id}&ext=passport`;
}

/** Puts escaped values into the places that an address leaves open. */
const fill = (address: string, values: Readonly<Record<string, string>>) =>
	address.replace(/\{(\w+)\}/g, (place, name: string) =>
		name in values ? encodeURIComponent(values[name] ?? "") : place,
	);
