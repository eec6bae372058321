/*
 * Lays out the equipment tab: the list of generals, the chosen general's body with worn slots and
 * values, and the stock to dress from. The body and the dressing part are separate trees with
 * logic of their own, yet the dressing part also puts its three buttons on the body panel. Both
 * therefore depend on the same horizontal centre.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { Frame } from "#core/look/Frame";
import { DoubleTap } from "#engine/DoubleTap";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RecyclingList } from "#engine/RecyclingList";
import { GiltButton, PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { Tabs } from "#look/tabs";
import { NoteText, SceneText, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, TabBody, Well } from "#look/windows";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { SLOT_TYPES } from "#modules/general/equip/dressing";
import { GeneralBodyEquipUI } from "#modules/general/equip/GeneralBodyEquipUI";
import { GeneralDressUI } from "#modules/general/equip/GeneralDressUI";
import { GeneralEquipItem } from "#modules/general/equip/GeneralEquipItem";
import { GeneralEquipUI } from "#modules/general/equip/GeneralEquipUI";
import { GeneralList } from "../com/GeneralListPanel";
import { Slot, Title } from "./worn";

/**
 * Centre of the body panel and of the "nodeBase" buttons. The panel spans -395 to 165, which
 * leaves 10 to the list at its left and to the stock at its right.
 */
const BODY_X = -115;
/**
 * Three of these, 180 apart, leave gaps of 12 and span 528 of the panel's 560.
 */
const BUTTON = [168, 56] as const;

/**
 * Called once for each of six places. The wells have no names, so only their order tells them
 * apart.
 */
const value = () => (
	<Well size={[172, 36]}>
		<NoteText name="title" anchor={LEFT} x={-76} />
		<ValueText name="value" fontSize={20} room={76} anchor={RIGHT} x={76} />
	</Well>
);

/**
 * The first four slot types go down the left side, the rest down the right, 105 apart: index 5
 * gives x 218 and y 248 - 105 = 143. This holds eight; a ninth would land on the fifth. The values
 * below fill 528 × 78 and end at -216, just above the buttons, whose top is at -230.
 */
const body = (
	<Panel
		name="nodeBody"
		size={[560, 602]}
		x={BODY_X}
		with={[<GeneralBodyEquipUI />]}
	>
		<GeneralPortrait name="portrait" size={[312, 416]} y={80} />
		<Title y={-66} />
		<Frame frame="plate" size={[280, 32]} y={-102} />
		<SceneText name="totals" outline={0} room={268} y={-102} />
		{SLOT_TYPES.map((type, i) => (
			<Slot
				type={type}
				side={76}
				x={i < 4 ? -218 : 218}
				y={248 - 105 * (i % 4)}
			/>
		))}
		<Layout
			name="values"
			direction="grid"
			columns={3}
			hug="both"
			gap={6}
			y={-177}
		>
			{Array.from({ length: 6 }, value)}
		</Layout>
	</Panel>
);

/**
 * Width is bound to the four columns of the stock: 4 × 108, three gaps of 4 and 20 of padding make
 * 464 of 470.
 */
const item = (
	<GeneralEquipItem size={[108, 116]}>
		<EquipmentCell
			name="cell"
			size={[84, 84]}
			y={12}
			with={[<DoubleTap lock={1} />]}
		/>
		<NoteText name="name" room={106} y={-48} />
	</GeneralEquipItem>
);

/**
 * Has no position of its own, so its children are placed in the tab's coordinates. The list ends
 * at -258, which keeps the hint at -278 free below it.
 */
const dress = (
	<GeneralDressUI name="nodeGeneralEquipInfo">
		<Group name="nodeBase" x={BODY_X} y={-258}>
			<PatinaButton name="btnExchange" text="#93#" size={BUTTON} x={-180} />
			<PatinaButton name="btnIntensify" text="#11160#" size={BUTTON} />
			<GiltButton name="btnEquip" text="#11161#" size={BUTTON} x={180} />
		</Group>
		<Panel name="nodeEquip" size={[480, 602]} x={415}>
			<Frame frame="tab_line" size={[452, 3]} y={238} />
			<Tabs name="toggles" texts={["#96#", "#97#"]} size={[444, 46]} y={262} />
			<PatinaButton
				name="btnFlagChoose"
				text="筛选"
				size={[100, 40]}
				x={172}
				y={266}
			/>
			<RecyclingList
				name="svlList"
				row={item}
				columns={4}
				gap={4}
				padding={10}
				size={[470, 492]}
				y={-12}
			>
				<ScrollBar />
			</RecyclingList>
			<EmptyState
				name="empty"
				text="没有闲置的装备"
				picture="images/MenuIcon/equipment"
			/>
			<NoteText text="单击查看，双击穿戴或卸下" y={-278} />
		</Panel>
	</GeneralDressUI>
);

export default (
	<GeneralEquipUI name="GeneralEquipUI">
		<TabBody>
			<GeneralList moduleType={HEAD_MODULE_TYPE.GENERAL_EQUIP} x={-530} />
			{body}
			{dress}
		</TabBody>
	</GeneralEquipUI>
);
