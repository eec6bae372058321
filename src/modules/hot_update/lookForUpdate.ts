/** Starts the update of a phone app, which ends in the log-in or in a restart. Pages never load its code. */
export async function lookForUpdate(): Promise<void> {
	const { HotUpdate } = await import("./HotUpdate");
	void HotUpdate.instance;
}
