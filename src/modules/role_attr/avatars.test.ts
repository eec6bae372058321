/*
 * Plays the avatar list and the avatar shop against a sandbox server, with a fresh game for each
 * test. The tests prepare the lord's state on the server or bend its answers, open a view, tap
 * cells and buttons, and then check cells, toasts and the server's own record. Several of them let
 * a new list arrive at an awkward moment, because the choice and the marks have to survive it.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { EventEnum } from "#core/enum/EventEnum";
import { GeneralAvatarTypeEnum } from "#core/enum/GeneralEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lord } from "#sandbox/server/features/lord";
import { lang } from "#static_data/lang";
import { TestGame } from "../../../tools/test/TestGame";
import { RoleAvatarGroupView } from "./RoleAvatarGroupView";
import { RoleAvatarItemView } from "./RoleAvatarItemView";

const FORMER_KING = 2;
/**
 * Listed among the bought avatars although no test buys it.
 */
const OWN_FACE = 10;
const SCHOLAR = 11;
const BOXED = 41;

let game: TestGame;
beforeEach(async () => {
	game = await TestGame.enter({ level: 60 });
});

const cellsOf = (view: SceneNode) => view.all(RoleAvatarItemView);
const tell = (view: SceneNode) =>
	cellsOf(view).map(({ imgType, ident }) => [imgType, ident]);
const cellOf = (view: SceneNode, ident: number) =>
	cellsOf(view).find((cell) => cell.ident === ident) as RoleAvatarItemView;

test("lists what the lord may wear, group by group", async () => {
	lord.of(game.role).bought.push(SCHOLAR);
	game.role.gain({ type: Kind.MAJESTY_HEAD, id: BOXED, num: 1 });
	// Kinds 1 and 2 are there to be filtered out: of the three only ONCE_A_KING brings an avatar
	// to the expected list.
	const portrait_type = [1, 2, GeneralAvatarTypeEnum.ONCE_A_KING];
	game.world.distort(P.S_2_C_MASTER_LOAD_HEAD_PORTRAIT, { portrait_type });
	const [plain, good] = [...app.role.general.generalList.values()];
	// The two qualities lie on either side of the bound: 2 is left out and 3 is listed.
	Object.assign(plain as object, { quality_type: 2 });
	Object.assign(good as object, { quality_type: 3 });
	const view = await game.open(V.ROLE_ATTR_AVATAR_VIEW);
	// The order is that of the groups. The collection adds nothing, as the lord has none here.
	expect(tell(view)).toEqual([
		[GeneralAvatarTypeEnum.INIT_GENERAL, app.role.initGeneralId],
		[GeneralAvatarTypeEnum.BUY_IMG, OWN_FACE],
		[GeneralAvatarTypeEnum.BUY_IMG, SCHOLAR],
		[GeneralAvatarTypeEnum.CHEST_IMG, BOXED],
		[GeneralAvatarTypeEnum.ONCE_A_KING, FORMER_KING],
		[GeneralAvatarTypeEnum.GREEN_GENERAL, good?.id],
	]);
});

test("lists nothing before it knows what the lord has earned", async () => {
	// Without this answer buildAll never runs, so the groups stay incomplete and nothing is drawn.
	game.world.withhold(P.S_2_C_MASTER_LOAD_HEAD_PORTRAIT);
	const view = await game.open(V.ROLE_ATTR_AVATAR_VIEW);
	expect(cellsOf(view)).toEqual([]);
});

test("the mark moves to another avatar when the server has taken it", async () => {
	lord.of(game.role).bought.push(SCHOLAR);
	const view = await game.open(V.ROLE_ATTR_AVATAR_VIEW);
	const confirm = () => game.tap(view.need("bg/btn_confirm"));
	// Nothing has been chosen yet, so this tap only brings the request to choose an avatar.
	await confirm();
	expect(game.toasts).toContain("请先选择头像");
	const worn = () => cellsOf(view).filter((cell) => cell.inUse);
	const [first] = worn();
	// The avatar already worn is chosen, which leads to the second warning and not to a message to
	// the server.
	await game.tap((first as RoleAvatarItemView).node);
	await confirm();
	expect(game.toasts).toContain("该头像正在使用中");
	await game.tap(cellOf(view, SCHOLAR).node);
	// At midnight the list comes anew.
	await game.skip(86_400_000);
	// The choice was made before the list was renewed, so this succeeds only if it outlasted the
	// new list.
	await confirm();
	expect(worn().map(({ ident }) => ident)).toEqual([SCHOLAR]);
	expect(lord.of(game.role).avatar).toEqual({
		type: GeneralAvatarTypeEnum.BUY_IMG,
		id: SCHOLAR,
	});
});

test("sells avatars by VIP level, each once", async () => {
	const gold = game.role.amount(Kind.GOLD);
	const view = await game.open(V.ROLE_ATTR_BUY_AVATAR_VIEW);
	const levels = view.all(RoleAvatarGroupView).map(({ level }) => level);
	expect(levels).toEqual([0, 1, 3, 5, 8, 10]);
	const buy = view.part("bg/btn_buy", PushButton);
	// The role's VIP level is below 1, so this avatar shows the refusal that comes before any
	// question about gold.
	const dear = cellsOf(view).find(({ vipLevel }) => vipLevel === 1);
	await game.tap((dear as RoleAvatarItemView).node);
	await game.tap(buy.node);
	expect(game.toasts).toContain("VIP1方可购买该头像");
	await game.tap(cellOf(view, SCHOLAR).node);
	// The list comes anew between the choice and the purchase.
	send(P.C_2_S_MASTER_LOAD_HEAD_PORTRAIT, {});
	await game.pass(100);
	await game.tap(buy.node);
	await game.confirm();
	// The price of this avatar is 50 gold, taken once.
	expect(game.role.amount(Kind.GOLD)).toBe(gold - 50);
	// Looked up again, because the renewed list has replaced the cell that was tapped.
	const bought = cellOf(view, SCHOLAR);
	expect(bought.found).toBe(true);
	expect(buy.interactable).toBe(false);
	// Choosing a bought avatar must not open the button again.
	await game.tap(bought.node);
	expect(buy.interactable).toBe(false);
});

test("tells a lord who can't pay for an avatar, and asks the server for none", async () => {
	// Gaining the negative of the whole amount leaves exactly 0 gold.
	game.role.gain({ type: Kind.GOLD, num: -game.role.amount(Kind.GOLD) });
	const view = await game.open(V.ROLE_ATTR_BUY_AVATAR_VIEW);
	await game.tap(cellOf(view, SCHOLAR).node);
	await game.tap(view.need("bg/btn_buy"));
	// Set up only after the buy button was tapped, so it watches what the confirmation sends.
	const sent = vi.spyOn(Connection.get(), "send");
	await game.confirm();
	expect(sent).not.toHaveBeenCalledWith(P.C_2_S_MASTER_IMG_BUY, {
		img_id: SCHOLAR,
	});
	// The whole list is compared, so a second toast would fail the test as well.
	expect(game.toasts).toEqual([lang("dialog.ancientCity.text67")]);
});

test("a list that comes during a fill is drawn when the fill ends", async () => {
	const view = await game.open(V.ROLE_ATTR_AVATAR_VIEW);
	const heads = app.staticData.majestyHead.getAvatarByType(
		GeneralAvatarTypeEnum.BUY_IMG,
	);
	// The first event starts a fill and the second arrives while it runs. The avatar looked for
	// comes only with the second, so it appears only if the stale list is drawn again afterwards.
	events.emit(EventEnum.UPDATE_MASTER_BOX_AVATAR, []);
	events.emit(EventEnum.UPDATE_MASTER_BUY_AVATAR, [...heads]);
	await game.pass(700);
	expect(cellOf(view, SCHOLAR)).toBeDefined();
});
