import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { UNOWNED } from "#rules/sealRules";
import { lang } from "#static_data/lang";
import type { MedalRow } from "#static_data/Tables";
import { StringUtil } from "#utils/StringUtil";
import { warn } from "#utils/ui";

/** The gold icon and an amount, as rich text. */
export const goldText = (amount: number): string =>
	`${StringUtil.getResImgStr(Kind.GOLD)}*${amount}`;

export const isOwned = (id: number): boolean =>
	(app.role.medal.getSeal(id)?.pos ?? UNOWNED) !== UNOWNED;

/** Whether the role is high enough to buy the seal; warns if it is not. */
export function checkSealLevel({ level }: MedalRow): boolean {
	if (app.role.level < level) warn(lang("passport.text4") + level);
	return app.role.level >= level;
}
