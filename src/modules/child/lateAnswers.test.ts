/*
 * Checks that the client learns the outcome of a deed even when no window is open to receive the
 * answer. Each entry of the table names a child by position, changes it on the sandbox server if
 * needed, and gives the requests to send. The single test at the end runs once per entry: it
 * enters the game, prepares the child, logs in again and passes the deed to
 * `expectKnownWithoutWindow`. Server state has to be changed before that second login; the deeds
 * themselves go through the client.
 */
import { it } from "vitest";
import {
	CHILD_REBUILD_TYPE,
	CHILD_SECTION as Section,
	CHILD_PURPLE_TRAIN_TYPE as Subject,
} from "#core/enum/ChildEnum";
import { REQUIREMENT_TYPE as Affair } from "#core/enum/TypeEnum";
import { needed } from "#core/view/samples";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { EXTRA_CARD } from "#rules/awakeRules";
import { CITY_DIG } from "#rules/childCityRules";
import type { Child } from "#sandbox/server/features/children/Child";
import { careerOf } from "#sandbox/server/features/children/cities";
import { childAt } from "#sandbox/server/features/confidants/offspring";
import { membersOf, roster } from "#sandbox/server/features/generals/roster";
import { ELDER } from "#sandbox/server/readyRoles";
import { TestGame } from "../../../tools/test/TestGame";
import { expectKnownWithoutWindow } from "../../../tools/test/withoutWindow";
import { askForCity } from "./city/askForCity";
import { askForDrill } from "./purple/askForDrill";
import { askForChild } from "./SchoolPanel";

/**
 * Positions of the children in the ELDER role, matched by order: GRADUATE is 0, STUDENT 4, PUPIL
 * 5, NEWBORN 6, AWAKENING 3, DRILLED 1 and GOVERNOR 2. Reordering one list without the other gives
 * the deeds the wrong children.
 */
const [GRADUATE, STUDENT, PUPIL, NEWBORN, AWAKENING, DRILLED, GOVERNOR] = [
	0, 4, 5, 6, 3, 1, 2,
] as const;

/**
 * Only `pos` and `act` are required. A deed without the rest uses the child just as the role
 * brings it.
 */
interface Deed {
	readonly pos: number;
	/** What the child is like before it. */
	readonly child?: Partial<Child>;
	/**
	 * For changes that `child` can't express, such as those to the roster, to a career or inside a
	 * nested object. It runs after `child` has been applied.
	 */
	readonly prepare?: (game: TestGame) => void;
	/** What its window asks for when it opens. */
	readonly ask?: (pos: number) => void;
	/**
	 * Sends what the window would send, including the follow-up question where there is one.
	 */
	readonly act: (pos: number) => void;
}

/**
 * The child as the client knows it, in contrast to `childAt`, which gives the server's. It fails
 * at once if the client has no child at the position.
 */
const cached = (pos: number) => needed(app.role.child.getChildByPos(pos));
const askForOffer = (pos: number) =>
	send(P.C_2_S_GENERAL_SCHOOL_AWAKE_INFO, { pos, refresh: 0 });
/**
 * Repeats the teacher that the child already has, so the request asks for the projects without
 * changing the teacher.
 */
const askForProject = (pos: number) =>
	send(P.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, {
		pos,
		teacherId: cached(pos).teacherId,
	});
/**
 * One request for three deeds: it ends an awakening, a term in a city or a drill, depending on the
 * child at the position.
 */
const stop = (pos: number) =>
	send(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP, { pos });
/**
 * One slot more than there are members, so that exactly one general can join, however full the
 * role's roster is.
 */
const makeRoom = ({ role }: TestGame) => {
	roster.of(role).slots = membersOf(role).length + 1;
};
/**
 * Works on the server's term and fails if the governor has none. The two deeds that choose a skill
 * of the city start from here.
 */
const lastQuarter = ({ role }: TestGame) => {
	needed(careerOf(role, GOVERNOR).term).quarter = 8;
};

/**
 * The keys complete the test's title, so they read as the object of "knows of". They also have to
 * be unique, since they are the keys of a record.
 */
const DEEDS: Readonly<Record<string, Deed>> = {
	"a first name": {
		pos: NEWBORN,
		act: (pos) => app.role.child.sendChangeName(pos, "安远"),
	},
	"another name": {
		pos: PUPIL,
		act: (pos) => app.role.child.sendChangeName(pos, "安远"),
	},
	"a teacher": {
		pos: PUPIL,
		act: (pos) =>
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_TEACHER, {
				pos,
				teacherId: needed(app.role.general.allGenerals[0]).id,
			}),
	},
	"a training": {
		pos: PUPIL,
		ask: askForProject,
		act: (pos) => {
			send(P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, { pos, projectPos: 0 });
			// The training is followed by a question about the child, sent without waiting for the
			// first answer. The last training below does without it.
			askForChild(cached(pos));
		},
	},
	"the last training": {
		pos: PUPIL,
		child: { trainNum: 119 },
		ask: askForProject,
		act: (pos) =>
			send(P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN, { pos, projectPos: 0 }),
	},
	"a look": {
		pos: PUPIL,
		child: { stage: Section.THREE },
		act: (pos) =>
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_HEAD, { pos, generalId: 8111 }),
	},
	"a lesson": {
		pos: STUDENT,
		ask: askForProject,
		act: (pos) => {
			send(P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4, { pos, ident: 1 });
			askForChild(cached(pos));
		},
	},
	"the last lesson": {
		pos: STUDENT,
		child: { trainNum: 47 },
		ask: askForProject,
		// Same requests as for an ordinary lesson; only `trainNum`, set to 47 beforehand, makes
		// the difference.
		act: (pos) => {
			send(P.C_2_S_GENERAL_SCHOOL_PROJECT_TRAIN_STAGE4, { pos, ident: 1 });
			askForChild(cached(pos));
		},
	},
	"its way into the roster": {
		pos: GRADUATE,
		prepare: makeRoom,
		act: (pos) =>
			send(P.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL, { pos, skillId: 8, isOld: 1 }),
	},
	"its way into the roster after a look at another child": {
		pos: GRADUATE,
		prepare: makeRoom,
		act: (pos) => {
			// Another child is passed to `requestChildDataChanged` first, so the answer about the
			// graduate arrives when the client last dealt with a different one.
			app.role.child.requestChildDataChanged(cached(DRILLED));
			send(P.C_2_S_GENERAL_SCHOOL_MAKE_GENERAL, { pos, skillId: 8, isOld: 1 });
		},
	},
	"a new schooling": {
		pos: AWAKENING,
		child: { stage: Section.SIX, awakening: null },
		// Goes through the client's own method and not a bare request. The child is put back to
		// section SIX without an awakening, the same start as for the next deed.
		act: (pos) => app.role.child.restudy(cached(pos)),
	},
	"an awakening": {
		pos: AWAKENING,
		child: { stage: Section.SIX, awakening: null },
		act: (pos) =>
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_REBUILD, {
				pos,
				bAttri: CHILD_REBUILD_TYPE.AWAKE,
			}),
	},
	"an event of the awakening": {
		pos: AWAKENING,
		ask: askForOffer,
		act: (pos) => send(P.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN, { pos, index: 0 }),
	},
	"a special event": {
		pos: AWAKENING,
		ask: askForOffer,
		act: (pos) =>
			send(P.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN, { pos, index: EXTRA_CARD }),
	},
	"the last event": {
		pos: AWAKENING,
		// Only one field of the awakening changes. Given through `child`, a new awakening object
		// would replace the whole one and lose its other fields.
		prepare: ({ role }) => {
			needed(childAt(role, AWAKENING)?.awakening).value = 588;
		},
		ask: askForOffer,
		act: (pos) => send(P.C_2_S_GENERAL_SCHOOL_AWAKE_TRAIN, { pos, index: 0 }),
	},
	"the end of an awakening": { pos: AWAKENING, ask: askForOffer, act: stop },
	"a skill of the awakening": {
		pos: AWAKENING,
		child: { stage: Section.EIGHT },
		ask: askForOffer,
		act: (pos) =>
			send(P.C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE, { pos, skillId: 20 }),
	},
	"cities on offer": {
		pos: AWAKENING,
		child: { stage: Section.NINE, awakening: null },
		act: (pos) => send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH, { pos }),
	},
	"a city": {
		pos: AWAKENING,
		child: { stage: Section.TEN, awakening: null },
		prepare: ({ role }) => {
			// The offer has to contain the city that the deed then chooses, so the 24 here and the
			// `cityId` below belong together.
			careerOf(role, AWAKENING).offers = [24];
		},
		act: (pos) =>
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE, { pos, cityId: 24 }),
	},
	"work in the city": {
		pos: GOVERNOR,
		act: (pos) =>
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR, {
				pos,
				affairType: Affair.FARM,
			}),
	},
	"a broken limit": {
		pos: GOVERNOR,
		act: (pos) =>
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_TEACH, {
				pos,
				affairType: Affair.FARM,
			}),
	},
	"a dig in the city": {
		pos: GOVERNOR,
		act: (pos) => {
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH, {
				pos,
				status: CITY_DIG.FORCED,
			});
			// Asks for the city after the dig, as the window's own dig can do through its
			// callback.
			askForCity(cached(pos));
		},
	},
	"a quarter": {
		pos: GOVERNOR,
		prepare: ({ role }) => {
			// Quarters count from 0, so 3 is the fourth one, and ending it leads to quarter 4,
			// where the first number of `termText` goes from 1 to 2.
			needed(careerOf(role, GOVERNOR).term).quarter = 3;
		},
		act: (pos) => send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, { pos }),
	},
	"the last quarter": {
		pos: GOVERNOR,
		prepare: ({ role }) => {
			const term = needed(careerOf(role, GOVERNOR).term);
			// Sets a single count of the term's affairs; the quarter is left as the role has it.
			term.affairs[Affair.USE_TREASURE_TIMES] = 1000;
		},
		act: (pos) => send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER, { pos }),
	},
	"the way home": { pos: GOVERNOR, act: stop },
	"a skill of the city": {
		pos: GOVERNOR,
		prepare: lastQuarter,
		act: (pos) =>
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, {
				pos,
				skillId: 36,
			}),
	},
	"another quality while it waits to be recruited": {
		pos: GOVERNOR,
		// Moves the child's general from the members to the recruits, so that the chosen skill
		// concerns a general outside the roster.
		prepare: (game) => {
			lastQuarter(game);
			const state = roster.of(game.role);
			const id = childAt(game.role, GOVERNOR)?.generalId;
			// Has to come before the next statement, which drops the general from the members; the
			// other way round there would be nothing left to move.
			state.recruits.push(...state.members.filter((one) => one.id === id));
			state.members = state.members.filter((one) => one.id !== id);
		},
		act: (pos) =>
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL, {
				pos,
				skillId: 36,
			}),
	},
	"a first drill": {
		pos: DRILLED,
		child: { stage: Section.TWELVE, purple: null },
		act: (pos) => {
			// Asks for the drill first and for the child second. The child starts with `purple`
			// null, so the drill doesn't exist yet when the deed begins.
			send(P.C_2_S_PURPLE_CHILD_POLITICS_INFO, { pos });
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_INFO, { pos });
		},
	},
	"a drill": {
		pos: DRILLED,
		act: (pos) => {
			send(P.C_2_S_PURPLE_CHILD_POLITICS_DRILL, {
				pos,
				teacherId: needed(app.role.general.allGenerals[0]).id,
				attriType: Subject.LEADER,
			});
			askForChild(cached(pos));
		},
	},
	"a dig of the drill": {
		pos: DRILLED,
		act: (pos) => {
			send(P.C_2_S_PURPLE_CHILD_DIG, { pos });
			askForDrill(cached(pos));
		},
	},
	"a skill and a weapon of the drill": {
		pos: DRILLED,
		prepare: ({ role }) => {
			// Changed in place for the same reason as the awakening's value: the rest of the drill
			// has to stay.
			needed(childAt(role, DRILLED)?.purple).trainTotalNum = 50;
		},
		act: (pos) => {
			send(P.C_2_S_PURPLE_CHILD_SELECT_SKILL, {
				pos,
				skillId: 31,
				weaponId: 102,
			});
			askForDrill(cached(pos));
			// The reward includes a weapon, which the drill's data doesn't cover, so the list of
			// weapons is asked for as well.
			send(P.C_2_S_EXCLUSIVE_WEAPON_LIST, {});
		},
	},
	"the end of a drill": {
		pos: DRILLED,
		act: (pos) => {
			stop(pos);
			askForDrill(cached(pos));
		},
	},
	"a lock": {
		pos: PUPIL,
		act: (pos) => send(P.C_2_S_GENERAL_SCHOOL_CHILD_BIND, { pos }),
	},
};

// One test per deed; `%s` takes the key, and the deed itself is the second argument.
it.each(Object.entries(DEEDS))(
	"knows of %s although no window is open when the answer comes",
	async (_, { pos, child, prepare, ask, act }) => {
		// A new game for each deed, so that what one deed changes can't reach the next.
		const game = await TestGame.enter(ELDER);
		// Overwrites just the named fields on the server's child; without `child`, the undefined
		// source changes nothing.
		Object.assign(needed(childAt(game.role, pos)), child);
		prepare?.(game);
		// The changes above were made behind the client's back. The new login lets it start from
		// them and not from what it had loaded before.
		await game.logInAgain();
		// Both steps are passed as functions, so the helper decides when they run; a deed without
		// `ask` simply does nothing there.
		await expectKnownWithoutWindow(
			game,
			() => act(pos),
			() => ask?.(pos),
		);
	},
);
