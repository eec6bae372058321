import { constants, getPriority, setPriority } from "node:os";
import { slipsInTables } from "../check/tables";
import { writeResources } from "./writeResources";

/** Part of the build: fills the folder that it is given. */
export default async function resources([folder]: string[]): Promise<void> {
	if (!folder) throw new Error("Name the folder to fill.");
	const slips = slipsInTables();
	if (slips.length)
		throw new Error(["Your tables have slips:", ...slips].join("\n  "));
	// On a new machine painting takes minutes, in which others work too.
	setPriority(
		Math.max(getPriority(), constants.priority.PRIORITY_BELOW_NORMAL),
	);
	console.log(
		"Making pictures, sounds and tables; the first time takes minutes.",
	);
	await writeResources(folder);
	console.log("The folder is complete.");
}
