/*
 * Has testRefusals declare the tests for part 2 of the refusals.
 */
import { testRefusals } from "../tools/testRefusals";

await testRefusals(2);
