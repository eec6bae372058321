import { NameLabel } from "#core/common/NameLabel";
import { Group } from "#engine/Group";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { colors } from "./colors";
import { FactRows } from "./FactRows";
import { Landscape } from "./painting";
import { LEFT, RIGHT } from "./places";
import { NoteText, ValueText } from "./texts";
import { Well } from "./windows";

interface FactsProps extends NodeProps {
	rows: number;
	columns?: number;
	/** Width and height of one fact. */
	cell: readonly [number, number];
	/** Without a sunk field under each fact, for small cells and rows. */
	bare?: boolean;
	color?: string;
}

const GAP = 4;

/** The nodes of `FactRows`; the facts fill them from the top left. */
export function Facts({
	rows,
	columns = 1,
	cell,
	bare = false,
	color = colors.gain,
	...props
}: FactsProps) {
	const [across, down] = [cell[0] + GAP, cell[1] + GAP];
	const edge = cell[0] / 2 - (bare ? 4 : 12);
	const fontSize = bare ? 18 : 21;
	const Ground = bare ? Group : Well;
	return (
		<FactRows
			name="facts"
			size={[columns * across - GAP, rows * down - GAP]}
			{...props}
		>
			{Array.from({ length: rows * columns }, (_, i) => (
				<Ground
					size={cell}
					x={((i % columns) - (columns - 1) / 2) * across}
					y={((rows - 1) / 2 - Math.floor(i / columns)) * down}
					active={false}
				>
					<NoteText
						name="title"
						fontSize={fontSize}
						anchor={LEFT}
						x={-edge}
						room={cell[0] * 0.6}
					/>
					<ValueText
						name="value"
						fontSize={fontSize}
						color={color}
						anchor={RIGHT}
						x={edge}
					/>
				</Ground>
			))}
		</FactRows>
	);
}

const CLOTH = [728, 472] as const;

export interface StandProps extends NodeProps {
	cloth: "goods" | "silver" | "gold" | "final";
	size: readonly [number, number];
}

/** A framed cloth on which something precious is shown. */
export const Stand = ({ cloth, size, children, ...props }: StandProps) => (
	<Landscape
		name="stand"
		path={`images/modules/store/stand_${cloth}`}
		whole={CLOTH}
		size={size}
		{...props}
	>
		{children}
	</Landscape>
);

/** A quiet title at the left, and a bright label "value" at the right. */
export const Fact = ({
	title = "",
	text = "",
	width = 260,
	children,
	...props
}: Omit<NodeProps, "size"> & {
	title?: string;
	text?: string;
	width?: number;
}) => (
	<Group size={[width, 32]} {...props}>
		<NoteText
			name="title"
			text={title}
			fontSize={20}
			anchor={LEFT}
			x={-width / 2}
		/>
		<NameLabel
			name="value"
			text={text}
			anchor={RIGHT}
			x={width / 2}
			room={width * 0.62}
		/>
		{children}
	</Group>
);

/** The same in a sunk field. */
export const SunkFact = ({
	title = "",
	size,
	children,
	...props
}: NodeProps & { title?: string; size: readonly [number, number] }) => {
	const edge = size[0] / 2 - 12;
	// Titles that code sets later have up to four characters.
	const letters = Math.min(title.length || 4, 4);
	return (
		<Well size={size} {...props}>
			<NoteText name="title" text={title} anchor={LEFT} x={-edge} />
			<NameLabel
				name="value"
				anchor={RIGHT}
				x={edge}
				room={size[0] - 38 - 18 * letters}
			/>
			{children}
		</Well>
	);
};

/** Its children below each other, hanging from its position. */
export const Column = (props: NodeProps & Fields<Layout>) => (
	<Layout direction="column" hug="both" anchor={[0.5, 1]} gap={6} {...props} />
);
