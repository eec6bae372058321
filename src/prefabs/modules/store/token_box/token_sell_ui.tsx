/*
 * Lays out the dialog for selling tokens: the shared quantity box at its default size, a paragraph
 * for the outcome, and a danger-styled confirm row.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Paragraph } from "#look/rules";
import { Popup } from "#look/windows";
import { TokenSellView } from "#modules/store/resources/TokenSellView";
import { Quantity } from "../parts";

export default (
	<TokenSellView name="token_sell_ui">
		<Popup title="出售信物" gap={24}>
			<Quantity />
			<Paragraph name="desc" fontSize={20} lineHeight={30} maxWidth={548} />
			<ConfirmRow name="buttons" confirmText="#964#" danger />
		</Popup>
	</TokenSellView>
);
