/*
 * Plays a greeting as a chain of tweens and hears no tap on its mask until the chain is through.
 * After loading, role and bg stay hidden until whenShown calls enter. Once bg has arrived, enter
 * starts stamp for the icon and write for the two lines side by side. The handler that stamp adds
 * last leads to close, which moves the tutorial on and disposes of the view.
 */
import { ViewEnum } from "#core/enum/ViewModule";
import { ViewBase } from "#core/view/ViewBase";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { ease, tween } from "#engine/Tween";
import { onTap } from "#engine/tap";
import { app } from "#framework/app";
import { whenShown } from "#utils/whenShown";

const TEXT_FROM = -160;

/** A hero of the player's country bids him welcome. */
export class GuideEnterCtl extends ViewBase {
	override viewType: ViewEnum = ViewEnum.GUIDE;

	override onLoad(): void {
		for (const name of ["role", "bg"]) this.node.need(name).active = false;
		whenShown(this, this.node.all(Sprite), () => this.enter());
	}

	private enter(): void {
		const { realWidth } = app.ui;
		const [role, bg] = [this.node.need("role"), this.node.need("bg")];
		const [first, second] = [bg.need("textBg1"), bg.need("textBg2")];
		// Read before both nodes are moved aside, since the tweens must bring them back to exactly
		// here.
		const places = { role: role.x, bg: bg.x };
		const icon = bg.need("icon");
		role.active = bg.active = true;
		for (const node of [role, bg, bg.need("hintText"), first, second, icon])
			node.opacity = 0;
		role.x = -realWidth / 2;
		bg.x = -realWidth / 3;
		icon.scale.set(2);
		for (const line of [first, second]) line.need("text").x = TEXT_FROM;

		// Goes 80 beyond its place and settles back within 0.1 s.
		tween(role)
			.to(0.3, { opacity: 255, x: places.role + 80 }, ease.sineOut)
			.to(0.1, { x: places.role })
			.start();
		tween(bg)
			.delay(0.1)
			.to(0.3, { opacity: 255, x: places.bg }, ease.sineOut)
			.call(() => {
				tween(bg.need("hintText")).to(0.3, { opacity: 255 }).start();
				this.stamp(icon);
				this.write(first, 0, 0.2);
				this.write(second, 0.05, 0.1);
			})
			.start();
	}

	/** The country's name comes down; only then may the player go on. */
	private stamp(icon: SceneNode): void {
		// 0.2 + 0.2 + 0.05 s: the mask hears taps 0.45 s after bg has arrived.
		tween(icon)
			.delay(0.2)
			.to(0.2, { scale: 0.9, opacity: 255 }, ease.sineOut)
			.to(0.05, { scale: 1 })
			.call(() => onTap(this.node.need("mask"), () => this.close()))
			.start();
	}

	private write(line: SceneNode, delay: number, fade: number): void {
		tween(line).to(fade, { opacity: 255 }).start();
		tween(line.need("text"))
			.delay(delay)
			.to(0.2, { x: 20 }, ease.sineOut)
			.to(0.05, { x: 0 })
			.start();
	}

	private close(): void {
		app.guide.doNextGuide();
		this.disposeSelf();
	}
}
