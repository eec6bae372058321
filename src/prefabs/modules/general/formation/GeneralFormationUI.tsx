import { GeneralHead } from "#core/common/GeneralHead";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { Frame } from "#core/look/Frame";
import { Clip } from "#engine/Clip";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { Tabs } from "#look/tabs";
import {
	colors,
	ListText,
	NoteText,
	PartTitle,
	SceneText,
	ValueText,
} from "#look/texts";
import { Panel, TabBody, Well } from "#look/windows";
import { GeneralFormationGeneralItem } from "#modules/general/formation/GeneralFormationGeneralItem";
import { GeneralFormationUI } from "#modules/general/formation/GeneralFormationUI";
import {
	GeneralListFormationUI,
	LOCATIONS,
} from "#modules/general/formation/GeneralListFormationUI";
import { FormationList } from "../com/formationRow";
import { GeneralList } from "../com/GeneralListPanel";

const CELL = [156, 156] as const;
const FIELD = [520, 536] as const;
const FIELD_X = -121;
const SIDE_X = 265;

const place = (location: number) => (
	<GeneralFormationGeneralItem name={String(location)} size={CELL}>
		<Group name="noNode">
			<Frame frame="cell_empty" size={CELL} opacity={50} />
			<Frame name="lock" frame="card_quiet" size={CELL} opacity={210}>
				<Sprite path="images/MenuIcon/locked" size={[44, 44]} y={18} />
				<ListText name="level" y={-32} fontSize={18} />
			</Frame>
		</Group>
		<Frame name="haveNode" frame="card" size={CELL}>
			<Frame name="empty" frame="round_plus" size={[56, 56]} />
			<GeneralHead name="head" size={[92, 92]} y={24}>
				<ValueText name="name" y={-61} room={140} />
				<NoteText name="bonus" y={-85} fontSize={17} room={148} />
			</GeneralHead>
			<Frame
				name="spSelected"
				frame="cell_selected"
				size={CELL}
				active={false}
			/>
		</Frame>
	</GeneralFormationGeneralItem>
);

const generalsEditor = (
	<GeneralListFormationUI name="generals">
		<GeneralList moduleType={HEAD_MODULE_TYPE.GENERAL_FORMATION} x={-530} />
		<FormationList x={-270} />
		<Panel name="formationInfoNode" size={[790, 602]} x={260}>
			<Clip size={[FIELD[0] - 6, FIELD[1] - 6]} x={FIELD_X} y={19}>
				<Sprite path="images/battle_bg/zc224" size={[1334, 750]} y={60} />
			</Clip>
			<Frame frame="picture_frame" size={FIELD} x={FIELD_X} y={19} />
			<SceneText text="前排" x={FIELD_X} y={265} fontSize={18} />
			<Layout
				name="listNode"
				size={[484, 484]}
				x={FIELD_X}
				y={8}
				direction="grid"
				columns={3}
				gap={8}
			>
				{LOCATIONS.map(place)}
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
			<PatinaButton name="btnSelect" text="#1361#" x={SIDE_X} y={-176} />
			<GiltButton name="btnFormate" text="#1342#" x={SIDE_X} y={-252} />
		</Panel>
		<GeneralHead name="moveSp" size={[84, 84]} active={false} />
	</GeneralListFormationUI>
);

export default (
	<GeneralFormationUI name="GeneralFormationUI">
		<TabBody>
			<Group name="editors">{generalsEditor}</Group>
			<Tabs
				name="toggles"
				texts={["#1346#"]}
				tabSize={[110, 44]}
				size={[228, 44]}
				x={525}
				y={261}
			/>
		</TabBody>
	</GeneralFormationUI>
);
