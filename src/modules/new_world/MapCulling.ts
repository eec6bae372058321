import { Component } from "#engine/Component";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import type { RoutePoint } from "./path/route";

/** How far a city, its markers or an army reach beyond their places. */
const MARGIN = 160;

interface Followed {
	readonly left: number;
	readonly right: number;
	readonly bottom: number;
	readonly top: number;
	onSight?: () => void;
}

/** On a large map, keeps what lies outside the screen from being drawn. */
export class MapCulling extends Component {
	private readonly followed = new Map<SceneNode, Followed>();

	/** Follows a child that stays among these points; `onSight` runs when it first comes into view. */
	follow(
		child: SceneNode,
		points: readonly RoutePoint[],
		onSight?: () => void,
	): void {
		const [xs, ys] = [points.map(({ x }) => x), points.map(({ y }) => y)];
		child.renderable = false;
		this.followed.set(child, {
			left: Math.min(...xs),
			right: Math.max(...xs),
			bottom: Math.min(...ys),
			top: Math.max(...ys),
			onSight,
		});
	}

	override update(): void {
		const { x, y, scaleX: scale } = this.node;
		const [middleX, middleY] = [-x / scale, -y / scale];
		const across = app.ui.realWidth / 2 / scale + MARGIN;
		const up = app.ui.realHeight / 2 / scale + MARGIN;
		for (const [child, box] of this.followed) {
			if (!child.isValid) {
				this.followed.delete(child);
				continue;
			}
			child.renderable =
				box.left < middleX + across &&
				box.right > middleX - across &&
				box.bottom < middleY + up &&
				box.top > middleY - up;
			if (!child.renderable || !box.onSight) continue;
			box.onSight();
			box.onSight = undefined;
		}
	}
}
