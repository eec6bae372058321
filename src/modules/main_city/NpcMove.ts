import { NpcDirect } from "#core/enum/BuildEnum";
import { ScaleDrag } from "#core/view/ScaleDrag";
import { Component } from "#engine/Component";
import type { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { tween } from "#engine/Tween";

interface Spot {
	readonly x: number;
	readonly y: number;
}

/** Units of the map in a second. */
const PACE = 22;
/** Seconds for which somebody rests at both ends of the way. */
const REST = 4;

/** Somebody who walks to and fro on a map, may speak at the ends of the way, and may be spoken to. */
export class NpcMove extends Component {
	/** What a tap does. */
	callback: (() => void) | null = null;
	/** What is said at the end of the way that lies nearer to the map's middle: menus may hide the other one. */
	tipsCallback: (() => string) | null = null;

	private readonly path: Spot[] = [];
	private readonly looks = new Map<NpcDirect, SceneNode>();
	private at = 0;
	private step = 1;

	get isSpeaking(): boolean {
		return this.node.need("tips").active;
	}

	/** How the person looks from that side. */
	addAnim(direct: NpcDirect, effect: EffectNode): void {
		this.looks.set(direct, effect.node);
		effect.node.active = false;
		this.node.need("body").addChild(effect.node);
	}

	/** Lengthens the way; the person stands at the first point. */
	addPath(point: Spot): void {
		if (!this.path.length) this.node.position.copyFrom(point);
		this.path.push(point);
	}

	/** Sets out, and goes on for good. */
	toNextPoint(): void {
		if (!this.path[this.at + this.step]) this.step = -this.step;
		const [from, to] = [this.path[this.at], this.path[this.at + this.step]];
		if (!from) return;
		this.face(to ? { x: to.x - from.x, y: to.y - from.y } : { x: 0, y: -1 });
		if (!to) return;
		this.at += this.step;
		const isEnd = !this.path[this.at + this.step];
		tween(this.node)
			.to(Math.hypot(to.x - from.x, to.y - from.y) / PACE, to)
			.call(() => isEnd && this.speak())
			.delay(isEnd ? REST : 0)
			.call(() => {
				this.node.need("tips").active = false;
				this.toNextPoint();
			})
			.start();
	}

	override onLoad(): void {
		const map = this.node.getAbove(ScaleDrag);
		this.node.onTouch("end", () => {
			if (!map || map.isAtRest) this.callback?.();
		});
	}

	private face({ x, y }: Spot): void {
		const { UP, DOWN, LEFT, RIGHT } = NpcDirect;
		const aside = x < 0 ? LEFT : RIGHT;
		const isSteep = Math.abs(y) > Math.abs(x);
		const wanted = y > 0 ? UP : isSteep ? DOWN : aside;
		const shown = this.looks.has(wanted) ? wanted : y > 0 ? UP : DOWN;
		for (const [direct, look] of this.looks) look.active = direct === shown;
	}

	private get isNearMiddle(): boolean {
		const [here, there] = [this.path[this.at], this.path.at(this.at ? 0 : -1)];
		return !!here && !!there && fromMiddle(here) <= fromMiddle(there);
	}

	/** Turns to the player and says what there is to say. */
	private speak(): void {
		this.face({ x: 0, y: -1 });
		const text = this.isNearMiddle && this.tipsCallback?.();
		if (!text) return;
		const tips = this.node.need("tips");
		const label = tips.part("text", Label);
		label.text = text;
		tips.resize(label.node.width + 32, label.node.height + 18);
		tips.active = true;
	}
}

const fromMiddle = ({ x, y }: Spot) => Math.hypot(x, y);
