/*
 * Lays out a full-screen announcement of a general: portrait in the middle, name and a line of
 * text on the left, five facts on the right, all over a gold stand.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { Facts, Stand } from "#look/facts";
import { Ornaments } from "#look/marks";
import { fill } from "#look/places";
import { SceneText, WindowTitle } from "#look/texts";
import { NewOutOfPowerGeneral } from "#modules/general/recruit/NewOutOfPowerGeneral";

/**
 * The screen button stands outside bg and fills the view, which lets a tap anywhere count, as the
 * hint text promises. It comes last so that it lies over the rest.
 */
export default (
	<NewOutOfPowerGeneral name="new_out_of_power_general">
		<Group name="bg" size={[1000, 660]}>
			<WindowTitle text="#645#" fontSize={52} y={290}>
				<Ornaments width={180} at={260} />
			</WindowTitle>
			<Stand cloth="gold" size={[980, 480]} y={10} />
			<GeneralPortrait name="portrait" size={[312, 416]} y={10} />
			<Frame frame="toast" size={[300, 150]} x={-318} y={10} />
			<SceneText
				name="name"
				font="title"
				fontSize={56}
				room={280}
				x={-318}
				y={36}
			/>
			<SceneText name="line" fontSize={22} room={290} x={-318} y={-28} />
			<Facts rows={5} cell={[280, 48]} x={322} y={10} />
			<SceneText text="点击任意处继续" fontSize={20} y={-250} />
		</Group>
		<Button name="screen" with={[fill]} />
	</NewOutOfPowerGeneral>
);
