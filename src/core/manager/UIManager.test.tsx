/*
 * Drives the shared `UIManager` through its public calls and checks what the player would see:
 * views are asked for, time passes through `live`, and then the layers below `UIRoot` are read.
 * `Probe` views write their life cycle into the shared `log`, so that the order of calls can be
 * checked as well as the outcome. Prefabs come from `views` first and from `real` second; an id in
 * neither is rejected, which plays a missing file. The manager outlives each test, so the hooks
 * give it a new root before and empty it after. Toasts are judged mostly by where their boxes
 * stand.
 */
import {
	afterEach,
	beforeAll,
	beforeEach,
	describe,
	expect,
	onTestFinished,
	test,
	vi,
} from "vitest";
import { Role } from "#cache/Role";
import { ToastPlace } from "#core/common/ToastPlace";
import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewEnum, ViewShowType } from "#core/enum/ViewModule";
import { NewGuideMgr } from "#core/manager/NewGuideMgr";
import { UIManager } from "#core/manager/UIManager";
import { ViewBase } from "#core/view/ViewBase";
import { common } from "#engine/boxes";
import { clock, type Timer } from "#engine/clock";
import { Group } from "#engine/Group";
import type { Element } from "#engine/jsx-runtime";
import { tickingCount } from "#engine/Life";
import { resources, type Transfer } from "#engine/Resources";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { stage } from "#engine/Stage";
import { movingCount } from "#engine/Tween";
import { TestScreen } from "#engine/testing";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { ServerConfig } from "#login/ServerConfig";
import { HeadBar } from "#look/headBar";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { lang } from "#static_data/lang";
import { takeFaults } from "../../../tools/test/faults";
import { loadPrefab } from "../../prefabs";
import { LoadingInfo } from "./ui/LoadingInfo";

const { NO_LOADING_PUSH, PUSH, UPDATE, REPLACE_ALL } = ViewShowType;
const {
	LOADING_VIEW,
	HYPER_TEXT_ITEM,
	MESSAGE_BOX_VIEW,
	CAMPAIGN_VIEW,
	MENU_VIEW,
	NEW_WORLD_PAGE_VIEW,
	NEW_WORLD_RESOURCE_VIEW,
	NEW_WORLD_VIEW,
	PRELOADING_UI,
} = V;

/** Writes down what happens to it. */
class Probe extends ViewBase {
	/**
	 * Keeps the last part of the path as the name, so a message box appears as `message_box_ui`.
	 * The parts are joined by spaces: the number 1 and the text "1" look alike in the log, and an
	 * object shows none of its content.
	 */
	private tell(what: string, ...details: unknown[]): void {
		const name = this.viewModule.split("/").at(-1);
		log.push([name, what, ...details].join(" "));
	}
	override init(...params: unknown[]): void {
		this.tell("init", ...params);
	}
	override updateView(...params: unknown[]): void {
		this.tell("update", ...params);
	}
	override onRestart(): void {
		this.tell("restart");
	}
	override onDestroy(): void {
		this.tell("end");
	}
}

/**
 * The type decides the layer: this one stands in `tips`, which `open` lists after `ui` and `pop`.
 */
class Tip extends Probe {
	override viewType: ViewEnum = ViewEnum.TIPS;
}

class PopUp extends Probe {
	override viewType: ViewEnum = ViewEnum.POP;
}

/**
 * Extends `ViewBase` directly, so neither `open` nor `log` would notice it; its test looks it up
 * by id instead.
 */
class BadInit extends ViewBase {
	override init(): void {
		throw new Error("bad init");
	}
}

class BadLoad extends ViewBase {
	override onLoad(): void {
		throw new Error("bad load");
	}
}

/**
 * Loads and starts without an error of its own; only its type, for which opening has to fail, sets
 * it apart.
 */
class Homeless extends ViewBase {
	override viewType: ViewEnum = ViewEnum.NULL;
}

/**
 * Ids that a test can open. The windows differ in what bounds a toast on the right: `shop` has a
 * group named `resources`, `office` has goods in its head bar, and `hall` has neither. `noView`
 * has a root without any `ViewBase`.
 */
const views: Record<string, Element> = {
	a: <Probe />,
	b: <Probe />,
	c: <Tip />,
	popUp: <PopUp />,
	window: (
		<Probe>
			<HeadBar />
		</Probe>
	),
	shop: (
		<Probe>
			<HeadBar title="盛典" />
			<Group name="resources" size={[700, 40]} x={305} y={345}>
				<Group />
			</Group>
		</Probe>
	),
	office: (
		<Probe>
			<HeadBar title="武将" goods={[10, 2, 1]} />
		</Probe>
	),
	hall: (
		<Probe>
			<HeadBar title="武将" />
		</Probe>
	),
	[MESSAGE_BOX_VIEW]: <Probe />,
	[CAMPAIGN_VIEW]: <Probe />,
	[MENU_VIEW]: (
		<Probe>
			<Group
				size={[200, 60]}
				x={-100}
				y={-300}
				with={[<ToastPlace room={300} />]}
			/>
		</Probe>
	),
	[PRELOADING_UI]: <Probe />,
	[NEW_WORLD_VIEW]: <Probe />,
	[NEW_WORLD_RESOURCE_VIEW]: <Probe />,
	[NEW_WORLD_PAGE_VIEW]: <Probe />,
	badInit: <BadInit />,
	badLoad: <BadLoad />,
	homeless: <Homeless />,
	noView: <RichText />,
};
/**
 * Filled once for all tests, because these prefabs are loaded from the project's files.
 */
const real: Record<string, Element> = {};
const ui = UIManager.instance;
/**
 * Replaced by a new array rather than emptied; `Probe` reads the variable at each call and so
 * writes into the current one.
 */
let log: string[] = [];
let screen: TestScreen;
let root: SceneNode;

beforeAll(async () => {
	await loadTestTables();
	for (const id of ["prefabs/scene/main", LOADING_VIEW, HYPER_TEXT_ITEM])
		real[id] = await loadPrefab(id);
});

// The manager starts last: the game state, the prefab source and the scene that holds `UIRoot`
// have to be there before `init` is given its root.
beforeEach(async () => {
	log = [];
	app.ui = ui;
	app.guide = new NewGuideMgr();
	app.role = new Role();
	app.server = new ServerConfig();
	screen = new TestScreen();
	screen.files.prefab = async (id) => {
		// An entry in `views` wins over a real prefab of the same id. The error below becomes a
		// rejected promise, since the function is async.
		const prefab = views[id] ?? real[id];
		if (!prefab) throw new Error(`no prefab ${id}`);
		return prefab;
	};
	const canvas = screen.show(real["prefabs/scene/main"] as Element);
	root = canvas.need("UIRoot");
	ui.clearNodeCache().init(root);
});

// Views are hidden while the screen still exists; closing it first would leave the shared manager
// with nodes of a scene that is gone.
afterEach(() => {
	ui.hideAll();
	ui.clearNodeCache();
	screen.close();
});

/**
 * The default of 60 ms is enough for several queued views to open one after the other.
 */
const live = (ms = 60) => screen.time.live(ms);
/**
 * Lists ids layer by layer, and within a layer from the back to the front, so the last id of a
 * layer is on top there. Views that are no `Probe` are left out.
 */
const open = () =>
	["ui", "pop", "tips"].flatMap((layer) =>
		root
			.need(layer)
			.nodes.map((node) => node.get(Probe)?.viewModule)
			.filter((id) => id !== undefined),
	);
/**
 * Finds each `RichText` in the layer, so a view with such a text in `tips` would be counted as a
 * toast too.
 */
const toasts = () => root.need("tips").all(RichText);

/** What each toast says and in which part of the screen it stands. They never lie over each other. */
function places(): [string, "head" | "middle" | "foot"][] {
	// The text's parent is the toast's box. Each box is compared only with those after it, so a
	// pair is checked once and no box is compared with itself.
	const boxes = toasts().map(({ node }) => node.parentNode?.boxInWorld());
	const covered = boxes.filter((box, i) =>
		boxes.slice(i + 1).some((other) => box && other && common(box, other)),
	);
	expect(covered).toEqual([]);
	return toasts().map(({ text, node }) => {
		// Heights count from the middle of the scene, upwards. With a scene 750 high, a toast
		// above 225 is in the head and one below -225 in the foot. Without a parent the height is
		// NaN, which fails both comparisons and would read as "middle".
		const height = (node.parentNode?.y ?? Number.NaN) / screen.scene.height;
		return [text, height > 0.3 ? "head" : height < -0.3 ? "foot" : "middle"];
	});
}

/** Whether each toast takes the place of the HUD's chat lines. */
const areOnLines = () =>
	toasts().map(({ node }) =>
		ToastPlace.current?.node.coversWorld(node.toWorld({ x: 0, y: 0 })),
	);

// Requests queue up while a file loads. Ids that already wait are not queued again and their new
// arguments are lost, so `a` and `b` start with 1 and 2. Nothing is open before time passes, not
// even the first.
test("opens one view after the other, whatever is asked for meanwhile", async () => {
	ui.show<string>("a", PUSH, null, 1);
	ui.show<string>("b", PUSH, null, 2);
	ui.show<string>("b", PUSH, null, "dropped");
	ui.show<string>("a", PUSH, null, "dropped");
	ui.show("c");
	expect(ui.getView("a")).toBeUndefined();
	await live();
	expect(log).toEqual(["a init 1", "b init 2", "c init"]);
	expect(open()).toEqual(["a", "b", "c"]);
});

describe("when the file of a view neither comes nor fails", () => {
	let pieces: Timer;
	let hasEnded: boolean;

	/** Of this picture a piece arrives each second. */
	const loadLargePicture = () => resources.preload("large", "picture");

	// Runs after the outer hook and wraps the sources which that one has set up.
	beforeEach(async () => {
		const { files } = screen;
		const { prefab, fetch } = files;
		// The promise for `a` never settles, so neither success nor failure can end the wait; only
		// a time limit can.
		files.prefab = (id) => (id === "a" ? new Promise(() => {}) : prefab(id));
		hasEnded = false;
		files.fetch = (path: string, transfer?: Transfer) => {
			// Other files still go to the earlier `fetch`, called on `files` so that it keeps its
			// `this`.
			if (!path.includes("large")) return fetch.call(files, path);
			pieces = clock.every(1000, () => transfer?.onPiece());
			transfer?.signal.addEventListener("abort", () => {
				hasEnded = true;
			});
			// The download doesn't finish by itself either; `hasEnded` turns true only when the
			// loader aborts it.
			return new Promise(() => {});
		};
		ui.show("c");
		await live();
	});
	// Once the pieces stop, 16 s of silence are longer than the limit, so by then `a` has been
	// given up and the picture's connection aborted. This also runs before the outer hook closes
	// the screen.
	afterEach(async () => {
		pieces.cancel();
		await live(16_000);
		expect(takeFaults()).toEqual(["open a: nothing comes"]);
		// A connection that stays open would hold up other files.
		expect(hasEnded).toBe(true);
	});

	test("the next one opens in time, whatever else arrives", async () => {
		const loading = root.need("loading/LoadingUI/display");
		ui.show("a", NO_LOADING_PUSH);
		await live();
		// Asked for after `a`, so its pieces must not prolong the wait for `a`. The limit falls
		// between the two checks: at about 14.1 s only `c` is open, at about 15.6 s `b` has
		// followed. The loading display is on meanwhile, although `a` was asked for without it.
		loadLargePicture();
		ui.show("b");
		await live(14_000);
		expect([open(), loading.activeInTree]).toEqual([["c"], true]);
		await live(1500);
		expect([open(), loading.activeInTree]).toEqual([["b", "c"], false]);
		expect(toasts()).toHaveLength(1);
	});

	test("it is awaited for as long as earlier ones arrive", async () => {
		// The order is the point here: the picture is ahead of `a`, and as long as its pieces come
		// the wait goes on. 40 s are far past the limit that the test above finds, yet no failure
		// is told.
		loadLargePicture();
		ui.show("a");
		await live(40_000);
		expect(toasts()).toEqual([]);
	});
});

test("raises an open view, or hands it new arguments", async () => {
	ui.show("a");
	ui.show("b");
	await live();
	log = [];
	// A plain request for an open view raises it at once, without `live` and without passing the
	// arguments on. `UPDATE` does the reverse: it hands over the 5 and leaves the order alone.
	// `setFontView` raises without telling the view.
	ui.show<string>("a", PUSH, null, "dropped");
	expect([open(), log]).toEqual([["b", "a"], []]);
	ui.show<string>("b", UPDATE, null, 5);
	expect([open(), log]).toEqual([["b", "a"], ["b update 5"]]);
	ui.setFontView("b");
	expect(open()).toEqual(["a", "b"]);
});

test("opens a screen over the pop-up that leads to it", async () => {
	ui.show("a");
	ui.show("popUp");
	ui.show("b");
	await live();
	// Hides the outer `views` within this test. It reads one layer at a time, since `open` would
	// not tell in which layer `b` stands: normally `ui`, but `pop` when a pop-up is in front.
	const views = (layer: string) =>
		root.need(layer).nodes.map((node) => node.get(ViewBase)?.viewModule);
	expect([views("ui"), views("pop")]).toEqual([["a"], ["popUp", "b"]]);
});

test("sweeps the others only when the new view is there", async () => {
	ui.show("a");
	ui.show("c");
	await live();
	log = [];
	// The old views stay until the new one has started, so the player sees no empty screen while
	// it loads. The log shows this order: `b init` comes before both ends, and the sweep takes the
	// tip `c` too.
	ui.show("b", REPLACE_ALL);
	expect(open()).toEqual(["a", "c"]);
	await live();
	expect(log).toEqual(["b init", "a end", "c end"]);
	expect(open()).toEqual(["b"]);
});

test("always opens message boxes anew, and closes the earliest first", async () => {
	ui.show(MESSAGE_BOX_VIEW, PUSH, null, { content: "first" });
	await live();
	ui.show(MESSAGE_BOX_VIEW, PUSH, null, { content: "second" });
	await live();
	// Both boxes share one id, so they can be told apart only by their nodes. `hide` takes the
	// earlier one, and the box that remains is told to restart.
	const [first, second] = root.need("tips").nodes;
	expect(open()).toEqual([MESSAGE_BOX_VIEW, MESSAGE_BOX_VIEW]);
	ui.hide(MESSAGE_BOX_VIEW);
	expect([first?.isValid, second?.isValid]).toEqual([false, true]);
	expect(log.at(-1)).toBe("message_box_ui restart");
});

test("gives a fresh view after closing, in one call", async () => {
	ui.show<string>("a", PUSH, null, 1);
	await live();
	// No time passes between closing and asking again. The new request must not find the closing
	// view and raise it, or the 2 would be lost.
	ui.hide("a");
	ui.show<string>("a", PUSH, null, 2);
	await live();
	expect(log).toEqual(["a init 1", "a end", "a init 2"]);
});

test("calls back once a new view stands", async () => {
	const calls: unknown[] = [];
	const request = () =>
		Object.assign(new LoadingInfo("a"), {
			// Records whether the view is already active when the call comes. The second request
			// finds `a` open and brings no call, hence a single `true`.
			loadCall: (view: ViewBase) => calls.push(view.isActive),
		});
	ui.showByLoadingInfo(request());
	await live();
	ui.showByLoadingInfo(request());
	await live();
	expect(calls).toEqual([true]);
});

test.each(["badInit", "badLoad", "homeless", "noView", "missing"])(
	"tells the player that a view can't open, and goes on: %s",
	async (id) => {
		// `a` is queued behind the failing view and shows that the queue goes on. The player gets
		// one toast, not one per step that failed.
		ui.show(id);
		ui.show("a");
		await live();
		expect(open()).toEqual(["a"]);
		expect(ui.getView(id)).toBeUndefined();
		expect(takeFaults().at(-1)).toContain(`open ${id}`);
		expect(toasts().map(({ text }) => text)).toEqual([
			lang("dialog.dynamic.text5"),
		]);
		// A prefab that did load must be given back as well, or a view that can't open would stay
		// in memory.
		expect(resources.peek(id, "prefab")).toBeUndefined();
	},
);

test("lets views that come by themselves take turns, past one that can't open", async () => {
	// The second `a` is drawn forward to the first, so `a` has to be closed twice before the turn
	// moves on. `missing` then fails and is passed over without anyone closing it.
	for (const id of ["a", "missing", "popUp", "a", "c"]) ui.showInTurn(id);
	// Those of one kind stay together.
	for (let i = 0; i < 2; i++) {
		await live();
		expect(open()).toEqual(["a"]);
		ui.hide("a");
	}
	await live();
	expect(open()).toEqual(["popUp"]);
	expect(takeFaults().at(-1)).toContain("open missing");
	// `c` still waits for its turn at this point and must not come in beside `b`.
	ui.show("b", REPLACE_ALL);
	await live();
	expect(open()).toEqual(["b"]);
});

test("uncovers a map without closing what came behind the wish for it, or forgetting what waits for its turn", async () => {
	ui.show<string>(CAMPAIGN_VIEW, REPLACE_ALL);
	ui.show("a");
	await live();
	ui.showInTurn("popUp");
	// Marks the moment of the wish in the order of the views: `a` lies below this index, and `b`,
	// opened later, above it.
	const askedAt = ui.nextZIndex();
	ui.show("b");
	await live();
	// Closes `a` but spares `b`. As `b` is still open, the waiting `popUp` doesn't come yet; the
	// call without an index closes `b` too and so lets it in.
	ui.uncover(CAMPAIGN_VIEW, askedAt);
	await live();
	expect(open()).toEqual([CAMPAIGN_VIEW, "b"]);
	ui.uncover(CAMPAIGN_VIEW);
	await live();
	expect(open()).toEqual([CAMPAIGN_VIEW, "popUp"]);
});

test("keeps the chat button off the content of full windows", async () => {
	ui.startUpdate();
	const button = root.need("chat/chatBtn");
	ui.show("a");
	// The button takes its place during the updates, so it is given more than a second before its
	// box is kept for comparison.
	await live(1100);
	const onMap = button.boxInWorld();
	ui.show("window");
	await live();
	const bar = root.search("common_head_ui")?.boxInWorld();
	expect(onMap).toMatchObject({ x: 8, y: 315 });
	// A box's `y` is its lower edge and grows upwards: the button's lower edge has to be above
	// that of the head bar, clear of the content below.
	expect(button.boxInWorld().y).toBeGreaterThan(Number(bar?.y));
	ui.hide("window");
	await live();
	expect(button.boxInWorld()).toEqual(onMap);
});

test("keeps the way back, the resources and the chat button clear of notches", async () => {
	const insets = { left: 90, right: 60, top: 0, bottom: 0 };
	const spy = vi.spyOn(stage, "insets", "get").mockReturnValue(insets);
	// Registered at once, so the notches are also taken away when an expectation fails; they would
	// shift the layout of later tests.
	onTestFinished(() => spy.mockRestore());
	ui.startUpdate();
	ui.show("a");
	await live(1100);
	// 98 is the inset of 90 plus the margin of 8 that the button has on a screen without notches.
	expect(root.need("chat/chatBtn").boxInWorld().x).toBe(98);
	ui.show("window");
	await live();
	const bar = root.search("common_head_ui");
	const { x = 0, width = 0 } = bar?.need("item_layout").boxInWorld() ?? {};
	// The close button stands 18 past the left inset of 90. On the right, the goods end 72 before
	// the edge of the 1334 wide screen: the inset of 60 and a gap of 12.
	expect(bar?.need("close_btn").boxInWorld().x).toBe(108);
	expect(x + width).toBe(1334 - 72);
});

test("lets toasts float in 0.1 s apart and push the earlier ones up", async () => {
	for (const text of ["一", "二", "三"]) ui.showHyperText(text);
	// An empty text brings no toast and takes no turn; the counts below stop at three.
	ui.showHyperText("");
	const counts = [];
	for (let i = 0; i < 3; i++) {
		// The samples fall at about 50, 160 and 270 ms, each in the middle of a step of 100 ms, so
		// that a frame more or less doesn't change the counts.
		await live(50);
		counts.push(toasts().length);
		await live(60);
	}
	expect(counts).toEqual([1, 2, 3]);
	await live(100);
	expect(places()).toEqual([
		["一", "middle"],
		["二", "middle"],
		["三", "middle"],
	]);
	const heights = toasts().map(({ node }) => node.parentNode?.y ?? 0);
	// Equal to its own descending order means that earlier toasts stand higher. Equal heights
	// would pass here, but `places` has already ruled out overlaps.
	expect(heights).toEqual(heights.toSorted((a, b) => b - a));
	await live(3700);
	expect(toasts()).toEqual([]);
});

test("keeps toasts clear of windows and of goals on a map, but not refusals", async () => {
	ui.show("a", REPLACE_ALL);
	await live();
	ui.showHyperText("一");
	await live(200);
	expect(places()).toEqual([["一", "middle"]]);
	ui.show("popUp");
	ui.showHyperText("二");
	// The refusal stays in the middle, over the pop-up it answers, while the earlier toast moves
	// up to the head. When `c` opens, the refusal is no longer about the front window and joins
	// the others.
	ui.showHyperText("不足", HYPER_TEXT_TYPE.WARNING);
	await live(500);
	expect(places()).toEqual([
		["一", "head"],
		["二", "head"],
		["不足", "middle"],
	]);
	// A refusal belongs to the window that it came in.
	ui.show("c");
	await live(500);
	expect(places().map(([, part]) => part)).toEqual(["head", "head", "head"]);
	// Lets the old toasts run out, so that the map is checked with an empty screen.
	await live(3700);
	ui.show(CAMPAIGN_VIEW, REPLACE_ALL, null, 1, 1);
	await live();
	ui.showHyperText("三");
	ui.showHyperText("已满", HYPER_TEXT_TYPE.WARNING);
	await live(200);
	expect(places()).toEqual([
		["三", "head"],
		["已满", "middle"],
	]);
});

test("lets toasts take the place of a HUD's chat lines, and keeps them below pop-ups", async () => {
	const parts = () => places().map(([, part]) => part);
	ui.show(CAMPAIGN_VIEW, REPLACE_ALL, null, 1, 1);
	await live();
	ui.show(MENU_VIEW);
	await live();
	for (const text of ["一", "二", "三"]) ui.showHyperText(text);
	await live(500);
	// Kept for the last check, which comes after the HUD has been hidden.
	const lines = ToastPlace.current?.node;
	expect(parts()).toEqual(["foot", "foot", "foot"]);
	// There is room for two toasts on the chat lines; the third stands above them, still in the
	// foot. The lines are transparent meanwhile and come back once the toasts have left.
	expect(areOnLines()).toEqual([true, true, false]);
	expect(lines?.opacity).toBe(0);
	ui.show("popUp");
	await live(300);
	expect(parts()).toEqual(["foot", "foot", "foot"]);
	// Still in the foot, but off the lines: a pop-up makes them move without sending them to the
	// head.
	expect(areOnLines()).toEqual([false, false, false]);
	// It hides the HUD.
	ui.show("b");
	await live(300);
	expect(parts()).toEqual(["head", "head", "head"]);
	expect(lines?.opacity).toBe(255);
});

test.each([
	["the season map over its curtain", PRELOADING_UI, NEW_WORLD_VIEW],
	["lands with their pages", NEW_WORLD_RESOURCE_VIEW, NEW_WORLD_PAGE_VIEW],
])("toasts leave the numbers over %s free", async (_, ground, above) => {
	ui.show(ground, REPLACE_ALL);
	await live();
	ui.show(above);
	await live();
	ui.show(MENU_VIEW);
	await live();
	ui.showHyperText("一");
	await live(200);
	expect(areOnLines()).toEqual([true]);
});

test.each([
	["shop", "resources", 1],
	["shop", "resources", 30],
	["office", "item_layout", 30],
	["shop", "resources", 40],
	["shop", "resources", 90],
	["hall", "no goods", 90],
	["shop", "resources", 40, "popUp"],
])(
	"toasts stand between the title and the goods of a window: %s, %s, %i letters",
	async (id, goods, letters, wayThere = "b") => {
		// Rows without a fourth entry come through `b`. The last one comes through `popUp`, which
		// puts the window into the `pop` layer, and the toast has to find its title and goods
		// there too.
		ui.show("a", REPLACE_ALL);
		ui.show(wayThere);
		await live();
		ui.show(id);
		await live();
		ui.showHyperText("一".repeat(letters));
		await live(200);
		const [toast] = toasts().map(({ node }) => node.parentNode?.boxInWorld());
		// A name that isn't found gives a box at 0. For `hall` the right bound is therefore the
		// scene's width, through the `||` below.
		const boxOf = (name: string) =>
			root.search(name)?.boxInWorld() ?? {
				x: 0,
				width: 0,
				height: 0,
			};
		const title = boxOf("title");
		expect(toast?.x).toBeGreaterThan(title.x + title.width);
		expect((toast?.x ?? 0) + (toast?.width ?? 0)).toBeLessThan(
			boxOf(goods).x || screen.scene.width,
		);
		// Even 90 letters must not make the toast higher than the head bar; a longer text is cut
		// to the box instead.
		expect(toast?.height).toBeLessThanOrEqual(boxOf("common_head_ui").height);
	},
);

test("a toast that is longer than its place shows its end before it goes", async () => {
	ui.show("a", REPLACE_ALL);
	await live();
	ui.show("shop");
	// By then the chat button stands beside the title.
	await live(1100);
	ui.showHyperText("一".repeat(90));
	const ends = [];
	for (let i = 0; i < 100; i++) {
		await live(100);
		const [text] = toasts().map(({ node }) => node);
		const toast = text?.parentNode;
		if (!text || !toast) break;
		// True when the text's lower edge is inside the toast, so its last line can be read. At
		// first the end lies below the box; later it has to be in view for more than ten samples,
		// that is for over a second.
		ends.push(text.boxInWorld().y >= toast.boxInWorld().y);
	}
	expect(ends[0]).toBe(false);
	expect(ends.filter(Boolean).length).toBeGreaterThan(10);
});

test("long toasts on a map wait for each other instead of climbing over its goals", async () => {
	ui.show(CAMPAIGN_VIEW, REPLACE_ALL, null, 1, 1);
	await live();
	ui.show(MENU_VIEW);
	await live();
	for (const text of ["一", "二", "三"]) ui.showHyperText(text.repeat(20));
	await live(1000);
	expect(toasts()).toHaveLength(1);
	await live(3500);
	// After 4.5 s the first toast has gone and the second stands alone, so the third still waits.
	expect(toasts().map(({ text }) => text)).toEqual(["二".repeat(20)]);
});

test("toasts in a window's head wait for each other instead of covering its tabs", async () => {
	ui.show("a", REPLACE_ALL);
	await live();
	ui.show("office");
	await live();
	for (const text of ["一", "二", "三"]) ui.showHyperText(text.repeat(10));
	await live(1000);
	// One single height means one row, whether one or several toasts stand in it. An empty screen
	// would give a size of 0 and fail.
	expect(new Set(toasts().map(({ node }) => node.parentNode?.y)).size).toBe(1);
	await live(7500);
	expect(toasts().map(({ text }) => text)).toEqual(["三".repeat(10)]);
});

test("a long toast waits for the last short one in a window's head", async () => {
	ui.show("a", REPLACE_ALL);
	await live();
	ui.show("office");
	await live();
	ui.showHyperText("一");
	await live(500);
	// Thirty letters don't fit beside the short toast, so after 500 ms the short one is still
	// alone; the long one follows when it has gone.
	ui.showHyperText("二".repeat(30));
	await live(500);
	expect(toasts().map(({ text }) => text)).toEqual(["一"]);
	await live(4000);
	expect(toasts().map(({ text }) => text)).toEqual(["二".repeat(30)]);
});

test("lets many toasts wait for a place, adds up equal goods, and shows a refusal at once", async () => {
	const shown = () => toasts().map(({ text }) => text);
	// Three places are filled at once and the rest wait. Waiting goods of one name are added up,
	// so 丁*2 and 丁*3 come later as 丁*5, at the place of the first.
	for (const gain of ["甲*1", "乙*1", "丙*1", "丁*2", "戊*1", "丁*3"])
		ui.showHyperText([gain], HYPER_TEXT_TYPE.GET_REWAED);
	await live(1000);
	expect(shown()).toEqual(["甲*1", "乙*1", "丙*1"]);
	ui.showHyperText("金币不足", HYPER_TEXT_TYPE.WARNING);
	await live(200);
	expect(shown()).toEqual(["甲*1", "乙*1", "丙*1", "金币不足"]);
	// Full opacity shows that the refusal didn't push an earlier toast into fading out. The check
	// is repeated 20 ms after another tap, when a toast that started anew would still be fading
	// in.
	expect(toasts().map(({ node }) => node.parentNode?.opacity)).toEqual(
		Array(4).fill(255),
	);
	// Tapped again and again.
	for (let i = 0; i < 3; i++)
		ui.showHyperText("金币不足", HYPER_TEXT_TYPE.WARNING);
	await live(600);
	expect(shown()).toEqual(["甲*1", "乙*1", "丙*1", "金币不足"]);
	ui.showHyperText("金币不足", HYPER_TEXT_TYPE.WARNING);
	await live(20);
	expect(toasts().map(({ node }) => node.parentNode?.opacity)).toEqual(
		Array(4).fill(255),
	);
	await live(4000);
	expect(shown()).toEqual(["丁*5", "戊*1"]);
	await live(4000);
	expect(shown()).toEqual([]);
	// After the first three, five entries wait: 竹枪 counts as one when it has no number and becomes
	// 竹枪*2, while the texts with two goods are not added up. Five entries are too many for three
	// places, so the first three are joined into one toast.
	for (const gain of "甲*1 乙*1 丙*1 竹枪 己*1，庚*2 辛*1 竹枪 己*1，庚*2 壬*1".split(
		" ",
	))
		ui.showHyperText(gain, HYPER_TEXT_TYPE.GET_REWAED);
	await live(4000);
	expect(shown()).toEqual(["竹枪*2，己*1，庚*2，辛*1", "己*1，庚*2", "壬*1"]);
	await live(4000);
	expect(shown()).toEqual([]);
	for (const notice of ["已保存", "已保存", "已送出", "已保存"]) {
		ui.showHyperText(notice);
		await live(300);
	}
	// The repeated notice shows once. Its last repeat comes after 已送出, so it now stands behind it
	// as the latest.
	expect(shown()).toEqual(["已送出", "已保存"]);
});

test("leaves nothing behind after 50 windows", async () => {
	const held = () => ({
		nodes: screen.scene.all(ViewBase).length,
		assets: resources.size,
		timers: clock.waitingCount,
		ticking: tickingCount(),
		moving: movingCount(),
		listeners: events.size,
	});
	// One round before counting, so that whatever is set up on first use belongs to the state
	// compared with.
	ui.show("a");
	await live();
	ui.hideAll();
	await live();
	const before = held();
	for (let round = 0; round < 50; round++) {
		ui.show("a");
		ui.show("c");
		// In every third round only 1 ms passes, so the views are closed while they are still
		// opening; in the others they stand first. Odd rounds also close `a` on its own before the
		// sweep.
		await live(round % 3 ? 60 : 1);
		if (round % 2) ui.hide("a");
		ui.hideAll();
		await live();
		// Sweeps again, in case a view arrived after the first sweep.
		ui.hideAll();
		await live();
	}
	// Compares for equality, so a count that falls below the start, such as a listener removed too
	// often, fails as well as one that grows.
	expect(held()).toEqual(before);
});
