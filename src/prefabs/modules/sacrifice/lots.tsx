import { GoodsItem } from "#core/common/GoodsItem";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { RichText } from "#engine/RichText";
import { PatinaButton } from "#look/buttons";
import { NumberField } from "#look/fields";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { LotPicker } from "#modules/sacrifice/LotPicker";

/** The content of a pop-up that asks for a number of lots. */
export const LotWindow = ({ title }: { title: string }) => (
	<Popup title={title}>
		<LotPicker name="choice" size={[564, 210]}>
			<Well size={[564, 150]} y={30} />
			<GoodsItem name="goods" size={[98, 98]} x={-206} y={30}>
				<ValueText
					name="name"
					fontSize={24}
					x={76}
					y={34}
					room={200}
					anchor={LEFT}
				/>
			</GoodsItem>
			<NoteText name="note" fontSize={20} x={260} y={64} anchor={RIGHT} />
			<NumberField name="picker" size={[270, 46]} x={5} y={4} />
			<PatinaButton name="max" text="最大" size={[100, 44]} x={210} y={4} />
			<RichText name="sum" fontSize={22} color={colors.body} y={-82} />
		</LotPicker>
		<ConfirmRow name="buttons" />
	</Popup>
);
