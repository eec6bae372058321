import { CommonAdjustItemNumView } from "#core/common/CommonAdjustItemNumView";
import { ItemCell } from "#core/look/ItemCell";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { GiltButton, PatinaButton } from "#look/buttons";
import { NumberField } from "#look/fields";
import { NoteText, ValueText } from "#look/texts";
import { PopupWindow } from "#look/windows";

export default (
	<CommonAdjustItemNumView name="common_adjust_item_num_view">
		<PopupWindow title="#4144#" size={[640, 480]} closable={false}>
			<Group name="item_info_parent" y={104} active={false}>
				<ItemCell name="item_icon" size={[98, 98]} />
			</Group>
			<NoteText text="#7102#" x={-216} y={8} fontSize={20} />
			<NumberField name="picker" size={[300, 48]} x={-30} y={8} />
			<PatinaButton name="max" text="#2071#" size={[100, 40]} x={184} y={8} />
			<RichText
				name="tip"
				fontSize={20}
				maxWidth={540}
				align="center"
				y={-42}
			/>
			<Sprite
				name="cost_icon"
				path="images/common/icon/res_2"
				size={[34, 34]}
				x={-36}
				y={-96}
			/>
			<ValueText
				name="cost_value"
				text="0"
				fontSize={24}
				anchor={[0, 0.5]}
				x={-10}
				y={-96}
			/>
			<PatinaButton
				name="cancel"
				text="#5795#"
				x={140}
				with={[<Align bottom={28} />]}
			/>
			<GiltButton
				name="confirm"
				text="#5794#"
				x={-140}
				with={[<Align bottom={28} />]}
			/>
		</PopupWindow>
	</CommonAdjustItemNumView>
);
