import type { SailRecord } from "#cache/BorrowArrow";
import { MavoPath } from "#config/MavoPath";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { ease, tween } from "#engine/Tween";

const LEG_SECONDS = 2;

/** The river with its three cloud banks, and the boat's way into one of them and back. */
export class BorrowArrowScene extends Component {
	override onLoad(): void {
		for (const cloud of this.clouds) {
			tween(cloud.need("marker"))
				.to(1, { opacity: 40 })
				.to(1, { opacity: 160 })
				.repeat()
				.start();
			const mist = cloud.need("mist");
			tween(mist)
				.to(3, { x: 14 }, ease.sineInOut)
				.to(3, { x: -14 }, ease.sineInOut)
				.repeat()
				.start();
		}
	}

	get clouds(): SceneNode[] {
		return this.node.need("clouds").nodes;
	}

	/** Shows the boat of a level at rest, and what a divination has revealed. */
	show(level: number, isDivined: boolean): void {
		const picture = `${MavoPath.IMAGES_UI}BorrowArrow/ship/ui_boat_${level}_1`;
		this.node.part("ship", Sprite).path = picture;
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
		if (!cloud) {
			onEnd();
			return;
		}
		for (const one of this.clouds)
			for (const name of ["marker", "divined"]) one.need(name).active = false;
		const ship = this.node.need("ship");
		const home = { x: ship.x, y: ship.y, scale: 1, opacity: 255 };
		tween(ship)
			.to(
				LEG_SECONDS,
				{ x: cloud.x, y: cloud.y, scale: 0.45, opacity: 0 },
				ease.sineInOut,
			)
			.call(() => this.shoot(cloud))
			.delay(0.6)
			.call(() => {
				ship.ensure(Sprite).path =
					`${MavoPath.IMAGES_UI}BorrowArrow/ship/ui_boat_${boatLevel}`;
				this.showGain(cloud, addArrowNum);
			})
			.to(LEG_SECONDS, home, ease.sineInOut)
			.call(onEnd)
			.start();
	}

	private shoot(cloud: SceneNode): void {
		for (const [i, arrow] of cloud.need("volley").nodes.entries()) {
			arrow.y = 130;
			tween(arrow)
				.delay(((i * 3) % 7) * 0.05)
				.to(0, { opacity: 255 })
				.to(0.3, { y: 10, opacity: 0 }, ease.cubicIn)
				.start();
		}
	}

	private showGain(cloud: SceneNode, arrows: number): void {
		const gain = cloud.part("gain", Label);
		gain.text = `+${arrows}`;
		gain.node.y = 0;
		gain.node.opacity = 255;
		tween(gain.node)
			.to(LEG_SECONDS, { y: 50, opacity: 0 }, ease.cubicIn)
			.start();
	}
}
