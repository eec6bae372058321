import { GoodsItem } from "#core/common/GoodsItem";
import type { NodeProps } from "#engine/jsx-runtime";
import { NoteText, ValueText } from "#look/texts";

/** One side of an exchange, with its name and how many the role has below it. */
export const SideCell = ({ size = [74, 74], ...props }: NodeProps) => (
	<GoodsItem size={size} {...props}>
		<ValueText name="name" fontSize={20} room={130} y={-size[1] / 2 - 14} />
		<NoteText name="owned" fontSize={17} y={-size[1] / 2 - 35} />
	</GoodsItem>
);
