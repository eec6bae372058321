/**
 * Names the two volume settings by their string keys; the type of the same name admits just these
 * strings and follows the object.
 */
export const VolumeTypeEnum = {
	BG: "bg_volume",
	EFFECT: "sfx_volume",
} as const;
export type VolumeTypeEnum =
	(typeof VolumeTypeEnum)[keyof typeof VolumeTypeEnum];
