/*
 * Plays battles through a whole test game: the sandbox server fights, the client fetches the
 * report, and the tests tap through replay and result while they move the game's time on. Each
 * test enters a new game, and most battles start with `attack`, which returns what the server
 * reckoned so that the screen can be compared with it. Other tests cover shared links, broken
 * reports, the tutorial, report addresses and the line-up of a squad.
 */
import {
	afterEach,
	beforeEach,
	describe,
	expect,
	it,
	onTestFinished,
	vi,
} from "vitest";
import { BattleSideEnum } from "#core/enum/BattleEnum";
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { resources } from "#engine/Resources";
import { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { http } from "#framework/HttpRequest";
import { localStore } from "#framework/LocalStore";
import { runtime } from "#framework/runtime";
import { followLink } from "#modules/chat/chatLinks";
import { MailTextItem } from "#modules/mail/MailTextItem";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Dice } from "#sandbox/Dice";
import { dropNotice } from "#sandbox/server/features/campaigns/spoils";
import { chat } from "#sandbox/server/features/chat";
import { storeReport } from "#sandbox/server/features/reports";
import {
	fight,
	Refusal,
	refuseFight,
	replayOf,
} from "#sandbox/server/fight/fight";
import { fairArmy } from "#sandbox/server/fight/foes";
import { SAMPLE_REPORTS, sampleReport } from "#sandbox/server/fight/samples";
import { serveGuideReport } from "#sandbox/server/fight/serving";
import { lang } from "#static_data/lang";
import { BattleUtil } from "#utils/BattleUtil";
import { isOpen } from "#utils/ui";
import { sendLate } from "../../../tools/test/sendLate";
import { TestGame } from "../../../tools/test/TestGame";
import { Squad } from "./army/Squad";
import { EasyBattleMgr } from "./EasyBattleMgr";
import { selectSpeed } from "./replaySettings";
import { Troops } from "./Troops";

let game: TestGame;
let exits = 0;
/**
 * Only its identity counts: it is the target by which `afterEach` finds the handler to remove.
 */
const listener = {};

beforeEach(async () => {
	game = await TestGame.enter({ level: 45 });
	exits = 0;
	events.on(EventEnum.BATTLE_SINGLE_EXIT, () => exits++, listener);
});
afterEach(() => {
	events.offTarget(listener);
	// The speed is a setting outside the game object, so a test that switches it would otherwise
	// hand it on to the next.
	selectSpeed(false);
});

const battle = () => game.view(V.BATTLE_VIEW).node;
const result = () => game.view(V.BATTLE_RESULT_VIEW).node.need("bg");
const text = (node: SceneNode, path: string) => node.part(path, Label).text;

/** The server fights against a foe of this strength and announces the report. */
async function attack(soldiers: number) {
	// Without a second argument the might stays empty, so `soldiers` alters the foe alone. In the
	// tests below 0.3 makes an easy win and 3 a defeat.
	const army = (name: string, might = {}) =>
		fairArmy({ name, level: 20, generals: [1571, 1490] }, might);
	const fought = fight(game.world.game, army("刘"), army("曹", { soldiers }), {
		fieldType: ReportFieldTypeEnum.PVP,
		rewards: () => [
			{ type: Kind.MILITARY, num: 45 },
			{ type: Kind.COIN, num: 600 },
		],
	});
	game.role.sendAll(replayOf(fought.reportId));
	// Lets the announcement arrive before the loop asks for a due replay. The loop also ends when
	// none is due any more, so `attack` returns without an open battle if the report was skipped
	// or failed to load.
	await game.pass(100);
	// The report is downloaded in real time.
	while (app.role.battle.isReplayDue && !isOpen(V.BATTLE_VIEW))
		await game.pass(100);
	await game.pass(1500);
	return fought;
}

async function skip(): Promise<void> {
	await game.tap(battle().need("battle/func_btn/result_btn"));
}

it.each([
	["comes a second later", 0],
	["has still to be written", 250],
])(
	"keeps what a won fight brings for after the replay when its report %s",
	async (_, writing) => {
		// One toast has to contain the amount and one the word for the extra gain, in any order
		// and among others.
		const brought = ["45", "额外获得"].map((text) =>
			expect.stringContaining(text),
		);
		// Only the next roll is forced; later ones fall back to the real dice.
		vi.spyOn(Dice.prototype, "chance").mockReturnValueOnce(true);
		sendLate(game, P.S_2_C_BATTLE_RES, writing);
		game.role.sendAll(dropNotice([{ type: Kind.MILITARY, num: 45 }]));
		game.role.did("win a fight");
		await attack(0.3);
		expect(isOpen(V.BATTLE_VIEW)).toBe(true);
		// The gains are known by now, but a toast at this point would give away the outcome of the
		// running replay.
		expect(game.toasts).toEqual([]);
		app.ui.hide(V.BATTLE_VIEW);
		await game.pass(1500);
		expect(game.toasts).toEqual(expect.arrayContaining(brought));
	},
);

it("plays an announced battle to its result, and leaves nothing behind", async () => {
	const fought = await attack(0.3);
	expect(text(battle(), "title/right/name")).toBe("曹(Lv.20)");
	await game.tap(battle().need("battle/func_btn/speed_btn"));
	expect(localStore.get("battle_speed", 0)).toBe(2);
	// The length of a battle depends on the fight, so time moves on in steps until the result
	// appears.
	while (!isOpen(V.BATTLE_RESULT_VIEW)) await game.pass(1000);
	expect(text(battle(), "battle/round/round_label")).toBe(
		String(fought.rounds),
	);
	// The attacker has won, so the title's total must have followed every foe down to nothing.
	expect(text(battle(), "title/right/total")).toBe("总兵力 0");
	// The label separates thousands: "1,234" becomes "1234". Only the first comma goes, which is
	// enough below a million.
	expect(text(result(), "result_info/atk_count").replace(",", "")).toBe(
		String(fought.attacker.lost),
	);
	const slots = [0, 1].map(
		(at) => result().need(`result_info/reward_item_${at}`).active,
	);
	// The fight brought two rewards, but only one of them takes up a slot.
	expect(slots).toEqual([true, false]);
	expect(result().need("result_info/reward_title_txt").active).toBe(true);

	await game.tap(result().need("sign_out_btn"));
	// Leaving the result closes the battle as well, and the exit is announced exactly once.
	expect([isOpen(V.BATTLE_VIEW), exits]).toEqual([false, 1]);
	// The next battle could have used it.
	await game.pass(15_000);
	expect(resources.peek("effect/battle/effect/TX024", "atlas")).toBeUndefined();
});

/** Opens a page that shows one battle, whose report is answered like this. */
function openShared(answer: typeof http.transport): Promise<void> {
	const { transport } = http;
	// Registered before the swap, so that the real transport returns even when the test fails.
	onTestFinished(() => void Object.assign(http, { transport }));
	http.transport = answer;
	// Takes the same parameter that a shared address carries in its query.
	return new EasyBattleMgr().load(
		new Map([["bid", "1001010000001"]]),
		game.screen.scene.need("Canvas/UIRoot"),
	);
}

it("tells whoever opens a shared battle whose report is gone", async () => {
	await openShared(async () => new Response("", { status: 404 }));
	await game.pass(700);
	const told = lang("battle.download.error");
	expect(app.ui.getView(V.MESSAGE_BOX_VIEW, told)).toBeTruthy();
});

it("shows whoever waits for a shared battle that it is on its way", async () => {
	// Has to be read before `openShared` replaces it; read inside the answer, it would be the
	// answer itself and call itself without end.
	const { transport } = http;
	// Not awaited: the report arrives only after ten seconds on the game's clock, which the lines
	// below move on.
	void openShared(async (...asked) => {
		await new Promise<void>((goes) => clock.after(10_000, goes));
		return transport(...asked);
	});
	const ring = game.screen.scene.need("Canvas/UIRoot/loading_ring");
	await game.pass(5000);
	expect([ring.active, isOpen(V.BATTLE_VIEW)]).toEqual([true, false]);
	// Five and eight seconds make 13, past the delay of ten, so the ring has given way to the
	// battle.
	await game.pass(8000);
	expect([ring.active, isOpen(V.BATTLE_VIEW)]).toEqual([false, true]);
});

it("starts anew from the middle of a blow, and then ends like the report", async () => {
	const { defender } = await attack(2);
	await game.pass(1700);
	await skip();
	// A bare tap that lets no time pass, so the sum below is read before the new replay can strike
	// its first blow.
	game.screen.tap(result().need("replay_btn"));
	const foes = battle().part("battle/right_troops", Troops);
	expect(foes.soldiers).toBe(
		game.view(V.BATTLE_VIEW).battleMgr.report.defenser.soldiers,
	);
	while (!isOpen(V.BATTLE_RESULT_VIEW)) await game.pass(1000);
	// `left` pairs each slot with the soldiers the server counted at the end. The second run must
	// reach the same numbers, with nothing carried over from the one that was broken off.
	for (const [pos, left] of defender.left)
		expect(foes.getArmy(pos)?.armyData.curSoldierNum).toBe(left);
});

it("shows an army's tips while a finger is on it", async () => {
	await attack(1);
	const army = battle().need("battle/right_troops/pos_5/army");
	const tips = battle().need("army_tips_ui");
	// The finger stays down until `release`, because the army shows its tips on touch start and
	// hides them on end or cancel.
	game.screen.press(army);
	expect(tips.active).toBe(true);
	expect(text(tips, "army_info_ui/name_txt")).toBe("关羽  Lv.20");
	// For an army on the right, the right edge of the panel meets the middle of its slot.
	expect(tips.x + tips.need("army_info_ui").width).toBeCloseTo(
		army.parentNode?.x ?? 0,
	);
	game.screen.release(army);
	expect(tips.active).toBe(false);
});

it("offers the weakest ways to grow after a defeat, and no reward", async () => {
	await attack(3);
	await skip();
	expect(result().need("result_info/reward_item_0").active).toBe(false);
	const hints = result().need("layout").nodes;
	expect(hints.filter(({ active }) => active)).toHaveLength(4);
	// Swallows the one call that would open another view, so only the request itself is checked.
	const show = vi.spyOn(app.ui, "showMoudle").mockImplementationOnce(() => {});
	await game.tap(hints[0] as SceneNode);
	expect(show).toHaveBeenCalledOnce();
	// Following a hint leaves the result and the battle behind it.
	expect([isOpen(V.BATTLE_VIEW), isOpen(V.BATTLE_RESULT_VIEW)]).toEqual([
		false,
		false,
	]);
});

it("shares a report as an address and in the chat, where it can be opened", async () => {
	const { reportId } = await attack(0.3);
	await skip();
	// Catches the copied text before it reaches a clipboard.
	const copy = vi
		.spyOn(SDKMgr.instance, "copyToClipBoard")
		.mockImplementationOnce(() => {});
	await game.tap(result().need("sharing/copy_btn"));
	expect(copy.mock.calls[0]?.[0]).toMatch(
		new RegExp(`^http.*/h5/\\?bid=${reportId}$`),
	);
	await game.tap(result().need("sharing/share_btn"));
	expect(result().need("sharing/share_list/chat_3").active).toBe(false);
	await game.tap(result().need("sharing/share_list/chat_1"));
	await game.tap(result().need("sign_out_btn"));

	// A shared report is one chat line whose parts are parted by commas: the address first, then
	// the names of both sides.
	const [address = "", ...names] =
		chat.ofAll(game.world.game).lines.at(-1)?.text.split(",") ?? [];
	expect(names).toEqual(["刘", "曹"]);
	// Follows the link as a reader of the chat would, with nothing but the address from that line.
	followLink(["6", address], {});
	await game.pass(500);
	expect(game.view(V.BATTLE_VIEW).battleMgr.report.reportId).toBe(reportId);
});

it("plays both reports of a match, one after the other", async () => {
	const { won, lost } = SAMPLE_REPORTS;
	app.role.battle.showBattleChallenge(won, undefined, lost);
	// The second report is never asked for here: signing out of the first result has to start it.
	for (const reportId of [won, lost]) {
		await game.pass(1500);
		expect(game.view(V.BATTLE_VIEW).battleMgr.report.reportId).toBe(reportId);
		await skip();
		await game.tap(result().need("sign_out_btn"));
	}
	expect(isOpen(V.ARENA_CHALLENGE_UI)).toBe(false);
});

it("shows what a military book does until it or anything else is tapped", async () => {
	app.role.battle.showBattleChallenge(SAMPLE_REPORTS.won);
	await game.pass(1500);
	const book = battle().need("title/left/marks/book");
	// The taps run in order on the same state: the book opens its text, closes it and opens it
	// again, and a tap elsewhere closes it. A node without a button is tapped itself.
	const taps = [book, book, book, battle()].map((node) => {
		game.screen.tap(node.find("button") ?? node);
		return book.need("description").active;
	});
	expect(taps).toEqual([true, false, true, false]);
});

it("keeps a skipped report for later, and ignores a notice without one", async () => {
	game.role.sendAll([
		replayOf("0000000000000"),
		refuseFight(Refusal.NO_ORDERS),
	]);
	await game.pass(100);
	// Two messages came in but only one toast shows, so the replay notice without a report passed
	// in silence.
	expect(game.toasts).toEqual([lang("battle.failed.text5")]);
	// With this set, the announced report opens no view, yet it is kept so that `playLastBattle`
	// can show it afterwards.
	app.role.battle.skipReport = true;
	await attack(1);
	expect(isOpen(V.BATTLE_VIEW)).toBe(false);
	app.role.battle.playLastBattle();
	await game.pass(500);
	expect(isOpen(V.BATTLE_VIEW)).toBe(true);
});

it("answers a strike back with a fight that costs an order", async () => {
	// Read before the request, since the fight takes its order while it is being answered.
	const orders = game.role.amount(Kind.ORDERS);
	send(P.C_2_S_REQUEST_BATLE_PVP, { attacked_name: "放牛娃" });
	await game.pass(1000);
	expect(text(battle(), "title/right/name")).toContain("放牛娃");
	expect(game.role.amount(Kind.ORDERS)).toBe(orders - 1);
});

it("holds the tutorial's ready report until the tutorial lets it go", async () => {
	const { guide } = app;
	onTestFinished(() => void vi.restoreAllMocks());
	// Puts the tutorial at the step "3-2" without playing up to it.
	vi.spyOn(guide, "isGuideStart", "get").mockReturnValue(true);
	vi.spyOn(guide, "curGuideKey", "get").mockReturnValue("3-2");
	const goOn = vi.spyOn(guide, "doNextByCurKey");
	// Answers each request from the sandbox, by the part of the address that follows the folder's
	// name.
	vi.spyOn(http, "transport").mockImplementation(async (address) =>
		serveGuideReport(address.split("guideBattleReport/")[1] ?? ""),
	);
	app.role.battle.showBattle("1");
	await game.pass(4000);
	const foes = battle().part("battle/right_troops", Troops);
	const atStart = game.view(V.BATTLE_VIEW).battleMgr.report.defenser.soldiers;
	// 45 is the level with which `beforeEach` enters the game, so the player himself stands on the
	// left.
	expect(text(battle(), "title/left/name")).toBe("tester(Lv.45)");
	expect(goOn).toHaveBeenCalledExactlyOnceWith("3-2");
	// Four seconds have passed and no foe has fallen: the battle is open but waits for the event
	// below.
	expect(foes.soldiers).toBe(atStart);
	events.emit(EventEnum.GUIDE_CAMPAIGN_FINISH);
	await game.pass(2000);
	expect(foes.soldiers).toBeLessThan(atStart);
	// The tutorial's battle offers no buttons to speed it up or skip it.
	expect(battle().need("battle/func_btn").active).toBe(false);
});

const whole = () => sampleReport(SAMPLE_REPORTS.won) as Uint8Array;

// The ids are functions because this table is built before any test runs, when `game` doesn't
// exist yet.
it.each([
	["unknown", () => "2601010000007", "battle.download.error"],
	["named by an unsound id", () => "../1", "battle.download.error"],
	[
		"cut off",
		() => storeReport(game.world.game, whole().slice(0, 300)),
		"battle.download.error",
	],
	[
		"too old",
		() => storeReport(game.world.game, Uint8Array.of(106)),
		"bug.other4",
	],
])(
	"warns of a report that is %s, and lets its caller go on",
	async (_, idOf, key) => {
		app.role.battle.showBattle(idOf());
		await game.pass(300);
		expect(game.toasts).toEqual([lang(key)]);
		// The exit is announced although no battle was opened; whoever waits for it would
		// otherwise wait for ever.
		expect([isOpen(V.BATTLE_VIEW), exits]).toEqual([false, 1]);
	},
);

it.each([V.LOADING_REPORT_VIEW, V.BATTLE_VIEW])(
	"holds up no later attack when %s fails to load",
	async (view) => {
		// Bound before the spy is set, so that all other paths still load for real and the mock
		// doesn't call itself.
		const take = resources.take.bind(resources);
		const taking = vi
			.spyOn(resources, "take")
			.mockImplementation((path, type) =>
				path === view ? Promise.reject(new Error("offline")) : take(path, type),
			);
		onTestFinished(() => taking.mockRestore());
		await attack(0.3);
		expect(game.toasts).toEqual([lang("battle.download.error")]);
		// A replay that stayed due after the failure would hold up the next attack.
		expect([app.role.battle.isReplayDue, exits]).toEqual([false, 1]);
	},
);

it("keeps the news of more fight power until the replay is over", async () => {
	await attack(0.3);
	const panel = vi.spyOn(app.ui, "showChangeFightForce").mockResolvedValue();
	vi.spyOn(app.role, "canComputeFight").mockReturnValue(true);
	onTestFinished(() => void vi.restoreAllMocks());
	app.role.requestChangeFightForce(99_999);
	// The battle is still open, so the request has to be remembered and not shown.
	expect(panel).not.toHaveBeenCalled();
	await skip();
	await game.tap(result().need("sign_out_btn"));
	// The new fight power is the second argument.
	expect(panel.mock.calls[0]?.[1]).toBe(99_999);
});

it("opens the report that a mail links to", async () => {
	const mail = await game.open(V.ALL_MAIL_VIEW);
	mail.getBelow(MailTextItem)?._reportClick(`report:6,${SAMPLE_REPORTS.lost}`);
	while (app.role.battle.isReplayDue && !isOpen(V.BATTLE_VIEW))
		await game.pass(100);
	const { report } = game.view(V.BATTLE_VIEW).battleMgr;
	expect(report.reportId).toBe(SAMPLE_REPORTS.lost);
});

it("builds the addresses of plain and secure servers", () => {
	const id = "26030412000057";
	const path = (host: string) => BattleUtil.getBattlePath(id, host);
	// The host keeps its name but not its port, and the first six digits of the id name the
	// folder.
	expect(path("s2.example:9000")).toBe(
		`http://s2.example:5280/BattleReport/260304/${id}.bat`,
	);
	// A host that holds more than a name and a port yields an empty address.
	expect(path("evil.example/pay?")).toBe("");
	const secure = new RegExp(`/BattleReport/${id}\\?host=s2.example:9000$`);
	app.server.isSsl = true;
	expect(path("s2.example:9000")).toMatch(secure);
	// Switched back first, so that in the next case the page alone decides on the secure form.
	app.server.isSsl = false;
	// Browsers let a page on https load nothing else.
	const page = vi.spyOn(runtime, "isSecure", "get").mockReturnValue(true);
	expect(path("s2.example:9000")).toMatch(secure);
	page.mockRestore();
});

describe("the soldiers who stand", () => {
	const { LEFT, RIGHT } = BattleSideEnum;
	// The count is rounded up: half of nine is 4.5 and leaves 5, half of an elite five is 2.5 and
	// leaves 3, and 0.0001 of nine still leaves one man. Only a share of 0 leaves nobody.
	it.each([
		["half of the left side", 1, LEFT, 0.5, [5, 4, 2, 8, 6]],
		["half of the right side", 1, RIGHT, 0.5, [5, 6, 2, 8, 4]],
		["a last man", 1, LEFT, 0.0001, [5]],
		["half of an elite troop", 701, LEFT, 0.5, [5, 1, 7]],
		["a boss", 809, RIGHT, 0.1, [5]],
		["nobody", 1, LEFT, 0, []],
	])("for %s", (_, soldierId, side, share, places) => {
		const squad = game.screen.scene.addChild(new SceneNode()).add(Squad);
		// Without a share the full squad is laid out; `setShare` then takes men away from the end
		// of the side's order of places.
		squad.show(soldierId, side);
		squad.setShare(share);
		// Those who are still sinking down no longer count, because a soldier stops standing as
		// soon as his fall begins.
		expect(squad.places).toEqual(places);
	});
});
