/*
 * Asks for confirmation of a demotion: the general now and afterwards, the materials returned, and
 * the confirm and cancel buttons.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Countdown } from "#core/look/Countdown";
import type { NodeProps } from "#engine/jsx-runtime";
import { Stand } from "#look/facts";
import { LossArrow } from "#look/marks";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, SceneText, ValueText } from "#look/texts";
import { PopupWindow, SectionTitle } from "#look/windows";
import { DemotionTokenConfirmView } from "#modules/store/demotion/DemotionTokenConfirmView";
import { RefundWell } from "../refund";

/**
 * Name and note start at 72, which is 17 beyond the edge of the 110-wide head, and move with it as
 * its children.
 */
const Side = (props: NodeProps) => (
	<GeneralHead size={[110, 110]} {...props}>
		<ValueText
			name="name"
			fontSize={28}
			outline={3}
			room={170}
			anchor={LEFT}
			x={72}
			y={22}
		/>
		<SceneText name="note" fontSize={24} anchor={LEFT} x={72} y={-22} />
	</GeneralHead>
);

/**
 * The first side stands further from the centre because its texts run to the right: with room for
 * 170 from -290 + 72, the name may reach -48, which leaves the middle to the arrow.
 */
export default (
	<DemotionTokenConfirmView name="demotion_general_confirm_ui">
		<PopupWindow title="#5207#" size={[1040, 640]}>
			<Stand cloth="silver" size={[964, 140]} y={168}>
				<Side name="now" x={-290} />
				<LossArrow scale={1.8} />
				<Side name="next" x={190} />
			</Stand>
			<SectionTitle title="返还材料" size={[300, 34]} x={-332} y={74} />
			<Countdown name="time" x={10} y={74} />
			<NoteText name="rate" fontSize={20} anchor={RIGHT} x={478} y={74} />
			<RefundWell y={-58} />
			<ListText name="fixed" room={960} y={-194} />
			<ConfirmRow
				name="buttons"
				danger
				confirmText="#5230#"
				cancelText="#16170#"
				y={-256}
			/>
		</PopupWindow>
	</DemotionTokenConfirmView>
);
