import { EventEnum } from "#core/enum/EventEnum";
import { FcmResult } from "#core/enum/FcmEnum";
import { TIPS_PATH } from "#core/enum/TipsPathEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { frames } from "#core/look/frames";
import { BundleMgr } from "#core/manager/BundleMgr";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import { Label } from "#engine/Label";
import { type AssetType, resources } from "#engine/Resources";
import { stage } from "#engine/Stage";
import { app } from "#framework/app";
import { groundPictures, seasonPicture } from "#modules/main_city/cityPictures";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { MathUtil } from "#utils/MathUtil";
import { openView } from "#utils/ui";
import { loadBundles } from "./loadBundles";

/** What the main city opens with. */
const PREFABS = [
	V.MAIN_CITY_VIEW,
	V.MENU_VIEW,
	V.NEW_GUIDE_TALK_ITEM,
	V.NEW_GUIDE_TOUCH_ITEM,
	V.NEW_GUIDE_WEAK_ITEM,
	V.NEW_GUIDE_MASK_ITEM,
	V.HYPER_TEXT_ITEM,
	V.CHAT_SELF_ITEM,
	V.CHAT_OTHER_ITEM,
	V.CHAT_SYSTEM_ITEM,
	V.CHAT_VIEW,
	// The first tap on goods, on a general or on a link shall be answered at once.
	TIPS_PATH.SIMPLE,
	TIPS_PATH.RES,
	TIPS_PATH.EQUIP,
	TIPS_PATH.MATERIAL,
	TIPS_PATH.GENERAL,
	// What tells of a lost connection can't be fetched over it.
	V.RECONNECT_VIEW,
	V.MESSAGE_BOX_VIEW,
];

/** How far the bar has come when the log-in goes out, and when the role's data are there. */
const LOGGED_IN = 0.6;
const ARRIVED = 0.9;
/** While nobody knows how long it takes, the bar creeps: seconds between two steps, and their length in thousandths. */
const CREEP = { every: 0.1, least: 1, most: 8 };

const TIPS = [1, 2, 3, 4, 5, 6, 7, 8];
const TIP_TIME = 5;
const BAR = 1048;
/** The city takes over what was loaded for it. */
const HANDING_OVER = 3000;

/** From an open socket to the main city: logs in, loads what the city needs, and waits for the role's data. */
export class LoadingResUI extends ViewBase {
	private callback: (() => void) | undefined;
	/** Counts attempts: what an earlier one still waits for leads nowhere. */
	private attempt = 0;
	private hasLoggedIn = false;
	/** What has come since the log-in. Status and time may do so while the player still makes or chooses his role. */
	private readonly arrived = { status: false, time: false, role: false };
	private readonly held: (readonly [path: string, type: AssetType])[] = [];
	private endWaiting = () => {};
	private part = 0;
	/** Shuffled. */
	private readonly tips: number[] = [];
	private tipsShown = 0;

	override init(callback?: () => void): void {
		this.callback = callback;
	}

	override onLoad(): void {
		// From here on every screen brings its own ground.
		const ground = stage.scene.find("Canvas/mainBg");
		if (ground) ground.active = false;
		app.guide.expectRole();
		listen(this, EventEnum.FCM_UPDATE, () => {
			this.arrived.status = true;
		});
		listen(this, EventEnum.UPDATE_GAMETIME, () => {
			this.arrived.time = true;
		});
		receive(this, P.S_2_C_CHAR_INFO, () => {
			this.arrived.role = true;
		});
		for (const tip of TIPS)
			this.tips.splice(MathUtil.randomRangeInt(0, this.tips.length), 0, tip);
		this.showTip();
		this.schedule(this.showTip, TIP_TIME);
		void this.load();
	}

	override onDestroy(): void {
		this.endWaiting();
		clock.after(HANDING_OVER, () => {
			for (const asset of this.held) resources.release(...asset);
		});
	}

	/** A socket that has replaced a lost one needs a log-in of its own. */
	override update(): void {
		if (this.hasLoggedIn && app.login.isAwaited) void this.load();
	}

	private async load(): Promise<void> {
		const attempt = ++this.attempt;
		const goesOn = () => this.isValid && attempt === this.attempt;
		this.hasLoggedIn = false;
		this.schedule(this.creep, CREEP.every);
		this.endWaiting();
		const [loaded, endWaiting] = loadBundles(() =>
			BundleMgr.instance.loadOtherBundle(),
		);
		this.endWaiting = endWaiting;
		await loaded;
		if (!goesOn()) return;
		this.unschedule(this.creep);
		this.arrived.status = this.arrived.time = this.arrived.role = false;
		this.hasLoggedIn = true;
		app.login.loginServer();
		this.progress = LOGGED_IN;

		console.log("---start load step1 res....---");
		const tables = this.loadTables().then(() => {
			if (goesOn()) void this.askForRole(goesOn);
		});
		const prefabs = PREFABS.map((id) => this.hold(id, "prefab"));
		const role = this.when(() => this.hasArrived || !goesOn()).then(
			() => goesOn() && app.login.onArrival(),
		);
		await this.follow([tables, ...prefabs], LOGGED_IN, ARRIVED, goesOn);
		await role;
		if (!goesOn()) return;

		console.log("---load step1 res finish---");
		void app.ui.initPool();
		// They stay, so that no window opens without its frame.
		for (const { path } of Object.values(frames))
			resources.preload(path, "picture");
		console.log("---start load step2 res....---");
		const pictures = [...groundPictures(), seasonPicture("jz003_1")].map(
			(path) => this.hold(path, "picture"),
		);
		await this.follow(pictures, ARRIVED, 1, goesOn);
		if (!goesOn()) return;
		console.log("---load all res finish enter game---");
		this.enter();
	}

	/** Asks again for as long as the player wants to. */
	private async loadTables(): Promise<void> {
		if (app.staticData.isLoaded) return;
		try {
			await app.staticData.loadTables();
		} catch (error) {
			report("loading the tables", error);
			if (!this.isValid) return;
			await this.askToRetry();
			await this.loadTables();
		}
	}

	/** Settles when the player wants to try again; the other way leads back to the server choice. */
	private askToRetry(): Promise<void> {
		return new Promise((success) => {
			openView(V.MESSAGE_BOX_VIEW, {
				content: "游戏数据加载失败，请检查网络后重试。",
				confirmLabel: "重试",
				cancelLabel: "返回",
				success,
				fail: () => app.login.backToServers(),
			});
		});
	}

	/** Once the server has let the player in. After a lost connection the log-in asks by itself. */
	private async askForRole(goesOn: () => boolean): Promise<void> {
		await this.when(() => app.login.loginSuc || !goesOn());
		if (goesOn()) app.login.askForRole();
	}

	/** Buildings come by themselves, before the role's record or behind it. */
	private get hasArrived(): boolean {
		const { status, time, role } = this.arrived;
		return status && time && role && app.role.level > 0;
	}

	private enter(): void {
		const isNamed =
			MinGameCtl.instance.isMiniGame ||
			app.role.fcm.result < FcmResult.VERIFY_FAIL;
		if (isNamed) {
			if (!app.role.newWorld.returnToMap())
				app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
		} else {
			this.node.need("loadingBar").active = false;
			this.node.need("a1344").active = false;
			app.role.fcm.toVerify(true);
		}
		if (this.callback) clock.after(1000, this.callback);
	}

	// Waiting

	/** Loads an asset and keeps it until the city has taken it over. What does not come is missed there. */
	private async hold(path: string, type: AssetType): Promise<void> {
		await resources.take(path, type);
		if (this.isValid) this.held.push([path, type]);
		else resources.release(path, type);
	}

	/** Moves the bar with every job that ends, well or not. */
	private async follow(
		jobs: readonly Promise<void>[],
		from: number,
		to: number,
		goesOn: () => boolean,
	): Promise<void> {
		let done = 0;
		const count = () => {
			done++;
			if (goesOn()) this.progress = from + ((to - from) * done) / jobs.length;
		};
		await Promise.all(jobs.map((job) => job.then(count, count)));
	}

	private when(isDue: () => boolean): Promise<void> {
		return new Promise((done) => {
			const look = () => {
				if (!isDue()) return;
				this.unschedule(look);
				done();
			};
			this.schedule(look);
		});
	}

	// The picture

	/** How far the bar has come, up to 1. */
	set progress(part: number) {
		this.part = part;
		const bar = this.node.need("loadingBar");
		bar.need("bar").width = BAR * part;
		bar.need("bar/sploadingspot").x = BAR * part;
		bar.part("percentLb", Label).text = `${Math.ceil(part * 100)}%`;
	}

	private readonly creep = () => {
		const step = MathUtil.randomRangeInt(CREEP.least, CREEP.most) / 1000;
		this.progress = Math.min(LOGGED_IN, this.part + step);
	};

	private readonly showTip = () => {
		const tip = this.tips[this.tipsShown++ % TIPS.length];
		this.node.part("a1344/hintLb", Label).text = lang(`loading.tip.${tip}`);
	};
}

declare module "#core/view/Views" {
	interface Views {
		[V.LOADING_RES_UI]: LoadingResUI;
	}
}
