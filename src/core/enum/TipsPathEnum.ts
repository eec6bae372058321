/**
 * Numbers for where a tip is placed and what brings it up, and the prefab paths that draw it. Each
 * type is the union of its object's values, so a bare literal fits as well as a named member. The
 * compiler can't tell the groups apart by number: 1 is both LEFT_INSIDE and PRESS.
 */
export const TIPS_POS_TYPE = {
	NORMAL: 0,
	LEFT_INSIDE: 1,
	PERMANENT: 2,
	SCREEN_POS: 3,
	RIGHT_UP_POS: 4,
} as const;
export type TIPS_POS_TYPE = (typeof TIPS_POS_TYPE)[keyof typeof TIPS_POS_TYPE];

export const TIPS_TRIGGER_MODE = {
	TOUCH: 0,
	PRESS: 1,
	MANUAL: 2,
} as const;
export type TIPS_TRIGGER_MODE =
	(typeof TIPS_TRIGGER_MODE)[keyof typeof TIPS_TRIGGER_MODE];

/**
 * Keys and file names don't always match: RARE leads to famous_tips_item, so look for the value
 * before a prefab is renamed or moved.
 */
export const TIPS_PATH = {
	SIMPLE: "prefabs/modules/tips/text_tips_item",
	RES: "prefabs/modules/tips/resource_tips_item",
	EQUIP: "prefabs/modules/tips/equip_tips_item",
	JIANGQI: "prefabs/modules/tips/jiangqi_tips_item",
	FLAG: "prefabs/modules/tips/flag_tips_item",
	BOX: "prefabs/modules/tips/box_tips_item",
	RARE: "prefabs/modules/tips/famous_tips_item",
	EX_DRAWING: "prefabs/modules/tips/ex_weapon_drawing_tips_item",
	MATERIAL: "prefabs/modules/tips/material_tips_item",
	ETCHED: "prefabs/modules/tips/etcheds_tips_item",
	ATTSTONE: "prefabs/modules/tips/attstone_tips_item",
	SKILLCARD: "prefabs/modules/tips/skillcard_tips_item",
	MEDAL: "prefabs/modules/tips/medal_tips_item",
	WIFE: "prefabs/modules/tips/wife_tips_item",
	GENERAL: "prefabs/modules/tips/general_tips_item",
	FRIEND: "prefabs/modules/tips/friend_tips_item",
	HORSE: "prefabs/modules/tips/horse_tips_item",
	TEST: "prefabs/modules/tips/test",
	PREFAB: "prefabs/modules/tips/prefab_tips_item",
	COMMAND: "prefabs/modules/tips/command_tips_item",
} as const;
export type TIPS_PATH = (typeof TIPS_PATH)[keyof typeof TIPS_PATH];
