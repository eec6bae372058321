/*
 * Drives the recruit panel and the notice of new generals by taps in a test game, then checks the
 * nodes, the client's state in `app.role` and the role on the sandbox server. The tests share
 * `game`, which each assigns first, because `afterEach` compares its generals at the end. Two
 * tests raise `game.world.delay` to see how the panel copes with late replies.
 */
import { afterEach, expect, test } from "vitest";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { BoundList } from "#engine/BoundList";
import { EditBox } from "#engine/EditBox";
import type { SceneNode } from "#engine/SceneNode";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { offerGeneral } from "#sandbox/server/features/generals/changes";
import { memberOf } from "#sandbox/server/features/generals/roster";
import { VETERAN } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import {
	expectSameGenerals,
	selectGeneral,
	textOf,
} from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";
import { GeneralRecruitIdItem } from "./GeneralRecruitIdItem";

const [ZHOU_CANG, COMPANION, LIU_BEI, HUANG_ZHONG] = [5, 519, 2165, 2172];

let game: TestGame;

afterEach(() => expectSameGenerals(game));

/**
 * Reads the ids from the data of the list, in its order, and not from the drawn rows.
 */
const shown = (panel: SceneNode) =>
	panel
		.part("list", BoundList)
		.of(GeneralRecruitIdItem)
		.data.map(({ id }) => id);

test("previews and recruits a general, and a dismissed one waits again with his level", async () => {
	game = await TestGame.enter({ level: 8 });
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT);
	const panel = tab.need("body/nodeRecruit");
	const name = () => textOf(tab, "body/nodeGeneralInfo/listLayout/0/lbVal");
	const silver = app.role.money;
	// The tap is not awaited, so with this delay the preview is still on its way when another
	// general is selected. It must not overwrite the later choice.
	game.world.delay = 300;
	game.screen.tap(panel.need("list/content/listItem0"));
	await selectGeneral(game, tab, COMPANION);
	game.world.delay = 0;
	expect(name(), "the preview has come too late").not.toBe("周仓");
	// The row is still marked, and must answer again.
	await game.tap(panel.need("list/content/listItem0"));
	expect(name()).toBe("周仓");
	await game.tap(panel.need("btnRecruit"));
	// Recruiting takes 500 and empties the list, while the info panel stays on the same general.
	expect([silver - app.role.money, shown(panel), name()]).toEqual([
		500,
		[],
		"周仓",
	]);
	expect(memberOf(game.role, ZHOU_CANG)).toBeDefined();

	await selectGeneral(game, tab, COMPANION);
	await game.tap(panel.need("btnDismiss"));
	await game.confirm();
	expect(shown(panel)).toEqual([COMPANION]);
	expect(textOf(panel, "list/content/listItem0/level")).toBe("8级");
});

test("who has been recruited is off the list before his record comes", async () => {
	game = await TestGame.enter();
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT);
	const panel = tab.need("body/nodeRecruit");
	await game.tap(panel.need("list/content/listItem0"));
	// The list is checked after 2000, the general's record only after 4000 in all, so the row has
	// to go without waiting for the record.
	game.world.delay = 1500;
	game.screen.tap(panel.need("btnRecruit"));
	await game.pass(2000);
	expect(shown(panel)).toEqual([]);
	await game.pass(2000);
	game.world.delay = 0;
	expect(app.role.general.generalList.has(ZHOU_CANG)).toBe(true);
});

test("filters and searches; a new list has nobody selected", async () => {
	game = await TestGame.enter();
	const panel = (await game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT)).need(
		"body/nodeRecruit",
	);
	// Both are added on the server while the panel is open; the 200 that pass give the change time
	// to reach the list.
	for (const id of [LIU_BEI, HUANG_ZHONG]) offerGeneral(game.role, id);
	await game.pass(200);
	await game.tap(panel.need("list/content/listItem0"));
	const search = (text: string) => {
		panel.part("search", EditBox).text = text;
		return game.tap(panel.need("btnSearch"));
	};
	const toggle = async (group: string, index: number) => {
		// The filter button is tapped before and after the choice, so that each call finds the box
		// in the same state.
		await game.tap(panel.need("btnFilter"));
		await game.tap(
			panel.part(`filter/box/${group}`, ToggleGroup).toggles[index]
				?.node as SceneNode,
		);
		await game.tap(panel.need("btnFilter"));
	};
	await search("");
	// The search has replaced the list in which a row was tapped, so this tap must recruit nobody
	// and the general stays listed.
	await game.tap(panel.need("btnRecruit"));
	expect(shown(panel)).toContain(ZHOU_CANG);
	await search("liu ");
	expect(shown(panel)).toEqual([LIU_BEI]);
	await game.tap(panel.need("btnRecruit"));
	expect(game.toasts).toContain(lang("createAccount.notice.select"));
	// This quality fits the general found, as the empty search below shows. He drops out here only
	// because, with a filter set, the text is compared with the name alone.
	await toggle("qualities", 3);
	expect(shown(panel), "a filter leaves the spelling out").toEqual([]);
	await search("");
	expect(shown(panel)).toEqual([LIU_BEI]);
	await toggle("skills", 2);
	expect(shown(panel)).toEqual([]);
	// A second tap on the same toggle lifts the quality filter, which leaves the skill filter to
	// work alone.
	await toggle("qualities", 3);
	expect(shown(panel)).toContain(ZHOU_CANG);
	expect(shown(panel)).not.toContain(LIU_BEI);
});

test("keeps a general who wears something", async () => {
	game = await TestGame.enter(VETERAN);
	const tab = await game.openTab(MOUDLE_TYPE.MOUDLE_GENERAL_RECRUIT);
	// Nobody is tapped first, so the dismissal concerns the general selected on opening, and the
	// toast refuses it with his name.
	await game.tap(tab.need("body/nodeRecruit/btnDismiss"));
	expect(game.toasts).toContain(lang("child.hint.text5", "刘备"));
});

test("announces new generals one after the other", async () => {
	game = await TestGame.enter();
	app.role.general.generalIdsNewGot.push(LIU_BEI);
	// Looked up on each call, since the notice is closed and opened again between the checks.
	const notice = () => game.view(V.GENERAL_GOT_NEW_VIEW).node;
	await game.open(V.GENERAL_GOT_NEW_VIEW, ZHOU_CANG);
	await game.tap(notice().need("screen"));
	expect(textOf(notice(), "bg/name")).toBe("刘备");
	await game.tap(notice().need("screen"));
	expect(app.ui.getView(V.GENERAL_GOT_NEW_VIEW)).toBeUndefined();
});
