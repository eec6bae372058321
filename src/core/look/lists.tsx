import { Align } from "#engine/Align";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { ScrollView } from "#engine/ScrollView";
import { Frame } from "./Frame";

/** Put into a list or a scroll view, it tells how much there is; it hides while everything fits. */
export const ScrollBar = (props: NodeProps) => (
	<Frame
		name="bar"
		frame="scroll_bar"
		z={1}
		{...props}
		with={[<Align right={2} />]}
	/>
);

interface ScrollColumnProps
	extends NodeProps,
		Pick<Fields<Layout>, "align" | "gap" | "padding"> {
	size: readonly [number, number];
	/** Of the column, where the bar needs room beside it. */
	width?: number;
}

/** Its children stand below each other, and scroll when there are more than fit. */
export const ScrollColumn = ({
	size,
	width = size[0],
	align,
	gap,
	padding,
	children,
	...props
}: ScrollColumnProps) => (
	<ScrollView size={size} {...props}>
		<Layout
			name="content"
			direction="column"
			hug="height"
			size={[width, 0]}
			anchor={[0.5, 1]}
			align={align}
			gap={gap}
			padding={padding}
		>
			{children}
		</Layout>
		<ScrollBar />
	</ScrollView>
);
