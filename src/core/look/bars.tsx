import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { ProgressBar } from "#engine/ProgressBar";
import { Slider } from "#engine/Slider";
import { Frame } from "./Frame";
import { TroopBar } from "./TroopBar";
import { CountText } from "./texts";

/** Experience, soldiers, what is scarce, time, morale. */
type BarMetal = "gilt" | "green" | "cinnabar" | "blue" | "purple";

type BarProps = NodeProps &
	Fields<ProgressBar> & {
		metal?: BarMetal;
		/** Left out, the bar has no text. */
		text?: string;
	};

const RIM = 2;

const inside = ([width, height]: readonly [number, number]) =>
	[width - 2 * RIM, height - 2 * RIM] as const;

/** Shows how far something has come; 24 high with a text on it, 14 without. */
export const Bar = ({
	metal = "gilt",
	text,
	size = [206, text === undefined ? 14 : 24],
	with: more = [],
	...props
}: BarProps) => (
	<ProgressBar
		size={size}
		{...props}
		with={[<Frame frame="bar_groove" />, ...more]}
	>
		<Frame name="bar" frame={`bar_${metal}`} size={inside(size)} />
		{text !== undefined && (
			<CountText name="label" text={text} fontSize={18} y={1.5} />
		)}
	</ProgressBar>
);

/** The soldiers of a general or an army. */
export const SoldierBar = ({
	text,
	size = [206, text === undefined ? 11 : 24],
	with: more = [],
	...props
}: Omit<BarProps, "metal">) => (
	<TroopBar
		size={size}
		{...props}
		with={[<Frame frame="bar_groove" />, ...more]}
	>
		<Frame name="bar" size={inside(size)} />
		{text !== undefined && (
			<CountText name="label" text={text} fontSize={18} y={1.5} />
		)}
	</TroopBar>
);

/** A groove with a coin in it that the player moves. */
export const SlideBar = ({
	size = [200, 44],
	...props
}: NodeProps & Fields<Slider>) => (
	<Slider size={size} {...props}>
		<Frame frame="slider" size={[size[0], 10]} />
		<Frame name="bar" frame="slider_fill" size={[size[0] - 6, 6]} />
		<Frame name="knob" frame="knob" />
	</Slider>
);
