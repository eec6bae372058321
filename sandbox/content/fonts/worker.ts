import { readFile } from "node:fs/promises";
import { parentPort } from "node:worker_threads";
import { convert } from "fontverter";
import subsetFont from "subset-font";
import type { Answer } from "../Workshop";

export interface FontJob {
	/** Path of the whole font. */
	readonly source: string;
	readonly letters: string;
}

/** Unpacking a font takes longer than cutting it. */
const unpacked = new Map<string, Buffer>();

async function cut({ source, letters }: FontJob): Promise<Uint8Array> {
	const whole =
		unpacked.get(source) ?? (await convert(await readFile(source), "sfnt"));
	unpacked.set(source, whole);
	// Browsers refuse a font that has no character at all.
	return subsetFont(whole, ` ${letters}`, {
		targetFormat: "woff2",
		noHinting: true,
	});
}

parentPort?.on("message", async (job: FontJob) => {
	const answer: Answer<Uint8Array> = await cut(job).then(
		(product) => ({ product }),
		(error) => ({ error: `cutting ${job.source}: ${error}` }),
	);
	parentPort?.postMessage(answer);
});
