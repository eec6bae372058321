import { existsSync, readFileSync } from "node:fs";
import { ViewModule as V } from "#core/enum/ViewModule";
import { readSources } from "./sources";

/** Stands in each list of agreed names; what follows it is used nowhere. */
const MARK = "// Agreed names that nothing uses";

/** The lists, and how a member of each begins. */
const LISTS: Readonly<Record<string, RegExp>> = {
	"src/core/enum/EventEnum.ts": /^\t(\w+):/gm,
	"src/core/enum/ViewModule.ts": /^\t(\w+):\s+"prefabs\//gm,
	"src/core/config/CommonConfig.ts": /^\tstatic readonly (\w+)/gm,
};

/** Members that stand on the wrong side of the mark. */
export function misplacedNames(): string[] {
	const used = new Set(
		readSources("src", "sandbox")
			.filter(({ path }) => !(path in LISTS))
			.flatMap(({ code }) => code.match(/\b[A-Z]\w+/g) ?? []),
	);
	return Object.entries(LISTS).flatMap(([path, member]) => {
		const code = readFileSync(path, "utf8");
		const end = code.indexOf(MARK);
		if (end < 0) return [`${path}: the line "${MARK}" is missing`];
		const list = code.slice(0, code.indexOf("\n}", end));
		return [...list.matchAll(member)].flatMap(({ 1: name = "", index }) => {
			const isUsed =
				used.has(name) || isBuilt(name) || code.includes(`.${name}`);
			if (isUsed === index < end) return [];
			return isUsed
				? `${path}: ${name} is used now, so it belongs above the mark`
				: `${path}: nothing uses ${name}, so it belongs below the mark`;
		});
	});
}

/** A tab is opened by its path, which the menu's table holds. */
function isBuilt(name: string): boolean {
	const views: Readonly<Record<string, string>> = V;
	return name in views && existsSync(`src/${views[name]}.tsx`);
}
