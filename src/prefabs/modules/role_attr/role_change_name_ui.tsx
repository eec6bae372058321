import { GiltButton, PatinaButton } from "#look/buttons";
import { EditField } from "#look/fields";
import { NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { RoleChangeNameView } from "#modules/role_attr/RoleChangeNameView";

export default (
	<RoleChangeNameView name="role_change_name_ui">
		<PopupWindow title="改名" size={[640, 400]}>
			<EditField
				name="name"
				size={[340, 56]}
				x={-70}
				y={44}
				maxLength={12}
				placeholder="新的名号"
			/>
			<PatinaButton
				name="btn_rand_name"
				text="随机"
				size={[120, 56]}
				x={180}
				y={44}
			/>
			<NoteText
				name="first_tip"
				text="首次改名免费，改名后需重新登录"
				fontSize={20}
				y={-26}
			/>
			<NoteText
				name="cost_tip"
				text="改名需花费元宝，改名后需重新登录"
				fontSize={20}
				y={-26}
			/>
			<PatinaButton name="btn_cancel" text="#9#" x={-140} y={-126} />
			<GiltButton name="btn_sure" text="#8#" x={140} y={-126} />
		</PopupWindow>
	</RoleChangeNameView>
);
