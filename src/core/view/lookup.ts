import { Button } from "#engine/Button";
import type { Component } from "#engine/Component";
import { EditBox } from "#engine/EditBox";
import { type ComponentKind, SceneNode } from "#engine/SceneNode";

/** Says what taps on buttons do, by the names of their nodes. */
export function onTaps(
	root: SceneNode,
	taps: Readonly<Record<string, () => unknown>>,
): void {
	for (const [name, job] of Object.entries(taps))
		partOf(root, name, Button).onClick(() => void job());
}

/** Makes nodes buttons that do the same, such as a place on a map and its name. */
export function onTapAny(nodes: readonly SceneNode[], job: () => void): void {
	for (const node of nodes) node.ensure(Button).onClick(job);
}

/**
 * Lets the keyboard lead through the fields below the root: Tab goes to the next
 * one, Enter to the next empty one, and when none is left it presses the button.
 */
export function leadByKeys(root: SceneNode, button: string): void {
	const shown = () => root.all(EditBox).filter((box) => box.node.activeInTree);
	for (const box of root.all(EditBox)) {
		box.onTab((step) => {
			const boxes = shown();
			box.finish();
			boxes.at((boxes.indexOf(box) + step) % boxes.length)?.edit();
		});
		box.onSubmit(() => {
			const boxes = shown();
			const empty = boxes
				.slice(boxes.indexOf(box) + 1)
				.find(({ text }) => !text);
			if (empty) empty.edit();
			else partOf(root, button, Button).click();
		});
	}
}

/** Shows and hides nodes by their names. */
export function showNodes(
	root: SceneNode,
	shown: Readonly<Record<string, boolean>>,
): void {
	for (const [name, isShown] of Object.entries(shown))
		nodeOf(root, name).active = isShown;
}

/** Draws an entry into each of the places that stand ready for them, and hides those for which there is none. */
export function fillPlaces<Place extends SceneNode | Component, Entry>(
	places: readonly Place[],
	entries: readonly (Entry | undefined)[],
	draw: (place: Place, entry: Entry, index: number) => void,
): void {
	for (const [i, place] of places.entries()) {
		const entry = entries[i];
		const node = place instanceof SceneNode ? place : place.node;
		node.active = entry !== undefined;
		if (entry !== undefined) draw(place, entry, i);
	}
}

/** What the player has written into a field. */
export const textOf = (root: SceneNode, field: string): string =>
	partOf(root, field, EditBox).text.trim();

/** The component on the node of that name, wherever it stands below the root. */
export function partOf<C extends Component>(
	root: SceneNode,
	name: string,
	type: ComponentKind<C>,
): C {
	const part = nodeOf(root, name).get(type);
	if (!part) throw new Error(`"${name}" in ${root.path} is no ${type.name}`);
	return part;
}

function nodeOf(root: SceneNode, name: string): SceneNode {
	const node = root.search(name);
	if (!node) throw new Error(`${root.path} has no node "${name}"`);
	return node;
}
