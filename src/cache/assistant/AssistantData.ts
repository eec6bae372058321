/** A value that a chore or switch keeps; each knows what its own mean. */
export type Slot = number | boolean | readonly number[];

/** The slots by their names, "s0" to "s10". */
type Slots = Partial<Record<SlotName, Slot>>;
export type SlotName = `s${0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10}`;

/** An entry as it is stored. */
export interface StoredEntry {
	readonly cfg?: Slots;
	readonly open?: boolean | number | null;
}

/** The player's settings for one chore of the assistant, or one of the switches that are kept with them. */
export class AssistantData {
	isOpen = false;
	config: Slots = {};

	constructor(
		/** An `ASSISTANT_TYPE`. */
		public ident: number,
		stored?: StoredEntry,
	) {
		this.setData(stored);
	}

	setData(stored?: StoredEntry): void {
		this.isOpen = Boolean(stored?.open);
		this.config = stored?.cfg ?? {};
	}

	/** Null when it was never set. */
	get(slot: SlotName): Slot | null {
		return this.config[slot] ?? null;
	}

	set(slot: SlotName, value: Slot): void {
		this.config[slot] = value;
	}

	get jsonData(): StoredEntry {
		return { cfg: this.config, open: this.isOpen };
	}
}
