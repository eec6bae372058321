import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { Frame } from "#core/look/Frame";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { fill } from "#look/places";
import { NoteText, SceneText, WindowTitle } from "#look/texts";
import { NewOutOfPowerGeneral } from "#modules/general/recruit/NewOutOfPowerGeneral";

export default (
	<NewOutOfPowerGeneral name="new_out_of_power_general">
		<Group name="bg" size={[720, 660]}>
			<WindowTitle text="#645#" fontSize={52} y={290} />
			<Frame frame="title_ornament" size={[180, 12]} x={260} y={290} />
			<Frame
				frame="title_ornament"
				size={[180, 12]}
				x={-260}
				y={290}
				scale={[-1, 1]}
			/>
			<GeneralPortrait name="portrait" size={[312, 416]} y={30} />
			<Frame frame="toast" size={[620, 96]} y={-240} />
			<SceneText name="name" font="title" fontSize={40} y={-220} />
			<SceneText name="line" fontSize={22} y={-264} />
			<NoteText text="点击任意处继续" y={-314} />
		</Group>
		<Button name="screen" with={[fill]} />
	</NewOutOfPowerGeneral>
);
