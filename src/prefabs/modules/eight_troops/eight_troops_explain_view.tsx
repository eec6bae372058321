/*
 * Explains how the formations open, what they reward and what resetting does.
 */
import { RulesWindow } from "#look/rules";

export default (
	<RulesWindow
		title="破阵"
		rules={[
			["外阵", "八阵图共十六阵，攻破外阵后方可进攻与之相连的内阵。"],
			["中军", "前十五阵全部攻破后，第十六阵开启。"],
			["奖励", "每攻破一阵，可领取该阵的奖励。"],
			["重置", "重置后所有阵势复原，重置前请先领取奖励。"],
		]}
	/>
);
