/*
 * Builds the popup that confirms a step down, showing the general's head before and after with a
 * loss arrow between them, then a tip and the two buttons.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { ConfirmRow } from "#core/look/ConfirmRow";
import type { NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { LossArrow } from "#look/marks";
import { NoteText, ValueText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { GeneralAppointStageDownGeneralView } from "#modules/general/stage/GeneralAppointStageDownGeneralView";

/**
 * Both heads share these children, so name and lv exist under "now" and under "after". At x -140
 * and 140 the heads leave 168 between them for the text and the arrow.
 */
const Side = (props: NodeProps) => (
	<GeneralHead size={[112, 112]} y={30} {...props}>
		<ValueText name="name" y={-76} room={160} />
		<ValueText name="lv" y={-106} />
	</GeneralHead>
);

export default (
	<GeneralAppointStageDownGeneralView name="general_down_ui">
		<Popup title="#7465#">
			<Well name="sides" size={[564, 204]}>
				<Side name="now" x={-140} />
				<NoteText text="#7466#" fontSize={20} y={50} />
				<LossArrow scale={1.5} y={14} />
				<Side name="after" x={140} />
			</Well>
			<RichText name="tip" fontSize={20} maxWidth={564} align="center" />
			<ConfirmRow
				name="buttons"
				confirmText="#3543#"
				cancelText="#3544#"
				danger
			/>
		</Popup>
	</GeneralAppointStageDownGeneralView>
);
