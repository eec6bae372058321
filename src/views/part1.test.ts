/*
 * Hands 1 to testViews; the module has loaded only once that settles.
 */
import { testViews } from "../../tools/test/testViews";

await testViews(1);
