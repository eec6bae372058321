/*
 * Builds the payment confirmation under PayConfirmView: a centred rich text above a row of
 * buttons, in a popup whose closable is off.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { RichText } from "#engine/RichText";
import { Popup } from "#look/windows";
import { PayConfirmView } from "#modules/pay/PayConfirmView";

export default (
	<PayConfirmView name="pay_confirm_ui">
		<Popup title="#715#" closable={false} gap={22}>
			<RichText
				name="content"
				fontSize={22}
				lineHeight={40}
				maxWidth={540}
				align="center"
			/>
			<ConfirmRow name="buttons" />
		</Popup>
	</PayConfirmView>
);
