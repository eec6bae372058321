/*
 * Plays the confidant windows against a sandbox server that runs in the same process, so a test
 * can tap on the client and then look at both sides. A test enters with a ready role, which fills
 * the shared variable game; the helpers for finding, tapping and reading nodes use it and fail
 * without it. Server state such as talks or present people is often set directly, and then has to
 * be pushed or loaded before the client knows of it. Delays and withheld answers stand for a bad
 * connection, and time moves on through game.pass and game.skip.
 */
import { expect, it, vi } from "vitest";
import { ConfidantAutoFindCache } from "#cache/confidant/ConfidantAutoFindCache";
import { showPanel } from "#cache/confidant/speakers";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import {
	CONFIDANT_BREAK_TYPE,
	CONFIDANT_PANEL_KEY,
	CONFIDANT_SHOW_TYPE,
} from "#core/enum/ConfidantEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { needed } from "#core/view/samples";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { forceOf, talkPrice } from "#rules/confidantRules";
import { chat } from "#sandbox/server/features/chat";
import {
	bondOf,
	household,
} from "#sandbox/server/features/confidants/household";
import { offspring } from "#sandbox/server/features/confidants/offspring";
import { infoRecord, search } from "#sandbox/server/features/confidants/search";
import { powerOf } from "#sandbox/server/features/generals/power";
import {
	ELDER,
	type ReadyRole,
	SUITOR,
	VETERAN,
} from "#sandbox/server/readyRoles";
import { UNCONFIRMED, WAIT } from "#utils/refusal";
import { isOpen } from "#utils/ui";
import { refuse } from "../../../tools/test/refuse";
import { sendLate } from "../../../tools/test/sendLate";
import { TestGame } from "../../../tools/test/TestGame";
import { TreasureList } from "./gifts/TreasureList";

/**
 * The first three are met by searching. BRIDE is courted by the suitor, and WIFE is already
 * married to the elder.
 */
const [FARMER, MERCHANT, WEAVER, BRIDE, WIFE] = [1, 24, 41, 65, 68];
/** The elder's confidants, a stranger of the terrace, and another one. */
const [OF_TERRACE, FAMOUS, PLAIN, STRANGER, UNBOUND] = [106, 67, 42, 101, 44];

let game: TestGame;

/** The newborn would cover the wife with its birth. */
async function enterChildless() {
	game = await TestGame.enter(ELDER);
	offspring.of(game.role).children = [];
	// The children were removed on the server alone, so the client has to log in again to load the
	// empty list.
	await game.logInAgain();
}

/**
 * The people present are set on the server before the window opens, so that it starts out with
 * them.
 */
async function enter(who: ReadyRole, present: number[] = []) {
	game = await TestGame.enter(who);
	search.of(game.role).present = present;
	await game.open(V.CONFIDANT_VIEW);
}

/** The visible node of that name, in a view or below a node. */
function seen(name: string, within: string | SceneNode = V.CONFIDANT_VIEW) {
	// Searches depth first and does not look below a node that matches. Inactive children are
	// skipped with everything under them, so undefined means hidden as well as absent. The
	// starting node itself is not checked for being active.
	const root = typeof within === "string" ? game.view(within).node : within;
	const find = (node: SceneNode): SceneNode[] =>
		node.label === name
			? [node]
			: node.nodes.filter(({ active }) => active).flatMap(find);
	return find(root)[0];
}
const tap = (name: string, within?: string | SceneNode) =>
	game.tap(needed(seen(name, within)));
/**
 * Markup is cut out, so "<b>9</b>/10" reads as "9/10". A Label is preferred to a RichText, and a
 * node with neither gives undefined.
 */
const textOf = (name: string, within?: string | SceneNode) => {
	const node = needed(seen(name, within));
	return (node.get(Label) ?? node.get(RichText))?.text.replace(/<[^>]*>/g, "");
};
const gold = () => game.role.amount(Kind.GOLD);

/** Taps the row of a person or a treasure. */
async function pick(list: string, id: number, view?: string) {
	const rows = needed(seen(list, view)?.get(RecyclingList));
	const data: readonly { id?: number; ident?: number }[] = rows.data;
	// Rows are kept by their index in the data, so the position is looked up first. People carry
	// an id and treasures an ident, and one list holds only one of the two kinds.
	const index = data.findIndex((one) => (one.id ?? one.ident) === id);
	await game.tap(needed(rows.rows.get(index)));
}

/**
 * Lets two seconds pass for messages under way, then holds the client's copy of the bond against
 * the server's record.
 */
async function expectSame(id: number) {
	await game.pass(2000);
	const { level, exp, happy } = bondOf(game.role, id);
	expect(app.role.confidant.personOf(id)).toMatchObject({
		dearLv: level,
		dearExp: exp,
		happyLv: happy,
	});
	// The total force is compared too, so a bond that is right but was not added to the force
	// still fails.
	expect(app.role.fightForce).toBe(powerOf(game.role));
}

// The first number is the talks already had: after 9 the tenth is still free, after 10 the
// eleventh costs 6. The third row checks that a discount still leads to a whole price.
it.each([
	[9, 1, 0],
	[10, 1, 6],
	[11, 0.8, 6],
	[40, 1, 50],
])("prices the talk after %i at %f as %i", (talks, discount, price) => {
	expect(talkPrice(talks, discount)).toBe(price);
});

it("counts levels beyond a confidant's lists as nothing", () => {
	const row = { effectValue: "0|5|9", effectValue2: "0|2" };
	// The levels are places in the lists: 2 and 1 pick 9 and 2, which make 11. A second level
	// beyond its list leaves the 9, but a first level beyond its list gives 0 altogether, without
	// the 2 of the other list.
	expect([forceOf(row, 2, 1), forceOf(row, 2, 2), forceOf(row, 3, 1)]).toEqual([
		11, 9, 0,
	]);
});

it("keeps the household of a lower level shut", async () => {
	game = await TestGame.enter(VETERAN);
	await game.open(V.MANSION_VIEW);
	// Only visible buttons remain, so one comparison proves both that the horse is shown and that
	// the other two are hidden.
	const shown = ["btnHorse", "btnWife", "btnSchool"].filter((name) =>
		seen(name, V.MANSION_VIEW),
	);
	expect(shown).toEqual(["btnHorse"]);
	// Unlike those two, this button can be tapped, but it answers with the level that is needed.
	await tap("btnConfidant", V.MANSION_VIEW);
	expect(game.toasts).toEqual(["主城达到160级后开放"]);
});

it("hides the city behind the mansion, and the mansion behind the confidants", async () => {
	game = await TestGame.enter(ELDER);
	const city = await game.open(V.MAIN_CITY_VIEW);
	// No greeter is chosen in this test, and the greeting is expected not to be open 700 ms later.
	app.ui.show(V.CONFIDANT_WELCOME_VIEW);
	await game.pass(700);
	expect(isOpen(V.CONFIDANT_WELCOME_VIEW)).toBe(false);
	const mansion = await game.open(V.MANSION_VIEW, V.CONFIDANT_VIEW);
	await game.pass(700);
	expect([city.active, mansion.active]).toEqual([false, false]);
	// Without a second argument the tap goes to the confidant window. Closing that brings back the
	// mansion alone; the city follows only when the mansion is left.
	await tap("close_btn");
	expect([city.active, mansion.active]).toEqual([false, true]);
	await tap("btnBack", mansion);
	expect(city.active).toBe(true);
});

it("rewards once, talks once to a stranger, asks before leaving a merchant, and sells the wait", async () => {
	await enter(SUITOR, [FARMER, WEAVER, MERCHANT]);
	await pick("persons", FARMER);
	// The farmer gives his reward as soon as he is picked: that uses one of the ten talks and
	// takes him off the list.
	expect(textOf("name", seen("bubble"))).toBe("老农");
	expect(textOf("talksLeft")).toBe("剩余交谈次数：9/10");
	expect(app.role.confidant.searches.npcIdArr).toEqual([WEAVER, MERCHANT]);

	await pick("persons", WEAVER);
	await tap("btnTalk");
	await tap("btnTalk");
	// One talk went to the farmer and one to the weaver. The second tap on the button must not
	// make it three.
	expect(search.of(game.role).talks).toBe(2);
	expect([seen("bubble"), seen("ownBubble")?.active]).toEqual([
		undefined,
		true,
	]);
	await expectSame(WEAVER);
	await tap("btnBye");
	await tap("btnSearch");
	// The search has not started yet: the merchant is still there and the question about leaving
	// him is open until the next line.
	expect(app.role.confidant.searches.npcIdArr).toEqual([MERCHANT]);
	await game.confirm();
	// The clock is already running when it is read, so a time just below 30 is accepted as well.
	expect(textOf("wait")).toMatch(/^00:(29|30)/);

	const before = gold();
	await tap("btnWait");
	await game.confirm();
	// Buying off the wait costs 15 gold, and the button goes away with the wait.
	expect([before - gold(), seen("btnWait")]).toEqual([15, undefined]);
});

it("takes gold for the eleventh talk once, also when its answer is late, and tells of a lost one", async () => {
	await enter(ELDER);
	search.of(game.role).talks = 10;
	// The ten talks were written on the server only. The client prices the next talk by its own
	// count, so it has to be told first.
	game.role.sendAll(infoRecord(game.role));
	await game.pass(100);
	await pick("heads", FAMOUS);
	const before = gold();
	// The answer now takes seven seconds, which leaves time for a second tap while the first talk
	// is still open. That tap must get only the request to wait.
	game.world.delay = 7000;
	await tap("btnTalk");
	await game.confirm();
	await tap("btnTalk");
	expect(game.toasts).toContain(WAIT);
	await game.pass(8000);
	expect(game.toasts).not.toContain(UNCONFIRMED);
	// Two taps, but 6 gold only once: the price of the eleventh talk, as in the table of prices
	// above.
	expect(before - gold()).toBe(6);

	game.world.delay = 0;
	// The change of gold is held back along with the answer, so that neither message tells the
	// client that the talk took place.
	game.world.withhold(P.S_2_C_CONFIDANT_TALK);
	game.world.withhold(P.S_2_C_UPDATE_BENEFIT);
	await tap("btnTalk");
	await game.confirm();
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(UNCONFIRMED);
	// Ten talks set at the start, one whose answer was late and one whose answer was lost: the
	// lost one counts on the client, too.
	expect(app.role.confidant.searches.talkNum).toBe(12);
});

it("does not take a pushed place for the answer to a paid talk", async () => {
	await enter(ELDER);
	game.world.withhold(P.S_2_C_CONFIDANT_TALK);
	for (const _ of [1, 2]) {
		await pick("heads", FAMOUS);
		await tap("btnTalk");
		// This record comes unasked while the talk is still open. If it passed for the answer, the
		// second round would send another talk and the server would count 2.
		game.role.sendAll(infoRecord(game.role));
		await game.pass(100);
	}
	expect(search.of(game.role).talks).toBe(1);
});

it("counts a gift whose answer was lost", async () => {
	await enter(ELDER);
	await pick("heads", FAMOUS);
	await tap("btnSendFamous");
	game.world.withhold(P.S_2_C_CONFIDANT_TALK);
	await tap("btnSend", V.CONFIDANT_FAMOUS_PANEL);
	// Long enough for the client to give up on the answer and load again. The panel then asks for
	// the person, and her update makes it ask for the treasures.
	await game.pass(5500);
	const list = seen("treasures", V.CONFIDANT_FAMOUS_PANEL)?.get(RecyclingList);
	// One of 30 was given, so 29 must be shown although no answer has said so.
	expect(list?.data[0]).toMatchObject({ count: 29 });
	await expectSame(FAMOUS);
});

it.each([
	{ who: "a confidant", id: FAMOUS, happyLv: 0, isAsked: false },
	{ who: "a happy confidant", id: FAMOUS, happyLv: 1000, isAsked: true },
	{ who: "the wife", id: WIFE, happyLv: 0, isAsked: true },
])(
	"asks before a treasure goes to $who at her highest level: $isAsked",
	async ({ id, happyLv, isAsked }) => {
		game = await TestGame.enter(ELDER);
		const person = needed(app.role.confidant.personOf(id));
		const dearLv = app.staticData.womanLevelJson.getWomanMaxLv();
		// The highest level is written into the client's data only. The test is about whether the
		// client asks, not about what the server makes of the gift.
		Object.assign(person, { dearLv, happyLv });
		await game.open(V.CONFIDANT_FAMOUS_PANEL, person);
		const sent = vi.spyOn(Connection.get(), "send");
		await tap("btnSend", V.CONFIDANT_FAMOUS_PANEL);
		const talk = P.C_2_S_CONFIDANT_TALK;
		// Before any confirmation the request must have gone out exactly when no question was due.
		// Afterwards it must have gone out in every case.
		expect(sent.mock.calls.some(([one]) => one === talk)).toBe(!isAsked);
		if (isAsked) await game.confirm();
		expect(sent.mock.calls.some(([one]) => one === talk)).toBe(true);
	},
);

it("shows a lock and a divorce whose answers were lost", async () => {
	await enterChildless();
	const home = await game.open(V.CONFIDANT_WIFE_VIEW);
	game.world.withhold(P.S_2_C_CONFIDANT_BIND);
	await tap("lockBtn", home);
	await game.confirm();
	await game.pass(5500);
	// An expireTime of -1 marks a locked bond. The client has to learn of it without the answer,
	// which was withheld.
	expect(app.role.confidant.getWifeData()?.expireTime).toBe(-1);

	await tap("lockBtn", home);
	await game.confirm();
	await game.pass(5500);
	// The second round unlocked her, but a lock lifts only after some time, as the test on parting
	// with a confidant shows. Without the skip the divorce would come too early.
	await game.skip(180_000);
	game.world.withhold(P.S_2_C_CONFIDANT_DIVORCE);
	await tap("btnBreak", home);
	await tap("way0", V.CONFIDANT_BREAK_VIEW);
	await tap("btnConfirm", V.CONFIDANT_BREAK_VIEW);
	await game.pass(5500);
	expect(seen("noWife", home)).toBeDefined();
});

it("courts a beauty of the terrace, binds her, gives her many treasures and has her greet", async () => {
	await enter(ELDER);
	const power = app.role.fightForce;
	await tap("btnTongQue");
	await pick("gallery", STRANGER);
	// The treasure is picked by her famousType, the kind that she likes.
	await pick(
		"giftScroll",
		needed(app.role.confidant.personOf(STRANGER)).famousType,
	);
	// Seven gifts bring her to level 15, where she can be bound.
	for (let gifts = 0; gifts < 7; gifts++) await tap("btnSend");
	await expectSame(STRANGER);
	expect(textOf("level", seen("dear"))).toBe("15级");
	await tap("btnBeConfidant");
	// The elder starts with three confidants, so she is the fourth of five.
	expect(textOf("numLb")).toBe("红颜数量：4/5");

	await pick("heads", STRANGER);
	await tap("btnSendFamous");
	await tap("btnOneKey", V.CONFIDANT_FAMOUS_PANEL);
	await tap("listBtn", V.CONFIDANT_ONE_KEY_FAMOUS);
	await pick("treasures", 3, V.CONFIDANT_ONE_KEY_FAMOUS);
	// An emptied box takes the proposed number back.
	const box = needed(seen("num_editbox", V.CONFIDANT_ONE_KEY_FAMOUS));
	game.screen.type(box, "x");
	await tap("btnConfirm", V.CONFIDANT_ONE_KEY_FAMOUS);
	await game.confirm();
	// The window proposes the smaller of the stock and what she can still use. Here that is the
	// whole stock, so none is left.
	expect(game.role.amount(Kind.RARE, 3)).toBe(0);
	await expectSame(STRANGER);
	expect(app.role.fightForce).toBeGreaterThan(power);

	await tap("welcomeSetBtn");
	await pick("beauties", STRANGER, V.CONFIDANT_WELCOME_SET_VIEW);
	await tap("btnSure", V.CONFIDANT_WELCOME_SET_VIEW);
	await game.open(V.CONFIDANT_WELCOME_VIEW);
	expect(textOf("name", V.CONFIDANT_WELCOME_VIEW)).toBe("张若英");

	send(P.C_2_S_SHOW_BOSOM_FRIEND, {
		type1: Channel.CHAT_ALL,
		itemId: STRANGER,
	});
	await game.pass(100);
	// The name in brackets must stand in the last line of the chat as the server keeps it, not
	// just on the client's screen.
	expect(chat.ofAll(game.role.game).lines.at(-1)?.text).toContain("[张若英]");
});

it("keeps the choice of treasures, and how many of them, while silver comes in", async () => {
	await enter(ELDER);
	await game.open(
		V.CONFIDANT_FAMOUS_PANEL,
		needed(app.role.confidant.personOf(FAMOUS)),
	);
	await tap("btnOneKey", V.CONFIDANT_FAMOUS_PANEL);
	const { node } = game.view(V.CONFIDANT_ONE_KEY_FAMOUS);
	const number = needed(seen("number", node)?.get(NumberPicker));
	// Silver has nothing to do with treasures, but its arrival may redraw the lists, and a redraw
	// must not count as a new choice.
	const earn = async () => {
		game.role.gain({ type: Kind.COIN, num: 1 });
		await game.pass(500);
	};
	await tap("listBtn", node);
	await earn();
	await pick("treasures", 3, V.CONFIDANT_ONE_KEY_FAMOUS);
	// A newly picked treasure sets the number to its maximum. One tap on reduce makes it differ
	// from that, so a reset by the next income would show.
	const all = number.value;
	await tap("reduce", node);
	await earn();
	expect(number.value).toBe(all - 1);
});

it("keeps the treasures that only their own answer has told while silver comes in", async () => {
	await enter(ELDER);
	// Only this answer says 77, while the server's own store says something else. Were the list
	// filled from any other source after the income, the 77 would be gone.
	game.world.distort(P.S_2_C_CONFIDANT_FAMOUS_INFO, {
		famous: [{ ident: 3, count: 77 }],
	});
	const panel = await game.open(
		V.CONFIDANT_FAMOUS_PANEL,
		needed(app.role.confidant.personOf(FAMOUS)),
	);
	game.role.gain({ type: Kind.COIN, num: 1 });
	await game.pass(100);
	const list = needed(seen("treasures", panel)?.get(TreasureList));
	expect(list.treasures.map(({ count }) => count)).toEqual([77]);
});

it("names the price of the next paid search, though the counts of the last one come late", async () => {
	await enter(ELDER, [FARMER]);
	const { searches } = app.role.confidant;
	const before = game.role.amount(Kind.GOLD);
	// Both prices are read before the first search: the one for now and the one after one more.
	const prices = [0, 1].map((more) => searches.getHightSearchCost(more));
	// The new counts arrive four seconds late, so at the second tap the client has to know by
	// itself that a search was paid for.
	sendLate(game, P.S_2_C_CONFIDANT_INFO, 4000);
	await tap("btnAdvanced");
	await game.confirm();
	await tap("btnAdvanced");
	const question = () =>
		game.view(V.MESSAGE_BOX_VIEW).node.getBelow(RichText)?.text;
	// Somebody of note may be there.
	if (!question()?.includes("元宝")) await game.confirm();
	expect(question()).toContain(`${prices[1]}`);
	// The second question is never confirmed, so only the first price has been paid.
	expect(before - game.role.amount(Kind.GOLD)).toBe(prices[0]);
});

/**
 * Starts an automatic search for five talks with the group behind "all". The farmer belongs to
 * that group and the weaver does not, which the tests below rely on.
 */
async function startWithTownspeople() {
	await tap("btnAuto");
	const settings = game.view(V.CONFIDANT_ONEKEY_FIND_VIEW).node;
	needed(settings.getBelow(NumberPicker)).value = 5;
	await tap("all", V.CONFIDANT_ONEKEY_FIND_VIEW);
	await tap("btnStart", V.CONFIDANT_ONEKEY_FIND_VIEW);
}

it("searches by itself for as many talks as were set, only with the chosen, and keeps the choice", async () => {
	await enter(ELDER, [WEAVER, FARMER]);
	await startWithTownspeople();
	await game.pass(25_000);
	const { talks, advanced } = search.of(game.role);
	expect([talks, app.role.confidant.searches.isAutoTalking]).toEqual([
		5,
		false,
	]);
	// The farmer alone cannot fill five talks, so paid searches must have brought in others.
	expect(advanced).toBeGreaterThan(0);
	// The weaver was there from the start but was not chosen, so nobody may have talked to her.
	expect(bondOf(game.role, WEAVER).exp).toBe(0);
	// A new cache object still knows the choice, so it was stored and not just kept by the window.
	expect(new ConfidantAutoFindCache().choice.persons).toContain(FARMER);
});

it.each([
	["search", P.C_2_S_CONFIDANT_ADVANCED_SEARCH],
	["talk", P.C_2_S_CONFIDANT_NPC_REWARD],
])("ends the automatic search when a %s is passed over", async (_, request) => {
	await enter(ELDER, [WEAVER, FARMER]);
	refuse(game, request);
	// Requests are counted where the server looks up their handler, so one that is never answered
	// is counted as well.
	const handling = vi.spyOn(game.world.game.requests, "handlerOf");
	await startWithTownspeople();
	await game.pass(10_000);
	const asked = handling.mock.calls.filter(([id]) => id === request);
	// One request and no more: the search must stop instead of trying again.
	expect(asked).toHaveLength(1);
	expect(app.role.confidant.searches.isAutoTalking).toBe(false);
});

it("loads everything once after a talk without an answer, though the window has asked for some of it, too", async () => {
	await enter(ELDER, [FARMER]);
	refuse(game, P.C_2_S_CONFIDANT_NPC_REWARD);
	await game.open(V.CONFIDANT_VIEW);
	// The spy is set after the window has opened, so requests handled before that do not count.
	const handling = vi.spyOn(game.world.game.requests, "handlerOf");
	asWished(() => app.role.confidant.searches.sendGetNpcReward(FARMER));
	await game.pass(PATIENCE + 1000);
	const asked = handling.mock.calls.map(([id]) => id);
	for (const query of [
		P.C_2_S_CONFIDANT_INFO,
		P.C_2_S_MASTER_LOAD_OTHER_SKILL,
		P.C_2_S_CONFIDANT_SYS_INFO,
	])
		expect(asked.filter((id) => id === query)).toHaveLength(1);
});

it("ends the automatic search with its window", async () => {
	await enter(ELDER, [FARMER]);
	await startWithTownspeople();
	game.view(V.CONFIDANT_VIEW).disposeSelf();
	await game.open(V.CONFIDANT_VIEW);
	await game.pass(4000);
	// The farmer's talk was done before the window closed. Had the search gone on behind the new
	// window, advanced would be above 0 after four seconds.
	expect(search.of(game.role)).toMatchObject({ talks: 1, advanced: 0 });
});

it("places, swaps and removes confidants, and lets the server fill a formation", async () => {
	game = await TestGame.enter(ELDER);
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION);
	await tap("tab1", tab);
	const { selectId } = app.role.formation;
	// A function, not a value, so that each check reads the server's formation as it is by then.
	const places = () => household.of(game.role).formations[selectId];
	const editor = needed(seen("beauties", tab));
	const [a, b] = editor
		.need("formationInfoNode/listNode")
		.nodes.filter((cell) => seen("haveNode", cell));
	const [first, second] = [needed(a), needed(b)];
	// The first of the two ways to place someone is dragging her onto a cell. The other, below,
	// selects her in the list and confirms.
	await game.carry(needed(seen("listItem1", editor)), second);
	await tap("selectBtn", editor);
	await tap("tog0", editor);
	await tap("btnFormate", editor);
	expect(places()).toEqual({ [first.label]: PLAIN, [second.label]: FAMOUS });
	// Dropping onto a taken cell swaps the two: FAMOUS is now in the first and PLAIN in the
	// second.
	await game.carry(first, second);
	// Two taps in quick succession take out whoever is in the cell, so the first one is not
	// awaited. FAMOUS leaves and PLAIN stays in the second cell.
	game.screen.tap(first);
	await game.tap(first);
	expect(places()).toEqual({ [second.label]: PLAIN });

	await tap("btnAuto", editor);
	// Without a comparing function sort goes by text, so 106 comes before 42 and 67.
	expect(Object.values(places() ?? {}).sort()).toEqual([
		OF_TERRACE,
		PLAIN,
		FAMOUS,
	]);
	await tap("tab0", tab);
	// The bonus of the placed confidants has to show up among the generals, too.
	expect(
		tab
			.need("body/editors/generals")
			.all(Label)
			.map(({ text }) => text),
	).toContain("策略攻击+16%");
});

it.each([300, 7000])(
	"asks and locks once after a double tap, with answers after %i ms",
	async (delay) => {
		await enter(ELDER);
		await pick("heads", FAMOUS);
		game.world.delay = delay;
		const lock = needed(seen("lockBtn")?.get(Button));
		// The clicks are 450 ms apart: later than an answer after 300 ms, but long before one
		// after 7000 ms. So the second click falls once after the answer and once into the wait.
		for (const _ of ["first", "second"]) {
			lock.click();
			await game.pass(450);
		}
		await game.confirm();
		await game.pass(2 * delay);
		expect(app.role.confidant.personOf(FAMOUS)?.expireTime).toBe(-1);
		// A second question left over from the second click would be open now.
		expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
	},
);

it("parts with a confidant only after her lock has lifted", async () => {
	await enter(ELDER);
	// Fills formation 1 with the elder's three confidants, so that the parting has a place to
	// empty.
	send(P.C_2_S_AUTO_BOSOM_FRIEND_BATTLE, { formation_id: 1 });
	await pick("heads", FAMOUS);
	// The same button locks her the first time and unlocks her the second.
	for (const _ of ["lock", "unlock"]) {
		await tap("lockBtn");
		await game.confirm();
	}
	await tap("btnBreak");
	await tap("way0", V.CONFIDANT_BREAK_VIEW);
	await tap("btnConfirm", V.CONFIDANT_BREAK_VIEW);
	// Although she was unlocked a moment ago, she still counts as locked. The same confirmation
	// works once three minutes have been skipped.
	expect(game.toasts).toContain("该红颜已锁定，请先解锁");
	await game.skip(180_000);
	await tap("btnConfirm", V.CONFIDANT_BREAK_VIEW);
	await expectSame(FAMOUS);
	expect(bondOf(game.role, FAMOUS).level).toBe(47);
	const { confidant, formation } = app.role;
	expect(confidant.getIsConfidant(FAMOUS)).toBe(false);
	// Three were placed, and the parting must take her out of the formation as well.
	expect(formation.beautyFormationList?.get(1)?.num).toBe(2);
});

it("leads from the proposal through the wedding to the wife, and divorces her", async () => {
	await enter(SUITOR);
	await pick("heads", BRIDE);
	await tap("btnTalk");
	await game.confirm();
	// The bride is no longer counted among the confidants once the proposal is accepted.
	expect(textOf("numLb")).toBe("红颜数量：0/5");
	// The wedding goes on by taps in this order: two speeches, the event, and a last speech, after
	// which the window of the wife replaces this one.
	for (const name of ["bubble", "bubble", "event", "bubble"]) await tap(name);
	await game.pass(700);
	expect([isOpen(V.CONFIDANT_VIEW), isOpen(V.CONFIDANT_WIFE_VIEW)]).toEqual([
		false,
		true,
	]);
	await expectSame(BRIDE);

	const [power, before] = [app.role.fightForce, gold()];
	await tap("btnBreak", V.CONFIDANT_WIFE_VIEW);
	await tap("way0", V.CONFIDANT_BREAK_VIEW);
	// The role lacks the paper that this way needs, so the choice has to stay with way0. The
	// confirmation then costs the 500 gold of that way.
	await tap("way3", V.CONFIDANT_BREAK_VIEW);
	expect(game.toasts).toContain("和离书不足");
	await tap("btnConfirm", V.CONFIDANT_BREAK_VIEW);
	await expectSame(BRIDE);
	expect([before - gold(), bondOf(game.role, BRIDE).level]).toEqual([500, 75]);
	expect(app.role.fightForce).toBeLessThan(power);
	expect(seen("btnTalk", V.CONFIDANT_WIFE_VIEW)).toBeUndefined();
});

it("announces a pregnancy, counts its days and refuses a divorce meanwhile", async () => {
	await enterChildless();
	const home = await game.open(V.CONFIDANT_WIFE_VIEW);
	const noChildren = seen("empty", home);
	expect(textOf("text", noChildren)).toMatch("多与夫人交谈");
	// Stops at the first sign of the event and gives up after three talks, so the test does not
	// hang if none comes.
	for (let talks = 0; talks < 3 && !seen("event", home); talks++)
		await tap("btnTalk", home);
	await game.pass(6000);
	await tap("event", home);
	expect(textOf("words", home)).toMatch(/甄宓已有身孕，预计184年冬/);
	expect(textOf("text", seen("expecting", home))).toMatch("静候佳音");

	await tap("btnBreak", home);
	await tap("way1", V.CONFIDANT_BREAK_VIEW);
	await tap("btnConfirm", V.CONFIDANT_BREAK_VIEW);
	expect(game.toasts).toContain("夫人已有身孕，不可和离");
	// This goes out without the window and its refusal. That she is still the wife at the end
	// shows that the server refuses as well.
	app.role.confidant.sendReset(WIFE, true);
	app.ui.hideAll();
	const mansion = await game.open(V.MANSION_VIEW);
	expect(textOf("words", mansion)).toContain("再过3日");
	expect(household.of(game.role).wife).toBe(WIFE);
});

it("proposes only to her whose family was asked last, and only once", async () => {
	game = await TestGame.enter(ELDER);
	// The elder is married, so the wife is removed on the server and the client logs in again
	// before any proposal can be made.
	household.of(game.role).wife = 0;
	await game.logInAgain();
	const sent = vi.spyOn(Connection.get(), "send");
	// The second promise comes while the question about the first is still open. It has to replace
	// that question, so one confirmation must leave no box behind.
	for (const npcId of [FAMOUS, PLAIN]) {
		game.role.send(P.S_2_C_CONFIDANT_MARRY_PROMISE, { ret: 1, npcId });
		await game.pass(500);
	}
	await game.confirm();
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
	const proposals = sent.mock.calls.filter(
		([id]) => id === P.C_2_S_CONFIDANT_MARRY,
	);
	expect(proposals).toHaveLength(1);
});

it.each<[string, () => unknown]>([
	["is back from", () => tap("btnBye")],
	[
		"has parted from",
		() => app.role.confidant.sendDeal(FAMOUS, CONFIDANT_BREAK_TYPE.BREAK),
	],
])(
	"stays with her whom the lord has chosen before he %s another one",
	async (_, leave) => {
		await enter(ELDER);
		await pick("heads", FAMOUS);
		// The answer to the leaving comes only after PLAIN has been picked. It must not take the
		// view away from her.
		game.world.delay = 1500;
		await leave();
		await pick("heads", PLAIN);
		await game.pass(6000);
		expect(game.view(V.CONFIDANT_VIEW).curConfidantData?.id).toBe(PLAIN);
	},
);

it("lets the lord talk to one stranger while the answer of another is late", async () => {
	await enter(ELDER, [BRIDE, UNBOUND]);
	const visit = (id: number) => {
		const data = needed(app.role.confidant.personOf(id));
		const params = { data, type: CONFIDANT_SHOW_TYPE.CONFIDANT };
		showPanel({ key: CONFIDANT_PANEL_KEY.BEAUTY_INFO, params });
		return game.pass(100);
	};
	const mayTalk = () => needed(seen("btnTalk")?.get(PushButton)).isReady;
	await visit(BRIDE);
	game.world.delay = 500;
	app.role.confidant.searches.sendConfidantTalk(BRIDE, 0, 1);
	// Only 100 ms pass here, so the answer for BRIDE arrives when UNBOUND is already on show.
	await visit(UNBOUND);
	await game.pass(1500);
	// The talk with BRIDE is counted, but it must not use up the one that UNBOUND is still open
	// for.
	expect([app.role.confidant.searches.talkNum, mayTalk()]).toEqual([1, true]);
});
