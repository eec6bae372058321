import {
	DT_CHAR,
	DT_INT,
	DT_SHORT,
	DT_USHORT,
	list,
	Protocol,
	ppclass,
	query,
	remark,
	size,
	text,
} from "./ProtocolBase";

/** Stores the whole assistant settings, one JSON text. */
export const C_2_S_ASSISTANT_SETTING = remark(
	Protocol.C_2_S_ASSISTANT_SETTING,
	{
		settingInfoLen: size(DT_USHORT),
		settingInfo: text(),
	},
);

/**
 * The stored settings text (empty for a new role), whether today's salary is drawn and whether the nation's
 * daily choice is made; pushed after log-in, it starts the assistant's clock.
 */
export const S_2_C_ASSISTANT_SETTING = ppclass(
	Protocol.S_2_C_ASSISTANT_SETTING,
	{
		settingInfoLen: size(DT_USHORT),
		settingInfo: text(),
		isDrawSalary: DT_CHAR,
		isOfficerSelectDay: DT_CHAR,
	},
);

/** Asks which of these chores can run now; an empty list is answered too. */
export const C_2_S_ASSISTANT_EXECUTABLE_INFO = query(
	Protocol.C_2_S_ASSISTANT_EXECUTABLE_INFO,
	{
		count: size(DT_SHORT),
		ids: list(DT_INT),
	},
	[Protocol.S_2_C_ASSISTANT_EXECUTABLE_INFO],
);

/** Err 0: one code per chore asked for, in the same order; 0 can run, else it cannot. */
export const S_2_C_ASSISTANT_EXECUTABLE_INFO = ppclass(
	Protocol.S_2_C_ASSISTANT_EXECUTABLE_INFO,
	{
		err: DT_CHAR,
		num: size(DT_SHORT),
		errCodes: list(DT_INT),
	},
);

/**
 * Lets the server finish one chore (ident); the options of the chore follow.
 * Behind the declared fields: fields by ident, all 32 bits wide (i signed, u unsigned): 0: s0 i; 4: s0 i,
 * s1 i; 5: crit i, autoSell i; 8, 10, 22: s0 i; 18: crit i, isAlchemist i, autoSell i; 19: s0 i, s1 i; 21:
 * appointType u; 23: s0 u; 26: isGeneral i, type u, autoBuycount i; 28: length i, then that many camp
 * idents campLits i; 29, 32: s0 i; 30: s0 i, s1 i, s2 i; 31: s0 u, s1 u; every other ident: nothing.
 */
export const C_2_S_ASSISTANT_FINISH = ppclass(
	Protocol.C_2_S_ASSISTANT_FINISH,
	{
		ident: DT_INT,
	},
	[Protocol.S_2_C_UPDATE_BENEFIT, Protocol.S_2_C_ASSISTANT_FINISH],
);

/**
 * Report of a finished chore; errCode above 0 is a refusal (codes up to 100 are shown to the player).
 * Behind the declared fields: up to data_len + 2 bytes from the first byte of the message id, the chore's
 * report as `assistant_reports.ts` has it; nothing when errCode is above 0.
 */
export const S_2_C_ASSISTANT_FINISH = ppclass(Protocol.S_2_C_ASSISTANT_FINISH, {
	ident: DT_INT,
	errCode: DT_INT,
	data_len: DT_USHORT,
});

/** Asks for one area of the old world; its reply also brings the area's development values. */
export const C_2_S_WORLD_AREA_INFO = query(
	Protocol.C_2_S_WORLD_AREA_INFO,
	{
		world_area_id: DT_INT,
	},
	[Protocol.S_2_C_WORLD_AREA_INFO],
);

/**
 * Invests silver in the development of an area: dev_type the row of the development table, invest_type 0 to
 * 2 the size; the cool-down list restarts the countdown.
 */
export const C_2_S_WORLD_INVEST = ppclass(
	Protocol.C_2_S_WORLD_INVEST,
	{
		world_area_id: DT_INT,
		dev_type: DT_INT,
		invest_type: DT_INT,
	},
	[
		Protocol.S_2_C_UPDATE_BENEFIT,
		Protocol.S_2_C_CHAR_TIMELIST_INFO,
		Protocol.S_2_C_WORLD_AREA_INFO,
	],
);

/** Asks for the state of the caravan. */
export const C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_INFO = query(
	Protocol.C_2_S_ETCHED_HOUSE_CARAVAN_DISPATCH_INFO,
	{},
	[Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO],
);

/** Caravan trips bought today. */
export const S_2_C_ETCHED_HOUSE_CARAVAN_INFO = ppclass(
	Protocol.S_2_C_ETCHED_HOUSE_CARAVAN_INFO,
	{
		buyNum: DT_INT,
	},
);
