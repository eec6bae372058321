/*
 * Checks how features combine in a game: conflicting claims, requests shared by several handlers,
 * and pasts given to ready roles. It also checks the ready roles themselves against the content
 * tables. The first tests build small games from made-up features through `gameOf`; the last two
 * enter a full `SandboxWorld`.
 */
import { expect, test } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { table } from "#sandbox/content/pack";
import { sum } from "#utils/sum";
import { Feature } from "./Feature";
import { membersOf } from "./features/generals/roster";
import { nextReincarnation } from "./features/generals/values";
import { emptyGame, Game } from "./Game";
import { ELDER, VETERAN } from "./readyRoles";
import { SandboxWorld } from "./SandboxWorld";

const nothing = () => undefined;
const gameOf = (features: Feature[], saved = emptyGame()) => {
	const game = new Game(saved, new Map(), features);
	game.close();
	return game;
};

// Both features make the same claim, and the error must contain the text in the first column. The
// last case ignores its argument, so that both features are called "twin".
test.each<[string, (feature: Feature) => Feature]>([
	["C_2_S_MAIL_INFO", (one) => one.on(P.C_2_S_MAIL_INFO, nothing)],
	["goods of kind 6", (one) => one.keep(6, { amount: () => 0, add: nothing })],
	["tasks of kind 4", (one) => one.measure(4, () => 0)],
	["code CUP", (one) => one.code("CUP", nothing)],
	["their name", () => new Feature("twin")],
])("two features that claim %s are refused", (what, claim) => {
	const features = [claim(new Feature("a")), claim(new Feature("b"))];
	expect(() => gameOf(features)).toThrow(what);
});

test("a shared request goes to the one handler that applies", () => {
	const id = P.C_2_S_ENTER_INSTANCE;
	// Three separate functions, since the test tells handlers apart by identity.
	const [low, odd, rest] = [() => [], () => [], () => []];
	const game = gameOf([
		new Feature("rest").on(id, rest),
		new Feature("low").onIf(id, (_, one) => one.instance_id < 3, low),
		new Feature("odd").onIf(id, (_, one) => one.instance_id % 2 > 0, odd),
	]);
	const role = game.createRole({ account: "a", name: "a", country: 1 });
	const handlerOf = (instance_id: number) =>
		game.requests.handlerOf(id, role, { instance_id } as never);
	// 2 is only low, 3 is only odd, and 4 is neither, so it falls to the unconditional handler
	// although that was registered first. 1 is both low and odd, which is an error.
	expect([2, 3, 4].map(handlerOf)).toEqual([low, odd, rest]);
	expect(() => handlerOf(1)).toThrow("two handlers apply");
});

test("ready roles get each past once, also that of a feature which came later", () => {
	const given: string[] = [];
	const giver = (name: string) =>
		new Feature(name).past((role) => given.push(`${name} ${role.level}`));
	const [first, second, later] = [giver("1st"), giver("2nd"), giver("later")];
	const game = gameOf([second, first]);
	game.createRole({ ...VETERAN, account: "a" });
	game.createRole({ account: "b", name: "b", country: 1, level: 200 });
	// The second game starts from the first one's saved state, so only the new feature may still
	// give its past. The plain role of level 200 gets none in either game.
	gameOf([first, second, later], game.saved);
	expect(given).toEqual(["1st 120", "2nd 120", "later 120"]);
});

test("generals who begin with a level have been reborn as often as it allows", () => {
	const role = new SandboxWorld().enter(VETERAN);
	// Whoever could be reborn at the present level has missed a rebirth.
	const late = membersOf(role).filter(
		(member) => nextReincarnation(member) <= member.level,
	);
	expect(late).toEqual([]);
});

test("the elder has VIP 10 and the prestige of the top rank", () => {
	const role = new SandboxWorld().enter(ELDER);
	const ranks = Object.values(table("PrestigeCfg").PrestigeCfg);
	expect(role.saved.vip).toBe(10);
	// `needExp` is what each single rank costs, so the top rank takes the sum of them all.
	expect(role.amount(Kind.PRESTIGE)).toBeGreaterThanOrEqual(
		sum(ranks, ({ needExp }) => needExp),
	);
});
