/** What a JSON text holds; nothing when it is none. Apps, pages and services don't always write what they should. */
export function readJson(text: string): unknown {
	try {
		return JSON.parse(text);
	} catch {
		return undefined;
	}
}
