import type { EnemyTeam } from "#cache/NewWorld";
import { isResting } from "#cache/new_world/AutoFight";
import { CountryWarCdEnum } from "#core/enum/NewWorldEnum";
import type { PushButton } from "#core/look/PushButton";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";

/** Whether the role's army may attack now; tells the player why not. */
export function mayStrike(enemy?: EnemyTeam): boolean {
	const { newWorld } = app.role;
	if (newWorld.curlife <= 0) warn(lang("bug.other58"));
	else if (enemy && enemy.life <= 0)
		warn(escapeMarkup(enemy.name) + lang("bug.other59"));
	else if (isResting()) warn(lang("newworld.countrywar.enemyinfo6"));
	else return true;
	return false;
}

/** A refresh button, which counts down while a countdown runs. */
export function drawRefresh(button: PushButton, countdown: string): void {
	const left = countdowns.getCDTime(countdown);
	button.interactable = !left;
	button.text = left
		? lang("newworld.countrywar.enemyinfo5", left)
		: lang("newworld.countrywar.enemyinfo7");
}

export const restLeft = (): number =>
	countdowns.getCDTime(CountryWarCdEnum.ATTACK_CD);
