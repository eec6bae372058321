import { testStaleWindows } from "../tools/testStaleWindows";

await testStaleWindows(5);
