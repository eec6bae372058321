import { vi } from "vitest";

// Test files share their worker, so that packages and fonts are loaded once. The
// project's own modules are evaluated anew for each file: no state gets across.
vi.resetModules();
vi.restoreAllMocks();
forgetSpies();

/** Vitest keeps every spy in a set for good, and with it all modules of the file that made it. */
function forgetSpies(): void {
	const { forEach } = Set.prototype;
	Set.prototype.forEach = Set.prototype.clear;
	vi.clearAllMocks();
	Set.prototype.forEach = forEach;
}
