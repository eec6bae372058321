/*
 * Switches between three panels for typing in or making an account, with one tab for each. The
 * type handed to init is kept until start, which checks that it can be offered and opens its
 * panel; from then on the tabs call choose. The view also shifts its content while a text field is
 * being edited in a native app.
 */
import { ChannelEnum, LoginAccountType } from "#core/enum/ChannelEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { onTaps, showNodes } from "#core/view/lookup";
import { EditBox } from "#engine/EditBox";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { account } from "#framework/Account";
import { runtime } from "#framework/runtime";
import { openView } from "#utils/ui";
import { LoginScreen } from "./LoginScreen";

/** Where the content stands while a phone's keyboard covers the lower half of the screen. */
const ABOVE_KEYBOARD = 150;

const { SMS, PWD, ONEKEYREGISTER } = LoginAccountType;
/**
 * Ties each login type to its tab and panel. Both onLoad and choose walk this table, so a new way
 * to log in needs a row here and nodes with these names.
 */
const PANELS = [
	{ type: SMS, tab: "toggleSMS", panel: "nodeSMSLogin" },
	{ type: PWD, tab: "togglePSW", panel: "nodePSWLogin" },
	{
		type: ONEKEYREGISTER,
		tab: "toggleOnekey",
		panel: "nodeOnekeyRegister",
	},
] as const;

/** Where an account is written: with a code sent to its phone, with its password, or made in one tap. */
export class LoginByAccountView extends LoginScreen {
	private type: LoginAccountType = SMS;

	/**
	 * Called without a type, the view keeps SMS.
	 */
	override init(type?: LoginAccountType): void {
		if (type) this.type = type;
	}

	override onLoad(): void {
		super.onLoad();
		const sdk = SDKMgr.instance;
		onTaps(this.node, {
			btnHelp: () => openView(V.LOGIN_HELP_VIEW),
		});
		showNodes(this.node, {
			btnHelp: sdk.getPlatform() !== ChannelEnum.TWJOLBRIX,
			toggleSMS: !sdk.isTW(),
		});
		for (const { type, tab } of PANELS)
			this.board.part(`tabs/${tab}`, Toggle).onToggle(() => this.choose(type));
		// Covers the fields of all panels under the board at once, so the panels need no keyboard
		// handling of their own.
		for (const { node } of this.board.all(EditBox)) {
			node.on(EditBox.BEGAN, () => this.beginInput());
			node.on(EditBox.ENDED, () => this.endInput());
		}
	}

	override start(): void {
		const offersOneKey =
			SDKMgr.instance.hasOnekeyRegister() && !account.isMobile;
		showNodes(this.node, { toggleOnekey: offersOneKey });
		// One-tap registration can be asked for where it isn't offered. Then the password panel
		// opens: ONEKEYREGISTER with offersOneKey false becomes PWD, while SMS and PWD pass
		// unchanged.
		const isOffered = this.type !== ONEKEYREGISTER || offersOneKey;
		this.choose(isOffered ? this.type : PWD);
	}

	/** Moves the fields above a phone's keyboard. */
	beginInput(): void {
		if (runtime.isNative) this.node.need("container").y = ABOVE_KEYBOARD;
	}

	endInput(): void {
		if (runtime.isNative) this.node.need("container").y = 0;
	}

	private get board(): SceneNode {
		return this.node.need("container/board/bg");
	}

	/**
	 * Sets every row and not just the chosen one, so exactly one panel is left active whatever was
	 * open before.
	 */
	private choose(chosen: LoginAccountType): void {
		for (const { type, tab, panel } of PANELS) {
			this.board.part(`tabs/${tab}`, Toggle).isOn = type === chosen;
			this.board.need(panel).active = type === chosen;
		}
	}
}

/**
 * Adds this view to the shared Views map by declaration merging, which ties the constant to its
 * class for type checks and emits no code.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.LOGIN_BY_ACCOUNT_VIEW]: LoginByAccountView;
	}
}
