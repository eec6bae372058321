/*
 * Shows the souls with their levels and the weapon soul in stock, and opens the popup for pouring.
 * It draws once from the role's data while loading, then again when either soul event brings new
 * values. The stock is drawn apart from the souls, on changes of goods.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { Goods } from "#utils/Goods";
import { openView, warn } from "#utils/ui";
import { SoulColumn, type SoulValues } from "./SoulColumn";

/** The five souls, and the way to pour weapon soul into them. */
export class TowerWeaponSoulPopView extends PopView {
	override onLoad(): void {
		const { inject } = this;
		inject.onClick(() => {
			// isReady is false only when each soul is at its highest level, which is why the
			// warning can name that as the reason.
			if (inject.isReady) openView(V.TOWER_INJECT_SOUL_VIEW);
			else warn("五魂皆已满级");
		});
		listen(this, EventEnum.GENERAL_SOUL_UPDATE, (souls) => this.draw(souls));
		// Sent by the pouring popup once the server has answered, so this view underneath follows
		// at once.
		listen(this, EventEnum.TOWER_SOUL_RESET_BACK, (souls) => this.draw(souls));
		onGoodsChange(this, () => this.drawStock());
		this.draw(app.role.general.generalSoul);
		this.drawStock();
	}

	private get inject(): PushButton {
		return this.node.part("bg/body/foot/btn_inject", PushButton);
	}

	private draw(souls: SoulValues | undefined): void {
		const columns = this.node.all(SoulColumn);
		for (const column of columns) column.show(souls);
		// Must come after the loop, since show is what sets isFull. One soul below its highest
		// level is enough to keep pouring open.
		this.inject.isReady = columns.some(({ isFull }) => !isFull);
	}

	private drawStock(): void {
		this.node
			.part("bg/body/foot/stock", GoodsLine)
			.show([Goods.getCostInfo(Kind.SOULWILL, app.role.weaponSoul)]);
	}
}
