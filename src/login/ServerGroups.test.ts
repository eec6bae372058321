/*
 * Runs the groupings by name and by id on small lists and writes each tab as one string, so a
 * single comparison covers the order of tabs and the order within them.
 */
import { expect, test } from "vitest";
import {
	groupById,
	groupByName,
	NARROW,
	type NameScheme,
	type ServerGroup,
	WIDE,
} from "./ServerGroups";

/**
 * A label missing here, such as server.lbl.text5, comes out as "label 5".
 */
const texts: Readonly<Record<string, string>> = {
	"server.lbl.text10": "专服",
	"server.lbl.text0": "苹果",
	"server.lbl.text1": "双线",
	"server.lbl.text2": "安卓",
	"server.lbl.text3": "混服",
	"server.lbl.text8": "其他",
};

const named = (names: readonly string[], scheme: NameScheme) =>
	groupByName(
		names.map((name, id) => ({ id: String(id), name })),
		scheme,
		(key) => texts[key] ?? key.replace("server.lbl.text", "label "),
	).map(
		({ start, end, prefix, list }) =>
			`${prefix} ${start}-${end}: ${list.map((server) => server.name)}`,
	);

test.each<[string, NameScheme, string[], string[]]>([
	[
		"brackets hold the number",
		WIDE,
		["双线3区[125]"],
		["label 5 100-149: 双线3区[125]"],
	],
	[
		"all digits are the number",
		NARROW,
		["双线3区[125]"],
		["label 5 3100-3149: 双线3区[125]"],
	],
	[
		"numbers up to the limit stand in blocks",
		NARROW,
		["双线10000", "双线10001"],
		["label 5 10000-99999: 双线10001", "label 5 10000-10049: 双线10000"],
	],
	[
		"names without digits are the rest",
		WIDE,
		["双线", "双线9区[0]"],
		["label 5 0-49: 双线9区[0]", "其他 1000000-9999999: 双线"],
	],
	[
		"two marks put a server in two tabs, in the scheme's order",
		WIDE,
		["双线苹果7"],
		["label 4 0-49: 双线苹果7", "label 5 0-49: 双线苹果7"],
	],
])("%s", (_, scheme, names, groups) => {
	expect(named(names, scheme)).toEqual(groups);
});

test("by ids the player's servers come first, then blocks from the highest down", () => {
	const ids = ({ start, end, list }: ServerGroup) =>
		`${start}-${end}: ${list.map(({ id }) => id)}`;
	// Only 50 has a role, so it stands in the common tab and again in its block. 49 rounds down to
	// block 0, 50 to block 50.
	const servers = ["3", "49", "120", "50", "900000001"].map((id) => ({
		id,
		role_level: id === "50" ? 7 : 0,
	}));
	// Ids are walked from the highest down and each is put in front of its block, so 3 stands
	// before 49 although the blocks descend.
	expect(groupById(servers).map(ids)).toEqual([
		"0-0: 50",
		"900000000-900000049: 900000001",
		"100-149: 120",
		"50-99: 50",
		"0-49: 3,49",
	]);
});
