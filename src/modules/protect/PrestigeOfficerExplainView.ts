/*
 * Lists the officer ranks in a popup, frames the role's own one and scrolls to it, and does all of
 * this again on OFFICER_UPDATE. A line hands its texts to the labels of its node by position, so
 * the order of the texts has to match the order of the labels in the scene.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { RowFrame } from "#core/look/RowFrame";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import type { PrestigeCfgRow } from "#static_data/Tables";
import { percentOf } from "./nobility";

/** The table of all officer ranks. */
export class PrestigeOfficerExplainView extends PopView {
	override start(): void {
		this.draw();
		listen(this, EventEnum.OFFICER_UPDATE, () => this.draw());
	}

	private draw(): void {
		const { official: ranks, ownOfficer } = app.staticData.prestigeConfig;
		const list = this.node.part("bg/list", RecyclingList).of(OfficerLine);
		list.setData(ranks);
		// A role without a rank leaves the scroll position alone.
		if (ownOfficer) list.scrollToItem(ranks.indexOf(ownOfficer));
	}
}

export class OfficerLine extends ListItem<PrestigeCfgRow> {
	override setData(rank: PrestigeCfgRow): void {
		const { name, salary, jade = 0, atkDamageRate } = rank;
		const texts = [
			name,
			functionOf(rank),
			salary,
			jade > 0 ? Math.trunc(jade) : "",
			atkDamageRate > 0 ? `${percentOf(atkDamageRate)}%` : "",
		];
		// Labels beyond the last text are emptied, so a reused line keeps nothing old.
		for (const [i, column] of this.node.all(Label).entries())
			column.text = texts[i] ?? "";
		this.node.ensure(RowFrame).isChosen =
			rank === app.staticData.prestigeConfig.ownOfficer;
	}
}

/** What a rank brings besides its salary. */
function functionOf(rank: PrestigeCfgRow): string {
	// A general of the role's own country takes precedence over the rank's functions.
	const recruit = rank.Recruit?.find(
		({ countryType }) => countryType === app.role.countryId,
	);
	if (recruit)
		return (
			lang("prestige.official.func5") +
			app.staticData.general.getNodeAttribute(recruit.generalId, "name")
		);
	// Only the first function is told, even if there are more.
	const first = rank.Function?.[0];
	return first
		? lang(`prestige.official.func${first.funcType}`, first.value)
		: "";
}
