/*
 * Tells which army is the player's and that units act in turn.
 */
import { BattleTalk } from "./campaign";

export default (
	<BattleTalk
		name="guide_campaign1_panel"
		text="两军已列阵相对：<color=#ffe08a>我军在左</color>，敌军在右。各队依次出手，且看将士破敌。"
	/>
);
