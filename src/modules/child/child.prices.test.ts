/*
 * Checks prices where free allowances end, against the gold that the server really takes. The
 * first table taps faster than the server answers and expects a single payment; the second holds
 * back the reply with the new counts and expects the next question to name the right price all the
 * same. In both, the role is changed on the server first, then the client logs in again and opens
 * the view.
 */
import { expect, it } from "vitest";
import {
	REQUIREMENT_TYPE as Affair,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { Button } from "#engine/Button";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { careerOf, cities } from "#sandbox/server/features/children/cities";
import { school } from "#sandbox/server/features/children/school";
import { childAt } from "#sandbox/server/features/confidants/offspring";
import { repliesOf } from "#sandbox/server/Reply";
import type { Role } from "#sandbox/server/Role";
import { ELDER } from "#sandbox/server/readyRoles";
import { isOpen } from "#utils/ui";
import { seen } from "../../../tools/test/byName";
import { answerBy } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";

const LATE = 2000;
const [PUPIL, GOVERNOR, DRILLED] = [5, 2, 1];
/**
 * Sets the pupil's counts for the day on the server and takes away the blessing, so each row
 * starts from the same state.
 */
const dayOf = (role: Role, tainNum: number, refreshNum = 0) => {
	school.of(role).days[PUPIL] = { tainNum, refreshNum };
	needed(childAt(role, PUPIL)).isBlessed = false;
};
const termOf = (role: Role) => needed(careerOf(role, GOVERNOR).term);

it.each([
	{
		name: "a training after the last free one",
		view: V.CHILD_REBUILD_ATTR_VIEW,
		pos: PUPIL,
		// With 29 done, the first tap takes the thirtieth, which is free; a second training would
		// cost 20 and show up in the sum.
		ready: (role: Role) => dayOf(role, 29),
		taps: ["card1", "btnTrain", "btnTrain"],
		taken: 0,
	},
	{
		name: "a second set of projects",
		view: V.CHILD_REBUILD_ATTR_VIEW,
		pos: PUPIL,
		ready: (role: Role) => dayOf(role, 0),
		taps: ["btnRefresh", "btnRefresh"],
		taken: 0,
	},
	{
		name: "a third set of projects",
		view: V.CHILD_REBUILD_ATTR_VIEW,
		pos: PUPIL,
		// One refresh is used up, so this one costs 20; paying for both taps would make 40.
		ready: (role: Role) => dayOf(role, 0, 1),
		taps: ["btnRefresh", "btnRefresh"],
		taken: 20,
	},
	{
		name: "a limit that is broken",
		view: V.CHILD_CITY_AFFAIRS_VIEW,
		pos: GOVERNOR,
		ready: () => {},
		taps: ["btn1", "btn1"],
		taken: 200,
	},
	{
		name: "a quarter after the last free one",
		view: V.CHILD_CITY_VIEW,
		pos: GOVERNOR,
		ready: (role: Role) => {
			// Far past the free quarters, so going on costs 200.
			cities.of(role).quarters[GOVERNOR] = 99;
			termOf(role).quarter = 3;
		},
		taps: ["nextSeasionBtn", "nextSeasionBtn"],
		taken: 200,
	},
	{
		name: "a child who has begun anew",
		view: V.CHILD_REBUILD_ATTR_VIEW,
		pos: PUPIL,
		ready: () => {},
		taps: ["btnReStudy", "btnReStudy"],
		taken: 200,
	},
	{
		name: "work when the points are used up",
		view: V.CHILD_CITY_AFFAIRS_VIEW,
		pos: GOVERNOR,
		ready: (role: Role) =>
			Object.assign(termOf(role).affairs, { [Affair.ACTION]: 2 }),
		taps: ["btn0", "btn0", "btn0"],
		taken: 0,
	},
])("asks and pays once when a double tap is about $name", async (shown) => {
	const game = await TestGame.enter(ELDER);
	shown.ready(game.role);
	// The client knows nothing of the changes made on the server until it logs in again; the child
	// must be read after that.
	await game.logInAgain();
	const child = needed(app.role.child.getChildByPos(shown.pos));
	await game.open(shown.view, child);
	const before = game.role.amount(Kind.GOLD);
	// Set only now, so that the login and the opening of the view are not slowed.
	game.world.delay = LATE;
	// The taps come 500 apart and the answer takes at least 2000, so even a third tap falls before
	// the first answer.
	for (const name of shown.taps) {
		needed(seen(game, shown.view, name))
			.get(Button)
			?.click();
		await game.pass(500);
	}
	// Agrees to at most one box per tap; a box still open afterwards fails the last check.
	for (const _ of shown.taps)
		if (isOpen(V.MESSAGE_BOX_VIEW)) await game.confirm();
	// Waits until late answers are in, since a second payment would show only then.
	await game.pass(3 * LATE);
	expect(before - game.role.amount(Kind.GOLD)).toBe(shown.taken);
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(false);
});

// In `price` the first number is the gold taken by the first deed, the second the price that the
// next question must name; `counts` is the reply that is held back.
it.each([
	{
		name: "the last free dig of a drill",
		view: V.CHILD_PURPLE_DIG_VIEW,
		pos: DRILLED,
		ready: (role: Role) =>
			Object.assign(needed(childAt(role, DRILLED)?.purple), { searchNum: 1 }),
		taps: ["digBtn"],
		deed: P.C_2_S_PURPLE_CHILD_DIG,
		counts: P.S_2_C_PURPLE_CHILD_POLITICS_INFO,
		price: [0, 200],
	},
	{
		name: "a forced dig in the city",
		view: V.CHILD_CITY_DIG_VIEW,
		pos: GOVERNOR,
		ready: () => {},
		taps: ["btn1"],
		deed: P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH,
		counts: P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
		price: [250, 300],
	},
	{
		name: "the last free training",
		view: V.CHILD_REBUILD_ATTR_VIEW,
		pos: PUPIL,
		ready: (role: Role) => dayOf(role, 29),
		taps: ["card1", "btnTrain"],
		deed: P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN,
		counts: P.S_2_C_GENERAL_SCHOOL_PROJECT_INFO,
		price: [0, 20],
	},
])(
	"names the price behind $name, though the counts don't come by themselves",
	async ({ view, pos, ready, taps, deed, counts, price: [first, next] }) => {
		const game = await TestGame.enter(ELDER);
		ready(game.role);
		await game.logInAgain();
		await game.open(view, needed(app.role.child.getChildByPos(pos)));
		const before = game.role.amount(Kind.GOLD);
		// The server still does the deed and counts it; only the message with the new counts is
		// dropped from its replies.
		answerBy(game, deed, (usual) =>
			repliesOf(usual()).filter(({ id }) => id !== counts),
		);
		for (const name of taps) await game.tap(needed(seen(game, view, name)));
		if (isOpen(V.MESSAGE_BOX_VIEW)) await game.confirm();
		// Repeats only the last tap, which is the one that does the deed; the taps before it
		// merely choose.
		await game.tap(needed(seen(game, view, taps.at(-1) ?? "")));
		const question = game.view(V.MESSAGE_BOX_VIEW).node.getBelow(RichText);
		expect(question?.text).toContain(`${next}`);
		// The second box is left unanswered, so only the first deed has been paid for.
		expect(before - game.role.amount(Kind.GOLD)).toBe(first);
	},
);
