/*
 * Keeps the warehouse grid, the selected item and the buttons in step with the role's data. Item
 * changes and server answers lead to `draw`, which sorts the items, settles the selection and
 * refills the grid; a tap on a cell goes through `chooseItem` and redraws just the highlight and
 * the details. Both paths end in `drawSelection`, which sets the buttons from `selected`. While
 * the view is inactive `draw` does nothing, and `onEnable` catches up.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { isEquipment } from "#core/enum/itemKinds";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { listen, onItemsChange, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { BoundList } from "#engine/BoundList";
import { Label } from "#engine/Label";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { type Claim, claimsOf } from "#modules/equipment/claims";
import { openDressing } from "#modules/equipment/openTabs";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { openView, toast, toastGain, warn } from "#utils/ui";
import { isUsable, useItem } from "./itemUses";
import { type StoreEntry, StoreItemLogic } from "./StoreItemLogic";
import { canDemote, canSell, demote, obtainCell, sell } from "./storeActions";
import { showBoxRewards, showLevelChange, showSale } from "./storeToasts";
import { WarehouseEquipInfoView } from "./WarehouseEquipInfoView";

const { SUCCESS } = ServerRetEnum;

/** The warehouse: the role's items in their cells, to sell, use or put on. */
export class StoreView extends ViewBase {
	/**
	 * The items in the order of the last `draw`. The next one needs this old order to find the
	 * place of an item that has gone.
	 */
	private items: readonly EquipmentData[] = [];
	private selected: EquipmentData | null = null;

	override onLoad(): void {
		// The highlight is found by identity, so `selected` must be the very object that is in the
		// grid's data.
		this.grid
			.onRow((row, entry) =>
				row.get(StoreItemLogic)?.setData(entry, entry === this.selected),
			)
			.onSelect((_index, _row, entry) => this.chooseItem(entry));
		this.bindButtons();
		this.watchItems();
		this.watchAnswers();
	}

	override onEnable(): void {
		this.draw();
	}

	private get grid(): BoundList<StoreEntry> {
		return this.node.part("left/body", BoundList).of(StoreItemLogic);
	}

	private button(name: string): PushButton {
		return this.node.part(`left/${name}`, PushButton);
	}

	private bindButtons(): void {
		// The keys are the names of button nodes under `left`; each action gets the item selected
		// at the time of the click.
		const actions = { useBtn: useItem, saleBtn: sell, oneKeyDownLevel: demote };
		for (const [name, action] of Object.entries(actions))
			this.button(name).onClick(() => {
				if (this.selected) action(this.selected);
				else warn("请先选择物品");
			});
		const claim = claimsOf(this, () => this.draw());
		this.button("oneKeyGetAll").onClick(() => this.collectAll(claim));
		this.button("putOn").onClick(() => openDressing(this));
	}

	private watchItems(): void {
		onItemsChange(this, () => this.draw());
		// The listener also runs while the view is inactive, hence the check before the toast.
		listen(this, EventEnum.EQUIP_ADD_NEW_EQUIPMENT, ({ name }) => {
			if (this.isActive) toastGain(lang("dialog.appoint.text15") + name);
		});
		listen(this, EventEnum.EQUIP_SOLD, ({ item, sold }) => {
			if (!this.isActive) return;
			sound.playEffect("5-Collect");
			showSale(item, sold);
		});
	}

	private watchAnswers(): void {
		receive(this, P.S_2_C_ADD_WAREHOUSE_NUM, () => this.draw());
		receive(this, P.S_2_C_UNBIND_WAREHOUSE_CELL, () => this.draw());
		receive(this, P.S_2_C_ACCELERATE_WAREHOUSE_CELL, () => this.draw());
		receive(this, P.S_2_C_SALE_EQUIPMENT_FROM_WAREHOUSE, () => this.draw());
		receive(this, P.S_2_C_EQUIPMENT_ACTION, (action) => {
			// Looked up among the stored items, so an action on an item that isn't in the
			// warehouse shows no level change. The redraw below happens whatever the result was.
			const item = app.role.equipment.storeItemsList.get(action.ep_db_id);
			if (item && this.isActive && action.ret === SUCCESS)
				showLevelChange(item, action);
			this.draw();
		});
		receive(this, P.S_2_C_ACTIVITY_USE_CHEST, ({ rewards }) =>
			showBoxRewards(rewards),
		);
		receive(this, P.S_2_C_PASS_PORT_SENIOR_UNLOCK, () => {
			this.draw();
			openView(V.EMPEROR_EDICT_VIEW);
		});
	}

	private chooseItem(entry: StoreEntry): void {
		// The same cell may be tapped again.
		this.grid.selectedIndex = -1;
		// A tap on the locked cell leaves the selection as it was. A tap on an empty one clears
		// it, until the next `draw` selects the first item again.
		if (entry === "locked") obtainCell();
		else {
			this.selected = entry === "empty" ? null : entry;
			this.grid.redraw();
			this.drawSelection();
		}
	}

	/** An item that is gone leaves the selection to the one that takes its cell. */
	private draw(): void {
		if (!this.isActive) return;
		const { equipment, warehouseNum, usedWarehouseNum } = app.role;
		// Must be read before `items` is replaced. With A, B, C and B selected, the index is 1;
		// once B is gone the list is A, C and C is selected. If C had been the one to go, index 2
		// finds nothing and the last item, B, is taken.
		const index = this.selected ? this.items.indexOf(this.selected) : 0;
		const items = sortEquipment(equipment.storeItemsList.values());
		// Asking by `dbId` first keeps the selection on the same item when sorting has moved it or
		// its data object has been replaced.
		this.selected =
			equipment.storeItemsList.get(this.selected?.dbId ?? 0) ??
			items[index] ??
			items.at(-1) ??
			null;
		this.items = items;
		// There can be more items than cells, and a negative length would make `Array` throw. With
		// 20 cells, 17 items leave 3 empty entries, and 23 items leave none.
		const free = Array<StoreEntry>(Math.max(0, warehouseNum - items.length));
		this.grid.setData([...items, ...free.fill("empty"), "locked"]);
		this.node.part("left/item_count_text", Label).setFields({
			text: `${usedWarehouseNum}/${warehouseNum}`,
			color: usedWarehouseNum < warehouseNum ? colors.title : colors.shortage,
		});
		this.drawSelection();
	}

	/**
	 * The buttons form two pairs, and one of each pair is visible: put on or use, demote or sell.
	 * Without a selection, use and sell are the visible ones, and neither is ready.
	 */
	private drawSelection(): void {
		const item = this.selected;
		const isWorn = item !== null && isEquipment(item);
		const isRaised = item !== null && canDemote(item);
		const isForSale = item !== null && canSell(item);
		this.node.part("info", WarehouseEquipInfoView).show(item);
		this.button("putOn").node.active = isWorn;
		this.button("useBtn").node.active = !isWorn;
		this.button("useBtn").isReady = !!item && isUsable(item);
		this.button("oneKeyDownLevel").node.active = isRaised;
		this.button("saleBtn").node.active = !isRaised;
		this.button("saleBtn").isReady = isForSale;
		this.button("oneKeyGetAll").isReady = this.items.some(
			({ isClaimable }) => isClaimable,
		);
		// The yield is listed only when the sell button is the one shown; otherwise the line is
		// emptied.
		this.node
			.part("left/res", GoodsLine)
			.show(isForSale && !isRaised ? [item.getSellReward()] : []);
	}

	private collectAll(claim: Claim): void {
		// A function rather than a list, because the items may change between the click and the
		// moment `claim` asks what is left. A full warehouse is reported first, even when nothing
		// is waiting.
		const waiting = () => this.items.filter(({ isClaimable }) => isClaimable);
		if (app.role.remainWareHouse <= 0) warn(lang("eq.utensils.notice4"));
		else if (!waiting().length) warn(lang("store.temporary.item.nothing"));
		else
			claim(() => {
				const left = waiting();
				if (!left.length) toast(lang("dialog.storage.text2"));
				return left;
			});
	}
}

/** Temporary items first, the one that is lost next before all others; then what can be used, then all else, the best first. */
function sortEquipment(items: Iterable<EquipmentData>): EquipmentData[] {
	// Gives 2 for a temporary item, 1 for a usable one and 0 for the others; a temporary item that
	// is usable still counts as 2.
	const rank = (item: EquipmentData) =>
		item.isTemporary ? 2 : Number(isUsable(item));
	// The copy is needed because an iterator can't be sorted. Each difference counts only if those
	// before it are 0: with equal rank and `lostAt`, qualities 5 and 3 give -2, which puts the 5
	// first. `dbId` comes last, to settle items that are otherwise alike.
	return [...items].sort(
		(a, b) =>
			rank(b) - rank(a) ||
			a.lostAt - b.lostAt ||
			b.qualityType - a.qualityType ||
			a.id - b.id ||
			b.level - a.level ||
			a.dbId - b.dbId,
	);
}
