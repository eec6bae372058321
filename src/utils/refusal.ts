import { NO_TEXT } from "#static_data/LocalTextData";
import { lang } from "#static_data/lang";
import { warn } from "./ui";

export const REFUSED = "操作失败，请稍后再试";

/** Tells the player that the server has refused what he wanted; why, if its code has a text of that key. */
export function tellRefusal(key?: string): void {
	const reason = key ? lang(key) : NO_TEXT;
	warn(reason === NO_TEXT ? REFUSED : reason);
}
