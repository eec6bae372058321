/*
 * Pairs a fixed list of prizes from redLandOccupyReward with a count of cities that the server
 * supplies. The prizes are set once; only the flag and count are drawn again when the reward event
 * comes.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { EventEnum } from "#core/enum/EventEnum";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { PrizeRow } from "./PrizeRow";
import { countryName } from "./places";

/** How many cities the role's country holds, and what taking one brings. */
export class NewWorldRewardPopView extends PopView {
	override onLoad(): void {
		this.node
			.part("bg/body/list", ShortList)
			.of(PrizeRow)
			.setData(app.staticData.redLandOccupyReward.rows);
		listen(this, EventEnum.NEW_WORLD_GET_CITY_REWARD, () => this.draw());
		send(P.C_2_S_NEWWORLD_REQUEST_OCCUPANCY_CITY_INFO, {});
		// Draws at once with what is already known; until getCityReward is there, the number is
		// left blank.
		this.draw();
	}

	private draw(): void {
		const { countryId, newWorld } = app.role;
		this.node.part("bg/body/held/flag", CountryFlag).country = countryId;
		this.node.part("bg/body/held/count", Label).text =
			`${countryName(countryId)}国现据 ${newWorld.getCityReward?.city_num ?? ""} 城`;
	}
}
