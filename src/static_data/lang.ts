import { app } from "#framework/app";
import type { TextArgument } from "#utils/StringUtil";

/** The game's text of a key, its placeholders filled. */
export const lang = (key: string, ...values: readonly TextArgument[]): string =>
	app.staticData.localText.getLangByKey(key, ...values);

/** The game's text of a number, its placeholders filled. */
export const langById = (
	id: number | string,
	...values: readonly TextArgument[]
): string => app.staticData.localText.getLangById(id, ...values);
