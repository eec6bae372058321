/*
 * Explains a unit's banner and the bar of troops beneath it.
 */
import { BattleTalk } from "./campaign";

export default (
	<BattleTalk
		name="guide_campaign2_panel"
		text="这是主公麾下的一队人马。旗上书统兵之将，脚下横条是<color=#ffe08a>兵力</color>；兵力耗尽，此队便会败退。"
	/>
);
