/*
 * Stacks the time left, a quantity picker, the time saved and the confirm buttons, in the order
 * the player reads them.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Countdown } from "#core/look/Countdown";
import { LEFT, RIGHT } from "#look/places";
import { NoteText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { CommandSpeedPopView } from "#modules/command/troops/CommandSpeedPopView";
import { AttrRow } from "../../general/com/attrRows";
import { Quantity } from "../../store/parts";

/**
 * The first and third rows are both 560 wide to line up; the texts at ±268 keep 12 from the well's
 * edges.
 */
export default (
	<CommandSpeedPopView name="CommandSpeedPopUI">
		<Popup title="#6999#" gap={10}>
			<Well name="left" size={[560, 44]}>
				<NoteText text="剩余时间" fontSize={20} x={-268} anchor={LEFT} />
				<Countdown name="time" fontSize={22} x={268} anchor={RIGHT} />
			</Well>
			<Quantity />
			<AttrRow name="saved" title="缩短时间" size={[560, 44]} />
			<ConfirmRow name="buttons" />
		</Popup>
	</CommandSpeedPopView>
);
