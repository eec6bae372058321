import { Container, Matrix, Point, type PointData } from "pixi.js";
import { common } from "./boxes";
import type { Component } from "./Component";
import { clock } from "./clock";
import type { Element } from "./jsx-runtime";
import type { Touch, TouchPhase } from "./Touch";

export type ComponentClass<C extends Component = Component> = (new () => C) & {
	readonly loadOrder: number;
};

/** An abstract base class finds every component that builds on it. */
export type ComponentKind<C extends Component = Component> =
	abstract new () => C;

/** A rectangle with its origin at the lower left. */
export interface Box {
	readonly x: number;
	readonly y: number;
	readonly width: number;
	readonly height: number;
}

export interface TouchListener {
	readonly phase: TouchPhase;
	readonly capture: boolean;
	readonly hear: (touch: Touch) => void;
}

/** Drawables lie below all child nodes. */
const DRAWABLE_LAYER = -1e6;

let arrivals = 0;

/**
 * A node of the scene: y points up, children stand relative to its anchor
 * point. Behaviour sits in components, pictures and texts in drawables.
 */
export class SceneNode extends Container {
	/** The size changed; emitted on the node itself. */
	static readonly SIZE_CHANGED = "size-changed";
	/** A child came, left, or changed its size, order or active flag; emitted on the parent. */
	static readonly CONTENT_CHANGED = "content-changed";

	readonly components: Component[] = [];
	readonly touchListeners: TouchListener[] = [];
	/** The node or one below it listens to touches, or has done so: touches pass over all others. */
	isTouchable = false;
	/** What the node was made from; `instantiate` copies it. */
	source: Element | null = null;
	/** Whatever a feature wants to remember with the node. */
	data: unknown;
	/** Touches outside its box reach nothing below it. */
	clips = false;
	/** Where on the screen it keeps nothing from what lies below: no touch, no wheel, no mouse. It gets touches there all the same. */
	letsThrough: (point: PointData) => boolean = () => false;
	/** Touches only end here or move it: small things that stand on it may use the room around them. */
	isGround = false;
	/** Decides where in its box the node can be touched; without it, everywhere. */
	silhouette: ((point: PointData) => boolean) | null = null;
	isValid = true;
	activeInTree = false;

	private wantsActive = true;
	/** Keeps equal z-orders in the order in which the nodes came. */
	arrival = 0;
	private readonly box = { width: 0, height: 0, anchorX: 0.5, anchorY: 0.5 };

	constructor(name = "") {
		super({ label: name });
	}

	// Identity and place in the tree

	get path(): string {
		const { parentNode } = this;
		return parentNode ? `${parentNode.path}/${this.label}` : this.label;
	}

	/** The parent node. */
	get parentNode(): SceneNode | null {
		return this.parent instanceof SceneNode ? this.parent : null;
	}

	/** From the root down to this node. */
	private get ancestors(): SceneNode[] {
		return [...(this.parentNode?.ancestors ?? []), this];
	}

	/** It is drawn after the other node, or lies in it. */
	isInFrontOf(other: SceneNode): boolean {
		const [own, theirs] = [this.ancestors, other.ancestors];
		const fork = own.findIndex((node, i) => node !== theirs[i]);
		const [node, rival] = [own[fork], theirs[fork]];
		if (!node || !rival) return node !== undefined;
		return (node.zIndex - rival.zIndex || node.arrival - rival.arrival) > 0;
	}

	/** The child nodes, in the order in which they are drawn. */
	get nodes(): SceneNode[] {
		this.sortChildren();
		return this.children.filter((c): c is SceneNode => c instanceof SceneNode);
	}

	/** A descendant by its path of names, "content/row/icon". */
	find(path: string): SceneNode | null {
		let at: SceneNode | null = this;
		for (const name of path.split("/")) at = at?.child(name) ?? null;
		return at;
	}

	/** Like `find`, for nodes that must be there. */
	need(path: string): SceneNode {
		let at: SceneNode = this;
		for (const name of path.split("/")) {
			const child = at.child(name);
			if (!child) {
				const there = at.nodes.map(({ label }) => `"${label}"`).join(", ");
				throw new Error(`${at.path} has no "${name}", only ${there || "none"}`);
			}
			at = child;
		}
		return at;
	}

	/** The component on the node with this path below. */
	part<C extends Component>(path: string, type: ComponentKind<C>): C {
		const found = this.need(path).get(type);
		if (!found) throw new Error(`${this.path}/${path} is no ${type.name}`);
		return found;
	}

	/** The first node of that name anywhere below. */
	search(name: string): SceneNode | null {
		for (const child of this.nodes) {
			const hit = child.label === name ? child : child.search(name);
			if (hit) return hit;
		}
		return null;
	}

	private child(name: string): SceneNode | null {
		for (const child of this.children)
			if (child instanceof SceneNode && child.label === name) return child;
		return null;
	}

	// Components

	add<C extends Component>(type: ComponentClass<C>): C {
		const component = new type();
		component.node = this;
		const later = this.components.findIndex(
			(c) => loadOrder(c) > type.loadOrder,
		);
		this.components.splice(
			later < 0 ? this.components.length : later,
			0,
			component,
		);
		component.onAdd?.();
		if (this.activeInTree) {
			component.life.load();
			component.life.enable();
		}
		return component;
	}

	get<C extends Component>(type: ComponentKind<C>): C | null {
		for (const component of this.components)
			if (component instanceof type) return component;
		return null;
	}

	/** The component of that class, added when missing. */
	ensure<C extends Component>(type: ComponentClass<C>): C {
		return this.get(type) ?? this.add(type);
	}

	/** All components of that class on the node and below it. */
	all<C extends Component>(type: ComponentKind<C>, found: C[] = []): C[] {
		for (const component of this.components)
			if (component instanceof type) found.push(component);
		this.sortChildren();
		for (const child of this.children)
			if (child instanceof SceneNode) child.all(type, found);
		return found;
	}

	getBelow<C extends Component>(type: ComponentKind<C>): C | null {
		const here = this.get(type);
		if (here) return here;
		for (const child of this.nodes) {
			const found = child.getBelow(type);
			if (found) return found;
		}
		return null;
	}

	getAbove<C extends Component>(type: ComponentKind<C>): C | null {
		return this.get(type) ?? this.parentNode?.getAbove(type) ?? null;
	}

	// Looks

	/** Content size, without scale. */
	override get width(): number {
		return this.box.width;
	}

	override set width(width: number) {
		this.resize(width, this.box.height);
	}

	override get height(): number {
		return this.box.height;
	}

	override set height(height: number) {
		this.resize(this.box.width, height);
	}

	resize(width: number, height: number): void {
		if (width === this.box.width && height === this.box.height) return;
		this.box.width = width;
		this.box.height = height;
		this.emit(SceneNode.SIZE_CHANGED);
		this.parentNode?.emit(SceneNode.CONTENT_CHANGED);
	}

	get anchorX(): number {
		return this.box.anchorX;
	}

	get anchorY(): number {
		return this.box.anchorY;
	}

	/** Where the node's position lies in its box: 0, 0 is the lower left. */
	setAnchor(x: number, y: number): void {
		if (x === this.box.anchorX && y === this.box.anchorY) return;
		this.box.anchorX = x;
		this.box.anchorY = y;
		this.emit(SceneNode.SIZE_CHANGED);
	}

	/** 0 to 255. */
	get opacity(): number {
		return Math.round(this.alpha * 255);
	}

	set opacity(opacity: number) {
		this.alpha = Math.min(255, Math.max(0, opacity)) / 255;
	}

	get scaleX(): number {
		return this.scale.x;
	}

	set scaleX(scale: number) {
		this.scale.x = scale;
	}

	get scaleY(): number {
		return this.scale.y;
	}

	set scaleY(scale: number) {
		this.scale.y = scale;
	}

	/** Attaches what is drawn for this node. The one place where drawables are turned upright. */
	draw<T extends Container>(drawable: T): T {
		drawable.scale.y *= -1;
		drawable.zIndex = DRAWABLE_LAYER;
		const first = this.children.findIndex((c) => c instanceof SceneNode);
		super.addChildAt(drawable, first < 0 ? this.children.length : first);
		return drawable;
	}

	// Order among siblings

	/** Place among the sibling nodes, from the back. */
	get siblingIndex(): number {
		return this.parentNode?.nodes.indexOf(this) ?? 0;
	}

	set siblingIndex(index: number) {
		const parent = this.parentNode;
		if (!parent) return;
		const others = parent.nodes.filter((n) => n !== this);
		others.splice(index, 0, this);
		for (const node of others) node.arrival = ++arrivals;
		parent.sortableChildren = true;
		this.depthOfChildModified();
	}

	// Life

	get active(): boolean {
		return this.wantsActive;
	}

	set active(active: boolean) {
		if (active === this.wantsActive) return;
		this.wantsActive = this.visible = active;
		this.refresh();
		this.parentNode?.emit(SceneNode.CONTENT_CHANGED);
	}

	override addChild<U extends Container[]>(...children: U): U[0] {
		for (const child of children) {
			super.addChild(child);
			if (child instanceof SceneNode) child.arrive();
		}
		this.emit(SceneNode.CONTENT_CHANGED);
		return children[0] as U[0];
	}

	override addChildAt<U extends Container>(child: U, index: number): U {
		super.addChildAt(child, index);
		if (child instanceof SceneNode) {
			for (const sibling of this.children)
				if (sibling instanceof SceneNode) sibling.arrival = ++arrivals;
			child.refresh();
		}
		this.emit(SceneNode.CONTENT_CHANGED);
		return child;
	}

	override removeChild<U extends Container[]>(...children: U): U[0] {
		for (const child of children) {
			super.removeChild(child);
			if (child instanceof SceneNode) child.refresh();
		}
		this.emit(SceneNode.CONTENT_CHANGED);
		return children[0] as U[0];
	}

	override removeChildren(begin?: number, end?: number): Container[] {
		const removed = super.removeChildren(begin, end);
		for (const child of removed)
			if (child instanceof SceneNode) child.refresh();
		this.emit(SceneNode.CONTENT_CHANGED);
		return removed;
	}

	/** Moves below another node and stays where it is on the screen. */
	moveTo(parent: SceneNode): void {
		const place = this.toWorld({ x: 0, y: 0 });
		parent.addChild(this);
		this.position.copyFrom(parent.fromWorld(place));
	}

	/** Destroys all child nodes. */
	clear(): void {
		for (const child of this.nodes) child.destroy();
	}

	/**
	 * Gone for the game at once; what it holds is freed after the frame, so a
	 * handler that still runs may write to it.
	 */
	override destroy(): void {
		if (!this.isValid) return;
		this.end();
		this.removeFromParent();
		dying.push(this);
	}

	private arrive(): void {
		this.arrival = ++arrivals;
		this.refresh();
	}

	private refresh(): void {
		if (this.isTouchable) this.parentNode?.becomeTouchable();
		const active =
			this.isValid &&
			this.wantsActive &&
			(this.parentNode?.activeInTree ?? false);
		if (active === this.activeInTree) return;
		if (active) this.come();
		else this.leave();
	}

	/** All components of the subtree load before the first one is enabled. */
	private come(): void {
		const coming: Component[] = [];
		this.enter(coming);
		for (const component of coming) component.life.load();
		for (const component of coming) component.life.enable();
	}

	private enter(coming: Component[]): void {
		this.activeInTree = true;
		coming.push(...this.components);
		for (const child of this.children)
			if (child instanceof SceneNode && child.active) child.enter(coming);
	}

	private leave(): void {
		this.activeInTree = false;
		for (const component of [...this.components]) component.life.disable();
		for (const child of [...this.children])
			if (child instanceof SceneNode && child.activeInTree) child.leave();
	}

	private end(): void {
		this.isValid = false;
		for (const child of [...this.children])
			if (child instanceof SceneNode && child.isValid) child.end();
		for (const component of [...this.components]) component.remove();
		this.activeInTree = false;
		this.touchListeners.length = 0;
	}

	/** Gives back what PixiJS holds for the node and everything below it. */
	private free(): void {
		// A handler may have added something since the node was destroyed.
		this.end();
		const children = super.removeChildren();
		super.destroy();
		for (const child of children)
			if (child instanceof SceneNode) child.free();
			else child.destroy();
	}

	/** Frees the nodes that were destroyed since the last frame. */
	static sweep(): void {
		for (const node of dying.splice(0)) node.free();
	}

	// Touch

	/** Listens to touches on the node and below it; the returned function ends it. */
	onTouch(
		phase: TouchPhase,
		hear: (touch: Touch) => void,
		capture = false,
	): () => void {
		const listener: TouchListener = { phase, hear, capture };
		this.touchListeners.push(listener);
		this.becomeTouchable();
		return () => {
			const at = this.touchListeners.indexOf(listener);
			if (at >= 0) this.touchListeners.splice(at, 1);
		};
	}

	private becomeTouchable(): void {
		if (this.isTouchable) return;
		this.isTouchable = true;
		this.parentNode?.becomeTouchable();
	}

	// Points and boxes; the world's origin is the lower left of the scene

	/** From the node's own units to the world's. */
	private get transformToWorld(): Matrix {
		const transform = new Matrix();
		for (let node: SceneNode = this; node.parentNode; node = node.parentNode) {
			node.updateLocalTransform();
			transform.prepend(node.localTransform);
		}
		return transform;
	}

	toWorld(point: PointData): Point {
		return this.transformToWorld.apply(point);
	}

	fromWorld(point: PointData): Point {
		const { parentNode } = this;
		if (!parentNode) return new Point(point.x, point.y);
		this.updateLocalTransform();
		return this.localTransform.applyInverse(parentNode.fromWorld(point));
	}

	/** The point, given in the node's own units, lies in its box. */
	covers(point: PointData): boolean {
		const { x, y, width, height } = this.ownBox();
		return (
			point.x >= x &&
			point.x <= x + width &&
			point.y >= y &&
			point.y <= y + height &&
			(this.silhouette?.(point) ?? true)
		);
	}

	/** A tap on it does something. */
	get isTapped(): boolean {
		return this.touchListeners.length > 0 && !this.isGround;
	}

	coversWorld(point: PointData): boolean {
		return this.covers(this.fromWorld(point));
	}

	/** The box in the node's own units. */
	ownBox(): Box {
		const { width, height, anchorX, anchorY } = this.box;
		return { x: -anchorX * width, y: -anchorY * height, width, height };
	}

	/** The box as the parent sees it. */
	boxInParent(): Box {
		this.updateLocalTransform();
		return transformed(this.ownBox(), this.localTransform);
	}

	boxInWorld(): Box {
		return transformed(this.ownBox(), this.transformToWorld);
	}

	/** What the lists and the like around it leave of that. */
	seenBoxInWorld(): Box | null {
		let box: Box | null = this.boxInWorld();
		for (let { parentNode: node } = this; node && box; node = node.parentNode)
			if (node.clips) box = common(box, node.boxInWorld());
		return box;
	}
}

const arrivalOf = (child: Container) =>
	child instanceof SceneNode ? child.arrival : 0;

// PixiJS sorts by z alone, and nodes whose z went up and came back would stay behind.
SceneNode.prototype.sortChildren = function (this: SceneNode): void {
	if (!this.sortDirty) return;
	this.sortDirty = false;
	this.children.sort(
		(a, b) => a.zIndex - b.zIndex || arrivalOf(a) - arrivalOf(b),
	);
};

const { depthOfChildModified } = Container.prototype;
SceneNode.prototype.depthOfChildModified = function (this: SceneNode): void {
	depthOfChildModified.call(this);
	this.parentNode?.emit(SceneNode.CONTENT_CHANGED);
};

const loadOrder = (component: Component) =>
	(component.constructor as ComponentClass).loadOrder;

/** The upright box around the one that a transform makes of this one. */
function transformed(box: Box, transform: Matrix): Box {
	const { a, b, c, d } = transform;
	const { x, y } = transform.apply(box);
	const [right, up] = [a * box.width, b * box.width];
	const [left, top] = [c * box.height, d * box.height];
	return {
		x: x + Math.min(right, 0) + Math.min(left, 0),
		y: y + Math.min(up, 0) + Math.min(top, 0),
		width: Math.abs(right) + Math.abs(left),
		height: Math.abs(up) + Math.abs(top),
	};
}

const dying: SceneNode[] = [];
clock.onFrame(() => SceneNode.sweep());

/** The root of all nodes: its origin is the lower left of the screen. */
export class Scene extends SceneNode {
	constructor(width: number, height: number) {
		super("scene");
		this.activeInTree = true;
		this.setAnchor(0, 0);
		this.scale.y = -1;
		this.fit(width, height);
	}

	fit(width: number, height: number): void {
		this.resize(width, height);
		this.y = height;
	}
}
