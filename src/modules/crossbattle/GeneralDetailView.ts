/*
 * Shows the card of the general handed to init, with a kick button that works for the team's
 * leader alone. The general must be stored by init before start reads it.
 */
import type { RaidGeneral } from "#cache/CrossBattle";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { app } from "#framework/app";
import { askToKick } from "./kicking";
import { RaidGeneralCard } from "./RaidGeneralCard";

/** Another member's general, from whom the leader can part. */
export class GeneralDetailView extends PopView {
	private general!: RaidGeneral;

	override init(general: RaidGeneral): void {
		this.general = general;
	}

	override start(): void {
		const { node, general } = this;
		const kick = node.part("bg/body/kick", PushButton);
		kick.interactable = app.role.crossBattle.isTeamLeader();
		// Passes a callback that closes this view, which would otherwise go on showing a general
		// who has left.
		kick.onClick(() =>
			askToKick(general, general.name, () => this.disposeSelf()),
		);
		node.part("bg/body/card", RaidGeneralCard).show(general);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CROSSBATTLE_GENERAL_DETAIL_VIEW]: GeneralDetailView;
	}
}
