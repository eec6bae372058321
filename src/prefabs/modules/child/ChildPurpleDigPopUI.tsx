/*
 * Lays out the treasure hunt window, with the achievements in a scrolling column at the left and
 * the diggings with their pay button at the right. Counts and achievement rows are filled in by
 * the view component.
 */
import { PayButton } from "#core/common/PayButton";
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { PopupWindow, SectionTitle, Well } from "#look/windows";
import {
	ChildPurpleDigAchievementItem,
	ChildPurpleDigPopView,
} from "#modules/child/purple/ChildPurpleDigPopView";
import { Diggings } from "./digParts";

/**
 * Shared by the heading, the list and its rows, so their edges stay in line.
 */
const WIDTH = 320;

/**
 * The description has a fixed width of 230 and grows in height, so a long text wraps inside the
 * row. Name and icon both keep 10 from the row's edges: the name ends at -76 + 226 = 150 of 160.
 */
const achievement = (
	<ChildPurpleDigAchievementItem size={[WIDTH, 92]}>
		<Well size={[WIDTH, 92]} />
		<ItemCell name="icon" size={[64, 64]} x={-118} />
		<ValueText name="name" x={-76} y={27} anchor={LEFT} room={226} />
		<NoteText
			name="desc"
			size={[230, 0]}
			x={-76}
			y={-15}
			anchor={LEFT}
			fontSize={17}
			overflow="grow"
		/>
	</ChildPurpleDigAchievementItem>
);

/**
 * The two texts at the lower left start at x = -492, the left edge of the column above: -332 - 320
 * / 2. The free count's label ends 4 left of its group's centre and the number starts 4 right of
 * it, so the gap stays the same however many digits there are.
 */
export default (
	<ChildPurpleDigPopView name="ChildPurpleDigPopUI">
		<PopupWindow title="历练寻宝" size={[1060, 640]}>
			<Group x={-332} y={26}>
				<SectionTitle title="寻宝成就" size={[WIDTH, 34]} y={200} />
				<RecyclingList
					name="achievements"
					size={[WIDTH, 392]}
					y={-22}
					gap={6}
					row={achievement}
				/>
			</Group>
			<Diggings x={178} y={26} />
			<RichText
				name="lbTotalTime"
				x={-492}
				y={-234}
				anchor={LEFT}
				fontSize={20}
				color={colors.body}
			/>
			<RichText
				name="rt0"
				x={-492}
				y={-266}
				anchor={LEFT}
				fontSize={20}
				color={colors.body}
			/>
			<PayButton name="digBtn" text="寻宝" x={178} y={-256} />
			<Group x={392} y={-256}>
				<NoteText text="免费次数" x={-4} anchor={RIGHT} fontSize={20} />
				<ValueText name="lbFreeTime" x={4} anchor={LEFT} />
			</Group>
		</PopupWindow>
	</ChildPurpleDigPopView>
);
