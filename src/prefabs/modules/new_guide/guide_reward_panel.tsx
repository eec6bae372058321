import { Align } from "#engine/Align";
import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { colors } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { GuideRewardPanel } from "#modules/new_guide/GuideRewardPanel";
import { Adviser } from "./parts";
import { RewardRow, rewardItem } from "./rewards";

export default (
	<GuideRewardPanel name="guide_reward_panel" _itemPrefab={rewardItem}>
		<PopupWindow title="获得奖励" size={[820, 440]} closable={false}>
			<Adviser picture={2} height={450} x={-276} y={10} />
			<RichText
				name="desc"
				fontSize={22}
				color={colors.title}
				maxWidth={460}
				x={130}
				y={92}
			/>
			<RewardRow x={130} y={-10} />
			<GiltButton
				name="btnReward"
				text="领取奖励"
				x={130}
				with={[<Align bottom={34} />]}
			/>
		</PopupWindow>
	</GuideRewardPanel>
);
