/*
 * Builds the chat tip for a beauty from an id and levels that may arrive as strings. The shared
 * base fills picture, name and level, then asks the subclass for its bonus lines: a friend's
 * attribute and formation values, or a wife's share of power. The levels are put on the data
 * object first, since the later steps read them from there.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { colors } from "#core/look/colors";
import { PortraitCell } from "#core/look/PortraitCell";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { effectName } from "#utils/effectName";
import { HeadedTipsItem } from "./HeadedTipsItem";

const gain = (name: string, value: string) =>
	`${name} <color=${colors.gain}>${value}</color>`;

/** Tells of a beauty whom a player shows in the chat. */
abstract class BeautyTipsItem extends HeadedTipsItem {
	init(id: number | string, dearLevel: number | string, happyLevel = 0): void {
		const person = app.role.confidant.newConfidantData(Number(id));
		// An unknown id leaves the tip's labels as they were.
		if (!person) return;
		person.dearLv = Number(dearLevel);
		person.happyLv = happyLevel;
		this.write("head/texts/res_name", person.name).color = person.nameColor;
		this.node
			.part("head/icon_parent", PortraitCell)
			.setFields({ picture: person.filePath, quality: person.rim });
		this.level = `亲密 ${lang("dialog.ancientCity.text15", person.dearLv)}`;
		this.describe(this.bonusesOf(person).join("\n"));
		this.write("count", "");
	}

	protected abstract bonusesOf(person: ConfidantData): string[];
}

export class FriendTipsItem extends BeautyTipsItem {
	protected override bonusesOf(person: ConfidantData): string[] {
		const { attrType, force, dearLv, effectAddRate } = person;
		return [
			gain(effectName(attrType), `+${force}`),
			gain(
				"阵型加成",
				app.role.child.getFormationValueStr(dearLv, effectAddRate),
			),
		];
	}
}

export class WifeTipsItem extends BeautyTipsItem {
	protected override bonusesOf({ dearLv, iconType }: ConfidantData): string[] {
		// The table value is in tenths of a percent, so 125 is shown as +12.5%.
		const share = app.staticData.wifeEffectJson.getEffectVal(dearLv, iconType);
		return [gain("战力加成", `+${share / 10}%`)];
	}
}
