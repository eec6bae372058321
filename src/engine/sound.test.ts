/*
 * Checks Sound against a host that writes each call into heard instead of playing anything. Music
 * is streamed and steered through the object that stream returns; effects are decoded first, then
 * played, and their end is told by the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { resources } from "./Resources";
import { Sound } from "./Sound";
import { TestScreen } from "./testing";

let screen: TestScreen;
let sound: Sound;
let heard: string[];

beforeEach(() => {
	vi.spyOn(console, "error").mockImplementation(() => {});
	screen = new TestScreen();
	screen.files.missing.add("/res/sound/none.mp3");
	heard = [];
	sound = new Sound();
	sound.host = {
		stream: (address, volume) => {
			heard.push(`${address} ${volume}`);
			return {
				set volume(volume: number) {
					heard.push(`volume ${volume}`);
				},
				pause: () => heard.push("pause"),
				resume: () => heard.push("resume"),
				stop: () => heard.push("stop"),
			};
		},
		// An effect lasts two seconds, so the 5000 ms passed below outlast it.
		decode: async () => ({
			seconds: 2,
			play: (volume, loop) => {
				heard.push(`effect ${volume}${loop ? " again and again" : ""}`);
				return () => heard.push("hush");
			},
		}),
	};
});
afterEach(() => {
	screen.close();
	expect(resources.size).toBe(0);
	vi.restoreAllMocks();
});

test("one piece of music at a time, which goes on when it is asked for again", () => {
	sound.bgVolume = 0.5;
	sound.playBgm("city");
	// Both names lead to one file, so the piece is resumed and not started anew.
	sound.playBgm("city.mp3");
	sound.bgVolume = 0.2;
	sound.playBgm("war");
	sound.stopBgm();
	// Logs nothing, since the piece was stopped; the next playBgm opens a new stream.
	sound.resumeBgm();
	sound.playBgm("war");
	expect(heard).toEqual([
		"/res/sound/city.mp3 0.5",
		"resume",
		"volume 0.2",
		"stop",
		"/res/sound/war.mp3 0.2",
		"stop",
		"/res/sound/war.mp3 0.2",
	]);
});

test("an effect ends once: heard, muted or missing", async () => {
	const ended: string[] = [];
	const stop = sound.playEffect("a", () => ended.push("stopped"));
	sound.playEffect("a.mp3", () => ended.push("a"));
	// Set while the files are still on their way: both effects start at 0, so the volume counts
	// when play begins.
	sound.effectVolume = 0;
	sound.playEffect("none", () => ended.push("none"));
	expect(ended).toEqual([]);
	await screen.time.live(100);
	expect([heard, ended]).toEqual([["effect 0", "effect 0"], ["none"]]);
	// Hushes the first effect and drops its callback, so "stopped" stays out of ended.
	stop();
	await screen.time.live(5000);
	expect(ended).toEqual(["none", "a"]);
	const hush = sound.loopEffect("a");
	await screen.time.live(5000);
	hush();
	expect(heard.slice(2)).toEqual(["hush", "effect 0 again and again", "hush"]);
});
