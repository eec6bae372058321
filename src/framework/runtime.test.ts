import { afterEach, expect, test } from "vitest";
import { runtime } from "./runtime";

// The runtime is shared, so a posed host must not outlast its test.
afterEach(() => runtime.pose());

test.each([
	["https://example.com/pay/1", true],
	["/operator/vere5/pay/appid/1", true],
	["javascript:alert(1)", false],
	["data:text/html,hi", false],
	["file:///etc/passwd", false],
	["http://", false],
])("the address %s is opened: %s", (address, opened) => {
	const pages: string[] = [];
	const open = (page: string) => void pages.push(page);
	runtime.pose({ kind: "browser", os: "other", open });
	runtime.openURL(address);
	expect(pages).toEqual(opened ? [address] : []);
});
