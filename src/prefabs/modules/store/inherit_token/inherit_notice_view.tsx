/*
 * Shows the rules of succession as a fixed title with four fixed lines.
 */
import { RulesWindow } from "#look/rules";

export default (
	<RulesWindow
		title="传承说明"
		rules={[
			"红色及以上品质的武将可以传承，子女与酒馆名士除外。",
			"继任武将须拥有专属武器，且尚未在麾下或招募名单中。",
			"继任武将从1级开始，接替原武将的装备与阵位，原武将离队。",
			"技能卡、魂印与专属武器材料按比例返还，其余材料全部返还。",
		]}
	/>
);
