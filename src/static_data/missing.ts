const named = new Set<string>();

/** Tells once that the tables lack something; whoever asked for it goes on without. */
export const nameMissing = (what: string): void =>
	tell(`the tables lack ${what}`);

/** Tells that a table has a text where it should have a number. */
export const nameWrong = (place: string, value: string): void =>
	tell(`the tables have "${value}" for the number ${place}`);

function tell(fault: string): void {
	if (named.has(fault)) return;
	named.add(fault);
	console.warn(fault);
}
