/*
 * Lays out the popup that lists special generals with their level, a hint and the progress towards
 * recruiting them.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { ShortList } from "#core/look/ShortList";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import {
	TavernSpeGeneralItem,
	TavernSpeGeneralPanel,
} from "#modules/tavern/TavernSpeGeneralPanel";

/**
 * "progress" ends at x 360 and the "recruited" seal covers 288 to 356, so the two compete for the
 * same corner. The tooltip's room of 540 from -270 stops it at 270, short of the seal.
 */
const row = (
	<TavernSpeGeneralItem size={[760, 100]} with={[<RowFrame />]}>
		<GeneralHead name="head" size={[84, 84]} x={-328} />
		<ValueText name="title" fontSize={26} x={-270} y={20} anchor={LEFT} />
		<NoteText name="level" fontSize={20} x={-150} y={20} anchor={LEFT} />
		<ListText name="tooltip" x={-270} y={-20} anchor={LEFT} room={540} />
		<ValueText
			name="progress"
			x={360}
			y={20}
			anchor={RIGHT}
			color={colors.gain}
		/>
		<Seal name="recruited" text="已招" stamped size={[68, 68]} x={322} />
	</TavernSpeGeneralItem>
);

/**
 * The step is the row's 100 plus the gap of 6, so it has to change with either of them. The list
 * starts with height 0, leaving its real height to ShortList.
 */
export default (
	<TavernSpeGeneralPanel name="TavernSpeGeneralPanel">
		<Popup title="#30001#" width={860}>
			<ShortList name="list" size={[784, 0]} step={106} gap={6} row={row}>
				<ScrollBar />
			</ShortList>
		</Popup>
	</TavernSpeGeneralPanel>
);
