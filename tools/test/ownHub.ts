import { afterAll, beforeAll } from "vitest";
import { app } from "#framework/app";
import { scheduler } from "#framework/scheduler";

/**
 * Test files share one program: what one of them replaces in the hub comes back
 * with its end, and the jobs that it began end with it.
 */
let before: Partial<typeof app> = {};
const jobs = new Set<string>();
const { registerUpdate } = scheduler;

beforeAll(() => {
	before = { ...app };
	scheduler.registerUpdate = (name, job) => {
		jobs.add(name);
		registerUpdate.call(scheduler, name, job);
	};
});

afterAll(() => {
	scheduler.registerUpdate = registerUpdate;
	for (const name of jobs) scheduler.unRegisterUpdate(name);
	// Where there was no screen or role yet, the test's own must not stay either.
	Object.assign(app, { ui: undefined, role: undefined }, before);
});
