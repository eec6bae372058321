/*
 * Runs the dialog that names a new role. The box starts with the name kept in `account.randName`;
 * the player edits it or asks the server for another, and `create` checks the result here before
 * sending it with `countryId`. Answers return through the subscriptions made in `start`. A taken
 * name shows a hint and leaves the dialog open for another try, while success is left to whoever
 * opened the dialog. `countryId` must be set before `start`, which derives the notice and the
 * position from it.
 */
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { EditBox } from "#engine/EditBox";
import { Label } from "#engine/Label";
import { tween } from "#engine/Tween";
import { asWished } from "#engine/wishes";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { tellRefusal } from "#utils/refusal";
import { StringUtil } from "#utils/StringUtil";
import { warn } from "#utils/ui";
import type { Country } from "./countries";

const FADE = 0.3;
const HINT_TIME = 5;
const ASIDE = 170;
/** Answers to a new role; any other refuses it. */
export const Creation = { DONE: 1, NAME_TAKEN: 2 };

/** Asks for the name of the new role, and has the server create it. */
export class CountryShowView extends Component {
	countryId: Country = 0;
	/** The player wants to choose again. */
	onClose: () => void = () => {};

	override start(): void {
		const { node } = this;
		node.opacity = 0;
		tween(node).to(FADE, { opacity: 255 }).start();
		node.part("bg/label", Label).text = this.notice;
		// The lord of the country stands at the left.
		node.need("bg").x = this.countryId ? ASIDE : 0;
		this.hideHint();
		this.edit.text = account.randName;
		this.edit.enabled = !isUnderReview();
		node
			.part("bg/rand_name_btn", Button)
			.onClick(() => send(P.C_2_S_RAND_NAME, {}));
		node
			.part("bg/enter_game_btn", Button)
			.onClick(() => void this.create(this.edit.text));
		node.part("bg/close_btn", Button).onClick(() => this.close());
		// The name is kept in the account as well, so a dialog that is opened later starts with
		// it.
		receive(this, P.S_2_C_RAND_NAME, ({ name }) => {
			account.randName = name;
			this.edit.text = name;
		});
		receive(this, P.S_2_C_ACCOUNT_CREATE, ({ ret }) => this.takeAnswer(ret));
	}

	private get edit(): EditBox {
		return this.node.part("bg/role_name_txt", EditBox);
	}

	private get notice(): string {
		// A chosen country needs one sentence; for 0 three texts are joined without a separator.
		const parts = this.countryId
			? ["tip"]
			: ["randomcountry1", "randomcountry2", "randomcountry3"];
		return parts.map((part) => text(`createAccount.notice.${part}`)).join("");
	}

	private async create(name: string): Promise<void> {
		// Blanks alone count as no name and are dropped without a message.
		if (!name.trim()) return;
		const isAllowed = await isAllowedName(name);
		// The check is awaited, and the player may have closed the dialog meanwhile; then nothing
		// may be shown or sent.
		if (!this.isValid) return;
		if (!isAllowed) {
			warn(text("player.role.named.error"));
			return;
		}
		asWished(() =>
			send(P.C_2_S_ACCOUNT_CREATE, {
				name,
				country_id: this.countryId,
				appearance_id: 0,
			}),
		);
	}

	private takeAnswer(ret: number): void {
		if (ret === Creation.NAME_TAKEN) {
			console.log("dup name");
			this.node.need("bg/name_dup_txt").active = true;
			this.scheduleOnce(this.hideHint, HINT_TIME);
		} else if (ret !== Creation.DONE) tellRefusal();
	}

	/**
	 * An arrow field keeps its `this` when it is handed to `scheduleOnce` as a bare function.
	 */
	private readonly hideHint = () => {
		this.node.need("bg/name_dup_txt").active = false;
	};

	private close(): void {
		// The opener is told first, while the dialog still exists.
		this.onClose();
		this.node.destroy();
	}
}

const text = (key: string) => app.staticData.preLoaded.getLangByKey(key);

/** While the host reviews a mini-game, players take one of the proposed names. */
const isUnderReview = () =>
	MinGameCtl.instance.isMiniGame && MinGameCtl.instance.isNowChecking;

async function isAllowedName(name: string): Promise<boolean> {
	const { staticData } = app;
	// In a mini-game the asynchronous check can refuse a name by itself; one that passes must
	// still meet the rules below.
	if (MinGameCtl.instance.isMiniGame) {
		const { sensitives } = await staticData.checkAsyncSensitiveWord(name);
		if (sensitives.length) return false;
	}
	// A name of exactly `MAX_ACCOUNT_NAME_LEN`, as `stringUTFLen` counts it, is still allowed.
	return (
		StringUtil.stringUTFLen(name) <= P.MAX_ACCOUNT_NAME_LEN &&
		staticData.checkUnicode(name) &&
		!staticData.checkSensitiveWord(name).sensitives.length
	);
}
