/*
 * Drives the game from the choice of a server to the city while sockets, answers, tables or clocks
 * fail. Before each test a fresh game is entered, the city's prefab is replaced by an empty view,
 * and the connection is wrapped so that log-ins gather in a shared record. A test then sets the
 * disturbance, enters, lets simulated time pass, and compares the open views, often also the
 * record of log-ins. Simulated time moves only when a test passes it, so a disturbance can be
 * placed at an exact moment.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { FcmResult } from "#core/enum/FcmEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ViewBase } from "#core/view/ViewBase";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { account } from "#framework/Account";
import { app } from "#framework/app";
import { runtime } from "#framework/runtime";
import { Login } from "#login/Login";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { realName } from "#sandbox/server/features/realName";
import { loginOf } from "#sandbox/server/SandboxWorld";
import { Session } from "#sandbox/server/Session";
import { lang } from "#static_data/lang";
import { StaticData } from "#static_data/StaticData";
import { expectFault } from "../../../tools/test/faults";
import { TestGame } from "../../../tools/test/TestGame";

const { C_2_S_LOGIN, C_2_S_LOAD_CHAR_INFO } = P;
/**
 * The order matters: the list of open views comes out in this order, so an expectation has to name
 * its views alphabetically.
 */
const VIEWS = [
	"CHOOSE_ACCOUNT_VIEW",
	"FCM_VERIFY_VIEW",
	"LOADING_RES_UI",
	"MAIN_CITY_VIEW",
	"MAIN_VIEW",
	"MESSAGE_BOX_VIEW",
	"NEW_ROLE_VIEW",
] as const;
/** From a click on "enter" to the city, when all goes well. */
const ROAD = 1500;

/**
 * Has no content, because the tests only ask whether the city is open.
 */
class City extends ViewBase {}

let game: TestGame;
/** Log-ins and questions for the role's data that have reached the server, a list for each socket. */
let heard: number[][];

beforeEach(async () => {
	game = await TestGame.enter({ level: 30 });
	const { files } = game.screen;
	const load = files.prefab;
	// The original function is kept for the other views; only the city is answered without its
	// real prefab.
	files.prefab = async (id) => (id === V.MAIN_CITY_VIEW ? <City /> : load(id));
	app.login = new Login();
	account.logIn({ loginname: "tester" });
	// Must be empty before the entry under test. Tests that enter repeatedly either empty it again
	// or count across entries.
	heard = [];
	listen(Connection.get());
});

/**
 * Replaces the connection's own send, so what passes through another Connection object isn't
 * recorded.
 */
function listen(connection: Connection): void {
	const send = connection.send.bind(connection);
	connection.send = (id, values) => {
		// A log-in begins a new list even if the socket is closed, but its id is added only on a
		// connected one. So a good entry gives [[log-in, role data]], and a log-in sent into a
		// closed socket leaves an empty list. A question for role data before the first log-in has
		// no list and isn't recorded.
		if (id === C_2_S_LOGIN) heard.push([]);
		const counts = id === C_2_S_LOGIN || id === C_2_S_LOAD_CHAR_INFO;
		if (counts && connection.connected) heard.at(-1)?.push(id);
		return send(id, values);
	};
}

/**
 * Names instead of enum values, so a failed comparison can be read.
 */
const open = () => VIEWS.filter((name) => app.ui.getView(V[name]));

/**
 * The tables are marked as not loaded, because a second entry in the same test would otherwise
 * find them there and skip that part of the way.
 */
function enter(): void {
	StaticData.instance.isLoaded = false;
	app.server.entryServer({ id: "1", address: "sandbox", port: 1 });
}

/**
 * Takes the place of the server's guest lookup. The cut is put off with clock.soon, so the lookup
 * returns before the socket goes; the cast lets it fit the expected return type.
 */
const cutOff = () => {
	clock.soon(() => game.world.cut());
	return undefined as never;
};

const button = (name: string): SceneNode =>
	game.view(V.MESSAGE_BOX_VIEW).node.need(`bg/body/buttons/${name}`);

test("a socket that closes at any moment leads to the city all the same, with one log-in on each", async () => {
	const delay = 200;
	game.world.delay = delay;
	// The cut comes after 200, 250 and so on up to 750 ms, twelve moments that spread over several
	// trips of a message.
	for (let moment = 0; moment < 3 * delay; moment += delay / 4) {
		heard = [];
		enter();
		await game.world.time.live(delay + moment);
		game.world.cut();
		await game.pass(2 * ROAD);
		// The moment is part of the compared value, so that a failure tells at which one it
		// happened.
		expect([moment, ...open()]).toEqual([moment, "MAIN_CITY_VIEW"]);
		expect(heard.at(-1)).toEqual([C_2_S_LOGIN, C_2_S_LOAD_CHAR_INFO]);
		// The last socket must carry exactly the pair. Earlier ones may have been cut before
		// either message, but none may carry more than the two.
		for (const asked of heard) expect(asked.length).toBeLessThan(3);
	}
});

test("an app whose pictures don't come asks for them again when the player wants to, and takes those that come first", async () => {
	const asked: (() => void)[] = [];
	runtime.pose({
		kind: "native",
		os: "android",
		bundles: {
			// Each request stays open until the test calls its entry in the list, which makes the
			// order of the answers free to choose.
			load: (name) => new Promise((come) => asked.push(() => come({ name }))),
			forget: () => false,
		},
	});
	// Runs also when an expectation fails, so the posed Android runtime doesn't leak into later
	// tests.
	onTestFinished(() => runtime.pose());
	enter();
	await game.pass(16_000);
	expect(open()).toEqual(["LOADING_RES_UI", "MESSAGE_BOX_VIEW"]);
	await game.confirm();
	expect(asked).toHaveLength(2);
	// Entry 0 is the first request and entry 1 its repetition, which stays unanswered: the older
	// answer has to be enough. Entry 2 can only be a request made after that answer.
	for (const bundle of [0, 2]) {
		asked[bundle]?.();
		await game.pass(2 * ROAD);
	}
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);
});

test("a player who looks at another app for a minute comes back to his city", async () => {
	game.world.delay = 200;
	for (let moment = 0; moment < ROAD; moment += 150) {
		enter();
		await game.world.time.live(moment);
		// With frame doing nothing, time goes on but no frame is run, as for an app in the
		// background. It has to be restored before the last wait, in which the game catches up.
		const hidden = vi.spyOn(clock, "frame").mockReturnValue();
		await game.world.time.live(60_000, 1000);
		hidden.mockRestore();
		await game.pass(2 * ROAD);
		expect([moment, ...open()]).toEqual([moment, "MAIN_CITY_VIEW"]);
		expect(Connection.get().connected, `${moment} ms`).toBe(true);
	}
});

test("whoever waits reads all tips before one comes again, each time in another order", async () => {
	// Without the role's data the loading view stays open long enough to read the tips.
	game.world.withhold(P.S_2_C_CHAR_INFO);
	const first = lang("loading.tip.1");
	const followers = [];
	// These lie at the two ends of what Math.random can give, so a shuffle that uses it comes out
	// differently in the two rounds.
	for (const chance of [0, 0.99]) {
		const random = vi.spyOn(Math, "random").mockReturnValue(chance);
		enter();
		await game.pass(1000);
		random.mockRestore();
		const tips: string[] = [];
		while (tips.length < 8) {
			const { node } = game.view(V.LOADING_RES_UI);
			tips.push(node.part("a1344/hintLb", Label).text);
			await game.pass(5000);
		}
		expect(new Set(tips).size).toBe(8);
		// Compares which tip follows the first one, not where the round starts: the same circle
		// entered at another place would give the same follower. The remainder closes the circle,
		// so behind index 7 comes index 0.
		followers.push(tips[(tips.indexOf(first) + 1) % 8]);
		app.ui.hide(V.LOADING_RES_UI);
	}
	expect(followers[0]).not.toBe(followers[1]);
});

test("a new socket in place of a lost one is taken up once", async () => {
	enter();
	await game.pass(ROAD);
	// The spy is set after the first entry, so it counts only the socket that replaces the lost
	// one.
	const opened = vi.spyOn(app.login, "onConnectOpen");
	game.world.cut();
	await game.pass(2 * ROAD);
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);
	expect(opened).toHaveBeenCalledOnce();
});

test("a newcomer whose socket closes while he chooses a name begins anew", async () => {
	account.logIn({ loginname: "newcomer" });
	enter();
	await game.pass(ROAD);
	const before = game.view(V.NEW_ROLE_VIEW).node;
	game.world.cut();
	await game.pass(2 * ROAD);
	// The old view must be gone, not merely covered; its node is kept from before the cut to check
	// this.
	expect(before.isValid).toBe(false);
	expect(open()).toEqual(["LOADING_RES_UI", "NEW_ROLE_VIEW"]);
	// Two sockets with one log-in each, and no question for role data, since there is no role yet.
	expect(heard).toEqual([[C_2_S_LOGIN], [C_2_S_LOGIN]]);
	expect(app.role.isRelogin).toBe(true);

	// Has to be fetched anew, because the view from before the cut is no longer valid.
	const view = game.view(V.NEW_ROLE_VIEW);
	view.selectCountry("0");
	await game.pass(1000);
	await game.tap(view.node.need("country_show/bg/enter_game_btn"));
	await game.pass(ROAD);
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);
	expect(app.role.isRelogin).toBe(false);
});

test.each([3600, -3600])(
	"a device whose clock is %i seconds off logs in by the server's time, also when that is late",
	async (error) => {
		const cur_time = clock.serverUTCTime + error;
		// The server reports a fixed time that is an hour away from the device's, and the delay
		// makes this report arrive late.
		game.world.distort(P.S_2_C_KEEP_ALIVE, { cur_time, time_diff: 0 });
		game.world.delay = 500;
		const send = vi.spyOn(Connection.get(), "send");
		enter();
		await game.pass(4 * ROAD);
		// Keeps the difference from the server's time for log-ins and drops other messages. One
		// entry in the result therefore also means one log-in.
		const errors = send.mock.calls.flatMap(([id, values]) =>
			id === C_2_S_LOGIN ? Object(values).timestamp - cur_time : [],
		);
		// A precision of -0.5 allows a difference below 10^0.5 / 2, about 1.6 seconds. That leaves
		// room for the time that passes while the reported time stands still.
		expect(errors).toEqual([expect.closeTo(0, -0.5)]);
		expect(open()).toEqual(["MAIN_CITY_VIEW"]);
	},
);

test("a device whose clock is wrong logs in again when the server's time comes behind the first log-in", async () => {
	const cur_time = clock.serverUTCTime + 3600;
	const { world } = game;
	world.distort(P.S_2_C_KEEP_ALIVE, { cur_time, time_diff: 0 });
	const agree = world.distort(P.S_2_C_LOGIN_RESULT, {
		result: 1,
		is_new: 0,
		name: "",
	});
	world.delay = 3000;
	enter();
	// Goes in steps of 100 ms, so that agree() follows closely on the first log-in and a later one
	// meets the server's own answer.
	while (!heard.length) await game.pass(100);
	agree();
	await game.pass(6 * 3000);
	expect(heard).toHaveLength(2);
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);
});

test("a server that answers no heartbeat before the log-in is logged into all the same, and asked for its time behind that", async () => {
	const tellTime = game.world.withhold(P.S_2_C_KEEP_ALIVE);
	const { guest } = game.world;
	// Heartbeats are answered again only once the server looks up who logs in, so its time can't
	// be known before the log-in. The original is called with the world as its receiver, because
	// it was taken off the object.
	game.world.guest = (name) => {
		tellTime();
		return guest.call(game.world, name);
	};
	clock.serverUTCTime += 500;
	enter();
	await game.pass(3 * ROAD);
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);
	expect(Connection.get().keepAlive.isTimeKnown).toBe(true);
});

test("tables that don't come are asked for again, or the player goes back to the servers", async () => {
	const { load } = StaticData.instance;
	// Stays in force over the first retry, so the question has to come a second time; only then do
	// the tables load.
	StaticData.instance.load = () => Promise.reject(new Error("offline"));
	enter();
	await game.pass(10_000);
	expect(open()).toEqual(["LOADING_RES_UI", "MESSAGE_BOX_VIEW"]);
	await game.tap(button("btnConfirm"));
	await game.pass(10_000);
	expect(open()).toEqual(["LOADING_RES_UI", "MESSAGE_BOX_VIEW"]);
	StaticData.instance.load = load;
	await game.tap(button("btnConfirm"));
	await game.pass(ROAD);
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);

	StaticData.instance.load = () => Promise.reject(new Error("offline"));
	enter();
	await game.pass(10_000);
	await game.tap(button("btnCancel"));
	// Loading would work again from here on. That the servers' view still stays shows that
	// cancelling has ended the attempt.
	StaticData.instance.load = load;
	await game.pass(10_000);
	expectFault("loading the tables");
	expect(open()).toEqual(["MAIN_VIEW"]);
	expect(Connection.get().connected).toBe(false);
});

test("who has to tell his name does so before he sees the city", async () => {
	// Set on the server's side before the entry, so that the log-in already meets an unverified
	// player.
	realName.of(game.role).result = FcmResult.UN_VERIFY;
	account.logIn({ loginname: "tester", accountUniqueId: "7" });
	enter();
	await game.pass(ROAD);
	expect(open()).toEqual(["FCM_VERIFY_VIEW", "LOADING_RES_UI"]);
	const { node } = game.view(V.FCM_VERIFY_VIEW);
	game.screen.type(node.need("bg/form/row_name/name"), "赵云");
	game.screen.type(
		node.need("bg/form/row_idNumber/idNumber"),
		"11010119900307299X",
	);
	await game.tap(node.need("bg/form/btnConfirm"));
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);
});

test("who makes or chooses his role isn't disturbed by what the server sends with the log-in", async () => {
	game.world.game.createRole({ account: "two", name: "甲", country: 1 });
	game.world.game.createRole({ account: "two", name: "乙", country: 2 });
	const screens = { newcomer: "NEW_ROLE_VIEW", two: "CHOOSE_ACCOUNT_VIEW" };
	for (const [name, view] of Object.entries(screens)) {
		account.logIn({ loginname: name });
		enter();
		await game.pass(60_000);
		// Sorting gives the alphabetical order in which open views are listed. After a full minute
		// no message box may be among them: the player takes his time here, not the server.
		expect(open()).toEqual([view, "LOADING_RES_UI"].sort());
	}
	Connection.get().send(P.C_2_S_ENTER_GAME, { name: "乙" });
	await game.pass(ROAD);
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);
	// The two roles differ in country, so 2 proves that the chosen one has entered.
	expect(app.role.countryId).toBe(2);
});

test.each([
	["says nothing to a log-in", P.S_2_C_LOGIN_RESULT, 1],
	["keeps the role back", P.S_2_C_CHAR_INFO, 1],
	["drops every socket", undefined, 6],
] as const)(
	"a server that %s may be left for another one, and is not flooded with log-ins",
	async (_, message, logIns) => {
		// Withholding leaves the socket open but silent, which must not cause a second log-in.
		// Cutting at the lookup closes it each time, and then six log-ins within 40 seconds are
		// expected.
		if (message) game.world.withhold(message);
		else game.world.guest = cutOff;
		enter();
		await game.pass(40_000);
		expect(open()).toContain("MESSAGE_BOX_VIEW");
		expect(heard).toHaveLength(logIns);
		await game.tap(button("btnCancel"));
		await game.pass(40_000);
		expect(open()).toEqual(["MAIN_VIEW"]);
		// The same number as before cancelling: nothing goes on trying in the background.
		expect(heard).toHaveLength(logIns);
	},
);

test("a server that lets players queue lets them in, also while they are asked whether to wait", async () => {
	const answerAgain = game.world.withhold(P.S_2_C_LOGIN_RESULT);
	enter();
	await game.pass(20_000);
	await game.confirm();
	expect(open()).toEqual(["LOADING_RES_UI"]);
	await game.pass(20_000);
	expect(open()).toEqual(["LOADING_RES_UI", "MESSAGE_BOX_VIEW"]);
	// The question is open at this moment, and the late answer has to close it without a tap.
	answerAgain();
	game.role.send(P.S_2_C_LOGIN_RESULT, { result: 0, is_new: 1, name: "" });
	await game.pass(ROAD);
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);
	// Waiting on after the question sends no further log-in, which could cost the place in the
	// queue.
	expect(heard).toEqual([[C_2_S_LOGIN, C_2_S_LOAD_CHAR_INFO]]);
});

test("a server that says nothing during a log-in of 30 seconds lets the player in", async () => {
	const { world } = game;
	const { guest } = world;
	world.guest = (name) => {
		const end = clock.now + 30_000;
		// The delay shrinks as the end comes nearer: a message sent 10 seconds after the lookup
		// waits 20, and one sent after the end waits 0. So what is sent meanwhile arrives together
		// at the end.
		vi.spyOn(world, "delay", "get").mockImplementation(() =>
			Math.max(0, end - clock.now),
		);
		return guest.call(world, name);
	};
	enter();
	await game.pass(30_000 + 2 * ROAD);
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);
	expect(heard).toEqual([[C_2_S_LOGIN, C_2_S_LOAD_CHAR_INFO]]);
});

test("who has several roles but gets no list of them is led back to the servers", async () => {
	for (const name of ["甲", "乙"])
		game.world.game.createRole({ account: "two", name, country: 1 });
	game.world.withhold(P.S_2_C_ACCOUNT_MULTI_INFO);
	account.logIn({ loginname: "two" });
	enter();
	await game.pass(20_000);
	await game.tap(button("btnCancel"));
	expect(open()).toEqual(["MAIN_VIEW"]);
});

test("a role that plays is led back into the game however long its server hangs", async () => {
	enter();
	await game.pass(ROAD);
	const answerAgain = game.world.withhold(P.S_2_C_LOGIN_RESULT);
	game.world.cut();
	await game.pass(40_000);
	// One log-in from the entry and two since the cut.
	expect(heard).toHaveLength(3);
	answerAgain();
	await game.pass(30_000);
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);
});

test("a role that plays comes back also to a server that takes 20 seconds for each log-in", async () => {
	enter();
	await game.pass(ROAD);
	const answerAgain = game.world.withhold(P.S_2_C_LOGIN_RESULT);
	game.world.cut();
	let [logIns, waited] = [1, 0];
	// Counts the seconds without a new log-in and stops at 20, or at five log-ins. The result of 3
	// means that the second log-in was given up sooner, while the third was left waiting for 20
	// seconds.
	while (waited < 20 && logIns < 5) {
		await game.pass(1000);
		waited = heard.length > logIns ? 0 : waited + 1;
		logIns = heard.length;
	}
	answerAgain();
	game.role.send(P.S_2_C_LOGIN_RESULT, { result: 0, is_new: 1, name: "" });
	await game.pass(ROAD);
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);
	expect(logIns).toBe(3);
});

test("an account that logs in elsewhere is told so, and comes back only when the player wants to", async () => {
	enter();
	await game.pass(ROAD);
	// Has its own send, so its log-in doesn't appear in the record; the single entry expected
	// below is the player's own.
	const other = new Connection(game.world.dial, () => {});
	other.connect("sandbox");
	game.world.settle();
	other.send(C_2_S_LOGIN, loginOf("tester"));
	await game.pass(40_000);
	expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toBe(
		"您的账号已在别处登录。",
	);
	await game.tap(button("btnConfirm"));
	await game.pass(40_000);
	expect(open()).toEqual(["MAIN_VIEW"]);
	expect(heard).toHaveLength(1);
});

test.each([
	["btnConfirm", "MAIN_CITY_VIEW"],
	["btnCancel", "MAIN_VIEW"],
] as const)(
	"an account that two devices take from each other without a word is asked whether it stays: %s",
	async (answer, view) => {
		const { role, world } = game;
		const { pass } = world;
		// Swallows log-in results other than 0, so the device isn't told why it lost its socket.
		// Other messages pass as before.
		world.pass = (message) =>
			message.id === P.S_2_C_LOGIN_RESULT && Object(message.values).result
				? undefined
				: pass.call(world, message);
		let isAway = false;
		const playElsewhere = () => {
			if (isAway) return;
			// When the player takes the role back and this session is closed, the other device
			// returns 3 seconds later, until isAway is set.
			const close = () => clock.after(3000, playElsewhere);
			new Session(world, { send: () => {}, close }).play(role);
		};
		enter();
		await game.pass(60_000);
		playElsewhere();
		await game.pass(40_000);
		expect(open()).toEqual(["MAIN_CITY_VIEW", "MESSAGE_BOX_VIEW"]);
		expect(game.view(V.MESSAGE_BOX_VIEW).contentStr).toContain("其他设备");
		const logIns = heard.length;
		// The first log-in and three to win the role back; then the question comes, and while it
		// is open no more are sent.
		expect(logIns).toBe(4);
		await game.pass(60_000);
		expect(heard).toHaveLength(logIns);
		// The other device must stop before the answer, or staying would only start the struggle
		// again.
		isAway = true;
		await game.tap(button(answer));
		await game.pass(60_000);
		expect(open()).toEqual([view]);
	},
);

test("a server that stays away may be left for another one", async () => {
	enter();
	await game.pass(ROAD);
	game.world.isDown = true;
	game.world.cut();
	await game.pass(20_000);
	expect(open()).toEqual(["MAIN_CITY_VIEW", "MESSAGE_BOX_VIEW"]);
	await game.tap(button("btnCancel"));
	await game.pass(60_000);
	expect(open()).toEqual(["MAIN_VIEW"]);

	enter();
	await game.pass(ROAD);
	// The servers' view remains under the message, as this entry never got as far as a connection.
	expect(open()).toEqual(["MAIN_VIEW", "MESSAGE_BOX_VIEW"]);
	expect(game.view(V.MESSAGE_BOX_VIEW)).toMatchObject({
		contentStr: "登录服务器失败，请重新登录",
	});
	game.world.isDown = false;
	await game.tap(button("btnConfirm"));
	enter();
	await game.pass(ROAD);
	expect(open()).toEqual(["MAIN_CITY_VIEW"]);
});
