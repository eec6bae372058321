import type { KnownRole } from "./AccountBook";

interface ReadyAccount {
	/** Always the same, so that pages which remember the account find it again in a new world. */
	readonly uid: string;
	readonly name: string;
	readonly password: string;
	/** By server id. */
	readonly roles: Readonly<Record<string, KnownRole>>;
	/** Further roles there, from which the player chooses at every log-in. */
	readonly others?: Readonly<Record<string, readonly KnownRole[]>>;
}

const veteran: KnownRole = {
	acc_id: "",
	role_name: "百战老将",
	level: 120,
	country_id: 1,
};

/** Accounts that are there from the start: one that begins a new life, one that has seen everything. */
export const readyAccounts: readonly ReadyAccount[] = [
	{ uid: "1", name: "player", password: "player", roles: {} },
	{
		uid: "2",
		name: "veteran",
		password: "veteran",
		roles: { "1": veteran, "3": veteran, "53": veteran },
		others: {
			"3": [{ ...veteran, role_name: "江东少主", level: 45, country_id: 2 }],
		},
	},
];
