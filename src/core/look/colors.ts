/** Colours of texts. */
export const colors = {
	title: "#ffffcc",
	heading: "#f3d48c",
	body: "#eadbbe",
	quiet: "#ab977a",
	gain: "#7fe08a",
	shortage: "#ff7a66",
	link: "#6fc3ea",
	/** Words and numbers that a text marks as good or bad. */
	good: "#00ff6c",
	bad: "#ff667c",
	onGilt: "#43200d",
	onPatina: "#f6ead0",
	onPaper: "#2b1a14",
	onPainting: "#fff4d2",
} as const;

/** Tables and rules write colours as numbers, labels and rich text take texts. */
export const colorText = (color: number | string): string =>
	typeof color === "string" ? color : `#${color.toString(16).padStart(6, "0")}`;
