/*
 * Plays through the skill windows, the sweep popup and the buff texts in a simulated game. A test
 * enters the game, mostly with a prepared role, opens a view, taps nodes by their paths and then
 * compares texts, toasts or the role's amounts. The variable game is shared with the hook that
 * runs after each test, so each test assigns it first.
 */
import { afterEach, expect, test } from "vitest";
import type { GeneralData } from "#cache/general/GeneralData";
import { REWARD_GOODS_TYPE as Kind, SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { app } from "#framework/app";
import type { MessageId } from "#network/Connection";
import {
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { WAIT } from "#utils/refusal";
import { expectSameGenerals, textOf } from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";
import { buffLines } from "./buffLines";

const COMMON_BOOK = 17;

let game: TestGame;

// Reads game when a test has ended, not when the hook is registered, so it checks the game of that
// very test.
afterEach(() => expectSameGenerals(game));

async function openInfo() {
	const general = app.role.general.allGenerals[0] as GeneralData;
	const info = await game.open(
		V.GENERAL_SKILL_INFO_VIEW,
		general,
		general.id,
		general,
	);
	return { general, buttons: info.need("bg/body/buttons") };
}

test("raises a skill with its own cards or with common books; short of the chosen ones, lists the card's sources", async () => {
	game = await TestGame.enter(VETERAN);
	const { general, buttons } = await openInfo();
	const card =
		app.staticData.skillUpgrade.getItemById(general.skill_id)?.type ?? 0;
	const held = (id: number) => game.role.amount(Kind.SKILL_CARD, id);
	// Reads level, which is declared further down; that works because price isn't called before
	// level has its value.
	const price = (more: number) =>
		app.staticData.skillUpgradeCost.getCostByLevel(level + more);
	const level = general.skill_level;
	// Leaves exactly the cards for one level: with 50 held and a price of 20, 30 are paid away.
	// The first upgrade then uses up the skill's own cards, and the second has to be paid with
	// common books.
	game.role.pay({
		type: Kind.SKILL_CARD,
		id: card,
		num: held(card) - price(1),
	});
	const books = held(COMMON_BOOK);
	await game.tap(buttons.need("btnUpgrade"));
	const body = game.view(V.GENERAL_SKILL_UPGRADE_VIEW).node.need("bg/body");
	await game.tap(body.need("buttons/btnUpgrade"));
	await game.tap(body.need("cards/1"));
	await game.tap(body.need("buttons/btnUpgrade"));
	expect([general.skill_level, held(card), held(COMMON_BOOK)]).toEqual([
		level + 2,
		0,
		books - price(2),
	]);

	// Back to the skill's own cards, of which none are left, so the upgrade button leads to the
	// sweep popup instead of raising the skill.
	await game.tap(body.need("cards/0/cell"));
	await game.tap(body.need("buttons/btnUpgrade"));
	expect(
		textOf(game.view(V.GENERAL_SWEEP_VIEW).node, "bg/body/head/held"),
	).toBe("拥有 0");
});

test("a child's general pays with the cards of the skill that the child has chosen", async () => {
	game = await TestGame.enter(ELDER);
	const { staticData, role } = app;
	// Picks a child whose current skill differs from the one in general_json; with equal skills
	// the test couldn't tell which of them decides the cards.
	const general = needed(
		role.general.allGenerals.find(
			({ isChild, skill_id, general_json }) =>
				isChild && skill_id !== general_json?.skillId,
		),
	);
	const { skill_id, skill_level: level } = general;
	const id = needed(staticData.skillUpgrade.getItemById(skill_id)).type;
	game.role.gain({ type: Kind.SKILL_CARD, id, num: 100 });
	// Counted after the gain, so the difference at the end is the price alone.
	const held = game.role.amount(Kind.SKILL_CARD, id);
	const view = await game.open(V.GENERAL_SKILL_UPGRADE_VIEW, general);
	await game.tap(view.need("bg/body/buttons/btnUpgrade"));
	expect([general.skill_level, game.role.amount(Kind.SKILL_CARD, id)]).toEqual([
		level + 1,
		held - staticData.skillUpgradeCost.getCostByLevel(level + 1),
	]);
});

test("a window that was opened anew takes nothing while the answer before is late", async () => {
	game = await TestGame.enter(VETERAN);
	const general = needed(app.role.general.allGenerals[0]);
	const { skill_level: level } = general;
	// Both rounds of the loop are meant to fall within this delay, so that the second tap meets a
	// request that is still unanswered.
	game.world.delay = 7000;
	for (const _ of [1, 2]) {
		const view = await game.open(V.GENERAL_SKILL_UPGRADE_VIEW, general);
		await game.tap(view.need("bg/body/buttons/btnUpgrade"));
		app.ui.hide(V.GENERAL_SKILL_UPGRADE_VIEW);
	}
	expect(game.toasts).toContain(WAIT);
	// 15,000 is more than twice the delay of 7000, which leaves time for a second raise to show if
	// one had been sent.
	await game.pass(15_000);
	expect(general.skill_level).toBe(level + 1);
});

test("a skill that the operator's table lacks is still shown as one", async () => {
	game = await TestGame.enter();
	const info = await game.open(
		V.GENERAL_SKILL_INFO_VIEW,
		{ skill_id: 99_999 },
		519,
	);
	expect(textOf(info, "bg/title")).toBe("未知技能");
});

test("a demonstration is a fight that is replayed", async () => {
	game = await TestGame.enter(VETERAN);
	await game.tap((await openInfo()).buttons.need("btnDemo100"));
	await game.pass(2000);
	expect(app.ui.getView(V.BATTLE_VIEW)).toBeDefined();
});

test.each([
	["an elite foe of a campaign is reset", 7, 20],
	["a commander of a hard campaign is attacked once more", 31, 6],
])(
	"sweeps until the day's attacks are used; then %s for gold",
	async (_, card, price) => {
		game = await TestGame.enter(ELDER);
		game.role.gain({ type: Kind.ORDERS, num: 100 });
		const view = await game.open(
			V.GENERAL_SWEEP_VIEW,
			card,
			SWEEP_POP_TYPE.SKILL_BOOK_TYPE,
		);
		await game.pass(700);
		const row = view.need("bg/body/list/content/listItem0");
		const [link] = await app.role.equipment.getSkillLinkData(card);
		// Uses up the attacks one by one: with a total of 3 the label must read (3/3), (2/3) and
		// (1/3) before the taps.
		for (let left = link?.totalTime ?? 0; left > 0; left--) {
			expect(textOf(row, "count")).toBe(`(${left}/${link?.totalTime})`);
			await game.tap(row.need("btnFight"));
		}
		// Some servers count those that are paid, too.
		game.role.send(P.S_2_C_INSTANCE_NPCINFO, {
			instance_id: link?.campaignId ?? 0,
			npc_id: link?.npcId ?? 0,
			is_pass: 1,
			is_can_atk: 1,
			counts: -1,
			force_couts: 0,
			evaluate: 0,
		});
		await game.pass(100);
		// Keeps the amount from before the paid attack; app.role.gold is read again afterwards,
		// and the difference is the price.
		const { gold } = app.role;
		await game.tap(row.need("btnFight"));
		await game.confirm();
		expect([gold - app.role.gold, link?.forceTime]).toEqual([price, 1]);
		expect(textOf(view, "bg/body/head/held")).toBe(
			`拥有 ${game.role.amount(Kind.SKILL_CARD, card)}`,
		);
	},
);

test("counts a sweep whose outcome the server hasn't told", async () => {
	game = await TestGame.enter(ELDER);
	const view = await game.open(
		V.GENERAL_SWEEP_VIEW,
		7,
		SWEEP_POP_TYPE.SKILL_BOOK_TYPE,
	);
	await game.pass(700);
	const fight = PROTOCOL_STRUCTS.get(P.C_2_S_REQUEST_BATTLE_HARD_PVE);
	// Holds back each kind of answer that the request declares, so the client can't learn the
	// outcome from them.
	const withheld = needed(fight).answers.map((id) =>
		game.world.withhold(id as MessageId),
	);
	const row = view.need("bg/body/list/content/listItem0");
	const before = textOf(row, "count");
	await game.tap(row.need("btnFight"));
	// Right after the tap the count still stands; it has to fall only once PATIENCE has passed
	// without an answer.
	expect(textOf(row, "count")).toBe(before);
	await game.pass(PATIENCE);
	// A label of (10/10) has to become (9/10).
	expect(textOf(row, "count")).toBe(before.replace("10/", "9/"));
	// Nothing else tells what the generals have lost and learned.
	for (const end of withheld) end();
	await game.logInAgain();
});

test("describes each kind of buff once, with its values filled in", async () => {
	game = await TestGame.enter();
	// Entries 1 and 2 share a buffType, so only the first counts and the text says 2 rounds, not
	// 9. Type 999 yields no line. The value -0.15 loses its sign and becomes 15%.
	const buff = { buffType: 1, effectValue: -0.15, round: 2 };
	expect(
		buffLines({
			Buff: {
				1: buff,
				2: { ...buff, round: 9 },
				3: { ...buff, buffType: 999 },
			},
		}),
	).toEqual([{ name: "鼓舞", text: "攻击提高15%，持续2回合" }]);
});
