/** Where a battle report lies. Without a host, the player's own server has it. */
export interface ReportPlace {
	readonly id: string;
	readonly host: string;
}

const FOLDER = "/BattleReport/";

const withoutTail = (text: string) => text.replace(/'?>/, "");
const hostOf = (address: string) => address.replace("http://", "");

/** Reads "http://host/BattleReport/id"; nothing when it is something else. */
export function readReport(address: string): ReportPlace | undefined {
	const [place = "", report] = address.split(FOLDER);
	if (report === undefined) return undefined;
	const host = hostOf(place);
	const id = withoutTail(report);
	return { id: host ? (id.split("?host")[0] ?? "") : id, host };
}

/** The two reports of a duel: two addresses, or two ids and their host. */
export function readReports([
	,
	first = "",
	second = "",
	host,
]: readonly string[]): {
	readonly general: string;
	readonly player: string;
	readonly host: string;
} {
	if (host !== undefined) return { general: first, player: second, host };
	const general = split(first);
	const player = split(
		second.includes("http://") ? second : second.replace("'>", ""),
	);
	return {
		general: general.id,
		player: player.id.replace(">", ""),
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
