/*
 * Turns the path of an effect into a sheet of frames. The path is held against a table of
 * patterns; the row that fits gives an Effect, ready made or built from what the pattern captured,
 * and its motion is then handed to `frameSheet`, which calls it with a pen and a time. The helpers
 * wrap motions from the neighbouring modules to set their size, direction, place or cell. Several
 * wrappers move or scale the pen without undoing it, so whatever is drawn after such a motion
 * needs a save and restore around it. A path that fits no row gets a soft glow, not an error.
 */
import { dragon } from "../army/monsters";
import { drawTownsman, type Heading, townsfolk } from "../army/townsfolk";
import { dissolve } from "../brush";
import { frameSheet } from "../frameSheet";
import type { Painter } from "../painters";
import { cloth, countryDyes, type Material } from "../palette";
import { drawTreasure } from "../treasures/treasure";
import * as battle from "./battle";
import * as battlefield from "./battlefield";
import { cloudCurtain } from "./cloudCurtain";
import * as marks from "./marks";
import { type Motion, once, scaled, TURN } from "./motion";
import * as scenes from "./scenes";
import { weather } from "./weather";

/** A movement on frames of its own size; 160 by 160 units and ten frames unless told otherwise. */
interface Effect {
	/**
	 * Draws around 0, 0, which is the middle of the cell, so a change of width or height adds room
	 * on both sides alike.
	 */
	readonly motion: Motion;
	readonly width?: number;
	readonly height?: number;
	readonly frames?: number;
	/** How much smaller than in the client it is painted: for what fills the screen. */
	readonly enlarged?: number;
}

/** A small effect: its motion's 200 units fill so many. */
const sized = (size: number, motion: Motion, frames = 10): Effect => ({
	motion: scaled(size / 200, motion),
	width: size,
	height: size,
	frames,
});

/** The client takes shots to fly to the left, and mirrors them for the other way. */
const leftward =
	(motion: Motion): Motion =>
	(pen, time) => {
		// Mirrors the x axis for all that follows and does not set it back.
		pen.scale(-1, 1);
		motion(pen, time);
	};

/** Over the whole field. On wide screens its sides lie within sight, so they fade. */
const field = (motion: Motion): Effect => ({
	motion: (pen, time) => {
		// A motion may leave its opacity or transform on the pen, as `flood` does with
		// `globalAlpha`. Without the restore the fading of the sides below would work with that.
		pen.save();
		motion(pen, time);
		pen.restore();
		// A quarter turn one way and then the other lets the same call serve both sides. It ends
		// at 238, half of the 476 units of width.
		for (const side of [-1, 1]) {
			pen.save();
			pen.rotate((side * Math.PI) / 2);
			dissolve(pen, 178, 238);
			pen.restore();
		}
	},
	width: 476,
	height: 268,
	frames: 12,
	enlarged: 2,
});

/**
 * The cell is 30 units larger than the line, 15 on each side: `rim(84, 64)` gives 114 by 94. The
 * thickest stroke of the light is 8, so it reaches 4 units beyond the line and stays inside. A
 * `notch` left out reaches `shiningRim` as undefined, which then takes its own default.
 */
const rim = (
	width: number,
	height: number,
	notch?: number,
	frames = 12,
): Effect => ({
	motion: marks.shiningRim(width, height, notch),
	width: width + 30,
	height: height + 30,
	frames,
});

/**
 * Moves the picture up within its cell, while width, height and frames stay as they were. The
 * shift has to fit into the free margin: the strip's rim has 15 units above its line and is lifted
 * by 2.
 */
const lifted = (by: number, { motion, ...effect }: Effect): Effect => ({
	...effect,
	motion: (pen, time) => {
		pen.translate(0, -by);
		motion(pen, time);
	},
});

/**
 * The cell grows with the word: two letters at size 72 need 2 * 78 + 44 = 200 units of width and
 * 106 of height. The 6 added per letter cover the spacing of 4 that `title` sets, the 44 the
 * outline and both ends.
 */
const lettered = (word: string, size = 58): Effect => ({
	motion: marks.title(word, size),
	width: word.length * (size + 6) + 44,
	height: size + 34,
	frames: 12,
});

/**
 * In the order of the ranks, 1 to 5; `soulSeal` takes the digit from the path less one.
 */
const ranks = ["#a4c7d9", "#48a5ed", "#3ab683", "#a750ff", "#ff7f00"] as const;
const seals: Readonly<Record<string, readonly [string, Material]>> = {
	warbreaker: ["crossed-swords", "cinnabar"],
	guardian: ["round-shield", "azure"],
	scholar: ["scroll-unfurled", "jade"],
	granary: ["grain-bundle", "gilt"],
};

/**
 * Builds a seal from the captured kind and rank. A path ending in `r3` takes the third colour. One
 * ending in `asleep` captures no rank, so the index becomes NaN, no colour is found, and the seal
 * is drawn grey and asleep; a digit outside 1 to 5 ends the same way.
 */
const soulSeal = ([, kind = "", rank]: RegExpExecArray): Effect => {
	// A kind that is not in the table still gets a seal, with an emblem of its own.
	const [emblem, material] = seals[kind] ?? ["fire-gem", "plum"];
	const light = ranks[Number(rank) - 1];
	return sized(
		200,
		marks.relic(
			{ glyph: "seal", material, emblem },
			light ?? "#8a7f70",
			Boolean(light),
		),
	);
};

/**
 * Looks the townsman up once, when the effect is built, and not again for each frame. An unknown
 * name becomes `npc1`; should that be missing too, the frames stay empty.
 */
const person = (name: string, heading: Heading): Effect => {
	const who = townsfolk[name] ?? townsfolk.npc1;
	return {
		motion: (pen, time) => {
			pen.translate(0, 30);
			pen.scale(0.62, 0.62);
			if (who) drawTownsman(pen, who, heading, time);
		},
		width: 76,
		height: 96,
		frames: 8,
	};
};

/** Somebody with a gift for the lord, which shows above the crowd. */
const giver = (name: string, heading: Heading): Effect => {
	// Takes over the width and frames of the walker and changes the rest. In the walker's own 96
	// units the top edge lies at -48, and the gift at about -50 would be cut; with 136 the edge is
	// at -68.
	const walker = person(name, heading);
	return {
		...walker,
		height: 136,
		motion: (pen, time) => {
			// The walker shifts and shrinks the pen. Without the restore the gift would be drawn
			// at 0.62 of its size and 30 units too low.
			pen.save();
			walker.motion(pen, time);
			pen.restore();
			const y = -50 + 2 * Math.sin(time * TURN);
			drawTreasure(pen, { glyph: "present", material: "cinnabar" }, 0, y, 30);
		},
	};
};

/**
 * Leads from the word captured in a path to a Heading. The keys are plain strings, so a captured
 * word can be looked up without a cast, and the caller names what to take when nothing is found.
 */
const headings: Readonly<Record<string, Heading>> = {
	up: "up",
	down: "down",
	left: "left",
	right: "right",
};

/**
 * The place in this list counts: `holybattle_enemy1` takes the first guard and `holybattle_enemy5`
 * the last. The third also stands in for digits without a guard and is the one who lies beaten in
 * `beatenGuard`, so a new order changes all of these.
 */
const guards = [
	{ dye: cloth.plum, arms: "axe", headgear: "scarf", cape: true },
	{ dye: cloth.ink, arms: "sword", shield: true },
	{ dye: cloth.ochre, arms: "spear" },
	{ dye: cloth.malachite, arms: "glaive", horse: "#8a6243" },
	{ dye: cloth.cinnabar, arms: "glaive", horse: "#8f3a24", cape: true },
] as const;

const beatenGuard: Motion = (pen, time) => {
	pen.translate(44, 66);
	pen.scale(1.2, 1.2);
	scenes.drawFallen(pen, guards[2]);
	// Adds to the scale of 1.2 above, so the daze is drawn at 0.54, still around the point that
	// the fallen guard was moved to.
	pen.scale(0.45, 0.45);
	battle.dazed(pen, time);
};

/**
 * The keys are the words that the `child/purple` pattern lets through. A word added to the pattern
 * needs an entry here, or its title stays blank.
 */
const DRILLED: Readonly<Record<string, string>> = {
	leader: "统率精进",
	attack: "武力精进",
	intell: "智力精进",
};

/**
 * A ready effect is built once, when the module loads; a function is called with the match at each
 * lookup. The function form is for rows whose picture depends on a captured part of the path.
 */
type Row = readonly [
	name: RegExp,
	effect: Effect | ((match: RegExpExecArray) => Effect),
];

/** By the path; the first row that fits. */
export const effects: readonly Row[] = [
	// Battle: skills, shots, states
	[/arrow_rain_full$/, field(battlefield.arrowRain)],
	[/fire_full$/, field(battlefield.seaOfFire)],
	[/flood_full$/, field(battlefield.flood)],
	[/thunder_full$|_full$/, field(battlefield.storm)],
	[/hit_slash$/, sized(180, battle.slash)],
	[/hit_thrust$/, sized(180, battle.thrust)],
	[/hit_shock$/, sized(180, battle.shock)],
	[/(?:hit|launch)_plan$/, sized(180, once(battle.eightSigns))],
	[
		/launch_blade$/,
		sized(
			160,
			once(marks.relic({ glyph: "broadsword", material: "steel" }, "#8fd6ee")),
		),
	],
	[
		/launch_spear$/,
		sized(
			160,
			once(marks.relic({ glyph: "spears", material: "steel" }, "#ffd66e")),
		),
	],
	[/launch_drum$/, sized(160, once(battle.drumRoll))],
	[/effect\/arrow(?:_flight)?$/, sized(110, leftward(battle.arrow), 4)],
	[/stone(?:_flight)?$/, sized(110, leftward(battle.boulder), 8)],
	[/fireball(?:_flight)?$/, sized(130, leftward(battle.fireball), 8)],
	[/arrow_hit$/, sized(130, battle.impact("#f0d9a0", "#c9a36a"))],
	[/stone_hit$/, sized(150, battle.impact("#e9d7ab", "#9a8f7c"))],
	[/fireball_hit$/, sized(170, scenes.explosion)],
	[/arrow_launch$/, sized(110, battle.launch("#c9a36a"))],
	[/stone_launch$/, sized(110, battle.launch("#b39a72"))],
	[/fireball_launch$/, sized(120, battle.launch("#f39a3a"))],
	[/buff_burn$/, sized(160, battle.fire(84, 0.8))],
	[/buff_confuse$/, sized(160, battle.dazed)],
	[/buff_ill$/, sized(160, battle.poison)],
	[/buff_trapped$/, sized(160, battle.bound)],
	[/buff_(?:guard|shield)$/, sized(170, battle.ward)],
	[/buff_inspire$/, sized(160, battle.inspired)],
	[/buff_heal$/, sized(160, battle.heal)],
	[/\/heal$/, sized(160, once(battle.heal))],
	[/(?:buff|morale)_up$/, sized(150, once(battle.change(true)))],
	[/(?:buff|morale)_down$/, sized(150, once(battle.change(false)))],
	[/buff_other$/, sized(160, once(marks.ripple("#ffe9a8", 0.4)))],
	[/tx023$/, { ...sized(150, marks.stamped("反击", "#2f6f8f")), frames: 10 }],
	[/tx024$/, { ...sized(150, marks.stamped("暴击")), frames: 10 }],
	[/tx026$/, sized(150, battle.ardour)],
	[/tztx001$/, sized(300, scenes.duel, 12)],
	[/tztx002$/, lettered("大获全胜", 72)],
	[/tztx003$/, lettered("兵败", 72)],

	// People
	[
		/patrol\/(npc\d+)_(up|down|left|right)$/,
		([, who = "", way = ""]) => giver(who, headings[way] ?? "down"),
	],
	[
		/\/(smsr|nwg)(_down)?$/,
		([, who = "", down]) => person(who, down ? "down" : "up"),
	],
	[
		/tower_hero_walk$/,
		sized(
			150,
			scenes.fighter(
				{ ...scenes.infantry, cape: true, arms: "sword" },
				"walk",
				1.4,
			),
			8,
		),
	],
	[/holybattle_enemy_die$/, { ...sized(170, beatenGuard), height: 250 }],
	[
		/holybattle_enemy(\d)$/,
		([, kind]) =>
			sized(200, scenes.guardPost(guards[Number(kind) - 1] ?? guards[2]), 8),
	],
	[
		/soldier_(stand|run|atk|hit)$/,
		([, what = ""]) => ({
			...sized(
				170,
				scenes.fighter(
					scenes.infantry,
					({ run: "walk", atk: "attack", hit: "hit" } as const)[what] ?? "idle",
					1.3,
				),
				8,
			),
			// A spear reaches far.
			width: what === "atk" ? 244 : 170,
		}),
	],
	[
		/(?:country_(\d)|qun)_([lr])$/,
		([, country, way]) => ({
			...sized(
				190,
				scenes.column(
					{
						dye: countryDyes[Number(country ?? 0)] ?? cloth.ochre,
						arms: "spear",
					},
					way === "l",
				),
				8,
			),
			// The map and the window of a city's war show them in different sizes.
			enlarged: 150 / 190,
		}),
	],
	[
		/boss_(stand|atk1|atk2)$/,
		([, what]) =>
			sized(
				480,
				scenes.beast(dragon, what === "stand" ? "idle" : "attack"),
				12,
			),
	],

	// Signs that lead the eye
	[/qt_005$/, sized(54, marks.arrowDown)],
	[/copy_arrow$|select_npc$|arrow$/, sized(76, marks.pointer)],
	[/guidecircleeff$|ld_csz$/, sized(150, marks.guideCircle, 12)],
	[/entereffect\/|qt_007$/, sized(96, marks.touched, 8)],
	[/loadneweff$/, sized(110, marks.waiting, 8)],
	[/circle$|foot_ring$/, sized(170, scenes.footRing, 12)],
	// Around the strip with the present task; the client lays it a little too low.
	[/qt_006$/, lifted(2, rim(315, 57, 8))],
	[/vitality_get$/, rim(84, 64)],
	[/qt110$/, rim(84, 84)],
	[/qt_003_1$/, rim(204, 64)],
	// Around a medal, whose name begins just below it
	[
		/qt008_2$/,
		{ motion: marks.shiningRing(34), width: 84, height: 84, frames: 12 },
	],
	[/qt190_\d$/, rim(76, 76)],

	// Light behind what can be taken or grows
	[
		/\/qt_?(?:002|003_2|164|166|168|176|236|263)$|push_gift\/glow$/,
		sized(160, marks.softGlow),
	],

	// Contests
	[/enter_battle_\d$/, lettered("挥师南征", 72)],
	[/tournament\/qt_001_2$/, { ...lettered("寻找对手"), frames: 32 }],
	[/tournament\/qt_001_1$/, lettered("匹配成功")],
	[/tournament\/qt182_5$/, sized(160, marks.softGlow)],
	[
		/tournament\/(?:qt221|qt_001_3)$|ui\/qt237$/,
		sized(104, marks.guideCircle, 12),
	],

	// The drill of children
	[/child\/qt266_1$/, sized(220, battle.inspired, 12)],
	[/child\/qt266_2$/, sized(220, scenes.duel, 12)],
	[/child\/qt266_3$/, sized(220, battle.eightSigns, 12)],
	[/child\/qt266_\d_1$/, sized(220, marks.levelUp, 12)],
	[
		/child\/purple(leader|attack|intell)upeff$/,
		([, what = ""]) => lettered(DRILLED[what] ?? ""),
	],

	// Gains, gifts and games
	[
		/hb([12])out$/,
		([, kind]) =>
			sized(150, marks.packet(kind === "1" ? "福" : "财", true), 12),
	],
	[
		/hb([12])$/,
		([, kind]) =>
			sized(86, marks.packet(kind === "1" ? "福" : "财", false), 12),
	],
	[
		/czsj$|upeff$|up_lvl$|qt163$|qt099$|level_?up/,
		sized(190, marks.levelUp, 12),
	],
	[/baozha$/, sized(190, scenes.explosion)],
	[/zidan$/, sized(90, scenes.bomb, 8)],
	[/hit_tank_refresh$/, sized(240, battle.eightSigns, 12)],
	[/hammer$/, { ...sized(200, scenes.mallet, 10), height: 240 }],
	[/tower_fighting$|zd_loop$/, sized(150, scenes.melee)],
	[/(?:_|\/)die$/, sized(150, scenes.smoke)],
	[/hsbwp$/, sized(150, battle.fire(80))],
	[
		/sea_trade\/(open|close)$/,
		([, what]) => sized(150, scenes.sail(what === "open")),
	],
	[
		/sea_trade\/(?:water|going)$/,
		{ ...sized(240, scenes.wake, 12), height: 90 },
	],
	[/eightmatrix\/zdj$/, sized(300, battle.eightSigns, 12)],
	[/sacrifice\//, sized(300, scenes.offering, 12)],
	[/confidant\/ax$/, sized(190, scenes.hearts, 12)],
	[/confidant\/tqab$/, lettered("佳人婉拒", 50)],
	[/qt130$/, lettered("觉醒大成")],
	[/qt138$/, lettered("大有所悟")],
	[/qt139$/, lettered("有所领悟")],
	[/qt140$/, lettered("略有所得")],
	[/qt182_\d$/, sized(300, scenes.duel, 12)],
	[/push_gift\/flower$/, sized(200, weather.petals ?? marks.softGlow, 14)],
	[/push_gift\/.*title1$/, lettered("主公厚礼")],
	[
		/push_gift\/lvgifttitle_(.*)$/,
		([, level = ""]) =>
			lettered(/^\d+$/.test(level) ? `${level}级礼包` : "进阶礼包", 44),
	],
	[
		/task\/task_(\d+)$/,
		([, number]) => ({
			motion: scenes.chapter(Number(number)),
			width: 667,
			height: 375,
			frames: 12,
			enlarged: 2,
		}),
	],
	[/soul_seal_([a-z]+)_(?:r(\d)|asleep)$/, soulSeal],
	[
		/city_area\/(\w+)$/,
		([, name = ""]) => sized(200, weather[name] ?? marks.softGlow, 14),
	],
	[
		/qt193_([12])$/,
		([, way]) => ({
			motion: cloudCurtain(way === "2"),
			width: 667,
			height: 375,
			frames: 12,
			enlarged: 2,
		}),
	],
	[
		/spy$/,
		sized(
			130,
			marks.relic({ glyph: "urgent-letter", material: "silk" }, "#bfe9f6"),
		),
	],
];

/** Whatever else is asked for shines softly, so that nothing below is hidden. */
const usual = sized(160, marks.softGlow);

/**
 * Goes through the rows from the top and stops at the first that fits, so a narrow pattern has to
 * stand above a wide one. `child/purpleleaderupeff` would also fit `upeff$` further down, and
 * `fire_full` would fit `_full$`.
 */
function effectOf(path: string): Effect {
	for (const [name, effect] of effects) {
		// The patterns have no `g` or `y` flag, so `exec` starts at the beginning of the path each
		// time. With such a flag a shared pattern would remember where it stopped and could miss
		// the next path.
		const match = name.exec(path);
		if (match) return typeof effect === "function" ? effect(match) : effect;
	}
	return usual;
}

/** Frames of what a path names: skills, signs, people who walk, light and weather. */
export const effect: Painter = (path, scale) => {
	// What an effect leaves out is filled in here, apart from `enlarged`, which is handed on as
	// undefined.
	const {
		motion,
		width = 160,
		height = 160,
		frames = 10,
		enlarged,
	} = effectOf(path);
	// The origin is put at half the width and height, which is what lets the motions draw around
	// 0, 0. The frames form a single movement, `play`.
	return frameSheet(
		{
			path,
			scale,
			width,
			height,
			x: width / 2,
			y: height / 2,
			movements: { play: frames },
			enlarged,
		},
		(pen, { time }) => motion(pen, time),
	);
};
