import { colors } from "#core/look/colors";
import { PortraitCell } from "#core/look/PortraitCell";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Sprite } from "#engine/Sprite";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { ConfidantHeadItem } from "#modules/confidant/ConfidantHeadItem";

/** A head with name, dear level and attribute. */
export const headRow = (width: number) => (
	<ConfidantHeadItem size={[width, 84]} with={[<RowFrame />, <Button />]}>
		<PortraitCell name="icon" size={[72, 72]} x={44 - width / 2} />
		<ValueText name="name" x={92 - width / 2} y={17} anchor={LEFT} />
		<NoteText
			name="levelLb"
			x={92 - width / 2}
			y={-17}
			anchor={LEFT}
			fontSize={20}
			color={colors.body}
		/>
		<Sprite name="stateIcon" size={[38, 38]} x={width / 2 - 28} />
	</ConfidantHeadItem>
);
