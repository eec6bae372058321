/*
 * Checks on a test screen how sprites and effects load, replace and release their pictures, and
 * how waits and stored values behave. Loading needs screen time to pass, so what is expected
 * before a `live` call must hold at once, and what comes after it may depend on loading. Every
 * test also takes part in a leak check: once the screen is closed, the number of resources must be
 * what it was before.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { EffectNode } from "#engine/EffectNode";
import { resources } from "#engine/Resources";
import { Sprite } from "#engine/Sprite";
import { TestScreen } from "#engine/testing";
import { app } from "#framework/app";
import { Pictures } from "./Pictures";
import { StaticDataUtil } from "./StaticDataUtil";

let screen: TestScreen;
let held: number;

beforeEach(() => {
	// Counted before the screen is made, so that nothing the test loads is part of the number.
	held = resources.size;
	vi.spyOn(console, "error").mockImplementation(() => {});
	screen = new TestScreen();
});
afterEach(() => {
	// Closing has to come before the count, since nodes still on the screen may hold their
	// pictures.
	screen.close();
	expect(resources.size).toBe(held);
	vi.restoreAllMocks();
});

test("the newest picture wins, and only its caller hears of it", async () => {
	const sprite = screen.show(<Sprite />).get(Sprite) as Sprite;
	const shown: string[] = [];
	const show = (path: string) =>
		Pictures.showAsyncImage(sprite, path, () => shown.push(path));
	show("images/a.png");
	show("images/b.png");
	// An empty path neither calls back nor stops `b.png`, which is still on its way.
	show("");
	await screen.time.live(50);
	expect([shown, sprite.path]).toEqual([["images/b.png"], "images/b.png"]);
	// This picture is already shown, so the callback runs within the call, with no time passing.
	show("images/b.png");
	expect(shown).toEqual(["images/b.png", "images/b.png"]);
});

test("a picture that is asked for again while the next one loads is there at once", async () => {
	const node = screen.show(<Sprite path="images/a.png" />);
	const sprite = node.get(Sprite) as Sprite;
	await screen.time.live(50);
	const shown = vi.fn();
	Pictures.showAsyncImage(sprite, "images/next.png", shown);
	Pictures.showAsyncImage(sprite, "images/a.png", shown);
	// `a.png` never left the sprite, so its callback has run before any time passes. The second
	// check shows that `next.png`, though given time to load, stays silent.
	expect(shown).toHaveBeenCalledOnce();
	await screen.time.live(50);
	expect(shown).toHaveBeenCalledOnce();
});

test("a row that is built anew shows its picture without a gap", async () => {
	const row = () => screen.show(<Sprite path="images/row.png" />);
	const old = row();
	await screen.time.live(50);
	old.destroy();
	await screen.time.live(50);
	// No time passes between building the row and this check, so the texture must still be at hand
	// from the old row.
	expect(row().get(Sprite)?.texture).toBeTruthy();
});

test("pictures that stay are there at once, however long nobody has shown them", async () => {
	const isKept = vi.spyOn(resources, "stays").mockReturnValue(true);
	const row = () => screen.show(<Sprite path="images/frame.png" />);
	const old = row();
	await screen.time.live(50);
	old.destroy();
	await screen.time.live(5000);
	expect(row().get(Sprite)?.texture).toBeTruthy();
	// Put back before `afterEach` closes the screen, so that the count of resources is compared
	// under the real rule.
	isKept.mockRestore();
});

test("a picture that did not come gets another try", async () => {
	const { missing } = screen.files;
	missing.add("/res/images/late.png");
	const sprite = screen.show(<Sprite />).get(Sprite) as Sprite;
	Pictures.showAsyncImage(sprite, "images/late.png");
	await screen.time.live(50);
	missing.clear();
	const shown = vi.fn();
	// The same path as the failed request: it must be loaded again, not taken for the picture
	// already shown.
	Pictures.showAsyncImage(sprite, "images/late.png", shown);
	await screen.time.live(50);
	expect(shown).toHaveBeenCalledOnce();
});

// Nobody asks a second time here. The sprite itself has to try again within the six seconds after
// the file appears; its path has no ending, and the file is looked up as `.png`.
test("a picture that did not come is shown once the server is back", async () => {
	const { missing } = screen.files;
	missing.add("/res/images/ground.png");
	const node = screen.show(<Sprite path="images/ground" />);
	for (const _ of [1, 2, 3]) await screen.time.live(1000);
	missing.clear();
	for (const _ of [1, 2, 3, 4, 5, 6]) await screen.time.live(1000);
	expect(node.get(Sprite)?.texture).toBeTruthy();
});

test("a picture that does not come, or comes too late, tells nobody", async () => {
	screen.files.missing.add("/res/images/none.png");
	const node = screen.show(<Sprite />);
	const sprite = node.get(Sprite) as Sprite;
	const shown = vi.fn();
	Pictures.showAsyncImage(sprite, "images/none.png", shown);
	await screen.time.live(50);
	Pictures.showAsyncImage(sprite, "images/slow.png", shown);
	// Destroyed before any time passes, so `slow.png` can only arrive after its sprite is gone.
	node.destroy();
	await screen.time.live(50);
	expect(shown).not.toHaveBeenCalled();
});

test("an effect shows its node, goes on when asked again, and plays anew once it has ended", async () => {
	const node = screen.show(
		<EffectNode active={false} sample={10} playOnLoad={false} />,
	);
	const effect = node.get(EffectNode) as EffectNode;
	const started = vi.fn();
	const play = () => Pictures.playAsyncAni(effect, "effect/a", started);
	play();
	expect(node.active).toBe(false);
	await screen.time.live(250);
	expect([node.active, effect.isPlaying, started.mock.calls.length]).toEqual([
		true,
		true,
		1,
	]);
	// Asked while still playing, the effect goes on: it has ended 250 ms later, though 250 ms
	// after the first call it was still running.
	play();
	await screen.time.live(250);
	expect(effect.isPlaying).toBe(false);
	play();
	// The callback has run for each of the three calls, also for the one that found the effect
	// already playing.
	expect([effect.isPlaying, started.mock.calls.length]).toEqual([true, 3]);
});

// Unlike `playAsyncAni`, this leaves the inactive node inactive, even though the effect counts as
// playing.
test("all frames of an atlas loop on a node that stays as it is", async () => {
	const node = screen.show(<EffectNode active={false} />);
	const effect = node.get(EffectNode) as EffectNode;
	Pictures.playPlistAsyncAni(effect, "effect/a", null, { sample: 6 });
	await screen.time.live(50);
	expect([node.active, effect.isPlaying, effect.loop, effect.sample]).toEqual([
		false,
		true,
		true,
		6,
	]);
});

test("a wait tells whether the node is still there", async () => {
	const node = screen.show(<Sprite />);
	const waits = Promise.all([
		StaticDataUtil.sleepForFrame(node, 20),
		StaticDataUtil.sleepForFrame(node, 60),
	]);
	// The node goes at 30 ms, between the two waits: the one of 20 gives back its length, the one
	// of 60 gives nothing.
	await screen.time.live(30);
	node.destroy();
	await screen.time.live(50);
	expect(await waits).toEqual([20, undefined]);
});

test("accounts keep their values apart", () => {
	const accounts = [7, 8].map((accId) => {
		Object.assign(app, { role: { accId } });
		// Read before writing: account 8 must find null although account 7 has just stored a value
		// under the same key. Numbers come back as text.
		const before = StaticDataUtil.getLocalStorage("stable");
		StaticDataUtil.setLocalStorage("stable", accId);
		return [before, StaticDataUtil.getLocalStorage("stable")];
	});
	expect(accounts).toEqual([
		[null, "7"],
		[null, "8"],
	]);
});
