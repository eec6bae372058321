/*
 * Tests when a child who is a general can go back to school, and what becomes of its gear and its
 * place on the stage. enterWithGraduate prepares such a child and returns the server's record with
 * ask(), which taps the button of the open school window. Each test then brings about one
 * hindrance or tie, asks, and looks at the outcome on the server, in the client or in both.
 */
import { expect, it } from "vitest";
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { offspring } from "#sandbox/server/features/confidants/offspring";
import {
	createItem,
	hasRoom,
	loadOf,
	spareOf,
	useUp,
} from "#sandbox/server/features/items";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { expectSameBags, own } from "../../../tools/test/bag";
import { tapSeen } from "../../../tools/test/byName";
import { TestGame } from "../../../tools/test/TestGame";

const SCHOOL = V.CHILD_SCHOOL_VIEW;

let game: TestGame;

/** Opens the school on a child who is a general and could begin anew. */
async function enterWithGraduate() {
	game = await TestGame.enter(ELDER);
	const { children } = offspring.of(game.role);
	// The ready role has a child in a later stage, which is set back to the one where schooling
	// can begin anew.
	const child = needed(children.find(({ stage }) => stage === Section.SEVEN));
	// Players choose the names.
	Object.assign(child, { stage: Section.SIX, name: "<b>子龙</b>" });
	await game.open(SCHOOL, app.role.child.getChildByPos(child.pos));
	return { child, ask: () => tapSeen(game, SCHOOL, "btnReStudy") };
}

it.each([
	["armour", 21],
	["flag", 401],
])(
	"keeps a child from school while there is no room for its %s, and then gives it back",
	async (_, kind) => {
		const { child, ask } = await enterWithGraduate();
		// Worn by the child's general, so it needs a free place in the store once the general is
		// gone.
		const worn = await own(game, kind, { general: child.generalId });
		// Fills the store to its limit, and the spare piece below goes one beyond it.
		while (hasRoom(game.role, kind)) createItem(game.role, kind);
		const spare = await own(game, kind);
		await ask();
		// The name holds markup of its own, and the toast must show it escaped.
		const name = escapeMarkup(child.name);
		expect(game.toasts).toContain(lang("child.hint.text5", name));

		useUp(game.role, spare);
		// Using up the spare piece leaves the store just full. This second one makes the single
		// place that the worn piece needs.
		useUp(game.role, needed(spareOf(game.role, kind)[0]));
		// The pieces were removed on the server, so the client has to be told of the new load
		// before it is asked again.
		game.role.sendAll(loadOf(game.role));
		await ask();
		expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain("全部失去");
		await game.confirm();
		// The child is back at school and the piece belongs to no general. The next line checks
		// the same for the client's copy.
		expect([child.stage, worn.general]).toEqual([Section.TWO, 0]);
		expect(app.role.equipment.allEquipList.get(worn.id)?.generalId).toBe(0);
		expectSameBags(game);
	},
);

it("frees a child's place on the appointment stage", async () => {
	const { child, ask } = await enterWithGraduate();
	const { generalId: general_id } = child;
	const { inheritCellGenerals: onStage } = app.role.general;
	const place = { type: 1, pos: 0, general_id };
	send(P.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, place);
	await game.pass(100);
	expect(onStage.has(general_id)).toBe(true);
	await ask();
	await game.confirm();
	// The cell itself stays on the stage, with 0 in place of the general.
	expect(onStage.has(general_id)).toBe(false);
	expect(app.role.general.stage?.inherit_cell).toContainEqual(
		expect.objectContaining({ ...place, general_id: 0 }),
	);
});

it("keeps the only general from school", async () => {
	const { child, ask } = await enterWithGraduate();
	const { general } = app.role;
	// Else the roster would be loaded anew.
	general.mainGeneralId = child.generalId;
	// Leaves the child's general as the last one in the client's cache, so the refusal rests on
	// what the client knows.
	for (const { id } of general.allGenerals)
		if (id !== child.generalId) general.delGeneral(id);
	await ask();
	expect(game.toasts).toContain(lang("child.hint.text4"));
	expect(child.stage).toBe(Section.SIX);
});
