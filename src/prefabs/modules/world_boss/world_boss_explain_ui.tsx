/*
 * Shows fixed rules as pairs of heading and text; the numbers in them are plain text, so they do
 * not follow changes to the rules elsewhere.
 */
import { RulesWindow } from "#look/rules";

export default (
	<RulesWindow
		title="世界首领"
		rules={[
			["排名", "各服主公各自挑战同一首领，按造成的伤害排名。"],
			["次数", "挑战次数用完后可购买两回，每回5次，依次花费20、50元宝。"],
			["奖励", "伤害超过目标即可领取对应奖励，每档限领一次。"],
			["扫荡", "VIP5起，挑战过首领后可扫荡一次。"],
		]}
	/>
);
