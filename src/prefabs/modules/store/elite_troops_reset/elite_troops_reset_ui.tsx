/*
 * Lays out the dialog for resetting elite troops: a strip of choices above a danger-styled confirm
 * row. EmptyPopup stands beside the Popup, not inside it, so it can take the dialog's place, and
 * it carries the MOUDLE_COMMAND tab for its lead.
 */
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { EmptyPopup } from "#look/empty";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { EliteTroopsResetView } from "#modules/store/EliteTroopsResetView";
import { Choices } from "../parts";

export default (
	<EliteTroopsResetView name="elite_troops_reset_ui">
		<Popup title="重置精锐" width={760}>
			<BodyText text="选择一支精锐，重置其训练并返还材料" />
			<Choices size={[684, 240]} />
			<ConfirmRow name="buttons" danger confirmText="重置" />
		</Popup>
		<EmptyPopup
			text="暂无可重置的精锐"
			lead="去训练"
			tab={MOUDLE_TYPE.MOUDLE_COMMAND}
		/>
	</EliteTroopsResetView>
);
