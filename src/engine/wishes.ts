import { tappedNode } from "./tap";

let isAgreed = false;

/** Runs what the player has tapped for, or agreed to, some time before. */
export function asWished(job: () => void): void {
	const before = isAgreed;
	isAgreed = true;
	try {
		job();
	} finally {
		isAgreed = before;
	}
}

/** Whether the player waits for what is sent now. */
export const isWished = (): boolean => isAgreed || tappedNode() !== null;
