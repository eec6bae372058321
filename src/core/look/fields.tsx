import { EditBox } from "#engine/EditBox";
import { Group } from "#engine/Group";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { Toggle } from "#engine/Toggle";
import { Frame } from "./Frame";
import { NoteText } from "./texts";

interface CheckProps extends NodeProps {
	text?: string;
	isOn?: boolean;
}

const ticked =
	(frame: "check" | "radio") =>
	({ text = "", size = [220, 40], isOn = false, ...props }: CheckProps) => (
		<Toggle size={size} isOn={isOn} {...props}>
			<Frame name="off" frame={frame} x={16 - size[0] / 2} />
			<Frame name="on" frame={`${frame}_on`} x={16 - size[0] / 2} />
			<NoteText
				name="text"
				text={text}
				fontSize={20}
				anchor={[0, 0.5]}
				x={44 - size[0] / 2}
			/>
		</Toggle>
	);

/** A box to tick, with its text on the right. Both can be tapped. */
export const CheckBox = ticked("check");
/** One of several; put them into a `ToggleGroup`. */
export const RadioButton = ticked("radio");

/** On at the left, off at the right. */
export const Switch = ({ isOn = false, ...props }: CheckProps) => (
	<Toggle size={[76, 36]} isOn={isOn} {...props}>
		<Group name="off">
			<Frame frame="switch" />
			<Frame frame="knob" x={-20} />
		</Group>
		<Group name="on">
			<Frame frame="switch_on" />
			<Frame frame="knob" x={20} />
		</Group>
	</Toggle>
);

type EditProps = NodeProps & Fields<EditBox>;

/** A field to write in. */
export const EditField = ({ size = [300, 48], ...props }: EditProps) => (
	<EditBox
		size={size}
		caretColor="#e2b962"
		{...props}
		with={[<Frame frame="edit" />]}
	>
		<Frame name="focus" frame="edit_focus" size={size} active={false} />
	</EditBox>
);
