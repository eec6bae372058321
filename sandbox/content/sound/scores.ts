/**
 * Melodies in numbered notation, bars of four beats between strokes.
 * 1 2 3 5 6: the five tones, 0: a rest; ' and , an octave up and down; _ half a beat, = a quarter, . half as long again, each - a beat more.
 */
export interface Score {
	/** How many half tones the tone "1" lies above 32.7 Hz, a deep C. */
	readonly key: number;
	/** Beats a minute. */
	readonly pace: number;
	/** Who leads, a letter a phrase: z(ither), f(lute), b(oth). */
	readonly lead: string;
	readonly phrases: readonly string[];
	/** One chord a bar, by its lowest tone. */
	readonly chords: readonly string[];
	/** Which of the chord's four tones each half beat plucks. */
	readonly picking: string;
	/** Strokes on half beats: D large drum, d small drum, w wood. */
	readonly drums?: string;
}

export const scores = {
	start: {
		key: 36,
		pace: 66,
		lead: "zbfb",
		phrases: [
			"1 2_ 3_ 5-|6 5_ 3_ 5-|6_ 1'_ 6_ 5_ 3 2|3---",
			"1 2_ 3_ 5-|6_ 1'_ 2'_ 3'_ 2'-|1' 6_ 1'_ 5_ 3_ 2|1---",
			"3'. 2'_ 1' 6|5_ 6_ 1' 6-|5. 3_ 2 3_ 5_|2---",
			"3 5_ 6_ 1'-|2'_ 3'_ 2'_ 1'_ 6-|5 6_ 5_ 3 2|1---",
		],
		chords: ["1663", "1651", "1652", "1651"],
		picking: "01232123",
		drums: "D.....d.",
	},
	city: {
		key: 38,
		pace: 74,
		lead: "zffz",
		phrases: [
			"3_ 5_ 6 1' 6_ 5_|3 5_ 3_ 2-|2_ 3_ 5 6 5_ 3_|2 3_ 2_ 1-",
			"3_ 5_ 6 1' 2'_ 1'_|6 1'_ 6_ 5-|3_ 5_ 6_ 5_ 3 2_ 3_|1---",
			"1' 2'_ 3'_ 2' 1'_ 6_|5- 6_ 1'_ 6|3' 2'_ 1'_ 6 1'_ 2'_|5---",
			"6_ 1'_ 2' 1'_ 6_ 5|3_ 5_ 6_ 5_ 3-|2_ 3_ 5_ 3_ 2 1_ 6,_|1---",
		],
		chords: ["1521", "1551", "1565", "2651"],
		picking: "01232123",
	},
	house: {
		key: 41,
		pace: 60,
		lead: "fzfz",
		phrases: [
			"6,- 1_ 2_ 3|5. 3_ 2-|3 5_ 3_ 2 1|6,---",
			"3- 5_ 6_ 5|3. 2_ 1-|2 3_ 2_ 1 6,|1---",
			"6- 1'_ 6_ 5|6. 5_ 3-|5 6_ 5_ 3 2|3---",
			"6,- 1_ 2_ 3|5 3_ 2_ 1-|2 3_ 1_ 6,-|6,---",
		],
		chords: ["6216", "1121", "6623", "6126"],
		picking: "0.12.321",
	},
	map: {
		key: 36,
		pace: 84,
		lead: "zbfz",
		phrases: [
			"2_ 3_ 5 6 5_ 3_|2. 3_ 2-|5_ 6_ 1' 2' 1'_ 6_|5. 6_ 5-",
			"2'_ 1'_ 2' 6 5|6_ 5_ 3_ 5_ 2-|3 5_ 3_ 2 1_ 6,_|2---",
			"2'. 3'_ 2' 1'|6_ 1'_ 2'_ 1'_ 6-|5. 6_ 1'_ 6_ 5_ 3_|5---",
			"6_ 5_ 6 1'_ 6_ 5|3_ 2_ 3 5-|2 3_ 5_ 3_ 2_ 1|2---",
		],
		chords: ["2255", "2612", "2655", "6152"],
		picking: "01213121",
		drums: "D.w.d.ww",
	},
	tower: {
		key: 36,
		pace: 62,
		lead: "zbfz",
		phrases: [
			"6,-- 1_ 6,_|3---|2- 1 6,|6,---",
			"6,-- 1_ 2_|3- 5_ 3_ 2|1 2_ 1_ 6, 5,|6,---",
			"3'-- 2'_ 1'_|6---|5- 6_ 5_ 3|2---",
			"3- 2_ 1_ 6,|2- 1_ 6,_ 5,|6,-- 5,_ 6,_|6,---",
		],
		chords: ["6626", "6326", "6652", "6266"],
		picking: "0..2.1.3",
		drums: "D.......d...w...",
	},
	war: {
		key: 33,
		pace: 116,
		lead: "zzbbzb",
		phrases: [
			"6,_ 6,_ 1_ 2_ 3 3|5_ 3_ 2_ 1_ 2-|6,_ 6,_ 1_ 2_ 3 5|6_ 5_ 3_ 5_ 6-",
			"6_ 6_ 5_ 3_ 5 5|3_ 5_ 3_ 2_ 3-|2_ 2_ 3_ 5_ 3_ 2_ 1|6,- 6,-",
			"1'. 6_ 1' 2'|3'_ 2'_ 1'_ 6_ 1'-|6. 5_ 6 1'|2'_ 1'_ 6_ 5_ 6-",
			"3'_ 3'_ 2'_ 1'_ 2' 2'|1'_ 2'_ 1'_ 6_ 5-|6_ 1'_ 6_ 5_ 3 2|3- 3-",
			"6,= 6,= 6,_ 6, 3 3|2= 2= 2_ 2 1 1|6,= 6,= 6,_ 6, 5 5|3= 3= 3_ 3 2 3",
			"6_ 6_ 1'_ 2'_ 3' 3'|2'_ 1'_ 6_ 5_ 6-|3_ 5_ 6_ 5_ 3_ 2_ 1|6,---",
		],
		chords: ["6266", "6326", "1665", "6263", "6263", "6626"],
		picking: "00120021",
		drums: "D.dd.dD.D.ddDddd",
	},
} as const satisfies Record<string, Score>;

export type Mood = keyof typeof scores;
