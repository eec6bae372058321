/*
 * Plays the HUD in a test game against the sandbox server and checks what the player would see.
 * The helper enter fills the shared game and hud, and look reads a grid button from hud. Tests
 * that must act before the HUD opens fill these variables themselves. A test then changes the
 * role, sends a server message or emits an event, lets game time pass, and reads the nodes, the
 * toasts or the requests sent.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { CommonConfig } from "#core/config/CommonConfig";
import { PUSH_GIFT_TYPE } from "#core/enum/ActivityEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { MenuStateEnum } from "#core/enum/GameEnum";
import { NewTaskRewardEnum } from "#core/enum/NewTaskEnum";
import {
	ACTIVITY_TYPE,
	RechargeGiftEnum as Gift,
	REWARD_GOODS_TYPE as Kind,
	MAIL_TYPE,
	REWARD_DIALOG_TYPE as Reward,
} from "#core/enum/TypeEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { platformStorage } from "#framework/PlatformStorage";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { powerOf, powerRecord } from "#sandbox/server/features/generals/power";
import { mail, post } from "#sandbox/server/features/mail";
import { ELDER } from "#sandbox/server/readyRoles";
import { UNCONFIRMED, WAIT } from "#utils/refusal";
import { isOpen } from "#utils/ui";
import { raiseCity } from "../../../tools/test/raiseCity";
import { refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";
import { activityButtonNames } from "./activityButtons";
import { mostOrders } from "./lord";

const GRID = "right_top_bar_ui/topMenuMask/gridLayout";

/**
 * The helpers read these two, so a test has to set them before it calls button, look or run. After
 * the HUD has been closed and opened again, hud must be set anew, or the helpers would go on
 * reading the old node.
 */
let game: TestGame;
let hud: SceneNode;

async function enter(level: number, state?: MenuStateEnum): Promise<void> {
	game = await TestGame.enter({ level });
	// Without a state the HUD is opened with undefined, and has to find the fitting one itself.
	hud = await game.open(V.MENU_VIEW, state);
}

const button = (name: string) => hud.need(`${GRID}/${name}`);

/** "shown", "red" with a red point, or "hidden". */
function look(name: string): string {
	// This is the button's own flag, not activeInTree, so a hidden parent doesn't count. A hidden
	// button reads as "hidden" even if its red point is lit.
	const { active } = button(name);
	const isRed = button(name).need("red_point").active;
	return active ? (isRed ? "red" : "shown") : "hidden";
}

/** An activity runs from now on, or ends. */
async function run(activityType: number, value = 0, days = 1): Promise<void> {
	// Times are in seconds. With days = 0 the end equals the start, so the activity is over at
	// once; 2 / 86_400 of a day makes it last two seconds.
	const now = clock.serverUTCTime;
	game.role.send(P.S_2_C_ACTIVITY_DAY, {
		activityType,
		value,
		startTime: now,
		endTime: now + days * 86_400,
		activityName: "",
	});
	await game.pass(100);
}

/**
 * The change runs after the HUD has opened at the given level, and the look is read after it. The
 * story only serves the test's title.
 */
type Case = [
	story: string,
	button: string,
	level: number,
	change: () => unknown,
	look: string,
];

/** The same story of several buttons, each with its activity: it hides them. */
const eachHidden = (
	story: string,
	level: number,
	activities: Readonly<Record<string, number>>,
	change: (activity: number, button: string) => unknown,
): Case[] =>
	Object.entries(activities).map(([name, type]) => [
		story,
		name,
		level,
		() => change(type, name),
		"hidden",
	]);

/**
 * Gives back a function because the table of cases is built before a game exists; app.role is
 * touched when the case runs. The state is set before the event, so that listeners find the new
 * value.
 */
const rechargeGift = (state: Gift) => () => {
	app.role.activity.firstPayReward = state;
	events.emit(EventEnum.RECHARGE_GIFT_UPDATE);
};

// Pairs such as 39 and 40, or 80 and 81, stand on both sides of the level at which a button opens,
// so a threshold moved by one fails a case.
test.each<Case>([
	["opens by level", "btnDaily", 39, () => {}, "hidden"],
	["opens by level", "btnDaily", 40, () => {}, "red"],
	["opens with the lowest zone", "btnCompetition", 80, () => {}, "hidden"],
	["opens with the lowest zone", "btnCompetition", 81, () => {}, "shown"],
	[
		"grows up while the player looks",
		"btnAssistant",
		129,
		() => {
			// The saved level is the server's side, and the message tells the client. Both get
			// 130, so the two sides agree.
			game.role.saved.level = 130;
			game.role.send(P.S_2_C_CITY_LVLUP, {
				result: 0,
				build_id: 0,
				level: 130,
			});
		},
		"shown",
	],
	[
		"waits for its level, whatever runs",
		"btnSkillCopy",
		169,
		() => run(ACTIVITY_TYPE.JINENGSHU_CAMPAIGN, 147),
		"hidden",
	],
	["of a running activity", "btnActiveCopy", 170, () => {}, "shown"],
	[
		"goes with its activity",
		"btnCollectReward",
		40,
		() => run(ACTIVITY_TYPE.COLLECT_REWARD, -1, 0),
		"hidden",
	],
	...eachHidden(
		"goes at the end of its activity, of which no server tells",
		170,
		{
			btnSignIn: ACTIVITY_TYPE.NEW_SIGN,
			btnEmperorEdict: ACTIVITY_TYPE.PASSPORT,
			btnActiveCopy: ACTIVITY_TYPE.INSTANCE_ACTIVITY,
		},
		async (type, name) => {
			// Two seconds as a fraction of a day: 2 / 86_400 * 86_400 = 2.
			await run(type, 0, 2 / 86_400);
			// Without this check the case would also pass for a button that had been hidden from
			// the start.
			expect(look(name)).not.toBe("hidden");
			// Three seconds go beyond the end. No message is sent meanwhile, so the HUD has to
			// notice the end by its own clock.
			await game.pass(3000);
		},
	),
	...eachHidden(
		"goes when its activity is closed before its time",
		170,
		{
			btnSignIn: ACTIVITY_TYPE.NEW_SIGN,
			btnActiveCopy: ACTIVITY_TYPE.INSTANCE_ACTIVITY,
			btnInvestigate: ACTIVITY_TYPE.LINK,
			btnEightMatrix: ACTIVITY_TYPE.EIGHT_MATRIX,
			btnCollectReward: ACTIVITY_TYPE.COLLECT_REWARD,
		},
		(type) => run(type, -1),
	),
	[
		"goes with its contest once the HUD comes back",
		"btnCompetition",
		81,
		() => {
			// The event alone leaves the button in place, as the next check shows; it goes when
			// the HUD is hidden and shown again.
			app.role.competition.status = 0;
			events.emit(EventEnum.COMPETITION_ON_STATUS);
			expect(look("btnCompetition")).toBe("shown");
			app.ui.checkDoMainCityShow(false);
			app.ui.checkDoMainCityShow(true);
		},
		"hidden",
	],
	[
		"makes room for the next contest",
		"btnCompetition",
		81,
		() => {
			// The contest turns from a local one into the other kind. Its button appears at once,
			// while the case's expected look covers the local button, which has to go.
			app.role.competition.isLocal = false;
			events.emit(EventEnum.COMPETITION_ON_STATUS);
			expect(look("btnCompetitionKuafu")).toBe("shown");
		},
		"hidden",
	],
	[
		"has a reward for who paid",
		"btnRechargeGift",
		1,
		rechargeGift(Gift.SUPER_GIFT),
		"red",
	],
	[
		"has nothing more to give now",
		"btnRechargeGift",
		1,
		rechargeGift(Gift.FIRST_GIFT_REWARD),
		"shown",
	],
	[
		"is done with",
		"btnRechargeGift",
		1,
		rechargeGift(Gift.GIFT_FINISH),
		"hidden",
	],
	[
		"tells of a new VIP level",
		"btnVipUpgrade",
		1,
		() => {
			// The flag comes before the event, so that whoever hears the event finds it set.
			app.role.vipUpflag = true;
			events.emit(EventEnum.VIP_UPGRADE);
		},
		"shown",
	],
])(
	"a button that %s: %s at level %i",
	async (_, name, level, change, expected) => {
		await enter(level);
		// Some changes are async and others return nothing; await takes both. The time after it
		// lets the HUD react before the look is read.
		await change();
		await game.pass(100);
		expect(look(name)).toBe(expected);
	},
);

test.each([30, 110, 310])(
	"at level %i the grid looks the same on a server that tells nothing unasked",
	async (level) => {
		// Registered before the first stub, so the environment is restored even when an
		// expectation fails.
		onTestFinished(() => void vi.unstubAllEnvs());
		const looks = [];
		for (const isQuiet of ["0", "1"]) {
			// Set before enter, so the login and the opening of the HUD both run under it.
			vi.stubEnv("SANDBOX_QUIET", isQuiet);
			await enter(level);
			// Names are kept beside the looks, so a difference between the two servers tells which
			// button it concerns.
			looks.push(activityButtonNames.map((name) => [name, look(name)]));
		}
		expect(looks[1]).toEqual(looks[0]);
	},
);

test("the eight troops get their button when the role has grown up to them", async () => {
	// At 109 the button is still hidden, and one step of raiseCity is enough to bring it. The HUD
	// stays open throughout, so it must react without being opened again.
	await enter(109);
	expect(look("btnEightTroops")).toBe("hidden");
	raiseCity(game.role, 1);
	await game.pass(100);
	expect(look("btnEightTroops")).toBe("shown");
});

test("the eight troops get their button also when the answer of the time before comes late", async () => {
	game = await TestGame.enter({ level: 109 });
	// Has to be in place before the HUD opens, so that an answer sent at level 109 is held back
	// until after the role has grown.
	const release = game.world.withhold(P.S_2_C_EIGHT_TROOS_ENTRY);
	await game.open(V.MENU_VIEW);
	app.ui.hideAll();
	raiseCity(game.role, 1);
	await game.pass(100);
	release();
	// This answer still says isOpen 0 although the level has risen. The HUD opened after it must
	// show the button all the same.
	game.role.send(P.S_2_C_EIGHT_TROOS_ENTRY, {
		isOpen: 0,
		level: 1,
		passFronts: [],
		rewardFronts: [],
	});
	await game.pass(100);
	hud = await game.open(V.MENU_VIEW);
	expect(look("btnEightTroops")).toBe("shown");
});

test("a questionnaire is new until it has been opened, the next one again", async () => {
	await enter(30);
	// Opens the HUD afresh, which makes it ask again whether the questionnaire is new, and takes
	// over the new node.
	const again = async () => {
		app.ui.hide(V.MENU_VIEW);
		hud = await game.open(V.MENU_VIEW);
		return look("btnInvestigate");
	};
	expect(look("btnInvestigate")).toBe("red");
	// Seeing the red point doesn't use it up: survey.isNew finds the stored end time and the
	// opened mark still at 0.
	expect(await again()).toBe("red");
	await game.tap(button("btnInvestigate"));
	expect(look("btnInvestigate")).toBe("shown");
	expect(await again()).toBe("shown");
	// The new run has another start time, under which survey.isNew has no end stored. It therefore
	// resets the opened mark to 0 and reports the questionnaire as new.
	await run(ACTIVITY_TYPE.LINK, 0, 3);
	expect(await again()).toBe("red");
});

test("the time to the next reward goes on while the HUD is away, and never grows", async () => {
	await enter(10);
	const left = () => button("btnOnline").part("time_down", Label).text;
	const offer = async (leaveTime: number) => {
		const rewardType = Reward.ONLINE;
		game.role.send(P.S_2_C_ONLINE_REWARD_INDEX, {
			rewardType,
			ident: 1,
			leaveTime,
		});
		// One second and a little more, so the countdown has made one step when the text is read:
		// 100 seconds show as 00:01:39.
		await game.pass(1050);
	};
	// Drops the remaining time kept for this account, which could otherwise be lower than the
	// offer and win over it.
	platformStorage.remove(`${app.role.accId}online_leavetime`);
	await offer(100);
	expect(left()).toBe("00:01:39");
	// An offer of 300 seconds doesn't lengthen the wait: the countdown goes on from 99 to 98.
	await offer(300);
	expect(left()).toBe("00:01:38");
	app.ui.checkDoMainCityShow(false);
	// Of the 98 seconds, 58 pass while the HUD is hidden and one after its return, which leaves
	// 39.
	await game.pass(58_000);
	app.ui.checkDoMainCityShow(true);
	await game.pass(1000);
	expect(left()).toBe("00:00:39");
	// Longer than the 39 seconds left, so the text becomes empty and the red point lights.
	await game.pass(40_000);
	expect([left(), look("btnOnline")]).toEqual(["", "red"]);
	// Whoever has waited needn't wait again because he has been on another map.
	app.ui.hide(V.MENU_VIEW);
	// A newly opened HUD must not start the countdown over, so it shows the reward as ready again.
	hud = await game.open(V.MENU_VIEW);
	await game.pass(1000);
	expect([left(), look("btnOnline")]).toEqual(["", "red"]);
});

test.each<[MenuStateEnum | undefined, number, string]>([
	[undefined, 8, "worldBtn build_team_btn fightBtn"],
	[MenuStateEnum.WORLD, 10, "mainCityBtn areaBtn fightBtn"],
	[MenuStateEnum.WORLD, 11, "mainCityBtn areaBtn resBtn fightBtn"],
	[MenuStateEnum.RES, 11, "worldBtn areaBtn fightBtn"],
	[MenuStateEnum.AREA, 11, "worldBtn resBtn fightBtn"],
	[MenuStateEnum.CAMPAIGN, 11, "worldBtn rightMainCityBtn"],
])(
	"over the map %s the HUD offers at level %i: %s",
	async (state, level, offered) => {
		// Levels 10 and 11 over the world map lie on both sides of RESOURCE_LEVEL in menuStates,
		// so only the second offers resBtn.
		await enter(level, state);
		const names =
			"worldBtn mainCityBtn areaBtn resBtn build_team_btn fightBtn rightMainCityBtn";
		// The order of these names is the order in the expected text. Here activeInTree is used,
		// as a control can also be hidden through its parent, and a missing node counts as not
		// shown.
		const shown = names
			.split(" ")
			.filter((name) => hud.search(name)?.activeInTree);
		expect(shown.join(" ")).toBe(offered);
		game.view(V.MENU_VIEW);
		// The HUD is already open. The state AREA would show resBtn, yet the check expects what
		// the first state offered, so showing the HUD again must not change its controls. The
		// undefined state at level 8 proves it: resBtn stays hidden.
		app.ui.show(V.MENU_VIEW, ViewShowType.PUSH, null, MenuStateEnum.AREA);
		expect(hud.search("resBtn")?.activeInTree).toBe(offered.includes("resBtn"));
	},
);

test("leads home from the world map, though the city asks for the HUD only when it was left", async () => {
	game = await TestGame.enter({ level: 30 });
	// REPLACE_ALL clears the city away first, and the HUD is then shown without a state, so it has
	// to recognise the world map by itself.
	app.ui.show(V.WORLD_MAP_VIEW, ViewShowType.REPLACE_ALL);
	app.ui.show(V.MENU_VIEW);
	await game.pass(2000);
	hud = game.view(V.MENU_VIEW).node;
	await game.tap(hud.need("leftBottomBar/mainCityBtn"));
	expect(app.ui.getView(V.WORLD_MAP_VIEW)).toBeUndefined();
});

test("a way that leads to the map on the screen leaves the HUD there", async () => {
	await enter(60);
	const { AREA_RESOURCE_VIEW, MENU_VIEW } = V;
	// The second round asks for the map that is already on the screen. REPLACE_ALL must not take
	// the HUD away without bringing it back.
	for (let visit = 0; visit < 2; visit++) {
		app.ui.show(AREA_RESOURCE_VIEW, ViewShowType.REPLACE_ALL, null, 1);
		await game.pass(1000);
		expect(app.ui.getView(MENU_VIEW)).toBeDefined();
	}
});

test("the eye leaves the map alone, and brings back what was open", async () => {
	await enter(30);
	const isListOpen = () => isOpen(V.BUILD_TEAM_VIEW);
	await game.tap(hud.need("leftBottomBar/build_team_btn"));
	await game.tap(hud.need("eyeBtn"));
	// Looks at the HUD's direct children, of which the eye must be the only active one, or the
	// player couldn't bring the rest back.
	const left = hud.nodes.filter(({ active }) => active);
	expect(left.map(({ label }) => label)).toEqual(["eyeBtn"]);
	// IS_EYE is false while the interface is hidden. The list of build queues closes with it, and
	// the second tap has to open it again.
	expect([isListOpen(), CommonConfig.IS_EYE]).toEqual([false, false]);
	await game.tap(hud.need("eyeBtn"));
	expect([isListOpen(), CommonConfig.IS_EYE]).toEqual([true, true]);
});

test("the eye brings a push gift that came while it was off", async () => {
	game = await TestGame.enter({ level: 30 });
	await game.open(V.MAIN_CITY_VIEW);
	hud = game.view(V.MENU_VIEW).node;
	await game.tap(hud.need("eyeBtn"));
	const { curPushGiftMap } = app.role.activity;
	// It ends 60 seconds from now, so it is still running when the eye is turned on again.
	const gift = { giftId: 1, time: clock.serverUTCTime + 60 };
	curPushGiftMap.set(PUSH_GIFT_TYPE.LEVEL, [gift as never]);
	// Sent while the HUD's parts are hidden; the second tap on the eye must make up for it without
	// another event.
	events.emit(EventEnum.PUSH_GIFT_INFO, curPushGiftMap);
	await game.tap(hud.need("eyeBtn"));
	expect(hud.need("pushGiftPosNode").search("level")?.activeInTree).toBe(true);
});

test("the city shows a push gift that the server has offered while a window was open, until its activity is closed", async () => {
	game = await TestGame.enter({ level: 30 });
	await game.open(V.MAIN_CITY_VIEW);
	await game.open(V.ALL_MAIL_VIEW);
	const { ruler } = app.role.activity.getActivityInfo(
		ACTIVITY_TYPE.PUSH_GIFT,
	) as { ruler: { giftId: number }[] };
	// Taken from the activity's own rules, so that the id in the message is one the client can
	// look up.
	const giftId = ruler[0]?.giftId ?? 0;
	game.role.send(P.S_2_C_ACTIVITY_PUSH_GIFT_INFO, {
		pushGift: [{ id: giftId, startTime: clock.serverUTCTime, count: 0 }],
	});
	// The message arrives while the mail window is open; the gift has to appear once that window
	// has gone.
	await game.pass(100);
	app.ui.hide(V.ALL_MAIL_VIEW);
	await game.pass(500);
	hud = game.view(V.MENU_VIEW).node;
	const gift = hud.need("pushGiftPosNode").search("rule");
	expect(gift?.activeInTree).toBe(true);
	// The value -1 closes the activity although its end time lies a day ahead.
	await run(ACTIVITY_TYPE.PUSH_GIFT, -1);
	expect(gift?.activeInTree).toBe(false);
});

test("a task that the player has folded away stays so when it is done", async () => {
	await enter(1);
	const strip = hud.need("leftTopBar/new_task_tips");
	// The strip stands at x 76 when unfolded and at -250 when folded away.
	expect([strip.part("task_name", Label).text, strip.x]).toEqual([
		"主城升至3级",
		76,
	]);
	await game.tap(hud.need("leftTopBar/task_right_arrow"));
	// The task asks for city level 3. The level is set on the server's side alone, and the time
	// that follows lets the client learn of it.
	game.role.saved.level = 3;
	await game.pass(1500);
	// The reward tip is lit, but the strip has stayed where the player put it.
	expect([strip.x, strip.need("reward_tip").active]).toEqual([-250, true]);
	await game.tap(hud.need("leftTopBar/task_left_arrow"));
	// Read just before the tap, so the difference of 1200 comes from the reward alone.
	const { money } = app.role;
	await game.tap(strip);
	expect(app.role.money).toBe(money + 1200);
});

/** All tasks of the first chapter are done. */
async function finishChapter(): Promise<void> {
	await enter(30);
	const { taskSection } = app.staticData;
	const chapter = needed(taskSection.getSelectionById(1));
	// As many tasks are finished as the chapter has, and the list of open ones is empty. What is
	// left for a tap on the strip is the chapter's own reward.
	game.role.send(P.S_2_C_CHAPTER_TASK_LOAD_INFO, {
		chapter_id: 1,
		chapter_status: NewTaskRewardEnum.FINISH,
		finish_num: taskSection.getTaskCountBySection(chapter),
		task_ary: [],
	});
	await game.pass(1000);
}

test("a second tap for a chapter's reward waits for the first, and shows no second picture", async () => {
	await finishChapter();
	// The answer takes 1.5 seconds, which leaves the first request under way when the second tap
	// comes.
	game.world.deedDelay = 1500;
	const strip = hud.need("leftTopBar/new_task_tips");
	const show = vi.spyOn(app.ui, "showScreenAnim");
	const send = vi.spyOn(Connection.get(), "send");
	const sent = () =>
		send.mock.calls.filter(([id]) => id === P.C_2_S_CHAPTER_TASK_DRAW_REWARD);
	await game.tap(strip);
	// drawChapter sends its request when the picture has ended, so the test waits for it in small
	// steps before the second tap.
	while (!sent().length) await game.pass(100);
	await game.tap(strip);
	expect(game.toasts).toContain(WAIT);
	await game.pass(3000);
	// Reads one picture and one request, after enough time for a second of either to have come.
	expect([show.mock.calls.length, sent().length]).toEqual([1, 1]);
});

test("a chapter's reward that the server doesn't answer is told of, though a picture came before the request", async () => {
	await finishChapter();
	refuse(game, P.C_2_S_CHAPTER_TASK_DRAW_REWARD);
	await game.tap(hud.need("leftTopBar/new_task_tips"));
	// Has to cover the picture, which comes before the request, and then the wait for an answer
	// that doesn't come.
	await game.pass(7000);
	expect(game.toasts).toContain(UNCONFIRMED);
});

test("what the list of build queues covers in part makes way for it, and comes back", async () => {
	await enter(30);
	const strip = hud.need("leftTopBar/new_task_tips");
	const arrow = hud.need("leftTopBar/task_right_arrow");
	const gifts = hud.need("pushGiftPosNode");
	const tasks = hud.need("leftTopBar/task_btn");
	// In this order: the task button, the unfolded strip, the arrow that folds it, and the place
	// of the push gifts.
	const isThere = () => [tasks.active, strip.x > 0, arrow.active, gifts.active];
	await game.pass(1000);
	await game.tap(hud.need("leftBottomBar/build_team_btn"));
	// The event and the two taps, off and on again, are occasions to show the controls anew. None
	// of them may do so while the list covers them.
	events.emit(EventEnum.NEW_TASK_UPDATE);
	for (let tap = 0; tap < 2; tap++) await game.tap(hud.need("eyeBtn"));
	await game.pass(1000);
	expect(isThere()).toEqual([false, false, false, false]);
	events.emit(EventEnum.BUILD_TEAM_VIEW_CHANGE);
	await game.pass(1000);
	expect(isThere()).toEqual([true, true, true, true]);
});

test("new mail lights its button until the player looks at it", async () => {
	await enter(10);
	const point = hud.need("leftTopBar/email_btn/redPoint");
	expect(point.active).toBe(true);
	await game.open(V.ALL_MAIL_VIEW);
	expect(point.active).toBe(false);
	const { MAIL_TYPE_SYSTEM: type } = MAIL_TYPE;
	// Puts a letter into the role's box on the server's side, after the earlier look has put out
	// the light.
	post(game.role, { type, from: "", title: "", content: "" });
	await game.pass(100);
	expect(point.active).toBe(true);
});

test("the fight power shows whenever the server tells it", async () => {
	await enter(10);
	const record = powerRecord(game.role);
	// One more than the real value, so the label can't already show it by chance. The other values
	// are sent unchanged.
	const allPowerVal = powerOf(game.role) + 1;
	game.role.sendAll({ ...record, values: { ...record.values, allPowerVal } });
	await game.pass(100);
	const label = hud.need("leftTopBar").part("fight_label", Label);
	expect(Number(label.text)).toBe(allPowerVal);
});

test("a compensation comes by mail, and waits in the city until it is drawn", async () => {
	await enter(10);
	game.world.game.codes.get("SORRY")?.(game.world.game);
	await game.pass(100);
	// Counts the letters in the sandbox's store by their title, whether or not the client has
	// heard of them.
	const letters = () =>
		mail.of(game.role).letters.filter(({ title }) => title === "致歉补偿");
	expect(letters()).toHaveLength(1);

	// The offer in the city is looked for after a new login, so it has to come from what the
	// server keeps.
	await game.logInAgain();
	hud = await game.open(V.MENU_VIEW);
	const gold = game.role.amount(Kind.GOLD);
	await game.tap(button("btnCompensation"));
	expect(app.role.gold).toBe(gold + 100);
	expect(look("btnCompensation")).toBe("hidden");
	// Drawing it in the city must not produce a second letter.
	expect(letters()).toHaveLength(1);
});

test("a tap on a button whose offer has ended before the player's eyes is left to the server and its window", async () => {
	await enter(81);
	const now = clock.serverUTCTime;
	app.role.compensationInfo = { deadline: now + 2 } as never;
	// Hiding and showing the HUD makes it take in the new deadline.
	app.ui.checkDoMainCityShow(false);
	app.ui.checkDoMainCityShow(true);
	// Goes past the deadline of two seconds while the button is still there to be tapped.
	await game.pass(4000);
	const sent = vi.spyOn(Connection.get(), "send");
	await game.tap(button("btnCompensation"));
	// The client sends the request even after the deadline, and leaves the answer to the server.
	expect(sent).toHaveBeenCalledWith(P.C_2_S_GlOBAL_COMPENSATION_DRAW, {});
	app.role.competition.status = 0;
	await game.tap(button("btnCompetition"));
	expect(isOpen(V.COMPETITION_VIEW)).toBe(true);
});

test("one contest is on offer at a time, also when the day changes before the player's eyes", async () => {
	await enter(ELDER.level);
	const buttons = ["btnCompetition", "btnCompetitionKuafu"];
	const offered: string[] = [];
	for (let day = 0; day < 4; day++) {
		// With one button on offer the entry is its name. Two would give a joined text and none an
		// empty one, and either would spoil the comparison of the sets.
		offered.push(buttons.filter((one) => look(one) !== "hidden").join());
		await game.skip(24 * 3_600_000);
	}
	expect(new Set(offered)).toEqual(new Set(buttons));
});

test("the reward of a VIP level is told in full", async () => {
	game = await TestGame.enter(ELDER);
	hud = await game.open(V.MENU_VIEW);
	await game.tap(button("btnVipReward"));
	const told: string[] = [];
	// Toasts come and go, so they are collected in four rounds three seconds apart. A toast caught
	// twice does no harm, as arrayContaining ignores repeats.
	for (let i = 0; i < 4; i++) {
		told.push(...game.toasts.map((toast) => toast.replace(/<.*?>/g, "")));
		await game.pass(3000);
	}
	expect(told).toEqual(
		expect.arrayContaining(["军令*55", "通用技能书*50", "点将令*10"]),
	);
	expect(look("btnVipReward")).toBe("hidden");
});

test("military orders can be bought as often as the day allows", async () => {
	await enter(10);
	const { gold, militaryOrder } = app.role;
	const buy = async () => {
		await game.tap(hud.need("leftTopBar/military_node"));
		await game.confirm();
	};
	// Three purchases bring 60 orders for 100 gold altogether.
	for (let i = 0; i < 3; i++) await buy();
	expect(app.role.militaryOrder).toBe(militaryOrder + 60);
	expect(app.role.gold).toBe(gold - 100);
	// No confirmation follows, because the day's purchases are used up and a toast comes instead.
	await game.tap(hud.need("leftTopBar/military_node"));
	expect(game.toasts).toContain("今日购买军令的次数已用完");

	await game.skip(86_400_000);
	await game.pass(1000);
	// On the next day buying works again and adds 20 orders, from 60 to 80 above the start.
	await buy();
	expect(app.role.militaryOrder).toBe(militaryOrder + 80);
});

test("the lord's skill makes room for more military orders, up to a limit", async () => {
	await enter(1);
	const skills = (...points: number[]) => {
		// Replaces the whole skill list. The entry with effect_type 40 is there to prove that its
		// 9 points aren't counted.
		game.role.send(P.S_2_C_MASTER_LOAD_ALL_INFO, {
			charac_level: 1,
			master_level: 1,
			exp: 0,
			point_num: 0,
			point_ary: [0, 0, 0, 0, 0],
			skill_info_ary: [
				{ skill_type: 1, effect_type: 40, point: 9 },
				...points.map((point) => ({ skill_type: 1, effect_type: 41, point })),
			],
		});
		return game.pass(100).then(mostOrders);
	};
	expect(mostOrders()).toBe(100);
	expect(await skills(300)).toBe(1000);
	// The points of both entries are added first, 300 + 400 = 700; the cap then stops at 2000.
	expect(await skills(300, 400)).toBe(2000);
	// Orders held and the cap stand in one label, so it must follow a change of the skills too.
	const shown = hud.part("leftTopBar/military_count", Label).text;
	expect(shown).toBe("100/2000");
});
