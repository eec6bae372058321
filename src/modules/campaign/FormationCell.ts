import { InteractionStateEnum } from "#core/enum/GameEnum";
import { showNodes } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { FormationArmy } from "./FormationArmy";

/** One of the nine places of a side. */
export class FormationCell extends Component {
	locationId = 0;
	/** `ENABLE` while it takes an army. */
	state: InteractionStateEnum = InteractionStateEnum.NORMAL;

	get army(): FormationArmy {
		return this.node.part("army", FormationArmy);
	}

	/** Takes the level from which the formation has this place, 0 for never, and the formation's own. */
	open(from: number, level: number): void {
		const isOpen = from > 0 && level >= from;
		this.state = isOpen
			? InteractionStateEnum.ENABLE
			: InteractionStateEnum.NORMAL;
		showNodes(this.node, {
			open: isOpen,
			locked: !isOpen,
			opens_at: from > level,
		});
		this.node.part("opens_at", Label).text =
			`阵型${lang("general.handbook.text8", from)}`;
	}

	/** Tells when it opens, if the formation will ever have it. */
	explain(): void {
		const title = this.node.part("opens_at", Label);
		if (title.node.activeInTree) warn(`${title.text}开启`);
	}

	/** Lights up under an army that is about to be dropped. */
	set isAimedAt(isAimedAt: boolean) {
		showNodes(this.node, { aimed: isAimedAt });
	}
}
