/*
 * Lists the flags of the bag with its empty places, shows the selected one on a card, and lets it
 * be sold or waiting ones be claimed. Everything visible comes from draw, which reads the role's
 * flags afresh; taps, item changes, rises and successful sales all lead back to it. The field
 * `selected` is the shared state: draw repairs it, the rows compare themselves with it, and the
 * sell button acts on it. The helpers at the end work out order and room for both drawing and
 * claiming.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { onTaps } from "#core/view/lookup";
import { onItemsChange, onRise, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { BoundList } from "#engine/BoundList";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import { ask, type FreeAction } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { claimsOf } from "./claims";
import { EquipmentCard } from "./EquipmentCard";
import { EquipmentFlagIconItem } from "./EquipmentFlagIconItem";
import { openDressing } from "./openTabs";

/** The tab of the flags that nobody wears. */
export class EquipmentFlagUI extends ViewBase {
	private selected: EquipmentData | null = null;

	override onLoad(): void {
		this.grid
			.onRow((row, flag) => {
				// Empty places are null, and so is `selected` when there are no flags; without the
				// null check they would then all look selected.
				const isSelected = flag !== null && flag === this.selected;
				row.get(EquipmentFlagIconItem)?.setData(flag, isSelected);
			})
			.onSelect((_index, _row, flag) => {
				if (flag) this.look(flag);
			});
		onItemsChange(this, () => this.draw());
		onRise(this, () => this.draw());
		receive(this, P.S_2_C_BATTLE_FLAG_SELL, ({ ret }) => {
			if (ret === ServerRetEnum.SUCCESS) this.draw();
		});
		this.bindButtons();
	}

	override onEnable(): void {
		this.draw();
	}

	private get grid(): BoundList<EquipmentData | null> {
		return this.node
			.part("nodeList/svList", BoundList)
			.of(EquipmentFlagIconItem);
	}

	private bindButtons(): void {
		// Made once per load, because claimsOf registers a receiver whenever it is called.
		const claim = claimsOf(this, () => this.draw());
		onTaps(this.node.need("nodeList"), {
			btnCompose: () => openView(V.EQUIP_FLAG_COMPOSE_VIEW),
			btnEquip: () => openDressing(this),
			btnSell: () => {
				// Held in a constant, so the sale concerns this flag even if another is selected
				// before the answer to the question.
				const { selected } = this;
				if (selected) ask(() => saleOf(selected));
			},
			btnOneKeyGet: () => {
				if (freePlaces() > 0) claim(flagsToClaim);
				else warn(lang("eq.utensils.notice4"));
			},
		});
	}

	private draw(): void {
		const { node, grid } = this;
		const flags = flagsInOrder();
		const free = freePlaces();
		const capacity = Formula.maxFlagNum();
		// Compared by dbId, so the selection survives when the item object is replaced. If the
		// flag is gone, the first one takes over.
		const kept = flags.find(({ dbId }) => dbId === this.selected?.dbId);
		this.selected = kept ?? flags[0] ?? null;
		grid.selectedIndex = -1;
		// With a capacity of 50, 48 owned flags and 3 to claim, free is 2 and the grid gets 51
		// flags and 2 nulls. A negative length would make Array throw, hence the lower bound of 0.
		grid.setData([...flags, ...Array<null>(Math.max(0, free)).fill(null)]);
		node.part("nodeList/lbVal1", Label).text = `${capacity - free}/${capacity}`;
		const claim = node.part("nodeList/btnOneKeyGet", PushButton);
		claim.node.active = flags.some(({ isClaimable }) => isClaimable);
		node.part("nodeList/btnSell", PushButton).isReady =
			!!this.selected && !this.selected.isLocked;
		node.part("nodeInfo/card", EquipmentCard).show(this.selected);
		node.need("nodeInfo/empty").active = !this.selected;
	}

	/** A flag that the player has looked at is no longer new. */
	private look(flag: EquipmentData): void {
		this.selected = flag;
		this.draw();
		if (flag.isNew)
			send(P.C_2_S_EQUIPMENT_EXTRA_CHANGE_NEW, { ident: flag.dbId });
	}
}

const saleOf = (flag: EquipmentData): FreeAction | string =>
	flag.isLocked
		? lang("flag.sale.tip.0")
		: {
				question: lang("equip.flag.tip.3", flag.name, flag.getSellReward().num),
				target: flag.dbId,
				run: () => send(P.C_2_S_BATTLE_FLAG_SELL, { eqId: flag.dbId }),
			};

/** Owned flags first, then those to claim, the most urgent one first. */
const flagsInOrder = () =>
	[...app.role.equipment.flagsBagList.values()].sort(
		(a, b) => a.lostAt - b.lostAt || b.id - a.id || b.dbId - a.dbId,
	);

/**
 * Evaluated anew before each claim of a run; the empty list ends the run once the bag is full.
 */
const flagsToClaim = () =>
	freePlaces() > 0
		? flagsInOrder().filter(({ isClaimable }) => isClaimable)
		: [];

/** Below 0 when more flags are owned than the bag holds. */
const freePlaces = () =>
	Formula.maxFlagNum() -
	flagsInOrder().filter(({ isTemporary }) => !isTemporary).length;
