import { parentPort } from "node:worker_threads";
import { Canvas } from "@napi-rs/canvas";
import type { Answer } from "../Workshop";
import { type Atlas, painters } from "./painters";

/** What is to be painted: a path in lower case without extension, and pixels a unit. */
export interface PictureJob {
	readonly path: string;
	readonly scale: number;
}

export interface PaintedFiles {
	readonly png: Uint8Array;
	/** Frames on the sheet, for effects and animations. */
	readonly json?: string;
}

/** Four times faster than the default settings, and files about as large. */
const PNG = { compressionLevel: 4, filters: 8 } as const;

function paint({ path, scale }: PictureJob): PaintedFiles {
	const painter = painters.find(([paths]) => paths.test(path))?.[1];
	if (!painter) throw new Error(`no painter for "${path}"`);
	const painted = painter(path, scale);
	if (painted instanceof Canvas)
		return { png: painted.toBuffer("image/png", PNG) };
	return {
		png: painted.sheet.toBuffer("image/png", PNG),
		json: describe(path, scale, painted),
	};
}

function describe(path: string, scale: number, atlas: Atlas): string {
	const { sheet, frames, animations } = atlas;
	const name = path.slice(path.lastIndexOf("/") + 1);
	return JSON.stringify({
		frames,
		animations,
		meta: {
			image: `${name}${scale > 1 ? `@${scale}x` : ""}.png`,
			size: { w: sheet.width, h: sheet.height },
			scale: String(atlas.scale),
		},
	});
}

parentPort?.on("message", (job: PictureJob) => {
	let answer: Answer<PaintedFiles>;
	try {
		answer = { product: paint(job) };
	} catch (error) {
		answer = { error: `painting "${job.path}": ${error}` };
	}
	parentPort?.postMessage(answer);
});
