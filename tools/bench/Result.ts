/** What has been measured, in words. */
export interface Result {
	readonly isWell: boolean;
	readonly line: string;
}
