/*
 * Builds the dialog for a failed log-in. The message is fixed and covers wrong credentials and
 * network trouble alike, so it doesn't tell which occurred; the player leaves through the help or
 * confirm button, as the window isn't closable.
 */
import { ConfirmSide } from "#core/look/ConfirmSide";
import { GiltButton, PatinaButton } from "#look/buttons";
import { BodyText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { LoginErrorTipsView } from "#modules/login/LoginErrorTipsView";

export default (
	<LoginErrorTipsView name="LoginErrorTipsUI">
		<PopupWindow title="登录失败" size={[640, 360]} closable={false}>
			<BodyText
				text="账号或密码不正确，或网络暂时不可用。请检查后重试；仍无法登录时，请联系客服。"
				size={[540, 90]}
				overflow="grow"
				lineHeight={34}
				y={20}
			/>
			<PatinaButton name="btnHelp" text="联系客服" x={-140} y={-108} />
			<GiltButton
				name="btnOK"
				text="#8#"
				x={140}
				y={-108}
				with={[<ConfirmSide beside="btnHelp" />]}
			/>
		</PopupWindow>
	</LoginErrorTipsView>
);
