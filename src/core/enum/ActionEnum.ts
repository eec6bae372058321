/** Names of the animations in the picture sets of soldiers and fighters. */
export const ActionEnum = {
	IDLE: "idle",
	WALK: "walk",
	ATTACK: "attack",
	HIT: "hit",
	DEAD: "dead",
} as const;
export type ActionEnum = (typeof ActionEnum)[keyof typeof ActionEnum];
