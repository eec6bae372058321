import { clock } from "#engine/clock";
import { runtime } from "./runtime";

/** Parameters of a request, sent in the order in which they were first set. */
export type Params = Record<string, string | number>;

/** Sends a request as the platform's `fetch` does; tests put a service of their own in its place. */
export type Transport = (
	address: string,
	init?: RequestInit,
) => Promise<Response>;

const PATIENCE = 15_000;

/** Asks the services around the game over HTTP. A request that nobody answers fails, it never waits for ever. */
export class HttpRequest {
	constructor(
		public transport: Transport = (address, init) => fetch(address, init),
	) {}

	/** Parameters in the page's own address. */
	get pageParams(): Readonly<Record<string, string>> {
		return Object.fromEntries(new URLSearchParams(runtime.query));
	}

	get(address: string, params: Params = {}): Promise<unknown> {
		const query = encode(params).toString();
		const joint = address.includes("?") ? "&" : "?";
		return this.send(query ? address + joint + query : address, json);
	}

	post(address: string, params: Params = {}): Promise<unknown> {
		return this.send(address, json, { method: "POST", body: encode(params) });
	}

	/** Downloads a file as it is, within so many milliseconds. One of more than `most` bytes is refused. */
	bytes(
		address: string,
		{ most, patience }: { most: number; patience?: number },
	): Promise<Uint8Array> {
		return this.send(address, (answer) => bytes(answer, most), {}, patience);
	}

	private async send<T>(
		address: string,
		read: (response: Response) => Promise<T>,
		init?: RequestInit,
		patience = PATIENCE,
	): Promise<T> {
		const abort = new AbortController();
		const alarm = clock.afterAwake(patience, () => abort.abort());
		try {
			const signal = abort.signal;
			const response = await this.transport(address, { ...init, signal });
			// Neither the address nor its parameters enter the error: they carry credentials.
			if (!response.ok)
				throw new Error(`The service answered ${response.status}`);
			return await read(response);
		} finally {
			alarm.cancel();
		}
	}
}

export const http = new HttpRequest();

function encode(params: Params): URLSearchParams {
	return new URLSearchParams(
		Object.entries(params).map(([name, value]) => [name, String(value)]),
	);
}

async function json(response: Response): Promise<unknown> {
	// A line that is cut by then fails as itself.
	const text = await response.text();
	try {
		return JSON.parse(text);
	} catch {
		// The parser's own error would quote the answer, which may hold credentials.
		throw new SyntaxError("The service's answer cannot be read");
	}
}

async function bytes({ body }: Response, most: number): Promise<Uint8Array> {
	const file = new Uint8Array(most);
	let length = 0;
	const reader = body?.getReader();
	for (;;) {
		const { value } = (await reader?.read()) ?? {};
		if (!value) return file.slice(0, length);
		if (length + value.length > most) {
			void reader?.cancel();
			throw new RangeError(`The file has more than ${most} bytes`);
		}
		file.set(value, length);
		length += value.length;
	}
}
