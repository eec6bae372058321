/*
 * Names the role and the account a recharge is for, and starts the payment on confirmation. Where
 * the player is asked elsewhere, start closes the window and goes on to pay by itself.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { SDKMgr } from "#core/manager/SDKMgr";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { PopView } from "#core/view/PopView";
import { RichText } from "#engine/RichText";
import { escapeMarkup } from "#engine/richMarkup";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { lang } from "#static_data/lang";

/** Shows whom a recharge is for before the player pays. */
export class PayConfirmView extends PopView {
	override start(): void {
		const { pay } = app.role;
		this.write();
		this.node
			.part("bg/body/buttons", ConfirmRow)
			.onConfirm(() => pay.goToPay());
		if (!isAskedElsewhere()) return;
		this.disposeSelf();
		// Checked after closing, so the window goes away even if paying is not allowed.
		if (pay.getCanPay()) pay.goToPay();
	}

	private write(): void {
		// The names go into rich text, where unescaped signs would be read as markup.
		const lines = [
			lang("pay.text25") + escapeMarkup(app.role.accName),
			lang("pay.text26") + escapeMarkup(account.loginname),
			...(SDKMgr.instance.isTW() ? [] : [lang("pay.text29")]),
			lang("pay.text27"),
		];
		this.node.part("bg/body/content", RichText).text = lines.join("<br/>");
	}
}

/** Kits, app stores and mini-game hosts ask the player by themselves. */
function isAskedElsewhere(): boolean {
	const sdk = SDKMgr.instance;
	if (MinGameCtl.instance.isMiniGame) return true;
	// A kit counts on Android only, and like the app store only in a native runtime; a mini-game
	// counts anywhere.
	const hasKit = runtime.os === "android" && sdk.isFromSdk();
	return runtime.isNative && (hasKit || sdk.isAppStore());
}
