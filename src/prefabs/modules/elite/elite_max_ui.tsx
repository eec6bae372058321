/*
 * Asks for a number, with a button for the most allowed, and shows a text and goods above the
 * confirm buttons.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Group } from "#engine/Group";
import { PatinaButton } from "#look/buttons";
import { NumberField } from "#look/fields";
import { GoodsCells } from "#look/goods";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { EliteMaxView } from "#modules/elite/EliteMaxView";

/**
 * Field and button end at -192 and 192, which centres the pair in the group.
 */
export default (
	<EliteMaxView name="elite_max_ui">
		<Popup gap={24}>
			<Group size={[400, 56]}>
				<NumberField name="input" size={[260, 46]} x={-62} />
				<PatinaButton name="max_btn" text="#3965#" size={[100, 40]} x={142} />
			</Group>
			<BodyText name="tips" />
			<GoodsCells name="goods" side={76} hug="both" />
			<ConfirmRow name="buttons" confirmText="#3936#" cancelText="#3944#" />
		</Popup>
	</EliteMaxView>
);
