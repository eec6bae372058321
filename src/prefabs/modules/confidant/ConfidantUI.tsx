/*
 * Builds the main window for confidants. The left panel holds tabs, a list of heads and a well of
 * bonuses; the right side is a stage shared by the info panel and the search panel, with bubbles
 * and events above them. The info panel and the break button start hidden, while the details box
 * starts ticked.
 */
import { MONEY } from "#core/enum/goodsKinds";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { CinnabarButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { Tabs } from "#look/tabs";
import { ListText, NoteText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, ScreenWindow, Well } from "#look/windows";
import { ConfidantStateItem } from "#modules/confidant/ConfidantStateItem";
import { ConfidantUI } from "#modules/confidant/ConfidantUI";
import { headRow } from "./headRow";
import { InfoPanel } from "./infoPanel";
import { Bubble, EventPanel, OwnBubble, STAGE } from "./parts";
import { searchPanel } from "./searchPanel";

/**
 * The name starts at -124 and has room up to -32. The two values are anchored on their right, at
 * 34 and 124, so numbers line up by their last digit.
 */
const bonusRow = (
	<ConfidantStateItem size={[272, 25]}>
		<NoteText name="name" x={-124} anchor={LEFT} room={92} />
		<ListText name="attr" x={34} anchor={RIGHT} color={colors.title} />
		<NoteText name="happy" x={124} anchor={RIGHT} color={colors.gain} />
	</ConfidantStateItem>
);

/**
 * Order on the stage matters: the picture frame follows both panels to cover their edges, and the
 * button and bubbles follow the frame to stay visible. `searchPanel` is a finished element, not a
 * component, so it goes in braces and takes no props here. `headRow(276)` leaves 11 on either side
 * of a list 298 wide.
 */
export default (
	<ConfidantUI name="ConfidantUI">
		<ScreenWindow title="红颜" goods={MONEY}>
			<Panel size={[300, 660]} x={-505}>
				<Tabs
					name="titles"
					texts={["红颜", "佳人"]}
					tabSize={[134, 46]}
					size={[276, 46]}
					y={293}
				/>
				<RecyclingList
					name="heads"
					size={[298, 368]}
					y={78}
					gap={6}
					padding={1}
					row={headRow(276)}
				>
					<ScrollBar />
				</RecyclingList>
				<EmptyState name="nobody" text="尚未结识，去寻访吧" y={90} />
				<RichText
					name="numLb"
					x={-134}
					y={-132}
					anchor={LEFT}
					fontSize={20}
					color={colors.quiet}
				/>
				<CheckBox
					name="infoToggle"
					text="详情"
					size={[90, 40]}
					x={92}
					y={-132}
					isOn
				/>
				<Well size={[276, 162]} y={-237}>
					<RecyclingList name="stateNode" size={[272, 152]} row={bonusRow} />
					<NoteText name="noBonus" text="结交红颜可获得属性加成" />
				</Well>
			</Panel>
			<Group name="rightView" size={STAGE} x={155}>
				<InfoPanel active={false} />
				{searchPanel}
				<Frame frame="picture_frame" size={STAGE} />
				<CinnabarButton
					name="btnBreak"
					text="断交"
					size={[140, 56]}
					x={-398}
					y={-264}
					active={false}
				/>
				<Bubble x={-160} y={-102} />
				<OwnBubble />
				<EventPanel />
			</Group>
		</ScreenWindow>
	</ConfidantUI>
);
