/** Tables name pictures with an extension; resources are asked for without one. */
export const withoutExtension = (file: string): string =>
	file.replace(/\.\w+$/, "");
