/*
 * Opens the two collection windows with fixed ids from the tables, one for a general and one for a
 * skin.
 */
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { skinEffects } from "#rules/skinRules";
import { openView } from "#utils/ui";

const GUAN_YU = 2017;

export default {
	GENERAL_COLLECTION_VIEW: () => openView(V.GENERAL_COLLECTION_VIEW, GUAN_YU),
	GENERAL_COLLECTION_ADDITION_VIEW: () => {
		const skin = needed(app.staticData.generalSkin.getItemById(20001));
		// The single skin also stands for the whole collection, so both sections list the same
		// effects.
		openView(V.GENERAL_COLLECTION_ADDITION_VIEW, skin, skinEffects(skin));
	},
} satisfies Samples;
