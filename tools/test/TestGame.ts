import { onTestFinished, vi } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { UIManager } from "#core/manager/UIManager";
import { giveUp } from "#core/view/samples";
import type { ViewArgs, ViewOf } from "#core/view/Views";
import { clock } from "#engine/clock";
import { report } from "#engine/fault";
import type { Element } from "#engine/jsx-runtime";
import { language } from "#engine/Label";
import { PageFrame } from "#engine/PageFrame";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { TestScreen } from "#engine/testing";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { http } from "#framework/HttpRequest";
import { Login } from "#login/Login";
import { ServerConfig } from "#login/ServerConfig";
import { loadingTables } from "#sandbox/content/loadTestTables";
import { serveReportOf } from "#sandbox/server/fight/serving";
import type { NewRole } from "#sandbox/server/Game";
import type { Role as SandboxRole } from "#sandbox/server/Role";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { LAG } from "#sandbox/server/Session";
import { StringUtil } from "#utils/StringUtil";
import { loadPrefab } from "../../src/prefabs";
import { arrive } from "./arrive";

const MAIN_SCENE = "prefabs/scene/main";
/** Milliseconds after midnight within which the client has asked for the new day's counts, in long frames. */
const NEW_DAY = 62_000;
const LONG_FRAME = 1000;
/** By then a window has been loaded, opened and answered. */
const OPENING = 700;

language.translate = (text) => StringUtil.localise(text);

/** There is one at a time. */
let playing: TestGame | undefined;

// The account service accepts whatever the game reports to it, unless a test puts its own in place.
http.transport = async (address) => {
	const [, report] = /\/BattleReport\/(\w+)/.exec(address) ?? [];
	return report && playing
		? serveReportOf(playing.world.game, report)
		: Response.json({ status: 0, info: "" });
};

// There is no page into which it could put its element.
vi.spyOn(PageFrame.prototype, "onEnable").mockReturnValue();

/**
 * The whole client without a picture, for tests of features: a role in a
 * sandbox world of its own, and a screen to tap on. It is closed when the test
 * ends or enters another one.
 *
 *     const game = await TestGame.enter({ level: 30 });
 *     const view = await game.open(ViewModule.ALL_MAIL_VIEW);
 *     await game.tap(view.need("screen/body/btn_new"));
 */
export class TestGame {
	readonly world = new SandboxWorld();
	readonly screen = new TestScreen(1334, 750, this.world.time);
	/** The player's role, as the server has it. */
	role!: SandboxRole;

	/** Milliseconds from one frame to the next. Long ones save time. */
	frame = 1000 / 60;

	private root!: SceneNode;
	private readonly loading = new Set<Promise<Element>>();

	/** Pop-up pictures would cover the city, so they show only on request. */
	static async enter(
		who: Partial<NewRole> = {},
		{ hasPosters = false } = {},
	): Promise<TestGame> {
		playing?.close();
		const game = new TestGame();
		playing = game;
		onTestFinished(() => playing?.close());
		const { screen, world } = game;
		screen.files.prefab = (id) => game.loadPrefab(id);
		screen.onTouchStart = (touch) =>
			events.emit(EventEnum.ROOT_TOUCH_START, touch);
		app.server ??= new ServerConfig();
		const canvas = screen.show(await loadPrefab(MAIN_SCENE));
		game.root = canvas.need("UIRoot");
		UIManager.instance.clearNodeCache().init(game.root);
		app.ui = UIManager.instance;
		// Each new log-in brings them again.
		if (!hasPosters)
			events.on(EventEnum.PAT_FACE, () => app.role.patFace.skipAll(), game);
		await arrive(world, who);
		if (!hasPosters) app.role.vipButler = undefined;
		game.role = world.game.rolesOf(who.account ?? "tester")[0] as SandboxRole;
		await game.pass(OPENING);
		return game;
	}

	/** Opens a view and waits until it stands. */
	async open<Id extends string>(
		viewModule: Id,
		...params: ViewArgs<Id>
	): Promise<SceneNode> {
		UIManager.instance.show<string>(
			viewModule,
			ViewShowType.NO_LOADING_PUSH,
			null,
			...params,
		);
		await this.pass(OPENING);
		return this.view<string>(viewModule).node;
	}

	/** Opens the common window on a tab, and returns the tab's node. */
	async openTab(menuId: number, ...params: unknown[]): Promise<SceneNode> {
		const window = await this.open(V.COMMON_VIEW, menuId, "", ...params);
		await this.pass(OPENING);
		return window.need(`container/${menuId}`);
	}

	view<Id extends string>(viewModule: Id): ViewOf<Id> {
		const view = UIManager.instance.getView(viewModule);
		if (!view) throw new Error(`${viewModule} is not open`);
		return view as ViewOf<Id>;
	}

	/** Taps a node and lets the answers come. */
	async tap(node: SceneNode): Promise<void> {
		this.screen.tap(node);
		await this.pass(OPENING);
	}

	/** Taps a node of an open view. */
	tapIn(id: string, path: string): Promise<void> {
		return this.tap(this.view(id).node.need(path));
	}

	/** Drags a node onto another one and lets the answers come. */
	async carry(from: SceneNode, to: SceneNode): Promise<void> {
		this.screen.carry(from, to);
		await this.pass(OPENING);
	}

	/** Agrees to what the open message box asks. */
	async confirm(): Promise<void> {
		await this.tap(this.view(V.MESSAGE_BOX_VIEW).buttons.confirm.node);
	}

	async cancel(): Promise<void> {
		await this.tap(this.view(V.MESSAGE_BOX_VIEW).buttons.cancel.node);
	}

	/** Lets time pass. It stands still while prefabs and tables load, which takes longer on a busy machine. */
	async pass(ms: number): Promise<void> {
		await this.allLoaded();
		for (let left = ms; left > 0; left -= this.frame) {
			await this.world.time.live(Math.min(left, this.frame), this.frame);
			await this.allLoaded();
		}
		// What the test waits for comes a little later from a quiet server.
		if (this.world.owesDeeds) await this.pass(2 * LAG);
	}

	/** Jumps ahead by hours or days, and lets what the server sends or is asked for then arrive. */
	async skip(ms: number): Promise<void> {
		const day = clock.date.getDate();
		const { frame } = this;
		this.world.skip(ms);
		if (clock.date.getDate() !== day) {
			this.frame = Math.max(frame, LONG_FRAME);
			await this.pass(NEW_DAY);
			this.frame = frame;
		}
		await this.pass(OPENING);
	}

	/** Enters the server as the page does, by the loading screen: only then does a lost connection come back by itself. */
	async logInByPage(): Promise<void> {
		app.login ??= new Login();
		account.logIn({ loginname: this.role.saved.account });
		app.server.entryServer({ id: "1", address: "sandbox", port: 1 });
		await this.pass(3000);
	}

	/** Restarts the server from its save file, and logs the player in again. */
	async logInAgain(): Promise<void> {
		const { account } = this.role.saved;
		UIManager.instance.hideAll();
		this.world.restart();
		await arrive(this.world, { account });
		this.role = this.world.game.rolesOf(account)[0] as SandboxRole;
		await this.pass(OPENING);
	}

	/** The toasts that float on the screen now, without their icons. */
	get toasts(): string[] {
		return this.root
			.need("tips")
			.all(RichText)
			.map(({ text }) => text.replace(/<img [^>]*>/g, ""));
	}

	close(): void {
		if (!this.screen.scene.isValid) return;
		giveUp();
		UIManager.instance.hideAll();
		UIManager.instance.clearNodeCache();
		this.screen.close();
		events.offTarget(this);
	}

	private async allLoaded(): Promise<void> {
		while (this.loading.size + loadingTables.size)
			await Promise.allSettled([...this.loading, ...loadingTables]);
	}

	private loadPrefab(id: string): Promise<Element> {
		const loading = loadPrefab(id);
		this.loading.add(loading);
		const done = () => this.loading.delete(loading);
		// A player whose game asks for a prefab that isn't there is told to reload the page.
		loading.catch((error) => report(`load ${id}`, error)).finally(done);
		return loading;
	}
}
