/*
 * Checks that a later save replaces the earlier one and that playing takes the callback out, so a
 * repeated or unknown key runs nothing.
 */
import { expect, it } from "vitest";
import { Triggers } from "./triggers";

it("runs the last callback of a key once, with its arguments", () => {
	const triggers = new Triggers();
	const runs: string[] = [];
	const note = (text: string, count: number) => runs.push(text + count);
	triggers.saveKey("reward", note, "old", 1);
	triggers.saveKey("reward", note, "new", 2);
	triggers.play("reward");
	triggers.play("reward");
	triggers.play("nothing");
	expect(runs).toEqual(["new2"]);
});
