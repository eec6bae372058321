/*
 * Tests PageSound against a stubbed browser. The stubs of `AudioContext` and `Audio` hand
 * themselves to `context` and `audio` when they are made, so a test can read and change their
 * state. Events sent to `page` play the part of the user and the browser.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { PageSound } from "./PageSound";

let page: EventTarget;
let context: { state: string; resume: () => void; suspend: () => void };
let audio: { paused: boolean; src: string };
let elements: number;

/** A browser that plays nothing, but knows what would be heard. */
beforeEach(() => {
	page = new EventTarget();
	elements = 0;
	// Returns its target, as the real `connect` does, so that calls can be chained.
	const connect = <T>(next: T) => next;
	vi.stubGlobal("addEventListener", page.addEventListener.bind(page));
	// One target serves as both window and document, so an event reaches listeners of either.
	vi.stubGlobal("document", Object.assign(page, { hidden: false }));
	vi.stubGlobal(
		"AudioContext",
		class {
			state = "running";
			constructor() {
				context = this;
			}
			resume() {
				this.state = "running";
			}
			suspend() {
				this.state = "suspended";
			}
			createMediaElementSource = () => ({ connect });
		},
	);
	vi.stubGlobal(
		"GainNode",
		class {
			connect = connect;
			gain = {};
		},
	);
	vi.stubGlobal(
		"Audio",
		class {
			paused = true;
			src = "";
			constructor() {
				audio = this;
				elements++;
			}
			removeAttribute() {
				this.src = "";
			}
			load() {}
			async play() {
				this.paused = false;
			}
			pause() {
				this.paused = true;
			}
		},
	);
});
afterEach(() => vi.unstubAllGlobals());

test.each(["pointerup", "visibilitychange"])(
	"music that a call has stopped goes on at a %s, unless the game has paused it",
	(event) => {
		const music = new PageSound().stream("theme.mp3", 1);
		// Browsers let sound begin only after a gesture of the user.
		page.dispatchEvent(new Event("pointerup"));
		const isHeard = () => context.state === "running" && !audio.paused;
		expect(isHeard()).toBe(true);

		// A call stops both the context and the element, so both have to be started again.
		context.state = "interrupted";
		audio.paused = true;
		page.dispatchEvent(new Event(event));
		expect(isHeard()).toBe(true);

		music.pause();
		page.dispatchEvent(new Event(event));
		// A pause by the game must outlast the same events.
		expect(isHeard()).toBe(false);
	},
);

test("all music comes from one element, as a browser never frees one that was heard", () => {
	const host = new PageSound();
	page.dispatchEvent(new Event("pointerup"));
	for (const piece of ["city.mp3", "battle.mp3", "city.mp3"]) {
		const music = host.stream(piece, 1);
		expect([audio.src, audio.paused, elements]).toEqual([piece, false, 1]);
		music.stop();
		// Stopping clears the source but keeps the element for the next piece.
		expect([audio.src, audio.paused]).toEqual(["", true]);
	}
});
