/*
 * Doubles the names in the tables and checks that the texts of some crowded windows neither
 * overlap nor overflow. The loader is wrapped before the tables are loaded again, so the game
 * entered afterwards works with the longer names.
 */
import { strFromU8, strToU8 } from "fflate";
import { expect, it } from "vitest";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { ELDER } from "#sandbox/server/readyRoles";
import { unpack } from "#utils/unpack";
import { loneViews } from "../src/devViews";
import { audit } from "../tools/shot/audit";
import { TestGame } from "../tools/test/TestGame";
import { openAlone } from "./tools/openAlone";

/** Windows in which names stand close to other texts. */
const CROWDED = [
	"CHILD_REBUILD_ATTR_VIEW",
	"COMMAND_SKILL_UPGRADE_VIEW",
	"ELITE_VIEW",
	"MilitaryBook_FRAGSCHOOSE",
	"TAVERN_VIEW",
	"tab17",
	"tab84",
	"tab85",
	"tab95",
];
const FRAME = 100;
const OPENING = 1500;

it("an operator's names stay clear of their neighbours, though they are twice as long as ours", async () => {
	const data = await loadTestTables();
	const { load } = data;
	data.load = async (path) => {
		const text = strFromU8(unpack(await load(path), Number.POSITIVE_INFINITY));
		// Any field that ends in "name" is meant, in capitals or not: "Li" becomes "LiLi". Values
		// that aren't strings stay as they are.
		const longer = JSON.parse(text, (field, value) =>
			/name$/i.test(field) && typeof value === "string" ? value + value : value,
		);
		return strToU8(JSON.stringify(longer));
	};
	await data.loadTables();
	const game = await TestGame.enter(ELDER);
	game.frame = FRAME;
	const faults: string[] = [];
	const views = await loneViews(({ name }) => CROWDED.includes(name));
	for (const view of views) {
		await openAlone(game, view);
		await game.pass(OPENING);
		const found = audit(game.screen.scene);
		faults.push(...found.filter((fault) => /overlap|overflow/.test(fault)));
	}
	// The number of views is compared too, or a name in CROWDED that finds no view would go
	// unnoticed.
	expect([views.length, faults]).toEqual([CROWDED.length, []]);
});
