/*
 * Picks a row at random and returns its content; an empty table gives an empty string, not an
 * error.
 */
import { MathUtil } from "#utils/MathUtil";
import { TableReader } from "./TableReader";
import type { GeneralTalkRow } from "./Tables";

/** What visiting generals say in the tavern. */
export class GeneralTalkJson extends TableReader<GeneralTalkRow> {
	getRandomTalkStr(): string {
		const last = this.rows.length - 1;
		return this.rows[MathUtil.randomRangeInt(0, last)]?.content ?? "";
	}
}
