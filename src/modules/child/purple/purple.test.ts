/*
 * Plays the drill of a child through the client's windows against a sandbox server, and compares
 * what is shown with what the server keeps. child() reads the client's record and saved() the
 * server's record of the same child. Tests often change saved() directly; where the client has to
 * know of it, they then request the record and let some time pass, and where it must not know,
 * they leave that out. The last cases call drillGain alone, without a game.
 */
import { expect, it, vi } from "vitest";
import { CommonConfig } from "#core/config/CommonConfig";
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { roleWeapons } from "#modules/general/weapon/roleWeapons";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { drillGain } from "#rules/childDrillRules";
import { table } from "#sandbox/content/pack";
import { drill } from "#sandbox/server/features/children/drill";
import {
	childAt,
	offspring,
} from "#sandbox/server/features/confidants/offspring";
import { fighterOf } from "#sandbox/server/features/generals/army";
import { memberOf, roster } from "#sandbox/server/features/generals/roster";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { UNCONFIRMED } from "#utils/refusal";
import { isOpen } from "#utils/ui";
import { decideSeen, seen, tapSeen } from "../../../../tools/test/byName";
import { expectSamePower } from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";

const SCHOOL = V.CHILD_SCHOOL_VIEW;
const DRILL = V.CHILD_PURPLE_VIEW;
const TRAIN = V.CHILD_PURPLE_TRAIN_VIEW;
const DIG = V.CHILD_PURPLE_DIG_VIEW;
const CHOICE = V.CHILD_PURPLE_WEAPON_SELECT_VIEW;
const WEAPON_TAB = 77;

/**
 * Shared by the helpers below, so each test that uses them has to enter a game first.
 */
let game: TestGame;

/**
 * Looked up anew on each call, so a test reads the record that the cache holds at that moment.
 */
const child = () =>
	needed(app.role.child.childDataArr.find(({ purpleData }) => purpleData));
/**
 * Changes made here reach the client only with a later message from the server. The position comes
 * from the client's record, which ties the two together.
 */
const saved = () => needed(childAt(game.role, child().pos));
const gold = () => game.role.amount(Kind.GOLD);

/**
 * Undefined when the message box has no rich text below its node.
 */
const box = () => game.view(V.MESSAGE_BOX_VIEW).node.getBelow(RichText)?.text;

/**
 * Strips the tags from a toast, so that "<b>192</b>" compares as "192".
 */
const plain = (text: string) => text.replace(/<[^>]*>/g, "");

const tap = (view: string, ...names: string[]) => tapSeen(game, view, ...names);

/**
 * Goes through the school as a player does, and leaves the drill window open for the taps that
 * follow.
 */
async function openDrill() {
	game = await TestGame.enter(ELDER);
	await game.open(SCHOOL, child());
	await tap(SCHOOL, "btnDrill");
}

/** The child leaves its teacher with one of the skills that it has. */
async function finishDrill() {
	const { pos } = child();
	// The server takes a skill and a weapon at the end of the drill, so the count is put at its
	// maximum instead of playing each lesson. The client is not told of this count, which is why
	// the request is sent directly and not by a button.
	needed(saved().purple).trainTotalNum = CommonConfig.MAX_PURPLE_TRAIN_TIMES;
	send(P.C_2_S_PURPLE_CHILD_SELECT_SKILL, { pos, skillId: 31, weaponId: 102 });
	await game.pass(100);
}

it("drills a child to the end, and sends it out with a skill and a weapon", async () => {
	await openDrill();
	await tap(DRILL, "btnStrength");
	const before = gold();
	const { attack, attackIncrease, soldiers } = saved();
	await tap(TRAIN, "btnDrill");
	// This drill asks two questions in a row, and the first confirmation leads to the second box.
	// Of the numbers there, 100 is the gold that is checked below.
	expect(box()).toBe(lang("child.purple.text21"));
	await game.confirm();
	expect(box()).toBe(lang("child.purple.text20", 100, 480, 192, 56));
	await game.confirm();
	expect(game.toasts).toContain("武力+0.228，武力成长+0.012，兵力+200");
	expect(saved().attack).toBeCloseTo(attack + 0.228);
	expect(saved().attackIncrease).toBeCloseTo(attackIncrease + 0.012);
	expect(saved().soldiers).toBe(soldiers + 200);
	expect(gold()).toBe(before - 100);

	await tap(TRAIN, "btnDrill");
	await game.confirm();
	await game.confirm();
	// The gains follow the rule of the cap: 0.48 with 0.2 left below it counts as 0.2 plus a tenth
	// of the other 0.28, thus 0.228. The second drill starts beyond the cap and brings a tenth of
	// 0.48, which is 0.048.
	expect(saved().attack).toBeCloseTo(attack + 0.228 + 0.048);
	expect(isOpen(TRAIN)).toBe(false);

	await tap(DRILL, "btnDig");
	// A dig may find nothing, so it is repeated until a third skill joins the two that the child
	// starts with.
	while (saved().purple?.skillIds.length === 2) await tap(DIG, "digBtn");
	const found = needed(saved().purple?.skillIds[2]);
	expect(seen(game, DIG, "skills", "listItem2")).toBeDefined();
	await tap(DIG, "btnClose");

	// Kept because the child comes back as a new general: the id rises by one and the former
	// general has to be gone from the cache.
	const former = child().generalId;
	await tap(DRILL, "btnOut");
	await tap(CHOICE, "skills", "listItem2");
	await tap(CHOICE, "weapons", "listItem1");
	// The record comes anew, as it does at midnight.
	send(P.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos: child().pos });
	// The picks of skill and weapon made above have to outlast the fresh record, since the choice
	// is confirmed below without picking again.
	await game.pass(500);
	await decideSeen(game, CHOICE, "btnChoose");
	const { generalId, weaponId, name } = child();
	const general = needed(app.role.general.getGeneralById(generalId));
	expect([generalId, isOpen(CHOICE)]).toEqual([former + 1, false]);
	expect([general.name, general.skill_id]).toEqual([name, found]);
	expect(app.role.general.getGeneralById(former)).toBeUndefined();

	const { currentRank, skillArr1 } = needed(child().weapon);
	const self = needed(memberOf(game.role, generalId));
	// In battle the general brings the skill that was dug up, and the first skill of its weapon
	// comes on top as an extra one.
	expect([currentRank, fighterOf(game.role, self, 5)]).toMatchObject([
		1,
		{ name, skillId: found, extraSkills: [skillArr1[0]?.skillId] },
	]);

	expect(roleWeapons()).toContainEqual(child().weapon);

	// Changing the weapon starts a cooldown. While it runs, the same button answers with a toast
	// and opens no choice.
	await tap(DRILL, "btnWeapon");
	await tap(CHOICE, "weapons", "listItem0");
	await tap(CHOICE, "btnChoose");
	expect(child().weaponId).not.toBe(weaponId);
	expect(seen(game, DRILL, "cooling")).toBeDefined();
	await tap(DRILL, "btnWeapon");
	expect(game.toasts).toContain(lang("purple.child.tip.8"));
	expect(isOpen(CHOICE)).toBe(false);

	const rich = gold();
	// Gold ends the cooldown at once, for 144 here, after which the weapon button opens the choice
	// again.
	await tap(DRILL, "btnReduce");
	await game.confirm();
	expect(gold()).toBe(rich - 144);
	await tap(DRILL, "btnWeapon");
	expect(isOpen(CHOICE)).toBe(true);
});

it("leads to the drill of a child whose state the server tells before that has begun", async () => {
	game = await TestGame.enter(ELDER);
	// Set on the server alone. The request below brings the new stage to the client, whose section
	// has to follow before the school is opened.
	saved().stage = Section.TWELVE;
	send(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos: child().pos });
	await game.pass(100);
	expect(child().section).toBe(Section.TWELVE);
	await game.open(SCHOOL, child());
	await tap(SCHOOL, "btnDrill");
	expect(isOpen(DRILL)).toBe(true);
});

it("leaves its teacher with the weapon that it has kept", async () => {
	await openDrill();
	// With the count at its maximum the button leads to the choice of skill and weapon instead of
	// stopping the drill. The record is requested below so that the client knows of the count and
	// of the weapon.
	needed(saved().purple).trainTotalNum = CommonConfig.MAX_PURPLE_TRAIN_TIMES;
	saved().weaponId = 102;
	send(P.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos: child().pos });
	await game.pass(100);
	await tap(DRILL, "btnOut");
	// Confirmed without touching either list, so the weapon in the result is the one that was
	// stored before.
	await decideSeen(game, CHOICE, "btnChoose");
	expect([child().weaponId, saved().stage, isOpen(CHOICE)]).toEqual([
		102,
		Section.FOURTEEN,
		false,
	]);
});

it("has a skill left when the other children have all that it has found", async () => {
	await openDrill();
	const others = offspring
		.of(game.role)
		.children.filter((other) => other !== saved());
	// Takes as many skills from the end of the country's list as there are other children. With
	// three others, the last three count as found and each of them already belongs to one child,
	// so none is left. At least one other child is needed, since slice(-0) would return the whole
	// list.
	const found = Object.values(table("PurpleChildrenSkill").PurpleChildrenSkill)
		.flatMap(({ countryId, skillId }) =>
			countryId === game.role.country ? skillId : [],
		)
		.slice(-others.length);
	needed(saved().purple).skillIds = found;
	for (const [i, other] of others.entries()) other.skillId = needed(found[i]);
	// Keeps just the number of skills in the answer. The listener is in place before the request
	// is sent, so the answer cannot be missed.
	const answer = vi.fn();
	Connection.get().on(
		P.S_2_C_PURPLE_CHILD_CAN_SELECT_SKILLS,
		({ skillId }) => answer(skillId.length),
		"test",
	);
	send(P.C_2_S_PURPLE_CHILD_CAN_SELECT_SKILLS, { pos: child().pos });
	await game.pass(100);
	expect(answer).toHaveBeenCalledWith(2);
});

it("opens no choice of skills that a closed window has asked for: it may be another child's", async () => {
	game = await TestGame.enter(ELDER);
	needed(saved().purple).trainTotalNum = CommonConfig.MAX_PURPLE_TRAIN_TIMES;
	send(P.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos: child().pos });
	await game.pass(100);
	await game.open(DRILL, child());
	// The answer to the tap now takes 3000, long enough to close the window and open it again
	// before it arrives.
	game.world.delay = 3000;
	await tap(DRILL, "btnOut");
	app.ui.hide(DRILL);
	await game.open(DRILL, child());
	// The answer comes while the second window is open, but it belongs to the first one and must
	// not open the choice.
	await game.pass(3000);
	expect(isOpen(CHOICE)).toBe(false);
	// The same tap in the window that stays open does lead to the choice, which shows that the
	// late answer was dropped for its origin and not for its delay.
	await tap(DRILL, "btnOut");
	await game.pass(3000);
	expect(isOpen(CHOICE)).toBe(true);
});

it("counts the drill in the power of its general", async () => {
	game = await TestGame.enter(ELDER);
	const { formations, defaultFormation } = roster.of(game.role);
	const places = needed(formations[defaultFormation]);
	// Puts the child's general in the first place of the default formation on the server. The
	// client learns of it by logging in again, after which both sides have to reckon the same
	// power.
	places[Number(Object.keys(places)[0])] = child().generalId;
	await game.logInAgain();
	await expectSamePower(game);
});

it("shows and pays a drill once when its answer is lost", async () => {
	await openDrill();
	await tap(DRILL, "btnLeader");
	const before = gold();
	// The server carries out the drill, but its answer does not arrive for now.
	const release = game.world.withhold(P.S_2_C_PURPLE_CHILD_POLITICS_INFO);
	await tap(TRAIN, "btnDrill");
	await game.confirm();
	// This second tap falls while the first drill is still unanswered. It must neither ask nor pay
	// again, so no box opens and the gold drops by 100 once.
	await tap(TRAIN, "btnDrill");
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
	release();
	// After this time the request counts as unconfirmed. The player is told so, and the gain is
	// still shown although the direct answer was held back.
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(UNCONFIRMED);
	expect(game.toasts).toContain("统率+0.48，统率成长+0.012，兵力+200");
	expect(gold()).toBe(before - 100);
	expect(isOpen(TRAIN)).toBe(true);
});

it("names the herbs that are missing, and stays usable after a refusal", async () => {
	await openDrill();
	await tap(DRILL, "btnLeader");
	// Takes away the whole stock, so the toast has to name the full amount of 192 as missing.
	game.role.pay({
		type: Kind.GANODERMA,
		num: game.role.amount(Kind.GANODERMA),
	});
	await game.pass(100);
	await tap(TRAIN, "btnDrill");
	// The toast carries markup, which is stripped to compare the words alone.
	expect(game.toasts.map(plain)).toContain("材料不足，还缺192灵芝");
	game.role.gain({ type: Kind.GANODERMA, num: 500 });
	await game.pass(100);

	// The client is not told of this count, so it lets the drill pass and the refusal comes from
	// the server.
	needed(saved().purple).trainTotalNum = 50;
	await tap(TRAIN, "btnDrill");
	await game.confirm();
	expect(game.toasts).toContain(lang("child.purple.rule22"));
	// One more drill after the refusal has to go through, from 48 to 49, which shows that the
	// button does not stay blocked.
	needed(saved().purple).trainTotalNum = 48;
	await tap(TRAIN, "btnDrill");
	await game.confirm();
	expect(saved().purple?.trainTotalNum).toBe(49);
});

it("leaves it to the server what a teacher takes whose quality has no price", async () => {
	await openDrill();
	// Changed in the client's cache alone. Without a price for this quality the client cannot tell
	// that herbs are missing, so it has to send the request even with an empty stock, unlike in
	// the test before.
	for (const general of app.role.general.allGenerals) general.quality_type = 8;
	// A negative gain takes the stock down to zero.
	game.role.gain({
		type: Kind.GANODERMA,
		num: -game.role.amount(Kind.GANODERMA),
	});
	await tap(DRILL, "btnLeader");
	// The spy still passes calls on to the real connection; it just records them.
	const sent = vi.spyOn(Connection.get(), "send");
	await tap(TRAIN, "btnDrill");
	await game.confirm();
	expect(sent).toHaveBeenCalledWith(
		P.C_2_S_PURPLE_CHILD_POLITICS_DRILL,
		expect.anything(),
	);
});

it("digs for gold once no free dig is left", async () => {
	await openDrill();
	// Without a free dig the button asks first, and the confirmed dig costs 200 gold.
	needed(saved().purple).searchNum = 0;
	send(P.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos: child().pos });
	await game.pass(100);
	await tap(DRILL, "btnDig");
	const before = gold();
	await tap(DIG, "digBtn");
	await game.confirm();
	expect(gold()).toBe(before - 200);
});

it("shows a skill that was found although the answer is lost", async () => {
	await openDrill();
	await tap(DRILL, "btnDig");
	// The rare ones are not listed for good.
	needed(saved().purple).skillIds.push(42, 79);
	// The next dig has to find a skill, as the last check needs a third item in the list; the test
	// relies on this count for that.
	needed(saved().purple).fruitlessDigs = 8;
	// With these three answers held back, the client cannot see the new skill at first, and the
	// list still lacks its third item after the dig.
	const releases = [
		game.world.withhold(P.S_2_C_PURPLE_CHILD_DIG_SKILL),
		game.world.withhold(P.S_2_C_PURPLE_CHILD_POLITICS_INFO),
		game.world.withhold(P.S_2_C_PURPLE_CHILD_ACHIEVEMENT_INFO),
	];
	game.screen.tap(needed(seen(game, DIG, "digBtn")));
	await game.pass(100);
	for (const release of releases) release();
	expect(seen(game, DIG, "skills", "listItem2")).toBeUndefined();
	const told: string[] = [];
	// Toasts are gathered at half the time and at the end, so the notice counts at whichever of
	// the two moments it is shown.
	for (const _ of ["at once", "after a while"]) {
		await game.pass(PATIENCE / 2);
		told.push(...game.toasts);
	}
	expect(told).toContain(UNCONFIRMED);
	expect(seen(game, DIG, "skills", "listItem2")).toBeDefined();
});

it("offers free drills again at midnight, while the window is open", async () => {
	await openDrill();
	// Uses up the free drills on the server. The next question then names an extra price of 50,
	// and it is cancelled so that nothing is paid.
	drill.of(game.role).done[child().pos] = 5;
	await tap(DRILL, "btnLeader");
	send(P.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos: child().pos });
	await tap(TRAIN, "btnDrill");
	expect(box()).toBe(lang("child.purple.text11", 50));
	await game.cancel();
	// DAY counts seconds and skip takes milliseconds. A whole day passes midnight from any hour,
	// and the window stays open meanwhile.
	await game.skip(CommonConfig.DAY * 1000);
	await tap(TRAIN, "btnDrill");
	expect(box()).toBe(lang("child.purple.text20", 100, 480, 192, 56));
});

it("raises a child's weapon beside those of the heroes", async () => {
	game = await TestGame.enter(ELDER);
	await finishDrill();
	const tab = (await game.openTab(WEAPON_TAB)).need("body");
	const isOwn = ({ generalName }: { generalName?: string }) =>
		generalName === child().name;
	// The list of heads follows the order of roleWeapons(), so the index found here also names the
	// list item to tap.
	const place = roleWeapons().findIndex(isOwn);
	await game.tap(tab.need(`heads/list/content/listItem${place}`));
	await game.tap(tab.need("act/btnLevel"));
	// Matching a list also checks its length, so the child's weapon must appear exactly once,
	// raised by a single level.
	expect(roleWeapons().filter(isOwn)).toMatchObject([
		{ ident: 102, currentRank: 1, currentLevel: 1 },
	]);
	await expectSamePower(game);
});

it("takes back what a drill has brought when it is stopped", async () => {
	await openDrill();
	// Before the drill is finished, this button stops it instead of sending the child out.
	await tap(DRILL, "btnOut");
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain("全部失去");
	await game.confirm();
	const { leader, purple } = saved();
	// The attribute falls back to the value kept from before the drill, the count to zero and the
	// skills to the first two.
	expect([leader, purple?.trainTotalNum]).toEqual([purple?.red.leader, 0]);
	expect(purple?.skillIds).toHaveLength(2);
	expect(seen(game, DRILL, "btnOut")).toBeUndefined();
	expect(child().purple.leader.cur).toBe(leader);
});

it("resets a finished drill unless the child is locked", async () => {
	game = await TestGame.enter(ELDER);
	const { pos } = child();
	// Read before the drill is finished, because finishing gives the child another general. The
	// reset has to bring this one back.
	const { generalId } = saved();
	await finishDrill();
	send(P.C_2_S_GENERAL_SCHOOL_CHILD_BIND, { pos });
	await game.open(DRILL, child());
	await tap(DRILL, "btnOut");
	// A locked child gets a toast and no question.
	expect(game.toasts).toContain(lang("wifeandson.advance.text26"));

	// Unlocked on the server directly, then requested so that the client's button sees it.
	saved().lock = 0;
	send(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
	await game.pass(100);
	await tap(DRILL, "btnOut");
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain("全部失去");
	await game.confirm();
	expect(child()).toMatchObject({ section: 13, weaponId: 0, generalId });
	expect(app.role.general.getGeneralById(generalId)).toBeDefined();
});

it.each([
	[0.48, 84, 0.48, 0],
	[0.48, 95.52, 0.48, 0],
	[0.48, 95.8, 0.228, 0.28],
	[0.48, 97, 0.048, 0.48],
	[0, 97, 0, 0],
])(
	"counts of a gain of %d at %d only a tenth beyond the cap of 96",
	(gain, cur, gained, beyond) => {
		const drilled = drillGain(gain, { cur, max: 96 });
		expect(drilled.gained).toBeCloseTo(gained);
		expect(drilled.beyond).toBeCloseTo(beyond);
	},
);
