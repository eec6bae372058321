/*
 * Runs BundleMgr against a posed native host that records every address asked for and every cache
 * key dropped, so requests and their order can be checked without a network.
 */
import { afterEach, expect, test } from "vitest";
import { HandTime } from "#engine/HandTime";
import { runtime } from "#framework/runtime";
import { BundleMgr } from "./BundleMgr";

const REMOTE = "/vere5/resFile/master/resources/";

afterEach(() => runtime.pose());

/** An app whose first requests fail. */
function poseAsApp(failures = 0) {
	const asked: string[] = [];
	const dropped: string[] = [];
	runtime.pose({
		kind: "native",
		os: "android",
		bundles: {
			async load(address) {
				// push returns the new length, so with failures = 3 the requests 1 to 3 throw and
				// the fourth brings a bundle.
				if (asked.push(address) <= failures) throw new Error("offline");
				return { name: address.replace(REMOTE, ""), root: `${address}/` };
			},
			forget: (key) => dropped.push(key) > 0,
		},
	});
	return { asked, dropped };
}

test("an app drops cached configurations at its first start, and again around an update", async () => {
	const { dropped } = poseAsApp();
	const bundles = new BundleMgr();
	await bundles.loadEnterBundle();
	await bundles.loadEnterBundle();
	expect(dropped).toEqual(
		bundles.allBundles.map((name) => `${REMOTE}${name}/config.json`),
	);
	bundles.clearForRestart();
	await bundles.loadEnterBundle();
	// Three keys at the first start, three in clearForRestart and three at the start after it; the
	// second start added none.
	expect(dropped).toHaveLength(9);
});

test("an app asks for a bundle until it comes, and then takes its files from there", async () => {
	const time = HandTime.take();
	const { asked } = poseAsApp(3);
	const bundles = new BundleMgr();
	const loaded = bundles.loadOtherBundle();
	await time.live(100);
	expect(asked).toEqual([`${REMOTE}resBundle`, `${REMOTE}resBundle`]);
	// This passes the 500 ms pause: request 3 fails, 4 brings resBundle and 5 battleBundle.
	await time.live(500);
	await loaded;
	expect(bundles.rootOf("images/battle_bg/plain")).toBe(
		`${REMOTE}battleBundle/`,
	);
	expect(bundles.rootOf("ui/common/popup")).toBeUndefined();
});
