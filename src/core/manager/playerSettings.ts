import { MavoConfig } from "#core/config/MavoConfig";
import { VolumeTypeEnum } from "#core/config/VolumeTypeEnum";
import { SettingOpTypeEnum } from "#core/enum/SettingEnum";
import type { ScaleDrag } from "#core/view/ScaleDrag";
import { sound } from "#engine/Sound";
import { localStore } from "#framework/LocalStore";

const turn: Readonly<Record<VolumeTypeEnum, (volume: number) => void>> = {
	[VolumeTypeEnum.BG]: (volume) => {
		sound.bgVolume = volume;
	},
	[VolumeTypeEnum.EFFECT]: (volume) => {
		sound.effectVolume = volume;
	},
};

/** Goes on with what the player chose on this device. */
export function restoreSettings(): void {
	for (const kind of Object.values(VolumeTypeEnum)) turn[kind](volumeOf(kind));
	MavoConfig.IS_FILTER_REPORT = isSwitchedOn(
		SettingOpTypeEnum.SKIP_BATTLE_REPORT,
	);
}

/** 0 to 1. */
export const volumeOf = (kind: VolumeTypeEnum): number =>
	Math.min(1, Math.max(0, localStore.get(kind, 1)));

export function setVolume(kind: VolumeTypeEnum, volume: number): void {
	localStore.set(kind, volume);
	turn[kind](volume);
}

/** Maps start at their own scale unless the player wants otherwise; all other switches start off. */
export const isSwitchedOn = (key: SettingOpTypeEnum): boolean =>
	localStore.get(key, key === SettingOpTypeEnum.CAMERA_SCALE_MIN ? 1 : 0) > 0;

/** Opens a map at its own scale, or at the other one if the player has switched that off. */
export function openMap(drag: ScaleDrag, otherScale: number): void {
	if (!isSwitchedOn(SettingOpTypeEnum.CAMERA_SCALE_MIN))
		drag.defaultScale = otherScale;
	drag.init();
}
