/*
 * Checks what HttpRequest sends and how it fails, with small transports in place of the network.
 * They record the request, answer with an error status, wait for the abort signal or break off the
 * body.
 */
import { expect, test } from "vitest";
import { HandTime } from "#engine/HandTime";
import { HttpRequest } from "./HttpRequest";

test("parameters go out in the order in which they were set", async () => {
	const sent: string[] = [];
	const http = new HttpRequest(async (address, init) => {
		sent.push(`${init?.method ?? "GET"} ${address} ${init?.body ?? ""}`.trim());
		return Response.json({ status: 0 });
	});
	const params = { appid: "1", flag: "h5", time: 12, name: "关 羽&" };
	// Setting a name again keeps its first place, so flag still goes out second, with the new
	// value.
	params.flag = "release";

	await http.get("/list", params);
	await http.post("/login", params);

	const query = "appid=1&flag=release&time=12&name=%E5%85%B3+%E7%BE%BD%26";
	expect(sent).toEqual([`GET /list?${query}`, `POST /login ${query}`]);
});

test("a service that fails, or never answers, fails the request", async () => {
	const time = HandTime.take();
	const broken = new HttpRequest(async () => new Response("", { status: 502 }));
	const silent = new HttpRequest(
		(_, init) =>
			new Promise((_, reject) => {
				init?.signal?.addEventListener("abort", () => reject(new Error("cut")));
			}),
	);

	// The pattern is anchored at both ends, so an address or password in the message would fail
	// the test.
	await expect(broken.get("/list", { password: "secret" })).rejects.toThrow(
		/^The service answered 502$/,
	);
	// The expectation is attached before time moves, so the rejection finds a handler. 20 seconds
	// exceed the default patience of 15.
	const waiting = expect(silent.get("/list")).rejects.toThrow("cut");
	await time.live(20_000, 1000);
	await waiting;
});

test("an answer that is cut off fails otherwise than one that isn't JSON", async () => {
	const failure = (body: BodyInit) =>
		new HttpRequest(async () => new Response(body))
			.get("/receipt")
			.catch(({ name }: Error) => name);
	// The first chunk arrives, then the stream errors: reading the text rejects before any
	// parsing, and the TypeError comes through unchanged.
	const cut = new ReadableStream({
		start: (body) => body.enqueue(new TextEncoder().encode('{"status":')),
		pull: (body) => body.error(new TypeError("network error")),
	});
	expect(await failure(cut)).toBe("TypeError");
	expect(await failure("success")).toBe("SyntaxError");
});
