import { FightForcePanel } from "#core/common/FightForcePanel";
import type { ToastContent } from "#core/common/HyperTextItem";
import { LoadingView } from "#core/common/LoadingView";
import { ShareView } from "#core/common/ShareView";
import { TopLanternBar } from "#core/common/TopLanternBar";
import type { SHOW_TYPE } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import {
	HelpWindowSize,
	ViewModule as V,
	VIEW_LAYERS,
	ViewEnum,
	ViewShowType,
} from "#core/enum/ViewModule";
import { ViewBase } from "#core/view/ViewBase";
import type { ViewArgs } from "#core/view/Views";
import { report } from "#engine/fault";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { arriveBy } from "#engine/Life";
import { resources } from "#engine/Resources";
import type { SceneNode } from "#engine/SceneNode";
import { sound } from "#engine/Sound";
import { stage } from "#engine/Stage";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { runtime } from "#framework/runtime";
import { lang } from "#static_data/lang";
import { EdgePlaces } from "./ui/EdgePlaces";
import { LoadingInfo } from "./ui/LoadingInfo";
import { Overlays } from "./ui/Overlays";
import { ScreenFit } from "./ui/ScreenFit";
import { Toasts } from "./ui/Toasts";
import { Turns } from "./ui/Turns";
import { dispose, ViewStack } from "./ui/ViewStack";
import {
	isOffered,
	LOGIN_MUSIC,
	LOGIN_VIEWS,
	leadsToClosed,
	MAPS_WITH_GOALS,
	MUSIC,
	VIEWS_WITH_FREE_TOP,
} from "./ui/viewRules";

const LAYERS = {
	ui: ViewEnum.UI,
	pop: ViewEnum.POP,
	chat: ViewEnum.CHAT,
	guide: ViewEnum.GUIDE,
	fcm: ViewEnum.FCM,
	tips: ViewEnum.TIPS,
	loading: ViewEnum.LOADING,
} as const;

type HowToShow = [
	showType: ViewShowType | null | undefined,
	loadingModule: string | null | undefined,
];

/** How to show a view may be left out only where its arguments may. */
type ShowArgs<Args extends unknown[]> =
	[...HowToShow, ...Args] | ([] extends Args ? Partial<HowToShow> : never);

/** What lies over the maps. */
const HUDS = [V.MENU_VIEW, V.NEW_WORLD_MENU_VIEW] as const;
const ON_MAP: readonly string[] = [
	...HUDS,
	V.TOP_LANTERN_BAR_UI,
	V.NEW_WORLD_PAGE_VIEW,
	V.PRELOADING_UI,
];

const FORCE_PANEL_Y = -150;

/** Opens, finds, raises and closes every window, and shows whatever lies over them. */
export class UIManager {
	static readonly instance = new UIManager();

	private readonly layers = new Map<ViewEnum, SceneNode>();
	private readonly stack = new ViewStack();
	private readonly loadingViews = new Map<string, ViewBase>();
	private readonly queue: LoadingInfo[] = [];
	private readonly screen = new ScreenFit();
	private readonly edgePlaces = new EdgePlaces(this);
	private readonly toasts = new Toasts(
		() => this.layers.get(ViewEnum.TIPS),
		() => this.isMiddleFree(),
		this.edgePlaces,
		() => {
			const front = this.zIndexCount;
			return () => this.hasOpenedSince(front);
		},
	);
	private readonly overlays = new Overlays(this);
	private readonly turns = new Turns(this);
	/** The screen that has taken the place of all others last. */
	private ground: ViewBase | undefined;
	/** The request that is being served. */
	private current: LoadingInfo | null = null;
	private asksHotUpdate = true;
	private zIndexCount = 1;

	private constructor() {
		stage.onFrameResize = () => this.resize();
	}

	/** Takes the root of all layers. */
	init(uiRoot: SceneNode): this {
		for (const [name, layer] of Object.entries(LAYERS))
			this.layers.set(layer, uiRoot.need(name));
		this.overlays.init(uiRoot);
		return this;
	}

	// Views

	/** Opens a view, or raises it if it is open. Null stands for the usual show type and loading view. */
	show<Id extends string>(
		viewModule: Id,
		...[showType, loadingModule, ...params]: ShowArgs<ViewArgs<Id>>
	): void {
		if (!isOffered(viewModule, params[0])) return;
		if (this.isHeldByUpdate(viewModule)) return;
		this.showByLoadingInfo(
			new LoadingInfo(
				viewModule,
				showType ?? undefined,
				loadingModule ?? undefined,
				...params,
			),
		);
	}

	/** The same for a prepared request, which passes all gates but that of closed screens. */
	showByLoadingInfo(info: LoadingInfo): void {
		if (leadsToClosed(info.viewModule, info.params[0]))
			this.refuse("notice.not.open");
		else if (!this.current) this.serve(info);
		else if (this.current.viewModule === info.viewModule)
			console.log("same View :", info.viewModule);
		else if (!this.queue.some((q) => q.viewModule === info.viewModule)) {
			this.queue.push(info);
			// The player sees that he is heard, also behind a view that comes by itself.
			if (info.showsLoading && !this.current.showsLoading)
				this.showLoading(true);
		}
	}

	/** Opens a view that the player didn't ask for, once no other one of them is open and the tutorial is over. */
	showInTurn<Id extends string>(viewModule: Id, ...params: ViewArgs<Id>): void {
		const { NO_LOADING_PUSH } = ViewShowType;
		app.guide.postpone(() =>
			this.turns.add(
				new LoadingInfo(viewModule, NO_LOADING_PUSH, undefined, ...params),
			),
		);
	}

	/** The view is open or on its way. */
	isComing(info: LoadingInfo): boolean {
		const isAsked = this.current === info || this.queue.includes(info);
		return isAsked || this.getView(info.viewModule) !== undefined;
	}

	/** Nothing is open over the lowest screen. */
	isGroundFree(): boolean {
		const { open } = this.stack;
		const isScreen = ({ viewType }: ViewBase) => viewType !== ViewEnum.POP;
		const ground = this.ground ?? open.find(isScreen);
		return open.every(
			(view) => view === ground || ON_MAP.includes(view.viewModule),
		);
	}

	/** A full screen lies over the HUD. */
	isHudCovered(): boolean {
		const leavesTopFree = ({ viewModule }: ViewBase) =>
			VIEWS_WITH_FREE_TOP.includes(viewModule);
		return this.stack.open.some(leavesTopFree) || this.screens.length > 0;
	}

	/** A full screen lies over the node. */
	isCovered(node: SceneNode): boolean {
		return this.screens.some((screen) => screen.node.isInFrontOf(node));
	}

	/** Without the ground below them, and what lies on that. */
	private get screens(): readonly ViewBase[] {
		return this.stack.open.filter(
			(view) =>
				view.viewType === ViewEnum.UI &&
				view !== this.ground &&
				!ON_MAP.includes(view.viewModule),
		);
	}

	get isOpening(): boolean {
		return this.current !== null;
	}

	/** Opens the common window on a module, if the player's level allows it. */
	showMoudle(
		moduleId: number,
		showType?: ViewShowType | null,
		loadingModule?: string | null,
		...params: readonly unknown[]
	): void {
		const { mainCityDialogConfig } = app.staticData;
		if (!mainCityDialogConfig.checkLevel(moduleId, app.role.level)) {
			this.refuse("lk.campass.text8");
			return;
		}
		const { COMMON_VIEW } = V;
		this.show(COMMON_VIEW, showType, loadingModule, moduleId, "", ...params);
	}

	ShowCommonHelpWindow(
		title: string,
		content: string,
		size: HelpWindowSize = HelpWindowSize.SMALL,
	): void {
		const { COMMON_HELP_MIDDLE_UI, COMMON_HELP_SMALL_UI } = V;
		this.show(
			size === HelpWindowSize.MIDDLE
				? COMMON_HELP_MIDDLE_UI
				: COMMON_HELP_SMALL_UI,
			null,
			null,
			title,
			content,
		);
	}

	/** The open view of that id; windows of tabs and message boxes are told apart by their argument. */
	getView(viewModule: string, param?: unknown): ViewBase | undefined {
		return this.stack.find(viewModule, param);
	}

	/** Brings an open view to the front. */
	setFontView(viewModule: string, param?: unknown): void {
		const view = this.getView(viewModule, param);
		if (view) view.node.zIndex = this.nextZIndex();
	}

	/** A place in front of every view that is open now. */
	nextZIndex(): number {
		return ++this.zIndexCount;
	}

	/** Whether a window or map has been opened in front of that place; the bars of the HUD come and go by themselves. */
	hasOpenedSince(zIndex: number): boolean {
		return this.stack.open.some(
			(view) => !ON_MAP.includes(view.viewModule) && view.node.zIndex > zIndex,
		);
	}

	/** Closes the view of that id that was opened first. */
	hide(viewModule: string, param?: unknown): void {
		if (viewModule === V.COMMON_VIEW && param === undefined) {
			console.log("commonview 需要参数");
			return;
		}
		this.stack.close(viewModule, param);
		const loading = this.loadingViews.get(viewModule);
		if (loading && !(loading instanceof LoadingView)) {
			this.loadingViews.delete(viewModule);
			dispose(loading);
		}
		this.overlays.followViews(this.stack.open);
		this.turns.goOn();
	}

	hideAll(): void {
		this.sweep();
	}

	/** Closes what lies over an open map or city up to a place, but for the bars of the HUD. */
	uncover(viewModule: string, front = this.zIndexCount): void {
		const isKept = ({ viewModule: id, node }: ViewBase) =>
			id === viewModule || ON_MAP.includes(id) || node.zIndex > front;
		this.stack.sweep(...this.stack.open.filter(isKept));
		this.overlays.followViews(this.stack.open);
		this.turns.goOn();
	}

	getTypeNode(layer: ViewEnum): SceneNode | undefined {
		return this.layers.get(layer);
	}

	/** The front window with a head bar, below any pop-up that has none. */
	get headedWindow(): SceneNode | undefined {
		return [ViewEnum.POP, ViewEnum.UI]
			.map((layer) => this.getTypeNode(layer)?.nodes.at(-1))
			.find((window) => window?.search("common_head_ui")?.activeInTree);
	}

	/** The layer of the pop-ups; features may place nodes of their own there. */
	get pop(): SceneNode | undefined {
		return this.layers.get(ViewEnum.POP);
	}

	/** Forgets all views and layers without closing anything. */
	clearNodeCache(): this {
		this.stack.clear();
		this.toasts.clear();
		this.layers.clear();
		this.loadingViews.clear();
		this.queue.length = 0;
		this.turns.clear();
		this.ground = undefined;
		this.current = null;
		return this;
	}

	/** Shows or hides the loading display for loads of a caller's own. */
	showLoading(flag: boolean): void {
		const loading = this.loadingViews.get(V.LOADING_VIEW);
		if (loading instanceof LoadingView) loading.showLoading(flag);
	}

	/** While on, a new version that phones have found holds back all other views. */
	setHotUpdateBegin(flag: boolean): void {
		this.asksHotUpdate = flag;
	}

	getHotUpdateBegin(): boolean {
		return this.asksHotUpdate;
	}

	playBgmByType(viewModule: string): void {
		const isLogin = LOGIN_VIEWS.has(viewModule) && runtime.isNative;
		const music = isLogin ? LOGIN_MUSIC : MUSIC.get(viewModule);
		if (music) sound.playBgm(music);
		else sound.stopBgm();
	}

	// What floats over the views

	showHyperText(
		strs: ToastContent | null | undefined,
		type: HYPER_TEXT_TYPE = HYPER_TEXT_TYPE.NORMAL,
		gapSign = "，",
	): void {
		this.toasts.show(strs, type, gapSign);
	}

	/** Lets announcements slide along the top of the screen. */
	ShowLanternTxt(texts: string | readonly string[]): void {
		const { TOP_LANTERN_BAR_UI } = V;
		const bar = this.getView(TOP_LANTERN_BAR_UI);
		if (bar instanceof TopLanternBar) {
			bar.play(texts);
			return;
		}
		TopLanternBar.dataList.push(...[texts].flat());
		const { placeNews } = this.edgePlaces;
		const { NO_LOADING_PUSH } = ViewShowType;
		this.show(TOP_LANTERN_BAR_UI, NO_LOADING_PUSH, null, placeNews);
	}

	/** Fills the pool of floating messages. */
	initPool(): Promise<void> {
		return this.toasts.pool.initPool();
	}

	async showChangeFightForce(
		oldForce: number,
		newForce: number,
		y = FORCE_PANEL_Y,
	): Promise<void> {
		const panel = await this.overlays.panel(
			V.FIGHT_FORCE_PANEL,
			FightForcePanel,
		);
		if (!panel) return;
		panel.node.y = y;
		panel.showAddForce(oldForce, newForce);
	}

	/** Begins to look after the floating chat button. */
	startUpdate(): void {
		this.overlays.startUpdate();
	}

	showLoadingRing(): void {
		this.overlays.showLoadingRing();
	}

	hideLoadingRing(): void {
		this.overlays.hideLoadingRing();
	}

	showReconnectView(show = true): void {
		void this.overlays.showReconnectView(show);
	}

	/** Lets the player share a general, a confidant, a piece of equipment or a horse. */
	async share(
		id: number,
		anchorNode: SceneNode,
		type: SHOW_TYPE,
	): Promise<void> {
		const panel = await this.overlays.panel(V.SHARE_PANEL, ShareView);
		if (!panel || !anchorNode.isValid) return;
		panel.ininData(id, type);
		panel.showTalk(anchorNode);
	}

	/** Plays an effect over the screen; the callback comes once it has ended, or at once without it. */
	showScreenAnim(path: string, callback?: () => void, speed = 1): void {
		this.overlays.showScreenAnim(path, callback, speed);
	}

	/** Windows that cover the screen take the main city away meanwhile. */
	checkDoMainCityShow(visible: boolean): void {
		for (const id of [V.MAIN_CITY_VIEW, V.MENU_VIEW]) {
			const view = this.getView(id);
			if (view) view.node.active = visible;
		}
	}

	// The screen

	adapterGameSize(): void {
		this.screen.fit();
	}

	resize(): void {
		this.screen.fit();
		for (const layer of this.layers.values())
			layer.resize(this.realWidth, this.realHeight);
		for (const view of this.stack.open) view.centerView();
		events.emit(EventEnum.SCREEN_CHANGE);
	}

	get realWidth(): number {
		return this.screen.realWidth;
	}

	get realHeight(): number {
		return this.screen.realHeight;
	}

	get ratioX(): number {
		return this.screen.ratioX;
	}

	get ratioY(): number {
		return this.screen.ratioY;
	}

	getScaleWidthByNode(node: SceneNode): number {
		return this.screen.scaleWidth(node);
	}

	getScaleHeightByNode(node: SceneNode): number {
		return this.screen.scaleHeight(node);
	}

	getMaxScaleByNode(node: SceneNode): number {
		return this.screen.coverScale(node);
	}

	// How a request is served: one at a time, whatever happens to it

	/** A new version was found, and its own view alone may open. */
	private isHeldByUpdate(viewModule: string): boolean {
		if (!this.asksHotUpdate || !runtime.isNative) return false;
		return (
			app.hotUpdate?.hasNewVersion === true && viewModule !== V.HOT_UPDATE_VIEW
		);
	}

	private serve(info: LoadingInfo): void {
		console.log("show View :", info.viewModule);
		this.current = info;
		const open =
			info.viewModule === V.MESSAGE_BOX_VIEW
				? undefined
				: this.getView(info.viewModule, info.params[0]);
		if (!open) {
			void this.load(info);
			return;
		}
		this.attempt(info, () => this.place(open, info, false));
		this.next();
	}

	private next(): void {
		this.current = null;
		const next = this.queue.shift();
		if (next) this.serve(next);
		else this.turns.goOn();
	}

	/** A view that can't be shown ends in a toast; the next one still opens. */
	private attempt(info: LoadingInfo, job: () => void): void {
		try {
			job();
		} catch (error) {
			report(`open ${info.viewModule}`, error);
			this.showFailure();
		}
	}

	private refuse(key: string): void {
		this.showHyperText(lang(key), HYPER_TEXT_TYPE.WARNING);
	}

	private showFailure(): void {
		this.refuse("dialog.dynamic.text5");
	}

	private async load(info: LoadingInfo): Promise<void> {
		const loading = await this.loadingView(info.loadingModule).catch(
			(error: unknown) => {
				console.log("loading 加载出错", error);
				return null;
			},
		);
		if (this.current !== info) return;
		if (loading instanceof LoadingView) {
			const loaded = (error: unknown, prefab: Element | null) =>
				this.arrive(info, error, prefab);
			const { viewModule, showsLoading } = info;
			loading.loadingUI(viewModule, "prefab", loaded, showsLoading);
			return;
		}
		this.next();
		// Prepares a battle report, opens the battle by itself and then closes.
		if (loading)
			this.attempt(info, () => callView(loading, loading.init, info.params));
		else this.showFailure();
	}

	/** The loading view of that id, made at its first use. */
	private async loadingView(viewModule: string): Promise<ViewBase> {
		const known = this.loadingViews.get(viewModule);
		if (known) return known;
		const view = makeView(
			viewModule,
			await resources.take(viewModule, "prefab"),
		);
		this.loadingViews.set(viewModule, view);
		this.layers.get(ViewEnum.LOADING)?.addChild(view.node);
		view.centerView();
		return view;
	}

	private arrive(
		info: LoadingInfo,
		error: unknown,
		prefab: Element | null,
	): void {
		const { viewModule, params } = info;
		if (this.current !== info) {
			if (prefab) resources.release(viewModule, "prefab");
			return;
		}
		if (prefab && this.queue.length && this.turns.postpone(info)) {
			resources.release(viewModule, "prefab");
			this.next();
			return;
		}
		this.attempt(info, () => {
			if (!prefab) throw error;
			const view = makeView(viewModule, prefab);
			try {
				arriveBy(view, () => callView(view, view.init, params));
				this.place(view, info, true);
			} catch (fault) {
				dispose(view);
				throw fault;
			}
		});
		this.next();
	}

	private place(view: ViewBase, info: LoadingInfo, isNew: boolean): void {
		const { viewModule, params, showType, loadCall } = info;
		const layer = this.layers.get(this.layerOf(view, info));
		if (!layer) throw new Error("视图没有定义类型");
		// The season map is laid over a curtain, which stays below it.
		if (info.replaces || viewModule === V.NEW_WORLD_VIEW) this.ground = view;
		if (info.replaces) {
			// A map that is open already doesn't ask for its HUD again.
			const huds = isNew ? [] : HUDS.map((id) => this.getView(id));
			this.sweep(view, ...huds);
			stage.freeTexts();
			this.playBgmByType(viewModule);
		}
		if (!isNew && showType === ViewShowType.UPDATE) {
			callView(view, view.updateView, params);
			return;
		}
		view.node.active = true;
		view.node.zIndex = this.nextZIndex();
		if (!isNew) {
			if (info.replaces) for (const id of HUDS) this.setFontView(id);
			return;
		}
		this.stack.push(view);
		layer.addChild(view.node);
		// One that has taken the place of all others is better than an empty screen.
		if (view.life.hasFailed && !info.replaces)
			throw new Error(`${viewModule} could not be set up`);
		view.centerView();
		if (loadCall) view.doOnceUpdate = () => loadCall(view);
		this.overlays.followViews(this.stack.open);
	}

	/** No goal lies in the middle of the screen, and neither a window, the adviser nor a picture over it. */
	private isMiddleFree(): boolean {
		const isAdvised = this.layers
			.get(ViewEnum.GUIDE)
			?.nodes.some(({ active }) => active);
		if (isAdvised || this.overlays.isAnimating) return false;
		const isMap = MAPS_WITH_GOALS.some(
			(map) => map === this.ground?.viewModule,
		);
		return !isMap && this.isGroundFree();
	}

	/** A screen that is opened from a pop-up joins the pop-ups, or it would lie behind them. */
	private layerOf(view: ViewBase, { replaces }: LoadingInfo): ViewEnum {
		const hasHome = view.viewModule in VIEW_LAYERS;
		if (replaces || hasHome || view.viewType !== ViewEnum.UI)
			return view.viewType;
		const isPopUp = ({ viewType, node }: ViewBase) =>
			viewType === ViewEnum.POP && node.active;
		return this.stack.open.some(isPopUp) ? ViewEnum.POP : ViewEnum.UI;
	}

	private sweep(...survivors: readonly (ViewBase | undefined)[]): void {
		this.turns.clear();
		this.stack.sweep(...survivors);
		this.overlays.followViews(this.stack.open);
	}
}

/** Each view knows its own arguments; here they are only passed on. */
type Taker = (...params: readonly unknown[]) => void;

const callView = (
	view: ViewBase,
	method: ((...params: never[]) => void) | undefined,
	params: readonly unknown[],
) => (method as Taker | undefined)?.apply(view, [...params]);

function makeView(viewModule: string, prefab: Element): ViewBase {
	const node = instantiate(prefab);
	const view = node.get(ViewBase);
	if (!view) {
		node.destroy();
		resources.release(viewModule, "prefab");
		throw new Error(`${viewModule} has no view`);
	}
	view.viewModule = viewModule;
	view.viewType = VIEW_LAYERS[viewModule as V] ?? view.viewType;
	return view;
}
