/*
 * Paints effects at scale 1 and looks at the pixels of their sheets. The first test takes its
 * names from the client's table, so a new entry there is covered at once; the second holds a fixed
 * list of figures whose limbs and arms reach far.
 */
import { expect, test } from "vitest";
import effects from "../../tables/TxCfg.json";
import { effect } from "./effects";

test("every battle effect moves, and no frame of it leaves its cell", () => {
	for (const name of Object.keys(effects.TxCfg)) {
		const atlas = effect(`effect/battle/effect/${name.toLowerCase()}`, 1);
		if (!("sheet" in atlas)) throw new Error(`${name} has no frames`);
		const pen = atlas.sheet.getContext("2d");
		const frames = Object.values(atlas.frames).map(({ frame }) => frame);
		const pixels = ({ x, y, w, h }: (typeof frames)[number]) =>
			Buffer.from(pen.getImageData(x, y, w, h).data);
		const [first, ...others] = frames;
		if (!first) throw new Error(`${name} has no frames`);
		const still = pixels(first);
		// One frame that differs from the first is enough; a motion that ignores its time fails
		// here.
		expect(
			others.some((frame) => !pixels(frame).equals(still)),
			name,
		).toBe(true);
		for (const { x, y, w, h } of frames) {
			expect(x + w, name).toBeLessThanOrEqual(atlas.sheet.width);
			expect(y + h, name).toBeLessThanOrEqual(atlas.sheet.height);
		}
	}
});

test("frames hold whole figures, also when they strike", () => {
	for (const name of [
		"world_boss/soldier_stand",
		"world_boss/soldier_run",
		"world_boss/soldier_atk",
		"world_boss/soldier_hit",
		"world_boss/boss_stand",
		"world_boss/boss_atk1",
		"holybattle_enemy1",
		"holybattle_enemy5",
		"holybattle_enemy_die",
		"tower_hero_walk",
		"country_1_l",
		"playjarhammer",
	]) {
		const atlas = effect(`effect/ui/${name}`, 1);
		if (!("sheet" in atlas)) throw new Error(`${name} has no frames`);
		const pen = atlas.sheet.getContext("2d");
		for (const { frame } of Object.values(atlas.frames)) {
			const { x, y, w, h } = frame;
			// The four outermost lines of pixels of a cell. In RGBA data index 3 of each four is
			// the opacity, so a faint glow may touch the edge, but anything above 110 counts as a
			// figure cut off.
			const cut = [
				pen.getImageData(x, y, 1, h),
				pen.getImageData(x + w - 1, y, 1, h),
				pen.getImageData(x, y, w, 1),
				pen.getImageData(x, y + h - 1, w, 1),
			].some(({ data }) => data.some((value, i) => i % 4 === 3 && value > 110));
			expect(cut, name).toBe(false);
		}
	}
});
