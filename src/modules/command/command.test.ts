/*
 * Tests troops and dispatches through the command window and its pop-ups against the sandbox
 * server, and the one-key choice of generals on a Party alone. In the first group enter sets the
 * shared game and tab, and the press helpers depend on both, so a test calls it or sets game
 * itself before it taps. The checks compare what the client shows and counts with what the server
 * holds, also when answers come late or a request is refused.
 */
import { describe, expect, it } from "vitest";
import { GeneralHead } from "#core/common/GeneralHead";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import {
	REWARD_GOODS_TYPE as Kind,
	DISPATCH_STATUS_TYPE as Status,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import { needed } from "#core/view/samples";
import { BoundList } from "#engine/BoundList";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { chooseTroop } from "#modules/general/soldiers/eliteTroops";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { SECONDS_A_TALLY, SKILL_MATERIALS, TALLY } from "#rules/troopRules";
import { troops } from "#sandbox/server/features/estate/troops";
import { armyOf } from "#sandbox/server/features/generals/army";
import { ELDER } from "#sandbox/server/readyRoles";
import { REFUSED } from "#utils/refusal";
import { isOpen, openView } from "#utils/ui";
import { expectSameBags, own } from "../../../tools/test/bag";
import { sendLate } from "../../../tools/test/sendLate";
import { TestGame } from "../../../tools/test/TestGame";
import { Party } from "./dispatch/Party";
import { countOf } from "./materials";

const FOREIGN = 5;
const RESET_ITEM = 350;

describe("in the game", () => {
	let game: TestGame;
	let tab: SceneNode;

	async function enter(menuId: number) {
		game = await TestGame.enter(ELDER);
		tab = (await game.openTab(menuId)).need("body");
	}
	const press = (path: string) => game.tap(tab.need(path));
	const pressIn = (view: string, path: string) =>
		game.tapIn(view, `bg/${path}`);
	const troop = (id: number) => needed(app.role.command.soldiersMap.get(id));
	// The tally comes first, so index 0 is its count in the comparisons below.
	const stocks = () => [TALLY, ...SKILL_MATERIALS].map(countOf);

	// Confirms in the box that lists the costs. For a troop not yet unlocked the same button
	// unlocks it.
	async function train() {
		await press("btnUpgrade");
		await game.tap(
			game.view(V.MESSAGE_BOX_WITH_ITEMS_VIEW).buttons.confirm.node,
		);
	}

	it("unlocks, speeds up, trains and resets a foreign troop, booking each material once", async () => {
		await enter(MOUDLE_TYPE.MOUDLE_COMMAND);
		const list = tab.part("list", BoundList<number>);
		list.select(list.data.indexOf(FOREIGN));
		const { gold } = app.role;
		await train();
		// Unlocking takes 2000 gold and 1000 of the 6000 tallies.
		expect([gold - app.role.gold, countOf(TALLY)]).toEqual([2000, 5000]);
		// The unlocking lasts a day of 86,400 seconds; ten seconds of play are allowed for.
		expect(troop(FOREIGN).timeLeft).toBeGreaterThan(86_390);
		await press("training/btnSpeed");
		await pressIn(V.COMMAND_LEVEL_SPEED_VIEW, "body/quantity/max");
		await pressIn(V.COMMAND_LEVEL_SPEED_VIEW, "body/buttons/btnConfirm");
		// 144 tallies cover that day, so one stands for 600 seconds.
		expect([troop(FOREIGN).level, countOf(TALLY)]).toEqual([1, 5000 - 144]);

		// Taken after the unlocking, since a reset gives back what training and skills cost but
		// not the unlocking itself.
		const before = stocks();
		await train();
		await game.skip(3_600_000);
		expect(troop(FOREIGN).level).toBe(2);
		await press("skills/skill1");
		await pressIn(V.COMMAND_SKILL_UPGRADE_VIEW, "body/btnUpgrade");
		await game.confirm();
		const spent = stocks().map((count, i) => (before[i] ?? 0) - count);
		// toSorted without a comparer sorts as text, which agrees with the order of numbers here
		// because all have two digits. A material booked twice would show as a doubled amount.
		expect(spent.toSorted()).toEqual([10, 10, 10, 30, 30, 40]);

		await press("btnReset");
		await pressIn(V.COMMAND_RESET_REWARD_VIEW, "body/buttons/btnConfirm");
		expect(stocks()).toEqual(before);
		// The server's bag is checked as well, so that a refund counted by the client alone would
		// not pass.
		expect(game.role.amount(Kind.MATERIAL, TALLY)).toBe(before[0]);
		expect(troop(FOREIGN).level).toBe(1);
		expect(tab.need("resetTime").active).toBe(true);
	});

	it.each([
		["a training", 3],
		["an unlocking", FOREIGN],
	])("takes no late list for the refusal to speed up %s", async (_, id) => {
		await enter(MOUDLE_TYPE.MOUDLE_COMMAND);
		const list = tab.part("list", BoundList<number>);
		list.select(list.data.indexOf(id));
		// The foreign troop has no timer yet, so its unlocking is started here; troop 3 is in
		// training from the start.
		if (!troop(id).timeLeft) await train();
		const tallies = countOf(TALLY);
		await press("training/btnSpeed");
		// A list that was under way before the request lands while the speed-up waits for its
		// answer. It still shows the old time and must not be read as a refusal.
		sendLate(game, P.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST, 100);
		await pressIn(V.COMMAND_LEVEL_SPEED_VIEW, "body/buttons/btnConfirm");
		expect(game.toasts).not.toContain(REFUSED);
		expect(isOpen(V.COMMAND_LEVEL_SPEED_VIEW)).toBe(false);
		// The pop-up closes and one tally is booked, as for an undisturbed speed-up.
		expect(countOf(TALLY)).toBe(tallies - 1);
	});

	it("a refused training takes nothing, and shows what the troop is doing", async () => {
		await enter(MOUDLE_TYPE.MOUDLE_COMMAND);
		const [first] = troops.of(game.role).held;
		// Set on the server without telling the client, whose button therefore still offers a
		// training that the server will refuse.
		needed(first).ends = clock.serverUTCTime + 3600;
		await train();
		expect(countOf(TALLY)).toBe(6000);
		// The panel must have fetched the true state after the refusal.
		expect(tab.need("training").active).toBe(true);
	});

	it("resets a troop for an item, which starts no cool-down", async () => {
		game = await TestGame.enter(ELDER);
		const { id } = await own(game, RESET_ITEM);
		const item = needed(app.role.equipment.allEquipList.get(id));
		await game.open(V.ElITE_TROOPS_RESET_VIEW, item);
		await pressIn(V.ElITE_TROOPS_RESET_VIEW, "body/buttons/btnConfirm");
		await game.confirm();
		// The level falls to 1 as with the button, but the time until the next reset stays 0.
		expect([troop(1).level, app.role.command.resetTimeLeft]).toEqual([1, 0]);
		expect(countOf(TALLY)).toBeGreaterThan(6000);
		expect(countOf(TALLY)).toBe(game.role.amount(Kind.MATERIAL, TALLY));
		expectSameBags(game);
	});

	it("releases only a troop's former commander and a general's former troop", async () => {
		await enter(MOUDLE_TYPE.MOUDLE_COMMAND);
		const [guan, zhang, zhao] = armyOf(game.role)
			.fighters.map(({ generalId }) =>
				needed(app.role.general.getGeneralById(generalId)),
			)
			.filter(({ soldier_id_1 }) => soldier_id_1 < 400)
			.sort((a, b) => a.soldier_id_1 - b.soldier_id_1);
		// The default 0 stands for no general and no troop in the request.
		const appoint = async (general_id = 0, soldier_id = 0) => {
			send(P.C_2_S_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, {
				soldier_id,
				general_id,
			});
			await game.pass(100);
		};
		chooseTroop(needed(guan));
		await game.pass(700);
		// Confirms the troop that the pop-up has selected on opening, which is troop 1.
		await pressIn(V.COMMAND_SOLIDER_SELECT_VIEW, "btnSure");
		await appoint(zhang?.id, 21);
		expect([guan?.military_id, zhang?.military_id]).toEqual([1, 21]);
		// Troop 1 passes from guan to zhang, who leaves troop 21 for it. Guan is therefore at 0
		// and troop 21 has no general, while zhao shows that nobody else is touched.
		await appoint(zhang?.id, 1);
		expect([guan, zhang, zhao].map((one) => one?.military_id)).toEqual([
			0, 1, 0,
		]);
		expect(troop(21).generalId).toBe(0);
		expect(armyOf(game.role).fighters).toContainEqual(
			expect.objectContaining({ generalId: zhang?.id, soldierId: 701 }),
		);
	});

	it("follows in a pop-up that was opened anew what the one before has changed", async () => {
		game = await TestGame.enter(ELDER);
		const trained = troop(3);
		const general = needed(app.role.general.mainGeneral);
		/** Opens it again before the answer to its button comes. */
		const reopen = async (view: string, button: string, open: () => void) => {
			open();
			await game.pass(700);
			// With answers two seconds late, the pop-up is closed and opened again before the
			// first one's request is settled.
			game.world.delay = 2000;
			await pressIn(view, button);
			if (app.ui.getView(V.MESSAGE_BOX_VIEW)) await game.confirm();
			// Set back before the second opening, so the slow answer is the one to the first
			// button.
			game.world.delay = 0;
			app.ui.hide(view);
			open();
			await game.pass(3000);
			return app.ui.getView(view)?.node;
		};
		const texts = (node?: SceneNode) =>
			node?.all(Label).map(({ text }) => String(text));

		const select = V.COMMAND_SOLIDER_SELECT_VIEW;
		const choice = await reopen(select, "btnSure", () => chooseTroop(general));
		// The new pop-up must have learnt that the general now leads a troop, as it offers to
		// release him.
		expect(texts(choice)).toContain("卸任");
		const speed = V.COMMAND_LEVEL_SPEED_VIEW;
		const before = Math.ceil(trained.timeLeft / SECONDS_A_TALLY);
		const left = await reopen(speed, "body/buttons/btnConfirm", () =>
			openView(speed, trained),
		);
		// One tally has been used by the earlier pop-up, so the new one can take one fewer than
		// the time asked for before.
		expect(left?.getBelow(NumberPicker)?.max).toBe(before - 1);
	});

	it("wishes, refreshes, sends, recalls and collects", async () => {
		await enter(MOUDLE_TYPE.DISPATCH);
		const { command } = app.role;
		const { gold } = app.role;
		await press("pray/btnWish");
		await press("pray/choices/choice2");
		expect(command.dispatchSkillReward).toBe(75);
		await press("btnRefresh");
		while (app.ui.getView(V.MESSAGE_BOX_VIEW)) await game.confirm();
		expect(gold - app.role.gold).toBe(25);

		// A task sent off makes room at index 1, so the same path finds a waiting task the second
		// time.
		for (let sent = 0; sent < 2; sent++) {
			await press("list/content/listItem1/waiting/btnDispatch");
			await pressIn(V.COMMAND_DISPATCH_HERO_VIEW, "btnOneKey");
			const { node } = game.view(V.COMMAND_DISPATCH_HERO_VIEW);
			// One key must find a full match for both tasks, as the success rate shows.
			expect(node.part("bg/rate", RichText).text).toContain("100%");
			await pressIn(V.COMMAND_DISPATCH_HERO_VIEW, "btnStart");
		}
		const away = command.disptachingGenerals.size;
		const heads = tab.need("list").all(GeneralHead);
		const shown = heads.filter(({ node }) => node.active);
		// Both sides are sorted because the heads follow the tasks and the set follows the order
		// of departure.
		expect(shown.map(({ picture }) => picture).toSorted()).toEqual(
			[...command.disptachingGenerals]
				.map((id) => app.role.general.getGeneralById(id)?.generalIconFile)
				.toSorted(),
		);
		// Its generals come home at once, so fewer are away than before.
		await press("list/content/listItem4/running/btnRecall");
		await game.confirm();
		expect(command.disptachingGenerals.size).toBeLessThan(away);

		await game.skip(200_000);
		const statuses = command.tasksList.map(({ status }) => status);
		expect(statuses.filter((status) => status === Status.GET)).toHaveLength(2);
		await press("btnCollectAll");
		expect(command.tasksList).toHaveLength(4);
		expect(countOf(TALLY)).toBeGreaterThan(6000);
	});
});

// Generals are written as their two soldier types.
it.each([
	["one who brings both", [1, 3], [], [12, 13], [13], 100, []],
	["one for each type", [1, 3], [], [12, 34], [12, 34], 100, []],
	[
		"nobody into a full party",
		[1, 3],
		[24, 25],
		[12, 34],
		[24, 25],
		50,
		[9, 9],
	],
	["nobody when all is there", [2, 2, 5], [25, 24], [12], [25, 24], 100, [15]],
	["what there is", [1, 5, 3], [], [12, 34], [12, 34], 83, [14]],
])("one key picks %s", (_, wanted, first, free, picked, rate, refusals) => {
	// 13 stands for a general with the types 1 and 3.
	const general = (id: number) => ({
		id,
		types: [Math.floor(id / 10), id % 10],
		isAway: false,
	});
	const refused: string[] = [];
	// The party has as many places as types are wanted, and reports refusals by key.
	const party = new Party(wanted.length, wanted, (key) => refused.push(key));
	for (const id of first) party.toggle(general(id));
	// General 15 is away and heads the candidates. In the last case he would bring both 1 and 5,
	// so picking him would change the result; he has to be passed over.
	party.fill([{ ...general(15), isAway: true }, ...free.map(general)]);
	expect(party.picked.map(({ id }) => id)).toEqual(picked);
	// The rates fit a base of 50 plus 50 times the share of wanted types found: none of two gives
	// 50, two of three give 83, all give 100. A type wanted twice needs two generals, as 25 and 24
	// do for 2, 2 and 5.
	expect(party.rate).toBe(rate);
	expect(refused).toEqual(refusals.map((n) => `command.dispatch.${n}`));
});
