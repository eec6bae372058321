import { Cache } from "#cache/Cache";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { FcmResult, FcmVerifyMode } from "#core/enum/FcmEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { clock } from "#engine/clock";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { runtime } from "#framework/runtime";
import { scheduler } from "#framework/scheduler";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { fromBase64 } from "#utils/fromBase64";
import { StringUtil } from "#utils/StringUtil";
import { isOpen, openView, toast, warn } from "#utils/ui";

const JOB = "Fcm";
const { VERIFY_OK, VERIFYING, VERIFY_FAIL, UN_VERIFY, UNDER_AGE } = FcmResult;
const { NONE, SDK, GAME } = FcmVerifyMode;

/** What a player hears after a check of his name. */
const ANSWERS = {
	[VERIFY_OK]: "fcm.text_9",
	[VERIFYING]: "fcm.text_10",
	[VERIFY_FAIL]: "fcm.text_5",
	[UN_VERIFY]: "fcm.text_5",
	[UNDER_AGE]: "fcm.text_4",
} as const;

/** Whether the player's real name is known, as the law asks. Who has not told it soon finds the game covered. */
export class Fcm extends Cache {
	/** False on channels whose own kit asks for the name. */
	needFcm = true;

	private state: FcmResult = UN_VERIFY;
	/** Seconds of play when the last status came, and the server time of that moment; 0 before the first one. */
	private played = 0;
	private since = 0;
	/** Who has asked for the check that is under way. */
	private pending: FcmVerifyMode = NONE;
	/** The server has not answered that check, so the player may try again. */
	private isUnanswered = false;
	/** The server doesn't take the name that the launcher has told. */
	private isLaunchRefused = false;

	constructor() {
		super("Fcm");
		this.on(P.S_2_C_EXTERNAL_ACCOUNT_NEW_FCM, ({ result, addtimes }) =>
			this.s2cAccountNewFcm(result as FcmResult, addtimes),
		);
		scheduler.registerUpdate(JOB, () => this.update());
		this.atEnd(() => scheduler.unRegisterUpdate(JOB));
	}

	get result(): FcmResult {
		return this.state;
	}

	/** Whether this player has to tell his name at all. */
	isFcmOpen(): boolean {
		if (!this.needFcm || MinGameCtl.instance.isMiniGame) return false;
		const isPhoneApp = runtime.isNative && /^(android|ios)$/.test(runtime.os);
		if (isPhoneApp && SDKMgr.instance.isFromSdk()) this.needFcm = false;
		return this.needFcm && this.since > 0;
	}

	/** Whether the time that may be played without a name is over. */
	isTimesUp(): boolean {
		const played = this.played + clock.serverUTCTime - this.since;
		return !this.isFcmOpen() || played > CommonConfig.FCM_TIME;
	}

	/** Sends what the page's launcher has told of the player; false when that was nothing. */
	toVerifyAuto(): boolean {
		if (app.server.inH5Sdk || this.isLaunchRefused) return false;
		const { id_card_name, id_card_number } = app.login.launchParams;
		const name = open(id_card_name);
		const number = open(id_card_number);
		if (!name || !number) return false;
		this.sendVerify(name, number, SDK);
		return true;
	}

	/** Asks the player for his name. */
	toVerify(closeBtn: boolean): void {
		openView(V.FCM_VERIFY_VIEW, closeBtn);
	}

	sendVerify(name: string, id_number: string, mode: FcmVerifyMode): void {
		const isRetry = this.isUnanswered && mode === GAME;
		if (this.pending !== NONE && !isRetry) return;
		const unique_id = String(account.accountUniqueId);
		if (!unique_id) {
			warn(lang("fcm.text_7"));
			return;
		}
		this.pending = mode;
		this.isUnanswered = false;
		send(P.C_2_S_EXTERNAL_ACCOUNT_NEW_FCM, {
			unique_id,
			name,
			id_number,
		})?.afterwards((outcome) => {
			this.isUnanswered = outcome === "unanswered";
		});
	}

	private s2cAccountNewFcm(result: FcmResult, played: number): void {
		this.state = result;
		this.played = played;
		this.since = clock.serverUTCTime;
		if (this.pending === SDK) this.isLaunchRefused = result === UN_VERIFY;
		events.emit(EventEnum.FCM_UPDATE);
		const isHidden = !isOpen(V.FCM_VERIFY_VIEW);
		if (result === VERIFY_FAIL && this.pending === SDK && isHidden)
			warn(lang("fcm.text_5"));
		if (SDKMgr.instance.checkPackAid() && this.pending !== NONE)
			this.tellPack(result);
		else this.tell(result);
	}

	private tell(result: FcmResult): void {
		const isFine = result === VERIFY_OK || result === VERIFYING;
		if (this.pending !== NONE)
			if (isFine) toast(lang(ANSWERS[result]));
			else warn(lang(ANSWERS[result]));
		this.pending = NONE;
		if (isFine) scheduler.unRegisterUpdate(JOB);
	}

	/** Packs of one distributor take nothing but a finished check. */
	private tellPack(result: FcmResult): void {
		if (result === VERIFY_OK) {
			toast(lang("fcm.text_9"));
			return;
		}
		warn(lang("fcm.text_5"));
		this.pending = NONE;
	}

	/** Covers the game once the player must tell his name. */
	private update(): void {
		const mustTell =
			this.state === VERIFY_FAIL ||
			this.state === UN_VERIFY ||
			this.state === UNDER_AGE;
		if (!mustTell || !this.isFcmOpen() || !this.isTimesUp()) return;
		// Nobody could read yet how the check has ended.
		if (!app.staticData.isLoaded || isOpen(V.FCM_VERIFY_VIEW)) return;
		if (this.state === UN_VERIFY && this.toVerifyAuto()) return;
		// The loading screen asks by itself, once the texts are there.
		if (!isOpen(V.LOADING_RES_UI)) this.toVerify(false);
	}
}

/** Launchers write names as percent-encoded Base64; anything else tells nothing. */
function open(value: unknown): string {
	try {
		return StringUtil.bytesToString(
			fromBase64(decodeURIComponent(String(value ?? ""))),
		);
	} catch {
		return "";
	}
}
