/** The year and season of the game's world, and the notices that the player still wants to see. */
export class GameCalendar {
	year = 0;
	/** 0 spring, 1 summer, 2 autumn, 3 winter. */
	season = 0;

	private readonly silenced = new Set<number>();

	/** Whether to ask before an action of this kind. */
	getShowNoctice(kind: number): boolean {
		return !this.silenced.has(kind);
	}

	setShowNoctice(kind: number, shown: boolean): void {
		if (shown) this.silenced.delete(kind);
		else this.silenced.add(kind);
	}
}

export const calendar = new GameCalendar();
