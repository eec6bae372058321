/*
 * Runs the refining tab for the item selected in the list. A selection or a server answer leads to
 * draw, which fills the showcase and both attribute rows and then chooses between two sets of
 * buttons: one to roll, one to keep or replace a roll that waits. Rolls and decisions share one
 * SingleRequest, while the lock marks send directly. The functions at the end derive the look of a
 * row and the price from the item alone.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { isJewelry } from "#core/enum/itemKinds";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import {
	EquipHandleList,
	followSelection,
} from "#modules/intensify/EquipHandleList";
import { EquipHandleView } from "#modules/intensify/EquipHandleView";
import { Showcase } from "#modules/intensify/Showcase";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { canPay, type GoodsPrice } from "#utils/price";
import { type PaidAction, spend } from "#utils/spend";
import { openView } from "#utils/ui";
import { refinedName } from "./itemTexts";

/** The tab in which items get further attributes, and have them rolled anew. */
export class EquipmentRefineUI extends EquipHandleView {
	private readonly request = new SingleRequest(this);
	private item: EquipmentData | null = null;

	override onLoad(): void {
		followSelection(this, (item) => {
			this.item = item;
			this.draw();
		});
		listen(this, EventEnum.EQUIP_REFINE_NET_BACK, () => {
			// The flash belongs to an answer to this tab's own request; the drawing happens at
			// every such event.
			if (this.request.isAnswered) this.showcase.flash();
			this.draw();
		});
		this.node
			.part("nodeRefine/btnTipHelp", Button)
			.onClick(() =>
				app.ui.ShowCommonHelpWindow(
					lang("equipmentHandle.refine.help.title"),
					lang("equipmentHandle.refine.help.content"),
				),
			);
	}

	override onDestroy(): void {
		// The selection is static and would otherwise outlive this tab.
		EquipHandleList.selItemId = -1;
	}

	private get showcase(): Showcase {
		return this.node.part("nodeRefine/showcase", Showcase);
	}

	private draw(): void {
		const { node, item } = this;
		const box = node.need("nodeRefine/contentBox");
		this.showcase.show(item);
		node.need("nodeRefine/empty").active = !item;
		box.active = item !== null;
		if (!item) return;
		box.need("tip1").active = !item.attrType1;
		drawAttribute(box.need("attribute1"), item, 1);
		drawAttribute(box.need("attribute2"), item, 2);
		box
			.part("btnHelp", Button)
			.onClick(() => openView(V.REFINE_ATTRS_HELP_VIEW, item.type));
		this.drawButtons(box, item);
	}

	private drawButtons(box: SceneNode, item: EquipmentData): void {
		// A roll that waits must be kept or replaced before the next one, so the roll button gives
		// way to the choice.
		const isOffered = item.attrType1 !== 0 && item.replaceType !== 0;
		const eqId = item.dbId;
		box.need("roll").active = !isOffered;
		box.need("choice").active = isOffered;
		box.part("roll/nodeCost", GoodsLine).showPrice(priceOf(item));
		const roll = box.part("roll/btnRefin", PushButton);
		roll.isReady = canPay(priceOf(item));
		roll.onClick(() => spend(() => this.rollOf(item)));
		for (const [name, id] of [
			["btnKeep", P.C_2_S_EQUIPMENT_EXTRA_WASHING_HOLD],
			["btnReplace", P.C_2_S_EQUIPMENT_EXTRA_WASHING_REPLACE],
		] as const)
			box
				.part(`choice/${name}`, Button)
				.onClick(() => this.request.send(id, { eqId }));
	}

	/**
	 * Gives either the action to pay for or the text that refuses it. The price is checked here
	 * again, since the goods may have changed after the button was drawn.
	 */
	private rollOf(item: EquipmentData): PaidAction | string {
		const price = priceOf(item);
		if (!canPay(price)) return lang("equip.refine.9");
		// Jewellery has two places, other items one. A ring with attrId1 set and attrId2 at 0
		// still gets a new attribute; with both set, the roll changes an existing one.
		const hasFreePlace = !item.attrId1 || (isJewelry(item) && !item.attrId2);
		const id = hasFreePlace
			? P.C_2_S_EQUIPMENT_EXTRA_ENCHANTING
			: P.C_2_S_EQUIPMENT_EXTRA_WASHING;
		// With both places of jewellery taken, one must be locked, which settles the place that
		// the roll may change.
		if (!hasFreePlace && isJewelry(item) && !item.lockAttr)
			return lang("equip.refine.10");
		const eqId = item.dbId;
		return {
			price,
			target: eqId,
			run: () => this.request.send(id, { eqId, effectType: 1 }),
		};
	}
}

/** One of an item's refined attributes; the roll that waits stands beside the one that it would replace. */
function drawAttribute(
	row: SceneNode,
	item: EquipmentData,
	place: 1 | 2,
): void {
	const { attrType1, attrType2, replaceType, lockAttr, dbId } = item;
	const nameOf = (id: number) =>
		refinedName(item, id) ?? lang("equip.refine.4");
	// The unlocked place changes: with two attributes and lockAttr 1 it is 2, with lockAttr 2 it
	// is 1. An item with a single attribute changes place 1.
	const changing = attrType2 && lockAttr === 1 ? 2 : 1;
	const isChanging = replaceType !== 0 && place === changing;
	row.active = attrType1 !== 0 && (place === 1 || attrType2 !== 0);
	row.part("now", Label).text = nameOf(
		place === 1 ? item.attrId1 : item.attrId2,
	);
	row.need("offer").active = isChanging;
	row.part("offer/next", Label).text = nameOf(item.replaceId);
	const lock = row.part("mark", Button);
	// While a roll waits, the mark follows the place that it would change; otherwise it follows
	// lockAttr. The button is disabled meanwhile, so the lock can't move under the offer.
	const isLocked = replaceType ? !isChanging : place === lockAttr;
	lock.node.active = attrType2 !== 0;
	lock.node.need("lock").active = isLocked;
	lock.node.need("unlock").active = !isLocked;
	lock.interactable = !replaceType;
	lock.onClick(() =>
		send(P.C_2_S_EQUIPMENT_EXTRA_WASHING_LOCK, {
			eqId: dbId,
			pos: lockAttr === 1 ? 2 : 1,
		}),
	);
}

/**
 * A type without a row in the table costs 0 of item 0. The owned amount is a function, so it is
 * read from the bag at each call and not frozen with the price.
 */
function priceOf({ type }: EquipmentData): GoodsPrice {
	const { itemId1 = 0, itemNum1 = 0 } =
		app.staticData.enchantJson.dataMap.get(type) ?? {};
	return {
		kind: Kind.EQUIPMENT,
		ident: itemId1,
		amount: itemNum1,
		owned: () => app.role.equipment.castItemList.get(itemId1)?.leftNum ?? 0,
	};
}
