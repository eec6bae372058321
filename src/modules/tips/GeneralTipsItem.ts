import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { HeadedTipsItem } from "./HeadedTipsItem";

/** What a general can do, in the order in which a link tells it. */
const VALUES = [
	"dialog.awardNew.text2",
	"dialog.awardNew.text3",
	"dialog.awardNew.text4",
	"dialog.awardNew.text1",
];

/** Tells of a general whom a player shows in the chat. */
export class GeneralTipsItem extends HeadedTipsItem {
	/** The fields of the link: its kind, the general, his level, then what he can do. */
	init([, id, level = "1", ...values]: readonly string[]): void {
		const { GENERAL } = Kind;
		this.drawHead(Goods.getCostInfo(GENERAL, Number(id)));
		this.level = lang("military.info.level", level);
		const lines = VALUES.slice(0, values.length).map(
			(key, i) => `${lang(key)}<color=${colors.title}>${values[i]}</color>`,
		);
		this.describe(lines.join("\n"));
		this.write("count", "");
	}
}
