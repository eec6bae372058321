import { CDTimeEnum } from "#core/enum/GameEnum";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { lang } from "#static_data/lang";
import { ask } from "./spend";

/** From this level on, a lord without soldiers is asked before he attacks or occupies. */
export const SOLDIERS_LEVEL = 16;

export const isResting = (): boolean =>
	countdowns.getCDTime(CDTimeEnum.MILITARY) > 0;

export function soundAttack(): void {
	sound.playEffect("33-Attack1.mp3");
}

/** Marches at once; from a level on, a role without soldiers has to confirm. */
export function marchOut(
	level: number,
	march: () => void,
	onConfirm = march,
): void {
	const { role } = app;
	if (role.level < level || (role.charInfo?.soldier_num ?? 0) > 0) march();
	else {
		const question = lang("lk.attack.error4");
		ask(() => ({ question, target: march, run: onConfirm }));
	}
}
