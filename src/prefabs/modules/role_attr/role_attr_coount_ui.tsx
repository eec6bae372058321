/*
 * Builds the account pop-up: the lord's portrait and current account on the left, and a form under
 * two tabs on the right. Both tabs share one set of fields, so RoleAttrAccountView, which wraps
 * the whole tree, has to fit the form to the chosen tab. The ToggleGroup sits on the layout that
 * holds both tabs.
 */
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { ToggleGroup } from "#engine/ToggleGroup";
import { GiltButton } from "#look/buttons";
import { NoteText, ValueText } from "#look/texts";
import { Panel, PopupWindow } from "#look/windows";
import { OwnPortrait } from "#modules/role_attr/OwnPortrait";
import { RoleAttrAccountView } from "#modules/role_attr/RoleAttrAccountView";
import { BoardTab, CodeField, NamedField } from "../login/parts";

/**
 * The password field and the note named why share y -78, so only one can be read at a time.
 */
export default (
	<RoleAttrAccountView name="role_attr_coount_ui">
		<PopupWindow title="账号" size={[760, 480]}>
			<Panel size={[270, 350]} x={-207} y={-25}>
				<OwnPortrait size={[174, 232]} y={42} />
				<NoteText text="当前账号" y={-100} />
				<ValueText name="account" room={240} y={-134} />
			</Panel>
			<Group x={147}>
				<Layout
					name="tabs"
					size={[370, 46]}
					gap={8}
					y={127}
					with={[<ToggleGroup />]}
				>
					<BoardTab name="tabUpgrade" text="绑定手机" />
					<BoardTab name="tabPassword" text="修改密码" />
				</Layout>
				<Frame frame="tab_line" size={[380, 3]} y={103} />
				<NamedField
					name="mobile"
					label="手机号"
					placeholder="请输入手机号"
					maxLength={20}
					y={54}
				/>
				<CodeField y={-12} />
				<NamedField
					name="password"
					label="新密码"
					placeholder="至少6位"
					password
					maxLength={32}
					y={-78}
				/>
				<NoteText name="why" text="绑定后可凭手机验证码修改密码" y={-78} />
				<GiltButton name="btnOK" text="#8#" size={[370, 60]} y={-166} />
			</Group>
		</PopupWindow>
	</RoleAttrAccountView>
);
