/** What log-in and channels ask of the player's role. */
export interface PlayerRole {
	/** The connection was lost, and the same role comes back. */
	isRelogin: boolean;
	readonly level: number;
	readonly vipLevel: number;
	readonly gold: number;
	readonly fightForce: number;
	readonly accId: string | number | bigint;
	readonly accName: string;
	readonly charInfo?: { readonly accid: number | bigint } | null;
	readonly account?: {
		readonly acc_name: string;
		readonly create_time: number;
	} | null;
	readonly fcm: {
		sendVerify(name: string, idNumber: string, mode: number): void;
	};
	readonly crops: { readonly cropsId: number; getCropsName(): string };
	/** Makes all caches anew for another server. */
	resetVars(): void;
	/** Logs the same role in again on a socket that replaces a lost one. */
	reLogin(): void;
	clearFightLastRoleValue(): void;
}
