import type { Page } from "playwright-core";

declare global {
	/** Milliseconds for which the page has kept the processor busy. Waiting, also for other programs, doesn't count. */
	function processorTime(): Promise<number>;
	/** Megabytes of scripts and their data, after everything that nobody holds has been freed. */
	function heapSize(): Promise<number>;
}

/** Gives the page what only the browser can measure. */
export async function addMeters(page: Page): Promise<void> {
	const browser = await page.context().newCDPSession(page);
	await browser.send("Performance.enable", { timeDomain: "threadTicks" });
	await page.exposeFunction("processorTime", async () => {
		const { metrics } = await browser.send("Performance.getMetrics");
		const seconds = metrics.find(({ name }) => name === "TaskDuration")?.value;
		return (seconds ?? 0) * 1000;
	});
	await page.exposeFunction("heapSize", async () => {
		await browser.send("HeapProfiler.collectGarbage");
		const { usedSize } = await browser.send("Runtime.getHeapUsage");
		return usedSize / 1e6;
	});
}
