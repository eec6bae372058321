/*
 * Takes the numbers out of the tables, opens the guarded views one by one and gathers broken texts
 * and reported faults. The views are collected first, while the tables are still whole; only then
 * is the loader wrapped, the tables loaded again and a game entered.
 */
import { strFromU8, strToU8 } from "fflate";
import { expect, it } from "vitest";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { ELDER } from "#sandbox/server/readyRoles";
import { unpack } from "#utils/unpack";
import { BROKEN_VALUE } from "../tools/shot/audit";
import { takeFaults } from "../tools/test/faults";
import { TestGame } from "../tools/test/TestGame";
import { guardedViews, WINDOW } from "./tools/enterForGuard";
import { openAlone, shownNodes } from "./tools/openAlone";

const FRAME = 100;
const OPENING = 1500;

/** Without these nothing would be found, or stand in its place. */
const KEPT = /ident|id\d?$|type|limit|^[xy]$/i;
/**
 * Only numbers written as strings go, and only under a field that isn't a number itself. So
 * attack: "12" is dropped, while type: "2", an array's entries and a plain 12 stay.
 */
const isLeftOut = (field: string, value: unknown) =>
	Number.isNaN(Number(field)) &&
	!KEPT.test(field) &&
	typeof value === "string" &&
	/^-?[\d.]+$/.test(value);

it(`no ${WINDOW} breaks or shows a broken value when tables lack their numbers`, async () => {
	const data = await loadTestTables();
	const views = await guardedViews();
	const { load } = data;
	data.load = async (path) => {
		const text = strFromU8(unpack(await load(path), Number.POSITIVE_INFINITY));
		// A reviver that returns undefined removes the field, so the game meets a missing value
		// and not a zero.
		const rest = JSON.parse(text, (field, value) =>
			isLeftOut(field, value) ? undefined : value,
		);
		return strToU8(JSON.stringify(rest));
	};
	await data.loadTables();
	const game = await TestGame.enter(ELDER);
	game.frame = FRAME;
	const broken: string[] = [];
	for (const view of views) {
		await openAlone(game, view);
		await game.pass(OPENING);
		const texts = shownNodes(game.screen.scene)
			.flatMap((node) => [node.get(Label)?.text, node.get(RichText)?.text])
			.filter((text = "") => BROKEN_VALUE.test(text));
		for (const fault of [...texts, ...takeFaults()])
			broken.push(`${view.name}: ${fault}`);
	}
	expect(broken).toEqual([]);
}, 300_000);
