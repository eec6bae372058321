import { colors } from "#core/look/colors";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { GiltButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { Panel, PopupWindow } from "#look/windows";
import { RoleAvatarGroupView } from "#modules/role_attr/RoleAvatarGroupView";
import { RoleBuyAvatarView } from "#modules/role_attr/RoleBuyAvatarView";
import avatar from "./avatar";

const WIDTH = 940;
/** Three groups of two avatars stand side by side. */
const GROUP = 292;

const group = (
	<RoleAvatarGroupView
		size={[GROUP, 0]}
		_cell={avatar}
		with={[<Layout direction="column" hug="height" gap={8} align="left" />]}
	>
		<RichText name="title" fontSize={22} color={colors.body} />
		<Layout
			name="cells"
			hug="height"
			direction="grid"
			size={[GROUP, 120]}
			gap={12}
		/>
	</RoleAvatarGroupView>
);

export default (
	<RoleBuyAvatarView name="role_buy_avatar_ui" _group={group}>
		<PopupWindow title="购买头像" size={[1040, 640]}>
			<Panel size={[964, 416]} y={20} />
			<ScrollView name="list" size={[WIDTH, 400]} y={20}>
				<Layout
					name="content"
					direction="grid"
					hug="height"
					gap={18}
					padding={8}
					size={[WIDTH, 0]}
					anchor={[0.5, 1]}
				/>
				<ScrollBar />
			</ScrollView>
			<GiltButton name="btn_buy" text="购买" y={-244} />
		</PopupWindow>
	</RoleBuyAvatarView>
);
