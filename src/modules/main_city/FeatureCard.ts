import { SUPREMACY_FUNTION_TYPE as Type } from "#core/enum/SupremacyEnum";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";

export interface OpeningFeature {
	/** A `SUPREMACY_FUNTION_TYPE`. */
	readonly type: number;
	readonly name: string;
	readonly level: number;
}

const SIGNS: Partial<Record<number, string>> = {
	[Type.INSIGHT_BLUE]: "insight",
	[Type.PLAY_JAR]: "pottery",
	[Type.TOWER]: "tower",
	[Type.KAOSHANG]: "feast",
	[Type.REBUILD]: "forge",
	[Type.INSIGHT_GREEN]: "insight",
	[Type.MEDAL]: "tally",
	[Type.CONFIDANT]: "hairpin",
	[Type.HARD_INSTANCE]: "battle",
	[Type.SKILL_UPREADE]: "slips",
	[Type.INSIGHT_RED]: "insight",
	[Type.CHILD_INSGHT_RED]: "child",
	[Type.MAIN_CITY_LEVEL]: "lord",
	[Type.TAVERN_GOD]: "tavern",
	[Type.INSIGHT_PURPLE]: "insight",
	[Type.EXCLUSIVE_WEAPON]: "glaive",
	[Type.CHILD_INSGHT_PURPLE]: "child",
	[Type.ENCHANT]: "fire",
	[Type.RACETRACK]: "horse",
	[Type.EXCLUSIVE_WEAPON_6_10]: "halberd",
	[Type.INSIGHT_ORANGE]: "insight",
	[Type.SOUL_SEAL_LV_1_2]: "seal",
	[Type.SOUL_SEAL_LV_3_5]: "soul",
};

/** A feature and the level that it needs; clay until the role has that level. */
export class FeatureCard extends ListItem<OpeningFeature> {
	override setData({ type, name, level }: OpeningFeature): void {
		const { node } = this;
		const isReached = app.role.level >= level;
		node.part("medal", Frame).frame = isReached ? "medal_green" : "medal_clay";
		node.part("medal/sign", Sprite).path =
			`images/MenuIcon/${SIGNS[type] ?? "key"}`;
		node.part("name", Label).text = name;
		node.part("level", Label).setFields({
			text: lang("bug.other17", level),
			color: isReached ? colors.gain : colors.quiet,
		});
	}
}
