/*
 * Asks how many pieces of a drawing to sell and sends the sale to the server. `init` fills the
 * window for one drawing type and ties the text about the yield to the quantity box. Confirming
 * only sends the request; the window closes when the server's answer arrives.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { PopView } from "#core/view/PopView";
import { receiveOwn } from "#core/view/subscriptions";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { drawingName } from "#modules/general/weapon/roleWeapons";
import { QuantityBox } from "#modules/store/QuantityBox";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { STONES_A_PIECE } from "#rules/weaponRules";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { StringUtil } from "#utils/StringUtil";
import { spend } from "#utils/spend";
import { pieceLook } from "./weaponMaterials";

/** Sells pieces of a drawing for weapon stones. */
export class EquipmentWeaponDecomposeUI extends PopView {
	override init({
		type,
		num,
	}: {
		readonly type: number;
		readonly num: number;
	}): void {
		const body = this.node.need("bg/body");
		const quantity = body.part("quantity", QuantityBox);
		const look = pieceLook(type);
		const piece = Goods.getCostInfoNew(Kind.EX_DRAWING, type, num);
		piece.color = app.staticData.types.getQualityColor(look.quality);
		// The text is rebuilt from the amount passed in: 3 pieces promise three times
		// `STONES_A_PIECE`.
		quantity.show(piece, (amount) => {
			body.part("info", RichText).text = lang(
				"exWeapon.decompose.text0",
				StringUtil.rich(`${drawingName(type)}*${amount}`, colors.title),
				STONES_A_PIECE * amount,
			);
		});
		quantity.node.part("cell", ItemCell).setFields({ ...look, level: "碎片" });
		body.part("buttons", ConfirmRow).onConfirm(() => {
			// Read on confirming, so it is the amount chosen by then. It hides the outer `num`,
			// the number the window was opened with.
			const { value: num } = quantity;
			// The target names the drawing type but not the amount.
			spend(() => ({
				target: `selling weapons ${type}`,
				run: () => send(P.C_2_S_EXCLUSIVE_WEAPON_SELL, { ident: type, num }),
			}));
		});
	}

	override onLoad(): void {
		receiveOwn(this, P.S_2_C_EXCLUSIVE_WEAPON_SELL, () => this.disposeSelf());
	}
}

/**
 * Adds this window to the shared `Views` interface, which ties its key to this class for the type
 * checker and has no effect at run time.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.EQUIP_WEAPON_DECOMPOSE]: EquipmentWeaponDecomposeUI;
	}
}
