import { Align } from "#engine/Align";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import type { NodeProps } from "#engine/jsx-runtime";
import { Frame } from "./Frame";
import type { FrameName } from "./frames";
import { PopupFrame } from "./PopupFrame";
import { PartTitle, PopupTitle } from "./texts";

interface TitledProps extends NodeProps {
	/** A text, or "#number#" for one of the game's table. */
	title?: string;
}

const TITLE_TOP = 18;

/** A round button with a picture of the look on it. */
export const RoundButton = ({
	frame = "round",
	size = [46, 46],
	with: more = [],
	...props
}: NodeProps & { frame?: FrameName }) => (
	<Button size={size} {...props} with={[<Frame frame={frame} />, ...more]} />
);

/** The frame of a pop-up, in the middle of its parent. Content goes into it as children. */
export function PopupWindow({
	title = "",
	size = [640, 460],
	closable = true,
	children,
	...props
}: TitledProps & { closable?: boolean }) {
	return (
		<PopupFrame
			name="bg"
			size={size}
			{...props}
			with={[
				<Frame frame={closable ? "popup_closable" : "popup"} />,
				<InputBlocker />,
			]}
		>
			<PopupTitle
				name="title"
				text={title}
				with={[<Align top={TITLE_TOP} middleX={0} />]}
			/>
			<RoundButton
				name="btnClose"
				frame="round_close"
				active={closable}
				with={[<Align top={12} right={12} />]}
			/>
			{children}
		</PopupFrame>
	);
}

/** A lacquer panel with a quiet line round it. */
export const Panel = ({ children, ...props }: NodeProps) => (
	<Group {...props} with={[<Frame frame="panel" />]}>
		{children}
	</Group>
);

/** A sunk field for values and costs. */
export const Well = ({ children, ...props }: NodeProps) => (
	<Group {...props} with={[<Frame frame="well" />]}>
		{children}
	</Group>
);

/** Cinnabar diamond, title, fading line; as wide as its size, from the left. */
export function SectionTitle({
	title = "",
	size = [300, 34],
	...props
}: TitledProps) {
	const [width] = size;
	return (
		<Group size={size} {...props}>
			<Frame frame="section_diamond" x={10 - width / 2} />
			<PartTitle
				name="title"
				text={title}
				anchor={[0, 0.5]}
				x={28 - width / 2}
			/>
			<Frame
				frame="section_line"
				size={[width - 150, 2]}
				with={[<Align right={0} middleY={0} />]}
			/>
		</Group>
	);
}
