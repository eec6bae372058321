import { EventEnum } from "#core/enum/EventEnum";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";

/** Messages that the role only keeps, for whoever reads them, by the names under which it offers the last one. */
export const KEPT = {
	collectionInfo: P.S_2_C_LOAD_COLLECTION_INFO,
	marketInfo: P.S_2_C_LOAD_MARKET_INFO,
	sevenTaskInfo: P.S_2_C_SEVEN_TASK_INFO,
	festivalInfo: P.S_2_C_LOAD_FESTIVAL_INFO,
	vitailtyInfo: P.S_2_C_VITALITY_INFO,
	compensationInfo: P.S_2_C_GlOBAL_COMPENSATION_INFO,
	backActivityEventInfo: P.S_2_C_BACK_ACTIVITY_EVENT_INFO,
	vipButler: P.S_2_C_ACTIVITY_VIP_BUTLER,
	resNum: P.S_2_C_UPDATE_RES_NUMS,
} as const;

type Name = keyof typeof KEPT;

export type Kept = { [N in Name]?: ReceivedRecord<(typeof KEPT)[N]> };

/** Events that tell of a kept message. */
export const NEWS: Readonly<
	Partial<
		Record<
			Name,
			"UPDATE_COLLECTION_INFO" | "MARKET_INFO_UPDATE" | "MENU_GET_TIPS"
		>
	>
> = {
	collectionInfo: EventEnum.UPDATE_COLLECTION_INFO,
	marketInfo: EventEnum.MARKET_INFO_UPDATE,
	vitailtyInfo: EventEnum.MENU_GET_TIPS,
	backActivityEventInfo: EventEnum.MENU_GET_TIPS,
};
