/**
 * Gives types to just those calls of two font packages that the worker makes.
 */
declare module "subset-font" {
	export default function subsetFont(
		font: Buffer,
		letters: string,
		options: { targetFormat: "woff2"; noHinting: boolean },
	): Promise<Buffer>;
}

declare module "fontverter" {
	export function convert(font: Buffer, format: "sfnt"): Promise<Buffer>;
}
