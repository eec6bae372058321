/*
 * Follows a new name from the field to the server and on to what comes after it, and tests the
 * gift code window as well. The two ways onward, back to the log-in or into the same server, are
 * replaced before each test by functions that write a word into steps. The ask helper types and
 * confirms in either kind of form; game.confirm then answers the question about the price.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { EditBox } from "#engine/EditBox";
import { Group } from "#engine/Group";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Login } from "#login/Login";
import { Connection } from "#network/Connection";
import { TestGame } from "../../../tools/test/TestGame";
import { ChangeName } from "./ChangeName";

const BAD = "名字含有敏感词或不可用的字符，请重新输入";

let game: TestGame;
let steps: string[];
beforeEach(async () => {
	game = await TestGame.enter({ level: 150, name: "刘玄德" });
	steps = [];
	// The object inherits from Login without running its constructor, and its own gotoLogin hides
	// the inherited one.
	app.login = Object.assign(Object.create(Login.prototype) as Login, {
		gotoLogin: () => steps.push("log-in"),
	});
	app.server.entryServer = () => steps.push("server");
});
// Takes the recording function off the shared server object, so that it doesn't reach later tests.
afterEach(() => Reflect.deleteProperty(app.server, "entryServer"));

/**
 * The form inside another window has btn_sure, while the window of its own has buttons/btnConfirm;
 * the first is tried before the second is demanded.
 */
async function ask(form: SceneNode, name: string): Promise<void> {
	for (const field of form.all(EditBox)) field.text = name;
	await game.tap(form.find("btn_sure") ?? form.need("buttons/btnConfirm"));
}

test("proposes a name, takes a fit one, and leads back to the log-in", async () => {
	const view = await game.open(V.ROLE_CHANGE_NAME);
	const form = view.need("bg/body");
	expect(form.part("form/name", EditBox).text).not.toBe("");
	await ask(form, "关云长");
	await game.confirm();
	expect(game.role.name).toBe("关云长");
	expect(steps).toEqual(["log-in"]);
	expect(Connection.get().connected).toBe(false);
});

// Three spaces are an empty name once trimmed, and the star is a sign that names can't have. Both
// end in a toast before any question opens.
test.each([
	["   ", "名字不能为空"],
	["关★羽", BAD],
])("refuses %j without asking", async (name, reason) => {
	const view = await game.open(V.ROLE_CHANGE_NAME);
	await ask(view.need("bg/body"), name);
	expect(game.toasts).toEqual([reason]);
	expect(app.ui.getView(V.MESSAGE_BOX_VIEW)).toBeFalsy();
});

test("the same name, and one that costs too much, go no further than the question", async () => {
	const view = await game.open(V.ROLE_CHANGE_NAME);
	const form = view.need("bg/body");
	await ask(form, "刘玄德");
	await game.confirm();
	expect(game.toasts).toEqual(["新名字与当前名字相同"]);
	// With the free name used up, the price of 501 counts, and it is more gold than the role has.
	// The earlier toast may still be in the list, hence toContain below.
	Object.assign(app.role, { hasFreeChangeName: 1, modifyAccountNameCost: 501 });
	await ask(form, "关云长");
	await game.confirm();
	expect(game.toasts).toContain("元宝不足");
	expect(game.role.name).toBe("刘玄德");
});

test("the window that was put aside comes back with what was typed", async () => {
	const view = await game.open(V.ROLE_CHANGE_NAME);
	view.part("bg/body/form/name", EditBox).text = "关";
	// Cancelling hides the window and keeps it, so opening it again must not put a proposed name
	// over the typed one.
	await game.tap(view.need("bg/body/buttons/btnCancel"));
	expect(view.active).toBe(false);
	const again = await game.open(V.ROLE_CHANGE_NAME);
	expect([again.active, again.part("bg/body/form/name", EditBox).text]).toEqual(
		[true, "关"],
	);
});

test("the form inside another window enters the same server again", async () => {
	const form = game.screen.show(
		<ChangeName size={[400, 200]} y={260}>
			<EditBox name="name" size={[200, 40]} />
			<Button name="btn_sure" size={[90, 40]} y={-50} />
			<Button name="btn_cancel" size={[90, 40]} x={-100} y={-50} />
			<Button name="btn_rand_name" size={[90, 40]} x={100} y={-50} />
			<Group name="lb_tips" />
		</ChangeName>,
	);
	await game.pass(100);
	await ask(form, "<关羽>");
	expect(game.toasts).toEqual([BAD]);
	await ask(form, "关羽");
	await game.confirm();
	// This form goes on through the server alone; a "log-in" in the list would mean the other
	// window's way was taken.
	expect(steps).toEqual(["server"]);
});

test("a gift code brings its goods once, in their order", async () => {
	const gold = game.role.amount(Kind.GOLD);
	const view = await game.open(V.ROLE_ATTR_GIFT_BOX_VIEW);
	const told = vi.spyOn(app.ui, "showHyperText");
	// Four codes bring five messages: the first gives gold and silver, one line each. The second
	// is the same code in capitals, the third another code of the same kind, and the last is
	// empty.
	for (const code of ["sanguo", "SANGUO", "TAOYUAN", ""]) {
		view.part("bg/body/code", EditBox).text = code;
		await game.tap(view.need("bg/body/buttons/btnConfirm"));
		expect(view.part("bg/body/code", EditBox).text).toBe("");
	}
	expect(told.mock.calls.map(([text]) => text)).toEqual([
		expect.stringMatching(/^获得<img .*gold.*>元宝 x 100$/),
		expect.stringMatching(/^获得<img .*silver.*>银币 x 20000$/),
		"礼包码已被使用",
		"同类礼包码只能使用一次",
		"礼包码无效",
	]);
	told.mockRestore();
	// Just one of the four codes has paid, so the gold grows by 100 once.
	expect(game.role.amount(Kind.GOLD)).toBe(gold + 100);
});

test("a gift code of more bytes than its field holds is not sent", async () => {
	const view = await game.open(V.ROLE_ATTR_GIFT_BOX_VIEW);
	const field = view.part("bg/body/code", EditBox);
	// Seventeen characters of three bytes each in UTF-8 make 51 bytes, so a count of characters
	// would miss the excess.
	field.text = "礼".repeat(17);
	await game.tap(view.need("bg/body/buttons/btnConfirm"));
	// An answer would have emptied the field.
	expect([game.toasts, field.text.length]).toEqual([["礼包码无效"], 17]);
});
