/*
 * Registers part 1 of the view tests; awaited, since vitest collects only while the file loads.
 */
import { testViews } from "../tools/testViews";

await testViews(1);
