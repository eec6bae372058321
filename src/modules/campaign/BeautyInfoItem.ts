/*
 * Fills a small banner with a confidant's portrait and name, fades it in, and hides it again after
 * about 2.7 seconds.
 */
import { PortraitCell } from "#core/look/PortraitCell";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { ease, stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { picturePath } from "#utils/picturePath";

const RISE = 0.25;
const STAY = 2.2;
const RIM = 5;

/** Shows for a moment which confidant now stands by the army of its cell. */
export class BeautyInfoItem extends Component {
	show(confidant: number): void {
		const row = app.staticData.womenJson.findItem(confidant);
		// An unknown id leaves the banner as it is.
		if (!row) return;
		const { node } = this;
		const head = node.part("head", PortraitCell);
		head.picture = picturePath(row.icon);
		head.quality = RIM;
		node.part("name", Label).text = row.name;
		this.startAnim();
	}

	private startAnim(): void {
		const { node } = this;
		// When a second confidant follows quickly, the older tween would otherwise still run and
		// hide the node too early.
		stopTweens(node);
		node.active = true;
		node.opacity = 0;
		node.scale.set(0.5);
		tween(node)
			.to(RISE, { scale: 1, opacity: 255 }, ease.cubicOut)
			.delay(STAY)
			.to(RISE, { opacity: 0 })
			.call(() => {
				node.active = false;
			})
			.start();
	}
}
