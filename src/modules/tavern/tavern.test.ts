/*
 * Plays the tavern against a sandbox server, tapping the views and comparing what the client
 * caches with what the server holds. A test enters with a chosen role, sets delays, withheld
 * answers or fixed dice on the game's world, and lets time pass until the outcome can be read. The
 * cases cover prices and free talks, the allotting of points to generals, and runs that talk and
 * search by themselves, with what happens when answers come late or get lost.
 */
import { expect, it, vi } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { TAVERN_NPC_TYPE as Guests } from "#core/enum/TavernEnum";
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { BoundList } from "#engine/BoundList";
import { clock } from "#engine/clock";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { tavern } from "#sandbox/server/features/estate/tavern";
import type { NewRole } from "#sandbox/server/Game";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { Jumps } from "#utils/Jumps";
import { REFUSED, UNCONFIRMED } from "#utils/refusal";
import { isOpen, openView } from "#utils/ui";
import { TestGame } from "../../../tools/test/TestGame";
import { drinking, searching } from "./tavernActions";

let game: TestGame;

const guest = (npcId: number, npcType: number = Guests.NORMAL) => ({
	npcId,
	npcType,
});

/**
 * The guests go onto the server's state before the client asks for them, or the view would open
 * without them.
 */
async function enter(
	who: Partial<NewRole>,
	guests: ReturnType<typeof guest>[],
) {
	game = await TestGame.enter(who);
	tavern.of(game.role).guests = guests;
	app.role.tavern.enter();
	await game.pass(700);
	await game.pass(700);
}
/**
 * Looks the view up at every use, so it still fits after the tavern has been closed and opened
 * again.
 */
const part = (path: string) => game.view(V.TAVERN_VIEW).node.need(path);
const press = (path: string) => game.tap(part(`screen/body/${path}`));
/**
 * A guest leaves after the talk and the next moves up, so repeated calls talk with one after
 * another.
 */
const talkToFirst = () => press("npcPanel/content/listItem0");

/**
 * The same message box carries other questions too, so the words about what is left tell this one
 * apart.
 */
const isAskedToGoOn = () =>
	game.view(V.MESSAGE_BOX_VIEW).contentStr.includes("尚余");

/**
 * A tap flips a toggle, and the settings last from run to run, so a later run in the same test
 * passes no toggles: naming one again would switch it off. The confirm at the end answers the
 * question about the price.
 */
async function startRun(count: string, ...toggles: string[]) {
	await press("btnOneKeyDrink");
	const body = game.view(V.TAVERN_ONE_KEY_PANEL).node.need("bg/body");
	for (const path of toggles) await game.tap(body.need(path));
	game.screen.type(body.need("talkTimesPanel/editbox"), count);
	await game.tap(body.need("buttons/btnConfirm"));
	await game.confirm();
}

it("gives six talks for nothing, charges the seventh, and warns before a god is sent away", async () => {
	// Seven ordinary guests for the seven talks, and a god who stays behind to set off the
	// warning.
	const ordinary = [1, 2, 3, 4, 5, 6, 7].map((id) => guest(id));
	await enter(VETERAN, [...ordinary, guest(302, Guests.GOD)]);
	const { gold, money } = app.role;
	for (let talk = 0; talk < 6; talk++) {
		await talkToFirst();
		await game.tap(part("talk"));
	}
	expect([gold - app.role.gold, app.role.money - money]).toEqual([0, 30 * 120]);
	// Talk seven has a price of 5 before the discount, so a question comes before the talk.
	await talkToFirst();
	await game.confirm();
	await game.tap(part("talk"));
	const discount = app.role.getDiscountById(DISCOUNT_TYPE.TAVERN);
	expect(gold - app.role.gold).toBe(Math.trunc(5 * discount));

	// Five short of the 100 that is expected after the search, when the god can be invited.
	tavern.of(game.role).immortal = 95;
	await press("btnCity");
	// The first confirm answers only the warning about the god. The search itself goes out with
	// the second, as the count of 0 between them shows.
	await game.confirm();
	expect(app.role.tavern.searchCount).toBe(0);
	await game.confirm();
	expect(app.role.tavern).toMatchObject({ searchCount: 1, immortalVal: 100 });
	expect(part("screen/body/btnInviteGod").active).toBe(true);

	await game.skip(86_400_000);
	expect(app.role.tavern.talkCount).toBe(0);

	// Changing the cached counts is enough, since the client works the prices out from them. Ten
	// searches and three drinks are past the free ones, so both prices are above zero.
	Object.assign(app.role.tavern, { searchCount: 10, drinkCount: 3 });
	expect([searching().price, drinking().price]).toEqual([
		Math.trunc(10 * discount),
		Math.trunc(50 * discount),
	]);
});

it("brings twice the merit on Wednesdays", async () => {
	const soldier = [guest(7)];
	await enter(VETERAN, soldier);
	// Days to the next Wednesday, which is day 3: from Sunday (10 - 0) % 7 = 3, from Thursday (10
	// - 4) % 7 = 6, and on a Wednesday 0.
	await game.skip(((10 - clock.date.getDay()) % 7) * 86_400_000);
	// The soldier is put back after the skipped days and loaded again, so that the talk is with
	// him whoever sits there by then.
	tavern.of(game.role).guests = soldier;
	send(P.C_2_S_TAVERN_LOAD_TAVERN_INFO, {});
	await game.pass(700);
	const { geste } = app.role;
	await talkToFirst();
	await game.tap(part("talk"));
	// The leading 2 is the doubling of the day; 4 * 120 = 480 is the plain gift.
	expect(app.role.geste - geste).toBe(2 * 4 * 120);
});

it("allots a step for a tap and up to cap or pool for a hold, and keeps it", async () => {
	await enter(VETERAN, []);
	game.role.gain({ type: Kind.SOLDIERSTAVERN, num: 50 });
	await press("btnStatus");
	const bg: SceneNode = game.view(V.TAVERN_GENERAL_VIEW).node.need("bg");
	const id = needed(bg.part("generalScroll", BoundList<number>).data[0]);
	const general = () => needed(app.role.general.getGeneralById(id));
	// Four seconds are long enough for a hold to run into its limit; the time after the release
	// lets the answer come in.
	const hold = async () => {
		game.screen.press(bg.need("btnSure"));
		await game.pass(4000);
		game.screen.release(bg.need("btnSure"));
		await game.pass(700);
	};
	await game.tap(bg.need("generalScroll/content/listItem0"));
	// With answers 500 ms late, the taps at 0, 100 and 250 ms come before the first answer. The
	// one at 100 is dropped, which leaves the 2 points expected below.
	game.world.delay = 500;
	// The second one is a slip of the finger.
	for (const pause of [100, 150, 250]) {
		game.screen.tap(bg.need("btnSure"));
		await game.pass(pause);
	}
	await game.pass(700);
	game.world.delay = 0;
	expect(general().tavern_add_leader).toBe(2);
	await hold();
	await game.tap(bg.need("chooseAttrHead/toggle4"));
	await hold();

	// Logging in again reads the amounts back from the server, which shows that they were stored.
	// Leadership has stopped at 2 for each reincarnation, the soldiers when the pool was empty.
	await game.logInAgain();
	expect(general()).toMatchObject({
		tavern_add_leader: 2 * general().reincarnation_times,
		tavern_add_soldier_num: 3050,
	});
	expect(app.role.tavern.soliderAttr).toBe(0);
});

it("begins with an attribute that has points to allot", async () => {
	await enter({ level: 120 }, []);
	game.role.gain({ type: Kind.SOLDIERSTAVERN, num: 300 });
	await game.pass(100);
	await press("btnStatus");
	const bg: SceneNode = game.view(V.TAVERN_GENERAL_VIEW).node.need("bg");
	// Points for soldiers are the only ones given here, so the view has to start with their
	// toggle.
	expect(bg.part("chooseAttrHead/toggle4", Toggle).isOn).toBe(true);
});

it("stays closed when only its own news of guests comes late", async () => {
	await enter(VETERAN, [guest(1)]);
	// The news of the next day takes 2000 ms to arrive, and by then the views are hidden. It must
	// not open the tavern again.
	game.world.delay = 2000;
	await game.skip(86_400_000);
	app.ui.hideAll();
	await game.pass(3000);
	expect(app.ui.getView(V.TAVERN_VIEW)).toBeFalsy();
});

it("shows its guests whatever has led there, and however late they come", async () => {
	game = await TestGame.enter(VETERAN);
	tavern.of(game.role).guests = [guest(1)];
	// The guests need seven seconds, and meanwhile the mail is opened after the jump. The one
	// guest must still be listed in the end.
	game.world.delay = 7000;
	Jumps.forwardToUI(6);
	openView(V.ALL_MAIL_VIEW);
	await game.pass(8000);
	expect(part("screen/body/npcPanel/content").nodes).toHaveLength(1);
});

it("takes back an allotment that the server refuses", async () => {
	await enter(VETERAN, []);
	const { tavern: cache, general } = app.role;
	const { id } = needed(general.allGenerals[0]);
	// Attribute 27 is leadership, and 999 is far more than the pool of 30, so the server refuses.
	cache.allot(needed(general.getGeneralById(id)), 27, 999);
	await game.pass(700);
	expect(game.toasts).toEqual([REFUSED]);
	expect(cache.leaderAttr).toBe(30);
	expect(general.getGeneralById(id)?.tavern_add_leader).toBe(0);
});

it("takes refused points back only once when another allotment has brought new amounts", async () => {
	await enter(VETERAN, []);
	const { tavern: cache, general } = app.role;
	const hero = needed(general.allGenerals[0]);
	const { leaderAttr, attackAttr } = cache;
	// Both go out before an answer is back. The answer to the first brings the server's own
	// amounts, which know nothing of the 999; adding these back on the refusal as well would leave
	// 999 too many.
	cache.allot(hero, 28, 1);
	cache.allot(hero, 27, 999);
	await game.pass(700);
	expect([cache.leaderAttr, cache.attackAttr]).toEqual([
		leaderAttr,
		attackAttr - 1,
	]);
	expect(hero).toMatchObject({ tavern_add_leader: 0, tavern_add_attack: 1 });
});

it("takes refused points back only once when the refusal comes after a long silence", async () => {
	await enter(VETERAN, []);
	const { tavern: cache, general } = app.role;
	const hero = needed(general.allGenerals[0]);
	const { leaderAttr } = cache;
	// The refusal is due after 15 s. At 14 s a gain brings fresh amounts, so the refusal finds the
	// pool already right and must not add 999 to it.
	game.world.deedDelay = 15_000;
	cache.allot(hero, 27, 999);
	await game.pass(14_000);
	game.role.gain({ type: Kind.SOLDIERSTAVERN, num: 1 });
	await game.pass(3000);
	expect(cache.leaderAttr).toBe(leaderAttr);
});

it("takes back a refused allotment after another was lost with the connection", async () => {
	await enter(VETERAN, []);
	await game.logInByPage();
	const { tavern: cache, general } = app.role;
	const hero = needed(general.allGenerals[0]);
	const { leaderAttr } = cache;
	// The first allotment goes unanswered and the connection is cut; the 8 s leave time to connect
	// again. Afterwards the pool and the general must read as they did before both allotments.
	game.world.isSilent = true;
	cache.allot(hero, 27, 1);
	await game.pass(200);
	game.world.isSilent = false;
	game.world.cut();
	await game.pass(8000);
	cache.allot(hero, 27, 999);
	await game.pass(700);
	expect([cache.leaderAttr, hero.tavern_add_leader]).toEqual([leaderAttr, 0]);
});

it("tells what a guest has given also when the player has left the tavern", async () => {
	await enter(VETERAN, [guest(1)]);
	// The answer takes 1500 ms, so the view is already gone when the gift arrives.
	game.world.deedDelay = 1500;
	await talkToFirst();
	app.ui.hide(V.TAVERN_VIEW);
	await game.pass(1500);
	expect(game.toasts.join()).toContain("银币*3600");
});

it("runs five talks by itself, stops another run early, and keeps the settings", async () => {
	await enter(ELDER, [guest(1)]);
	// The letter is dropped and the full-width digit is read as 5, as the count of talks shows.
	await startRun("a５", "guests/toggleGodAll");
	while (app.role.tavern.isAuto) await game.pass(500);
	expect(tavern.of(game.role).talks).toBe(5);
	expect(game.toasts).toContain("一键交谈已结束");

	await game.pass(1000);
	await startRun("50");
	await game.pass(3000);
	// While a run is going, the same button stops it instead of opening the panel.
	await press("btnOneKeyDrink");
	// A copy, since the server may change its state object in place, which would then be compared
	// with itself.
	const stopped = structuredClone(tavern.of(game.role));
	await game.pass(5000);
	expect(tavern.of(game.role)).toEqual(stopped);

	await game.logInAgain();
	expect(app.role.tavern).toMatchObject({
		isNpc: true,
		isBackNpc: true,
		autoNpcList: [301, 302, 303, 304, 305],
	});
});

it("doesn't search for guests with whom nobody wants to talk", async () => {
	await enter(ELDER, [guest(302, Guests.GOD)]);
	await press("btnOneKeyDrink");
	const body = game.view(V.TAVERN_ONE_KEY_PANEL).node.need("bg/body");
	game.screen.type(body.need("talkTimesPanel/editbox"), "5");
	await game.tap(body.need("buttons/btnConfirm"));
	expect(game.toasts).toContain("请选择交谈对象");
	// The guests of an activity leave with it.
	Object.assign(app.role.tavern, { autoCount: 5, isBackNpc: true });
	// The guests of the activity are the only wish set here, and closing the activity takes it
	// away. The run then has to end without a talk or a search.
	vi.spyOn(app.role.activity, "isActivityOpen").mockReturnValue(false);
	events.emit(EventEnum.TAVERN_AUTO_DRINK);
	await game.pass(10_000);
	expect(app.role.tavern.isAuto).toBe(false);
	expect(tavern.of(game.role)).toMatchObject({ talks: 0, searches: 0 });
});

it("takes no more for a run than it has told, also when the server doesn't tell how many searches were free", async () => {
	await enter(ELDER, []);
	// The client doesn't learn how many searches were free, and the fixed dice bring no special
	// general, so the run has to keep to its own limit. The 30 gold below equal three searches at
	// 10 before the discount.
	game.world.withhold(P.S_2_C_TAVERN_FREE_EXPIRE_TIME);
	vi.spyOn(game.world.game.dice, "weighted").mockReturnValue(undefined);
	vi.spyOn(game.world.game.dice, "chance").mockReturnValue(false);
	const { gold } = app.role;
	await startRun("3", "guests/toggleSpeGeneral");
	await game.pass(20_000);
	expect(gold - app.role.gold).toBeLessThanOrEqual(30);
});

it("asks whether to go on with a run whose guests have not come for long", async () => {
	await enter(ELDER, []);
	// With these dice no wanted guest turns up, so a run for one talk goes on searching until it
	// stops to ask. Confirming must make the server's count of searches rise again.
	vi.spyOn(game.world.game.dice, "weighted").mockReturnValue(undefined);
	vi.spyOn(game.world.game.dice, "chance").mockReturnValue(false);
	await startRun("1", "guests/toggleSpeGeneral");
	await game.pass(20_000);
	expect(isAskedToGoOn()).toBe(true);
	const { searches } = tavern.of(game.role);
	await game.confirm();
	await game.pass(2000);
	expect(tavern.of(game.role).searches).toBeGreaterThan(searches);
	await press("btnOneKeyDrink");
	expect(app.role.tavern.isAuto).toBe(false);
	// The question goes with the tavern.
	await startRun("1");
	await game.pass(20_000);
	expect(isAskedToGoOn()).toBe(true);
	app.ui.hide(V.TAVERN_VIEW);
	await game.pass(1000);
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
});

it("tells what a run takes at most also where the server counts the second talk with an activity's guest", async () => {
	const host = guest(401, Guests.BACK);
	await enter(ELDER, [host]);
	const state = tavern.of(game.role);
	// Client and server both start at 20 talks, past the free ones, so the talks of this run cost
	// gold.
	state.talks = app.role.tavern.talkCount = 20;
	app.role.tavern.autoGeneralList = [1];
	// Puts the guest back after talk 21, so the run talks with him a second time: one talk was
	// asked for, yet the count ends at 22.
	vi.spyOn(game.role, "did").mockImplementation((deed) => {
		if (deed === "talk in the tavern" && state.talks === 21)
			state.guests = [host];
	});
	const { gold } = app.role;
	await press("btnOneKeyDrink");
	const body = game.view(V.TAVERN_ONE_KEY_PANEL).node.need("bg/body");
	await game.tap(body.need("toggleLayout/toggleSpeGod"));
	game.screen.type(body.need("talkTimesPanel/editbox"), "1");
	await game.tap(body.need("buttons/btnConfirm"));
	const { contentStr } = game.view(V.MESSAGE_BOX_VIEW);
	await game.confirm();
	await game.pass(5000);
	expect(state.talks).toBe(22);
	// The amount stands at the very end of the question, right after a markup tag.
	const most = Number(/>(\d+)$/.exec(contentStr)?.[1]);
	expect(gold - app.role.gold).toBeLessThanOrEqual(most);
});

it("goes on with a run that was left only if the player still wants it, and with what is left of it", async () => {
	await enter(ELDER, [guest(302, Guests.GOD), guest(303, Guests.GOD)]);
	await game.logInByPage();
	app.role.tavern.enter();
	await game.pass(1500);
	await startRun("50", "guests/toggleGodAll");
	await game.pass(3000);
	app.ui.hide(V.TAVERN_VIEW);
	await game.pass(3000);
	// Read once the run has come to rest. After 7 talks, for example, the question below must
	// offer the remaining 43.
	const { talks } = tavern.of(game.role);
	// The new log-in brings the settings with which the run began.
	Connection.get().drop("test");
	await game.pass(5000);
	app.role.tavern.enter();
	await game.pass(1500);
	await press("btnCity");
	// Other questions can come first, such as the warning about a god who would be left behind, so
	// up to three are confirmed until the wanted one shows.
	for (let i = 0; i < 3 && !isAskedToGoOn(); i++) {
		await game.confirm();
		await game.pass(1500);
	}
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain(
		`尚余${50 - talks}次`,
	);
	// While the question stands, no talk may go out; cancelling it ends the run.
	await game.pass(10_000);
	expect(tavern.of(game.role).talks).toBe(talks);
	await game.cancel();
	expect(app.role.tavern.isAuto).toBe(false);
});

it("shows the guests of the city to which a search without an answer has led", async () => {
	await enter(ELDER, []);
	game.world.withhold(P.S_2_C_TAVERN_LOOK_FOR_OTHER_CITY);
	await press("btnCity");
	await game.confirm();
	// After this wait the client has to show the guests that the server now holds, though the
	// answer to the search did not come.
	await game.pass(PATIENCE);
	const guests = needed(tavern.of(game.role).guests);
	expect(guests).not.toEqual([]);
	expect(app.role.tavern.npcInfoMap.size).toBe(guests.length);
});

it("ends a run whose answer is lost, tells why, and shows who is still there", async () => {
	await enter(ELDER, [guest(302, Guests.GOD), guest(303, Guests.GOD)]);
	game.world.withhold(P.S_2_C_TAVERN_TALK_WITH_NPC);
	await startRun("5", "guests/toggleGodAll");
	await game.pass(PATIENCE);
	const { isAuto, talkCount, npcInfoMap } = app.role.tavern;
	// The server did carry out the talk: one is counted and one of the two gods remains, although
	// the answer was withheld.
	expect([isAuto, talkCount, npcInfoMap.size]).toEqual([false, 1, 1]);
	expect(game.toasts).toContain(UNCONFIRMED);
});

it("gives a god's points to the first listed general with room, and wins a special general", async () => {
	await enter(ELDER, [guest(302, Guests.GOD), guest(9997, Guests.PERMANENT)]);
	const { tavern: cache, general } = app.role;
	const { id } = needed(general.allGenerals[0]);
	const pool = cache.leaderAttr;
	// Entry 1 heads the list, but the points land on the second entry, who has room. The pool ends
	// where it began, because what the god brings is allotted during the run.
	cache.autoGeneralList = [1, id];
	await startRun("2", "guests/toggleGodAll", "guests/toggleSpeGeneral");
	await game.pass(2000);
	expect(general.getGeneralById(id)?.tavern_add_leader).toBe(2);
	expect(cache.leaderAttr).toBe(pool);
	expect(cache.speGeneralInfoMap.get(9997)).toMatchObject({
		recruitNum: 5,
		isRecruit: true,
	});
});

it("tells where a general waits whom a talk has won", async () => {
	await enter(ELDER, [guest(9997, Guests.PERMANENT)]);
	// A quiet server doesn't tell that he has joined.
	game.world.game.isQuiet = false;
	await talkToFirst();
	expect(game.toasts.join()).toContain("招募名单");
});
