import {
	ReportFieldTypeEnum as FieldType,
	BattleReportVersionEnum as Version,
} from "#core/enum/BattleReportEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Dice } from "#sandbox/Dice";
import people from "../../content/people.json";
import type { Army } from "./Army";
import { Clash } from "./Clash";
import { fairArmy } from "./foes";
import { reportFile } from "./reportFiles";
import { TeamBattle } from "./TeamBattle";

const idOf = (number: number) => `100101000000${number}`;

/** Reports that every world has, for its sample mails and chat lines. */
export const SAMPLE_REPORTS = {
	won: idOf(1),
	/** In the format before military books. */
	lost: idOf(2),
	team: idOf(3),
	/** The tutorial's: two generals against a few rebels. */
	first: idOf(4),
	/** Nine against nine, the most that a replay has to show. */
	full: idOf(5),
} as const;

/** Puts the ids of the sample reports in the place of "{won}", "{lost}" and "{team}". */
export const withSampleReports = (text: string): string =>
	text.replace(
		/\{(won|lost|team)\}/g,
		(_, name: keyof typeof SAMPLE_REPORTS) => SAMPLE_REPORTS[name],
	);

const FIRST_DUEL = 10;
const PLACES = 9;
const REWARDS = [
	{ type: Kind.MILITARY, num: 185 },
	{ type: Kind.EQUIPMENT, id: 91, num: 1 },
];

let files: ReadonlyMap<string, Uint8Array> | undefined;

/** The file of a sample report. The samples are fought when the first is asked for. */
export function sampleReport(id: string): Uint8Array | undefined {
	if (!id.startsWith(idOf(0).slice(0, -1))) return undefined;
	files ??= fightSamples();
	return files.get(id);
}

function fightSamples(): Map<string, Uint8Array> {
	const clash = (attacker: Army, defender: Army) =>
		new Clash(attacker, defender, new Dice(attacker.name));
	const shu = fairArmy(
		{ name: "剑阁听雪", level: 90, generals: [2017, 2037, 2027, 2177, 2047] },
		{ attack: 1.6, soldiers: 1.15 },
	);
	const wei = fairArmy(
		{ name: "云外孤鸿", level: 90, generals: [2147, 2117, 2127, 2377, 2137] },
		{ attack: 1.3 },
		4,
	);
	const heroes = fairArmy({ name: "主公", level: 3, generals: [1571, 519] });
	const rebels = fairArmy(
		{ name: "黄巾余党", level: 1, generals: [9001, 9002] },
		{ soldiers: 0.4 },
	);
	const book = { id: 1, rank: 3, level: 4 };
	const won = clash(
		{ ...shu, book, masterSkill: 273 },
		{ ...wei, book: { ...book, id: 6 }, decHurt: 500 },
	);
	const made = new Map([
		[
			SAMPLE_REPORTS.won,
			reportFile(won, { fieldType: FieldType.PVP_CONQUER }, REWARDS),
		],
		[
			SAMPLE_REPORTS.lost,
			reportFile(
				clash(wei, shu),
				{ fieldType: FieldType.PVP_ATHLETICS },
				[],
				Version.V_107,
			),
		],
		[
			SAMPLE_REPORTS.first,
			reportFile(clash(heroes, rebels), { fieldType: FieldType.PVE }),
		],
		[
			SAMPLE_REPORTS.full,
			reportFile(clash(filled(shu), filled(wei)), { fieldType: FieldType.PVP }),
		],
	]);
	fightTeamSample(made);
	return made;
}

/** Repeats an army's generals until every place is taken. */
const filled = ({ fighters, ...army }: Army): Army => ({
	...army,
	fighters: [...fighters, ...fighters]
		.slice(0, PLACES)
		.map((fighter, at) => ({ ...fighter, pos: at + 1 })),
});

/** The same number for a general of every quality. */
const leaderOf = ({ generals }: { generals: readonly number[] }): number =>
	Math.floor((generals[0] ?? 0) / 10);

function fightTeamSample(made: Map<string, Uint8Array>): void {
	// Each with a leading general of his own, for he is the face of the army.
	const lords = people.people.filter(
		({ generals }, at, all) =>
			all.findIndex((one) => leaderOf(one) === leaderOf({ generals })) === at,
	);
	const party = (name: string, from: number, soldiers: number) => ({
		name,
		armies: lords
			.slice(from, from + 6)
			.map((lord) => fairArmy({ ...lord, level: 90 }, { soldiers })),
	});
	const store = (file: Uint8Array) => {
		const id = idOf(FIRST_DUEL + made.size);
		made.set(id, file);
		return id;
	};
	const { reportId } = new TeamBattle(
		[party("桃园盟", 0, 1.2), party("铜雀台", 6, 1)],
		{ fieldType: FieldType.PVP_CORPS },
		new Dice("team"),
		store,
	).fight();
	made.set(SAMPLE_REPORTS.team, made.get(reportId) as Uint8Array);
}
