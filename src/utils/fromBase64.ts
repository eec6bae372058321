/** The bytes of a Base64 text; throws when it is none. A "+" that nobody escaped in an address has arrived as a blank. */
export const fromBase64 = (text: string): Uint8Array<ArrayBuffer> =>
	Uint8Array.from(atob(text.replaceAll(" ", "+")), (byte) =>
		byte.charCodeAt(0),
	);
