import { afterAll, beforeAll } from "vitest";
import { app } from "#framework/app";

/** Test files share one program: what one of them replaces in the hub comes back with its end. */
let before: Partial<typeof app> = {};

beforeAll(() => {
	before = { ...app };
});

afterAll(() => {
	// Where there was no screen or role yet, the test's own must not stay either.
	Object.assign(app, { ui: undefined, role: undefined }, before);
});
