/*
 * Opens the window once for a material to cast, once for a weapon slot and once for an elite
 * material. The id changes its meaning with the type: for new equipment it is an index into
 * SLOT_TYPES.
 */
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { SWEEP_POP_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import type { Samples } from "#core/view/samples";
import { SLOT_TYPES } from "#modules/general/equip/dressing";
import { openView } from "#utils/ui";

export default {
	ITEM_WAY_VIEW: () =>
		openView(V.ITEM_WAY_VIEW, 301, SWEEP_POP_TYPE.CAST_ITEM_TYPE),
	"ITEM_WAY_VIEW.equipment": () =>
		openView(
			V.ITEM_WAY_VIEW,
			SLOT_TYPES.indexOf(ITEM_TYPE.ITEM_WEAPON),
			SWEEP_POP_TYPE.NEW_EQUIPMENT,
		),
	"ITEM_WAY_VIEW.elite": () =>
		openView(V.ITEM_WAY_VIEW, 20, SWEEP_POP_TYPE.ELITE),
} satisfies Samples;
