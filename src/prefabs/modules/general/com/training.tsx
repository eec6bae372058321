import { Frame } from "#core/look/Frame";
import { ItemCell } from "#core/look/ItemCell";
import type { NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { PatinaButton, RoundButton } from "#look/buttons";
import { colors, ListText, NoteText, ValueText } from "#look/texts";
import { ChangeRow } from "#modules/general/ChangeRow";

/** A title, and its value now and next. */
export function Change({
	title,
	size = [480, 44],
	...props
}: NodeProps & { title: string }) {
	const edge = size[0] / 2 - 12;
	const column = size[0] * 0.26;
	return (
		<ChangeRow size={size} {...props} with={[<Frame frame="well" />]}>
			<NoteText
				name="title"
				text={title}
				x={-edge}
				anchor={[0, 0.5]}
				fontSize={20}
			/>
			<ValueText
				name="now"
				x={edge - column - 14}
				anchor={[1, 0.5]}
				room={column}
			/>
			<NoteText name="arrow" text="→" x={edge - column + 2} />
			<ValueText
				name="next"
				x={edge}
				anchor={[1, 0.5]}
				room={column - 16}
				color={colors.gain}
			/>
		</ChangeRow>
	);
}

/** The nodes of a `StockCell`, for a cell of this size. */
export const stockParts = (side: number, fontSize = 20) => [
	<ItemCell name="cell" size={[side, side]} y={26} />,
	<ListText name="name" y={10 - side / 2} fontSize={fontSize} />,
	<RichText
		name="stock"
		y={-15 - side / 2}
		fontSize={fontSize - 1}
		color={colors.body}
	/>,
];

/** The two buttons that `bindDemos` serves. */
export const demoButtons = (size: readonly [number, number]) => [
	<PatinaButton name="btnDemo0" text="初级演示" size={size} />,
	<PatinaButton name="btnDemo100" text="百级演示" size={size} />,
];

export const HelpButton = (props: NodeProps) => (
	<RoundButton name="btnHelp" size={[40, 40]} {...props}>
		<ValueText text="?" fontSize={24} />
	</RoundButton>
);
