/**
 * Things whose records are still to come, by id: those from before the present load, since open windows
 * hold them, and those of which another message has told first. What comes early is kept in them.
 */
export class Awaited<Thing> {
	private readonly things = new Map<number, Thing>();

	constructor(private readonly Thing: new () => Thing) {}

	/** Begins a load: what was there may come again. */
	keep(things: ReadonlyMap<number, Thing>): void {
		for (const [id, thing] of things) this.things.set(id, thing);
	}

	/** For a message about a thing that isn't there yet. */
	expect(id: number): Thing {
		const thing = this.things.get(id) ?? new this.Thing();
		this.things.set(id, thing);
		return thing;
	}

	/** Its record has come. */
	take(id: number): Thing {
		const thing = this.expect(id);
		this.things.delete(id);
		return thing;
	}
}
