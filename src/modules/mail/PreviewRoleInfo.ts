/*
 * Shows another player's card from the record that the server sent. init looks up portrait, rank
 * and area in the static tables and writes the values into their rows through show. Gaps in the
 * tables are tolerated: portrait and rank keep what the prefab holds, while an unknown area gets a
 * dash.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";

type Card = ReceivedRecord<typeof P.S_2_C_FOLLOWER_INFO>;

/** Another player's card. */
export class PreviewRoleInfo extends PopView {
	override init(card: Card): void {
		const { general, prestigeConfig, worldMap } = app.staticData;
		const icon = general.getItemById(card.img_id)?.icon;
		if (icon) this.node.part("bg/head", GeneralPortrait).head = icon;
		const area = worldMap.getItemById(card.world_area_id);
		this.show("name", card.player_name);
		this.show("lvl", card.lvl);
		this.show(
			"official",
			prestigeConfig.getOfficerByPrestige(card.honor)?.name,
		);
		// An empty name counts as none here, which is why this is not a check for undefined.
		this.show("crops", card.corpsName || "—");
		this.show(
			"area",
			area ? `${area.name}${card.world_area_id}${lang("vassalage7")}` : "—",
		);
	}

	private show(row: string, value: string | number | undefined): void {
		// Only undefined leaves the row alone; a level of 0 is still written.
		if (value !== undefined)
			this.node.part(`bg/${row}/value`, Label).text = value;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.PPEVIEW_ROLE_INFO]: PreviewRoleInfo;
	}
}
