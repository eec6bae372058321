import { CommonConfig } from "#core/config/CommonConfig";
import { BattleSpeedEnum as Speed } from "#core/enum/BattleEnum";
import { localStore } from "#framework/LocalStore";

interface Speeds {
	/** Factor of effect animations. */
	SPEED: number;
	SOLDIER_SPEED: number;
	/** Factor of the time that hurt numbers float. */
	BLOOD_SPEED: number;
	/** Units a second. */
	SKILL_SHOT_SPEED: number;
	/** Factor of the pauses between steps. */
	DELAY_SPEED: number;
}

const KEY = "battle_speed";

const NORMAL: Readonly<Speeds> = {
	SPEED: Speed.SPEED_NORMAL,
	SOLDIER_SPEED: Speed.SOLDIER_SPEED_NORMAL,
	BLOOD_SPEED: Speed.BLOOD_NORMAL,
	SKILL_SHOT_SPEED: Speed.SHOT_SPEED_NORMAL,
	DELAY_SPEED: Speed.BLOOD_NORMAL,
};

const FAST: Readonly<Speeds> = {
	SPEED: Speed.SPEED_FAST,
	SOLDIER_SPEED: Speed.SOLDIER_SPEED_FAST,
	BLOOD_SPEED: Speed.BLOOD_FAST,
	SKILL_SHOT_SPEED: Speed.SHOT_SPEED_FAST,
	DELAY_SPEED: Speed.BLOOD_FAST,
};

/** How all replays of this run are played. A change applies to whatever starts after it. */
export const replaySettings = { ...NORMAL, IS_EFFECT: true };

export const isFast = (): boolean => replaySettings.SPEED !== NORMAL.SPEED;

export function selectSpeed(fast: boolean): void {
	Object.assign(replaySettings, fast ? FAST : NORMAL);
	CommonConfig.BATTLE_SPEED = replaySettings.SPEED;
	localStore.set(KEY, replaySettings.SPEED);
}

/** Goes on at the speed that was last chosen on this device. */
export function restoreSpeed(): void {
	const stored = localStore.get(KEY, NORMAL.SPEED);
	if (stored > 0) selectSpeed(stored !== NORMAL.SPEED);
}
