/*
 * Shows the account and server names above a two-column grid of buttons for switching account or
 * server and for reading the two agreements.
 */
import { Layout } from "#engine/Layout";
import { PatinaButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { SettingAccountView } from "#modules/setting/SettingAccountView";

/**
 * Labels start at x -320 and values at -220, both anchored left, so a label has 100 units before
 * it runs into its value.
 */
export default (
	<SettingAccountView name="account_panel" size={[740, 440]}>
		<NoteText text="账号" fontSize={20} x={-320} y={170} anchor={LEFT} />
		<ValueText name="account" x={-220} y={170} anchor={LEFT} />
		<NoteText text="服务器" fontSize={20} x={-320} y={126} anchor={LEFT} />
		<ValueText name="server" x={-220} y={126} anchor={LEFT} />
		<Layout
			name="ways"
			direction="grid"
			columns={2}
			gap={[40, 24]}
			size={[440, 200]}
			y={-40}
		>
			<PatinaButton name="btn_account" text="切换账号" />
			<PatinaButton name="btn_server" text="选择服务器" />
			<PatinaButton name="btn_agreement" text="用户协议" />
			<PatinaButton name="btn_privacy" text="隐私政策" />
		</Layout>
	</SettingAccountView>
);
