/** What the program did when it failed, and the error itself. */
export interface Fault {
	readonly doing: string;
	readonly error: unknown;
}

type Listener = (fault: Fault) => void;
const listeners = new Set<Listener>();

/** Logs an error of the program with what was being done; whoever calls it goes on. */
export function report(doing: string, error: unknown): void {
	console.error(`${doing}:`, error);
	for (const listener of listeners) listener({ doing, error });
}

/** Listens for reported faults until the returned function is called. */
export function onFault(listener: Listener): () => void {
	listeners.add(listener);
	return () => listeners.delete(listener);
}

/** Runs a job; should it throw, the fault is reported and nothing else is harmed. */
export function guard(doing: string | (() => string), job: () => void): void {
	try {
		job();
	} catch (error) {
		report(typeof doing === "string" ? doing : doing(), error);
	}
}
