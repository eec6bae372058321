import { EventEnum } from "#core/enum/EventEnum";
import { FcmResult, FcmVerifyMode } from "#core/enum/FcmEnum";
import { ViewModule as V, ViewEnum, ViewShowType } from "#core/enum/ViewModule";
import { readyWhile } from "#core/look/readyWhile";
import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps, partOf, showNodes, textOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

const ID_LENGTH = 18;
/** Seconds until the player may try again. */
const PAUSE = 5;

/** Asks for the player's real name and identity number, as the law wants it. */
export class FcmVerifyView extends PopView {
	/** Whether the player could do without. The window itself offers no way out. */
	closeBtn = false;
	private left = 0;

	override init(closeBtn = false): void {
		this.viewType = ViewEnum.FCM;
		this.closeBtn = closeBtn;
	}

	override onLoad(): void {
		this.node.part("bg/title", Label).text = lang("fcm.text_12");
		listen(this, EventEnum.FCM_UPDATE, () => this.leaveWhenDone());
		onTaps(this.node, {
			btnConfirm: () => this.onConfirmClick(),
			btnHelp: () => this.onNoticClick(),
			btnOK: () => this.onQuitHelpClick(),
		});
		readyWhile(
			this.node,
			"btnConfirm",
			() =>
				textOf(this.node, "name") !== "" &&
				textOf(this.node, "idNumber").length === ID_LENGTH,
		);
	}

	onConfirmClick(): void {
		const id = textOf(this.node, "idNumber");
		if (id.length !== ID_LENGTH) {
			warn(lang("certification.name.text14"));
			return;
		}
		this.left = PAUSE + 1;
		this.schedule(this.count, 1);
		this.count();
		app.role.fcm.sendVerify(textOf(this.node, "name"), id, FcmVerifyMode.GAME);
	}

	/** Shows who helps. */
	onNoticClick(): void {
		showNodes(this.node, { form: false, help: true });
		if (!SDKMgr.instance.isAppStore()) return;
		showNodes(this.node, { spTips2: false });
		for (const [line, text] of [
			[1, 0],
			[3, 1],
		])
			this.node.part(`bg/help/spTips${line}/value`, Label).text = lang(
				`customer.service.contact.appstore.${text}`,
			);
	}

	onQuitHelpClick(): void {
		showNodes(this.node, { form: true, help: false });
	}

	/** Counts down to the next try. */
	private readonly count = () => {
		this.left--;
		const isResting = this.left >= 0;
		showNodes(this.node, { btnConfirm: !isResting, tips: isResting });
		partOf(this.node, "tips", Label).text = lang("fcm.text_6").replace(
			"%0",
			String(this.left),
		);
		if (!isResting) this.unschedule(this.count);
	};

	private leaveWhenDone(): void {
		const { result } = app.role.fcm;
		const isDone =
			result === FcmResult.VERIFY_OK ||
			(result === FcmResult.VERIFYING && !SDKMgr.instance.checkPackAid());
		if (!isDone) return;
		// Who has no role yet makes or chooses one below; the loading screen then leads on.
		if (app.role.level) app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
		this.disposeSelf();
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.FCM_VERIFY_VIEW]: FcmVerifyView;
	}
}
