/*
 * Builds the formation screen, which holds two editors over one shared layout: one for generals
 * and one for beauties. Each editor is a list on the left, the formation list beside it and a
 * field panel on the right. The helper for the cells takes the cell class and the head class as
 * arguments, so both editors get the same grid of places with their own behaviour. The finished
 * cells go into the field panel as places, while its children supply the buttons under the side
 * column. Changing a shared piece therefore changes both editors.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { PortraitCell } from "#core/look/PortraitCell";
import { Button } from "#engine/Button";
import type { Component } from "#engine/Component";
import { Group } from "#engine/Group";
import type { Element, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RecyclingList } from "#engine/RecyclingList";
import { Sprite } from "#engine/Sprite";
import { ToggleGroup } from "#engine/ToggleGroup";
import { GiltButton, PatinaButton } from "#look/buttons";
import { RadioButton } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { Landscape } from "#look/painting";
import { LEFT } from "#look/places";
import { Tabs } from "#look/tabs";
import {
	ListText,
	NoteText,
	PartTitle,
	SceneText,
	ValueText,
} from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, TabBody, Well } from "#look/windows";
import { LOCATIONS } from "#modules/general/formation/field";
import { GeneralBeautyFormationUI } from "#modules/general/formation/GeneralBeautyFormationUI";
import { GeneralBeautyListUI } from "#modules/general/formation/GeneralBeautyListUI";
import { GeneralFormationBeautyItem } from "#modules/general/formation/GeneralFormationBeautyItem";
import { GeneralFormationGeneralItem } from "#modules/general/formation/GeneralFormationGeneralItem";
import { GeneralFormationUI } from "#modules/general/formation/GeneralFormationUI";
import { GeneralListFormationUI } from "#modules/general/formation/GeneralListFormationUI";
import { headRow } from "../../confidant/headRow";
import { FormationList } from "../com/formationRow";
import { GeneralList } from "../com/GeneralListPanel";

/**
 * Three cells and two gaps of 8 make 3 * 156 + 16 = 484, the exact side of the grid in the field
 * panel, so a new cell size needs a new grid size too.
 */
const CELL = [156, 156] as const;
/**
 * The picture behind the grid; it leaves 18 on the left and right of the 484 wide grid.
 */
const FIELD = [520, 536] as const;
/**
 * With a width of 520 the picture runs from -381 to 139 in a panel that reaches from -395 to 395,
 * which leaves the rest on the right for the side column.
 */
const FIELD_X = -121;
/**
 * Centre of the side column: the well of 228 spans 151 to 379, so it starts 12 after the picture.
 * The buttons of both editors use the same x.
 */
const SIDE_X = 265;

/** The nine cells, of an editor's own class and with its kind of head. */
const cells = (Cell: new () => Component, Head: new () => Component) =>
	LOCATIONS.map((location) => (
		<Cell name={String(location)} size={CELL}>
			<Group name="noNode">
				<Frame frame="cell_empty" size={CELL} opacity={50} />
				<Frame name="lock" frame="card_quiet" size={CELL} opacity={220}>
					<Sprite path="images/MenuIcon/locked" size={[44, 44]} y={18} />
					<ListText name="level" y={-32} fontSize={18} />
				</Frame>
			</Group>
			<Frame name="haveNode" frame="card" size={CELL}>
				<Frame name="empty" frame="round_plus" size={[56, 56]} />
				<Head name="head" size={[92, 92]} y={24}>
					<ValueText name="name" y={-61} room={140} />
					<NoteText
						name="bonus"
						y={-85}
						fontSize={17}
						room={148}
						color="#17e47d"
					/>
				</Head>
				<Frame
					name="spSelected"
					frame="cell_selected"
					size={CELL}
					active={false}
				/>
			</Frame>
		</Cell>
	));

/** The grid of places and what the formation gives; the children are the buttons below that. */
const Field = ({ places, children }: NodeProps & { places: Element[] }) => (
	<Panel name="formationInfoNode" size={[790, 602]} x={260}>
		<Landscape path="images/battle_bg/zc224" size={FIELD} x={FIELD_X} y={19} />
		<SceneText text="前排" x={FIELD_X} y={271} fontSize={18} />
		<Layout
			name="listNode"
			size={[484, 484]}
			x={FIELD_X}
			y={8}
			direction="grid"
			columns={3}
			gap={8}
		>
			{places}
		</Layout>
		<NoteText text="#80073#" x={FIELD_X} y={-274} fontSize={20} />
		<Well name="spBg" size={[228, 366]} x={SIDE_X} y={56}>
			<Sprite name="icon" size={[120, 120]} y={112} />
			<PartTitle name="typeLb" y={28} fontSize={30} room={208} />
			<ValueText name="lvLb" y={-10} />
			<ListText name="upLb" y={-46} color={colors.gain} room={212} />
			<NoteText
				name="descLb"
				size={[200, 28]}
				y={-76}
				anchor={[0.5, 1]}
				overflow="grow"
				align="left"
				fontSize={20}
			/>
		</Well>
		{children}
	</Panel>
);

/**
 * The editor that shows at first, since it has no active flag while the other one starts hidden.
 * The moveSp head is of the same class as the heads in the cells, but smaller (84 against 92), and
 * starts hidden outside the field.
 */
const generalsEditor = (
	<GeneralListFormationUI name="generals">
		<GeneralList moduleType={HEAD_MODULE_TYPE.GENERAL_FORMATION} x={-530} />
		<FormationList x={-270} />
		<Field places={cells(GeneralFormationGeneralItem, GeneralHead)}>
			<PatinaButton name="btnSelect" text="#1361#" x={SIDE_X} y={-176} />
			<GiltButton name="btnFormate" text="#1342#" x={SIDE_X} y={-252} />
		</Field>
		<GeneralHead name="moveSp" size={[84, 84]} active={false} />
	</GeneralListFormationUI>
);

/**
 * Text numbers, wrapped as "#80032#" when the buttons are made. The order gives the names tog0 to
 * tog6, and the last entry starts switched on, so adding one at the end moves the default.
 */
const FILTERS = [80032, 80033, 80034, 80035, 80036, 80037, 6976];

/**
 * Starts hidden. The tcbg button is as large as the list node, 250 by 602, so when shown it covers
 * the whole list with the filter group. The filter buttons step down by 56 from 168 to -168; seven
 * of them take 392 of the group's 412 height, so an eighth would not fit without a taller group.
 */
const beautiesEditor = (
	<GeneralBeautyFormationUI name="beauties" active={false}>
		<GeneralBeautyListUI
			name="beautyListNode"
			size={[250, 602]}
			x={-530}
			with={[<Frame frame="panel" />]}
		>
			<PartTitle text="红颜" x={-105} y={273} anchor={LEFT} />
			<PatinaButton name="selectBtn" size={[130, 40]} x={48} y={273} />
			<RecyclingList
				name="svList"
				size={[248, 538]}
				y={-24}
				gap={6}
				padding={1}
				row={headRow(226)}
			>
				<ScrollBar />
			</RecyclingList>
			<EmptyState name="nobody" text="尚无红颜" />
			<Button name="tcbg" size={[250, 602]} active={false}>
				<ToggleGroup
					name="tc"
					size={[220, 412]}
					y={38}
					with={[<Frame frame="tooltip" />]}
				>
					{FILTERS.map((text, i) => (
						<RadioButton
							name={`tog${i}`}
							text={`#${text}#`}
							size={[170, 56]}
							y={168 - 56 * i}
							isOn={i === FILTERS.length - 1}
						/>
					))}
				</ToggleGroup>
			</Button>
		</GeneralBeautyListUI>
		<FormationList x={-270} />
		<Field places={cells(GeneralFormationBeautyItem, PortraitCell)}>
			<PatinaButton name="btnAuto" text="#1345#" x={SIDE_X} y={-176} />
			<GiltButton name="btnFormate" text="#1342#" x={SIDE_X} y={-252} />
		</Field>
		<PortraitCell name="moveSp" size={[84, 84]} active={false} />
	</GeneralBeautyFormationUI>
);

/**
 * Both editors sit in one group at the same place, so just one should be active at a time. The
 * tabs at x 525 stand over the side column, because the field panel's centre 260 plus 265 gives
 * 525, and their lower edge at 239 meets the top of the well.
 */
export default (
	<GeneralFormationUI name="GeneralFormationUI">
		<TabBody>
			<Group name="editors">
				{generalsEditor}
				{beautiesEditor}
			</Group>
			<Tabs
				name="toggles"
				texts={["#1346#", "#1347#"]}
				tabSize={[110, 44]}
				size={[228, 44]}
				x={525}
				y={261}
			/>
		</TabBody>
	</GeneralFormationUI>
);
