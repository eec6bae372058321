import { createHash, sign } from "node:crypto";
import type { Endpoint, Endpoints } from "./endpoints";

/** The sandbox's own; its public half stands in `.env.development`. */
const PRIVATE_KEY = Buffer.from(
	"MIGHAgEAMBMGByqGSM49AgEGCCqGSM49AwEHBG0wawIBAQQgbZprLIEtEqQz1iIr0mEXhJXC4ndAQZHOudsqxhfCYTuhRANCAARufjmaPoEdK1++HmPZSMPLVPyeDJkyrbJP/dvxKYHfJBHZz6/cc8RBAfmEykXc75bU3aiCvEm8xqI8CLyb48Za",
	"base64",
);

/** The files of the newest version, with their sizes. */
const FILES = new Map(
	Object.entries({
		"src/game.js": 190_000,
		"res/tables.bin": 120_000,
		"res/city.bin": 80_000,
		"res/battle.bin": 60_000,
		"res/sounds.bin": 40_000,
	}).map(([path, size]) => [path, Buffer.alloc(size, path)]),
);
const TROUBLED = "res/city.bin";
const MAINTENANCE =
	"各位主公：\n服务器正在停机维护，预计两小时后开放。\n维护期间无法登录，给您带来不便，敬请谅解。";

/**
 * The board and the updates of phone apps. An app's own manifest names how its
 * update is to go: "good"; "flaky", where one file fails every other time;
 * "forged", where one is not what the manifest says; anything else for none.
 */
export function updateEndpoints(): Endpoints {
	let requests = 0;
	const file = (kind: string): Endpoint => ({
		answer(_, { pathname }) {
			const path = pathname.split(`/${kind}/`)[1] ?? "";
			const isTroubled = path === TROUBLED;
			if (isTroubled && kind === "flaky" && requests++ % 2 === 0)
				return new Response("", { status: 503 });
			const isForged = isTroubled && kind === "forged";
			return new Response(isForged ? "forged" : FILES.get(path));
		},
	});
	const kinds = ["good", "flaky", "forged"];
	return {
		...Object.fromEntries(kinds.map((kind) => [`/${kind}/*`, file(kind)])),
		"/board": {
			answer: ({ version = "" }) =>
				version.startsWith("0.") ? { closed: true, text: MAINTENANCE } : {},
		},
		"/manifest": {
			answer: ({ name, kind = "" }, page) =>
				signManifest({
					name,
					version: kinds.includes(kind) ? "1.0.1" : "1.0.0",
					packageUrl: `${page.origin}/updates/${kind}/`,
					remoteManifestUrl: page.href,
					assets: Object.fromEntries([...FILES].map(assetOf)),
				}),
		},
	};
}

const assetOf = ([path, bytes]: [string, Buffer]) => [
	path,
	{
		size: bytes.length,
		sha256: createHash("sha256").update(bytes).digest("hex"),
	},
];

/** A manifest as it is published. */
export function signManifest(record: object) {
	const manifest = JSON.stringify(record);
	const signature = sign("sha256", Buffer.from(manifest), {
		key: PRIVATE_KEY,
		format: "der",
		type: "pkcs8",
		dsaEncoding: "ieee-p1363",
	});
	return { manifest, signature: signature.toString("base64") };
}
