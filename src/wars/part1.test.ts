/*
 * Calls testWars with 1 and waits for no result.
 */
import { testWars } from "../../tools/test/testWars";

testWars(1);
