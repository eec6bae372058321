import type { PointData } from "pixi.js";
import { vi } from "vitest";
import { ViewModule as V } from "#core/enum/ViewModule";
import { giveUp } from "#core/view/samples";
import { ViewBase } from "#core/view/ViewBase";
import { clock } from "#engine/clock";
import { EditBox } from "#engine/EditBox";
import { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { DRIVEN_OUT } from "#login/ServerEntry";
import { Connection } from "#network/Connection";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Dice } from "#sandbox/Dice";
import type { ReadyRole } from "#sandbox/server/readyRoles";
import { type LoneView, loneViews } from "../../src/devViews";
import { expectSameBags, expectSameGoods } from "../../tools/test/bag";
import { takeFaults } from "../../tools/test/faults";
import { expectSameGenerals, expectSamePower } from "../../tools/test/generals";
import { HeldState, PASSING } from "../../tools/test/HeldState";
import { reaches, touchable } from "../../tools/test/reachable";
import { TestGame } from "../../tools/test/TestGame";
import { OtherServer } from "./OtherServer";
import { OUTSIDE } from "./openAlone";

const FRAME = 100;
/** Actions in each feature. */
const STAY = 12;
/** Taps on known exits, then as many on any button, which may be one too, and so on. */
const PLAIN_TAPS = 40;
/** Taps after which a view that is still open is a trap. */
const MOST_TAPS = 200;
/** Milliseconds that answers take at most. */
const LATE = 6000;
/** Seconds that a sample gets to bring about the state that it shows. */
const PREPARING = 10;
/** Seconds until a lost connection is back. */
const BACK = 40;
/** Samples repeat a gift code until their view can open, and several requests may each have a heartbeat behind them. */
const REPEATED: readonly number[] = [
	P.C_2_S_EXTERNAL_ACCOUNT_GIFT_PAY,
	P.C_2_S_KEEP_ALIVE,
];
/** Actions that the report of a failure names. */
const LATEST = 15;

const WORDS = [
	"",
	"1",
	"0",
	"-1",
	"1.5",
	"99999999999",
	"曹操",
	"😀",
	"#8#",
	"<color=#ff0000>赵云</color>",
	"一二三四五六七八九十".repeat(8),
] as const;

/** The second only waits. */
const isOutside = (prefab: string): boolean =>
	OUTSIDE.test(prefab) || prefab === V.PRELOADING_UI;
const HOME: readonly string[] = [
	V.MAIN_CITY_VIEW,
	V.MENU_VIEW,
	V.TOP_LANTERN_BAR_UI,
];
/** Nodes that lead out of a view, or from a map to the city. */
const EXIT =
	/UIRoot\/(?!.*MenuUI).*(back|cancel|close|confirm|dismiss|escape|exit|leave|quit|refuse|result|retreat|return|sign_out)\w*$|(eyeBtn|eyeTog|mainCityBtn|worldBtn)$/i;

/**
 * Taps, drags and types wherever it can, in all features, while answers are
 * late and the connection breaks. The same seed does the same again.
 */
export class Monkey {
	/** All that it has done. */
	private readonly diary: string[] = [];
	/** What was sent at the present moment, and all that was so sent twice. */
	private sent = { at: 0, requests: new Set<string>() };
	private twice: string[] = [];
	/** When the server last spoke: what the game sends at that moment is its reaction. */
	private heardAt = 0;
	private dice = new Dice(0);

	private constructor(
		readonly game: TestGame,
		private readonly other: OtherServer,
		private readonly seed: number,
		private readonly views: readonly LoneView[],
		private readonly state: HeldState,
	) {}

	static async enter(who: ReadyRole, seed: number): Promise<Monkey> {
		const chance = new Dice(`chance ${seed}`);
		vi.spyOn(Math, "random").mockImplementation(() => chance.next());
		const game = await TestGame.enter(who);
		game.frame = FRAME;
		const other = await OtherServer.prepare(game);
		// Alone, the loading screen waits for files that never come, and with it each later log-in.
		const views = await loneViews(
			({ prefab }) => !isOutside(prefab) && prefab !== V.LOADING_RES_UI,
		);
		const monkey = new Monkey(game, other, seed, views, new HeldState(game));
		monkey.watchRequests();
		return monkey;
	}

	/** Visits features one after the other, and checks after each that the game is sound. */
	async play(features: number): Promise<void> {
		for (let visited = 0; visited < features; visited++) {
			await this.visit(`${this.seed} ${visited}`);
			for (let i = 0; i < STAY; i++) await this.act();
			await this.calmDown();
			await this.leave();
			await this.compare();
		}
	}

	/** Leaves for another server. */
	async depart(): Promise<void> {
		try {
			await this.other.expectNothingOfTheFirst();
		} catch (error) {
			this.fail("another server shows something of the first", error);
		}
	}

	/** Ends the game, and returns what the client then doesn't know and no window would ask for. */
	ignorance(): ReadonlyMap<string, string> {
		app.ui.hideAll();
		const wrong = [...this.state.compare()];
		return new Map(wrong.filter(([, values]) => !values.endsWith(PASSING)));
	}

	private async logIn(): Promise<void> {
		app.server.entryServer({ id: "1", address: "sandbox", port: 1 });
		await this.wait(3000);
	}

	/** From the log-in, to which some buttons lead. */
	private async comeBack(): Promise<void> {
		if (this.open.some(isOutside)) await this.logIn();
	}

	/** The name decides what is done there, so that a change of one feature leaves all other visits as they are. */
	private async visit(name: string): Promise<void> {
		const lots = this.views.map((view) => ({
			view,
			lot: new Dice(`${name} ${view.name}`).next(),
		}));
		const [first] = lots.sort((a, b) => a.lot - b.lot);
		if (!first) return;
		const { view } = first;
		this.dice = new Dice(name);
		this.note(`open ${view.name}`);
		let isReady = false;
		new Promise((done) => done(view.open()))
			// A sample may need a state that the role has left.
			.catch(() => {})
			.then(() => {
				isReady = true;
			});
		for (let i = 0; i < PREPARING && !isReady; i++) await this.wait(1000);
		if (!isReady) giveUp();
		await this.wait(1000);
	}

	private async act(): Promise<void> {
		const { dice } = this;
		const chance = dice.next();
		if (chance < 0.06) this.disturb();
		else if (chance < 0.16) this.drag();
		else if (chance < 0.24) this.type();
		else this.tap();
		await this.wait(dice.pick([50, 200, 600, 1500]));
	}

	/** Ends all disturbances, and lets whatever is under way arrive. */
	private async calmDown(): Promise<void> {
		const { world } = this.game;
		const { delay, isSilent } = world;
		Object.assign(world, { delay: 0, isDown: false, isSilent: false });
		// A socket never goes on behind a gap.
		if (isSilent) world.cut();
		for (let i = 0; i < BACK && !world.game.online.size; i++) {
			await this.comeBack();
			// Whom its cuts have thrown out again and again, is asked first.
			const box = app.ui.getView(V.MESSAGE_BOX_VIEW, DRIVEN_OUT);
			if (box) this.tapOn(box.node.need("bg/body/buttons/btnConfirm"));
			await this.wait(1000);
		}
		this.check(world.game.online.size > 0, "the connection doesn't come back");
		await this.wait(delay ? LATE : 1000);
	}

	/** Goes back to the city by taps alone. */
	private async leave(): Promise<void> {
		const tried = new Map<SceneNode, number>();
		const timesOf = (node: SceneNode) => tried.get(node) ?? 0;
		for (let taps = 0; this.open.length; taps++) {
			await this.comeBack();
			this.check(taps < MOST_TAPS, "there is no way out");
			const exits = this.reachable().filter(
				({ path }) =>
					Math.floor(taps / PLAIN_TAPS) % 2 === 1 || EXIT.test(path),
			);
			// Not all that look like exits are any, so none is tried again before the others.
			const least = Math.min(...exits.map(timesOf));
			const exit = this.dice.pick(
				exits.filter((node) => timesOf(node) === least),
			);
			// Some views close by a tap beside them.
			if (exit && taps % 4 < 3) {
				tried.set(exit, least + 1);
				this.tapOn(exit);
			} else this.tapOn(this.anyPoint());
			await this.wait(600);
		}
	}

	/** What the client holds is what the server has. */
	private async compare(): Promise<void> {
		const { game } = this;
		try {
			expectSameGoods(game);
			expectSameBags(game);
			expectSameGenerals(game);
			await expectSamePower(game);
		} catch (error) {
			this.fail("client and server differ", error);
		}
	}

	/** The views over the city. */
	private get open(): string[] {
		return this.game.screen.scene
			.all(ViewBase)
			.filter((view) => app.ui.getView(view.viewModule) === view)
			.filter(({ node }) => node.activeInTree)
			.map(({ viewModule }) => viewModule)
			.filter((id) => !HOME.includes(id));
	}

	private tap(): void {
		this.tapOn(this.anyNode() ?? this.anyPoint());
	}

	private tapOn(target: SceneNode | PointData): void {
		const isNode = target instanceof SceneNode;
		this.note(`tap ${isNode ? target.path : `at ${target.x}, ${target.y}`}`);
		this.game.screen.tap(target);
	}

	private drag(): void {
		const node = this.anyNode();
		if (!node) return;
		const x = this.dice.whole(-500, 500);
		const y = this.dice.whole(-400, 400);
		this.note(`drag ${node.path} by ${x}, ${y}`);
		this.game.screen.drag(node, x, y);
	}

	private type(): void {
		const box = this.dice.pick(
			this.reachable().filter((node) => node.get(EditBox)),
		);
		if (!box) {
			this.tap();
			return;
		}
		const text = this.dice.pick(WORDS);
		this.note(`type "${text}" into ${box.path}`);
		this.game.screen.type(box, text);
	}

	private disturb(): void {
		const { dice } = this;
		const { world } = this.game;
		const trouble = dice.pick(["late", "cut", "silent", "down"]);
		this.note(`(${trouble})`);
		if (trouble === "late") world.delay = dice.pick([300, 2000, LATE]);
		else if (trouble === "silent") world.isSilent = true;
		else {
			world.isDown = trouble === "down";
			world.cut();
		}
	}

	private anyPoint(): PointData {
		const { width, height } = this.game.screen.scene;
		return { x: this.dice.whole(0, width), y: this.dice.whole(0, height) };
	}

	private anyNode(): SceneNode | undefined {
		const nodes = touchable(this.game.screen.scene);
		return this.dice
			.shuffled(nodes)
			.find((node) => reaches(this.game.screen, node));
	}

	private reachable(): SceneNode[] {
		return touchable(this.game.screen.scene).filter((node) =>
			reaches(this.game.screen, node),
		);
	}

	private async wait(ms: number): Promise<void> {
		await this.game.pass(ms);
		const faults = takeFaults();
		this.check(!faults.length, faults.join("\n"));
		const { twice } = this;
		this.check(!twice.length, `one tap sends twice: ${twice.join(", ")}`);
	}

	private note(deed: string): void {
		this.heardAt = -1;
		this.sent.at = -1;
		this.diary.push(deed);
	}

	private check(isSound: boolean, finding: string): void {
		if (!isSound) this.fail(finding);
	}

	private fail(finding: string, cause?: unknown): never {
		const place = this.open.join(", ") || "the city";
		const deeds = this.diary.slice(-LATEST).join("\n");
		const count = this.diary.length;
		throw new Error(
			`${finding}\nin ${place}, after ${count} actions:\n${deeds}`,
			{ cause },
		);
	}

	private watchRequests(): void {
		const connection = Connection.get();
		const { keepAlive } = connection;
		const send = connection.send.bind(connection);
		connection.send = (id, values) => {
			const { now } = clock;
			if (this.sent.at !== now) this.sent = { at: now, requests: new Set() };
			const request = `${messageName(id)} ${JSON.stringify(values)}`;
			const isReaction = this.heardAt === now;
			const mayRepeat = REPEATED.includes(id);
			if (!isReaction && !mayRepeat && this.sent.requests.has(request))
				this.twice.push(request);
			this.sent.requests.add(request);
			return send(id, values);
		};
		const heard = keepAlive.heard.bind(keepAlive);
		keepAlive.heard = () => {
			this.heardAt = clock.now;
			heard();
		};
	}
}
