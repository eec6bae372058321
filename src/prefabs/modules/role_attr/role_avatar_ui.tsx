/*
 * Builds the pop-up for changing the portrait: a large preview beside a scrolling grid of avatars,
 * with buttons to buy or to confirm.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { ConfirmSide } from "#core/look/ConfirmSide";
import { DataScrollList } from "#engine/DataScrollList";
import { Layout } from "#engine/Layout";
import { GiltButton, PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { PopupWindow, Well } from "#look/windows";
import {
	AVATARS_IN_SIGHT,
	RoleAvatarView,
} from "#modules/role_attr/RoleAvatarView";
import avatar from "./avatar";

/**
 * Spread into both the sockets and the list so that their cells line up. Four wells of 120, three
 * gaps of 12 and two paddings of 8 take 532 of the 548.
 */
const grid = {
	columns: 4,
	gap: 12,
	padding: 8,
	size: [548, 400],
	x: 160,
	y: 20,
} as const;

/**
 * The sockets come before the list and so lie behind it. ConfirmSide refers to btn_buy by name, so
 * rename both together.
 */
export default (
	<RoleAvatarView name="role_avatar_ui">
		<PopupWindow title="更换头像" size={[960, 600]}>
			<GeneralPortrait name="preview" size={[296, 384]} x={-284} y={20} />
			<Layout name="sockets" direction="grid" {...grid}>
				{Array.from({ length: AVATARS_IN_SIGHT }, () => (
					<Well size={[120, 120]} opacity={140} />
				))}
			</Layout>
			<DataScrollList name="list" row={avatar} {...grid}>
				<ScrollBar />
			</DataScrollList>
			<PatinaButton name="btn_buy" text="购买头像" x={-140} y={-236} />
			<GiltButton
				name="btn_confirm"
				text="更换"
				x={140}
				y={-236}
				with={[<ConfirmSide beside="btn_buy" />]}
			/>
		</PopupWindow>
	</RoleAvatarView>
);
