/*
 * Fills the shared rules window with pairs of heading and text.
 */
import { RulesWindow } from "#look/rules";

export default (
	<RulesWindow
		title="圣地之战"
		rules={[
			["守军", "地图上有每日守军与每周守军，击败即可获得奖励。"],
			["布防", "每日守军次日重新布防，每周守军次周重新布防。"],
			["任务", "击败守军可完成任务，奖励须手动领取。"],
			["加成", "战斗加成仅在圣地之战中生效。"],
		]}
	/>
);
