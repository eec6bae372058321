import { MavoPath } from "#config/MavoPath";

/** The picture of a place on a map, as windows show it: twice as large. */
export const largePlace = (path: string): string =>
	path && MavoPath.PLACE + path.slice(path.lastIndexOf("/") + 1);
