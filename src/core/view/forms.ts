import { Button } from "#engine/Button";
import type { Component } from "#engine/Component";
import { EditBox } from "#engine/EditBox";
import type { ComponentKind, SceneNode } from "#engine/SceneNode";

/** Says what taps on buttons do, by the names of their nodes. */
export function onTaps(
	root: SceneNode,
	taps: Readonly<Record<string, () => unknown>>,
): void {
	for (const [name, job] of Object.entries(taps))
		partOf(root, name, Button).onClick(() => void job());
}

/** Shows and hides nodes by their names. */
export function showNodes(
	root: SceneNode,
	shown: Readonly<Record<string, boolean>>,
): void {
	for (const [name, isShown] of Object.entries(shown))
		nodeOf(root, name).active = isShown;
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
