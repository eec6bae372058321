/*
 * Tests the customer service view in a game whose HTTP transport is replaced by one that records
 * each body and answers with an empty response. The first test leads one clock through refused,
 * sent, too early and failed posts; the second opens the view under different platforms and looks
 * at its contact line.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { EditBox } from "#engine/EditBox";
import { app } from "#framework/app";
import { http } from "#framework/HttpRequest";
import { expectFault } from "../../../tools/test/faults";
import { TestGame } from "../../../tools/test/TestGame";

const PAUSE = 60_000;

let game: TestGame;
let posts: string[];
/**
 * Kept so that each test can give the shared http object its own transport back.
 */
const { transport } = http;

beforeEach(async () => {
	game = await TestGame.enter({ name: "刘备" });
	posts = [];
	http.transport = async (_address, init) => {
		posts.push(String(init?.body));
		return new Response("");
	};
});
afterEach(() => {
	http.transport = transport;
});

async function write(title: string, content: string, kind = 1) {
	const view = await game.open(V.CUSTOMERSERVICECIEW);
	await game.tap(view.need(`bg/kinds/kind${kind}`));
	view.part("bg/title_txt", EditBox).text = title;
	view.part("bg/content_txt", EditBox).text = content;
	await game.tap(view.need("bg/btn_send"));
}

test("posts what was written, once a minute, also after a failure", async () => {
	// Lets a minute pass first, so that the pause can't be the reason why the next two writes post
	// nothing.
	game.world.time.pass(PAUSE);
	// An empty title or an empty content is refused, while a single blank is enough, as the third
	// write shows.
	await write("", "x");
	await write(" ", "");
	expect(posts).toEqual([]);
	await write(" ", "闪退", 3);
	const { ident, host } = app.server;
	expect([...new URLSearchParams(posts[0])]).toEqual([
		["group", "3"],
		["serverid", ident],
		["rolename", "刘备"],
		["title", " "],
		["content", "闪退"],
		["domain", host],
		["mix_serverid", ""],
	]);
	expect(game.toasts.at(-1)).toBe("提交成功，客服会尽快处理");
	app.ui.hide(V.CUSTOMERSERVICECIEW);
	// 55 seconds are too few for a second post; the 5 seconds added below complete the minute.
	game.world.time.pass(PAUSE - 5000);
	await write("再问", "闪退");
	expect(posts.length).toBe(1);
	game.world.time.pass(5000);
	http.transport = () => Promise.reject(new Error("offline"));
	await write("再问", "闪退");
	expect(game.toasts.at(-1)).toBe("提交失败，请稍后再试");
	expectFault("offline");
});

test.each([
	[ChannelEnum.PC, true, true],
	[ChannelEnum.MAVOXIAOMI, true, false],
	[ChannelEnum.PLORN, false, true],
])("on %s: lines %s, their texts %s", async (platform, rows, texts) => {
	const before = app.server.platform;
	app.server.platform = platform;
	const view = await game.open(V.CUSTOMERSERVICECIEW);
	// Put back before the expectation, so that a failing case doesn't pass its platform on to the
	// next one.
	app.server.platform = before;
	const line = view.need("bg/contact1");
	expect([line.active, line.need("text").active]).toEqual([rows, texts]);
});
