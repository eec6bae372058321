/*
 * Narrows the talks in steps, each lookup filtering the broader one's result: by type, then
 * `sendTo`, then `dear`.
 */
import { DataTable } from "./DataTable";
import type { Tables } from "./Tables";

/** Something that is said in the household. */
export type WomenTalk = Tables["WomenTalk"]["Talk"][number];

/** What is said in the household, by `CONFIDANT_WOMEN_TALK_TYPE`. */
export class WomenTalkJson extends DataTable<Tables["WomenTalk"]> {
	getTalkListByType(type: number): WomenTalk[] {
		// Without a `Talk` list the narrower lookups find nothing instead of throwing.
		return (this.data.Talk ?? []).filter((talk) => talk.functionType === type);
	}

	getTalksByTypeAndSendTo(type: number, sendTo: number): WomenTalk[] {
		return this.getTalkListByType(type).filter(
			(talk) => talk.sendTo === sendTo,
		);
	}

	getTalksByDearAndTypeAndSendTo(
		dear: number,
		type: number,
		sendTo: number,
	): WomenTalk | undefined {
		// `dear` must match exactly, with no fallback to a nearby value; of duplicates, the first
		// wins.
		return this.getTalksByTypeAndSendTo(type, sendTo).find(
			(talk) => talk.dear === dear,
		);
	}
}
