import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { RedPoint } from "#core/look/RedPoint";
import { BoundList } from "#engine/BoundList";
import { CinnabarButton, GiltButton, PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { NoteText, PartTitle, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Panel } from "#look/windows";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import { EquipmentFlagIconItem } from "#modules/equipment/EquipmentFlagIconItem";
import { EquipmentFlagUI } from "#modules/equipment/EquipmentFlagUI";
import { BUTTONS_Y, TAB_SIZE } from "../../intensify/parts";
import { Card } from "../card";

const BUTTON = [170, 58] as const;

const place = (
	<EquipmentFlagIconItem size={[104, 112]}>
		<EquipmentCell name="cell" size={[84, 84]} y={12} />
		<NoteText name="name" room={102} y={-44} />
		<Countdown
			name="time_lable"
			fontSize={18}
			color={colors.shortage}
			y={-44}
		/>
		<RedPoint name="newSp" x={40} y={50} />
	</EquipmentFlagIconItem>
);

export default (
	<EquipmentFlagUI name="EquipmentFlagUI" size={TAB_SIZE}>
		<Panel name="nodeList" size={[904, 602]} x={-203}>
			<PartTitle text="战旗" anchor={[0, 0.5]} x={-430} y={274} />
			<ValueText name="lbVal1" anchor={[1, 0.5]} x={430} y={274} />
			<BoundList
				name="svList"
				row={place}
				columns={8}
				gap={4}
				padding={8}
				size={[890, 470]}
				y={17}
			>
				<ScrollBar />
			</BoundList>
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
		</Panel>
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
