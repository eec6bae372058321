import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { isEquipment } from "#core/enum/itemKinds";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { EQUIPMENT_LOCK_TYPE } from "#core/enum/TypeEnum";
import { listen, onItemsChange } from "#core/view/subscriptions";
import { BoundList } from "#engine/BoundList";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { EquipmentItem } from "./EquipmentItem";

const REBUILD_QUALITY = 6;
const REFINE_ITEM_LEVEL = 130;

/** Which items each operation takes; a filter leaves only those for which the role has all that it takes. */
const TAKES: Readonly<
	Record<number, (item: EquipmentData, isFiltered: boolean) => boolean>
> = {
	[MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY]: () => true,
	[MOUDLE_TYPE.MODULE_EQUIP_REBUILD]: (item) =>
		isEquipment(item) &&
		item.qualityType >= REBUILD_QUALITY &&
		item.leaveType !== EQUIPMENT_LOCK_TYPE.ADVANCE,
	[MOUDLE_TYPE.MODULE_EQUIP_REFINE]: (item) =>
		isEquipment(item) && item.level >= REFINE_ITEM_LEVEL,
	[MOUDLE_TYPE.MODULE_EQUIP_CAST]: (item, isFiltered) =>
		isEquipment(item) &&
		(isFiltered
			? app.staticData.itemCast.judgeAccountCanCast(item.id)
			: app.staticData.itemCast.judgeCanCast(item.id)),
};

export const isTakenBy = (
	moduleType: number,
	item: EquipmentData,
	isFiltered = false,
): boolean =>
	!item.isTemporary && (TAKES[moduleType]?.(item, isFiltered) ?? false);

/** The equipment that an operation can take, with one item selected. It fills itself whenever it comes on show. */
export class EquipHandleList extends Component {
	/** Database id of the item to select, shared by all lists; 0: the first one, -1: none. */
	static selItemId = -1;

	/** The `MOUDLE_TYPE` of the operation. */
	moduleType = 0;
	/** A change of the bag ends the filter. */
	isFiltered = false;
	/** Which item was brought into sight; from then on only the player scrolls. */
	private sought = 0;

	override onLoad(): void {
		this.list
			.onRow((row, item) => {
				const isSelected = item.dbId === EquipHandleList.selItemId;
				row.get(EquipmentItem)?.setData(item, isSelected);
			})
			.onSelect((_index, _row, item) => this.select(item));
		const endFilter = () => {
			this.isFiltered = false;
		};
		listen(this, EventEnum.EQUIP_LOAD_FINISHED, endFilter);
		listen(this, EventEnum.REFRESH_EQUIPMENT_LIST, endFilter);
		// Its new level or lock may bring an item into the list, or out of it.
		onItemsChange(this, () => {
			if (this.isActive) this.updateList(this.isFiltered);
		});
		listen(this, EventEnum.EQ_INTENSIFY_UPDATE_INFO, () => this.list.redraw());
	}

	override onEnable(): void {
		this.sought = 0;
		this.updateList();
	}

	updateList(isFiltered = false): void {
		this.isFiltered = isFiltered;
		const { items } = this;
		this.list.setData(items);
		this.node.need("empty").active = !items.length;
		this.node.part("count", Label).text = items.length;
		this.resetSel();
	}

	/** Selects this item; without one, the remembered one or the first. */
	setDefaultId(dbId = 0): void {
		EquipHandleList.selItemId =
			dbId > 0 ? dbId : Math.max(0, EquipHandleList.selItemId);
		if (this.isActive) this.resetSel();
	}

	private get list(): BoundList<EquipmentData> {
		return this.node.part("svList", BoundList).of(EquipmentItem);
	}

	private get items(): EquipmentData[] {
		return [...app.role.equipment.equipList.values()].filter((item) =>
			isTakenBy(this.moduleType, item, this.isFiltered),
		);
	}

	private resetSel(): void {
		const { list } = this;
		const { selItemId } = EquipHandleList;
		const found = list.data.findIndex(({ dbId }) => dbId === selItemId);
		const index = selItemId < 0 ? -1 : Math.max(0, found);
		list.selectedIndex = index;
		const item = list.data[index];
		if (item?.dbId !== this.sought) list.scrollToShowItem(index);
		this.select(item ?? null);
	}

	private select(itemData: EquipmentData | null): void {
		if (itemData) EquipHandleList.selItemId = itemData.dbId;
		this.sought = itemData?.dbId ?? 0;
		this.list.redraw();
		events.emit(EventEnum.EQ_INTENSIFY_ITEM_SELECT, { itemData });
	}
}

/** Lets a panel show the item that is selected in the list beside it, also when its values change. A hidden panel hears its list again when it comes back. */
export function followSelection(
	panel: Component,
	handler: (item: EquipmentData | null) => void,
): void {
	let selected: EquipmentData | null = null;
	const show = (item: EquipmentData | null) => {
		if (!panel.node.activeInTree) return;
		selected = item;
		handler(item);
	};
	listen(panel, EventEnum.EQ_INTENSIFY_ITEM_SELECT, ({ itemData }) =>
		show(itemData),
	);
	listen(panel, EventEnum.EQ_INTENSIFY_UPDATE_INFO, ({ dbid }) => {
		if (dbid === selected?.dbId) show(selected);
	});
}

declare module "#framework/events" {
	interface EventPayloads {
		/** Null when the list is empty. */
		[EventEnum.EQ_INTENSIFY_ITEM_SELECT]: {
			readonly itemData: EquipmentData | null;
		};
		[EventEnum.EQ_INTENSIFY_UPDATE_INFO]: {
			readonly ep_level: number;
			readonly dbid: number;
		};
	}
}
