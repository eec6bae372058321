/*
 * Runs whole fights in a sandbox world and checks the reports they leave, read back through the
 * client's own loaders. A test has to call begin() first: it makes the world and routes the
 * client's downloads to serveReport, so that the id returned by fight or fightTeams can be loaded
 * as if from a server. The game is closed after each test.
 */
import { afterEach, expect, it } from "vitest";
import { BattleResultEnum } from "#core/enum/BattleEnum";
import { ReportFieldTypeEnum } from "#core/enum/BattleReportEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { http } from "#framework/HttpRequest";
import { BattleReport } from "#utils/BattleReport";
import { BattleReportGroup } from "#utils/BattleReportGroup";
import { emptyGame } from "../Game";
import { SandboxWorld } from "../SandboxWorld";
import { fight, fightTeams } from "./fight";
import { fairArmy } from "./foes";
import { serveReport } from "./serving";

const PVP = { fieldType: ReportFieldTypeEnum.PVP };
/**
 * The number of soldiers is a factor on a fair army, not a head count: 1.5 gives half as many
 * again, and 0 gives units that are dead from the start.
 */
const army = (name: string, soldiers: number) =>
	fairArmy({ name, level: 30, generals: [1571, 1490, 1488] }, { soldiers });

let world: SandboxWorld;
function begin(): void {
	world = new SandboxWorld(emptyGame("3"));
	// The game is looked up at each download, so if the world has replaced its game by then, the
	// new one is asked.
	http.transport = async (id) => serveReport(id, () => world.game);
}
afterEach(() => world.game.close());

it("serves a report that tells the same as the fight, also after a restart", async () => {
	begin();
	const merit = { type: Kind.MILITARY, id: 0, num: 9 };
	const silver = { type: Kind.COIN, id: 0, num: 70 };
	const fought = fight(world.game, army("刘", 1.5), army("曹", 1), {
		...PVP,
		// Merit is handed over first but expected last in the report, because fight() moves the
		// kinds that the result view shows to the end.
		rewards: ({ isWon }) => (isWon ? [merit, silver] : []),
	});
	world.restart();
	const report = await BattleReport.load(fought.reportId);
	expect(report).toMatchObject({
		result: BattleResultEnum.WIN,
		isCompress: true,
		rewards: [silver, merit],
	});
	expect(report?.atker?.getBattleLosses()).toBe(fought.attacker.lost);
	expect(report?.defenser?.isDead()).toBe(true);
	expect([...fought.defender.left.values()]).toEqual([0, 0, 0]);
});

it.each([
	["an attacker without soldiers", 0, 1, undefined, BattleResultEnum.FAIL],
	["a defender without soldiers", 1, 0, undefined, BattleResultEnum.WIN],
	["rounds that run out", 1, 1, 2, BattleResultEnum.EVEN],
])("decides %s", (_, own, foe, mostRounds, result) => {
	begin();
	const rules = { ...PVP, mostRounds };
	expect(
		fight(world.game, army("刘", own), army("曹", foe), rules).result,
	).toBe(result);
});

it("lets the winner of a duel meet the next foe with what he has left", async () => {
	begin();
	const foes = { name: "魏", armies: [army("曹", 0.5), army("夏侯", 0.5)] };
	const own = { name: "蜀", armies: [army("刘", 2)] };
	const battle = fightTeams(world.game, own, foes, PVP);
	const group = await BattleReportGroup.load(battle.reportId);
	expect(group).toMatchObject({
		battleResult: BattleResultEnum.WIN,
		defTeam: { teamName: "魏", teamNum: 2 },
		battleReportAry: [{ defenseIdx: 0 }, { defenseIdx: 1 }],
	});
	const [first, second] = await Promise.all(
		battle.duels.map(({ reportId }) => BattleReport.load(reportId)),
	);
	expect(second?.atker?.soldiers).toBe(
		(first?.atker?.soldiers ?? 0) - (first?.atker?.getBattleLosses() ?? 0),
	);
	// The same teams gave a win above. With a limit of one win, the lone attacking army leaves the
	// second foe unbeaten.
	expect(fightTeams(world.game, own, foes, { ...PVP, mostWins: 1 }).isWon).toBe(
		false,
	);
});
