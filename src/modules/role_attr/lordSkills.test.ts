/*
 * Checks, in a whole test game, how the lord's points are given to skills and strategies, taken
 * back and shown. Each test starts from a new game with the lord at level 60 in the server's
 * state, and some change that state before the page opens. Taps then go through the page's own
 * buttons, and the results are read from its labels, the toasts and the role's client data.
 */
import { beforeEach, expect, test } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { PATIENCE } from "#network/Requests";
import { lord } from "#sandbox/server/features/lord";
import { isOpen } from "#utils/ui";
import { TestGame } from "../../../tools/test/TestGame";

const STRATEGIES = MOUDLE_TYPE.MOUDLE_MASTER_STRATEGY;

let game: TestGame;
beforeEach(async () => {
	game = await TestGame.enter({ level: 150 });
	lord.of(game.role).level = 60;
});

/**
 * The id both chooses the page and names its node under the container, which is looked up after
 * half a second of game time.
 */
async function openPage(id: number): Promise<SceneNode> {
	const view = await game.open(V.COMMON_VIEW, id);
	await game.pass(500);
	return view.need(`container/${id}`);
}

test("gives points to a skill and takes them back", async () => {
	const page = await openPage(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
	const told = () =>
		["free", "skills/skill1/points/count"].map(
			(label) => page.part(label, Label).text,
		);
	expect(told()).toEqual(["60", "0/100"]);
	await game.tap(page.need("skills/skill1/points/btn_add"));
	expect(told()).toEqual(["59", "1/100"]);
	await game.tap(page.need("btn_reset"));
	await game.confirm();
	expect(told()).toEqual(["60", "0/100"]);
	// Nothing is given any more, so this tap brings a toast instead of a question to confirm.
	await game.tap(page.need("btn_reset"));
	expect(game.toasts).toEqual(["此页没有可收回的点数"]);
});

// Columns are the lord's level, points already held, the server's delay and the points expected
// after five taps. Level 3 pays for three of them; a skill at 98 takes two more and stops at 100.
test.each([
	[60, 0, 150, 5],
	[60, 0, 700, 5],
	[3, 0, 300, 3],
	[160, 98, 300, 100],
])(
	"gives a point for each quick tap while one can be given: at level %i, on %i, when the server takes %i ms",
	async (level, held, delay, points) => {
		Object.assign(lord.of(game.role), { level, skills: { 0: { 1: held } } });
		const page = await openPage(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
		Object.assign(game.world, { delay, deedDelay: 0 });
		// Taps come 210 ms apart. A delay of 150 ms fits between two of them, while one of 700 ms
		// leaves several taps unanswered at once.
		for (let i = 0; i < 5; i++) {
			game.screen.tap(page.need("skills/skill1/points/btn_add"));
			await game.pass(210);
		}
		await game.pass(PATIENCE + 5 * delay);
		expect(page.part("skills/skill1/points/count", Label).text).toBe(
			`${points}/100`,
		);
		// Taps beyond the last possible point must pass without a complaint.
		expect(game.toasts).toEqual([]);
	},
);

test("asks before it gives another point while nobody knows of the last one", async () => {
	const page = await openPage(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
	// The deed takes effect long after the client's patience has run out, so the second tap comes
	// while the first point is still in doubt. The later wait outlasts the deed, and 59 free
	// points prove that one point was given, not two.
	game.world.deedDelay = 3 * PATIENCE;
	for (const _ of [1, 2]) {
		await game.tap(page.need("skills/skill1/points/btn_add"));
		await game.pass(PATIENCE + 1000);
	}
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(true);
	await game.pass(3 * PATIENCE);
	expect(page.part("free", Label).text).toBe("59");
});

test("one strategy fights; those of a higher level wait", async () => {
	const page = await openPage(STRATEGIES);
	const row = (id: number) =>
		page.need(`strategies/strategy_role_attr_ui/rows/strategy${id}`);
	const before = row(2).part("name", Label).text;
	await game.tap(row(2).need("btn_fight"));
	expect(app.role.master.taolueSkill).toBe(2);
	expect(row(2).need("border").active).toBe(true);
	await game.tap(row(2).need("points/btn_add"));
	expect(row(2).part("name", Label).text).not.toBe(before);
	await game.tap(row(2).need("btn_cancel"));
	expect(app.role.master.taolueSkill).toBe(0);
	expect(row(4).part("name", Label).text).toBe("统御等级达到100级后解锁");
	expect(row(4).part("btn_fight", PushButton).interactable).toBe(false);
});

test("a new level brings a point to give", async () => {
	game.role.gain({ type: Kind.MAJESTY_EXP, num: 1600 });
	const page = await openPage(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
	expect(page.part("free", Label).text).toBe("61");
});

test("no point waits once every strategy has all that it takes", async () => {
	// Lists 0 to 3 hold 60 points each, as many as the lord's level. In list 4 strategy 4 lacks
	// one point of the 5 that the others have. The tap gives it and the red point goes, although
	// just 20 of 60 points are used there.
	lord.of(game.role).skills = {
		0: { 1: 60 },
		1: { 2: 60 },
		2: { 19: 60 },
		3: { 41: 60 },
		4: { 1: 5, 2: 5, 3: 5, 4: 4 },
	};
	const page = await openPage(STRATEGIES);
	expect(app.role.master.isRedPoint).toBe(true);
	const last = "strategies/strategy_role_attr_ui/rows/strategy4";
	await game.tap(page.need(`${last}/points/btn_add`));
	expect(app.role.master.isRedPoint).toBe(false);
});
