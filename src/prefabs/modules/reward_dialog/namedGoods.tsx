import { GoodsItem } from "#core/common/GoodsItem";
import { SceneText } from "#look/texts";

/** A cell with the name of its goods below, for rows with a gap of 40. */
export const namedGoods = (
	<GoodsItem size={[84, 84]}>
		<SceneText name="name" fontSize={17} room={120} y={-56} />
	</GoodsItem>
);
