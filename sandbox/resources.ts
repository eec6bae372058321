import { createHash } from "node:crypto";
import { gzipSync } from "node:zlib";
import { font } from "./content/fonts/fonts";
import { tables } from "./content/pack";
import { picture } from "./content/pictures";
import { sound } from "./content/sounds";

interface ServedFile {
	readonly body: Uint8Array;
	readonly type: string;
}

/** All other files are compressed already. */
const PLAIN = /^(text\/|application\/json)/;

/** Who makes the files of a resource folder; those of all other folders are pictures. */
const makers: Readonly<
	Record<string, (path: string) => Promise<ServedFile | undefined>>
> = {
	static_data: tables,
	font,
	sound,
};

/** Answers resource paths, "images/General/guan_yu.png" for example. */
export async function resources(
	request: Request,
	path: string,
): Promise<Response> {
	const folder = path.slice(0, path.indexOf("/")).toLowerCase();
	const file = await (makers[folder] ?? picture)(path);
	if (!file) return new Response("", { status: 404 });
	const { body, type } = file;
	const headers = {
		"content-type": type,
		"cache-control": "no-cache",
		// A page that the game shows in a frame has no origin of its own.
		"access-control-allow-origin": "*",
		etag: `"${createHash("md5").update(body).digest("hex")}"`,
	};
	if (request.headers.get("if-none-match") === headers.etag)
		return new Response(null, { status: 304, headers });
	const takesGzip = request.headers.get("accept-encoding")?.includes("gzip");
	return takesGzip && PLAIN.test(type)
		? new Response(gzipSync(body), {
				headers: { ...headers, "content-encoding": "gzip" },
			})
		: new Response(Buffer.from(body), { headers });
}

/** Answers the bundles of phone apps: "master/resources/iconBundle/images/…". Each has every file. */
export async function bundles(
	request: Request,
	path: string,
): Promise<Response> {
	const [, , name, ...folders] = path.split("/");
	const file = folders.join("/");
	return file === "config.json"
		? Response.json({ name })
		: resources(request, file);
}
