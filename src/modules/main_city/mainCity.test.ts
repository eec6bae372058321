/*
 * Plays the main city in a test game: it taps nodes of the scene, lets time pass and compares what
 * the client shows with what the sandbox server holds. `game.role` is the role on the server's
 * side and `app.role` the one the client knows, so a change to the first has to be sent before the
 * second can follow. The finders read the shared `game` and `city`, so a test that doesn't call
 * `enter` has to set those it needs itself. Delays, withheld messages and refusals play a slow,
 * silent or unwilling server.
 */
import type { Texture } from "pixi.js";
import { expect, onTestFinished, test, vi } from "vitest";
import { BuildEnum } from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { calendar } from "#framework/calendar";
import { events } from "#framework/events";
import { runtime } from "#framework/runtime";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import { buildQueues, queueList } from "#sandbox/server/features/buildQueues";
import { beat } from "#sandbox/server/features/campaigns/progress";
import { reply } from "#sandbox/server/Reply";
import { VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { NO_ANSWER, REFUSED, UNCONFIRMED, WAIT } from "#utils/refusal";
import { StaticDataUtil } from "#utils/StaticDataUtil";
import { MAY_BE_DONE } from "#utils/spend";
import { isOpen } from "#utils/ui";
import { expectSamePower } from "../../../tools/test/generals";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";
import { expectKnownWithoutWindow } from "../../../tools/test/withoutWindow";
import { BuildItem } from "./BuildItem";
import { CityBuildings } from "./CityBuildings";
import { NextAreaRow } from "./MoveCityView";
import { NpcMove } from "./NpcMove";

let game: TestGame;
let city: SceneNode;

async function enter(level: number): Promise<void> {
	game = await TestGame.enter({ level });
	city = await game.open(V.MAIN_CITY_VIEW);
}

const building = (id: number) => city.need(`map/Build_${id}`);
/**
 * Undefined where the node carries no BuildItem, hence the `?? 0` wherever a test calculates with
 * it.
 */
const levelOf = (id: number) => building(id).get(BuildItem)?.curLevel;
/**
 * Looked up at each call, because tests close the dialog and open it again for another building.
 */
const dialog = () => game.view(V.BUILD_LEVEL_UP_VIEW).node;

test("a tap on a building opens it, a tap on its button levels it up", async () => {
	await enter(3);
	await game.tap(building(6));
	await game.tap(dialog().need("level_up_btn"));
	expect(dialog().part("bg/growth/levels/level", Label).text).toBe("<Lv.2>");
	expect(levelOf(6)).toBe(2);
	// The role starts with 20,000 silver and the step from level 1 to 2 costs 150, so 19,850 must
	// be left on the client's side too.
	expect(app.role.money).toBe(20_000 - 150);

	const button = dialog().part("level_up_btn", PushButton);
	expect(button.isReady).toBe(true);
	await game.tap(button.node);
	// It has caught up with the main city.
	expect(button.isReady).toBe(false);

	// A drag that begins on another building mustn't count as a tap on it: the title afterwards is
	// still that of building 6.
	game.screen.drag(building(16), 60, 0);
	await game.pass(1000);
	expect(dialog().part("bg/title", Label).text).toBe("商铺");
});

test("the arrow over the main city follows the silver and the builders", async () => {
	await enter(3);
	const arrow = building(BuildEnum.MAIN_CITY).need("arrow/level_up");
	for (const [change, isShown] of [
		[-game.role.amount(Kind.COIN), false],
		[1_000_000, true],
	] as const) {
		// The first change is negative and takes exactly all the silver, so the arrow must go; the
		// second brings a million, so it must come back.
		game.role.gain({ type: Kind.COIN, num: change });
		await game.pass(500);
		expect(arrow.active).toBe(isShown);
	}
	// All queues are made busy for 30 seconds on the server, and the list is then sent, since
	// changing these objects tells the client nothing. The arrow is gone after one second and,
	// without further messages, back after 31 more, when the queues have run out.
	for (const queue of buildQueues.of(game.role).queues)
		Object.assign(queue, { end: clock.serverUTCTime + 30, isFull: true });
	game.role.sendAll(queueList(game.role));
	await game.pass(1000);
	expect(arrow.active).toBe(false);
	await game.pass(31_000);
	expect(arrow.active).toBe(true);
});

test("income doesn't ask again which foes are beaten", async () => {
	await enter(6);
	// The spy starts after the city has been entered, so questions asked on the way in don't
	// count, only those that the income might cause.
	const sent = vi.spyOn(Connection.get(), "send");
	game.role.gain({ type: Kind.COIN, num: 1 });
	await game.pass(1000);
	const { C_2_S_LOAD_INSTANCE_PASSED_NPC: question } = P;
	expect(sent).not.toHaveBeenCalledWith(question, expect.anything());
});

test("the next level waits for no answer about beaten foes: the server knows them", async () => {
	await enter(6);
	game.role.gain({ type: Kind.COIN, num: 1e6 });
	beat(game.role, 1, 105, 1);
	// The victory is already recorded on the server, but the answer that would tell the client is
	// held back. `levelUp` stops at any foe that is named, so the tap gets through only if an
	// unanswered condition names none.
	game.world.withhold(P.S_2_C_INSTANCE_INFO);
	await game.tap(building(0));
	await game.tap(dialog().need("level_up_btn"));
	expect(app.role.level).toBe(7);
});

test("the server decides whether the last campaign is won, as none follows it: the player is led there once it refuses", async () => {
	await enter(150);
	game.role.gain({ type: Kind.COIN, num: 1e9 });
	await game.pass(500);
	const arrow = building(BuildEnum.MAIN_CITY).need("arrow/level_up");
	expect(arrow.active).toBe(true);
	await game.tap(building(0));
	await game.tap(dialog().need("level_up_btn"));
	// The first level-up is granted without a question, from 150 to 151. This shows that the
	// client doesn't stop the player by itself before the server has refused.
	expect([game.role.level, isOpen(V.MESSAGE_BOX_VIEW)]).toEqual([151, false]);
	const build_id = BuildEnum.MAIN_CITY;
	const refusal = reply(P.S_2_C_CITY_LVLUP, { result: 1, build_id, level: 0 });
	// From here on the server answers the request with this refusal. The message box must then
	// hold the name of the campaign, which `offerCampaign` puts into its question.
	refuse(game, P.C_2_S_CITY_LVLUP, refusal);
	await game.tap(dialog().need("level_up_btn"));
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain("五丈秋风");
});

test("no builder's time is sold for a building that can't grow", async () => {
	await enter(3);
	await game.tap(building(6));
	// Two taps lift the building from level 1 to 3, the level of the main city, beyond which it
	// can't grow.
	for (let level = 1; level < 3; level++)
		await game.tap(dialog().need("level_up_btn"));
	for (const queue of buildQueues.of(game.role).queues)
		Object.assign(queue, { end: clock.serverUTCTime + 9000, isFull: true });
	game.role.sendAll(queueList(game.role));
	await game.pass(1000);
	// Two things now stand in the way: the level and the busy queues. `levelUp` runs `isGrown`
	// before `hasNoQueue` and stops at the first hit, so the player reads a warning and isn't
	// offered an end to the wait.
	await game.tap(dialog().need("level_up_btn"));
	expect(game.toasts).toContain(lang("maincity.dialog.error1"));
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
});

test("a building that opens while another map is shown is there afterwards", async () => {
	game = await TestGame.enter({ level: 2 });
	// The request goes out before the main city's window has been opened, so no building node is
	// there to hear the answer. Building 16, which comes with level 3, must be on the map all the
	// same when it opens.
	send(P.C_2_S_CITY_LVLUP, { build_id: BuildEnum.MAIN_CITY });
	await game.pass(100);
	city = await game.open(V.MAIN_CITY_VIEW);
	expect(levelOf(16)).toBe(1);
});

test.each([
	["main city", BuildEnum.MAIN_CITY],
	["mint", BuildEnum.MINT],
	["mint, when only the level-up is answered,", BuildEnum.MINT, true],
])(
	"what grows with the %s is known like after a log-in",
	async (_, build_id, isAlone = false) => {
		game = await TestGame.enter({ level: 45 });
		// Without this message, the reply to the level-up itself is all that can tell the client
		// the new level.
		if (isAlone) game.world.withhold(P.S_2_C_CITY_INFO);
		const level = () => app.role.mainCity.getBuildLevelById(build_id);
		const before = level();
		const grow = () => send(P.C_2_S_CITY_LVLUP, { build_id });
		await expectKnownWithoutWindow(game, grow);
		// Exactly one more: where two messages tell of the same growth, it mustn't be counted
		// twice.
		expect(level()).toBe(before + 1);
	},
);

test("the mint rises also where the server names no navy hall", async () => {
	await enter(45);
	game.role.gain({ type: Kind.COIN, num: 1e7 });
	// The entry is taken from the client's map only, before the dialog opens, as if the server had
	// never named that building.
	app.role.mainCity.buildMap.delete(BuildEnum.NAVY_HALL);
	await game.tap(building(BuildEnum.MINT));
	await game.tap(dialog().need("level_up_btn"));
	expect(dialog().part("bg/growth/levels/level", Label).text).toBe("<Lv.43>");
});

test("after silence, another level is built only once the player has read that the last one may still be", async () => {
	await enter(10);
	await game.tap(building(6));
	// The answer comes two seconds after the client has stopped waiting. The second tap falls into
	// this gap, where the client can't know whether the first level was built, so it has to ask
	// first.
	game.world.deedDelay = PATIENCE + 2000;
	const tap = () => game.tap(dialog().need("level_up_btn"));
	await tap();
	await game.pass(PATIENCE);
	await tap();
	const { node } = game.view(V.MESSAGE_BOX_VIEW);
	expect(node.part("bg/body/layout/tips", RichText).text).toContain(
		MAY_BE_DONE,
	);
	// The late answer settles the question, so the box closes by itself. Level 2, not 3, shows
	// that the second tap has built nothing.
	await game.pass(3 * PATIENCE);
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
	expect(levelOf(6)).toBe(2);

	// Whoever still holds the button down as the answer comes is asked nothing.
	const asked = vi.spyOn(app.ui, "show");
	// Restored when the test ends, even if an expectation fails before that.
	onTestFinished(() => asked.mockRestore());
	game.screen.press(dialog().need("level_up_btn"));
	await game.pass(3 * PATIENCE);
	game.screen.release(dialog().need("level_up_btn"));
	await game.pass(2 * PATIENCE);
	// The button was held through answers that each came later than the client's patience. Levels
	// have risen meanwhile, as the next expectation shows, but no window may have been opened for
	// a question.
	expect(asked).not.toHaveBeenCalled();
	expect(levelOf(6)).toBeGreaterThan(3);
});

test("while the answer is late, a second tap buys nothing, and no other building takes its level", async () => {
	await enter(40);
	const { mainCity } = app.role;
	game.role.gain({ type: Kind.COIN, num: 1e6 });
	mainCity.showBuildLevelView(6);
	await game.pass(700);
	const shown = () => dialog().part("bg/growth/levels/level", Label).text;
	const before = levelOf(6) ?? 0;
	game.world.delay = 2000;
	await game.tap(dialog().need("level_up_btn"));
	// This tap comes while the first answer is still two seconds away, so it may only bring the
	// warning to wait.
	await game.tap(dialog().need("level_up_btn"));
	expect(game.toasts).toEqual([WAIT]);
	game.view(V.BUILD_LEVEL_UP_VIEW).disposeSelf();
	mainCity.showBuildLevelView(17);
	await game.pass(700);
	// Noted before the late answer for building 6 arrives. The dialog now shows building 17, and
	// its level must be the same after the three seconds that let the answer in.
	const other = shown();
	await game.pass(3000);
	expect(levelOf(6)).toBe(before + 1);
	expect(shown()).toBe(other);
});

/** The window of the build queues, before a rich role that has two of them. */
async function openQueues() {
	game = await TestGame.enter(VETERAN);
	const { queues } = buildQueues.of(game.role);
	// The server's own array is shortened in place, so its length later tells the tests how many
	// queues have been bought.
	queues.length = 2;
	game.role.gain({ type: Kind.GOLD, num: 1e5 });
	game.role.sendAll(queueList(game.role));
	const view = await game.open(V.BUILD_TEAM_VIEW);
	return { queues, view };
}

test("a second build queue is never bought by mistake while the first is on its way", async () => {
	const { queues, view } = await openQueues();
	// Two queues are owned, so the row at index 2 is the first one to be bought, and its button
	// buys it.
	const next = view.need("bg_list/list").nodes[2];
	game.world.delay = 1500;
	await game.tap(next?.need("speed_btn") as SceneNode);
	await game.confirm();
	await game.tap(next?.need("speed_btn") as SceneNode);
	expect(game.toasts).toContain(WAIT);
	await game.pass(3000);
	// Three, not four: the second tap, made during the delay of 1.5 seconds, has bought nothing.
	expect(queues.length).toBe(3);
});

test("the harvest waits for no purchase that is still on its way", async () => {
	const { view } = await openQueues();
	game.world.deedDelay = 3000;
	await game.tap(needed(view.need("bg_list/list").nodes[2]).need("speed_btn"));
	await game.confirm();
	// The purchase is still on its way here, as its delay is 3000 milliseconds and only 700 are
	// let pass before the harvest is tapped.
	const { food } = app.role;
	app.role.mainCity.showBuildLevelView(BuildEnum.FIELD);
	await game.pass(700);
	await game.tap(dialog().need("bg/functions/func_btn_1"));
	await game.pass(3000);
	expect(app.role.food).toBeGreaterThan(food);
});

test("a question about a build queue's price doesn't buy the dearer one after it", async () => {
	const { queues, view } = await openQueues();
	const rows = view.need("bg_list/list").nodes;
	const question = () => game.view(V.MESSAGE_BOX_VIEW).contentStr;
	await game.tap(rows[2]?.need("speed_btn") as SceneNode);
	// With two queues owned, the question names the price that the formula gives for 2.
	expect(question()).toContain(`${Formula.buildTeamPrice(2)}`);
	app.ui.hide(V.BUILD_TEAM_VIEW);
	// Another queue is bought behind the open question. Three are owned now, so the price in the
	// question no longer holds.
	send(P.C_2_S_BUY_BUILD_LIST, {});
	await game.pass(700);
	// Read after that purchase, so that the first confirmation can be shown to cost nothing. It
	// only brings a new question with the price for 3, and the second confirmation buys the fourth
	// queue.
	const { gold } = app.role;
	await game.confirm();
	expect([queues.length, app.role.gold]).toEqual([3, gold]);
	expect(question()).toContain(`${Formula.buildTeamPrice(3)}`);
	await game.confirm();
	expect(queues.length).toBe(4);
	expect(app.role.gold).toBe(gold - Formula.buildTeamPrice(3));
});

test("nobody is asked again because a builder's time has got cheaper while the question stood open", async () => {
	const { queues, view } = await openQueues();
	Object.assign(queues[0] ?? {}, {
		end: clock.serverUTCTime + 3600,
		isFull: true,
	});
	game.role.sendAll(queueList(game.role));
	await game.pass(700);
	const { gold } = app.role;
	const row = needed(view.need("bg_list/list").nodes[0]);
	await game.tap(row.need("speed_btn"));
	const question = game.view(V.MESSAGE_BOX_VIEW).contentStr;
	game.frame = 1000;
	// These are twenty minutes of the hour's wait, so about forty are left when the player
	// confirms. The lower price is taken at once, and the amount paid must not be the one the
	// question named.
	await game.pass(1_200_000);
	await game.confirm();
	const paid = gold - app.role.gold;
	expect(paid).toBeGreaterThan(0);
	expect(question).not.toContain(`${paid}`);
});

test("a button that is held levels up as long as the silver lasts, and never spends more", async () => {
	await enter(40);
	// Leaves 600 of the 20,000 silver at the start: enough for more than one level, but soon used
	// up.
	game.role.pay({ type: Kind.COIN, num: 20_000 - 600 });
	await game.pass(100);
	app.role.mainCity.showBuildLevelView(17);
	await game.pass(700);
	const before = levelOf(17) ?? 0;
	game.screen.press(dialog().need("level_up_btn"));
	await game.pass(1200);
	const risen = (levelOf(17) ?? 0) - before;
	const silver = game.role.amount(Kind.COIN);
	expect(risen).toBeGreaterThan(1);
	expect(silver).toBeGreaterThanOrEqual(0);
	// The client must not have counted below or beside the server: both hold the same amount once
	// the levels are paid.
	expect(app.role.money).toBe(silver);
	// Where the new amount comes last, the server refuses one more level.
	expect(["银币不足", REFUSED]).toContain(game.toasts[0]);
	game.screen.release(dialog().need("level_up_btn"));
	game.role.gain({ type: Kind.COIN, num: 1e6 });
	await game.pass(1000);
	// Silver that comes after the button was released must not set the levels rising again.
	expect((levelOf(17) ?? 0) - before).toBe(risen);
});

test("a held button stops at a level whose foe still stands", async () => {
	await enter(5);
	game.role.gain({ type: Kind.COIN, num: 1e6 });
	await game.tap(building(0));
	game.screen.press(dialog().need("level_up_btn"));
	// The same time as in the test before, in which a held button gained more than one level. Here
	// it gains one, from 5 to 6, so the foe stops it and not the clock.
	await game.pass(1200);
	expect(game.role.level).toBe(6);
	expect(game.toasts.join()).toContain(lang("allactivity.passMaps.text1"));
});

test("conditions are asked for again when a lost socket has swallowed the question", async () => {
	game = await TestGame.enter({ level: 6 });
	await game.logInByPage();
	beat(game.role, 1, 105, 1);
	// The question is sent while the server is silent, and the socket is cut before any answer can
	// come. The client must not go on believing that it is still being answered: the tick can only
	// show if it asks again after the connection is back.
	game.world.isSilent = true;
	app.role.campaign.requestInstancePassedNpc(1);
	game.world.isSilent = false;
	game.world.cut();
	await game.pass(3000);
	app.role.mainCity.showBuildLevelView(0);
	await game.pass(700);
	const tick = dialog().need("bg/conditions/rows/campaign/check_task_icon");
	expect(tick.activeInTree).toBe(true);
});

test("the conditions of the next level take the place of the former ones before the server has answered", async () => {
	await enter(7);
	game.role.gain({ type: Kind.COIN, num: 1e6 });
	// Building 6 is raised to 4 first, because `awaitsBuilding` would otherwise hold back the main
	// city's step from 7 to 8.
	for (let level = levelOf(6) ?? 0; level < 4; level++)
		send(P.C_2_S_CITY_LVLUP, { build_id: 6 });
	app.role.mainCity.showBuildLevelView(BuildEnum.MAIN_CITY);
	await game.pass(700);
	const rows = dialog().need("bg/conditions/rows");
	const shown = () =>
		["building", "campaign", "campaign/check_task_icon"].map(
			(path) => rows.need(path).activeInTree,
		);
	expect(shown()).toEqual([true, false, false]);
	// The question about beaten foes is swallowed on the client, so no answer can come. The rows
	// must therefore change with the level alone: the building's goes, the campaign's appears
	// without a tick.
	vi.spyOn(app.role.campaign, "requestInstancePassedNpc").mockReturnValue();
	await game.tap(dialog().need("level_up_btn"));
	expect(app.role.level).toBe(8);
	expect(shown()).toEqual([false, true, false]);
	// Nobody knows yet whether that foe still stands.
	const { color } = rows.part("campaign/text", Label);
	expect(color).not.toBe(colors.shortage);
});

test("each next area tells whether its campaign is won", async () => {
	game = await TestGame.enter({ level: 20 });
	const states = async () => {
		const guide = await game.open(V.MOVE_CITY_GUIDE_VIEW);
		const rows = guide.all(NextAreaRow);
		const texts = rows.map(({ node }) => node.part("state", Label).text);
		// The window is closed after each look, so the next call opens it again and reads what the
		// role knows by then.
		app.ui.hide(V.MOVE_CITY_GUIDE_VIEW);
		await game.pass(500);
		return texts;
	};
	expect(await states()).toEqual(["未达成", "未达成"]);
	game.role.send(P.S_2_C_ADD_NEW_INSTANCE, {
		counts: 2,
		instance_id_ary: [11, 12],
	});
	await game.pass(100);
	expect(await states()).toEqual(["已达成", "已达成"]);
});

test("whoever comes back sees the buildings on their ground at once", async () => {
	await enter(1);
	app.ui.hideAll();
	// Taken before the spy replaces it, so that the replacement can still do the real work with
	// the right `this`.
	const { build } = CityBuildings.prototype;
	const grounds: (Texture | null)[] = [];
	vi.spyOn(CityBuildings.prototype, "build").mockImplementation(function (
		this: CityBuildings,
	) {
		grounds.push(this.node.part("map1", Sprite).texture);
		build.call(this);
	});
	await game.open(V.MAIN_CITY_VIEW);
	// One entry means that the buildings were built once, and `expect.anything()` doesn't match
	// null, so the ground had its texture before they were.
	expect(grounds).toEqual([expect.anything()]);
});

test("a season changes the map and the buildings on it", async () => {
	await enter(3);
	// The season is the folder just above the file, as `seasonPicture` writes it, hence the last
	// but one part of the path.
	const seasonOf = (node: SceneNode) =>
		node.get(Sprite)?.path.split("/").at(-2);
	const pictures = () => [city.need("map/map3"), building(0)].map(seasonOf);
	// Wraps around after the fourth season: 3 is followed by 0.
	const next = (calendar.season + 1) % 4;
	game.role.send(P.S_2_C_UPDATE_GAMETIME, { year: 190, season: next });
	await game.pass(500);
	const wanted = StaticDataUtil.SEASON[next];
	expect(pictures()).toEqual([wanted, wanted]);
});

test("what the main city's level opens appears with its level, once", async () => {
	await enter(2);
	expect(city.find("map/Build_16")).toBeNull();
	await game.tap(building(0));
	await game.tap(dialog().need("level_up_btn"));
	// Filtered from all nodes instead of looked up by path, since a lookup would hide a second
	// copy of the building.
	const camps = city.need("map").nodes.filter((n) => n.label === "Build_16");
	expect(camps).toHaveLength(1);
	// Buildings 1 and 2 have risen to 3 together with the main city, while the new building 16
	// begins at 1.
	expect([1, 2, 16].map(levelOf)).toEqual([3, 3, 1]);
});

test.each([{ level: 4 }, VETERAN])(
	"fight power follows the main city's level: $level",
	async (who) => {
		game = await TestGame.enter(who);
		// Compared before the level-up as well, so that a difference afterwards can only come from
		// the new level.
		await expectSamePower(game);
		send(P.C_2_S_CITY_LVLUP, { build_id: 0 });
		await game.pass(100);
		expect(app.role.level).toBe(who.level + 1);
		await expectSamePower(game);
	},
);

test("a red envelope lies on the map after a while, opens at a touch, and others follow", async () => {
	await enter(10);
	const envelope = () => city.find("map/60") ?? city.find("map/300");
	expect(envelope()).toBeNull();
	await game.pass(90_000);
	const opened = envelope() as SceneNode;
	game.screen.press(opened);
	await game.pass(220);
	// A second press on the same envelope, 220 milliseconds after the first, must bring neither a
	// warning nor another sum than the 720 silver expected below.
	game.screen.press(opened);
	await game.pass(PATIENCE + 500);
	expect(game.toasts).toEqual([]);
	expect(app.role.money).toBe(20_000 + 2 * (60 + 300));
	expect(envelope()).toBeNull();
	await game.pass(240_000);
	expect(envelope()?.label).toBe("300");
	// It still lies there for whoever has been on another map.
	app.ui.hide(V.MAIN_CITY_VIEW);
	city = await game.open(V.MAIN_CITY_VIEW);
	expect(envelope()?.label).toBe("300");
	// The next day begins with none, and has its own.
	await game.skip(86_400_000);
	expect(envelope()).toBeNull();
	await game.pass(90_000);
	expect(envelope()?.label).toBe("60");
});

test("a red envelope and the tavern tell of a silent server, as buttons do", async () => {
	await enter(100);
	await game.pass(90_000);
	refuse(game, P.C_2_S_GET_WALLET_REWARD);
	refuse(game, P.C_2_S_TAVERN_LOAD_TAVERN_INFO);
	// Each place has its own words for silence: a reward may have been given unseen, while the
	// tavern was only asked for its state. The second tap on each comes before any answer and is
	// told to wait.
	for (const [path, silence] of [
		["map/60", UNCONFIRMED],
		[`map/Build_${BuildEnum.PUB}`, NO_ANSWER],
	] as const) {
		await game.tap(city.need(path));
		await game.tap(city.need(path));
		expect(game.toasts).toContain(WAIT);
		await game.pass(5500);
		expect(game.toasts).toContain(silence);
	}
});

test("the list of queues tells what is busy, and gold ends it", async () => {
	await enter(10);
	const list = await game.open(V.BUILD_TEAM_VIEW);
	const rows = () =>
		list.need("bg_list/list").nodes.map((row) => row.part("desc", Label).text);
	expect(rows().slice(0, 3)).toEqual(["空闲", "空闲", "VIP1可开启"]);
	const [queue] = buildQueues.of(game.role).queues;
	app.role.mainCity.showBuildLevelView(6);
	await game.pass(700);
	await game.tap(dialog().need("level_up_btn"));
	expect(queue?.end).toBeGreaterThan(0);
	app.ui.hide(V.BUILD_LEVEL_UP_VIEW);
	await game.pass(700);
	// Any time below ten minutes fits, so the test doesn't depend on the exact seconds that have
	// passed.
	expect(rows()[0]).toMatch(/^00:0\d:\d\d$/);
	await game.tap(list.need("bg_list/list").nodes[0] as SceneNode);
	await game.confirm();
	await game.pass(700);
	expect(rows()[0]).toBe("空闲");
	expect(app.role.gold).toBeLessThan(500);
});

test("somebody who walks in the city has a word and a gift for his lord, then leaves; others come the next day", async () => {
	await enter(10);
	const people = () => city.need("map").nodes.filter((n) => n.get(NpcMove));
	const [person, ...others] = people();
	// Called directly, because somebody who walks is hard to hit with a tap.
	person?.get(NpcMove)?.callback?.();
	await game.pass(700);
	const talk = game.view(V.PATROL_TALK_VIEW).node;
	await game.tap(talk.need("bg/take_btn"));
	expect(game.toasts).toEqual([expect.stringMatching(/\*\d+$/)]);
	expect(people()).toEqual(others);
	expect(app.ui.getView(V.PATROL_TALK_VIEW)).toBeUndefined();
	expect(app.role.patrol.npcInfos).toHaveLength(others.length);

	await game.skip(86_400_000);
	await game.pass(2000);
	// As many as at first: the one who left has been replaced, and those who stayed are still
	// counted.
	expect(people()).toHaveLength(others.length + 1);
});

test("people in the city speak in its middle, where no menu hides their words", async () => {
	game = await TestGame.enter(VETERAN);
	city = await game.open(V.MAIN_CITY_VIEW);
	const spoken = new Set<string>();
	// Fifteen looks, three seconds apart. The set keeps each rounded place once, so a single entry
	// at the end means that whoever spoke stood on the same spot.
	for (let second = 0; second < 45; second += 3) {
		await game.pass(3000);
		for (const { node } of city.need("map").all(NpcMove))
			if (node.need("tips").active)
				spoken.add([node.x, node.y].map(Math.round).join());
	}
	expect([...spoken]).toEqual(["146,41"]);
});

test("every building leads somewhere", async () => {
	await enter(200);
	// Windows are only counted here, not opened, so none can cover the buildings that come after.
	const show = vi.spyOn(app.ui, "show").mockReturnValue();
	const buildings = city.need("map").all(BuildItem);
	for (const { node } of buildings) {
		// The listeners are called directly with an empty event, start before end like a real tap,
		// so it doesn't matter where on the map the building lies.
		for (const phase of ["start", "end"] as const)
			for (const listener of node.touchListeners)
				if (listener.phase === phase) listener.hear({} as never);
		await game.pass(50);
	}
	expect(show).toHaveBeenCalledTimes(buildings.length);
	show.mockRestore();
	// One of the shop's windows has lost the tab on which it would open.
	app.role.mainCity.showBuildLevelView(6);
	await game.pass(700);
});

test("a function of a building has another picture while it is pressed", async () => {
	await enter(5);
	await game.tap(building(6));
	const button = dialog().need("bg/functions/func_btn_1");
	const picture = button.part("picture", Sprite);
	const atRest = picture.path;
	expect(atRest).toMatch(/\/build_btn\/\w+_1$/);
	game.screen.press(button);
	expect(picture.path).toBe(atRest.replace(/1$/, "2"));
	// The finger leaves the button without being lifted, and that alone must bring back the
	// picture at rest.
	game.screen.move({ x: 1, y: 1 });
	expect(picture.path).toBe(atRest);
});

test("a window that a building's dialog opens lies above it", async () => {
	await enter(5);
	await game.tap(building(6));
	await game.tap(dialog().need("bg/functions/func_btn_1"));
	const window = game.view(V.COMMON_VIEW).node;
	// The order by `zIndex` holds among children of one parent, so the comparison below means
	// something only if both windows share theirs.
	expect(window.parentNode).toBe(dialog().parentNode);
	expect(window.zIndex).toBeGreaterThan(dialog().zIndex);
});

test.each([
	{ gold: 1, isEnded: true },
	{ gold: 0, isEnded: false },
])(
	"with $gold gold the second queue's wait for 1 is ended: $isEnded",
	async ({ gold, isEnded }) => {
		await enter(10);
		const { queues } = buildQueues.of(game.role);
		for (const queue of queues) queue.end = clock.serverUTCTime + 50;
		// Pays everything but the wanted amount. The client then loads the role's data again, so
		// that it decides with the new sum.
		game.role.pay({ type: Kind.GOLD, num: game.role.amount(Kind.GOLD) - gold });
		send(P.C_2_S_LOAD_CHAR_INFO, {});
		await game.pass(1000);
		const list = await game.open(V.BUILD_TEAM_VIEW);
		await game.tap(list.need("bg_list/list").nodes[1] as SceneNode);
		// The question may not appear when the gold falls short, so it is confirmed only if it is
		// there.
		if (app.ui.getView(V.MESSAGE_BOX_VIEW)) await game.confirm();
		const busy = queues.map(({ end }) => end > clock.serverUTCTime);
		// The first queue stays busy in both cases: gold spent on the second row must not end
		// another wait.
		expect(busy).toEqual([true, !isEnded]);
	},
);

test("the butler greets a VIP who comes home, at most once in three days", async () => {
	runtime.pose({ kind: "browser", os: "windows" });
	onTestFinished(() => runtime.pose());
	game = await TestGame.enter(VETERAN, { hasPosters: true });
	// He lets them go first.
	app.role.patFace.skipAll();
	const greets = async () => {
		await game.open(V.MAIN_CITY_VIEW);
		await game.pass(1000);
		const isThere = isOpen(V.VIP_MANAGEMENT);
		// Closes the city too, so the next call is a new homecoming. The second one follows at
		// once and must bring no butler; after three days he may come again.
		app.ui.hideAll();
		return isThere;
	};
	expect([await greets(), await greets()]).toEqual([true, false]);
	await game.skip(3 * 86_400_000);
	expect(await greets()).toBe(true);
});

test("the city tells each role once that it is there for the first time", async () => {
	game = await TestGame.enter({ level: 6 });
	const told: boolean[] = [];
	events.on(EventEnum.MAINCITY_LOAD, (isFirst) => told.push(isFirst), game);
	// The first two rounds only open the city again, and the third logs in anew in between. The
	// city counts as entered for the first time once after each log-in, hence true, false, true.
	for (const change of [() => {}, () => {}, () => game.logInAgain()]) {
		app.ui.hideAll();
		await change();
		await game.open(V.MAIN_CITY_VIEW);
	}
	expect(told).toEqual([true, false, true]);
});
