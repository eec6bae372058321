import { ViewEnum } from "#core/enum/ViewModule";
import { common, isSameBox } from "#engine/boxes";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { Box, SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { MathUtil } from "#utils/MathUtil";

/** What fills more of the screen's width only darkens the map. */
const WIDEST = 0.7;
/** A name may touch the HUD with its edge. */
const EDGE = 8;
const FADE_SECONDS = 0.15;
/** It steps aside by this part of its width at most. */
const REACH = 0.6;
/** Pixels a second. */
const PACE = 240;
/** After so many seconds the HUD is looked at again. */
const FRESH_SECONDS = 0.25;

/** Lets a name on a map step aside when a button or panel of the HUD covers a part of it, and fades it where it can't. */
export class FadeUnderHud extends Component {
	/** Where the name and the HUD were when the way out was looked for. */
	private place: Box = { x: 0, y: 0, width: 0, height: 0 };
	private hud: readonly Box[] = [];
	private way: number | undefined = 0;

	override update(seconds: number): void {
		const { node } = this;
		const hud = hudOver(node);
		if (!hud) return;
		const box = node.boxInWorld();
		const scale = box.width / node.width || 1;
		const aside = -node.pivot.x * scale;
		const place = { ...box, x: box.x - aside };
		// Most names stand still in most frames.
		if (hud !== this.hud || !isSameBox(place, this.place)) {
			this.hud = hud;
			this.place = place;
			this.way = wayOut(place, hud);
		}
		const { way } = this;
		const pace = PACE * seconds;
		if (way !== undefined)
			node.pivot.x = -MathUtil.clamp(way, aside - pace, aside + pace) / scale;
		const step = seconds / FADE_SECONDS;
		const change = way === undefined ? -step : step;
		node.alpha = MathUtil.clamp(node.alpha + change, 0, 1);
	}
}

/** How far to the right or left the nearest place is at which nothing covers the box. */
function wayOut(box: Box, parts: readonly Box[]): number | undefined {
	const { x, width } = box;
	const isClear = (way: number) => {
		const inner = {
			x: x + way + EDGE,
			y: box.y + EDGE,
			width: width - 2 * EDGE,
			height: box.height - 2 * EDGE,
		};
		return !parts.some((part) => common(part, inner));
	};
	if (isClear(0)) return 0;
	return parts
		.flatMap((part) => [part.x - width - x, part.x + part.width - x])
		.filter((way) => Math.abs(way) < REACH * width && isClear(way))
		.sort((one, other) => Math.abs(one) - Math.abs(other))[0];
}

/** Keeps where the HUD lies over a map, for all names on it; the same list for as long as nothing moves. */
class HudBoxes extends Component {
	boxes: readonly Box[] = [];

	override onLoad(): void {
		this.look();
		this.schedule(() => this.look(), FRESH_SECONDS);
	}

	/** The pictures and texts of all views that lie over this one. */
	private look(): void {
		const layer = this.node.parentNode?.nodes ?? [];
		const boxes = layer
			.slice(layer.indexOf(this.node) + 1)
			.flatMap((view) => [...view.all(Sprite), ...view.all(Label)])
			.filter((part) => part.node.activeInTree)
			.map((part) => part.node.boxInWorld())
			.filter(({ width }) => width < WIDEST * app.ui.realWidth);
		const isSame = boxes.every((box, i) => isSameBox(box, this.boxes[i]));
		if (!isSame || boxes.length < this.boxes.length) this.boxes = boxes;
	}
}

/** Nothing for a name that its map leaves undrawn. */
function hudOver(node: SceneNode): readonly Box[] | undefined {
	const layer = app.ui.getTypeNode(ViewEnum.UI);
	let map: SceneNode | null = node;
	while (map && map.parentNode !== layer) {
		if (!map.renderable) return undefined;
		map = map.parentNode;
	}
	return map?.ensure(HudBoxes).boxes ?? [];
}
