import { testStaleWindows } from "../tools/testStaleWindows";

await testStaleWindows(4);
