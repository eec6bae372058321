import type { RaidTeam } from "#cache/CrossBattle";
import { MavoPath } from "#config/MavoPath";
import { app } from "#framework/app";
import { mapNameOf } from "#modules/campaign/pictures";
import { MOST_ASSISTS } from "#rules/raidRules";
import { lang } from "#static_data/lang";

/** The painting of a raid's map, by default of the current raid's. */
export function groundOf(raid?: number): string {
	const map = app.role.crossBattle.getRaidMap(raid);
	return map ? `${MavoPath.IMAGES_UI}MapBg/${mapNameOf(map.background)}` : "";
}

export const assistText = (): string =>
	`${lang("crossBattle.text71")}  ${app.role.crossBattle.progress?.assistNum ?? 0}/${MOST_ASSISTS}`;

/** Whom a team takes in. */
export const limitText = ({ countryId, cropsId, createStatus }: RaidTeam) =>
	[
		countryId ? "限本国" : "",
		cropsId ? "限本军团" : "",
		createStatus ? "限本服" : "",
	]
		.filter(Boolean)
		.join("，") || "不限";
