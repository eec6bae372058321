import { testStaleWindows } from "../tools/testStaleWindows";

await testStaleWindows(1);
