/*
 * Lays out the recruiting tab: a list of generals, the details of one, and a panel to search,
 * filter and recruit. The list and the details are given the same module type, which ties both to
 * recruiting. In the panel, a search field and a filter button stand above a bound list, with the
 * recruit and dismiss buttons beneath. The filter box lies over that panel and starts hidden, as
 * do the empty state, the dismiss button and the red point on the filter button.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsLine } from "#core/common/GoodsLine";
import { PayButton } from "#core/common/PayButton";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { RowFrame } from "#core/look/RowFrame";
import { BoundList } from "#engine/BoundList";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { ToggleGroup } from "#engine/ToggleGroup";
import { CinnabarButton, PatinaButton } from "#look/buttons";
import { EditField, RadioButton } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, SectionTitle, TabBody } from "#look/windows";
import { GeneralRecruitIdItem } from "#modules/general/recruit/GeneralRecruitIdItem";
import { GeneralRecruitUI } from "#modules/general/recruit/GeneralRecruitUI";
import { GeneralList } from "../com/GeneralListPanel";
import { GeneralInfo } from "../general_Info_node";

const { GENERAL_RECRUIT } = HEAD_MODULE_TYPE;
/**
 * The buttons built from this list and the next carry no node name, so position is what identifies
 * a choice. Reordering or inserting an entry shifts the index of those after it.
 */
const SKILL_KINDS = ["#7557#", "#80038#", "#7558#", "#7559#"];
const QUALITIES = ["#1472#", "#1473#", "#1474#", "#1475#", "#1476#"];

/**
 * Name and skill are anchored left beside the head, level and price right at x 228, so the two
 * sides grow towards each other. The room values cap the left texts at 200 and 240.
 */
const row = (
	<GeneralRecruitIdItem size={[488, 84]} with={[<RowFrame />]}>
		<GeneralHead name="head" size={[70, 70]} x={-201}>
			<ValueText name="name" x={48} y={17} anchor={LEFT} room={200} />
		</GeneralHead>
		<NoteText
			name="skill"
			x={-153}
			y={-17}
			anchor={LEFT}
			fontSize={19}
			room={240}
		/>
		<NoteText name="level" x={228} y={19} anchor={RIGHT} fontSize={19} />
		<GoodsLine name="price" explains={false} x={228} y={-15} anchor={RIGHT} />
	</GeneralRecruitIdItem>
);

/**
 * Builds a group of radio buttons in three columns that may also have none chosen. The size fits
 * two rows: 3 * 140 + 2 * 8 = 436 of 440 across, and 2 * 54 + 4 = 112 down. Four or five texts
 * fit, while a seventh would need a third row and a taller size. The grid layout is set after the
 * caller's props, so a caller cannot replace it.
 */
const Choice = ({
	texts,
	...props
}: NodeProps & { texts: readonly string[] }) => (
	<ToggleGroup
		allowNone
		size={[440, 112]}
		{...props}
		with={[<Layout direction="grid" columns={3} gap={[8, 4]} />]}
	>
		{texts.map((text) => (
			<RadioButton text={text} size={[140, 54]} />
		))}
	</ToggleGroup>
);

/**
 * The outside button is shifted by -395 to undo the panel's own x of 395, so it is centred on the
 * whole tab and spans 1310, not just this panel. The box comes after it and carries an input
 * blocker, so that a press inside the box does not count as one outside. The filter group is the
 * panel's last child, which keeps it above the list and buttons it covers.
 */
export default (
	<GeneralRecruitUI name="GeneralRecruitUI">
		<TabBody>
			<GeneralList moduleType={GENERAL_RECRUIT} x={-530} />
			<GeneralInfo moduleType={GENERAL_RECRUIT} x={-135} />
			<Panel name="nodeRecruit" size={[520, 602]} x={395}>
				<SectionTitle title="#1471#" size={[488, 34]} y={275} />
				<EditField
					name="search"
					size={[272, 48]}
					x={-108}
					y={228}
					placeholder="点击输入文字"
					maxLength={20}
				/>
				<PatinaButton
					name="btnSearch"
					text="搜索"
					size={[100, 44]}
					x={86}
					y={229}
				/>
				<PatinaButton
					name="btnFilter"
					text="筛选"
					size={[100, 44]}
					x={194}
					y={229}
				>
					<RedPoint name="red_point" x={45} y={18} active={false} />
				</PatinaButton>
				<BoundList
					name="list"
					size={[514, 404]}
					y={-8}
					gap={6}
					padding={1}
					row={row}
				>
					<ScrollBar />
				</BoundList>
				<EmptyState name="empty" text="暂无可招募的武将" active={false} />
				<PayButton
					name="btnRecruit"
					text="#1454#"
					priceAt="left"
					size={[200, 56]}
					x={144}
					y={-260}
				/>
				<CinnabarButton
					name="btnDismiss"
					text="#1432#"
					size={[200, 56]}
					x={-144}
					y={-260}
					active={false}
				/>
				<Group name="filter" active={false}>
					<Button name="outside" size={[1310, 602]} x={-395} />
					<Group
						name="box"
						size={[488, 340]}
						y={28}
						with={[<Frame frame="tooltip" />, <InputBlocker />]}
					>
						<SectionTitle title="#80061#" size={[448, 34]} y={140} />
						<Choice name="skills" texts={SKILL_KINDS} y={66} />
						<SectionTitle title="#80062#" size={[448, 34]} y={-20} />
						<Choice name="qualities" texts={QUALITIES} y={-94} />
					</Group>
				</Group>
			</Panel>
		</TabBody>
	</GeneralRecruitUI>
);
