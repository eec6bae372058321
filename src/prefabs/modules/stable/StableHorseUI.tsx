/*
 * Lists the horses, each with a picture, name, stars and two texts, above a button to show them
 * off.
 */
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { ShortList } from "#core/look/ShortList";
import { Stars } from "#core/look/Stars";
import { PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { StableHorseUI, StableStepItem } from "#modules/stable/StableHorseUI";
import { HorsePicture } from "./parts";

/**
 * The step text starts at -264 with room for 626, so it ends at 362, level with the right edge of
 * best.
 */
const row = (
	<StableStepItem size={[760, 84]} with={[<RowFrame />]}>
		<HorsePicture scale={0.27} x={-325} />
		<ValueText name="name" x={-264} y={19} anchor={LEFT} />
		<Stars name="stars" starSize={20} x={-80} y={19} anchor={LEFT} />
		<NoteText name="best" x={362} y={19} anchor={RIGHT} />
		<ListText
			name="step"
			x={-264}
			y={-18}
			anchor={LEFT}
			room={626}
			color={colors.gain}
		/>
	</StableStepItem>
);

/**
 * The step of 90 is the row's height of 84 plus the gap of 6; change the three together.
 */
export default (
	<StableHorseUI name="StableHorseUI">
		<Popup title="#70207#" width={860} gap={10}>
			<ShortList name="list" size={[784, 0]} step={90} gap={6} row={row}>
				<ScrollBar />
			</ShortList>
			<PatinaButton name="btnShare" text="展示" size={[140, 56]} />
		</Popup>
	</StableHorseUI>
);
