import { Canvas, createCanvas } from "@napi-rs/canvas";
import { expect, test } from "vitest";
import { MavoPath } from "#config/MavoPath";
import { fileNameOf } from "#utils/fileNameOf";
import { sum } from "#utils/sum";
import market from "./activities/REBATE_SHOP.json";
import { painterOf } from "./painter/painters";
import stones from "./tables/AttStone.json";
import awakenings from "./tables/Awake.json";
import skins from "./tables/CityFacade.json";
import weapons from "./tables/ExclusiveWeapon.json";
import famous from "./tables/Famous.json";
import generals from "./tables/General.json";
import hobbies from "./tables/Hobby.json";
import items from "./tables/Items.json";
import materials from "./tables/Material.json";
import tallies from "./tables/Medal.json";
import cargo from "./tables/SeaTradeGoods.json";
import skills from "./tables/Skill.json";
import cards from "./tables/SkillCard.json";
import seals from "./tables/SoulSeal.json";
import technologies from "./tables/Tech.json";
import goods from "./tables/Types.json";

/** Without those who lead nothing but their own post on a campaign's map: nobody sees two of them beside each other. */
const listedGenerals = Object.values(generals.General).filter(
	({ ident }) => ident < 9200,
);

/** Pictures are compared in this size: what is lost in it doesn't strike the eye. */
const SIZE = 24;

/** Red, green, blue and opacity of each spot; what is hidden counts as grey. */
function glance(path: string): Float32Array {
	const painted = painterOf(path.toLowerCase())(path.toLowerCase(), 1);
	if (!(painted instanceof Canvas)) throw new Error(`${path} moves`);
	const pen = createCanvas(SIZE, SIZE).getContext("2d");
	pen.drawImage(painted, 0, 0, SIZE, SIZE);
	const look = Float32Array.from(pen.getImageData(0, 0, SIZE, SIZE).data);
	return look.map((value, at) =>
		at % 4 === 3 ? value / 255 : ((value - 128) * (look[at | 3] ?? 0)) / 255,
	);
}

/** How far two pictures differ where either shows something: 0 to 255. */
function difference(one: Float32Array, other: Float32Array): number {
	const apart = (at: number) => Math.abs((one[at] ?? 0) - (other[at] ?? 0));
	let [sum, area] = [0, 0];
	for (let at = 0; at < one.length; at += 4) {
		sum += Math.max(apart(at), apart(at + 1), apart(at + 2));
		area += Math.max(one[at + 3] ?? 0, other[at + 3] ?? 0);
	}
	return sum / area;
}

/**
 * Whether two pictures are one drawing in two colours: the same outline, and light and dark in the
 * same places.
 */
function isRecoloured(one: Float32Array, other: Float32Array): boolean {
	const lights: (readonly [number, number])[] = [];
	const lightAt = (look: Float32Array, at: number) =>
		0.3 * (look[at] ?? 0) +
		0.6 * (look[at + 1] ?? 0) +
		0.1 * (look[at + 2] ?? 0);
	for (let at = 0; at < one.length; at += 4) {
		const [mine, its] = [one[at + 3] ?? 0, other[at + 3] ?? 0];
		if (Math.abs(mine - its) > 0.1) return false;
		if (mine === 1) lights.push([lightAt(one, at), lightAt(other, at)]);
	}
	const meanOf = (which: 0 | 1) =>
		sum(lights, (pair) => pair[which]) / lights.length;
	const [mean, itsMean] = [meanOf(0), meanOf(1)];
	const together = (first: 0 | 1, second: 0 | 1) =>
		sum(
			lights,
			(pair) =>
				(pair[first] - (first ? itsMean : mean)) *
				(pair[second] - (second ? itsMean : mean)),
		);
	return together(0, 1) > 0.985 * Math.sqrt(together(0, 0) * together(1, 1));
}

/** Grades of one thing may differ by their colour alone, seals by the name that is written on them. */
const kindOf = (path: string) =>
	path.replace(/_(\d+|red|purple|gold)$|(?<=soul_seal)_\w+$/, "");

interface Row {
	readonly icon: string;
}

/** Books and gifts bear their names, which count for more than their looks. */
const NAMED = /_(book|gift)(_\d+)?\./;

const iconsOf = (rows: object, folder = "images/") =>
	Object.values(rows).flatMap(({ icon }: Row) =>
		/\w\.png$/.test(icon) && !NAMED.test(icon)
			? [folder + icon.replace(/\.png$/, "")]
			: [],
	);

const packs = market.text.map(
	({ bag }) => `${MavoPath.ACTIVITY_UI}LB00${3 + bag}`,
);

const marks = Object.values(goods.Buff[0]?.Type ?? {}).map(
	({ buffIcon }) => `images/ResType/BUFF/${fileNameOf(buffIcon)}`,
);

const technologiesOf = (type: number) =>
	iconsOf(Object.values(technologies.Tech).filter((row) => row.type === type));

test.each([
	["generals", 9, iconsOf(listedGenerals)],
	["exclusive weapons", 12, iconsOf(weapons.ExclusiveWeapon)],
	["packs of the market", 6, packs],
	["goods of the sea trade", 6, iconsOf(cargo.SeaTradeGoods)],
	["things of the store", 5, iconsOf(items.Items)],
	["stones", 1.5, iconsOf(stones.AttStone)],
	["kinds of goods", 4, iconsOf(goods.Cost[0]?.Type ?? {})],
	["materials", 4, iconsOf(materials.Material)],
	["soul seals", 1, iconsOf(seals.Seal, "images/OrangeGeneral/")],
	["tallies", 6, iconsOf(tallies.Medal)],
	["city skins", 6, iconsOf(skins.CityFacade)],
	["hobbies", 4, iconsOf(hobbies.Hobby)],
	["famous things", 4, iconsOf(famous.Famous)],
	["marks on armies", 4, marks],
	["skill books", 4, iconsOf(cards.SkillCard)],
	["awakenings", 4, iconsOf(awakenings.Awake)],
	["skills", 4, iconsOf(skills.Skill)],
	["technologies of the academy", 4, technologiesOf(1)],
	["technologies of the guild", 4, technologiesOf(2)],
	["technologies of the harbour", 4, technologiesOf(3)],
	["technologies of the legion", 4, technologiesOf(4)],
] as const)("%s can be told apart at a glance", (_, least, paths) => {
	const seen = [...new Set(paths)].map((path) => [path, glance(path)] as const);
	const alike = seen.flatMap(([path, look], i) =>
		seen
			.slice(i + 1)
			.filter(
				([rival, other]) =>
					difference(look, other) < least ||
					(kindOf(path) !== kindOf(rival) && isRecoloured(look, other)),
			)
			.map(([other]) => `${path} ${other}`),
	);
	expect(seen.length).toBeGreaterThan(1);
	expect(alike).toEqual([]);
});
