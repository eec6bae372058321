/*
 * Plays the children's school through its windows against a sandbox server, then compares what the
 * player sees, what the client has cached and what the server has saved. Most tests enter as
 * ELDER, whose children stand at fixed positions, and many delay, withhold or replace the server's
 * answers to check that late or lost ones do no harm. The helpers share `game`, so a test has to
 * assign it, through `openSchool` or `TestGame.enter`, before it calls them. Changes made directly
 * to the server's records reach the client only with a later message or a new login.
 */
import { expect, it } from "vitest";
import { selectChild } from "#cache/child/panels";
import { CommonConfig } from "#core/config/CommonConfig";
import {
	CHILD_CITY_ID,
	CHILD_SECTION as Section,
	CHILD_SEX_TYPE as Sex,
} from "#core/enum/ChildEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { NumberPicker } from "#core/look/NumberPicker";
import { needed } from "#core/view/samples";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { trainingPrice } from "#rules/childRules";
import { newChild } from "#sandbox/server/features/children/Child";
import { careerOf } from "#sandbox/server/features/children/cities";
import {
	childAt,
	offspring,
} from "#sandbox/server/features/confidants/offspring";
import {
	memberOf,
	membersOf,
	roster,
} from "#sandbox/server/features/generals/roster";
import { reply } from "#sandbox/server/Reply";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { CUT_OFF, NO_ANSWER, UNCONFIRMED, WAIT } from "#utils/refusal";
import { isOpen } from "#utils/ui";
import {
	confirmView,
	decideSeen,
	seen as seenIn,
	tapSeen,
} from "../../../tools/test/byName";
import { answerBy, refuse } from "../../../tools/test/refuse";
import { TestGame } from "../../../tools/test/TestGame";
import { childSays } from "./training/lines";

/**
 * The client and the server number the children alike, so `cached` and `saved` take the same
 * position.
 */
const [GRADUATE, STUDENT, PUPIL, NEWBORN, GROWN] = [0, 4, 5, 6, 3];
const SCHOOL = V.CHILD_SCHOOL_VIEW;
const ATTR = V.CHILD_REBUILD_ATTR_VIEW;
const SERIES = V.CHILD_REBUILD_SKILL_VIEW;
const TEACHER = V.CHILD_TEACHER_VIEW;
const TALK = V.CONFIDANT_TALK_VIEW;

let game: TestGame;

const cached = (pos: number) => needed(app.role.child.getChildByPos(pos));
/**
 * The server's own record, not a copy: tests write to it to change what the server reckons with.
 */
const saved = (pos: number) => needed(childAt(game.role, pos));
const gold = () => game.role.amount(Kind.GOLD);

const seen = (view: string, ...names: string[]) => seenIn(game, view, ...names);
const tap = (view: string, ...names: string[]) => tapSeen(game, view, ...names);
const decide = (view: string, ...names: string[]) =>
	decideSeen(game, view, ...names);
const confirm = (view: string) => confirmView(game, view);
const textOf = (view: string, name: string) =>
	seen(view, name)?.get(Label)?.text;

async function openSchool(pos: number) {
	game = await TestGame.enter(ELDER);
	await game.open(SCHOOL, cached(pos));
}

/**
 * A recycling list need not hold nodes for rows out of sight, so a far child is scrolled to before
 * it is tapped.
 */
const scrollTo = (view: string, pos: number) =>
	needed(game.view(view).node.getBelow(RecyclingList)).scrollToItem(pos);

/**
 * Starts the automatic training with a given count. The picker is taken as the first one in the
 * whole scene, so no other may be open at that moment.
 */
async function startLoop(count: number) {
	await tap(ATTR, "btnAutoTrain");
	const picker = needed(game.screen.scene.all(NumberPicker)[0]);
	picker.value = count;
	await confirm(V.ADJUST_NUM_UI1);
}

it("takes the picture of a birth away when another child is chosen", async () => {
	await openSchool(NEWBORN);
	expect(seen(SCHOOL, "event")).toBeDefined();
	await tap(SCHOOL, "children", `listItem${PUPIL}`);
	expect(seen(SCHOOL, "event")).toBeUndefined();
});

it("says so when the server tells nothing of the chosen child", async () => {
	await openSchool(STUDENT);
	// Without a third argument the refusal sends nothing back, so the toast appears only when
	// PATIENCE has run out.
	refuse(game, P.C_2_S_GENERAL_SCHOOL_CHILD_INFO);
	await tap(SCHOOL, "children", `listItem${PUPIL}`);
	await game.pass(PATIENCE);
	expect(game.toasts).toEqual([NO_ANSWER]);
});

it("shows a birth once, and leads from the name to the first trainings", async () => {
	game = await TestGame.enter(ELDER);
	await game.open(V.CONFIDANT_WIFE_VIEW);
	await tap(V.CONFIDANT_WIFE_VIEW, "event");
	// Makes the server tell of its children once more. The birth has just been seen in the wife's
	// view, and this fresh list must not bring its picture back in the school.
	send(P.C_2_S_GENERAL_SCHOOL_CHILDREN_INFO, {});
	await tap(V.CONFIDANT_WIFE_VIEW, "btnSchool");
	scrollTo(SCHOOL, NEWBORN);
	await tap(SCHOOL, "children", `listItem${NEWBORN}`);
	expect(seen(SCHOOL, "event")).toBeUndefined();

	// Noted before the naming, since the first name, the first teacher, one training and one
	// refresh must together cost nothing.
	const before = gold();
	await game.confirm();
	await tap(V.CHILD_CHANGE_NAME_VIEW, "btnRandom");
	await confirm(V.CHILD_CHANGE_NAME_VIEW);
	expect(saved(NEWBORN).name).toHaveLength(2);
	expect(cached(NEWBORN).name).toBe(saved(NEWBORN).name);

	await tap(SCHOOL, "bubble");
	await tap(TEACHER, "teachers", "listItem1");
	// The rows of teachers follow `allGenerals`, so the tapped row 1 stands for the general at
	// index 1.
	const teacher = needed(app.role.general.allGenerals[1]);
	expect(seen(TEACHER, "0", "lbVal")?.get(Label)?.text).toContain(teacher.name);
	await tap(TEACHER, "btnChoose");
	expect(saved(NEWBORN).teacherId).toBe(teacher.id);
	expect([TEACHER, ATTR, TALK].map(isOpen)).toEqual([false, true, true]);

	await tap(ATTR, "card1");
	await tap(ATTR, "btnTrain");
	await game.confirm();
	await tap(ATTR, "btnRefresh");
	await game.confirm();
	expect(textOf(ATTR, "trainNum")).toBe("29/30");
	expect(textOf(ATTR, "percent")).toBe("0.60%");
	expect(gold()).toBe(before);

	await tap(ATTR, "btnChangeTeacher");
	await game.confirm();
	await tap(TEACHER, "btnChoose");
	// The first choice of a teacher was free; this change of teacher is the first thing here that
	// costs gold, namely 20.
	expect(gold()).toBe(before - 20);
	expect(isOpen(ATTR)).toBe(true);
	const { leader, attack, mentality } = saved(NEWBORN);
	expect(leader + attack + mentality).toBeGreaterThan(60);
	// The two sides name the attributes differently: the server's `attack` and `mentality` are the
	// client's `strength` and `intellect`.
	expect(cached(NEWBORN)).toMatchObject({
		leader,
		strength: attack,
		intellect: mentality,
	});
});

it("trains automatically to the end of the basics, and offers the free looks", async () => {
	await openSchool(PUPIL);
	await tap(SCHOOL, "btnNext");
	// The pupil starts with 108 trainings, as a later test shows by reaching 109 with a single
	// one. Twelve more make 120, where the basics end and the training window closes by itself.
	await startLoop(12);
	await game.pass(2000);
	expect(isOpen(ATTR)).toBe(false);
	// The figure fits a whole of 168 trainings: 120 / 168 is 71.43%, just as 1 / 168 is the 0.60%
	// of the test before.
	expect(textOf(SCHOOL, "percent")).toBe("71.43%");
	expect(seen(SCHOOL, "bubble")).toBeDefined();

	await tap(SCHOOL, "btnNext");
	expect(seen(SCHOOL, "bubble")).toBeUndefined();
	// Rows count from 0, so without a row 3 at most three looks are shown.
	expect(seen(SCHOOL, "looks", "listItem3")).toBeUndefined();
	await decide(SCHOOL, "btnLook");
	expect(cached(PUPIL)).toMatchObject({
		section: 4,
		generalId: 8111,
		trainProgress: 120,
	});
	await tap(SCHOOL, "btnNext");
	expect(isOpen(SERIES)).toBe(true);
});

it("ends the loop when an answer is lost, and shows what the server has counted", async () => {
	await openSchool(PUPIL);
	// Sets the projects on the server before the training window opens, so that the loop does not
	// depend on what the record held.
	saved(PUPIL).projects = [9, 1, 2, 3];
	await tap(SCHOOL, "btnNext");
	const releases = [
		game.world.withhold(P.S_2_C_GENERAL_SCHOOL_PROJECT_TRAIN),
		game.world.withhold(P.S_2_C_GENERAL_SCHOOL_PROJECT_INFO),
	];
	await startLoop(5);
	// The withholding ends before PATIENCE has run out, so that what the client asks afterwards
	// can be answered. Without this it could not catch up with the count on the server.
	for (const release of releases) release();
	await game.pass(PATIENCE);
	expect(seen(ATTR, "shield")).toBeUndefined();
	expect(cached(PUPIL).trainProgress).toBe(saved(PUPIL).trainNum);
});

it("ends the loop when the server refuses a training", async () => {
	await openSchool(PUPIL);
	saved(PUPIL).projects = [9, 1, 2, 3];
	await tap(SCHOOL, "btnNext");
	const refusal = reply(P.S_2_C_GENERAL_SCHOOL_WRONG_TIP, {});
	// Here the server does answer, with a tip instead of a result. The loop therefore has to end
	// on that message, and no PATIENCE is passed before the checks.
	refuse(game, P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, refusal);
	await startLoop(5);
	expect(game.toasts).toContain(lang("child.purple.rule22"));
	expect(seen(ATTR, "shield")).toBeUndefined();
});

it("takes a first name although its answer is lost", async () => {
	await openSchool(NEWBORN);
	await tap(SCHOOL, "event");
	await tap(SCHOOL, "bubble");
	await tap(SCHOOL, "bubble");
	await game.confirm();
	await tap(V.CHILD_CHANGE_NAME_VIEW, "btnRandom");
	const release = game.world.withhold(P.S_2_C_GENERAL_SCHOOL_CHILD_CREATE);
	await confirm(V.CHILD_CHANGE_NAME_VIEW);
	release();
	// The server has carried out the naming, but the client hears nothing of it until its patience
	// ends. Then the window must close and the school must show the name that was saved.
	await game.pass(PATIENCE);
	expect(isOpen(V.CHILD_CHANGE_NAME_VIEW)).toBe(false);
	const shown = seen(SCHOOL, "status", "name")?.get(Label)?.text;
	expect(shown).toBe(saved(NEWBORN).name);
});

it("tells the player to look when the connection breaks before the answer to a new name", async () => {
	game = await TestGame.enter(ELDER);
	await game.logInByPage();
	app.ui.hideAll();
	await game.open(V.CHILD_CHANGE_NAME_VIEW, cached(PUPIL));
	await tap(V.CHILD_CHANGE_NAME_VIEW, "btnRandom");
	// Keeps the answer on its way for 2000 ms, so that the connection can be dropped before it
	// arrives. The delay is taken back afterwards, so that later messages are not held up as well.
	game.world.delay = 2000;
	await confirm(V.CHILD_CHANGE_NAME_VIEW);
	Connection.get().drop("test");
	game.world.delay = 0;
	await game.pass(3000);
	expect(game.toasts).toEqual([CUT_OFF]);
});

it("asks before a new name is paid for again without an answer", async () => {
	game = await TestGame.enter(ELDER);
	await game.open(V.CHILD_CHANGE_NAME_VIEW, cached(PUPIL));
	await tap(V.CHILD_CHANGE_NAME_VIEW, "btnRandom");
	// The delay outlasts PATIENCE by 4000 ms, and only 500 ms of these have passed at the second
	// confirmation. The first request is then still undecided, so a second one might be paid on
	// top of it; hence the question.
	game.world.deedDelay = PATIENCE + 4000;
	await confirm(V.CHILD_CHANGE_NAME_VIEW);
	await game.pass(PATIENCE + 500);
	await confirm(V.CHILD_CHANGE_NAME_VIEW);
	expect(isOpen(V.MESSAGE_BOX_VIEW)).toBe(true);
});

it("goes on to the training when the answer about the teacher comes late", async () => {
	game = await TestGame.enter(ELDER);
	// Takes the teacher away on the server; the new login then carries this to the client, whose
	// cache would otherwise still hold the former state.
	Object.assign(saved(PUPIL), { teacherId: 0, isTeacherFree: true });
	await game.logInAgain();
	await game.open(SCHOOL, cached(PUPIL));
	await tap(SCHOOL, "btnNext");
	game.world.delay = 2000;
	await tap(TEACHER, "btnChoose");
	// The window is hidden while the answer is under way, so the choice has to reach the cache
	// without it. The next tap must then lead to the training and not to the teachers again.
	app.ui.hide(TEACHER);
	await game.pass(2000);
	game.world.delay = 0;
	await tap(SCHOOL, "btnNext");
	expect([TEACHER, ATTR].map(isOpen)).toEqual([false, true]);
});

it("leaves the choice of a teacher open when the server tells that there is none yet", async () => {
	game = await TestGame.enter(ELDER);
	Object.assign(saved(PUPIL), { teacherId: 0, isTeacherFree: true });
	await game.logInAgain();
	await game.open(TEACHER, cached(PUPIL));
	// Sent unasked and naming no teacher. The window may close on a record of projects only if
	// that record has a teacher in it, or the player would lose the choice before making it.
	game.role.send(P.S_2_C_GENERAL_SCHOOL_PROJECT_INFO, {
		pos: PUPIL,
		teacherId: 0,
		projects: [],
		useGodBless: 0,
		refreshNum: 0,
		tainNum: 0,
	});
	await game.pass(100);
	expect(isOpen(TEACHER)).toBe(true);
});

it("closes the choice of a paid teacher however late the server agrees", async () => {
	await openSchool(PUPIL);
	await tap(SCHOOL, "btnNext");
	await tap(ATTR, "btnChangeTeacher");
	await game.confirm();
	// One and a half times PATIENCE splits the wait in two: after the first full PATIENCE the
	// player is told that nothing is confirmed and the window stays, and the remaining half brings
	// the answer that closes it.
	game.world.deedDelay = 1.5 * PATIENCE;
	await tap(TEACHER, "btnChoose");
	await game.pass(PATIENCE);
	expect([game.toasts, isOpen(TEACHER)]).toEqual([[UNCONFIRMED], true]);
	await game.pass(0.5 * PATIENCE);
	expect(isOpen(TEACHER)).toBe(false);
});

it("takes a child into the roster although the answers are lost", async () => {
	await openSchool(GRADUATE);
	// Adds a place in the roster for the newcomer.
	roster.of(game.role).slots++;
	await tap(SCHOOL, "btnGraduate");
	// With these three messages held back, the client is not told of the new general in the
	// ordinary way. He must still be found under his saved name once PATIENCE has passed.
	const releases = [
		game.world.withhold(P.S_2_C_GENERAL_SCHOOL_CHILD_INFO),
		game.world.withhold(P.S_2_C_ADD_GENARAL_CRUITED),
		game.world.withhold(P.S_2_C_CRUITEGENERAL_RES),
	];
	await decide(SCHOOL, "btnNew");
	for (const release of releases) release();
	await game.pass(PATIENCE);
	const { generalId, name } = saved(GRADUATE);
	expect(app.role.general.getGeneralById(generalId)?.name).toBe(name);
});

it("makes a general of a student, and takes him back to school unless he is locked", async () => {
	await openSchool(STUDENT);
	// Leaves exactly one place free, whatever number of generals ELDER has: with 10 members there
	// would be 11 slots.
	roster.of(game.role).slots = membersOf(game.role).length + 1;
	await tap(SCHOOL, "btnNext");
	await tap(SERIES, "series", "listItem1");
	await tap(SERIES, "btnTrain");
	expect(textOf(TALK, "words")).toBe("出枪如龙，收枪如山。");
	await game.tap(game.view(TALK).node);
	await game.pass(100);
	expect(textOf(TALK, "words")).toBe("收得住，才刺得准，我记下了。");
	// Together with the training above these make four, after which the window closes by itself.
	for (let i = 0; i < 3; i++) await tap(SERIES, "btnTrain");
	expect(isOpen(SERIES)).toBe(false);

	await tap(SCHOOL, "skills", "listItem2");
	await decide(SCHOOL, "btnGraduate");
	const { generalId, name, leader } = saved(STUDENT);
	const general = needed(app.role.general.getGeneralById(generalId));
	expect([general.name, general.skill_id]).toEqual([name, 3]);
	// The child's value can have a fraction while the general carries whole points: 61.6 would
	// become 61.
	expect(general.leader).toBe(Math.floor(leader));
	expect(general.baseAttackInc).toBe(2.3);

	// A second try while the answer is late must not open the lock again.
	game.world.delay = 3000;
	await tap(SCHOOL, "btnLock");
	await game.confirm();
	await tap(SCHOOL, "btnLock");
	expect(game.toasts).toContain(WAIT);
	game.world.delay = 0;
	await game.pass(3000);
	// The restudy doubles as a check of the lock: it is refused with its own text because the
	// first tap has locked the general and the second was turned away.
	await tap(SCHOOL, "btnReStudy");
	expect(game.toasts).toContain(lang("wifeandson.advance.text26"));
	await tap(SCHOOL, "btnLock");
	await game.confirm();
	await game.skip(181_000);
	const before = gold();
	await tap(SCHOOL, "btnReStudy");
	await game.confirm();
	// From here on both sides must agree: gold is spent, the general is gone from the client's
	// cache and from the server's roster, and the skill he had, 3, stays with the child as
	// `oldSkill`.
	expect(gold()).toBeLessThan(before);
	expect(app.role.general.getGeneralById(generalId)).toBeUndefined();
	expect(memberOf(game.role, generalId)).toBeUndefined();
	expect(cached(STUDENT)).toMatchObject({ section: 2, oldSkill: 3 });
	expect(isOpen(TEACHER)).toBe(true);
});

it("offers the chosen child's next step, however late another one's record comes", async () => {
	await openSchool(PUPIL);
	// The delay is longer than the time between the two taps, so the record of GROWN arrives when
	// PUPIL has been chosen again. It must not take away the button for the pupil's next step.
	game.world.delay = 1500;
	for (const pos of [GROWN, PUPIL])
		await tap(SCHOOL, "children", `listItem${pos}`);
	await game.pass(3000);
	expect(seen(SCHOOL, "btnNext")).toBeDefined();
});

// Each row gives the words for the title, the section the child is put into and the buttons to tap
// in turn, the last of which must raise a question.
it.each([
	["its look", Section.THREE, ["btnNext", "btnLook"]],
	["the skill with which it leaves school", Section.FIVE, ["btnGraduate"]],
	["one of the skills that it has found", Section.EIGHT, ["btnChoose"]],
	["a city", Section.TEN, ["btnChoose"]],
	["another term, which holds up the drill", Section.TWELVE, ["btnCityAgain"]],
	["the drill, which ends its terms", Section.TWELVE, ["btnBeginDrill"]],
])("asks before a child gets %s", async (_what, section, names) => {
	game = await TestGame.enter(ELDER);
	const child = saved(GROWN);
	Object.assign(child, { stage: section, sex: Sex.FEMALE });
	// One offered city is set for all rows, though only the choice of a city is about it, so that
	// a single body serves the whole table.
	careerOf(game.role, GROWN).offers = [CHILD_CITY_ID.YE_CHENG];
	await game.logInAgain();
	await game.open(SCHOOL, cached(GROWN));
	for (const name of names) await tap(SCHOOL, name);
	await game.cancel();
	// Gives a request that was sent in spite of the cancelling time to take effect; without this
	// wait the unchanged record would prove little.
	await game.pass(1000);
	expect(saved(GROWN)).toMatchObject({ stage: section, skillId: 20 });
});

it("lets a child keep its former skill after a restudy, and renames it for gold", async () => {
	await openSchool(GRADUATE);
	await tap(SCHOOL, "btnGraduate");
	await decide(SCHOOL, "btnOld");
	expect(cached(GRADUATE)).toMatchObject({ section: 6, skillId: 8, occId: 6 });

	const before = gold();
	await tap(SCHOOL, "btnGoWife");
	scrollTo(V.CONFIDANT_WIFE_VIEW, GRADUATE);
	await tap(V.CONFIDANT_WIFE_VIEW, `listItem${GRADUATE}`, "btnChangeName");
	// Two confirmations are needed for a child that already has a name: this one accepts the
	// price, and the one in the naming window sends the name. The 200 gold may still be taken only
	// once.
	await game.confirm();
	await tap(V.CHILD_CHANGE_NAME_VIEW, "btnRandom");
	await confirm(V.CHILD_CHANGE_NAME_VIEW);
	expect(gold()).toBe(before - 200);
	expect(cached(GRADUATE).name).toBe(saved(GRADUATE).name);
});

it("keeps the naming of a child open when the name of another one comes late", async () => {
	await openSchool(GRADUATE);
	game.world.delay = 1500;
	// Sent past the window, so that its answer belongs to another child than the one being named.
	// A window that closed on any new name would fail here.
	app.role.child.sendChangeName(GRADUATE, "安远");
	await game.open(V.CHILD_CHANGE_NAME_VIEW, cached(NEWBORN), false);
	await game.pass(1500);
	expect(cached(GRADUATE).name).toBe("安远");
	expect(isOpen(V.CHILD_CHANGE_NAME_VIEW)).toBe(true);
});

it("gives two children their own new names although both answers come late", async () => {
	await openSchool(GRADUATE);
	game.world.delay = 1500;
	app.role.child.sendChangeName(GRADUATE, "安远");
	app.role.child.sendChangeName(PUPIL, "定国");
	// Long enough even if the second answer starts only after the first: 2 × 1500 ms make 3000 ms.
	await game.pass(3500);
	const names = [GRADUATE, PUPIL].map((pos) => cached(pos).name);
	expect(names).toEqual(["安远", "定国"]);
});

it("asks for no teacher when the first name of another child comes late", async () => {
	await openSchool(PUPIL);
	game.world.delay = 1500;
	app.role.child.sendChangeName(NEWBORN, "安远");
	await game.pass(3500);
	expect(cached(NEWBORN).name).toBe("安远");
	// The school shows the pupil, so the naming of the newborn must not put a bubble there.
	expect(seen(SCHOOL, "bubble")).toBeUndefined();
});

it("says over a window only what is said last, also while the bubble is on its way", async () => {
	await openSchool(PUPIL);
	await game.open(ATTR, cached(PUPIL));
	childSays(cached(PUPIL), "先前");
	// No time passes between the two calls, so the first words are still on their way and have to
	// give way to these.
	childSays(cached(PUPIL), "随后");
	await game.pass(1000);
	expect(textOf(TALK, "words")).toBe("随后");
	app.ui.hide(TALK);
	childSays(cached(PUPIL), "先前");
	// Takes away the window over which the earlier words were to be said. The next words must then
	// appear in the school's own label, and the talk view must not open late for the words before.
	app.ui.hide(ATTR);
	childSays(cached(PUPIL), "随后");
	await game.pass(1000);
	expect(isOpen(TALK)).toBe(false);
	expect(textOf(SCHOOL, "words")).toBe("随后");
});

it("tells of a birth when its time has come", async () => {
	game = await TestGame.enter(ELDER);
	const { children } = offspring.of(game.role);
	// The next free position, since the list is indexed by position.
	const pos = children.length;
	children.push(
		newChild(game.role, pos, 0, clock.serverUTCTime + CommonConfig.DAY),
	);
	// Time passes, but far less than the day that is left, so the client must know nothing of the
	// child yet.
	await game.pass(6000);
	expect(app.role.child.getChildByPos(pos)).toBeUndefined();
	// The server's clock counts seconds and `skip` takes milliseconds, hence the factor 1000.
	await game.skip(CommonConfig.DAY * 1000);
	expect(cached(pos).section).toBe(0);
});

it.each([
	["the wife's view is open", V.CONFIDANT_WIFE_VIEW],
	["the school is open without children", SCHOOL],
])(
	"greets a child who is born while %s, and names it for free",
	async (_, view) => {
		game = await TestGame.enter(ELDER);
		const bornAt = clock.serverUTCTime + CommonConfig.DAY;
		// Replaces the whole list, so the unborn child is the only one and the school has nobody
		// to show until the birth.
		offspring.of(game.role).children = [
			// No server is bound to tell of a birth.
			{ ...newChild(game.role, 0, 0, bornAt), isAnnounced: true },
		];
		await game.logInAgain();
		await game.open(view);
		expect(seen(view, "event")).toBeUndefined();
		await game.skip(CommonConfig.DAY * 1000 + 3000);
		expect(seen(view, "event")).toBeDefined();
		const before = gold();
		app.role.child.sendChangeName(0, "安远");
		await game.pass(100);
		expect([cached(0).name, saved(0).name]).toEqual(["安远", "安远"]);
		expect(gold()).toBe(before);
	},
);

it("keeps the blessing that the player switches on while a training is under way", async () => {
	await openSchool(PUPIL);
	await tap(SCHOOL, "btnNext");
	await tap(ATTR, "card1");
	await tap(ATTR, "btnTrain");
	// Set just before the training is confirmed, so its answer is still to come when the blessing
	// is switched on. That answer must not switch the blessing off again.
	game.world.delay = 1500;
	await game.confirm();
	await tap(ATTR, "god_tog");
	game.world.delay = 0;
	await game.pass(3000);
	expect(saved(PUPIL)).toMatchObject({ trainNum: 109, isBlessed: true });
	expect(seen(ATTR, "god_tog")?.get(Toggle)?.isOn).toBe(true);
});

it("takes the word of a server that refuses a blessing, and asks for it twice at most", async () => {
	await openSchool(PUPIL);
	await tap(SCHOOL, "btnNext");
	const { role, world } = game;
	let asked = 0;
	// The server's handler is replaced by one that chooses the present teacher once more. The
	// client thus gets an answer, but the blessing stays off, and the toggle has to follow the
	// server instead of asking again and again.
	answerBy(game, P.C_2_S_GENERAL_SCHOOL_USE_GOD_BLESS, () => {
		asked++;
		const { teacherId } = saved(PUPIL);
		const query = P.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER;
		const choice = { pos: PUPIL, teacherId } as never;
		return world.game.requests.handlerOf(query, role, choice)?.(role, choice);
	});
	await tap(ATTR, "god_tog");
	await game.pass(1000);
	expect(seen(ATTR, "god_tog")?.get(Toggle)?.isOn).toBe(false);
	expect(asked).toBeLessThan(3);
});

it("awards the achievement of the governed city although the term has ended", async () => {
	await openSchool(GRADUATE);
	const pos = GRADUATE;
	const { role } = game;
	// Plays the end of a term as the server tells it: the state of the city in quarter 7, an
	// event, the step to quarter 8 and the choice of a skill.
	role.send(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS, {
		pos,
		cityId: CHILD_CITY_ID.LUO_YANG,
		quarter: 7,
		useOneKey: 0,
	});
	role.send(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_EVENT, {
		pos,
		events: [{ id: 57, value: 1 }],
	});
	role.send(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, {
		pos,
		quarter: 8,
	});
	role.send(P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, {
		pos,
		skillId: 1,
	});
	await game.pass(100);
	// 57 comes from the event, and 563 is won on top of it although the term is over. The
	// comparison also fixes their order.
	expect([...cached(pos).accomplishMap]).toEqual([57, 563]);
});

it("raises the price of a training in steps", () => {
	// The first pairs lie on either side of a step: 29 is still free and 30 costs 20, then 41
	// costs 20 and 42 costs 30. The price does not grow without end, for 200 costs the same 50 as
	// 66.
	expect([29, 30, 41, 42, 66, 200].map(trainingPrice)).toEqual([
		0, 20, 20, 30, 50, 50,
	]);
});

it("keeps one child's school apart from the late answers of another", async () => {
	await openSchool(PUPIL);
	const { stage, teacherId } = saved(PUPIL);
	// Puts the newborn level with the pupil, so that the training window can be opened for either
	// of them.
	Object.assign(saved(NEWBORN), { stage, teacherId, name: "安远" });
	// One short of the 120 that end the basics, so the delayed training moves the pupil to the
	// next section. A window that took this answer for its own child would close.
	saved(PUPIL).trainNum = 119;
	await game.logInAgain();
	await game.open(SCHOOL, cached(PUPIL));
	await game.open(ATTR, cached(PUPIL));
	game.world.delay = 1500;
	send(P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, { pos: PUPIL, projectPos: 0 });
	await game.pass(100);
	app.ui.hide(ATTR);
	selectChild(cached(NEWBORN));
	await game.open(ATTR, cached(NEWBORN));
	await game.open(TEACHER, cached(NEWBORN));
	await game.pass(5000);
	expect(cached(PUPIL).section).toBe(stage + 1);
	expect([ATTR, TEACHER].map(isOpen)).toEqual([true, true]);
	// Compared by identity: the late record of the pupil must not make the pupil the current child
	// again.
	expect(app.role.child.curChildInfo).toBe(cached(NEWBORN));
});

it("leads to the choice of a teacher only after the restudy that the server has granted", async () => {
	await openSchool(GROWN);
	// The server refuses it in silence: the child is not in the roster.
	app.role.child.restudy(cached(STUDENT));
	await game.pass(100);
	// Names no child and belongs to no granted restudy. The refused request above must not be left
	// waiting to take this message for its own answer.
	game.role.send(P.S_2_C_GENERAL_SCHOOL_CHILD_REBUILD, {});
	await game.pass(500);
	expect(isOpen(TEACHER)).toBe(false);
});
