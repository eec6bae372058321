import { RichText } from "#engine/RichText";
import { PopupWindow } from "#look/windows";
import { RuleView } from "#modules/supremacy/RuleView";

const RULES = [
	"一、霸业目标由全服主公合力达成，目标依次开启。",
	"二、目标达成后，该阶段所列功能即向全服开放。",
	"三、阶段进行中先达成目标者，可领取首达奖励。",
	"四、阶段结束后，满足条件的主公皆可领取全服奖励。",
].join("\n");

export default (
	<RuleView name="supremacy_rule_view">
		<PopupWindow title="#50222#" size={[700, 380]}>
			<RichText
				name="rules"
				text={RULES}
				fontSize={22}
				lineHeight={42}
				maxWidth={600}
				y={-20}
			/>
		</PopupWindow>
	</RuleView>
);
