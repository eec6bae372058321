import { GiltButton, PatinaButton } from "#look/buttons";
import { EditField } from "#look/fields";
import { NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { RoleGiftBoxView } from "#modules/role_attr/RoleGiftBoxView";

export default (
	<RoleGiftBoxView name="role_gift_box_ui">
		<PopupWindow title="礼包码" size={[640, 400]}>
			<EditField
				name="code"
				size={[480, 56]}
				y={44}
				maxLength={50}
				placeholder="请输入礼包码"
			/>
			<NoteText text="礼包中的物品会立即送到" fontSize={20} y={-26} />
			<PatinaButton name="btn_cancel" text="#9#" x={-140} y={-126} />
			<GiltButton name="btn_sure" text="领取" x={140} y={-126} />
		</PopupWindow>
	</RoleGiftBoxView>
);
