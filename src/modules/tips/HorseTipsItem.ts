/*
 * Shows a horse from the id and star count of a chat link, both given as text. The step lines
 * depend on the horse alone, the star lines on the limited star count.
 */
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { app } from "#framework/app";
import { starLines, stepLines } from "#modules/stable/horseTexts";
import { StringUtil } from "#utils/StringUtil";
import { HeadedTipsItem } from "./HeadedTipsItem";

/** Tells of a horse that a player shows in the chat. */
export class HorseTipsItem extends HeadedTipsItem {
	init(ident: string, starText: string): void {
		const horse = app.role.stable.getHorseJsonById(Number(ident));
		if (!horse) return;
		// Text that is no number counts as 0, and the horse's own row sets the upper limit: "7"
		// for a horse with 5 stars gives 5.
		const stars = Math.min(Number(starText) || 0, horse.row.star);
		this.write("head/texts/res_name", horse.name);
		this.node
			.part("head/icon_parent", ItemCell)
			.setFields({ quality: horse.level, picture: "images/Item/horse" });
		this.level = `${stars}星`;
		this.describe(
			[...stepLines(horse), ...starLines(horse.getAttrListByStar(stars))]
				.map(
					([title, value]) => `${title} ${StringUtil.rich(value, colors.gain)}`,
				)
				.join("\n"),
		);
		this.write("count", "");
	}
}
