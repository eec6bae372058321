import type { Listen } from "#cache/Cache";
import type { General } from "#cache/General";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { GeneralData } from "./GeneralData";

/** Takes the answers that end a drill or raise a skill. */
export function watchTraining(cache: General, on: Listen): void {
	on(P.S_2_C_OVER_GENERAL_RES, ({ res, general_id }) => {
		if (res !== 0) return;
		cache.getGeneralById(general_id)?.updateNetInfo({
			train_type: 0,
			train_time: CommonConfig.GENERAL_MAX_VALUE_ID,
		});
		events.emit(EventEnum.GENERAL_DRILL_STATUS_END_EVENT);
		events.emit(EventEnum.GENERAL_DRILL_STATUS_EVENT, { general_id });
	});
	on(P.S_2_C_GENERAL_SKILL_LEVEL_UP, ({ general_id, skill_level }) => {
		const general = cache.getGeneralById(general_id);
		if (!general) return;
		general.skill_level = skill_level;
		events.emit(EventEnum.GENERAL_SKILL_UPGRADE, general);
	});
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.GENERAL_DRILL_STATUS_EVENT]: { readonly general_id: number };
		[EventEnum.GENERAL_DRILL_LVL_UP_EVENT]: { readonly general_id: number };
		[EventEnum.GENERAL_SKILL_UPGRADE]: GeneralData;
	}
}
