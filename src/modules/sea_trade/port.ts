import { AssistantData } from "#cache/assistant/AssistantData";
import { EventEnum } from "#core/enum/EventEnum";
import { ASSISTANT_TYPE } from "#core/enum/TypeEnum";
import { listen, receive } from "#core/view/subscriptions";
import type { Component } from "#engine/Component";
import type { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { DateTimeUtil } from "#utils/DateTimeUtil";

export const enterPort = () =>
	send(P.C_2_S_SEA_TRADE_ENTER_PORT, { portId: 0 });

/** Enters the port. While the view lives, each entry brings the role's own record. */
export function visitPort(view: Component, onRecord: () => void): void {
	receive(view, P.S_2_C_SEA_TRADE_ENTER_PORT, ({ ret }) => {
		if (ret === 0) send(P.C_2_S_SEA_TRADE_LOAD_SELF_INFO, { portId: 0 });
	});
	receive(view, P.S_2_C_SEA_TRADE_LOAD_SELF_INFO, onRecord);
	enterPort();
}

/** Runs the job now, and again whenever the wharf may have another level, which decides what it offers. */
export function followWharf(owner: Component, job: () => void): void {
	listen(owner, EventEnum.UPDATE_CITY, job);
	listen(owner, EventEnum.BUILD_LEVEL_UP, job);
	job();
}

/** The assistant's entry that holds the ship's load and the automatic voyage. */
export function seaSetting(): AssistantData {
	const { settingInfoMap } = app.role.assistant;
	const type = ASSISTANT_TYPE.SEATRADE;
	const setting = settingInfoMap.get(type) ?? new AssistantData(type);
	settingInfoMap.set(type, setting);
	return setting;
}

/** Lets a toggle show and save whether the ship sails by itself. */
export function bindAutoSwitch(toggle: Toggle): void {
	toggle.isOn = seaSetting().isOpen;
	toggle.onToggle(({ isOn }) => {
		seaSetting().isOpen = isOn;
		app.role.assistant.saveSettingData();
	});
}

export const timeOrDash = (seconds: number) =>
	seconds > 0 ? DateTimeUtil.downTime(seconds) : "--";
