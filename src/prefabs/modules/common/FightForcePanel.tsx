/*
 * Shows the fighting force and its change on a toast.
 */
import { FightForcePanel } from "#core/common/FightForcePanel";
import { Frame } from "#core/look/Frame";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { LEFT } from "#look/places";

/**
 * Both labels grow rightwards from fixed points, so the force has 200 units before it runs into
 * the change at x 90.
 */
export default (
	<FightForcePanel name="FightForcePanel" size={[460, 72]}>
		<Frame frame="toast" size={[460, 72]} />
		<Sprite path="images/MenuIcon/battle" size={[40, 40]} x={-150} />
		<Label
			name="force"
			font="title"
			fontSize={40}
			color={["#fff4cf", "#eec777"]}
			outline={3}
			x={-110}
			anchor={LEFT}
		/>
		<Label name="change" fontSize={28} outline={3} x={90} anchor={LEFT} />
	</FightForcePanel>
);
