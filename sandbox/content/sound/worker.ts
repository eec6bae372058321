/*
 * Waits for names from the parent thread and answers with the finished MP3, or with an error text
 * if encoding fails.
 */
import { parentPort } from "node:worker_threads";
import type { Answer } from "../Workshop";
import { soundByName } from "./byName";
import { mp3 } from "./mp3";

parentPort?.on("message", async (name: string) => {
	const answer: Answer<Uint8Array> = await mp3(soundByName(name)).then(
		(product) => ({ product }),
		(error) => ({ error: `making the sound "${name}": ${error}` }),
	);
	parentPort?.postMessage(answer);
});
