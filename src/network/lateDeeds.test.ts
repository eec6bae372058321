/*
 * Plays the game against a sandbox server that answers deeds late, and checks what the player
 * reads, pays and sends meanwhile. The first group keeps the delay below PATIENCE and taps on
 * impatiently: nothing may be told as failed or unconfirmed, and the results must be those of a
 * quick server. The table at the end goes far beyond PATIENCE, where the doubt has to be told.
 * Every test calls `enter` first, as it fills the shared `game` and `told`, and most open their
 * view before the delay is set, so that only the deed itself is slow.
 */
import { afterEach, describe, expect, it, type MockInstance, vi } from "vitest";
import { CHILD_PURPLE_TRAIN_TYPE as Subject } from "#core/enum/ChildEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import {
	ASSISTANT_TYPE as Chore,
	REWARD_DIALOG_TYPE as Reward,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { partOf } from "#core/view/lookup";
import { needed } from "#core/view/samples";
import { EditBox } from "#engine/EditBox";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { attackFoe } from "#modules/campaign/attacks";
import { talkWith } from "#modules/confidant/household";
import { jars } from "#sandbox/server/features/daily/jars";
import { lineUp, roster } from "#sandbox/server/features/generals/roster";
import { timeRewards } from "#sandbox/server/features/timeRewards";
import type { NewRole } from "#sandbox/server/Game";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { NO_ANSWER, REFUSED, UNCONFIRMED, WAIT } from "#utils/refusal";
import { MAY_BE_DONE, spend } from "#utils/spend";
import { isOpen } from "#utils/ui";
import { confirmView, tapSeen } from "../../tools/test/byName";
import { watchReplays } from "../../tools/test/replays";
import { TestGame } from "../../tools/test/TestGame";
import { Connection } from "./Connection";
import { Protocol as P } from "./protocol/ProtocolBase";
import { PATIENCE } from "./Requests";

/**
 * The order counts, as the assistant's records are compared with this list entry by entry.
 */
const DAILY = [Chore.PATROL, Chore.SALARY];
/** What nobody may read as long as each deed is done. */
const FALSE_WORDS = [UNCONFIRMED, NO_ANSWER, REFUSED];

let game: TestGame;
let told: MockInstance;

const childOf = (pos: number) => needed(app.role.child.getChildByPos(pos));

async function enter(who: Partial<NewRole>) {
	game = await TestGame.enter(who);
	// A method that is spied on already keeps its old calls, so they are cleared: what was shown
	// up to here belongs to no test.
	told = vi.spyOn(app.ui, "showHyperText").mockClear();
}

// Each delay is shorter than PATIENCE, 6000 ms, so a single deed is answered before its wait would
// send a heartbeat to settle the matter.
describe.each([200, 1200, 3000])("when deeds alone are %i ms late", (late) => {
	afterEach(() => {
		// Only whole texts are compared, so a longer message that merely contains one of the words
		// goes unnoticed. The check stays inside this group, since the table at the end expects
		// UNCONFIRMED.
		const words = told.mock.calls.map(([text]) => text);
		expect(FALSE_WORDS.filter((word) => words.includes(word))).toEqual([]);
	});

	/** Taps as who doesn't like to wait, and confirms whatever he is asked. Returns the questions. */
	async function tapOften(button: SceneNode, taps = 2): Promise<string[]> {
		const questions: string[] = [];
		// Set only now, when the caller has opened the view and found the button.
		game.world.deedDelay = late;
		for (let i = 0; i < taps; i++) {
			// An answer may have closed the view and destroyed its button. The remaining turns
			// then just let time pass.
			if (button.isValid) await game.tap(button);
			if (isOpen(V.MESSAGE_BOX_VIEW)) {
				questions.push(game.view(V.MESSAGE_BOX_VIEW).contentStr);
				await game.confirm();
			}
			// With a delay of 1200 ms this is 400, so the pauses of two taps add up to 800 and the
			// second tap comes before the first answer. Six taps add up to 2400, so the later ones
			// also meet a state that answers have changed.
			await game.pass(late / 3);
		}
		// Lets the answer to the last tap come too, before anything is compared.
		await game.pass(late + 500);
		return questions;
	}

	it.each<[string, () => Promise<SceneNode>]>([
		[
			"attacks on the world boss",
			async () =>
				(await game.open(V.WORLD_BOSS_VIEW, 5, 1)).need(
					"body/bottom_right/btn_add",
				),
		],
		[
			"a horse's training places",
			async () => {
				const view = await game.open(V.STABLE_VIEW);
				await game.tap(view.need("screen/body/btnHorse"));
				return view.need("screen/body/values/posAddBtn");
			},
		],
		[
			"a general's flights",
			async () => {
				// The role has entered already, so the server's count and the client's are set
				// together. Otherwise the price asked and the price paid could start from
				// different counts.
				roster.of(game.role).goldFlights = app.role.general.goldFlyTime = 8;
				const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_DRILL);
				await game.tap(tab.need("body/nodeDrillInfo/btnDrill"));
				return tab.need("body/nodeDrillInfo/gold/button");
			},
		],
	])("%s cost what each question has named", async (_, open) => {
		await enter(ELDER);
		const button = await open();
		const did = vi.spyOn(game.role, "did");
		const questions = await tapOften(button, 6);
		const paid = did.mock.calls
			.filter(([deed]) => deed === "pay gold")
			.map(([, gold]) => gold);
		// Without several payments the comparison below would prove little, as two empty lists are
		// equal too.
		expect(paid.length).toBeGreaterThan(1);
		// One question for each payment, in the same order. The word boundaries keep a price of 20
		// from being found in 120 or 200.
		expect(questions).toEqual(
			paid.map((gold) => expect.stringMatching(`\\b${gold}\\b`)),
		);
	});

	it("new rivals are all that is asked for by their button", async () => {
		await enter(VETERAN);
		const view = await game.open(V.ARENA_VIEW);
		// Spied on after the view has opened, so its own queries don't count.
		const sent = vi.spyOn(Connection.get(), "send").mockClear();
		await tapOften(view.need("screen/body/op/refresh"));
		const kinds = new Set(sent.mock.calls.map(([id]) => id));
		// Requests sends heartbeats of its own accord, to part similar requests or to end a wait.
		kinds.delete(P.C_2_S_KEEP_ALIVE);
		// A query that S_2_C_ENTER_ATHLETICS answers is not tied to the deed before it, so the
		// deed's answer doesn't repeat it and draw yet other rivals.
		expect([...kinds]).toEqual([P.C_2_S_ATHLETICS_CHANGE_PLAYER]);
	});

	it("a duel in the arena asks nothing twice", async () => {
		await enter(VETERAN);
		const view = await game.open(V.ARENA_VIEW);
		const sent = vi.spyOn(Connection.get(), "send").mockClear();
		const rival = "screen/body/enemy/rival2/npc_property/challenge";
		await tapOften(view.need(rival), 1);
		// What is sent upon the first late answer may be a deed as well, and needs a full delay of
		// its own.
		await game.pass(late + 500);
		const ids = sent.mock.calls.map(([id]) => id);
		expect(ids).toContain(P.C_2_S_LOAD_ATHLETICS_ACHIEVEMENT_INFO);
		// A set drops repetitions, so the lists are equal only if no id was sent twice. Heartbeats
		// are not taken out here.
		expect(ids).toEqual([...new Set(ids)]);
	});

	it("a search for an opponent leads to one match", async () => {
		await enter(VETERAN);
		const replays = watchReplays();
		const view = await game.open(V.TOURNAMENT_VIEW);
		// The search itself is a remark.
		game.world.delay = late;
		await tapOften(view.need("screen/body/middle/start"));
		await game.pass(5000);
		expect(replays).toHaveLength(1);
	});

	it("an assistant's chores are listed once, as done", async () => {
		await enter(ELDER);
		const view = await game.open(V.ASSISTANT_VIEW);
		for (const chore of DAILY)
			Object.assign(needed(app.role.assistant.getSettingInfoById(chore)), {
				isOpen: true,
			});
		await tapOften(view.need("screen/body/btnAuto"));
		const { finishDataArr: records } = app.role.assistant;
		// If both taps had run the chores, each type would be listed twice.
		expect(records.map(({ type }) => type)).toEqual(DAILY);
		expect(records.every((record) => "rewards" in record)).toBe(true);
	});

	it("orders are bought for what they are needed for", async () => {
		await enter(VETERAN);
		game.world.deedDelay = late;
		const attack = vi.fn();
		app.role.militaryOrders.buy(attack);
		await game.pass(late + 500);
		expect(attack).toHaveBeenCalledOnce();
	});

	it("a letter's goods are taken out of that letter", async () => {
		await enter({ daysOld: 3 });
		const view = await game.open(V.ALL_MAIL_VIEW);
		const claim = view.need("screen/body/detail/reward_box/btn_get_reward");
		await tapOften(claim);
		expect(claim.active).toBe(false);
		expect(told.mock.calls.flat()).toContainEqual(
			expect.stringContaining("银币*20000"),
		);
	});

	it("a lost fight offers another try", async () => {
		await enter(VETERAN);
		for (const { member } of lineUp(game.role)) member.limit = 1;
		app.role.battle.skipReport = true;
		game.world.deedDelay = late;
		const tryAgain = vi.fn();
		const fight = attackFoe({ instance_id: 42, npc_id: 4205 });
		// Nothing is awaited since the attack, so the job is registered before the late answer can
		// report the defeat.
		app.role.battle.defeats.add(tryAgain, fight);
		await game.pass(late + 500);
		expect(tryAgain).toHaveBeenCalledOnce();
	});

	it("a newcomer's double tap brings his first gift", async () => {
		await enter({});
		timeRewards.of(game.role).stayed = 3600;
		const view = await game.open(V.REWARD_DIALOG_VIEW, Reward.ONLINE);
		const draw = view.need("bg/body/btnDraw");
		game.world.deedDelay = late;
		// No time passes between these two taps, unlike in `tapOften`, so the second comes before
		// anything could be answered.
		game.screen.tap(draw);
		game.screen.tap(draw);
		await game.pass(late + 500);
		expect(isOpen(V.REWARD_DIALOG_VIEW)).toBe(false);
		expect(told).not.toHaveBeenCalledWith(WAIT);
	});
});

/** Each time it does the same, to something else. */
it.each<[string, () => Promise<(turn: number) => Promise<void>>]>([
	[
		"the lord's name",
		async () => {
			const view = await game.open(V.ROLE_CHANGE_NAME);
			return (turn) => {
				view.part("bg/body/form/name", EditBox).text = `赵云${turn}`;
				return confirmView(game, V.ROLE_CHANGE_NAME);
			};
		},
	],
	[
		"a jar",
		async () => {
			jars.of(game.role).hitCount = 0;
			await game.open(V.HIT_TANK_VIEW);
			return (turn) => tapSeen(game, V.HIT_TANK_VIEW, `jar${turn}`);
		},
	],
	[
		"a general's soldiers",
		async () => async (turn) => {
			// The view may still show the general of the turn before; it is opened anew for the
			// next one.
			app.ui.hide(V.GENERAL_SOLDIER_RESET_VIEW);
			const general = needed(app.role.general.allGenerals[turn]);
			await game.open(V.GENERAL_SOLDIER_RESET_VIEW, general);
			await tapSeen(game, V.GENERAL_SOLDIER_RESET_VIEW, "resetBtn");
		},
	],
	[
		"a talk",
		async () => async (turn) => {
			const { searches } = app.role.confidant;
			const id = needed([67, 42][turn]);
			spend(() => talkWith(id, () => searches.sendConfidantTalk(id, 0, 1)));
			await game.pass(700);
		},
	],
	[
		"a child's lesson",
		async () => {
			await game.open(V.CHILD_REBUILD_ATTR_VIEW, childOf(5));
			return async (turn) => {
				await tapSeen(game, V.CHILD_REBUILD_ATTR_VIEW, `card${turn}`);
				await tapSeen(game, V.CHILD_REBUILD_ATTR_VIEW, "btnTrain");
			};
		},
	],
	[
		"a child's drill",
		async () => {
			const child = childOf(1);
			await game.open(V.CHILD_PURPLE_TRAIN_VIEW, child, Subject.STRENGTH);
			return async (turn) => {
				await tapSeen(game, V.CHILD_PURPLE_TRAIN_VIEW, `listItem${turn}`);
				await tapSeen(game, V.CHILD_PURPLE_TRAIN_VIEW, "btnDrill");
			};
		},
	],
	[
		"a child's name",
		async () => {
			const view = await game.open(V.CHILD_CHANGE_NAME_VIEW, childOf(5));
			return (turn) => {
				partOf(view, "field", EditBox).text = `云${turn}`;
				return confirmView(game, V.CHILD_CHANGE_NAME_VIEW);
			};
		},
	],
])(
	"%s is told to be still under way before another one is paid for",
	async (_, open) => {
		await enter(ELDER);
		const act = await open();
		// That is 30,000 ms, while the test lets little more than 6000 pass on purpose: the first
		// deed stays unanswered to the end.
		game.world.deedDelay = 5 * PATIENCE;
		await act(0);
		while (isOpen(V.MESSAGE_BOX_VIEW)) await game.confirm();
		// After PATIENCE the wait sends a heartbeat, and only what comes behind that ends it as
		// unanswered. The 500 ms leave room for this.
		await game.pass(PATIENCE + 500);
		expect(game.toasts).toContain(UNCONFIRMED);
		// The first deed may still be done, so the question before the second must say so. It is
		// left unconfirmed.
		await act(1);
		const { node } = game.view(V.MESSAGE_BOX_VIEW);
		expect(node.part("bg/body/layout/tips", RichText).text).toContain(
			MAY_BE_DONE,
		);
	},
);
