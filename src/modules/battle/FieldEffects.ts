/*
 * Draws effects on one layer above both armies: pictures for the whole scene, and shots that fly
 * between two armies. Both kinds report their end through onEnd, which is how the caller knows to
 * go on.
 */
import type { PointData } from "pixi.js";
import {
	BattleBallisticExtraEnum,
	BattleSpeedEnum,
} from "#core/enum/BattleEnum";
import type { SceneNode } from "#engine/SceneNode";
import { tween } from "#engine/Tween";
import { app } from "#framework/app";
import type { Army } from "./army/Army";
import { addEffect, effectRow, placementOf } from "./effects";
import { replaySettings } from "./replaySettings";

const FULL_SCENE_SPEED = 0.8;

/** Effects over the whole battlefield. When the player has switched effects off, each ends at once. */
export class FieldEffects {
	constructor(private readonly layer: SceneNode) {}

	/** Where an army's slot lies. */
	homeOf({ node }: Army): PointData {
		// The army may have stepped out of its slot. Its own position taken backwards is the
		// slot's origin: an army at (30, 10) asks for its local point (-30, -10).
		return this.layer.fromWorld(node.toWorld({ x: -node.x, y: -node.y }));
	}

	fullScene(name: string, onEnd?: () => void, isMirrored = false): void {
		if (!replaySettings.IS_EFFECT) {
			// Runs before this method returns, so a caller must be ready for an end that comes
			// during the call.
			onEnd?.();
			return;
		}
		const row = effectRow(name);
		const place = placementOf(row);
		const effect = addEffect(this.layer, name, {
			...place,
			y: Number(row?.Top) ? app.ui.realHeight / 2 - place.y : place.y,
			scaleX: isMirrored ? -place.scaleX : place.scaleX,
		});
		effect.sample = BattleSpeedEnum.BUFF_SAMPLE_NORMAL;
		effect.speed *= FULL_SCENE_SPEED;
		effect.onFinish(onEnd ?? null);
	}

	/** Lets a shot fly from the front of one army to the middle of another. */
	projectile(
		name: string,
		[from, to]: readonly [Army, Army],
		isMirrored: boolean,
		onEnd: () => void,
	): void {
		if (!replaySettings.IS_EFFECT) {
			onEnd();
			return;
		}
		const { FLIGHT } = BattleBallisticExtraEnum;
		const row = effectRow(name, FLIGHT);
		// An offset that is missing or not a number counts as 0.
		const moved = ({ x, y }: PointData, right?: number, up?: number) => ({
			x: x + (Number(right) || 0),
			y: y + (Number(up) || 0),
		});
		// Half a width towards the enemy: with facing 1 and width 200, the front is 100 to the
		// right of the slot.
		const front = moved(this.homeOf(from), (from.facing * from.node.width) / 2);
		const start = moved(front, row?.flyStartX, row?.flyStartY);
		const end = moved(this.homeOf(to), row?.flyEndX, row?.flyEndY);
		const [right, up] = [end.x - start.x, end.y - start.y];
		const shot = addEffect(this.layer, name + FLIGHT, {
			...start,
			scaleX: isMirrored ? -1 : 1,
		});
		// The flight lasts as long as the distance asks, so the picture repeats until the tween
		// removes it.
		shot.loop = true;
		// The angle stays within a quarter turn, so a shot to the left isn't turned upside down.
		// With right at 0 the divisor is 1, which avoids 0 / 0.
		shot.node.rotation = Math.atan(up / (right || 1));
		tween(shot.node)
			.to(Math.hypot(right, up) / replaySettings.SKILL_SHOT_SPEED, end)
			.call(() => {
				shot.node.destroy();
				onEnd();
			})
			.start();
	}

	clear(): void {
		this.layer.clear();
	}
}
