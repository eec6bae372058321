import type { Pen } from "../brush";
import { drawGlyph, outlineOf } from "../glyph";
import { glow } from "../kit/shapes";
import { type Cloth, cloth, type Material, material } from "../palette";
import type { Sign } from "../words";
import * as animals from "./animals";
import * as arms from "./arms";
import * as buildings from "./buildings";
import * as famous from "./famousArms";
import { type Drawing, shadeEdges, type Tones } from "./form";
import * as goods from "./goods";
import * as riches from "./riches";
import * as vessels from "./vessels";
import * as writings from "./writings";

/** Glyphs lie on a field of so many units; so far their edges are lit. */
const FIELD = 512;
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
	vest: arms.armour,
	helm: arms.helmet,
	cap: arms.courtCap,
	crown: arms.crown,
	"round-shield": arms.roundShield,
	"feather-fan": arms.featherFan,
	ding: vessels.tripod,
	cauldron: vessels.censer,
	"covered-jar": vessels.wineJar,
	"locked-chest": vessels.chest,
	"open-chest": vessels.openChest,
	"open-treasure-chest": vessels.openChest,
	present: vessels.giftBox,
	"swap-bag": vessels.pouch,
	"asian-lantern": vessels.lantern,
	scales: vessels.scales,
	sundial: vessels.sundial,
	"bound-book": writings.titledBook,
	slips: writings.bambooSlips,
	"scroll-unfurled": writings.edict,
	"tied-scroll": writings.tiedScroll,
	"treasure-map": writings.plan,
	"armor-blueprint": writings.blueprint,
	seal: writings.beastSeal,
	stamper: writings.beastSeal,
	calendar: writings.almanac,
	coin: riches.coin,
	"two-coins": riches.coins,
	ingot: riches.ingot,
	emerald: riches.gem,
	lotus: riches.lotus,
	compass: riches.southPointer,
	"firework-rocket": riches.firework,
	cape: goods.cloak,
	robe: goods.cloak,
	"horse-head": goods.horse,
	"jade-pendant": goods.pendant,
	"jade-disc": goods.jadeDisc,
	"gem-pendant": goods.necklace,
	"emerald-necklace": goods.necklace,
	"viking-shield": goods.kiteShield,
	"bordered-shield": goods.kiteShield,
	"scale-mail": goods.scaleArmour,
	"shoulder-armor": goods.scaleArmour,
	"samurai-helmet": arms.helmet,
	"dumpling-bao": goods.bun,
	meat: goods.meat,
	wheat: goods.grain,
	"grain-bundle": goods.grain,
	ore: goods.ore,
	minerals: goods.crystals,
	"crystal-cluster": goods.crystals,
	"rolled-cloth": goods.clothRoll,
	"three-leaves": goods.herbs,
	peach: goods.peach,
	"root-tip": goods.root,
	tuber: goods.tuber,
	"child-fruit": goods.childFruit,
	huang: goods.jadeArch,
	"oyster-pearl": goods.pearl,
	"tiger-head": goods.tigerTally,
	bowl: goods.bowl,
	"fire-gem": goods.soulStone,
	drum: goods.drum,
	hall: buildings.palace,
	pagoda: buildings.pagoda,
	gems: riches.gems,
	"war-axe": arms.axe,
	crossbow: arms.crossbow,
	"flat-hammer": arms.mace,
	whip: arms.whip,
	"mirror-mirror": vessels.bronzeMirror,
	zither: vessels.zither,
	"paint-brush": vessels.writingBrush,
	"wizard-staff": arms.staff,
	"sea-dragon": animals.dragon,
	"anvil-impact": arms.anvil,
	anvil: arms.anvil,
	"fire-bowl": vessels.censer,
	"vertical-banner": arms.banner,
	sailboat: buildings.junk,
	abacus: buildings.abacus,
	rabbit: animals.hare,
	rooster: animals.pheasant,
	"eagle-emblem": animals.phoenix,
	roe: animals.roe,
	deer: animals.stag,
	boar: animals.boar,
	wolf: animals.wolf,
	"polar-bear": animals.bear,
	feline: animals.tiger,
	leopard: animals.leopard,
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
	drawGlyph(pen, glyph, x, y, size, tones, {
		outline: size * 0.022,
		outlineColour: "#190f0c",
		shadow: size * 0.02,
	});
	const shape = outlineOf(glyph);
	pen.save();
	pen.translate(x - size / 2, y - size / 2);
	pen.scale(size / FIELD, size / FIELD);
	pen.clip(shape);
	shadeEdges(pen, shape, RAISED, tones);
	pen.restore();
}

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
	const drawing = drawings[glyph];
	const tones = material[made];
	if (!drawing) {
		drawRelief(pen, glyph, tones, x, y, size);
		return;
	}
	pen.save();
	pen.translate(x - size / 2, y - size / 2);
	pen.scale(size / 100, size / 100);
	pen.lineJoin = "round";
	pen.lineCap = "round";
	drawing(pen, tones, { ...details, dye: dyed(dye), shaft: dyed(shaft) });
	pen.restore();
}

/** A thing without further details, as tables write it. */
export type PlainSign = readonly [glyph: string, made: Material];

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
	glow(pen, x, y, size * 0.72, material[sign.material][1]);
	drawThing(pen, sign, x, y, size);
}
