/*
 * Lays out the popup for composing a flag: a heading between two arrow buttons, a note, a
 * five-column grid of possible results and a pay button. The grid has a cell template but no goods
 * here, so its height follows what is put in.
 */
import { PayButton } from "#core/common/PayButton";
import { Group } from "#engine/Group";
import { RoundButton } from "#look/buttons";
import { GoodsCells, NamedGoods } from "#look/goods";
import { NoteText, PartTitle } from "#look/texts";
import { Popup } from "#look/windows";
import { EquipmentFlagComposePopView } from "#modules/equipment/EquipmentFlagComposePopView";

/**
 * The name selcet_node is spelled this way in the tree; lookups by name must match it.
 */
export default (
	<EquipmentFlagComposePopView name="EquipmentFlagComposePopUI">
		<Popup title="#11119#" width={760} gap={12}>
			<Group name="selcet_node" size={[400, 50]}>
				<RoundButton name="left_btn" frame="round_back" x={-140} />
				<PartTitle name="lb" fontSize={30} />
				<RoundButton name="right_btn" frame="round_next" x={140} />
			</Group>
			<NoteText text="随机获得以下战旗中的一面" />
			<GoodsCells
				name="content"
				cell={<NamedGoods />}
				direction="grid"
				columns={5}
				hug="both"
				gap={[44, 40]}
				padding={[0, 0, 0, 32]}
			/>
			<Group name="action" size={[400, 104]}>
				<PayButton name="compose_btn" text="#118#" y={-22} />
			</Group>
		</Popup>
	</EquipmentFlagComposePopView>
);
