/*
 * Lays out a window for strengthening soldiers: a list of kinds on the left and, for the chosen
 * one, three stages side by side with arrows between them, the cost below and a button to pay it.
 * Soldier pictures and rates come from the shared ../com/soldiers parts, sized here for each use.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Group } from "#engine/Group";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { GiltButton, RoundButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { Arrow } from "#look/marks";
import { LEFT } from "#look/places";
import { ListText, NoteText, PartTitle, ValueText } from "#look/texts";
import { Panel, PopupWindow } from "#look/windows";
import { GeneralArmyIntensifyCostItem } from "#modules/general/soldiers/GeneralArmyIntensifyCostItem";
import { GeneralArmyIntensifyUI } from "#modules/general/soldiers/GeneralArmyIntensifyUI";
import { RateColumn, SoldierPicture } from "../com/soldiers";

/**
 * Distance between the centres of neighbouring stages; cards of 240 leave 32 between them for an
 * arrow.
 */
const STEP = 272;

/**
 * The name starts at -34, just past the picture's edge at -42, and its room of 140 ends inside the
 * row.
 */
const soldierRow = (
	<RowFrame size={[226, 78]}>
		<SoldierPicture side={64} x={-74} />
		<ListText name="nameLb" x={-34} anchor={LEFT} fontSize={22} room={140} />
	</RowFrame>
);

/**
 * The name is a child of goods, so its x of 42 is counted from -58 and comes out at -16, in line
 * with the count below it.
 */
const costRow = (
	<GeneralArmyIntensifyCostItem
		size={[196, 84]}
		with={[<Frame frame="well" />]}
	>
		<GoodsItem name="goods" size={[64, 64]} x={-58}>
			<ListText name="name" x={42} y={17} anchor={LEFT} room={72} />
		</GoodsItem>
		<RichText
			name="count"
			x={-16}
			y={-18}
			anchor={LEFT}
			fontSize={19}
			color={colors.body}
		/>
		<RoundButton
			name="btnGetWay"
			frame="round_plus"
			size={[34, 34]}
			x={74}
			y={18}
		/>
	</GeneralArmyIntensifyCostItem>
);

/**
 * The stages stand at -272, 0 and 272, and the arrows at half steps, -136 and 136. The cost list
 * scrolls sideways: three rows of 196 with gaps and padding take 606 of its 610, so a fourth has
 * to be scrolled to. spIntensifyOK lies across the cost list, so the two are alternatives. The
 * whole infoNode starts inactive.
 */
export default (
	<GeneralArmyIntensifyUI name="GeneralIntensifyUI">
		<PopupWindow title="#197#" size={[1120, 630]}>
			<Panel name="listNode" size={[246, 514]} x={-403} y={-25}>
				<RecyclingList
					name="list"
					size={[244, 500]}
					gap={6}
					padding={1}
					row={soldierRow}
				>
					<ScrollBar />
				</RecyclingList>
			</Panel>
			<Group name="infoNode" x={130} active={false}>
				{[0, 1, 2].map((step) => (
					<RowFrame
						name={`nodeSoldier${step}`}
						size={[240, 376]}
						x={(step - 1) * STEP}
						y={44}
					>
						<SoldierPicture side={136} y={106} />
						<ValueText name="nameLb" y={16} room={220} />
						<RateColumn y={-92} />
						<Seal
							name="spOKTips"
							size={[60, 60]}
							x={80}
							y={146}
							stamped
							text="已成"
						/>
					</RowFrame>
				))}
				{[-0.5, 0.5].map((at) => (
					<Arrow x={at * STEP} y={150} />
				))}
				<NoteText
					name="lblTips"
					text="#20048#"
					x={-392}
					y={-170}
					anchor={LEFT}
				/>
				<RecyclingList
					name="costLayout"
					size={[610, 88]}
					x={-88}
					y={-238}
					horizontal
					vertical={false}
					gap={8}
					padding={1}
					row={costRow}
				/>
				<GiltButton
					name="intensifyBtn"
					text="#1362#"
					size={[160, 60]}
					x={312}
					y={-236}
				/>
				<PartTitle
					name="spIntensifyOK"
					text="此兵种已强化至最高阶"
					y={-216}
					fontSize={32}
				/>
			</Group>
		</PopupWindow>
	</GeneralArmyIntensifyUI>
);
