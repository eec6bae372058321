/*
 * Lists the special generals of the tavern, each with his level limit and either the talks so far
 * or the mark that he is recruited. The panel hands the role's map to the list once, on opening,
 * and each row draws itself from its guest.
 */
import type { TavernNpcData } from "#cache/tavern/TavernNpcData";
import { GeneralHead, generalColor } from "#core/common/GeneralHead";
import { colors } from "#core/look/colors";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";

/** A special general, and how far he is won. */
export class TavernSpeGeneralItem extends ListItem<TavernNpcData> {
	override setData(guest: TavernNpcData): void {
		const { node } = this;
		const { npcId, name, levelLimit, isRecruit } = guest;
		const row = app.staticData.npcDialog.getItemById(npcId);
		const head = node.part("head", GeneralHead);
		head.show(row?.generalLink);
		// `head.show` has to come first, because the colour of the name is taken from the quality
		// of the general shown there.
		node
			.part("title", Label)
			.setFields({ text: name, color: generalColor(head.quality) });
		node.part("tooltip", Label).text = guest.tooltip;
		// A limit equal to the role's level is met: with a limit of 50, level 49 gets the shortage
		// colour and level 50 the quiet one.
		node.part("level", Label).setFields({
			text: `主城${levelLimit}级`,
			color: app.role.level < levelLimit ? colors.shortage : colors.quiet,
		});
		// The count of talks and the recruited mark exclude each other.
		node.part("progress", Label).text = isRecruit
			? ""
			: `已交谈${guest.recruitNum}次`;
		node.need("recruited").active = isRecruit;
	}
}

/** The generals who can be won only in the tavern. */
export class TavernSpeGeneralPanel extends PopView {
	override init(): void {
		this.node
			.part("bg/body/list", ShortList)
			.of(TavernSpeGeneralItem)
			.setData(app.role.tavern.speGeneralInfoMap);
	}
}
