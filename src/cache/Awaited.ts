/**
 * Objects, such as generals, whose records the server has still to send. Messages come in any order: one may tell a
 * general's skin before his record is there. `expect` then makes the object, which keeps the skin, and `take` returns
 * the same one when the record comes. So do objects that are loaded anew: open windows go on showing them.
 */
export class Awaited<Thing> {
	private readonly things = new Map<number, Thing>();

	constructor(private readonly Thing: new () => Thing) {}

	/** Call it when everything is loaded anew, with the objects so far: they are used again if their records come. */
	keep(things: ReadonlyMap<number, Thing>): void {
		for (const [id, thing] of things) this.things.set(id, thing);
	}

	/** The object for a message that comes before its record. */
	expect(id: number): Thing {
		const thing = this.things.get(id) ?? new this.Thing();
		this.things.set(id, thing);
		return thing;
	}

	/** The object for a record that has come. */
	take(id: number): Thing {
		const thing = this.expect(id);
		this.things.delete(id);
		return thing;
	}
}
