/*
 * Draws one skin in the list of city skins, with its picture, its name and a mark on the one in
 * use; the picture's path is also used by the details beside the list.
 */
import { cityPicture } from "#core/common/LordCity";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { CityFacadeRow } from "#static_data/Tables";

/**
 * Builds the path for the role's own country and always with look 1, whatever the look of its
 * city.
 */
export const skinPicture = (skin: number): string =>
	`${cityPicture({ country: app.role.countryId, look: 1, skin })}_1`;

/** A city skin in the list; grey while the role doesn't own it. */
export class CityShapeItem extends ListItem<CityFacadeRow> {
	override setData({ ident, name }: CityFacadeRow): void {
		const { cityShape } = app.role;
		this.node.part("shape", Sprite).setFields({
			path: skinPicture(ident),
			grey: !cityShape.hasSkin(ident),
		});
		this.node.part("shape_name", Label).text = name;
		this.node.need("in_use").active = cityShape.isDefaultSkin(ident);
	}
}
