import { parentPort } from "node:worker_threads";
import type { Answer } from "../Workshop";
import { soundByName } from "./byName";
import { wav } from "./wav";

parentPort?.on("message", (name: string) => {
	const answer: Answer<Uint8Array> = { product: wav(soundByName(name)) };
	parentPort?.postMessage(answer);
});
