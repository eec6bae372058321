import { parentPort } from "node:worker_threads";
import { Canvas } from "@napi-rs/canvas";
import type { Answer } from "../Workshop";
import { type Atlas, painterOf } from "./painters";
import { UnknownPicture } from "./UnknownPicture";
import { fileOf } from "./words";

/** What is to be painted: a path in lower case without extension, and pixels a unit. */
export interface PictureJob {
	readonly path: string;
	readonly scale: number;
}

export interface PaintedFiles {
	readonly webp: Uint8Array;
	/** The frames on it, as PixiJS reads them. */
	readonly json: string;
}

/** Even shades over a large area: the least loss shows as patches. */
const GROUND = /^ui\/common\/(paper|popup|window_ground)/;

/**
 * Small elements of the look are stretched, which would show every flaw: they lose
 * nothing, nor do grounds. Its large ones and whole skies would show steps in their
 * shading. In double sharpness flaws are too small to be seen.
 */
function qualityOf(path: string, scale: number, area: number): number {
	const isLook = path.startsWith("ui/common/");
	if (isLook && area < 64 * 64) return 100;
	if (scale === 1 && GROUND.test(path)) return 100;
	const isSky = area >= 1000 * 600 && !path.startsWith("effect/");
	const quality = isLook ? 92 : isSky ? 75 : 60;
	return scale > 1 ? quality - 15 : quality;
}

/** A plain picture is an atlas of one frame, for whoever plays it. */
const still = (sheet: Canvas, name: string, scale: number): Atlas => ({
	sheet,
	frames: {
		[name]: {
			frame: { x: 0, y: 0, w: sheet.width, h: sheet.height },
			anchor: { x: 0.5, y: 0.5 },
		},
	},
	animations: { play: [name] },
	scale,
});

function paint({ path, scale }: PictureJob): PaintedFiles {
	const painted = painterOf(path)(path, scale);
	const atlas =
		painted instanceof Canvas ? still(painted, path, scale) : painted;
	const { sheet, frames, animations } = atlas;
	const name = fileOf(path);
	const area = sheet.width * sheet.height;
	const meta = {
		image: `${name}${scale > 1 ? `@${scale}x` : ""}.png`,
		size: { w: sheet.width, h: sheet.height },
		scale: String(atlas.scale),
	};
	return {
		webp: sheet.toBuffer("image/webp", qualityOf(path, scale, area)),
		json: JSON.stringify({ frames, animations, meta }),
	};
}

parentPort?.on("message", (job: PictureJob) => {
	let answer: Answer<PaintedFiles | null>;
	try {
		answer = { product: paint(job) };
	} catch (error) {
		answer =
			error instanceof UnknownPicture
				? { product: null }
				: { error: `painting "${job.path}": ${error}` };
	}
	parentPort?.postMessage(answer);
});
