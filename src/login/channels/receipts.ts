import { localStore } from "#framework/LocalStore";

/** The role for which a purchase was made. */
export interface Payer {
	/** An `APPSTORE_LOGIN_TYPE`. */
	readonly kind: number;
	readonly server_id: string;
	readonly username: string;
	readonly login_name: string;
	readonly role_name: string;
}

/** The App Store's proof that money was taken. */
export interface Receipt {
	readonly proof: string;
	/** Empty where gold was bought. */
	readonly gift: string;
	/** Unknown when the App Store has reported the purchase while nobody was playing. */
	readonly payer?: Payer;
}

const KEY = "receipts";

/** The receipts that no service has confirmed yet. They are worth money, so they are stored like credentials. */
export const keptReceipts = (): Receipt[] =>
	JSON.parse(localStore.getSecret(KEY) || "[]");

/** Returns the receipt as it is kept: one that is reported again stays with its first payer. */
export function keepReceipt(receipt: Receipt): Receipt {
	const known = keptReceipts().find(({ proof }) => proof === receipt.proof);
	if (known?.payer) return known;
	store([...allBut(receipt), receipt]);
	return receipt;
}

export function forgetReceipt(receipt: Receipt): void {
	store(allBut(receipt));
}

const allBut = ({ proof }: Receipt) =>
	keptReceipts().filter((other) => other.proof !== proof);

function store(receipts: readonly Receipt[]): void {
	void localStore.setSecret(KEY, JSON.stringify(receipts));
}
