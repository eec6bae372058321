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
	readonly picture: Uint8Array;
	/** The frames on it, as PixiJS reads them. */
	readonly json: string;
}

/** How the packer calls colours that are as sharp as the picture, or half as sharp. */
const [FULL_COLORS, HALF_COLORS] = [0, 2];

/** Even shades over a large area: the least loss shows as patches. */
const GROUND = /^ui\/common\/(paper|popup|window_ground)/;

/** What moves hides its flaws. */
const MOVING = /^effect\/|_shine$/;

/** How much of a painting is kept, out of 100; the first row that fits counts. */
const QUALITY: readonly (readonly [paths: RegExp, quality: number])[] = [
	[/^ui\/common\//, 80],
	// Most windows show them smaller than they are.
	[/^images\/generalscroll\//, 36],
	[MOVING, 34],
	[/^/, 42],
];

/**
 * Small elements of the look are stretched, which would show every flaw: they lose
 * nothing, nor do grounds. In double sharpness flaws are too small to be seen.
 */
function pack(sheet: Canvas, path: string, scale: number): Uint8Array {
	const isSmall = sheet.width * sheet.height < 64 * 64;
	if (
		(isSmall && path.startsWith("ui/common/")) ||
		(scale === 1 && GROUND.test(path))
	)
		return sheet.toBuffer("image/png");
	const [, most = 100] = QUALITY.find(([paths]) => paths.test(path)) ?? [];
	const quality = scale > 1 ? most - 10 : most;
	return sheet.toBuffer("image/avif", {
		quality,
		alphaQuality: quality + 15,
		// Slower ones take twice the time and save little.
		speed: 8,
		chromaSubsampling:
			scale > 1 || MOVING.test(path) ? HALF_COLORS : FULL_COLORS,
		threads: 1,
	});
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
	const meta = {
		image: `${name}${scale > 1 ? `@${scale}x` : ""}.png`,
		size: { w: sheet.width, h: sheet.height },
		scale: String(atlas.scale),
	};
	return {
		picture: pack(sheet, path, scale),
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
