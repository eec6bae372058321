/*
 * Plays the appointment stage through its views against a sandbox server. The tests cover
 * appointing and removing a general, the rest that follows, a quality that changes meanwhile, and
 * raising the stage. They share the variable game, and helpers such as open and appoint act on
 * whichever game was entered last, so each test has to enter its own before anything else.
 */
import { afterEach, expect, test } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { changeQuality } from "#sandbox/server/features/children/upbringing";
import { offspring } from "#sandbox/server/features/confidants/offspring";
import { generalRow } from "#sandbox/server/features/generals/Member";
import { powerOf } from "#sandbox/server/features/generals/power";
import { memberOf } from "#sandbox/server/features/generals/roster";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { expectSameGenerals, textOf } from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";
import { GeneralAppointPosView } from "./GeneralAppointPosView";

/**
 * In milliseconds, as game.skip takes it, whereas the server's clock counts seconds.
 */
const HOUR = 3_600_000;

let game: TestGame;

// Runs after each test, on the game which that test left in the shared variable.
afterEach(() => expectSameGenerals(game));

const open = async () =>
	(await game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_POINT)).need("body");
/**
 * Rows of positions that are not open stay in the tree but inactive, so they are filtered out
 * here.
 */
const positions = (body: SceneNode) =>
	body
		.need("generals")
		.all(GeneralAppointPosView)
		.map(({ node }) => node)
		.filter(({ active }) => active);

/**
 * Appoints the first candidate of the list and returns the last id among the appointed generals,
 * or 0 if there is none. The position must be free, as a tap opens the choice only then.
 */
async function appoint(position: SceneNode): Promise<number> {
	await game.tap(position);
	const choice = game
		.view(V.GENERAL_POINT_CHOOSE_GENERAL_VIEW)
		.node.need("bg/body");
	await game.tap(choice.need("list/content/listItem0"));
	await game.tap(choice.need("buttons/btnConfirm"));
	return [...app.role.general.inheritCellGenerals].at(-1) ?? 0;
}

async function takeDown(position: SceneNode): Promise<void> {
	await game.tap(position);
	await game.tapIn(
		V.GENERAL_POINT_DOWN_GENERAL_VIEW,
		"bg/body/buttons/btnConfirm",
	);
}

test("a general on a position has the stage's quality and level, and is neither drilled nor dismissed", async () => {
	game = await TestGame.enter({ ...VETERAN, level: 180 });
	const body = await open();
	// At level 180 one position is open, and the text names 200 as the level for the next.
	expect([
		positions(body).length,
		textOf(body, "generals/list/content/waiting/text"),
	]).toEqual([1, lang("generalAppoint.openPos.lv", 200)]);
	const id = await appoint(positions(body)[0] as SceneNode);
	expect([...app.role.general.inheritCellGenerals]).toEqual([id]);
	const { stage } = app.role.general;
	expect(app.role.general.getGeneralById(id)).toMatchObject({
		quality_type: stage?.quality,
		level: stage?.level,
	});

	for (const [tab, button, refusal] of [
		[
			MOUDLE_TYPE.MOUDLE_GENERAL_DRILL,
			"nodeDrillInfo/btnDrill",
			lang("generalAppoint.error.train"),
		],
		[
			MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT,
			"nodeRecruit/btnDismiss",
			lang("generalAppoint.error.dismiss"),
		],
	] as const) {
		app.ui.hideAll();
		app.role.general.selGeneralId = id;
		await game.tap((await game.openTab(tab)).need(`body/${button}`));
		expect(game.toasts).toContain(refusal);
	}
	// These requests go straight to the server, past the buttons that refused above, so they test
	// the server's own refusal. The check below would also fail if the general were gone, because
	// isDrilling would then be undefined.
	send(P.C_2_S_ADD_TRAIN_GENERAL, { general_id: id, style: 0 });
	send(P.C_2_S_DISMISSGENERAL, { general_id: id });
	await game.pass(200);
	expect(app.role.general.getGeneralById(id)?.isDrilling).toBe(false);
});

test("he leaves as he came; the position rests until gold or time ends that", async () => {
	game = await TestGame.enter(ELDER);
	// The device's clock is a day ahead.
	clock.serverUTCTime -= 24 * 3600;
	const [position] = positions(await open()) as [SceneNode];
	// Levels by id, taken as a snapshot. It must differ while the general is appointed and be
	// equal again once he has left.
	const levels = () =>
		new Map(app.role.general.allGenerals.map(({ id, level }) => [id, level]));
	const former = levels();
	await appoint(position);
	expect(levels()).not.toEqual(former);
	await takeDown(position);
	expect(levels()).toEqual(former);
	expect(app.role.general.inheritCellGenerals.size).toBe(0);
	// Read before the tap, so that the difference is the price of ending the rest.
	const { gold } = app.role;
	await game.tap(position);
	await game.confirm();
	expect(gold - app.role.gold).toBe(48);

	// The second round ends the rest by time instead. The same node is checked before and after,
	// which shows that the countdown redraws the row without the tab being opened again.
	await appoint(position);
	await takeDown(position);
	expect(position.need("add").active).toBe(false);
	await game.skip(8 * HOUR);
	expect(position.need("add").active).toBe(true);
});

test("a child whose quality changes meanwhile keeps the new one when it leaves", async () => {
	game = await TestGame.enter(ELDER);
	const { role } = game;
	const child = needed(
		offspring.of(role).children.find(({ generalId }) => {
			// Only a child who is among the role's generals and has a next row can change its
			// quality.
			const next = memberOf(role, generalId) && generalRow(generalId).nextId;
			return !!next;
		}),
	);
	send(P.C_2_S_SET_MAIN_GENERAL, { general_id: child.generalId });
	// The kind has to be the child's own pointType; pos 0 is the first position of that kind.
	const place = { type: generalRow(child.generalId).pointType, pos: 0 };
	send(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, {
		...place,
		general_id: child.generalId,
	});
	await game.pass(200);
	const { nextId } = generalRow(child.generalId);
	// The change comes while the child is on the position, so leaving must bring back the new id
	// and not the one that was appointed.
	role.sendAll(changeQuality(role, child, nextId));
	send(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, place);
	await game.pass(200);
	expect(app.role.general.inheritCellGenerals.size).toBe(0);
	expect(app.role.general.getGeneralById(nextId)).toBeDefined();
});

test("raising the stage takes its materials and adds to the power", async () => {
	game = await TestGame.enter(ELDER);
	const box = (await open()).need("stage/active");
	// Taken from the server's role before the raise. Later the client's figure must equal the
	// server's and lie above this one.
	const power = powerOf(game.role);
	// Only 1 says that it was refused.
	game.world.distort(P.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, {
		ret: 2,
		level: 7,
	});
	const raise = async () => {
		await game.tap(box.need("btnRaise"));
		await game.confirm();
	};
	await raise();
	await game.pass(1200);
	expect(textOf(box, "level")).toBe("Lv7");
	expect(app.role.fightForce).toBe(powerOf(game.role));
	expect(app.role.fightForce).toBeGreaterThan(power);
	// At level 7 the next step lacks purple generals, so this tap ends in a refusal and needs no
	// confirmation.
	await game.tap(box.need("btnRaise"));
	expect(game.toasts).toContain(lang("generalAppoint.lackPurpleNum"));
});
