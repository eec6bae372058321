/*
 * Plays the soldier views through taps on a running client with a sandbox server, and checks what
 * the player sees. enter() starts a game and fills the shared variables, so each test calls it
 * first. Delays and withheld answers on `game.world` create the late and lost replies, and
 * game.pass() or game.skip() moves time on. After each test the soldiers in the client are
 * compared with the server's records, so a test must leave both sides equal.
 */
import { afterEach, expect, it } from "vitest";
import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralUpdateEnum } from "#core/enum/GeneralEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { RowFrame } from "#core/look/RowFrame";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { memberOf } from "#sandbox/server/features/generals/roster";
import { recordOf } from "#sandbox/server/features/generals/values";
import type { NewRole } from "#sandbox/server/Game";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { WAIT } from "#utils/refusal";
import { rowOf, textOf } from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";
import { soldierRow } from "./SoldierCard";

let game: TestGame;
let tab: SceneNode;
let panel: SceneNode;
/** The general who is selected when the tab opens. */
let general: GeneralData;

/**
 * The order matters: the role's generals can be read only once the game has been entered, and the
 * panel is found inside the opened tab.
 */
async function enter(who: Partial<NewRole>) {
	game = await TestGame.enter(who);
	tab = (await game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL)).need("body");
	panel = tab.need("nodeSoldierInfo");
	general = app.role.general.allGenerals[0] as GeneralData;
}

const press = (button: string) =>
	game.tap(panel.need(`noCommandNode/${button}`));
const toasts = () => game.toasts.join();

/** Whatever was done, the client's soldiers are the server's. */
afterEach(() => {
	// A general whom the server does not know has no record, so the comparison fails for him as
	// well. The field's name is passed on to show which of the four differs.
	for (const own of app.role.general.allGenerals) {
		const member = memberOf(game.role, own.id);
		const record = member && recordOf(game.role, member);
		for (const field of [
			"soldier_id_1",
			"soldier_id_2",
			"battle_soldier_id",
			"lock_soldier_id",
		] as const)
			expect(own[field], field).toBe(record?.[field]);
	}
});

it("changes the battle soldier, and transfers only the general who was asked for", async () => {
	await enter({ level: 25 });
	await game.tap(panel.need("selecteNode/1"));
	expect(general.battle_soldier_id).toBe(general.soldier_id_2);
	expect(toasts()).toContain("出战兵种已更换");
	await press("resetBtn");
	expect(toasts()).toContain("士兵首次转职后才能改编");
	expect(rowOf(tab, general.id).need("redPoint").active).toBe(true);

	// Time passes so that the earlier notice is gone; its text must not be among the toasts
	// further down.
	await game.pass(5000);
	game.world.delay = 1000;
	await press("transferBtn");
	// Another general is selected while the answer is still 1000 ms away. It must change the first
	// general's soldiers but leave the panel on the second.
	await game.tap(rowOf(tab, 519));
	const shown = textOf(panel, "nameLb");
	await game.pass(3500);
	game.world.delay = 0;
	expect(soldierRow(general.battle_soldier_id)?.level).toBe(1);
	expect(textOf(panel, "nameLb")).toBe(shown);
	expect(toasts()).not.toContain("出战兵种已更换");
	expect(rowOf(tab, general.id).need("redPoint").active).toBe(false);

	await game.tap(rowOf(tab, general.id));
	await press("transferBtn");
	// The soldiers are now at level 1, so transferOf() takes the second rule and its warning,
	// which asks for level 40 while the general was entered at 25.
	expect(toasts()).toContain("武将达到40级后才能转职");
});

it("tells of no other battle soldier when a transfer has brought him", async () => {
	await enter({ level: 25 });
	// Sends the client a new battle soldier that no tap has asked for, without touching the
	// server's own record.
	const tell = async (value: number) => {
		const { id: general_id } = general;
		const type = GeneralUpdateEnum.BATTLE_SOLDIER;
		game.role.send(P.S_2_C_UPDATE_GENARALINFO, {
			values: [{ general_id, type, value }],
		});
		await game.pass(100);
	};
	const { battle_soldier_id: before } = general;
	await tell(before + 1);
	expect(toasts()).toBe("");
	// The old value is told again because the server's record never changed, and the comparison
	// after the test would fail otherwise.
	await tell(before);
});

it("waits for word of the battle soldier, whatever else is told of the general meanwhile", async () => {
	await enter({ level: 25 });
	// The answer to the tap comes after 1500 ms. Word of the experience arrives before it and must
	// not be taken for the answer: at 500 ms there is no notice, and after 1000 ms more there is
	// one.
	game.world.deedDelay = 1500;
	await game.tap(panel.need("selecteNode/1"));
	const { id: general_id } = general;
	const type = GeneralUpdateEnum.EXP;
	// The experience is sent with the value that it already has, so the message changes nothing by
	// itself.
	game.role.send(P.S_2_C_UPDATE_GENARALINFO, {
		values: [{ general_id, type, value: general.current_exp }],
	});
	await game.pass(500);
	expect(toasts()).toBe("");
	await game.pass(1000);
	expect(toasts()).toBe("出战兵种已更换");
});

it("asks before a later transfer, and tells what is missing", async () => {
	await enter(VETERAN);
	await press("transferBtn");
	// What is missing is told only after the player has confirmed, as the conditions are checked
	// when the confirmed action runs.
	await game.confirm();
	expect(toasts()).toContain("武将转生次数不足");
	await game.tap(panel.need("commandBtn"));
	expect(toasts()).toContain("主城达到210级后可统领精锐");
});

it("rebuilds for 80 gold more around a locked soldier, and takes the new pair over", async () => {
	await enter(ELDER);
	// The second soldier is made the battle soldier, so that the panel's name shows later whether
	// the takeover has reached it.
	await game.tap(panel.need("selecteNode/1"));
	const [first, second] = [general.soldier_id_1, general.soldier_id_2];
	await press("resetBtn");
	const frame = game.view(V.GENERAL_SOLDIER_RESET_VIEW).node.need("bg");
	// Nothing has been drawn yet, so there is no pair to take over.
	await game.tap(frame.need("replaceBtn"));
	expect(toasts()).toContain("没有可替换");

	await game.tap(frame.need("leftNode/lockTc/toggle1"));
	// The toggle stays off while the question is open and turns on only with the server's answer.
	expect(frame.need("leftNode/lockTc/toggle1/on").active).toBe(false);
	await game.confirm();
	expect(frame.need("leftNode/lockTc/toggle1/on").active).toBe(true);
	// The second soldier is tapped to be read, and must still be the chosen one after the redraws
	// that follow.
	const read = frame.need("leftNode/pair/soldier/1");
	await game.tap(read);
	// On a new day all generals are loaded anew.
	await game.skip(86_400_000);
	const { gold } = app.role;
	await game.tap(frame.need("resetBtn"));
	await game.confirm();
	// The draw may have brought a new skin, whose view would lie over the popup.
	app.ui.hide(V.GENERAL_GET_SKIN_VIEW);
	await game.pass(700);
	// With one soldier locked the draw costs 80 gold and still uses up a free one, from 3 to 2.
	expect([gold - app.role.gold, app.role.general.isRebuildSoldierFree]).toEqual(
		[80, 2],
	);
	expect(read.need("on").active).toBe(true);

	await game.tap(frame.need("replaceBtn"));
	// The locked soldier keeps his place, and only the other is exchanged.
	expect(general.soldier_id_1).toBe(first);
	expect(general.soldier_id_2).not.toBe(second);
	expect(textOf(panel, "nameLb")).toBe(soldierRow(general.soldier_id_2)?.name);

	// Unlocking needs no confirmation. The next draw takes the count from 2 to 1, and the new day
	// brings it back to 3.
	await game.tap(frame.need("leftNode/lockTc/toggle1"));
	await game.tap(frame.need("resetBtn"));
	await game.confirm();
	app.ui.hide(V.GENERAL_GET_SKIN_VIEW);
	expect(textOf(frame, "free")).toBe("免费次数 1");
	await game.skip(86_400_000);
	expect(textOf(frame, "free")).toBe("免费次数 3");
});

it("pays for one rebuild while its answer is late, and says so", async () => {
	await enter(ELDER);
	const frame = (await game.open(V.GENERAL_SOLDIER_RESET_VIEW, general)).need(
		"bg",
	);
	// A lock makes the draw cost gold, so that a second payment would show.
	await game.tap(frame.need("leftNode/lockTc/toggle1"));
	await game.confirm();
	// Gold is read on the server's side, because the client hears of the payment only with the
	// late answer.
	const gold = game.role.amount(Kind.GOLD);
	game.world.delay = 7000;
	await game.tap(frame.need("resetBtn"));
	await game.confirm();
	// The second tap comes while the first request is still open. Only 80 gold may be gone, and
	// the player is told to wait.
	await game.tap(frame.need("resetBtn"));
	await game.pass(PATIENCE);
	expect(gold - game.role.amount(Kind.GOLD)).toBe(80);
	expect(toasts()).toContain(WAIT);
});

it("reinforces a soldier twice, and leads to the sources of a short material", async () => {
	await enter(ELDER);
	await press("intensifyBtn");
	const info = game.view(V.GENERAL_INTENSIFY_VIEW).node.need("bg/infoNode");
	const button = info.need("intensifyBtn");
	const { reinforceSoldier } = app.staticData;
	const chain = reinforceSoldier.getAllSoldierId(general.battle_soldier_id);
	// The soldier two steps ahead cannot be reached directly, so the button must open no question
	// until the next one is chosen.
	await game.tap(info.need("nodeSoldier2/nameLb"));
	await game.tap(button);
	expect(app.ui.getView(V.MESSAGE_BOX_VIEW)).toBeFalsy();
	await game.tap(info.need("nodeSoldier1/nameLb"));
	await game.tap(button);
	await game.confirm();
	expect(general.battle_soldier_id).toBe(chain[1]);

	// Takes the third material that the next reinforcement needs, with all that the role has of
	// it, so that paying it away leaves none.
	const id =
		reinforceSoldier.getReinforcedByOriId(chain[1] ?? 0)?.Item[2]?.ident ?? 0;
	const stock = {
		type: Kind.MATERIAL,
		id,
		num: game.role.amount(Kind.MATERIAL, id),
	};
	game.role.pay(stock);
	// Gives the client time to hear of the changed stock before the button is tapped.
	await game.pass(700);
	await game.tap(button);
	// With the material short, the tap opens the view of its sources in place of the question.
	game.view(V.ITEM_WAY_VIEW).disposeSelf();
	game.role.gain(stock);
	await game.pass(700);
	await game.tap(button);
	await game.confirm();
	// After the second step the chain is at its end: the button is gone and the finished mark
	// stands there.
	expect(textOf(panel, "nameLb")).toBe(soldierRow(chain[2] ?? 0)?.name);
	expect([button.active, info.need("spIntensifyOK").active]).toEqual([
		false,
		true,
	]);
});

it("shows that a soldier was reinforced when no answer has told it", async () => {
	await enter(ELDER);
	await press("intensifyBtn");
	const info = game.view(V.GENERAL_INTENSIFY_VIEW).node.need("bg/infoNode");
	const name = textOf(info, "nodeSoldier0/nameLb");
	// The server reinforces the soldier but its answer never arrives. Before the patience runs out
	// nothing is marked as done; afterwards the view shows the result all the same.
	game.world.withhold(P.S_2_C_REINFORCED_SOLDIER);
	await game.tap(info.need("intensifyBtn"));
	await game.confirm();
	expect(info.need("nodeSoldier1/spOKTips").active).toBe(false);
	await game.pass(PATIENCE);
	expect(textOf(info, "nodeSoldier0/nameLb")).toBe(name);
	expect(info.need("nodeSoldier1/spOKTips").active).toBe(true);
});

it("keeps the soldier who is selected while another one is reinforced", async () => {
	await enter(ELDER);
	await press("intensifyBtn");
	const view = game.view(V.GENERAL_INTENSIFY_VIEW).node;
	const info = view.need("bg/infoNode");
	game.world.delay = 2000;
	await game.tap(info.need("intensifyBtn"));
	await game.confirm();
	const rows = view.need("bg/listNode/list/content").nodes;
	// Finds a row that is not chosen, and taps it while the reinforcement is under way for 2000
	// ms. The late answer brings its notice but must not move the selection back.
	const other = rows.find((row) => !row.get(RowFrame)?.isChosen);
	await game.tap(other ?? view);
	const name = textOf(info, "nodeSoldier0/nameLb");
	await game.pass(2500);
	expect(toasts()).toContain(lang("general.Reinforced.sucess"));
	expect(textOf(info, "nodeSoldier0/nameLb")).toBe(name);
});

it("puts a skin on its soldier and takes it off, also when the list is closed before the answer", async () => {
	await enter(ELDER);
	general = app.role.general.getGeneralById(2017) as GeneralData;
	await game.tap(rowOf(tab, general.id));
	const plain = general.battle_soldier_id;
	await press("skinBtn");
	const view = game.view(V.GENERAL_SKIN_LIST_VIEW);
	const body = view.node.need("bg/body");
	// The fourth skin is not owned, so putting it on is refused. The first one is.
	await game.tap(body.need("listSv/content/listItem3"));
	await game.tap(body.need("activeBtn"));
	expect(toasts()).toContain("尚未获得");

	await game.tap(body.need("listSv/content/listItem0"));
	await game.tap(body.need("activeBtn"));
	// A worn skin is a soldier of its own, and its row points back to the plain soldier through
	// `connectSoldier`.
	expect(soldierRow(general.battle_soldier_id)?.connectSoldier).toBe(plain);
	expect(textOf(body, "activeBtn/text")).toBe("取消激活");
	game.world.delay = 1000;
	await game.tap(body.need("activeBtn"));
	// The list is closed while the answer is 1000 ms away; the panel behind it must still return
	// to the plain soldier.
	view.disposeSelf();
	await game.pass(3000);
	expect(textOf(panel, "nameLb")).toBe(soldierRow(plain)?.name);
});

it("reinforces a soldier who wears a skin, and lets him wear it again", async () => {
	await enter(ELDER);
	general = app.role.general.getGeneralById(2017) as GeneralData;
	await game.tap(rowOf(tab, general.id));
	const plain = general.battle_soldier_id;
	const [, reinforced] = app.staticData.reinforceSoldier.getAllSoldierId(plain);
	// Puts the skin on, or takes it off if he wears it, and returns the soldier to whom the worn
	// one is connected.
	const changeSkin = async () => {
		await press("skinBtn");
		const view = game.view(V.GENERAL_SKIN_LIST_VIEW);
		const body = view.node.need("bg/body");
		await game.tap(body.need("listSv/content/listItem0"));
		await game.tap(body.need("activeBtn"));
		view.disposeSelf();
		await game.pass(700);
		return soldierRow(general.battle_soldier_id)?.connectSoldier;
	};
	expect(await changeSkin()).toBe(plain);
	await press("intensifyBtn");
	const view = game.view(V.GENERAL_INTENSIFY_VIEW);
	await game.tap(view.node.need("bg/infoNode/intensifyBtn"));
	await game.confirm();
	view.disposeSelf();
	await game.pass(700);
	// Reinforcing leaves him as the reinforced soldier himself, no longer in the skin.
	expect(general.battle_soldier_id).toBe(reinforced);
	// The skin still points to the plain soldier, not to the reinforced one. Taking it off must
	// nevertheless give the reinforced soldier back.
	expect(await changeSkin()).toBe(plain);
	await changeSkin();
	expect(general.battle_soldier_id).toBe(reinforced);
});

// A rate is shown with two decimals, so 1.8 from the record reads "1.80". An empty record leaves
// the table's 1.47.
it.each([
	["its record has", { leader_atk: 1.8, attack_atk: 1.4 }, "1.80"],
	["the table has, where its record has none", {}, "1.47"],
])(
	"shows the elite troop that a general commands in place of his soldiers, with the rates that %s",
	async (_, rates, rate) => {
		await enter(ELDER);
		const troop = {
			soldier_id: 2,
			...rates,
			skill_list: [0, 1, 2].map((pos) => ({ pos, level: 2, skill_id: 0 })),
		};
		game.role.send(P.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, {
			soldierList: [troop],
		} as never);
		await game.pass(700);
		const commander = app.role.general.allGenerals[1] as GeneralData;
		// The id equals the troop's `soldier_id`, by which the troop is found. It is set in the
		// client alone, which the comparison after the test does not cover.
		commander.military_id = 2;
		await game.tap(rowOf(tab, commander.id));
		const shown = () => [
			textOf(panel, "nameLb"),
			textOf(panel, "infoNode/leaderAtkRate/lbVal"),
		];
		expect(shown()).toEqual(["陷阵营", rate]);

		// Tapping an ordinary soldier tells that the general commands a troop, but still shows
		// that soldier; tapping the commander's head brings the troop back.
		await game.tap(panel.need("selecteNode/1"));
		expect(toasts()).toContain("正在统领精锐");
		expect(shown()[0]).toBe(soldierRow(commander.soldier_id_2)?.name);
		await game.tap(panel.need("commandHead"));
		expect(shown()).toEqual(["陷阵营", rate]);
	},
);
