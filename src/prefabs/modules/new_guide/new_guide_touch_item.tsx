/*
 * Lays out a step that asks for a tap: all is dark but an opening, with a light, a hand and, if
 * needed, a speech.
 */
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { fill } from "#look/places";
import { Highlight } from "#modules/new_guide/Highlight";
import { NewGuideTouchItem } from "#modules/new_guide/NewGuideTouchItem";
import { Light, Speech } from "./parts";

/** Farther than any screen reaches. */
const FAR = 3000;

/** One of four pieces that leave an opening between them. */
const Dark = (props: NodeProps) => (
	<Sprite path="ui/guide/dark" rawSize={false} {...props} />
);

/**
 * The dark pieces hang outside `bg`, whose own area is the opening. Aligned at -3000 and 3000
 * high, the upper one ends just where the opening begins. Upper and lower are 6000 wide and cover
 * the corners, so the side pieces take only the opening's height and nothing is darkened twice.
 */
export default (
	<NewGuideTouchItem name="new_guide_touch_item" with={[fill]}>
		<Highlight name="invertedMask">
			<Group name="bg" with={[fill]}>
				<Dark size={[FAR * 2, FAR]} with={[<Align top={-FAR} middleX={0} />]} />
				<Dark
					size={[FAR * 2, FAR]}
					with={[<Align bottom={-FAR} middleX={0} />]}
				/>
				<Dark
					size={[FAR, 0]}
					with={[<Align left={-FAR} top={0} bottom={0} />]}
				/>
				<Dark
					size={[FAR, 0]}
					with={[<Align right={-FAR} top={0} bottom={0} />]}
				/>
				<Sprite
					name="corners"
					path="ui/guide/dark_corners"
					rawSize={false}
					with={[fill]}
				/>
			</Group>
		</Highlight>
		<Light name="opacityCircleSpr" isRound />
		<Light name="opacityOblongSpr" />
		<Group name="arrowNode" size={[84, 112]} anchor={[0.5, 0]}>
			<Sprite path="ui/guide/hand" size={[84, 112]} anchor={[0.5, 0]} />
		</Group>
		<Speech name="descNode" size={[520, 120]} active={false} />
	</NewGuideTouchItem>
);
