/*
 * Runs the sandbox's accounts as a client and a game server would: helpers send signed requests
 * through Accounts.answer, and the tests then look at the JSON, at the pages or at what guest and
 * handOut yield. Names, orders and the price check are tested directly on AccountBook and Till.
 * Most tests make their own Accounts or book, so no state passes between them, and those that need
 * a file use one temporary folder.
 */
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, expect, test, vi } from "vitest";
import { settings } from "#config/settings";
import { powerOf } from "#sandbox/server/features/generals/power";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { md5 } from "#utils/md5";
import { AccountBook } from "./AccountBook";
import { Accounts } from "./Accounts";
import { knownRoles, readyAccounts } from "./readyAccounts";
import { Till } from "./Till";

/**
 * Made once as the module loads, yet removed after every test, so no test reads accounts that
 * another one saved. With force, removing a folder that is already gone doesn't throw.
 */
const folder = mkdtempSync(join(tmpdir(), "accounts-"));
afterEach(() => rmSync(folder, { recursive: true, force: true }));

/**
 * The values are joined without a separator, so they must come in the very order in which the
 * endpoint names its parameters.
 */
const sign = (...values: string[]) =>
	md5(values.join("") + settings.keys.operatorApp);

/**
 * Takes the password as its md5 hash. A refusal carries no data, so a failed login comes back as
 * undefined.
 */
async function logIn(accounts: Accounts, username: string, password: string) {
	const body = new URLSearchParams({
		appid: "1",
		username,
		password,
		time: "0",
		sign: sign("1", username, password, "0"),
	});
	const url = "http://localhost/operator/vere5/login";
	const answer = await accounts.answer(
		new Request(url, { method: "POST", body }),
	);
	return (await answer.json()).data;
}

/**
 * Gives the servers that the account has entered or, if there are none yet, those where it has
 * ready roles.
 */
async function lastServers(accounts: Accounts, username: string) {
	const query = new URLSearchParams({
		appid: "1",
		gameid: "9",
		username,
		time: "0",
		sign: sign("1", "9", username, "0"),
	});
	const url = `http://localhost/operator/vere5/servers?${query}`;
	const answer = await accounts.answer(new Request(url));
	return (await answer.json()).data.last_servers;
}

/**
 * The answer is dropped, so a refusal goes unnoticed here; callers see the effect through guest or
 * lastServers.
 */
async function enter(accounts: Accounts, username: string, serverid: string) {
	const query = new URLSearchParams({
		appid: "1",
		gameid: "9",
		username,
		serverid,
		time: "0",
		sign: sign("1", "9", username, serverid, "0"),
	});
	const url = `http://localhost/operator/vere5/history?${query}`;
	await accounts.answer(new Request(url));
}

test("accounts outlast a restart, and no password lies in their file", async () => {
	const file = join(folder, "accounts.json");
	// The password in the answer is a credential, not the one typed. Its md5 hash logs in as well,
	// which the second Accounts must still accept after reading the same file.
	const { uid, password } = await logIn(
		new Accounts(file),
		"player",
		md5("player"),
	);

	const later = new Accounts(file);
	expect(await logIn(later, "player", md5(password))).toMatchObject({ uid });
	expect(await logIn(later, "player", md5("Player"))).toBeUndefined();
	const text = readFileSync(file, "utf8");
	// The hash is what a client sends to log in, so finding it in the file would be as bad as
	// finding the password itself.
	expect(text).not.toContain(md5("player"));
	expect(text).not.toContain(password);
});

test("no account is called like another one but for a character that nobody sees", () => {
	const book = new AccountBook();
	const register = (name: string) => book.register(name, md5("password"));
	expect(register("player")).toBeDefined();
	// U+3164 and U+FFA0 are letters to Unicode though they show as blanks, so a pattern that
	// merely asks for letters would let them pass.
	expect(["player", "player\u3164", "pl\uffa0ayer"].map(register)).toEqual([
		undefined,
		undefined,
		undefined,
	]);
	expect(register("player2")).toBeDefined();
	expect(register("Zoé")).toBeDefined();
	// Without the joiner, e and the combining accent compose to é and give the name registered
	// above. The joiner keeps normalization from composing them, so normalizing alone would not
	// find the match.
	expect(register("Zoe\u200d\u0301")).toBeUndefined();
});

test("a request whose signature doesn't fit is refused", async () => {
	const query = "appid=1&gameid=9&username=player&serverid=3&time=0&sign=0";
	const url = `http://localhost/operator/vere5/history?${query}`;
	const answer = await new Accounts().answer(new Request(url));
	expect(await answer.json()).toMatchObject({ status: 1 });
});

test("players are offered the servers where they have played", async () => {
	const accounts = new Accounts();
	expect(await lastServers(accounts, "player")).toEqual([]);
	// This account has entered nothing yet, so the list comes from its ready roles. After the
	// first entry only entered servers count, and 53 drops out.
	expect(await lastServers(accounts, "veteran")).toContain("53");
	await enter(accounts, "veteran", "5");
	expect(await lastServers(accounts, "veteran")).toEqual(["5"]);
});

test("the game server is told who may play where", async () => {
	const accounts = new Accounts();
	const player = await logIn(accounts, "player", md5("player"));
	const veteran = await logIn(accounts, "veteran", md5("veteran"));
	// Logging in is not enough: until the account has entered a server there is no place to let it
	// into.
	expect(accounts.guest("player", player.uid)).toBeUndefined();

	await enter(accounts, "player", "53");
	expect(accounts.guest("player", player.uid)).toEqual({
		account: `${player.uid}@53`,
		server: "53",
		veterans: [],
		isClosed: false,
	});
	// Name and uid must belong to the same account.
	expect(accounts.guest("veteran", player.uid)).toBeUndefined();

	// The server entered last goes to the front of the account's list, so guest now speaks of
	// server 1 and no longer of 53.
	await enter(accounts, "player", "1");
	await enter(accounts, "veteran", "1");
	expect(accounts.guest("player", player.uid)?.isClosed).toBe(true);
	expect(accounts.guest("veteran", veteran.uid)?.veterans?.[0]?.level).toBe(
		120,
	);
	await enter(accounts, "veteran", "4");
	expect(accounts.guest("veteran", veteran.uid)).toBeUndefined();
});

test("nobody plays on an account of which he knows only the name", async () => {
	const file = join(folder, "accounts.json");
	const account = new AccountBook(file).register("关羽", md5("secret"));
	const accounts = new Accounts(file);
	// This request carries a name but no password, so it proves nothing about who sent it. Hence
	// guest must insist on the uid, which a login tells.
	await enter(accounts, "关羽", "53");
	expect(accounts.guest("关羽", "关羽")).toBeUndefined();
	expect(accounts.guest("关羽", account?.uid ?? "")).toBeDefined();
});

// Infinity and NaN are no whole amounts of gold, -6 yields whole gold but is not above zero, and
// 0.01 yuan would be a tenth of a gold piece.
test.each([Number.POSITIVE_INFINITY, Number.NaN, -6, 0.01])(
	"an order of %d yuan is refused",
	(yuan) => {
		const book = new AccountBook();
		const { uid = "" } = book.register("player", md5("player")) ?? {};
		const till = new Till(book, { wareOf: () => undefined, onPaid() {} });
		const bill = { name: "player", server: "53" };
		expect(till.take(bill, yuan).status).toBe(1);
		expect(till.take(bill, 6).status).toBe(0);
		// The list must match in length too, so this also shows that the refused order left
		// nothing behind.
		expect(book.ordersOf(`${uid}@53`)).toMatchObject([{ gold: 60 }]);
	},
);

test("what was paid is handed out once, however often the page is loaded", async () => {
	const told: string[] = [];
	const accounts = new Accounts(undefined, {
		wareOf: () => undefined,
		onPaid: ({ account }) => void told.push(account),
	});
	const { uid, password } = await logIn(accounts, "player", md5("player"));
	const hash = md5(password);
	// The comment is in the path but not among the signed values, so it can change without
	// spoiling the signature.
	const path = (signature: string) =>
		`http://localhost/operator/vere5/pay/appid/1/username/player/password/${hash}` +
		`/gameid/9/serverid/53/comment/a,b/time/7/sign/${signature}`;
	const pay = (url: string, yuan: string) =>
		accounts.answer(
			new Request(url, { method: "POST", body: new URLSearchParams({ yuan }) }),
		);
	const good = path(sign("1", "player", hash, "9", "53", "7"));

	expect((await pay(path("0"), "6")).status).toBe(403);
	// 7 yuan is no tier price, so the page refuses it even though the signature fits.
	expect((await pay(good, "7")).status).toBe(400);
	expect(await (await accounts.answer(new Request(good))).text()).toContain(
		"60元宝",
	);
	const paid = await pay(good, "6");
	// The redirect drops the yuan and marks the page as paid, so loading it twice must not add an
	// order.
	const next = paid.headers.get("location") ?? "";
	await accounts.answer(new Request(next));
	await accounts.answer(new Request(next));

	const player = `${uid}@53`;
	expect(told).toEqual([player]);
	const handOut = vi.fn();
	// An order whose delivery throws has to stay open: the second call gets it, and the third
	// finds nothing left.
	const crash = () => {
		throw new Error("crash");
	};
	expect(() => accounts.handOut(player, crash)).toThrow();
	accounts.handOut(player, handOut);
	accounts.handOut(player, handOut);
	const order = { id: expect.any(String), player, gold: 60 };
	expect(handOut.mock.calls).toEqual([[[order]]]);
});

test("players are told how far their ready roles have come", () => {
	for (const account of readyAccounts)
		for (const [server, known] of Object.entries(knownRoles(account)))
			for (const [i, { vip, power = 0 }] of known.entries()) {
				// Known roles and ready roles are paired by their place in the list, so both must
				// keep the same order.
				const role = new SandboxWorld().enter(account.roles[server]?.[i]);
				expect(vip).toBe(role.saved.vip);
				// One digit of precision allows a difference below 0.05, so the listed power may
				// be off by nearly five percent. A role without a listed power fails.
				expect(power / powerOf(role)).toBeCloseTo(1, 1);
			}
});
