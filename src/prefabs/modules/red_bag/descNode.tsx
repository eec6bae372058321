/*
 * Explains the red bags in a RulesWindow with three headed rules.
 */
import { RulesWindow } from "#look/rules";

export default (
	<RulesWindow
		title="红包说明"
		rules={[
			["开抢", "活动期间，红包在每日的固定时刻开抢。"],
			["份数", "每个红包份数有限，先到先得，每份数额随机。"],
			["限领", "每位主公在每个红包中只能抢得一份。"],
		]}
	/>
);
