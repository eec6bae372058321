import { offerRetry } from "#login/offerRetry";

const SLOW = "游戏资源尚未下载完成。您可以继续等待，或立即重试。";

/** Loads a set of bundles. Whoever waits long may have it loaded anew; what comes first counts. */
export function loadBundles(
	load: () => Promise<true>,
): readonly [loaded: Promise<void>, endWaiting: () => void] {
	let endWaiting = () => {};
	const loaded = new Promise((come) => {
		const ask = () => void load().then(come);
		endWaiting = offerRetry(ask, SLOW);
		ask();
	});
	return [loaded.then(endWaiting), endWaiting];
}
