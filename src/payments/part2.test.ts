/*
 * Calls `testPayments` with 2 and awaits it while vitest collects.
 */
import { testPayments } from "../../tools/test/testPayments";

await testPayments(2);
