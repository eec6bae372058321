/*
 * Ties each tool button, by its node name, to a request, a view or a tab. The two pair buttons
 * share one SingleRequest, while saving goes straight to the messages. Which exchange tab opens is
 * decided at the tap, since the contest may have ceased to be local after loading.
 */
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { onTaps } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { openTabIfAllowed, openView } from "#utils/ui";

/** What a player does in the contest, whichever display is shown. */
export class ToolView extends Component {
	override onLoad(): void {
		const { msg } = app.role.competition;
		const request = new SingleRequest(this);
		onTaps(this.node, {
			save: () => msg.saveReq(),
			own_pair: () => request.follow(() => msg.fightPairReq()),
			cheered_pair: () => request.follow(() => msg.cheerPairReq()),
			heroes: () => openView(V.COMPETITION_HERO_SHOW_VIEW),
			exchange: () =>
				openTabIfAllowed(
					app.role.competition.isLocal
						? MOUDLE_TYPE.COMPETITION_INTEGRAL_EXCHANGE
						: MOUDLE_TYPE.COMPETITION_POINT_EXCHANGE,
				),
		});
	}
}
