/*
 * Plays the weapon screens against the sandbox server, from taps to the amounts the role holds
 * afterwards. Each test enters the game afresh as the same prepared role, so exact counts such as
 * 9000 stones can be expected. Delays and withheld answers on game.world set up the cases where
 * the player acts before the server has replied.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { ChatShowType } from "#core/enum/ChatEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PickList } from "#core/look/PickList";
import { needed } from "#core/view/samples";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { followLink } from "#modules/chat/chatLinks";
import type { WeaponMaterial } from "#modules/equipment/weapon/weaponMaterials";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { COMMON_DRAWING } from "#rules/drawRules";
import { fighterOf } from "#sandbox/server/features/generals/army";
import { membersOf } from "#sandbox/server/features/generals/roster";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { WAIT } from "#utils/refusal";
import { expectSamePower } from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";
import { roleWeapons } from "./roleWeapons";

let game: TestGame;
beforeEach(async () => {
	game = await TestGame.enter(ELDER);
});

/**
 * Amounts of drawings or pieces by id, in the order asked for.
 */
const held = (...ids: number[]) =>
	ids.map((id) => game.role.amount(Kind.EX_DRAWING, id));

it("raises a rank with own and universal drawings, also when another weapon is on show by then", async () => {
	const tab = (await game.openTab(77)).need("body");
	const [first, second] = [needed(roleWeapons()[0]), needed(roleWeapons()[1])];
	await game.tap(tab.need("heads/list/content/listItem1"));
	await game.tap(tab.need("act/rank/btnRank"));
	// The delay keeps the answer under way while another head is tapped, so the result must go to
	// the weapon that was paid for and not to the one on show.
	game.world.delay = 1000;
	await game.confirm();
	await game.tap(tab.need("heads/list/content/listItem0"));
	await expectSamePower(game);
	// The first weapon keeps rank 4; the second, which was raised, stands at rank 3 level 0.
	expect([first.currentRank, second.currentRank, second.currentLevel]).toEqual([
		4, 3, 0,
	]);
	// Own drawings are used up first, and universal ones fill the gap.
	expect(held(second.drawingId, COMMON_DRAWING)).toEqual([0, 13]);
	expect(app.ui.getView(V.EXCLUSIVE_WEAPON_SKILL_GOT_POP)).toBeTruthy();
});

it("is the same behind a link of the chat, however far the reader's own is", async () => {
	const { ident, currentRank } = needed(roleWeapons()[0]);
	// A precondition: with the reader's own weapon at rank 1, the label checked at the end would
	// prove nothing.
	expect(currentRank).toBeGreaterThan(1);
	const read = async () => {
		followLink([String(ChatShowType.WEAPON), String(ident)], {});
		await game.pass(500);
		const { node } = game.view(V.CHILD_PURPLE_WEAPON_INFO_VIEW);
		const texts = node.all(Label).map(({ text }) => text);
		// Hidden again so that the second read opens a new view.
		app.ui.hide(V.CHILD_PURPLE_WEAPON_INFO_VIEW);
		return texts;
	};
	const before = await read();
	await game.openTab(77);
	// Opening the tab in between must not carry the role's own progress into the linked weapon.
	expect(await read()).toEqual(before);
	expect(before).toContain(lang("exWeapon.label.rank1"));
});

it("takes the stones shown for a level, and leaves a skill that is switched off out of fights", async () => {
	const tab = (await game.openTab(77)).need("body");
	// The button shows what is held before the slash and the 120 stones of the price after it.
	expect(tab.part("act/btnLevel/price/goods0", RichText).text).toMatch(
		/\/120$/,
	);
	const sending = vi.spyOn(Connection.get(), "send");
	await game.tap(tab.need("act/btnLevel"));
	expect(game.role.amount(Kind.EW_STONE)).toBe(9000 - 120);
	// A plain level asks for the materials only; a reload of the whole list would show up here as
	// another id.
	expect(sending.mock.calls.map(([id]) => id)).toEqual([
		P.C_2_S_EXCLUSIVE_WEAPON_UPGRADE,
		P.C_2_S_EXCLUSIVE_WEAPON_MATERIAL,
	]);
	// Read anew from the sandbox server on each call, so it reflects the switch and not what the
	// client shows.
	const skills = () =>
		fighterOf(game.role, needed(membersOf(game.role)[0]), 1).extraSkills;
	const skill = roleWeapons()[0]?.getCurrentSkillData(2)?.skillId;
	expect(skills()).toContain(skill);
	await game.tap(tab.need("act/skill2/switch"));
	expect(skills()).not.toContain(skill);
	expect(tab.part("act/skill2/switch", Toggle).isOn).toBe(false);
});

it("sells a spare piece, and composes a drawing with a common piece standing in", async () => {
	const tab = (await game.openTab(78)).need("body");
	const list = tab.part("listNode/list", PickList<WeaponMaterial>);
	// Pieces and whole drawings can share an ident, so both isPieces and the ident are matched.
	list.select(
		list.data.findIndex(({ row, isPieces }) => isPieces && row.ident === 102),
	);
	await game.tap(tab.need("weaponNode/pieces/slot1/btnSell"));
	await game.tapIn(V.EQUIP_WEAPON_DECOMPOSE, "bg/body/buttons/btnConfirm");
	await game.tap(tab.need("weaponNode/pieces/btnCompose"));
	// The first try is refused, and the second one below succeeds after a common piece has been
	// set into slot 3.
	expect(game.toasts).toContain(lang("etched.zhuzao.text11"));
	await game.tap(tab.need("weaponNode/pieces/slot3/btnReplace"));
	await game.tapIn(V.EQUIP_WEAPON_REPLACE, "bg/body/buttons/btnConfirm");
	await game.tap(tab.need("weaponNode/pieces/btnCompose"));
	await game.confirm();
	expect(held(102, 1011, 1012, 12)).toEqual([4, 0, 0, 1]);
	expect(game.role.amount(Kind.EW_STONE)).toBe(9000 + 20 - 50);
	// The client's own count must agree with the server's, which held has just read.
	expect(app.role.exclusiveWeapon.countOf(1011)).toBe(0);
});

it("sells pieces once, also when the player asks for another amount in a new window before the answer", async () => {
	// The deed takes five seconds, so both sales are asked for before the first is answered.
	game.world.deedDelay = 5000;
	const [before = 0] = held(1012);
	const sell = async (more: number) => {
		const view = await game.open(V.EQUIP_WEAPON_DECOMPOSE, {
			type: 1012,
			num: before,
		});
		// Each tap on add raises the amount by one, which makes the second request differ from the
		// first.
		for (let i = 0; i < more; i++)
			await game.tap(view.need("bg/body/quantity/picker/add"));
		await game.tap(view.need("bg/body/buttons/btnConfirm"));
		app.ui.hide(V.EQUIP_WEAPON_DECOMPOSE);
	};
	await sell(0);
	await sell(1);
	// The second sale is turned away with a single toast, and one piece is gone in the end.
	expect(game.toasts).toEqual([WAIT]);
	await game.pass(5000);
	expect(held(1012)).toEqual([before - 1]);
});

it("wakes a weapon once, although the answer is lost", async () => {
	const tab = (await game.openTab(77)).need("body");
	const weapon = needed(roleWeapons()[3]);
	await game.tap(tab.need("heads/list/content/listItem3"));
	await game.tap(tab.need("act/rank/btnRank"));
	game.world.withhold(P.S_2_C_EXCLUSIVE_WEAPON_UPGRADE);
	await game.confirm();
	// Waits beyond the time a request is given, so the client has to find out by itself that the
	// weapon is awake.
	await game.pass(PATIENCE + 500);
	expect([weapon.currentRank, ...held(weapon.drawingId)]).toEqual([1, 2]);
	// The level button shows that the panel was redrawn for rank 1, not just the data changed.
	expect(tab.need("act/btnLevel").active).toBe(true);
});

it("turns a whole drawing into a universal one", async () => {
	const tab = (await game.openTab(78)).need("body");
	const list = tab.part("listNode/list", PickList<WeaponMaterial>);
	// Here the whole drawing is wanted, the counterpart of the piece with the same ident.
	list.select(
		list.data.findIndex(({ row, isPieces }) => !isPieces && row.ident === 102),
	);
	await game.tap(tab.need("weaponNode/whole/buttons/btnDecompose"));
	await game.confirm();
	// The server's amounts come first, then the client's count of universal drawings.
	expect(held(102, COMMON_DRAWING)).toEqual([2, 15]);
	expect(app.role.exclusiveWeapon.countOf(COMMON_DRAWING)).toBe(15);
});

it("switches a skill off by a double tap, not off and on again", async () => {
	const tab = (await game.openTab(77)).need("body");
	game.world.deedDelay = 0;
	for (const _ of [1, 2]) {
		// Taps the screen directly, 100 apart, so that the second tap falls shortly after the
		// first.
		game.screen.tap(tab.need("act/skill1/switch"));
		await game.pass(100);
	}
	await game.pass(500);
	expect(tab.part("act/skill1/switch", Toggle).isOn).toBe(false);
});

it("shows a skill as switched off although the answer is lost", async () => {
	const tab = (await game.openTab(77)).need("body");
	game.world.withhold(P.S_2_C_GENERAL_EXTRA_SET_WEAPON);
	await game.tap(tab.need("act/skill1/switch"));
	// After this wait the toggle must show the new state, though its own answer never came.
	await game.pass(PATIENCE);
	const toggle = tab.part("act/skill1/switch", Toggle);
	expect(toggle.isOn).toBe(false);
});
