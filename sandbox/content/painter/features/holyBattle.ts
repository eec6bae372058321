/*
 * Cuts one landscape, 1334 wide, into two pieces and its mirror image into two more, so that the
 * four join without a seam.
 */
import type { Canvas } from "@napi-rs/canvas";
import { picture } from "../brush";
import type { Painter, PictureRule } from "../painters";
import { landscape } from "../places/maps/landscape";

const PIECE = { width: 667, height: 750 };

/** A quarter of the wide map: one landscape, and its mirror image beside it. */
const mapPiece: Painter = (path, scale) =>
	picture(PIECE.width, PIECE.height, scale, (pen) => {
		const width = 2 * PIECE.width;
		const piece = Number(path.at(-1)) - 1;
		pen.translate(-piece * PIECE.width, 0);
		// The third piece shows the right half mirrored, the fourth the left half.
		if (piece > 1) pen.transform(-1, 0, 0, 1, 2 * width, 0);
		pen.drawImage(
			landscape("images/mapbg/zc126", scale) as Canvas,
			0,
			0,
			width,
			PIECE.height,
		);
	});

export const rules: readonly PictureRule[] = [
	[/^images\/holybattle\/png8_0[1-4]$/, mapPiece],
];
