import { md5 } from "#utils/md5";

export type Params = Readonly<Record<string, string>>;

/** What most questions are answered with; status 0 is success. */
export interface Answer {
	readonly status: number;
	readonly info: string;
	readonly data?: unknown;
}

/** The parameters that a client signs, in this order, and the key that ends the signed text. */
export type Signature = readonly [names: string, key: string];

export interface Endpoint {
	/** One of them must fit; without any, nothing is checked. */
	readonly signed?: readonly Signature[];
	/** What is no `Response` goes out as JSON. */
	answer(params: Params, page: URL): unknown;
}

/** By path. One that ends in "/*" takes whatever lies below. */
export type Endpoints = Readonly<Record<string, Endpoint>>;

export const done = (data?: unknown): Answer => ({ status: 0, info: "", data });
export const refuse = (info: string): Answer => ({ status: 1, info });

/** Some endpoints answer 1 for success and 0 for a refusal. */
export const inverted = (answer: Answer): Answer => ({
	...answer,
	status: answer.status ? 0 : 1,
});

export const isSigned = (params: Params, [names, key]: Signature): boolean =>
	params.sign ===
	md5(
		names
			.split(" ")
			.map((name) => params[name] ?? "")
			.join("") + key,
	);

/** Makes the endpoints of a service that signs with this key. */
export const signedWith =
	(key: string) =>
	(names: string, answer: Endpoint["answer"]): Endpoint => ({
		signed: [[names, key]],
		answer,
	});

export function html(body: string, status = 200): Response {
	const headers = { "content-type": "text/html; charset=utf-8" };
	return new Response(body, { status, headers });
}
