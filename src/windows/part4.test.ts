/*
 * Runs the shared window tests with the number 4 and waits for them to finish.
 */
import { testWindows } from "../../tools/test/testWindows";

await testWindows(4);
