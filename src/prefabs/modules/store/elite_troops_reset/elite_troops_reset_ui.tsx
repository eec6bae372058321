import { ConfirmRow } from "#core/look/ConfirmRow";
import { BodyText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Popup } from "#look/windows";
import { EliteTroopsResetView } from "#modules/store/EliteTroopsResetView";
import { Choices } from "../parts";

export default (
	<EliteTroopsResetView name="elite_troops_reset_ui">
		<Popup title="重置精锐" width={760}>
			<BodyText text="选择一支精锐，重置其训练并返还材料" />
			<Choices size={[684, 240]} />
			<EmptyState name="empty" text="暂无可重置的精锐" size={[300, 150]} />
			<ConfirmRow name="buttons" confirmText="重置" />
		</Popup>
	</EliteTroopsResetView>
);
