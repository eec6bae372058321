/*
 * Builds the pop-up that sells avatars in titled groups. The view gets one group as a template,
 * which in turn carries the template of a single avatar in _cell.
 */
import { colors } from "#core/look/colors";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { ScrollView } from "#engine/ScrollView";
import { GiltButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { Panel, PopupWindow } from "#look/windows";
import { RoleAvatarGroupView } from "#modules/role_attr/RoleAvatarGroupView";
import { RoleBuyAvatarView } from "#modules/role_attr/RoleBuyAvatarView";
import { offeredAvatar } from "./avatar";

/**
 * Shared by the scroll view and its content, so the list scrolls only in height.
 */
const WIDTH = 940;
/** Avatars in a row; groups that fit stand side by side. */
const COLUMNS = 7;

/**
 * Hugs its cells in both directions, so a small group stays narrow and leaves room for another
 * beside it.
 */
const group = (
	<RoleAvatarGroupView
		_cell={offeredAvatar}
		with={[<Layout direction="column" hug="both" gap={8} align="left" />]}
	>
		<RichText name="title" fontSize={22} color={colors.body} />
		<Layout
			name="cells"
			hug="both"
			direction="grid"
			columns={COLUMNS}
			gap={8}
		/>
	</RoleAvatarGroupView>
);

/**
 * The content starts with no height and is anchored at its top edge, so it grows downwards as
 * groups are added.
 */
export default (
	<RoleBuyAvatarView name="role_buy_avatar_ui" _group={group}>
		<PopupWindow title="购买头像" size={[1040, 660]}>
			<Panel size={[964, 436]} y={20} />
			<ScrollView name="list" size={[WIDTH, 420]} y={20}>
				<Layout
					name="content"
					direction="grid"
					hug="height"
					gap={[26, 18]}
					padding={8}
					size={[WIDTH, 0]}
					anchor={[0.5, 1]}
				/>
				<ScrollBar />
			</ScrollView>
			<GiltButton name="btn_buy" text="购买" y={-254} />
		</PopupWindow>
	</RoleBuyAvatarView>
);
