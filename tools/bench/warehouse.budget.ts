import { PERMANENT } from "#cache/equipment/EquipmentData";
import { isEquipment } from "#core/enum/itemKinds";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { BoundList } from "#engine/BoundList";
import { app } from "#framework/app";
import { StoreView } from "#modules/store/StoreView";
import { listBudgets } from "./listBudgets";

const ITEMS = 500;
/** Above the ids that the server has given out. */
const FIRST_ID = 1_000_000;

/** Only the client gets them; they differ in picture, name and level. */
function fillWarehouse(): void {
	const { equipment } = app.role;
	const rows = app.staticData.equipment.rows.filter(isEquipment);
	for (let i = equipment.storeItemsList.size; i < ITEMS; i++)
		equipment.addItem({
			ep_db_id: FIRST_ID + i,
			ep_id: rows[i % rows.length]?.ident ?? 0,
			ep_fighter_id: 0,
			ep_expire_time: PERMANENT,
			ep_level: 1 + (i % 200),
			left_num: 1,
		});
}

export default listBudgets({
	name: `a warehouse of ${ITEMS} items`,
	tab: MOUDLE_TYPE.MOUDLE_EQUIP_WAREHOUSE,
	fill: fillWarehouse,
	listIn: (window) => window.getBelow(StoreView)?.node.getBelow(BoundList),
});
