import { createCipheriv } from "node:crypto";
import { settings } from "#config/settings";
import type { Params } from "./endpoints";

/** Sends the browser to the game with a sealed launch record, as the pages of channels do. */
export function launch(page: URL, record: object, more: Params = {}): Response {
	const cipher = createCipheriv("aes-256-ecb", settings.keys.launch, null);
	const sealed = [cipher.update(JSON.stringify(record)), cipher.final()];
	const content = Buffer.concat(sealed).toString("base64");
	// The empty platform overrides the one that the sandbox's bare page has.
	const query = new URLSearchParams({ ...more, platform: "", content });
	return Response.redirect(new URL(`/?${query}`, page));
}
