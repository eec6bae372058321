/*
 * Asks for a number, with a button beside the field for the maximum and a tip below.
 */
import { AdjustNumNewView } from "#core/common/AdjustNumNewView";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { PatinaButton } from "#look/buttons";
import { NumberField } from "#look/fields";
import { Popup } from "#look/windows";

/**
 * The popup is not closable by itself, so the player leaves through confirm or cancel and each
 * opening ends in a definite answer.
 */
export default (
	<AdjustNumNewView name="adjust_num_new_ui">
		<Popup title="#4144#" closable={false} gap={22}>
			<Layout name="number" hug="both" gap={12}>
				<NumberField name="picker" size={[320, 48]} />
				<PatinaButton name="max" text="#2071#" size={[100, 40]} />
			</Layout>
			<RichText name="tip" fontSize={22} maxWidth={540} align="center" />
			<ConfirmRow name="buttons" confirmText="#3543#" cancelText="#3544#" />
		</Popup>
	</AdjustNumNewView>
);
