import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Facts, Stand } from "#look/facts";
import { Ornaments } from "#look/marks";
import { fill } from "#look/places";
import { SceneText, WindowTitle } from "#look/texts";
import { NewOutOfPowerGeneral } from "#modules/general/recruit/NewOutOfPowerGeneral";

/** The middle is left to the toasts that tell of the battle's spoils. */
export default (
	<NewOutOfPowerGeneral name="new_out_of_power_general">
		<Group name="bg" size={[1000, 660]}>
			<WindowTitle text="#645#" fontSize={52} y={290}>
				<Ornaments width={180} at={260} />
			</WindowTitle>
			<Stand cloth="gold" size={[980, 480]} y={10} />
			<GeneralPortrait name="portrait" size={[312, 416]} x={-280} y={10} />
			<Frame frame="toast" size={[420, 130]} x={270} y={130} />
			<SceneText name="name" font="title" fontSize={56} x={270} y={154} />
			<SceneText name="line" fontSize={22} x={270} y={96} />
			<Facts rows={5} cell={[340, 42]} x={270} y={-72} />
			<SceneText text="点击任意处继续" fontSize={20} y={-250} />
		</Group>
		<Button name="screen" with={[fill]} />
	</NewOutOfPowerGeneral>
);
