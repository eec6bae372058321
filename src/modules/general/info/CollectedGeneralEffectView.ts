/*
 * Fills a pop-up with one skin's portrait, coloured name, text and six bonuses. The skin is found
 * by the id with which the view is opened, and the table of effects pairs each title with the
 * field that holds its number.
 */
import { generalColor } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { GeneralAttrItem } from "./GeneralAttrItem";

/** What a skin adds: the key of the title, and the field of its row. */
const EFFECTS = [
	["general.info.label2", "leader"],
	["general.info.label3", "strength"],
	["general.info.label4", "intellect"],
	["speacial.general.text2", "leaderIncrease"],
	["speacial.general.text3", "strengthIncrease"],
	["speacial.general.text4", "intellectIncrease"],
] as const;

/** Presents a general's skin that the role has just collected. */
export class CollectedGeneralEffectView extends PopView {
	override init(skinId: number): void {
		const frame = this.node.need("bg");
		const skin = app.staticData.generalSkin.getGeneralDataBySkin(skinId);
		// An unknown id leaves the window as it was laid out.
		if (!skin) return;
		frame
			.part("portrait", GeneralPortrait)
			.show({ generalIconFile: skin.iconFile });
		frame
			.part("name", Label)
			.setFields({ text: skin.name, color: generalColor(skin.qualityType) });
		frame.part("content", Label).text = skin.content;
		// The position in the table is also the name of the row's node, 0 to 5, so both must keep
		// the same order. A value of 3 is shown as "+3".
		for (const [i, [title, field]] of EFFECTS.entries()) {
			const row = frame.part(`effects/${i}`, GeneralAttrItem);
			row.initItem(lang(title));
			row.updateAttr({ val: `+${skin[field]}` });
		}
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.COLLECTED_GENERAL_EFFECT_VIEW]: CollectedGeneralEffectView;
	}
}
