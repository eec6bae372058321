import { Dice, downward, points } from "../brush";
import { cloth } from "../palette";
import { type Beast, ballista, catapult, elephant, ram, tiger } from "./beasts";
import { drawFlag } from "./flag";
import { ball, type Metal, metals, shape } from "./limbs";
import { devourer, dragon, faceless, wingedTiger } from "./monsters";
import type { Dye, Soldier } from "./troop";

/** Who fights under a file name: soldiers, or a beast or machine. */
export type Troop =
	| { readonly soldier: Soldier; readonly size?: number }
	| { readonly beast: Beast; readonly dye: Dye };

const bay = "#8a6243";
const yellow = ["#c99a35", "#8f6a1e", "#efd07a"] as const;
const stoneDye = ["#a49a86", "#746b5a", "#d5ccb8"] as const;
/** Old bronze. */
const patina = ["#4b6e5f", "#1f332d", "#a3bfa4"] as const;

/** Behind a row of shields, and under a flag; it hangs still, so that resting frames stay one. */
const shielded =
	(machine: Beast, [colour, shade, light]: Metal): Beast =>
	(pen, pose, dye) => {
		drawFlag(pen, -34, -20, 92, dye);
		machine(pen, pose, dye);
		for (const x of [-36, -12, 12, 36]) {
			const edge = points("-11,-38 0,-42 11,-38 11,-12 0,-5 -11,-12");
			shape(
				pen,
				edge.map(([u, v]) => [u + x, v]),
				downward(pen, -42, -5, [colour, shade]),
			);
			ball(pen, x, -24, 4, light);
		}
	};

/** Troops with a look of their own. */
const known: Readonly<Record<string, Troop>> = {
	elite_shu_baier: {
		soldier: {
			dye: cloth.white,
			arms: "sword",
			shield: true,
			metal: metals.iron,
			cape: true,
		},
	},
	elite_shu_wudang: {
		soldier: {
			dye: cloth.malachite,
			arms: "bow",
			headgear: "scarf",
			metal: metals.rattan,
			finery: "feathers",
		},
	},
	elite_shu_hubu: {
		soldier: { dye: cloth.ochre, arms: "axe", metal: metals.iron },
	},
	elite_wei_hubao: {
		soldier: {
			dye: cloth.ink,
			arms: "spear",
			horse: "#3b302c",
			metal: metals.black,
			cape: true,
			barded: true,
			finery: "pennants",
		},
	},
	elite_wei_huwei: {
		soldier: {
			dye: cloth.azure,
			arms: "sword",
			shield: true,
			metal: metals.gilt,
			cape: true,
			finery: "feathers",
		},
	},
	elite_wei_pili: {
		beast: shielded(catapult, metals.black),
		dye: cloth.azure,
	},
	elite_wu_hushi: {
		soldier: {
			dye: cloth.cinnabar,
			arms: "spear",
			shield: true,
			metal: metals.iron,
			finery: "feathers",
		},
	},
	elite_wu_jiefan: {
		soldier: {
			dye: cloth.plum,
			arms: "sword",
			headgear: "scarf",
			metal: metals.black,
		},
	},
	elite_wu_louchuan: {
		soldier: {
			dye: cloth.teal,
			arms: "crossbow",
			headgear: "cap",
			metal: metals.leather,
		},
	},
	elite_qun_baima: {
		soldier: {
			dye: cloth.white,
			arms: "bow",
			horse: "#e6ded0",
			metal: metals.iron,
			cape: true,
			finery: "feathers",
		},
	},
	elite_qun_elephant: { beast: elephant, dye: cloth.cinnabar },
	elite_qun_taiping: {
		soldier: {
			dye: yellow,
			arms: "axe",
			headgear: "scarf",
			metal: metals.leather,
		},
	},
	elite_qun_tengjia: {
		soldier: {
			dye: cloth.malachite,
			arms: "sword",
			shield: true,
			metal: metals.rattan,
			headgear: "cap",
		},
	},
	elite_qun_xiandeng: {
		soldier: {
			dye: cloth.ink,
			arms: "crossbow",
			metal: metals.iron,
			finery: "pennants",
		},
	},
	elite_qun_xianzhen: {
		soldier: {
			dye: cloth.cinnabar,
			arms: "spear",
			shield: true,
			metal: metals.black,
			finery: "pennants",
		},
	},
	foe_turban: {
		soldier: {
			dye: yellow,
			arms: "spear",
			headgear: "scarf",
			metal: metals.leather,
		},
	},
	foe_bandit: {
		soldier: {
			dye: cloth.ink,
			arms: "axe",
			headgear: "scarf",
			metal: metals.leather,
		},
	},
	foe_xiliang: {
		soldier: {
			dye: cloth.ochre,
			arms: "spear",
			horse: "#6f4a30",
			metal: metals.leather,
		},
	},
	foe_southern: {
		soldier: {
			dye: cloth.malachite,
			arms: "axe",
			headgear: "scarf",
			metal: metals.rattan,
		},
	},
	foe_navy: {
		soldier: {
			dye: cloth.teal,
			arms: "crossbow",
			headgear: "cap",
			metal: metals.leather,
		},
	},
	beast_tiger: { beast: tiger, dye: cloth.cinnabar },
	beast_elephant: { beast: elephant, dye: cloth.ochre },
	boss_colossus: {
		soldier: {
			dye: stoneDye,
			arms: "axe",
			metal: [stoneDye[0], stoneDye[1], stoneDye[2]],
			cape: true,
		},
		size: 1.35,
	},
	hundun: { beast: faceless, dye: cloth.cinnabar },
	qiongqi: { beast: wingedTiger, dye: cloth.azure },
	taotie: { beast: devourer, dye: patina },
	yazi: { beast: dragon, dye: cloth.azure },
	boss_dragon: { beast: dragon, dye: cloth.cinnabar },
};

/** Better troops wear better metal: by the step in "infantry_4b". */
const metalOf = (step: number) =>
	step > 4 ? metals.gilt : step > 3 ? metals.black : metals.iron;

/** Red and black armour. In battle the cloth below it shows the side, so each has finery of its own. */
const skins: Readonly<
	Record<string, Required<Pick<Soldier, "dye" | "metal" | "finery">>>
> = {
	1: {
		dye: cloth.cinnabar,
		metal: ["#c2402a", "#7a2016", "#f0a070"],
		finery: "feathers",
	},
	2: {
		dye: cloth.ink,
		metal: ["#3c4146", "#1f2226", "#c9a24e"],
		finery: "pennants",
	},
};

const machines = [catapult, ballista, ram] as const;

function common(name: string, uniform?: Dye): Troop {
	const [, kind = name, worn, step = "3", variant = "a"] =
		name.match(/^([a-z]+)_(skin)?(\d)([a-c])?$/) ?? [];
	const dye =
		uniform ??
		cloth[
			new Dice(name).pick(["azure", "malachite", "teal", "plum", "cinnabar"])
		];
	const skin = worn && skins[step];
	const level = skin ? 6 : Number(step);
	const look = skin
		? { ...skin, cape: true, barded: true, ...(uniform && { dye }) }
		: ({ dye, metal: metalOf(level), cape: level >= 5 } as const);
	const headgear = level < 1 ? "cap" : "helmet";
	// The red armour is made for the first troop of its kind, the black one for the second.
	const choice = skin ? Number(step) - 1 : "abc".indexOf(variant);
	switch (kind) {
		case "cavalry":
			return {
				soldier: {
					...look,
					headgear,
					arms: choice === 1 ? "sword" : level > 4 ? "glaive" : "spear",
					horse: [bay, "#5c4434", "#8f3a24"][choice] ?? bay,
				},
			};
		case "archer":
			return {
				soldier: {
					...look,
					arms: choice === 1 ? "crossbow" : "bow",
					headgear: level > 3 ? "helmet" : "cap",
				},
			};
		case "mystic":
			return {
				soldier: {
					...look,
					arms: choice === 1 ? "staff" : choice === 2 ? "sword" : "fan",
					headgear: "hat",
				},
			};
		case "machine": {
			const machine = machines[choice] ?? catapult;
			return {
				beast: skin ? shielded(machine, skin.metal) : machine,
				dye: look.dye,
			};
		}
		default:
			return {
				soldier: {
					...look,
					headgear,
					arms: choice === 1 ? "sword" : choice === 2 ? "axe" : "spear",
					shield: choice > 0,
				},
			};
	}
}

/** Elite troops come as "…_1" and, their leader, "…_2". */
const partsOf = (file: string) =>
	file.match(/^(elite_.*?|hundun|qiongqi|taotie|yazi)(?:_([12]))?$/) ?? [];

/** Whether it wears the colour of its side in battle. Troops with a look of their own keep it. */
export const wearsUniform = (file: string): boolean =>
	!known[partsOf(file)[1] ?? file];

/** By the file name of the soldier table. Common troops wear the uniform, if there is one. */
export function troopOf(file: string, uniform?: Dye): Troop {
	const [, name = file, place] = partsOf(file);
	const troop = known[name] ?? common(name, uniform);
	if (place !== "2" || !("soldier" in troop)) return troop;
	return {
		soldier: { ...troop.soldier, metal: metals.gilt, cape: true },
		size: 1.12,
	};
}
