/*
 * Has testOpenings declare the tests for part 1 of the openings.
 */
import { testOpenings } from "../tools/testOpenings";

await testOpenings(1);
