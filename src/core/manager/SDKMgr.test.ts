/*
 * Checks what SDKMgr answers on iOS, on Android and in a browser, with the native bridge replaced
 * by a function that records its calls. Unless it is asked for the channel or told to fail, that
 * function returns the name of the called method, so an expected "getIDFA" shows which method was
 * reached. The tests share runtime and app.server, which are put back after each one.
 */
import { afterEach, expect, test } from "vitest";
import { ChannelEnum } from "#core/enum/ChannelEnum";
import { app } from "#framework/app";
import { type OperatingSystem, runtime } from "#framework/runtime";
import { expectFault } from "../../../tools/test/faults";
import { SDKMgr } from "./SDKMgr";

const { server } = app;
afterEach(() => {
	runtime.pose();
	app.server = server;
});

/** Poses as an app whose kits answer with the name of what was called. */
function install(os: OperatingSystem, channel: string, fail?: string) {
	const calls: string[][] = [];
	runtime.pose({
		kind: "native",
		os,
		call: (...call) => {
			calls.push(call);
			if (call[1] === fail) throw new Error("unknown method");
			// Without its first letter the pattern matches method names that end in Platform or
			// platform.
			return /latform$/.test(call[1]) ? channel : call[1];
		},
	});
	return { calls, sdk: new SDKMgr() };
}

test("each system is asked through its own kit, and the web answers for itself", () => {
	const { sdk, calls } = install("ios", ChannelEnum.DOVI_APPSTORE);
	expect(sdk.getIDFA()).toBe("getIDFA");
	expect(sdk.getServerFlag()).toBe("");
	sdk.sdkPay("order");
	expect(calls.at(-1)).toEqual(["SDKInterface", "pay:", "order"]);

	app.server = { config: { platform: ChannelEnum.PC } } as never;
	// The manager made under iOS stays in use, so its answers must follow the runtime of the
	// moment.
	runtime.pose({ kind: "browser", os: "other" });
	expect(sdk.getPlatform()).toBe(ChannelEnum.PC);
	expect(sdk.getServerFlag()).toBe("mavo");
	expect(sdk.getGameVersionName()).toBe("3.0.1.0");
	expect(sdk.sdkSubmitError("oops")).toBe(false);
});

test("Android's channel is asked for once, and its old name is understood", () => {
	const { sdk, calls } = install("android", "snor_vel");
	expect(sdk.getPlatform()).toBe(ChannelEnum.DOVI);
	expect(sdk.getPlatform()).toBe(ChannelEnum.DOVI);
	// The second answer has to come without another call to the kit.
	expect(calls).toHaveLength(1);
});

test("a method that an older app lacks gives nothing", () => {
	const { sdk } = install("android", "dovi", "getOaid");
	expect(sdk.getOaid()).toBe("");
	expectFault("getOaid");
	expect(sdk.getAndroidVersion()).toBe("getAndroidVersion");
});

test.each([
	[ChannelEnum.MAVO, { isFromSdk: false, isDovi: false, isUrlPay: true }],
	[ChannelEnum.SNORVELUC, { isFromSdk: true, isDovi: true, isUrlPay: false }],
	[ChannelEnum.TWJOLBRIX, { isFromSdk: true, isTW: true, isUrlPay: true }],
	[ChannelEnum.PC, { isFromSdk: false, isDovi: true, needPrivacy: true }],
	[ChannelEnum.MAVOXIAOMI, { isFromSdk: true, needPrivacyFirst: true }],
	[ChannelEnum.DOVI, { isFromSdk: false, needPrivacyFirst: false }],
])("the channel %s", (channel, expected) => {
	const { sdk } = install("android", channel);
	// A row lists just some of the methods; pairing each answer with its name shows in a failure
	// which one differed.
	for (const [question, answer] of Object.entries(expected))
		expect([question, sdk[question as "isDovi"]()]).toEqual([question, answer]);
});
