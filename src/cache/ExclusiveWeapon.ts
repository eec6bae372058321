import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** The `success` of an answer about weapons when it has worked. */
export const WEAPON_DONE = 1;

type Weapon = ReceivedRecord<
	typeof P.S_2_C_EXCLUSIVE_WEAPON_INFOS
>["weapons"][number];

/** The weapons that are made for one general alone. */
export class ExclusiveWeapon extends Cache {
	/** By general. */
	exclusiveWeaponMap: ReadonlyMap<number, Weapon> = new Map();
	/** Counts of drawings and pieces by their id, in a report that isn't complete yet. */
	private reported = new Map<number, number>();

	constructor() {
		super("ExclusiveWeapon");
		this.on(P.S_2_C_EXCLUSIVE_WEAPON_INFOS, ({ weapons }) => {
			this.exclusiveWeaponMap = new Map(
				weapons.map((weapon) => [weapon.general_id, weapon]),
			);
			events.emit(EventEnum.EXCLUSIVE_WEAPON_LOAD_SUCCESS);
		});
		this.on(
			P.S_2_C_EXCLUSIVE_WEAPON_UPGRADE,
			({ success, general_id, ex_rank, ex_level }) => {
				if (success === WEAPON_DONE)
					this.amend(general_id, { ex_rank, ex_level });
			},
		);
		this.on(
			P.S_2_C_GENERAL_EXTRA_SET_WEAPON,
			({ general_id, skillIds: [skillId1 = 0, skillId2 = 0] }) =>
				this.amend(general_id, { skillId1, skillId2 }),
		);
		this.on(P.S_2_C_EXCLUSIVE_WEAPON_RESOURCES, ({ objects }) => {
			for (const { type, num } of objects) this.reported.set(type, num);
		});
		this.on(P.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END, ({ stone }) => {
			const { material } = app.role;
			material.updateResourceById(Kind.EX_DRAWING, [...this.reported], false);
			material.updateResourceById(Kind.EW_STONE, stone);
			this.reported = new Map();
		});
	}

	/** How many the role has of a drawing, or of a piece of one. */
	countOf(drawing: number): number {
		return app.role.material.getResourceCount(Kind.EX_DRAWING, drawing);
	}

	private amend(general_id: number, change: Partial<Weapon>): void {
		const known = this.exclusiveWeaponMap.get(general_id);
		const fresh = {
			general_id,
			ex_rank: 0,
			ex_level: 0,
			skillId1: 0,
			skillId2: 0,
		};
		this.exclusiveWeaponMap = new Map(this.exclusiveWeaponMap).set(
			general_id,
			Object.assign(known ?? fresh, change),
		);
	}
}
