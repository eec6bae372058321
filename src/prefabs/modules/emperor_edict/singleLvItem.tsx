/*
 * Describes one tall, narrow reward column: a name on top, one reward cell above a dividing line
 * and two below it. SingleLvItem sits on the root, and the named children are what code can look
 * up.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Sprite } from "#engine/Sprite";
import { ValueText } from "#look/texts";
import { SingleLvItem } from "#modules/emperor_edict/SingleLvItem";

/**
 * Shared by the root, bg and mask, so the dimming frame covers the column exactly.
 */
const SIZE = [120, 400] as const;

/**
 * The lock and the red point sit in opposite upper corners, so both can show at once.
 */
const Cell = ({ name, y }: { name: string; y: number }) => (
	<GoodsItem name={name} size={[84, 84]} y={y}>
		<Sprite
			name="sp_lock"
			path="images/MenuIcon/locked"
			size={[26, 26]}
			x={-28}
			y={28}
			z={7}
		/>
		<RedPoint name="red_point" x={38} y={38} />
	</GoodsItem>
);

export default (
	<SingleLvItem name="singleLvItem" size={SIZE}>
		<Frame name="bg" frame="row" size={SIZE} />
		<ValueText
			name="label_name"
			size={[108, 50]}
			y={170}
			align="center"
			overflow="shrink"
		/>
		<Cell name="o_reward" y={88} />
		<Frame frame="section_line" size={[104, 2]} y={26} />
		<Cell name="s_reward1" y={-38} />
		<Cell name="s_reward2" y={-136} />
		<Frame name="mask" frame="dim" size={SIZE} opacity={110} />
	</SingleLvItem>
);
