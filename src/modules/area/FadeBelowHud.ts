import { CommonConfig } from "#core/config/CommonConfig";
import { Component } from "#engine/Component";
import { MathUtil } from "#utils/MathUtil";

/** From the lower edge of the screen: where a name is gone, and where it is whole. */
const GONE = 45;
const WHOLE = 75;

/** Fades a name on a map before it runs into the captions of the HUD's buttons. */
export class FadeBelowHud extends Component {
	override update(): void {
		const { y } = this.node.toWorld({ x: 0, y: 0 });
		const part = MathUtil.clamp((y - GONE) / (WHOLE - GONE), 0, 1);
		this.node.alpha = CommonConfig.IS_EYE ? part : 1;
	}
}
