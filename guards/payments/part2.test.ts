/*
 * Has testPayments declare the tests for part 2 of the payments.
 */
import { testPayments } from "../tools/testPayments";

await testPayments(2);
