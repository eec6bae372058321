/*
 * Provides named samples that open the equipment views and tabs with real data of the current
 * role. The small functions at the top fetch the first general, what he wears and his jewel, and
 * the entries pass these on as arguments. A sample therefore relies on a role that has such items.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { ITEM_TYPE } from "#core/enum/ItemEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed, type Samples } from "#core/view/samples";
import { app } from "#framework/app";
import { openView } from "#utils/ui";
import { openAnew } from "./openTabs";

const { ITEM_FLAG, ITEM_JEWELRY } = ITEM_TYPE;

/**
 * Functions and not constants, so the role is read when a sample opens and not when the module
 * loads.
 */
const general = () => needed(app.role.general.allGenerals[0]).id;
const worn = () => needed(app.role.equipment.getEquipsByGeneralID(general()));
const jewel = () => needed(worn().get(ITEM_JEWELRY));

/**
 * One half of the comparison; an item counts as worn when its generalId is above 0.
 */
const side = (equipData: EquipmentData) => ({
	equipData,
	isCompare: true,
	isEquip: equipData.generalId > 0,
	selectGeneralId: general(),
});

export default {
	"tab5.flag": () =>
		openAnew(
			MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY,
			needed(worn().get(ITEM_FLAG)).dbId,
		),
	"tab96.jewel": () => openAnew(MOUDLE_TYPE.MODULE_EQUIP_REFINE, jewel().dbId),
	REFINE_ATTRS_HELP_VIEW: () =>
		openView(V.REFINE_ATTRS_HELP_VIEW, ITEM_JEWELRY),
	GENERAL_LOCK_VIEW: () => {
		const { dbId: equip_id, leaveType: lock_type } = jewel();
		openView(V.GENERAL_LOCK_VIEW, { equip_id, lock_type });
	},
	GENERAL_STAMP_VIEW: () =>
		openView(V.GENERAL_STAMP_VIEW, {
			stamp_data: needed(app.staticData.etched.getEtchedType(1, 12)),
			stamp_type: 1,
		}),
	GENERAL_EQUIPMENT_INTENSIFY_VIEW: () =>
		openView(V.GENERAL_EQUIPMENT_INTENSIFY_VIEW, worn()),
	GENERAL_FLAG_FILTER_UI: () =>
		openView(V.GENERAL_FLAG_FILTER_UI, { attrType: 0, soldierType: 2 }),
	GENERAL_EQUIP_DETAIL_VIEW: () => {
		// Takes the first jewel of the role, to stand beside the worn one.
		const [spare] = app.role.equipment.getEquipsByType(ITEM_JEWELRY).values();
		openView(V.GENERAL_EQUIP_DETAIL_VIEW, {
			isLeftShow: true,
			isRightShow: true,
			argLeft: side(jewel()),
			argRight: side(needed(spare)),
		});
	},
} satisfies Samples;
