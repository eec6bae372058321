/*
 * Paints each effect named in the table at scale 1 and checks its atlas by raw pixels and by the
 * rectangles of its frames. An effect without a sheet or frames fails by throwing.
 */
import { expect, test } from "vitest";
import effects from "../../../tables/TxCfg.json";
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
		// One frame that differs from the first is enough; the name tells which effect stood
		// still.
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
