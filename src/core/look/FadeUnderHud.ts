import { ViewEnum } from "#core/enum/ViewModule";
import { common } from "#engine/boxes";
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
/** After so many seconds the HUD is looked at again. */
const FRESH_SECONDS = 0.25;

/** Fades a name on a map while a button or panel of the HUD covers a part of it. */
export class FadeUnderHud extends Component {
	override update(seconds: number): void {
		const { node } = this;
		const { x, y, width, height } = node.boxInWorld();
		const inner = {
			x: x + EDGE,
			y: y + EDGE,
			width: width - 2 * EDGE,
			height: height - 2 * EDGE,
		};
		const isCovered = hudOver(node).some((part) => common(part, inner));
		const step = seconds / FADE_SECONDS;
		node.alpha = MathUtil.clamp(node.alpha + (isCovered ? -step : step), 0, 1);
	}
}

/** Keeps where the HUD lies over a map, for all names on it. */
class HudBoxes extends Component {
	boxes: readonly Box[] = [];

	override onLoad(): void {
		this.look();
		this.schedule(() => this.look(), FRESH_SECONDS);
	}

	/** The pictures and texts of all views that lie over this one. */
	private look(): void {
		const layer = this.node.parentNode?.nodes ?? [];
		this.boxes = layer
			.slice(layer.indexOf(this.node) + 1)
			.flatMap((view) => [...view.all(Sprite), ...view.all(Label)])
			.filter((part) => part.node.activeInTree)
			.map((part) => part.node.boxInWorld())
			.filter(({ width }) => width < WIDEST * app.ui.realWidth);
	}
}

function hudOver(node: SceneNode): readonly Box[] {
	const layer = app.ui.getTypeNode(ViewEnum.UI);
	let map: SceneNode | null = node;
	while (map && map.parentNode !== layer) map = map.parentNode;
	return map?.ensure(HudBoxes).boxes ?? [];
}
