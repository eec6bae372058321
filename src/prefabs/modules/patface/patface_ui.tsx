/*
 * Shows a picture that can be pressed as a whole, with a close button and a box for not showing it
 * again that day.
 */
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { RoundButton } from "#look/buttons";
import { CheckBox } from "#look/fields";
import { PatfaceView } from "#modules/patface/PatfaceView";

/**
 * The picture ends at y -226, which leaves the strip down to -280 for the check box.
 */
export default (
	<PatfaceView name="patface_ui">
		<Group name="bg" size={[820, 560]}>
			<Sprite name="spr_pic" size={[820, 500]} y={24} with={[<Button />]} />
			<RoundButton name="btn_close" frame="round_close" x={404} y={268} />
			<CheckBox
				name="toggle_notShowToday"
				text="#23409#"
				size={[170, 40]}
				y={-260}
			/>
		</Group>
	</PatfaceView>
);
