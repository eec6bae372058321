/*
 * Works out a person's looks from a seed. `traitsOf` draws the traits in a fixed order from one
 * dice, lays the known ones over them, and finally settles hat, cloth and trim against each other.
 * The draws share one sequence, so adding, removing or moving one can change whatever is drawn
 * after it.
 */
import { Dice } from "../brush";
import type { Cloth } from "../palette";

export const metals = {
	iron: ["#76828a", "#46515a", "#c3cdd0"],
	silver: ["#8fa0a8", "#5a6a73", "#e0e8ea"],
	gilt: ["#d3a04c", "#8e6127", "#f8e3a4"],
	copper: ["#a8663c", "#6b3b22", "#dda06f"],
} as const;
type Metal = keyof typeof metals;

export type Hat =
	| "plumed helmet"
	| "feathered helmet"
	| "lion helmet"
	| "crown"
	| "feathered crown"
	| "headband"
	| "wrap"
	| "silk cap"
	| "small cap"
	| "hood"
	| "pin"
	| "loose hair"
	| "official cap"
	| "turban"
	| "straw hat"
	| "fur hat"
	| "feathers"
	| "tufts"
	| "buns"
	| "knot"
	| "loops"
	| "coronet";

type Kind = "warrior" | "scholar" | "commoner";

export interface Carried {
	/** The file name of its picture. */
	readonly thing: string;
	readonly size?: number;
	readonly turn?: number;
}

/** What makes one face differ from the next. */
export interface Traits {
	readonly woman: boolean;
	readonly kind: Kind;
	readonly child: boolean;
	/** 0 young, 1 old. */
	readonly age: number;
	readonly skin: string;
	readonly cloth: Cloth;
	readonly trim: Cloth;
	readonly metal: Metal;
	readonly hat: Hat;
	readonly brow: "sword" | "silk" | "bold" | "fine";
	/**
	 * Raises the outer corner of a lady's eye, by 4 for each 1 here; chance gives -0.05 to 0.22.
	 */
	readonly eye: number;
	readonly beard: "none" | "thin" | "goat" | "short" | "full" | "long" | "five";
	readonly hair: string;
	readonly plume: Cloth;
	readonly jaw: number;
	/** Looks to the left. */
	readonly mirrored: boolean;
	readonly ground: Cloth;
	readonly cape: boolean;
	readonly eyepatch: boolean;
	/** 0 the eyes are open, 1 shut. */
	readonly lids: number;
	/** Rises behind the shoulder. */
	readonly bears?: Carried;
	/** Is held up before the other shoulder. */
	readonly lifts?: Carried;
	// Seen on women only
	readonly gaze: "almond" | "round" | "phoenix" | "gentle" | "smiling";
	readonly lips: "bud" | "full" | "smile" | "laugh";
	readonly mark: "none" | "dot" | "plum" | "flame" | "mole";
	readonly fringe: "none" | "straight" | "swept" | "locks";
	readonly holds:
		| "nothing"
		| "fan"
		| "mirror"
		| "flute"
		| "scroll"
		| "branch"
		| "sword"
		| "lute";
}

const black = ["#221814", "#2b1c16", "#1d1613", "#3a2219"] as const;

/**
 * Old hair takes no draw, so an age that crosses 0.78 also shifts what is drawn after the hair,
 * from the plume on.
 */
function hairOf(age: number, dice: Dice): string {
	if (age > 0.9) return "#d9d4c8";
	return age > 0.78 ? "#8b837a" : dice.pick(black);
}

/**
 * Repeated entries weigh the choice: below 0.28 two of the three are "none". Each branch makes one
 * pick, so the sequence moves on alike at any age.
 */
function beardOf(age: number, dice: Dice): Traits["beard"] {
	if (age < 0.28) return dice.pick(["none", "none", "thin"]);
	return age < 0.36
		? dice.pick(["thin", "goat", "none", "thin"])
		: dice.pick(["thin", "goat", "long", "full", "five", "short"]);
}

/**
 * Keeps the trim apart from the cloth: white on white becomes ochre, ochre on ochre becomes
 * cinnabar.
 */
const trimFor = (trim: Cloth, cloth: Cloth): Cloth =>
	trim !== cloth ? trim : cloth === "ochre" ? "cinnabar" : "ochre";

/**
 * Traits follow from the seed alone; what is known of the person overrules them.
 * New traits are drawn last, or every face would change.
 */
export function traitsOf(
	seed: string,
	known: Partial<Traits> = {},
	isLord = false,
): Traits {
	const dice = new Dice(seed);
	// Sex, kind and age are drawn even when they are known, so that skipping a draw does not move
	// the later ones.
	const drawnSex = dice.next() < 0.12;
	const drawnKind = dice.next() < 0.62;
	const woman = known.woman ?? drawnSex;
	const kind = known.kind ?? (drawnKind ? "warrior" : "scholar");
	const drawnAge = dice.next();
	const age = known.age ?? drawnAge;
	const skin = dice.pick([
		"#f1cfa4",
		"#eac193",
		"#f5d9b4",
		"#dfae7d",
		"#e9bd90",
	]);
	const cloth = dice.pick([
		"azure",
		"malachite",
		"cinnabar",
		"ochre",
		"plum",
		"ink",
		"white",
		"teal",
	]);
	const trim = dice.pick(["ochre", "cinnabar", "white", "teal", "azure"]);
	const metal = dice.pick(["iron", "iron", "gilt", "copper"]);
	const helmet = dice.pick<Hat>([
		"plumed helmet",
		"plumed helmet",
		"feathered helmet",
		isLord ? "crown" : "pin",
		"headband",
		"feathered helmet",
	]);
	const small = isLord ? "crown" : "small cap";
	const cap = dice.pick<Hat>([small, "official cap", "wrap", "wrap", small]);
	// A commoner's hat comes from the scholar's draw instead of one of its own: the small cap or
	// crown becomes a headband, the others a wrap.
	const hats = {
		warrior: helmet,
		scholar: cap,
		commoner: cap === small ? "headband" : "wrap",
	} as const;
	const traits = {
		woman,
		kind,
		age,
		skin,
		cloth,
		trim,
		metal,
		hat: hats[kind],
		brow: dice.pick(["sword", "silk", "bold", "fine"]),
		eye: dice.between(-0.05, 0.22),
		beard: beardOf(age, dice),
		hair: hairOf(age, dice),
		plume: dice.pick(["cinnabar", "white", "azure", "plum"]),
		jaw: dice.between(-3, 4),
		mirrored: dice.next() < 0.5,
		ground: dice.pick([
			"azure",
			"malachite",
			"cinnabar",
			"ochre",
			"plum",
			"teal",
			"ink",
		]),
		cape: dice.next() < 0.55,
		child: false,
		eyepatch: false,
		lids: 0,
	} as const;
	const hairdo = dice.pick(["buns", "knot", "loops", "knot", "coronet"]);
	// Later spreads win. A woman loses the drawn beard and hat, and her age is cut to 0.6 of
	// itself, so 0.5 becomes 0.3; a known beard, hat or age then replaces these, and a known age
	// stays uncut.
	const person: { -readonly [Key in keyof Traits]: Traits[Key] } = {
		...traits,
		gaze: dice.pick(["almond", "round", "phoenix", "gentle", "smiling"]),
		lips: dice.pick(["bud", "full", "smile", "laugh"]),
		mark: dice.pick(["none", "dot", "plum", "flame", "mole"]),
		fringe: dice.pick(["none", "straight", "swept", "locks"]),
		holds: dice.pick(["nothing", "fan", "flute", "scroll", "branch"]),
		...(woman && ({ beard: "none", hat: hairdo, age: age * 0.6 } as const)),
		...known,
	};
	// A green hat is what a deceived husband wears; nobody gets one by chance.
	const wearsGreen = (hat: Hat, colour: Cloth) =>
		person.hat === hat && /malachite|teal/.test(colour);
	// A wrap shows the cloth, and a green one stays only where hat and cloth are both known.
	if (wearsGreen("wrap", person.cloth) && !(known.hat && known.cloth))
		person.cloth = "azure";
	if (wearsGreen("small cap", person.trim)) person.trim = "azure";
	// The trim is compared after the cloth may have changed: a malachite wrap with azure trim gets
	// azure cloth, and the trim then turns to ochre. A known trim is kept, whatever the steps
	// above made of it.
	return { ...person, trim: known.trim ?? trimFor(person.trim, person.cloth) };
}
