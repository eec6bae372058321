import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { STAMPS } from "#core/enum/goodsKinds";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { EtchedsRow, EtchedUpgradeCostRow } from "#static_data/Tables";

type StampRow = EtchedsRow["Level"][string];

/** Stamps of one kind and level that can be raised. */
export interface StampData {
	/** Database id of the item that carries it, 0 for none. */
	readonly equip_id: number;
	/** Its kind of goods, and the place of that kind on an item, from 1. */
	readonly type: number;
	readonly slot: number;
	readonly level: number;
	num: number;
	readonly stamp_json: StampRow;
	readonly next: StampRow;
	readonly cost: EtchedUpgradeCostRow;
}

/** The role's stamps, loose and on items. */
export class EtchedHouse extends Cache {
	/** The highest first. */
	upgradeStamps: readonly StampData[] = [];

	constructor() {
		super("EtchedHouse");
		this.on(P.S_2_C_ETCHED_HOUSE_LOAD_ALL_EQUIP_ETCHED, ({ stamps }) => {
			const { etched, etchedUpgradeCost } = app.staticData;
			this.upgradeStamps = stamps
				.flatMap((stamp) => {
					const slot = STAMPS.indexOf(stamp.type) + 1;
					const stamp_json = etched.getEtchedType(slot, stamp.id);
					const next = etched.getUpgradeEtched(slot, stamp.level);
					const cost = etchedUpgradeCost.getEtchedCost(stamp.level);
					return stamp_json && next && cost
						? { ...stamp, slot, stamp_json, next, cost }
						: [];
				})
				.sort((a, b) => b.stamp_json.level - a.stamp_json.level);
			events.emit(EventEnum.COMPANY_LOAD_ALL_BAG_STATMPS);
		});
		this.on(
			P.S_2_C_ETCHED_HOUSE_STAMP_UPGRADE,
			({ epId, etched_type, new_id }) => {
				const item = app.role.equipment.equipList.get(epId);
				if (item) item.stampsData[STAMPS.indexOf(etched_type)] = new_id;
				const raised = this.upgradeStamps.find(
					({ equip_id, type, next }) =>
						equip_id === epId && type === etched_type && next.ident === new_id,
				);
				if (raised) raised.num--;
				this.upgradeStamps = this.upgradeStamps.filter(({ num }) => num > 0);
			},
		);
	}
}
