/** The digits of what a player has written, without a fraction; Chinese keyboards also write wide ones. */
export const digitsOf = (text: string): string =>
	text.normalize("NFKC").replace(/\..*|\D/gs, "");
