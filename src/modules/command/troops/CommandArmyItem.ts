/*
 * Draws one elite troop as a list row, with its lock, its command mark and, when a general is
 * given, the soul seal skill that goes with the two.
 */
import type { CommandSoldierData } from "#cache/command/CommandSoldierData";
import { CountryFlag } from "#core/common/CountryFlag";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";

/** An elite troop in a list. */
export class CommandArmyItem extends Component {
	/** With a general, the row also says what his soul seal would do for the troop. */
	show(troop: CommandSoldierData, generalId = 0): void {
		const { node } = this;
		const { campId, openLv } = troop.row;
		const { countryId, supremacy } = app.role;
		const icon = node.part("iconSp", Sprite);
		icon.replaceBy(troop.soliderIcon);
		icon.grey = !troop.lockStatus;
		node.part("name", Label).text = troop.name;
		node.part("level", Label).text = `Lv.${troop.level}`;
		node.part("flag", CountryFlag).country = campId;
		node.need("command").active = troop.generalId > 0;
		node.need("lock").active = !troop.lockStatus;
		// The text is set even while the lock is hidden. A troop of the role's own country names
		// the level that opens it; others get a different text.
		node.part("lock", Label).text =
			campId === countryId
				? lang("command.tip4", openLv)
				: lang("command.tip3");
		// Emptied when no general is given or isSupremacySkill is set, so a reused row keeps no
		// old skill.
		node.part("seal", Label).text =
			generalId > 0 && !supremacy.isSupremacySkill
				? `魂印技能：${sealSkill(troop, generalId)}`
				: "";
	}
}

/**
 * A general who isn't found leaves the family undefined. When no skill results, a fixed text
 * stands in.
 */
function sealSkill({ soldierType }: CommandSoldierData, generalId: number) {
	const { general, soulSeal } = app.role;
	const family = general.getGeneralById(generalId)?.familyKey;
	return (
		soulSeal.skillFor(family, soldierType) || lang("athletics.choose.text5")
	);
}
