/*
 * Plays the life of a child's city from the choice to the way home against a sandbox server, with
 * answers that come late, out of order or not at all. Tests set the state directly on the server's
 * side through `saved`, `term` and `careerOf`, and the client learns of it through `reload`. After
 * that they tap through the views and compare what is shown, what the client has cached and what
 * the server has saved. Time moves on through `game.pass`, so waits are chosen to fall before or
 * after a delay or `PATIENCE`.
 */
import { beforeEach, expect, it } from "vitest";
import { selectChild } from "#cache/child/panels";
import {
	CHILD_CITY_ID,
	CHILD_CITY_QUARTER,
	CHILD_SECTION as Section,
} from "#core/enum/ChildEnum";
import {
	REQUIREMENT_TYPE as Affair,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { ChildAchievementListItem } from "#modules/child/achievements/ChildAchievementListItem";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { careerOf, newTerm } from "#sandbox/server/features/children/cities";
import { childAt } from "#sandbox/server/features/confidants/offspring";
import { memberOf } from "#sandbox/server/features/generals/roster";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { isOpen } from "#utils/ui";
import { decideSeen, seen, tapSeen } from "../../../../tools/test/byName";
import { refuse } from "../../../../tools/test/refuse";
import { TestGame } from "../../../../tools/test/TestGame";
import { askToEndQuarter } from "./quarters";

const POS = 2;
const SCHOOL = V.CHILD_SCHOOL_VIEW;
const CITY = V.CHILD_CITY_VIEW;
const AFFAIRS = V.CHILD_CITY_AFFAIRS_VIEW;
const DIG = V.CHILD_CITY_DIG_VIEW;
const RESULT = V.CHILD_CITY_QUARTER_RESULT_VIEW;

let game: TestGame;
// Each test enters a new game, so changes to the role don't reach the next one.
beforeEach(async () => {
	game = await TestGame.enter(ELDER);
});

/**
 * What the client believes; the two below are what the server holds. They differ until an answer
 * or a `reload` has arrived.
 */
const cached = () => needed(app.role.child.getChildByPos(POS));
const saved = () => needed(childAt(game.role, POS));
const term = () => needed(careerOf(game.role, POS).term);
const tap = (view: string, ...names: string[]) => tapSeen(game, view, ...names);
const decide = (view: string, ...names: string[]) =>
	decideSeen(game, view, ...names);
/**
 * Gives undefined when the node isn't seen, so a comparison with a text fails instead of throwing.
 */
const textOf = (view: string, ...names: string[]) =>
	seen(game, view, ...names)?.get(Label)?.text;

/** Tells the client of the children as the next log-in would. */
async function reload() {
	// Changes made straight on the server's objects aren't announced, so the client has to ask for
	// the children again.
	send(P.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO, {});
	await game.pass(100);
}

/** Opens the school, and from there the city, whose rules open by themselves. */
async function openCity() {
	await game.open(SCHOOL, cached());
	await tap(SCHOOL, "btnGovern");
	// The rules lie over the city when it is first opened and must be closed before anything below
	// is tapped.
	await tap(V.CHILD_CITY_PLAY_GUIDE_VIEW, "btnClose");
}

it("ends a term once its digs are done, and keeps what it has won", async () => {
	// Taken before the term ends, to compare with what the child has afterwards.
	const { attack, leader, leaderIncrease } = saved();
	term().affairs[Affair.SECURITY] = 800;
	// An earlier term did as well in the fields.
	careerOf(game.role, POS).gains = { leader: 6.5 };
	await reload();
	await openCity();
	expect(isOpen(SCHOOL)).toBe(false);
	// A function, since the obstacle is looked up anew after the digs.
	const obstacle = () => seen(game, CITY, "obstacle")?.activeInTree ?? false;
	expect(obstacle()).toBe(true);
	await tap(CITY, "nextSeasionBtn");
	expect(game.toasts).toContain(lang("child.city.text2"));

	await tap(CITY, "treasureBtn");
	// Two free digs are left, and as long as they are, the quarter can't be ended. The loop uses
	// up both, and the count falls from 2/18 to 0/18.
	expect(textOf(DIG, "lbFreeTime")).toBe("2/18");
	for (let i = 0; i < 2; i++) {
		await tap(DIG, "btn0");
		await game.confirm();
	}
	expect(textOf(DIG, "lbFreeTime")).toBe("0/18");
	// Read after the digs, which are what brings the skill that is chosen below.
	const [found] = term().skills;
	await tap(DIG, "btnClose");
	expect(obstacle()).toBe(false);

	await tap(CITY, "nextSeasionBtn");
	await game.confirm();
	expect(isOpen(CITY)).toBe(false);
	await tap(SCHOOL, "skills", "listItem1");
	await decide(SCHOOL, "btnChoose");
	expect(cached()).toMatchObject({
		section: Section.TWELVE,
		skillId: found,
		generalId: 8123,
	});
	expect(memberOf(game.role, 8123)).toBeDefined();
	// The sums are fractions, so they are compared closely and not exactly.
	expect(saved().leaderIncrease).toBeCloseTo(leaderIncrease + 0.2);
	expect(saved().attack).toBeCloseTo(attack + 3);
	// The gain of 6.5 was already on record from the earlier term, so the same success adds
	// nothing more.
	expect(saved().leader).toBe(leader);
	expect(textOf(V.CHILD_ACHIEVE_GET_VIEW, "listItem1", "name")).toBe(
		"洛阳重光",
	);

	// A new log-in drops what the client had cached; the achievement must come from the server
	// this time.
	await game.logInAgain();
	await game.open(SCHOOL, cached());
	await tap(SCHOOL, "btnAchieve");
	expect(textOf(V.CHILD_ACHIEVEMENT_VIEW, "listItem1", "name")).toBe(
		"洛阳重光",
	);
});

it("knows a chosen city and the end of a term although their answers are lost", async () => {
	Object.assign(careerOf(game.role, POS), {
		term: null,
		offers: [CHILD_CITY_ID.CHANG_AN],
		achievements: [54],
	});
	saved().stage = Section.TEN;
	await reload();
	expect([...cached().accomplishMap]).toEqual([54]);
	await game.open(SCHOOL, cached());
	// All three messages that could tell of the choice are held back, so the client has to find
	// out by asking once its patience has run out.
	const releases = [
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_CHOOSE,
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS,
		P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
	].map((id) => game.world.withhold(id));
	await decide(SCHOOL, "btnChoose");
	for (const release of releases) release();
	await game.pass(PATIENCE + 100);
	expect(textOf(SCHOOL, "cityName")).toBe("长安");

	// A sister has the first one.
	const skills = [37, 36];
	// The term is over and waits for the choice of a skill. The second entry, 36, is the one
	// tapped below as `listItem1`.
	Object.assign(term(), { quarter: CHILD_CITY_QUARTER.EIGHT, skills });
	await reload();
	app.ui.hide(SCHOOL);
	await game.open(SCHOOL, cached());
	// Held back to the end of the test, so the section and the skill must become known in another
	// way.
	game.world.withhold(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL);
	await tap(SCHOOL, "skills", "listItem1");
	await decide(SCHOOL, "btnChoose");
	await game.pass(PATIENCE + 100);
	expect(cached()).toMatchObject({ section: Section.TWELVE, skillId: 36 });
	expect(textOf(V.CHILD_ACHIEVE_GET_VIEW, "listItem0", "name")).toBe(
		"长安故望",
	);
});

it("governs a city from its choice to the way home", async () => {
	careerOf(game.role, POS).term = null;
	// The child stands before the choice of a city, with no term running.
	saved().stage = Section.NINE;
	await reload();
	await game.open(SCHOOL, cached());
	await tap(SCHOOL, "btnCity");
	const offered = cached().cityList;
	await tap(SCHOOL, "btnOther");
	expect(cached().cityList).not.toEqual(offered);
	// Waiting beyond the patience shows that the request for other cities counts as answered and
	// brings no complaint.
	await game.pass(PATIENCE + 100);
	expect(game.toasts).toEqual([]);
	await decide(SCHOOL, "btnChoose");
	await tap(V.CHILD_CITY_PLAY_GUIDE_VIEW, "btnClose");
	await tap(CITY, "backHomeBtn");
	// No quarter has been paid yet, so the child can't be called home.
	expect(game.toasts).toContain(lang("wifeandson.city.backhome2"));

	// One short of the limit of 320. The first tap reaches it and leaves 30 points; the second is
	// refused, because the affair has to be broken first.
	term().affairs[Affair.SECURITY] = 319;
	await tap(CITY, "interiorBtn");
	await tap(AFFAIRS, "btn0");
	expect(term().affairs).toMatchObject({
		[Affair.SECURITY]: 320,
		[Affair.ACTION]: 30,
	});
	await tap(AFFAIRS, "btn0");
	expect(game.toasts).toContain(lang("wifeandson.city.policy.tip5"));
	const gold = game.role.amount(Kind.GOLD);
	await tap(AFFAIRS, "btn1");
	await game.confirm();
	expect(game.role.amount(Kind.GOLD)).toBe(gold - 100);
	await tap(AFFAIRS, "btn0");
	expect(cached().getAffairVal(Affair.SECURITY)).toBeGreaterThan(320);
	// Both sides are set, as neither hears of a change made directly on the other. Without points
	// the next work asks for gold.
	term().affairs[Affair.ACTION] = 0;
	cached().affairMap.set(Affair.ACTION, 0);
	await tap(AFFAIRS, "btn0");
	await game.confirm();
	// 100 for the break and 50 for the work without points.
	expect(game.role.amount(Kind.GOLD)).toBe(gold - 150);

	const amber = game.role.amount(Kind.AMBER);
	await tap(AFFAIRS, "btnNext");
	await game.confirm();
	expect(isOpen(AFFAIRS)).toBe(false);
	// Leaves time for the clouds to close and the result to open; the second wait lets them part
	// again.
	await game.pass(2000);
	await tap(RESULT, "btnGoOn");
	await game.pass(2000);
	expect(seen(game, CITY, "cloudAni")).toBeUndefined();
	expect(game.role.amount(Kind.AMBER)).toBe(amber - 375);

	await tap(CITY, "backHomeBtn");
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain("全部失去");
	await game.confirm();
	// The way home gives back 67 of the 375 paid for the quarter.
	expect(game.role.amount(Kind.AMBER)).toBe(amber - 375 + 67);
	expect(saved().stage).toBe(Section.NINE);
	expect(seen(game, SCHOOL, "btnCity")).toBeDefined();
});

it("finds the child at home when the server has called it without a word", async () => {
	term().quarter = 3;
	await reload();
	await openCity();
	const speak = game.world.withhold(P.S_2_C_GENERAL_SCHOOL_CHILD_INFO);
	await tap(CITY, "backHomeBtn");
	await game.confirm();
	speak();
	// The answer was held back, so the client still takes the child for a governor. After the
	// patience has run out it asks and learns better.
	expect(cached().section).toBe(Section.ELEVEN);
	await game.pass(PATIENCE + 100);
	expect(cached()).toMatchObject({ section: Section.NINE, city: undefined });
});

it("shows the events of a quarter also when they come behind the new one", async () => {
	// An earlier quarter has brought the first of them, too.
	Object.assign(term(), { quarter: 3, events: { 1: 5, 55: 1 } });
	await reload();
	await openCity();
	// Both requests are refused, so the client knows just what the two messages below tell it, in
	// their order.
	refuse(game, P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER);
	refuse(game, P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_INFO);
	await tap(CITY, "nextSeasionBtn");
	await game.confirm();
	game.role.send(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, {
		pos: POS,
		quarter: 4,
	});
	game.role.send(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT, {
		pos: POS,
		events: [1, 2].map((id) => ({ id, value: 5 })),
	});
	await game.pass(2000);
	// Event 55 belongs to an earlier quarter and isn't listed. Event 1 is, although it has
	// happened before, because it has come again.
	expect(game.view(RESULT).node.all(ChildAchievementListItem)).toHaveLength(2);
});

it("shows the quarter also when it comes behind all else of the city", async () => {
	await openCity();
	// Sent by itself, with nothing else of the city after it, so the view has to redraw on this
	// message alone.
	game.role.send(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS, {
		pos: POS,
		cityId: term().cityId,
		quarter: 3,
		useOneKey: 0,
	});
	await game.pass(100);
	// Quarters count from 0: quarter 3 is the fourth and still belongs to the first round of four.
	expect(textOf(CITY, "time")).toBe(lang("child.city.text1", 1, 4));
});

it("keeps a late end of a quarter, and a late choice, from the city of a brother", async () => {
	const OTHER = 3;
	const brother = needed(childAt(game.role, OTHER));
	// The brother needs a term of his own, so that his city can be open while the other child's
	// answer is under way.
	Object.assign(brother, { stage: Section.ELEVEN, awakening: null });
	careerOf(game.role, OTHER).term = newTerm(game.role, CHILD_CITY_ID.YE_CHENG);
	for (const pos of [POS, OTHER])
		Object.assign(needed(careerOf(game.role, pos).term), {
			quarter: 3,
			events: { 55: 1 },
		});
	const ofBrother = () => needed(app.role.child.getChildByPos(OTHER));
	await reload();
	await openCity();
	// The delay is set after the tap and taken back after the confirmation, so it falls on the
	// payment and not on the reloads that follow.
	const end = async (delay: number) => {
		await tap(CITY, "nextSeasionBtn");
		game.world.delay = delay;
		await game.confirm();
		game.world.delay = 0;
	};
	const listed = () => game.view(RESULT).node.all(ChildAchievementListItem);
	// Once without delay, to show that the result does open when the child's own city is in view.
	await end(0);
	await game.pass(2000);
	expect(listed()).toHaveLength(3);
	await tap(RESULT, "btnGoOn");
	await game.pass(2000);

	// Quarter 4 leads on to another one, the seventh to the end of the term. Neither the result
	// nor the school may open over the brother's city.
	for (const quarter of [4, CHILD_CITY_QUARTER.SEVEN]) {
		Object.assign(term(), { quarter });
		// Enough digs count as used that none holds up the end of the term.
		term().affairs[Affair.USE_TREASURE_TIMES] = 30;
		await reload();
		await game.open(CITY, cached());
		await end(2000);
		app.ui.hideAll();
		await game.open(CITY, ofBrother());
		await game.open(AFFAIRS, ofBrother());
		// Longer than the delay of 2000, so the late answer has arrived by now.
		await game.pass(4000);
		// The cache must follow even though no window of this child is open.
		expect(cached().quarter).toBe(quarter + 1);
		expect([CITY, AFFAIRS, RESULT, SCHOOL].filter(isOpen)).toEqual([
			CITY,
			AFFAIRS,
		]);
		app.ui.hideAll();
	}

	// The same for a choice: the brother is selected while the answer is under way, and the city
	// of the first child must not open.
	Object.assign(careerOf(game.role, POS), { term: null, offers: [24] });
	saved().stage = Section.TEN;
	await reload();
	await game.open(SCHOOL, cached());
	game.world.delay = 2000;
	await decide(SCHOOL, "btnChoose");
	selectChild(ofBrother());
	await game.pass(5000);
	expect(cached().governedCityId).toBe(24);
	expect(isOpen(CITY)).toBe(false);
});

it("leaves a city that was opened again while its governor was being called home", async () => {
	await openCity();
	game.world.delay = 3000;
	await tap(CITY, "backHomeBtn");
	await game.confirm();
	// Opened again before the answer, which takes 3000, so the view has to close itself when the
	// child turns out to be home.
	await game.open(CITY, cached());
	expect(isOpen(CITY)).toBe(true);
	await game.pass(3000);
	expect([isOpen(CITY), isOpen(SCHOOL)]).toEqual([false, true]);
});

it("pays a quarter once although its answer is lost, and shows where the term is", async () => {
	term().quarter = 3;
	await reload();
	await openCity();
	const amber = game.role.amount(Kind.AMBER);
	game.world.withhold(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER);
	// Two taps, half a second apart, and one confirmation must lead to a single payment of 1125.
	for (const _ of [1, 2]) {
		seen(game, CITY, "nextSeasionBtn")?.get(Button)?.click();
		await game.pass(500);
	}
	await game.confirm();
	await game.pass(500);
	expect(game.role.amount(Kind.AMBER)).toBe(amber - 1125);
	// Quarter 4 is the fifth and begins the second round, so the text takes 2 and 5.
	expect(textOf(CITY, "time")).toBe(lang("child.city.text1", 2, 5));

	// The answer to the next quarter is still held back, so the end of the term, too, has to be
	// learned by asking.
	term().quarter = CHILD_CITY_QUARTER.SEVEN;
	term().affairs[Affair.USE_TREASURE_TIMES] = 30;
	await reload();
	await tap(CITY, "interiorBtn");
	await tap(AFFAIRS, "btnNext");
	await game.confirm();
	await game.pass(PATIENCE + 100);
	expect([AFFAIRS, CITY, SCHOOL].filter(isOpen)).toEqual([SCHOOL]);
});

it("ends a child's quarter while that of another one is late", async () => {
	const brother = 1;
	const career = careerOf(game.role, brother);
	// A copy, because a shared object would let one child's quarter move the other's as well.
	career.term = structuredClone(term());
	needed(childAt(game.role, brother)).stage = saved().stage;
	const terms = [term(), needed(career.term)];
	for (const one of terms) one.quarter = 3;
	await reload();
	// The second child's request goes out while the first is still unanswered; both must be
	// carried out, each once, from 3 to 4.
	game.world.deedDelay = 2000;
	for (const pos of [POS, brother]) {
		asWished(() => askToEndQuarter(needed(app.role.child.getChildByPos(pos))));
		await game.pass(500);
		await game.confirm();
	}
	await game.pass(5000);
	expect(terms.map(({ quarter }) => quarter)).toEqual([4, 4]);
});
