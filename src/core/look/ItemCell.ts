import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { type ComponentClass, SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { Frame } from "./Frame";
import type { FrameName } from "./frames";
import { Seal } from "./Seal";

/** What a cell may show beside its item. */
export type CellState = "normal" | "selected" | "locked" | "taken";

const SEAL_PART = 0.6;
/** An item stands so much lower when its level is written above it. */
const LEVEL_PART = 0.08;
/** What the level takes of a small cell, and the least room below the item. */
const LEVEL_HEIGHT = 24;
const FOOT = 5;
const PICTURE_PART = 0.66;
/** Somebody's face fills his cell up to the rim, which lies on it. */
const FACE = /^images\/General\//i;
const FACE_INSET = 3.4;
const MARKS: Partial<Record<CellState, FrameName>> = {
	selected: "cell_selected",
	locked: "cell_locked",
	taken: "cell_taken",
};
const GROUNDS: readonly FrameName[] = [
	"cell_empty",
	"cell_1",
	"cell_2",
	"cell_3",
	"cell_4",
	"cell_5",
	"cell_6",
	"cell_7",
	"cell_8",
];

const RIMS: readonly FrameName[] = [
	"cell_rim_1",
	"cell_rim_2",
	"cell_rim_3",
	"cell_rim_4",
	"cell_rim_5",
	"cell_rim_6",
	"cell_rim_7",
	"cell_rim_8",
];

export const rimOf = (quality: number): FrameName | null =>
	RIMS[quality - 1] ?? null;

/** A framed item: picture on a ground of its quality, amount, level, state. */
export class ItemCell extends Component {
	/** Whatever it shows is treated as a face. */
	protected readonly isPortrait: boolean = false;
	private rank = 0;
	private standing: CellState = "normal";
	private isFace = false;
	/** Stamped on what has been taken. */
	sealText = "已领";

	override onAdd(): void {
		this.node.ensure(Frame).frame = "cell_empty";
		this.node.on(SceneNode.SIZE_CHANGED, this.fit);
	}

	/** 1 to 8; 0 is an empty cell. */
	get quality(): number {
		return this.rank;
	}

	set quality(quality: number) {
		this.rank = quality;
		this.node.ensure(Frame).frame = GROUNDS[quality] ?? "cell_empty";
		this.drawRim();
	}

	get picture(): string {
		return this.node.find("picture")?.get(Sprite)?.path ?? "";
	}

	/** Path of the item's picture; an empty one takes it away. */
	set picture(path: string) {
		const sprite = this.piece("picture", Sprite);
		this.isFace = FACE.test(path);
		this.drawRim();
		// First the size: a node without one would take that of the picture.
		this.fit();
		sprite.replaceBy(path);
	}

	/** In the lower right corner. */
	set count(count: string | number) {
		this.corner("count", 1, 0).text = count;
	}

	/** In the upper left corner. */
	set level(level: string | number) {
		this.corner("level", 0, 1).text = level;
		this.fit();
	}

	get state(): CellState {
		return this.standing;
	}

	set state(state: CellState) {
		this.standing = state;
		const mark = this.piece("mark", Frame);
		mark.node.zIndex = 5;
		mark.frame = MARKS[state] ?? null;
		this.stamp(state === "taken");
		this.fit();
	}

	/** Takes everything off the cell. */
	clear(): void {
		this.quality = 0;
		this.picture = "";
		this.count = "";
		this.level = "";
		this.state = "normal";
	}

	private get isFilled(): boolean {
		return this.isPortrait || this.isFace;
	}

	private drawRim(): void {
		if (!this.isFilled && !this.node.find("rim")) return;
		const rim = this.piece("rim", Frame);
		rim.node.zIndex = 1;
		rim.node.resize(this.node.width, this.node.height);
		rim.frame = this.isFilled ? rimOf(this.rank) : null;
	}

	private stamp(isTaken: boolean): void {
		const seal = this.node.find("seal");
		if (seal) seal.active = isTaken;
		if (!isTaken) return;
		const { node } = this.piece("seal", Seal);
		node.zIndex = 6;
		node.get(Seal)?.setFields({ stamped: true, text: this.sealText });
	}

	private corner(name: string, x: 0 | 1, y: 0 | 1): Label {
		const known = this.node.find(name)?.get(Label);
		if (known) return known;
		const label = this.piece(name, Label);
		label.node.setAnchor(x, y);
		label.node.zIndex = 4;
		label.setFields({ fontSize: 17, color: "#ffffff", outline: 2.5 });
		this.fit();
		return label;
	}

	protected piece<C extends Component>(
		name: string,
		type: ComponentClass<C>,
	): C {
		let node = this.node.find(name);
		if (!node) {
			node = new SceneNode(name);
			this.node.addChild(node);
		}
		return node.ensure(type);
	}

	protected readonly fit = () => {
		const { width, height } = this.node;
		const side = Math.min(width, height);
		const hasLevel =
			!this.isFilled && !!this.node.find("level")?.get(Label)?.text;
		let inside = side * PICTURE_PART;
		if (this.isFilled) inside = side - 2 * FACE_INSET;
		else if (hasLevel) inside = Math.min(inside, side - LEVEL_HEIGHT - FOOT);
		const picture = this.node.find("picture");
		picture?.resize(inside, inside);
		if (picture)
			picture.y = hasLevel
				? Math.min(-height * LEVEL_PART, (height - inside) / 2 - LEVEL_HEIGHT)
				: 0;
		this.node.find("rim")?.resize(width, height);
		this.node.find("mark")?.resize(width, height);
		this.node.find("seal")?.resize(width * SEAL_PART, width * SEAL_PART);
		this.node.find("count")?.position.set(width / 2 - 5, 3 - height / 2);
		this.node.find("level")?.position.set(5 - width / 2, height / 2 - 3);
	};
}
