/*
 * Lays out the tab where a weapon is put together from four pieces. A pick list on the left goes
 * with a large right-hand area, where the empty panel and weaponNode take the same place. Inside
 * weaponNode, a picture under four veils stands above either the four piece slots or the panel for
 * the whole weapon, which again share their space. Veils and slots are made from the same list of
 * corners, so their numbers agree.
 */
import { PayButton } from "#core/common/PayButton";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { PickList } from "#core/look/PickList";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { Stand } from "#look/facts";
import { ScrollBar } from "#look/lists";
import { BodyText, NoteText, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel, SectionTitle, TabBody, Well } from "#look/windows";
import { EquipmentWeaponIconItem } from "#modules/equipment/weapon/EquipmentWeaponIconItem";
import { EquipmentWeaponUI } from "#modules/equipment/weapon/EquipmentWeaponUI";

/**
 * Goes left to right, top row first. The index gives the names veil0 to veil3 and slot0 to slot3
 * as well as the veil positions, so a new order would put titles on the wrong quarters.
 */
const CORNERS = ["左上", "右上", "左下", "右下"];
/**
 * Side of one veil, half the side of the picture. Veil 0 lands at (-75, 75), upper left, and veil
 * 3 at (75, -75), lower right, so the four cover the 300 square exactly.
 */
const QUARTER = 150;

/**
 * Four of these need 4 * 104 + 3 * 8 + 2 * 6 = 452 of the list's 474 width.
 */
const row = (
	<EquipmentWeaponIconItem size={[104, 128]}>
		<ItemCell name="cell" size={[98, 98]} y={12} />
		<Frame name="selected" frame="cell_selected" size={[98, 98]} y={12} />
		<NoteText name="name" room={102} y={-55} />
	</EquipmentWeaponIconItem>
);

/**
 * The replace button lies over the cell at the same size, and the sell and source buttons share
 * one spot, so just one of that pair can be shown at a time. At 132 wide and 140 apart, starting
 * from -332, the slots leave 8 between them.
 */
const Slot = ({ title, ...props }: NodeProps & { title: string }) => (
	<Well size={[132, 196]} y={-190} {...props}>
		<NoteText text={title} y={80} />
		<ItemCell name="cell" size={[98, 98]} y={14} picture="" />
		<Button name="btnReplace" size={[98, 98]} y={14}>
			<Frame frame="round_plus" />
		</Button>
		<PatinaButton name="btnSell" text="#128#" size={[100, 40]} y={-66} />
		<PatinaButton name="btnSources" text="获取" size={[100, 40]} y={-66} />
	</Well>
);

export default (
	<EquipmentWeaponUI name="EquipmentWeaponUI">
		<TabBody>
			<Panel name="listNode" size={[480, 602]} x={-415}>
				<SectionTitle title="图纸与碎片" size={[456, 34]} y={274} />
				<PickList
					name="list"
					row={row}
					columns={4}
					gap={8}
					padding={6}
					size={[474, 550]}
					y={-22}
				>
					<ScrollBar />
				</PickList>
			</Panel>
			<Panel name="empty" size={[820, 602]} x={245}>
				<EmptyState text="还没有专武图纸或碎片" y={40} />
				<GiltButton name="btnSources" text="前往获取" y={-70} />
			</Panel>
			<Panel name="weaponNode" size={[820, 602]} x={245}>
				<Stand cloth="final" size={[796, 372]} y={103}>
					<Sprite name="picture" size={[2 * QUARTER, 2 * QUARTER]} y={22} />
					<Group name="veils" y={22}>
						{CORNERS.map((_, i) => (
							<Sprite
								name={`veil${i}`}
								size={[QUARTER, QUARTER]}
								x={((i % 2) - 0.5) * QUARTER}
								y={(0.5 - Math.floor(i / 2)) * QUARTER}
							/>
						))}
					</Group>
					<Flash name="flash" />
					<RichText
						name="name"
						fontSize={26}
						color={colors.title}
						outline={3}
						y={-154}
					/>
				</Stand>
				<Group name="pieces">
					{CORNERS.map((title, i) => (
						<Slot name={`slot${i}`} title={title} x={-332 + 140 * i} />
					))}
					<PayButton name="btnCompose" text="#1620#" x={278} y={-220} />
				</Group>
				<Well
					name="whole"
					size={[796, 200]}
					y={-190}
					with={[<Layout direction="column" valign="middle" gap={12} />]}
				>
					<BodyText name="desc" room={760} />
					<ValueText name="count" />
					<Group name="buttons" size={[480, 64]}>
						<CinnabarButton name="btnDecompose" text="分解" x={-140} />
						<GiltButton name="btnJump" text="前往使用" x={140} />
					</Group>
				</Well>
			</Panel>
		</TabBody>
	</EquipmentWeaponUI>
);
