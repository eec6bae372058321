/*
 * Builds the addresses from which battle reports are fetched and picks the background picture for
 * a replay. A report's address depends on its keeper and on whether the page is secure. For the
 * picture, the report's field type selects a fixed name or a function that looks into the campaign
 * or world map data; whatever yields no name ends at the usual background.
 */
import { MavoPath } from "#config/MavoPath";
import { UrlConfig } from "#core/config/UrlConfig";
import {
	ReportBattleTypeEnum as BattleType,
	ReportFieldTypeEnum as Field,
} from "#core/enum/BattleReportEnum";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import type { CampaignMap } from "#static_data/Tables";
import type { BattleReport } from "./BattleReport";
import { isReportPlace } from "./reportPlace";

const PLAIN_PORT = 5280;
export const USUAL_BACKGROUND = "zc001";

/**
 * A function may return undefined or an empty string; both lead to `USUAL_BACKGROUND`.
 */
type Scenery = string | ((report: BattleReport) => string | undefined);

const BACKGROUNDS: Readonly<Record<number, Scenery>> = {
	[Field.PVE]: (report) => campaignScenery(report),
	// The second argument is the picture for an attack outside any campaign instance.
	[Field.PVP_SHIP_UNDEFINE]: (report) => campaignScenery(report, "zc021"),
	[Field.PVE_SHIP_UNDEFINE]: (report) => campaignScenery(report, "zc021"),
	[Field.PVP]: areaScenery,
	[Field.PVP_CONQUER]: "zc012",
	[Field.PVP_OCCUPY_RES]: "zc020",
	[Field.PVE_KNIGHT_TOWER]: "zc025",
	[Field.PVE_ELITE]: ({ instanceId }) => (instanceId === 1 ? "zc025" : "zc028"),
	[Field.PVP_WORLD_CITY_RES]: "zc026",
	[Field.PVE_ANCIENT_CITY]: "zc031",
	[Field.PVP_ATHLETICS]: "zc010",
	[Field.PVP_SEA_ROB]: "zc050",
};

/** Where reports and their backgrounds are found. */
export class BattleUtil {
	/** Without a host, the player's own server has the report. Empty when id or host is unsound. */
	static getBattlePath(reportId: string, host = ""): string {
		// A page that only replays has no role.
		const keeper = host || app.role.peers.reportHost;
		// Both values become part of an address, so they are checked before either form is built.
		if (!isReportPlace(reportId, keeper)) return "";
		// Browsers keep a secure page from fetching over plain http, so it asks the secure report
		// service and names the keeper as a parameter. Without a keeper there is no server to
		// address directly, so the service is asked then too.
		if (app.server.isSsl || runtime.isSecure || !keeper)
			return `${UrlConfig.getBattleSecureAddr()}${reportId}?host=${keeper}`;
		// The keeper's own port is dropped: "h.example:80" is asked at port 5280.
		const [name] = keeper.split(":");
		// The first six characters of the id name the folder: 26010177 lies in 260101.
		return `http://${name}:${PLAIN_PORT}/BattleReport/${reportId.slice(0, 6)}/${reportId}.bat`;
	}

	/** How a chat line names a report. */
	static sendChatBattlePath(reportId: string, host = ""): string {
		return `http://${host}/BattleReport/${reportId}`;
	}

	static getSingleBattleBgPath(report: BattleReport): string {
		const scenery = BACKGROUNDS[report.fieldType];
		// A field type that isn't in the table gives undefined here, not an error.
		const name = typeof scenery === "function" ? scenery(report) : scenery;
		return MavoPath.BATTLE_BG + (name || USUAL_BACKGROUND);
	}
}

function campaignScenery(report: BattleReport, outside?: string) {
	const { battleType, instanceId, defenser } = report;
	// These two battle types take the picture of their area, even when the report names an
	// instance.
	if (battleType === BattleType.FARMLAND || battleType === BattleType.SILVER)
		return areaScenery(report);
	if (battleType !== BattleType.ATTACK) return undefined;
	if (!instanceId) return outside;
	const { staticData } = app;
	const file = staticData.campaign.getCampaignMapNameById(instanceId);
	const map = staticData.getByName(`${MavoPath.STATIC_DATA}instance/${file}`);
	// Without map data the list is empty, nothing is found, and `sceneryOf` turns the missing path
	// into an empty name.
	const troops = Object.values((map?.json as CampaignMap)?.Troop ?? {});
	return sceneryOf(
		troops.find(({ name, battleBg }) => name === defenser?.name && battleBg)
			?.battleBg,
	);
}

/**
 * Area 0 means that no area is given, so the table isn't asked.
 */
function areaScenery({ areaId }: BattleReport): string {
	return areaId
		? sceneryOf(app.staticData.worldMap.getAreaBattlebg(areaId))
		: "";
}

/** "MapBg/ZC012.jpg" is "zc012". */
export const sceneryOf = (path = ""): string => path.slice(6, 11).toLowerCase();
