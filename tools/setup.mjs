// Every command of package.json comes through here, so that each works in a fresh clone.
// It runs before any package is there: Node's own modules only, and no TypeScript.
import { spawnSync } from "node:child_process";
import { readdirSync, readFileSync, rmSync } from "node:fs";
import { join } from "node:path";
import { fileURLToPath } from "node:url";

process.chdir(fileURLToPath(new URL("..", import.meta.url)));
const [command = "start", ...args] = process.argv.slice(2);

/** Where the tests are that go through the windows of every feature. */
const GUARDS = [
	"guards/payments",
	"guards/prefabs",
	"guards/refusals",
	"guards/openings",
	"guards/staleWindows",
	"guards/choices",
	"guards/closedButtons",
	"guards/emptyLists",
	"guards/firstAnswers",
	"guards/foreignAnswers",
	"guards/idleWindows",
	"guards/missingNumbers",
	"guards/quietServer",
];

/** @type {Record<string, () => void | Promise<void>>} */
const commands = {
	/** The game and its sandbox, in this process. */
	async start() {
		const { createServer } = await import("vite");
		const server = await createServer();
		await server.listen();
		server.printUrls();
		const [address] = server.resolvedUrls?.local ?? [];
		for (const name of ["veteran", "elder"])
			console.log(`  ➜  ${`${name}:`.padEnd(8)} ${address}?role=${name}`);
	},

	/** The tests that the arguments choose; for the name of a feature also what the guards find in its windows. */
	async test() {
		await bringBrowser();
		const [feature = "", ...others] = args;
		// Some have windows alone.
		const features = ["src/modules", "src/prefabs/modules"].flatMap((folder) =>
			readdirSync(folder),
		);
		if (others.length || !features.includes(feature)) {
			runTests(...args);
			if (features.includes(feature))
				console.log(
					`The guards were left out: only "npm test ${feature}" without more words runs them.`,
				);
			return;
		}
		runTests("--passWithNoTests", feature);
		process.env.FEATURE = feature;
		if (!process.exitCode)
			runTests(...GUARDS, "-t", `finds every node|modules/${feature}/`);
	},

	async shot() {
		await bringBrowser();
		await runTool();
	},

	async bench() {
		await bringBrowser();
		await runTool();
	},

	build: () => run("vite/bin/vite.js", "build", ...args),

	/** Builds the client for the sandbox and serves it there, as players would get it. */
	async play() {
		const { build, preview } = await import("vite");
		const options = {
			mode: "development",
			build: { outDir: ".sandbox/build" },
		};
		await build(options);
		const server = await preview(options);
		server.printUrls();
	},

	/** Forgets what has been played. A running sandbox would write it again. */
	async reset() {
		const port = process.env.PORT ?? 5173;
		const runs = await fetch(`http://127.0.0.1:${port}`).catch(() => undefined);
		if (runs) throw new Error("The game is running: stop it first.");
		for (const file of ["games", "accounts.json"])
			rmSync(join(process.env.SANDBOX_DIR ?? ".sandbox", file), {
				force: true,
				recursive: true,
			});
		console.log("The sandbox begins anew.");
	},
};

try {
	checkNode();
	installPackages();
	await (commands[command] ?? runTool)();
} catch (error) {
	console.error(error instanceof Error ? error.message : error);
	// A sandbox that has served the tool would keep the process alive.
	process.exit(1);
}

function checkNode() {
	const wanted = readJson("package.json").engines.node.replace(">=", "");
	const { node } = process.versions;
	if (node.localeCompare(wanted, "en", { numeric: true }) < 0)
		throw new Error(`Node ${wanted} or newer is needed; this is ${node}.`);
}

/** Installs what the lock file names, when something of it is missing or of another version. */
function installPackages() {
	const there = readJson("node_modules/.package-lock.json")?.packages;
	/** @type {[string, { version: string, optional?: boolean }][]} */
	const wanted = Object.entries(readJson("package-lock.json").packages);
	const complete = wanted.every(
		([path, { version, optional }]) =>
			!path || optional || there?.[path]?.version === version,
	);
	if (complete) return;
	console.log("Installing packages …");
	const how = there ? "install --no-save" : "ci";
	const { status } = spawnSync(`npm ${how} --no-audit --no-fund`, {
		shell: true,
		stdio: "inherit",
	});
	if (status !== 0) throw new Error("The packages could not be installed.");
}

/** Finds or installs the browser in which tests, pictures and measurements run. */
async function bringBrowser() {
	const { needBrowser } = await import("./browser.mjs");
	process.env.BROWSER_PATH = await needBrowser();
}

/** Runs one of the tools that are written in TypeScript: `tools/<command>/main.ts`. */
async function runTool() {
	const { runnerImport } = await import("vite");
	/** @type {{ module: { default(args: string[]): Promise<void> } }} */
	const { module } = await runnerImport(`./tools/${command}/main.ts`, {
		envPrefix: ["VITE_", "MAVO_"],
	});
	await module.default(args);
	process.exit();
}

/** @param {string[]} which */
function runTests(...which) {
	run("vitest/vitest.mjs", "run", ...which);
}

/**
 * Runs the program of a package and hands on how it ended.
 * @param {string} program
 * @param {string[]} rest
 */
function run(program, ...rest) {
	const path = join("node_modules", program);
	const { status } = spawnSync(process.execPath, [path, ...rest], {
		stdio: "inherit",
	});
	process.exitCode = status ?? 1;
}

/** @param {string} path */
function readJson(path) {
	try {
		return JSON.parse(readFileSync(path, "utf8"));
	} catch {
		return undefined;
	}
}
