import { colors } from "#core/look/colors";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import type { Element, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { GiltButton } from "#look/buttons";
import { ListText } from "#look/texts";
import { PopupWindow, Well } from "#look/windows";
import { GuideRewardItem } from "#modules/new_guide/GuideRewardItem";
import { GuideRewardPanel } from "#modules/new_guide/GuideRewardPanel";
import { Standing } from "./parts";

const FRAME = [880, 440] as const;

/** One reward with its name below. */
const rewardItem = (
	<GuideRewardItem size={[84, 84]}>
		<ListText name="name" fontSize={18} y={-58} room={106} />
	</GuideRewardItem>
);

/** The rewards side by side; more of them than fit can be scrolled. */
const RewardRow = (props: NodeProps) => (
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

interface RewardPanelProps {
	readonly name: string;
	readonly title: string;
	readonly button: string;
	/** Who hands the rewards over; he stands at the left. */
	readonly children: Element;
}

/** Rewards that a tutorial step hands to the player, with a word about them. */
export const RewardPanel = ({
	name,
	title,
	button,
	children,
}: RewardPanelProps) => (
	<GuideRewardPanel name={name} _itemPrefab={rewardItem}>
		<PopupWindow title={title} size={FRAME} closable={false}>
			<Standing frame={FRAME} rim={10}>
				{children}
			</Standing>
			<RichText
				name="desc"
				fontSize={22}
				color={colors.title}
				maxWidth={460}
				x={158}
				y={92}
			/>
			<RewardRow x={158} y={-10} />
			<GiltButton
				name="btnReward"
				text={button}
				x={158}
				with={[<Align bottom={34} />]}
			/>
		</PopupWindow>
	</GuideRewardPanel>
);
