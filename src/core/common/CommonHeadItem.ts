/*
 * Shows one resource as an icon with its amount, and opens the view of its sources on a tap. The
 * owner calls initData to choose the resource, then updateResVal whenever the amount may have
 * changed, as nothing here listens for changes.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { TypeXmlEnum } from "#core/enum/TypeXmlEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { chipAmount } from "#core/look/amounts";
import { MinGameCtl } from "#core/mini_game/MinGameCtl";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { Goods } from "#utils/Goods";
import { Pictures } from "#utils/Pictures";
import { openView } from "#utils/ui";

/** The role's amount of one resource; a tap tells where more is to be had. */
export class CommonHeadItem extends Component {
	private type: number = Kind.EMPTY;
	private touchable = true;

	override onAdd(): void {
		this.node.onTouch("end", () => this.openSources());
	}

	initData(type: number): void {
		this.type = type;
		this.node.need("add_icon").active = this.hasSources;
		this.node.part("res_icon", Sprite).path = `images/common/icon/res_${type}`;
		this.updateResVal();
	}

	updateResVal(): void {
		const amount = Goods.getResourceNum(this.type);
		this.node.part("res_value", Label).text = chipAmount(amount);
	}

	setTouchEnabel(flag: boolean): void {
		this.touchable = flag;
		// Only greys the icon; whether it is visible was settled in initData.
		Pictures.setGray(this.node.need("add_icon"), !flag);
	}

	/** Mini-game hosts sell gold in their own way. */
	private get hasSources(): boolean {
		const isHostGold =
			this.type === Kind.GOLD && MinGameCtl.instance.isMiniGame;
		const row = app.staticData.types.getTypeInfoById(
			this.type,
			TypeXmlEnum.COST,
		);
		// Needs a forward entry in the resource's row; a missing row counts as no sources. Gold in
		// a mini-game has none, even with such an entry.
		return Boolean(row?.forward) && !isHostGold;
	}

	private openSources(): void {
		if (this.touchable && this.hasSources) openView(V.RES_WAY_VIEW, this.type);
	}
}
