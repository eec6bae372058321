/*
 * Fills a dialog with the rewards of a level box and gives it one button that asks the server to
 * open a single box. One comparison of the role's level with `needLvl` decides the text, its color
 * and whether the button can be pressed, so the three agree.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import type { CommonDialogView } from "#core/common/CommonDialogView";
import { GoodsRow } from "#core/common/GoodsRow";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { describeRewards } from "#utils/describeRewards";
import { ItemDialog } from "./ItemDialog";

/** Shows what a level box holds, and opens it once the role has that level. */
export class GiftBoxView extends ItemDialog {
	override init(dialog: CommonDialogView, box: EquipmentData): void {
		// Equality counts: with `needLvl` 30, level 30 gets the description and a live button,
		// level 29 the level notice and a dead one.
		const isDue = app.role.level >= box.needLvl;
		this.node.part("rewards", GoodsRow).show(describeRewards(box.rewards));
		this.node.part("desc", Label).setFields({
			text: isDue ? box.description : lang("bug.other17", box.needLvl),
			color: isDue ? colors.body : colors.shortage,
		});
		this.frame(dialog, box, lang("dialog.achievement.get"), () =>
			this.use(() => send(P.C_2_S_USE_CHEST, { ep_db_id: box.dbId, num: 1 })),
		);
		dialog.confirmInteractable = isDue;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.OPEN_GIFT_BOX]: GiftBoxView;
	}
}
