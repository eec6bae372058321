import { Dice, picture, traceNotched, write } from "../../brush";
import { drawGlyph } from "../../glyph";
import type { Painter } from "../../painters";
import { bronze, material } from "../../palette";
import { signOf } from "../../words";
import { Landscape, sceneOf } from "./landscape";

const titles: Readonly<Record<string, string>> = {
	first_recharge: "首充大礼",
	star_box: "七星宝匣",
	survey: "有奖问卷",
};

const FRAME = { width: 820, height: 500, horizon: 210, landmark: 0.62 };

const TALL = { width: 404, height: 570, horizon: 330, landmark: 0.8 };

/** Where a stage of the server's history plays. */
export const stageView: Painter = (path, scale) =>
	picture(TALL.width, TALL.height, scale, (pen) => {
		traceNotched(pen, 0, 0, TALL.width, TALL.height, 14);
		pen.clip();
		const dice = new Dice(path);
		const view = new Landscape(pen, dice, sceneOf(path, dice), TALL);
		view.drawFar();
		view.drawGround();
		view.drawLandmark();
		view.drawMist();
		view.drawTexture();
	});

/** A picture that tells of an event: a view, what can be won, and its name. */
export const poster: Painter = (path, scale) => {
	const name = path.slice(path.lastIndexOf("/") + 1);
	const { glyph, material: made } = signOf(name) ?? {
		glyph: "present",
		material: "cinnabar",
	};
	const { width, height } = FRAME;
	return picture(width, height, scale, (pen) => {
		pen.save();
		traceNotched(pen, 3, 3, width - 6, height - 6, 16);
		pen.clip();
		const dice = new Dice(path);
		const view = new Landscape(pen, dice, sceneOf(path, dice), FRAME);
		view.drawFar();
		view.drawGround();
		view.drawLandmark();
		view.drawMist();
		view.drawTexture();
		pen.restore();
		traceNotched(pen, 3, 3, width - 6, height - 6, 16);
		pen.lineWidth = 5;
		pen.strokeStyle = bronze.gilt;
		pen.stroke();
		drawGlyph(pen, glyph, width / 2, 300, 210, material[made], {
			outline: 6,
			shadow: 8,
		});
		write(pen, titles[name] ?? "盛典", width / 2, 110, {
			font: "title",
			size: 92,
			spacing: 8,
			align: "center",
			colour: ["#fff4cf", "#f0bd5a", "#d9822c"],
			outline: 6,
			outlineColour: "#4a120b",
		});
	});
};
