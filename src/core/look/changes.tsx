/*
 * Lays out one row that compares two values: the title starts at the left edge, the current value
 * ends before an arrow, and the next one starts after it.
 */
import type { NodeProps } from "#engine/jsx-runtime";
import { BESIDE_ARROW, ChangeRow, MARGIN } from "./ChangeRow";
import { colors } from "./colors";
import { Frame } from "./Frame";
import { Arrow } from "./marks";
import { LEFT, RIGHT } from "./places";
import { NoteText, ValueText } from "./texts";

/** A title, and its value now and next. */
export function Change({
	title = "",
	size = [504, 42],
	...props
}: NodeProps & { title?: string }) {
	const edge = size[0] / 2 - MARGIN;
	const room = size[0] * 0.22;
	// Counted back from the right edge: the next value starts at edge - room, so its room, 110.88
	// at a width of 504, ends exactly at the edge.
	const arrow = edge - room - BESIDE_ARROW;
	return (
		<ChangeRow size={size} {...props} with={[<Frame frame="well" />]}>
			<NoteText
				name="title"
				text={title}
				x={-edge}
				anchor={LEFT}
				fontSize={20}
			/>
			<ValueText
				name="now"
				x={arrow - BESIDE_ARROW}
				anchor={RIGHT}
				room={room + BESIDE_ARROW}
			/>
			<Arrow x={arrow} />
			<ValueText
				name="next"
				x={arrow + BESIDE_ARROW}
				anchor={LEFT}
				room={room}
				color={colors.gain}
			/>
		</ChangeRow>
	);
}
