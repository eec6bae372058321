import type { Page } from "playwright-core";

declare global {
	/** Milliseconds for which the page has kept the processor busy. Waiting, also for other programs, doesn't count. */
	function processorTime(): Promise<number>;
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
}
