import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE, ITEM_TYPE } from "#core/enum/ItemEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { onTaps } from "#core/view/lookup";
import { listen, onItemsChange } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { RecyclingList } from "#engine/RecyclingList";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { onGeneralSelected } from "#modules/general/list/onGeneralSelected";
import { lang } from "#static_data/lang";
import { openView, warn } from "#utils/ui";
import { betterItems, putOn } from "./dressing";
import type { GeneralEquipDressItem } from "./GeneralEquipDressItem";
import { type BagCell, GeneralEquipItem } from "./GeneralEquipItem";
import type { FlagFilter } from "./GeneralFlagFilterView";

const { GENERAL_EQUIP } = HEAD_MODULE_TYPE;
/** Milliseconds between two runs of automatic equipping. */
const AUTO_PAUSE = 3000;
const ANY_FLAG: FlagFilter = { attrType: 0, soldierType: 0 };

/** What nobody wears, and the buttons that act for the selected general. */
export class GeneralDressUI extends Component {
	private generalId = 0;
	/** The slot that was tapped last. */
	private slot: GeneralEquipDressItem | null = null;
	/** Only the items for that slot are listed. */
	private isNarrow = false;
	/** The filter chosen last; it applies until the list is narrowed anew. */
	private flagFilter = ANY_FLAG;
	private isFiltered = false;
	private selected: EquipmentData | null = null;
	private autoAt = Number.NEGATIVE_INFINITY;

	override onLoad(): void {
		this.followSelections();
		listen(this, EventEnum.GENERAL_FLAG_FILTER, (filter) => {
			this.flagFilter = filter;
			this.isFiltered = true;
			this.relist(true);
		});
		listen(this, EventEnum.EQUIP_INSTALL_EQUIPMENT, ({ general_id }) => {
			// The selected general's own slot narrows the list to its type.
			if (general_id === this.generalId) this.draw();
			else this.relist(false, null);
		});
		listen(this, EventEnum.EQUIP_UNINSTALL_EQUIPMENT, ({ equip_data }) =>
			this.relist(false, equip_data),
		);
		onItemsChange(this, () => this.scheduleOnce(this.draw));
		this.bindButtons();
		this.relist(false);
	}

	override onEnable(): void {
		this.draw();
	}

	private get list(): RecyclingList<BagCell> {
		return this.node
			.part("nodeEquip/svlList", RecyclingList)
			.of(GeneralEquipItem);
	}

	private get toggles(): ToggleGroup {
		return this.node.part("nodeEquip/toggles", ToggleGroup);
	}

	private followSelections(): void {
		onGeneralSelected(this, GENERAL_EQUIP, ({ id }) => {
			this.generalId = id;
			this.draw();
		});
		listen(
			this,
			EventEnum.GENERAL_DRESS_SELECT_EQUIP,
			(slot) => this.narrowTo(slot),
			GENERAL_EQUIP,
		);
		listen(
			this,
			EventEnum.GENERAL_BAG_END_SELECT_EQUIP,
			({ itemData }) => {
				this.selected = itemData;
				this.draw();
			},
			GENERAL_EQUIP,
		);
	}

	private bindButtons(): void {
		onTaps(this.node, {
			btnEquip: () => this.equipBest(),
			btnIntensify: () => this.intensify(),
			btnExchange: () => openView(V.GENERAL_EXCHANGE_VIEW, this.generalId),
			btnFlagChoose: () => openView(V.GENERAL_FLAG_FILTER_UI, this.flagFilter),
		});
		this.toggles.onChange(() => {
			const wantsSame = this.toggles.index > 0;
			if (wantsSame && !this.slot) warn(lang("equip.error.tip.2"));
			if (wantsSame && this.slot) this.narrowTo(this.slot);
			else this.relist(false);
		});
	}

	private narrowTo(slot: GeneralEquipDressItem): void {
		this.slot = slot;
		this.isFiltered = false;
		this.relist(true, slot.itemData ? null : undefined);
	}

	/** Lists anew, by default with the first item selected. */
	private relist(isNarrow: boolean, selected?: EquipmentData | null): void {
		this.isNarrow = isNarrow;
		this.toggles.index = Number(isNarrow);
		const items = this.items();
		this.selected = selected === undefined ? (items[0] ?? null) : selected;
		this.draw();
		this.list.scrollToItem(selected ? Math.max(0, items.indexOf(selected)) : 0);
	}

	private items(): EquipmentData[] {
		const { equipment } = app.role;
		const type = this.isNarrow ? this.slot?.type : undefined;
		const { attrType, soldierType } =
			type && this.isFiltered ? this.flagFilter : ANY_FLAG;
		const bag = type ? equipment.getEquipsByType(type) : equipment.equipBagList;
		return [...bag.values()]
			.filter(
				(item) =>
					!item.isTemporary &&
					(!soldierType || item.battleFlagEffect === soldierType) &&
					(!attrType || item.effectType === attrType),
			)
			.sort(
				(a, b) =>
					b.qualityType - a.qualityType || a.type - b.type || b.level - a.level,
			);
	}

	private readonly draw = () => {
		const { node, generalId, selected } = this;
		const items = this.items();
		this.list.setData(
			items.map((equip) => ({ equip, generalId, select: equip === selected })),
		);
		node.need("nodeEquip/empty").active = !items.length;
		node.need("nodeEquip/btnFlagChoose").active =
			this.isNarrow && this.slot?.type === ITEM_TYPE.ITEM_FLAG;
	};

	private equipBest(): void {
		if (clock.now - this.autoAt < AUTO_PAUSE) {
			warn(lang("general.equip.tip.6"));
			return;
		}
		if (!this.generalId) return;
		// Also for a newcomer who wears everything already: the tutorial waits for this tap.
		app.guide.doNextGuide(1);
		const items = betterItems(this.generalId);
		if (!items.length) {
			warn(lang("general.equip.tip.5"));
			return;
		}
		this.autoAt = clock.now;
		for (const item of items) putOn(item, this.generalId);
	}

	private intensify(): void {
		const worn = app.role.equipment.getEquipsByGeneralID(this.generalId);
		if (!worn || (worn.size === 1 && worn.has(ITEM_TYPE.ITEM_FLAG)))
			warn(lang("general.equip.tip.7"));
		else openView(V.GENERAL_EQUIPMENT_INTENSIFY_VIEW, worn);
	}
}
