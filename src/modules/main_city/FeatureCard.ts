/*
 * Fills one card of a scroll list from a feature's type, name and level. The type chooses the sign
 * and, once the role's level suffices, the medal; the level decides between clay and colour and
 * tints the level text.
 */
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import type { FrameName } from "#core/look/frames";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";

export interface OpeningFeature {
	/** A `SUPREMACY_FUNTION_TYPE`. */
	readonly type: number;
	readonly name: string;
	/**
	 * Compared directly with the role's level; an equal level is enough.
	 */
	readonly level: number;
}

/**
 * A type missing here isn't an error: its card shows the "key" sign.
 */
const SIGNS: Partial<Record<number, string>> = {
	[SUPREMACY_FUNTION_TYPE.INSIGHT_BLUE]: "insight",
	[SUPREMACY_FUNTION_TYPE.PLAY_JAR]: "pottery",
	[SUPREMACY_FUNTION_TYPE.TOWER]: "tower",
	[SUPREMACY_FUNTION_TYPE.KAOSHANG]: "feast",
	[SUPREMACY_FUNTION_TYPE.REBUILD]: "forge",
	[SUPREMACY_FUNTION_TYPE.INSIGHT_GREEN]: "insight",
	[SUPREMACY_FUNTION_TYPE.MEDAL]: "tally",
	[SUPREMACY_FUNTION_TYPE.CONFIDANT]: "hairpin",
	[SUPREMACY_FUNTION_TYPE.HARD_INSTANCE]: "battle",
	[SUPREMACY_FUNTION_TYPE.SKILL_UPREADE]: "slips",
	[SUPREMACY_FUNTION_TYPE.INSIGHT_RED]: "insight",
	[SUPREMACY_FUNTION_TYPE.CHILD_INSGHT_RED]: "child",
	[SUPREMACY_FUNTION_TYPE.MAIN_CITY_LEVEL]: "lord",
	[SUPREMACY_FUNTION_TYPE.TAVERN_GOD]: "tavern",
	[SUPREMACY_FUNTION_TYPE.INSIGHT_PURPLE]: "insight",
	[SUPREMACY_FUNTION_TYPE.EXCLUSIVE_WEAPON]: "glaive",
	[SUPREMACY_FUNTION_TYPE.CHILD_INSGHT_PURPLE]: "child",
	[SUPREMACY_FUNTION_TYPE.ENCHANT]: "fire",
	[SUPREMACY_FUNTION_TYPE.RACETRACK]: "horse",
	[SUPREMACY_FUNTION_TYPE.EXCLUSIVE_WEAPON_6_10]: "halberd",
	[SUPREMACY_FUNTION_TYPE.INSIGHT_ORANGE]: "insight",
	[SUPREMACY_FUNTION_TYPE.SOUL_SEAL_LV_1_2]: "seal",
	[SUPREMACY_FUNTION_TYPE.SOUL_SEAL_LV_3_5]: "soul",
};

/** Medals of insights have the colour in their name. */
const INSIGHT_MEDALS: Partial<Record<number, FrameName>> = {
	[SUPREMACY_FUNTION_TYPE.INSIGHT_BLUE]: "medal_blue",
	[SUPREMACY_FUNTION_TYPE.INSIGHT_RED]: "medal_cinnabar",
	[SUPREMACY_FUNTION_TYPE.CHILD_INSGHT_RED]: "medal_cinnabar",
	[SUPREMACY_FUNTION_TYPE.INSIGHT_PURPLE]: "medal_purple",
	[SUPREMACY_FUNTION_TYPE.CHILD_INSGHT_PURPLE]: "medal_purple",
	[SUPREMACY_FUNTION_TYPE.INSIGHT_ORANGE]: "medal_ochre",
};

/** A feature and the level that it needs; clay until the role has that level. */
export class FeatureCard extends ListItem<OpeningFeature> {
	/**
	 * Writes every part anew, because the same feature can be set again after the role's level has
	 * changed, and medal and colour must then follow.
	 */
	override setData({ type, name, level }: OpeningFeature): void {
		const { node } = this;
		const isReached = app.role.level >= level;
		// Two fallbacks meet here. At role level 30 a feature of level 30 is reached;
		// INSIGHT_GREEN has no entry among the medals and so gets "medal_green", as do features
		// that aren't insights. At level 29 the type doesn't matter and the medal is clay.
		node.part("medal", Frame).frame = isReached
			? (INSIGHT_MEDALS[type] ?? "medal_green")
			: "medal_clay";
		// The sign depends on the type alone, so a feature still out of reach already shows what
		// it will be.
		node.part("medal/sign", Sprite).path =
			`images/MenuIcon/${SIGNS[type] ?? "key"}`;
		node.part("name", Label).text = name;
		node.part("level", Label).setFields({
			text: lang("bug.other17", level),
			color: isReached ? colors.gain : colors.quiet,
		});
	}
}
