/*
 * Swaps its picture for the one that `ArenaCountry` gives for a country's number; a node without a
 * width becomes 30 by 30.
 */
import { ArenaCountry } from "#core/config/ArenaCountry";
import { Sprite } from "#engine/Sprite";

const SIZE = 30;

/** The sign of a country. */
export class CountryFlag extends Sprite {
	override onAdd(): void {
		super.onAdd();
		if (!this.node.width) this.node.resize(SIZE, SIZE);
		this.rawSize = false;
	}

	/** A `COUNTRY_TYPE`. */
	set country(country: number) {
		this.replaceBy(ArenaCountry.getCountryFlag(country));
	}
}
