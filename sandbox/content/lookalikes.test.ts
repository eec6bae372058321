import { Canvas, createCanvas } from "@napi-rs/canvas";
import { expect, test } from "vitest";
import { painterOf } from "./painter/painters";
import awakenings from "./tables/Awake.json";
import skins from "./tables/CityFacade.json";
import weapons from "./tables/ExclusiveWeapon.json";
import generals from "./tables/General.json";
import hobbies from "./tables/Hobby.json";
import items from "./tables/Items.json";
import materials from "./tables/Material.json";
import tallies from "./tables/Medal.json";
import skills from "./tables/Skill.json";
import seals from "./tables/SoulSeal.json";
import technologies from "./tables/Tech.json";
import goods from "./tables/Types.json";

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

const technologiesOf = (type: number) =>
	iconsOf(Object.values(technologies.Tech).filter((row) => row.type === type));

test.each([
	["generals", 9, iconsOf(generals.General)],
	["exclusive weapons", 12, iconsOf(weapons.ExclusiveWeapon)],
	["things of the store", 1.5, iconsOf(items.Items)],
	["kinds of goods", 4, iconsOf(goods.Cost[0]?.Type ?? {})],
	["materials", 4, iconsOf(materials.Material)],
	["soul seals", 1, iconsOf(seals.Seal, "images/OrangeGeneral/")],
	["tallies", 6, iconsOf(tallies.Medal)],
	["city skins", 6, iconsOf(skins.CityFacade)],
	["hobbies", 4, iconsOf(hobbies.Hobby)],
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
			.filter(([, other]) => difference(look, other) < least)
			.map(([other]) => `${path} ${other}`),
	);
	expect(seen.length).toBeGreaterThan(1);
	expect(alike).toEqual([]);
});
