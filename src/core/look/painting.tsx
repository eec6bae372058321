import { Clip } from "#engine/Clip";
import { Cover } from "#engine/Cover";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { Frame } from "./Frame";

const RIM = 3;
/** The frame's corners are hollow; what it holds must not show outside them. */
const NOTCH = 8;

/** A large picture in a gilt frame; the children lie on it. */
export const Painting = ({
	path,
	size = [312, 430],
	children,
	...props
}: NodeProps & { path: string }) => (
	<Group size={size} {...props}>
		<Clip notch={NOTCH} size={[size[0] - 2 * RIM, size[1] - 2 * RIM]}>
			<Sprite path={path} size={[size[0] - 2 * RIM, size[1] - 2 * RIM]} />
		</Clip>
		<Frame frame="picture_frame" size={size} />
		{children}
	</Group>
);

/** A landscape in a gilt frame; what doesn't fit is cut off. The children lie on it. */
export const Landscape = ({
	path,
	size,
	children,
	...props
}: NodeProps & { path: string; size: readonly [number, number] }) => (
	<Group size={size} {...props}>
		<Group
			name="canvas"
			size={[size[0] - 2 * RIM, size[1] - 2 * RIM]}
			with={[<Clip notch={NOTCH} />]}
		>
			<Sprite
				name="picture"
				path={path}
				size={[1334, 750]}
				with={[<Cover />]}
			/>
		</Group>
		<Frame frame="picture_frame" size={size} />
		{children}
	</Group>
);
