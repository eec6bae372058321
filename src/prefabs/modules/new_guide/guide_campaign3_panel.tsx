/*
 * Urges the player on: beating every enemy unit wins the battle.
 */
import { BattleTalk } from "./campaign";

export default (
	<BattleTalk
		name="guide_campaign3_panel"
		text={
			"敌军已乱！一鼓作气击溃所有敌队，\n此战便是<color=#ffe08a>大捷</color>。"
		}
	/>
);
