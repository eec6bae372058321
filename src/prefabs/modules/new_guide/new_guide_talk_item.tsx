import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Highlight } from "#modules/new_guide/Highlight";
import { NewGuideTalkItem } from "#modules/new_guide/NewGuideTalkItem";
import { Light, Speech, TapGround, wholeScreen } from "./parts";

export default (
	<NewGuideTalkItem name="new_guide_talk_item" with={[wholeScreen]}>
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
