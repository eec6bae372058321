/*
 * Runs part 3 of the refusal tests; the top-level await keeps the module open until they are done.
 */
import { testRefusals } from "../../tools/test/testRefusals";

await testRefusals(3);
