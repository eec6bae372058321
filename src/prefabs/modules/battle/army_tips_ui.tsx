/*
 * Lays out the tooltip for an army in battle: a block with the general, the soldier type, the
 * skill and two bars, and below it a block for buffs. The whole tooltip starts hidden, and the
 * buff block starts empty, with its item template passed to the view.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { Bar, SoldierBar } from "#look/bars";
import { LEFT } from "#look/places";
import { BodyText, CountText, NoteText, ValueText } from "#look/texts";
import { ArmyTipsBuffItem } from "#modules/battle/ArmyTipsBuffItem";
import { ArmyTipsView } from "#modules/battle/ArmyTipsView";

/**
 * Shared by both blocks, so that their edges line up.
 */
const WIDTH = 354;

/**
 * The two counts sit at opposite corners of the icon, so they can show together.
 */
const buffItem = (
	<ArmyTipsBuffItem>
		<Sprite name="buff_icon" size={[48, 48]} y={16} />
		<CountText name="buff_num" x={20} y={2} />
		<CountText name="buff_overlay" x={-16} y={32} />
		<NoteText name="buff_name" fontSize={17} y={-21} room={64} />
	</ArmyTipsBuffItem>
);

/**
 * The upper block is anchored at its lower left corner and the buff block at its upper left, so
 * they meet at the tooltip's origin and the buffs can grow downwards without moving the rest.
 * Places in the upper block are therefore counted from its corner, not from its centre. The bars
 * run from 201 - 135 = 66 to 336, which leaves 18 on the right, as much as the labels leave on the
 * left.
 */
export default (
	<ArmyTipsView name="army_tips_ui" buffItem={buffItem} active={false}>
		<Group
			name="army_info_ui"
			size={[WIDTH, 196]}
			anchor={[0, 0]}
			with={[<Frame frame="tooltip" />]}
		>
			<GeneralHead name="icon" size={[84, 84]} x={60} y={138} />
			<Sprite name="flag_icon" size={[36, 36]} x={92} y={108} />
			<ValueText
				name="name_txt"
				fontSize={24}
				anchor={LEFT}
				x={116}
				y={162}
				room={160}
			/>
			<Sprite name="soldier_type_icon" size={[32, 32]} x={296} y={162} />
			<BodyText name="soldier_type_txt" x={326} y={162} />
			<NoteText text="#1293#" anchor={LEFT} x={116} y={116} />
			<BodyText name="skill_name" anchor={LEFT} x={162} y={116} room={178} />
			<NoteText name="blood_num" text="#1273#" anchor={LEFT} x={18} y={66} />
			<SoldierBar name="blood_bar" text="" size={[270, 24]} x={201} y={66} />
			<NoteText name="morale_num" text="#1274#" anchor={LEFT} x={18} y={32} />
			<Bar
				name="morale_bar"
				metal="purple"
				text=""
				size={[270, 24]}
				x={201}
				y={32}
			/>
		</Group>
		<Group
			name="army_buff_ui"
			size={[WIDTH, 90]}
			anchor={[0, 1]}
			with={[<Frame frame="panel" />]}
		/>
	</ArmyTipsView>
);
