const named = new Set<string>();

/** Tells once that the tables lack something; whoever asked for it goes on without. */
export function nameMissing(what: string): void {
	if (named.has(what)) return;
	named.add(what);
	console.warn(`the tables lack ${what}`);
}
