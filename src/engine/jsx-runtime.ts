import type { Component } from "./Component";
import { type ComponentClass, SceneNode } from "./SceneNode";

/** The description of a node tree. It is never changed, so it may be instantiated at will. */
export interface Element {
	readonly type: ComponentClass;
	readonly props: Readonly<Record<string, unknown>>;
	readonly children: readonly Element[];
}

type Child = Element | null | undefined | false;
export type Children = Child | Children[];

/** What every element may say about its node. */
export interface NodeProps {
	name?: string;
	x?: number;
	y?: number;
	/** Width and height, without scale. */
	size?: readonly [number, number];
	/** 0, 0 is the lower left; the middle when left out. */
	anchor?: readonly [number, number];
	scale?: number | readonly [number, number];
	/** Degrees, counter-clockwise. */
	angle?: number;
	opacity?: number;
	active?: boolean;
	/** Order among the siblings. */
	z?: number;
	/** More components on the same node. */
	with?: readonly Element[];
	children?: Children;
}

type Same<A, B> =
	(<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2
		? true
		: false;

type Writable<C, K extends keyof C> = Same<
	{ [P in K]: C[P] },
	{ -readonly [P in K]: C[P] }
>;

/** The fields of a component that a prefab may set. */
export type Fields<C> = {
	[K in keyof C as K extends keyof Component
		? K extends "enabled"
			? K
			: never
		: C[K] extends (...args: never[]) => unknown
			? never
			: Writable<C, K> extends true
				? K
				: never]?: C[K];
};

type Pattern = (props: never) => Element;

export declare namespace JSX {
	type Element = import("./jsx-runtime").Element;
	type ElementType = (new () => Component) | Pattern;
	interface ElementChildrenAttribute {
		children: unknown;
	}
	type LibraryManagedAttributes<C, P> = C extends new () => infer I
		? NodeProps & Fields<I>
		: P;
}

type Props = Record<string, unknown> & { children?: Children };

const isClass = (type: ComponentClass | Pattern): type is ComponentClass =>
	"loadOrder" in type;

export function jsx(type: ComponentClass | Pattern, props: Props): Element {
	if (!type) throw new Error("a prefab and its class import each other");
	if (!isClass(type)) return type(props as never);
	const { children, ...rest } = props;
	return { type, props: rest, children: flat(children) };
}

export const jsxs = jsx;

function flat(children: Children): Element[] {
	if (Array.isArray(children)) return children.flatMap(flat);
	return children ? [children] : [];
}

const onNode: {
	[K in Exclude<keyof NodeProps, "children" | "with">]-?: (
		node: SceneNode,
		value: NonNullable<NodeProps[K]>,
	) => void;
} = {
	name: (node, name) => {
		node.label = name;
	},
	x: (node, x) => {
		node.x = x;
	},
	y: (node, y) => {
		node.y = y;
	},
	size: (node, [width, height]) => node.resize(width, height),
	anchor: (node, [x, y]) => node.setAnchor(x, y),
	scale: (node, scale) =>
		typeof scale === "number"
			? node.scale.set(scale)
			: node.scale.set(scale[0], scale[1]),
	angle: (node, angle) => {
		node.angle = angle;
	},
	opacity: (node, opacity) => {
		node.opacity = opacity;
	},
	active: (node, active) => {
		node.active = active;
	},
	z: (node, z) => {
		node.zIndex = z;
	},
};

const isNodeProp = (key: string): key is keyof typeof onNode => key in onNode;

/**
 * Makes a fresh, detached tree. A node that was made this way stands for its
 * own description, so templates inside a live tree can be copied too.
 */
export function instantiate(from: Element | SceneNode): SceneNode {
	const element = from instanceof SceneNode ? from.source : from;
	if (!element) throw new Error("this node was not made from a description");
	const node = new SceneNode();
	node.source = element;
	for (const [key, value] of Object.entries(element.props))
		if (isNodeProp(key) && value !== undefined)
			onNode[key](node, value as never);
	const extra = (element.props.with as readonly Element[] | undefined) ?? [];
	const parts = [element, ...extra].map(
		(part) => [node.add(part.type), part] as const,
	);
	for (const child of element.children) node.addChild(instantiate(child));
	// After the children, so that setters find them.
	for (const [component, part] of parts) component.setFields(fields(part));
	return node;
}

function fields({ props }: Element): Record<string, unknown> {
	return Object.fromEntries(
		Object.entries(props).filter(
			([key, value]) =>
				value !== undefined && key !== "with" && !isNodeProp(key),
		),
	);
}
