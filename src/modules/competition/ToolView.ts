import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { app } from "#framework/app";
import { openTabIfAllowed, openView } from "#utils/ui";

/** What a player does in the contest, whichever display is shown. */
export class ToolView extends Component {
	override onLoad(): void {
		const { node } = this;
		const { msg } = app.role.competition;
		node.part("button/save", Button).onClick(() => msg.saveReq());
		node.part("button/own_pair", Button).onClick(() => msg.fightPairReq());
		node.part("button/cheered_pair", Button).onClick(() => msg.cheerPairReq());
		node
			.part("button/heroes", Button)
			.onClick(() => openView(V.COMPETITION_HERO_SHOW_VIEW));
		node
			.part("button/exchange", Button)
			.onClick(() =>
				openTabIfAllowed(
					app.role.competition.isLocal
						? MOUDLE_TYPE.COMPETITION_INTEGRAL_EXCHANGE
						: MOUDLE_TYPE.COMPETITION_POINT_EXCHANGE,
				),
			);
	}
}
