import { mkdir } from "node:fs/promises";
import { openGame } from "../../e2e/openGame";
import { searchOf } from "./search";

const folder = ".shots";
/** Windows and rows have moved in by then. */
const MOVING_IN = 600;

/** Takes a picture of a view or a page of the gallery, and tells what is wrong with it. */
export default async function shot(words: string[]): Promise<void> {
	const port = process.env.PORT;
	const game = await openGame({
		path: searchOf(words),
		address: port ? `http://127.0.0.1:${port}/` : undefined,
	});
	const { page, faults } = game;
	try {
		const seen = await game.rest().then(
			async () => {
				await page.waitForTimeout(MOVING_IN);
				return page.evaluate<string[]>(
					`import("/tools/shot/audit.ts").then(({ audit }) => audit(__game.scene))`,
				);
			},
			(error: Error) => [`the scene does not come to rest: ${error.message}`],
		);
		const file = `${folder}/${words[0] ?? "start"}.png`;
		await mkdir(folder, { recursive: true });
		await page.screenshot({ path: file });
		console.log(file);
		for (const fault of [...faults, ...seen]) console.log(`  ${fault}`);
	} finally {
		await game.close();
	}
}
