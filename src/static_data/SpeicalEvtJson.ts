import { TableReader } from "./TableReader";
import type { SpeicalEvtRow } from "./Tables";

type Outcome = SpeicalEvtRow["Type"][string];

/** Special events that a child lives through. */
export class SpeicalEvtJson extends TableReader<SpeicalEvtRow> {
	/** How it ends, by the child's character. */
	getTypeMap(eventId: number): ReadonlyMap<number, Outcome> {
		const outcomes = Object.values(this.getItemById(eventId)?.Type ?? {});
		return new Map(outcomes.map((outcome) => [outcome.characterId, outcome]));
	}

	/** What is told, line by line. */
	getContentList(eventId: number): SpeicalEvtRow["Content"] {
		return this.getItemById(eventId)?.Content ?? [];
	}
}
