/*
 * Collects the views' texts with SANDBOX_QUIET at 0 and at 1, and expects them equal; modules are
 * reset in between, so the second import evaluates them anew.
 */
import { expect, it, onTestFinished, vi } from "vitest";
import { WINDOW } from "./tools/enterForGuard";

const LONGEST = 600_000;

it(
	`every ${WINDOW} shows the same where the server tells nothing unasked`,
	async () => {
		onTestFinished(() => void vi.unstubAllEnvs());
		const shown = [];
		for (const isQuiet of ["0", "1"]) {
			vi.stubEnv("SANDBOX_QUIET", isQuiet);
			vi.resetModules();
			const { textsOfViews } = await import("./tools/textsOfViews");
			shown.push(await textsOfViews({ arrives: true }));
		}
		expect(shown[1]).toEqual(shown[0]);
	},
	LONGEST,
);
