import type { ListedServer } from "./ServerList";

/** One tab of the server choice window. */
export interface ServerGroup {
	/** Range of server numbers that the tab covers; both 0 for the common-use one. */
	readonly start: number;
	readonly end: number;
	readonly list: ListedServer[];
	/** The servers on which the player has a role. */
	readonly is_common_use: boolean;
	/** The tab's label; empty where the range tells enough. */
	readonly prefix: string;
}

/** Servers whose names hold the mark stand together under the label; both are keys of texts. */
interface NameClass {
	readonly mark?: string;
	readonly label: string;
}

const A: NameClass = { mark: "server.lbl.text10", label: "server.lbl.text11" };
const B: NameClass = { mark: "server.lbl.text0", label: "server.lbl.text4" };
const C: NameClass = { mark: "server.lbl.text1", label: "server.lbl.text5" };
const D: NameClass = { mark: "server.lbl.text2", label: "server.lbl.text6" };
const E: NameClass = { mark: "server.lbl.text3", label: "server.lbl.text7" };
const REST: NameClass = { label: "server.lbl.text8" };
const MARKED = [A, B, C, D, E];

/** How servers are sorted by what their names say. */
export interface NameScheme {
	readonly order: readonly NameClass[];
	/** The server's number, read from its name. */
	readonly numberOf: (name: string) => number;
	/** Servers up to this number stand in blocks, all others in one last tab. */
	readonly limit: number;
	readonly lastNumber: number;
	/** Label of the last tab; without one it is that of the first class that needed it. */
	readonly lastLabel?: string;
}

export const WIDE: NameScheme = {
	order: [A, E, B, D, C, REST],
	numberOf(name) {
		const from = name.indexOf("[");
		const to = name.lastIndexOf("]");
		return digitsOf(from < 0 || to < 0 ? name : name.slice(from + 1, to));
	},
	limit: 1_000_000,
	lastNumber: 9_999_999,
	lastLabel: REST.label,
};

export const NARROW: NameScheme = {
	order: [A, D, C, B, E, REST],
	numberOf: digitsOf,
	limit: 10_000,
	lastNumber: 99_999,
};

export const NARROW_IOS: NameScheme = {
	...NARROW,
	order: [A, B, D, C, E, REST],
};

const BLOCK = 50;

/** Tabs by the marks in the servers' names, the highest numbers first. */
export function groupByName(
	servers: readonly ListedServer[],
	scheme: NameScheme,
	textOf: (key: string) => string,
): ServerGroup[] {
	const groups = new Map<string, ServerGroup>();
	const put = (key: string, start: number, end: number, prefix: string) => {
		const known = groups.get(key);
		if (known) return known.list;
		const list: ListedServer[] = [];
		groups.set(key, { start, end, list, is_common_use: false, prefix });
		return list;
	};
	for (const kind of scheme.order) {
		const members = servers
			.filter(({ name = "" }) => classesOf(name, textOf).includes(kind))
			.map((server) => ({
				server,
				number: scheme.numberOf(server.name ?? ""),
			}))
			.sort((a, b) => b.number - a.number);
		for (const { server, number } of members) {
			const start = Math.floor(number / BLOCK) * BLOCK;
			const label = textOf(kind.label);
			const list =
				kind.mark && number <= scheme.limit
					? put(`${kind.mark} ${start}`, start, start + BLOCK - 1, label)
					: put(
							"last",
							scheme.limit,
							scheme.lastNumber,
							scheme.lastLabel ? textOf(scheme.lastLabel) : label,
						);
			list.push(server);
		}
	}
	return [...groups.values()];
}

/** One tab with the servers that the player uses, then blocks of ids, the highest first. Sorts the list itself too. */
export function groupById(servers: ListedServer[]): ServerGroup[] {
	servers.sort((a, b) => idOf(b) - idOf(a));
	const used = servers.filter(({ role_level = 0 }) => role_level > 0);
	const byId = new Map(servers.map((server) => [idOf(server), server]));
	const blocks = new Map<number, ListedServer[]>();
	for (const [id, server] of byId) {
		const start = Math.floor(id / BLOCK) * BLOCK;
		blocks.set(start, [server, ...(blocks.get(start) ?? [])]);
	}
	const common = { start: 0, end: 0, list: used, is_common_use: true };
	return [
		...(used.length ? [{ ...common, prefix: "" }] : []),
		...[...blocks].map(([start, list]) => ({
			start,
			end: start + BLOCK - 1,
			list,
			is_common_use: false,
			prefix: "",
		})),
	];
}

export function idOf({ id }: ListedServer): number {
	return Number.parseInt(id, 10) || 0;
}

/** A server stands in the class of each mark in its name, else among the rest. */
function classesOf(
	name: string,
	textOf: (key: string) => string,
): readonly NameClass[] {
	const marked = MARKED.filter(
		({ mark }) => mark && digitsOf(name) > 0 && name.includes(textOf(mark)),
	);
	return marked.length ? marked : [REST];
}

function digitsOf(text: string): number {
	return Number(text.replace(/\D/g, ""));
}
