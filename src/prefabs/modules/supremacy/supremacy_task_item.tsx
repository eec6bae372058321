/*
 * Lays out the detail of one supremacy stage: a picture with a countdown on the left, and on the
 * right a scrolling column of target, features, first-pass reward, first achievers and server-wide
 * reward. The column hugs its height, so blocks that are shown or hidden move the ones below.
 * TextBlock and RewardBlock build the repeated parts, and each RewardBlock hands its StageReward
 * the template for the reward items.
 */
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Seal } from "#core/look/Seal";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { notched } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { ListName, ListText, NoteText } from "#look/texts";
import { Panel, SectionTitle } from "#look/windows";
import { FirstPlayers } from "#modules/supremacy/FirstPlayers";
import { StageReward } from "#modules/supremacy/StageReward";
import { SupremacyTaskItem } from "#modules/supremacy/SupremacyTaskItem";
import nameItem from "./supremacy_first_pass_item";
import rewardItem from "./supremacy_reward_item";

/**
 * Width of the scrolling column and of each block in it.
 */
const WIDTH = 590;
/**
 * Left edge for content within a block: -295 + 8 = -287.
 */
const EDGE = -WIDTH / 2 + 8;

/**
 * Positions count from the block's centre, so both children are placed from height / 2 to keep
 * them at the top. With a height of 88 the heading sits at 26 and the text starts at 2.
 */
const TextBlock = ({
	name,
	title,
	height,
}: {
	name: string;
	title: string;
	/**
	 * The heading takes the top 42, so 88 leaves 46 for the text and 104 leaves 62. Longer text
	 * needs a greater height.
	 */
	height: number;
}) => (
	<Group name={name} size={[WIDTH, height]}>
		<SectionTitle title={title} size={[WIDTH, 34]} y={height / 2 - 18} />
		<RichText
			name="text"
			anchor={[0, 1]}
			x={EDGE}
			y={height / 2 - 42}
			fontSize={20}
			maxWidth={WIDTH - 20}
		/>
	</Group>
);

/**
 * The "finished" seal has the same centre as the take button and starts inactive, since it stands
 * for a reward already taken. "rewards" is empty here; five items of 68 with gaps of 18 take 412
 * of its 420, and a sixth would run under the button.
 */
const RewardBlock = ({ name, title }: { name: string; title: string }) => (
	<StageReward name={name} size={[WIDTH, 158]} _itemPfb={rewardItem}>
		<SectionTitle title={title} size={[330, 34]} x={-WIDTH / 2 + 165} y={61} />
		<Layout
			name="rewards"
			size={[420, 70]}
			anchor={LEFT}
			x={EDGE}
			y={0}
			gap={18}
		/>
		<ListText
			name="condition"
			anchor={RIGHT}
			x={WIDTH / 2 - 4}
			y={61}
			fontSize={18}
			active={false}
		/>
		<GiltButton name="take_btn" size={[124, 50]} x={WIDTH / 2 - 66} y={-4}>
			<RedPoint name="red_point" x={54} y={22} active={false} />
		</GiltButton>
		<Seal
			name="finished"
			size={[66, 66]}
			text="已领"
			stamped
			x={WIDTH / 2 - 66}
			y={-4}
			active={false}
		/>
	</StageReward>
);

/**
 * The three names are centred at -130, 20 and 170, so a room of 140 keeps 10 between them. The
 * full list of names starts inactive and opens from the lower edge of the 44 strip, reaching 190
 * further down than the strip's own size. The notice button comes after the ScrollView because it
 * overlaps that view's top right corner.
 */
export default (
	<SupremacyTaskItem name="supremacy_task_item" size={[1038, 602]} x={136}>
		<Panel size={[1038, 602]} />
		<Group name="stage" size={[404, 570]} x={-299}>
			<Sprite name="background" size={[398, 564]} with={[notched]} />
			<Frame frame="picture_frame" size={[404, 570]} />
			<Sprite name="title" y={226} />
			<Frame frame="card" size={[340, 44]} y={-244} />
			<Countdown
				name="time"
				color={colors.onPainting}
				outline={3}
				y={-244}
				fontSize={19}
			/>
		</Group>
		<ScrollView name="list" size={[WIDTH, 570]} x={206}>
			<Layout
				name="content"
				direction="column"
				anchor={[0.5, 1]}
				size={[WIDTH, 570]}
				hug="height"
				gap={2}
			>
				<TextBlock name="target" title="#50214#" height={88} />
				<TextBlock name="features" title="#50215#" height={104} />
				<RewardBlock name="first" title="#50216#" />
				<FirstPlayers name="first_names" size={[WIDTH, 44]} active={false}>
					<Group name="first_list_bg" size={[WIDTH, 40]}>
						<Frame frame="well" size={[WIDTH, 40]} />
						<NoteText text="#50221#" anchor={LEFT} x={EDGE + 4} />
						{[1, 2, 3].map((place) => (
							<ListName
								name={`name_${place}`}
								x={150 * place - 280}
								room={140}
							/>
						))}
						<Button name="arrow_btn" size={[64, 44]} x={266}>
							<Frame frame="handle" angle={-90} size={[20, 40]} />
						</Button>
					</Group>
					<DataScrollList
						name="list"
						row={nameItem}
						size={[WIDTH, 190]}
						y={-116}
						columns={2}
						active={false}
						with={[<Frame frame="panel" />]}
					/>
				</FirstPlayers>
				<RewardBlock name="server" title="#50217#" />
			</Layout>
		</ScrollView>
		<PatinaButton
			name="notice_btn"
			size={[110, 40]}
			text="#50222#"
			x={452}
			y={266}
		/>
	</SupremacyTaskItem>
);
