/*
 * Plays an inheritance from choice to refund and tests the pieces it is made of. Each test starts
 * from a fresh game with the token view open, kept in game and view, and choose walks through the
 * chooser as a player would. The first test compares promise and result, the second feeds the
 * preview hand-made answers, and the third calls inheritRefund directly with the game's tables.
 */
import { beforeEach, expect, it } from "vitest";
import { GoodsItem } from "#core/common/GoodsItem";
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { needed } from "#core/view/samples";
import { DataScrollList } from "#engine/DataScrollList";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	type Development,
	INHERIT_TOKEN,
	inheritRefund,
} from "#rules/inheritRefund";
import { allot } from "#sandbox/server/features/estate/tavernPoints";
import { lineUp } from "#sandbox/server/features/generals/roster";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { expectSameBags } from "../../../../tools/test/bag";
import { expectSameGenerals } from "../../../../tools/test/generals";
import { TestGame } from "../../../../tools/test/TestGame";
import { freshGeneral, heirs, sources } from "./candidates";
import { refundTables } from "./RefundPreview";

let game: TestGame;
let view: SceneNode;
beforeEach(async () => {
	game = await TestGame.enter(ELDER);
	const token = [...app.role.equipment.itemList.values()].find(
		({ id }) => id === INHERIT_TOKEN,
	);
	view = (await game.open(V.USE_INHERIT_TOKEN_VIEW, needed(token))).need("bg");
});

const preview = () =>
	view.part("refund/list", RecyclingList).of(GoodsItem).data;
/**
 * An index into heirs(), which is also the order of the chooser's list, so it can go straight to
 * choose.
 */
const freeHeir = () =>
	heirs().findIndex(({ id }) => !app.staticData.general.hasGeneral(id));

async function choose(side: "source" | "heir", index: number): Promise<void> {
	await game.tap(view.need(`${side}/choose`));
	const chooser = game.view(V.INHERIT_CHOOSE_GENERAL_VIEW).node.need("bg");
	chooser.part("left/list", DataScrollList).scrollToItem(index);
	await game.tap(chooser.need(`left/list/content/listItem${index}`));
	await game.tap(chooser.need("buttons/btnConfirm"));
}

it("puts the heir in the source's place, and gives back what the preview showed", async () => {
	const [source, heir] = [
		needed(sources()[0]).id,
		needed(heirs()[freeHeir()]).id,
	];
	// Noted before the exchange, as the heir has to turn up in this very position.
	const place = lineUp(game.role).find(
		({ member }) => member.id === source,
	)?.pos;
	// Gives the source points that must not pass to the heir, whose tavern_add_leader is expected
	// to be 0 below.
	allot(game.role, source, { effectType: EFFECT_TYPE.LEADER, value: 3 });
	// One of two tokens stays.
	game.role.gain({ type: Kind.EQUIPMENT, id: INHERIT_TOKEN, num: 1 });
	await choose("source", 0);
	// The first heir is one whom the role has, so the tap is refused, and the view stays open for
	// another choice.
	await choose("heir", 0);
	await game.tap(view.need("inherit"));
	expect(game.toasts).toContain(lang("token.text3"));

	await choose("heir", freeHeir());
	// Read before confirming, as the view closes after the exchange.
	const shown = preview();
	const amounts = () =>
		shown.map(({ type, ident }) => game.role.amount(type, ident));
	const before = amounts();
	await game.tap(view.need("inherit"));
	await game.confirm();
	// An empty preview would make the next comparison pass without proving anything.
	expect(shown.length).toBeGreaterThan(10);
	expect(amounts().map((amount, i) => amount - (before[i] ?? 0))).toEqual(
		shown.map(({ num }) => num),
	);
	expect(
		lineUp(game.role).find(({ pos }) => pos === place)?.member,
	).toMatchObject({ id: heir, level: 1 });
	expect(app.role.general.getGeneralById(source)).toBeUndefined();
	expect(app.role.general.getGeneralById(heir)?.tavern_add_leader).toBe(0);
	expectSameBags(game);
	// His sworn brothers have lost their bond.
	expectSameGenerals(game);
});

it("counts neither an answer about another general nor a repeated one", async () => {
	const answer = async (general_id: number) => {
		const record = { general_id, lvl: 0, current_exp: 50 };
		game.world.distort(P.S_2_C_LOAD_REWARD_GENERAL_INFO, record);
		game.role.send(P.S_2_C_LOAD_REWARD_GENERAL_INFO, record);
		await game.pass(100);
		return preview().find(({ type }) => type === Kind.KAOSHANG)?.num;
	};
	// Keeps the server's own answer back before the choice sends the request, so that the inquiry
	// stays open for the ones made here.
	game.world.withhold(P.S_2_C_LOAD_REWARD_GENERAL_INFO);
	await choose("source", 0);
	await choose("heir", freeHeir());
	const [source = 0, other = 0] = sources().map(({ id }) => id);
	// Answered strictly in this order: the wrong general leaves the list empty, the right one
	// completes it with 5 for 50 exp, and the repeat changes nothing.
	expect([
		await answer(other),
		await answer(source),
		await answer(source),
	]).toEqual([undefined, 5, 5]);
});

it("works out each part of the refund", () => {
	const [ORANGE, HEIR, DRAWING] = [2017, 2026, 104];
	// Each row names one thing spent and one good that has to come back for it. A fourth transfer,
	// for example, lifts the coins from 1000 to 7000.
	for (const [spent, type, ident, num] of [
		[{ soldiers: { transfer_times: 3, soldier_id: [] } }, Kind.COIN, 0, 1000],
		[{ soldiers: { transfer_times: 4, soldier_id: [] } }, Kind.COIN, 0, 7000],
		[{ command: { lvl: 2, current_exp: 9 } }, Kind.KAOSHANG, 0, 16],
		[{ command: { lvl: 202, current_exp: 0 } }, Kind.IRON_VOUCHER, 0, 2],
		[{ weapon: { ex_rank: 1, ex_level: 2 } }, Kind.EW_STONE, 0, 10],
		[{ weapon: { ex_rank: 2, ex_level: 0 } }, Kind.EX_DRAWING, DRAWING, 2],
		[{ sealLevel: 10 }, Kind.SOULJADE, 0, 48],
		[{ sealLevel: 12 }, Kind.EW_STONE, 0, 744],
	] satisfies [Partial<Development>, number, number, number][]) {
		// spent comes last, so it replaces the empty defaults of its own part only.
		const development = {
			record: freshGeneral(ORANGE),
			soldiers: { transfer_times: 0, soldier_id: [] },
			command: { lvl: 0, current_exp: 0 },
			...spent,
		};
		expect(inheritRefund(development, HEIR, refundTables())).toContainEqual({
			type,
			ident,
			num,
		});
	}
});
