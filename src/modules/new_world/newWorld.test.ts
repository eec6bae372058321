/*
 * Plays the season map in a running game against the sandbox server, whose records the tests can
 * read and change, so that both ends can be compared: what the windows show and what the server
 * holds. A new game is entered before each test; most tests then call enter, which opens the map
 * and sets the state of the war, and act by taps, messages or direct changes to server records.
 * Waiting goes through game.pass or, for a condition, passUntil. Servers that behave differently
 * are imitated by distorting, withholding or delaying messages.
 */
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import type { LegionDetail } from "#cache/Legion";
import { AutoFightNews, isResting } from "#cache/new_world/AutoFight";
import { pathOf } from "#cache/new_world/Marches";
import { getFightHistoryStr } from "#cache/new_world/warNews";
import { LordCity } from "#core/common/LordCity";
import { TabButton } from "#core/common/TabButton";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { CropsPositionEnum } from "#core/enum/CropsEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import {
	NEW_WORLD_LEGION_POS,
	NewWorldMoveStateEnum,
	CountryWarStateEnum as War,
} from "#core/enum/NewWorldEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { PushButton } from "#core/look/PushButton";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { EffectNode } from "#engine/EffectNode";
import { RecyclingList } from "#engine/RecyclingList";
import { resources } from "#engine/Resources";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { switchWorld } from "#modules/menu/worldSwitch";
import { PlayerPathItem } from "#modules/new_world/path/PlayerPathItem";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { FULL_LIFE } from "#rules/seasonRules";
import { mail } from "#sandbox/server/features/mail";
import { armies } from "#sandbox/server/features/season/armies";
import { warPhases } from "#sandbox/server/features/season/cycle";
import {
	landOf,
	notify,
	sendLand,
} from "#sandbox/server/features/season/landHolders";
import { lands } from "#sandbox/server/features/season/lands";
import { legionOf } from "#sandbox/server/features/season/legions";
import { isOnMap } from "#sandbox/server/features/season/presence";
import {
	citiesOf,
	cityOf,
	neighboursOf,
} from "#sandbox/server/features/season/realm";
import { BLOW, capture } from "#sandbox/server/features/season/sieges";
import { spies } from "#sandbox/server/features/season/spies";
import { reply } from "#sandbox/server/Reply";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { REFUSED, UNCONFIRMED } from "#utils/refusal";
import { namesReport } from "#utils/reportPlace";
import { toResourceLands } from "#utils/taskJumps";
import { isOpen, openView, switchTo } from "#utils/ui";
import { textOf } from "../../../tools/test/generals";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";
import { NewWorldCity } from "./NewWorldCity";
import { NewWorldLandItem } from "./resource/NewWorldLandItem";

/**
 * The tests lean on how these cities lie: the legion starts in HOME, NEIGHBOUR belongs to the same
 * country, and FREE_CITY has no owner at first and is one march from HOME.
 */
const [HOME, NEIGHBOUR, FREE_CITY, BEYOND_FREE_CITY] = [118, 102, 401, 305];
/** When the map opens at home. */
const BESIDE_BUTTON = 313;
const UNDER_BUTTON = 104;
/** Two marches from home, between cities of the own country. */
const BEHIND_FRIENDS = 103;
const HOUR = 3_600_000;
const REFUSAL = {
	enter_status: 4,
	assembly_cd_time: 0,
	assembly_city_id: 0,
	legion_id: 0,
	city_id: 0,
	move_time: 0,
	res_attack_time: 0,
};

let game: TestGame;

// Each test gets a new game, so what it does to the server's records doesn't reach the next one.
// Spies on shared objects such as Date.prototype outlive the game and have to be restored by the
// test itself.
beforeEach(async () => {
	game = await TestGame.enter(ELDER);
});

/**
 * This and the helpers below are functions because the game they read from exists only once
 * beforeEach has run, and is another one in the next test.
 */
const world = () => app.role.newWorld;
const hud = (path: string) =>
	game.view(V.NEW_WORLD_MENU_VIEW).node.need(`body/${path}`);
/**
 * As the tests use them, row 0 is for occupied lands, 1 for the time left on the held land, 2 for
 * plunders, 3 for spies and 4 for attacks on spies that were found. The first number is what is
 * left: one plunder out of three gives "2/3".
 */
const counter = (row: number) =>
	textOf(hud("leftBar"), `layout/item${row}/lb1`);
const onMap = (path: string) =>
	game.view(V.NEW_WORLD_VIEW).node.need(`map/${path}`);

/**
 * The ring marks the city in which the role's legion lies, so this checks what the map shows and
 * not what the cache knows.
 */
const isHome = (id: number) =>
	onMap(`city${id}`).ensure(NewWorldCity).ring.active;

/**
 * Asks before the first step, so a condition that already holds costs no time. One that comes true
 * during the third step ends the loop after 3000 ms. The condition is asked again at the end, so
 * it must be free of side effects.
 */
async function passUntil(isDone: () => unknown, seconds = 60): Promise<void> {
	for (let passed = 0; !isDone() && passed < seconds; passed++)
		await game.pass(1000);
	// Fails the test when the time ran out. The message is the source text of the condition, which
	// tells which of several waits in a test has failed.
	expect(isDone(), String(isDone)).toBeTruthy();
}

async function goTo(state: War): Promise<void> {
	// Moves the war on the server; the 700 ms afterwards let the news reach the client, so callers
	// can look at windows right away.
	warPhases.goTo(game.world.game, state);
	await game.pass(700);
}

async function enter(state: War = War.NONE): Promise<void> {
	send(P.C_2_S_NEWWORLD_ENTER, {});
	// The menu opens after the ground of the map has loaded or failed to, so its presence means
	// that cities can be tapped.
	await passUntil(() => app.ui.getView(V.NEW_WORLD_MENU_VIEW));
	// Peace is set as explicitly as any other state, so a test starts from a known one.
	await goTo(state);
}

async function openCity(id: number): Promise<SceneNode> {
	// The city has to be on the screen and clear of the menu's buttons before it can be tapped.
	game.view(V.NEW_WORLD_VIEW).moveToCity(id, 0);
	await game.tap(onMap(`city${id}`));
	return game.view(V.NEW_WORLD_CITY_INFO_VIEW).node;
}

/** Taps something that starts a replay, and returns without it. */
async function replayed(tap: () => Promise<void>): Promise<void> {
	const shown = vi.spyOn(app.role.battle, "showBattle").mockReturnValue();
	await tap();
	expect(namesReport(shown.mock.lastCall?.[0])).toBe(true);
	shown.mockRestore();
}

/** Closes the window before the answer to the tap comes. */
async function tapAndLeave(view: string, button: string): Promise<void> {
	// Taps through the screen and hides the window in the same breath. Nothing is awaited in
	// between, so no answer can slip in before the window is gone.
	game.screen.tap(game.view(view).node.need(button));
	app.ui.hide(view);
	await game.pass(700);
}

it("shows cities and buttons only on ground that has come, or can't", async () => {
	// Bound before the spy is set, because the mock passes all other paths on to it and would
	// otherwise call itself.
	const take = resources.take.bind(resources);
	let giveUp = () => {};
	// The ground's picture stays pending until the test calls giveUp, which gets its real body at
	// the moment the picture is asked for. All other resources load as usual.
	vi.spyOn(resources, "take").mockImplementation((path, type) =>
		path.endsWith("/season_map")
			? new Promise((_, reject) => {
					giveUp = () => reject(new Error("offline"));
				})
			: take(path, type),
	);
	onTestFinished(() => void vi.restoreAllMocks());
	send(P.C_2_S_NEWWORLD_ENTER, {});
	await passUntil(() => app.ui.getView(V.NEW_WORLD_VIEW));
	await game.pass(3000);
	const map = game.view(V.NEW_WORLD_VIEW).node.need("map");
	// Three seconds without the ground: the map is built but fully transparent, and the menu is
	// still closed.
	expect([map.opacity, isOpen(V.NEW_WORLD_MENU_VIEW)]).toEqual([0, false]);
	// A failed download counts like a finished one. If the map waited for success alone, a player
	// without that picture would never see a city.
	giveUp();
	await game.pass(1000);
	expect([map.opacity, isOpen(V.NEW_WORLD_MENU_VIEW)]).toEqual([255, true]);
});

it("counts down to the war's end when its state comes after its times", async () => {
	await enter();
	// Set on the client after the times have already arrived, which is the order in question. The
	// label must follow the state and not just the arrival of times.
	world().countryWarState = War.COUNTRY_WAR_FIGHT;
	expect(textOf(hud("leftBar"), "layout/item5/lb0")).toBe(
		lang("newworld.tip.18"),
	);
});

it("leaves the guild for the map, spies there, and returns once the spy is back", async () => {
	// A fixed hour keeps the result independent of the time of day at which the test is run.
	vi.spyOn(Date.prototype, "getHours").mockReturnValue(12);
	onTestFinished(() => void vi.restoreAllMocks());
	switchWorld();
	await game.pass(700);
	// Two questions come one after the other, and both need a yes before the role leaves its guild
	// and the map opens.
	await game.confirm();
	await game.confirm();
	await passUntil(() => app.ui.getView(V.NEW_WORLD_HELP_PREVIEW_VIEW));
	await game.tapIn(V.NEW_WORLD_HELP_PREVIEW_VIEW, "bg/btnClose");
	// The clouds cover the map during the entry; taps on cities have to wait until they are gone.
	await passUntil(
		() => !game.view(V.NEW_WORLD_MENU_VIEW).node.need("cloudAni").active,
	);
	expect([app.role.crops.hasCrop, isHome(HOME)]).toEqual([false, true]);

	await game.tap((await openCity(FREE_CITY)).need("bg/peace/spyBtn"));
	expect([counter(3), onMap(`city${FREE_CITY}/barLayout/spy`).active]).toEqual([
		"2/3",
		true,
	]);
	// With the spy still out the way back is barred, and the toast has to give that as the reason.
	switchWorld();
	await game.pass(700);
	expect(game.toasts).toContain(lang("newWorld.redland.notice_12"));

	await game.tap((await openCity(HOME)).need("bg/peace/patrolBtn"));
	const patrol = game.view(V.NEW_WORLD_SEARCH_SPY_VIEW).node;
	await game.tap(patrol.need("bg/foot/search_btn"));
	// The window closes before the answer comes, yet the replay must start and the attack must be
	// counted, from 1 down to 0.
	await replayed(() =>
		tapAndLeave(
			V.NEW_WORLD_SEARCH_SPY_VIEW,
			"bg/list/content/listItem0/attack_btn",
		),
	);
	expect(counter(4)).toBe("0/1");

	// An hour is enough for the spy to return, but the war moves on in that time as well. It is
	// set back to peace before the role tries to leave.
	await game.skip(HOUR);
	await goTo(War.NONE);
	switchWorld();
	await game.pass(700);
	await game.confirm();
	expect([world().isInSeason, app.role.crops.hasCrop]).toEqual([false, true]);
});

it.each([
	[
		"holds a land",
		"newWorld.redland.notice_11",
		() => send(P.C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, {}),
	],
	[
		"has a spy out",
		"newWorld.redland.notice_12",
		() => {
			const end_time = clock.serverUTCTime + 3600;
			// Written straight into the server's records, so the client hears of this spy from the
			// log-in and not from an answer to its own request.
			spies.of(game.role).out.push({ city_id: FREE_CITY, end_time });
		},
	],
])(
	"tells a role that %s, right behind a log-in, why it can't leave the map",
	async (_, reason, act) => {
		await enter();
		act();
		await game.pass(700);
		// The new log-in makes the client start without what it knew. The reason for the refusal
		// must come from what the server tells it there.
		await game.logInAgain();
		switchWorld();
		await game.pass(700);
		// Not every case asks a question first. Where one comes up, it is confirmed, and after
		// that the refusal must be the one toast.
		if (isOpen(V.MESSAGE_BOX_VIEW)) await game.confirm();
		expect(game.toasts).toEqual([lang(reason)]);
	},
);

it("lists spies in a window that is low only while it is known that there are none", async () => {
	await enter();
	// Answers take a second, which leaves time to see the window before it knows whether there are
	// spies.
	game.world.delay = 1000;
	const view = await game.open(V.NEW_WORLD_SEARCH_SPY_VIEW, HOME);
	const frame = view.need("bg");
	// Measured while the answer is still out, when the window has its full height. An empty answer
	// lowers it, and the spies found by the search bring it back to this value.
	const { height } = frame;
	await game.pass(1000);
	expect(frame.height).toBeLessThan(height);
	await game.tap(frame.need("foot/search_btn"));
	await game.pass(3000);
	expect(frame.height).toBe(height);
});

it("searches for spies also before the server has told how often it may", async () => {
	await enter();
	// Puts the client into the state before the server has told the number. Undefined must not be
	// taken for zero, which would block the search; after it the answer sets a real 0.
	world().spy.leftSeekNum = undefined;
	const view = await game.open(V.NEW_WORLD_SEARCH_SPY_VIEW, HOME);
	await game.tap(view.need("bg/foot/search_btn"));
	await game.pass(700);
	expect(world().spy.leftSeekNum).toBe(0);
});

it("learns that a war is prepared, and of the role's legion, also from a quiet server", async () => {
	game.world.game.isQuiet = true;
	await enter();
	expect(world().hasLegion).toBe(false);
	// A twelfth of an hour is 300,000 ms, five minutes, in which the sandbox's war goes from peace
	// to preparation without the test setting it.
	await game.skip(HOUR / 12);
	expect([world().countryWarState, world().hasLegion]).toEqual([
		War.COUNTRY_WAR_READY,
		true,
	]);
	// The details and the world's cache get the legion by separate ways, so both are compared.
	expect(app.role.legion.legionDetailInfo?.legion_id).toBe(world().myLegionId);
});

it("gives the open window its other tabs when the role gets a legion, and takes them away with it", async () => {
	await enter();
	const RANKS = MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_RANK;
	await game.openTab(RANKS);
	const window = game.view(V.COMMON_VIEW);
	const buttons = () => window.node.all(TabButton);
	// Finds the own legion in the ranking by its id. Its member count there has to agree with the
	// details after a while, though the two are separate records.
	const listed = () => {
		const { legions, legionDetailInfo } = app.role.legion;
		const own = legionDetailInfo?.legion_id;
		return legions.find(({ legion_id }) => legion_id === own)?.member_num;
	};
	expect(buttons()).toHaveLength(1);
	await goTo(War.COUNTRY_WAR_READY);
	await game.pass(2000);
	// Two tabs join the one that was there, and the open tab stays selected; the player isn't
	// thrown onto another page.
	expect([buttons().length, window.defaultId]).toEqual([3, RANKS]);
	await game.pass(60_000);
	expect(listed()).toBe(app.role.legion.legionDetailInfo?.member_num);
	// A tab that exists only with a legion is opened on purpose. When peace takes the legion away,
	// the window has to fall back to the ranking instead of keeping a page that is gone.
	await game.tap(needed(buttons()[2]).node);
	expect(window.defaultId).not.toBe(RANKS);
	await goTo(War.NONE);
	await game.pass(2000);
	expect([buttons().length, window.defaultId]).toEqual([1, RANKS]);
});

it("moves a city's name aside when a button lies on it, or hides it", async () => {
	// Gives for each city whether its name can be seen and whether it has been moved aside, which
	// shows as a pivot above zero.
	const titles = () =>
		[BESIDE_BUTTON, UNDER_BUTTON].map((city) => {
			const { title } = onMap(`city${city}`).ensure(NewWorldCity);
			return [title.alpha, title.pivot.x > 0];
		});
	await enter();
	await game.pass(1000);
	// The first name finds room beside the button, so it stays visible and shifts. The second has
	// none and is hidden in its usual place.
	expect(titles()).toEqual([
		[1, true],
		[0, false],
	]);
	// With the map moved the button no longer lies over the city, so its name must come back
	// unshifted and take taps again.
	game.view(V.NEW_WORLD_VIEW).moveToCity(UNDER_BUTTON, 0);
	await game.pass(1000);
	expect(titles()[1]).toEqual([1, false]);
	await game.tap(onMap(`city${UNDER_BUTTON}`).ensure(NewWorldCity).title);
	expect(app.ui.getView(V.NEW_WORLD_CITY_INFO_VIEW)).toBeDefined();
});

it.each(["tells its members", "only counts them"])(
	"keeps a guild's leader in the old world where the server %s",
	async (how) => {
		const { crops } = app.role;
		// The second case imitates a server that never sends the members' ids: the message is held
		// back, and what had already come is emptied.
		if (how === "only counts them") {
			game.world.withhold(P.S_2_C_LOAD_ALL_CROPS_MEMBER_ID);
			crops.cropsMemberIdAry = [];
		}
		switchWorld();
		await game.pass(700);
		// The role becomes leader while the question is open, so the check has to be made on the
		// answer and not just when the question is asked.
		crops.positionId = CropsPositionEnum.LEADER;
		await game.confirm();
		// Asks the server too: a toast alone wouldn't prove that the role has stayed behind.
		expect([game.toasts, isOnMap(game.role)]).toEqual([
			[lang("dialog.cg.error2")],
			false,
		]);
	},
);

it("pages through an area, with the arrow on the own city", async () => {
	await enter();
	await game.tap(hud("leftBar/ways/areaBtn"));
	await game.pass(700);
	const area = game.view(V.NEW_WORLD_AREA_VIEW).node;
	const shown = () =>
		area
			.all(LordCity)
			.filter(({ node }) => node.active)
			.map(({ node }) => node.need("arrow").active);
	// The first page has 18 cities, the own one in front with the arrow. The second has the
	// remaining 7, and none of them may keep an arrow from the first.
	expect(shown()).toEqual([true, ...Array(17).fill(false)]);
	await game.tap(area.need("btnRight"));
	expect(shown()).toEqual(Array(7).fill(false));
	// There is no area to go to on that side, so a toast says so and the page with 7 cities stays
	// as it is.
	await game.tap(area.need("bottom/leftArea"));
	expect([game.toasts, shown().length]).toEqual([
		[lang("newWorld.city.text4")],
		7,
	]);
	expect(area.need("empty").active).toBe(false);
});

it("brings the hidden bars back when the war begins, and only those", async () => {
	await enter();
	const bars = () =>
		["leftTopBar", "warLeftTopBar", "leftBar"].map((name) => hud(name).active);
	await game.tap(hud("eyeTog"));
	// All three bars are hidden by the player's tap. The war then brings its own bar, while the
	// two of peacetime must not reappear.
	expect(bars()).toEqual([false, false, false]);
	await goTo(War.COUNTRY_WAR_READY);
	expect(bars()).toEqual([false, true, false]);
});

it("says for good that a city without an owner has no areas", async () => {
	await enter();
	const area = await game.open(V.NEW_WORLD_AREA_VIEW, FREE_CITY);
	expect(area.need("empty").active).toBe(true);
});

it("replays a plunder also when its window has closed", async () => {
	await enter();
	await game.tap(hud("leftBar/ways/resourceBtn"));
	await game.pass(700);
	const page = game.view(V.NEW_WORLD_RESOURCE_VIEW);
	await game.tap(needed(page.markerOf(2)).node.need("bg"));
	// The marker is counted down to 2 of 3 even though no window is left to take the answer.
	await replayed(() =>
		tapAndLeave(V.NEW_WORLD_LAND_INFO_VIEW, "bg/plunder/btn"),
	);
	expect(counter(2)).toBe("2/3");
});

it("plunders one land, takes another by force, and is paid when the time is over", async () => {
	await enter();
	await game.tap(hud("leftBar/ways/resourceBtn"));
	await game.pass(700);
	const page = game.view(V.NEW_WORLD_RESOURCE_VIEW);
	const marker = (ident: number) => needed(page.markerOf(ident)).node;
	const open = async (ident: number) => {
		// The lands share one window, so the last one is closed first; otherwise the node returned
		// could still show the land before.
		app.ui.hide(V.NEW_WORLD_LAND_INFO_VIEW);
		await game.tap(marker(ident).need("bg"));
		// Number 0 is the land that has a window of its own, and being falsy it takes the second
		// branch.
		return game.view(
			ident ? V.NEW_WORLD_LAND_INFO_VIEW : V.NEW_WORLD_SINGLE_LAND_INFO_VIEW,
		).node;
	};

	const young = await open(2);
	await replayed(() => game.tap(young.need("bg/plunder/btn")));
	// The land is under protection after the first plunder, so this second tap must not use up
	// another one: the counter below still says 2 of 3.
	await game.tap(young.need("bg/plunder/btn"));
	// Too early for this land, hence the toast about the time. Land 3 further down can be taken.
	await game.tap(young.need("bg/occupy/btn"));
	await game.pass(700);
	expect(game.toasts).toEqual(
		expect.arrayContaining([
			expect.stringContaining("银币*31520"),
			lang("newWorld.redland.occupyTimeError"),
		]),
	);
	expect([
		counter(2),
		marker(2).part("protection", Countdown).secondsLeft > 0,
	]).toEqual(["2/3", true]);

	const old = await open(3);
	await game.tap(old.need("bg/occupy/btn"));
	await replayed(() => game.confirm());
	expect([
		counter(0),
		marker(3).need("arrow").active,
		world().personalRes?.res_pos,
	]).toEqual(["1/2", true, 1]);
	// Just under or at ten hours or minutes would look alike at a glance; the pattern wants 00 in
	// front and 09 or 10 in second place, because a little time has gone by since the land was
	// taken.
	expect(counter(1)).toMatch(/^00:(09|10):/);
	// The server books one conquest under three names, and each must go up by exactly one, also
	// after the attempts that were refused.
	for (const deed of [
		"take a season land",
		"take a farm",
		"take a mine",
	] as const)
		expect(game.role.count(deed)).toBe(1);

	// One land is held already, so the land with number 0 can't be taken as well.
	await game.tap((await open(0)).need("bg/occupy/btn"));
	expect(game.toasts).toContain(lang("newWorld.redland.alreadyOccupy"));

	// Four hours are more than the holding time. The arrow has to go, and the yield comes by mail
	// as a JSON text, compared as a whole, including the order of its keys.
	await game.skip(4 * HOUR);
	expect(marker(3).need("arrow").active).toBe(false);
	expect(
		mail.of(game.role).letters.find(({ title }) => title === "资源地收益")
			?.reward,
	).toBe('{"1":126081,"10":265680}');
});

it("holds no land once it was driven off it, and counts nothing that was refused", async () => {
	await enter();
	// Set to 1 on the client so that the refused search below would show if it were counted: the
	// number would drop to 0.
	world().spy.leftSeekNum = 1;
	send(P.C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, {});
	await game.pass(700);
	const { end_time } = needed(world().personalRes);
	expect(end_time).toBeGreaterThan(clock.serverUTCTime);

	// A land is already held and the city is not the role's own, so both requests are turned down.
	// Afterwards the held land, its end and the number of searches must be unchanged.
	send(P.C_2_S_NEWWORLD_OCCUPY_MINE, { index: 1, ident: 1, occupy: 1 });
	send(P.C_2_S_NEWWORLD_INVESTIGATE_SPY, { city_id: FREE_CITY });
	await game.pass(700);
	expect(game.toasts).toEqual(
		expect.arrayContaining([lang("newWorld.redland.error.occupy"), REFUSED]),
	);
	expect(world().personalRes).toMatchObject({ occupy_num: 1, end_time });
	expect(world().spy.leftSeekNum).toBe(1);

	// Clears the land on the server without a word to the client, which then learns of it by
	// asking.
	lands.of(game.role).held = { index: 0, ident: 0, res_pos: 0, end_time: 0 };
	send(P.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO, {});
	await game.pass(700);
	expect(world().personalRes?.end_time).toBe(0);

	// The server's own record of the land. It is the measure for the end time, and is changed
	// below to drive the role off.
	const land = needed(landOf(game.world.game, 1, 4));
	send(P.C_2_S_NEWWORLD_OCCUPY_MINE, { index: 1, ident: 4, occupy: 1 });
	await game.pass(700);
	expect(world().personalRes).toMatchObject({ ident: 4, end_time: land.end });
	// Raising the number hands the land to another country, and sendLand spreads the news. The
	// client must conclude from that alone that it no longer holds the land.
	land.country++;
	sendLand(game.world.game, land);
	await game.pass(700);
	expect(world().personalRes).toMatchObject({ ident: 0, end_time: 0 });
});

it("opens the map, not the lands, after a refused way to the lands", async () => {
	send(P.C_2_S_NEWWORLD_ENTER, {});
	await passUntil(() => app.ui.getView(V.NEW_WORLD_MENU_VIEW));
	// Replaces the map, so that the way to the lands has to begin with a new entry, the one that
	// gets refused.
	app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
	await game.pass(700);
	// Turns the answer to the entry into a refusal until the returned function is called.
	const accept = game.world.distort(P.S_2_C_NEWWORLD_ENTER, REFUSAL);
	toResourceLands();
	await game.pass(700);
	accept();
	// An ordinary entry now succeeds. If the wish to see the lands had outlived the refusal, it
	// would be carried out here, and the lands would open uninvited.
	world().enterNewWorld();
	await passUntil(() => app.ui.getView(V.NEW_WORLD_MENU_VIEW));
	expect(app.ui.getView(V.NEW_WORLD_RESOURCE_VIEW)).toBeUndefined();
});

it("counts the day's occupations and spies anew after midnight, also in open windows", async () => {
	await enter();
	await game.tap(hud("leftBar/ways/resourceBtn"));
	await game.pass(1000);
	// The day's occupations and spies are used up on the client, so that the new day has something
	// to restore.
	needed(world().personalRes).occupy_num = 0;
	world().spy.leftSpyNum = 0;
	const marker = needed(game.view(V.NEW_WORLD_RESOURCE_VIEW).markerOf(1));
	openView(V.NEW_WORLD_LAND_INFO_VIEW, marker);
	await game.pass(1000);
	const { node } = game.view(V.NEW_WORLD_LAND_INFO_VIEW);
	// The number left is the last character of the text, which is enough as long as it has one
	// digit.
	const left = () => textOf(node, "bg/occupy/left_times").at(-1);
	expect(left()).toBe("0");
	// The open window has to redraw by itself: it shows 2 occupations again, and the cache has 3
	// spies.
	events.emit(EventEnum.NEW_DAY);
	await game.pass(2000);
	expect([left(), world().spy.leftSpyNum]).toEqual(["2", 3]);
});

it("enters the map once, also where the server tells with it in which world the role is", async () => {
	const sent = vi.spyOn(Connection.get(), "send");
	const pass = game.world.pass.bind(game.world);
	// Sends the role's whereabouts just ahead of each answer to an entry. The client could take
	// that for a reason to enter by itself.
	vi.spyOn(game.world, "pass").mockImplementation((message) => {
		if (message.id === P.S_2_C_NEWWORLD_ENTER)
			game.role.send(P.S_2_C_NEWWORLD_PLAYER_STATUS, {
				cross_index: 131,
				cd_time: 0,
			});
		return pass(message);
	});
	await enter();
	send(P.C_2_S_NEWWORLD_ENTER, {});
	await game.pass(700);
	const entries = sent.mock.calls.filter(
		([id]) => id === P.C_2_S_NEWWORLD_ENTER,
	);
	// The test asks twice, once in enter and once directly. A third call would be one that the
	// client added.
	expect(entries).toHaveLength(2);
});

it("closes what lies over the map for a player who wants to see it, not when the role is loaded anew", async () => {
	await enter();
	await game.open(V.ALL_MAIL_VIEW);
	// Loading the role anew brings the client back to the map without the player's doing, so the
	// open mail has to survive it.
	send(P.C_2_S_LOAD_CHAR_INFO, {});
	await game.pass(2000);
	expect(isOpen(V.ALL_MAIL_VIEW)).toBe(true);
	// This is the player's own wish to see the map. Nothing is awaited before the next check, so
	// the mail must close during the call.
	world().enterNewWorld();
	expect(isOpen(V.ALL_MAIL_VIEW)).toBe(false);
});

it("shows a land as free again when its record has no name", async () => {
	await enter();
	await game.tap(hud("leftBar/ways/resourceBtn"));
	await game.pass(700);
	const occupy_info = {
		ident: 1,
		server_name: "",
		name: "",
		country_id: 0,
		occupier_num: 0,
		protect_time: 0,
	};
	// Comes straight from the server, as the news of a land that somebody has given up would,
	// without a request from the client.
	game.role.send(P.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST, {
		index: 1,
		occupy_info,
	});
	await game.pass(700);
	const { node } = needed(game.view(V.NEW_WORLD_RESOURCE_VIEW).markerOf(1));
	expect([
		textOf(node, "title/plate/name"),
		node.part("flag", Sprite).path,
	]).toEqual(["农庄", ""]);
});

it("shows nothing of another page or land whose answer is late", async () => {
	await enter();
	await game.tap(hud("leftBar/ways/resourceBtn"));
	await game.pass(700);
	const lands = game.view(V.NEW_WORLD_RESOURCE_VIEW);
	// The flags of the visible lands serve as a fingerprint of the page: the two pages differ in
	// them, which is checked before anything rests on it.
	const flags = () =>
		lands.node
			.all(NewWorldLandItem)
			.filter(({ node }) => node.active)
			.map(({ node }) => node.part("flag", Sprite).path);
	const turnTo = (page: number) =>
		events.emit(EventEnum.NEW_WORLD_RES_LAND_PAGE_CHANGE, page);
	const first = flags();
	turnTo(2);
	await game.pass(700);
	const second = flags();
	expect(second).not.toEqual(first);

	// With answers two seconds late, page 1 is asked for at 0 and page 2 at 1000. At 2500 the
	// answer for page 1 has come, but page 2 is open and must stay without flags. At 3500 its own
	// answer is in.
	game.world.delay = 2000;
	turnTo(1);
	await game.pass(1000);
	turnTo(2);
	await game.pass(1500);
	expect(flags().join("")).toBe("");
	await game.pass(1000);
	expect(flags()).toEqual(second);

	const open = async (ident: number) => {
		app.ui.hide(V.NEW_WORLD_LAND_INFO_VIEW);
		openView(V.NEW_WORLD_LAND_INFO_VIEW, needed(lands.markerOf(ident)));
		await game.pass(1000);
		return game.view(V.NEW_WORLD_LAND_INFO_VIEW).node;
	};
	// The same race between two lands in one window: land 1 is asked for at 0, land 2 at 1000. Up
	// to 2700 the yield must stay unknown, although the answer for land 1 was due at 2000; by 3400
	// it must be there.
	await open(1);
	const other = await open(2);
	const silver = () => textOf(other, "bg/yield/silver/text");
	const unknown = silver();
	await game.pass(700);
	expect(silver()).toBe(unknown);
	await game.pass(700);
	expect(silver()).not.toBe(unknown);
});

it("has two players of hostile countries find and fight each other in a city", async () => {
	const foe = game.world.join({
		...ELDER,
		account: "foe",
		name: "文长",
		country: 2,
	});
	foe.send(P.C_2_S_NEWWORLD_ENTER, {});
	await enter(War.COUNTRY_WAR_FIGHT);
	const [other] = game.world.game.rolesOf("foe");
	// Puts both armies into the same city with their march already over, so that no marching time
	// is needed.
	for (const role of [game.role, needed(other)])
		Object.assign(armies.of(role), { to: FREE_CITY, end: 0 });
	world().reqAttackTeam();
	await game.pass(700);
	const [first] = world().battlePlayerAry;
	expect(first).toMatchObject({ name: "文长", country_id: 2 });
	world().reqAttack(needed(first).index);
	await game.pass(700);
	const { life, history } = armies.of(needed(other));
	expect(life).toBeLessThan(FULL_LIFE);
	// Seen from the other side: the foe's history has the fight as a defence, under the name of
	// the role that attacked.
	expect(history).toMatchObject([{ is_atk: false, name: game.role.name }]);
});

it("marches to a city, beats a team, breaks the wall and is shown the result", async () => {
	await enter(War.COUNTRY_WAR_READY);
	const panel = await openCity(FREE_CITY);
	await game.tap(panel.need("bg/war/assembleBtn"));
	await game.confirm();
	expect(onMap(`city${FREE_CITY}/barLayout/mass`).active).toBe(true);

	await goTo(War.COUNTRY_WAR_FIGHT);
	await game.tap(panel.need("bg/war/attackBtn"));
	// The button for retreat is there during a march, so its coming and going mark the departure
	// and the arrival.
	await passUntil(() => hud("retreat_btn").active);
	// The road is named after its start, its goal and the country of the army.
	expect(onMap(`${HOME}_${FREE_CITY}_1`)).toBeDefined();
	await passUntil(() => !hud("retreat_btn").active);

	await game.tap((await openCity(FREE_CITY)).need("bg/war/attackBtn"));
	const orders = game
		.view(V.NEW_WORLD_COUNTRY_WAR_VIEW)
		.node.need("screen/body/side/orders");
	expect(orders.part("enemy_btn", PushButton).isReady).toBe(true);
	await game.tap(orders.need("enemy_btn"));
	const enemy = game
		.view(V.NEW_WORLD_ENEMY_INFO_VIEW)
		.node.need("bg/list/content/listItem0");
	// Whom a protected city shields, only the server knows.
	const city = world().getCityInfo(FREE_CITY);
	city.protectTime = clock.serverUTCTime + 60;
	await game.tap(enemy.need("atk_btn"));
	city.protectTime = 0;
	await game.tap(enemy.need("atk_btn"));
	// One hit takes the team from 20 to 10. Of the two taps exactly one may count as an attack,
	// which the next line checks on the server.
	expect(textOf(enemy, "life/label")).toBe("生命：10/20");
	expect(game.role.count("attack a lord")).toBe(1);
	expect(game.toasts).toContain(lang("newworld.countrywar.enemyinfo6"));
	app.ui.hide(V.NEW_WORLD_ENEMY_INFO_VIEW);

	// Leaves the wall as much strength as a single blow takes, so one attack brings the city down.
	needed(cityOf(game.world.game, FREE_CITY)).wall = BLOW;
	// The army rests after an attack, and an order during that time wouldn't reach the wall.
	await passUntil(() => !isResting());
	await game.tap(orders.need("wall_btn"));
	// The city now belongs to the role's country, so there is no enemy left to look for and that
	// button goes out of use.
	expect([
		world().getCityInfo(FREE_CITY).countryId,
		hud("warLeftTopBar/nizhanNode").active,
		orders.part("enemy_btn", PushButton).isReady,
	]).toEqual([1, true, false]);
	expect(game.toasts.join()).toContain("蜀军攻占");

	await game.tapIn(
		V.NEW_WORLD_COUNTRY_WAR_VIEW,
		"screen/common_head_ui/close_btn",
	);
	await game.tap(hud("report_btn"));
	const history = game.view(V.NEW_WORLD_FIGHT_HISTORY_VIEW).node;
	await replayed(() =>
		game.tap(history.need("bg/body/scroll_view/content/listItem0")),
	);

	// The end of the war opens the result by itself; its score has to be the one the client has
	// gathered during the fight.
	await goTo(War.COUNTRY_WAR_RECUPERATION);
	expect(
		textOf(
			game.view(V.NEW_WORLD_COUNTRY_WAR_RESULT_VIEW).node,
			"bg/body/own/score/value",
		),
	).toBe(String(world().curIntegral));
});

it("books the fall of a city that the server's list has left out", async () => {
	// The client gets an empty list, so it has no record from the server for the city that falls
	// below.
	game.world.distort(P.S_2_C_NEWWORLD_CITY_LIST, { city_ary: [] });
	await enter();
	const panel = await openCity(FREE_CITY);
	game.role.send(P.S_2_C_NEWWORLD_ATTACK_CITY_SUC, {
		shuScore: 0,
		wuScore: 0,
		weiScore: 0,
		cityId: FREE_CITY,
		cityDef: 7,
		protectTime: 0,
		countryId: 1,
	});
	await game.pass(100);
	// The word boundaries make sure that the 7 stands alone; 17 or 70 wouldn't pass.
	expect(panel.part("bg/defLb", RichText).text).toMatch(/\b7\b/);
});

it("lets a city be fought over as soon as its protection ends, though nobody tells", async () => {
	await enter(War.COUNTRY_WAR_FIGHT);
	const panel = await openCity(FREE_CITY);
	openView(V.NEW_WORLD_COUNTRY_WAR_VIEW, FREE_CITY);
	await game.pass(1000);
	// Silence begins after both windows have their data, so the end of the protection can come
	// only from the client's own clock.
	game.world.isSilent = true;
	world().getCityInfo(FREE_CITY).protectTime = clock.serverUTCTime + 3;
	const { node } = game.view(V.NEW_WORLD_COUNTRY_WAR_VIEW);
	const states = () => [
		panel.part("bg/war/attackBtn", PushButton).interactable,
		node.need("screen/body/field/protected").active,
	];
	// The protection ends 3 seconds ahead. After 1.5 seconds it still holds in both windows, after
	// 4.5 it is over in both.
	await game.pass(1500);
	expect(states()).toEqual([false, true]);
	await game.pass(3000);
	expect(states()).toEqual([true, false]);
});

it("says so when the server lets nobody look on at a war, whatever it tells of other cities", async () => {
	await enter(War.COUNTRY_WAR_FIGHT);
	const panel = await openCity(FREE_CITY);
	refuse(game, P.C_2_S_NEWWORLD_ENTER_CITY);
	await game.tap(panel.need("bg/war/watchBtn"));
	// News of the same kind about another city, while the request is waiting. If it were taken for
	// the answer, the player would never hear that nothing came.
	game.role.send(P.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH, {
		city_id: HOME,
		country_id: 1,
		shu_num: 1,
		wu_num: 0,
		wei_num: 0,
	});
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(UNCONFIRMED);
});

it("fights by itself, writes its lines into the chat, and ends with its cache", async () => {
	// A server need not send the legion's details unasked.
	game.world.withhold(P.S_2_C_NEWWORLD_LEGION_DETAIL_INFO);
	await enter(War.COUNTRY_WAR_FIGHT);
	const lines = () =>
		app.role.chatMgr
			.getMsgByChannel(Channel.CHAT_REDLAND_WORLD)
			.filter(({ content }) => content.includes("我军在"));
	await game.tap(hud("warLeftTopBar/tog"));
	await game.confirm();
	// The army needs time before its first fight, so for these 15 seconds the chat must stay empty
	// of such lines.
	await game.pass(15_000);
	expect(lines()).toEqual([]);
	await passUntil(() => lines().length);

	await game.tap(hud("rightBottomBar/hLayout/btnGeneral"));
	// Leaving for another window raises a question. A no has to keep both the auto-fight going and
	// the window closed.
	await game.cancel();
	expect([world().autoFight.isOn, app.ui.getView(V.COMMON_VIEW)]).toEqual([
		true,
		undefined,
	]);

	const sent = vi.spyOn(world(), "reqAttackTeam");
	// Timers of the auto-fight must end along with the cache. Twelve seconds would be enough for
	// another request if one were still running.
	world().dispose();
	await game.pass(12_000);
	expect(sent).not.toHaveBeenCalled();
});

it("orders the army into the legion's city once, though the server doesn't place it", async () => {
	await enter();
	// Whatever the server reports about the army, it arrives as an army that is nowhere.
	game.world.distort(P.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, {
		from_city_id: 0,
		to_city_id: 0,
		move_end_time: 0,
		status: 0,
		cur_integral: 0,
		life: FULL_LIFE,
	});
	const sent = vi.spyOn(Connection.get(), "send");
	await goTo(War.COUNTRY_WAR_FIGHT);
	const orders = sent.mock.calls.filter(
		([id]) => id === P.C_2_S_NEWWORLD_MOVE_TO_CITY,
	);
	// The status never confirms the order. A client that went by the status alone would keep
	// sending the army off, so exactly one order is expected.
	expect(orders).toHaveLength(1);
});

it("marches on over several roads where the server takes each for a march of its own", async () => {
	await enter(War.COUNTRY_WAR_FIGHT);
	const pass = game.world.pass.bind(game.world);
	vi.spyOn(game.world, "pass").mockImplementation((message) => {
		const { to, end, life } = armies.of(game.role);
		// Status messages are replaced once the march is over and pass unchanged before that.
		const isOver =
			message.id === P.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS &&
			end <= clock.serverUTCTime;
		if (!isOver) return pass(message);
		// An army that has arrived is reported without a start or an end time, as if the march had
		// had nothing to do with a longer way.
		return reply(P.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS, {
			from_city_id: 0,
			to_city_id: to,
			move_end_time: 0,
			status: NewWorldMoveStateEnum.IN_CITY,
			cur_integral: 0,
			life,
		});
	});
	// The goal is two marches away, so the client has to send the second order by itself after
	// such a report.
	world().autoFight.moveToCity(BEHIND_FRIENDS);
	await passUntil(() => armies.of(game.role).to === BEHIND_FRIENDS);
});

it("fights by itself also where the server tells of the army only when it is asked", async () => {
	await enter();
	const sent = vi.spyOn(Connection.get(), "send");
	const pass = game.world.pass.bind(game.world);
	let answered = 0;
	vi.spyOn(game.world, "pass").mockImplementation((message) => {
		if (message.id !== P.S_2_C_NEWWORLD_PLAYER_MOVE_STATUS)
			return pass(message);
		// Counts the requests so far. With one request the first status passes and the next is
		// dropped, until a second request raises the count to 2.
		const asked = sent.mock.calls.filter(
			([id]) => id === P.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS,
		).length;
		if (asked === answered) return undefined;
		answered = asked;
		return pass(message);
	});
	await goTo(War.COUNTRY_WAR_FIGHT);
	await game.tap(hud("warLeftTopBar/tog"));
	await game.confirm();
	await passUntil(() => world().curIntegral);
});

it("gathers by itself in an own city that the legion's leader names, then goes on to fight", async () => {
	await enter(War.COUNTRY_WAR_FIGHT);
	const owner = (id: number) => world().getCityInfo(id).countryId;
	// Guards the setting: the place to gather has to be an own city, where there is no enemy to
	// fight.
	expect(owner(BEHIND_FRIENDS)).toBe(app.role.countryId);
	send(P.C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY, { city_id: BEHIND_FRIENDS });
	await game.pass(100);
	await game.tap(hud("warLeftTopBar/tog"));
	await game.confirm();
	await passUntil(() => world().getCurCityId() === BEHIND_FRIENDS);
	// Being in a city of another owner shows that the army has left the gathering place and didn't
	// just wait there.
	await passUntil(() => owner(world().getCurCityId()) !== app.role.countryId);
	await passUntil(() => world().curIntegral, 120);
	expect(world().autoFight.targetCityId).not.toBe(BEHIND_FRIENDS);
});

it("fights by itself also behind a former border, whose cities its country has won in earlier wars", async () => {
	// No own city is known to need help.
	game.world.withhold(P.S_2_C_NEWWORLD_CITY_PLAYER_INFO_REFRESH);
	const { country } = game.role;
	const cities = citiesOf(game.world.game);
	// The filter is finished before the first city changes hands, so the border moves out by one
	// ring of neighbours and not across the whole map.
	for (const { id } of cities.filter((one) => one.country === country))
		for (const near of neighboursOf(id))
			needed(cityOf(game.world.game, near)).country = country;
	await enter(War.COUNTRY_WAR_FIGHT);
	await game.tap(hud("warLeftTopBar/tog"));
	await game.confirm();
	await passUntil(() => world().curIntegral);
});

/**
 * Answers attacks with a refusal that costs no life. The call returns the function that ends this,
 * which a test needs if it wants to fight on.
 */
const refuseAttacks = () =>
	game.world.distort(P.S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM, {
		result: 1,
		cur_integral: 0,
		life: FULL_LIFE,
		opp_life: 0,
		history: [],
	});

it("fights on in its city where the server lets the army rest for longer, also without any orders", async () => {
	await enter(War.COUNTRY_WAR_FIGHT);
	const { role } = game;
	// Pays away all orders the role has, so that the fighting below can't depend on them.
	role.pay({ type: Kind.ORDERS, num: role.amount(Kind.ORDERS) });
	await game.pass(700);
	expect(app.role.militaryOrder).toBe(0);
	await game.tap(hud("warLeftTopBar/tog"));
	await game.confirm();
	await passUntil(() => world().curIntegral);
	const city = world().getCurCityId();
	const accept = refuseAttacks();
	// The toast shows that at least one attack was really refused before the server becomes
	// willing again.
	await passUntil(() =>
		game.toasts.includes(lang("newworld.countrywar.info6")),
	);
	accept();
	expect(world().autoFight.isOn).toBe(true);
	const { curIntegral } = world();
	// A score above the remembered one proves a new success after the refusals, and the city has
	// to be the same as before.
	await passUntil(() => world().curIntegral > curIntegral);
	expect(world().getCurCityId()).toBe(city);
});

it("ends auto-fight with a word when every attack is refused", async () => {
	await enter(War.COUNTRY_WAR_FIGHT);
	refuseAttacks();
	// Watches the texts instead of the toasts, so that repeated ones can be counted.
	const told = vi.spyOn(app.ui, "showHyperText");
	onTestFinished(() => told.mockRestore());
	await game.tap(hud("warLeftTopBar/tog"));
	await game.confirm();
	await passUntil(() => !world().autoFight.isOn, 180);
	const texts = told.mock.calls.map(([text]) => text);
	expect(texts).toContain(AutoFightNews.REFUSED);
	const refusals = texts.filter(
		(text) => text === lang("newworld.countrywar.info6"),
	);
	// Auto-fight gives up after six refusals; fewer would end it too soon for a server that lets
	// the army rest longer.
	expect(refusals).toHaveLength(6);
});

it("places armies by the clock on a map that opens in the middle of their march", async () => {
	const now = clock.serverUTCTime;
	const march = {
		from_city_id: HOME,
		to_city_id: FREE_CITY,
		country_id: 2,
		move_start_time: now - 100,
		move_end_time: now + 100,
	};
	// Sent before the map exists and again once it is open, so the march is known twice. It must
	// still have one walker.
	game.role.send(P.S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE, {
		move_info_ary: [march],
	});
	await enter();
	game.role.send(P.S_2_C_NEWWORLD_PLAYER_MOVE_ROUTE, {
		move_info_ary: [march],
	});
	await game.pass(700);
	const path = onMap(pathOf(march));
	const walkers = path.all(EffectNode);
	// The march lasts 200 seconds and is half over at the start. Opening the map takes about two
	// more, so 102 of 200 gives 0.51; the tolerance of 8 allows for the rest.
	const middle = path.ensure(PlayerPathItem).route.pointAt(0.51);
	expect(walkers).toHaveLength(1);
	expect(Math.abs((walkers[0]?.node.x ?? 0) - middle.x)).toBeLessThan(8);
});

it("moves the legion, raises a technology, changes the flag and uses up the notices", async () => {
	await enter(War.COUNTRY_WAR_RECUPERATION);
	// This state opens the result of the war, which would lie over the city that is tapped next.
	app.ui.hide(V.NEW_WORLD_COUNTRY_WAR_RESULT_VIEW);
	await game.tap((await openCity(NEIGHBOUR)).need("bg/peace/moveInBtn"));
	await game.confirm();
	expect([HOME, NEIGHBOUR].map(isHome)).toEqual([false, true]);
	app.ui.hide(V.NEW_WORLD_CITY_INFO_VIEW);

	const technologies = await game.openTab(
		MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_TECH,
	);
	const { legion } = app.role;
	const before = legion.contribution;
	await game.tap(technologies.need("body/list/content/listItem3/btn"));
	// One level more for 1000 of the contribution.
	expect([legion.technologies[3]?.level, before - legion.contribution]).toEqual(
		[101, 1000],
	);
	game.view(V.COMMON_VIEW).disposeSelf();

	const orders = (
		await game.openTab(MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_INFO)
	).need("body/own/panel/orders");
	await game.tap(orders.need("btn_flag"));
	const chooser = game.view(V.NEW_WORLD_CHANGE_ICON_VIEW).node;
	await game.tap(chooser.need("bg/body/flags/flag7"));
	await game.tap(chooser.need("bg/body/buttons/btnConfirm"));
	expect(legion.legionDetailInfo?.flag).toBe(7);

	const { gold } = app.role;
	await game.tap(orders.need("btn_recruit"));
	const button = game
		.view(V.NEW_WORLD_LEGION_RECRUIT)
		.node.part("bg/body/btn_send", PushButton);
	// A notice costs 100. Three of the four taps are paid, which makes 300, and the last one meets
	// a button that is out of use.
	for (let i = 0; i < 4; i++) await game.tap(button.node);
	expect([gold - app.role.gold, button.interactable]).toEqual([300, false]);
});

it("leaves it to the server how far a technology of the legion can be raised", async () => {
	await enter(War.COUNTRY_WAR_RECUPERATION);
	app.ui.hide(V.NEW_WORLD_COUNTRY_WAR_RESULT_VIEW);
	const tab = await game.openTab(MOUDLE_TYPE.MODULE_NEWWORLD_LEGION_TECH);
	const { tech_id } = needed(app.role.legion.technologies[3]);
	// A level far above the one the sandbox starts with, and plenty to pay with. The list then has
	// this one technology, so it is in row 0.
	game.role.send(P.S_2_C_NEWWORLD_TECHNOLOGY_INFO, {
		contribution: 1_000_000,
		tech_ary: [{ tech_id, level: 200 }],
	});
	await game.pass(100);
	const row = tab.need("body/list/content/listItem0");
	expect(row.part("btn", PushButton).interactable).toBe(true);
});

it("shares its legion with a companion: one flag, one leader, one place to gather", async () => {
	const friend = game.world.join({ ...ELDER, account: "friend", name: "刘备" });
	friend.send(P.C_2_S_NEWWORLD_ENTER, {});
	await enter(War.COUNTRY_WAR_READY);
	let friendsLegion: Partial<LegionDetail> = {};
	// Keeps the latest details the companion received, to be compared with those of the own
	// client.
	friend.on(
		P.S_2_C_NEWWORLD_LEGION_DETAIL_INFO,
		(record) => {
			friendsLegion = record;
		},
		"test",
	);
	send(P.C_2_S_NEWWORLD_EDIT_LEGION_LOGO, { flag: 7 });
	// The companion is the second in rank, and its choice of a place to gather must appear on the
	// leader's map.
	friend.send(P.C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY, { city_id: FREE_CITY });
	friend.send(P.C_2_S_NEWWORLD_LEGION_DETAILINFO, {});
	await game.pass(700);
	expect(friendsLegion).toMatchObject({
		flag: 7,
		member_num: app.role.legion.legionDetailInfo?.member_num,
		position: NEW_WORLD_LEGION_POS.SUB_LEADER,
	});
	expect([
		world().legionPosition,
		onMap(`city${FREE_CITY}/barLayout/mass`).active,
	]).toEqual([NEW_WORLD_LEGION_POS.LEADER, true]);
});

it("moves the legion out of a city that another country has taken", async () => {
	await enter(War.COUNTRY_WAR_FIGHT);
	// Takes the city on the server's side for country 2, without a fight.
	capture(game.world.game, needed(cityOf(game.world.game, HOME)), 2);
	await game.pass(700);
	const { myCityId } = world();
	// Where the legion goes is left open. It has to be somewhere else, in a city of its own
	// country, and the ring on the map must move along.
	expect([myCityId === HOME, world().getCityInfo(myCityId).countryId]).toEqual([
		false,
		game.role.country,
	]);
	expect(isHome(myCityId)).toBe(true);
});

it("counts a notice and a plunder whose answers were lost", async () => {
	await enter(War.COUNTRY_WAR_RECUPERATION);
	app.ui.hide(V.NEW_WORLD_COUNTRY_WAR_RESULT_VIEW);
	// Both deeds are done on the server, but the messages that would confirm them never arrive.
	game.world.withhold(P.S_2_C_NEWWORLD_RECRUITMENT_TALENTS);
	game.world.withhold(P.S_2_C_NEWWORLD_PLUNDER_MINE);
	const { gold } = app.role;
	const recruit = await game.open(V.NEW_WORLD_LEGION_RECRUIT);
	await game.tap(recruit.need("bg/body/btn_send"));
	// The first request is still waiting, so this tap must not buy a second notice: 100 gold and
	// one notice are expected.
	await game.tap(recruit.need("bg/body/btn_send"));
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(UNCONFIRMED);
	expect([
		gold - app.role.gold,
		app.role.legion.legionDetailInfo?.recruit_num,
	]).toEqual([100, 1]);

	app.ui.hide(V.NEW_WORLD_LEGION_RECRUIT);
	await game.tap(hud("leftBar/ways/resourceBtn"));
	await game.pass(700);
	await game.tap(
		needed(game.view(V.NEW_WORLD_RESOURCE_VIEW).markerOf(2)).node.need("title"),
	);
	await game.tapIn(V.NEW_WORLD_LAND_INFO_VIEW, "bg/plunder/btn");
	// Once the waiting time is over, the client has to find out by another way that the plunder
	// was done.
	await game.pass(PATIENCE + 700);
	expect(counter(2)).toBe("2/3");
});

it("lets no markup of a player's name into a line of the history", () => {
	const record = {
		report_id: "1001010000001",
		city_id: HOME,
		battle_time: 0,
		is_atk: 1,
		is_win: 1,
		name: "<b>",
		server_name: "",
		name_len: 0,
		server_name_len: 0,
	};
	// The opening bracket has to be escaped, or the text would be drawn in bold instead of being
	// shown as a name.
	expect(getFightHistoryStr(record)).toContain("&lt;b");
});

it("lets the sample people take cities, and catches up with lost news when the connection comes back", async () => {
	await game.logInByPage();
	await enter(War.COUNTRY_WAR_FIGHT);
	const { game: server } = game.world;
	const owners = () => citiesOf(server).map(({ country }) => country);
	const before = String(owners());
	// The client isn't told of any fall, so its knowledge of the cities is out of date when the
	// connection breaks.
	game.world.withhold(P.S_2_C_NEWWORLD_ATTACK_CITY_SUC);
	// Gives the sample people up to 280 steps of a good two seconds and stops as soon as one city
	// has changed hands.
	for (let step = 0; step < 280 && String(owners()) === before; step++) {
		game.world.skip(2000);
		await game.pass(100);
	}
	const map = game.view(V.NEW_WORLD_VIEW);
	game.world.cut();
	// The old map has to be gone first, or the next wait would be met at once by the menu from
	// before the break.
	await passUntil(() => !map.isValid);
	await passUntil(() => app.ui.getView(V.NEW_WORLD_MENU_VIEW));
	// Without a change of owner the comparison below would pass even if nothing had been caught up
	// with.
	expect(String(owners())).not.toBe(before);
	expect(
		citiesOf(server).map(({ id }) => world().getCityInfo(id).countryId),
	).toEqual(owners());
	expect(world().curlife).toBe(FULL_LIFE);
});

it("knows after a lost connection also in peace who holds the cities, and where the legion lies", async () => {
	await game.logInByPage();
	await enter(War.COUNTRY_WAR_RECUPERATION);
	const map = game.view(V.NEW_WORLD_VIEW);
	game.world.cut();
	const city = needed(cityOf(game.world.game, FREE_CITY));
	// Changed while the connection is down, so no message about the city or the legion can reach
	// the client.
	city.country = app.role.countryId;
	legionOf(game.role).city = BEHIND_FRIENDS;
	await passUntil(() => !map.isValid);
	await passUntil(() => app.ui.getView(V.NEW_WORLD_MENU_VIEW));
	expect([world().getCityInfo(FREE_CITY).countryId, world().myCityId]).toEqual([
		city.country,
		BEHIND_FRIENDS,
	]);
});

it("keeps the player on the map and his army in its city when a lost connection comes back", async () => {
	await game.logInByPage();
	await enter(War.COUNTRY_WAR_FIGHT);
	world().autoFight.moveToCity(FREE_CITY);
	await passUntil(() => world().getCurCityId() === FREE_CITY);
	await game.pass(10_000);
	const before = game.view(V.NEW_WORLD_VIEW);
	game.world.cut();
	await passUntil(() => !before.isValid);
	await passUntil(() => app.ui.getView(V.NEW_WORLD_MENU_VIEW));
	await game.pass(5000);
	// The server must still have the army in the city, and the client must know it again after
	// starting anew.
	expect([armies.of(game.role).to, world().curCityId]).toEqual([
		FREE_CITY,
		FREE_CITY,
	]);
});

it.each([V.NEW_WORLD_RESOURCE_VIEW, V.NEW_WORLD_AREA_VIEW])(
	"brings the player back to %s when a lost connection comes back",
	async (place) => {
		await game.logInByPage();
		await enter();
		// The city is passed for both places, since the areas need to know whose they are.
		switchTo<string>(place, FREE_CITY);
		await game.pass(2000);
		const before = game.view<string>(place);
		game.world.cut();
		await passUntil(() => !before.isValid);
		await passUntil(() => app.ui.getView(place));
		// The way back must not leave the player in the main city.
		expect(app.ui.getView(V.MAIN_CITY_VIEW)).toBeUndefined();
	},
);

it("says of a march without an answer that the server is silent, not that there is no way", async () => {
	await enter(War.COUNTRY_WAR_FIGHT);
	const told = vi.spyOn(app.ui, "showHyperText");
	onTestFinished(() => told.mockRestore());
	// Orders are carried out after 12 seconds, which is longer than the client waits for a sign of
	// them.
	game.world.deedDelay = 12_000;
	await game.tap((await openCity(FREE_CITY)).need("bg/war/attackBtn"));
	await game.pass(30_000);
	// Exactly one text: the missing answer must not also be explained as a missing road.
	expect(told.mock.calls.map(([text]) => text)).toEqual([UNCONFIRMED]);
});

it("marches on over several roads while each order is done late", async () => {
	await enter(War.COUNTRY_WAR_FIGHT);
	game.world.deedDelay = 12_000;
	world().autoFight.moveToCity(BEHIND_FRIENDS);
	// Impatient players tap again.
	await game.pass(3000);
	world().autoFight.moveToCity(BEHIND_FRIENDS);
	// Two marches, each starting 12 seconds late, have to fit into the 60 seconds that passUntil
	// allows. The second tap must neither stop the march nor start it over.
	await passUntil(() => armies.of(game.role).to === BEHIND_FRIENDS);
});

it("lets the player call a beaten army home, where it gets new life, and says so when it can't march", async () => {
	await enter(War.COUNTRY_WAR_FIGHT);
	world().autoFight.moveToCity(FREE_CITY);
	await passUntil(() => world().moveStatus?.to_city_id === FREE_CITY);
	await game.pass(8000);
	// It loses its first fight there at once.
	armies.of(game.role).life = 0;
	// The server's record was changed by hand, so the client has to ask before it knows of the
	// defeat.
	send(P.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS, {});
	await passUntil(() => world().curlife === 0);
	// A beaten army can't go on to another city, and a toast has to say so.
	world().autoFight.moveToCity(BEYOND_FREE_CITY);
	await game.pass(100);
	expect(game.toasts).toContain(lang("bug.other58"));
	// Like a capital, it can't be attacked.
	world().getCityInfo(HOME).protectTime = clock.serverUTCTime + 3600;
	await game.tap((await openCity(HOME)).need("bg/war/defendBtn"));
	await game.confirm();
	await passUntil(() => world().getCurCityId() === HOME);
	expect(world().curlife).toBe(FULL_LIFE);
});

it("ends a long march whose army is beaten on the way, and says why unless the player calls it home", async () => {
	await enter(War.COUNTRY_WAR_FIGHT);
	const loseOnTheWay = async () => {
		world().autoFight.moveToCity(BEHIND_FRIENDS);
		// The goal is two marches away, so another city than HOME means that the first is done and
		// the second still lies ahead.
		await passUntil(() => world().getCurCityId() !== HOME);
		await game.pass(5500);
		armies.of(game.role).life = 0;
		send(P.C_2_S_NEWWORLD_REQUEST_PLAYER_MOVE_STATUS, {});
		await game.pass(100);
		expect(world().curlife).toBe(0);
	};
	const told = vi.spyOn(app.ui, "showHyperText");
	onTestFinished(() => told.mockRestore());
	await loseOnTheWay();
	// Long enough for the next order, which must not be sent; one text tells the player why.
	await game.pass(12_000);
	expect(told.mock.calls.map(([text]) => text)).toEqual([lang("bug.other58")]);
	world().autoFight.moveToCity(HOME);
	// Coming home restores the army, and the second round needs it at full life.
	await passUntil(() => world().curlife === FULL_LIFE);
	await loseOnTheWay();
	world().autoFight.moveToCity(HOME);
	await game.pass(12_000);
	// The count is still 1 from the first round: a player who calls the army home himself needs no
	// explanation.
	expect([world().getCurCityId(), told.mock.calls.length]).toEqual([HOME, 1]);
});

it("leaves the switch for auto-fight off without a legion", async () => {
	await enter(War.COUNTRY_WAR_READY);
	// Takes the legion away on the client alone, in a state of the war in which the role would
	// have one.
	world().myLegionId = 0;
	await game.tap(hud("warLeftTopBar/tog"));
	expect([game.toasts, hud("warLeftTopBar").part("tog", Toggle).isOn]).toEqual([
		[lang("bug.other25")],
		false,
	]);
});

it("lists the news of the map once, also in a window that is opened anew before they come", async () => {
	const { game: server } = game.world;
	notify(server, { index: 1, ident: 1 }, { name: "甲", country: 1 });
	armies.of(game.role).history = [
		{
			city_id: HOME,
			battle_time: 1,
			report_id: "0",
			name: "甲",
			server_name: "1",
			is_atk: true,
			is_win: true,
		},
	];
	// Both windows go through the same steps; they differ in where their list lies.
	for (const [view, path] of [
		[V.NEW_WORLD_NOTICE_VIEW, "bg/scroll"],
		[V.NEW_WORLD_FIGHT_HISTORY_VIEW, "bg/body/scroll_view"],
	] as const) {
		const rows = async () =>
			(await game.open(view)).part(path, RecyclingList).data.length;
		const count = await rows();
		app.ui.hide(view);
		// The window is opened, closed after 300 ms and opened again while the first answer is
		// still on its way. Both answers then reach the second window, and the rows must not
		// double.
		game.world.delay = 1000;
		openView(view);
		await game.pass(300);
		app.ui.hide(view);
		await rows();
		await game.pass(2000);
		game.world.delay = 0;
		expect([
			count,
			game.view(view).node.part(path, RecyclingList).data.length,
		]).toEqual([count, count]);
		// An empty list would pass the comparison above as well, so there has to be at least one
		// row.
		expect(count).toBeGreaterThan(0);
	}
});
