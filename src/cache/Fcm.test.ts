/*
 * Plays the name check through the real cache against a sandbox server, with a stub for the
 * screen. Every test starts from a fresh world and calls enter, which yields a role whose name is
 * unverified. Passing time then drives the periodic update, and settling lets answers arrive. The
 * stub gathers views and texts in one list, so the tests can compare what the player saw, in
 * order.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { Role } from "#cache/Role";
import { FcmResult, FcmVerifyMode } from "#core/enum/FcmEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { PATIENCE } from "#network/Requests";
import { realName } from "#sandbox/server/features/realName";
import { SandboxWorld } from "#sandbox/server/SandboxWorld";
import { arrive, quietUi } from "../../tools/test/arrive";

const { UN_VERIFY, UNDER_AGE, VERIFY_FAIL, VERIFY_OK } = FcmResult;
const GROWN_UP = "11010119900307299X";
const CHILD = "110101201903072995";

/**
 * Base64 may hold +, / and =, hence the percent-encoding on top; the cache undoes both in reverse
 * order.
 */
const encode = (text: string) =>
	encodeURIComponent(Buffer.from(text).toString("base64"));
/** What a launcher tells of the player. */
const LAUNCHED = {
	id_card_name: encode("诸葛亮"),
	id_card_number: encode(GROWN_UP),
};

let world: SandboxWorld;
let shown: unknown[];
/**
 * The one view that counts as open; an empty string means none.
 */
let open: string;

beforeEach(() => {
	world = new SandboxWorld();
	shown = [];
	open = "";
	account.logIn({ loginname: "tester", accountUniqueId: "7" });
	app.login = { launchParams: {} } as never;
	app.ui = quietUi({
		show: (view: string) => shown.push(view),
		showHyperText: (text: string) => shown.push(text),
		getView: (view: string) => (view === open ? {} : undefined),
	});
});

/** A player whose name the server doesn't know comes into the game. */
async function enter(): Promise<Role> {
	realName.of(world.enter()).result = UN_VERIFY;
	const role = await arrive(world);
	// Forgets what the arrival itself has shown.
	shown.length = 0;
	return role;
}

test("the game is covered within a second until the player has told who he is", async () => {
	const { fcm } = await enter();
	world.time.pass(2000, 100);
	expect(shown).toContain(V.FCM_VERIFY_VIEW);
	// While this view counts as open, the update doesn't show it again, so the list below holds
	// answers alone.
	open = V.FCM_VERIFY_VIEW;

	for (const [id, result, answer] of [
		[
			"110101199003072991",
			VERIFY_FAIL,
			"实名认证未通过，请核对姓名与身份证号码",
		],
		[CHILD, UNDER_AGE, "根据未成年人保护规定，该账号暂时无法进行游戏"],
		[GROWN_UP, VERIFY_OK, "实名认证成功"],
	] as const) {
		shown.length = 0;
		fcm.sendVerify("赵云", id, FcmVerifyMode.GAME);
		// The first check is still pending, so this call returns without sending.
		fcm.sendVerify("赵云", id, FcmVerifyMode.GAME);
		world.settle();
		expect([fcm.result, ...shown]).toEqual([result, answer]);
	}
	// The accepted name has ended the periodic update, so closing the view doesn't bring it back.
	open = "";
	shown.length = 0;
	world.time.pass(5000, 100);
	expect(shown).toEqual([]);
});

test("who gets no answer about his name may send it again, once he has read of that", async () => {
	const { fcm } = await enter();
	const send = vi.spyOn(Connection.get(), "send");
	world.withhold(P.S_2_C_EXTERNAL_ACCOUNT_NEW_FCM);
	// The waits add up: at 0 the check goes out, after 3000 it is still pending, and after
	// PATIENCE more it counts as unanswered and may be repeated.
	const tries = [0, 3000, PATIENCE].map((wait) => {
		world.time.pass(wait, 100);
		fcm.sendVerify("赵云", GROWN_UP, FcmVerifyMode.GAME);
		return send.mock.calls.filter(
			([id]) => id === P.C_2_S_EXTERNAL_ACCOUNT_NEW_FCM,
		).length;
	});
	expect(tries).toEqual([1, 1, 2]);
});

test("a launcher that tells nonsense counts as one that tells nothing", async () => {
	// A lone % makes decodeURIComponent throw, which the cache turns into an empty string.
	Object.assign(app.login.launchParams, {
		id_card_name: "诸葛亮",
		id_card_number: "%",
	});
	const { fcm } = await enter();
	world.time.pass(2000, 100);
	expect([fcm.toVerifyAuto(), shown[0]]).toEqual([false, V.FCM_VERIFY_VIEW]);
});

test("a launcher's name that the server doesn't take is sent once, and then the player is asked", async () => {
	open = V.LOADING_RES_UI;
	await enter();
	world.distort(P.S_2_C_EXTERNAL_ACCOUNT_NEW_FCM, {
		result: UN_VERIFY,
		addtimes: 0,
	});
	const send = vi.spyOn(Connection.get(), "send");
	Object.assign(app.login.launchParams, LAUNCHED);
	world.time.pass(5000, 100);
	open = "";
	world.time.pass(100);
	const sent = send.mock.calls.filter(
		([id]) => id === P.C_2_S_EXTERNAL_ACCOUNT_NEW_FCM,
	);
	// The text about the refusal comes first in the list, so only the last entry is compared.
	expect([sent.length, shown.at(-1)]).toEqual([1, V.FCM_VERIFY_VIEW]);
});

test("while the game is still loading nothing covers it, but a launcher's data are sent", async () => {
	open = V.LOADING_RES_UI;
	const { fcm } = await enter();
	world.time.pass(2000, 100);
	expect(shown).toEqual([]);

	Object.assign(app.login.launchParams, LAUNCHED);
	// Without static data the update stops before it tries the launcher's name.
	app.staticData.isLoaded = false;
	world.time.pass(100);
	expect(fcm.result).toBe(UN_VERIFY);
	app.staticData.isLoaded = true;
	world.time.pass(100);
	world.settle();
	expect([fcm.result, ...shown]).toEqual([VERIFY_OK, "实名认证成功"]);
});
