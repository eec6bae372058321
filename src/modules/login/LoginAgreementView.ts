/*
 * Shows the agreement text with two links in it and acts on the answer. Accepting closes the view
 * and leads on to the update check or the login; refusing hides the box behind a second question,
 * which either brings it back or quits.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps, partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { acceptAgreement, refuseAgreement } from "#login/agreement";
import { lookForUpdate } from "#modules/hot_update/lookForUpdate";
import { lang } from "#static_data/lang";
import { openView } from "#utils/ui";

/** Asks once a day for the player's consent, before anything else happens. */
export class LoginAgreementView extends PopView {
	override onLoad(): void {
		const text = partOf(this.node, "agreement", RichText);
		// The name given here ties the marked text to its handler: it must equal the one passed to
		// onLink below, or a tap on the link finds no handler.
		const link = (name: string, key: string) =>
			`<color=${colors.link}><on click="${name}">${lang(key)}</on></c>`;
		text.text = [
			lang("login.tips.text18"),
			link("_showAgreement", "login.tips.text19"),
			lang("login.tips.text20"),
			link("_showPrivacy", "login.tips.text21"),
			lang("login.tips.text22"),
		].join("");
		text.onLink("_showAgreement", () => this._showAgreement());
		text.onLink("_showPrivacy", () => this._showPrivacy());
		onTaps(this.node, {
			btnAccept: () => this.accept(),
			btnRefuse: () => this.refuse(),
		});
	}

	_showAgreement(): void {
		SDKMgr.instance.showAgreement();
	}

	_showPrivacy(): void {
		SDKMgr.instance.showPrivacy();
	}

	/**
	 * Consent is recorded before the kit may ask for permissions. Then one of two paths follows:
	 * an Android app whose app.hotUpdate is still unset starts lookForUpdate and leaves gotoLogin
	 * uncalled here; everything else, such as a browser or an Android app that has already looked,
	 * goes straight to the login.
	 */
	private accept(): void {
		const sdk = SDKMgr.instance;
		const { isAndroidApp } = runtime;
		acceptAgreement();
		this.disposeSelf();
		if (isAndroidApp && sdk.needPrivacyFirst()) sdk.checkPermission();
		if (isAndroidApp) app.ui.setHotUpdateBegin(true);
		// An app that has not looked for a new version yet does so now.
		if (isAndroidApp && !app.hotUpdate) void lookForUpdate();
		else app.login.gotoLogin();
	}

	/** Without consent there is no game; the player may think again. */
	private refuse(): void {
		// Hidden rather than disposed, since the player may come back to it from the message box.
		const container = this.node.need("bg");
		container.active = false;
		openView(V.MESSAGE_BOX_VIEW, {
			content: lang("game.privacy.refuse.tip"),
			confirmLabel: lang("game.privacy.refuse.back"),
			cancelLabel: lang("game.privacy.refuse.refuse"),
			success: () => {
				container.active = true;
			},
			// The refusal is passed on first, as nothing can be counted on to run after quit.
			fail: () => {
				refuseAgreement();
				runtime.quit();
			},
		});
	}
}
