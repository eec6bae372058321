import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Cover } from "#engine/Cover";
import { InputBlocker } from "#engine/InputBlocker";
import { Sprite } from "#engine/Sprite";
import { fill } from "#look/places";

/** The scenery of a replay, its picture "bg", with shades that keep the texts at the edges readable. */
export const battlefield = [
	<Frame frame="window_ground" with={[fill, <InputBlocker />]} />,
	<Sprite name="bg" size={[1334, 750]} with={[<Cover />]} />,
	<Frame frame="scrim_top" with={[<Align left={0} right={0} top={0} />]} />,
	<Frame
		frame="scrim_bottom"
		size={[8, 80]}
		with={[<Align left={0} right={0} bottom={0} />]}
	/>,
];
