import { spawnSync } from "node:child_process";
import { accessSync, constants, existsSync } from "node:fs";
import { delimiter, join } from "node:path";

const onWindows = process.platform === "win32";
const names = [
	"chromium",
	"chromium-browser",
	"google-chrome",
	"google-chrome-stable",
	"chrome",
	"msedge",
].map((name) => (onWindows ? `${name}.exe` : name));

/** Where Windows and macOS keep theirs: neither is on PATH. */
const installed = onWindows
	? ["ProgramFiles", "ProgramFiles(x86)", "LOCALAPPDATA"].flatMap((root) =>
			[
				"Google/Chrome/Application/chrome",
				"Microsoft/Edge/Application/msedge",
			].map((program) => join(process.env[root] ?? "", `${program}.exe`)),
		)
	: ["Google Chrome", "Microsoft Edge"].map(
			(name) => `/Applications/${name}.app/Contents/MacOS/${name}`,
		);

/**
 * A browser that is there already: the one that `BROWSER_PATH` names, else a
 * Chromium on PATH or where the system keeps it, else the one that playwright
 * has downloaded.
 * @returns {Promise<string | undefined>}
 */
export async function findBrowser() {
	const named = process.env.BROWSER_PATH;
	if (named) {
		if (runs(named)) return named;
		throw new Error(`BROWSER_PATH names no browser that runs: ${named}`);
	}
	const folders = (process.env.PATH ?? "").split(delimiter).filter(Boolean);
	const onPath = folders.flatMap((folder) =>
		names.map((name) => join(folder, name)),
	);
	return [...onPath, ...installed].find(runs) ?? (await downloaded());
}

/**
 * Finds a browser for tests and pictures, or installs one.
 * @returns {Promise<string>}
 */
export async function needBrowser() {
	let path = await findBrowser();
	for (const install of [installDebianPackage, download]) {
		if (path) return path;
		install();
		path = await findBrowser();
	}
	if (path) return path;
	throw new Error(
		"The tests need a browser, and none could be installed. Install Chromium or Chrome, or let BROWSER_PATH name the program of one.",
	);
}

function installDebianPackage() {
	if (process.getuid?.() !== 0 || !existsSync("/usr/bin/apt-get")) return;
	console.log("Installing Debian's Chromium for the tests …");
	const env = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
	const install = ["install", "-y", "--no-install-recommends", "chromium"];
	for (const args of [["update"], install])
		spawnSync("apt-get", ["-qq", ...args], {
			env,
			stdio: ["ignore", "ignore", "inherit"],
		});
}

function download() {
	console.log("Downloading Chromium for the tests …");
	const cli = join("node_modules", "playwright-core", "cli.js");
	spawnSync(process.execPath, [cli, "install", "chromium"], {
		stdio: "inherit",
	});
}

async function downloaded() {
	const { chromium } = await import("playwright-core");
	const path = chromium.executablePath();
	return runs(path) ? path : undefined;
}

/**
 * Some systems have a program of the right name that only tells how to install the browser.
 * @param {string} path
 */
function runs(path) {
	try {
		accessSync(path, constants.X_OK);
	} catch {
		return false;
	}
	return onWindows || spawnSync(path, ["--version"]).status === 0;
}
