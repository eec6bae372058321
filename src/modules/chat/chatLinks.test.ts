/*
 * Hands link texts straight to the click handler of a chat line, without tapping a row. The first
 * field tells the kind of link, and by it a link ends in a toast, a message to the server, a fight
 * that is shown, or a returned path with parameters for a tip. The role has level 100 and country
 * 1, and the refusals are measured against these values. The last test reads report addresses
 * directly.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { TIPS_PATH } from "#core/enum/TipsPathEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { TestGame } from "../../../tools/test/TestGame";
import { ChatMsgBase } from "./ChatMsgBase";
import { readReport, readReports } from "./reportAddress";

let game: TestGame;
beforeEach(async () => {
	game = await TestGame.enter({ level: 100, country: 1 });
});

/**
 * Sets the servers whose reports may be shown. Only the address is filled in, hence the cast.
 */
const keepReportsAt = (...hosts: readonly string[]) => {
	app.role.peers.list = hosts.map(
		(report_address) => ({ report_address }) as never,
	);
};

/**
 * Returns what a tip needs, or undefined if the link leads to no tip.
 */
const follow = (link: string) => new ChatMsgBase().chatItemClick(link);

test.each([
	["18,5,s1,9,3,8,0,0", "milleniumprison.corpserrorlimit"],
	["18,5,s1,9,3,0,2,0", "milleniumprison.countrylimit"],
	["18,5,s1,9,3,0,0,101", "crossBattle.text45"],
	["19,1,s1,9", "lk.campass.text8"],
	["38,1,s1", "lantern.new.tip.title.2"],
])("the invitation %s is refused", async (link, key) => {
	const send = vi.spyOn(Connection.get(), "send");
	// The table relies on this id: the lantern link carries 1 as its sender, so it is the player's
	// own and is refused.
	expect(app.role.accId).toBe(1);
	follow(link);
	await game.pass(100);
	// The number fills the level in the text of the third case, where 101 is asked of a role of
	// level 100.
	expect(game.toasts).toEqual([lang(key, 101)]);
	expect(send).not.toHaveBeenCalled();
	expect(app.role.chatMgr.chatStrs).toEqual(link.split(","));
});

test("other invitations are accepted", () => {
	const send = vi.spyOn(Connection.get(), "send").mockImplementation(() => {});
	// This id is one above 2 to the power of 53. An ordinary number would round it to an even
	// neighbour, so it has to travel as a bigint. The level of 100 at the end is just reached.
	follow("18,5,s1,9007199254740993,3,0,1,100");
	follow("38,77,s2");
	expect(send.mock.calls).toEqual([
		[
			P.C_2_S_MUTI_NPC_BATTLE_QUERY,
			{
				npc_id: 3,
				instance_id: 5,
				create_id: 9007199254740993n,
				server_id: "s1",
			},
		],
		[P.C_2_S_LATERN_ASSIST, { acc_id: 77, server_id: "s2" }],
	]);
});

test("a tip gets the fields of its kind, without the remains of a tag", () => {
	expect(follow("30,4,7>")).toEqual({
		path: TIPS_PATH.HORSE,
		params: ["4", "7"],
	});
	expect(follow("12,1,x,3,4'")?.params).toEqual(["1", "3", "4'"]);
	// This kind gets numbers, while the others here keep their fields as text.
	expect(follow("11,1,x,3")?.params).toEqual([1, 3]);
	expect(follow("25,1,2>")?.params).toEqual(["1", "2"]);
	// Too few fields, too many, or a kind without a tip all give nothing.
	for (const nothing of ["25,1", "25,1,2,3", "26,1,2", "3", ""])
		expect(follow(nothing)).toBeUndefined();
});

test("shown equipment grows with its level, a flag with its upgrades", () => {
	const itemIn = (link: string) => follow(link)?.params[3] as EquipmentData;
	const [first, fifth] = [1, 5].map((level) =>
		itemIn(`3,0,11,${level},2,3,4,0,0,0>`),
	);
	// At level 1 the current value equals the base value, and growth begins above it.
	expect(first?.effectCurVal).toBe(first?.effectJsonVal);
	expect(fifth?.effectCurVal).toBeGreaterThan(first?.effectCurVal ?? 0);
	expect([fifth?.critRateVal, fifth?.decInjureRateVal]).toEqual([2, 4]);

	// The fields after the level are pairs of effect and value: 5 with 10, then 6 with 20. The 7
	// at the end has no partner and yields no effect.
	const flag = itemIn("32,0,401,0,5,10,6,20,7");
	expect(flag.effectJsonVal).toBeGreaterThan(0);
	expect(flag.effectCurVal).toBe(flag.effectJsonVal);
	expect(flag.flagEffects).toEqual([
		{ effectType: 5, effectVal: 10 },
		{ effectType: 6, effectVal: 20 },
	]);
});

test("goes to the troop that was asked about, though another link was tapped since", async () => {
	await game.open(V.CHAT_VIEW);
	const answer = { team_exists: 1, count: 1 };
	game.world.distort(P.S_2_C_MUTI_NPC_BATTLE_QUERY, answer);
	const join = vi
		.spyOn(app.role.troopTeam, "autoJoinCropsBattle")
		.mockImplementation(() => {});
	follow("18,5,s1,9,3,0,1,0");
	// This tap replaces the stored fields of the first link before the answer is in, so the troop
	// must be remembered with the question.
	follow("30,4,7>");
	await game.pass(1000);
	expect(join.mock.calls).toEqual([
		[{ npc_id: 3, create_id: 9, instance_id: 5, server_id: "s1" }],
	]);
});

test("a shared fight is shown from where its report lies, if that is a server of the game", async () => {
	const { battle } = app.role;
	const show = vi.spyOn(battle, "showBattle").mockReturnValue();
	const showTeams = vi.spyOn(battle, "showBattleGroup").mockReturnValue();
	const open = vi.spyOn(app.ui, "show").mockImplementation(() => {});
	// Restored through the hook, so that it also happens when an expectation fails.
	onTestFinished(() => open.mockRestore());
	// The address differs from the links in capitals and port. It still counts as the same server,
	// and the link's own port is the one handed on.
	keepReportsAt("Reports.example:5280");
	follow("6,http://reports.example:80/BattleReport/1203'>");
	follow("7,http://reports.example:80/BattleReport/1204'>");
	// None of these may show a fight or open a view: the host is unknown, or the rest is not a
	// plain report number.
	for (const unsound of [
		"6,http://attacker.example/BattleReport/1203",
		"27,1,2,attacker.example",
		"6,reports",
		"6,http://a.example/BattleReport/../../pay",
		"7,http://a.example/BattleReport/1?x=y",
		"8,../1",
		"27,1,2,a.example/pay?",
	])
		follow(unsound);
	expect(show.mock.calls).toEqual([["1203", "reports.example:80"]]);
	expect(showTeams.mock.calls).toEqual([["1204", "reports.example:80"]]);
	expect(open).not.toHaveBeenCalled();
	await game.pass(100);
	expect(game.toasts).toContain(lang("battle.download.error"));
});

test("reads where reports lie", () => {
	keepReportsAt("x", "h");
	vi.spyOn(app.role.arena, "reportAddress", "get").mockReturnValue("arena:1");
	expect(readReport("/BattleReport/12?host=x")).toEqual({
		id: "12",
		host: "x",
	});
	const duel = { general: "1", player: "2", host: "h" };
	expect(readReports(["27", "1", "2", "h"])).toEqual(duel);
	// When the two reports name different hosts, the second one, h, is taken.
	expect(
		readReports(["27", "http://g/BattleReport/1", "http://h/BattleReport/2>"]),
	).toEqual(duel);
	expect(readReports(["27", "g/1", "h/2'>"])).toEqual(duel);
	// The arena's address is accepted too, although it is not in the list set above.
	expect(readReports(["27", "1", "2", "arena:1"])?.host).toBe("arena:1");
});
