/*
 * Lays out a popup for drilling a general quickly: who is drilled and how level and reincarnations
 * change, a field for the amount with a button for the maximum, the price, and a confirm row with
 * its own caption.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { GoodsLine } from "#core/common/GoodsLine";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Group } from "#engine/Group";
import { PatinaButton } from "#look/buttons";
import { Change } from "#look/changes";
import { NumberField } from "#look/fields";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { GeneralRapidDrillPopView } from "#modules/general/drill/GeneralRapidDrillPopView";

/**
 * Shared by the amount and cost captions so that they start at one x, 12 inside the wells; the
 * price mirrors it at 270.
 */
const CAPTION = { x: -270, anchor: LEFT, fontSize: 20 } as const;

/**
 * The two changes fill the group's height of 130: 60 each and 10 between.
 */
export default (
	<GeneralRapidDrillPopView name="GeneralRapidDrillPopUI">
		<Popup title="#247#" gap={10}>
			<Group name="who" size={[564, 130]}>
				<GeneralHead name="head" size={[98, 98]} x={-222} y={16}>
					<ValueText name="name" y={-67} room={120} />
				</GeneralHead>
				<Change name="level" title="#264#" size={[430, 60]} x={67} y={35} />
				<Change
					name="reincarnations"
					title="#266#"
					size={[430, 60]}
					x={67}
					y={-35}
				/>
			</Group>
			<Well name="amount" size={[564, 68]}>
				<NoteText text="#265#" {...CAPTION} />
				<NumberField name="picker" size={[230, 46]} x={50} />
				<PatinaButton name="btnMax" text="#2071#" size={[88, 40]} x={226} />
			</Well>
			<Well name="cost" size={[564, 56]}>
				<NoteText text="#269#" {...CAPTION} />
				<GoodsLine name="price" x={270} anchor={RIGHT} />
			</Well>
			<ConfirmRow name="buttons" confirmText="#262#" />
		</Popup>
	</GeneralRapidDrillPopView>
);
