import ranks from "../../tables/PrestigeCfg.json";
import texts from "../../texts/keys.cn.json";
import { picture } from "../brush";
import { drawBurningMedal } from "../kit/marks";
import { inWords } from "../numerals";
import type { Painter, PictureRule } from "../painters";
import { outdoors } from "../places/maps/outdoors";
import { lettering, paintSign } from "../things";
import type { Sign } from "../words";
import { numberOf } from "../words";

const FIRST_OFFICE = 27;
const LOWEST_NOBILITY = 26;

const nobility = (stage: number) =>
	(texts as Record<string, string>)[`nobility.level.level${stage + 1}`] ?? "";

function position(number: number): string {
	if (number < FIRST_OFFICE) return nobility(number % LOWEST_NOBILITY);
	const rank = Object.values(ranks.PrestigeCfg)[(number - FIRST_OFFICE) * 10];
	return rank?.name.split("·")[0] ?? "";
}

const words =
	(text: (number: number) => string, size: number): Painter =>
	(path, scale) =>
		lettering(text(numberOf(path)), scale, size);

const GRADES: readonly Sign[] = [
	{ glyph: "wizard-staff", material: "wood" },
	{ glyph: "jian", material: "steel" },
	{ glyph: "qiang", material: "steel" },
	{ glyph: "guandao", material: "bronze" },
	{ glyph: "helm", material: "bronze" },
	{ glyph: "helm", material: "gilt" },
	{ glyph: "tiger-head", material: "gilt" },
	{ glyph: "sea-dragon", material: "gilt" },
];

const grade: Painter = (path, scale) =>
	paintSign(
		GRADES[numberOf(path) - 1] ?? { glyph: "helm", material: "gilt" },
		2 * scale,
	);

const gradeGround: Painter = (path, scale) =>
	picture(200, 204, scale, (pen) => {
		pen.translate(20, 20);
		drawBurningMedal(
			pen,
			160,
			(["blue", "purple", "cinnabar"] as const)[numberOf(path) - 1] ?? "blue",
		);
	});

const hat: Painter = (path, scale) =>
	paintSign(
		{
			glyph: "cap",
			material:
				(["bronze", "steel", "azure", "cinnabar", "plum"] as const)[
					numberOf(path) % 5
				] ?? "gilt",
			grade: 1 + (numberOf(path) % 3),
		},
		2 * scale,
	);

const ground = (name: string) => new RegExp(`^images/modules/contest/${name}$`);

export const rules: readonly PictureRule[] = [
	[
		ground("arena"),
		outdoors([1004, 534], 230, {
			sky: "day",
			ground: "sand",
			landmark: "camp",
		}),
	],
	[
		ground("cup"),
		outdoors([974, 544], 170, {
			sky: "dawn",
			ground: "grass",
			landmark: "pass",
		}),
	],
	[
		ground("king"),
		outdoors([974, 544], 170, {
			sky: "dusk",
			ground: "earth",
			landmark: "city",
		}),
	],
	[
		ground("competition"),
		outdoors([1304, 474], 190, {
			sky: "dusk",
			ground: "sand",
			landmark: "city",
		}),
	],
	[
		ground("tournament"),
		outdoors([634, 534], 250, {
			sky: "dawn",
			ground: "earth",
			landmark: "pass",
		}),
	],
	[
		ground("court"),
		outdoors([854, 596], 290, {
			sky: "dawn",
			ground: "grass",
			landmark: "city",
		}),
	],
	[/^ui\/tournament\/ui_level-\d+$/, grade],
	[/^ui\/tournament\/ui_level_bg_/, gradeGround],
	[/^images\/protect\/ui_d_30(19|20)_/, hat],
	[/^images\/protect\/ui_d_3022_/, words(position, 52)],
	[/^images\/protect\/ui_d_3023_/, words(nobility, 52)],
	[/^images\/protect\/ui_d_3024_/, words((n) => `${inWords(n)}阶`, 34)],
];
