import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { ScrollView } from "#engine/ScrollView";
import { ListText } from "#look/texts";
import { Well } from "#look/windows";
import { GuideRewardItem } from "#modules/new_guide/GuideRewardItem";

/** One reward with its name below. */
export const rewardItem = (
	<GuideRewardItem size={[84, 84]}>
		<ListText name="name" fontSize={18} y={-58} />
	</GuideRewardItem>
);

/** The rewards side by side; more of them than fit can be scrolled. */
export const RewardRow = (props: NodeProps) => (
	<Well name="rewardBg" size={[460, 150]} {...props}>
		<ScrollView
			name="rewardScroll"
			size={[452, 142]}
			horizontal
			vertical={false}
		>
			<Group
				name="content"
				anchor={[0, 1]}
				size={[10, 142]}
				with={[<Layout gap={26} hug="width" padding={[19, 0, 19, 28]} />]}
			/>
		</ScrollView>
	</Well>
);
