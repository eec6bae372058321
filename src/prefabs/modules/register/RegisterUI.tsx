/*
 * Lays out the registration form under RegisterView, over the login scene, with the mobile, code
 * and named fields taken from the login parts.
 */
import { GiltButton, PatinaButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { LoginScene } from "#look/scenery";
import { RegisterView } from "#modules/login/RegisterView";
import {
	AgreementRow,
	Board,
	CodeField,
	ContactButton,
	Content,
	MobileField,
	NamedField,
} from "../login/parts";

/**
 * The three fields stand 64 apart. The check box reaches from -91 to 185 and so ends at the same
 * right edge as the 370 wide register button.
 */
export default (
	<RegisterView name="RegisterUI">
		<LoginScene />
		<Content>
			<Board title="注册账号">
				<MobileField y={124} />
				<CodeField y={60} />
				<NamedField
					name="password"
					label="密码"
					placeholder="至少6位"
					password
					maxLength={32}
					y={-4}
				/>
				<CheckBox
					name="toggleShow"
					text="显示密码"
					size={[276, 44]}
					x={47}
					y={-56}
				/>
				<GiltButton name="btnRegister" text="注册" size={[370, 60]} y={-112} />
				<PatinaButton name="btnCancel" text="返回" size={[180, 52]} y={-178} />
			</Board>
			<AgreementRow />
			<ContactButton middleY={-246} />
		</Content>
	</RegisterView>
);
