import { DataScrollList } from "#engine/DataScrollList";
import { GiltButton, PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { Panel, PopupWindow } from "#look/windows";
import { RoleAvatarView } from "#modules/role_attr/RoleAvatarView";
import avatar from "./avatar";

export default (
	<RoleAvatarView name="role_avatar_ui">
		<PopupWindow title="更换头像" size={[1040, 640]}>
			<Panel size={[964, 416]} y={20} />
			<DataScrollList
				name="list"
				row={avatar}
				columns={7}
				gap={12}
				padding={8}
				size={[940, 400]}
				y={20}
			>
				<ScrollBar />
			</DataScrollList>
			<PatinaButton name="btn_buy" text="购买头像" x={-140} y={-244} />
			<GiltButton name="btn_confirm" text="更换" x={140} y={-244} />
		</PopupWindow>
	</RoleAvatarView>
);
