/*
 * Lets the player move solo weapons between a list and two groups of slots, one for wearing and
 * one for composing, and claim or compose them. The view itself remembers just the chosen slot,
 * the picked weapon's id and which of the two was tapped last; the weapons are read from
 * `app.role.soloWeapons` at each draw. Taps on rows, slots and toggles change that choice and
 * redraw at once. Buttons and drags instead pass a request on, and the screen follows when a
 * change event calls `draw`.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import {
	NOTHING_TO_COMPOSE,
	type SlotGroup,
	type SoloSlot,
} from "#cache/SoloWeapons";
import { EventEnum } from "#core/enum/EventEnum";
import { FactRows } from "#core/look/FactRows";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import { onTaps } from "#core/view/lookup";
import {
	listen,
	onItemsChange,
	onRise,
	receive,
} from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Draggable } from "#engine/Draggable";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { type Claim, claimsOf } from "#modules/equipment/claims";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { soloCapacity } from "#rules/weaponRules";
import { lang } from "#static_data/lang";
import { gainText } from "#utils/gainText";
import { ask } from "#utils/spend";
import { warn } from "#utils/ui";
import { EquipmentSoloWeaponItem } from "./EquipmentSoloWeaponItem";
import { SoloWeaponDetail } from "./SoloWeaponDetail";

/**
 * A first weapon of level 29 may still be composed, one of level 30 is refused.
 */
const TOP_LEVEL = 30;
/**
 * The order matters: the index of a group is also the number in its toggle's name, `tab0` or
 * `tab1`.
 */
const GROUPS: readonly SlotGroup[] = ["gfItemId", "compItemId"];

const solo = () => app.role.soloWeapons;

/** Solo weapons: the loose ones, the slots in which they are worn or composed, and one in detail. */
export class EquipmentSoloWeaponUI extends ViewBase {
	/**
	 * The put-in and take-out buttons act on this slot, and its group decides which slots are
	 * drawn.
	 */
	private slot: SoloSlot = { group: "gfItemId", index: 0 };
	/** The slot was tapped after the list. */
	private showsSlot = false;
	/**
	 * Kept as an id, not as an item, so that it may outlive the weapon's stay in the list; see
	 * `picked` for what happens then.
	 */
	private pickedId = 0;

	override onLoad(): void {
		const mid = this.node.need("body/midNode");
		// The highlight compares objects, which works because `picked` is itself taken from the
		// list's data.
		this.list.onRow((row, item) => {
			const cell = row.get(EquipmentSoloWeaponItem);
			cell?.show(item, item === this.picked);
			cell?.dragTo(
				item,
				() => this.slots,
				(target) => {
					// A drop beside the slots gives null and changes nothing. The slot dropped on
					// is used for this request without becoming the chosen one.
					if (target)
						this.putIn(item, {
							...this.slot,
							index: this.slots.indexOf(target),
						});
				},
			);
			row.ensure(Draggable).liftOutOf(this.list.node);
			row.ensure(Button).onClick(() => {
				this.pickedId = item.dbId;
				this.showsSlot = false;
				this.draw();
			});
		});
		for (const [i, group] of GROUPS.entries())
			mid
				.need(`btn_group/tab${i}`)
				.ensure(Toggle)
				.onToggle(() => this.choose({ group, index: 0 }));
		const claim = claimsOf(this, () => this.draw());
		onTaps(this.node, {
			btnPutIn: () => {
				const { picked } = this;
				if (picked) this.putIn(picked, this.slot);
				else
					warn(
						lang(this.isWearing ? "weapon.solo.error1" : "weapon.solo.error2"),
					);
			},
			btnTakeOut: () => this.takeOut(this.slot),
			btnCompose: compose,
			btnClaim: () => this.beginClaim(claim),
			// More than one weapon in the bag is enough to ask the question; whether two of them
			// match is not checked here.
			btnComposeAll: () =>
				ask(() =>
					app.role.equipment.soloWeaponsBagList.size > 1
						? {
								question: lang("eq.auto.text1"),
								run: () => solo().composeAll(),
							}
						: NOTHING_TO_COMPOSE,
				),
		});
		onItemsChange(this, () => this.draw());
		listen(this, EventEnum.EQUIP_SOLO_WEAPON_CHANGED, () => this.draw());
		listen(this, EventEnum.EQUIP_SOLD, () => this.draw());
		onRise(this, () => this.draw());
		// A nonzero `ret` plays no flash.
		receive(this, P.S_2_C_COMPOSITE_ITEM, ({ ret }) => {
			if (!ret) mid.part("compItemId/flash", Flash).play();
		});
	}

	override onEnable(): void {
		this.draw();
	}

	private get list() {
		return this.node.part("body/listNode/list", RecyclingList<EquipmentData>);
	}

	private get isWearing(): boolean {
		return this.slot.group === "gfItemId";
	}

	/**
	 * Follows the chosen group, so a drag, which asks for its targets through a function, gets the
	 * slots now on show.
	 */
	private get slots(): readonly SceneNode[] {
		return this.node.need(`body/midNode/${this.slot.group}/slots`).nodes;
	}

	/**
	 * Falls back to the first row when nothing was tapped yet or the tapped weapon has left the
	 * list, and is undefined only for an empty list.
	 */
	private get picked(): EquipmentData | undefined {
		const { data } = this.list;
		return data.find(({ dbId }) => dbId === this.pickedId) ?? data[0];
	}

	private choose(slot: SoloSlot): void {
		this.slot = slot;
		this.showsSlot = true;
		this.draw();
	}

	private draw(): void {
		const { loose, ownedCount } = solo();
		const left = this.node.need("body/listNode");
		// Must come before `picked` is read, since that looks the weapon up in the list's data.
		this.list.setData(loose);
		const { picked } = this;
		left.part("count", Label).text =
			`${ownedCount}/${soloCapacity(app.role.level)}`;
		left.need("empty").active = !loose.length;
		// The button is ready while the list holds more weapons than are owned: with 190 owned and
		// 193 listed it is, with 190 of each it is not.
		left.part("btnClaim", PushButton).setFields({
			text: lang(
				picked?.isTemporary
					? "dialog.achievement.get"
					: "dialog.achievement.oneKeyGet",
			),
			isReady: ownedCount < loose.length,
		});
		// An empty slot shows the picked weapon of the list instead. Only a weapon from the list
		// may be sold, so a slotted one hides the sale.
		const slotted = this.showsSlot ? solo().weaponIn(this.slot) : undefined;
		this.node
			.part("body/nodeInfo", SoloWeaponDetail)
			.show(slotted ?? picked, !slotted);
		this.drawSlots();
	}

	private drawSlots(): void {
		const { group } = this.slot;
		const mid = this.node.need("body/midNode");
		for (const one of GROUPS) mid.need(one).active = one === group;
		const weapons = this.slots.map((node, index) => {
			const slot = { group, index };
			const weapon = solo().weaponIn(slot);
			const cell = node.get(EquipmentSoloWeaponItem);
			cell?.show(weapon, index === this.slot.index);
			// There are no targets to hit, so a weapon dropped anywhere is taken out of its own
			// slot, whichever slot is chosen.
			cell?.dragTo(
				weapon,
				() => [],
				() => this.takeOut(slot),
			);
			node.ensure(Button).onClick(() => this.choose(slot));
			return weapon;
		});
		// Weapons with the same effect share one row: values of 5 and 7 become a single 12.
		const sums = new Map<string, number>();
		for (const { effectName, effectJsonVal } of weapons.flatMap(
			(weapon) => weapon ?? [],
		))
			sums.set(effectName, effectJsonVal + (sums.get(effectName) ?? 0));
		mid
			.part("gfItemId/facts", FactRows)
			.show([...sums].map(([effect, sum]) => [effect, gainText(sum)]));
		// The recipe is found by the first weapon's id alone, which suffices because `putIn`
		// refuses an unlike second one. Without a recipe the id 0 is looked up, and without a
		// result the compose button is not ready.
		const [first, second] = weapons;
		const result =
			first &&
			second &&
			app.staticData.equipment.getItemById(
				app.staticData.itemComposite.itemtMap.get(first.id) ?? 0,
			);
		mid.part("compItemId/comLb", Label).text = result
			? `可合成 ${result.name}`
			: "放入两件相同的装备";
		mid.part("compItemId/btnCompose", PushButton).isReady = !!result;
		mid
			.part("btnPutIn", PushButton)
			.setFields(
				this.isWearing
					? { text: lang("eq.use"), kind: "gilt" }
					: { text: "放入", kind: "patina" },
			);
		mid.part("btnTakeOut", PushButton).text = this.isWearing
			? lang("eq.uneqitem")
			: "取出";
	}

	/**
	 * Composing needs two of a kind, so the opposite slot is compared first: `1 - index` turns 0
	 * into 1 and 1 into 0. Worn weapons may differ freely.
	 */
	private putIn(item: EquipmentData, slot: SoloSlot): void {
		const other = this.isWearing
			? undefined
			: solo().weaponIn({ ...slot, index: 1 - slot.index });
		if (other && other.id !== item.id) warn(lang("eq.utensils.notice2"));
		else solo().putIn(slot, item.dbId);
	}

	/**
	 * Room is checked before the slot, so with a full bag even an empty slot gives the message
	 * about room.
	 */
	private takeOut(slot: SoloSlot): void {
		if (solo().isFull) warn(lang("eq.utensils.notice4"));
		else if (solo().weaponIn(slot)) solo().takeOut(slot);
		else
			warn(lang(this.isWearing ? "weapon.solo.error3" : "weapon.solo.error4"));
	}

	/** Claims the picked weapon if it is unclaimed, else all, one after the other. */
	private beginClaim(claim: Claim): void {
		const { picked } = this;
		// The order of the cases decides which message wins: nothing to claim, then no room. The
		// last case passes a function, not a list, so that each call sees the current room and
		// gives nothing once the bag is full.
		if (!unclaimed().length) warn("没有待领取的装备");
		else if (solo().isFull) warn(lang("eq.utensils.notice4"));
		else if (picked?.isTemporary)
			send(P.C_2_S_DRAW_EQUIPMENT, { ep_db_id: picked.dbId });
		else claim(() => (solo().isFull ? [] : unclaimed()));
	}
}

const unclaimed = () => solo().loose.filter(({ isClaimable }) => isClaimable);

/**
 * Reads the two composing slots directly, whichever slot is chosen in the view.
 */
function compose(): void {
	const [first, second] = [0, 1].map((index) =>
		solo().weaponIn({ group: "compItemId", index }),
	);
	if (!first || !second) warn(lang("weapon.solo.error2"));
	else if (first.jsonLevel >= TOP_LEVEL) warn(lang("general.solo.max.tip"));
	else solo().compose(first, second);
}
