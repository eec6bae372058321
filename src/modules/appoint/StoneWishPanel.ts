import { drawGoods } from "#core/common/drawGoods";
import type { AppointType } from "#core/enum/AppointEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ItemCell } from "#core/look/ItemCell";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { WISH_STONES } from "#rules/drawRules";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { AppointPanel } from "./AppointPanel";

/** A tier whose wish is one of three attribute stones. */
export abstract class StoneWishPanel extends AppointPanel {
	protected abstract override readonly tier: Exclude<
		AppointType,
		typeof AppointType.BT_FINAL
	>;
	/** The wish on show; the server may not have confirmed it yet. */
	protected choice = 0;

	/** The wish that the server has told. */
	protected abstract get kept(): number;

	protected abstract wishName(stone: CostInfoData): string;

	override onLoad(): void {
		super.onLoad();
		listen(this, EventEnum.ON_APPIONT_EXWEAPON_GENERAL_CHANGE, () =>
			this.showKept(),
		);
	}

	protected override refresh(): void {
		super.refresh();
		this.showKept();
	}

	/** Shows a wish that has just been sent. Earlier answers, such as that to a draw, don't know it yet. */
	protected showSent(choice: number): void {
		this.showChoice(choice);
		wishUnderWay()?.afterwards(() => {
			if (this.isValid) this.showKept();
		});
	}

	private showKept(): void {
		if (!wishUnderWay()) this.showChoice(this.kept);
	}

	private showChoice(choice: number): void {
		const wishes = WISH_STONES[this.tier];
		const stones = (wishes[choice] ?? wishes[0]).map((id) =>
			Goods.getCostInfo(Kind.ATTSTONE, id),
		);
		const wished = stones.at(-1);
		if (!wished) return;
		this.choice = choice;
		drawGoods(this.node.part("stand/box", ItemCell), wished);
		this.node.part("stand/wish", Label).text = this.wishName(wished);
		this.drawPreview([Goods.getCostInfo(Kind.ORANGE_JADE, 0), ...stones]);
	}
}

const wishUnderWay = () =>
	Connection.get().requests.underWay(P.C_2_S_EXCLUSIVE_WEAPON_APPOINT);
