/*
 * Turns a file name into a sign: the glyph that stands for the thing, its material, and extras
 * such as an emblem, a grade and a dye. Two tables of words become maps when the module loads, and
 * signOf looks up the words of a name there. The last known word, alone or joined with the one
 * before it, decides the thing; the words before it may change the material and add emblem and
 * dye. A number at the end picks from a row's lists in turn, and other names are left to dice.
 */
import { Dice } from "./brush";
import { hasGlyph } from "./glyph";
import type { Cloth, Material } from "./palette";

/** What shows a thing: a glyph, and what it is made of. */
export interface Sign {
	/**
	 * One name out of the glyphs of the thing that was found. A row may offer several, as the one
	 * for "shield" does, and then the number or the dice settle it.
	 */
	readonly glyph: string;
	/**
	 * A colour word before the thing beats the materials of its row, so this can be one that the
	 * row does not list: "gold_bow" is gilt, although the row for "bow" has wood alone.
	 */
	readonly material: Material;
	/** A glyph on a chest, a pouch or a tally: what the word before tells of it. */
	readonly emblem?: string;
	/** What is written on a book. */
	readonly title?: string;
	/** The number at the end of the name. */
	readonly grade?: number;
	/** The cloth that hangs on it or is wound around it. */
	readonly dye?: Cloth;
	readonly shaft?: Cloth;
}

/**
 * Glyphs and materials, of which the name picks one each, and the words for them. The last known
 * word of a file name tells what the thing is: "iron_spine_spear" is a spear.
 */
const things: readonly (readonly [
	glyphs: string,
	materials: string,
	words: string,
	emblem?: string,
])[] = [
	["jian", "steel", "sword blade"],
	[
		"broadsword",
		"steel",
		"guard_sword parting_sword ingot_sword liaoxi_sword guardian_sword bridge_sword fubo_sword",
	],
	["crossed-swords", "steel", "swords"],
	["jian guandao qiang ji broadsword", "steel", "weapon weapons"],
	["qiang", "steel", "militia_weapon iron_weapon random_weapon"],
	["long-lance", "steel", "hawk_weapon"],
	["winged-spear", "steel", "thunder_weapon"],
	["jian", "steel", "warbreaker_weapon"],
	["star-sword", "steel", "azure_weapon"],
	["flame-sword", "steel", "crimson_weapon"],
	["broadsword", "steel", "volunteer_weapon tempered_weapon"],
	["curved-sabre", "steel", "frost_weapon"],
	["ji", "steel", "tiger_weapon ocean_weapon"],
	["beak-halberd", "steel", "kunlun_weapon"],
	["moon-halberd", "steel", "sky_weapon"],
	["flat-hammer", "bronze", "mountain_weapon"],
	["pocket-bow", "wood", "wolfstar_weapon"],
	["qiang", "steel", "spear lance serpent"],
	["guandao", "steel", "glaive"],
	["ji", "steel", "halberd"],
	["crossed-axes", "steel", "halberds"],
	["curvy-knife", "steel", "serpent_spear spine_spear"],
	["war-axe", "bronze", "axe"],
	["whip", "bronze", "whip"],
	["pocket-bow", "wood", "bow archery archer"],
	["crossbow", "wood", "crossbow"],
	["plain-dagger", "steel", "dagger"],
	["wizard-staff", "wood", "staff"],
	["round-shield viking-shield bordered-shield", "bronze", "shield"],
	["round-shield", "bronze", "guard defence guardian asleep"],
	["vest scale-mail", "steel", "armour"],
	["vest", "steel", "equipment"],
	["cape robe", "cinnabar", "cloak skin"],
	["scale-mail", "azure", "soldier_skin"],
	["horse-head", "wood", "horse foal rider ardour stable running"],
	["jade-pendant gem-pendant jade-disc", "jade", "jewel"],
	["ring", "jade", "militia_jewel"],
	["power-ring", "jade", "warbreaker_jewel"],
	["emerald", "jade", "hawk_jewel"],
	["seal", "jade", "mountain_jewel kunlun_jewel"],
	["crystal-ball", "silk", "ocean_jewel"],
	["hairpin", "jade", "frost_jewel"],
	["jade-disc", "jade", "azure_jewel"],
	["linked-rings", "jade", "iron_jewel"],
	["jade-pendant", "azure", "sky_jewel"],
	["primitive-necklace", "silk", "volunteer_jewel"],
	["double-fish", "steel", "tempered_jewel"],
	["coral", "cinnabar", "crimson_jewel"],
	["falling-star", "steel", "wolfstar_jewel"],
	["jade-pendant", "jade", "pendant keepsake"],
	["jade-pendant", "silk", "tiger_jewel"],
	["emerald-necklace", "jade", "treasure treasury"],
	[
		"bound-book",
		"azure cinnabar jade plum straw",
		"book exp reading insight academy books teacher",
	],
	[
		"slips",
		"straw jade cinnabar azure silk",
		"slips library classics school notes",
	],
	["bound-book", "jade", "pass_exp"],
	["slips", "cinnabar", "courage_notes"],
	["slips", "azure", "will_notes"],
	["slips", "straw", "endurance_notes"],
	["slips", "silk", "weapon_notes"],
	["slips", "jade", "speed_notes"],
	["slips", "ink steel gilt", "book_notes"],
	["tied-scroll", "silk", "scroll letter plan plans adviser"],
	["tied-scroll", "cinnabar", "parting_letter"],
	["tied-scroll", "plum", "secret_scroll"],
	["tied-scroll", "gilt", "tax_scroll"],
	[
		"scroll-unfurled",
		"cinnabar azure jade plum gilt",
		"writ order orders page edict decree",
	],
	["scroll-unfurled", "cinnabar", "military_order"],
	["tiger-head", "azure", "trial_order"],
	["tiger-head", "plum", "elite_order"],
	["tiger-head", "bronze", "reward_order"],
	["tiger-head", "jade", "regroup_order"],
	["papers", "silk", "book_page"],
	["iron-tile", "steel", "voucher"],
	["papers", "silk", "piece"],
	["treasure-map", "silk", "map campaign table"],
	["armour-plan", "azure", "drawing"],
	["armor-blueprint", "plum", "weapon_drawing"],
	["armor-blueprint", "azure", "common_drawing"],
	["feather-fan", "azure", "stratagem strategy talent intellect"],
	[
		"seal",
		"cinnabar gilt jade azure plum",
		"seal stamps insignia token appoint office",
	],
	["stamper", "cinnabar jade azure gilt", "stamp steward"],
	["stamper", "cinnabar", "attack_stamp"],
	["stamper", "azure", "defence_stamp"],
	["stamper", "gilt", "troops_stamp"],
	["tiger-head", "plum", "inherit_token"],
	["tiger-head", "jade", "return_token"],
	["white-tiger", "steel", "white_tiger"],
	["tiger-head", "bronze gilt steel jade", "tally tiger taotie tiger_tally"],
	["emerald", "jade", "jade gem gems"],
	["jade-disc", "silk", "fine_jade"],
	["huang", "jade", "langya_jade"],
	["gems", "jade", "attribute_gem"],
	["jade-disc", "azure", "penglai_jade"],
	["emerald", "ink", "ink_jade"],
	["emerald", "cinnabar", "quench_jade", "flame"],
	["huang", "silk", "min_jade"],
	["emerald", "cinnabar", "gem_sharp", "crossed-swords"],
	["emerald", "cinnabar", "sun_stone"],
	["emerald", "azure", "gem_guard", "round-shield"],
	["emerald", "azure", "moon_stone"],
	["emerald", "jade", "gem_counter", "return-arrow"],
	[
		"crossed-swords",
		"cinnabar",
		"attack sharp challenge battle fight martial war",
	],
	["sword-clash", "steel", "counter breaker warbreaker"],
	["ore", "steel", "ore iron copper material mineral"],
	["obsidian", "ink", "obsidian"],
	["stone-block", "azure", "cold_iron"],
	["rock", "cinnabar", "red_copper"],
	["ore", "bronze", "rock_iron"],
	["metal-bar", "steel", "steel"],
	["brick-pile", "bronze", "copper_ingot"],
	["wood-pile", "wood", "materials"],
	["stone-block", "steel", "block"],
	["minerals", "azure", "stone crystal"],
	["minerals", "cinnabar", "quench_stone fire_crystal"],
	["minerals", "gilt", "deity_stone"],
	["emerald", "steel", "weapon_stone"],
	["ice-shard", "azure", "frost_stone"],
	["emerald", "plum", "star_stone"],
	["burning-meteor", "azure", "meteorite"],
	["amber-mosquito", "gilt", "amber"],
	["cut-diamond", "azure", "sapphire"],
	["oyster-pearl", "silk", "pearl scallop"],
	["oyster-pearl", "jade", "sea_pearl"],
	["wood-pile", "wood", "timber wood"],
	["rolled-cloth", "cinnabar", "brocade"],
	["brocade", "cinnabar", "shu_brocade"],
	["rolled-cloth", "plum", "silk"],
	["rolled-cloth", "azure", "cloth"],
	["animal-hide", "wood", "leather"],
	["locked-chest", "wood cinnabar azure jade plum", "box"],
	["locked-chest", "wood", "warehouse"],
	[
		"present",
		"cinnabar azure jade plum gilt",
		"gift gifts reward supply recharge",
	],
	["swap-bag", "cinnabar azure jade plum gilt", "bag pouch sachet"],
	["swap-bag", "cinnabar", "lucky_bag"],
	["money-tree", "bronze", "fortune"],
	["coin", "bronze", "coin credit levy tax mint"],
	["two-coins", "bronze", "money string"],
	["swap-bag", "cinnabar", "gift_money"],
	["open-chest", "plum", "nine_gifts"],
	["ingot", "gilt", "ingot gold"],
	["gold-mine", "bronze", "mine resource smelting produce"],
	["ding", "jade", "merit contribution"],
	["ding", "gilt", "achievement fame champion"],
	["chime", "bronze", "prestige"],
	["crossed-axes", "steel", "exploit"],
	["merit-tablet", "azure", "season_merit"],
	["merit-tablet", "gilt", "season pass famous"],
	["vertical-banner", "cinnabar", "banner flag bearer legion inspire"],
	["tiger-head", "gilt", "edict_point"],
	["flying-flag", "cinnabar", "morale muster troops"],
	["covered-jar", "wood", "wine jar tavern"],
	["covered-jar", "cinnabar", "leader_wine"],
	["covered-jar", "straw", "strength_wine"],
	["covered-jar", "azure", "intellect_wine"],
	["covered-jar", "jade", "soldier_wine"],
	["dumpling-bao", "silk", "bun ration"],
	["meat", "cinnabar", "meat"],
	["bowl-of-rice", "silk", "porridge feast consume"],
	["wheat", "straw", "grain farmland farming farm harvest field"],
	["granary", "wood", "granary store"],
	["high-grass", "jade", "forage"],
	["haycock", "straw", "fine_forage"],
	["bowl-of-rice", "silk", "army_ration"],
	["three-leaves", "jade", "herbs medicine recover clinic healing physician"],
	["mushroom", "cinnabar", "ganoderma"],
	["twirly-flower", "cinnabar", "blossom"],
	["root-tip", "wood", "ginseng root"],
	["tuber", "wood", "fleeceflower"],
	["child-fruit", "silk", "fruit"],
	["lotus", "azure", "lotus"],
	["peach", "cinnabar", "peach"],
	["feather-fan", "silk", "fan military"],
	["mirror-mirror", "bronze", "mirror"],
	["hairpin", "gilt", "hairpin"],
	["phoenix-pin", "gilt", "phoenix_hairpin"],
	["comb", "gilt", "comb"],
	["crown", "gilt", "crown court nation palace"],
	["cauldron", "bronze", "censer"],
	["bowl", "jade", "cup tea"],
	["lacquerware", "cinnabar", "lacquerware"],
	["porcelain-vase", "jade", "celadon"],
	["jeweled-chalice", "azure", "glass glass_cup"],
	["painted-pottery", "cinnabar", "pottery"],
	["asian-lantern", "cinnabar", "lamp lantern festival"],
	["zither", "wood", "zither"],
	["paint-brush", "wood", "brush painting copying"],
	["kimono", "cinnabar", "dress"],
	["ring", "jade", "bracelet ring"],
	["drum", "cinnabar", "drum cry roll stage"],
	["flame", "cinnabar", "fire burn"],
	["fireball", "cinnabar", "fireball"],
	["anvil-impact", "steel", "forge casting strengthen hammer workshop quench"],
	["lightning-storm", "azure", "thunder"],
	["big-wave", "azure", "flood water sea"],
	["arrow-cluster", "steel", "rain arrow arrows"],
	["catapult", "wood", "catapult mechanism machine"],
	["cavalry", "bronze", "charge patrol escort dispatch"],
	["sailboat", "wood", "ship navy fleet crossing"],
	["wood-beam", "wood", "shipyard"],
	["polar-star", "azure", "navigation"],
	["wooden-pier", "wood", "wharf harbour"],
	["pagoda", "cinnabar", "tower storey climb"],
	["fire-gem", "plum", "soul artifact souls"],
	["flame", "gilt", "essence"],
	["pagoda", "azure", "tower_soul"],
	["hourglass", "gilt", "hourglass online"],
	["sundial", "gilt", "daily"],
	["key", "gilt", "key"],
	["tiger-head", "cinnabar", "ticket"],
	["chess-knight", "wood", "chess"],
	["spears", "wood", "toy_formation"],
	["sea-dragon", "jade", "dragon"],
	["spiked-dragon-head", "jade", "yazi dilu"],
	["turtle", "jade", "tortoise hundun"],
	["black-tortoise", "ink", "black_tortoise"],
	["eagle-emblem", "cinnabar", "bird phoenix vermilion"],
	["hawk-emblem", "bronze", "roc hawk"],
	["feathered-wing", "silk", "feather geese crane"],
	["unicorn", "azure", "qilin"],
	["deer", "bronze", "deer roe"],
	["wolf-head", "steel", "wolf"],
	["bear-head", "wood", "bear"],
	["boar", "wood", "boar qiongqi"],
	["rabbit", "silk", "hare"],
	["rooster", "cinnabar", "pheasant"],
	["snake", "jade", "snake"],
	["shrimp", "cinnabar", "lobster"],
	["gold-shell", "azure", "abalone"],
	["sea-cucumber", "ink", "cucumber"],
	["double-fish", "azure", "seafood fish fishing"],
	["powder-bag", "silk", "salt sand"],
	["spices", "cinnabar", "spices"],
	["peaks", "jade", "mountain hills path hill"],
	["ding", "bronze", "realm"],
	["forest", "jade", "grove hunting garden"],
	["village", "wood", "moving cottages village vassal neighbours"],
	["grain-bundle", "wood", "refugee_relief"],
	["camel", "bronze", "desert_trail"],
	["slips", "silk", "friend_letter"],
	["pestle-mortar", "jade", "free_clinic"],
	["bookshelf", "wood", "stone_library"],
	["japanese-bridge", "wood", "bridge_building"],
	["stone-tablet", "steel", "stone_classics"],
	["hall", "cinnabar", "founding_school"],
	["bamboo", "jade", "bamboo_talk"],
	["feather-fan", "plum", "great_teacher"],
	["open-book", "azure", "common_book"],
	["slips", "azure", "copying_books"],
	["open-gate", "cinnabar", "manor mansion gate gates asylum"],
	["hall", "cinnabar", "building city city_skin hall house council facade jz"],
	["shop", "wood", "shop market exchange merchant mall"],
	["trade", "bronze", "trade trading auto"],
	["castle-ruins", "steel", "ruins tomb ancient"],
	["shinto-shrine", "cinnabar", "altar temple"],
	["defensive-wall", "steel", "wall fortress"],
	["japanese-bridge", "wood", "bridge"],
	["mountain-cave", "steel", "cave"],
	["barracks-tent", "silk", "camp barracks"],
	["archery-target", "cinnabar", "drill arena target round"],
	["compass", "bronze", "technology travel journey road trail study"],
	["magnifying-glass", "steel", "search seek scout"],
	["podium", "gilt", "competition tournament contest ranking"],
	["calendar", "silk", "vitality events"],
	["envelope", "silk", "mail"],
	["cog", "steel", "settings"],
	["eyeball", "silk", "hide"],
	["padlock", "bronze", "locked"],
	["mountains", "jade", "states"],
	["helm", "steel", "helmet soldiers soldier conscript elite militia"],
	["siege-tower", "wood", "vanguard"],
	["helm", "gilt", "general generals recruit commander hero deity divine"],
	["crown", "gilt", "divine_general"],
	["cap", "plum", "scholar debate lord"],
	["person", "silk", "portrait avatar confidant speaker matchmaker"],
	["pellet-drum", "cinnabar", "child"],
	["hut", "straw", "newcomer"],
	["shaking-hands", "cinnabar", "sworn friend parting alliance promise"],
	["round-star", "gilt", "round_star"],
	["stars-stack", "gilt", "star stargazing"],
	["sun", "gilt", "sun"],
	["moon", "azure", "moon"],
	["clockwise-rotation", "azure", "return regroup"],
	["hidden", "plum", "hidden mystery secret ambush"],
	["cracked-shield", "cinnabar", "broken weak"],
	["knocked-out-stars", "plum", "confuse"],
	["poison", "jade", "ill"],
	["crossed-chains", "steel", "trapped"],
	["megaphone", "cinnabar", "taunted notice"],
	["despair", "steel", "waver"],
	["sleepy", "steel", "tired"],
	["muscle-up", "bronze", "strength boxing courage endurance"],
	["boots", "wood", "speed winter walk"],
	["fist", "cinnabar", "will"],
	["conversation", "silk", "chat conversation talk advice caring"],
	["leather-ball", "wood", "kickball"],
	["amphora", "bronze", "pot pitch"],
	["person", "steel", "outwitting bandits"],
	// What the sets of armour are named after stands on their chests.
	["anvil", "steel", "tempered"],
	["flame", "cinnabar", "crimson"],
	["big-wave", "azure", "ocean"],
	["snowflake-1", "azure", "frost"],
	["polar-star", "plum", "wolfstar"],
	["fluffy-cloud", "azure", "sky"],
	["yin-yang", "azure", "azure"],
	["mountains", "jade", "kunlun"],
	["spears", "steel", "infantry"],
	["wizard-staff", "wood", "mystic"],
	["feline", "bronze", "leopard"],
];

/** Words for colours and stuffs: they tell what the thing is made of. */
const materials: Readonly<Record<Material, string>> = {
	steel: "iron steel silver wolfstar",
	gilt: "gold golden kunlun",
	bronze: "bronze copper mountain volunteer",
	jade: "jade green azure bamboo",
	cinnabar: "red crimson warbreaker vermilion coral",
	silk: "white snow pearl frost",
	azure: "blue ocean sky",
	plum: "purple thunder",
	straw: "orange yellow straw tempered",
	wood: "militia hawk pine wooden",
	ink: "ink",
};

/** Straps, belts and manes of a set of equipment, where another set has its colour. */
const dyes: Readonly<Record<string, Cloth>> = {
	tiger: "white",
	sky: "white",
	hawk: "ochre",
	crimson: "ochre",
	wolfstar: "azure",
};

/** The name behind the folders of a path. */
export const fileOf = (path: string) => path.slice(path.lastIndexOf("/") + 1);

/** What stands behind the last underscore of a path. */
export const endOf = (path: string) => path.slice(path.lastIndexOf("_") + 1);

/** The number at the end of a path. */
export const numberOf = (path: string) => Number(/\d+$/.exec(path)?.[0]);

/**
 * A row of the table with its strings split once at load, so that a lookup gives lists ready to
 * pick from.
 */
interface Thing {
	/**
	 * Has at least one entry, as splitting a string gives one and namesake puts in the word
	 * itself. The first entry has a second use: it becomes the emblem when this thing is named
	 * before another.
	 */
	readonly glyphs: readonly string[];
	/**
	 * The order counts. A numbered name takes its entry by position, so adding, moving or removing
	 * one changes the material of names that are already in use.
	 */
	readonly materials: readonly Material[];
	/**
	 * Set by a row, it fixes the emblem whatever words stand before: "gem_sharp" has crossed
	 * swords.
	 */
	readonly emblem?: string;
}

/**
 * Tests a word against the keys of the materials table, and narrows its type so that the result
 * can be stored as a Material without a cast.
 */
export const isMaterial = (word: string): word is Material => word in materials;

/**
 * Leads from a word, or from two words joined by an underscore, to its thing. Both kinds of key
 * share this map, and signOf asks for the pair first, which is how "spine_spear" can differ from
 * "spear". A map keeps one value for a key: if a word stood in two rows, the lower row would win
 * without a warning.
 */
const thingOf = new Map<string, Thing>();
// Runs once, when the module loads. Entries in the table are parted by single spaces; a double
// space would make an empty entry. The filter drops a material that is no key of the materials
// table without an error, so a misspelt one shortens the list and shifts what numbered names get.
// If none is left, signOf falls back to silk.
for (const [glyphs, made, words, emblem] of things)
	for (const word of words.split(" "))
		thingOf.set(word, {
			glyphs: glyphs.split(" "),
			materials: made.split(" ").filter(isMaterial),
			emblem,
		});

/**
 * The materials table turned round, from a word to the material it stands for. The name of a
 * material is not such a word by itself: "azure" is listed under jade and gives jade, and "plum"
 * is not listed and gives nothing.
 */
const materialOf = new Map<string, Material>();
// Object.entries types its keys as plain strings, so isMaterial is needed to get Material back. A
// word listed under two materials would keep the later one.
for (const [material, words] of Object.entries(materials))
	if (isMaterial(material))
		for (const word of words.split(" ")) materialOf.set(word, material);

/** The colour or stuff that a word names. */
export const tintOf = (word: string) => materialOf.get(word);

/** Many things bear the very name of their glyph: a lotus, a tiger, a whip. */
const namesake = (word: string): Thing | undefined =>
	hasGlyph(word) ? { glyphs: [word], materials: ["silk"] } : undefined;

/** The sign of what a file name tells, if any of its words is known. */
export function signOf(name: string): Sign | undefined {
	// Cuts at each run of characters outside a to z, so "iron_spine_spear_2" gives iron, spine and
	// spear. Capitals cut as well, which means that names have to be in lower case. A slash also
	// parts words, so folders must be taken off first or their words would count too. Single
	// letters are dropped before pairs are made, and the words on both sides of one become
	// neighbours.
	const words = name.split(/[^a-z]+/).filter((word) => word.length > 1);
	// Keeps a place for each word, known or not, so that an index here is also an index into
	// words. The most exact answer comes first: the pair with the word before, then the word
	// alone, then a glyph of the same name. In "iron_spine_spear" the last word is found as
	// "spine_spear", a curvy knife, and does not reach the row of "spear". For the first word the
	// pair starts with "undefined", which matches no key, so the word alone is tried next.
	const known = words.map(
		(word, i) =>
			thingOf.get(`${words[i - 1]}_${word}`) ??
			thingOf.get(word) ??
			namesake(word),
	);
	// Unknown words behind the last known one are passed over. If no word is known the index is
	// -1, there is no element at that place, and the name has no sign.
	const last = known.findLastIndex(Boolean);
	const thing = known[last];
	if (!thing) return undefined;
	// A new one for each call, made from the name alone, so that no call changes what a later one
	// picks.
	const dice = new Dice(name);
	// NaN if the name does not end in digits. NaN and 0 are both falsy: in either case the dice
	// choose and the grade stays undefined.
	const number = numberOf(name);
	// With a number, entries are taken in turn: "box_7" gives (7 - 1) % 5 = 1 in a row of five
	// materials, which is cinnabar, the same as "box_2". Otherwise a value from the dice is scaled
	// to the length; it has to be at least 0 and below 1 to hit an entry. An empty list gives
	// undefined, which is why both results have a fallback.
	const choose = <T>(list: readonly T[]) =>
		list[
			number
				? (number - 1) % list.length
				: Math.floor(dice.next() * list.length)
		];
	// Chosen before the glyph, and even if a colour word overrides it later. Without a number each
	// choice takes one value from the dice, so swapping these two lines, or skipping this one,
	// could give such names other glyphs.
	const material = choose(thing.materials);
	// A number moves glyph and material on together, each within its own list: "weapon_2" takes
	// the second glyph, guandao, while the single material stays steel because 1 % 1 is 0.
	const glyph = choose(thing.glyphs) ?? "";
	// Only words before the thing are asked for tint, emblem and dye, and the leftmost with an
	// answer wins. "gold_seal_3" is a seal of grade 3 in gilt, though its number points at jade,
	// and its emblem is the ingot that "gold" finds. An earlier thing that has the chosen glyph
	// among its own gives no emblem: "tiger_tally" shows the tiger's head once, not twice. The dye
	// goes by the word itself, so "tiger" makes it white there.
	return {
		glyph,
		material:
			words.slice(0, last).map(tintOf).find(Boolean) ?? material ?? "silk",
		emblem:
			thing.emblem ??
			known.slice(0, last).find((word) => word && !word.glyphs.includes(glyph))
				?.glyphs[0],
		grade: number || undefined,
		dye: words
			.slice(0, last)
			.map((word) => dyes[word])
			.find(Boolean),
	};
}
