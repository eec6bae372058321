/*
 * Lets the player turn the selected item into another for a currency or materials. The selection
 * sets the item, and one draw derives the rest from it: the row of the cast table, a preview of
 * the result, the slots, the price and whether the button is ready. A tap hands spend either the
 * request or the reason against it. The result comes back as an event, which moves the selection
 * to the new item if the old one is still selected. That something was cast is remembered and
 * announced once, when the tab is destroyed.
 */
import { EquipmentData } from "#cache/equipment/EquipmentData";
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ChangeRow } from "#core/look/ChangeRow";
import { PushButton } from "#core/look/PushButton";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import {
	EquipHandleList,
	followSelection,
} from "#modules/intensify/EquipHandleList";
import { EquipHandleView } from "#modules/intensify/EquipHandleView";
import { Showcase } from "#modules/intensify/Showcase";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { jadeBetween } from "#rules/intensifyCost";
import { lang } from "#static_data/lang";
import type { Tables } from "#static_data/Tables";
import { canPay } from "#utils/price";
import { type PaidAction, spend } from "#utils/spend";
import { toast } from "#utils/ui";
import { CastSlot, usableStack } from "./CastSlot";

type Cast = Tables["ItemCast"]["Cast"][number];

/** The warning for each currency that is checked here; the server checks the others. */
const SHORTAGES: Readonly<Record<number, () => string>> = {
	// These are functions so that the text is looked up when it is needed and not while the module
	// loads.
	[Kind.COIN]: () => lang("dialog.shop.moneyIsNotEnough"),
	[Kind.PURPLE_JADE]: () => lang("superbusiness.purplelack"),
	[Kind.ORANGE_JADE]: () => lang("superbusiness.orangelack"),
};

/** The tab in which an item is cast into one of the next set. */
export class EquipmentCastUI extends EquipHandleView {
	private item: EquipmentData | null = null;
	private hasCast = false;

	override onLoad(): void {
		followSelection(this, (item) => {
			this.item = item;
			this.draw();
		});
		// Materials and currencies decide which slots are filled and whether the button is ready,
		// so a change in goods needs a full redraw.
		onGoodsChange(this, () => this.draw());
		receive(this, P.S_2_C_BUY_EQUIPMENT, () => this.draw());
		listen(this, EventEnum.EQUIP_CAST_NET_BACK, ({ item, source }) =>
			this.onCast(item, source),
		);
		this.node.part("nodeEquip/filter", ToggleGroup).onChange(({ node }) => {
			this.list.updateList(node.label === "sel0");
		});
		this.node
			.part("nodeCast/btnHelp", Button)
			.onClick(() =>
				app.ui.ShowCommonHelpWindow(
					lang("equipmentHandle.cast.help.title"),
					lang("equipmentHandle.cast.help.content"),
				),
			);
	}

	override onDestroy(): void {
		if (this.hasCast) events.emit(EventEnum.EQUIP_CAST_EQUIPMENT);
	}

	private draw(): void {
		const { node, item } = this;
		const cast = item && app.staticData.itemCast.getItemByOriginalId(item.id);
		// A row without a valid target still shows its slots and price; only the preview and the
		// new base value are left empty.
		const target = cast && cast.toItemId > 0 ? sampleOf(cast.toItemId) : null;
		node.part("nodeCast/showcase", Showcase).show(target);
		node.part("nodeEquip/filter", ToggleGroup).index = this.list.isFiltered
			? 0
			: 1;
		node.need("nodeCast/empty").active = !cast;
		const box = node.need("nodeCast/contentBox");
		box.active = Boolean(cast);
		if (!item || !cast) return;
		const change = box.part("attribute", ChangeRow);
		change
			.titled(`基础${item.effectName}`)
			.show(item.effectJsonVal, target?.effectJsonVal ?? "");
		this.drawSlots(item, cast);
		box.part("cost", GoodsLine).showPrice(priceOf(cast));
		const button = box.part("btnCast", PushButton);
		button.isReady = !refusalOf(cast);
		// The checks in castingOf run no earlier than the tap, so they use the stocks of that
		// moment and not those of the last drawing.
		button.onClick(() => spend(() => castingOf(item, cast)));
	}

	private drawSlots(item: EquipmentData, cast: Cast): void {
		const { itemId1, itemId2, costType } = cast;
		const slots = this.node.need("nodeCast/contentBox/slots");
		const second = slots.part("slot2", CastSlot);
		slots.part("slot1", CastSlot).showSource(item);
		// The currency takes the slot only if the row names no material at all. With just the
		// second one named, showMaterial gets no valid id here and hides the slot.
		if (itemId1 > 0 || itemId2 > 0) second.showMaterial(itemId1, 1);
		else second.showCurrency(costType);
		// If both ids are the same and the role has a single piece, slot 2 shows it and slot 3
		// stays empty, since it asks for 2.
		slots.part("slot3", CastSlot).showMaterial(itemId2, secondNeed(cast));
	}

	private onCast(item: EquipmentData, source?: EquipmentData): void {
		this.hasCast = true;
		toast(lang("general.cast.tip.1"));
		const jade = jadeBetween(item.level, source?.level ?? 0);
		if (jade) toast(lang("etched.zhuzao.text14", jade));
		// The player may have selected another item meanwhile.
		if (EquipHandleList.selItemId !== source?.dbId) return;
		this.node.part("nodeCast/showcase", Showcase).flash();
		// Makes the new item the source of the next cast. This has to follow the comparison above,
		// which needs the old selection.
		EquipHandleList.selItemId = item.dbId;
	}
}

/** An item that nobody owns, for its picture and base values. */
function sampleOf(id: number): EquipmentData {
	const item = new EquipmentData();
	item.updateJsonInfo(id);
	return item;
}

const priceOf = ({ costType, costValue }: Cast) => ({
	kind: costType,
	amount: costValue,
});

/** A material that is named twice is needed twice. */
const secondNeed = ({ itemId1, itemId2 }: Cast) =>
	itemId1 === itemId2 ? 2 : 1;

/** Levels that were lost don't come back; how many, the server decides. */
function castingOf(
	{ dbId, level, name }: EquipmentData,
	cast: Cast,
): PaidAction | string | null {
	// An item that has left the role's list since the drawing, for instance through a cast just
	// finished, gives neither a request nor a reason.
	if (!app.role.equipment.allEquipList.has(dbId)) return null;
	return (
		refusalOf(cast) ?? {
			question:
				level > 1
					? `${name}已强化至${level}级，铸造后等级可能降低、属性减弱，确定铸造吗？`
					: undefined,
			target: dbId,
			// The stacks are looked up when the request is made, as they may have changed since
			// the question was asked; 0 is sent where none is found. A need of 1 is enough here,
			// because refusalOf has already asked for 2 of a material that is named twice.
			run: () =>
				send(P.C_2_S_ETCHED_HOUSE_CASTING, {
					srcEqid: dbId,
					materialId1: usableStack(cast.itemId1, 1)?.dbId ?? 0,
					materialId2: usableStack(cast.itemId2, 1)?.dbId ?? 0,
				}),
		}
	);
}

/** Why the role can't make this cast. */
function refusalOf(cast: Cast): string | undefined {
	// The first obstacle found is the one told: level, then currency, then materials. A currency
	// without an entry in SHORTAGES passes, and an id of 0 is never lacking. When the same
	// material is named twice, one piece meets the first need but fails the second.
	const { levelLimit, costType, itemId1, itemId2 } = cast;
	if (levelLimit > app.role.level) return lang("equip.cast.tip.1", levelLimit);
	const shortage = SHORTAGES[costType];
	if (shortage && !canPay(priceOf(cast))) return shortage();
	const lacks = (id: number, need: number) => id > 0 && !usableStack(id, need);
	return lacks(itemId1, 1) || lacks(itemId2, secondNeed(cast))
		? lang("etched.zhuzao.text11")
		: undefined;
}
