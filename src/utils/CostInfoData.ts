import { ColorConfig } from "#core/config/ColorConfig";

/** Describes one cost or reward. It belongs to whoever asked for it, who may change it. */
export class CostInfoData {
	/** One line: as a rule the name, "*" and the amount. */
	desc = "";
	color: number = ColorConfig.WHITE;
	/** Path of the picture. */
	icon = "";
	name = "";
	num = 1;
	/** A longer description, if there is one. */
	content: string | null = null;
	/** Colour of the item's own quality, "#rrggbb"; equipment and attribute stones have one. */
	originColor = "#FFFFFF";

	constructor(
		/** The row of an item, the amount of a resource. */
		public ident = 0,
		/** Kind of goods. */
		public type = 0,
	) {}
}
