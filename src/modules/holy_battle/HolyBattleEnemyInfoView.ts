/*
 * The window is opened with a place on the map and looks up the guard who stands there to fill in
 * its title, portrait, description and rewards. The attack button sends a request that names the
 * guard by list and index, both derived from the place. The window closes itself only when the
 * server answers that the attack succeeded.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { GoodsRow } from "#core/common/GoodsRow";
import { EHolyBattleDayWeek } from "#core/enum/HolyBattleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopView } from "#core/view/PopView";
import { receiveOwn } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { HolyBattleMapRow } from "#static_data/Tables";
import { describeRewards } from "#utils/describeRewards";
import { withoutExtension } from "#utils/withoutExtension";

/** A guard of the holy battle, what beating him brings, and the attack. */
export class HolyBattleEnemyInfoView extends PopView {
	override init(place: HolyBattleMapRow): void {
		const { holyBattle } = app.role;
		const row = app.staticData.holyBattleEnemy.getItemById(
			holyBattle.guardAt(place)?.enemyId ?? 0,
		);
		if (!row) throw new Error(`no guard stands on place ${place.ident}`);
		const { node } = this;
		const dayWeek = holyBattle.listOf(place.ident);
		const index = holyBattle.mapIndexToServerIndex(place.ident);
		// The place's own name goes first, and the guard's name fills in only where the place has
		// none.
		node.part("bg/title", Label).text = place.name ?? row.name;
		node.part("bg/body/foe/head", GeneralPortrait).head = withoutExtension(
			row.headIcon,
		);
		node.part("bg/body/foe/about", Label).text =
			dayWeek === EHolyBattleDayWeek.DAY
				? `${row.name}，每日重新布防`
				: `${row.name}，每周重新布防`;
		node
			.part("bg/body/foe/reward_list", GoodsRow)
			.show(describeRewards(row.Reward));
		node
			.part("bg/body/foe/btn_attack", Button)
			.onClick(() =>
				send(P.C_2_S_HOLY_BATTLE_ATTACK_GUARD, { dayWeek, index, isDouble: 0 }),
			);
	}

	override onLoad(): void {
		receiveOwn(this, P.S_2_C_HOLY_BATTLE_ATTACK_GUARD, ({ ret }) => {
			// With any other result the window stays open, so the player can try again.
			if (ret === 0) this.disposeSelf();
		});
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.HOLY_BATTLE_ENEMY_INFO_VIEW]: HolyBattleEnemyInfoView;
	}
}
