/*
 * Gives advice on beating the formations in a rules window.
 */
import { RulesWindow } from "#look/rules";

export default (
	<RulesWindow
		title="破阵攻略"
		rules={[
			["知彼", "各阵守军的兵种与阵型不同，布阵时可先查看敌情。"],
			["相克", "以相克的兵种迎敌，将防御高的武将置于前排。"],
			["中军", "越靠近中军，守军越强；出战前请补足兵力。"],
		]}
	/>
);
