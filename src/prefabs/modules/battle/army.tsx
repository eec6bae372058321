import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { Sprite } from "#engine/Sprite";
import { SoldierBar } from "#look/bars";
import { FloatText } from "#look/marks";
import { SceneText } from "#look/texts";
import { Army } from "#modules/battle/army/Army";
import { ArmyFlag } from "#modules/battle/army/ArmyFlag";
import { ArmyGround } from "#modules/battle/army/ArmyGround";
import { HurtTxt } from "#modules/battle/army/HurtTxt";
import { Squad } from "#modules/battle/army/Squad";

/** Belongs beside a `Squad`, which stands at 0, 0. */
export const FlagPole = (props: NodeProps) => (
	<ArmyFlag
		name="flag"
		size={[112, 112]}
		anchor={[0.5, 0]}
		y={2}
		{...props}
		with={[<Sprite />]}
	>
		<Label name="letter" font="title" fontSize={34} outline={2} y={66} />
	</ArmyFlag>
);

/** Belongs below a `Squad`, which stands at 0, 0. */
export const Ground = (props: NodeProps) => (
	<ArmyGround
		name="shadow"
		size={[170, 64]}
		y={-3}
		{...props}
		with={[<Sprite path="ui/battle/shadow" />]}
	>
		<Sprite name="side" size={[156, 60]} opacity={190} />
	</ArmyGround>
);

/** The soldiers' feet are at 0, 0. */
export default (
	<Army name="army" size={[140, 120]} anchor={[0.5, 0.3]}>
		<Ground />
		<Group name="moralefullIcon" y={30} />
		<FlagPole />
		<Squad name="soldiers" />
		<Group name="buffIcon" y={-4} scale={0.78} opacity={225} />
		<Group name="gauges" y={-26}>
			<Group name="bars">
				<SoldierBar name="blood" size={[112, 18]} />
				<ProgressBar
					name="morale"
					size={[98, 6]}
					y={-13}
					with={[<Frame frame="slider" />]}
				>
					<Frame name="bar" frame="slider_fill" size={[96, 4]} />
				</ProgressBar>
			</Group>
			<SceneText name="count" fontSize={17} outline={2.5} y={1} />
		</Group>
		<Group name="launchIcon" y={-20} />
		<Group name="effectIcon" y={14} />
		<Group name="changeIcon" y={-20} />
		<Group name="markIcon" y={92} scale={0.72} />
		<SceneText
			name="skill_name"
			font="title"
			fontSize={28}
			color="#ffd777"
			y={96}
			active={false}
		/>
		<FloatText name="hurt" fontSize={34} active={false} with={[<HurtTxt />]} />
	</Army>
);
