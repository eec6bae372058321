import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";

type Info = ReceivedRecord<typeof P.S_2_C_ACTIVITY_INFO>;

/** Rules and rewards of an activity. */
export type ActivityRules = Record<string, unknown>;

/** Index of the last piece of a text. */
const LAST = 0;

/** The rules of all activities: texts that arrive in pieces. */
export class ActivityTexts {
	private readonly records = new Map<number, Info>();
	/** Activities whose texts can be read. */
	private readonly readable = new Set<number>();

	/** True when the text is complete. */
	add(piece: Info): boolean {
		const type = piece.activityType;
		const known = this.records.get(type);
		const goesOn =
			known &&
			known.index !== LAST &&
			known.startTime === piece.startTime &&
			known.endTime === piece.endTime &&
			known.activityInfo !== piece.activityInfo;
		if (goesOn) piece.activityInfo = known.activityInfo + piece.activityInfo;
		this.records.set(type, piece);
		this.readable.delete(type);
		const isComplete = piece.index === LAST;
		if (isComplete && this.parse(type)) this.readable.add(type);
		else if (isComplete) console.warn(`no rules of activity ${type}`);
		return isComplete;
	}

	/** Forgets texts that are not whole. After a log-in they come from their beginning. */
	dropPieces(): void {
		for (const [type, { index }] of this.records)
			if (index !== LAST) this.records.delete(type);
	}

	/** The last piece, with all of the text so far. */
	get(type: number): Info | null {
		return this.records.get(type) ?? null;
	}

	has(type: number): boolean {
		return this.readable.has(type);
	}

	delete(type: number): void {
		this.records.delete(type);
		this.readable.delete(type);
	}

	/** The rules, made anew so that the caller may change them; null when there are none. */
	parse(type: number): ActivityRules | null {
		const text = this.records.get(type)?.activityInfo;
		if (!text) return null;
		try {
			const rules = JSON.parse(text);
			return typeof rules === "object" ? rules : null;
		} catch {
			return null; // not all of it has come yet
		}
	}
}
