/*
 * Lays out the tab for flags: a stock list with its action buttons on the left and the chosen
 * item's details on the right. StockPanel is told the names for its counter and list and gets the
 * row template. The details panel holds both a Card and an empty state.
 */
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { RedPoint } from "#core/look/RedPoint";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { NoteText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel } from "#look/windows";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { EquipmentFlagIconItem } from "#modules/equipment/EquipmentFlagIconItem";
import { EquipmentFlagUI } from "#modules/equipment/EquipmentFlagUI";
import { BUTTONS_Y, StockPanel, TAB_SIZE } from "../../intensify/parts";
import { Card } from "../card";

/**
 * Shared by the four buttons. The last three stand 186 apart, which leaves 16 between them.
 */
const BUTTON = [170, 58] as const;

/**
 * Row template for the list. The name and the countdown share the spot at y -46, so showing both
 * at once would overlap them.
 */
const place = (
	<EquipmentFlagIconItem size={[104, 112]}>
		<EquipmentCell name="cell" size={[84, 84]} y={12} />
		<NoteText name="name" room={102} y={-46} />
		<Countdown
			name="time_lable"
			fontSize={18}
			color={colors.shortage}
			y={-46}
		/>
		<RedPoint name="newSp" x={40} y={50} />
	</EquipmentFlagIconItem>
);

/**
 * The Card is anchored by its top edge at 287, 14 below the top of the 602 high panel, so it grows
 * downwards as its content gets longer.
 */
export default (
	<EquipmentFlagUI name="EquipmentFlagUI" size={TAB_SIZE}>
		<StockPanel
			name="nodeList"
			title="战旗"
			count="lbVal1"
			list="svList"
			row={place}
		>
			<CinnabarButton
				name="btnSell"
				text="#128#"
				size={BUTTON}
				x={-347}
				y={BUTTONS_Y}
			/>
			<PatinaButton
				name="btnOneKeyGet"
				text="#132#"
				size={BUTTON}
				x={-25}
				y={BUTTONS_Y}
			/>
			<PatinaButton
				name="btnEquip"
				text="#80021#"
				size={BUTTON}
				x={161}
				y={BUTTONS_Y}
			/>
			<GiltButton
				name="btnCompose"
				text="#118#"
				size={BUTTON}
				x={347}
				y={BUTTONS_Y}
			/>
		</StockPanel>
		<Panel name="nodeInfo" size={[396, 602]} x={457}>
			<Card lockQuality={0} anchor={[0.5, 1]} y={287} />
			<EmptyState
				name="empty"
				text="暂无战旗，可用布匹合成"
				picture="images/MenuIcon/flag"
			/>
		</Panel>
	</EquipmentFlagUI>
);
