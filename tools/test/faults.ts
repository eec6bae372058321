import { type Fault, onFault } from "#engine/fault";

let faults: Fault[] = [];
onFault((fault) => faults.push(fault));

const describe = ({ doing, error }: Fault) =>
	`${doing}: ${error instanceof Error ? error.message : String(error)}`;

/** Takes the faults reported since the last call, each as "doing: message". */
export function takeFaults(): string[] {
	return faults.splice(0).map(describe);
}

/** For a test that provokes faults: takes those that contain the text, and throws if there is none. */
export function expectFault(text: string): void {
	const others = faults.filter((fault) => !describe(fault).includes(text));
	if (others.length === faults.length)
		throw new Error(`No fault with "${text}" was reported.`);
	faults = others;
}

/** Throws if a fault was reported that nobody has taken. */
export function expectNoFaults(): void {
	const cause = faults[0]?.error;
	const left = [...new Set(takeFaults())];
	if (left.length)
		throw new Error(`Faults were reported:\n${left.join("\n")}`, { cause });
}
