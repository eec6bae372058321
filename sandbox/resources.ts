import { createHash } from "node:crypto";
import { readFile } from "node:fs/promises";
import { extname } from "node:path";
import { gzipSync } from "node:zlib";
import { ArtFolder, artFolder } from "./content/ArtFolder";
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
	// Without an operator's film the client tells the story in pictures.
	video: async () => undefined,
};

/** The file at a resource path, "images/General/guan_yu.png" for example. */
export async function resourceFile(
	path: string,
): Promise<ServedFile | undefined> {
	const folder = folderOf(path);
	const real = folder in REAL_TYPES && (await realFile(path));
	return real || (makers[folder] ?? picture)(path);
}

const folderOf = (path: string) =>
	path.slice(0, path.indexOf("/")).toLowerCase();

const art = new ArtFolder(artFolder);

/** Tables, fonts and films that an operator has laid into the art folder. Pictures and sounds look there themselves. */
const REAL_TYPES: Readonly<Record<string, string>> = {
	static_data: "application/json",
	font: "font/woff2",
	video: "video/mp4",
};

async function realFile(path: string): Promise<ServedFile | undefined> {
	const extension = extname(path);
	// Packed tables are joined with those that lie beside them.
	if (extension === ".gz") return undefined;
	const file = await art.find(
		path.slice(0, path.length - extension.length),
		(found) => found === extension.toLowerCase(),
	);
	if (!file) return undefined;
	const type =
		extension === ".json" ? "application/json" : REAL_TYPES[folderOf(path)];
	return { body: await readFile(file), type: type ?? "" };
}

/** Answers resource paths. */
export async function resources(
	request: Request,
	path: string,
): Promise<Response> {
	const file = await resourceFile(path);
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
