/*
 * Turns the name of a weapon into the sign that describes how to paint it. The table keeps each
 * look as a short tuple, and the function at the end looks a name up and spreads the tuple into an
 * object with named fields. Nothing is drawn here: a look only names a glyph, a material and the
 * cloths for dye and shaft. The glyph is typed as a plain string, so the compiler will not catch a
 * misspelt one in the table.
 */
import type { Cloth, Material } from "../palette";
import type { Sign } from "../words";

/**
 * The order of the places carries the meaning: the first cloth is the dye and the second is the
 * shaft. To give a later place while leaving out an earlier one, write undefined in the gap, as
 * the entries with a title or an emblem do.
 */
type Look = readonly [
	glyph: string,
	material: Material,
	dye?: Cloth,
	shaft?: Cloth,
	extra?: Pick<Sign, "emblem" | "title">,
];

/** What the exclusive weapons look like, by the names of their files: no two are alike. */
const looks: Readonly<Record<string, Look>> = {
	// Spears and lances
	serpent_spear: ["curvy-knife", "steel", "cinnabar", "ink"],
	iron_spine_spear: ["curvy-knife", "ink", "ochre", "cinnabar"],
	silver_spear: ["qiang", "steel", "white", "white"],
	heshuo_spear: ["qiang", "ink", "azure", "ink"],
	heritage_spear: ["qiang", "gilt", "malachite", "cinnabar"],
	overlord_spear: ["tiger-spear", "gilt", "cinnabar", "ink"],
	steel_tip_spear: ["needle-spear", "steel", "ink"],
	gale_spear: ["winged-spear", "azure", "white", "azure"],
	versatile_spear: ["hooked-spear", "bronze", "plum"],
	vanguard_spear: ["flagged-spear", "steel", "cinnabar"],
	double_edge_spear: ["twin-bladed-spear", "steel", "plum", "cinnabar"],
	jiangxia_lance: ["long-lance", "azure", "teal"],
	camp_breaker_lance: ["spiked-lance", "steel", "cinnabar", "ink"],
	// Glaives
	green_dragon_glaive: ["guandao", "steel", "cinnabar", "malachite"],
	xiaoyao_glaive: ["ringed-glaive", "azure", "azure"],
	hanzhong_glaive: ["tiger-glaive", "gilt", "ochre", "cinnabar"],
	whetted_glaive: ["brow-glaive", "steel", "cinnabar"],
	successor_glaive: ["hook-glaive", "gilt", "malachite", "cinnabar"],
	white_horse_glaive: ["maned-glaive", "silk", "white", "white"],
	hebei_glaive: ["broad-glaive", "steel", "plum", "ink"],
	sishui_glaive: ["wave-glaive", "azure", "teal", "ink"],
	// Sabres
	tiger_guard_sword: ["ringed-sabre", "gilt", "ochre"],
	water_parting_sword: ["forked-sabre", "azure", "azure"],
	ancient_ingot_sword: ["ingot-sabre", "bronze", "ink"],
	liaoxi_sword: ["curved-sabre", "steel", "ochre"],
	guardian_sword: ["broadsword", "steel", "cinnabar"],
	bridge_sword: ["saw-sabre", "steel", "ink"],
	fubo_sword: ["wave-sabre", "jade", "teal"],
	snow_dagger: ["dagger", "silk", "azure"],
	iron_whip: ["jointed-rod", "steel", "ink"],
	// Straight swords
	qinggang_sword: ["jian", "azure", "teal"],
	melody_sword: ["ribboned-sword", "jade", "malachite"],
	wildfire_sword: ["flame-sword", "cinnabar", "ochre"],
	hidden_edge_sword: ["sheathed-sword", "steel", "azure"],
	wanderer_sword: ["jian", "bronze", "ochre"],
	heaven_sword: ["star-sword", "steel", "azure"],
	composed_sword: ["bronze-sword", "bronze", "malachite"],
	purple_lightning_sword: ["lightning-sword", "plum", "plum"],
	white_cloak_sword: ["ribboned-sword", "silk", "white", "white"],
	alliance_sword: ["dragon-sword", "gilt", "cinnabar"],
	twin_swords: ["crossed-swords", "azure"],
	// Halberds
	sky_halberd: ["ji", "gilt", "cinnabar", "ink"],
	xiling_halberd: ["moon-halberd", "steel", "azure"],
	steadfast_halberd: ["heavy-halberd", "steel", "plum", "ink"],
	frontier_halberd: ["beak-halberd", "bronze", "cinnabar"],
	shenting_halberd: ["hand-halberd", "steel", "malachite"],
	brocade_halberds: ["crossed-axes", "azure", "cinnabar"],
	iron_halberds: ["crossed-beaks", "ink", "ochre", "ink"],
	// Axes
	mountain_axe: ["war-axe", "steel", "cinnabar"],
	tunnel_axe: ["pick-axe", "bronze"],
	southern_axe: ["feathered-axe", "bronze", "malachite"],
	// Bows and crossbows
	carved_bow: ["pocket-bow", "cinnabar", "ochre"],
	pine_bow: ["pocket-bow", "jade", "malachite"],
	swift_bow: ["curved-bow", "azure", "white"],
	scholar_bow: ["curved-bow", "silk", "plum"],
	twin_quiver_bow: ["quivered-bow", "wood", "cinnabar"],
	golden_goose_bow: ["goose-bow", "gilt", "cinnabar"],
	chencang_crossbow: ["crossbow", "wood", "cinnabar"],
	new_fort_crossbow: ["repeating-crossbow", "steel", "azure"],
	fire_crossbow: ["fire-crossbow", "wood", "ochre", "cinnabar"],
	// What advisers fight with
	phoenix_fan: ["feather-fan", "gilt", "cinnabar"],
	mountain_map_scroll: ["treasure-map", "silk"],
	ambush_map_scroll: ["ambush-plan", "silk"],
	twelve_plans_scroll: [
		"bound-book",
		"plum",
		undefined,
		undefined,
		{ title: "奇策" },
	],
	subtle_scroll: [
		"scroll-unfurled",
		"plum",
		undefined,
		undefined,
		{ emblem: "yin-yang" },
	],
	couch_scroll: ["tied-scroll", "silk"],
	remonstrance_scroll: ["memorial", "gilt"],
	classics_scroll: ["wrapped-scrolls", "azure"],
};

/**
 * The name must match a key exactly, underscores included. A name that is not in the table gives
 * undefined and no error, so the caller has to deal with a weapon that has no look of its own.
 */
export function famousLook(name: string): Sign | undefined {
	const look = looks[name];
	// The record's type promises a look for any string, but at run time a missing key yields
	// undefined. This check must stay ahead of the destructuring, which would throw on it.
	if (!look) return undefined;
	const [glyph, material, dye, shaft, extra] = look;
	// Spreading an absent extra adds nothing, while a missing dye or shaft stays as a key set to
	// undefined. So tunnel_axe gives the glyph pick-axe in bronze with both cloths undefined, and
	// subtle_scroll also gains the emblem yin-yang.
	return { glyph, material, dye, shaft, ...extra };
}
