/*
 * Joins Node's server to handlers that speak the web's Request and Response. The router picks a
 * handler by the start of the path and tells its caller at once whether it has taken the request;
 * the answer follows later, and a handler's failure becomes a 500.
 */
import type { IncomingMessage, ServerResponse } from "node:http";
import { Readable } from "node:stream";
import { report } from "#engine/fault";

type Answer = (request: Request, path: string) => Promise<Response>;

/** Answers what is asked below certain folders; the longest that fits decides. */
export class Router {
	private readonly folders: readonly (readonly [string, Answer])[];

	constructor(routes: Readonly<Record<string, Answer>>) {
		// Longest first, because find takes the first match: with "/a/" and "/a/b/", the path
		// "/a/b/c" goes to "/a/b/".
		this.folders = Object.entries(routes).sort(
			([a], [b]) => b.length - a.length,
		);
	}

	/** False when nobody here answers such addresses. */
	route(incoming: IncomingMessage, response: ServerResponse): boolean {
		const url = new URL(incoming.url ?? "/", `http://${incoming.headers.host}`);
		const found = this.folders.find(([folder]) =>
			url.pathname.startsWith(folder),
		);
		if (!found) return false;
		const [folder, answer] = found;
		const path = decodeURI(url.pathname.slice(folder.length));
		answer(toRequest(url, incoming), path)
			.then((answered) => send(answered, response))
			.catch((error: unknown) => {
				report(`answering ${url.pathname}`, error);
				response.writeHead(500).end();
			});
		return true;
	}
}

function toRequest(url: URL, incoming: IncomingMessage): Request {
	const { method = "GET", headers } = incoming;
	// Request throws if a GET or HEAD has a body, and needs duplex "half" for one that is
	// streamed.
	const hasBody = method !== "GET" && method !== "HEAD";
	return new Request(url, {
		method,
		headers: Object.entries(headers).map(([name, value]) => [
			name,
			String(value),
		]),
		...(hasBody && {
			body: Readable.toWeb(incoming) as ReadableStream,
			duplex: "half",
		}),
	});
}

async function send(answer: Response, response: ServerResponse): Promise<void> {
	// Read in full before the head is written, so that a body that fails can still be answered
	// with a 500.
	const body = Buffer.from(await answer.arrayBuffer());
	response.writeHead(answer.status, [...answer.headers].flat());
	response.end(body);
}
