import { SingleRequest } from "#core/view/SingleRequest";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import { Protocol } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { maySlotBeBought, slotPrice } from "#utils/generalRules";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";

/** Ends a list of generals, and sells room for more of them. */
export class GeneralHeadAddItem extends Button {
	private readonly buying = new SingleRequest(this);

	override onLoad(): void {
		this.onClick(() => buySlots(this.buying));
		receive(this, Protocol.S_2_C_ADD_GENERAL_NUMS, () =>
			this.buying.answered(),
		);
	}
}

function buySlots(buying: SingleRequest): void {
	const { general } = app.role;
	const { ownOfficer } = app.staticData.prestigeConfig;
	if (!maySlotBeBought(ownOfficer?.ident)) {
		warn(lang("general.generallist.text4"));
		return;
	}
	const price = slotPrice(general.getGenralMaxNum());
	spend({
		price,
		refusal: lang("general.generallist.text2", price),
		question: lang("general.addpos.1", price),
		run: () => buying.run(() => send(Protocol.C_2_S_ADD_GENERAL_NUMS, {})),
	});
}
