/*
 * Wraps the campaign's shared foe card in a popup for a guard, with its own action label.
 */
import { Popup } from "#look/windows";
import { HolyBattleEnemyInfoView } from "#modules/holy_battle/HolyBattleEnemyInfoView";
import { FoeCard } from "../campaign/foeCard";

export default (
	<HolyBattleEnemyInfoView name="holy_battle_enemy_info_ui">
		<Popup width={760}>
			<FoeCard action="挑战" />
		</Popup>
	</HolyBattleEnemyInfoView>
);
