/*
 * Lays out a small popup with an item cell and, stacked below it, a name and a value in the gain
 * colour.
 */
import { colors } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { GeneralStampPopView } from "#modules/equipment/GeneralStampPopView";

export default (
	<GeneralStampPopView name="GeneralStampPopUI">
		<Popup title="铭文" width={440} gap={12}>
			<ItemCell name="cell" size={[120, 120]} />
			<ValueText name="name" fontSize={26} />
			<ValueText name="value" color={colors.gain} />
		</Popup>
	</GeneralStampPopView>
);
