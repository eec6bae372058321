import { CommonTips } from "#core/common/CommonTips";
import { TIPS_PATH } from "#core/enum/TipsPathEnum";
import { colors } from "#core/look/colors";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import type { CostInfoData } from "#utils/CostInfoData";
import { goodsText } from "#utils/goodsText";

/** A chest that opens at a threshold of points. */
export interface Chest {
	readonly threshold: number;
	readonly isReached: boolean;
	readonly isTaken: boolean;
	readonly rewards: readonly CostInfoData[];
	readonly claim: () => void;
}

/** A chest on a progress bar. A tap claims it while it is due, and otherwise tells what it holds. */
export class ProgressChest extends Component {
	show({ threshold, isReached, isTaken, rewards, claim }: Chest): void {
		const { node } = this;
		node.part("score", Label).setFields({
			text: threshold,
			color: isReached ? colors.title : colors.quiet,
		});
		node.need("open").active = isReached && isTaken;
		node.need("close").active = !isReached;
		node.need("getStatus").active = isReached && !isTaken;
		node.part("getStatus", Button).onClick(claim);
		for (const name of ["open", "close"]) {
			const tips = node.need(name).ensure(CommonTips);
			tips.pfbFun = () => TIPS_PATH.SIMPLE;
			tips.paramFun = () => [rewards.map((info) => goodsText(info)).join("\n")];
		}
	}
}
