import { CountryWarStateEnum as War } from "#core/enum/NewWorldEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { ask } from "#utils/spend";

/** What keeps a role in the season's world, with the text that tells it. */
const TIES: readonly (readonly [text: string, holds: () => boolean])[] = [
	["bug.other70", () => app.role.newWorld.hasLegion],
	[
		"newWorld.redland.notice_11",
		() => (app.role.newWorld.personalRes?.end_time ?? 0) > clock.serverUTCTime,
	],
	["newWorld.redland.notice_12", () => app.role.newWorld.spy.isSpying()],
	["newworld.tip.44", () => app.role.newWorld.countryWarState !== War.NONE],
];

/** Leads from the old world to the season's, or back. */
export function switchWorld(): void {
	if (!app.role.newWorld.isInSeason) {
		app.role.newWorld.enterNewWorld();
		return;
	}
	ask(() => {
		if (!app.role.newWorld.isInSeason) return null;
		const tie = TIES.find(([, holds]) => holds());
		if (tie) return lang(tie[0]);
		return {
			question: lang("newworld.tip.22"),
			// Behind a log-in nothing has told of them.
			reload: () => {
				send(P.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO, {});
				send(P.C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO, {});
			},
			run: () => send(P.C_2_S_NEWWORLD_RETURN_OLD_WORLD, {}),
		};
	});
}
