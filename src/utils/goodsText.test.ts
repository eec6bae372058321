/*
 * Checks that the tag built by `goodsIcon` parses into exactly one piece of rich text.
 */
import { expect, test } from "vitest";
import { parseMarkup } from "#engine/richMarkup";
import { goodsIcon } from "./goodsText";

test("rich text accepts the icon of goods as the tables name it", () => {
	const icon = goodsIcon({ icon: "images/Item/gold_ingot.png" });
	expect(parseMarkup(icon, { color: "#ffffff" })).toHaveLength(1);
});
