/** Colours of the look. Two or more in a list: a gradient from top to bottom. */
export const ink = "#150c09";

/** Outlines of figures, buildings and landscapes. */
export const figureInk = "#24140f";

export const lacquer = {
	groove: "#0e0807",
	ground: ["#231714", "#1b1210", "#150e0c"],
	/** Lies over paintings behind texts. */
	shade: "#1b1210",
	panel: ["#35241c", "#271a15"],
	row: ["#33231b", "#291b16"],
} as const;

export const bronze = {
	quiet: "#5a4127",
	normal: "#9a7440",
	gilt: "#e2b962",
	pale: "#fbe9b4",
	rim: ["#f3d58c", "#a97c3f", "#6e4e2a", "#a97c3f"],
} as const;

/** What lamps and precious things shed. */
export const warmLight = "#ffe3a0";

export const cinnabar = {
	line: "#b53424",
	fill: ["#d2492f", "#a52f20", "#7c2018"],
} as const;

export const text = {
	title: "#ffffcc",
	body: "#eadbbe",
	quiet: "#ab977a",
	gilt: ["#fff4cf", "#eec777"],
} as const;

/** By quality 1 to 8. */
export const quality = [
	"#a4c7d9",
	"#48a5ed",
	"#3ab683",
	"#feffaa",
	"#e73f5e",
	"#a750ff",
	"#ff7f00",
	"#ffd84d",
] as const;

/** What things are made of: light, colour, dark. */
export const material = {
	steel: ["#ffffff", "#c3cfd3", "#6f8088"],
	gilt: ["#fff6cf", "#eebf5a", "#a8692a"],
	bronze: ["#f3e2b8", "#bd9152", "#6f4a26"],
	jade: ["#f0fff4", "#86d3ac", "#2f8062"],
	cinnabar: ["#ffe2cc", "#ea7552", "#a52c1d"],
	silk: ["#fffaea", "#ead7a8", "#ab8c56"],
	azure: ["#f0fbff", "#83c1de", "#2b6f95"],
	plum: ["#fbeaff", "#cc93e0", "#7b3f98"],
	straw: ["#fff7cf", "#e2bf5c", "#9b7425"],
	wood: ["#f3d9b2", "#b77f4b", "#6a4222"],
	ink: ["#a9bcc0", "#3d4c52", "#12191d"],
} as const;
export type Material = keyof typeof material;

/** Dyed cloth: colour, shade, light. */
export const cloth = {
	azure: ["#2f6788", "#1e4560", "#6fa6bf"],
	malachite: ["#3a7a63", "#235243", "#7fb796"],
	cinnabar: ["#b23a26", "#7a2218", "#e07a55"],
	ochre: ["#b98235", "#7f5520", "#e6bd72"],
	plum: ["#6b3d6e", "#452649", "#a57aa6"],
	ink: ["#4a4340", "#2c2725", "#857a73"],
	white: ["#e4dac4", "#b6a684", "#fbf5e6"],
	teal: ["#2f6d72", "#1d474c", "#73aeb0"],
} as const;
export type Cloth = keyof typeof cloth;

/** By country: nobody's, Shu, Wu, Wei. */
export const countryDyes = [
	cloth.ochre,
	cloth.malachite,
	cloth.cinnabar,
	cloth.azure,
] as const;
