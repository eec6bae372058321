import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { SUDDEN_FLIGHT_TYPE } from "#core/enum/GeneralEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ChangeRow } from "#core/look/ChangeRow";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { NumberPicker } from "#core/look/NumberPicker";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, onGoodsChange, receiveOwn } from "#core/view/subscriptions";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { reincarnationsAt } from "#rules/generalRules";
import { canPay } from "#utils/price";
import { spend } from "#utils/spend";
import { fly, meritPrice, whyNoFlight } from "./drillRules";

/** Raises a general by several levels at once, for merit. */
export class GeneralRapidDrillPopView extends PopView {
	override init(general: GeneralData): void {
		const body = this.node.need("bg/body");
		const picker = body.part("amount/picker", NumberPicker);
		const buttons = body.part("buttons", ConfirmRow);
		const price = (levels = picker.value) => meritPrice(general, levels);
		const draw = () => {
			const { level, reincarnation_times: times } = general;
			const next = level + picker.value;
			const reached = reincarnationsAt(next);
			body.part("who/level", ChangeRow).show(level, next > level ? next : "");
			body
				.part("who/reincarnations", ChangeRow)
				.show(times, reached > times ? reached : "");
			body.part("cost/price", GoodsLine).showPrice(price());
			buttons.confirm.isReady = !whyNoFlight(general) && canPay(price());
		};
		body.part("who/head", GeneralHead).show(general);
		const refresh = () => {
			// He may have caught up with his lord, or his lord have risen.
			picker.setBounds(1, app.role.level - general.level);
			draw();
		};
		picker.onChange(draw);
		picker.leadToMost(body.part("amount/btnMax", PushButton), () => {
			let levels = picker.max;
			while (levels > 1 && !canPay(price(levels))) levels--;
			picker.value = levels;
			draw();
		});
		buttons.onConfirm(() => {
			const levels = picker.value;
			spend(
				() =>
					whyNoFlight(general) ?? {
						price: price(levels),
						target: general.id,
						run: () => fly(general, SUDDEN_FLIGHT_TYPE.GESTE, levels),
					},
			);
		});
		onGoodsChange(this, refresh);
		listen(this, EventEnum.GENERAL_UPDATE, refresh);
		receiveOwn(this, P.S_2_C_SUDDLEN_RES, ({ general_id }) => {
			if (general_id === general.id) this.disposeSelf();
		});
		refresh();
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_RAPID_DRILL_VIEW]: GeneralRapidDrillPopView;
	}
}
