import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { PageSound } from "./PageSound";

let page: EventTarget;
let context: { state: string; resume: () => void; suspend: () => void };
let audio: { paused: boolean };

/** A browser that plays nothing, but knows what would be heard. */
beforeEach(() => {
	page = new EventTarget();
	const connect = <T>(next: T) => next;
	vi.stubGlobal("addEventListener", page.addEventListener.bind(page));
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
		},
	);
	vi.stubGlobal(
		"Audio",
		class {
			paused = true;
			constructor() {
				audio = this;
			}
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
		page.dispatchEvent(new Event("pointerup"));
		const isHeard = () => context.state === "running" && !audio.paused;
		expect(isHeard()).toBe(true);

		context.state = "interrupted";
		audio.paused = true;
		page.dispatchEvent(new Event(event));
		expect(isHeard()).toBe(true);

		music.pause();
		page.dispatchEvent(new Event(event));
		expect(isHeard()).toBe(false);
	},
);
