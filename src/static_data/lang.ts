import type { TextArgument } from "#utils/StringUtil";
import { StaticData } from "./StaticData";

/** The game's text of a key, its placeholders filled. */
export const lang = (key: string, ...values: readonly TextArgument[]): string =>
	StaticData.instance.localText.getLangByKey(key, ...values);

/** The game's text of a number. */
export const langById = (id: number | string): string =>
	StaticData.instance.localText.getLangById(id);
