/*
 * Covers the screen with the login scene while resources load, with a hint and a progress bar
 * fixed to the lower edge.
 */
import { Frame } from "#core/look/Frame";
import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import { Sprite } from "#engine/Sprite";
import { LEFT } from "#look/places";
import { LoginScene } from "#look/scenery";
import { SceneText } from "#look/texts";
import { LoadingResUI } from "#modules/start/LoadingResUI";

/**
 * The bar starts at width 0 and grows from its left end at -524, 4 inside the groove's edge at
 * -528. A full bar is therefore 1048 wide, not 1056, to keep the same margin on the right.
 */
export default (
	<LoadingResUI name="LoadingResUI" with={[<InputBlocker />]}>
		<LoginScene name="bg" />
		<Frame
			frame="scrim_bottom"
			size={[8, 130]}
			with={[<Align left={0} right={0} bottom={0} />]}
		/>
		<Group
			name="a1344"
			size={[900, 40]}
			with={[<Align middleX={0} bottom={94} />]}
		>
			<SceneText name="hintLb" fontSize={22} />
		</Group>
		<Group
			name="loadingBar"
			size={[1056, 24]}
			with={[<Frame frame="bar_groove" />, <Align middleX={0} bottom={44} />]}
		>
			<Frame name="bar" frame="bar_gilt" size={[0, 18]} anchor={LEFT} x={-524}>
				<Sprite
					name="sploadingspot"
					path="images/Horses/running"
					size={[40, 40]}
					y={24}
				/>
			</Frame>
			<SceneText name="percentLb" fontSize={18} />
		</Group>
	</LoadingResUI>
);
