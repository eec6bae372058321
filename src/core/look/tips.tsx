import { InputBlocker } from "#engine/InputBlocker";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Frame } from "./Frame";

const PADDING = 20;

/** Room for what a tip holds. */
export const tipsWidth = 300;

/** A small window that explains something. Its lines stand below each other, and it is as high as they are. */
export const TipsBox = ({
	size = [tipsWidth + 2 * PADDING, 0],
	with: more = [],
	children,
	...props
}: NodeProps) => (
	<Layout
		direction="column"
		align="left"
		hug="height"
		padding={[PADDING, PADDING - 4, PADDING, PADDING - 2]}
		gap={10}
		size={size}
		{...props}
		with={[<Frame frame="tooltip" />, <InputBlocker />, ...more]}
	>
		{children}
	</Layout>
);

/** Hangs below a tip and points to what it explains. */
export const TipsPointer = (props: NodeProps) => (
	<Frame frame="tooltip_pointer" {...props} />
);
