/*
 * Fills a tile with either a general's head or a medal picture, together with a name, the offer
 * and a mark for used ones.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";

/** Something that is cheaper now: a general, or what a picture shows. */
export interface Tile {
	readonly general?: number;
	readonly picture?: string;
	readonly name?: string;
	readonly offer: string;
	readonly isUsed?: boolean;
}

export class OfferTile extends ListItem<Tile> {
	override setData({
		general,
		picture = "",
		name = "",
		offer,
		isUsed = false,
	}: Tile): void {
		const { node } = this;
		// Only undefined selects the medal. Both halves are set on each call, so a tile that is
		// filled again keeps nothing of its former data.
		node.need("head").active = general !== undefined;
		node.part("head", GeneralHead).show(general);
		node.need("medal").active = general === undefined;
		node.part("medal/picture", Sprite).replaceBy(picture);
		node.part("name", Label).text = name;
		node.part("offer", Label).text = offer;
		node.need("used").active = isUsed;
	}
}
