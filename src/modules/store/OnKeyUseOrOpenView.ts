/*
 * Sets one dialog up for two uses of a stack, selling and opening, with `op` choosing the texts,
 * the gain line and the request. The quantity box supplies the count, and the inherited `use`
 * wraps the sending.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import type { CommonDialogView } from "#core/common/CommonDialogView";
import { GoodsLine } from "#core/common/GoodsLine";
import { OpTypeEnum } from "#core/enum/StoreEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { Label } from "#engine/Label";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Goods } from "#utils/Goods";
import { asGoods } from "./GoodsDetail";
import { ItemDialog } from "./ItemDialog";
import { QuantityBox } from "./QuantityBox";
import { checkRoomForSilver, sendSale } from "./storeActions";

/** Asks how many pieces of a stack to sell or to open. */
export class OnKeyUseOrOpenView extends ItemDialog {
	override init(
		dialog: CommonDialogView,
		item: EquipmentData,
		op: OpTypeEnum,
	): void {
		const isSale = op === OpTypeEnum.SALE;
		const box = this.node.part("quantity", QuantityBox);
		const { type, num: price } = item.getSellReward();
		this.node.part("desc", Label).text = isSale ? "" : item.description;
		this.node.need("gain").active = isSale;
		// `show` calls back at once, so the gain is filled in before the player touches the
		// picker. `price` is for one piece: at 50 each, picking 3 shows 150.
		box.show(asGoods(item), (num) =>
			this.node
				.part("gain/goods", GoodsLine)
				.show([Goods.getCostInfo(type, price * num)]),
		);
		this.frame(dialog, item, isSale ? "#128#" : "#130#", () => {
			// Read when the button is pressed, so the count sent is the one picked last.
			const num = box.value;
			if (!isSale)
				this.use(() => send(P.C_2_S_USE_CHEST, { ep_db_id: item.dbId, num }));
			else if (checkRoomForSilver(price * num))
				this.use(() => sendSale(item, num));
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.ONE_USE_OR_OPEN_VIEW]: OnKeyUseOrOpenView;
	}
}
