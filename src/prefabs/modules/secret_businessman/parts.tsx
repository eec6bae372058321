import { GoodsItem } from "#core/common/GoodsItem";
import type { NodeProps } from "#engine/jsx-runtime";
import { ValueText } from "#look/texts";

/** One side of an exchange, with its name below it. */
export const SideCell = ({ size = [76, 76], ...props }: NodeProps) => (
	<GoodsItem size={size} {...props}>
		<ValueText name="name" fontSize={20} room={130} y={-size[1] / 2 - 17} />
	</GoodsItem>
);
