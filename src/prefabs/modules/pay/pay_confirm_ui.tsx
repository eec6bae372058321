import { Align } from "#engine/Align";
import { RichText } from "#engine/RichText";
import { GiltButton, PatinaButton } from "#look/buttons";
import { PopupWindow } from "#look/windows";
import { PayConfirmView } from "#modules/pay/PayConfirmView";

export default (
	<PayConfirmView name="pay_confirm_ui">
		<PopupWindow title="#715#" size={[640, 460]} closable={false}>
			<RichText
				name="content"
				fontSize={22}
				lineHeight={40}
				maxWidth={540}
				align="center"
				y={26}
			/>
			<PatinaButton
				name="cancel"
				text="#9#"
				x={-140}
				with={[<Align bottom={28} />]}
			/>
			<GiltButton
				name="confirm"
				text="#8#"
				x={140}
				with={[<Align bottom={28} />]}
			/>
		</PopupWindow>
	</PayConfirmView>
);
