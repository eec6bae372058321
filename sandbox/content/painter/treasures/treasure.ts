/*
 * Turns a sign, meaning a glyph name with a material and optional details, into a picture at a
 * given place and size. The name is looked up in a table of hand-made drawings; a hit is drawn in
 * a square of 100 units scaled to size, and a miss falls back to the glyph itself, shaded as a
 * relief. Callers may enter with a full sign, with a bare pair of name and material, or with a
 * glow behind the thing. All these ways end in drawThing, which alone sets up the pen for the
 * drawings.
 */
import type { Pen } from "../brush";
import { drawGlyph, outlineOf } from "../glyph";
import { glow } from "../kit/shapes";
import { type Cloth, cloth, type Material, material } from "../palette";
import type { Sign } from "../words";
import * as animals from "./animals";
import * as armour from "./armour";
import * as arms from "./arms";
import * as buildings from "./buildings";
import * as famous from "./famousArms";
import * as food from "./food";
import { type Drawing, shadeEdges, type Tones } from "./form";
import * as packs from "./packs";
import * as riches from "./riches";
import * as stuffs from "./stuffs";
import * as tools from "./tools";
import * as vessels from "./vessels";
import * as writings from "./writings";

/** Glyphs lie on a field of so many units; so far their edges are lit. */
const FIELD = 512;
/**
 * Measured in units of the glyph's field, so it grows with the picture: at size 100 it comes to
 * about 2.1.
 */
const RAISED = 11;

/** What is drawn by hand in place of the glyph of this name. */
const drawings: Readonly<Record<string, Drawing>> = {
	jian: arms.straightSword,
	broadsword: arms.broadsword,
	guandao: arms.crescentGlaive,
	qiang: arms.spear,
	ji: arms.halberd,
	"crossed-swords": arms.crossedSwords,
	"crossed-axes": arms.crossedHalberds,
	"curvy-knife": arms.serpentSpear,
	"pocket-bow": arms.warBow,
	"war-axe": arms.axe,
	crossbow: arms.crossbow,
	"flat-hammer": arms.mace,
	whip: arms.whip,
	caltrops: arms.caltrops,
	"sewing-needle": arms.needles,
	"long-lance": famous.longLance,
	"flagged-spear": famous.flaggedSpear,
	"spiked-lance": famous.spikedLance,
	"hooked-spear": famous.hookedSpear,
	"winged-spear": famous.wingedSpear,
	"tiger-spear": famous.tigerSpear,
	"needle-spear": famous.needleSpear,
	"twin-bladed-spear": famous.twinBladedSpear,
	"ringed-glaive": famous.ringedGlaive,
	"wave-glaive": famous.waveGlaive,
	"brow-glaive": famous.browGlaive,
	"broad-glaive": famous.broadGlaive,
	"tiger-glaive": famous.tigerGlaive,
	"hook-glaive": famous.hookGlaive,
	"maned-glaive": famous.manedGlaive,
	"ringed-sabre": famous.ringedSabre,
	"curved-sabre": famous.curvedSabre,
	"ingot-sabre": famous.ingotSabre,
	"saw-sabre": famous.sawSabre,
	"forked-sabre": famous.forkedSabre,
	"wave-sabre": famous.waveSabre,
	dagger: famous.dagger,
	"jointed-rod": famous.jointedRod,
	"ribboned-sword": famous.ribbonedSword,
	"sheathed-sword": famous.sheathedSword,
	"flame-sword": famous.flameSword,
	"star-sword": famous.starSword,
	"lightning-sword": famous.lightningSword,
	"bronze-sword": famous.bronzeSword,
	"dragon-sword": famous.dragonSword,
	"moon-halberd": famous.moonHalberd,
	"beak-halberd": famous.beakHalberd,
	"crossed-beaks": famous.crossedBeaks,
	"hand-halberd": famous.handHalberd,
	"heavy-halberd": famous.heavyHalberd,
	"curved-bow": famous.curvedBow,
	"quivered-bow": famous.quiveredBow,
	"goose-bow": famous.gooseBow,
	"repeating-crossbow": famous.repeatingCrossbow,
	"fire-crossbow": famous.fireCrossbow,
	"pick-axe": famous.pickAxe,
	"feathered-axe": famous.featheredAxe,
	"ambush-plan": famous.ambushPlan,
	memorial: famous.memorial,
	"wrapped-scrolls": famous.wrappedScrolls,
	vest: armour.armour,
	helm: armour.helmet,
	cap: armour.courtCap,
	crown: armour.crown,
	"round-shield": armour.roundShield,
	cape: armour.cloak,
	robe: armour.cloak,
	"viking-shield": armour.kiteShield,
	"bordered-shield": armour.kiteShield,
	"scale-mail": armour.scaleArmour,
	"mail-shirt": armour.mailShirt,
	"shoulder-armor": armour.scaleArmour,
	coin: riches.coin,
	"two-coins": riches.coins,
	"money-tree": riches.moneyTree,
	ingot: riches.ingot,
	emerald: riches.gem,
	"ice-shard": riches.iceShard,
	"jade-pendant": riches.pendant,
	"jade-disc": riches.jadeDisc,
	"gem-pendant": riches.necklace,
	"emerald-necklace": riches.necklace,
	huang: riches.jadeArch,
	"phoenix-pin": riches.phoenixPin,
	"oyster-pearl": riches.pearl,
	"tiger-head": riches.tigerTally,
	"fire-gem": riches.soulStone,
	gems: riches.gems,
	"sea-cucumber": food.seaCucumber,
	lotus: food.lotus,
	"dumpling-bao": food.bun,
	meat: food.meat,
	wheat: food.grain,
	"grain-bundle": food.grain,
	haycock: food.hay,
	"three-leaves": food.herbs,
	peach: food.peach,
	spices: food.spices,
	"root-tip": food.root,
	tuber: food.tuber,
	"child-fruit": food.childFruit,
	ore: stuffs.ore,
	obsidian: stuffs.obsidian,
	minerals: stuffs.crystals,
	"crystal-cluster": stuffs.crystals,
	"rolled-cloth": stuffs.clothRoll,
	brocade: stuffs.brocade,
	ding: vessels.tripod,
	cauldron: vessels.censer,
	"covered-jar": vessels.wineJar,
	"locked-chest": vessels.chest,
	"open-chest": vessels.openChest,
	"open-treasure-chest": vessels.openChest,
	present: vessels.giftBox,
	"swap-bag": vessels.pouch,
	bundle: packs.bundle,
	hamper: packs.hamper,
	chests: packs.chests,
	wagon: packs.wagon,
	lacquerware: vessels.lacquerware,
	"asian-lantern": vessels.lantern,
	bowl: vessels.bowl,
	"fire-bowl": vessels.censer,
	"feather-fan": tools.featherFan,
	scales: tools.scales,
	sundial: tools.sundial,
	compass: tools.southPointer,
	"firework-rocket": tools.firework,
	drum: tools.drum,
	chime: tools.chime,
	"mirror-mirror": tools.bronzeMirror,
	zither: tools.zither,
	"paint-brush": tools.writingBrush,
	"wizard-staff": tools.staff,
	"anvil-impact": tools.anvil,
	anvil: tools.anvil,
	"vertical-banner": tools.banner,
	abacus: tools.abacus,
	"merit-tablet": tools.meritTablet,
	"bound-book": writings.titledBook,
	slips: writings.bambooSlips,
	"scroll-unfurled": writings.edict,
	"tied-scroll": writings.tiedScroll,
	"treasure-map": writings.plan,
	"armor-blueprint": writings.weaponPlan,
	"armour-plan": writings.armourPlan,
	"urgent-letter": writings.urgentLetter,
	seal: writings.beastSeal,
	stamper: writings.beastSeal,
	calendar: writings.almanac,
	hall: buildings.palace,
	pagoda: buildings.pagoda,
	sailboat: buildings.junk,
	"horse-head": animals.horse,
	"sea-dragon": animals.dragon,
	rabbit: animals.hare,
	rooster: animals.pheasant,
	"eagle-emblem": animals.phoenix,
	roe: animals.roe,
	deer: animals.stag,
	boar: animals.boar,
	wolf: animals.wolf,
	"polar-bear": animals.bear,
	feline: animals.tiger,
	"white-tiger": animals.whiteTiger,
	"black-tortoise": animals.blackTortoise,
	leopard: animals.leopard,
};

/** What nobody has drawn yet: its glyph, raised like cast metal. */
function drawRelief(
	pen: Pen,
	glyph: string,
	tones: Tones,
	x: number,
	y: number,
	size: number,
) {
	// The flat glyph with its outline and shadow comes first, while nothing is clipped; after the
	// clip below, the parts outside the shape would be cut off. Outline and shadow are shares of
	// the size, so at size 100 they measure 2.2 and 2.
	drawGlyph(pen, glyph, x, y, size, tones, {
		outline: size * 0.022,
		outlineColour: "#190f0c",
		shadow: size * 0.02,
	});
	const shape = outlineOf(glyph);
	pen.save();
	// The outline is given in field units from the upper left corner, so the origin moves there
	// from the middle and 512 units shrink to the size.
	pen.translate(x - size / 2, y - size / 2);
	pen.scale(size / FIELD, size / FIELD);
	// The clip keeps the shaded edges inside the glyph. It has to come after the scaling, since
	// the path is read in the units in force at that moment, and the restore lifts it again.
	pen.clip(shape);
	shadeEdges(pen, shape, RAISED, tones);
	pen.restore();
}

/**
 * Puts a cloth's colours into the order that drawings expect, light, middle, dark; the palette
 * lists them as colour, shade, light. Without a name the result stays undefined, which lets a
 * drawing choose its own default, as the feather fan does with white.
 */
const dyed = (name: Cloth | undefined): Tones | undefined => {
	if (!name) return undefined;
	const [colour, shade, light] = cloth[name];
	return [light, colour, shade];
};

/** A thing around a middle point; `size` is its height. */
export function drawThing(
	pen: Pen,
	{ glyph, material: made, dye, shaft, ...details }: Sign,
	x: number,
	y: number,
	size: number,
) {
	// The type promises a drawing for any name, but an unknown one yields undefined, and the check
	// below depends on that.
	const drawing = drawings[glyph];
	const tones = material[made];
	if (!drawing) {
		// A relief uses only glyph, material, place and size; dye, shaft and the remaining details
		// have no effect on it.
		drawRelief(pen, glyph, tones, x, y, size);
		return;
	}
	pen.save();
	// The origin moves from the middle to the upper left corner. For size 200 at 300,300 it lands
	// on 200,200 with scale 2, so the drawing's middle, 50,50, falls on 300,300 again.
	pen.translate(x - size / 2, y - size / 2);
	pen.scale(size / 100, size / 100);
	// Round joins and caps are set once here for all drawings, and the restore keeps them from
	// reaching whatever the caller draws next.
	pen.lineJoin = "round";
	pen.lineCap = "round";
	// Dye and shaft arrive as cloth names and leave as tones, so drawings never look up the
	// palette for them. The other details pass through unchanged.
	drawing(pen, tones, { ...details, dye: dyed(dye), shaft: dyed(shaft) });
	pen.restore();
}

/** A thing without further details, as tables write it. */
export type PlainSign = readonly [glyph: string, made: Material];

/**
 * With no details given, drawings use their defaults; a gem, for instance, gets grade 4 and so
 * eight sides without gold.
 */
export const drawPlain = (
	pen: Pen,
	[glyph, made]: PlainSign,
	x: number,
	y: number,
	size: number,
) => drawThing(pen, { glyph, material: made }, x, y, size);

/** A thing in its own glow. */
export function drawTreasure(
	pen: Pen,
	sign: Sign,
	x: number,
	y: number,
	size: number,
) {
	// The glow must come before the thing, or it would lie over it. It takes the middle tone of
	// the material, even where the drawing itself uses fixed colours.
	glow(pen, x, y, size * 0.72, material[sign.material][1]);
	drawThing(pen, sign, x, y, size);
}
