/*
 * Runs the tutorial in a test game against the sandbox server, by tapping what a player would tap
 * and letting game time pass. beforeEach enters a game, gives the guide its layer and opens the
 * city; begin then asks for the tutor info, from which the guide takes its step. A test that
 * starts in the middle writes the saved step on the server before begin or a login. Progress is
 * read from curGuideKey, and the outcome from the role and the server's own state.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { ViewModule as V, ViewEnum } from "#core/enum/ViewModule";
import { targetNode } from "#core/manager/guide/guideTargets";
import { NewGuideMgr } from "#core/manager/NewGuideMgr";
import { ViewBase } from "#core/view/ViewBase";
import { middleOf } from "#engine/boxes";
import { clock } from "#engine/clock";
import { instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { hasBeaten } from "#sandbox/server/features/campaigns/progress";
import { lineUp, memberOf } from "#sandbox/server/features/generals/roster";
import { wornBy } from "#sandbox/server/features/items";
import { tutorial } from "#sandbox/server/features/tutorial";
import { NewGuide } from "../../../sandbox/content/tables/NewGuide.json";
import { TestGame } from "../../../tools/test/TestGame";
import { hasPrefab, loadPrefab } from "../../prefabs";

/**
 * One instance serves all tests, so each has to reset it when it ends.
 */
const guide = NewGuideMgr.instance;
const { MAIN_CITY_VIEW, BUILD_LEVEL_UP_VIEW } = V;

let game: TestGame;
let city: SceneNode;

// A prefab that is read for the first time may arrive too late for its step.
beforeAll(async () => {
	const ids = Object.values(V).filter((id) =>
		/\/(new_guide|campaign|battle)\//.test(id),
	);
	await Promise.all(ids.filter(hasPrefab).map(loadPrefab));
});

beforeEach(async () => {
	game = await TestGame.enter();
	const layer = app.ui.getTypeNode(ViewEnum.GUIDE) as SceneNode;
	guide.init(layer);
	city = await game.open(MAIN_CITY_VIEW);
	return () => guide.resetGuide();
});

/**
 * A saved step must be set before this, as the answer decides where the guide starts.
 */
async function begin(): Promise<void> {
	Connection.get().send(P.C_2_S_H5_TUTOR_INFO, { len: 0, key: "" });
	await game.pass(2000);
	await game.pass(1000);
}

const overlay = (name: string) =>
	app.ui.getTypeNode(ViewEnum.GUIDE)?.find(name) as SceneNode;
const tapTalk = async () => {
	// As long as SAME_TAP, so the adviser hears the tap even if he said the same words just
	// before.
	await game.pass(2000);
	await game.tap(overlay("new_guide_talk_item").need("bg"));
};
/**
 * Compares middles, since the light is larger than the button; a difference below 2 on each axis
 * is allowed.
 */
const isLit = (talk: SceneNode, button: SceneNode) => {
	const light = middleOf(talk.need("opacityCircleSpr").boxInWorld());
	const { x, y } = middleOf(button.boxInWorld());
	return Math.abs(light.x - x) < 2 && Math.abs(light.y - y) < 2;
};
/** The adviser, and what he says, lie over none of the picture of the general who is shown. */
function expectFaceFree(tab: SceneNode): void {
	const face = tab.search("headNode")?.boxInWorld();
	const speech = overlay("new_guide_touch_item").need("descNode").boxInWorld();
	if (!face) throw new Error("no portrait");
	expect(speech.x).toBeGreaterThanOrEqual(face.x + face.width);
}
const panel = (id: string) => game.view(id).node.need("bg");

// One unbroken way: the taps need the state that earlier ones have left, so they can't be
// reordered or dropped.
test("a newcomer is led from his country's greeting to his first reward", async () => {
	await begin();
	await game.tapIn(V.NEW_GUIDE_ENTER_SHU, "mask");
	await game.tap(panel(V.NEW_GUIDE_SKIP_PANEL).need("btnGo"));
	await tapTalk();

	expect(guide.curGuideKey).toBe("1-4");
	// Only what the hand points at can be touched.
	await game.tap(city.need("map/Build_6"));
	// The touch item holds this tap back, as Build_6 lies outside the target's box.
	expect(app.ui.getView(BUILD_LEVEL_UP_VIEW)).toBeUndefined();
	await game.tap(city.need("map/Build_0"));
	const dialog = game.view(BUILD_LEVEL_UP_VIEW).node;
	// The lit button works at once, and the adviser goes on saying what comes next.
	await game.tap(dialog.need("level_up_btn"));
	expect(game.role.level).toBe(2);
	const talk = overlay("new_guide_talk_item");
	expect(talk.active).toBe(true);
	// The light has left the button just pressed and shows the way out of the window.
	expect(isLit(talk, dialog.need("bg/btnClose"))).toBe(true);
	await game.tap(dialog.need("bg/btnClose"));
	expect(dialog.isValid).toBe(false);
	await tapTalk();

	await game.tap(city.need("map/Build_6"));
	await tapTalk();
	await game.tapIn(BUILD_LEVEL_UP_VIEW, "bg/btnClose");
	await tapTalk();

	// Asked for anew at each use, so it is the view that is open then.
	const hud = () => game.view(V.MENU_VIEW).node;
	await game.tap(hud().need("rightBottomBar/hLayout/btnGeneral"));
	const generals = game.view(V.COMMON_VIEW).node;
	const tab = (text: string) =>
		generals.all(Label).find((label) => label.text === text)?.node as SceneNode;
	expectFaceFree(generals);
	await game.tap(tab("装备"));
	await game.tap(generals.search("btnEquip") as SceneNode);
	// The pieces are for somebody who fights already.
	const worn = lineUp(game.role).map(
		({ member }) => wornBy(game.role, member.id).length,
	);
	expect(worn).toContain(2);
	await game.tap(tab("招募"));
	const recruits = generals.need("container/16/body/nodeRecruit");
	await game.tap(recruits.need("list/content/listItem0"));
	expectFaceFree(generals.need("container/16"));
	await game.tap(recruits.need("btnRecruit"));
	expect(memberOf(game.role, 5)).toBeDefined();
	expect(guide.curGuideKey).toBe("3-9");
	expectFaceFree(generals.need("container/16"));
	await game.tap(generals.need("common_head_ui/close_btn"));
	const story = game.view(V.NEW_GUIDE_IMG_PANEL).node;
	// The picture needs 1.5 s, then 0.3 s, then about 3 s for its text, and ignores taps until
	// then; 7 s leaves room.
	await game.pass(7000);
	await game.tap(story.need("bg"));
	// The picture fades for 1.5 s before it moves on, and the 2 s that pass in here cover that.
	await tapTalk();

	await game.tap(hud().need("rightBottomBar/fightBtn"));
	await game.pass(1000);
	expect(guide.curGuideKey).toBe("4-3");
	await game.tapIn(V.CAMPAIGN_VIEW, "bg/101");
	expect(guide.curGuideKey).toBe("4-4");
	await tapTalk();
	const foe = game.view(V.PRE_FIGHT_VIEW).node;
	const attack = foe.need("btn_layout/attack_btn");
	// What the adviser says must not hide the button that he speaks of.
	expect(talk.need("talkBg").coversWorld(middleOf(attack.boxInWorld()))).toBe(
		false,
	);
	await game.tap(attack);
	// The view comes at no fixed moment; time passes in small steps, so that the 30 s below count
	// from its opening.
	while (!app.ui.getView(V.BATTLE_VIEW)) await game.pass(100);
	// The battle can't be skipped yet, so it must be short.
	await game.pass(30_000);
	expect(hasBeaten(game.role, 101)).toBe(true);
	// Winning alone does not move the guide; leaving the result does.
	expect(guide.curGuideKey).toBe("4-4");
	const result = game.view(V.BATTLE_RESULT_VIEW).node;
	await game.tap(result.search("sign_out_btn") as SceneNode);
	expect(guide.curGuideKey).toBe("6-1");
	await tapTalk();
	await tapTalk();
	expect(guide.isGuideStart).toBe(true);
	const gold = game.role.amount(2);
	await game.tap(panel(V.NEW_GUIDE_REWARD_PANEL_NOR).need("btnReward"));

	expect(guide.isGuideStart).toBe(false);
	expect(tutorial.of(game.role).step).toBe("6-3");
	expect(game.role.amount(2)).toBe(gold + 50);
	// A finished tutorial must not start again when the info is asked for once more.
	await begin();
	expect(guide.isGuideStart).toBe(false);
});

test("midnight takes nobody back to a step behind him", async () => {
	// Saved on the server, so the guide takes up from there instead of at the greeting.
	tutorial.of(game.role).step = "1-3";
	await begin();
	await game.tap(city.need("map/Build_0"));
	const { date } = clock;
	// Hour 24 is the next midnight; from 22:00 this gives 7,200,000 ms. A new Date is set, so the
	// clock's own date stays as it is.
	await game.skip(new Date(date).setHours(24, 0, 0, 0) - date.getTime());
	expect(guide.curGuideKey).toBe("1-5");
	await tapTalk();
	await game.tapIn(BUILD_LEVEL_UP_VIEW, "bg/btnClose");
	expect(guide.curGuideKey).toBe("2-1");
});

test("a line that breaks as the first battle's report loads takes the adviser from nobody", async () => {
	tutorial.of(game.role).step = "4-3";
	await game.logInByPage();
	await game.pass(2000);
	const attack = async () => {
		await game.tapIn(V.MENU_VIEW, "rightBottomBar/fightBtn");
		await game.pass(1000);
		await game.tapIn(V.CAMPAIGN_VIEW, "bg/101");
		await tapTalk();
		await game.tapIn(V.PRE_FIGHT_VIEW, "btn_layout/attack_btn");
	};
	const { transport } = http;
	// Replaced as soon as the promise is made, for its constructor runs the callback at once.
	let deliver = () => {};
	const isBack = new Promise<void>((back) => {
		deliver = back;
	});
	// Each request waits for isBack before it goes out, which keeps the report pending while the
	// line is cut.
	http.transport = (...asked) => isBack.then(() => transport(...asked));
	await attack();
	game.world.cut();
	await game.pass(10_000);
	// Put back before deliver, so later requests go straight through; those that wait still use
	// the saved transport.
	http.transport = transport;
	deliver();
	await game.pass(3000);
	// The late report must not open a battle, and the touch guide must be showing again.
	expect(app.ui.getView(V.BATTLE_VIEW)).toBeUndefined();
	expect(overlay("new_guide_touch_item").active).toBe(true);

	await attack();
	await game.pass(40_000);
	const result = game.view(V.BATTLE_RESULT_VIEW).node;
	await game.tap(result.search("sign_out_btn") as SceneNode);
	expect(guide.curGuideKey).toBe("6-1");
});

test("who knows his way skips the tutorial and still gets its reward, once", async () => {
	await begin();
	await game.tapIn(V.NEW_GUIDE_ENTER_SHU, "mask");
	const gold = game.role.amount(2);
	await game.tap(panel(V.NEW_GUIDE_SKIP_PANEL).need("btnSkip"));
	expect(guide.isGuideStart).toBe(false);
	// Asking a second time must not bring the 50 again.
	guide.sendForceEnd();
	await game.pass(500);
	expect(game.role.amount(2)).toBe(gold + 50);
});

test("who left before he had his recruit is led back to him", async () => {
	tutorial.of(game.role).step = "3-6";
	await begin();
	const hud = game.view(V.MENU_VIEW).node;
	await game.tap(hud.need("rightBottomBar/hLayout/btnGeneral"));
	const generals = game.view(V.COMMON_VIEW).node;
	await game.tap(generals.need("btn_group/content/btn_3"));
	const recruits = generals.need("container/16/body/nodeRecruit");
	await game.tap(recruits.need("list/content/listItem0"));
	await game.tap(recruits.need("btnRecruit"));
	expect(memberOf(game.role, 5)).toBeDefined();
	await game.tap(generals.need("common_head_ui/close_btn"));
	expect(guide.curGuideKey).toBe("4-0");
});

test("a target that is gone locks nobody out", async () => {
	await begin();
	await game.tapIn(V.NEW_GUIDE_ENTER_SHU, "mask");
	await game.tap(panel(V.NEW_GUIDE_SKIP_PANEL).need("btnGo"));
	await tapTalk();
	// letsThrough answers yes once its target is no longer active in the tree, so the tap on
	// another building gets through.
	city.need("map/Build_0").destroy();
	await game.tap(city.need("map/Build_6"));
	expect(app.ui.getView(BUILD_LEVEL_UP_VIEW)).toBeDefined();
});

test("every step finds what it points at", async () => {
	// Opens the level-up window, so its steps are tried on the live view.
	await game.tap(city.need("map/Build_0"));
	const lost: string[] = [];
	for (const row of Object.values(NewGuide)) {
		// The last view a row names is taken as the one that holds the button.
		const { view } = row.views.at(-1) ?? { view: "" };
		// Tabs come with their window; the newcomer above taps all that is in them.
		if (!row.btn || view === V.COMMON_VIEW) continue;
		// A view that is not open is built from its prefab without being opened.
		const shown =
			app.ui.getView(view) ?? instantiate(await loadPrefab(view)).get(ViewBase);
		// Collected instead of thrown, so one failure lists the lost targets together.
		if (!shown || !targetNode(shown, row)) lost.push(`${row.ident} ${row.btn}`);
	}
	expect(lost).toEqual([]);
});
