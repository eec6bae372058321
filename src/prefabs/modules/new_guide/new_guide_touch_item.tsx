import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { Shade } from "#engine/Shade";
import { Sprite } from "#engine/Sprite";
import { Highlight } from "#modules/new_guide/Highlight";
import { NewGuideTouchItem } from "#modules/new_guide/NewGuideTouchItem";
import { Light, Speech, wholeScreen } from "./parts";

export default (
	<NewGuideTouchItem name="new_guide_touch_item" with={[wholeScreen]}>
		<Highlight name="invertedMask">
			<Shade
				name="bg"
				with={[<Align left={0} right={0} top={0} bottom={0} />]}
			/>
		</Highlight>
		<Light name="opacityCircleSpr" isRound />
		<Light name="opacityOblongSpr" />
		<Group name="arrowNode" size={[84, 112]} anchor={[0.5, 0]}>
			<Sprite path="ui/guide/hand" size={[84, 112]} anchor={[0.5, 0]} />
		</Group>
		<Speech name="descNode" size={[520, 120]} active={false} />
	</NewGuideTouchItem>
);
