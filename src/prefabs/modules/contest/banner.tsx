import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";

/** A lord's flag at the outer end of his plate, with the first character of his name, which `raiseBanner` writes. */
export const Banner = ({
	outwards,
	x,
	scale = 0.82,
}: {
	outwards: number;
	x: number;
	scale?: number;
}) => (
	<Sprite
		name="flag"
		path={`ui/battle/flag_${outwards < 0 ? 1 : 4}`}
		size={[112, 112]}
		scale={scale}
		x={x - outwards * 63 * scale}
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
