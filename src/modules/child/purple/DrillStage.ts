import { MavoPath } from "#config/MavoPath";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Pictures } from "#utils/Pictures";

/** Seconds between the beginning of a drill and its end. */
const PAUSE = 0.5;

/** Plays how a child is drilled: the beginning, then the end together with the success. */
export class DrillStage extends Component {
	play(files: readonly [string, string, string]): void {
		const { node } = this;
		const effect = (name: string) => node.part(name, EffectNode);
		const [first, last, success] = files.map(
			(file) => MavoPath.EFFECT_UI_CHILD + file,
		) as [string, string, string];
		node.active = true;
		for (const part of node.nodes) part.active = false;
		effect("first").onFinish(() =>
			this.scheduleOnce(() => {
				Pictures.playAsyncAni(effect("last"), last, () => {
					effect("first").node.active = false;
				});
				Pictures.playAsyncAni(effect("success"), success);
			}, PAUSE),
		);
		effect("last").onFinish(() => {
			node.active = false;
		});
		Pictures.playAsyncAni(effect("first"), first);
	}
}
