/*
 * Runs all the checks of the project side by side and prints a mark for each, with its faults
 * below. Some checks are functions of this folder, others start the type checker or the linter as
 * separate processes. Either way a check comes down to a list of lines, where an empty list means
 * success. Failures inside a check become lines as well, so one broken check can't hide the
 * results of the others.
 */
import { execFile } from "node:child_process";
import { promisify } from "node:util";
import { answersBookedByViews } from "./answers";
import { otherImportNames } from "./importNames";
import {
	endlessRequests,
	takenNumbers,
	unansweredRequests,
	undeclaredMessages,
} from "./messages";
import { unknownFiles } from "./pictures";
import { staleQuestions } from "./questions";
import { quietRefusals } from "./quietRefusals";
import { unnoticedRefusals } from "./results";
import { sandboxReachesPixi } from "./sandboxImports";
import { slipsInTables } from "./tables";
import { missingTexts, namelessGoods } from "./texts";
import { misplacedNames } from "./unusedNames";
import { missingViews } from "./views";

/** What is wrong, a line each; nothing when all is well. */
type Check = () => readonly string[] | Promise<readonly string[]>;

/**
 * The keys are the names printed in the report, in this order.
 */
const checks: Readonly<Record<string, Check>> = {
	types: () => program("node_modules/typescript/bin/tsc", "--pretty", "false"),
	"style, imports and cycles": () =>
		program(
			"node_modules/@biomejs/biome/bin/biome",
			"check",
			"--error-on-warnings",
		),
	views: missingViews,
	texts: () => [...missingTexts(), ...namelessGoods()],
	"an operator's tables": slipsInTables,
	messages: () => [
		...undeclaredMessages(),
		...endlessRequests(),
		...unansweredRequests(),
		...takenNumbers(),
	],
	"answers that change a cache": answersBookedByViews,
	"pictures and sounds": unknownFiles,
	questions: staleQuestions,
	refusals: quietRefusals,
	"results of requests": unnoticedRefusals,
	"unused names": misplacedNames,
	"names of imports": otherImportNames,
	"imports of the sandbox": sandboxReachesPixi,
};

export default async function check(): Promise<void> {
	// Results keep the order of `checks`, whichever ends first. Nothing rejects here, because
	// `faultsOf` turns errors into lines.
	const results = await Promise.all(
		Object.entries(checks).map(
			async ([name, run]) => [name, await faultsOf(run)] as const,
		),
	);
	for (const [name, faults] of results) {
		console.log(`${faults.length ? "✗" : "✓"} ${name}`);
		for (const fault of faults) console.log(`  ${fault}`);
		// Sets the exit code instead of leaving at once, so that the remaining results are still
		// printed.
		if (faults.length) process.exitCode = 1;
	}
}

/** A check that can't go on has a fault too; the others still tell theirs. */
async function faultsOf(run: Check): Promise<readonly string[]> {
	try {
		// The `await` is needed: without it, the rejection of an asynchronous check would slip
		// past this `catch`.
		return await run();
	} catch (error) {
		return [(error as Error).message];
	}
}

/** Runs a program of a package; its output counts only if it fails. */
async function program(...args: string[]): Promise<string[]> {
	try {
		// Uses the same Node that runs this code. The large buffer matters because a program that
		// writes more than `maxBuffer` is ended and counts as failed.
		await promisify(execFile)(process.execPath, args, { maxBuffer: 1e8 });
		return [];
	} catch (error) {
		// A rejected `execFile` carries the output of the program on its error.
		const { stdout = "", stderr = "" } = error as Record<
			"stdout" | "stderr",
			string
		>;
		// Even a failure without output gives one empty line, since "".split("\n") is [""], so the
		// check still counts as failed.
		return `${stdout}${stderr}`.trimEnd().split("\n");
	}
}
