import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { Goods } from "#utils/Goods";
import { openView } from "#utils/ui";
import { SoulColumn, type SoulValues } from "./SoulColumn";

/** The five souls, and the way to pour weapon soul into them. */
export class TowerWeaponSoulPopView extends PopView {
	override onLoad(): void {
		this.node
			.part("bg/body/foot/btn_inject", Button)
			.onClick(() => openView(V.TOWER_INJECT_SOUL_VIEW));
		listen(this, EventEnum.GENERAL_SOUL_UPDATE, (souls) => this.draw(souls));
		listen(this, EventEnum.TOWER_SOUL_RESET_BACK, (souls) => this.draw(souls));
		onGoodsChange(this, () => this.drawStock());
		this.draw(app.role.general.generalSoul);
		this.drawStock();
	}

	private draw(souls: SoulValues | undefined): void {
		for (const column of this.node.all(SoulColumn)) column.show(souls);
	}

	private drawStock(): void {
		this.node
			.part("bg/body/foot/stock", GoodsLine)
			.show([Goods.getCostInfo(Kind.SOULWILL, app.role.weaponSoul)]);
	}
}
