import { ByteBuffer } from "#network/ByteBuffer";
import type { BattleReport } from "./BattleReport";
import {
	LARGEST_REPORT,
	loadReportFile,
	readList,
	readText,
} from "./reportFile";

/** Each duel beats a team, and a party has 127 of them at most. */
const MOST_DUELS = 254;
/** Bytes that the reports of all duels may have together: more would hold up the page. */
const ALL_REPORTS = 4_000_000;

/** One lord's army in a team battle. */
export interface BattleTeamInfo {
	readonly name: string;
	readonly level: number;
	/** Its leading general and his soldiers stand for it. */
	readonly generalId: number;
	readonly soldierId: number;
}

/** One party of a team battle. */
export interface BattleParty {
	readonly teamName: string;
	readonly teamNum: number;
	readonly teamInfoAry: readonly BattleTeamInfo[];
}

export interface BattleDuel {
	readonly reportId: string;
	/** Places of the two teams in their parties. */
	readonly attackIdx: number;
	readonly defenseIdx: number;
	report?: BattleReport;
}

/** A team battle: its two parties, and duels that each name an ordinary report. */
export class BattleReportGroup {
	/** The first byte of the file; no single report begins with it. */
	static readonly FORMAT = 1;

	readonly battleResult: number;
	readonly atkTeam: BattleParty;
	readonly defTeam: BattleParty;
	readonly battleReportAry: readonly BattleDuel[];

	/** Returns nothing when the file doesn't come or is damaged. */
	static load(address: string): Promise<BattleReportGroup | undefined> {
		return loadReportFile(address, (bytes) => new BattleReportGroup(bytes));
	}

	constructor(bytes: Uint8Array) {
		const buffer = new ByteBuffer(bytes);
		if (buffer.readChar() !== BattleReportGroup.FORMAT)
			throw new Error("not the report of a team battle");
		this.battleResult = buffer.readChar();
		this.atkTeam = readParty(buffer);
		this.defTeam = readParty(buffer);
		const readDuel = () => ({
			reportId: readText(buffer),
			attackIdx: buffer.readChar(),
			defenseIdx: buffer.readChar(),
		});
		const duels = buffer.readShort();
		if (duels > MOST_DUELS) throw new RangeError(`${duels} duels`);
		this.battleReportAry = readList(buffer, readDuel, duels);
	}

	/** Bytes that the report of a duel may have. */
	get largestReport(): number {
		return Math.min(LARGEST_REPORT, ALL_REPORTS / this.battleReportAry.length);
	}

	/** Hands a downloaded report to the duel that names it. */
	pushReport(report: BattleReport | undefined): void {
		for (const duel of this.battleReportAry)
			if (duel.reportId === report?.reportId) duel.report = report;
	}
}

function readParty(buffer: ByteBuffer): BattleParty {
	const teamName = readText(buffer);
	const teamInfoAry = readList(buffer, () => ({
		name: readText(buffer),
		level: buffer.readShort(),
		generalId: buffer.readShort(),
		soldierId: buffer.readShort(),
	}));
	return { teamName, teamNum: teamInfoAry.length, teamInfoAry };
}
