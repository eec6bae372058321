import type { CommandSoldierData } from "#cache/command/CommandSoldierData";
import type { ViewModule } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { PLACE_LEVELS } from "#utils/troopRules";

/** The levels that bring places for foreign troops. */
export class CommandPosHelpPopView extends PopView {
	override init(): void {
		this.node.part("bg/body/levels", RichText).text = PLACE_LEVELS.map(
			(level) =>
				StringUtil.rich(
					lang("command.soldier.pos.0", level),
					level <= app.role.level ? colors.gain : colors.quiet,
				),
		).join("\n");
		this.node.part("bg/body/btnOk", Button).onClick(() => this.disposeSelf());
	}
}

/** A troop's story. */
export class CommadSoldierDescHelpPopView extends PopView {
	override init(troop: CommandSoldierData): void {
		const card = this.node.need("bg/body/card");
		const kind = app.staticData.types.getSoldierType(troop.soldierType);
		card.part("iconSp", Sprite).path = troop.soliderIcon;
		card.part("name", Label).text = troop.name;
		card.part("kind", Label).text = kind?.name ?? "";
		card.part("desc", Label).text = troop.desc;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[ViewModule.COMMAND_POS_HELP_VIEW]: CommandPosHelpPopView;
		[ViewModule.COMMAND_SOLDIER_DESC_HELP_VIEW]: CommadSoldierDescHelpPopView;
	}
}
