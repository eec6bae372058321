import { md5 as digest } from "@noble/hashes/legacy.js";
import { bytesToHex } from "@noble/hashes/utils.js";
import { StringUtil } from "./StringUtil";

/** MD5 of the text's UTF-8 bytes, as 32 lower-case hexadecimal digits. */
export function md5(text: string): string {
	return bytesToHex(digest(StringUtil.stringToBytes(text)));
}
