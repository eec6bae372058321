import type { SingleReward } from "#cache/emperor_edict/PassLevels";
import { passGoods } from "#cache/emperor_edict/passGoods";
import { GoodsItem } from "#core/common/GoodsItem";
import { ACTIVITY_TYPE } from "#core/enum/TypeEnum";
import { PopView } from "#core/view/PopView";
import { DataScrollList } from "#engine/DataScrollList";
import { app } from "#framework/app";
import { onNewRules } from "#modules/activity/watchRules";
import type { CostInfoData } from "#utils/CostInfoData";

/** All that one line brings up to the highest level that has a row. */
export function goodsOfLine(
	line: ReadonlyMap<number, readonly SingleReward[]>,
): CostInfoData[] {
	return passGoods(
		[...line].flatMap(([level, rewards]) => (level > 0 ? rewards : [])),
	);
}

/** The rewards of both lines of the pass, added up. */
export class EmperorEdictPreviewView extends PopView {
	override onLoad(): void {
		onNewRules(this, ACTIVITY_TYPE.PASSPORT, () => this.draw());
		this.draw();
	}

	private draw(): void {
		const { oRewards, sRewards } = app.role.emperorEdict.levels;
		this.node
			.part("bg/body/ordinary", DataScrollList)
			.of(GoodsItem)
			.setData(goodsOfLine(oRewards));
		this.node
			.part("bg/body/senior", DataScrollList)
			.of(GoodsItem)
			.setData(goodsOfLine(sRewards));
	}
}
