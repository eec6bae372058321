/*
 * Lists the effects of one skin and, in a second section, those of the whole collection, which the
 * opener passes in. Both sections go through the same `fill`, which shows a notice when there are
 * no effects.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { ViewModule as V } from "#core/enum/ViewModule";
import { FactRows } from "#core/look/FactRows";
import { PopView } from "#core/view/PopView";
import type { SceneNode } from "#engine/SceneNode";
import { isGrowth, skinEffects } from "#rules/skinRules";
import type { GeneralSkinRow } from "#static_data/Tables";
import { effectName } from "#utils/effectName";
import { gainText } from "#utils/gainText";

type Effects = Readonly<ReturnType<typeof skinEffects>>;

/** What one skin adds, beside all of a general's collected skins together. */
export class CollectionGeneralAdditionUI extends PopView {
	override init(skin: GeneralSkinRow | undefined, all: Effects): void {
		// Without a skin the portrait gets undefined, and the first section below is filled from
		// an empty list.
		this.node
			.part("bg/portrait", GeneralPortrait)
			.show(skin && { generalIconFile: skin.iconFile });
		this.fill(this.node.need("bg/chosen"), skin ? skinEffects(skin) : []);
		this.fill(this.node.need("bg/all"), all);
	}

	/**
	 * Growth effects are kept in hundredths: 150 is shown as 1.5, while 150 of another effect
	 * stays 150.
	 */
	private fill(section: SceneNode, effects: Effects): void {
		section.need("none").active = !effects.length;
		section
			.part("facts", FactRows)
			.show(
				effects.map(({ effectId, effectValue }) => [
					effectName(effectId),
					gainText(isGrowth(effectId) ? effectValue / 100 : effectValue),
				]),
			);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_COLLECTION_ADDITION_VIEW]: CollectionGeneralAdditionUI;
	}
}
