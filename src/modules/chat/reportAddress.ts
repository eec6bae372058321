import { app } from "#framework/app";
import { isReportPlace } from "#utils/reportPlace";

/** Where a battle report lies. Without a host, the player's own server has it. */
export interface ReportPlace {
	readonly id: string;
	readonly host: string;
}

/** The two reports of a duel. */
interface DuelPlace {
	readonly general: string;
	readonly player: string;
	readonly host: string;
}

const FOLDER = "/BattleReport/";

const withoutTail = (text: string) => text.replace(/'?>/, "");
const hostOf = (address: string) => address.replace(/https?:\/\//, "");

/** Any player can write a link, so it may only lead to a server of the game. */
const isKnownPlace = (id: string, host: string) =>
	isReportPlace(id, host) && (!host || app.role.peers.keepsReports(host));

const checked = (id: string, host: string): ReportPlace | undefined =>
	isKnownPlace(id, host) ? { id, host } : undefined;

/** Reads "http://host/BattleReport/id"; nothing when it is something else. */
export function readReport(address: string): ReportPlace | undefined {
	const [place = "", report] = address.split(FOLDER);
	if (report === undefined) return undefined;
	const [id = "", named = ""] = withoutTail(report).split(/\?host=?/);
	return checked(id, hostOf(place) || named);
}

/** The same, or a mere id. */
export const readReportOrId = (field: string): ReportPlace | undefined =>
	readReport(field) ?? checked(field.split(">")[0] ?? "", "");

/** Reads two addresses, or two ids and their host. One of the reports may be missing. */
export function readReports(fields: readonly string[]): DuelPlace | undefined {
	const duel = duelIn(fields);
	const ids = [duel.general, duel.player].filter(Boolean);
	const isSound = ids.every((id) => isKnownPlace(id, duel.host));
	return ids.length && isSound ? duel : undefined;
}

function duelIn([
	,
	first = "",
	second = "",
	host,
]: readonly string[]): DuelPlace {
	if (host !== undefined) return { general: first, player: second, host };
	const general = split(first);
	const player = split(
		second.includes("http://") ? second : second.replace("'>", ""),
	);
	return {
		general: general.id,
		player: withoutTail(player.id),
		host: player.host || general.host,
	};
}

/** An address of more or fewer parts names no report. */
function split(address: string): ReportPlace {
	const parts = address.split(address.includes("http://") ? FOLDER : "/");
	const [place = "", id = ""] = parts;
	return parts.length === 2
		? { id, host: hostOf(place) }
		: { id: "", host: "" };
}
