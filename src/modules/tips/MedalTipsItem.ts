/*
 * Shows a seal from its id and level, taking name, picture and effects from one lookup.
 */
import { ItemCell } from "#core/look/ItemCell";
import { fullText, sealLook } from "#modules/general/seal/sealLooks";
import { SEAL_TOP_LEVEL } from "#rules/sealRules";
import { HeadedTipsItem } from "./HeadedTipsItem";

/** Tells of a seal; an ordinary one has level 0. */
export class MedalTipsItem extends HeadedTipsItem {
	init(id: string | number, levelText: string | number): void {
		// Limited before the lookup, so that no level above the top one is asked for; text that is
		// no number becomes 0, which also leaves the level line empty and hidden.
		const level = Math.min(Number(levelText) || 0, SEAL_TOP_LEVEL);
		const { name, quality, picture, effects } = sealLook(Number(id), level);
		this.write("head/texts/res_name", name);
		this.node
			.part("head/icon_parent", ItemCell)
			.setFields({ quality, picture });
		this.level = level ? `Lv.${level}` : "";
		this.describe(effects.map(fullText).join("\n"));
		this.write("count", "");
	}
}
