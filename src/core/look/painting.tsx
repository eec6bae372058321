import { Align } from "#engine/Align";
import { Clip } from "#engine/Clip";
import { Cover } from "#engine/Cover";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { Frame } from "./Frame";
import { PICTURE_NOTCH } from "./frames";
import { fill } from "./places";

const RIM = 3;

/** Put on a picture, it gives it the corners of the frame. */
export const notched = <Clip notch={PICTURE_NOTCH} />;

/** A large picture in a gilt frame; the children lie on it. */
export const Painting = ({
	path,
	size = [312, 430],
	children,
	...props
}: NodeProps & { path?: string }) => (
	<Group size={size} {...props}>
		<Sprite
			name="picture"
			path={path}
			size={[size[0] - 2 * RIM, size[1] - 2 * RIM]}
			with={[notched]}
		/>
		<Frame frame="picture_frame" size={size} />
		{children}
	</Group>
);

interface LandscapeProps extends NodeProps {
	path: string;
	size: readonly [number, number];
	/** Size of the picture itself. */
	whole?: readonly [number, number];
	/** How far a high frame leaves the middle: 1 shows the left end, -1 the right one. */
	lean?: number;
	/** The same for a low frame: 1 shows the upper end, -1 the lower one. */
	lift?: number;
	/** Nodes that lie in the picture, and grow and move with it. */
	within?: NodeProps["children"];
}

/** A low frame shows the horizon with the mountains, not the feet of them. */
const HORIZON = 0.55;

/** A landscape in a gilt frame, also where that changes its size; what doesn't fit is cut off. The children lie on it. */
export const Landscape = ({
	path,
	size,
	whole = [1334, 750],
	lean = 0,
	lift = HORIZON,
	within,
	children,
	...props
}: LandscapeProps) => (
	<Group size={size} {...props}>
		<Group
			name="canvas"
			with={[<Align left={RIM} right={RIM} top={RIM} bottom={RIM} />, notched]}
		>
			<Sprite
				name="picture"
				path={path}
				size={whole}
				with={[<Cover lean={lean} lift={lift} />]}
			>
				{within}
			</Sprite>
		</Group>
		<Frame frame="picture_frame" with={[fill]} />
		{children}
	</Group>
);
