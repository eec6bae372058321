/*
 * Builds the dialog that asks the player to accept or refuse the user agreement. It can't be
 * closed as a window, which leaves the two buttons as the answers; the accept button refers to
 * btnRefuse by name, so rename both together.
 */
import { ConfirmSide } from "#core/look/ConfirmSide";
import { RichText } from "#engine/RichText";
import { GiltButton, PatinaButton } from "#look/buttons";
import { PopupWindow } from "#look/windows";
import { LoginAgreementView } from "#modules/login/LoginAgreementView";

export default (
	<LoginAgreementView name="LoginAgreementUI">
		<PopupWindow title="用户协议" size={[640, 400]} closable={false}>
			<RichText
				name="agreement"
				fontSize={24}
				lineHeight={38}
				maxWidth={540}
				y={30}
			/>
			<PatinaButton name="btnRefuse" text="不同意" x={-140} y={-128} />
			<GiltButton
				name="btnAccept"
				text="同意"
				x={140}
				y={-128}
				with={[<ConfirmSide beside="btnRefuse" />]}
			/>
		</PopupWindow>
	</LoginAgreementView>
);
