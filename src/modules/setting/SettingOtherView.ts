/*
 * Shows a toggle for each settings key and stores a change in the local store as 1 or 0. Three
 * keys need more than that: one also changes the running config, one asks whether to send a
 * request to the server, and one writes to the role's assistant settings. The lock's toggle is
 * drawn from the role's state on loading, after a tap and at each update event, and its stored
 * copy follows.
 */
import { MavoConfig } from "#core/config/MavoConfig";
import { MainCityLockEnum } from "#core/enum/BuildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { SettingOpTypeEnum as Key } from "#core/enum/SettingEnum";
import { ASSISTANT_TYPE } from "#core/enum/TypeEnum";
import { isSwitchedOn } from "#core/manager/playerSettings";
import { listen } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { localStore } from "#framework/LocalStore";
import { runtime } from "#framework/runtime";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";

/** Only apps can do these. */
const OF_APPS: readonly Key[] = [Key.SCREEN_KEEP_OPEN, Key.PUSH_MESSAGE];

/**
 * The type demands a text for each state, so a state added to the enum without a question here
 * doesn't compile.
 */
const LOCK_QUESTIONS: Readonly<Record<MainCityLockEnum, string>> = {
	[MainCityLockEnum.NONE]: "maincity.lock.text08",
	[MainCityLockEnum.LOCKING]: "maincity.lock.text06",
	[MainCityLockEnum.LOCKED]: "maincity.lock.text07",
	[MainCityLockEnum.UNLOCKING]: "maincity.lock.text05",
};

/** Switches of this device, the lock of the main city, and whether others see the VIP level. */
export class SettingOtherView extends Component {
	override onLoad(): void {
		for (const key of Object.values(Key)) {
			const toggle = this.toggle(key);
			toggle.isOn = isOn(key);
			toggle.onToggle((changed) => this.onToggleChange(changed, key));
		}
		for (const key of OF_APPS) this.node.need(key).active = runtime.isNative;
		// Comes after the loop, which has set the lock's toggle like an ordinary switch; this puts
		// the role's state in its place.
		this.drawLock();
		listen(this, EventEnum.UPDATE_MAIN_CITY_LOCK, () => this.drawLock());
	}

	onToggleChange(toggle: Toggle, key: Key): void {
		const value = toggle.isOn ? 1 : 0;
		localStore.set(key, value);
		if (key === Key.SKIP_BATTLE_REPORT) MavoConfig.IS_FILTER_REPORT = value > 0;
		else if (key === Key.LOCK_MAIN_CITY) this.askForLock();
		else if (key === Key.HIDE_VIP_LVL) hideVip(value);
	}

	private toggle(key: Key): Toggle {
		return this.node.part(`${key}/toggle`, Toggle);
	}

	private askForLock(): void {
		// The question is given as a function, so that its text can be worked out again if the
		// lock changes while the box is open.
		ask(() => ({
			question: lang(LOCK_QUESTIONS[lockState()]),
			run: () => send(P.C_2_S_MAIN_CITY_LOCK, {}),
		}));
		// The switch follows the server, not the finger.
		this.drawLock();
	}

	private drawLock(): void {
		const state = lockState();
		// Whatever isn't NONE counts as locked, so the toggle stays on while the city is still
		// unlocking.
		const isLocked = state !== MainCityLockEnum.NONE;
		// Also takes back the value that onToggleChange stored for the tap just before.
		localStore.set(Key.LOCK_MAIN_CITY, isLocked ? 1 : 0);
		this.toggle(Key.LOCK_MAIN_CITY).isOn = isLocked;
		this.node.part(`${Key.LOCK_MAIN_CITY}/name`, Label).text =
			lang("eq.limit_1") + lang(`maincity.lock.text0${state}`);
	}
}

const lockState = () => app.role.mainCity.getCityLockEnum();

/** Two switches live elsewhere; what is stored under their keys is only a copy. */
function isOn(key: Key): boolean {
	if (key === Key.SKIP_BATTLE_REPORT) return MavoConfig.IS_FILTER_REPORT;
	if (key !== Key.HIDE_VIP_LVL) return isSwitchedOn(key);
	const { assistant } = app.role;
	const hidden = assistant
		.getSettingInfoById(ASSISTANT_TYPE.HIDE_VIP_LVL)
		?.get("s0");
	// A missing entry, or one without this value, counts as 0: the level is not hidden.
	return Number(hidden ?? 0) > 0;
}

/**
 * Keeps the choice with the role and tells the listeners the same 1 or 0, so that they needn't
 * look it up.
 */
function hideVip(hidden: number): void {
	app.role.assistant.keep(ASSISTANT_TYPE.HIDE_VIP_LVL, "s0", hidden);
	events.emit(EventEnum.UPDATE_VIP_BTN, hidden);
}

declare module "#framework/events" {
	interface EventPayloads {
		/** 1: the player doesn't want his VIP level to be seen. */
		[EventEnum.UPDATE_VIP_BTN]: number;
	}
}
