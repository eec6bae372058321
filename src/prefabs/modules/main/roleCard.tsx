import { Frame } from "#core/look/Frame";
import { Group } from "#engine/Group";
import { Sprite } from "#engine/Sprite";
import { NoteText, ValueText } from "#look/texts";

/** Picture, flag and name of a role, and then its values. */
export const roleFace = [
	<Frame frame="panel" size={[220, 320]} />,
	<Frame
		name="selected"
		frame="row_selected"
		size={[220, 320]}
		active={false}
	/>,
	<Sprite
		name="ui_figure1"
		path="images/General/lord_plain"
		size={[120, 120]}
		y={82}
	/>,
	<Sprite
		name="ui_figure2"
		path="images/General/lord_default"
		size={[120, 120]}
		y={82}
		active={false}
	/>,
	<Sprite name="country" size={[40, 40]} x={-76} y={126} />,
	<Frame
		name="is_default"
		frame="tag_gilt"
		size={[52, 26]}
		x={74}
		y={134}
		active={false}
	>
		<NoteText text="默认" fontSize={17} color="#43200d" />
	</Frame>,
	<ValueText name="role_name" y={2} />,
];

/** A value with its name before it. */
export const RoleValue = ({
	label = "",
	labelName = "",
	name,
	y,
}: {
	label?: string;
	labelName?: string;
	name: string;
	y: number;
}) => (
	<Group y={y}>
		<NoteText name={labelName} text={label} anchor={[0, 0.5]} x={-88} />
		<ValueText name={name} fontSize={20} anchor={[1, 0.5]} x={88} />
	</Group>
);
