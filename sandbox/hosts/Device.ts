/** What the stand-ins need around them: the development page gives it, and so do tests. */
export interface Device {
	/** Scheme, host and port of the sandbox. */
	readonly origin: string;
	/** The ready account for which kits and hosts vouch. */
	account: string;
	/** Outlasts a restart of the game. */
	readonly storage: Pick<Storage, "getItem" | "setItem">;
	fetch(address: string, init?: RequestInit): Promise<Response>;
	/** Lets the player choose in a window of the kit or host; nothing when he cancels. */
	choose(
		title: string,
		choices: readonly string[],
	): Promise<number | undefined>;
	/** Shows a line of the kit or host. */
	tell(text: string): void;
	/** Puts a button of the host over the game, until the returned function is called. */
	place(text: string, box: Box, tapped: () => void): () => void;
	open(address: string): void;
	restart(): void;
}

export type Box = Readonly<Record<"left" | "top" | "width" | "height", number>>;

/** Who pays for what. */
export interface Bill {
	readonly name: string;
	readonly server: string;
	readonly yuan: number;
	readonly gift?: string | number;
}

/** Asks one of the sandbox's services. */
export async function ask<Answer>(
	device: Device,
	path: string,
	values: object,
): Promise<Answer> {
	const body = new URLSearchParams(
		Object.entries(values).map(([name, value]) => [name, String(value ?? "")]),
	);
	const address = device.origin + path;
	return (await device.fetch(address, { method: "POST", body })).json();
}

export const confirm = async (device: Device, title: string) =>
	(await device.choose(title, ["确认"])) !== undefined;

/** Reports a payment, as the server behind a kit or a page would. */
export const reportPaid = (device: Device, bill: Bill) =>
	ask(device, "/operator/outside/paid", bill);

/** Asks the player for the money; false when he cancels. */
export async function collect(device: Device, bill: Bill): Promise<boolean> {
	const isPaid = await confirm(device, `支付 ${bill.yuan} 元`);
	if (isPaid) await reportPaid(device, bill);
	return isPaid;
}
