/*
 * Fills its node with one button per campaign, made from the `row` template; a click hides the
 * whole list and enters that campaign.
 */
import { PushButton } from "#core/look/PushButton";
import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { app } from "#framework/app";
import type { CampaignData } from "#static_data/CampaignJson";

/** Where the way forks: a button for each campaign that follows. */
export class SubCampaignList extends Component {
	row: Element | null = null;

	set campaignAry(campaigns: readonly CampaignData[]) {
		const { node, row } = this;
		node.clear();
		// `row` has to be set before the campaigns: without it the old buttons are gone and no new
		// ones appear.
		if (!row) return;
		for (const { ident, name, type } of campaigns) {
			const button = node.addChild(instantiate(row)).ensure(PushButton);
			button.text = name;
			button.onClick(() => {
				node.active = false;
				app.role.campaign.enterInstance(ident, type);
			});
		}
	}
}
