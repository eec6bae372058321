/*
 * Drives the formation editor of a whole test game by taps and drags, and compares what the client
 * holds with what the sandbox server has stored. Most tests start with enter, which recruits one
 * general and opens the editor; only then do the helpers place, button and places work, since they
 * read the shared variables at the moment of the call. A gesture becomes a request, the server
 * answers after some simulated time, and the checks follow once that time has passed.
 */
import { expect, it, onTestFinished, vi } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { powerOf } from "#sandbox/server/features/generals/power";
import { roster } from "#sandbox/server/features/generals/roster";
import { UNCONFIRMED } from "#utils/refusal";
import { rowOf, textOf } from "../../../../tools/test/generals";
import { refuse } from "../../../../tools/test/refuse";
import { TestGame } from "../../../../tools/test/TestGame";

/**
 * The recruit's id 5 is also the number of a place: in { 5: HERO } the 5 is a location, in { 5:
 * RECRUIT } only the key is.
 */
const [HERO, COMPANION, RECRUIT] = [1490, 519, 5];

let game: TestGame;
let editor: SceneNode;

/** At level 13 the first formation has the places 4, 5 and 6 open, and 2 and 8 locked. */
async function enter(opener?: object) {
	// Level 13 decides which places are open, so the expectations below depend on it.
	game = await TestGame.enter({ level: 13 });
	send(P.C_2_S_RECRUIT_GENRAL, { general_id: RECRUIT });
	await game.pass(100);
	await openEditor(opener);
}

async function openEditor(opener?: object) {
	const tab = (
		await game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION, opener)
	).need("body");
	editor = tab.need("editors/generals");
}

/**
 * Cells are labelled with their location, 1 to 9, so the location is the last step of the path.
 */
const place = (location: number) =>
	editor.need(`formationInfoNode/listNode/${location}`);
const button = (name: string) => editor.need(`formationInfoNode/${name}`);

/** Who stands where, once client and server agree on it. */
function places() {
	// A missing formation gives an empty object, which then differs from a server formation that
	// has somebody in it.
	const shown = Object.fromEntries(
		app.role.formation.formationList.get(1)?.generals ?? [],
	);
	expect(shown).toEqual(roster.of(game.role).formations[1]);
	return shown;
}

it("puts generals up, exchanges them and takes them down by dragging and by a double tap", async () => {
	await enter();
	// Place 2 opens at 15, above level 13, so the drop changes nothing and shows its lock text.
	// Place 9 has limit 0 and hence no visible lock, so the drop there adds no toast and the first
	// one stays last.
	await game.carry(rowOf(editor, RECRUIT), place(2));
	await game.carry(place(5), place(9));
	expect(places()).toEqual({ 5: HERO, 6: COMPANION });
	// Neither place is open; the one that will be says when.
	expect(game.toasts.at(-1)).toBe("阵型15级开启");
	// A tap reaches the lock's own button, a different way to the same text than a drop.
	await game.tap(place(8));
	expect(game.toasts.at(-1)).toBe("阵型30级开启");

	await game.carry(rowOf(editor, RECRUIT), place(4));
	// Dropping on a taken place exchanges the two: the recruit goes from 4 to 5, and the hero from
	// 5 to 4.
	await game.carry(place(4), place(5));
	expect(places()).toEqual({ 4: HERO, 5: RECRUIT, 6: COMPANION });
	expect(textOf(place(5), "haveNode/head/name")).toBe("周仓");
	expect(rowOf(editor, RECRUIT).need("marks/formationSp").active).toBe(true);

	// The list of generals is a drop target as well: letting go there takes the companion down.
	await game.carry(place(6), editor.need("nodeGeneralList"));
	// Two awaited taps do not count as a double tap, so the hero stays at 4.
	await game.tap(place(4));
	await game.tap(place(4));
	expect(places()).toEqual({ 4: HERO, 5: RECRUIT });
	// Without waiting after the first tap, the second follows at once, and the pair takes him
	// down.
	game.screen.tap(place(4));
	await game.tap(place(4));
	expect(places()).toEqual({ 5: RECRUIT });
});

// The moves are functions because this table is built before any test has set the game.
it.each([
	["drag", () => game.carry(place(5), place(4))],
	[
		"double tap",
		async () => {
			game.screen.tap(place(5));
			await game.tap(place(5));
		},
	],
])("says so when the server passes over a %s", async (_, move) => {
	await enter();
	// Both requests are refused, so one body serves the drag and the double tap.
	refuse(game, P.C_2_S_FORMATION_GENARAL_BATTLE);
	refuse(game, P.C_2_S_FORMATION_REMOVEGENARAL);
	await move();
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(UNCONFIRMED);
});

it("moves the selected general by the button, and leads the tutorial through it", async () => {
	await enter();
	// The tutorial is only pretended: its step is replaced by an empty function that counts calls,
	// and the spies are taken off afterwards because app is shared by the tests.
	vi.spyOn(app.guide, "isGuideStart", "get").mockReturnValue(true);
	const next = vi.spyOn(app.guide, "doNextGuide").mockReturnValue();
	onTestFinished(() => void vi.restoreAllMocks());
	// The recruit heads the list and stands nowhere yet, so the first free open place is marked
	// for him.
	expect(place(4).need("haveNode/spSelected").active).toBe(true);
	await game.tap(rowOf(editor, RECRUIT));
	await game.tap(place(6));
	await game.tap(button("btnFormate"));
	expect(places()).toEqual({ 5: HERO, 6: RECRUIT });
	// Three taps, on the row, the place and the button, give three steps.
	expect(next).toHaveBeenCalledTimes(3);

	expect(textOf(button("btnFormate"), "text")).toBe("下阵");
	// Place 4 is empty. The button still takes the recruit down from 6 instead of moving him to 4.
	await game.tap(place(4));
	await game.tap(button("btnFormate"));
	expect(places()).toEqual({ 5: HERO });
});

it("marks the place of the selected general at the first opening, too", async () => {
	// This goes round enter, whose recruit would head the list; here the general selected at first
	// already stands at 5.
	game = await TestGame.enter({ level: 13 });
	await openEditor();
	expect(place(5).need("haveNode/spSelected").active).toBe(true);
});

it("gives one from the bench the free place, not that of the general who was looked at before", async () => {
	await enter();
	await game.tap(rowOf(editor, HERO));
	const shown = app.role.formation.formationList.get(1);
	// Announces the unchanged formation by hand, so that the editor handles an update while the
	// hero is selected.
	if (shown) events.emit(EventEnum.GENERAL_FORMATION_GENERAL_CHANGE, shown);
	expect(place(5).need("haveNode/spSelected").active).toBe(true);
	await game.tap(rowOf(editor, RECRUIT));
	await game.tap(button("btnFormate"));
	expect(places()).toEqual({ 4: RECRUIT, 5: HERO, 6: COMPANION });
});

it("makes another formation the default although the window is left at once, and keeps it over a restart", async () => {
	await enter();
	await game.tap(editor.need("formationListNode/listNode/content/listItem1"));
	await game.carry(rowOf(editor, HERO), place(5));
	// The delay keeps the answer on its way while the window goes; the tap is not awaited, so no
	// time passes before the window is disposed of.
	game.world.delay = 300;
	game.screen.tap(button("btnSelect"));
	game.view(V.COMMON_VIEW).disposeSelf();
	await game.pass(2000);
	expect(app.role.formation.defaultID).toBe(2);
	expect(app.role.fightForce).toBe(powerOf(game.role));

	game.world.restart();
	// The role is looked up again by name, since only what the restarted world holds shows that
	// the choice was saved.
	const [saved] = game.world.game.rolesOf("tester");
	expect(saved && roster.of(saved)).toMatchObject({
		defaultFormation: 2,
		formations: { 2: { 5: HERO } },
	});
});

it("leaves a put-up to the arena from which it was opened", async () => {
	await enter({ viewModule: V.ARENA_VIEW });
	// The array collects the agreements and also serves as the listener's target, by which
	// offTarget removes it.
	const asked: (() => void)[] = [];
	events.on(
		EventEnum.GENERAL_FORMATION_UP_WITH_ARENA,
		([request, putUp]) => asked.push(() => putUp(request)),
		asked,
	);
	onTestFinished(() => events.offTarget(asked));
	await game.carry(rowOf(editor, RECRUIT), place(4));
	// The drop has only asked so far; the request goes out when putUp is called.
	expect(places()[4]).toBeUndefined();
	for (const agree of asked) agree();
	await game.pass(700);
	expect(places()[4]).toBe(RECRUIT);
});
