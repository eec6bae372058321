import { ViewModule } from "#core/enum/ViewModule";

/**
 * The part of the address that opens what the words name: a page of the
 * gallery, or a view by its id. "veteran" or "elder" plays as that
 * account, "city" shows the view over the main city, "code=CUP" uses a
 * gift code first; whatever is JSON goes to the view as its arguments.
 */
export function searchOf([name, ...words]: readonly string[]): string {
	if (!name) return "";
	const search = new URLSearchParams(
		name in ViewModule ? { view: name } : { gallery: name },
	);
	for (const word of words) {
		if (word === "veteran" || word === "elder") search.set("role", word);
		else if (word === "city") search.set("over", word);
		else if (word.startsWith("code=")) search.append("code", word.slice(5));
		else search.set("args", JSON.stringify(JSON.parse(word)));
	}
	return `?${search}`;
}
