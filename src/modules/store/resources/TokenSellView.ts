/*
 * Shows a chosen token with a quantity box, sends the sale once the player confirms, and closes
 * when the server answers for the same ident. The amount sent lives in a local of init, which the
 * confirm handler writes and the answer handler reads.
 */
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { receiveOwn } from "#core/view/subscriptions";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { QuantityBox } from "#modules/store/QuantityBox";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { CostInfoData } from "#utils/CostInfoData";
import { spend } from "#utils/spend";
import { toast } from "#utils/ui";

/** Sells some of a general's keepsakes. */
export class TokenSellView extends PopView {
	override init(token: CostInfoData): void {
		const { ident } = token;
		const box = this.node.part("bg/body/quantity", QuantityBox);
		let sold = 0;
		box.show(token);
		this.node.part("bg/body/desc", RichText).text =
			app.staticData.token.getItemById(ident)?.desc ?? "";
		this.node.part("bg/body/buttons", ConfirmRow).onConfirm(() =>
			spend(() => ({
				target: `selling tokens ${ident}`,
				run: () => {
					// Kept at the moment of sending, so that the toast names what was sent even if
					// the box has changed before the answer comes.
					sold = box.value;
					send(P.C_2_S_GENERAL_EXTRA_TOKEN_SELL, { ident, num: sold });
				},
			})),
		);
		receiveOwn(this, P.S_2_C_GENERAL_EXTRA_TOKEN_SELL, (answer) => {
			// An answer about other tokens must neither close this popup nor be told under this
			// token's name.
			if (answer.ident !== ident) return;
			toast(`已出售${token.name}*${sold}`);
			this.disposeSelf();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.TOKEN_BOX_SELL_VIEW]: TokenSellView;
	}
}
