import type { Metal } from "./limbs";

/** Colour, shade, light. */
export type Dye = readonly [string, string, string];

export type Arms =
	"spear" | "sword" | "axe" | "bow" | "crossbow" | "fan" | "staff" | "glaive";
type Headgear = "helmet" | "cap" | "scarf" | "hat";

/** What a soldier wears and carries. */
export interface Soldier {
	readonly dye: Dye;
	readonly arms: Arms;
	readonly metal?: Metal;
	readonly headgear?: Headgear;
	readonly shield?: boolean;
	readonly cape?: boolean;
	/** Two long feathers on the head, or two pennants on the back. */
	readonly finery?: "feathers" | "pennants";
	/** Colour of the horse; none: on foot. */
	readonly horse?: string;
	/** The horse wears armour too. */
	readonly barded?: boolean;
}

export type Action = "idle" | "walk" | "attack" | "hit";

/** How far a movement has come, as swings of the body. */
export interface Pose {
	readonly action: Action;
	/** Breath and steps: -1 to 1 and back. */
	readonly sway: number;
	/** 0 to 1 and back. */
	readonly thrust: number;
	readonly recoil: number;
	readonly stride: number;
}
