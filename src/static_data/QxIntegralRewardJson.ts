/*
 * Maps points to a grade, from which the other getters take their answers.
 */
import type { QxRewardItem } from "./QxRankRewardJson";
import { TableReader } from "./TableReader";
import type { List, QxIntegralRewardRow } from "./Tables";

/** Grades that points in the tournament reach. */
export class QxIntegralRewardJson extends TableReader<QxIntegralRewardRow> {
	/** Nothing for points below every grade. */
	getGradeByIntegral(points: number): QxIntegralRewardRow | undefined {
		// Relies on rows in ascending order of `integralMin`: with minimums 0, 100 and 300, 150
		// points give the second row.
		return this.rows.findLast((row) => Math.trunc(row.integralMin) <= points);
	}

	getGradeIdent(points: number): number {
		return this.getGradeByIntegral(points)?.ident ?? 1;
	}

	getGradeName(points: number): string {
		return this.getGradeByIntegral(points)?.name ?? "";
	}

	getGradeNextName(points: number): string {
		const grade = this.getGradeByIntegral(points);
		// The next grade is found by `ident + 1`, so idents must be consecutive; the top grade has
		// no next name.
		return (grade && this.findItem(grade.ident + 1)?.name) ?? "";
	}

	getReward(points: number): List<QxRewardItem> {
		return this.getGradeByIntegral(points)?.Reward ?? [];
	}
}
