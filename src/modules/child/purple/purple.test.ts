import { afterEach, expect, it } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { ChildCityDigSkillItem } from "#modules/child/dig/DigView";
import { childAt } from "#sandbox/server/features/confidants/offspring";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { TestGame } from "../../../../tools/test/TestGame";

const SCHOOL = V.CHILD_SCHOOL_VIEW;
const DRILL = V.CHILD_PURPLE_VIEW;
const TRAIN = V.CHILD_PURPLE_TRAIN_VIEW;
const DIG = V.CHILD_PURPLE_DIG_VIEW;
const CHOICE = V.CHILD_PURPLE_WEAPON_SELECT_VIEW;

let game: TestGame;
afterEach(() => game?.close());

const child = () =>
	needed(app.role.child.childDataArr.find(({ purpleData }) => purpleData));
const saved = () => needed(childAt(game.role, child().pos));
const gold = () => game.role.amount(Kind.GOLD);
const isOpen = (view: string) => !!app.ui.getView(view);

const box = () => game.view(V.MESSAGE_BOX_VIEW).node.getBelow(RichText)?.text;

const part = (view: string, ...names: string[]): SceneNode =>
	names.reduce(
		(node, name) => needed(node.search(name)),
		game.view(view).node as SceneNode,
	);
async function tap(view: string, ...names: string[]) {
	await game.pass(600);
	await game.tap(part(view, ...names));
}

async function openDrill() {
	game = await TestGame.enter(ELDER);
	await game.open(SCHOOL, child());
	await tap(SCHOOL, "btnDrill");
}

it("drills a child to the end, and sends it out with a skill and a weapon", async () => {
	await openDrill();
	await tap(DRILL, "btnStrength");
	const before = gold();
	const { attack, attackIncrease, soldiers } = saved();
	await tap(TRAIN, "btnDrill");
	expect(box()).toBe(lang("child.purple.text21"));
	await game.answer();
	expect(box()).toBe(lang("child.purple.text20", 100, 480, 192, 56));
	await game.answer();
	expect(game.toasts).toContain("武力+0.228，武力成长+0.012，兵力+200");
	expect(saved().attack).toBeCloseTo(attack + 0.228);
	expect(saved().attackIncrease).toBeCloseTo(attackIncrease + 0.012);
	expect(saved().soldiers).toBe(soldiers + 200);
	expect(gold()).toBe(before - 100);

	await tap(TRAIN, "btnDrill");
	await game.answer();
	await game.answer();
	expect(saved().attack).toBeCloseTo(attack + 0.228 + 0.048);
	expect(isOpen(TRAIN)).toBe(false);

	await tap(DRILL, "btnDig");
	while (saved().purple?.skillIds.length === 2) await tap(DIG, "digBtn");
	const found = needed(saved().purple?.skillIds[2]);
	expect(part(DIG, "skills").all(ChildCityDigSkillItem)).toHaveLength(3);
	await tap(DIG, "btnClose");

	const former = child().generalId;
	await tap(DRILL, "btnOut");
	await tap(CHOICE, "skills", "listItem2");
	await tap(CHOICE, "weapons", "listItem1");
	await tap(CHOICE, "btnChoose");
	const { generalId, weaponId, name } = child();
	const general = needed(app.role.general.getGeneralById(generalId));
	expect([generalId, isOpen(CHOICE)]).toEqual([former + 1, false]);
	expect([general.name, general.skill_id]).toEqual([name, found]);
	expect(app.role.general.getGeneralById(former)).toBeUndefined();

	await tap(DRILL, "btnWeapon");
	await tap(CHOICE, "weapons", "listItem0");
	await tap(CHOICE, "btnChoose");
	expect(child().weaponId).not.toBe(weaponId);
	expect(part(DRILL, "cooling").active).toBe(true);
	await tap(DRILL, "btnWeapon");
	expect(game.toasts).toContain(lang("purple.child.tip.8"));
	expect(isOpen(CHOICE)).toBe(false);

	const rich = gold();
	await tap(DRILL, "btnReduce");
	await game.answer();
	expect(gold()).toBe(rich - 144);
	await tap(DRILL, "btnWeapon");
	expect(isOpen(CHOICE)).toBe(true);
});
