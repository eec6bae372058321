import { withoutExtension } from "./withoutExtension";

/** "MapBg/FB171.swf" is "FB171". */
export const fileNameOf = (path: string): string =>
	withoutExtension(path.slice(path.lastIndexOf("/") + 1));
