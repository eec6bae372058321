/*
 * Animates the river. At rest it shows the boat's picture at the ship and at the markers of the
 * clouds, over mists and marks that move without end. A sail hides the markers, sends the ship
 * into one cloud, lets the archers shoot, swaps the ship's picture while it is invisible and
 * brings it home, then calls onEnd. The scene does not guard against a second sail during the
 * first, so the caller must start one at a time and call show afterwards to restore the resting
 * picture.
 */
import type { SailRecord } from "#cache/BorrowArrow";
import { MavoPath } from "#config/MavoPath";
import { ActionEnum } from "#core/enum/ActionEnum";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { ease, tween } from "#engine/Tween";
import { Soldier } from "#modules/battle/army/Soldier";
import { squadPictures } from "#modules/battle/army/Squad";

/**
 * The ship, the veils and the gain label share this length, so they stay in step when it changes.
 */
const LEG_SECONDS = 2;
/**
 * Has to cover the whole volley, whose last arrow is down after 0.95 seconds.
 */
const SHOT_SECONDS = 1;
/** Their row in the table of soldiers. */
const ARCHERS = 3;
/**
 * Times are in seconds, the way is the distance along x.
 */
const DRIFT = { pause: 10, seconds: 15, way: 1300 };

/** The river with its three cloud banks, and the boat's way into one of them and back. */
export class BorrowArrowScene extends Component {
	override onLoad(): void {
		for (const cloud of this.clouds) {
			pulse(cloud.need("marker"), 1, 160);
			const mist = cloud.need("mist");
			tween(mist)
				.to(3, { x: 14 }, ease.sineInOut)
				.to(3, { x: -14 }, ease.sineInOut)
				.repeat()
				.start();
		}
		for (const mark of this.node.need("marks").nodes) pulse(mark, 1.4, 255);
		for (const [i, mist] of this.node.need("drifts").nodes.entries()) {
			// Taken before the tween moves the mist, because each round ends by putting it back to
			// these values in zero time. The delay staggers the mists by 10 seconds: 0, 10, 20 and
			// so on.
			const { x, opacity } = mist;
			tween(mist)
				.delay(DRIFT.pause * i)
				.to(DRIFT.seconds, { x: x + DRIFT.way })
				.to(3, { opacity: 0 })
				.to(0, { x, opacity })
				.repeat()
				.start();
		}
	}

	get clouds(): SceneNode[] {
		return this.node.need("clouds").nodes;
	}

	/** Shows the boat of a level at rest, and what a divination has revealed. */
	show(level: number, isDivined: boolean): void {
		// The boat at rest uses the picture with the suffix _1, so level 3 gives ui_boat_3_1. The
		// way home uses ui_boat_3 instead.
		const picture = `${MavoPath.IMAGES_UI}BorrowArrow/ship/ui_boat_${level}_1`;
		this.node.part("ship", Sprite).path = picture;
		this.node.need("marks").active = true;
		for (const cloud of this.clouds) {
			cloud.part("marker", Sprite).path = picture;
			cloud.need("marker").active = true;
			cloud.need("divined").active = isDivined;
		}
	}

	sail(
		{ level: index, addArrowNum }: SailRecord,
		boatLevel: number,
		onEnd: () => void,
	): void {
		const cloud = this.clouds[index];
		// An index without a cloud still has to report the end, since the caller waits for onEnd
		// before it draws again.
		if (!cloud) {
			onEnd();
			return;
		}
		this.node.need("marks").active = false;
		for (const one of this.clouds)
			for (const name of ["marker", "divined"]) one.need(name).active = false;
		this.closeIn(cloud);
		const ship = this.node.need("ship");
		// Read before the tween starts, while the ship is still at its resting place; later it
		// would be a point on the way.
		const home = { x: ship.x, y: ship.y, scale: 1, opacity: 255 };
		// The whole trip takes 5 seconds: 2 out, 1 for the volley and 2 back. The ship fades to
		// nothing on the way in, so the new picture is set unseen.
		tween(ship)
			.to(
				LEG_SECONDS,
				{ x: cloud.x, y: cloud.y, scale: 0.45, opacity: 0 },
				ease.sineInOut,
			)
			.call(() => this.shoot(cloud))
			.delay(SHOT_SECONDS)
			.call(() => {
				ship.ensure(Sprite).path =
					`${MavoPath.IMAGES_UI}BorrowArrow/ship/ui_boat_${boatLevel}`;
				cloud.need("archers").active = false;
				this.showGain(cloud, addArrowNum);
			})
			.to(LEG_SECONDS, home, ease.sineInOut)
			.call(onEnd)
			.start();
	}

	/** Thickens the mist around a cloud until the boat is on its way back. */
	private closeIn({ x, y }: SceneNode): void {
		for (const veil of this.node.need("veils").nodes) {
			const start = { x: veil.x, y: veil.y, opacity: 255 };
			tween(veil)
				.to(0.5, { x: x + 90 * Math.sign(veil.x), y: y - 20 }, ease.sineOut)
				.delay(LEG_SECONDS + SHOT_SECONDS - 0.5)
				.to(LEG_SECONDS, { opacity: 0 })
				.to(0, start)
				.start();
		}
	}

	private shoot(cloud: SceneNode): void {
		const [archer = ""] = squadPictures(ARCHERS);
		cloud.need("archers").active = true;
		for (const soldier of cloud.need("archers").all(Soldier)) {
			soldier.setFilePath(archer);
			soldier.play(ActionEnum.ATTACK);
		}
		for (const [i, arrow] of cloud.need("volley").nodes.entries()) {
			// The volley before left the arrow at 10 and invisible, so it is lifted again for this
			// one.
			arrow.y = 130;
			tween(arrow)
				.delay(0.35 + ((i * 3) % 7) * 0.05)
				.to(0, { opacity: 255 })
				.to(0.3, { y: 10, opacity: 0 }, ease.cubicIn)
				.start();
		}
	}

	private showGain(cloud: SceneNode, arrows: number): void {
		const gain = cloud.part("gain", Label);
		gain.text = `+${arrows}`;
		// The label rose to 50 and faded out at the last gain, so both values are set back before
		// it rises again.
		gain.node.y = 0;
		gain.node.opacity = 255;
		tween(gain.node)
			.to(LEG_SECONDS, { y: 50, opacity: 0 }, ease.cubicIn)
			.start();
	}
}

/**
 * Fades a node down to 40 and up to the given brightness without end; a full round takes twice the
 * seconds.
 */
function pulse(node: SceneNode, seconds: number, brightest: number): void {
	tween(node)
		.to(seconds, { opacity: 40 })
		.to(seconds, { opacity: brightest })
		.repeat()
		.start();
}
