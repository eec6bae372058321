/*
 * Checks that a path finds its bundle by its first two folders, then by its root, and otherwise
 * falls back to the built-in resources.
 */
import { expect, it } from "vitest";
import { getBundleName } from "./bundles";

// Case counts, so "item" misses "Item". "images/Item" has nothing after it, so its last part is
// taken as a file and the root decides.
it.each([
	["images/Item/a", "iconBundle"],
	["images/item/a", "resBundle"],
	["images/a", "resBundle"],
	["images/Item", "resBundle"],
	["images/battle_bg/zc001", "battleBundle"],
	["effect/battle/x/y", "battleBundle"],
	["effect/battle", "resBundle"],
	["enterEffect/a", "iconBundle"],
	["anim/module/push_gift/a", "resBundle"],
	["ui/common/a", "resources"],
	["a", "resources"],
])("finds %s in %s", (path, bundle) => {
	expect(getBundleName(path)).toBe(bundle);
});
