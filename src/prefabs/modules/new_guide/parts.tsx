import { colors } from "#core/look/colors";
import { Frame } from "#core/look/Frame";
import { Clip } from "#engine/Clip";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import { InputBlocker } from "#engine/InputBlocker";
import type { Children, NodeProps } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { fill } from "#look/places";

const FIGURE = [400, 440] as const;
/** The cut corners of the frame that holds him. */
const NOTCH = 12;

/** The adviser from the waist up, in a height of its own. */
export const Teacher = ({
	height = 240,
	...props
}: NodeProps & { height?: number }) => (
	<EffectNode
		name="teacher"
		path="images/Guide/guideTeacher"
		order="reverse"
		size={FIGURE}
		scale={height / FIGURE[1]}
		{...props}
	/>
);

/** The same man larger, at rest: greeting, or with his fan. */
export const Adviser = ({
	picture,
	height,
	...props
}: NodeProps & { picture: 1 | 2; height: number }) => (
	<Sprite
		path={`images/Guide/guide_img_zhangbao${picture}`}
		size={[(height * 480) / 540, height]}
		{...props}
	/>
);

/**
 * Who stands in a frame of this size: its edge hides him at the left and below, his head may rise above it.
 * Children are placed from the frame's lower left corner.
 */
export const Standing = ({
	frame: [width, height],
	rim,
	children,
}: {
	frame: readonly [number, number];
	/** How wide the frame's lines are. */
	rim: number;
	children: Children;
}) => (
	<Group
		name="standing"
		anchor={[0, 0]}
		size={[width - rim * 2, height * 2]}
		x={rim - width / 2}
		y={rim - height / 2}
		with={[<Clip notch={NOTCH} />]}
	>
		{children}
	</Group>
);

const TEXT_LEFT = 196;
const MARGIN = 34;

/** What the adviser says, with himself at its left. */
export function Speech({ size = [700, 150], children, ...props }: NodeProps) {
	const [width] = size;
	const room = width - TEXT_LEFT - MARGIN;
	return (
		<Sprite
			path="ui/guide/speech"
			size={size}
			bleed={[14, 10, 14, 18]}
			slice={[38, 34, 38, 42]}
			{...props}
		>
			<Standing frame={size} rim={4}>
				<Teacher x={84} y={112} />
			</Standing>
			<RichText
				name="descLb"
				fontSize={22}
				color={colors.title}
				maxWidth={room}
				x={(TEXT_LEFT - MARGIN) / 2}
			/>
			{children}
		</Sprite>
	);
}

/** A shining frame round something on the screen. */
export const Light = ({
	name = "light",
	isRound = false,
	...props
}: NodeProps & { isRound?: boolean }) => (
	<Sprite
		name={name}
		path={isRound ? "ui/guide/light_round" : "ui/guide/light_oblong"}
		bleed={[12, 12, 12, 12]}
		slice={isRound ? null : [32, 32, 32, 32]}
		rawSize={false}
		{...props}
	/>
);

/** Takes taps anywhere on the screen. */
export const TapGround = ({ with: more = [], ...props }: NodeProps) => (
	<Group
		name="bg"
		{...props}
		with={[<Frame frame="dim" />, <InputBlocker />, fill, ...more]}
	/>
);
