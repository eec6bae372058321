import { Align } from "#engine/Align";
import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { colors } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { GuideRewardPanel } from "#modules/new_guide/GuideRewardPanel";
import { Teacher } from "./parts";
import { RewardRow, rewardItem } from "./rewards";

export default (
	<GuideRewardPanel name="guide_reward_panel_nor" _itemPrefab={rewardItem}>
		<PopupWindow title="初立基业" size={[820, 440]} closable={false}>
			<Teacher height={450} x={-276} y={10} />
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
				text="#999#"
				x={130}
				with={[<Align bottom={34} />]}
			/>
		</PopupWindow>
	</GuideRewardPanel>
);
