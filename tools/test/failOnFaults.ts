import { beforeEach, onTestFinished } from "vitest";
import { expectNoFaults } from "./faults";

// The game logs a fault and goes on, so a test would pass over it. The check is
// not in `afterEach`: a failure there would skip the test's own clean-up.
beforeEach(() => onTestFinished(expectNoFaults));
