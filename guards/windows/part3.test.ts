/*
 * Registers part 3 of the window tests, holding up the file's loading until that has settled.
 */
import { testWindows } from "../tools/testWindows";

await testWindows(3);
