/*
 * Offers a paid repair that leads on to the next layer, or a way to skip the room and go to the
 * final reward. The repair button only sends the request; the window stays until
 * `ON_ANCIENT_REPAIR` arrives, then enters the next layer and closes.
 */
import { PayButton } from "#core/common/PayButton";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import { RichText } from "#engine/RichText";
import { REPAIR_PRICE } from "#rules/ancientRules";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { openView } from "#utils/ui";
import { Encounter } from "./Encounter";
import { enterNextLayer } from "./steps";

/** The secret room behind the last layer. */
export class MeetSecretRoom extends Encounter {
	override onLoad(): void {
		super.onLoad();
		const { msg } = this.state;
		this.node.part("bg/tip", RichText).text = lang(
			"dialog.ancientCity.text24",
			StringUtil.rich(`${REPAIR_PRICE}`, "#feffaa"),
		);
		this.node.part("bg/btn_repair", PayButton).offer(() => ({
			price: REPAIR_PRICE,
			isOnlyNamed: true,
			run: () => msg.once(() => msg.repairReq()),
		}));
		this.onTap("btn_skip", () => {
			// Set before the final reward opens, so that the shared state no longer reports a room
			// the player has passed up.
			this.state.secretRoom = { exists: false };
			openView(V.ANCIENT_CITY_FINAL_REWARD);
			this.disposeSelf();
		});
		listen(this, EventEnum.ON_ANCIENT_REPAIR, () => {
			enterNextLayer();
			this.disposeSelf();
		});
	}
}
