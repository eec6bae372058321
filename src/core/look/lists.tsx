import { Align } from "#engine/Align";
import type { NodeProps } from "#engine/jsx-runtime";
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
