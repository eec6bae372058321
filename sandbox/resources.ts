import { font } from "./content/fonts";
import { tables } from "./content/pack";
import { picture } from "./content/pictures";
import { sound } from "./content/sounds";

interface ServedFile {
	readonly body: Uint8Array;
	readonly type: string;
	/** Changes whenever the body may have changed. */
	readonly version?: string;
}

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
	const { body, type, version } = file;
	const headers = {
		"content-type": type,
		"cache-control": "no-cache",
		...(version && { etag: `"${version}"` }),
	};
	return version && request.headers.get("if-none-match") === headers.etag
		? new Response(null, { status: 304, headers })
		: new Response(Buffer.from(body), { headers });
}
