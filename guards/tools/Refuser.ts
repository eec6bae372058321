import { vi } from "vitest";
import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { Button } from "#engine/Button";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { messageName } from "#network/protocol/messageName";
import {
	Protocol as P,
	PROTOCOL_STRUCTS,
} from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { type Reply, repliesOf } from "#sandbox/server/Reply";
import { ELDER } from "#sandbox/server/readyRoles";
import { UNCONFIRMED, WAIT } from "#utils/refusal";
import type { LoneView } from "../../src/devViews";
import { differences, snapshot } from "../../tools/test/HeldState";
import { isDeed, refusalOf } from "../../tools/test/refuse";
import { TestGame } from "../../tools/test/TestGame";
import { buttonsOf, confirm, questionBox } from "./onScreen";
import { openAlone } from "./openAlone";
import { tapAll } from "./tapAll";
import { tapTwice } from "./tapTwice";

const { WARNING } = HYPER_TEXT_TYPE;
const FRAME = 250;
const OPENING = 750;
/** By then the player has been told. */
const LONGEST = PATIENCE + 4 * FRAME;
/** Some buttons rest so long between two taps, and say so. */
const REST = 3000;
/** So long after the answer to a query or a deed, the next may be sent. */
const PAUSE = 1500;
/** Questions that follow each other, at most. */
const MOST_QUESTIONS = 4;

/** What follows by itself, over and over, a look at cards that deals no others, and points, of which each tap gives one. */
const FOLLOWING =
	/ANCIENT_CITY_(MOVE|DETOUR)|SCHOOL_AWAKE_INFO \d+ 0$|MASTER_ALLOC/;

/** What changes meanwhile, whatever the player does, what only a new load tells, the report of the chores, and what was asked, for an answer that doesn't name it. */
const FREE =
	/^(mail|appoint\.pending|assistant\.finishDataArr|confidant\.confidantLimit|troopTeam\.team(Player)?InfoAry)\b/;

/** No server has to answer these, so nobody waits for that. */
const DECLINING = /ANCIENT_CITY_CHALLENGE 0$|KNIGHT_TOWER_TEAM_LEAVE$/;

/** How the server refuses all that it is asked to do. */
type Mood =
	| "in silence"
	| "with a usual code"
	| "with an unknown code"
	| "with its window closed"
	| "in silence behind the first deed";
const ALL_MOODS: readonly Mood[] = [
	"in silence",
	"with a usual code",
	"with an unknown code",
	"with its window closed",
];
/** Of a request whose answer can't refuse it. */
const SILENCE: readonly Mood[] = ["in silence", "in silence"];

const HALF_WAY: Mood = "in silence behind the first deed";
/** Behind a deed these only ask for the present state, or tell where the player looks. */
const REFRESHING =
	/ATHLETICS_CHANGE_PLAYER|SEA_TRADE_ENTER_PORT|CROSSBATTLE_(ENTER|LEAVE)BATTLE/;

/** Plays against a server that does nothing of what it is asked. */
export class Refuser {
	/** Without one, the server does what it is asked. */
	private mood: Mood | undefined;
	/** The deeds that it has refused since the last tap. */
	private refused: number[] = [];
	/** How many deeds it still does before it refuses. */
	private spared = 0;
	/** What it has done and answered since the last tap. */
	private done: string[] = [];
	/** It has done nothing of something, though it refuses nothing yet. */
	private hasPassedOver = false;
	private requests = 0;

	private constructor(
		private readonly game: TestGame,
		private readonly tried: Set<string>,
		/** The buttons that have asked for deeds, and where they are. */
		private readonly wishes: Map<string, readonly [LoneView, string]>,
	) {
		const { requests } = game.world.game;
		const handlerOf = requests.handlerOf.bind(requests);
		requests.handlerOf = (id, role, record) => {
			const { mood } = this;
			this.requests++;
			// The present state would put right what the client has booked too early.
			if (mood && id === P.C_2_S_LOAD_CHAR_INFO) return () => undefined;
			const handler = handlerOf(id, role, record);
			if (!isDeed(id) || DECLINING.test(textOf(id, record))) return handler;
			if (!mood || this.spared-- > 0)
				return (...request) => {
					const before = role.world;
					const replies = repliesOf(handler?.(...request));
					const isDone =
						role.world !== before || replies.some((one) => answers(id, one));
					if (role !== game.role) return replies;
					if (isDone) this.done.push(textOf(id, record));
					else this.hasPassedOver = true;
					return replies;
				};
			this.refused.push(id);
			return () =>
				mood.startsWith("in silence")
					? undefined
					: refusalOf(id, record, mood !== "with an unknown code");
		};
	}

	/** Begins anew, and leaves out what the former one has tried. */
	static async enter(former?: Refuser): Promise<Refuser> {
		const game = await TestGame.enter(ELDER);
		game.frame = FRAME;
		return new Refuser(
			game,
			former?.tried ?? new Set(),
			former?.wishes ?? new Map(),
		);
	}

	/** Taps every button of a view, and returns a line for each that leaves the player in the dark. */
	async visit(view: LoneView): Promise<string[]> {
		const found: string[] = [];
		for (const [place, deeds] of await this.requestsOf(view)) {
			const name = `${place} (${deeds.map(messageName)})`;
			if (this.tried.has(name)) continue;
			this.tried.add(name);
			if (deeds.length) this.wishes.set(name, [view, place]);
			const canAnswer = deeds.some((id) => refusalOf(id, {}, true));
			const moods = canAnswer ? ALL_MOODS : SILENCE;
			const faults = await this.faultsOf(view, place, moods);
			if (await this.isLeftHalfWay(view, place))
				faults.push("behind its first deed says nothing");
			// Otherwise the next refusal would seem to be told before it is.
			if (this.hasPassedOver) await this.game.pass(LONGEST);
			this.hasPassedOver = false;
			if (faults.length) found.push(`${name} refused ${faults.join("; ")}`);
		}
		return found;
	}

	/** Lets what it has been told leave the screen. */
	async end(): Promise<void> {
		app.ui.hideAll();
		await this.game.pass(2 * LONGEST);
	}

	/** The places of the buttons that ask the server for anything, with the deeds among it. */
	private async requestsOf(
		view: LoneView,
	): Promise<[string, readonly number[]][]> {
		const { game } = this;
		await this.open(view);
		const places = buttonsOf(game, view);
		const buttons = new Map(
			[...places].flatMap(([place, node]) => {
				const button = node.get(Button);
				return button ? [[button, place] as const] : [];
			}),
		);
		const taps = await tapAll(game, game.screen.scene, [...buttons.keys()]);
		const deeds = taps.flatMap(({ button, sent }) => {
			const place = buttons.get(button);
			const asked = [...new Set(sent.filter(isDeed))];
			return place && sent.length ? [[place, asked] as [string, number[]]] : [];
		});
		if (deeds.length) await this.open(view);
		return deeds;
	}

	/** Opens a view, and waits until its sample has led it where it belongs. */
	private async open(view: LoneView): Promise<void> {
		await openAlone(this.game, view);
		await this.game.pass(OPENING);
		for (let known = -1; known !== this.requests; ) {
			known = this.requests;
			await this.game.pass(2 * FRAME);
		}
	}

	/** Taps a button in one mood of the server after the other: so it also has to work again after each refusal. */
	private async faultsOf(
		view: LoneView,
		place: string,
		moods: readonly Mood[],
	): Promise<string[]> {
		const faults: string[] = [];
		for (const [i, mood] of moods.entries()) {
			let outcome = await this.tap(view, place, mood);
			if (!outcome && i) {
				await this.game.pass(REST);
				outcome = await this.tap(view, place, mood);
			}
			if (!outcome) return i ? [...faults, "does nothing afterwards"] : [];
			if (outcome.length) faults.push(`${mood} ${outcome.join(", ")}`);
		}
		return faults;
	}

	/** Taps a button and confirms what it asks. Returns what then leaves the player in the dark; nothing if the server was asked for no deed. */
	private async tap(
		view: LoneView,
		place: string,
		mood: Mood,
	): Promise<string[] | undefined> {
		const { game } = this;
		if (!buttonsOf(game, view).has(place)) await this.open(view);
		const button = buttonsOf(game, view).get(place);
		// Its sample can't lead there twice.
		if (!button) return [];
		const toggle = button.get(Toggle);
		const wasOn = toggle?.isOn;
		const held = snapshot();
		const told = await this.refuse(button, mood);
		if (!this.refused.length) return undefined;
		const successes = told.filter(([, type]) => type !== WARNING);
		const booked = [...differences(held, snapshot())].filter(
			([path]) => !FREE.test(path),
		);
		return [
			...successes.map(([text]) => `tells "${text}"`),
			...(told.some(isWarning) ? [] : ["says nothing"]),
			...booked.map(([path, values]) => `changes ${path}, which was ${values}`),
			...(toggle?.isValid && toggle.isOn !== wasOn
				? [`stays ${toggle.isOn ? "on" : "off"}`]
				: []),
		];
	}

	/** One tap may ask for several deeds, together or each behind the answer to the one before. Returns whether the player isn't told when only the first is done. */
	private async isLeftHalfWay(view: LoneView, place: string): Promise<boolean> {
		if (!buttonsOf(this.game, view).has(place)) await this.open(view);
		const button = buttonsOf(this.game, view).get(place);
		if (!button) return false;
		this.spared = 1;
		const told = await this.refuse(button, HALF_WAY);
		this.spared = 0;
		const isWanted = (id: number) => !REFRESHING.test(messageName(id));
		return this.refused.some(isWanted) && !told.some(isWarning);
	}

	/** Taps a button while the server refuses, and returns what the player is told. */
	private async refuse(button: SceneNode, mood: Mood): Promise<Toasts> {
		this.refused = [];
		this.mood = mood;
		const told = await toastsDuring((toasts) => this.insist(button, toasts));
		this.mood = undefined;
		return told;
	}

	/** Taps a button, agrees to whatever it asks, and waits until the player is told that it didn't work. */
	private async insist(button: SceneNode, toasts: Toasts): Promise<void> {
		const { game } = this;
		const isLeaving = this.mood === "with its window closed";
		game.world.delay = isLeaving ? 2 * FRAME : 0;
		game.screen.tap(button);
		await game.pass(FRAME);
		for (let i = 0; i < MOST_QUESTIONS && !this.refused.length; i++)
			await confirm(game);
		for (let ms = 0; ms < PAUSE && !this.refused.length; ms += FRAME)
			await game.pass(FRAME);
		if (isLeaving && this.refused.length) app.ui.hideAll();
		game.world.delay = 0;
		if (this.refused.length)
			for (let ms = 0; ms < LONGEST && !toasts.some(isWarning); ms += FRAME)
				await game.pass(FRAME);
		await game.pass(FRAME);
	}

	/** Taps the same buttons twice each, as impatient players do, while a server that agrees is late. */
	async hurry({ wishes }: Refuser): Promise<string[]> {
		const { game } = this;
		const found: string[] = [];
		for (const [name, [view, place]] of wishes) {
			if (!buttonsOf(game, view).has(place)) await this.open(view);
			this.done = [];
			let late = "";
			const told = await toastsDuring(async () => {
				late = await tapTwice(game, name, () => this.agree(view, place));
				await game.pass(LONGEST);
			});
			const again = this.done.filter(
				(deed, i) => this.done.indexOf(deed) < i && !FOLLOWING.test(deed),
			);
			const faults = [...new Set(again)].map((deed) => `does ${deed} again`);
			if (this.done.length && told.some(([text]) => text === UNCONFIRMED))
				faults.push(`tells "${UNCONFIRMED}" though it was done`);
			if (faults.length) found.push(`${name} ${late} ${faults.join("; ")}`);
		}
		return found;
	}

	/** Taps a button, and agrees to whatever it asks. */
	private async agree(view: LoneView, place: string): Promise<void> {
		const { game } = this;
		const button = buttonsOf(game, view).get(place);
		if (button) game.screen.tap(button);
		await game.pass(FRAME);
		while (questionBox()) await confirm(game);
	}
}

const answers = (request: number, { id }: Reply): boolean =>
	PROTOCOL_STRUCTS.get(request)?.answers.includes(id) ?? false;

/** A request and what it is about. */
function textOf(id: number, record: Readonly<Record<string, unknown>>): string {
	const { fields = [] } = PROTOCOL_STRUCTS.get(id) ?? {};
	return [messageName(id), ...fields.map((field) => record[field])].join(" ");
}

const isWarning = ([text, type]: Toasts[number]) =>
	type === WARNING && text !== WAIT;

type Toasts = readonly Parameters<typeof app.ui.showHyperText>[];

/** Runs the job, and returns what the player has been told meanwhile. */
async function toastsDuring(
	job: (toasts: Toasts) => Promise<void>,
): Promise<Toasts> {
	const toasts = vi.spyOn(app.ui, "showHyperText");
	const { calls } = toasts.mock;
	await job(calls);
	toasts.mockRestore();
	return calls;
}
