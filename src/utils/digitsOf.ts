/** The digits of what a player has written; Chinese keyboards also write wide ones. */
export const digitsOf = (text: string): string =>
	text.normalize("NFKC").replace(/\D/g, "");
