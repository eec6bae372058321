import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { longFact, sealLook } from "#modules/general/seal/sealLooks";
import { StringUtil } from "#utils/StringUtil";
import { SEAL_TOP_LEVEL } from "#utils/sealRules";
import { HeadedTipsItem } from "./HeadedTipsItem";

/** Tells of a seal; an ordinary one has level 0. */
export class MedalTipsItem extends HeadedTipsItem {
	init(id: string | number, levelText: string | number): void {
		const level = Math.min(Number(levelText) || 0, SEAL_TOP_LEVEL);
		const { name, quality, picture, effects } = sealLook(Number(id), level);
		this.write("head/texts/res_name", name);
		this.node
			.part("head/icon_parent", ItemCell)
			.setFields({ quality, picture });
		this.level = level ? `Lv.${level}` : "";
		this.describe(
			effects
				.map(longFact)
				.map(
					([title, value]) =>
						`${title} ${StringUtil.rich(String(value), colors.gain)}`,
				)
				.join("\n"),
		);
		this.write("count", "");
	}
}
