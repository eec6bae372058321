import { writeResources } from "./writeResources";

/** Part of the build: fills the folder that it is given. */
export default async function resources([folder]: string[]): Promise<void> {
	if (!folder) throw new Error("Name the folder to fill.");
	await writeResources(folder);
}
