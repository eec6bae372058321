import { vi } from "vitest";

// Test files share their worker, so that packages and fonts are loaded once. The
// project's own modules are evaluated anew for each file: no state gets across.
vi.resetModules();
