const instances = new Map<new () => object, object>();

/** The one shared instance of a class, made when it is first asked for. */
export function Instance<T extends object>(type: new () => T): T {
	const known = instances.get(type);
	if (known) return known as T;
	const made = new type();
	instances.set(type, made);
	return made;
}
