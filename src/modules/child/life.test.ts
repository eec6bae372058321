/*
 * Plays one child through its whole life by tapping the windows as a player would, from birth to
 * the end of its drill. The stages in `LIFE` run in order within a single test and share `game`
 * and `pos`, so each one starts with the windows and the child that the one before left behind.
 * After each stage the child's section has to match the entry. A stage can't be run alone or
 * moved.
 */
import { expect, it } from "vitest";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	REQUIREMENT_TYPE as Affair,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { newChild } from "#sandbox/server/features/children/Child";
import {
	childAt,
	offspring,
} from "#sandbox/server/features/confidants/offspring";
import { roster } from "#sandbox/server/features/generals/roster";
import { ELDER } from "#sandbox/server/readyRoles";
import { confirmView, decideSeen, tapSeen } from "../../../tools/test/byName";
import { TestGame } from "../../../tools/test/TestGame";

const SCHOOL = V.CHILD_SCHOOL_VIEW;
const CITY = V.CHILD_CITY_VIEW;
const DRILL = V.CHILD_PURPLE_VIEW;
/**
 * The number of lessons is the distance between the two training limits, so the test follows a
 * change of either.
 */
const LESSONS = CommonConfig.CHILD_TRAIN_RANK2 - CommonConfig.CHILD_TRAIN_RANK1;

let game: TestGame;
/**
 * Set by the first stage when the child is born; `child()` can't be used before that.
 */
let pos: number;

/**
 * Looked up on each call, so that loops and checks see the client's latest data and not an object
 * kept from earlier.
 */
const child = () => needed(app.role.child.getChildByPos(pos));
const tap = (view: string, ...names: string[]) => tapSeen(game, view, ...names);
const decide = (view: string, ...names: string[]) =>
	decideSeen(game, view, ...names);

/** Opens a loop's settings, and lets it run until the child has reached the section. */
async function loop(
	view: string,
	button: string,
	settings: string,
	to: number,
) {
	await tap(view, button);
	const picker = needed(game.screen.scene.all(NumberPicker)[0]);
	// The largest number allowed, so that the loop doesn't stop before the child has reached its
	// section.
	picker.value = picker.max;
	await confirmView(game, settings);
	// At most 100 rounds of 2000 ms, or 200 seconds of game time. If the section isn't reached by
	// then, the loop just ends and the check after the stage fails.
	for (let i = 0; i < 100 && child().section < to; i++) await game.pass(2000);
}

/** A child's life: how it goes on, and the section that it then reaches. */
const LIFE: readonly (readonly [section: number, live: () => Promise<void>])[] =
	[
		[
			0,
			async () => {
				const { children } = offspring.of(game.role);
				const tomorrow = clock.serverUTCTime + CommonConfig.DAY;
				// Taken before the push, so it is the index that the new child gets: with seven
				// children, positions 0 to 6 are in use and the new one is 7.
				pos = children.length;
				children.push(newChild(game.role, pos, 0, tomorrow));
				// `DAY` is added to the server's time as it is but multiplied by 1000 here,
				// because `skip` takes milliseconds. The jump reaches the time given to the child
				// above.
				await game.skip(CommonConfig.DAY * 1000);
			},
		],
		[
			1,
			async () => {
				await game.open(SCHOOL, child());
				await tap(SCHOOL, "event");
				await tap(SCHOOL, "bubble");
				await tap(SCHOOL, "bubble");
			},
		],
		[
			2,
			async () => {
				// Answers what the last tap of the stage before brought up; only then is the
				// window for the name there.
				await game.confirm();
				await tap(V.CHILD_CHANGE_NAME_VIEW, "btnRandom");
				await confirmView(game, V.CHILD_CHANGE_NAME_VIEW);
			},
		],
		[
			3,
			async () => {
				await tap(SCHOOL, "bubble");
				await tap(V.CHILD_TEACHER_VIEW, "btnChoose");
				const view = V.CHILD_REBUILD_ATTR_VIEW;
				await loop(view, "btnAutoTrain", V.ADJUST_NUM_UI1, 3);
			},
		],
		[
			4,
			async () => {
				await tap(SCHOOL, "btnNext");
				await decide(SCHOOL, "btnLook");
			},
		],
		[
			5,
			async () => {
				await tap(SCHOOL, "btnNext");
				for (let i = 0; i < LESSONS; i++) {
					await tap(V.CHILD_REBUILD_SKILL_VIEW, "btnTrain");
					// A lesson may or may not bring up a message box. One left open would be in
					// the way of the next tap.
					if (app.ui.getView(V.MESSAGE_BOX_VIEW)) await game.confirm();
				}
			},
		],
		[6, () => decide(SCHOOL, "btnGraduate")],
		[7, () => tap(SCHOOL, "btnAwake")],
		[
			8,
			async () => {
				await tap(SCHOOL, "btnAwakeOn");
				const settings = V.CHILD_AWAKE_AUTO_VIEW;
				await loop(V.CHILD_AWAKE_PANEL, "btnAutoAwake", settings, 8);
			},
		],
		[9, () => decide(SCHOOL, "btnChoose")],
		[10, () => tap(SCHOOL, "btnCity")],
		[
			11,
			async () => {
				await decide(SCHOOL, "btnChoose");
				await tap(V.CHILD_CITY_PLAY_GUIDE_VIEW, "btnClose");
			},
		],
		[
			12,
			async () => {
				// One round per quarter. The number of rounds isn't fixed: the city's window
				// closes when the term is over, and that ends the loop.
				while (app.ui.getView(CITY)) {
					await tap(CITY, "treasureBtn");
					// Uses up the free digs first, since a last quarter with free digs left can't
					// be ended. The count is read anew after each dig.
					while (child().getAffairVal(Affair.LEFT_TREASURE_TIME) > 0) {
						await tap(V.CHILD_CITY_DIG_VIEW, "btn0");
						await game.confirm();
					}
					await tap(V.CHILD_CITY_DIG_VIEW, "btnClose");
					await tap(CITY, "nextSeasionBtn");
					await game.confirm();
					await game.pass(2000);
					const result = V.CHILD_CITY_QUARTER_RESULT_VIEW;
					// The result doesn't show after every quarter, so it is closed only if it is
					// there; time passes before and after to let the windows change.
					if (app.ui.getView(result)) await tap(result, "btnGoOn");
					await game.pass(2000);
				}
				await decide(SCHOOL, "btnChoose");
			},
		],
		[13, () => decide(SCHOOL, "btnBeginDrill")],
		[
			14,
			async () => {
				// The server's drill and not the client's copy, and changed before the drill's
				// window is opened.
				const drill = needed(childAt(game.role, pos)?.purple);
				// Fifty drills would only take the test's time.
				drill.trainTotalNum = CommonConfig.MAX_PURPLE_TRAIN_TIMES - 6;
				await tap(SCHOOL, "btnDrill");
				await tap(DRILL, "btnLeader");
				while (app.ui.getView(V.CHILD_PURPLE_TRAIN_VIEW)) {
					await tap(V.CHILD_PURPLE_TRAIN_VIEW, "btnDrill");
					// Boxes can follow one another after a single drill, so they are confirmed
					// until none is left.
					while (app.ui.getView(V.MESSAGE_BOX_VIEW)) await game.confirm();
				}
				await tap(DRILL, "btnDig");
				// The number of digs until a skill turns up isn't known beforehand. A child whose
				// drill data is missing counts as having none.
				while (!child().purpleData?.skillIds.length)
					await tap(V.CHILD_PURPLE_DIG_VIEW, "digBtn");
				await tap(V.CHILD_PURPLE_DIG_VIEW, "btnClose");
				await tap(DRILL, "btnOut");
				await decide(V.CHILD_PURPLE_WEAPON_SELECT_VIEW, "btnChoose");
			},
		],
	];

it("takes one child from its birth to the end of its drill", async () => {
	game = await TestGame.enter(ELDER);
	// The role gets one slot more, so that the child finds room in the roster as a general.
	roster.of(game.role).slots++;
	// 5000 of each of the three goods, given before the life starts, so that no stage has to earn
	// them.
	game.role.gain(
		...[Kind.SNOW_LOTUS, Kind.GANODERMA, Kind.POLYGONUM_MULTIFLORUM].map(
			(type) => ({ type, num: 5000 }),
		),
	);
	for (const [section, live] of LIFE) {
		// Finished before the section is checked, so a failure shows the first stage that went
		// wrong, not a later one that built on it.
		await live();
		expect(child().section).toBe(section);
	}
	// Besides the sections, the general made from the child has to carry its final name and skill
	// on the client.
	expect(app.role.general.getGeneralById(child().generalId)).toMatchObject({
		name: child().name,
		skill_id: child().skillId,
	});
}, 180_000);
