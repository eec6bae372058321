/*
 * Asks how many keys to buy: a number field with a button for the maximum, then a tip, the price
 * and the confirming buttons.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { ItemCell } from "#core/look/ItemCell";
import { Layout } from "#engine/Layout";
import { PatinaButton } from "#look/buttons";
import { NumberField } from "#look/fields";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { SevenStarGetKeyPanel } from "#modules/colorful_activity/SevenStarGetKeyPanel";

/**
 * The key's picture is fixed here, while tip and price are left for the panel to fill as the
 * number changes.
 */
export default (
	<SevenStarGetKeyPanel name="SevenStarGetKeyPanel">
		<Popup gap={20}>
			<Layout name="number" hug="both" gap={16}>
				<ItemCell size={[98, 98]} quality={4} picture="images/Item/key" />
				<NumberField name="picker" size={[280, 48]} />
				<PatinaButton name="max" text="#2071#" size={[100, 40]} />
			</Layout>
			<BodyText name="tip" />
			<GoodsLine name="price" explains={false} />
			<ConfirmRow name="buttons" />
		</Popup>
	</SevenStarGetKeyPanel>
);
