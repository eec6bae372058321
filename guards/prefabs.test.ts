/*
 * Checks the prefabs as trees, without opening windows: that the nodes which components look up
 * exist, that rows leave room for the scroll bar, and that open tabs have a panel. The tables are
 * loaded once for all three tests. The first two also enter a game before they instantiate the
 * prefabs, and destroy the trees when done.
 */
import { expect, it } from "vitest";
import { isClosed } from "#core/config/closedScreens";
import { BoundList } from "#engine/BoundList";
import { Component } from "#engine/Component";
import { DataScrollList } from "#engine/DataScrollList";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { loadTestTables } from "#sandbox/content/loadTestTables";
import { ELDER } from "#sandbox/server/readyRoles";
import { hasPrefab, loadPrefab, prefabIds } from "../src/prefabs";
import { TestGame } from "../tools/test/TestGame";
import { fulfils, lookupsOf } from "./tools/nodePaths";

/** So much of a list's edge its scroll bar takes. */
const SCROLL_BAR = 10;

await loadTestTables();

it("finds every node that a component asks for in a prefab that holds the component", async () => {
	await TestGame.enter(ELDER);
	const prefabs = await Promise.all(prefabIds().map(loadPrefab));
	const roots = prefabs.filter((prefab) => prefab?.type).map(instantiate);
	// Views add other prefabs to their node while they run.
	const parts = new SceneNode();
	parts.addChild(...roots);
	// A class may serve prefabs with different nodes: one of them must have the node.
	const isFound = new Map<string, boolean>();
	for (const component of parts.all(Component))
		for (const lookup of lookupsOf(component)) {
			const key = `${lookup.owner}: "${lookup.path}" ${lookup.kind ?? ""}`;
			// A key that was found once stays found, while a false one is tried again with the
			// next component that asks for it.
			if (!isFound.get(key))
				isFound.set(
					key,
					[component.node, parts].some((node) => fulfils(node, lookup)),
				);
		}
	parts.destroy();

	// Were no lookup understood, the map would be empty and the next check would pass for nothing.
	expect(isFound.size, "lookups that were understood").toBeGreaterThan(0);
	expect([...isFound.keys()].filter((key) => !isFound.get(key))).toEqual([]);
});

it("keeps the scroll bar of every list beside its rows", async () => {
	await TestGame.enter(ELDER);
	const prefabs = await Promise.all(prefabIds().map(loadPrefab));
	const roots = prefabs.filter((prefab) => prefab?.type).map(instantiate);
	const lists = roots.flatMap((root) => [
		...root.all(DataScrollList).filter(({ columns }) => columns === 1),
		...root.all(BoundList),
	]);
	// A row given as an element is instantiated just to be measured; no row counts as 0 wide.
	const widthOf = (row: Element | SceneNode | null) =>
		(row instanceof SceneNode ? row : row && instantiate(row))?.width ?? 0;
	const covered = lists.filter(({ node, row }) => {
		const bar = node.find("bar");
		// A bar that is wider than high runs along the rows' width, not beside them.
		if (!bar || bar.width > bar.height) return false;
		// Takes the rows as centred, so half of the spare width lies at the bar: 600 with rows of
		// 580 leaves 10 and counts as covered, rows of 578 leave 11 and pass.
		return (node.width - widthOf(row)) / 2 <= SCROLL_BAR;
	});
	expect(lists.length).toBeGreaterThan(0);
	expect(covered.map(({ node }) => node.path)).toEqual([]);
	for (const root of roots) root.destroy();
});

it("has a panel for every tab that isn't closed", () => {
	const { data } = app.staticData.mainCityDialogConfig;
	// Without MenuItem this is undefined, which fails the comparison with an empty list.
	const missing = data.MenuItem?.filter(
		({ id, path }) => !isClosed(id) && !hasPrefab(path),
	);
	expect(missing).toEqual([]);
});
