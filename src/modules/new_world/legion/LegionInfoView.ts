import { legionIcon } from "#cache/new_world/NewWorldLegionData";
import { EventEnum } from "#core/enum/EventEnum";
import { NEW_WORLD_LEGION_POS } from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { shortAmount } from "#core/look/amounts";
import { keepAsking } from "#core/view/keepAsking";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { cityIcon, cityName, countryName } from "#modules/new_world/places";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { MOST_NOTICES } from "#rules/seasonRules";
import { largePlace } from "#utils/largePlace";
import { openView } from "#utils/ui";

const POSTS: Readonly<Record<number, string>> = {
	[NEW_WORLD_LEGION_POS.COMMON]: "团员",
	[NEW_WORLD_LEGION_POS.LEADER]: "军团长",
	[NEW_WORLD_LEGION_POS.SUB_LEADER]: "副军团长",
};

const load = () => send(P.C_2_S_NEWWORLD_LEGION_DETAILINFO, {});

/** The role's own legion; its leader recruits and chooses the flag. */
export class LegionInfoView extends ViewBase {
	override onLoad(): void {
		const choose = (flag: number) =>
			send(P.C_2_S_NEWWORLD_EDIT_LEGION_LOGO, { flag });
		this.node
			.part("body/own/panel/orders/btn_recruit", Button)
			.onClick(() => openView(V.NEW_WORLD_LEGION_RECRUIT));
		this.node
			.part("body/own/panel/orders/btn_flag", Button)
			.onClick(() =>
				openView(
					V.NEW_WORLD_CHANGE_ICON_VIEW,
					choose,
					app.role.legion.legionDetailInfo?.flag,
				),
			);
		listen(this, EventEnum.NEW_WORLD_LEGION_INFO_UPDATE, () => this.draw());
		listen(this, EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, () => this.draw());
		keepAsking(this, load);
	}

	override onEnable(): void {
		load();
		this.draw();
	}

	private draw(): void {
		const { node } = this;
		const {
			legionDetailInfo: info,
			isInLegion,
			contribution,
		} = app.role.legion;
		node.need("body/own").active = isInLegion && !!info;
		node.need("body/none").active = !isInLegion;
		if (!info || !isInLegion) return;
		const facts = {
			country: countryName(info.country_id),
			level: info.level,
			members: info.member_num,
			city: cityName(info.city_id),
			post: POSTS[info.position] ?? "",
			contribution: shortAmount(contribution),
			notices: `${MOST_NOTICES - info.recruit_num}/${MOST_NOTICES}`,
		};
		for (const [name, fact] of Object.entries(facts))
			node.part(`body/own/panel/facts/${name}/value`, Label).text = fact;
		node.part("body/own/scene/name", Label).text = info.legion_name;
		node.part("body/own/scene/flag", Sprite).path = largePlace(
			legionIcon(info.flag),
		);
		node.part("body/own/scene/city", Sprite).path = largePlace(
			cityIcon(info.city_id),
		);
		node.need("body/own/panel/orders").active =
			info.position === NEW_WORLD_LEGION_POS.LEADER;
	}
}
