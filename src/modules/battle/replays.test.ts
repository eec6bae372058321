/*
 * Plays generated battles in a test game and checks that their replays reach the result. Seeded
 * dice make two armies, `Clash` takes them with the same dice, and `reportFile` turns the fight
 * into bytes, which `BattleReport` reads back for `watch` to replay. One test compares the
 * soldiers left on the field with the report, the other damages the bytes first and asks only that
 * the replay ends.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { BattleSideEnum } from "#core/enum/BattleEnum";
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { table } from "#sandbox/content/pack";
import { Dice } from "#sandbox/Dice";
import type { Army } from "#sandbox/server/fight/Army";
import { Clash } from "#sandbox/server/fight/Clash";
import { fairArmy } from "#sandbox/server/fight/foes";
import { reportFile } from "#sandbox/server/fight/reportFiles";
import { BattleReport, type PlayableReport } from "#utils/BattleReport";
import { TestGame } from "../../../tools/test/TestGame";
import type { BattleManager } from "./BattleManager";
import { selectSpeed } from "./replaySettings";

/** Frames so long that every animation and pause ends within one. */
const LONG_FRAME = 2000;
/**
 * Bounds the loop in `watch`, so that a replay that never ends fails at the expectation after it.
 */
const MOST_FRAMES = 5000;
const SKILLS = Object.values(table("Skill").Skill).filter(
	({ type }) => type === 1,
);

let game: TestGame;
beforeEach(async () => {
	game = await TestGame.enter();
	selectSpeed(true);
});
// The speed is shared by all replays of a run, so it has to be put back after each test.
afterEach(() => selectSpeed(false));

/** Wounded generals with any skills, so that all kinds of effects and buffs come up. */
function anyArmy(dice: Dice): Army {
	const generals = [1571, 1488, 1468].slice(0, dice.whole(1, 3));
	const army = fairArmy(
		{ name: "军", level: 30, generals },
		{ attack: 3 },
		dice.whole(1, 5),
	);
	const anySkill = () => dice.pick(SKILLS)?.ident ?? 0;
	return {
		...army,
		masterSkill: dice.pick([0, dice.whole(271, 290)]),
		fighters: army.fighters.map((fighter) => ({
			...fighter,
			soldiers: Math.round(fighter.soldiers * dice.between(0.7, 1)),
			skillId: anySkill(),
			extraSkills: [anySkill(), anySkill()],
			counter: 0.15,
		})),
	};
}

function anyFile(dice: Dice): Uint8Array {
	const clash = new Clash(anyArmy(dice), anyArmy(dice), dice, 6);
	return reportFile(clash, { fieldType: ReportFieldTypeEnum.PVP });
}

/** Replays until the result is asked for. */
async function watch(report: PlayableReport): Promise<BattleManager> {
	const { time } = game.world;
	// The tests call `watch` again and again and it leaves the view open, so the last one is
	// hidden first.
	app.ui.hide(V.BATTLE_VIEW);
	app.ui.show(V.BATTLE_VIEW, null, null, report);
	await game.pass(1);
	// Replaced only now, because the battle view itself had to open through the real `show`. From
	// here on the first call ends the loop and opens nothing.
	const show = vi.spyOn(app.ui, "show").mockImplementation(() => {});
	for (let frame = 0; frame < MOST_FRAMES && !show.mock.calls.length; frame++)
		await time.live(LONG_FRAME, LONG_FRAME);
	expect(show.mock.calls.map(([view]) => view)).toEqual([V.BATTLE_RESULT_VIEW]);
	show.mockRestore();
	return game.view(V.BATTLE_VIEW).battleMgr;
}

it("ends 200 fights with the report's survivors on the field", async () => {
	for (let seed = 0; seed < 200; seed++) {
		const report = new BattleReport(anyFile(new Dice(seed))) as PlayableReport;
		const { sides } = await watch(report);
		const shown = [BattleSideEnum.LEFT, BattleSideEnum.RIGHT].map((side) =>
			[...(sides.get(side)?.armies ?? [])].map(([pos, { armyData }]) => ({
				pos,
				leftSoldierNum: armyData.curSoldierNum,
			})),
		);
		expect(shown, `seed ${seed}`).toEqual([
			report.atker.survivors,
			report.defenser.survivors,
		]);
	}
}, 120_000);

it("comes to the result of every damaged report that can be read", async () => {
	const dice = new Dice("damage");
	// Counts only the reports that were played; unreadable ones are replaced by further tries.
	for (let played = 0; played < 60; ) {
		// Heavy damage seldom gets past the reader, light damage goes deep into the fight.
		const harm = dice.pick([0.001, 0.005, 0.02]);
		// The byte at 0 is never changed, as `at` is falsy there. At 0.005, about 10 of 2,000
		// bytes are rolled anew.
		const bytes = anyFile(dice).map((byte, at) =>
			at && dice.chance(harm) ? dice.whole(0, 255) : byte,
		);
		let report: PlayableReport;
		try {
			report = new BattleReport(bytes) as PlayableReport;
		} catch {
			continue;
		}
		// Stays outside the `try`, or a replay that fails would pass for an unreadable report.
		await watch(report);
		played++;
	}
}, 120_000);
