/*
 * Fills a row of the city list from the static table and from the progress kept in AncientCity. A
 * city above the role's level is still listed, with a grey picture and its level in the shortage
 * colour.
 */
import { AncientCity } from "#cache/AncientCity";
import { colors } from "#core/look/colors";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { FirstPass, LAST_LAYER } from "#rules/ancientRules";
import type { AncientCityTable } from "#static_data/Tables";
import { placePicture } from "./pictures";

export type CityRow = AncientCityTable["City"][string];

/** An ancient city in the list, with how far the role has come there. */
export class AncientCityRow extends ListItem<CityRow> {
	override setData({ ident, name, levelLimit }: CityRow): void {
		const { node } = this;
		const info = AncientCity.instance.getCityInfo(ident);
		const isOpen = app.role.level >= levelLimit;
		// Without info the row shows 0, and a pass_layer beyond LAST_LAYER counts as LAST_LAYER.
		const passed = Math.min(info?.pass_layer ?? 0, LAST_LAYER);
		node
			.part("picture", Sprite)
			.setFields({ path: placePicture(ident), grey: !isOpen });
		node.part("name", Label).text = name;
		node.part("level", Label).setFields({
			text: `${levelLimit}级开启`,
			color: isOpen ? colors.quiet : colors.shortage,
		});
		node.part("best", Label).text = `已通过 ${passed}/${LAST_LAYER} 层`;
		node.need("point").active = info?.first_pass === FirstPass.WAITING;
	}
}
