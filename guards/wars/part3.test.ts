/*
 * Registers every fourth war from index 2: by default wars 2 and 6 of nine.
 */
import { testWars } from "../tools/testWars";

testWars(3);
