/*
 * Shows the campaign of the current difficulty, with the number of passed fronts out of FRONTS,
 * and leads on to the ranking, the explanation and the map. It draws at once from the cache, then
 * asks for fresh data, and each entry message draws it again.
 */
import { EightTroops, loadFronts } from "#cache/EightTroops";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import { onTaps } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { receive } from "#core/view/subscriptions";
import { ProgressBar } from "#engine/ProgressBar";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { FRONTS } from "#rules/frontRules";
import { openView, warn } from "#utils/ui";

/** The way into the eight troops, at the difficulty that the server has chosen for the role. */
export class EightTroopsEnterView extends PopView {
	override onLoad(): void {
		onTaps(this.node, {
			btn_rank: () => openView(V.EIGHTTROOPS_RANK_VIEW),
			btn_explain: () => openView(V.EIGHTTROOPS_EXPLAIN_VIEW),
			btn_enter: () => {
				const row = presentCampaign();
				if (row && EightTroops.instance.isOpen())
					app.role.campaign.enterInstance(row.ident, row.type, true);
				else warn("破阵尚未开放");
			},
		});
		// The listener stands before loadFronts asks, so the answer finds it in place.
		receive(this, P.S_2_C_EIGHT_TROOS_ENTRY, () => this.draw());
		this.draw();
		loadFronts();
	}

	private draw(): void {
		const { node } = this;
		const name = presentCampaign()?.name;
		if (name) node.part("bg", PopupFrame).title = name;
		node
			.part("bg/body/progress", ProgressBar)
			.show(EightTroops.instance.passFronts.length, FRONTS);
	}
}

/**
 * Looked up at each call because the mode can change while the window is open. Without a matching
 * row the title stays as it was and the enter button only warns.
 */
const presentCampaign = () =>
	app.staticData.campaign.getShibingByLevel(EightTroops.instance.mode);
