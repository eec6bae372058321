import { Cache } from "#cache/Cache";
import { EventEnum } from "#core/enum/EventEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { gradeOfPage } from "#rules/areaRules";

type Owners = ReceivedRecord<typeof P.S_2_C_AREA_RES_INFO>;
export type FieldOwner = Owners["res_infos"][number];

/** The farmlands and silver mines of the areas. */
export class AreaResource extends Cache {
	constructor() {
		super("AreaResource");
		this.on(P.S_2_C_AREA_RES_INFO, (owners) =>
			events.emit(EventEnum.ON_RESOURCE_UPDATE, owners),
		);
		this.on(P.S_2_C_RES_OCCUPANCY_INFO, (held) => {
			const { resNum } = app.role;
			if (!resNum) return;
			resNum.fram_nums = held.farmResOccupyNum;
			resNum.silver_nums = held.silverResOccupyNum;
		});
		this.on(P.S_2_C_PLUNDER_RES, ({ plunderNums }) => {
			const { charInfo } = app.role;
			if (charInfo) charInfo.plunder_nums = plunderNums;
		});
	}

	areaResInfoReq(area_id: number, page_id: number): void {
		send(P.C_2_S_REQUEST_AREA_RES_INDO, { area_id, page_id });
	}

	/** How many fields the role holds, and how long it must wait for the next one. */
	occupancyReq(): void {
		send(P.C_2_S_RES_OCCUPANCY_INFO, {});
	}

	/** The server numbers the fields of a page as the table does. */
	indexToIdent(index: number): number {
		return index;
	}

	/** The "Yield" type of a field; all of one page have the same. */
	getYieldId(_ident: number, page: number): number {
		return gradeOfPage(page) + 1;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** All owners of a page, or those that have changed. */
		[EventEnum.ON_RESOURCE_UPDATE]: Owners;
	}
}
