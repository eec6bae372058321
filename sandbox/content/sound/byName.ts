import { effect, recipeOf } from "./effects";
import { music } from "./music";
import type { Mood } from "./scores";

const tracks: Readonly<Record<string, Mood>> = {
	startgame: "start",
	zhucheng: "city",
	shanzhuang: "house",
	bgm_fb: "map",
	fuben: "map",
	bgm_maincity_3: "tower",
	shilianta: "tower",
	bgm_maincity_1: "war",
	bgm_maincity_2: "war",
	bgm_atk: "war",
	zhandou: "war",
};

/** Whether a name tells of any sound. */
export const isSound = (name: string): boolean =>
	name in tracks || recipeOf(name) !== undefined;

/** What a name sounds like: a piece of music without an end, or an effect. */
export function soundByName(name: string): Float32Array {
	const mood = tracks[name];
	return mood ? music(mood) : effect(name);
}
