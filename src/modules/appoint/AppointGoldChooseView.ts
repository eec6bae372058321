/*
 * Shows the stones of the gold tier as a strip of cards with the present wish picked. On
 * confirmation it sends the picked index, passes it to the panel by an event and closes. The index
 * is a place in WISH_STONES, not a goods id.
 */
import { AppointType } from "#core/enum/AppointEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PopView } from "#core/view/PopView";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { ChoiceStrip } from "#modules/store/ChoiceStrip";
import { WISH_STONES } from "#rules/drawRules";
import { Goods } from "#utils/Goods";

/** Picks the stone that the draws for gold are to bring. */
export class AppointGoldChooseView extends PopView {
	override init(choice = 0): void {
		const strip = this.node.part("bg/body/choices", ChoiceStrip);
		// The third id of an entry is the stone that the panel shows as the wish, so it alone
		// makes the card.
		const cards = WISH_STONES[AppointType.BT_GOLD].map(([, , id]) => {
			const { name, icon, type } = Goods.getCostInfo(Kind.ATTSTONE, id);
			return { name, icon, num: 1, quality: Goods.getQualityByType(type, id) };
		});
		strip.show(cards, choice);
		this.node.part("bg/body/buttons", ConfirmRow).onConfirm(() => {
			// The request goes before the event, because the panel's showSent looks for a wish
			// under way to follow its answer.
			app.role.appoint.appointRewardTypeReq(AppointType.BT_GOLD, strip.picked);
			events.emit(EventEnum.ON_APPIONT_GOLD_CHOOSE, strip.picked);
			this.disposeSelf();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.APPOINT_GOLD_CHOOSE_VIEW]: AppointGoldChooseView;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.ON_APPIONT_GOLD_CHOOSE]: number;
	}
}
