/*
 * Builds drawings of weapons, and of the plans and papers of advisers, from path strings. Most
 * weapons hand a callback to a maker such as polearm, sabre, sword or slanted and get a Drawing
 * back; the callback paints what sets that weapon apart. Shapes are laid down in order, so a later
 * one covers an earlier one, and fittings often hide the root of a blade in this way. In these
 * callbacks x 0 is the axis of the weapon and a lower y lies nearer the tip, while the papers at
 * the end use a square of about 100 units.
 */
import type { Pen } from "../brush";
import {
	bow,
	crossbowWith,
	facets,
	pair,
	plainBlade,
	polearm,
	sabre,
	sword,
	tassel,
	warBow,
} from "./arms";
import {
	around,
	BARE,
	type Drawing,
	darkWood,
	disc,
	form,
	gold,
	iron,
	mark,
	paper,
	redSilk,
	slanted,
	THIN,
	type Tones,
	twice,
} from "./form";

/**
 * The first two tones are the same white, so a strip in these colours stands out from a blade
 * painted in the weapon's own tones.
 */
const polished: Tones = ["#ffffff", "#ffffff", "#c3cfd3"];

/** A small flag that flies from a shaft. */
const pennant = (pen: Pen, y: number, dye = redSilk) =>
	form(
		pen,
		`M2,${y} L37,${y + 3} L28,${y + 11} L36,${y + 21} L2,${y + 18}Z`,
		dye,
		THIN,
		() => mark(pen, `M6,${y + 4} L26,${y + 7} M6,${y + 14} L25,${y + 15}`, 1),
	);

/** Draws the same at both sides of a shaft. */
function onBothSides(pen: Pen, draw: () => void) {
	// Scaling x by -1 mirrors the drawing, so a point at 14,-36 lands at -14,-36 and the callback
	// describes the right half alone. Without the restore the mirror would still hold in the
	// second pass, and both halves would fall on the left.
	for (const side of [-1, 1]) {
		pen.save();
		pen.scale(side, 1);
		draw();
		pen.restore();
	}
}

/**
 * Only the start depends on y; the rest is relative. With y at -28 the collar is 14 wide there and
 * narrows to 10 wide at -20, still centred on the axis.
 */
const collar = (pen: Pen, y: number) =>
	form(pen, `M-7,${y} h14 l-2,8 h-10Z`, gold, THIN);

// Spears and lances

const leafBlade = (pen: Pen, tones: Tones) =>
	facets(
		pen,
		"M0,-78 C-8,-62 -11,-50 -8,-40 L-3,-26 L0,-26Z",
		"M0,-78 C8,-62 11,-50 8,-40 L3,-26 L0,-26Z",
		tones,
	);

/**
 * The flag comes first so that the blade and the gold collar lie over its edge at the shaft. The
 * blade ends at -22, inside the collar, which runs from -26 to -16.
 */
export const longLance = polearm((pen, tones, { dye }) => {
	pennant(pen, -18, dye);
	facets(
		pen,
		"M0,-80 L-6.5,-68 L-5,-22 L0,-22Z",
		"M0,-80 L6.5,-68 L5,-22 L0,-22Z",
		tones,
	);
	form(pen, "M-7,-26 h14 l-2,10 h-10Z", gold, THIN);
}, 1.02);

/**
 * The leaf blade ends at -26 and the collar spans -28 to -20, so the collar has to come last to
 * hide the joint. Moving either one means moving the other.
 */
export const flaggedSpear = polearm((pen, tones, { dye }) => {
	pennant(pen, -22, dye);
	leafBlade(pen, tones);
	collar(pen, -28);
}, 1.15);

export const spikedLance = polearm((pen, tones, { dye }) => {
	// Each pass makes a barb on both sides in one path. The barbs reach 21 units out, while their
	// roots, 6 to 8 units from the axis, are covered by the body painted next.
	for (const y of [-62, -50, -38, -26])
		form(
			pen,
			`M-6,${y - 4} L-21,${y - 7} L-8,${y + 5}Z M6,${y - 4} L21,${y - 7} L8,${y + 5}Z`,
			tones,
			THIN,
		);
	form(
		pen,
		"M0,-82 L-5,-70 C-12,-62 -12,-28 -6,-16 L6,-16 C12,-28 12,-62 5,-70Z",
		tones,
		{ edge: 2.4 },
		() => mark(pen, "M-12,-56 H12 M-12,-44 H12 M-12,-32 H12", 1.2),
	);
	tassel(pen, -10, dye);
}, 1.05);

export const hookedSpear = polearm((pen, tones, { dye }) => {
	// The hook starts only 2 units from the axis, between -38 and -26. The leaf blade is wider
	// than that there, so painting it afterwards makes the hook seem to grow from behind it.
	form(pen, "M2,-38 C16,-38 23,-46 21,-58 C33,-44 28,-22 2,-26Z", tones, THIN);
	leafBlade(pen, tones);
	tassel(pen, -22, dye);
}, 1.15);

export const wingedSpear = polearm((pen, tones, { dye }) => {
	// One wing is described, on the right; the mirrored pass supplies the other. Both come before
	// the leaf blade, which then covers their inner ends above -26.
	onBothSides(pen, () => {
		form(
			pen,
			"M3,-32 C14,-36 20,-48 18,-64 C30,-46 27,-30 20,-20 C16,-24 10,-25 3,-22Z",
			tones,
			THIN,
		);
	});
	leafBlade(pen, tones);
	tassel(pen, -18, dye);
}, 1.1);

/** Its blade grows out of a tiger's head. */
export const tigerSpear = polearm((pen, tones, { dye }) => {
	facets(
		pen,
		"M0,-84 C-12,-66 -14,-54 -9,-38 L0,-34Z",
		"M0,-84 C12,-66 14,-54 9,-38 L0,-34Z",
		tones,
	);
	tassel(pen, -8, dye);
	// The head is painted last. It starts between -42 and -38 while the blade runs down to -34,
	// and this overlap is what makes the steel seem to come out of the gold.
	form(
		pen,
		"M-14,-42 L-8,-38 C-3,-41 3,-41 8,-38 L14,-42 C16,-32 14,-18 7,-10 L-7,-10 C-14,-18 -16,-32 -14,-42Z",
		gold,
		{ edge: 1.6 },
		() => {
			mark(pen, "M-9,-29 L-3,-26 M9,-29 L3,-26 M-4,-15 L0,-18 L4,-15", 2.2);
			mark(pen, "M-4,-36 H4 M-3,-33 H3 M0,-38 V-31", 1);
		},
	);
}, 1.15);

export const needleSpear = polearm((pen, tones, { dye }) => {
	facets(pen, "M0,-86 L-5,-34 L0,-22Z", "M0,-86 L5,-34 L0,-22Z", tones);
	// This point starts at -88, two units beyond the blade's own tip at -86, so it caps the tip
	// and no darker point shows above it.
	form(pen, "M0,-88 L-2.6,-62 L2.6,-62Z", polished, THIN);
	for (const y of [-28, -20]) form(pen, `M-8,${y} h16 v5 h-16Z`, gold, THIN);
	tassel(pen, -10, dye);
}, 1.1);

/** A blade at each end of a short shaft. */
export const twinBladedSpear = slanted(
	(pen, tones, { dye, shaft = darkWood }) => {
		// The shaft is painted here, from -34 to 34, because this spear goes through slanted and
		// not polearm. It comes first, so the blades and the grip lie over it.
		form(pen, "M-3,-34 L3,-34 L3,34 L-3,34Z", shaft, THIN);
		for (const side of [1, -1]) {
			pen.save();
			pen.scale(1, side);
			// The shift must follow the flip, so that it is flipped as well. The tip at -78 then
			// lands at -66 on one end and 66 on the other; with the two calls swapped the second
			// tip would land at 90.
			pen.translate(0, 12);
			leafBlade(pen, tones);
			form(pen, "M-7,-28 h14 l-2,7 h-10Z", dye ?? redSilk, THIN);
			pen.restore();
		}
		// The grip is painted outside the loop, after both restores, so it appears once, in the
		// unflipped frame, at the middle of the shaft.
		form(pen, "M-4.5,-10 h9 v20 h-9Z", dye ?? redSilk, THIN);
		mark(pen, "M-4,-5 L4,-2 M-4,1 L4,4", 1.1);
	},
);

// Glaives

/** A crescent on a shaft: its outline, and what is on it. */
const glaive = (blade: string, added: Drawing, size = 0.86) =>
	polearm((pen, tones, details) => {
		// What is added gets the same tones and details as the glaive itself. The tassel and the
		// gold collar follow the blade, and the collar, from about -17 down to -3, hides the
		// blade's foot near -12.
		form(pen, blade, tones, { edge: 2.4 }, () => added(pen, tones, details));
		tassel(pen, -4, details.dye);
		form(pen, "M-8,-14 C-4,-18 5,-18 9,-14 L6,-3 L-6,-3Z", gold, THIN);
	}, size);

/**
 * The outline starts and ends at -5,-12. Several glaives share it and differ only in what they
 * add, so a change here alters each of them.
 */
const CRESCENT =
	"M-5,-12 L5,-12 C20,-20 27,-36 23,-54 C20,-66 10,-76 -6,-80 C-1,-70 -3,-62 -8,-56 C-12,-42 -10,-24 -5,-12Z";
/**
 * The outer curve repeats the numbers of the crescent from 23,-54 to -6,-80, then comes back a
 * little further in. If one of the two paths changes, the other must follow, or the bright strip
 * leaves the rim of the blade.
 */
const EDGE =
	"M4,-11 C20,-20 27,-36 23,-54 C20,-66 10,-76 -6,-80 C9,-70 16,-62 17,-52 C18,-38 13,-22 2,-14Z";
/**
 * The default strip fits the crescent alone. A blade with another outline has to pass a strip of
 * its own that follows its cutting edge.
 */
const bright = (pen: Pen, edge = EDGE) =>
	form(pen, edge, polished, { edge: 0, line: 1 });

export const ringedGlaive: Drawing = (pen, tones, details) => {
	glaive(CRESCENT, () => bright(pen))(pen, tones, details);
	// The rings are a second drawing laid over the finished glaive. Slanted is not given the
	// glaive's size of 0.86, so these places are set apart from the blade's outline and do not
	// follow it when it changes.
	slanted(() => {
		for (const [x, y] of [
			[-7, -50],
			[-9.5, -38],
			[-9, -26],
			[-7, -14],
		] as const) {
			// The same circle is stroked twice, dark at 3.6 and then gold at 1.9, which leaves a
			// dark rim of 0.85 on both sides of the gold. The reverse order would bury the gold.
			mark(pen, disc(x, y, 3.6), 3.6, "#24140f");
			mark(pen, disc(x, y, 3.6), 1.9, gold[1]);
		}
	})(pen, tones, details);
};

export const waveGlaive = glaive(CRESCENT, (pen, tones) => {
	bright(pen);
	// The waves come after the bright edge so that they stay visible where they cross it. Each
	// starts at x -12, and its relative curves add 5 and then 12, so it ends at 5.
	for (const y of [-24, -36, -48, -60])
		mark(pen, `M-12,${y} c5,-7 8,1 5,2 c6,0 7,-6 12,-4`, 2, tones[2]);
});

/**
 * This blade reaches up to -92, where the crescent stops at -80. The strip for its edge therefore
 * repeats the front curve from 4,-12 to 2,-92 in place of the default.
 */
export const browGlaive = glaive(
	"M-4,-12 L4,-12 C12,-30 14,-52 2,-92 C-4,-84 -10,-76 -10,-66 C-10,-46 -8,-28 -4,-12Z",
	(pen) =>
		bright(pen, "M4,-12 C12,-30 14,-52 2,-92 C4,-70 8,-50 6,-34 L1,-14Z"),
	0.98,
);

/** As broad as a door, with teeth on its back. */
export const broadGlaive = glaive(
	"M-5,-12 L6,-12 C22,-18 26,-30 26,-46 L18,-76 L-2,-72 L-10,-66 L-6,-60 L-13,-54 L-7,-48 L-14,-42 L-8,-36 L-13,-30 L-7,-24Z",
	(pen) =>
		bright(
			pen,
			"M5,-12 C22,-18 26,-30 26,-46 L18,-76 L13,-75 L19,-46 C19,-32 14,-22 2,-14Z",
		),
);

/** Slim, with a hook at its back. */
export const hookGlaive = glaive(
	"M-4,-12 L5,-12 C18,-26 20,-52 6,-88 C4,-80 0,-74 -4,-71 L-18,-80 L-17,-62 L-8,-54 C-10,-38 -9,-24 -4,-12Z",
	(pen) =>
		bright(pen, "M4,-12 C18,-26 20,-52 6,-88 C8,-66 12,-46 7,-30 L1,-14Z"),
);

export const tigerGlaive = glaive(CRESCENT, (pen, tones) => {
	bright(pen);
	// The stripes of a tiger
	mark(
		pen,
		"M-14,-22 L4,-26 M-14,-32 L8,-38 M-14,-42 L6,-50 M-12,-52 L4,-62 M-8,-64 L4,-70",
		3,
		tones[2],
	);
});

export const manedGlaive: Drawing = (pen, tones, details) => {
	// The mane needs a colour of its own here, so a missing dye becomes red silk. The glaive below
	// still receives the details untouched.
	const { dye = redSilk } = details;
	// The mane is painted before the glaive, so the weapon lies over its root near the axis and
	// the hair streams out behind, as far as x -40.
	slanted(() =>
		form(
			pen,
			"M-6,-8 C-26,-14 -30,2 -40,4 C-30,8 -32,14 -38,20 C-26,20 -24,26 -26,32 C-14,26 -4,14 4,2Z",
			dye,
			{ edge: 1.4 },
			() =>
				mark(pen, "M-6,-2 C-18,-2 -26,6 -34,6 M-4,2 C-14,6 -22,14 -32,18", 1.1),
		),
	)(pen, tones, details);
	glaive(CRESCENT, () => bright(pen))(pen, tones, details);
};

// Sabres

export const ringedSabre = sabre((pen, tones) => {
	form(
		pen,
		"M-7,24 L-12,-50 C-4,-58 6,-65 14,-69 C19,-40 14,-6 8,24Z",
		tones,
		{ edge: 2 },
		() => bright(pen, "M14,-69 C19,-40 14,-6 8,24 L3,24 C9,-6 14,-40 9,-66Z"),
	);
	// The rings step down the back and lean in with it: the first is centred at -12.5,-42 and the
	// fifth at -8.1,10. The shift of 1.1 for each step keeps them on the slanting back.
	for (let i = 0; i < 5; i++) {
		const at = disc(-12.5 + i * 1.1, -42 + i * 13, 4);
		mark(pen, at, 3.8, "#24140f");
		mark(pen, at, 2, gold[1]);
	}
});

export const curvedSabre = sabre((pen, tones) =>
	form(
		pen,
		"M-4,24 C-16,-8 -14,-46 12,-72 C7,-46 -2,-12 6,24Z",
		tones,
		{ edge: 2 },
		() => mark(pen, "M-6,-4 C-10,-30 -4,-50 6,-62", 1.6, "#ffffffcc"),
	),
);

/** Square at its end, with an ingot inlaid. */
export const ingotSabre = sabre((pen, tones) => {
	// The bright strip shares the corners 13,-68 and 10,24 with the blade, so both paths have to
	// be changed together. The gold inlay comes later and stays on top.
	form(pen, "M-9,24 L-11,-60 L13,-68 L10,24Z", tones, { edge: 2.6 }, () =>
		bright(pen, "M13,-68 L10,24 L5,24 L7,-66Z"),
	);
	form(
		pen,
		"M-10,-34 C-8,-28 4,-28 6,-34 C8,-24 4,-16 -2,-16 C-8,-16 -12,-24 -10,-34Z",
		gold,
		THIN,
	);
	mark(pen, "M-2,-8 V14", 2, gold[1]);
});

/** Its back is a saw. */
export const sawSabre = sabre((pen, tones) =>
	form(
		pen,
		"M-5,24 L-12,16 L-7,12 L-14,3 L-8,-1 L-15,-10 L-9,-14 L-15,-23 L-8,-27 L-13,-36 L-6,-40 L-8,-52 L12,-72 C16,-40 12,-8 7,24Z",
		tones,
		{ edge: 2 },
		() => bright(pen, "M12,-72 C16,-40 12,-8 7,24 L2,24 C7,-8 10,-40 6,-66Z"),
	),
);

/** Splits what it meets. */
export const forkedSabre = sabre((pen, tones) =>
	form(
		pen,
		"M-5,24 C-9,-10 -11,-40 -8,-72 C-2,-66 1,-60 3,-52 C6,-60 9,-66 15,-69 C16,-38 12,-8 7,24Z",
		tones,
		{ edge: 2 },
		() => mark(pen, "M3,-48 C3,-26 2,0 1,18", 2.4, "#ffffffcc"),
	),
);

export const waveSabre = sabre((pen, tones) =>
	form(
		pen,
		"M-5,24 C-11,14 -2,6 -8,-4 C-14,-14 -4,-22 -9,-32 C-14,-42 -4,-50 -4,-62 L12,-71 C12,-62 19,-54 14,-44 C10,-34 18,-26 12,-16 C8,-6 14,4 6,24Z",
		tones,
		{ edge: 2 },
		() =>
			mark(
				pen,
				"M5,-58 C0,-46 8,-38 3,-28 C-1,-18 7,-10 2,0 L1,18",
				1.8,
				"#ffffffcc",
			),
	),
);

export const dagger: Drawing = (pen, tones, details) => {
	// Read together, these three calls enlarge by 1.2 about the point 43,57 and bring it to the
	// middle: 43,57 lands on 50,50, and 53,57 on 62,50. The pen is not restored here, so whoever
	// calls this must keep the pen's state if more is to be drawn.
	pen.translate(50, 50);
	pen.scale(1.2, 1.2);
	pen.translate(-43, -57);
	sabre(() =>
		form(
			pen,
			"M-6,24 C-10,4 -10,-14 -5,-28 C0,-36 6,-42 12,-44 C14,-20 11,4 7,24Z",
			tones,
			{ edge: 2 },
			() => mark(pen, "M7,-34 C8,-14 6,6 3,20", 1.8, "#ffffffee"),
		),
	)(pen, tones, details);
};

/** A rod of steel with joints like bamboo. */
export const jointedRod = slanted((pen, tones, { dye = redSilk }) => {
	form(pen, "M0,-70 L-4,-62 L-5,24 H5 L4,-62Z", tones);
	// Seven joints result, at -56, -44, -32, -20, -8, 4 and 16. The next would be at 28, in the
	// middle of the gold guard, and the limit of 20 shuts it out.
	for (let y = -56; y < 20; y += 12)
		form(pen, `M-7.5,${y} h15 v5 h-15Z`, tones, THIN);
	form(pen, "M-4,32 H4 V58 H-4Z", dye, THIN);
	mark(pen, "M-4,38 L4,41 M-4,45 L4,48 M-4,52 L4,55", 1.2);
	// The rod ends at 24 and the grip begins at 32. This disc spans 18 to 38 and bridges the gap,
	// so it must be painted after both.
	form(pen, disc(0, 28, 10), gold, THIN);
	form(pen, disc(0, 62, 6), gold, THIN);
});

// Straight swords

/** A ribbon flows from the pommel. */
const withRibbon =
	(drawing: Drawing): Drawing =>
	(pen, tones, details) => {
		const { dye = redSilk } = details;
		const ribbon = "M18,78 C24,96 42,74 56,84 C66,91 72,82 78,86";
		// Three strokes run along one path, each narrower than the last: a dark one of 6.4 for the
		// outline, the dye's middle tone at 4, and its first tone at 1 as a shine.
		mark(pen, ribbon, 6.4, "#24140f");
		mark(pen, ribbon, 4, dye[1]);
		mark(pen, ribbon, 1, dye[0]);
		form(pen, "M74,80 L96,78 L90,86 L97,94 L76,92Z", dye, THIN);
		// The ribbon stays at full size, but the sword shrinks: x from 0 to 100 becomes 13 to 99,
		// and y ends at 86. This leaves room below for the ribbon, and the sword, drawn last,
		// covers the ribbon's start.
		pen.translate(13, 0);
		pen.scale(0.86, 0.86);
		drawing(pen, tones, details);
	};

export const ribbonedSword = withRibbon(sword(plainBlade));

/** It hides its edge: only a finger of it is drawn. */
export const sheathedSword = sword((pen, tones, { dye = redSilk }) => {
	// The bare steel runs from 6 to 26 and the sheath ends at 10, so four units of it are hidden.
	// The band that starts at 4 then covers the mouth of the sheath.
	facets(pen, "M0,6 H-5.5 V26 H0Z", "M0,6 H5.5 V26 H0Z", tones);
	form(pen, "M-7,10 L-8,-60 C-8,-70 8,-70 8,-60 L7,10Z", dye, { edge: 2.4 });
	for (const y of [4, -14, -40]) form(pen, `M-9,${y} h18 v7 h-18Z`, gold, THIN);
	form(pen, "M-9,-56 H9 C9,-74 -9,-74 -9,-56Z", gold, THIN);
	form(pen, disc(0, -26, 4), ["#f0fff4", "#86d3ac", "#2f8062"], THIN);
});

export const flameSword = sword((pen, tones) =>
	form(
		pen,
		"M0,-72 C-6,-62 2,-58 -5,-50 C-12,-42 -2,-36 -7,-28 C-12,-20 -2,-12 -6,-4 C-10,6 -4,14 -6,26 L6,26 C4,16 11,8 6,0 C2,-8 12,-16 7,-24 C2,-32 12,-40 6,-48 C2,-54 6,-62 0,-72Z",
		tones,
		{ edge: 1.6 },
		() =>
			mark(
				pen,
				"M0,-62 C-3,-50 3,-44 0,-32 C-3,-20 3,-12 0,0 V22",
				2,
				"#fff3b0",
			),
	),
);

/** Broad, with the seven stars of the Plough. */
export const starSword = sword((pen, tones) => {
	facets(
		pen,
		"M0,-70 L-10,-56 L-8,26 L0,26Z",
		"M0,-70 L10,-56 L8,26 L0,26Z",
		tones,
	);
	const stars = [
		[-3, -50],
		[3, -40],
		[-2, -29],
		[3, -18],
		[-3, -7],
		[3, 4],
		[-2, 14],
	] as const;
	// The stars become one path, which begins M-3,-50 L3,-40 L-2,-29, so their order in the list
	// is the order in which they are joined. The line comes before the discs, and its corners
	// vanish beneath them.
	mark(pen, `M${stars.map((star) => star.join(",")).join(" L")}`, 1.4, gold[1]);
	for (const [x, y] of stars)
		form(pen, disc(x, y, 2.8), gold, { edge: 0, line: 0.9 });
});

export const lightningSword = sword((pen, tones) => {
	// The plain blade is called directly with empty details, as a base to paint on. The bolt must
	// follow it.
	plainBlade(pen, tones, {});
	// The wide violet stroke goes first and the pale one second, which leaves 1.4 of violet on
	// both sides of the bolt.
	for (const [width, colour] of [
		[6, "#4a2168"],
		[3.2, "#fff8ff"],
	] as const)
		mark(pen, "M10,-62 L-10,-40 L8,-30 L-12,-8 L8,0 L-6,20", width, colour);
});

/** Of bronze, as lords bore them when the Han began. */
export const bronzeSword = sword((pen, tones) => {
	facets(
		pen,
		"M0,-70 L-7,-58 L-6,-34 L-9,-14 L-8,26 L0,26Z",
		"M0,-70 L7,-58 L6,-34 L9,-14 L8,26 L0,26Z",
		tones,
	);
	// Each row lays a zigzag and its upside-down twin over each other, which makes lozenges. A row
	// is 7 high and the next starts 14 further down, so plain bronze of the same height stays
	// between them.
	for (const y of [-46, -32, -18, -4, 10])
		mark(
			pen,
			`M-6,${y} L0,${y + 7} L6,${y} M-6,${y + 7} L0,${y} L6,${y + 7}`,
			1,
			tones[2],
		);
}, "M-12,24 H12 V34 H-12Z");

/** The guard is a dragon's head that holds the blade in its mouth. */
export const dragonSword = withRibbon(
	sword(
		plainBlade,
		"M-24,10 C-14,12 -10,20 0,16 C10,20 14,12 24,10 C24,20 18,22 20,28 C14,30 10,38 0,37 C-10,38 -14,30 -20,28 C-18,22 -24,20 -24,10Z",
	),
);

// Halberds

const spike = (pen: Pen, tones: Tones) =>
	facets(
		pen,
		"M0,-76 C-7,-64 -8,-56 -6,-48 L-3,-30 L0,-30Z",
		"M0,-76 C7,-64 8,-56 6,-48 L3,-30 L0,-30Z",
		tones,
	);

/** With one moon. */
export const moonHalberd = polearm((pen, tones, { dye }) => {
	// The spike comes first and the moon's two arms end 3 units from the axis, so the arms are
	// seen to lie upon the steel of the spike.
	spike(pen, tones);
	form(
		pen,
		"M3,-40 L10,-42 C10,-50 17,-59 27,-64 C21,-48 21,-24 28,-8 C18,-14 10,-22 10,-32 L3,-32Z",
		tones,
		{ edge: 2 },
	);
	tassel(pen, -24, dye);
}, 1.02);

/** As the soldiers of the Han bore it: its side blade strikes like a beak. */
const beak: Drawing = (pen, tones, { dye }) => {
	form(
		pen,
		"M3,-42 C16,-46 28,-44 38,-34 C26,-36 16,-32 10,-26 L8,-4 L3,-4Z",
		tones,
		{ edge: 1.8 },
	);
	spike(pen, tones);
	// One path holds both bindings, at -34 and -12, so they take the same dye. They come after the
	// blade and the spike, and hold both to the shaft by covering them.
	form(pen, "M-6,-34 h12 v5 h-12Z M-6,-12 h12 v5 h-12Z", dye ?? redSilk, THIN);
};
/**
 * The same callback serves three halberds, which differ by the size given to polearm: 1.14 here,
 * 1.08 for the crossed pair and 1.36 for the one with a tassel. A change to the beak shows in
 * each.
 */
export const beakHalberd = polearm(beak, 1.14);
export const crossedBeaks = pair(polearm(beak, 1.08));

/** Short enough for one hand. */
export const handHalberd = polearm((pen, tones, { dye }) => {
	// The beak is run as a plain function inside this callback, in the same frame, so it needs no
	// polearm of its own. Only the dye is handed on.
	beak(pen, tones, { dye });
	tassel(pen, -2, dye);
}, 1.36);

/** Its moons are as heavy as axes. */
export const heavyHalberd = polearm((pen, tones, { dye }) => {
	spike(pen, tones);
	// The spike is already there when the two moons are added, so their roots, 3 units from the
	// axis, lie over it. The bright edge is mirrored along with the blade, as it is painted within
	// the same pass.
	onBothSides(pen, () => {
		form(
			pen,
			"M3,-44 H12 C14,-54 20,-60 26,-62 C34,-48 34,-28 26,-14 C20,-16 14,-22 12,-32 H3Z",
			tones,
			{ edge: 2 },
			() =>
				bright(
					pen,
					"M26,-62 C34,-48 34,-28 26,-14 L22,-17 C28,-30 28,-46 22,-60Z",
				),
		);
	});
	tassel(pen, -24, dye);
}, 1.06);

// Bows and crossbows

export const curvedBow = bow(
	"M14,6 C22,2 30,6 31,14 C34,24 54,26 61,42 L61,58 C54,74 34,76 31,86 C30,94 22,98 14,94 C22,92 23,88 24,82 C28,68 46,66 50,56 L50,44 C46,34 28,32 24,18 C23,12 22,8 14,6Z",
	["M38,22 L45,27 L41,33 L34,28Z", "M38,78 L45,73 L41,67 L34,72Z"],
	"M18,7 L18,93",
);

const quiver = (pen: Pen, dye: Tones) => {
	// The arrows come first and reach down to -30. The quiver starts at -32 and its upper band at
	// -34, so their cut ends are hidden and they seem to stand inside.
	for (const x of [-7, 0, 7])
		form(
			pen,
			`M${x - 3},-44 L${x},-50 L${x + 3},-44 V-30 H${x - 3}Z`,
			paper,
			THIN,
		);
	form(pen, "M-12,-32 H12 L9,34 H-9Z", dye, { edge: 2 });
	form(pen, "M-13,-34 H13 V-26 H-13Z M-11,14 H11 V20 H-11Z", gold, THIN);
};

/** Two quivers hang behind it. */
export const quiveredBow: Drawing = (pen, tones, details) => {
	for (const [x, turn] of [
		[72, 0.5],
		[34, -0.5],
	] as const) {
		pen.save();
		// Moving before turning makes each quiver turn about its own middle. With half a radian
		// the top of the right one leans right and that of the left one leans left, so both stick
		// out from behind the bow, which is drawn last.
		pen.translate(x, 52);
		pen.rotate(turn);
		quiver(pen, details.dye ?? redSilk);
		pen.restore();
	}
	warBow(pen, tones, details);
};

/** A wild goose spreads its wings on it. */
export const gooseBow: Drawing = (pen, tones, details) => {
	for (const side of [1, -1]) {
		pen.save();
		// The origin moves to half height first, so the flip mirrors the wing across y 50: a
		// feather at -40 lands at 10 in one pass and at 90 in the other.
		pen.translate(0, 50);
		pen.scale(1, side);
		form(
			pen,
			"M54,-4 C58,-22 74,-36 96,-40 C92,-34 94,-32 98,-30 C90,-28 90,-24 94,-20 C84,-20 82,-16 84,-12 C76,-12 72,-8 62,-2Z",
			[paper[0], tones[1], tones[2]],
			{ edge: 1.6 },
			() =>
				mark(
					pen,
					"M62,-8 C70,-20 80,-28 92,-34 M64,-6 C74,-14 82,-18 90,-22",
					1.1,
				),
		);
		pen.restore();
	}
	warBow(pen, tones, details);
};

/** Bolts fall onto its string from a box. */
export const repeatingCrossbow = crossbowWith((pen, tones, { dye }) => {
	form(pen, "M34,22 H70 V46 H34Z", dye ?? redSilk, { edge: 2 });
	form(pen, "M32,20 H72 V26 H32Z M32,42 H72 V47 H32Z", gold, THIN);
	mark(pen, "M46,28 V41 M58,28 V41", 1.6, tones[0]);
});

export const fireCrossbow = crossbowWith((pen) => {
	form(
		pen,
		"M116,50 C104,34 98,40 96,30 C88,34 86,40 76,36 C80,44 74,46 66,50 C74,54 80,56 76,64 C86,60 88,66 96,70 C98,60 104,66 116,50Z",
		["#fff0a0", "#f08a3a", "#c2301c"],
		{ edge: 1.4 },
	);
	// The pale heart lies inside the flame, from x 84 to 108 within 66 to 116, so it has to be
	// painted second.
	form(
		pen,
		"M108,50 C100,42 92,44 84,50 C92,56 100,58 108,50Z",
		["#ffffff", "#fff3b0", "#ffc04a"],
		BARE,
	);
});

// Axes

/** Cuts rock: a narrow edge before, a pick behind. */
export const pickAxe = polearm((pen, tones) => {
	form(pen, "M-5,-62 H5 V-18 H-5Z", darkWood, THIN);
	form(
		pen,
		"M4,-54 L24,-64 C30,-50 30,-32 24,-18 L4,-28Z",
		tones,
		{ edge: 2.4 },
		() =>
			bright(
				pen,
				"M24,-64 C30,-50 30,-32 24,-18 L20,-20 C25,-34 25,-48 20,-62Z",
			),
	);
	form(pen, "M-4,-52 C-18,-54 -30,-44 -36,-26 C-26,-36 -14,-36 -4,-34Z", tones);
	// These bands come last because they cover the roots of both the blade and the pick, which
	// start 4 units from the axis, while the bands reach 7 units out.
	form(pen, "M-7,-58 H7 V-50 H-7Z M-7,-32 H7 V-24 H-7Z", gold, THIN);
});

/** Two moons back to back, with the feathers of the south. */
export const featheredAxe = polearm((pen, tones, { dye = redSilk }) => {
	for (const [x, turn] of [
		[-12, 0.5],
		[0, 0],
		[12, -0.5],
	] as const) {
		pen.save();
		pen.translate(0, -16);
		pen.rotate(turn);
		// Only whether x is zero matters: it picks paper for the middle feather and dye for the
		// outer two. Their places come from the turn, as a feather hangs from 0,-16 and a turn of
		// 0.5 swings its tip about 15 units to the left.
		form(pen, "M0,0 C-7,10 -6,22 0,32 C6,22 7,10 0,0Z", x ? dye : paper, THIN);
		mark(pen, "M0,4 V28", 0.9);
		pen.restore();
	}
	onBothSides(pen, () => {
		form(
			pen,
			"M3,-50 C12,-50 20,-58 24,-68 C34,-54 34,-28 24,-14 C20,-24 12,-32 3,-32Z",
			tones,
			{ edge: 2.2 },
			() =>
				bright(
					pen,
					"M24,-68 C34,-54 34,-28 24,-14 L21,-20 C27,-34 27,-50 21,-62Z",
				),
		);
	});
	// The iron socket is 6 units wide on either side of the axis and the blades begin at 3, so it
	// hides where the two halves meet.
	form(pen, "M-6,-66 H6 V-14 H-6Z", iron, THIN);
	form(pen, disc(0, -41, 6), gold, THIN);
});

// What advisers fight with

/** Ten bands lie in wait around the enemy. */
export const ambushPlan: Drawing = (pen, tones) => {
	form(pen, "M8,12 L92,8 L94,90 L6,94Z", tones, { edge: 3 }, () => {
		mark(pen, "M50,10 V94 M8,51 H94", 0.8, "#8a5a3280");
		mark(pen, disc(50, 51, 31), 1.4, "#8a2418");
		for (const [x, y] of around(10, 31, 50, 51)) {
			// The stroke runs from a band halfway to the middle: from a point at 81,51 it would go
			// to 65.5,51. It stops short of the square, whose side is at 58, and the disc painted
			// next covers its outer end.
			mark(
				pen,
				`M${x},${y} L${50 + (x - 50) * 0.5},${51 + (y - 51) * 0.5}`,
				1.8,
				"#8a2418",
			);
			form(pen, disc(x, y, 5.6), redSilk, THIN);
		}
		form(pen, "M42,43 H58 V59 H42Z", ["#9fd0e6", "#2f6788", "#1e4560"], THIN);
	});
};

/** A folded letter to the throne. */
export const memorial: Drawing = (pen, tones) => {
	// The pages are painted from right to left, so the cover, at index 3, comes last and lies on
	// top at the left.
	for (const [i, x] of [70, 50, 30, 10].entries()) {
		// The fold comes from swapping 6 units between the two sides of every other page. Page 0
		// has its left edge at x 70 from 14 to 86, and page 1 has its right edge in just the same
		// place, so the paper joins without a step.
		const low = i % 2 ? 6 : 0;
		form(
			pen,
			`M${x},${14 + low} L${x + 20},${20 - low} V${92 - low} L${x},${86 + low}Z`,
			i === 3 ? tones : i % 2 ? paper : [paper[1], paper[1], paper[2]],
			THIN,
		);
		// The cover is left without writing. Each of the other pages gets two columns of six
		// signs, at y 30 to 70 in steps of 8.
		if (i < 3)
			for (const line of [6, 13])
				for (let y = 30; y < 76; y += 8)
					mark(pen, `M${x + line - 2},${y} h4 m-2,-2 v5`, 1);
	}
	form(pen, "M15,30 L25,27 V58 L15,60Z", redSilk, THIN);
	mark(pen, "M20,33 v4 M17,40 l6,-1 M20,44 v8", 1.4, "#fff3dc");
};

/** A wrap full of scrolls, with the ends of their rods and their tags. */
export const wrappedScrolls: Drawing = (pen, tones) => {
	// The back row of three is listed before the front two, so the front ones overlap it. The
	// cloth comes after all five and hides their lower ends, the lowest of which is at 76.
	for (const [x, y] of [
		[30, 22],
		[50, 16],
		[70, 22],
		[40, 32],
		[60, 32],
	] as const) {
		form(pen, `M${x - 9},${y} h18 v44 h-18Z`, paper, THIN);
		form(pen, `M${x - 3},${y - 9} h6 v10 h-6Z`, darkWood, THIN);
		form(pen, disc(x, y - 9, 4), gold, THIN);
	}
	form(pen, "M14,40 C36,50 64,50 86,40 L82,92 C60,98 40,98 18,92Z", tones, {
		edge: 3,
	});
	form(pen, "M15,58 C36,67 64,67 85,58 V68 C64,77 36,77 16,68Z", redSilk, THIN);
	twice(pen, () => form(pen, "M50,68 C38,58 34,78 50,72Z", redSilk, THIN));
	form(pen, disc(50, 70, 4), gold, THIN);
};
