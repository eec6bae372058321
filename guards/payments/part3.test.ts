/*
 * Has testPayments declare the tests for part 3 of the payments.
 */
import { testPayments } from "../tools/testPayments";

await testPayments(3);
