/*
 * Lets the player pick a number of exchanges and sends the request for materials or stones.
 * `count` reads the stock anew and sets the limit, `describe` words the cost, and both decide
 * whether the button is ready. They run again when goods or the number change.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import { onGoodsChange } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";
import { drawSide, type ExchangeRow, rateText, sidesOf } from "./exchangeSides";

/** Asks how many times an exchange of the businessman shall be made, and sends it. */
export class ExchangeView extends PopView {
	override init(record: ExchangeRow, isStones: boolean): void {
		const body = this.node.need("bg/body");
		const picker = body.part("number/picker", NumberPicker);
		// What it shows as owned is out of date if the exchange was made.
		const request = new SingleRequest(this, () => this.disposeSelf());
		// Only the names are taken from these sides; `count` reads the amounts again, since they
		// change while the window is open.
		const [left, right] = sidesOf(record, isStones);
		const button = body.part("buttons", ConfirmRow).confirm;
		const describe = () => {
			const names = [left?.info.name ?? "", right?.info.name ?? ""] as const;
			const times = picker.value;
			body.part("tip", Label).text = lang(
				"material.exchange.text5",
				times * record.scale,
				names[0],
				times,
				names[1],
			);
			button.isReady = times > 0;
		};
		const count = () => {
			const [given, received] = sidesOf(record, isStones);
			drawSide(body.need("sides/left"), given);
			drawSide(body.need("sides/right"), received);
			// Only whole exchanges count: 7 owned at 3:1 allow 2, and fewer than 3 allow none.
			picker.max = Math.floor((given?.owned ?? 0) / record.scale);
			// Until the player has chosen a number, the line asks for one.
			if (picker.value) describe();
			else button.isReady = false;
		};
		body.part("sides/rate", Label).text = rateText(record);
		picker.value = 0;
		picker.onChange(describe);
		onGoodsChange(this, count);
		picker.leadToMost(body.part("number/btn_max", PushButton));
		body.part("buttons", ConfirmRow).onConfirm(() => {
			const id = isStones
				? P.C_2_S_EXCHANGES_DEITYSTONES
				: P.C_2_S_EPIPHANY_MATERIAL_EXCHANGE;
			const num = picker.value;
			// Without a number, the warning depends on the limit: with a limit above 0 the player
			// has yet to choose, with 0 the goods don't suffice.
			if (num)
				spend(() => ({
					target: [record.ident, num].join(),
					// The number is fixed at the press, so the request matches the target that
					// `spend` was given.
					run: () => request.send(id, { id: record.ident, num }),
				}));
			else warn(picker.max ? "请选择兑换数量" : `${left?.info.name ?? ""}不足`);
		});
		// Draws both sides and sets the limit at once, without waiting for a change of goods.
		count();
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.EXCHANGE_VIEW]: ExchangeView;
	}
}
