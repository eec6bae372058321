/*
 * Shows the supremacy rules as a title with four fixed lines.
 */
import { RulesWindow } from "#look/rules";

export default (
	<RulesWindow
		title="#50222#"
		rules={[
			"霸业目标由全服主公合力达成，目标依次开启。",
			"目标达成后，该阶段所列功能即向全服开放。",
			"阶段进行中先达成目标者，可领取首达奖励。",
			"阶段结束后，满足条件的主公皆可领取全服奖励。",
		]}
	/>
);
