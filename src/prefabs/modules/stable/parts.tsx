/*
 * Shares the looping horse picture and a grid of attribute rows among the stable screens.
 */
import { EffectNode } from "#engine/EffectNode";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { AttrRow } from "../general/com/attrRows";

const GAP = 5;

export const HorsePicture = (props: NodeProps) => (
	<EffectNode name="horse" sample={6} loop {...props} />
);

/** Room for so many titled values, in columns. */
export const Lines = ({
	count,
	columns,
	width,
	...props
}: NodeProps & {
	count: number;
	columns: number;
	/**
	 * Columns and gaps together add up to this: 408 in two columns gives rows of (408 + 5) / 2 - 5
	 * = 201.5.
	 */
	width: number;
	padding?: Layout["padding"];
}) => (
	<Layout direction="grid" columns={columns} hug="both" gap={GAP} {...props}>
		{Array.from({ length: count }, () => (
			<AttrRow size={[(width + GAP) / columns - GAP, 36]} />
		))}
	</Layout>
);
