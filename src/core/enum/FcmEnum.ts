/** Real-name state of the account record; every state that asks for a check is VERIFY_FAIL or above it. */
export const FcmResult = {
	VERIFY_OK: 0,
	VERIFYING: 1,
	VERIFY_FAIL: 2,
	UN_VERIFY: 3,
	UNDER_AGE: 4,
} as const;
export type FcmResult = (typeof FcmResult)[keyof typeof FcmResult];

export const FcmVerifyMode = {
	NONE: 0,
	SDK: 1,
	GAME: 2,
} as const;
export type FcmVerifyMode = (typeof FcmVerifyMode)[keyof typeof FcmVerifyMode];
