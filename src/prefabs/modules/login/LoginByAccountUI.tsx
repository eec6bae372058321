/*
 * Builds the log-in screen with three tabs: phone code, password and one-tap registration. Each
 * tab has its own panel on the same board, and only the phone panel starts active. The panels
 * reuse names such as btnLogin, btnCancel and btnRegister, so a button has to be looked up within
 * its panel.
 */
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { ToggleGroup } from "#engine/ToggleGroup";
import { GiltButton, PatinaButton } from "#look/buttons";
import { RadioButton } from "#look/fields";
import { LEFT } from "#look/places";
import { LoginScene } from "#look/scenery";
import { NoteText, ValueText } from "#look/texts";
import { LoginByAccountView } from "#modules/login/LoginByAccountView";
import { LoginOnekeyRegisterPanel } from "#modules/login/LoginOnekeyRegisterPanel";
import { LoginPSWPanel } from "#modules/login/LoginPSWPanel";
import { LoginSMSPanel } from "#modules/login/LoginSMSPanel";
import { SlowButton } from "#modules/login/SlowButton";
import {
	AgreementRow,
	Board,
	BoardTab,
	CodeField,
	ContactButton,
	Content,
	MobileField,
	NamedField,
} from "./parts";

/**
 * These four heights are shared by the panels so that rows stay in place when the tab changes. The
 * first two are 62 apart, which leaves 10 between fields 52 high.
 */
const FIRST = 74;
const SECOND = 12;
/**
 * Height of the main button. At 60 high it reaches up to -66, just under the row of account kinds,
 * which ends at -62; moving either one makes them overlap.
 */
const MAIN = -96;
const LAST = -170;

/**
 * In the registration panel btnRegister and btnEnter lie on the same spot and neither starts
 * inactive, so one has to be hidden for the other to be seen. The agreement row is centred at -202
 * and is 44 high, so the contact button at -246 follows directly below it. Three account kinds of
 * 123 fill 369 of their 370 row, with no space for a gap.
 */
export default (
	<LoginByAccountView name="LoginByAccountUI">
		<LoginScene />
		<Content>
			<Board title="登录">
				<Layout name="tabs" size={[370, 46]} gap={8} y={140}>
					<BoardTab name="toggleSMS" text="手机" />
					<BoardTab name="togglePSW" text="密码" />
					<BoardTab name="toggleOnekey" text="一键注册" />
				</Layout>
				<Frame frame="tab_line" size={[380, 3]} y={116} />
				<LoginSMSPanel name="nodeSMSLogin">
					<MobileField y={FIRST} />
					<CodeField y={SECOND} />
					<GiltButton name="btnLogin" text="登录" size={[370, 60]} y={MAIN} />
					<PatinaButton
						name="btnCancel"
						text="返回"
						size={[180, 56]}
						y={LAST}
					/>
				</LoginSMSPanel>
				<LoginPSWPanel name="nodePSWLogin" active={false}>
					<NamedField
						name="account"
						label="账号"
						placeholder="请输入账号"
						maxLength={40}
						y={FIRST}
					/>
					<NamedField
						name="password"
						label="密码"
						placeholder="请输入密码"
						password
						y={SECOND}
					/>
					<Layout
						name="kinds"
						size={[370, 44]}
						y={-40}
						with={[<ToggleGroup />]}
					>
						<RadioButton
							name="kindAppStore"
							text="本服"
							size={[123, 44]}
							isOn
						/>
						<RadioButton name="kindDovi" text="平台" size={[123, 44]} />
						<RadioButton name="kindMavo" text="官网" size={[123, 44]} />
					</Layout>
					<SlowButton
						name="btnLogin"
						text="登录"
						kind="gilt"
						size={[370, 60]}
						y={MAIN}
					/>
					<Layout size={[370, 56]} gap={10} align="center" y={LAST}>
						<PatinaButton name="btnCancel" text="返回" size={[180, 56]} />
						<PatinaButton name="btnRegister" text="注册" size={[180, 56]} />
					</Layout>
				</LoginPSWPanel>
				<LoginOnekeyRegisterPanel name="nodeOnekeyRegister" active={false}>
					<Group y={FIRST}>
						<NoteText text="账号" anchor={LEFT} x={-185} />
						<ValueText name="labelAccount" x={20} />
					</Group>
					<Group y={FIRST - 46}>
						<NoteText text="密码" anchor={LEFT} x={-185} />
						<ValueText name="labelPwd" x={20} />
					</Group>
					<NoteText text="请截图或记下账号与密码" y={FIRST - 90} />
					<GiltButton
						name="btnRegister"
						text="一键注册"
						size={[370, 60]}
						y={MAIN}
					/>
					<GiltButton name="btnEnter" text="登录" size={[370, 60]} y={MAIN} />
				</LoginOnekeyRegisterPanel>
			</Board>
			<AgreementRow />
			<ContactButton middleY={-246} />
		</Content>
	</LoginByAccountView>
);
