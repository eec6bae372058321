/*
 * Writes the server's answers on drills, feasts, skill levels and reincarnations into the cached
 * generals, and emits events where a view has to follow. The drill answers also keep the number of
 * used slots: the field info sets it, a start adds one and an end takes one off. When a sudden
 * flight brings a drilling general up to the role's level, the client itself asks to end his
 * drill.
 */
import type { Listen } from "#cache/Cache";
import type { General } from "#cache/General";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { SUDDEN_FLIGHT_TYPE } from "#core/enum/GeneralEnum";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { answeredRequest } from "#network/Asked";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { GeneralData } from "./GeneralData";

/** The `style` of every drill request. */
export const ON_LAND = 0;

/** Takes the answers of drills, feasts and skills, whether a view waits for them or not. */
export function watchTraining(cache: General, on: Listen): void {
	watchDrills(cache, on);
	on(P.S_2_C_LOAD_REWARD_GENERAL_INFO, ({ general_id, lvl, current_exp }) => {
		// The level is kept twice, by itself and within the feast data, so both are written
		// together.
		cache.amendGeneralData(general_id, lvl, "countrol_level");
		cache.amendGeneralData(general_id, { lvl, exp: current_exp }, "feast_data");
	});
	on(P.S_2_C_REWARD_GENERAL, (feast) => cache.generalRewardBack(feast));
	on(P.S_2_C_GENERAL_SKILL_LEVEL_UP, ({ general_id, skill_level }) => {
		const general = cache.getGeneralById(general_id);
		if (!general) return;
		general.skill_level = skill_level;
		events.emit(EventEnum.GENERAL_SKILL_UPGRADE, general);
	});
}

function watchDrills(cache: General, on: Listen): void {
	on(P.S_2_C_SCHOOL_FIELD_INFO, ({ amy_train_nums }) => {
		cache.usedDrillSlots = amy_train_nums;
	});
	on(P.S_2_C_ADD_TRAINSOLT_RES, ({ res, nums }) => {
		if (res !== 0) return;
		app.role.trainNums = nums;
	});
	on(P.S_2_C_ADD_GENERAL_RES, ({ res, general_id }) => {
		if (res !== 0) return;
		cache.getGeneralById(general_id)?.updateNetInfo({
			train_type: cache.getPatternType(),
			train_time: CommonConfig.DRILL_TIME,
		});
		// The slot counts even if the general isn't cached; the optional call above skips only his
		// own values.
		cache.usedDrillSlots++;
		events.emit(EventEnum.GENERAL_DRILL_STATUS_EVENT, { general_id });
	});
	on(P.S_2_C_OVER_GENERAL_RES, ({ res, general_id }) => {
		if (res !== 0) return;
		cache.getGeneralById(general_id)?.updateNetInfo({
			train_type: 0,
			train_time: CommonConfig.GENERAL_MAX_VALUE_ID,
		});
		// Stays at 0 if an end arrives while no slot is counted.
		cache.usedDrillSlots = Math.max(0, cache.usedDrillSlots - 1);
		events.emit(EventEnum.GENERAL_DRILL_STATUS_END_EVENT);
		events.emit(EventEnum.GENERAL_DRILL_STATUS_EVENT, { general_id });
	});
	on(P.S_2_C_SUDDLEN_RES, ({ general_id, level }) => {
		// The type is read from the request that this answers; if none is known, the empty object
		// leaves it undefined.
		const { sfType } = answeredRequest(P.C_2_S_SUDDEN_FLIGHT) ?? {};
		if (sfType === SUDDEN_FLIGHT_TYPE.SILVER) cache.goldFlyTime++;
		cache.amendGeneralData(general_id, level, "level");
		events.emit(EventEnum.GENERAL_DRILL_LVL_UP_EVENT, { general_id });
		// He has caught up with his lord.
		if (level >= app.role.level && cache.getGeneralById(general_id)?.isDrilling)
			send(P.C_2_S_OVER_TRAIN_GENERAL, { general_id, style: ON_LAND });
	});
	on(P.S_2_CREINCARNATION_RES, (answer) => {
		const general = cache.getGeneralById(answer.general_id);
		const row = general?.general_json;
		// The growth comes from his static row, so without one nothing is changed, not even the
		// number of reincarnations.
		if (!general || !row) return;
		// The row's increase is added to the present value and the fraction cut off: 80 with an
		// increase of 2.5 gives 82. As it builds on the present values, each answer may be handled
		// only once.
		general.updateNetInfo({
			reincarnation_times: answer.reincarnation_nums,
			next_reincarnation_level: answer.next_lvl,
			leader: Math.trunc(general.leader + row.leaderIncrease),
			attack: Math.trunc(general.attack + row.strengthIncrease),
			mental: Math.trunc(general.mental + row.intellectIncrease),
		});
	});
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.GENERAL_DRILL_STATUS_EVENT]: { readonly general_id: number };
		[EventEnum.GENERAL_DRILL_LVL_UP_EVENT]: { readonly general_id: number };
		[EventEnum.GENERAL_SKILL_UPGRADE]: GeneralData;
	}
}
