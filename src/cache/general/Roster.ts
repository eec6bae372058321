import { Awaited } from "#cache/Awaited";
import { GeneralData, type GeneralRecord } from "./GeneralData";

/** The generals that the role has: best quality first, then highest id. */
export class Roster {
	/** By id, in that order. */
	byId = new Map<number, GeneralData>();
	list: GeneralData[] = [];
	private readonly awaited = new Awaited(GeneralData);

	/** Begins a new load. */
	clear(): void {
		this.awaited.keep(this.byId);
		this.byId = new Map();
		this.list = [];
	}

	/** For what his record doesn't tell: that may come first. */
	expect(id: number): GeneralData {
		return this.byId.get(id) ?? this.awaited.expect(id);
	}

	/** A general who is there already is replaced. */
	add(...records: readonly GeneralRecord[]): void {
		for (const record of records) {
			if (!record.id) continue;
			const general = this.awaited.take(record.id);
			general.updateNetInfo(record);
			this.put(general);
		}
		this.sort();
	}

	put(general: GeneralData): void {
		general.general_recruted = true;
		this.byId.set(general.id, general);
	}

	delete(id: number): void {
		if (this.byId.delete(id)) this.sort();
	}

	sort(): void {
		this.list = [...this.byId.values()].sort(
			(a, b) => b.quality_type - a.quality_type || b.id - a.id,
		);
		this.byId = new Map(this.list.map((general) => [general.id, general]));
	}
}
