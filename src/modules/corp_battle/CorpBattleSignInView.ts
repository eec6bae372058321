/*
 * Sorts the guild's battles into one row for each kind of area and lets a single row be selected
 * at a time. Selection runs through the rows: `choose` on a row emits an event on its node, and
 * `select` answers by marking that row and showing its members.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { CORP_BATTLE_TYPE_ENUM } from "#core/enum/GameEnum";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { areaOf } from "./battles";
import { CropBattleSignInTypeItem } from "./CropBattleSignInTypeItem";
import { SignedUpList } from "./SignedUpList";

/** The rows, from top to bottom. */
const KINDS = [
	CORP_BATTLE_TYPE_ENUM.CITY,
	CORP_BATTLE_TYPE_ENUM.FARM,
	CORP_BATTLE_TYPE_ENUM.MINE,
];

/** The guild's coming battles, and who has signed up for them. */
export class CorpBattleSignInView extends ViewBase {
	override onLoad(): void {
		// Must come before `draw`, which ends by choosing a battle; without these handlers that
		// first choice would go unheard.
		for (const row of this.rows)
			row.handle(EventEnum.CROPS_CHECK_SEL, () => this.select(row));
		listen(this, EventEnum.CORP_BATTLE_STATE_UPDATE, () => this.draw());
		this.draw();
	}

	private get rows(): CropBattleSignInTypeItem[] {
		return this.node.need("body/kinds").all(CropBattleSignInTypeItem);
	}

	private draw(): void {
		// Battles whose area is not found are left out.
		const choices = [...app.role.corpBattle.corpBattles.values()]
			.flat()
			.flatMap((battle_info) => {
				const city_obj = areaOf(battle_info.world_area_id);
				return city_obj ? { city_obj, battle_info } : [];
			});
		for (const [i, row] of this.rows.entries())
			row.setData(
				choices.filter(({ city_obj }) => Number(city_obj.type) === KINDS[i]),
			);
		// If no row has a battle, nothing is chosen and the member list is not touched.
		this.rows.find(({ available }) => available)?.choose(0);
	}

	private select(chosen: CropBattleSignInTypeItem): void {
		for (const row of this.rows) row.selected = row === chosen;
		if (chosen.currentData)
			this.node
				.part("body/members", SignedUpList)
				.show(chosen.currentData.battle_info);
	}
}
