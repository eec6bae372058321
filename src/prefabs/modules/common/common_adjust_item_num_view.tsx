/*
 * Lays out the popup in which a player picks an amount of an item and sees what it costs. From top
 * to bottom stand the item's cell, the number field with its button for the maximum, a tip, the
 * cost and the confirm row.
 */
import { CommonAdjustItemNumView } from "#core/common/CommonAdjustItemNumView";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { ItemCell } from "#core/look/ItemCell";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { NumberField } from "#look/fields";
import { NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";

/**
 * The popup's own way of closing is off, which leaves the confirm row to end the dialog. The
 * item's cell starts hidden, and the cost reads 0 until it is set.
 */
export default (
	<CommonAdjustItemNumView name="common_adjust_item_num_view">
		<Popup title="#4144#" closable={false}>
			<Group name="item_info_parent" size={[98, 98]} active={false}>
				<ItemCell name="item_icon" size={[98, 98]} />
			</Group>
			<Layout name="number" hug="both" gap={12}>
				<NoteText text="#7102#" fontSize={20} />
				<NumberField name="picker" size={[300, 48]} />
				<PatinaButton name="max" text="#2071#" size={[100, 40]} />
			</Layout>
			<RichText name="tip" fontSize={20} maxWidth={540} align="center" />
			<Layout name="cost" hug="both" gap={8}>
				<Sprite
					name="cost_icon"
					path="images/common/icon/res_2"
					size={[34, 34]}
				/>
				<ValueText name="cost_value" text="0" fontSize={24} />
			</Layout>
			<ConfirmRow name="buttons" confirmText="#5794#" cancelText="#5795#" />
		</Popup>
	</CommonAdjustItemNumView>
);
