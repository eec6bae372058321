/*
 * Registers the wars whose index leaves 3 when divided by 4: by default 3 and 7.
 */
import { testWars } from "../tools/testWars";

testWars(4);
