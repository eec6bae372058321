/** Named colours of names, values and warnings. */
export class ColorConfig {
	/**
	 * Colours are written as 0xRRGGBB: 0xffcc66 is red 255, green 204 and blue 102.
	 */
	static readonly WHITE = 0xffffff;
	static readonly BLUE = 0x01c0ff;
	static readonly GREEN = 0x20ef4c;
	static readonly RED = 0xe03535;
	static readonly PURPLE = 0xc612dc;
	static readonly DARK_GOLD = 0xffcc66;
	static readonly ORANGE = 0xff7f00;
	static readonly TITLE_YELLOW = 0xffffcc;
	static readonly EQUIP_NAME_YELLOW = 0xf0c80a;
	static readonly CYAN = 0x00ffff;
	static readonly SKILL_BLUE = 0x5aa0e3;
	static readonly QUALITY_BLUE = 0x33ccff;
	static readonly QUALITY_GREEN = 0x66ff33;
	static readonly SWORN_GREEN = 0xffffcc;
	static readonly SWORN_GREY = 0x8c8989;
	static readonly ATTRS_YELLOW = 0xffff5a;
	static readonly LIGHT_GREEN = 0x00dc00;
	static readonly COLOR_C9DFDB = 0xc9dfdb;
	static readonly COLOR_FEFFAA = 0xfeffaa;
	static readonly COLOR_FF9C00 = 0xff9c00;
	static readonly GENERAL_WHITE = 0xa4c7d9;
	static readonly GENERAL_BLUE = 0x48a5ed;
	static readonly GENERAL_GREEN = 0x3ab683;
	static readonly GENERAL_RED = 0xe73f5e;
	static readonly GENERAL_PURPLE = 0xa750ff;
	static readonly GENERAL_ORANGE = 0xff7f00;
	/**
	 * Built from the fields above, which must stay above it because static fields are set from top
	 * to bottom. Counting starts at 0, so 3 gives `COLOR_FEFFAA`, and an index past 6 gives
	 * `undefined`.
	 */
	static readonly GENERAL_COLOR: readonly number[] = [
		ColorConfig.GENERAL_WHITE,
		ColorConfig.GENERAL_BLUE,
		ColorConfig.GENERAL_GREEN,
		ColorConfig.COLOR_FEFFAA,
		ColorConfig.GENERAL_RED,
		ColorConfig.GENERAL_PURPLE,
		ColorConfig.GENERAL_ORANGE,
	];
	/**
	 * Opening tags to put in front of a text. There are seven, as in `GENERAL_COLOR`, but the
	 * shades differ: index 1 is #33ccff here and 0x48a5ed there.
	 */
	static readonly GENERAL_RICH_TEXT_COLOR: readonly string[] = [
		"<color = #ffffff>",
		"<color = #33ccff>",
		"<color = #11cf6f>",
		"<color = #f0c80a>",
		"<color = #ff0000>",
		"<color = #c612dc>",
		"<color = #f0803c>",
	];
	static readonly STAMPS_TYPE_COLOR: readonly number[] = [
		ColorConfig.WHITE,
		ColorConfig.GREEN,
		ColorConfig.CYAN,
	];
	static readonly ARMY_NAME_COLOR: readonly number[] = [
		0xffff00, 0xff3333, 0xa750ff,
	];
	static readonly COMMAND_DISPATCH_TASK: readonly number[] = [
		0x48a5ed, 0x3ab683, 0xe73f5e, 0xa750ff,
	];
	/**
	 * The first two entries are equal, so a colour does not lead back to one index.
	 */
	static readonly CHILD_CITY_AFFAIRS_TASK: readonly number[] = [
		0xffffef, 0xffffef, 0x6af5ff, 0xb145ff,
	];
}
