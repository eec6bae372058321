import { sha256 } from "@noble/hashes/sha2.js";
import { bytesToHex } from "@noble/hashes/utils.js";
import { settings } from "#config/settings";
import { fromBase64 } from "#utils/fromBase64";
import { isRecord } from "#utils/isRecord";
import { StringUtil } from "#utils/StringUtil";

/** One file of a version. */
export interface Asset {
	readonly size: number;
	/** In hexadecimal digits. */
	readonly sha256: string;
}

/** What a version of the app is made of. */
export interface Manifest {
	/** Names system and channel, so that no app takes the update of another. */
	readonly name: string;
	readonly version: string;
	/** The files lie below it, by their paths. */
	readonly packageUrl: string;
	/** Where the manifest of the newest version lies. */
	readonly remoteManifestUrl: string;
	readonly assets: Readonly<Record<string, Asset>>;
	/** Further folders to search; relative ones lie in the version's own. */
	readonly searchPaths?: readonly string[];
}

const VERSION = /^\d+(\.\d+)*$/;
const CURVE = { name: "ECDSA", namedCurve: "P-256", hash: "SHA-256" };

/** Below 0 when the second is newer. One with more parts is, even if they are 0. */
export function compareVersion(a: string, b: string): number {
	console.log(`版本对比: version A is ${a}, version B is ${b}`);
	const [ours, theirs] = [a.split("."), b.split(".")];
	for (const [i, part] of ours.entries()) {
		const difference = Number(part) - Number(theirs[i] ?? 0);
		if (difference) return difference;
	}
	return theirs.length > ours.length ? -1 : 0;
}

/** Whether a path can lead nowhere but down. */
export const isPlainPath = (path: string): boolean =>
	!path.includes("\\") && !path.split("/").includes("..");

/** Throws when the bytes are no manifest, or one whose files would lie outside its folder. */
export function readManifest(bytes: Uint8Array): Manifest {
	const read: unknown = JSON.parse(StringUtil.bytesToString(bytes));
	if (
		!isRecord(read) ||
		!VERSION.test(String(read.version)) ||
		!isRecord(read.assets) ||
		!Object.keys(read.assets).every(isPlainPath)
	)
		throw new Error("The manifest cannot be read");
	return read as unknown as Manifest;
}

/** A published manifest comes as a text with its signature. Throws unless the deployment's key proves it. */
export async function openSigned(envelope: unknown): Promise<Uint8Array> {
	const { manifest, signature } = isRecord(envelope) ? envelope : {};
	const bytes = Uint8Array.from(StringUtil.stringToBytes(String(manifest)));
	const key = await crypto.subtle.importKey(
		"spki",
		fromBase64(settings.keys.update),
		CURVE,
		false,
		["verify"],
	);
	const proof = fromBase64(String(signature));
	if (!(await crypto.subtle.verify(CURVE, key, proof, bytes)))
		throw new Error("The manifest's signature is wrong");
	return bytes;
}

export const isWhole = (bytes: Uint8Array, asset: Asset): boolean =>
	bytesToHex(sha256(bytes)) === asset.sha256;

/** Throws unless the address is one over TLS, or on this very machine. */
export function secure(address: string): string {
	const { protocol, hostname } = new URL(address);
	if (protocol !== "https:" && !["127.0.0.1", "localhost"].includes(hostname))
		throw new Error("Updates are downloaded over HTTPS only");
	return address;
}
