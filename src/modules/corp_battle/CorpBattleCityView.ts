/*
 * Lists one battle for each area entry of the guild's data and shows who signed up for the one
 * selected. Each `CorpCityItemView` gets this view as its parent and calls `onBattleSelected` when
 * its battle may be entered. A change of the battle state rebuilds all the entries and sets the
 * member list back to the first battle.
 */
import type { GuildBattle } from "#cache/CorpBattle";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { CorpCityItemView } from "./CorpCityItemView";
import { SignedUpList } from "./SignedUpList";

/** The areas that the guild fights for. */
export class CorpBattleCityView extends PopView {
	override onLoad(): void {
		listen(this, EventEnum.CORP_BATTLE_STATE_UPDATE, () => this.draw());
		this.draw();
	}

	onBattleSelected(battle: GuildBattle): void {
		this.members.show(battle);
	}

	private get members(): SignedUpList {
		return this.node.part("bg/members", SignedUpList);
	}

	private draw(): void {
		// Takes the first battle of each list; an empty list adds no entry.
		const battles = [...app.role.corpBattle.corpBattles.values()].flatMap(
			(list) => list.slice(0, 1),
		);
		this.node
			.part("bg/areas", RecyclingList<GuildBattle>)
			.onRow((row, battle) => {
				// An entry follows one battle for all its life.
				row.get(CorpCityItemView)?.remove();
				row.add(CorpCityItemView).init(battle.world_area_id, battle, this);
			})
			.setData(battles);
		// Each entry asks for its own list.
		if (battles[0]) this.members.expect(battles[0]);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CORP_BATTLE_CITY_VIEW]: CorpBattleCityView;
	}
}
