/*
 * Plays the awakening of one child from the tap on a card to the server's record, with client and
 * sandbox server in one process. Before each case the school and the card panel are opened, so the
 * cases begin with cards on the table. They compare the client's copy of the child with the
 * server's, and turn the server's delays, silences and refusals on and off to see that a card is
 * paid for once and the panel recovers. Time moves only as the game is told to pass it.
 */
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { selectChild } from "#cache/child/panels";
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import { needed } from "#core/view/samples";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { awakening } from "#sandbox/server/features/children/awakening";
import { childAt } from "#sandbox/server/features/confidants/offspring";
import {
	lineUp,
	memberOf,
	roster,
} from "#sandbox/server/features/generals/roster";
import { repliesOf, reply } from "#sandbox/server/Reply";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { CUT_OFF, UNCONFIRMED, WAIT } from "#utils/refusal";
import { MAY_BE_DONE } from "#utils/spend";
import { isOpen } from "#utils/ui";
import {
	confirmView,
	decideSeen,
	seen,
	tapSeen,
} from "../../../../tools/test/byName";
import { answerBy, refuse } from "../../../../tools/test/refuse";
import { sendLate } from "../../../../tools/test/sendLate";
import { TestGame } from "../../../../tools/test/TestGame";

const POS = 3;
const SCHOOL = V.CHILD_SCHOOL_VIEW;
const PANEL = V.CHILD_AWAKE_PANEL;
const AUTO = V.CHILD_AWAKE_AUTO_VIEW;

let game: TestGame;
beforeEach(async () => {
	// `game` is shared by the helpers below, so it must be set before they are called.
	game = await TestGame.enter(ELDER);
	await game.open(SCHOOL, cached());
	await tap(SCHOOL, "btnAwakeOn");
});

/**
 * These three look their record up at each call, because a reply may put another object in its
 * place; `cached` is the client's side, `saved` and `state` are the server's.
 */
const cached = () => needed(app.role.child.getChildByPos(POS));
const saved = () => needed(childAt(game.role, POS));
const state = () => needed(saved().awakening);
const tap = (view: string, ...names: string[]) => tapSeen(game, view, ...names);
const textOf = (view: string, ...names: string[]) =>
	seen(game, view, ...names)?.get(Label)?.text;

/** With special events and new skills. */
async function startLoop(count: number) {
	// Returns with the loop under way; the caller has to pass the time in which it takes its
	// cards.
	await tap(PANEL, "btnAutoAwake");
	needed(game.view(AUTO).node.getBelow(NumberPicker)).value = count;
	await tap(AUTO, "isSpeEvent");
	await tap(AUTO, "isSpeSkill");
	await confirmView(game, AUTO);
}

it("takes a card of a run for its goods, and pays for the complete run", async () => {
	const { leader, strength } = cached();
	// Amounts are read before the tap, since the checks below are about differences.
	const [jade, buns] = [Kind.JADE, Kind.BUN].map((kind) =>
		game.role.amount(kind),
	) as [number, number];
	expect(seen(game, PANEL, "card1", "hit")).toBeDefined();
	await tap(PANEL, "card1");
	await game.confirm();
	expect(game.role.amount(Kind.JADE)).toBe(jade - 4);
	expect(game.role.amount(Kind.BUN)).toBe(buns + 20);
	// The bar stood at 240 and a card adds 12: 252 of 600 is 42%.
	expect(textOf(PANEL, "progress", "label")).toBe("42%");
	expect(textOf(PANEL, "leftEventNum")).toBe("30/30");
	expect(seen(game, PANEL, "hit")).toBeUndefined();
	// Compared loosely because adding 0.1 to a fraction may leave a tiny remainder.
	expect(cached().leader).toBeCloseTo(leader + 0.1);
	// The two sides name the same value differently: `strength` here is `attack` on the server.
	expect(cached()).toMatchObject({
		leader: saved().leader,
		strength: saved().attack,
	});
	expect(cached().strength).toBeGreaterThan(strength);
});

it("takes the card that was tapped when the tables lack the one before it", async () => {
	game.view(PANEL).disposeSelf();
	const { awakeJson } = app.staticData;
	// Bound before the spy is set; looked up later, it would be the spy itself, which would then
	// call itself without end.
	const rowOf = awakeJson.getItemById.bind(awakeJson);
	const [unknown] = state().cards;
	const rows = vi
		.spyOn(awakeJson, "getItemById")
		.mockImplementation((id) => (id === unknown ? undefined : rowOf(id)));
	onTestFinished(() => rows.mockRestore());
	const jade = game.role.amount(Kind.JADE);
	await tap(SCHOOL, "btnAwakeOn");
	// The unknown card is left out, so the server's second card lies first here. It costs the same
	// 4 jade as `card1` does when all are known, which shows that the right one was taken.
	await tap(PANEL, "card0");
	await game.confirm();
	expect(game.role.amount(Kind.JADE)).toBe(jade - 4);
});

it("gives the child what the tapped card promised when new ones are dealt before its answer", async () => {
	// Turns the order of the replies round, so the new cards arrive ahead of the answer to the old
	// one. The copy keeps `reverse` from changing the server's own list.
	answerBy(game, P.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN, (usual) =>
		[...repliesOf(usual())].reverse(),
	);
	await tap(PANEL, "card1");
	await game.confirm();
	expect(cached()).toMatchObject({
		leader: saved().leader,
		strength: saved().attack,
	});
	// Their prices were not paid.
	expect(game.toasts.join()).not.toContain("消耗");
});

it("tells the player to look when the connection breaks before a card's answer", async () => {
	await game.logInByPage();
	app.ui.hideAll();
	await game.open(SCHOOL, cached());
	await tap(SCHOOL, "btnAwakeOn");
	game.world.delay = 2000;
	await tap(PANEL, "card1");
	await game.confirm();
	// Shorter than the delay of 2000, so the answer is still on its way when the line drops.
	await game.pass(1500);
	Connection.get().drop("test");
	// Without a delay the client can connect again within the time that follows.
	game.world.delay = 0;
	await game.pass(3000);
	expect(game.toasts).toContain(CUT_OFF);
});

it("lets a card that was passed over be taken at once", async () => {
	const jade = game.role.amount(Kind.JADE);
	const take = async () => {
		await tap(PANEL, "card1");
		await game.confirm();
	};
	// The request goes unanswered until `agree` is called; the client must give up waiting by
	// itself.
	const agree = refuse(game, P.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN);
	await take();
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(UNCONFIRMED);
	agree();
	await take();
	// Four jade and not eight: the first try cost nothing.
	expect(game.role.amount(Kind.JADE)).toBe(jade - 4);
});

it("lets other cards be taken once the server has refused one, or has dealt none", async () => {
	const { requests } = game.world.game;
	// Counts the requests that reach the server while still letting them through.
	const tries = vi.spyOn(requests, "handlerOf");
	const take = async () => {
		await tap(PANEL, "card1");
		// A tap that the panel ignores opens no box; the count then shows that nothing was sent.
		if (isOpen(V.MESSAGE_BOX_VIEW)) await game.confirm();
		await game.pass(1000);
		const id = P.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN;
		// The spy is never reset, so the count runs on from one call of `take` to the next: 1, 2,
		// 3.
		return tries.mock.calls.filter(([tried]) => tried === id).length;
	};
	const refusal = reply(P.S_2_C_GENERAL_SCHOOL_WRONG_TIP, {});
	// Serves the very next request of whatever kind, so nothing else may be sent before the card.
	tries.mockImplementationOnce(() => () => refusal);
	expect(await take()).toBe(1);
	// The second card is taken, but the new cards stay behind until `deal` lets them go.
	const deal = game.world.withhold(P.S_2_C_GENERAL_SCHOOL_AWAKE_INFO);
	expect(await take()).toBe(2);
	deal();
	await game.pass(PATIENCE);
	expect(await take()).toBe(3);
});

it("asks for no new cards while they are on their way", async () => {
	const tries = vi.spyOn(game.world.game.requests, "handlerOf");
	// The cards come late but they do come; a request for them from the client would deal twice.
	sendLate(game, P.S_2_C_GENERAL_SCHOOL_AWAKE_INFO);
	await tap(PANEL, "card1");
	await game.confirm();
	await game.pass(3000);
	expect(tries.mock.calls.map(([id]) => id)).not.toContain(
		P.C_2_S_GENERAL_SCHOOL_AWAKE_INFO,
	);
});

it("tells a special event to its end before new cards are dealt", async () => {
	const gold = game.role.amount(Kind.GOLD);
	await tap(PANEL, "card3");
	await game.confirm();
	expect(game.role.amount(Kind.GOLD)).toBe(gold - 50);
	// The cards stay invisible while the story is told, and are back at 255 once it has ended.
	expect(seen(game, PANEL, "card0")?.opacity).toBe(0);
	const talk = game.view(V.CONFIDANT_TALK_VIEW).node;
	const told: (string | undefined)[] = [];
	while (talk.active) {
		// The last label holds the line being spoken; its first four characters are enough to tell
		// the lines apart.
		told.push(talk.all(Label).at(-1)?.text.slice(0, 4));
		await game.tap(talk);
		await game.pass(600);
	}
	expect(told).toEqual(["大雪封山", "老人怀中", "天色已晚", "我把斗篷"]);
	expect(saved().awakeSoldierNums).toBeGreaterThan(0);
	expect(cached().awakeSoldierNum).toBe(saved().awakeSoldierNums);
	expect(game.toasts.join()).toContain(`兵力+${saved().awakeSoldierNums}`);
	expect(seen(game, PANEL, "card0")?.opacity).toBe(255);
});

it("spares the story of a loop's last special event, and then deals to the player again", async () => {
	// A single event, so the special one is also the loop's last.
	await startLoop(1);
	await game.pass(2000);
	expect(saved().awakeSoldierNums).toBeGreaterThan(0);
	expect(app.ui.getView(V.CONFIDANT_TALK_VIEW)).toBeFalsy();
	await tap(PANEL, "card0");
	await game.confirm();
	// Two cards of 12 on top of 240: one by the loop, one by hand.
	expect(state().value).toBe(264);
	expect(seen(game, PANEL, "card0")?.opacity).toBe(255);
});

it("ends the awakening only when the loop's last story has been told", async () => {
	// Two cards short of the end: 576 + 2 * 12 = 600.
	state().value = 576;
	await startLoop(2);
	await game.pass(4000);
	// The server has finished already, while the client still has the story to tell before it
	// closes the panel.
	expect(saved().stage).toBe(8);
	const talk = game.view(V.CONFIDANT_TALK_VIEW).node;
	while (talk.active) {
		await game.tap(talk);
		await game.pass(600);
	}
	expect(game.toasts.join()).toContain(`兵力+${saved().awakeSoldierNums}`);
	expect(app.ui.getView(PANEL)).toBeFalsy();
	expect(seen(game, SCHOOL, "btnChoose")).toBeDefined();
});

it("runs to the end by itself; then the child chooses a skill and takes its general's place in green", async () => {
	const { generalId } = saved();
	const places = needed(roster.of(game.role).formations[1]);
	// Puts the child's general into a formation, so that the exchange at the end can be followed
	// there.
	places[5] = generalId;
	state().extra = 40;
	// More than needed: from 240 on, 30 cards of 12 fill the bar, so the loop ends with the
	// awakening and not with its count.
	await startLoop(40);
	// Stops as soon as the panel closes; the limit of 60 rounds keeps a stuck loop from hanging
	// the run.
	for (let i = 0; i < 60 && app.ui.getView(PANEL); i++) await game.pass(2000);
	expect(app.role.child.isAutoAwake).toBe(false);
	expect(cached().section).toBe(8);

	await tap(SCHOOL, "skills", "listItem1");
	// The child's record comes anew.
	send(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos: POS });
	await game.pass(1000);
	await decideSeen(game, SCHOOL, "btnChoose");
	expect(cached()).toMatchObject({ section: 9, skillId: 40, beAwake: true });
	// The successor has the next id; the old general must be gone on both sides, with the new one
	// in his place.
	const next = generalId + 1;
	expect(app.role.general.getGeneralById(next)?.quality_type).toBe(3);
	expect(app.role.general.getGeneralById(generalId)).toBeUndefined();
	expect(memberOf(game.role, generalId)).toBeUndefined();
	expect(lineUp(game.role, 1).find(({ pos }) => pos === 5)?.member.id).toBe(
		next,
	);
});

it("ends the loop with its window, for another child, and when an answer is lost", async () => {
	await startLoop(20);
	expect(app.role.child.isAutoAwake).toBe(true);
	game.view(PANEL).disposeSelf();
	await game.pass(1000);
	expect(app.role.child.isAutoAwake).toBe(false);
	const reached = state().value;
	// Long enough for a loop that was still alive to take further cards.
	await game.pass(5000);
	expect(state().value).toBe(reached);

	await tap(SCHOOL, "btnAwakeOn");
	await startLoop(20);
	selectChild(needed(app.role.child.getChildByPos(0)));
	await game.pass(5000);
	expect(app.role.child.isAutoAwake).toBe(false);
	// Less than three cards of 12, so at most two were taken before the loop noticed the other
	// child.
	expect(state().value).toBeLessThan(reached + 36);

	selectChild(cached());
	await startLoop(20);
	// The server's answers are lost for two seconds, in the middle of the loop.
	game.world.isSilent = true;
	await game.pass(2000);
	game.world.isSilent = false;
	// A heartbeat may have been lost, too.
	for (let i = 0; i < 40 && app.role.child.isAutoAwake; i++)
		await game.pass(500);
	expect(game.toasts).toContain(UNCONFIRMED);
	expect(app.role.child.isAutoAwake).toBe(false);
	// The bar must agree with the server again, although answers were lost; 600 points make 100%,
	// hence the 6.
	expect(textOf(PANEL, "progress", "label")).toBe(
		`${Math.floor(state().value / 6)}%`,
	);
});

it("stops for gold, and gives back what the awakening has brought", async () => {
	const { before } = state();
	await tap(PANEL, "card0");
	await game.confirm();
	// Read after the card was taken, so that only the price of stopping counts below.
	const gold = game.role.amount(Kind.GOLD);
	await tap(PANEL, "btnStop");
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain("全部失去");
	await game.confirm();
	expect(game.role.amount(Kind.GOLD)).toBe(gold - 10);
	expect(app.ui.getView(PANEL)).toBeFalsy();
	expect(cached()).toMatchObject({ section: 6, leader: before.leader });
	await tap(SCHOOL, "btnAwake");
	expect(cached().section).toBe(7);
	// A new awakening starts from nothing and costs its 100 gold again, beside the 10 for
	// stopping.
	expect(state().value).toBe(0);
	expect(game.role.amount(Kind.GOLD)).toBe(gold - 10 - 100);
});

it("closes once the awakening is stopped, however late the server is", async () => {
	// The server acts a second late, yet the panel has to be closed right after the answer to the
	// box.
	game.world.deedDelay = 1000;
	await tap(PANEL, "btnStop");
	await game.confirm();
	expect(isOpen(PANEL)).toBe(false);
	await game.pass(2000);
	expect(cached().section).toBe(Section.SIX);
});

it("asks how the child is by now when the server stops without a word", async () => {
	refuse(game, P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP);
	await tap(PANEL, "btnStop");
	// Does on the server what the unanswered request would have done. The client can learn of it
	// only by asking, which the section below proves.
	Object.assign(saved(), { stage: Section.SIX, awakening: null });
	await game.confirm();
	expect([cached().section, isOpen(PANEL)]).toEqual([Section.SIX, false]);
});

it("sells awakenings beyond the free ones, and warns before the last", async () => {
	// The 30 free awakenings of the day are used up, so the next card must be bought.
	awakening.of(game.role).days[POS] = {
		tainNum: 30,
		buyNum: 12,
		refreshNum: 0,
	};
	// Two cards before the end; the empty chain keeps a run from being completed on the way.
	Object.assign(state(), { value: 576, chain: [] });
	await tap(PANEL, "btnRefresh");
	// Read after the first refresh, so the 20 below are the price of the second alone.
	const rich = game.role.amount(Kind.GOLD);
	await tap(PANEL, "btnRefresh");
	await game.confirm();
	const gold = game.role.amount(Kind.GOLD);
	expect(gold).toBe(rich - 20);
	expect(textOf(PANEL, "leftEventNum")).toBe("0/30");
	await tap(PANEL, "card0");
	await game.confirm();
	// One box is for the bought awakening, the other for the card.
	await game.confirm();
	expect(game.role.amount(Kind.GOLD)).toBe(gold - 30);

	await tap(PANEL, "card0");
	expect(
		game.view(V.MESSAGE_BOX_VIEW).node.search("content")?.get(RichText)?.text,
	).toBe(lang("wifeandson.awaken.lastawake"));
	// At 588 the next card would be the last. Declining the warning has to leave the bar where it
	// is.
	await game.cancel();
	await game.pass(1000);
	expect(state().value).toBe(588);
	await tap(PANEL, "card0");
	// The number of boxes is left open here; all that come are agreed to.
	while (app.ui.getView(V.MESSAGE_BOX_VIEW)) await game.confirm();
	expect(saved().stage).toBe(8);
	expect(app.ui.getView(PANEL)).toBeFalsy();
});

it("refuses a card whose goods are short", async () => {
	game.role.pay({ type: Kind.WINE, num: game.role.amount(Kind.WINE) });
	// Lets the news of the spent wine reach the client before the tap.
	await game.pass(100);
	await tap(PANEL, "card0");
	await game.confirm();
	expect(game.toasts).toContain(lang("child.hint.text11"));
	expect(state().value).toBe(240);
	// Another card with other goods must still work, so the refusal has not locked the panel.
	await tap(PANEL, "card1");
	await game.confirm();
	expect(state().value).toBe(252);
});

it("deals the cards again when the goods for the chosen one run short while it vanishes", async () => {
	await tap(PANEL, "card1");
	// Taps without letting time pass, unlike `game.confirm`, so the jade can be taken away while
	// the card is still vanishing.
	game.screen.tap(game.view(V.MESSAGE_BOX_VIEW).buttons.confirm.node);
	const jade = { type: Kind.JADE, num: game.role.amount(Kind.JADE) };
	game.role.pay(jade);
	// Sends the loss to the client at once instead of with some later reply.
	game.role.flush();
	await game.pass(1500);
	expect(state().value).toBe(240);
	game.role.gain(jade);
	await tap(PANEL, "card1");
	await game.confirm();
	expect(state().value).toBe(252);
});

it("sets no loop going before it knows the child's cards", async () => {
	game.view(PANEL).disposeSelf();
	// Slow enough that the panel is open but its cards have not arrived when the loop is asked
	// for.
	game.world.delay = 2000;
	await tap(SCHOOL, "btnAwakeOn");
	await tap(PANEL, "btnAutoAwake");
	expect([isOpen(AUTO), game.toasts]).toEqual([false, [WAIT]]);
});

it("asks for a card's full price once the discount has ended", async () => {
	game.view(PANEL).disposeSelf();
	app.role.setDiscountInfo(DISCOUNT_TYPE.CHILD_AWAKE_SPECIAL, 30);
	await tap(SCHOOL, "btnAwakeOn");
	// The cards were dealt under the discount; the price must be worked out at the tap and not
	// kept from then.
	app.role.clearDiscounts();
	await tap(PANEL, "card3");
	const { node } = game.view(V.MESSAGE_BOX_VIEW);
	expect(node.getBelow(RichText)?.text).toContain("50");
});

it("asks before other cards are dealt once more while the first ones may still come", async () => {
	const gold = game.role.amount(Kind.GOLD);
	// The server acts only after the client has stopped waiting, so the first refresh is in doubt
	// when the second is tapped.
	game.world.deedDelay = 2 * PATIENCE;
	await tap(PANEL, "btnRefresh");
	await game.pass(PATIENCE + 1000);
	await tap(PANEL, "btnRefresh");
	const { node } = game.view(V.MESSAGE_BOX_VIEW);
	expect(node.part("bg/body/layout/tips", RichText).text).toContain(
		MAY_BE_DONE,
	);
	await game.pass(3 * PATIENCE);
	// The second refresh was never agreed to, and the late first one took no gold.
	expect(game.role.amount(Kind.GOLD)).toBe(gold);
});
