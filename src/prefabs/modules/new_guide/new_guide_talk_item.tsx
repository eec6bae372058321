/*
 * Lays out a step in which the adviser talks: a dim ground that takes taps anywhere, a light round
 * what he speaks of, and his speech with a small pointer in its lower right corner.
 */
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { fill } from "#look/places";
import { Highlight } from "#modules/new_guide/Highlight";
import { NewGuideTalkItem } from "#modules/new_guide/NewGuideTalkItem";
import { Light, Speech, TapGround } from "./parts";

export default (
	<NewGuideTalkItem name="new_guide_talk_item" with={[fill]}>
		<TapGround />
		<Light name="opacityCircleSpr" with={[<Highlight />]} />
		<Speech name="talkBg">
			<Frame
				name="more"
				frame="tooltip_pointer"
				with={[<Align right={18} bottom={12} />]}
			/>
		</Speech>
	</NewGuideTalkItem>
);
