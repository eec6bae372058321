/*
 * Moves solo weapons into and out of the worn and composing slots, and composes them. Answers to
 * single actions don't say what they were for, so each request leaves a callback in `asked`, and
 * `settle` runs it on success. Until then the role's slots and equipment stay unchanged. Composing
 * all at once works differently: its answer lists the weapons used and made, so no callback is
 * needed. Both ways end with the same change event.
 */
import { Cache } from "#cache/Cache";
import { type EquipmentData, PERMANENT } from "#cache/equipment/EquipmentData";
import { EventEnum } from "#core/enum/EventEnum";
import { countTap } from "#engine/wishes";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Asked, answeredRequest } from "#network/Asked";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { soloCapacity } from "#rules/weaponRules";
import { lang } from "#static_data/lang";
import { tellOfDelay } from "#utils/refusal";
import { warn } from "#utils/ui";

const SUCCESS = 0;
const NO_ROOM = 1;
/** The request names no slot that the weapon comes from. */
const FROM_BAG = -1;

export const NOTHING_TO_COMPOSE = "没有可合成的装备";

/** Worn solo weapons, or the two that are to be composed. */
export type SlotGroup = "gfItemId" | "compItemId";

/**
 * `index` is the position in the role's array of that group and is also sent to the server as the
 * slot number. A slot holding 0 is empty.
 */
export interface SoloSlot {
	readonly group: SlotGroup;
	readonly index: number;
}

/** The slots of solo weapons. */
export class SoloWeapons extends Cache {
	/** What the awaited answers do when they are a success: they name neither slot nor weapon. */
	private readonly asked = new Asked<(newId: number) => void>();
	/** Those that are being put into a slot. Until then they look loose. */
	private readonly moving = new Asked<number>();

	constructor() {
		super("SoloWeapons");
		for (const id of [
			P.S_2_C_EQUIP_GF_ITEM,
			P.S_2_C_COMPOSITE_PUTIN_ITEM,
		] as const)
			this.on(id, ({ ret }) => this.settle(ret, "eq.utensils.notice2"));
		for (const id of [
			P.S_2_C_UNEQUIP_GF_ITEM,
			P.S_2_C_COMPOSITE_TAKEOUT_ITEM,
		] as const)
			this.on(id, ({ ret }) =>
				this.settle(
					ret,
					ret === NO_ROOM ? "eq.uneqfailed" : "tower.enter.notice36",
				),
			);
		this.on(P.S_2_C_COMPOSITE_ITEM, ({ ret, epDBId }) =>
			this.settle(ret, "tower.enter.notice36", epDBId),
		);
		// The text holds the used database ids, a semicolon, then pairs of database id and table
		// id. "11,12;40,7" deletes 11 and 12 and adds weapon 40 of kind 7. Empty parts are
		// filtered out before `Number`, which would turn them into 0.
		this.on(P.S_2_C_UPDATE_ONE_KEY_COMPOSITE_ITEM, ({ item }) => {
			const [used = [], made = []] = item
				.split(";")
				.map((part) => part.split(",").filter(Boolean).map(Number));
			// The warning needs a request that this record answers; a record that comes unasked
			// with nothing used stays silent.
			if (!used.length && answeredRequest(P.C_2_S_ONE_KEY_COMPOSITE_ITEM))
				warn(NOTHING_TO_COMPOSE);
			for (const id of used) app.role.equipment.deleteItem(id);
			for (let i = 0; i + 1 < made.length; i += 2)
				addWeapon(made[i] ?? 0, made[i + 1] ?? 0);
			events.emit(EventEnum.EQUIP_SOLO_WEAPON_CHANGED);
		});
	}

	/** The weapons in no slot: owned ones first, then unclaimed ones by their time. */
	get loose(): EquipmentData[] {
		const { equipment, gfItemId, compItemId } = app.role;
		const slotted = new Set([...gfItemId, ...compItemId]);
		return [...equipment.soloWeaponsBagList.values()]
			.filter(({ dbId }) => !slotted.has(dbId))
			.sort((a, b) => a.lostAt - b.lostAt);
	}

	/**
	 * Weapons in slots aren't counted, nor are temporary ones, so neither fills the bag.
	 */
	get ownedCount(): number {
		return this.loose.filter(({ isTemporary }) => !isTemporary).length;
	}

	get isFull(): boolean {
		return this.ownedCount >= soloCapacity(app.role.level);
	}

	weaponIn({ group, index }: SoloSlot): EquipmentData | undefined {
		return app.role.equipment.soloWeaponsBagList.get(
			app.role[group][index] ?? 0,
		);
	}

	putIn({ group, index }: SoloSlot, newItemId: number): void {
		if (!countTap()) return;
		// A weapon on its way to a slot is still listed in `loose`, so it could be picked again
		// before the answer comes.
		if (this.moving.pending.includes(newItemId)) {
			tellOfDelay();
			return;
		}
		const request =
			group === "gfItemId"
				? send(P.C_2_S_EQUIP_GF_ITEM, {
						destPos: index,
						resPos: FROM_BAG,
						newItemId,
					})
				: send(P.C_2_S_COMPOSITE_PUTIN_ITEM, {
						destPosType: index,
						resPosType: FROM_BAG,
						newItemId,
					});
		this.moving.add(newItemId, request);
		this.asked.add(() => {
			app.role[group][index] = newItemId;
		}, request);
	}

	takeOut({ group, index }: SoloSlot): void {
		const itemId = app.role[group][index] ?? 0;
		const request =
			group === "gfItemId"
				? send(P.C_2_S_UNEQUIP_GF_ITEM, { pos: index })
				: send(P.C_2_S_COMPOSITE_TAKEOUT_ITEM, { posType: index, itemId });
		// The slot is emptied only on success; after a refusal the weapon is still shown in it.
		this.asked.add(() => {
			app.role[group][index] = 0;
		}, request);
	}

	compose(first: EquipmentData, second: EquipmentData): void {
		const apply = (newId: number) => {
			for (const { dbId } of [first, second])
				app.role.equipment.deleteItem(dbId);
			// The new kind is looked up by the first weapon alone; without an entry in the table
			// it stays the first one's kind.
			addWeapon(
				newId,
				app.staticData.itemComposite.itemtMap.get(first.id) ?? first.id,
			);
			// The result lies in the first composing slot and the second is free, ready for
			// another weapon.
			app.role.compItemId = [newId, 0];
		};
		this.asked.add(
			apply,
			send(P.C_2_S_COMPOSITE_ITEM, {
				itemId1: first.dbId,
				itemId2: second.dbId,
			}),
		);
	}

	composeAll(): void {
		send(P.C_2_S_ONE_KEY_COMPOSITE_ITEM, {});
	}

	private settle(ret: number, refusal: string, newId = 0): void {
		// Taken on failure as well, or the callback of a refused request would be left for a later
		// answer.
		const apply = this.asked.take();
		if (ret === SUCCESS) apply?.(newId);
		else warn(lang(refusal));
		events.emit(EventEnum.EQUIP_SOLO_WEAPON_CHANGED);
	}
}

function addWeapon(ep_db_id: number, ep_id: number): void {
	const { equipment } = app.role;
	equipment.addItem({
		ep_db_id,
		ep_id,
		ep_fighter_id: 0,
		ep_expire_time: PERMANENT,
		ep_level: 1,
		left_num: 1,
	});
	equipment.sortSoloWeaponList();
}
