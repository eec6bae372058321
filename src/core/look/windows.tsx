import { Align } from "#engine/Align";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import type { NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { RoundButton } from "./buttons";
import { Frame } from "./Frame";
import { Hug } from "./Hug";
import { HeadBar } from "./headBar";
import { PopupFrame } from "./PopupFrame";
import { fill, LEFT } from "./places";
import { TallGround } from "./scenery";
import { Tabs } from "./tabs";
import { PartTitle, PopupTitle } from "./texts";

interface TitledProps extends NodeProps {
	/** A text, or "#number#" for one of the game's table. */
	title?: string;
}

const TITLE_TOP = 18;
const TITLE_GAP = 20;
/** Beside a title of four characters, a narrow window has less room for its ornaments. */
const TITLE_ROOM = 300;
const ORNAMENT = 140;

/** The frame of a pop-up of a fixed size, in the middle of its parent. Content goes into it as children. */
export function PopupWindow({
	title = "",
	size = [640, 460],
	closable = true,
	with: more = [],
	children,
	...props
}: TitledProps & { closable?: boolean }) {
	const ornament = Math.min(ORNAMENT, (size[0] - TITLE_ROOM) / 2);
	return (
		<PopupFrame
			name="bg"
			size={size}
			{...props}
			with={[
				<Frame frame={closable ? "popup_closable" : "popup"} />,
				<InputBlocker />,
				...more,
			]}
		>
			<PopupTitle
				name="title"
				text={title}
				with={[<Align top={TITLE_TOP} middleX={0} />]}
			>
				<Frame
					frame="title_ornament"
					size={[ornament, 12]}
					with={[<Align right={-ornament - TITLE_GAP} middleY={0} />]}
				/>
				<Frame
					frame="title_ornament"
					size={[ornament, 12]}
					scale={[-1, 1]}
					with={[<Align left={-ornament - TITLE_GAP} middleY={0} />]}
				/>
			</PopupTitle>
			{children}
			<RoundButton
				name="btnClose"
				frame="round_close"
				active={closable}
				with={[<Align top={12} right={12} />]}
			/>
		</PopupFrame>
	);
}

/** Left, top, right and bottom of a pop-up's content. */
const POPUP_PADDING = [38, 84, 38, 30] as const;

/**
 * A pop-up that is as high as its content. The children stand below each other
 * in its "body", which is 76 narrower than the frame.
 */
export const Popup = ({
	width = 640,
	gap = 16,
	children,
	...props
}: Omit<TitledProps, "size"> & {
	width?: number;
	gap?: number;
	closable?: boolean;
}) => (
	<PopupWindow size={[width, 0]} {...props} with={[<Hug />]}>
		<Layout
			name="body"
			size={[width, 0]}
			direction="column"
			hug="height"
			padding={POPUP_PADDING}
			gap={gap}
		>
			{children}
		</Layout>
	</PopupWindow>
);

/** A lacquer panel with a quiet line round it. */
export const Panel = ({ children, with: more = [], ...props }: NodeProps) => (
	<Group {...props} with={[<Frame frame="panel" />, ...more]}>
		{children}
	</Group>
);

/** A sunk field for values and costs. */
export const Well = ({ children, with: more = [], ...props }: NodeProps) => (
	<Group {...props} with={[<Frame frame="well" />, ...more]}>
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
			<PartTitle name="title" text={title} anchor={LEFT} x={28 - width / 2}>
				<Frame
					frame="section_line"
					size={[width - 160, 2]}
					with={[<Align right={148 - width} middleY={0} />]}
				/>
			</PartTitle>
		</Group>
	);
}

interface ScreenProps extends TitledProps {
	/** Kinds whose amounts stand in the head bar. */
	goods?: readonly number[];
	tabs?: readonly string[];
	tabSize?: readonly [number, number];
}

/**
 * A window over the whole screen: ground, head bar, and what the children put
 * into its "body", which keeps its size in the middle. Tabs stand at the top of it.
 */
export const ScreenWindow = ({
	title = "",
	goods,
	tabs,
	tabSize,
	children,
	...props
}: ScreenProps) => (
	<Group
		name="screen"
		{...props}
		with={[<Frame frame="window_ground" />, <InputBlocker />, fill]}
	>
		<TallGround />
		<HeadBar title={title} goods={goods} />
		<Group
			name="body"
			size={[1310, 660]}
			with={[<Align middleX={0} middleY={-31} />]}
		>
			{tabs && [
				<Frame frame="tab_line" size={[1310, 3]} y={283} />,
				<Tabs texts={tabs} tabSize={tabSize} y={307} />,
			]}
			{children}
		</Group>
	</Group>
);

/** What a tab of the common window shows; it keeps its size in the middle below the tabs. */
export const TabBody = (props: NodeProps) => (
	<Group name="body" size={[1310, 602]} y={2} {...props} />
);
