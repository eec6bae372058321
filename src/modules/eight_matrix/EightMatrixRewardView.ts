/*
 * Lists the rewards of the wheel: a card for each sector with the goods of its cells and its extra
 * reward, and one line for the great reward. It redraws when the activity's rules change or
 * followLevels calls back.
 */
import {
	cellRewards,
	greatRewards,
	sectorRewards,
} from "#cache/activity/matrixRules";
import { GoodsLine } from "#core/common/GoodsLine";
import { GoodsRow } from "#core/common/GoodsRow";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { PopView } from "#core/view/PopView";
import { followLevels } from "#core/view/subscriptions";
import { onNewRules } from "#modules/activity/watchRules";

/** What each sector of the wheel holds, and what the full board brings. */
export class EightMatrixRewardView extends PopView {
	override onLoad(): void {
		onNewRules(this, ACTIVITY_TYPE.EIGHT_MATRIX, () => this.draw());
		followLevels(this, () => this.draw());
	}

	private draw(): void {
		for (const [i, card] of this.node.need("bg/body/sectors").nodes.entries()) {
			// Cells are numbered from 1, two to a sector: card 0 takes cells 1 and 2, card 7 takes
			// 15 and 16.
			const cells = [...cellRewards(2 * i + 1), ...cellRewards(2 * i + 2)];
			card.part("cells", GoodsRow).show(cells);
			card.part("extra", GoodsRow).show(sectorRewards(i + 1));
		}
		this.node.part("bg/body/great/goods", GoodsLine).show(greatRewards());
	}
}
