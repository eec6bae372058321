/** What the player last chose in the battle report and the knight tower, kept while the game runs. */
export class MavoConfig {
	static IS_FILTER_REPORT: boolean = false;
	static KNIGHT_SELECT_BOSS_ID: number = 0;
	static KNIGHT_SELECT_DIFFICULTY_LEVEL: number = 0;
}
