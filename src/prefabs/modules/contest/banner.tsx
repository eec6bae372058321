import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";

/** A lord's flag at the outer end of his plate, with the first character of his name, which `raiseBanner` writes. */
export const Banner = ({ outwards, x }: { outwards: number; x: number }) => (
	<Sprite
		name="flag"
		path={`ui/battle/flag_${outwards < 0 ? 1 : 4}`}
		size={[112, 112]}
		scale={0.82}
		x={x - outwards * 52}
		y={2}
	>
		<Label
			name="letter"
			font="title"
			fontSize={34}
			outline={2}
			x={outwards * 24}
			y={10}
		/>
	</Sprite>
);
