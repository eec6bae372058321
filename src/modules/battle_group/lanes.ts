import { BattleResultEnum } from "#core/enum/BattleEnum";
import { MOST_LANES } from "#rules/battleRules";
import type { BattleDuel, BattleReportGroup } from "#utils/BattleReportGroup";

export const shareTeam = (one: BattleDuel, other: BattleDuel): boolean =>
	one.attackIdx === other.attackIdx || one.defenseIdx === other.defenseIdx;

/** The duels of each lane. A duel follows a draw or a duel of one of its teams, and else joins the shortest lane. */
export function lanesOf({
	atkTeam,
	battleReportAry,
}: BattleReportGroup): BattleDuel[][] {
	const count = Math.max(1, Math.min(atkTeam.teamNum, MOST_LANES));
	const lanes = battleReportAry.slice(0, count).map((duel) => [duel]);
	for (const duel of battleReportAry.slice(count)) {
		const suits = (lane: BattleDuel[]) => {
			const last = lane.at(-1) as BattleDuel;
			return (
				last.report?.result === BattleResultEnum.EVEN || shareTeam(last, duel)
			);
		};
		const [shortest] = lanes.toSorted((a, b) => a.length - b.length);
		(lanes.find(suits) ?? shortest)?.push(duel);
	}
	return lanes;
}
