/*
 * Plays the generals' tab in a whole test game and holds the texts it shows against the sandbox
 * server's own numbers. Each test enters with a role that suits it, opens the tab, acts by taps or
 * by raw requests, lets simulated time pass and reads the nodes again. The list makes nodes only
 * for the rows near the visible part, which is why several tests look at its rows and scroll
 * position.
 */
import { expect, it } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { send } from "#network/send";
import { armyOf } from "#sandbox/server/features/generals/army";
import {
	offerGeneral,
	sendGenerals,
} from "#sandbox/server/features/generals/changes";
import { powerOfGeneral } from "#sandbox/server/features/generals/power";
import { membersOf } from "#sandbox/server/features/generals/roster";
import { ELDER, VETERAN } from "#sandbox/server/readyRoles";
import { NO_ANSWER } from "#utils/refusal";
import { rowOf, textOf } from "../../../tools/test/generals";
import { TestGame } from "../../../tools/test/TestGame";

const { MOUDLE_GENERAL_GENERAL: GENERAL, MOUDLE_GENERAL_FORMATION: FORMATION } =
	MOUDLE_TYPE;
/**
 * Rows count from 0: the name is in 0, the level in 1, the three attributes in 2 to 4, the power
 * in 5 and the soldiers in 8.
 */
const value = (row: number) => `nodeGeneralInfo/listLayout/${row}/lbVal`;

let game: TestGame;

it("shows the general who was tapped, in this tab or another, with the power that the server counts", async () => {
	game = await TestGame.enter(ELDER);
	const tab = (await game.openTab(GENERAL)).need("body");
	expect(textOf(tab, value(0))).toBe(app.role.general.allGenerals[0]?.name);
	expect(textOf(tab, "nodeGeneralList/lbCount")).toBe("48/50");
	const list = tab.part("nodeGeneralList/svList", RecyclingList);
	// All 48 generals are in the data, but only 6 rows have nodes.
	expect([list.data.length, list.rows.size]).toEqual([48, 6]);

	// The member at index 40 lies far beyond the six rows that exist at first.
	for (const member of [membersOf(game.role)[0], membersOf(game.role)[40]]) {
		if (!member) throw new Error("the roster is not full");
		await game.tap(rowOf(tab, member.id));
		expect(textOf(tab, value(1))).toBe(String(member.level));
		expect(textOf(tab, value(5))).toBe(
			String(powerOfGeneral(game.role, member)),
		);
	}

	const window = game.view(V.COMMON_VIEW).node;
	await game.tap(window.need("btn_group/content/btn_2"));
	await game.pass(700);
	const last = app.role.general.allGenerals.at(-1);
	// Choosing the last general in the formation tab must carry over to this one.
	await game.tap(rowOf(window.need(`container/${FORMATION}`), last?.id ?? 0));
	await game.tap(window.need("btn_group/content/btn_0"));
	expect(textOf(tab, value(0))).toBe(last?.name);
	// Index 47 is the last of 48. Its row has a node only if the list has scrolled down to him.
	expect(list.rows.get(47)?.need("general/spSelected").active).toBe(true);
});

it("leaves the list where it is while the chosen general is in sight", async () => {
	game = await TestGame.enter(ELDER);
	const tab = (await game.openTab(GENERAL)).need("body");
	const list = tab.part("nodeGeneralList/svList", RecyclingList);
	// Row 5 is the last of the six at the top, so coming back to it needs no scrolling and scrollY
	// stays 0.
	await game.tap(list.content.need("listItem5/general"));
	const tabs = game.view(V.COMMON_VIEW).node.need("btn_group/content");
	await game.tap(tabs.need("btn_2"));
	await game.pass(700);
	await game.tap(tabs.need("btn_0"));
	expect(list.rows.get(5)?.need("general/spSelected").active).toBe(true);
	expect(list.scrollY).toBe(0);
});

it("stays where the player has scrolled to while a child's record comes", async () => {
	game = await TestGame.enter(ELDER);
	const tab = (await game.openTab(GENERAL)).need("body");
	const list = tab.part("nodeGeneralList/svList", RecyclingList);
	list.scrollToItem(30);
	const { scrollY } = list;
	const children = membersOf(game.role).filter(({ id }) =>
		app.role.child.getChildDataByGeneralId(id),
	);
	// Sends the records of generals who are children once more, an update that must not move the
	// list.
	sendGenerals(game.role, ...children);
	await game.pass(200);
	// The first entry makes sure that there was a child at all; without one the scroll check would
	// prove nothing.
	expect([children.length > 0, list.scrollY]).toEqual([true, scrollY]);
});

it("asks again for generals that a server owes, and says that it has none yet", async () => {
	game = await TestGame.enter();
	// Holds the server's message back until the returned function is called.
	const sendAgain = game.world.withhold(P.S_2_C_ALLGENERAL_INFO);
	game.world.withhold(P.S_2_C_RANK_POWER_ATTRI_INFO);
	await game.logInAgain();
	const tab = (await game.openTab(GENERAL)).need("body");
	const command = tab.need("nodeSoldierInfo/commandBtn");
	expect(command.nodes.filter(({ active }) => active)).toHaveLength(1);
	// The toast is due once the wait for an answer has run out.
	await game.pass(PATIENCE);
	expect(game.toasts).toContain(NO_ANSWER);
	sendAgain();
	send(P.C_2_S_ALLGENERAL_INFO, {});
	await game.pass(700);
	expect(textOf(tab, value(0))).toBe("关羽");
});

it("follows recruits and dismissals, and sells room from an officer rank on", async () => {
	game = await TestGame.enter();
	const tab = (await game.openTab(GENERAL)).need("body");
	const list = tab.part("nodeGeneralList/svList", RecyclingList);
	send(P.C_2_S_RECRUIT_GENRAL, { general_id: 5 });
	await game.pass(700);
	expect(textOf(tab, value(0))).toBe("周仓");
	// The recruit is made the main general first, so his dismissal forces the role to find
	// another.
	send(P.C_2_S_SET_MAIN_GENERAL, { general_id: 5 });
	send(P.C_2_S_DISMISSGENERAL, { general_id: 5 });
	await game.pass(700);
	expect(textOf(tab, value(0))).toBe("关羽");
	expect(app.role.general.mainGeneral?.name).toBe("关羽");
	expect(game.toasts).toContain("挑战赛改由关羽出战");
	expect(app.role.general.recruitList.has(5)).toBe(true);

	// With two generals in rows 0 and 1, row 2 is the first free one and carries the button.
	const add = list.content.need("listItem2/btnAdd");
	await game.tap(add);
	expect(game.toasts.join()).toContain("官职不足");
	// Prestige lifts the officer rank that was too low a moment ago, and gold pays for the room.
	game.role.gain(
		{ type: Kind.PRESTIGE, num: 10_000 },
		{ type: Kind.GOLD, num: 10_000 },
	);
	await game.pass(2000);
	const { gold } = app.role;
	await game.tap(add);
	await game.confirm();
	expect(textOf(tab, "nodeGeneralList/lbCount")).toBe("2/30");
	expect(gold - app.role.gold).toBe(1000);
});

it("explains only the shown general's attributes, and clears the point of his bonds", async () => {
	game = await TestGame.enter();
	const tab = (await game.openTab(GENERAL)).need("body");
	offerGeneral(game.role, 1489);
	send(P.C_2_S_RECRUIT_GENRAL, { general_id: 1489 });
	await game.pass(700);
	expect(textOf(tab, "nodeGeneralInfo/listLayout/2/lbName")).toBe("+8");
	await game.tap(rowOf(tab, 1490));
	const button = tab.need("nodeGeneralInfo/buttons/btInfo");
	expect(button.need("red_point").active).toBe(true);

	await game.tap(button);
	// Asks for another general's sources while the pop-up is open; its answer must not replace
	// those of 1490.
	send(P.C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS, { id: 519 });
	await game.pass(700);
	const body = game.view(V.GENERAL_ATTR_SOURCE_VIEW).node.need("bg/body");
	// The totals attr0 to attr2 must equal rows 2 to 4 of the tab.
	expect([0, 1, 2].map((k) => textOf(body, `sources/attr${k}/val`))).toEqual(
		[2, 3, 4].map((row) => textOf(tab, value(row))),
	);
	expect(textOf(body, "sources/attr0/val4")).toBe("8");
	expect(textOf(body, "sworn/list/content/listItem0/head/name")).toBe("张飞");
	expect(button.need("red_point").active).toBe(false);
	// Seeing the bonds once clears the mark on the other general's row, too.
	expect(rowOf(tab, 1489).need("sworn_redPoint").active).toBe(false);
});

it("limits the soldiers that a general takes into a fight, and lifts the limit", async () => {
	game = await TestGame.enter(VETERAN);
	const tab = (await game.openTab(GENERAL)).need("body");
	// A function, because the army has to be counted anew after each change of the limit.
	const fighter = () => armyOf(game.role).fighters[0];
	await game.tap(rowOf(tab, fighter()?.generalId ?? 0));
	const openChooser = async () => {
		await game.tap(tab.need("nodeGeneralInfo/listLayout/8/link"));
		return game.view(V.GENERAL_SOLDIRES_LOCK_VIEW).node.need("bg/body");
	};

	let body = await openChooser();
	game.screen.type(body.need("choice/picker/num_editbox"), "300");
	await game.tap(body.need("buttons/btnConfirm"));
	// Both sides must agree: the row shows 300, and the server's army takes 300.
	expect([textOf(tab, value(8)), fighter()?.soldiers]).toEqual(["300", 300]);

	// The chooser closes on confirming, so its body has to be fetched again.
	body = await openChooser();
	await game.tap(body.need("choice/btnMax"));
	await game.tap(body.need("buttons/btnConfirm"));
	expect(textOf(tab, value(8))).toBe(String(fighter()?.maxSoldiers));
});
