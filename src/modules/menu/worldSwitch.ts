import { CountryWarStateEnum } from "#core/enum/NewWorldEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Protocol } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { MessageBox } from "#utils/MessageBox";
import { warn } from "#utils/ui";

/** What keeps a role in the season's world, with the text that tells it. */
const TIES: readonly (readonly [text: string, holds: () => boolean])[] = [
	["bug.other70", () => app.role.newWorld.hasLegion],
	[
		"newWorld.redland.notice_11",
		() => (app.role.newWorld.personalRes?.end_time ?? 0) > clock.serverUTCTime,
	],
	["newWorld.redland.notice_12", () => app.role.newWorld.spy.isSpying()],
	[
		"newworld.tip.44",
		() => app.role.newWorld.countryWarState !== CountryWarStateEnum.NONE,
	],
];

/** Leads from the old world to the season's, or back. */
export function switchWorld(): void {
	if (!app.role.newWorld.isInSeason) {
		app.role.newWorld.enterNewWorld();
		return;
	}
	const tie = TIES.find(([, holds]) => holds());
	if (tie) warn(lang(tie[0]));
	else
		MessageBox.Show(lang("newworld.tip.22"), null, () =>
			send(Protocol.C_2_S_NEWWORLD_RETURN_OLD_WORLD, {}),
		);
}
