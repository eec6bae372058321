/*
 * Keeps one settings text for each role and hands it back on arrival, together with whether the
 * salary is drawn.
 */
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Feature } from "../Feature";
import { reply } from "../Reply";
import { isSalaryDrawn } from "./contests/nobility";

/** Keeps the client's settings for the chores that it does by itself. */
export const assistant = new Feature("assistant", {
	fresh: () => ({ settings: "" }),
});

assistant.onArrival((role) =>
	reply(P.S_2_C_ASSISTANT_SETTING, {
		settingInfo: assistant.of(role).settings,
		isDrawSalary: Number(isSalaryDrawn(role)),
		isOfficerSelectDay: 0,
	}),
);

// The text replaces the old one as it came, and the client gets no answer.
assistant.on(P.C_2_S_ASSISTANT_SETTING, (role, { settingInfo }) => {
	assistant.of(role).settings = settingInfo;
	return undefined;
});
