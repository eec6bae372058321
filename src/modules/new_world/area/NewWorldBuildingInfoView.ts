import { cityPicture } from "#core/common/LordCity";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { countryName, secondsUntil } from "#modules/new_world/places";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { largePlace } from "#utils/largePlace";
import { type AreaMember, shownCityOf } from "./NewWorldAreaUI";

/** A lord who lives in an area. */
export class NewWorldBuildingInfoView extends PopView {
	override init(member: AreaMember, country: number): void {
		const { node } = this;
		const city = shownCityOf(member, country);
		node.part("bg", PopupFrame).title = member.name;
		node.part("bg/scene/city", Sprite).path = largePlace(
			`${cityPicture(city)}_1`,
		);
		node.part("bg/facts/country/value", Label).text = countryName(country);
		node.part("bg/facts/level/value", Label).text = member.level;
		node.part("bg/facts/server/value", Label).text =
			member.server_name || app.role.peers.peerName;
		node.part("bg/facts/flag/value", Label).text = member.flag_name;
		node.part("bg/facts/attacks/value", Label).text = member.attack_val;
		const drawProtection = () => {
			const left = secondsUntil(member.protect_time);
			node.part("bg/facts/protection/value", Label).text =
				left > 0 ? DateTimeUtil.downTime(left) : "无";
		};
		drawProtection();
		this.schedule(drawProtection, 1);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_BUILDING_INFO_VIEW]: NewWorldBuildingInfoView;
	}
}
