import type { Element } from "./jsx-runtime";
import { type ComponentKind, SceneNode } from "./SceneNode";

/** Throws unless the rows of a list carry a component of this class. */
export function needRowClass(
	{ row, node }: { row: Element | SceneNode | null; node: SceneNode },
	kind: ComponentKind,
): void {
	const element = row instanceof SceneNode ? row.source : row;
	if (!element) return;
	const extra = (element.props.with as readonly Element[] | undefined) ?? [];
	const fits = ({ type }: Element) =>
		type === kind || type.prototype instanceof kind;
	if (![element, ...extra].some(fits))
		throw new Error(`the rows of ${node.path} are no ${kind.name}`);
}
