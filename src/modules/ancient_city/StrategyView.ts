/*
 * Lists the lords who have beaten the troop of the present layer, with a button on each row to
 * replay that battle. The view requests the guides when it loads and fills the list when
 * `ON_ANCIENT_GUIDES` brings them. An answer without guides shows the `empty` node.
 */
import type { AncientGuide } from "#cache/ancient_city/AncientCityMsg";
import { EventEnum } from "#core/enum/EventEnum";
import { ShortList } from "#core/look/ShortList";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { Encounter } from "./Encounter";

/** A lord who has beaten the troop. */
export class StrategyRow extends ListItem<AncientGuide> {
	override setData({ name, level, power, report_id }: AncientGuide): void {
		const { node } = this;
		node.part("name", Label).text = name;
		node.part("level", Label).text = lang("dialog.ancientCity.text15", level);
		node.part("power", Label).text =
			lang("dialog.ancientCity.text27") + StringUtil.toLocalNumeric(power, 1);
		node
			.part("btn_replay", Button)
			.onClick(() => app.role.battle.showBattle(report_id));
	}
}

/** Who has beaten the troop of the present layer, and how. */
export class StrategyView extends Encounter {
	override onLoad(): void {
		super.onLoad();
		const { msg, curCityId, layer } = this.state;
		// Registered before the request goes out, so that the answer finds a listener.
		listen(this, EventEnum.ON_ANCIENT_GUIDES, (guides) => {
			this.node.part("bg/body/list", ShortList).of(StrategyRow).setData(guides);
			this.node.need("empty").active = !guides.length;
		});
		// City and layer were read at loading, so the guides asked for belong to the layer on
		// which the view was opened.
		new SingleRequest(this).run(() => msg.guideReq(curCityId, layer));
	}
}
