/*
 * Lays out the tab in three panels: the list of spare items, the work area in the middle and the
 * details of one item. The middle panel holds two groups in the same space, one with three slots
 * and one with two, under a pair of tabs. List rows, slots and the detail cell are all
 * EquipmentSoloWeaponItem nodes, at different sizes. The list rows also carry a Draggable.
 */
import { Countdown } from "#core/look/Countdown";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import { Draggable } from "#engine/Draggable";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { RecyclingList } from "#engine/RecyclingList";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { Facts, Stand } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { RIGHT } from "#look/places";
import { Tabs } from "#look/tabs";
import {
	ListText,
	NoteText,
	PartTitle,
	SceneText,
	ValueText,
} from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, SectionTitle, TabBody } from "#look/windows";
import { EquipmentLock } from "#modules/equipment/EquipmentLock";
import { EquipmentSoloWeaponItem } from "#modules/equipment/solo/EquipmentSoloWeaponItem";
import { EquipmentSoloWeaponUI } from "#modules/equipment/solo/EquipmentSoloWeaponUI";
import { SoloWeaponDetail } from "#modules/equipment/solo/SoloWeaponDetail";

/**
 * Dragging is set to the x axis, across the list towards the middle panel. Four cells take 4 * 92
 * + 3 * 10 + 2 * 8 = 414 of the list's 434 width, and the rest leaves room for the scroll bar.
 */
const row = (
	<EquipmentSoloWeaponItem size={[92, 92]} with={[<Draggable axis="x" />]} />
);

/**
 * Props come after the size, so a caller may replace it. The slots below get a position but no
 * name, so within a slots group their order is what tells them apart; keep it when moving them.
 */
const Slot = (props: NodeProps) => (
	<EquipmentSoloWeaponItem size={[110, 110]} {...props} />
);

/**
 * The panels span -655 to -215, -205 to 255 and 265 to 655, which leaves 10 between neighbours;
 * widening one means moving the others. The flash in compItemId repeats the position of the left
 * slot, -104 and 110, and has to move with it. In nodeInfo the empty text and the content group
 * share the panel, so one should be hidden while the other shows.
 */
export default (
	<EquipmentSoloWeaponUI name="EquipmentSoloWeaponUI">
		<TabBody>
			<Panel name="listNode" size={[440, 602]} x={-435}>
				<SectionTitle title="装备列表" size={[310, 34]} x={-53} y={274} />
				<NoteText name="count" fontSize={20} anchor={RIGHT} x={204} y={274} />
				<RecyclingList
					name="list"
					row={row}
					columns={4}
					gap={10}
					padding={8}
					size={[434, 462]}
					y={22}
				>
					<ScrollBar />
				</RecyclingList>
				<EmptyState name="empty" text="没有闲置的奇兵" y={22} />
				<PushButton name="btnClaim" size={[190, 56]} x={-104} y={-256} />
				<PatinaButton
					name="btnComposeAll"
					text="一键合成"
					size={[190, 56]}
					x={104}
					y={-256}
				/>
			</Panel>
			<Panel name="midNode" size={[460, 602]} x={25}>
				<Tabs texts={["佩戴", "合成"]} size={[436, 46]} y={266} />
				<Group name="gfItemId">
					<Stand cloth="gold" size={[436, 300]} y={88} />
					<Group name="slots" y={88}>
						<Slot y={66} />
						<Slot x={-110} y={-62} />
						<Slot x={110} y={-62} />
					</Group>
					<Facts rows={3} cell={[436, 42]} y={-140} />
				</Group>
				<Group name="compItemId">
					<Stand cloth="silver" size={[436, 300]} y={88} />
					<Group name="slots" y={110}>
						<Slot x={-104} />
						<Slot x={104} />
					</Group>
					<PartTitle text="+" fontSize={48} outline={3} y={110} />
					<Flash name="flash" x={-104} y={110} />
					<SceneText name="comLb" fontSize={22} y={-10} />
					<GiltButton name="btnCompose" text="#1620#" y={-136} />
				</Group>
				<PatinaButton name="btnTakeOut" size={[190, 56]} x={-108} y={-256} />
				<PushButton name="btnPutIn" size={[190, 56]} x={108} y={-256} />
			</Panel>
			<Panel
				name="nodeInfo"
				size={[390, 602]}
				x={460}
				with={[<SoloWeaponDetail />]}
			>
				<EmptyState name="empty" text="未选择装备" />
				<Group name="content">
					<Stand cloth="goods" size={[366, 300]} y={139}>
						<EquipmentSoloWeaponItem name="cell" size={[150, 150]} y={26} />
						<ValueText
							name="name"
							fontSize={28}
							outline={3}
							room={340}
							y={-102}
						/>
					</Stand>
					<Facts rows={2} cell={[366, 44]} y={-68} />
					<ListText name="desc" room={360} y={-150} />
					<EquipmentLock name="lock" x={-92} y={-256}>
						<PatinaButton name="btnLock" size={[160, 56]} />
						<Countdown name="lbTime" y={48} />
					</EquipmentLock>
					<CinnabarButton
						name="btnSell"
						text="#128#"
						size={[160, 56]}
						x={92}
						y={-256}
					/>
				</Group>
			</Panel>
		</TabBody>
	</EquipmentSoloWeaponUI>
);
