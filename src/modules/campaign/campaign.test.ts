/*
 * Plays campaigns through the real client against the sandbox server, and checks both what the
 * windows show and what the server has booked. A test begins a game, changes the server's role or
 * the behaviour of the connection where it needs to, taps nodes found by name, and lets game time
 * pass until answers have arrived. The helpers share the game that was begun last. The table at
 * the end needs no game: it calls the rules for the buttons before a fight directly.
 */
import { afterEach, describe, expect, it, vi } from "vitest";
import { MavoConfig } from "#core/config/MavoConfig";
import {
	CampaignNpcStateEnum,
	CampaignTypeEnum,
	NpcTypeEnum as Npc,
	SweepEndCauseEnum,
} from "#core/enum/CampaignEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { campaignMap } from "#sandbox/content/pack";
import { MAP, sitesOn } from "#sandbox/content/painter/places/maps/sites";
import { elite } from "#sandbox/server/features/campaigns/elite";
import { campaignFights } from "#sandbox/server/features/campaigns/fights";
import { hasWon } from "#sandbox/server/features/campaigns/progress";
import { coolDownList, startWait } from "#sandbox/server/features/coolDowns";
import { powerOf } from "#sandbox/server/features/generals/power";
import { lineUp } from "#sandbox/server/features/generals/roster";
import { orders as orderSales } from "#sandbox/server/features/orders";
import { reply } from "#sandbox/server/Reply";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { SOLDIERS } from "#sandbox/server/stocks";
import { lang } from "#static_data/lang";
import { CommonLogic } from "#utils/CommonLogic";
import { Goods } from "#utils/Goods";
import { Jumps } from "#utils/Jumps";
import { UNCONFIRMED, WAIT } from "#utils/refusal";
import { isOpen } from "#utils/ui";
import { reaches } from "../../../tools/test/reachable";
import { answerBy, refuse } from "../../../tools/test/refuse";
import { sendLate } from "../../../tools/test/sendLate";
import { TestGame } from "../../../tools/test/TestGame";
import { attackFoe } from "./attacks";
import { CopyItem } from "./CopyItem";
import { inStoryOrder } from "./campaignOrder";
import { FormationArmy } from "./FormationArmy";
import { firstSight } from "./firstSight";
import { dropsOf } from "./foeDrops";
import { mapNameOf } from "./pictures";
import { offerOf, type Situation } from "./preFightButtons";
import { TroopView } from "./TroopView";

const { PASS, PLAYING, FUTURE_PLAY, HIDE } = CampaignNpcStateEnum;

/**
 * Set by begin and read by the helpers at the moment they are called, so none of them works before
 * begin has finished.
 */
let game: TestGame;

async function begin(who = {}): Promise<void> {
	game = await TestGame.enter(who);
	await game.open(V.MAIN_CITY_VIEW);
}

/**
 * Names the patches of mist that still lie on the map, by the labels of the active children of
 * "mists".
 */
const inMist = () =>
	nodeOf(V.CAMPAIGN_VIEW, "mists")
		.nodes.filter(({ active }) => active)
		.map(({ label }) => label);
/**
 * The cast hides a failed search from the type checker: a wrong name shows up where the node is
 * used, not here.
 */
const nodeOf = (view: string, name: string) =>
	game.view(view).node.search(name) as SceneNode;
const tap = (view: string, name: string) => game.tap(nodeOf(view, name));
const orders = () => game.role.amount(Kind.ORDERS);
const gold = () => game.role.amount(Kind.GOLD);
/**
 * Sorted by the number in the label, so the states stand in the order of the foes' ids (101, 102
 * and so on), whatever the order of the nodes.
 */
const states = () =>
	game
		.view(V.CAMPAIGN_VIEW)
		.node.all(TroopView)
		.sort((a, b) => Number(a.node.label) - Number(b.node.label))
		.map(({ state }) => state);

/**
 * Ends on the map of the campaign. The time that passes covers the answer and the opening of the
 * view, so a test with a longer delay must wait on its own.
 */
async function enter(id: number, kind: number): Promise<void> {
	app.role.campaign.enterInstance(id, kind);
	await game.pass(1500);
}

/**
 * Ends in the window before the fight with this foe. The map itself need not be open then, unlike
 * after enter.
 */
async function standBefore(id: number, foe: number): Promise<void> {
	app.role.campaign.showCampaign(id, foe);
	await game.pass(1500);
}

/** A report is downloaded in real time. */
async function battleBegins(): Promise<void> {
	// Has no bound of its own: if no battle opens, the test fails by running out of time.
	while (!isOpen(V.BATTLE_VIEW)) await game.pass(100);
	await game.pass(1500);
}

/**
 * Waits for the battle itself, so it can follow directly on the tap that attacks. The battle view
 * must lead to its result before that can be signed out of.
 */
async function leaveBattle(): Promise<void> {
	await battleBegins();
	await tap(V.BATTLE_VIEW, "result_btn");
	await game.pass(2000);
	await tap(V.BATTLE_RESULT_VIEW, "sign_out_btn");
}

describe("in the game", () => {
	// The switch is static and outlives a game, so a test that turns it on would otherwise change
	// the battles of those after it.
	afterEach(() => {
		MavoConfig.IS_FILTER_REPORT = false;
	});

	it("who is refused a team's campaign hears no more of it", async () => {
		await begin();
		const { troopTeam } = app.role;
		troopTeam.autoJoinCropsBattle({
			npc_id: 901,
			create_id: "1",
			instance_id: 9,
			id_len: 1,
			server_id: 0,
		});
		await game.pass(1000);
		expect(game.toasts).toContain(lang("battle.failed.text6"));
		expect(troopTeam.joinObj).toBeNull();
		// A refusal must also settle the waiting request. If it didn't, the notice about a missing
		// confirmation would follow once PATIENCE had run out.
		await game.pass(PATIENCE);
		expect(game.toasts).not.toContain(UNCONFIRMED);
	});

	it("a map that comes late leaves open what the player has opened meanwhile", async () => {
		await begin(VETERAN);
		await enter(1, CampaignTypeEnum.NORMAL);
		await game.open(V.NEW_TASK_VIEW);
		// Holds the answer about campaign 2 back for 3000 ms, so the mail opens between request
		// and answer. The later wait of 4000 ms outlasts the delay.
		game.world.delay = 3000;
		app.role.campaign.enterInstance(2, CampaignTypeEnum.NORMAL);
		await game.open(V.ALL_MAIL_VIEW);
		await game.pass(4000);
		expect(app.role.campaign.curCampaignId).toBe(2);
		// The task window was open before the request and gives way to the map. The mail was
		// opened after it and stays.
		expect([V.NEW_TASK_VIEW, V.ALL_MAIL_VIEW].map(isOpen)).toEqual([
			false,
			true,
		]);
	});

	it("a new general is announced after the fight that won him, however late its report is", async () => {
		await begin(VETERAN);
		await enter(1, CampaignTypeEnum.NORMAL);
		sendLate(game, P.S_2_C_BATTLE_RES);
		// He comes with the fight, not before it.
		game.world.deedDelay = 0;
		// The general is sent before the attack is even made, the earliest he can come, so the
		// client has to hold the announcement back by itself.
		game.role.send(P.S_2_C_ADD_GENARAL_CRUITED, { genaralId: 2017 });
		attackFoe({ instance_id: 1, npc_id: 101 }, { isShown: true });
		// Stops at the moment the replay is due but not yet watched, which is where a premature
		// announcement would show.
		while (!app.role.battle.isReplayDue) await game.pass(100);
		expect(isOpen(V.GENERAL_GOT_NEW_VIEW)).toBe(false);
		await leaveBattle();
		await game.pass(1000);
		expect(isOpen(V.GENERAL_GOT_NEW_VIEW)).toBe(true);
	});

	it("a new role clears the first campaign and goes on to the second", async () => {
		await begin();
		await tap(V.MENU_VIEW, "fightBtn");
		await game.pass(1000);
		// The foe who can be fought, the one after him, and three hidden ones. The mist lies over
		// exactly those three.
		expect(states()).toEqual([PLAYING, FUTURE_PLAY, HIDE, HIDE, HIDE]);
		expect(inMist()).toEqual(["over_103", "over_104", "over_105"]);
		await tap(V.CAMPAIGN_VIEW, "102");
		expect(game.toasts).toContain("请先击败劫粮黄巾");

		for (const foe of ["101", "102", "103", "104", "105"]) {
			// Checked before each of the five fights, so the way on must stay shut even when just
			// one foe is left.
			expect(nodeOf(V.CAMPAIGN_VIEW, "next_btn").active).toBe(false);
			await tap(V.CAMPAIGN_VIEW, foe);
			await tap(V.PRE_FIGHT_VIEW, "attack_btn");
			// Holds for all five attacks: a general won in a fight may not appear before that
			// fight has been left.
			expect(isOpen(V.GENERAL_GOT_NEW_VIEW)).toBe(false);
			await leaveBattle();
		}
		expect(hasWon(game.role, 1)).toBe(true);
		expect(states()).toEqual([PASS, PASS, PASS, PASS, PASS]);
		expect(inMist()).toEqual([]);
		// A new role has 100 orders and each of the five fights takes one: 100 - 5 = 95.
		expect(orders()).toBe(95);
		expect(isOpen(V.GENERAL_GOT_NEW_VIEW)).toBe(true);
		app.ui.hide(V.GENERAL_GOT_NEW_VIEW);

		await tap(V.CAMPAIGN_VIEW, "campaign_bg");
		const cells = game.view(V.COPY_VIEW).node.all(CopyItem);
		// Cells without a campaign yield an empty list, which flatMap drops, so just the campaigns
		// on offer are compared.
		expect(cells.flatMap((cell) => cell.campaignInfo?.ident ?? [])).toEqual([
			1, 2,
		]);
		await game.tap(cells[1]?.node as SceneNode);
		expect(game.view(V.CAMPAIGN_VIEW).curId).toBe(2);
		expect(nodeOf(V.CAMPAIGN_VIEW, "next_btn").active).toBe(false);
	});

	it.each([
		[43, CampaignTypeEnum.NORMAL],
		[301, CampaignTypeEnum.SHI_BING],
	])(
		"the painter keeps the ground dry under the foes of campaign %i",
		async (id, kind) => {
			await begin(ELDER);
			await enter(id, kind);
			const { places } = sitesOn(
				mapNameOf(app.role.campaign.map.data.background),
			);
			for (const { node } of game.view(V.CAMPAIGN_VIEW).node.all(TroopView)) {
				// Nodes count from the middle of the map with y upwards, the painter's places from
				// the upper left corner with y downwards. A foe at 0, 0 thus stands at half the
				// width and half the height of the picture.
				const x = node.x + MAP.width / 2;
				const y = MAP.height / 2 - node.y;
				const away = places.map((place) =>
					Math.hypot(place[0] - x, place[1] - y),
				);
				// Some place must lie within 20 units of the foe. With no places at all the
				// minimum is Infinity, so a background unknown to the painter fails too.
				expect(Math.min(...away)).toBeLessThan(20);
			}
		},
	);

	it("ships lie beside camps in the water, each once also in a window of another size", async () => {
		const ships = () =>
			nodeOf(V.CAMPAIGN_VIEW, "ships").nodes.flatMap(({ nodes }) => nodes)
				.length;
		await begin(VETERAN);
		await enter(39, CampaignTypeEnum.NORMAL);
		const moored = ships();
		expect(moored).toBeGreaterThan(3);
		// Lays the map out again, as a change of window size does. The count must stay the same,
		// so ships already moored may not be added a second time.
		game.view(V.CAMPAIGN_VIEW).centerView();
		expect(ships()).toBe(moored);
		// A campaign without ships must also clear away those of the campaign before it.
		await enter(1, CampaignTypeEnum.NORMAL);
		expect(ships()).toBe(0);
	});

	it("a jump to a foe is used up, and a question about another campaign leaves the current one alone", async () => {
		await begin(VETERAN);
		await standBefore(201, 20101);
		expect([isOpen(V.PRE_FIGHT_VIEW), isOpen(V.CAMPAIGN_VIEW)]).toEqual([
			true,
			false,
		]);
		await tap(V.PRE_FIGHT_VIEW, "btnClose");
		const { campaign } = app.role;
		campaign.enterCurCampagin();
		// Asks about campaign 2 while 201 is the current one. The answer may add to what is known,
		// but must not replace the current campaign.
		campaign.requestInstancePassedNpc(2);
		await game.pass(1500);
		expect([isOpen(V.PRE_FIGHT_VIEW), isOpen(V.CAMPAIGN_VIEW)]).toEqual([
			false,
			true,
		]);
		expect(campaign.curCampaignType).toBe(CampaignTypeEnum.HARD);
		expect(campaign.curPassNpcAry).toEqual([20101, 20102, 20103, 20104, 20105]);
		// Foe 205 isn't in the current list above, so this knowledge comes from beside it: the
		// answer about campaign 2 was kept although nobody entered.
		expect(campaign.isNpcPass(205)).toBe(true);
	});

	it("lets the player into a campaign about which a question was never answered", async () => {
		await begin(VETERAN);
		const { campaign } = app.role;
		const answerAgain = game.world.withhold(P.S_2_C_INSTANCE_INFO);
		campaign.requestInstancePassedNpc(2);
		await game.pass(500);
		// Answers come through again from here on, but the first question stays open. Entering
		// asks about the same campaign and must not be taken for a repetition and dropped.
		answerAgain();
		await enter(2, CampaignTypeEnum.NORMAL);
		expect([campaign.curCampaignId, isOpen(V.CAMPAIGN_VIEW)]).toEqual([
			2,
			true,
		]);
	});

	it("a task that leads to the map on the screen leads on to the next foe", async () => {
		await begin();
		const follow = async () => {
			Jumps.forwardToUI(42, { key: 1, taskType: 3 });
			await game.pass(1500);
			return isOpen(V.PRE_FIGHT_VIEW);
		};
		// The calls run one after the other. The first brings the map onto the screen, and the
		// second, finding it there, goes on to the window before the fight.
		expect([await follow(), await follow()]).toEqual([false, true]);
	});

	it("every camp of a campaign can be seen and tapped at once", async () => {
		await begin(ELDER);
		// Collects every camp that is out of reach instead of stopping at the first, so a failure
		// names them all with their campaigns.
		const hidden: string[] = [];
		for (const id of app.role.campaignProgressAry) {
			await enter(id, CampaignTypeEnum.NORMAL);
			const camps = game.view(V.CAMPAIGN_VIEW).node.all(TroopView);
			for (const { node } of camps)
				if (node.active && !reaches(game.screen, node))
					hidden.push(`${id}: ${node.label}`);
		}
		expect(hidden).toEqual([]);
	});

	it("first shows the next foe with the arrow over him, also at the upper left", async () => {
		await begin();
		const luBu = { x: -486, y: 37 };
		const map = firstSight(
			[luBu],
			{ width: 1600, height: 960, scaleX: 1 },
			luBu,
		);
		const { realWidth, realHeight } = app.ui;
		// Turns the foe's place, counted from the middle with y upwards, into distances from the
		// left and upper edge, less room for his picture and the arrow. On a screen of 1600 by 960
		// with an unmoved map, left is 800 - 486 - 70 = 244 and arrow is 480 - 37 - 140 = 303.
		const left = realWidth / 2 + luBu.x + map.x - 70;
		const arrow = realHeight / 2 - luBu.y - map.y - 140;
		// The strip with the present task reaches so far.
		expect(left > 365 || arrow > 250).toBe(true);
	});

	it("the activity buttons begin folded away, so that they hide no foe", async () => {
		await begin(VETERAN);
		await enter(1, CampaignTypeEnum.NORMAL);
		const grid = nodeOf(V.MENU_VIEW, "gridLayout");
		// Folded away, the grid stands further to the right than it is wide. Unfolded, it is back
		// at 0.
		expect(grid.x).toBeGreaterThan(grid.width);
		await tap(V.MENU_VIEW, "arrow_right_btn");
		await game.pass(500);
		expect(grid.x).toBe(0);
	});

	it("a server that lets nobody in is told of", async () => {
		await begin();
		game.world.withhold(P.S_2_C_INSTANCE_INFO);
		app.role.campaign.enterCurCampagin();
		await game.pass(PATIENCE + 500);
		expect(game.toasts).toContain(UNCONFIRMED);
	});

	it("a foe whose campaign the server has refused doesn't turn up later", async () => {
		await begin(VETERAN);
		const comeBack = game.world.withhold(P.S_2_C_INSTANCE_INFO);
		await standBefore(201, 20101);
		// Long enough for the client to give the request up, and with it the foe it was meant to
		// lead to.
		await game.pass(2 * PATIENCE);
		comeBack();
		// Information about campaign 201 that comes unasked may still open the map, but must not
		// revive the jump to the foe.
		game.role.send(P.S_2_C_INSTANCE_INFO, { instance_id: 201, npc_id_ary: [] });
		await game.pass(1500);
		expect([isOpen(V.PRE_FIGHT_VIEW), isOpen(V.CAMPAIGN_VIEW)]).toEqual([
			false,
			true,
		]);
	});

	it("a lost answer blocks no way in, and a double tap attacks once", async () => {
		await begin();
		// The first entry gets no answer at all. The second asks for the same campaign and must go
		// through all the same.
		game.world.isSilent = true;
		await enter(1, CampaignTypeEnum.NORMAL);
		game.world.isSilent = false;
		await enter(1, CampaignTypeEnum.NORMAL);
		await tap(V.CAMPAIGN_VIEW, "101");
		// Keeps the first attack unanswered while the second tap falls. Two attacks would leave 98
		// orders, one leaves 99.
		game.world.delay = 1000;
		await tap(V.PRE_FIGHT_VIEW, "attack_btn");
		await tap(V.PRE_FIGHT_VIEW, "attack_btn");
		await game.pass(4000);
		expect(orders()).toBe(99);
	});

	it("an attack without an answer is told of before another one on the same foe, and on no other", async () => {
		await begin(VETERAN);
		// Normal and elite foes are attacked by different requests, and both must go without
		// success for the comparison below.
		refuse(game, P.C_2_S_REQUEST_BATTLE_PVE);
		refuse(game, P.C_2_S_ELITE_INSTANCE_ATTACK);
		const asked: boolean[] = [];
		for (const [campaign, kind, foe] of [
			[42, CampaignTypeEnum.NORMAL, "4205"],
			[1, CampaignTypeEnum.ELITE, "50101"],
			[42, CampaignTypeEnum.NORMAL, "4205"],
		] as const) {
			await enter(campaign, kind);
			await tap(V.CAMPAIGN_VIEW, foe);
			await tap(V.PRE_FIGHT_VIEW, "attack_btn");
			asked.push(isOpen(V.MESSAGE_BOX_VIEW));
			// Outlasts the patience with each attack, so the next one meets an attack given up as
			// unconfirmed, not one still under way.
			await game.pass(1.1 * PATIENCE);
		}
		// The second attack goes to another foe and isn't held up. The third returns to 4205,
		// whose first attack is still in doubt, and so has to ask.
		expect(asked).toEqual([false, false, true]);
	});

	it("each defeat offers another try once it has been watched, but not to those who have left the map", async () => {
		await begin(VETERAN);
		await enter(42, CampaignTypeEnum.NORMAL);
		await tap(V.CAMPAIGN_VIEW, "4205");
		const isAsked = () => isOpen(V.MESSAGE_BOX_VIEW);
		// With at most one soldier to each general, the fight is sure to be lost.
		for (const { member } of lineUp(game.role)) member.limit = 1;
		await tap(V.PRE_FIGHT_VIEW, "attack_btn");
		// Three battles come from a single tap on the attack button: each confirmed question
		// starts the next one by itself.
		for (const _ of ["the first", "the second"]) {
			await battleBegins();
			expect(isAsked()).toBe(false);
			await leaveBattle();
			expect(isAsked()).toBe(true);
			await game.confirm();
		}
		await battleBegins();
		// Leaves the map during the third battle. The defeat is the same as before, but there is
		// no place left where another try would make sense.
		app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
		await game.pass(1500);
		expect(isAsked()).toBe(false);
	});

	it("each shortage stops the attack with its own offer", async () => {
		await begin(VETERAN);
		const { role } = game;
		// Sets up three shortages at once: no orders, no soldiers and an army at rest. Each has to
		// be met by a question of its own.
		role.pay({ type: Kind.ORDERS, num: orders() });
		role.pay({ type: SOLDIERS, num: role.amount(SOLDIERS) });
		startWait(role, "fight_time", 90);
		// The rest was started on the server's side, so the client has to be told of it.
		role.sendAll(coolDownList(role));
		await standBefore(42, 4205);
		const before = gold();

		await tap(V.PRE_FIGHT_VIEW, "attack_btn");
		await game.confirm();
		// Two gold, less the running discount.
		expect(gold()).toBe(before - 1);
		await game.cancel();
		// Orders that are bought elsewhere must not fire the stopped attack.
		app.role.tipSetting.setResult(ConsumeTipEnum.BUY_ARMY_TOKEN, true);
		// Buys orders apart from the attack that was just called off. The 20 orders stay whole and
		// no question opens, so nothing of that attack was left waiting.
		CommonLogic.instance.buyOrder();
		await game.pass(1000);
		expect([orders(), isOpen(V.MESSAGE_BOX_VIEW)]).toEqual([20, false]);

		await tap(V.PRE_FIGHT_VIEW, "attack_btn");
		expect(orders()).toBe(20);
		// Rest and orders are settled, which leaves the soldiers. Declining this offer doesn't
		// call the attack off: it goes out and takes one order, 20 - 1 = 19.
		await game.cancel();
		expect(orders()).toBe(19);
	});

	it("an army's rest isn't sold to who has no orders and may buy none today", async () => {
		await begin(VETERAN);
		const { role } = game;
		role.pay({ type: Kind.ORDERS, num: orders() });
		orderSales.of(role).bought = 99;
		startWait(role, "fight_time", 90);
		// Both changes were made on the server alone. Logging in again brings them to the client.
		await game.logInAgain();
		await standBefore(42, 4205);
		await tap(V.PRE_FIGHT_VIEW, "attack_btn");
		expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
		// The list holds this one notice, so the attack ended at the orders before the rest was
		// offered for gold.
		expect(game.toasts).toEqual([lang("playerinfo.buyorder.error4")]);
	});

	it("an attack stays unsent when the rest ends while its question stands open", async () => {
		await begin(VETERAN);
		await standBefore(42, 4205);
		startWait(game.role, "fight_time", 5);
		game.role.sendAll(coolDownList(game.role));
		await game.pass(100);
		await tap(V.PRE_FIGHT_VIEW, "attack_btn");
		expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(true);
		// Watches from after the tap on, so it sees what the end of the rest sets off. The 7000 ms
		// that follow outlast the rest of 5 seconds.
		const sent = vi.spyOn(Connection.get(), "send");
		await game.pass(7000);
		expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
		expect(sent).not.toHaveBeenCalledWith(
			P.C_2_S_REQUEST_BATTLE_PVE,
			expect.anything(),
		);
	});

	it("sweeps a commander's last attack, sells one more, and has them all again on the next day", async () => {
		await begin(VETERAN);
		// Four of five attacks are used, which leaves the 1/5 below.
		campaignFights.of(game.role).wins[105] = 4;
		MavoConfig.IS_FILTER_REPORT = true;
		await standBefore(1, 105);
		const count = () => nodeOf(V.PRE_FIGHT_VIEW, "count").part("value", Label);
		expect(count().text).toBe("1/5");
		const [ordersBefore, goldBefore] = [orders(), gold()];
		await tap(V.PRE_FIGHT_VIEW, "mop_up_btn");
		await game.confirm();
		expect(count().text).toBe("0/5");
		await tap(V.PRE_FIGHT_VIEW, "formation_btn");
		expect(game.toasts).toContain(lang("resource.occupyNoTimes"));
		// Some servers count those that are paid, too.
		campaignFights.of(game.role).wins[105] = 6;
		for (const _ of [6, 8]) {
			await tap(V.PRE_FIGHT_VIEW, "force_attack_btn");
			await game.confirm();
		}
		// The sweep and the two paid attacks take an order each, which makes 3. The paid ones cost
		// 6 + 8 = 14 gold.
		expect([orders(), gold()]).toEqual([ordersBefore - 3, goldBefore - 14]);
		expect(isOpen(V.BATTLE_VIEW)).toBe(false);
		// One day in milliseconds. The window stays open meanwhile, so the count has to renew
		// itself.
		await game.skip(86_400_000);
		expect(count().text).toBe("5/5");
	});

	it("asks once behind each attack what it has left of the foe", async () => {
		await begin(VETERAN);
		game.world.game.isQuiet = false;
		MavoConfig.IS_FILTER_REPORT = true;
		const sent = vi.spyOn(Connection.get(), "send");
		// Gives the ids of what one tap sends, including what follows when its question is
		// confirmed. Signs of life are left out, as they come with time and not with the tap.
		const sentBy = async (view: string, button: string) => {
			sent.mockClear();
			await tap(view, button);
			if (isOpen(V.MESSAGE_BOX_VIEW)) await game.confirm();
			const ids = sent.mock.calls.map(([id]) => id);
			return ids.filter((id) => id !== P.C_2_S_KEEP_ALIVE);
		};
		campaignFights.of(game.role).wins[105] = 5;
		await standBefore(1, 105);
		// Compared as a whole list, so a second look-up of the foe fails the test just as a
		// missing one does.
		const attack = [
			P.C_2_S_REQUEST_BATTLE_PVE,
			P.C_2_S_LOOKUP_INSTANCE_NPC_INFO,
			P.C_2_S_LOAD_ACHIEVEMENT,
		];
		expect(await sentBy(V.PRE_FIGHT_VIEW, "force_attack_btn")).toEqual(attack);

		app.ui.hide(V.PRE_FIGHT_VIEW);
		await standBefore(1, 104);
		await tap(V.PRE_FIGHT_VIEW, "formation_btn");
		expect(await sentBy(V.PRE_FIGHT_FORMATION_VIEW, "fight_btn")).toEqual(
			attack,
		);
	});

	it.each([
		SweepEndCauseEnum.MAX_COUNT_FINISH,
		SweepEndCauseEnum.CUR_COUNT_FINISH,
	])(
		"a finished sweep that brings nothing is no refusal (%i)",
		async (end_cause) => {
			await begin(VETERAN);
			await standBefore(1, 105);
			// Changes two fields of the server's answer: the sweep ends in the usual way, but with
			// an empty list of spoils.
			game.world.distort(P.S_2_C_INSTANCE_SWEEP_RES, {
				end_cause,
				drop_items: [],
			});
			await tap(V.PRE_FIGHT_VIEW, "mop_up_btn");
			await game.confirm();
			expect(game.toasts).toEqual([]);
		},
	);

	it("a foe's material is told with its amount, not with its number in the table", async () => {
		await TestGame.enter(ELDER);
		const { Object: foes = {} } = campaignMap("baima");
		const drops = Object.values(foes).flatMap(dropsOf);
		// The material's number is 2 and its amount 3. As they differ, taking one for the other
		// can't go unnoticed.
		expect(drops).toContainEqual(
			expect.objectContaining({
				goods: Goods.getCostInfo(Kind.MATERIAL, 2, 3),
				value: 3,
			}),
		);
	});

	it("a hard foe takes three orders, and gets his attacks back for gold", async () => {
		await begin(VETERAN);
		campaignFights.of(game.role).wins[20101] = 2;
		await standBefore(201, 20101);
		const [ordersBefore, goldBefore] = [orders(), gold()];
		await tap(V.PRE_FIGHT_VIEW, "mop_up_btn");
		await tap(V.PRE_FIGHT_VIEW, "reset_btn");
		await game.confirm();
		// The sweep takes 3 orders and the reset 20 gold.
		expect([orders(), gold()]).toEqual([ordersBefore - 3, goldBefore - 20]);
		expect(nodeOf(V.PRE_FIGHT_VIEW, "mop_up_btn").active).toBe(true);
	});

	it("a hard sweep counts also when the server tells only that it is over", async () => {
		await begin(VETERAN);
		campaignFights.of(game.role).wins[20101] = 1;
		await standBefore(201, 20101);
		answerBy(game, P.C_2_S_REQUEST_BATTLE_HARD_PVE, (usual) => {
			// Lets the server book the fight as usual but drops its answers. The client gets a
			// bare notice of the end and has to lower the count without further help.
			usual();
			return reply(P.S_2_C_BATTLE_DROPED_STATE, {});
		});
		const count = () => nodeOf(V.PRE_FIGHT_VIEW, "count").part("value", Label);
		const before = count().text;
		await tap(V.PRE_FIGHT_VIEW, "mop_up_btn");
		await game.pass(500);
		expect(count().text).not.toBe(before);
	});

	it("a foe with skill books is attacked without the grid that first attacks of a high role lead through", async () => {
		await begin(ELDER);
		await enter(147, CampaignTypeEnum.ACTIVITY);
		await tap(V.CAMPAIGN_VIEW, "14701");
		const before = orders();
		await tap(V.PRE_FIGHT_VIEW, "attack_btn");
		// The three orders are gone right after the tap, so the attack went out at once and no
		// grid came between.
		expect(orders()).toBe(before - 3);
	});

	it("the grid moves, takes down and puts up generals as the server agrees", async () => {
		await begin({ level: 20 });
		await standBefore(1, 101);
		await tap(V.PRE_FIGHT_VIEW, "formation_btn");
		const cell = (name: string) => nodeOf(V.PRE_FIGHT_FORMATION_VIEW, name);
		// Slower than a flick, which takes an army off the grid.
		const carry = async (from: SceneNode, to: SceneNode) => {
			game.screen.press(from);
			await game.pass(200);
			game.screen.move(to);
			game.screen.release(to);
			await game.pass(500);
		};
		const places = () => lineUp(game.role).map(({ pos }) => pos);
		await carry(cell("l_5"), cell("l_2"));
		// The army from place 5 now stands on 2, and the one on 6 hasn't moved.
		expect(places()).toEqual([2, 6]);
		expect(cell("l_2").part("army", FormationArmy).generalId).toBe(1490);
		await carry(cell("l_6"), cell("l_9"));
		// Dropping the army from place 6 on l_9 takes it off the grid, so the server is left with
		// place 2.
		expect(places()).toEqual([2]);
		await game.pass(1500);
		expect(cell("power_label").get(Label)?.text).toBe(
			String(powerOf(game.role)),
		);

		await game.tap(cell("formation_2"));
		await game.tap(cell("fight_btn"));
		// The second formation is still empty, and an attack with nobody in it is refused.
		expect(game.toasts).toContain(lang("battle.failed.text1"));
		await carry(cell("listItem0"), cell("l_1"));
		expect(places()).toEqual([1]);
		await game.tap(cell("r_5"));
		await tap(V.GENERAL_INFO_POP_VIEW, "btnClose");
		await game.tap(cell("fight_btn"));
		await battleBegins();
		expect([V.PRE_FIGHT_FORMATION_VIEW, V.BATTLE_VIEW].map(isOpen)).toEqual([
			false,
			true,
		]);
	});

	it("a general from the right of the list goes straight to his place", async () => {
		await begin(VETERAN);
		await standBefore(42, 4205);
		await tap(V.PRE_FIGHT_VIEW, "formation_btn");
		const head = nodeOf(V.PRE_FIGHT_FORMATION_VIEW, "listItem7");
		const place = nodeOf(V.PRE_FIGHT_FORMATION_VIEW, "l_5");
		const [from, to] = [head.boxInWorld(), place.boxInWorld()];
		// Makes sure of the case itself: the way to the place leads further sideways than upwards,
		// so the drag could be mistaken for scrolling the list.
		expect(from.x - to.x).toBeGreaterThan(to.y - from.y);
		const general = app.role.general.allGenerals[7]?.id;
		expect(lineUp(game.role).some(({ member }) => member.id === general)).toBe(
			false,
		);
		await game.carry(head, place);
		expect(place.part("army", FormationArmy).generalId).toBe(general);
	});

	it("confidants are placed once in three seconds, however the first request fares", async () => {
		await begin(ELDER);
		await standBefore(42, 4205);
		await tap(V.PRE_FIGHT_VIEW, "formation_btn");
		game.world.delay = 1500;
		const sent = vi.spyOn(Connection.get(), "send");
		const requests = () =>
			sent.mock.calls.filter(([id]) => id === P.C_2_S_AUTO_BOSOM_FRIEND_BATTLE);
		for (const _ of ["first", "too early"])
			await tap(V.PRE_FIGHT_FORMATION_VIEW, "beauty_btn");
		expect(game.toasts).toEqual([WAIT]);
		await game.pass(600);
		await tap(V.PRE_FIGHT_FORMATION_VIEW, "beauty_btn");
		// The first request has succeeded by now, yet the third tap still adds none: the pause
		// depends on the time since the request, not on its answer.
		expect(game.toasts.at(-1)).toBe(lang("changeformation.beauty.auto.suc"));
		expect(requests()).toHaveLength(1);
		await game.pass(1500);
		await tap(V.PRE_FIGHT_FORMATION_VIEW, "beauty_btn");
		expect(requests()).toHaveLength(2);
	});

	it.each([159, 160])(
		"confidants may help from level 160 on: %i",
		async (level) => {
			await begin({ level });
			await standBefore(1, 101);
			await tap(V.PRE_FIGHT_VIEW, "formation_btn");
			const button = nodeOf(V.PRE_FIGHT_FORMATION_VIEW, "beauty_btn");
			// Levels 159 and 160 lie on either side of the limit, so a comparison that is off by
			// one fails in one of the two runs.
			expect(button.ensure(PushButton).isReady).toBe(level >= 160);
		},
	);

	it("a place that is still closed tells when it opens, and takes nobody", async () => {
		await begin({ level: 3 });
		await standBefore(1, 101);
		await tap(V.PRE_FIGHT_VIEW, "formation_btn");
		const head = nodeOf(V.PRE_FIGHT_FORMATION_VIEW, "listItem0");
		const place = nodeOf(V.PRE_FIGHT_FORMATION_VIEW, "l_4");
		const before = lineUp(game.role).map(({ member }) => member.id);
		// Place 4 opens at level 5 and the role has level 3, so the drop must bring the notice and
		// leave the line-up as it was.
		await game.carry(head, place);
		expect(game.toasts).toEqual(["阵型5级开启"]);
		expect(lineUp(game.role).map(({ member }) => member.id)).toEqual(before);
	});

	it("elite campaigns are swept and fought without orders, also from an open map of the same id", async () => {
		await begin(VETERAN);
		await enter(1, CampaignTypeEnum.NORMAL);
		const [ordersBefore, stones] = [
			orders(),
			game.role.amount(Kind.MATERIAL, 20),
		];
		await game.open(V.ELITE_VIEW, 10, 10);
		await tap(V.ELITE_VIEW, "sweep_btn");
		// Raises the number of sweeps from one to two.
		await tap(V.ELITE_MAX_VIEW, "add");
		await tap(V.ELITE_MAX_VIEW, "btnConfirm");
		expect(game.role.amount(Kind.MATERIAL, 20)).toBe(stones + 50);
		app.ui.hide(V.COMMON_REWARD_UI);

		await tap(V.ELITE_VIEW, "enter_btn");
		await game.pass(1000);
		expect([V.ELITE_VIEW, V.MENU_VIEW].map(isOpen)).toEqual([false, true]);
		await tap(V.CAMPAIGN_VIEW, "50101");
		await tap(V.PRE_FIGHT_VIEW, "attack_btn");
		// The notice may not give the outcome away while the battle is still to be watched. It is
		// due after leaving.
		expect(game.toasts).not.toContain(lang("bug.other9"));
		await leaveBattle();
		expect(game.toasts).toContain(lang("bug.other9"));
		expect(states().slice(0, 3)).toEqual([PASS, PLAYING, FUTURE_PLAY]);
		// Two sweeps and one fight leave 10 - 3 = 7 attempts. Orders aren't touched, although
		// normal campaign 1 was open before.
		expect([orders(), elite.of(game.role).left]).toEqual([ordersBefore, 7]);
	});

	it("an elite foe who is under attack isn't attacked from the grid as well", async () => {
		await begin(VETERAN);
		MavoConfig.IS_FILTER_REPORT = true;
		await enter(1, CampaignTypeEnum.ELITE);
		await tap(V.CAMPAIGN_VIEW, "50101");
		// Keeps the first attack under way while the player goes on to the grid and attacks from
		// there.
		game.world.deedDelay = 4000;
		await tap(V.PRE_FIGHT_VIEW, "attack_btn");
		await tap(V.PRE_FIGHT_VIEW, "formation_btn");
		await tap(V.PRE_FIGHT_FORMATION_VIEW, "fight_btn");
		expect(game.toasts).toEqual([WAIT]);
		await game.pass(6000);
		// Just one of the ten attempts is gone, so the attack from the grid never reached the
		// server.
		expect(elite.of(game.role).left).toBe(9);
	});

	it("the spoils of an elite sweep are shown also after a long silence, in which another one asks first", async () => {
		await begin(VETERAN);
		await game.open(V.ELITE_VIEW, 10, 10);
		// The first sweep is answered after 1.5 times the patience. Each round waits 1.1 times, so
		// the second tap falls into the doubt between, and the answer comes during the second
		// wait.
		game.world.deedDelay = 1.5 * PATIENCE;
		for (let taps = 0; taps < 2; taps++) {
			await tap(V.ELITE_VIEW, "sweep_btn");
			await tap(V.ELITE_MAX_VIEW, "btnConfirm");
			expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(taps > 0);
			await game.pass(1.1 * PATIENCE);
		}
		expect(isOpen(V.COMMON_REWARD_UI)).toBe(true);
		// The second sweep stayed at its question and wasn't sent, so one attempt is used.
		expect(nodeOf(V.ELITE_VIEW, "left").get(Label)?.text).toBe("9/10");
	});

	it("an elite campaign has its name on the map, but no ways to others", async () => {
		await begin(VETERAN);
		const shown = () =>
			["title", "ui_group"].map((name) => nodeOf(V.CAMPAIGN_VIEW, name).active);
		await enter(1, CampaignTypeEnum.NORMAL);
		expect(shown()).toEqual([false, true]);
		await enter(1, CampaignTypeEnum.ELITE);
		expect(shown()).toEqual([true, false]);
		const title = nodeOf(V.CAMPAIGN_VIEW, "title").part("text", RichText);
		expect(title.text).toContain("黑曜岭");
		await tap(V.MENU_VIEW, "eyeBtn");
		expect(shown()).toEqual([false, false]);
	});

	it("the way to a hard campaign opens on the map as soon as the server's stages do", async () => {
		await begin(VETERAN);
		await enter(1, CampaignTypeEnum.NORMAL);
		const isReady = () =>
			nodeOf(V.CAMPAIGN_VIEW, "pattern_btn").ensure(PushButton).isReady;
		// A list without any stages closes the way to the hard campaign, whatever the role has
		// won. The request further down fetches the server's real list.
		const stages = { curStateId: 1, lastCurStateId: 1, stateInfos: [] };
		game.role.send(P.S_2_C_SUPREMACY_LIST_INFO, stages);
		await game.pass(300);
		expect(isReady()).toBe(false);
		send(P.C_2_S_SUPREMACY_LIST_INFO, {});
		await game.pass(300);
		expect(isReady()).toBe(true);
	});

	it.each([
		["leads to the last one that is", 120, 207, undefined],
		[
			"is closed, and says why, while none is",
			92,
			15,
			"困难战役尚未开放，请先通关后续战役",
		],
	])(
		"the way to a hard campaign that isn't open yet %s",
		async (_, level, reached, refusal) => {
			await begin({ ...VETERAN, level });
			await enter(15, CampaignTypeEnum.NORMAL);
			const button = nodeOf(V.CAMPAIGN_VIEW, "pattern_btn");
			expect(button.ensure(PushButton).isReady).toBe(!refusal);
			await game.tap(button);
			await game.pass(1500);
			expect(app.role.campaign.curCampaignId).toBe(reached);
			// Where the way is open no refusal is expected, and an empty list of notices gives
			// undefined here as well.
			expect(game.toasts[0]).toBe(refusal);
		},
	);

	it.each([
		["another foe's", { instance_id: 1, npc_id: 103 }],
		["another campaign's", { instance_id: 2, npc_id: 105 }],
	])("%s information is not taken for this one's", async (_, foe) => {
		await begin(VETERAN);
		await standBefore(1, 105);
		// Says that the foe has been beaten and has no attacks left, which would bring up the
		// button for a paid attack. Each case matches the open foe in just one of the two ids, so
		// both have to be compared.
		game.role.send(P.S_2_C_INSTANCE_NPCINFO, {
			...foe,
			is_pass: 1,
			is_can_atk: 1,
			counts: 0,
			force_couts: 0,
			evaluate: 1,
		});
		await game.pass(500);
		expect(nodeOf(V.PRE_FIGHT_VIEW, "force_attack_btn").active).toBe(false);
	});

	it("the chooser orders campaigns, also across a gap beside a side campaign", async () => {
		await begin();
		// Campaign 29 moves ahead of 34, although it comes later in the list.
		expect(inStoryOrder([17, 40, 34, 29, 39, 19, 18])).toEqual([
			17, 40, 29, 34, 39, 19, 18,
		]);
		// The list lacks 5, which is filled in between 4 and 7.
		expect(inStoryOrder([3, 4, 7, 8])).toEqual([3, 4, 5, 7, 8]);
	});
});

/**
 * A foe who has been beaten and could be attacked, but has no attacks left for today.
 */
const usedUp = { counts: 0, is_can_atk: 1, is_pass: 1 };

// Each row gives what differs from the usual situation, the kind of foe, and the buttons expected.
// Brackets mark a button that is shown but disabled, and an empty text means that none is shown.
// At level 201, for instance, a normal foe trades the grid for repeated attacks, but in an
// activity campaign he keeps it.
it.each<[Partial<Situation>, number, string]>([
	[{}, Npc.NORMAL, "attack formation guide"],
	[{ level: 201 }, Npc.NORMAL, "attack guide repeat_attack"],
	[
		{ level: 201, kind: CampaignTypeEnum.ACTIVITY },
		Npc.NORMAL,
		"attack formation guide",
	],
	[{ info: usedUp }, Npc.GENERAL, "force_attack formation guide"],
	[
		{ info: usedUp, kind: CampaignTypeEnum.HARD },
		Npc.ELITE,
		"(attack) formation guide reset",
	],
	[{ state: PASS }, Npc.NORMAL, "formation guide"],
	[{ state: PASS, isGuided: true }, Npc.NORMAL, "attack formation guide"],
	[
		{ state: PASS, kind: CampaignTypeEnum.HARD },
		Npc.NORMAL,
		"formation guide mop_up",
	],
	[{ state: PASS, info: usedUp }, Npc.ELITE, "(formation) force_attack guide"],
	[
		{ state: PASS, kind: CampaignTypeEnum.ELITE },
		Npc.NORMAL,
		"formation guide",
	],
	[{ state: PASS }, Npc.CROPS, "attack"],
	[{ state: FUTURE_PLAY }, Npc.CROPS, "(attack)"],
	[{ kind: CampaignTypeEnum.SEA }, Npc.NORMAL, ""],
])("with %j a foe of type %i offers: %s", (situation, type, expected) => {
	// The row's situation is spread last, so it replaces these defaults: a normal campaign, a foe
	// who can be fought, level 50 and no guide running.
	const { shown, disabled } = offerOf({
		kind: CampaignTypeEnum.NORMAL,
		state: PLAYING,
		level: 50,
		isGuided: false,
		npc: { type, qtyLimit: 5, sweepType: 0 },
		...situation,
	});
	const off: Record<string, boolean> = { ...disabled };
	// A shown but disabled formation_btn becomes "(formation_btn)" and then "(formation)".
	const offered = Object.entries(shown)
		.filter(([, isShown]) => isShown)
		.map(([name]) => (off[name] ? `(${name})` : name).replace("_btn", ""));
	// Sorting makes the order of the buttons irrelevant. A bracket sorts before letters, so
	// disabled buttons come first in the expected text.
	expect(offered.sort().join(" ")).toBe(expected);
});
