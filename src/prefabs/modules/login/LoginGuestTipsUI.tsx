/*
 * Warns a guest, before the log-in goes on, that the account lives on this device alone. The
 * window can't be closed, so going back needs btnCancel; the confirm button names it as its
 * neighbour, and the help link stands apart above the pair.
 */
import { ConfirmSide } from "#core/look/ConfirmSide";
import { GiltButton, PatinaButton } from "#look/buttons";
import { BodyText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { LoginGuestTipsView } from "#modules/login/LoginGuestTipsView";
import { LinkButton } from "./parts";

export default (
	<LoginGuestTipsView name="LoginGuestTipsUI">
		<PopupWindow title="游客登录" size={[640, 400]} closable={false}>
			<BodyText
				text="游客账号只保存在这台设备上。清除数据或更换设备后，角色将无法找回。建议先注册账号，再开始征程。"
				size={[540, 100]}
				overflow="grow"
				lineHeight={34}
				y={40}
			/>
			<LinkButton name="btnHelp" text="联系客服" y={-56} />
			<PatinaButton name="btnCancel" text="返回" x={-140} y={-128} />
			<GiltButton
				name="btnOK"
				text="继续登录"
				x={140}
				y={-128}
				with={[<ConfirmSide beside="btnCancel" />]}
			/>
		</PopupWindow>
	</LoginGuestTipsView>
);
