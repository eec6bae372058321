/*
 * Plays whole scenes on area maps and resource fields against the sandbox server: a role enters,
 * taps what a player would tap, and the tests read the views, the toasts and the server's own
 * state. Most scenes go through visit, which opens a map and the pop-up of a fitting city. Time
 * moves only as a test tells it to, so rests, protections and late answers can be played without
 * waiting. Numbers of areas, pages and list rows refer to the sandbox's world.
 */
import { expect, it } from "vitest";
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PushButton } from "#core/look/PushButton";
import { Seal } from "#core/look/Seal";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { needed } from "#core/view/samples";
import { BoundList } from "#engine/BoundList";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { AreaResourceItem } from "#modules/area_resource/AreaResourceItem";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { standingOf } from "#sandbox/server/features/areas/neighbours";
import { lineUp } from "#sandbox/server/features/generals/roster";
import type { NewRole } from "#sandbox/server/Game";
import { findPlayer, playerOf } from "#sandbox/server/players";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";
import { AreaBuildItem, type CityEntry, isOwnCity } from "./AreaBuildItem";

/**
 * In milliseconds, as skip and pass take them.
 */
const HOUR = 3600_000;
const MINUTE = 60_000;

async function enter(who: Partial<NewRole>) {
	const game = await TestGame.enter(who);
	app.role.battle.skipReport = true;
	return game;
}

/** Opens an area's map without the HUD, and the pop-up of the first city that fits. */
async function visit(
	game: TestGame,
	fits: (city: CityEntry) => boolean,
	[area, part] = [app.role.worldAreaId, app.role.areaPage],
) {
	// The tests visit several times in a row; the views of the last visit have to go, so that the
	// map and the pop-up open anew.
	app.ui.hideAll();
	const map = await game.open(V.AREA_MAP_VIEW, area, part);
	app.ui.hide(V.MENU_VIEW);
	// A marker that never had a city has no data, so this is tested before the condition.
	const marker = map.all(AreaBuildItem).find(({ data }) => data && fits(data));
	if (!marker) throw new Error("no such city");
	const { x, y } = marker.node;
	// Moves the marker to the middle, so that the tap falls on the visible part of the map.
	map.ensure(ScaleDrag).setMapPosi({ x: -x, y: -y });
	await game.tap(marker.node.need("build"));
	return { marker: marker.node, popup: game.view(V.AREA_CITY_VIEW).node };
}

/**
 * The labels of the active buttons only, in the order of the layout.
 */
const offered = (popup: SceneNode) =>
	popup
		.need("bg/btns")
		.nodes.filter(({ active }) => active)
		.map(({ label }) => label);

/**
 * Both conditions take country 1 as the role's own. They leave out protected cities, which would
 * refuse a conquest or an attack.
 */
const isAlly = (city: CityEntry) =>
	city.country_type === 1 && !city.protectTime && !isOwnCity(city);
const isEnemy = (city: CityEntry) =>
	city.country_type !== 1 && !city.protectTime;

it("shows a new flag and skin on the own city at once and after a restart", async () => {
	const game = await enter(VETERAN);
	// Makes sure that the own city isn't on page 1, so the map has to open at the role's page to
	// find it.
	expect(app.role.areaPage).toBeGreaterThan(1);
	const { marker, popup } = await visit(game, isOwnCity);
	await game.tap(popup.need("bg/btns/btn_2"));
	const flag = game.view(V.AREA_CITY_CHANGE_FLAG).node;
	game.screen.type(flag.need("bg/edit"), "汉室");
	await game.tap(flag.part("bg/buttons", ConfirmRow).confirm.node);
	expect(marker.part("flag", Seal).text).toBe("汉室");

	// The map loads its cities anew behind the pop-up.
	send(P.C_2_S_WORLD_AREA_INFO, { world_area_id: app.role.worldAreaId });
	// Gives the answers time to arrive. The old marker and pop-up are used on purpose afterwards:
	// both must still follow the entry after the reload.
	await game.pass(1000);
	await game.tap(popup.need("bg/btns/btn_1"));
	const skins = game.view(V.AREA_CITY_CHANGE_SKIN).node;
	const change = skins.part("bg/right_bg/change", PushButton);
	const list = skins.part("bg/scroll", BoundList);
	// It opens with a skin that can be put on.
	expect(change.interactable).toBe(true);
	// The role doesn't own the first skin, so the button goes dead; the one at index 4 can be put
	// on.
	list.select(0);
	expect(change.interactable).toBe(false);
	list.select(4);
	await game.tap(change.node);
	// The marker and the pop-up draw from one entry, so both must show the new skin.
	for (const city of [marker.need("build"), popup.need("bg/scene/city")])
		expect(city.get(Sprite)?.path).toContain("bamboo_grove");

	// A new login drops what the client remembered, so the flag and skin seen next come from the
	// server.
	await game.logInAgain();
	const again = await visit(game, isOwnCity);
	expect(again.marker.part("flag", Seal).text).toBe("汉室");
	await game.tap(again.popup.need("bg/btns/btn_1"));
	await game.tapIn(V.AREA_CITY_CHANGE_SKIN, "bg/right_bg/back");
	expect(again.marker.part("build", Sprite).path).toContain("qycc_1_");
});

it("opens a city by a tap on its name", async () => {
	const game = await enter(VETERAN);
	const { marker } = await visit(game, isOwnCity);
	// Visiting has already opened the pop-up. Without hiding it, the check below would pass even
	// if the tap did nothing.
	app.ui.hide(V.AREA_CITY_VIEW);
	await game.tap(marker.need("build/name_bg"));
	expect(app.ui.getView(V.AREA_CITY_VIEW)).toBeTruthy();
});

it("conquers an ally, and tells of a refusal after the pop-up has closed", async () => {
	const game = await enter(VETERAN);
	// Both visits must find the same city, since the second looks at the result of the first. The
	// level is bounded for that, and visit takes the first match.
	const fits = (city: CityEntry) =>
		isAlly(city) && city.level >= 120 && city.level < 140;
	const conquer = async () => {
		const { popup } = await visit(game, fits, [25, 2]);
		await game.tap(popup.need("bg/btns/btn_4"));
	};
	await conquer();
	const { popup } = await visit(game, fits, [25, 2]);
	expect(popup.part("bg/infoLayout/owner/value", Label).text).toBe(
		VETERAN.name,
	);
	// The role is now his lord, so he can't be conquered again.
	expect(popup.part("bg/btns/btn_4", PushButton).interactable).toBe(false);

	// The army rests after the first conquest; the time is skipped and the countdowns cleared so
	// that the next tap gets past that check.
	await game.skip(HOUR);
	countdowns.clearCD();
	// Changes the server's answer into a refusal, while the client's own checks still pass.
	game.world.distort(P.S_2_C_CONQUER_RES, { ret: 1 });
	const other = await visit(game, isAlly, [25, 1]);
	await game.tap(other.popup.need("bg/btns/btn_4"));
	// The pop-up closes as soon as the request is sent, so the message about the refusal must not
	// depend on it.
	expect(other.popup.isValid).toBe(false);
	expect(game.toasts).toContain(lang("area.talk.canNotConquer"));
});

it("learns in the open window and by mail whose vassal it has become", async () => {
	const game = await enter({ ...ELDER, country: 1 });
	// The friend has to win the fight for this story, so the defending line-up is cut down first.
	for (const { member } of lineUp(game.role)) member.limit = 1;
	const { popup } = await visit(game, isOwnCity);
	const friend = game.world.join({ ...ELDER, account: "friend", name: "云长" });
	friend.send(P.C_2_S_CONQUER_CHARAC, {
		area_id: app.role.worldAreaId,
		page_id: 1,
		seq_no: 1,
		player_name: game.role.name,
	});
	// The pop-up stays open during this wait and isn't opened again, so the new lord's name can
	// reach it only by the repeated request.
	await game.pass(62_000);
	app.role.mail.load(MAIL_TYPE.MAIL_TYPE_BATTLE);
	await game.pass(200);
	const [news] = app.role.mail.lettersOf(MAIL_TYPE.MAIL_TYPE_BATTLE);
	expect(news?.content).toContain("云长攻破我城，迫我奉其为宗主");
	const lord = popup.part("bg/infoLayout/owner/value", Label).text;
	expect(lord).toBe("云长");
});

it("attacks an enemy of the own tier for one order, is free if he was its lord, then rests", async () => {
	const game = await enter(ELDER);
	// Counted before the first try, so the check at the end also proves that the refused attack
	// cost nothing.
	const orders = game.role.amount(Kind.ORDERS);
	// Area 15 has another tier than the role's own area, which only the check in marchInTier
	// notices.
	const far = await visit(game, isEnemy, [15, 1]);
	await game.tap(far.popup.need("bg/btns/btn_3"));
	expect(game.toasts).toContain(lang("area.extra.text_1"));

	const { marker, popup } = await visit(game, isEnemy, [25, 3]);
	const name = popup.part("bg/infoLayout/name/value", Label).text;
	const standing = standingOf(game.world.game, playerOf(game.role));
	// Makes the enemy the role's lord directly on the server; beating him must set this back to 0.
	standing.lord = needed(findPlayer(game.world.game, name)).id;
	// The first tap isn't awaited, so the second falls while the first is under way. Only one
	// order may be spent for both.
	game.screen.tap(popup.need("bg/btns/btn_3"));
	await game.tap(popup.need("bg/btns/btn_3"));
	expect(standing.lord).toBe(0);
	expect(game.role.amount(Kind.ORDERS)).toBe(orders - 1);
	// The beaten city is now protected, and the map's marker shows it without a reload.
	expect(marker.need("build/name_bg/defendIcon").active).toBe(true);
	// The condition skips the city just beaten, as that is protected now, so the refusal here can
	// come only from the resting army.
	const next = await visit(game, isEnemy, [25, 3]);
	await game.tap(next.popup.need("bg/btns/btn_3"));
	expect(game.toasts).toContain(lang("battle.inCoolTime"));
});

it("asks before it attacks again where the server hasn't answered: that would take another order", async () => {
	const game = await enter(ELDER);
	const orders = game.role.amount(Kind.ORDERS);
	// Holds back the server's answer to attacks until the returned function is called.
	const agree = refuse(game, P.C_2_S_REQUEST_BATLE_PVP);
	const { popup } = await visit(game, isEnemy, [25, 3]);
	const attack = popup.need("bg/btns/btn_3");
	await game.tap(attack);
	// Waits a little longer than the client's patience, so the first attack counts as unanswered.
	await game.pass(PATIENCE + 100);
	agree();
	await game.tap(attack);
	// Neither tap has cost an order so far: the second one only asks, and the confirmation below
	// spends it.
	expect(game.role.amount(Kind.ORDERS)).toBe(orders);
	await game.confirm();
	expect(game.role.amount(Kind.ORDERS)).toBe(orders - 1);
});

it("refuses to attack a protected city until its protection has run out", async () => {
	const game = await enter(ELDER);
	const isShielded = (city: CityEntry) =>
		city.country_type !== 1 && city.protectTime > 0;
	const { marker, popup } = await visit(game, isShielded, [25, 1]);
	const shield = marker.need("build/name_bg/defendIcon");
	const attack = popup.part("bg/btns/btn_3", PushButton);
	await game.tap(attack.node);
	expect(game.toasts).toContain(lang("area.protectTime"));
	// The button looked locked and still took the tap, since isReady changes its look but not
	// whether it works.
	expect([attack.isReady, shield.active]).toEqual([false, true]);

	// Long enough for the protection to end. The second passed after it lets the pop-up's timer
	// draw the change.
	await game.skip(48 * HOUR);
	await game.pass(1000);
	expect([attack.isReady, shield.active]).toEqual([true, false]);
	expect(popup.part("bg/infoLayout/protect/value", Label).text).toBe(
		lang("area.canAttack"),
	);
});

it("shows nothing of another city or area whose answer is late", async () => {
	const game = await enter(VETERAN);
	const { marker, popup } = await visit(game, isAlly);
	const levelIn = (of: SceneNode) =>
		of.part("bg/infoLayout/level/value", Label).text;
	// Proves that the label is filled once an answer is there, so that an empty one further down
	// means something.
	expect(levelIn(popup)).not.toBe("");
	// From here on each answer takes two seconds, longer than the wait after opening a city.
	game.world.delay = 2000;
	const map = game.view(V.AREA_MAP_VIEW).node;
	const openCity = async (city: SceneNode) => {
		app.ui.hide(V.AREA_CITY_VIEW);
		city.part("build", Button).click();
		await game.pass(1000);
		return game.view(V.AREA_CITY_VIEW).node;
	};
	await openCity(marker);
	const own = map
		.all(AreaBuildItem)
		.find(({ data }) => data && isOwnCity(data));
	const other = await openCity(needed(own).node);
	// The first city was opened at 0 ms and the other at 1000, so it is now 2500. The first one's
	// answer came at 2000 and must not show; the other's is due at 3000.
	await game.pass(500);
	expect(levelIn(other)).toBe("");
	// Now 3500 ms, after the own city's answer has come in.
	await game.pass(1000);
	expect(levelIn(other)).toBe("120");

	// A map needs two answers in turn, the number of pages and then the cities, so its cities come
	// after 4000 ms.
	const openArea = async (area: number) => {
		app.ui.hideAll();
		app.ui.show(V.AREA_MAP_VIEW, null, null, area, 1);
		await game.pass(3000);
	};
	await openArea(19);
	await openArea(20);
	const cities = () =>
		game
			.view(V.AREA_MAP_VIEW)
			.node.all(AreaBuildItem)
			.filter(({ node }) => node.active).length;
	// With area 19 opened at 0 and area 20 at 3000, it is now 6000. The cities of 19 came at 4000
	// and must not be drawn; those of 20 are due at 7000.
	expect(cities()).toBe(0);
	await game.pass(2000);
	expect(cities()).toBeGreaterThan(0);
});

it("drives an ally out of the guild's area, and out of no other", async () => {
	const game = await enter(VETERAN);
	// In area 19 the ally's pop-up offers mail alone: the role's guild doesn't hold that area, and
	// it isn't the role's own.
	expect(offered((await visit(game, isAlly, [19, 1])).popup)).toEqual([
		"btn_3",
	]);
	const { marker, popup } = await visit(game, isAlly, [20, 1]);
	await game.tap(popup.need("bg/btns/btn_2"));
	// The map drops the driven-out player's entry, and so hides the marker.
	expect(marker.active).toBe(false);
});

/** Opens the fields of the own area; the returned function opens the first one that fits. */
async function openFields(game: TestGame) {
	const list = await game.open(V.AREA_RESOURCE_VIEW, app.role.worldAreaId);
	app.ui.hide(V.MENU_VIEW);
	const fields = list.all(AreaResourceItem);
	const open = async (field: AreaResourceItem | undefined) => {
		if (!field) throw new Error("no such field");
		// Only one pop-up may be open, so that the view returned is the one of the field just
		// tapped.
		app.ui.hide(V.RESOURCE_ITEM_VIEW);
		await game.tap(field.node);
		return game.view(V.RESOURCE_ITEM_VIEW).node;
	};
	// Taken once, at the opening: a field stays in this list even after the role has occupied it.
	const free = fields.filter(({ node }) => !node.need("plate/flag").active);
	return { fields, free, open };
}

it("lets a newcomer without soldiers occupy as many farmlands as the rank allows", async () => {
	const game = await enter({ level: 12 });
	const { free, open } = await openFields(game);
	const [first, second] = free.filter(({ isFarmland }) => isFarmland);
	// Without soldiers on the client, an occupation succeeds only if farmland doesn't ask for
	// them.
	Object.assign(app.role.charInfo ?? {}, { soldier_num: 0 });
	await game.tap((await open(first)).need("bg/btns/btn_1"));
	expect(first?.node.need("arrow").active).toBe(true);
	await game.tap((await open(second)).need("bg/btns/btn_1"));
	// The second field is refused for the rank, not for the lack of soldiers.
	expect(game.toasts.join()).toMatch(/官职达到.+第2处/);

	const food = game.role.amount(Kind.FOOD);
	await game.skip(4 * HOUR);
	// With -1 digits the difference may be just under 5, so the gain must lie close to 562500.
	expect(game.role.amount(Kind.FOOD) - food).toBeCloseTo(3125 * 180, -1);
	// Gives the client time to notice that the occupation is over and to take the arrow away.
	await game.pass(MINUTE);
	expect(first?.node.need("arrow").active).toBe(false);
});

it("extends, doubles, patrols and gives up a mine", async () => {
	const game = await enter(VETERAN);
	const { free, open } = await openFields(game);
	const mine = free.find(({ isFarmland }) => !isFarmland);
	// Kept from before the occupation; all costs and gains below are measured against these two.
	const [gold, coins] = [app.role.gold, app.role.money];
	await game.tap((await open(mine)).need("bg/btns/btn_1"));
	const popup = await open(mine);
	expect(popup.part("bg/facts/yield/value", Label).text).toBe("3627/小时");
	// Extends the time, then doubles the yield. Each asks first, and together they cost 10 gold.
	for (const button of ["facts/time/add_time", "btns/btn_3"]) {
		await game.tap(popup.need("bg").need(button));
		await game.confirm();
	}
	expect(gold - app.role.gold).toBe(10);
	// Doubling is no longer offered once it has been bought.
	expect(offered(popup)).toEqual(["btn_2", "btn_4"]);
	// Others patrol for nothing.
	game.role.saved.vip = app.role.vipLevel = 0;
	await game.tap(popup.need("bg/btns/btn_4"));
	await game.confirm();
	// The patrol has cost another 10 gold on top of the first 10.
	expect(gold - app.role.gold).toBe(20);
	expect(mine?.node.need("plunder_cd").active).toBe(true);

	await game.skip(5 * HOUR);
	await game.tap((await open(mine)).need("bg/btns/btn_2"));
	await game.confirm();
	expect(app.role.resNum?.silver_nums).toBe(0);
	// Five hours at the doubled yield make 36280. As 500 is added to the difference first, the
	// money itself has to rise by about 35780, give or take 50.
	expect(app.role.money - coins + 500).toBeCloseTo(3628 * 5 * 2, -2);
});

it("plunders a doubled field of another country once", async () => {
	const game = await enter(VETERAN);
	const { fields, open } = await openFields(game);
	// Wants a field marked for plunder whose flag isn't that of country 1.
	const field = fields.find(
		({ node }) =>
			node.need("plunder").active &&
			!node.part("plate/flag", Sprite).path.endsWith("_1"),
	);
	// Adds both goods, so the test needn't know whether the field yields coins or food.
	const wealth = () => app.role.money + app.role.food;
	const before = wealth();
	await game.tap((await open(field)).need("bg/btns/btn_5"));
	expect(wealth()).toBeGreaterThan(before);
	const popup = await open(field);
	// One of the ten plunders is used up.
	expect(popup.part("bg/limits/count", RichText).text).toContain("9/10");
	// The same field again: the count would allow it, but the field's own waiting time refuses.
	await game.tap(popup.need("bg/btns/btn_5"));
	expect(game.toasts).toContain(lang("resource.cool.plunderTime"));
});
