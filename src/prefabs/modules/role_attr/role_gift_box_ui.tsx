/*
 * Builds the pop-up for a gift code: one field of at most 50 characters, a note, and a confirm row
 * whose confirming button has its own label.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { EditField } from "#look/fields";
import { NoteText } from "#look/texts";
import { Popup } from "#look/windows";
import { RoleGiftBoxView } from "#modules/role_attr/RoleGiftBoxView";

export default (
	<RoleGiftBoxView name="role_gift_box_ui">
		<Popup title="礼包码" gap={22}>
			<EditField
				name="code"
				size={[480, 56]}
				maxLength={50}
				placeholder="请输入礼包码"
			/>
			<NoteText text="礼包中的物品会立即送到" fontSize={20} />
			<ConfirmRow name="buttons" confirmText="领取" />
		</Popup>
	</RoleGiftBoxView>
);
