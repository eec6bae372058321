/*
 * Builds a popup for ending a relationship: who it concerns, four ways to choose from as radio
 * rows, and a confirm row. The rows share one size and one text style with the head above.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { colors } from "#core/look/colors";
import { PortraitCell } from "#core/look/PortraitCell";
import { Group } from "#engine/Group";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { ToggleGroup } from "#engine/ToggleGroup";
import { RowToggle } from "#look/fields";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { ConfidantBreakUI } from "#modules/confidant/ConfidantBreakUI";

/**
 * The width also sets the head group, so its portrait starts at -342, flush with the rows' left
 * edge, and its level text ends at 342.
 */
const ROW = [684, 60] as const;
const TEXT = { anchor: LEFT, fontSize: 22, color: colors.body } as const;

/**
 * Names the rows `way0` to `way3`, counting from 0. The radio mark sits at -306 and the text
 * starts at -274, to its right.
 */
const way = (i: number) => (
	<RowToggle name={`way${i}`} size={ROW} radio={-306}>
		<RichText name="desc" x={-274} {...TEXT} />
	</RowToggle>
);

/**
 * Four rows of 60 with three gaps of 8 need a height of 264, which the hugging layout has to
 * provide, as the group itself is given the height of one row.
 */
export default (
	<ConfidantBreakUI name="ConfidantBreakUI">
		<Popup width={760} title="断绝往来">
			<Group name="who" size={[ROW[0], 98]}>
				<PortraitCell name="icon" size={[98, 98]} x={-293} />
				<ValueText name="name" x={-226} y={22} anchor={LEFT} fontSize={26} />
				<NoteText name="level" x={342} y={22} anchor={RIGHT} fontSize={20} />
				<RichText name="hint" x={-226} y={-22} {...TEXT} />
			</Group>
			<ToggleGroup
				name="ways"
				size={ROW}
				with={[<Layout direction="column" hug="height" gap={8} />]}
			>
				{[0, 1, 2, 3].map(way)}
			</ToggleGroup>
			<ConfirmRow name="buttons" danger />
		</Popup>
	</ConfidantBreakUI>
);
