import { EditBox } from "#engine/EditBox";
import { Group } from "#engine/Group";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { Toggle } from "#engine/Toggle";
import { RoundButton } from "./buttons";
import { Frame } from "./Frame";
import { NumberPicker } from "./NumberPicker";
import { LEFT } from "./places";
import { NoteText } from "./texts";

interface CheckProps extends NodeProps {
	text?: string;
	isOn?: boolean;
}

/** The mark of a `Toggle`, empty and ticked. */
export const tick = (place: NodeProps, frame: "check" | "radio" = "check") => [
	<Frame name="off" frame={frame} {...place} />,
	<Frame name="on" frame={`${frame}_on`} {...place} />,
];

const ticked =
	(frame: "check" | "radio") =>
	({ text = "", size = [220, 40], isOn = false, ...props }: CheckProps) => (
		<Toggle size={size} isOn={isOn} {...props}>
			{tick({ x: 16 - size[0] / 2 }, frame)}
			<NoteText
				name="text"
				text={text}
				fontSize={20}
				anchor={LEFT}
				x={44 - size[0] / 2}
				room={size[0] - 44}
			/>
		</Toggle>
	);

/** A box to tick, with its text on the right. Both can be tapped. */
export const CheckBox = ticked("check");
/** One of several; put them into a `ToggleGroup`. */
export const RadioButton = ticked("radio");

/** A row that is chosen by a tap on it; `radio` is the place of its mark. */
export const RowToggle = ({
	size,
	radio,
	children,
	...props
}: NodeProps &
	Fields<Toggle> & { size: readonly [number, number]; radio?: number }) => (
	<Toggle size={size} {...props}>
		<Frame name="off" frame="row" size={size}>
			{radio !== undefined && <Frame frame="radio" x={radio} />}
		</Frame>
		<Frame name="on" frame="row_selected" size={size}>
			{radio !== undefined && <Frame frame="radio_on" x={radio} />}
		</Frame>
		{children}
	</Toggle>
);

/** On at the left, off at the right. */
export const Switch = ({ isOn = false, ...props }: CheckProps) => (
	<Toggle size={[76, 36]} isOn={isOn} {...props}>
		<Group name="off">
			<Frame frame="switch" />
			<NoteText text="关" x={15} />
			<Frame frame="knob" x={-20} />
		</Group>
		<Group name="on">
			<Frame frame="switch_on" />
			<NoteText text="开" x={-15} color="#eaf6e6" />
			<Frame frame="knob" x={20} />
		</Group>
	</Toggle>
);

interface EditProps extends NodeProps, Fields<EditBox> {
	/** Left out, the text begins at the left. */
	align?: "center" | "right";
}

const EDIT_MARGIN = 12;

/** A field to write in. */
export const EditField = ({
	size = [300, 48],
	anchor = [0.5, 0.5],
	align,
	with: more = [],
	...props
}: EditProps) => (
	<EditBox
		size={size}
		anchor={anchor}
		caretColor="#e2b962"
		{...props}
		with={[<Frame frame="edit" />, ...more]}
	>
		<Frame
			name="focus"
			frame="edit_focus"
			size={size}
			anchor={anchor}
			active={false}
		/>
		{align && (
			<Label
				name="text"
				align={align}
				overflow="clip"
				size={[size[0] - 2 * EDIT_MARGIN, size[1]]}
			/>
		)}
	</EditBox>
);

/** A number between two round buttons. */
export const NumberField = ({
	size = [200, 46],
	...props
}: NodeProps & Fields<NumberPicker>) => {
	const edge = size[0] / 2 - 20;
	return (
		<NumberPicker size={size} {...props}>
			<RoundButton
				name="reduce"
				frame="round_minus"
				size={[40, 40]}
				x={-edge}
			/>
			<EditField
				name="num_editbox"
				size={[size[0] - 96, 42]}
				align="center"
				isNumber
				maxLength={9}
			/>
			<RoundButton name="add" frame="round_plus" size={[40, 40]} x={edge} />
		</NumberPicker>
	);
};
