import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

type Weapon = ReceivedRecord<
	typeof P.S_2_C_EXCLUSIVE_WEAPON_INFOS
>["weapons"][number];

/** The weapons that are made for one general alone. */
export class ExclusiveWeapon extends Cache {
	/** By general. */
	exclusiveWeaponMap: ReadonlyMap<number, Weapon> = new Map();

	constructor() {
		super("ExclusiveWeapon");
		this.on(P.S_2_C_EXCLUSIVE_WEAPON_INFOS, ({ weapons }) => {
			this.exclusiveWeaponMap = new Map(
				weapons.map((weapon) => [weapon.general_id, weapon]),
			);
			events.emit(EventEnum.EXCLUSIVE_WEAPON_LOAD_SUCCESS);
		});
	}
}
