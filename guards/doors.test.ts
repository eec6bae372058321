import { readdirSync, readFileSync } from "node:fs";
import { expect, it } from "vitest";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { ELDER, type ReadyRole, VETERAN } from "#sandbox/server/readyRoles";
import { langById } from "#static_data/lang";
import { TestGame } from "../tools/test/TestGame";

/** A way to a feature as docs/features.md tells it. */
interface Door {
	/** What to tap, one after the other. */
	readonly names: readonly string[];
	readonly level: number;
	/** The only account that has it. */
	readonly account: string | undefined;
	/** The feature's own, below `src/modules/`. */
	readonly folders: readonly string[];
}

const NAME = "(?:city|portrait|\\p{Script=Han}+)";
const END = `${NAME}(?: \\(\\d+\\))?`;
/** A path with further ends after commas. What follows a semicolon is for readers; other cells are told in words. */
const WAY = new RegExp(
	`^(?:(${NAME}(?: → ${NAME})*) → )?(${END}(?:, ${END})*)(?:;|$)`,
	"u",
);

const doors = readFileSync("docs/features.md", "utf8")
	.split("\n")
	.flatMap(doorsOf);

function doorsOf(line: string): Door[] {
	const [, , how = "", level = "", modules = ""] = line
		.split("|")
		.map((cell) => cell.trim());
	const [, start = "city", ends = ""] = WAY.exec(how) ?? [];
	const folders = [...modules.matchAll(/`(.+?)`/g)].map(
		([, name = ""]) => name,
	);
	if (!ends || !folders.length) return [];
	const [, account] = /as `(.+?)`/.exec(how) ?? [];
	return ends.split(", ").map((end) => {
		const [name = "", ownLevel = level] = end.split(/[ ()]+/);
		const names = [...start.split(" → "), name].filter((n) => n !== "city");
		return { names, level: Number(ownLevel), account, folders };
	});
}

const sources = readdirSync("src/modules", {
	recursive: true,
	encoding: "utf8",
})
	.filter((file) => file.endsWith(".ts"))
	.map((file) => file.replaceAll("\\", "/"));
/** The file of each class. */
const files = new Map(
	sources.flatMap((file) =>
		[
			...readFileSync(`src/modules/${file}`, "utf8").matchAll(
				/^.*class (\w+)/gm,
			),
		].map(([, name = ""]) => [name, file] as const),
	),
);

const textOf = ({ text }: Label) =>
	text.replace(/^#(\d+)#$/, (_, id) => langById(Number(id)));

/** The button with that name, or whatever else bears it. */
function find(scene: SceneNode, name: string): SceneNode {
	if (name === "portrait") return scene.search("player_icon_node") as SceneNode;
	const bearers = scene
		.all(Label)
		.filter((label) => label.node.activeInTree && textOf(label) === name)
		.map(({ node }) => node.getAbove(Button)?.node ?? node);
	const found = bearers.findLast((node) => node.get(Button)) ?? bearers.at(-1);
	if (!found) throw new Error(`there is no ${name}`);
	return found;
}

/** Goes through the door; the files of all that the last tap has brought. */
async function enter(game: TestGame, names: readonly string[]) {
	const { scene } = game.screen;
	const all = () =>
		scene.all(Component).filter(({ node }) => node.activeInTree);
	let before: Component[] = [];
	for (const name of names) {
		before = all();
		await game.tap(find(scene, name));
		await game.pass(1000);
		while (app.ui.getView(V.MESSAGE_BOX_VIEW)) {
			await game.confirm();
			await game.pass(1000);
		}
	}
	const known = new Set(before);
	return all()
		.filter((component) => !known.has(component))
		.map((component) => files.get(component.constructor.name) ?? "");
}

it.each<[string, ReadyRole]>([
	["elder", ELDER],
	["veteran", VETERAN],
])(
	"%s finds each feature where the docs say",
	async (account, role) => {
		let game = await TestGame.enter(role);
		const lost: string[] = [];
		for (const door of doors) {
			if (door.level > role.level) continue;
			if (door.account && door.account !== account) continue;
			// From there the ways are others.
			if (app.role.newWorld.isInSeason) game = await TestGame.enter(role);
			app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
			await game.pass(1500);
			const opened = await enter(game, door.names).catch(String);
			const isThere = door.folders.some((folder) =>
				[opened].flat().some((file) => file.startsWith(folder)),
			);
			if (!isThere) lost.push(`${door.names.join(" → ")}: ${opened}`);
		}
		expect(lost).toEqual([]);
	},
	300_000,
);
