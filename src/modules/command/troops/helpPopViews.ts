/*
 * Two windows that only inform. One compares the role's level with the table of levels that open
 * places; the other puts a troop's own texts and the name of its kind on a card. Both are filled
 * in `init` and add no listeners, so they show the state at opening.
 */
import type { CommandSoldierData } from "#cache/command/CommandSoldierData";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { PLACE_LEVELS } from "#rules/troopRules";
import { lang } from "#static_data/lang";

/** The levels that bring places for foreign troops. */
export class CommandPosHelpPopView extends PopView {
	override init(): void {
		// Nodes are found by position, from `place0` on, so the prefab needs one for each entry of
		// `PLACE_LEVELS`.
		for (const [i, level] of PLACE_LEVELS.entries()) {
			const place = this.node.need(`bg/body/places/place${i}`);
			// Reaching the level exactly is enough: at role level 30 an entry of 30 is open, and
			// one of 31 keeps its lock.
			const isOpen = level <= app.role.level;
			place.need("lock").active = !isOpen;
			place.part("text", RichText).setFields({
				text: lang("command.soldier.pos.0", level),
				color: isOpen ? colors.gain : colors.quiet,
			});
		}
	}
}

/** A troop's story. */
export class CommadSoldierDescHelpPopView extends PopView {
	override init(troop: CommandSoldierData): void {
		const card = this.node.need("bg/body/card");
		// A kind that the static data doesn't know leaves its label empty.
		const kind = app.staticData.types.getSoldierType(troop.soldierType);
		card.part("iconSp", Sprite).path = troop.soliderIcon;
		card.part("name", Label).text = troop.name;
		card.part("kind", Label).text = kind?.name ?? "";
		card.part("desc", Label).text = troop.desc;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.COMMAND_SOLDIER_DESC_HELP_VIEW]: CommadSoldierDescHelpPopView;
	}
}
