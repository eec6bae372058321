/*
 * Lists the rules of the eight-sector wheel in a plain rules window.
 */
import { RulesWindow } from "#look/rules";

export default (
	<RulesWindow
		title="八阵图规则"
		rules={[
			["开启", "活动期间，每日首次充值后可开启一次八阵图。"],
			["奖励", "每次开启随机点亮一格并获得其中奖励，不会重复。"],
			["一阵", "同一阵的两格全部点亮，可额外获得该阵奖励。"],
			["八阵", "十六格全部点亮，可获得八阵大奖。"],
		]}
	/>
);
