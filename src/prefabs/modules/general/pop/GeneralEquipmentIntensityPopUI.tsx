/*
 * Lays out a window for strengthening equipment: a two-column recycling list of pieces, each with
 * controls for its level, above a bar with the total cost and the button that applies it. A
 * separate empty popup covers the case with nothing to strengthen.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { EmptyPopup } from "#look/empty";
import { ScrollBar } from "#look/lists";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { GeneralEquipmentIntensifyItem } from "#modules/general/equip/GeneralEquipmentIntensifyItem";
import { GeneralEquipmentIntensityPopView } from "#modules/general/equip/GeneralEquipmentIntensityPopView";

/**
 * Template that the list repeats. The level text sits at x 81, midway between minus at 20 and plus
 * at 142, so moving one of the three means moving the others. The three texts on the left share x
 * -148, just past the cell's edge at -158.
 */
const row = (
	<GeneralEquipmentIntensifyItem
		size={[500, 100]}
		with={[<Frame frame="row" />]}
	>
		<EquipmentCell name="cell" size={[84, 84]} x={-200} />
		<ValueText name="lblName" room={150} anchor={LEFT} x={-148} y={28} />
		<NoteText name="wearer" room={150} anchor={LEFT} x={-148} />
		<RichText
			name="value"
			fontSize={18}
			color={colors.quiet}
			anchor={LEFT}
			x={-148}
			y={-28}
		/>
		<RoundButton
			name="delBtn"
			frame="round_minus"
			size={[42, 42]}
			x={20}
			y={10}
		/>
		<ValueText name="lblLv" fontSize={20} x={81} y={10} />
		<RoundButton
			name="addBtn"
			frame="round_plus"
			size={[42, 42]}
			x={142}
			y={10}
		/>
		<PatinaButton name="maxBtn" text="#1079#" size={[72, 42]} x={207} y={10} />
	</GeneralEquipmentIntensifyItem>
);

/**
 * Two rows of 500 and a gap of 8 take 1008 of the list's 1040. EmptyPopup is a sibling of the
 * window, so hiding the window does not hide it.
 */
export default (
	<GeneralEquipmentIntensityPopView name="GeneralEquipmentIntensityPopUI">
		<PopupWindow title="#11160#" size={[1100, 630]}>
			<RecyclingList
				name="sv"
				row={row}
				columns={2}
				gap={8}
				size={[1040, 426]}
				y={20}
			>
				<ScrollBar />
			</RecyclingList>
			<Frame frame="well" size={[776, 60]} x={-116} y={-248} />
			<NoteText text="所需" fontSize={20} x={-462} y={-248} />
			<GoodsLine name="cost" gap={40} anchor={LEFT} x={-416} y={-248} />
			<GiltButton name="equipBtn" text="强化" x={404} y={-248} />
		</PopupWindow>
		<EmptyPopup
			text="暂无可强化的装备"
			picture="images/MenuIcon/equipment"
			lead="去装备"
		/>
	</GeneralEquipmentIntensityPopView>
);
