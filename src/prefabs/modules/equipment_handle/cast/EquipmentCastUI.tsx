/*
 * Lays out the casting tab in three columns: a list to choose from, the forge with its slots and
 * cost, and a details panel. The list, detail and empty parts are shared with the other intensify
 * tabs, and moduleType tells the list which module it serves. The middle panel holds both
 * contentBox and NoItem.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { ToggleGroup } from "#engine/ToggleGroup";
import { GiltButton, HelpButton } from "#look/buttons";
import { Change } from "#look/changes";
import { RadioButton } from "#look/fields";
import { NoteText } from "#look/texts";
import { CastSlot } from "#modules/equipment/CastSlot";
import { EquipmentCastUI } from "#modules/equipment/EquipmentCastUI";
import { EquipmentCell } from "#modules/equipment/EquipmentCell";
import {
	BUTTONS_Y,
	DetailPanel,
	Forge,
	ListPanel,
	MiddlePanel,
	NoItem,
	TAB_SIZE,
} from "../../intensify/parts";

/**
 * The button covers the icon's square exactly, with its plus sign in the upper right corner, so a
 * tap on the icon area lands on it.
 */
const Slot = ({ name }: { name: string }) => (
	<CastSlot name={name} size={[140, 120]}>
		<EquipmentCell name="icon" size={[84, 84]} y={14} />
		<NoteText name="lbName" fontSize={20} y={-46} room={136} />
		<Button name="getNode" size={[84, 84]} y={14}>
			<Frame frame="plus" x={36} y={36} />
		</Button>
	</CastSlot>
);

/**
 * The second filter button starts switched on. The slots layout hugs its content: three slots take
 * 3 * 140 + 2 * 16 = 452.
 */
export default (
	<EquipmentCastUI name="EquipmentCastUI" size={TAB_SIZE}>
		<ListPanel
			moduleType={MOUDLE_TYPE.MODULE_EQUIP_CAST}
			empty="暂无可铸造的装备"
		>
			<ToggleGroup name="filter" y={BUTTONS_Y}>
				<RadioButton name="sel0" text="#70043#" size={[140, 60]} x={-82} />
				<RadioButton name="sel1" text="#70044#" size={[140, 60]} x={78} isOn />
			</ToggleGroup>
		</ListPanel>
		<MiddlePanel name="nodeCast">
			<Forge />
			<HelpButton x={218} y={252} />
			<Group name="contentBox">
				<Change name="attribute" y={16} />
				<Layout name="slots" hug="both" gap={16} y={-88}>
					<Slot name="slot1" />
					<Slot name="slot2" />
					<Slot name="slot3" />
				</Layout>
				<GoodsLine name="cost" y={-186} />
				<GiltButton name="btnCast" text="#70041#" y={BUTTONS_Y} />
			</Group>
			<NoItem />
		</MiddlePanel>
		<DetailPanel />
	</EquipmentCastUI>
);
