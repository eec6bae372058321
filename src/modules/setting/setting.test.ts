/*
 * Plays the settings popup in a new game for each test, with a player of level 60. The tests tap
 * buttons, sliders and toggles and compare what these show with the local store, the sound engine,
 * the role and the sandbox server. Runtime, local store and config are shared between the games,
 * so they are put back after each test. The last test needs no popup: it compares the questions
 * used in the sources with those that the settings list.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { MavoConfig } from "#core/config/MavoConfig";
import { VolumeTypeEnum } from "#core/config/VolumeTypeEnum";
import { MainCityLockEnum } from "#core/enum/BuildEnum";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import {
	SettingOpTypeEnum as Key,
	SettingGroupEnum,
} from "#core/enum/SettingEnum";
import { ASSISTANT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { restoreSettings, setVolume } from "#core/manager/playerSettings";
import type { SceneNode } from "#engine/SceneNode";
import { Slider } from "#engine/Slider";
import { sound } from "#engine/Sound";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { localStore } from "#framework/LocalStore";
import { runtime } from "#framework/runtime";
import { Login } from "#login/Login";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { assistant } from "#sandbox/server/features/assistant";
import { readSources, uses } from "../../../tools/check/sources";
import { TestGame } from "../../../tools/test/TestGame";
import { SettingGroupView } from "./SettingGroupView";
import type { SettingView } from "./SettingView";
import { SPENDING_QUESTIONS } from "./spendingQuestions";

let game: TestGame;

beforeEach(async () => {
	game = await TestGame.enter({ level: 60 });
});
afterEach(() => {
	runtime.pose();
	app.server.isSmallEndpoint = false;
	for (const key of [...Object.values(Key), ...Object.values(VolumeTypeEnum)])
		localStore.remove(key);
	// Has to come last: it applies what is stored, and the keys have just been removed, so sound
	// and config go back to their defaults.
	restoreSettings();
});

const groupsOf = (view: SceneNode) =>
	view.all(SettingGroupView).map(({ info }) => info.id);

/**
 * The panel is only created when its group is first chosen, so it can't be looked up before the
 * tap.
 */
async function openGroup(id: SettingGroupEnum, panel: string) {
	const view = await game.open(V.SETTING_VIEW);
	await game.tap(view.need(`bg/groups/group${id}`));
	return view.need(`bg/panel/${panel}`);
}

const openOther = () => openGroup(SettingGroupEnum.OTHER, "other_panel");

test("a page offers no account group, and shows the way out if it logs in itself", async () => {
	const { AUDIO, CONSUME, OTHER } = SettingGroupEnum;
	app.server.platform = ChannelEnum.PC;
	const view = await game.open(V.SETTING_VIEW);
	expect(groupsOf(view)).toEqual([AUDIO, CONSUME, OTHER]);
	// Nothing has been tapped yet: the view has chosen its first group by itself.
	expect(view.need("bg/panel/audio_panel").active).toBe(true);
	const changes: string[] = [];
	// This login calls back at once, so the test sees the account being forgotten without leaving
	// the game.
	app.login = {
		logOut: (then: () => void) => then(),
		forgetAccount: () => changes.push("account"),
	} as unknown as typeof app.login;
	await game.tap(view.need("bg/ways/btn_account"));
	expect(changes).toEqual(["account"]);
});

test("around the small endpoint its app changes the account", async () => {
	const posts: string[] = [];
	app.login = new Login();
	app.server.isSmallEndpoint = true;
	// Poses as a browser inside an app and records the names of the messages that the page posts
	// to that app.
	runtime.pose({
		kind: "browser",
		os: "ios",
		post: (name) => posts.push(name),
	});
	const view = await game.open(V.SETTING_VIEW);
	// This is a browser too, but the small endpoint keeps its account group. As the first group it
	// is open from the start, so its button can be tapped right away.
	expect(groupsOf(view)[0]).toBe(SettingGroupEnum.ACCOUNT);
	await game.tap(view.need("bg/panel/account_panel/ways/btn_account"));
	expect(posts).toEqual(["miniClientSwitchAccount"]);
});

test("two changes of the group at once: the second is refused", async () => {
	const node = await game.open(V.SETTING_VIEW);
	const view = game.view(V.SETTING_VIEW) as SettingView;
	// Without an account group the first two buttons are those of audio and consume.
	const [audio, consume] = node.all(SettingGroupView);
	const choose = (button = audio) => button && view.onGroupChoose(button);
	// Both choices fall on the same moment of the game's clock, so the first one goes through and
	// the second comes too early.
	expect([choose(consume), choose(audio)]).toEqual([true, false]);
	// The refused choice must not have switched the panel either.
	expect(node.need("bg/panel/consume_panel").active).toBe(true);
	// Exactly the pause: a choice is refused before the last change plus 2, no longer at it.
	game.world.time.pass(2);
	expect(choose(audio)).toBe(true);
});

test("volumes and skipped battles outlast the page", async () => {
	const view = await game.open(V.SETTING_VIEW);
	const slider = view.need(`bg/panel/audio_panel/${VolumeTypeEnum.BG}/slider`);
	// A tap on the slider's node sets it to about its middle, hence the 0.5 below.
	await game.tap(slider);
	expect(sound.bgVolume).toBeCloseTo(0.5);
	setVolume(VolumeTypeEnum.EFFECT, 0);
	// Written straight to the store, so the running config learns of it only through
	// restoreSettings.
	localStore.set(Key.SKIP_BATTLE_REPORT, 1);
	// Sets the engine to full volume past the settings, as if the page had been loaded anew. What
	// is heard afterwards can only come from the store.
	Object.assign(sound, { bgVolume: 1, effectVolume: 1 });
	restoreSettings();
	expect(sound.bgVolume).toBeCloseTo(slider.get(Slider)?.progress ?? 0);
	expect([sound.effectVolume, MavoConfig.IS_FILTER_REPORT]).toEqual([0, true]);
});

test("only the map's own scale is on until the player says otherwise", async () => {
	const panel = await openOther();
	const on = Object.values(Key).filter(
		(key) => panel.part(`${key}/toggle`, Toggle).isOn,
	);
	expect(on).toEqual([Key.CAMERA_SCALE_MIN]);
	await game.tap(panel.need(`${Key.CAMERA_SCALE_MIN}/toggle`));
	// The second argument is what get returns if nothing is stored. With 1 there, a 0 proves that
	// the tap was saved.
	expect(localStore.get(Key.CAMERA_SCALE_MIN, 1)).toBe(0);
});

test("the lock of the main city follows the server, not the finger", async () => {
	const panel = await openOther();
	const toggle = panel.part(`${Key.LOCK_MAIN_CITY}/toggle`, Toggle);
	await game.tap(toggle.node);
	// Nothing is sent here, so no event from the server can set the toggle back; the view has to
	// do so itself.
	await game.cancel();
	// The fallback is the opposite of the expected value here and below, so a missing entry would
	// fail the test.
	expect([toggle.isOn, localStore.get(Key.LOCK_MAIN_CITY, 1)]).toEqual([
		false,
		0,
	]);
	await game.tap(toggle.node);
	await game.confirm();
	expect(app.role.mainCity.getCityLockEnum()).toBe(MainCityLockEnum.LOCKING);
	expect([toggle.isOn, localStore.get(Key.LOCK_MAIN_CITY, 0)]).toEqual([
		true,
		1,
	]);
});

test("confirming the lock twice doesn't begin to unlock", async () => {
	const panel = await openOther();
	const { node } = panel.part(`${Key.LOCK_MAIN_CITY}/toggle`, Toggle);
	const state = () => app.role.mainCity.getCityLockEnum();
	const question = () => game.view(V.MESSAGE_BOX_VIEW).contentStr;
	await game.tap(node);
	// Remembers the text asked while the city is still unlocked, to compare it with the one after
	// the confirmation.
	const asked = question();
	// Locks the city behind the open box, as a second confirmation would. The question on the
	// screen then no longer fits the state.
	send(P.C_2_S_MAIN_CITY_LOCK, {});
	// Gives the server's answer time to reach the role before the old question is confirmed.
	await game.pass(700);
	await game.confirm();
	expect(state()).toBe(MainCityLockEnum.LOCKING);
	// Instead of sending the request, the box has gone on to the question for the new state.
	expect(question()).not.toBe(asked);
});

test("the hidden VIP level goes with the role", async () => {
	const heard: number[] = [];
	// The array collects the values and is also the target of the listener, so offTarget can
	// remove it by the same object.
	events.on(EventEnum.UPDATE_VIP_BTN, (hidden) => heard.push(hidden), heard);
	const panel = await openOther();
	await game.tap(panel.need(`${Key.HIDE_VIP_LVL}/toggle`));
	events.offTarget(heard);
	expect(heard).toEqual([1]);
	// Looks at the sandbox server's record rather than the client's, which shows that the choice
	// was really sent.
	const stored = JSON.parse(assistant.of(game.role).settings);
	expect(stored[ASSISTANT_TYPE.HIDE_VIP_LVL].cfg).toEqual({ s0: 1 });
});

test("questions about spending are switched off singly or together", async () => {
	const { BUILD_COLD_DOWN, BUY_ARMY_TOKEN } = ConsumeTipEnum;
	const panel = await openGroup(SettingGroupEnum.CONSUME, "consume_panel");
	// True means that the question is no longer asked, the opposite of what its toggle shows.
	const silenced = () =>
		[BUILD_COLD_DOWN, BUY_ARMY_TOKEN].map((kind) =>
			app.role.tipSetting.getResult(kind),
		);
	const header = panel.part("header/toggle", Toggle);
	await game.tap(panel.need("list/content/listItem0/toggle"));
	// The first row belongs to BUILD_COLD_DOWN. One silenced question is enough to turn the header
	// off, although the other is still asked.
	expect([silenced(), header.isOn]).toEqual([[true, false], false]);
	// The header is off by now, so this tap turns it on and has all questions asked again; the
	// next one silences them together.
	await game.tap(header.node);
	expect(silenced()).toEqual([false, false]);
	await game.tap(header.node);
	expect(silenced()).toEqual([true, true]);
});

test("whatever question can be switched off is listed, so that it can be switched on again", () => {
	const listed = new Set<number>(SPENDING_QUESTIONS.map(([kind]) => kind));
	const kinds: Readonly<Record<string, number>> = ConsumeTipEnum;
	// Collects the member names written after ConsumeTipEnum or Tip anywhere under src, so a
	// question used in new code is found without changing this test.
	const asked = uses(readSources("src"), /\b(?:ConsumeTipEnum|Tip)\.(\w+)/g);
	// A name that the enum doesn't know counts as -1 and is passed over like the negative members.
	// Any other kind has to be listed.
	const missing = asked.filter(
		({ name }) => (kinds[name] ?? -1) >= 0 && !listed.has(kinds[name] ?? -1),
	);
	expect(missing).toEqual([]);
});
