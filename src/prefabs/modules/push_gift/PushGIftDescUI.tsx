/*
 * Explains the special gifts in a RulesWindow, each rule a heading with its text.
 */
import { RulesWindow } from "#look/rules";

export default (
	<RulesWindow
		title="特惠说明"
		rules={[
			["开启", "主城达到一定等级或满足特定条件时，开启特惠礼包。"],
			["限时", "礼包限时限量，过期或售罄后不可再购买。"],
			["发放", "购买成功后，礼包内的物品直接发放。"],
		]}
	/>
);
