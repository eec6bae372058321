/*
 * Handles the answers by which one general is replaced by another. The handlers first bring the
 * cache up to date, with the former id handed on, the new record added if he is known, and the
 * main general set where the answer names one; only then do they emit, so listeners find the new
 * state. Where an item was spent, a piece of it is taken off and the equipment is asked for anew.
 */
import type { Listen } from "#cache/Cache";
import type { General } from "#cache/General";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { GeneralRecord } from "./GeneralData";

/** Lets one general take another's place, with his equipment and in every formation. */
export function watchSuccession(general: General, on: Listen): void {
	const follow = (former: number, next: GeneralRecord) => {
		general.changeGeneral(former, next.id);
		general.addGeneral(next);
	};
	/** For those who may have no successor: the table doesn't know him then. */
	const followIfKnown = (former: number, next: GeneralRecord) => {
		// With 0 as the next id nobody follows: the former general's equipment goes back into the
		// bags.
		if (app.staticData.general.findItem(next.id)) follow(former, next);
		else general.changeGeneral(former, 0);
	};
	/** The answers don't tell how many of its stack are left. */
	const useToken = (dbId: number) => {
		// Takes a piece off at once, so that the count isn't too high while the reload is under
		// way.
		app.role.equipment.deleteItem(dbId);
		send(P.C_2_S_EQUIPMENT_LOADALL, {});
	};
	const tellOfEquipment = () => {
		events.emit(EventEnum.EQUIP_LOAD_FINISHED);
		events.emit(EventEnum.EQUIP_FLAG_SHOW_NEW);
	};

	on(P.S_2_C_GENERAL_EPIPHANY, ({ rm_general_id, main_general_id, info }) => {
		follow(rm_general_id, info);
		// Comes after the succession, because changeGeneral may itself move the main general's id
		// on; the answer has the last word.
		general.mainGeneralId = main_general_id;
		events.emit(EventEnum.GENERAL_INSIGHT_NET_BACK, info.id);
	});
	on(P.S_2_C_REBUILD_GENERAL, (record) => {
		followIfKnown(record.rmGeneralId, record.info);
		general.mainGeneralId = record.mainGeneral;
		events.emit(EventEnum.ACTIVITY_REBUILD_GENERAL, record);
		tellOfEquipment();
	});
	on(P.S_2_C_REBUILD_GENERAL_BY_ITEM, (record) => {
		useToken(record.ep_db_id);
		followIfKnown(record.remove_general_id, record.general);
		general.mainGeneralId = record.main_general_id;
		events.emit(EventEnum.ON_REBUILD_GENERAL_SUCCESS, { data: record });
		tellOfEquipment();
	});
	on(P.S_2_C_Inherit, (record) => {
		useToken(record.ep_db_id);
		followIfKnown(record.demotion_general_id, record.general);
		events.emit(EventEnum.ON_INHERIT_GENERAL_SUCCESS, record);
		tellOfEquipment();
	});
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.GENERAL_INSIGHT_NET_BACK]: number;
		[EventEnum.ACTIVITY_REBUILD_GENERAL]: ReceivedRecord<
			typeof P.S_2_C_REBUILD_GENERAL
		>;
		[EventEnum.ON_REBUILD_GENERAL_SUCCESS]: {
			readonly data: ReceivedRecord<typeof P.S_2_C_REBUILD_GENERAL_BY_ITEM>;
		};
		[EventEnum.ON_INHERIT_GENERAL_SUCCESS]: ReceivedRecord<
			typeof P.S_2_C_Inherit
		>;
	}
}
