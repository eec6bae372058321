/*
 * Starts the program on the road that fits: a page that names a battle gets its replay, while the
 * rest prepare views, data and bundles and then go to the log-in of their platform. Native apps
 * pass a consent check and a look for updates, mini-games log in through their host, and other
 * builds show the game's own log-in. A failed mini-game log-in can start its road again from the
 * message box.
 */
import { settings } from "#config/settings";
import {
	ChannelEnum,
	PARSE_STAT,
	ServerRetStatusEnum,
} from "#core/enum/ChannelEnum";
import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { BundleMgr } from "#core/manager/BundleMgr";
import { restoreSettings } from "#core/manager/playerSettings";
import { SDKMgr } from "#core/manager/SDKMgr";
import type {
	MinGameAccount,
	MinGameLoginReply,
} from "#core/mini_game/MinGameBase";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { escapeMarkup } from "#engine/richMarkup";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { localStore } from "#framework/LocalStore";
import { runtime } from "#framework/runtime";
import { offerRetry } from "#login/offerRetry";
import { CommonLogin } from "#login/pc/CommonLogin";
import { readServer } from "#login/ServerList";
import { lookForUpdate } from "#modules/hot_update/lookForUpdate";
import { lang } from "#static_data/lang";
import { isRecord } from "#utils/isRecord";
import { openView } from "#utils/ui";
import { loadBundles } from "./loadBundles";

/** Parameters of a page that shows one battle; their values are no secrets. */
const REPLAY_PARAMETERS = ["bid", "host"];

/** Takes the road that the build and the page ask for: one battle's replay, or the game. */
export class Init {
	constructor(private readonly uiRoot: SceneNode) {}

	async start(): Promise<void> {
		console.log("当前语言", settings.edition);
		app.ui.adapterGameSize();
		restoreSettings();
		// Decided before startGame, so a replay skips the views, bundles and log-in prepared
		// there.
		const replay = this.replayParameters();
		if (replay) await app.easyBattle.load(replay, this.uiRoot);
		else await this.startGame();
	}

	/** What the page tells of a battle to replay; nothing on all other pages. */
	private replayParameters(): ReadonlyMap<string, string> | undefined {
		if (app.server.platform === ChannelEnum.PC || !runtime.isBrowser)
			return undefined;
		const page = CommonLogin.instance;
		// With a bid in the address the page's parameters are used as they are. Without one they
		// must first be parsed successfully, and a config found among them updates the server
		// settings.
		if (!http.pageParams.bid) {
			if (page.parseParams() !== PARSE_STAT.SUCCESS) return undefined;
			const config = page.parsedParams?.config;
			// The name is written after the spread, so the title replaces any name the config
			// already has.
			if (isRecord(config))
				app.server.updateConfig(readServer({ ...config, name: config.title }));
		}
		const parameters = new Map<string, string>();
		for (const [name, value] of Object.entries(page.requestParams)) {
			parameters.set(name, String(value));
			// The value is logged just for the listed names; of other parameters the log shows the
			// name alone, since their values may be private.
			if (REPLAY_PARAMETERS.includes(name)) console.log("param: ", name, value);
			else console.log("param: ", name);
		}
		// Parameters without a bid don't make a replay, and the normal start follows.
		return parameters.has("bid") ? parameters : undefined;
	}

	private async startGame(): Promise<void> {
		app.ui.init(this.uiRoot);
		app.guide.init(this.uiRoot.need("guide"));
		await app.staticData.preloadJsonRes();
		// Of the pair that loadBundles returns, only the promise is needed here.
		const [loaded] = loadBundles(() => BundleMgr.instance.loadEnterBundle());
		await loaded;
		console.log("==load all bundle finish, do enter game==");
		// Has to be finished before the branches below, because startApp reads the stored
		// agreement.
		await localStore.open();
		if (runtime.isNative) await this.startApp();
		else if (runtime.isMiniGame) this.startMiniGame();
		else await app.login.showGameLogin();
	}

	/** Phones ask for consent before anything else, then look for a new version. */
	private async startApp(): Promise<void> {
		const sdk = SDKMgr.instance;
		if (runtime.os === "android" && sdk.needPrivacy()) {
			console.log("sendEquipmentInfo begin");
			app.server.channelHandler.sendEquipmentInfo();
			// Without a stored agreement the start ends at the agreement view: neither the SDK is
			// initialised nor an update looked for in this run of the method.
			if (!localStore.get("agreement_key2")) {
				app.ui.setHotUpdateBegin(false);
				openView(V.LOGIN_AGREEMENT_VIEW);
				return;
			}
			if (sdk.needPrivacyFirst()) sdk.checkPermission();
		}
		sdk.init();
		await lookForUpdate();
	}

	/** A mini-game has no log-in screen, so whatever fails is told with the offer to try again. */
	private startMiniGame(): void {
		// Belongs to one call of this method: asking again within it shares the flag, so the first
		// answer counts, while a restart from the message box begins with a fresh one.
		let hasAnswer = false;
		const ask = () =>
			MinGameCtl.instance.doMinGameLogin((reply) => {
				// A host that was asked twice may also answer twice.
				if (hasAnswer) return;
				hasAnswer = true;
				endWaiting();
				this.takeMiniGameLogin(reply);
			});
		// Must be assigned before the first ask below. The callback calls endWaiting, and a host
		// that answers at once would otherwise hit a constant that isn't initialised yet.
		const endWaiting = offerRetry(ask);
		ask();
	}

	private takeMiniGameLogin({ status, info, data }: MinGameLoginReply): void {
		console.log("小游戏登录数据：", status);
		// The presence of account data decides about success; the status is just logged.
		if (data) {
			logInMiniGame(data);
			return;
		}
		console.log("mingame wx login err:", info);
		// The text of the host is escaped because the box renders markup, and an empty text is
		// replaced by a general message. With no cancel button, trying again is the one choice
		// offered.
		openView(V.MESSAGE_BOX_VIEW, {
			content: escapeMarkup(info || lang("sdk.login.lbl.tips0")),
			confirmLabel: "重试",
			noCancel: true,
			success: () => this.startMiniGame(),
		});
	}
}

/**
 * Dresses the host's account as a successful server reply, so that it can pass through the common
 * handling of log-in results.
 */
function logInMiniGame({ username, uid }: MinGameAccount): void {
	const ret = {
		code: ServerRetStatusEnum.SUCCESS,
		msg: "",
		loginName: username,
		accountUniqueId: uid,
	};
	void app.login.loginResult(ret, LOGIN_TYPE.MINGAME);
}
