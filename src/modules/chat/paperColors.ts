/** Colours that are made for dark ground, and what they become on the paper of a speech. */
const PAPER = [
	["#FFFFFF", "#4b6262"],
	["#33ccff", "#2e8aa8"],
	["#3ab683", "#1a724c"],
	["#feffaa", "#9c9e19"],
	["#e73f5e", "#c11e3c"],
	["#a750ff", "#8938da"],
	["#f0803c", "#bd6632"],
	["#ff9933", "#ce881a"],
	["#ff6600", "#c95c13"],
	["#ff6666", "#d33d3d"],
	["#cc9933", "#bb982f"],
	["#ffcc33", "#bb982f"],
	["#ffcc66", "#b29355"],
	["#0xffcc99", "#af8153"],
	["#FFFFCC", "#8938da"],
] as const;

/** A rich text in colours that can be read on paper. */
export const onPaper = (text: string): string =>
	PAPER.reduce((inked, [dark, paper]) => inked.replaceAll(dark, paper), text);
