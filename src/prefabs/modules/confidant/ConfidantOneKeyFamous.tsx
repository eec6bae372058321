/*
 * Builds a popup for giving many treasures of one kind: a button showing the kind, a number field
 * with the resulting gain, and a confirm row. The list of kinds is a separate drop-down that
 * starts hidden.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { NumberField } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { BodyText, ListText, NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { ConfidantOneKeyFamous } from "#modules/confidant/gifts/ConfidantOneKeyFamous";
import { Treasures } from "./parts";

/**
 * `dropDown` comes after the popup and outside it, so it lies over the popup's content and takes
 * no part in its layout. `InputBlocker` is there for the presses on it, which would otherwise
 * concern what lies below. The number field starts at -180 and the gain ends at 260, matching the
 * edges of the button above, which is 440 wide around x 40.
 */
export default (
	<ConfidantOneKeyFamous name="ConfidantOneKeyFamous">
		<Popup title="#3540#" gap={22}>
			<Group name="kind" size={[564, 96]}>
				<BodyText text="#3541#" x={-230} />
				<Button
					name="listBtn"
					size={[440, 96]}
					x={40}
					with={[<Frame frame="row" />]}
				>
					<ItemCell name="icon" size={[76, 76]} x={-170} />
					<ValueText name="name" x={-116} y={17} anchor={LEFT} />
					<NoteText name="held" x={-116} y={-17} anchor={LEFT} />
					<Frame frame="plate_arrow" angle={180} x={186} />
				</Button>
			</Group>
			<Group size={[564, 50]}>
				<BodyText text="#3542#" x={-230} />
				<NumberField name="number" size={[230, 46]} x={-65} restores />
				<ListText name="gain" x={260} anchor={RIGHT} color={colors.gain} />
			</Group>
			<ConfirmRow name="buttons" />
		</Popup>
		<Frame
			name="dropDown"
			frame="tooltip"
			size={[580, 292]}
			y={-150}
			active={false}
			with={[<InputBlocker />]}
		>
			<Treasures size={[568, 280]} columns={6}>
				<ScrollBar />
			</Treasures>
		</Frame>
	</ConfidantOneKeyFamous>
);
