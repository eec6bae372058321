import { vi } from "vitest";
import { HYPER_TEXT_TYPE } from "#core/enum/TypeEnum";
import { PATIENCE } from "#core/view/SingleRequest";
import { Button } from "#engine/Button";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { LAG } from "#network/Answers";
import { messageName } from "#network/protocol/messageName";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { repliesOf } from "#sandbox/server/Reply";
import { ELDER } from "#sandbox/server/readyRoles";
import { UNCONFIRMED } from "#utils/refusal";
import type { LoneView } from "../../src/devViews";
import { differences, snapshot } from "./HeldState";
import { isDeed, refusalOf } from "./refusals";
import { TestGame } from "./TestGame";
import { tapAll } from "./tapAll";
import { buttonsOf, confirm, open } from "./unseenAnswers";

const { WARNING } = HYPER_TEXT_TYPE;
const FRAME = 250;
/** By then the player has been told. */
const LONGEST = PATIENCE + 4 * FRAME;
/** Some buttons rest so long between two taps, and say so. */
const REST = 3000;
/** Questions that follow each other, at most. */
const MOST_QUESTIONS = 4;

/** What changes meanwhile, whatever the player does, what a window asks for, and what was asked, for an answer that doesn't name it. */
const FREE =
	/^(mail|competition|challenge|campaign\.askedAt|confidant\.(confidantLimit|searches\.isComingBack)|appoint\.pending|troopTeam\.isCreateTeam|newWorld\.isJionNewWorld)\b|^general\.roster\..*\.current_exp$/;

/** How the server treats all that it is asked to do. */
type Mood =
	| "in silence"
	| "in silence again"
	| "with a usual code"
	| "with an unknown code";

/** What leaves the player in the dark after a tap; nothing if the server was asked for no deed. */
type Outcome = readonly string[] | undefined;

/** Plays against a server that does nothing of what it is asked. */
export class Refuser {
	private mood: Mood | undefined;
	private asked: number[] = [];
	/** The server has answered a deed. */
	private hasAgreed = false;
	private requests = 0;
	private readonly tried = new Set<string>();

	private constructor(private readonly game: TestGame) {
		const { requests } = game.world.game;
		const handlerOf = requests.handlerOf.bind(requests);
		requests.handlerOf = (id, role, record) => {
			const { mood } = this;
			this.requests++;
			// The present state would put right what the client has booked too early.
			if (mood && id === P.C_2_S_LOAD_CHAR_INFO) return () => undefined;
			const handler = handlerOf(id, role, record);
			if (!isDeed(id)) return handler;
			if (!mood)
				return (...request) => {
					const replies = repliesOf(handler?.(...request));
					this.hasAgreed ||= replies.length > 0;
					return replies;
				};
			this.asked.push(id);
			return () =>
				mood.startsWith("in silence")
					? undefined
					: refusalOf(id, record, mood === "with a usual code");
		};
	}

	static async enter(): Promise<Refuser> {
		const game = await TestGame.enter(ELDER);
		game.frame = FRAME;
		return new Refuser(game);
	}

	/** Taps every button of a view, and returns a line for each that leaves the player in the dark. */
	async visit(view: LoneView): Promise<string[]> {
		const found: string[] = [];
		for (const [place, deeds] of await this.deedsOf(view)) {
			const name = `${place} (${deeds.map(messageName)})`;
			if (this.tried.has(name)) continue;
			this.tried.add(name);
			const moods: Mood[] = deeds.some((id) => refusalOf(id, {}, true))
				? ["in silence", "with a usual code", "with an unknown code"]
				: ["in silence", "in silence again"];
			const faults: string[] = [];
			for (const mood of moods) {
				let outcome = await this.tap(view, place, mood);
				if (!outcome && mood !== "in silence") {
					await this.game.pass(REST);
					outcome = await this.tap(view, place, mood);
				}
				if (outcome?.length) faults.push(`${mood} ${outcome.join(", ")}`);
				if (!outcome) {
					if (mood !== "in silence") faults.push("does nothing afterwards");
					break;
				}
			}
			if (await this.isDenied(view, place))
				faults.push(`tells "${UNCONFIRMED}" though the server has answered`);
			if (faults.length) found.push(`${name} refused ${faults.join("; ")}`);
		}
		return found;
	}

	/** Lets what it has been told leave the screen. */
	async end(): Promise<void> {
		app.ui.hideAll();
		await this.game.pass(2 * LONGEST);
	}

	/** The places of the buttons that ask the server for a deed. */
	private async deedsOf(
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
			return place && asked.length
				? [[place, asked] as [string, number[]]]
				: [];
		});
		if (deeds.length) await this.open(view);
		return deeds;
	}

	/** Opens a view, and waits until its sample has led it where it belongs. */
	private async open(view: LoneView): Promise<void> {
		await open(this.game, view);
		for (let known = -1; known !== this.requests; ) {
			known = this.requests;
			await this.game.pass(2 * FRAME);
		}
	}

	/** Taps a button twice before the answer, as impatient players do. Returns whether they are told that none has come. */
	private async isDenied(view: LoneView, place: string): Promise<boolean> {
		const { game } = this;
		const tap = () => {
			const button = buttonsOf(game, view).get(place);
			if (button) game.screen.tap(button);
			return game.pass(FRAME);
		};
		this.hasAgreed = false;
		const toasts = vi.spyOn(app.ui, "showHyperText");
		game.world.delay = 3 * FRAME;
		await tap();
		await confirm(game);
		await tap();
		game.world.delay = 0;
		await game.pass(2 * LAG);
		const isTold = toasts.mock.calls.some(([text]) => text === UNCONFIRMED);
		toasts.mockRestore();
		return this.hasAgreed && isTold;
	}

	/** Taps a button and confirms what it asks. */
	private async tap(
		view: LoneView,
		place: string,
		mood: Mood,
	): Promise<Outcome> {
		const { game } = this;
		if (!buttonsOf(game, view).has(place)) await this.open(view);
		const button = buttonsOf(game, view).get(place);
		// Its sample can't lead there twice.
		if (!button) return mood === "in silence" ? undefined : [];
		const toggle = button.get(Toggle);
		const wasOn = toggle?.isOn;
		const held = snapshot();
		this.asked = [];
		this.mood = mood;
		const toasts = vi.spyOn(app.ui, "showHyperText");
		game.screen.tap(button);
		await game.pass(FRAME);
		for (let i = 0; i < MOST_QUESTIONS && !this.asked.length; i++)
			await confirm(game);
		if (this.asked.length)
			for (let ms = 0; ms < LONGEST && !toasts.mock.calls.length; ms += FRAME)
				await game.pass(FRAME);
		await game.pass(FRAME);
		this.mood = undefined;
		const told = toasts.mock.calls;
		toasts.mockRestore();
		if (!this.asked.length) return undefined;
		const successes = told.filter(([, type]) => type !== WARNING);
		const booked = [...differences(held, snapshot())].filter(
			([path]) => !FREE.test(path),
		);
		return [
			...successes.map(([text]) => `tells "${text}"`),
			...(successes.length < told.length ? [] : ["says nothing"]),
			...booked.map(([path, values]) => `books ${path} as ${values}`),
			...(toggle?.isValid && toggle.isOn !== wasOn
				? [`stays ${toggle.isOn ? "on" : "off"}`]
				: []),
		];
	}
}
