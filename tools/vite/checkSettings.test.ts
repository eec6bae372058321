/*
 * Checks the three functions that look for faults in a client's settings, without running a build.
 * The tests of `faultsOf` lay one change over a shared set that has no fault, so whatever is
 * reported comes from that change. The others look at misspelt names and at the text of an env
 * file.
 */
import { expect, test } from "vitest";
import { cutValues, faultsOf, unknownNames } from "./checkSettings";

const complete = {
	VITE_PAGE_PARAMS: "platform=pc",
	VITE_SESSION_KEY: "k".repeat(32),
	VITE_LOGIN_SALT: "salt",
	VITE_OPERATOR_SITE: "https://accounts.example",
	VITE_OPERATOR_APP_KEY: "key",
	VITE_MAKER_SITE: "https://game.example",
	VITE_MAKER_FEEDBACK: "https://game.example",
	VITE_MAKER_REPORTS: "https://game.example",
	VITE_SECURE_SOCKET: "sockets.example",
};

// The third column holds a piece of each expected warning; an empty list means that there must be
// none.
test.each([
	["nothing where all is set", {}, []],
	["a page that nobody can log in on", { VITE_PAGE_PARAMS: "" }, ["非法登陆"]],
	[
		"a launcher in its place",
		{ VITE_PAGE_PARAMS: "", VITE_LAUNCH_KEY: "l".repeat(32) },
		[],
	],
	[
		"an account that all newcomers share",
		{ VITE_FIRST_ACCOUNT: "a:b" },
		["share"],
	],
])("warns of %s", (_, change, words) => {
	const { warnings, errors } = faultsOf({ ...complete, ...change });
	expect(errors).toEqual([]);
	expect(warnings).toEqual(words.map((word) => expect.stringContaining(word)));
});

// The second key has 32 characters, but none in ASCII.
test.each([
	["VITE_SESSION_KEY", "too short"],
	["VITE_LAUNCH_KEY", "钥".repeat(32)],
	["VITE_SECURE_SOCKET", "wss://sockets.example"],
	["VITE_RESOURCES", "https://cdn.example/res"],
	["VITE_RESOURCES", "cdn.example/res/"],
	["VITE_OPERATOR_SITE", "https://accounts.example/"],
	["VITE_OPERATOR_SITE", "accounts.example"],
	["VITE_PAGE_PARAMS", "platform=PC"],
	["MAVO_LANG", "TW"],
])("refuses a wrong %s", (name, value) => {
	expect(faultsOf({ ...complete, [name]: value }).errors).toEqual([
		expect.stringContaining(name),
	]);
});

test("finds a name that the client doesn't know", () => {
	const misspelt = {
		VITE_RESOURCE: "https://cdn.example/",
		MODE: "production",
	};
	// `MODE` lacks the prefix and is passed over. The space after the name keeps `VITE_RESOURCES`
	// from matching.
	expect(unknownNames({ ...complete, ...misspelt })).toEqual([
		expect.stringContaining("VITE_RESOURCE "),
	]);
});

test("finds the values in a file that Vite doesn't read whole", () => {
	// Quotes save a "#" but not a bare "$"; a "#" after a space begins a comment, and a "$" at the
	// end names nothing.
	const file = `
# A comment with VITE_OLD=a#b
VITE_SESSION_KEY=a#b
VITE_LOGIN_SALT='a$b'
VITE_LAUNCH_KEY='a#b\\$c'
VITE_OPERATOR_SITE=https://accounts.example # ours
VITE_OPERATOR_APP_KEY=a!b%c$
`;
	expect(cutValues(file).map((told) => told.split(" ")[0])).toEqual([
		"VITE_SESSION_KEY",
		"VITE_LOGIN_SALT",
	]);
});
