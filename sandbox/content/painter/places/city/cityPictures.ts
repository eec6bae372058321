import type { Canvas } from "@napi-rs/canvas";
import { picture, trace, traceNotched } from "../../brush";
import { lightUp } from "../../kit/shapes";
import type { Painter } from "../../painters";
import { paintedBounds, trimmed } from "../../trimmed";
import { UnknownPicture } from "../../UnknownPicture";
import { drawHallShadow } from "../buildings/hall";
import { parallel } from "../buildings/projection";
import { isSeason, land, type Season } from "../nature/seasons";
import { CITY_UNIT, drawLot, onMap } from "./cityBuilding";
import { CITY_HEIGHT, CITY_WIDTH, drawCityGround } from "./cityGround";
import { cityLots, type Lot } from "./cityLots";
import { CITY_WALL } from "./cityScenery";

const COLUMNS = 3;
const ROWS = 2;

/** The season folder and what stands behind the name's last underscore. */
function read(path: string): { season: Season; name: string; variant: number } {
	const [file = "", folder] = path.split("/").reverse();
	const [, name = file, variant = 1] = file.match(/^(.*)_(\d+)$/) ?? [];
	return {
		season: isSeason(folder) ? folder : "spring",
		name,
		variant: Number(variant),
	};
}

/** One of the six pieces of the city's ground, from left to right, the upper row first. */
export const cityPiece: Painter = (path, scale) => {
	const { season, variant } = read(path);
	const [width, height] = [CITY_WIDTH / COLUMNS, CITY_HEIGHT / ROWS];
	return picture(width, height, scale, (pen) => {
		pen.translate(
			-((variant - 1) % COLUMNS) * width,
			-Math.floor((variant - 1) / COLUMNS) * height,
		);
		drawCityGround(pen, season);
	});
};

/** Wide enough for the main hall, whose ground has its middle here. */
const STAGE = { width: 420, height: 420, x: 210, y: 290 };

function onStage(name: string, scale: number, snow: boolean): Canvas {
	return picture(STAGE.width, STAGE.height, scale, (pen) => {
		pen.translate(STAGE.x, STAGE.y);
		drawLot(pen, cityLot(name), { snow, shadow: false });
	});
}

function cityLot(name: string): Lot {
	const lot = cityLots[name];
	if (!lot) throw new UnknownPicture(`no building "${name}" in the city`);
	return lot;
}

/** A building in its season; the second variant shines, for it is pressed. */
export const cityBuilding: Painter = (path, scale) => {
	const { season, name, variant } = read(path);
	const building = onStage(name, scale, land[season].snow);
	if (variant === 2) {
		const pen = building.getContext("2d");
		pen.resetTransform();
		lightUp(pen, 0, 0, building.width, building.height);
	}
	return trimmed(building);
};

const PORTRAIT = { width: 400, height: 400 };
/** Corners that the frame around it leaves open. */
const NOTCH = 14;
/** Height of the medals and labels that lie on its lower edge; nobody walks there. */
const MEDALS = 104;
/** The part of its portrait that a building fills. */
const PORTRAIT_PART = 0.8;

/** A building among its neighbours, as its dialog shows it: those in front step aside. */
export const cityPortrait: Painter = (path, scale) => {
	const sitter = cityLot(read(path).name);
	const box = paintedBounds(onStage(read(path).name, 1, false));
	const { width, height } = PORTRAIT;
	const zoom =
		PORTRAIT_PART * Math.min(width / box.width, height / box.height, 1.6);
	const [x, y] = onMap(sitter.x, sitter.y);
	const middle = [
		x - STAGE.x + box.left + box.width / 2,
		y - STAGE.y + box.top + box.height / 2,
	] as const;
	const medals = middle[1] + (height / 2 - MEDALS) / zoom;
	const behind = Object.values(cityLots)
		.filter((lot) => lot === sitter || lot.x + lot.y < sitter.x + sitter.y - 3)
		.sort((a, b) => a.x + a.y - b.x - b.y);
	return picture(width, height, scale, (pen) => {
		traceNotched(pen, 0, 0, width, height, NOTCH);
		pen.clip();
		pen.translate(width / 2, height / 2);
		pen.scale(zoom, zoom);
		pen.translate(-middle[0], -middle[1]);
		drawCityGround(pen, "spring", ([, v]) => v < medals);
		for (const lot of behind) {
			pen.save();
			pen.translate(...onMap(lot.x, lot.y));
			drawLot(pen, lot, { snow: false, shadow: true });
			pen.restore();
		}
	});
};

/** How far a shadow may reach beyond the building's picture. */
const SHADOW_MARGIN = 60;

/** What the building throws on the ground. The map lays its middle on the middle of the building's picture. */
export const cityShadow: Painter = (path, scale) => {
	const { name } = read(path);
	const { halls, x: lotX } = cityLot(name);
	const box = paintedBounds(onStage(name, 1, false));
	return picture(
		box.width + 2 * SHADOW_MARGIN,
		box.height + 2 * SHADOW_MARGIN,
		scale,
		(pen) => {
			pen.translate(
				SHADOW_MARGIN - box.left + STAGE.x,
				SHADOW_MARGIN - box.top + STAGE.y,
			);
			if (lotX < CITY_WALL) {
				// The wall hides the ground behind it, and no shadow may climb it.
				const at = parallel(CITY_UNIT);
				const edge = CITY_WALL - 2.6 - lotX;
				trace(pen, [
					at(-40, -40, 0),
					at(edge, -40, 0),
					at(edge, 40, 0),
					at(-40, 40, 0),
				]);
				pen.clip();
			}
			for (const [x, y, shape] of halls) {
				pen.save();
				pen.translate((x - y) * CITY_UNIT, ((x + y) * CITY_UNIT) / 2);
				drawHallShadow(pen, shape, CITY_UNIT);
				pen.restore();
			}
		},
	);
};
