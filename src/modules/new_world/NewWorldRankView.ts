/*
 * Shows two rankings in one list, chosen by tab. Each tab change sends a request; the answer comes
 * as messages with rows, gathered in one buffer, and an END message that carries the role's own
 * rank and value. That END message is what draws the list, so nothing changes on screen while rows
 * are still arriving.
 */
import { OwnRankLine, type Ranked, RankLine } from "#core/common/RankLine";
import { RANK_TAB } from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { receiveOwn } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";

const CONTRIBUTION = 1;

/** The season's legions by their score, and its players by their contribution. */
export class NewWorldRankView extends PopView {
	/** The rows of an answer that is still coming. */
	private coming: Omit<Ranked, "rank">[] = [];

	override init(tab: number = RANK_TAB.LEGION): void {
		this.tabs.index = tab;
	}

	override onLoad(): void {
		receiveOwn(this, P.S_2_C_NEWWORLD_LEGION_RANK_INFO, ({ rank_ary }) => {
			for (const { legion_name: name, country_id: country, value } of rank_ary)
				this.coming.push({ name, country, values: [value] });
		});
		receiveOwn(this, P.S_2_C_NEWWORLD_PLAYER_RANK_INFO, ({ rank_ary }) => {
			for (const { name, country_id: country, value } of rank_ary)
				this.coming.push({ name, country, values: [value] });
		});
		receiveOwn(this, P.S_2_C_NEWWORLD_LEGION_RANK_INFO_END, (own) =>
			this.draw(true, own),
		);
		receiveOwn(this, P.S_2_C_NEWWORLD_PLAYER_RANK_INFO_END, (own) =>
			this.draw(false, own),
		);
		this.tabs.onChange(() => this.ask());
		this.node.part("bg/empty/lead", Button).onClick(() => this.disposeSelf());
		this.ask();
	}

	private get tabs(): ToggleGroup {
		return this.node.part("bg/btn_group", ToggleGroup);
	}

	/**
	 * Any tab other than LEGION counts as the players' one.
	 */
	private get showsLegions(): boolean {
		return this.tabs.index === RANK_TAB.LEGION;
	}

	private ask(): void {
		if (this.showsLegions) send(P.C_2_S_NEWWORLD_LEGION_RANK_INFO, {});
		else send(P.C_2_S_NEWWORLD_PLAYER_RANK_INFO, { rank_type: CONTRIBUTION });
	}

	private draw(
		ofLegions: boolean,
		{ rank, value }: { rank: number; value: number },
	): void {
		const { node } = this;
		// Emptied before the tab is compared, so rows for a tab already left don't run into the
		// next answer. Ranks come from the order of arrival: the first row gets 1.
		const ranked = this.coming
			.splice(0)
			.map((row, i) => ({ ...row, rank: i + 1, isOwn: i + 1 === rank }));
		// The player may have switched tabs while this answer was on its way.
		if (ofLegions !== this.showsLegions) return;
		const { accName, countryId, legion } = app.role;
		// The legion's details may not have been asked for yet.
		const name = ofLegions
			? (ranked[rank - 1]?.name ?? legion.ownName)
			: accName;
		const list = node.part("bg/list", RecyclingList).of(RankLine);
		list.setData(ranked);
		list.scrollToTop();
		node.need("bg/empty").active = !ranked.length;
		node.part("bg/heading/title2", Label).text = ofLegions
			? lang("newworld.rank.info2")
			: lang("newworld.rank.info3");
		node.part("bg/own", OwnRankLine).setData({
			rank,
			name,
			country: countryId,
			values: [value],
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.NEW_WORLD_RANK_VIEW]: NewWorldRankView;
	}
}
