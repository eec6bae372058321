/*
 * Shows the rules of the titles as five plain strings in a RulesWindow.
 */
import { RulesWindow } from "#look/rules";

export default (
	<RulesWindow
		title="爵位规则"
		rules={[
			"官职升至最高且主城达到201级后，获封爵位。",
			"每级爵位分为十阶，经验满后升阶；每周可得的经验有上限。",
			"热忱值越高，热忱加成越高。",
			"点击冠冕领取每周奖励，点击闪光的星领取升阶奖励。",
			"爵位越高，护佑降低的伤害越多。",
		]}
	/>
);
