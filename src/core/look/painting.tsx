import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { Frame } from "./Frame";

const RIM = 3;

/** A large picture in a gilt frame; the children lie on it. */
export const Painting = ({
	path,
	size = [312, 430],
	children,
	...props
}: NodeProps & { path: string }) => (
	<Group size={size} {...props}>
		<Sprite path={path} size={[size[0] - 2 * RIM, size[1] - 2 * RIM]} />
		<Frame frame="picture_frame" size={size} />
		{children}
	</Group>
);
