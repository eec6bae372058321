import { vi } from "vitest";
import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsLine } from "#core/common/GoodsLine";
import { RunPrice } from "#core/common/RunPrice";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { shortAmount } from "#core/look/amounts";
import { NumberPicker } from "#core/look/NumberPicker";
import { ViewBase } from "#core/view/ViewBase";
import { BoundList } from "#engine/BoundList";
import { Button } from "#engine/Button";
import { common } from "#engine/boxes";
import type { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { ListItem } from "#engine/ListItem";
import type { ComponentKind, SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Login } from "#login/Login";
import { StockCell } from "#modules/general/StockCell";
import { Connection } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import type { Goods } from "#sandbox/server/goods";
import { ELDER } from "#sandbox/server/readyRoles";
import { SOLDIERS } from "#sandbox/server/stocks";
import {
	CLOSED,
	MAY_BE_DONE,
	MAY_RISE,
	QUESTION_VIEWS,
	spend,
} from "#utils/spend";
import { sum } from "#utils/sum";
import type { LoneView } from "../../src/devViews";
import { loadPrefab } from "../../src/prefabs";
import { reaches } from "../../tools/test/reachable";
import { isDeed } from "../../tools/test/refuse";
import { TestGame } from "../../tools/test/TestGame";
import { amountRead, textOf, textsOn } from "./amountRead";
import { OtherPlayer } from "./OtherPlayer";
import { questionBox } from "./onScreen";
import { openAlone, shownNodes } from "./openAlone";
import { tapTwice } from "./tapTwice";

const FRAME = 50;
/** The same while nobody taps. */
const LONG_FRAME = 200;
/** Milliseconds that every answer takes. */
const LATE = 800;
/** The same where a window is opened anew meanwhile. */
const VERY_LATE = 4000;
/** By so many deeds are late when the player is told that no answer came. */
const SILENT = PATIENCE + 3000;
/** After so many a box takes its answer, and a tap is no slip of the finger. */
const READ = 450;
/** Milliseconds in which a view comes to the screen, at most. */
const LONGEST_OPENING = 5000;
/** Whatever stands so close to a button can be its price. */
const BESIDE = 100;
/** What can be a price anywhere in a window: goods that it takes, and how many the player has chosen. */
const PRICED: readonly ComponentKind<Component>[] = [
	GoodsItem,
	GoodsLine,
	NumberPicker,
	RunPrice,
	StockCell,
];
/** Military orders and soldiers. */
const FIGHTING: readonly number[] = [Kind.ORDERS, SOLDIERS];
/** Questions that follow each other, at most. */
const MOST_QUESTIONS = 6;

/** Switches, and what costs nothing however often it is done. */
const REPEATED =
	/BATTLE_DEMO|ATHLETICS_CHANGE_PLAYER|ANCIENT_CITY_MOVE|ONLINE_REWARD_FIRST_PAY/;

const HOME: readonly string[] = [
	V.MAIN_CITY_VIEW,
	V.MENU_VIEW,
	V.TOP_LANTERN_BAR_UI,
	...QUESTION_VIEWS,
];

/** What one request has cost: [kind, amount], and the numbers that could tell it by then. */
interface Payment {
	/** With all its values: the same for another thing is another one. */
	readonly request: string;
	readonly at: number;
	readonly costs: (readonly [kind: number, amount: number])[];
	readonly seen: ReadonlySet<number>;
}

/**
 * Taps every button of a view while answers are late, a second time before the first answer has come, and
 * confirms whatever it is asked. It tells what the server took without having been named.
 */
export class Shopper {
	/** What the server has taken since the last tap, and the questions that were confirmed. */
	private payments: Payment[] = [];
	private confirmed: string[] = [];
	/** What has changed something since then. */
	private deeds: string[] = [];
	private seen: ReadonlySet<number> = new Set();
	/** All that the player has read since then. */
	private read = "";
	/** What of it can tell a price. */
	private prices = "";
	/** The server answers it now. */
	private request = "";
	/** The buttons that have asked before they did something. */
	readonly asking: string[] = [];
	/** The buttons that took something. */
	readonly paying: string[] = [];
	/** The buttons that changed something: for an item, a key or one of the day's tries, too. */
	readonly acting: string[] = [];

	private constructor(private readonly game: TestGame) {
		const { role } = game;
		const { requests } = game.world.game;
		const handlerOf = requests.handlerOf.bind(requests);
		requests.handlerOf = (id, role, record) => {
			const request = describe(id, record);
			const handler = handlerOf(id, role, record);
			this.request = request;
			if (!handler || !isDeed(id) || REPEATED.test(request)) return handler;
			return (...values) => {
				const before = role.world;
				const answer = handler(...values);
				if (role.world !== before) this.deeds.push(request);
				return answer;
			};
		};
		const pay = role.pay.bind(role);
		role.pay = (...costs) => {
			const isPaid = pay(...costs);
			if (isPaid) this.note(costs);
			return isPaid;
		};
	}

	private note(costs: readonly Goods[]): void {
		const taken = costs
			.filter(({ num }) => num > 0)
			.map(({ type, num }) => [type, num] as const);
		const { request, seen } = this;
		const at = clock.now;
		const last = this.payments.at(-1);
		if (last?.at === at && last.request === request) last.costs.push(...taken);
		else if (taken.length)
			this.payments.push({ request, at, costs: taken, seen });
	}

	/** Reads the screen; only some of its texts can tell a price. */
	private look(prices: string): void {
		this.read += `${textsOn(this.game.screen.scene)}\n`;
		this.prices += `${prices}\n`;
		this.seen = new Set(numbersIn(this.prices.replace(/<[^>]*>/g, " ")));
	}

	static async enter(): Promise<Shopper> {
		const game = await TestGame.enter(ELDER);
		app.login = new Login();
		game.frame = FRAME;
		return new Shopper(game);
	}

	/** One line for each button that took what nobody was asked for. */
	async visit(view: LoneView): Promise<string[]> {
		const tried = new Set<string>();
		const findings: string[] = [];
		while (await this.open(view)) {
			const isNew = ({ path }: SceneNode) => !tried.has(path);
			let button = this.find(isNew);
			if (!button) {
				// What the others have opened may lie over it.
				await this.open(view, true);
				button = this.find(isNew);
			}
			if (!button) break;
			const { path } = button;
			tried.add(path);
			const finding = await this.buy(button);
			if (finding) findings.push(lineOf(path, finding));
			if (this.confirmed.length) this.asking.push(path);
			if (this.payments.length) this.paying.push(path);
			if (this.deeds.length) this.acting.push(path);
		}
		return findings;
	}

	/**
	 * The same for buttons that ask, when their window closes or shows something else below the question: what the
	 * player has confirmed is done, or he is told why not.
	 */
	async doubt(view: LoneView, paths: readonly string[]): Promise<string[]> {
		const findings: string[] = [];
		for (const path of paths) {
			const meant = await this.confirmedAnew(view, path);
			for (const [name, disturb] of Object.entries(DISTURBANCES)) {
				if (!meant?.length) break;
				const sent = await this.confirmedAnew(view, path, disturb);
				const isSafe = disturb === DISTURBANCES.changed && !sent?.length;
				if (!sent || isSafe || `${sent}` === `${meant}`) continue;
				// Some windows offer something else each time.
				if (`${await this.confirmedAnew(view, path)}` === `${meant}`)
					findings.push(lineOf(path, `${name}, sent ${sent} for ${meant}`));
			}
			const button = await this.openAnew(view, path);
			const finding = button && (await this.buy(button, DISTURBANCES.closed));
			if (finding) findings.push(lineOf(path, finding));
		}
		return findings;
	}

	/** The same for buttons that take something, when the window is opened anew before the answer has come. */
	async hurry(view: LoneView, paths: readonly string[]): Promise<string[]> {
		const { game } = this;
		const findings: string[] = [];
		for (const path of paths) {
			const opened = vi.spyOn(app.ui, "showByLoadingInfo");
			let button = await this.openAnew(view, path);
			const windows = opened.mock.calls.map(([info]) => info);
			opened.mockRestore();
			if (!button) continue;
			this.begin(VERY_LATE);
			const begin = clock.now;
			await this.tap(button);
			await this.confirmAll();
			const paid = this.payments;
			this.payments = [];
			// The sample itself may wait for answers.
			app.ui.hideAll();
			for (const window of windows) app.ui.showByLoadingInfo(window);
			await game.pass(2 * READ);
			// Some windows do what was paid for as they open.
			this.payments = paid;
			button = this.buttonAt(path);
			const isLate = clock.now - begin < VERY_LATE;
			if (button) {
				await this.tap(button);
				await this.confirmAll();
			}
			await this.end();
			const finding = this.judge(isLate ? 1 : 2);
			if (finding) findings.push(lineOf(path, `opened anew, ${finding}`));
		}
		return findings;
	}

	/** The same for buttons that take something, when they are tapped again while a late server still owes its answer. */
	async insist(view: LoneView, paths: readonly string[]): Promise<string[]> {
		const { game } = this;
		const findings: string[] = [];
		for (const path of paths) {
			if (!(await this.openAnew(view, path))) continue;
			this.begin(0);
			game.frame = LONG_FRAME;
			const late = await tapTwice(game, path, async () => {
				const button = this.buttonAt(path);
				if (button) await this.tap(button);
				while (this.box) {
					await this.confirm();
					await game.pass(READ);
				}
			});
			await this.end();
			const finding = this.judge();
			if (finding) findings.push(lineOf(path, `${late}, ${finding}`));
		}
		return findings;
	}

	/** The same for buttons that take something unasked, while the server owes the answer to another purchase: the tap counts all the same. */
	async queue(view: LoneView, paths: readonly string[]): Promise<string[]> {
		const findings: string[] = [];
		for (const path of paths)
			if (
				!(await this.takes(view, path, buyQueue)) &&
				// It may need what was picked before.
				(await this.takes(view, path))
			)
				findings.push(lineOf(path, "does nothing behind another purchase"));
		return findings;
	}

	/** Whether a tap in a new window takes something. */
	private async takes(
		view: LoneView,
		path: string,
		before = () => {},
	): Promise<boolean> {
		const { game } = this;
		const button = await this.openAnew(view, path);
		this.begin(0);
		game.world.deedDelay = LATE;
		before();
		if (button) await this.tap(button);
		await game.pass(2 * LATE);
		game.world.deedDelay = 0;
		await this.end();
		return this.payments.some(
			({ request }) => !request.startsWith("C_2_S_BUY_BUILD_LIST"),
		);
	}

	/** The same for buttons that change something, when no answer came and the player tries again: he has read that the first may still be done. */
	async retry(view: LoneView, paths: readonly string[]): Promise<string[]> {
		const { game } = this;
		const findings: string[] = [];
		for (const path of paths) {
			const button = await this.openAnew(view, path);
			if (!button) continue;
			this.begin(0);
			game.world.deedDelay = SILENT;
			await this.tap(button);
			await this.confirmAll();
			game.frame = LONG_FRAME;
			await game.pass(PATIENCE + LATE);
			const again = this.buttonAt(path);
			if (again) await this.tap(again);
			await this.confirmAll();
			await game.pass(2 * SILENT);
			game.world.deedDelay = 0;
			await this.end();
			const repeated = this.payments.filter((one) => this.timesOf(one) > 1);
			const [first = 0, ...others] = repeated.map(({ costs }) =>
				sum(costs, ([kind, amount]) => (FIGHTING.includes(kind) ? 0 : amount)),
			);
			const hasRisen = others.some((amount) => amount > first);
			const word = MAY_BE_DONE + (hasRisen ? MAY_RISE : "");
			const isRepeated = new Set(this.deeds).size < this.deeds.length;
			if ((repeated.length || isRepeated) && !this.read.includes(word))
				findings.push(lineOf(path, `done again without reading ${word}`));
		}
		return findings;
	}

	/** The same for buttons that take something, when another player has just done all that he can with the same things. */
	async comeLate(view: LoneView, paths: readonly string[]): Promise<string[]> {
		const findings: string[] = [];
		// The rows of a list are alike.
		const kinds = new Map(
			paths.map((path) => [path.replace(/listItem\d+/, ""), path]),
		);
		for (const path of kinds.values()) {
			const other = new OtherPlayer(this.game);
			let button: SceneNode | undefined;
			await other.follow(async () => {
				button = await this.openAnew(view, path);
			});
			let deeds = 0;
			await other.act(async () => void deeds++);
			if (!deeds) break;
			const finding = button?.isValid && (await this.buy(button));
			if (finding)
				findings.push(lineOf(path, `after another player, ${finding}`));
		}
		return findings;
	}

	/** The button in a new window, if it is still there. */
	private async openAnew(
		view: LoneView,
		path: string,
	): Promise<SceneNode | undefined> {
		await this.open(view, true);
		return this.buttonAt(path);
	}

	private buttonAt(path: string): SceneNode | undefined {
		return this.find((one) => one.path === path);
	}

	/** What would be sent if the player confirmed all that the button asks in a new window; nothing when it doesn't ask, or tells why not. */
	private async confirmedAnew(
		view: LoneView,
		path: string,
		disturb: (scene: SceneNode) => void = () => {},
	): Promise<string[] | undefined> {
		const { game } = this;
		const button = await this.openAnew(view, path);
		if (!button) return undefined;
		game.screen.tap(button);
		await game.pass(READ);
		const { box } = this;
		if (!box) return undefined;
		const sent: string[] = [];
		const spy = vi
			.spyOn(Connection.get(), "send")
			.mockImplementation((id, values) => {
				if (id !== P.C_2_S_KEEP_ALIVE) sent.push(describe(id, values));
			});
		disturb(game.screen.scene);
		await game.pass(READ);
		// Other questions that this has led to lie over the one that is meant.
		for (let i = 0; i < MOST_QUESTIONS && this.box && this.box !== box; i++) {
			app.ui.hide(this.box.viewModule, this.box);
			await game.pass(FRAME);
		}
		// What a window sends as it closes may be what was asked.
		const before = disturb === DISTURBANCES.closed ? [...sent] : [];
		sent.length = 0;
		for (let i = 0; i < MOST_QUESTIONS && this.box && !sent.length; i++) {
			this.box.btnConfirm.click();
			await game.pass(FRAME);
		}
		spy.mockRestore();
		await game.pass(READ);
		if (game.toasts.includes(CLOSED)) return undefined;
		// Nobody answers what was not sent. By then it may be sent again.
		if (sent.length) await game.pass(PATIENCE);
		return sent.length ? sent : before;
	}

	/** Taps twice, confirms what it is asked, and disturbs the window after the first answer. */
	private async buy(
		button: SceneNode,
		disturb: (scene: SceneNode) => void = () => {},
	): Promise<string | undefined> {
		const { game } = this;
		this.begin(LATE);
		await this.tap(button);
		const isFree = !this.box && !this.payments.length;
		// A quick finger reaches the button before the first question covers it.
		if (!isFree && button.isValid) button.get(Button)?.click();
		await game.pass(READ);
		await this.confirmAll(disturb);
		await this.end();
		return isFree ? undefined : this.judge();
	}

	private begin(delay: number): void {
		this.payments = [];
		this.deeds = [];
		this.confirmed = [];
		this.read = "";
		this.prices = "";
		this.game.world.delay = delay;
	}

	private async end(): Promise<void> {
		const { game } = this;
		game.frame = LONG_FRAME;
		await game.pass(game.world.delay);
		game.world.delay = 0;
		await game.pass(2 * LATE);
		game.frame = FRAME;
	}

	private async tap(button: SceneNode): Promise<void> {
		this.look(pricesOf(this.game.screen.scene, button));
		this.game.screen.tap(button);
		await this.game.pass(READ);
	}

	private async confirmAll(
		disturb: (scene: SceneNode) => void = () => {},
	): Promise<void> {
		for (let i = 0; i < MOST_QUESTIONS && this.box; i++) {
			await this.confirm();
			disturb(this.game.screen.scene);
			await this.game.pass(i % 2 ? LATE : FRAME);
		}
	}

	private judge(taps = 1): string | undefined {
		const { payments, confirmed } = this;
		const isSound =
			payments.every((one) => this.timesOf(one) <= taps) &&
			payments.every(isSeen) &&
			(!confirmed.length || this.isGoldNamed());
		if (isSound || this.isAgreedRun()) return undefined;
		const taken = payments.map(({ costs }) =>
			costs.map(([kind, num]) => `${num} of kind ${kind}`).join(" + "),
		);
		const asked = confirmed.map((question) => `"${question}"`).join(", ");
		const read = [...(payments[0]?.seen ?? [])].join(" ");
		return `asked ${asked || "nothing"}, took ${taken.join(", then ")}; numbers that could be a price: ${read}`;
	}

	private timesOf({ request }: Payment): number {
		return this.payments.filter((one) => one.request === request).length;
	}

	/** A run has taken no more than the player has read that it takes at most. */
	private isAgreedRun(): boolean {
		const taken = new Map<number, number>();
		for (const [kind, amount] of this.payments.flatMap(({ costs }) => costs))
			taken.set(kind, amount + (taken.get(kind) ?? 0));
		return [...taken].every(
			([kind, amount]) => amount <= amountRead(this.prices, kind),
		);
	}

	/** Whether a question of its own names the gold of each payment. */
	private isGoldNamed(): boolean {
		const questions = this.confirmed.map(numbersIn);
		return this.payments.every(({ costs }) => {
			const gold = costs.find(([kind]) => kind === Kind.GOLD)?.[1];
			if (!gold) return true;
			const at = questions.findIndex((numbers) => numbers.includes(gold));
			return at >= 0 && questions.splice(at, 1).length > 0;
		});
	}

	private get box() {
		return questionBox() as
			| (InstanceType<typeof ViewBase> & {
					contentStr: string;
					btnConfirm: Button;
			  })
			| undefined;
	}

	private async confirm(): Promise<void> {
		const { box, game } = this;
		if (!box) return;
		this.confirmed.push(box.contentStr.replace(/<[^>]*>/g, ""));
		this.look(textsOn(box.node));
		game.screen.tap(box.btnConfirm.node);
		await game.pass(FRAME);
	}

	/** False when the view can't be opened again: the role may have used up what it is about. */
	private async open(view: LoneView, isAnew = false): Promise<boolean> {
		const { game } = this;
		const prefab = await loadPrefab(view.prefab);
		const isOpen = () => {
			const { scene } = game.screen;
			const root = shownNodes(scene).find(({ source }) => source === prefab);
			return root !== undefined && !app.ui.isCovered(root);
		};
		if (!isAnew && isOpen() && !this.box) return true;
		await openAlone(game, view, READ);
		for (let ms = 0; ms < LONGEST_OPENING && !isOpen(); ms += READ)
			await game.pass(READ);
		await game.pass(READ);
		return isOpen();
	}

	/** The first such button that a tap reaches, outside the city. */
	private find(isMeant: (node: SceneNode) => boolean): SceneNode | undefined {
		const { screen } = this.game;
		return screen.scene
			.all(Button)
			.map(({ node }) => node)
			.find((node) => {
				if (!node.activeInTree || !isMeant(node)) return false;
				const view = node.getAbove(ViewBase);
				if (!view || HOME.includes(view.viewModule)) return false;
				return reaches(screen, node);
			});
	}
}

const buyQueue = () =>
	spend(() => ({
		target: "queue",
		run: () => send(P.C_2_S_BUY_BUILD_LIST, {}),
	}));

/** What can tell the price of a button. */
function pricesOf(scene: SceneNode, button: SceneNode): string {
	const { x, y, width, height } = button.boxInWorld();
	const around = {
		x: x - BESIDE,
		y: y - BESIDE,
		width: width + 2 * BESIDE,
		height: height + 2 * BESIDE,
	};
	return shownNodes(scene)
		.filter(
			(node) =>
				common(node.boxInWorld(), around) ||
				PRICED.some((kind) => node.getAbove(kind)) ||
				node.getAbove(Toggle)?.isOn,
		)
		.flatMap(textOf)
		.join("\n");
}

const lineOf = (path: string, finding: string) =>
	`${path.replace(/^.*UIRoot\//, "")}: ${finding}`;

const describe = (id: number, values: unknown) =>
	`${messageName(id)} ${JSON.stringify(values, plain)}`;

const plain = (_key: string, value: unknown) =>
	typeof value === "bigint" ? String(value) : value;

const DISTURBANCES = {
	closed(scene: SceneNode) {
		for (const view of windowsOf(scene)) view.disposeSelf();
	},
	changed(scene: SceneNode) {
		for (const { node } of windowsOf(scene)) {
			for (const toggle of node.all(Toggle)) if (toggle.isValid) toggle.click();
			for (const list of node.all(BoundList<unknown>))
				if (list.isValid && list.data.length > 1)
					list.select((list.selectedIndex + 1) % list.data.length);
			for (const row of node.all(ListItem<unknown>))
				if (row.isValid) row.node.get(Button)?.click();
		}
	},
};

const windowsOf = (scene: SceneNode) =>
	scene
		.all(ViewBase)
		.filter(
			({ node, viewModule }) =>
				node.activeInTree &&
				!HOME.includes(viewModule) &&
				!node.parentNode?.getAbove(ViewBase),
		);

const numbersIn = (text: string): number[] =>
	text.match(/\d+(\.\d+)?/g)?.map(Number) ?? [];

/** The amounts were on the screen. Those of a fight follow rules that players know, and large ones are shortened. */
const isSeen = ({ costs, seen }: Payment): boolean =>
	costs.every(
		([kind, amount]) =>
			FIGHTING.includes(kind) ||
			amount === 1 ||
			seen.has(amount) ||
			numbersIn(shortAmount(amount)).every((number) => seen.has(number)),
	);
